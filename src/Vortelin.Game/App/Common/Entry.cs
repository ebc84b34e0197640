namespace Vortelin.Game;

/// <summary>A key and a value that tables and saves can hold in a list.</summary>
public class Entry<TKey, TValue>
    where TKey : struct
    where TValue : struct
{
    public TKey Key;
    public TValue Value;
}
