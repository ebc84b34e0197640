namespace Vortelin.Playtest;

// What the menus give away.
internal sealed partial class Career
{
    private static EggStoreData Nest => Data.inventoryData.eggStoreData;

    private void ClaimWhatIsOffered()
    {
        ClaimDailyGift();
        ClaimMissions();
        ClaimAchievements();
        SpinWheel();
        ClaimMail();
        TendNest();
    }

    private void ClaimDailyGift()
    {
        if (!DailyLoginRewardController.CheckHasReward() || !session.TryTap("Daily gift"))
            return;
        Tap("@DailyLogin/Claim");
        GoHome();
    }

    private void ClaimMissions()
    {
        if (!Data.CheckMissionUnlock())
            return;
        Tap("@MissionsTab");
        do
        {
            session.Wait(4 * Glance);
            PressOnUntil(() => Hub is { TopKey: "" }, "the missions");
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
        session.WaitUntil(() => IsPopupOpen, "the wheel's prize");
        GoHome();
    }

    private void ClaimMail()
    {
        if (!Data.mailBoxData.canClaimAll)
            return;
        Tap("@SideMenuButton", "@Mail", Target.PartOf<UIMailBox_Controller>(box => box.buttonClaimAll));
        GoHome();
    }

    private void TendNest()
    {
        while (Nest.slots.Find(IsReadyToOpen) is { } hatched)
        {
            Tap("@Nest", EggIn(hatched));
            GoHome();
        }
        if (!Nest.canHatchEgg)
            return;
        Tap("@Nest", EggIn(Nest.slots.First(slot => slot.status == EggStatus.NewEgg)), "Hatch");
        GoHome();
    }

    private static bool IsReadyToOpen(EggSlotData slot) =>
        slot.status == EggStatus.Hatched || slot.status == EggStatus.Hatching && slot.timeLeft <= 0;

    private static Target EggIn(EggSlotData slot) => $"@Egg{Nest.slots.IndexOf(slot) + 1}";
}
