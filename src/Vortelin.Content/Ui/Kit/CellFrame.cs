namespace Vortelin.Content;

/// <summary>The frame of a cell. The values are those of the rarities.</summary>
public enum CellFrame
{
    Plain = -1,
    Common,
    Uncommon,
    Magical,
    Rare,
    Legendary,
}
