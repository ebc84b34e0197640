using ItemID = Vortelin.Game.ItemInfo.ItemID;

namespace Vortelin.Playtest;

// What the menus give away.
internal sealed partial class Career
{
    private const int DiamondsForShopping = 300;

    private static readonly (ItemID Item, string Row)[] ChestRows =
    [
        (ItemID.petEgg1, "GiftEgg"),
        (ItemID.petEgg2, "RoyalEgg"),
        (ItemID.equipmentEgg1, "GiftChest"),
        (ItemID.equipmentEgg2, "RoyalChest"),
        (ItemID.shipShardChest1, "SoulChest"),
    ];

    private static EggStoreData Nest => Data.inventoryData.eggStoreData;

    private static bool IsAsked(MissionInfomation.MissionValueType type) =>
        Data.missionData.currentMissions.Exists(mission => mission.IsOfType(type) && !mission.IsCompleted());

    private void ClaimWhatIsOffered()
    {
        ClaimDailyGift();
        ClaimMissions();
        ClaimAchievements();
        SpinWheel();
        HuntTreasure();
        ClaimMail();
        TendNest();
        OpenHeldChests();
    }

    private void ClaimDailyGift()
    {
        if (!DailyLoginRewardController.CheckHasReward() || !session.TryTap("Daily gift"))
            return;
        Errand("@DailyLogin/Claim");
    }

    private void ClaimMissions()
    {
        if (!Data.CheckMissionUnlock())
            return;
        Tap("@MissionsTab");
        do
        {
            session.Wait(4 * Glance);
            ReturnTo("@HomeTab");
        } while (session.TryTap("@StarterMission/Claim", "@Claimable"));
        GoHome();
    }

    private void ClaimAchievements()
    {
        while (Data.achievementData.achievements.Exists(it => it.IsCompleted() && !it.isClaimedReward))
        {
            Tap("@SideMenuButton", "@Achievements", "@Claim");
            session.Wait(4 * Glance);
            GoHome();
        }
    }

    private void SpinWheel()
    {
        if (Player.level < GameInformation.instance.luckyWheelUnlockLevel || Data.luckyWheelData.numberOfFreeRoll < 1)
            return;
        Tap("@SideMenuButton", "@Wheel", "@Spin");
        session.WaitUntil(() => PopupManager.Instance.popupsActive.Count > 0, "the wheel's prize");
        GoHome();
    }

    private void HuntTreasure()
    {
        if (!Data.treasureHuntData.isFeatureUnlocked())
            return;
        Tap("@TreasureTab");
        ReturnTo("@HomeTab");
        if (session.TryTap("=Collect"))
            ReturnTo("@HomeTab");
        if (Data.treasureHuntData.IdleMounts().Any() && session.TryTap("@Explore"))
        {
            ReturnTo("@Mounts/Mount");
            Tap("@Mounts/Mount", "=Send");
        }
        GoHome();
    }

    private void OpenHeldChests()
    {
        foreach (var (item, row) in ChestRows)
        {
            while (Player.GetStackableItemNum(item) > 0 && Pets.totalPetSlotsEmpty > 0)
                Errand("@ShopTab", "@GachaShelf", $"@{row}/Open");
        }
    }

    /// <summary>Buys Royal Eggs, and a Royal Chest now and then.</summary>
    private void SpendDiamonds()
    {
        for (var bought = 0; Player.diamond >= DiamondsForShopping && Pets.totalPetSlotsEmpty > 1; bought++)
            Errand("@ShopTab", "@GachaShelf", bought % 3 == 1 ? "@RoyalChest/BuyOne" : "@RoyalEgg/BuyOne");
    }

    private void ClaimMail()
    {
        if (!Data.mailBoxData.canClaimAll)
            return;
        Errand("@SideMenuButton", "@Mail", Target.PartOf<UIMailBox_Controller>(box => box.buttonClaimAll));
    }

    private void TendNest()
    {
        while (Nest.slots.Find(IsReadyToOpen) is { } hatched)
            Errand("@Nest", EggIn(hatched));
        if (!Nest.canHatchEgg)
            return;
        Errand("@Nest", EggIn(Nest.slots.First(slot => slot.status == EggStatus.NewEgg)), "Hatch");
    }

    private static bool IsReadyToOpen(EggSlotData slot) =>
        slot.status == EggStatus.Hatched || slot.status == EggStatus.Hatching && slot.timeLeft <= 0;

    private static Target EggIn(EggSlotData slot) => $"@Egg{Nest.slots.IndexOf(slot) + 1}";
}
