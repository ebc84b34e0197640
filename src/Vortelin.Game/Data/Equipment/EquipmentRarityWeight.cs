namespace Vortelin.Game;

/// <summary>A rarity in a weighted draw.</summary>
public sealed class EquipmentRarityWeight : Weightable
{
    public Rarity rarity;
}
