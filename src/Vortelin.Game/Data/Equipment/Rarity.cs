namespace Vortelin.Game;

/// <summary>The rarity of an equipment piece; its number is also the piece's count of sub-stats.</summary>
public enum Rarity
{
    None = -1,
    Common = 0,
    Uncommon = 1,
    Magical = 2,
    Rare = 3,
    Legendary = 4,
}
