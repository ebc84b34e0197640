namespace Vortelin.Game;

public partial class DataManager
{
    private const string EmptyPetSlot = "-1";

    /// <summary>Whether a new pet is rarer than one of the two in battle, or could fill an empty place.</summary>
    public bool CheckHasPetBetter()
    {
        var teamIds = new[] { petData.petOnLeftId, petData.petOnRightId };
        var newPets = petData.listPetDetail.Where(pet =>
            pet.isNew && !teamIds.Contains(pet.id) && !IPetInfo.IsFood(pet.petType)
        );
        var team = petData.listPetDetail.Where(pet => teamIds.Contains(pet.id)).Select(pet => pet.myInfo.rarityValue);
        var rarityToBeat = teamIds.Contains(EmptyPetSlot) ? -1 : team.DefaultIfEmpty(int.MaxValue).Min();
        return newPets.Any(pet => pet.myInfo.rarityValue > rarityToBeat);
    }

    /// <summary>Whether a new piece is rarer than what the current mount wears in its place, or the place is empty.</summary>
    public bool CheckHasEquipmentBetter() =>
        mountData.currentMountDetail is { } mount
        && (
            HasBetterPiece(ItemType.Weapon, mount.weaponData)
            || HasBetterPiece(ItemType.Clothes, mount.clothesData)
            || HasBetterPiece(ItemType.Jewelry, mount.jewelryData)
        );

    public bool isEquipmentUsed(EquipmentItemData data) =>
        mountData.listMountDetail.Exists(mount => mount.IsEquipEquipment(data.id));

    private bool HasBetterPiece(ItemType type, EquipmentItemData? worn) =>
        inventoryData.equipments.Exists(piece =>
            piece.isNew && ItemInfo.ItemTypeForId(piece.infoId) == type && piece.rarity > (worn?.rarity ?? Rarity.None)
        );
}
