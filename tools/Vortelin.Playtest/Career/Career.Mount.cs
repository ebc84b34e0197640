/*
 * Decides from the game's data what the mount should get next, then taps through the menus to do
 * it: levels, evolution, gear, skills and further mounts. The methods check first and return
 * without opening a menu if nothing is due. Gold and soul stones are shared between these uses, so
 * SavesForEvolution and the share constants hold back the lesser ones while an evolution is near.
 * Gear defines the order that choosing, selling and sacrificing all rely on.
 */
namespace Vortelin.Playtest;

// Feeding and evolving the starting mount, and dressing it.
internal sealed partial class Career
{
    /// <summary>
    /// With a level at 1,000 gold, an evolution of up to 6,000 is worth saving for; a dearer one
    /// doesn't stop the feeding.
    /// </summary>
    private const int LevelsWorthAnEvolution = 6;
    private const int UpgradesInASitting = 2;
    private const float LikelyPercent = 60;
    private const float SkillShareOfEvolution = 0.15f;

    private static readonly ItemType[] GearSlots = [ItemType.Weapon, ItemType.Clothes, ItemType.Jewelry];
    /// <summary>
    /// Paired with GearSlots by index, so both must keep the same order and length: Clothes is
    /// shown as Amulet and Jewelry as Ring.
    /// </summary>
    private static readonly string[] SlotNames = ["Weapon", "Amulet", "Ring"];

    private static MountDetail Mount => Data.mountData.currentMountDetail ?? throw new PlaytestFailure("No mount.");

    /// <summary>
    /// True once the soul stones are there and only affordable gold stands in the way. It turns
    /// WantsToFeed off, so that levels don't eat that gold.
    /// </summary>
    private static bool SavesForEvolution =>
        !Mount.IsMaxLevelEvolution()
        && Mount.soulStone >= Mount.numSoulStoneNeedToEvolve
        && Mount.goldNeedToEvolve <= LevelsWorthAnEvolution * Mount.goldNeedToUpLevel;

    private static bool WantsToFeed => Mount.CanFeedToUpLevel() && !SavesForEvolution;

    /// <summary>
    /// Rarest first, and among equals the worn piece first, since true sorts above false when
    /// descending. That keeps WearBestGear from swapping a piece for one of the same rarity.
    /// </summary>
    private static IEnumerable<EquipmentItemData> Gear =>
        Data.inventoryData.equipments.OrderByDescending(piece => (piece.rarity, Mount.IsEquipEquipment(piece.id)));

    private static IEnumerable<EquipmentItemData> WornGear => Gear.Where(piece => Mount.IsEquipEquipment(piece.id));

    /// <summary>Takes the video that the home screen offers while the next level of the mount is out of reach.</summary>
    private void WatchForGold()
    {
        // The condition is read again after each video, so watching ends when feeding is wanted or
        // no video is to be had.
        while (!WantsToFeed && TryVideo("@MountBlock/GetGold", "=Watch"))
            GoHome();
    }

    private void GrowMount()
    {
        WatchForGold();
        if (!Mount.CanFeedToEvolve() && !WantsToFeed)
            return;
        Tap("@Row/Mount");
        // Evolution goes first, because feeding would spend the gold it needs. WantsToFeed is then
        // judged on the mount's new state.
        if (Mount.CanFeedToEvolve())
            Tap("@MountStats/Evolve", "@Evolution/Submit");
        while (WantsToFeed)
            Tap("@MountStats/Feed");
        GoHome();
    }

    /// <summary>Wears the rarest piece of each kind, and sells the plainest while the bag is full.</summary>
    private void WearBestGear()
    {
        // Take(1) must come before the filter on worn pieces: it finds the best of a slot, and the
        // filter drops it if it is worn already. The other way round, a lesser piece would replace
        // a rarer one. ToList fixes the choice before equipping changes the order of Gear.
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
            // The last unworn piece in Gear's order has the lowest rarity. There must be one, as
            // Last throws on an empty match.
            OpenPiece(Gear.Last(piece => !Mount.IsEquipEquipment(piece.id)));
            Tap("@EquipmentDetail/Sell", "OK");
        }
        GoHome();
    }

    /// <summary>Spends plain spare pieces on the worn one of the lowest level.</summary>
    private void UpgradeGear()
    {
        for (var tries = 0; tries < UpgradesInASitting; tries++)
        {
            // MinBy gives null when nothing is worn, which ends the sitting just as missing
            // sacrifices do.
            if (WornGear.MinBy(piece => piece.level) is not { } piece || SacrificesFor(piece) is not { } sacrifices)
                break;
            if (tries == 0)
                Tap("@Row/Mount", "@Tabs/Equipment");
            ReturnTo("@Tabs/Equipment");
            Tap(
                $"@Worn/{SlotNames[GearSlots.IndexOf(ItemInfo.ItemTypeForId(piece.infoId))]}/Piece",
                "@EquipmentDetail/Upgrade"
            );
            session.Wait(2 * Glance);
            foreach (var spare in sacrifices)
                TapInList(
                    Target.PartOf<UIMountDetailEquipmentUpgradeScrollviewRowItem_Controller>(cell =>
                        cell.equipmentDetail == spare ? cell.viewObject.button.Node : null
                    ),
                    ListIn<UIMountDetailEquipmentUpgradeScrollview_Controller>()
                );
            // Taken before submitting, so that a smaller count shows the sacrifices are used up
            // and the next try reads current data.
            var pieces = Gear.Count();
            Tap("@EquipmentUpgrade/Submit");
            session.WaitUntil(() => Gear.Count() < pieces, "the upgrade");
        }
        GoHome();
    }

    /// <summary>As few as make an upgrade likely, or as many as it takes; null if it can't be afforded.</summary>
    private static List<EquipmentItemData>? SacrificesFor(EquipmentItemData piece)
    {
        if (
            piece.IsLevelMax()
            || Player.gold < piece.GoldNeedToUpgrade()
            || Player.diamond < piece.DiamondNeedToUpgrade()
        )
            return null;
        List<EquipmentItemData> chosen = [];
        // Reversed, Gear starts with the plainest piece. The list grows until the success rate
        // reaches 60 or the limit of sacrifices is met; if the spares run out before either, the
        // result is null.
        foreach (var spare in Gear.Except(WornGear).Reverse())
        {
            chosen.Add(spare);
            if (chosen.Count == EquipmentItemData.MaxSacrifices || piece.UpgradeSuccessRate(chosen) >= LikelyPercent)
                return chosen;
        }
        return null;
    }

    /// <summary>Takes the cheap steps at once, and the dear ones when no evolution needs the soul stones.</summary>
    private void UpgradeMountSkill()
    {
        // Active skills first, then unlocked passive ones. This must match the order of the rows
        // on screen, because the index of the lowest level picks the row: levels 3, 2, 2 give
        // index 1.
        List<int> levels =
        [
            .. Mount.activeSkills.Select(skill => skill.level),
            .. Mount.passiveSkills.Where(skill => skill.unLocked).Select(skill => skill.level),
        ];
        var level = levels.Min();
        var stones = MountData.SoulStoneNeedToUpgradePassiveSkill(level);
        // A negative price means no upgrade here. The last test binds as one condition and holds
        // only while the mount can still evolve: if that takes 100 soul stones, a skill may cost
        // up to 15.
        if (
            stones < 0
            || stones > Mount.soulStone
            || Player.gold < MountData.GoldNeedToUpgradePassiveSkill(level)
            || !Mount.IsMaxLevelEvolution() && stones > Mount.numSoulStoneNeedToEvolve * SkillShareOfEvolution
        )
            return;
        Tap("@Row/Mount", "@Tabs/Skills");
        var row = Scenes.FindAll<UIMountDetailStatusSkillListItem_Controller>()[levels.IndexOf(level)];
        Errand(Target.PartOf<SkillRow>(it => it == row ? row.buttonUpgrage.Node : null), "@SkillUp/Submit");
    }

    /// <summary>Summons a mount for its soul stones, when a mission asks for one or a land lacks a hunter.</summary>
    private void SummonMount()
    {
        if (
            !IsAsked(MissionInfomation.MissionValueType.SummonOrEvolveBrivel) && !LacksAHunter
            || !Data.mountData.listMountDetail.Exists(mount => mount.CanSummon())
        )
            return;
        Tap("@Row/Mount");
        // The guard above has made sure that some mount can be summoned, so paging has something
        // to stop at.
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
            ListIn<UIMountDetailEquipmentListScrollviewController>()
        );
    }
}
