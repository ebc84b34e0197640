namespace Vortelin.Game;

/// <summary>One of the items that a weighted choice can give.</summary>
public class ItemInfoWithWeight : Weightable
{
    public required ItemInfo reward;
}
