namespace Vortelin.Game;

/// <summary>One weighted entry of a drop list.</summary>
public sealed class ItemTypeDrop
{
    public Template? item;
    public float weight;
}
