namespace Vortelin.Game;

/// <summary>The family an item belongs to, worked out from its id.</summary>
public enum ItemType
{
    MountSoulStone = 0,
    Weapon = 1,
    Clothes = 2,
    Jewelry = 3,
    Letter = 4,
    PetShard = 5,
    Egg = 6,
    Other = 7,
}
