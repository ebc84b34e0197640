/*
 * Collects what the menus offer for nothing or for a video, and keeps the treasure hunt and the
 * nest busy. ClaimWhatIsOffered runs the chores in a fixed order and books each under a name in
 * the ledger. A chore first asks the game's data whether there is anything to do, and then repeats
 * its taps until the data or a missing button says it is finished. LacksAHunter and IsAsked also
 * steer the career's choices about mounts and pets.
 */
namespace Vortelin.Playtest;

// What the menus give away.
internal sealed partial class Career
{
    private const string MissionsPursuit = "missions and season pass";

    /// <summary>The others cost diamonds.</summary>
    private const int LandsWorthHaving = 2;

    private static TreasureHuntData Hunt => Data.treasureHuntData;

    /// <summary>
    /// Two unlocked lands and one summoned mount make this true, which lets SummonMount act without
    /// a mission.
    /// </summary>
    private static bool LacksAHunter =>
        Hunt.treasureLandDatas.Count(land => land.isUnlocked)
        > Data.mountData.listMountDetail.Count(mount => mount.hasSummoned);

    private static EggStoreData Nest => Data.inventoryData.eggStoreData;

    /// <summary>
    /// A completed mission that waits to be claimed no longer counts as asking.
    /// </summary>
    private static bool IsAsked(MissionInfomation.MissionValueType type) =>
        Data.missionData.currentMissions.Exists(mission => mission.IsOfType(type) && !mission.IsCompleted());

    private void ClaimWhatIsOffered()
    {
        ledger.Book("daily gift", ClaimDailyGift);
        ledger.Book(MissionsPursuit, ClaimMissions, ClaimSeasonRewards);
        ledger.Book("achievements", ClaimAchievements);
        ledger.Book("wheel", SpinWheel);
        ledger.Book("treasure hunt", HuntTreasure);
        ledger.Book("events", TradeInEvents, WalkGiftedRoad);
        ledger.Book("mail and prizes", ClaimMail);
        ledger.Book("nest", TendNest);
    }

    private void ClaimDailyGift()
    {
        // The data is checked first, so the button is tapped only when there is a reward.
        if (!DailyLoginRewardController.CheckHasReward() || !session.TryTap("Daily Gift"))
            return;
        session.Wait(2 * Glance);
        // The doubled gift takes a video; without one the plain gift is claimed.
        if (!TryVideo("@Double"))
            Tap("@DailyLogin/Claim");
        GoHome();
    }

    private void ClaimMissions()
    {
        if (!Data.CheckMissionUnlock())
            return;
        Tap("@MissionsTab");
        // One reward is claimed per round. The wait and the return come before the next attempt,
        // so that it starts from the tabs again.
        do
        {
            session.Wait(4 * Glance);
            ReturnTo("@HomeTab");
        } while (session.TryTap("@StarterMission/Claim", "@Claimable"));
        GoHome();
    }

    private void ClaimSeasonRewards()
    {
        // The next prize is looked up anew in each round, and the loop ends when none is left
        // unclaimed.
        while (
            Player.seasonPassData is { rewards: { } track } season && NextPrize(track, season.currentStep) is { } prize
        )
        {
            Tap("@MissionsTab");
            ReturnTo("@SeasonPass/Rewards");
            Errand(
                "@SeasonPass/Rewards",
                Target.PartOf<RewardItemUI>(cell => cell.rewardInfo == prize ? cell.collectButton.Node : null)
            );
        }

        // Only slots below the current step count: at step 3 the first two are searched, at step 1
        // none. Paid rewards are not looked at.
        static RewardInfo? NextPrize(List<SeasonPassReward> track, int level) =>
            track.Take(level - 1).Select(slot => slot.freeReward).FirstOrDefault(prize => !prize.claim);
    }

    private void ClaimAchievements()
    {
        while (Chores.CanClaimAchievement)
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
        Tap("@SideMenuButton", "@Wheel");
        if (Data.luckyWheelData.refreshTime < DateTimeHelper.Instance.GetTimeNow())
        {
            Tap("@LuckyWheel/Refresh");
            session.Wait(4 * Glance);
        }
        Tap("@Spin");
        // The first round waits for the free spin made above, later rounds for the one a video
        // gave. TryVideo must stay last, since it starts the spin that the next round waits for.
        do
        {
            AwaitWheelPrize();
            ReturnTo("@Spin");
        } while (Data.luckyWheelData.spinLeft > 0 && TryVideo("@VideoSpin"));
        GoHome();
    }

    /// <summary>
    /// An open popup is the sign that the wheel has stopped and the prize is shown.
    /// </summary>
    private void AwaitWheelPrize() =>
        session.WaitUntil(() => PopupManager.Instance.popupsActive.Count > 0, "the wheel's prize");

    private void HuntTreasure()
    {
        if (!Hunt.isFeatureUnlocked())
            return;
        Tap("@TreasureTab");
        do
        {
            ReturnTo("@HomeTab");
        } while (session.TryTap("=Collect"));
        // Buys land only while fewer than two are open, and checks the second entry of the price
        // list before tapping.
        if (
            Hunt.treasureLandDatas.Count(land => land.isUnlocked) < LandsWorthHaving
            && CanPay(Hunt.myInfo.landUnlockPrices[1])
        )
        {
            Tap("@TreasureLand/Unlock", "=OK");
            ReturnTo("@HomeTab");
        }
        // Ends when no mount is idle or no land offers to be explored, so spare mounts don't keep
        // it going.
        while (Hunt.IdleMounts().Any() && session.TryTap("@Explore"))
        {
            ReturnTo("@Mounts/Mount");
            Tap("@Mounts/Mount", "=Send");
            ReturnTo("@HomeTab");
        }
        GoHome();
    }

    private void ClaimMail()
    {
        if (!Data.mailBoxData.canClaimAll)
            return;
        Errand("@SideMenuButton", "@Mail", Target.PartOf<UIMailBox_Controller>(box => box.buttonClaimAll));
    }

    private void TendNest()
    {
        // Hatched eggs are opened first, and canHatchEgg is read only afterwards, when their slots
        // have changed.
        while (Nest.slots.Find(IsReadyToOpen) is { } hatched)
            Errand("@Nest", EggIn(hatched));
        if (!Nest.canHatchEgg)
            return;
        Errand("@Nest", EggIn(Nest.slots.First(slot => slot.status == EggStatus.NewEgg)), "Hatch");
    }

    /// <summary>
    /// An egg whose time has run out counts as ready even while its status still says Hatching.
    /// </summary>
    private static bool IsReadyToOpen(EggSlotData slot) =>
        slot.status == EggStatus.Hatched || slot.status == EggStatus.Hatching && slot.timeLeft <= 0;

    /// <summary>
    /// Eggs are named from 1 on screen, so the slot at index 0 is Egg1.
    /// </summary>
    private static Target EggIn(EggSlotData slot) => $"@Egg{Nest.slots.IndexOf(slot) + 1}";
}
