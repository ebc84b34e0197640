namespace Vortelin.Game;

/// <summary>The event tokens dropped under one key, to cap them. Saved: the fields' names and order are the format.</summary>
public class DropTokenTracker
{
    public string Key = "";
    public ItemInfo.ItemID ItemId;
    public int Count;
}
