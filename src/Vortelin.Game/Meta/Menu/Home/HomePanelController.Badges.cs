/*
 * Works out what waits behind the home panel's buttons and keeps their badges in step with it.
 * CalculateNotificationBadge redoes the badges from the saved data and the home response, while
 * the clock's tick in ShowWhatIsReady calls it only when something has just become ready or the
 * video's availability has changed. Mark puts a badge on the button itself; MarkInHiddenMenu moves
 * it to btnShow while the menu is closed. The two NumberOf methods add up totals and touch no
 * badge.
 */
using static Vortelin.Game.NoticeBadgeType;

namespace Vortelin.Game;

// What waits behind each button.
public sealed partial class HomePanelController
{
    private static readonly Vector2 TileCorner = new(-11, -8);

    /// <summary>
    /// The latest possible time, so that the first tick finds nothing that became ready since the
    /// one before.
    /// </summary>
    private DateTime lastTick = DateTime.MaxValue;
    private bool wasVideoReady;

    private static NoticeBadgeManager Badges => Hub.noticeBadgeManager;

    private static bool HasUpdate => Data.hasNewVersion || Data.hasForceUpdate;

    /// <summary>When the things that take their time are there for the player.</summary>
    private static IEnumerable<DateTime> ReadyTimes =>
        [
            Data.videoAdData.nextEarnDiamondTime,
            Data.videoAdData.nextEarnGoldTime,
            Data.videoAdData.nextEarnWingTime,
            Data.videoAdData.nextEarnLuckyWheelTime,
            Data.shopData.dailyShopV2.refreshTime,
            Data.shopData.nextFreeDroneChest,
            Data.shopData.nextFreeEquipmentChest,
            Data.shopData.nextFreePremiumDroneChest,
            Data.shopData.nextFreePremiumEquipmentChest,
            .. Data.treasureHuntData.treasureLandDatas.Select(land => land.endTime),
        ];

    private static int SummonableMounts =>
        Data.mountData.listMountDetail.Count(mount => !mount.hasSummoned && mount.CanSummon());

    private static bool CanMountGrow => Mount is { } mount && (mount.CanFeedToEvolve() || mount.CanFeedToUpLevel());

    private static bool IsTowerNew => Player.level >= Info.towerOfTrialUnlockLevel && !Data.didOpenDungeon;

    private static int NewEquipment => Data.inventoryData.equipments.Count(piece => piece.isNew);

    private static int NewPets => Data.petData.listPetDetail.Count(pet => pet.isNew);

    internal static bool IsBackupDue =>
        Player.level >= Info.dataBackupUnlockLevel
        && Services.Device.IsReachable
        && LoginPreferences.Type != LoginType.Guest
        && Now > Data.lastSaveTime.AddDays(1);

    public void CalculateNotificationBadge()
    {
        // Several buttons share btnShow, so it is cleared once, before the first of them asks.
        // Left uncleared, an old badge would stay and block the new one, as ShowBadgeOnPanel
        // refuses a node that has one.
        Badges.HideAllBadgeOnPanel(btnShow);
        Mark(btnMount, isRed: NewEquipment > 0 || HasUpdate, isGreen: SummonableMounts > 0 || CanMountGrow);
        Mark(btnPet, isRed: NewPets > 0);
        // Comes before the other buttons of the hidden menu, so its colour wins on btnShow: with
        // green mail and a backup due, the closed menu shows green.
        MarkInHiddenMenu(
            btnMails,
            isRed: homeScreenResponse.newMailCount > 0,
            isGreen: homeScreenResponse.mailBoxCount > 0
        );
        Mark(btnNotice, isRed: HasUpdate);
        Mark(btnPiggyBank, isGreen: Player.IsPiggyBankActive() && Player.IsPiggyBankFull() && !HAS_READ_PIGGY_BANK);
        Mark(btnLuckyWheel, isRed: IsCanShowLuckyWheel() && !Data.luckyWheelData.dontShowAgainToday);
        Mark(btnLoginReward, isRed: DailyLoginRewardController.CheckHasReward());
        MarkInHiddenMenu(btnSetting, isRed: IsBackupDue);
        Mark(
            btnSpecialOffer,
            isGreen: RunningOffers().Any(offer => offer.HasFreeItem) && AdsMediation.Instance.IsRewardedVideoReady()
        );
        Mark(eggBtn, isRed: DoesNestWait);
        UpdateEggImgBtn();
        MarkInHiddenMenu(btnAchievement, isRed: Chores.CanClaimAchievement);
        Hub.CalculateBadgeForPanel(TabType.HOME);
    }

    /// <summary>
    /// The wait must be strictly over, which agrees with the tick in ShowWhatIsReady: a time equal
    /// to the current one isn't ready yet.
    /// </summary>
    public bool IsCanShowLuckyWheel() =>
        Player.level >= Info.luckyWheelUnlockLevel
        && Data.videoAdData.earnedLuckyWheelCount < Info.videoAdInfo.maxEarnLuckyWheelPerDay
        && Now > Data.videoAdData.nextEarnLuckyWheelTime
        && AdsMediation.Instance.IsRewardedVideoReady();

    /// <summary>
    /// Mounts and hatched eggs count one by one, the other chances once each however many wait. Two
    /// mounts, three hatched eggs and seven mails in the box give 2 + 3 + 1 = 6.
    /// </summary>
    public int NumberOfGreenNotice()
    {
        bool[] chances =
        [
            CanMountGrow,
            Nest.canHatchEgg,
            homeScreenResponse.mailBoxCount > 0,
            homeScreenResponse.eventCount > 0,
        ];
        return SummonableMounts + Nest.numberOfHatchedEgg + chances.Count(isOpen => isOpen);
    }

    public int NumberOfRedNotice() =>
        homeScreenResponse.newMailCount
        + homeScreenResponse.unSeenEventCount
        + NewPets
        + NewEquipment
        + (IsTowerNew ? 1 : 0);

    /// <summary>The clock's tick, once a second: whatever has become ready shows, though nobody has touched a thing.</summary>
    private void ShowWhatIsReady(TimeSpan timeToNewDay)
    {
        (var before, lastTick) = (lastTick, Now);
        (var hadVideo, wasVideoReady) = (wasVideoReady, AdsMediation.Instance.IsRewardedVideoReady());
        // The slot still says Hatching though its time has run out, so the nest is recalculated
        // before the badges are judged. At exactly 0 it waits for a later tick.
        if (Nest.slots.Exists(slot => slot.status == EggStatus.Hatching && slot.timeLeft < 0))
            OnEggFinishCountdown();
        // The span takes in its start and leaves out its end, so while the clock runs forward a
        // time falls into one tick only. Between ticks at 10:00:00 and 10:00:01, a time of
        // 10:00:00 counts now and one of 10:00:01 at the next tick.
        if (wasVideoReady == hadVideo && !ReadyTimes.Any(time => time >= before && time < lastTick))
            return;
        Hub.CalculateNotificationBadge();
        CalculateNotificationBadge();
    }

    /// <summary>
    /// Red wins when both are true; when neither is, SetBadge just removes the old badge.
    /// </summary>
    private static void Mark(Node button, bool isRed = false, bool isGreen = false) =>
        Badges.SetBadge(button, isRed ? Red : Green, isRed || isGreen, TileCorner);

    /// <summary>While the menu is closed the button that opens it takes the badge; the first to ask keeps the place.</summary>
    private void MarkInHiddenMenu(Node button, bool isRed, bool isGreen = false)
    {
        // Done even while the menu is closed, so that a badge from when it was open doesn't linger
        // on the button.
        Badges.HideAllBadgeOnPanel(button);
        if (isRed || isGreen)
            Badges.ShowBadgeOnPanel(isHiddenMenuShowed ? button : btnShow, isRed ? Red : Green, 0, TileCorner);
    }
}
