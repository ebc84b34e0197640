namespace Vortelin.Playtest;

// Feeding and evolving the starting mount, and dressing it.
internal sealed partial class Career
{
    private const int LastLikelyUpgrade = 6;

    private static readonly ItemType[] GearSlots = [ItemType.Weapon, ItemType.Clothes, ItemType.Jewelry];

    private static MountDetail Mount => Data.mountData.currentMountDetail ?? throw new PlaytestFailure("No mount.");

    private static bool SavesForEvolution =>
        !Mount.IsMaxLevelEvolution() && Mount.soulStone >= Mount.numSoulStoneNeedToEvolve;

    private static bool WantsToFeed => Mount.CanFeedToUpLevel() && !SavesForEvolution;

    private static IEnumerable<EquipmentItemData> Gear =>
        Data.inventoryData.equipments.OrderByDescending(piece => (piece.rarity, Mount.IsEquipEquipment(piece.id)));

    private static ScrollView Bag =>
        Scenes.FindAll<UIMountDetailEquipmentListScrollviewController>()[0].Node.GetAllInChildren<ScrollView>().First();

    private void GrowMount()
    {
        if (!Mount.CanFeedToEvolve() && !WantsToFeed)
            return;
        Tap("@Row/Mount");
        if (Mount.CanFeedToEvolve())
            Tap("@MountStats/Evolve", "@Evolution/Submit");
        while (WantsToFeed)
            Tap("@MountStats/Feed");
        GoHome();
    }

    /// <summary>Wears the rarest piece of each kind, and sells the plainest while the bag is full.</summary>
    private void WearBestGear()
    {
        var better = GearSlots
            .SelectMany(slot => Gear.Where(piece => ItemInfo.ItemTypeForId(piece.infoId) == slot).Take(1))
            .Where(piece => !Mount.IsEquipEquipment(piece.id))
            .ToList();
        if (better.Count == 0 && Data.inventoryData.totalEquipmentSlotsEmpty > 0)
            return;
        Tap("@Row/Mount", "@Tabs/Equipment");
        foreach (var piece in better)
        {
            OpenPiece(piece);
            Tap("@EquipmentDetail/Equip");
        }
        while (Data.inventoryData.totalEquipmentSlotsEmpty < 1)
        {
            OpenPiece(Gear.Last(piece => !Mount.IsEquipEquipment(piece.id)));
            Tap("@EquipmentDetail/Sell", "OK");
        }
        GoHome();
    }

    /// <summary>Spends the plainest spare piece on the weapon, while that is likely to work.</summary>
    private void UpgradeWeapon()
    {
        if (
            Mount.weaponData is not { level: < LastLikelyUpgrade } weapon
            || Player.gold < weapon.GoldNeedToUpgrade()
            || Player.diamond < weapon.DiamondNeedToUpgrade()
            || Data.inventoryData.totalEquipmentsNotUsed < 1
        )
            return;
        Tap("@Row/Mount", "@Tabs/Equipment", "@Weapon/Piece", "@EquipmentDetail/Upgrade");
        Errand("@Candidates/Piece", "@EquipmentUpgrade/Submit");
    }

    /// <summary>Summons a mount for its soul stones, when a mission asks for one.</summary>
    private void SummonMount()
    {
        if (
            !IsAsked(MissionInfomation.MissionValueType.SummonOrEvolveBrivel)
            || !Data.mountData.listMountDetail.Exists(mount => mount.CanSummon())
        )
            return;
        Tap("@Row/Mount");
        while (!Scenes.FindAll<UIMountDetail_Controller>()[0].mountDetail.CanSummon())
            Tap("@MountDetail/Next");
        Errand("@MountStats/Summon");
    }

    private void OpenPiece(EquipmentItemData piece)
    {
        ReturnTo("@Tabs/Equipment");
        TapInList(
            Target.PartOf<UIMountDetailEquipmentListScrollviewRowItem_Controller>(cell =>
                cell.equipmentDetail == piece ? cell.viewObject.button.Node : null
            ),
            Bag
        );
    }
}
