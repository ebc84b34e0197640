/*
 * Drives the lucky wheel, the achievement list and the treasure hunt through their screens, and
 * compares what is shown with what is stored. A test usually opens the menu at the level that
 * unlocks the treasure hunt, sets balances or prizes to known values, shows a screen and taps it.
 * Rewards are often made the same for every slot, so the random outcome does not matter. Where a
 * test starts the game again in mid-action, it checks what had been saved by then.
 */
namespace Vortelin.Game.Tests;

public sealed class RewardScreenTests : MenuTest
{
    private static TreasureHuntData Hunt => Data.treasureHuntData;

    [Fact]
    public void Only_the_first_new_wheel_is_free_and_one_too_dear_leads_to_more_diamonds()
    {
        MenuCheats.Advance(maps: 20, level: 12);
        OpenMenu();
        // One diamond short of the price, so the first refresh can succeed only by being free.
        Player.diamond = Data.luckyWheelData.refreshPrice - 1;
        Show(UIKeys.LuckyWheel);
        var wheel = Hub.GetScreen<LuckyWheelController>(UIKeys.LuckyWheel);
        wheel.OnRefreshClicked();
        RunSeconds(1);
        // Taken after the free refresh. The refused one must leave this very list in place.
        var prizes = Data.luckyWheelData.rewards;

        wheel.OnRefreshClicked();
        RunUntil(() => Shows("Not enough diamonds"), timeLimit: 3);
        Assert.Same(prizes, Data.luckyWheelData.rewards);
    }

    /// <summary>
    /// The second row uses frames of a tenth of a second and taps the overlay to skip the spin, so
    /// the wheel has to settle with few, long steps.
    /// </summary>
    [Theory]
    [InlineData(FrameTime, false)]
    [InlineData(0.1f, true)]
    public void The_wheel_takes_its_price_once_and_lands_on_the_prize_however_long_the_frames(
        float frameTime,
        bool skips
    )
    {
        OpenMenuAtLevel(Info.treasureHuntUnlockLevel);
        Show(UIKeys.LuckyWheel);
        var (wheel, ring) = (Hub.GetScreen<LuckyWheelController>(UIKeys.LuckyWheel), Data.luckyWheelData);
        (ring.numberOfFreeRoll, Player.diamond, Player.gold) = (0, ring.myInfo.spinCost, 0);
        // Each place pays its own number of gold: 1 for the first, 2 for the second. The gold
        // received therefore tells which cell was paid, and a second payment would show as well.
        ring.rewards = [.. ring.rewards.Select((_, place) => new StackableItemData(ItemInfo.ItemID.gold, place + 1))];

        Finger.Tap(wheel.btnSpinDiamond);
        if (skips)
            Finger.Tap(wheel.customOverlay);
        // The limit keeps a wheel that does not stop from hanging the test; the check for
        // isRolling then fails instead.
        for (var frame = 0; frame < 2000 && wheel.isRolling; frame++)
            GameLoop.Step(frameTime);

        Assert.False(wheel.isRolling || GameSetting.backButtonDisabled);
        // The player began with exactly the cost of one spin and no free spins, so 0 diamonds
        // means that the price was taken.
        Assert.Equal((0, wheel.SelectedCell + 1), (Player.diamond, Player.gold));
        Assert.Equal(PiggyShareOf(ring.myInfo.spinCost), Player.CurrentPiggyBankSpent(), tolerance: 0.001f);
    }

    [Theory]
    [InlineData(AchievementValueType.ClearMapStory, UIKeys.Battle)]
    [InlineData(AchievementValueType.RollLuckyWheel, UIKeys.LuckyWheel)]
    [InlineData(AchievementValueType.Brivel5Stars, UIKeys.MountDetail)]
    [InlineData(AchievementValueType.Pet5Stars, UIKeys.PetList)]
    public void An_achievement_leads_to_where_it_is_earned(AchievementValueType kind, string screen)
    {
        OpenMenuAtLevel(Info.treasureHuntUnlockLevel);
        Show(UIKeys.Achievement);
        var row = Scenes.FindAll<AchievementRowController>()[0];
        // Puts the wanted achievement into the first row, so the test does not depend on where the
        // list shows it.
        row.SetData(Data.achievementData.achievements.First(detail => detail.GetAchievementInfo()?.type == kind));

        row.OnClickButtonGo();
        RunSeconds(2);

        Assert.Equal(screen, Hub.TopKey);
    }

    [Fact]
    public void An_achievement_for_eggs_says_when_the_nest_opens()
    {
        // Opens the menu without advancing the player, so the nest is still locked.
        OpenMenu();
        Show(UIKeys.Achievement);
        var row = Scenes.FindAll<AchievementRowController>()[0];
        row.SetData(
            Data.achievementData.achievements.First(detail =>
                detail.GetAchievementInfo()?.type == AchievementValueType.HatchEgg
            )
        );

        row.OnClickButtonGo();
        RunSeconds(1);

        Assert.True(Shows("Win stage 2-2 to unlock this."));
    }

    [Fact]
    public void A_wheel_left_open_overnight_offers_the_new_days_free_spin()
    {
        OpenMenuAtLevel(Info.treasureHuntUnlockLevel);
        // Uses up the free spins, so that the button shows a price before the day changes.
        Data.luckyWheelData.numberOfFreeRoll = 0;
        Show(UIKeys.LuckyWheel);
        var price = Hub.GetScreen<LuckyWheelController>(UIKeys.LuckyWheel).txtSpinDiamond;
        Assert.NotEqual(Loc.Get("UI/Free"), price.Text);

        TestClock.Move(TimeSpan.FromDays(1));
        // The screen stays open and is not refreshed by hand, so it must notice the new day by
        // itself.
        RunSeconds(2);

        Assert.Equal(Loc.Get("UI/Free"), price.Text);
    }

    [Fact]
    public void A_video_spin_counts_though_the_game_ends_before_the_wheel_stops()
    {
        OpenMenuAtLevel(Info.treasureHuntUnlockLevel);
        // A time in the distant past makes the next video spin available at once.
        Data.videoAdData.nextEarnLuckyWheelTime = DateTime.MinValue;
        Show(UIKeys.LuckyWheel);
        Hub.GetScreen<LuckyWheelController>(UIKeys.LuckyWheel).OnButtonSpinVideoClicked();
        RunUntil(() => UiProbe.Tappables().Exists(button => button.Text == Loc.Get("Ads/Collect")));
        Finger.Tap(UiProbe.Tappables().Single(button => button.Text == Loc.Get("Ads/Collect")).Node);
        // Two frames are enough to take the reward but far too few for the wheel to stop, so the
        // count must already be saved when the game starts again.
        RunFrames(2);

        StartGame();

        Assert.Equal(1, Data.luckyWheelData.numberOfAdsWatched);
    }

    [Fact]
    public void VIP_points_from_the_wheel_that_reach_a_level_announce_its_gifts_after_the_prize()
    {
        OpenMenuAtLevel(Info.treasureHuntUnlockLevel);
        // One point short of the level. Since each slot pays 10 points, whichever one wins carries
        // the player over it.
        Player.vipData.vipPoint = Info.vipInfo.levels[1].vipPoint - 1;
        Data.luckyWheelData.rewards.ForEach(prize => (prize.infoId, prize.quantity) = (ItemInfo.ItemID.vipPoint, 10));
        Show(UIKeys.LuckyWheel);

        Finger.Tap(Hub.GetScreen<LuckyWheelController>(UIKeys.LuckyWheel).btnSpinDiamond);
        RunUntil(() => TopPopup is RewardDetailPanelController { isAnimating: false });
        // While the prize panel is open, the message about the gifts has to wait. Closing the
        // panel with the back key lets it appear.
        Assert.False(Shows(Loc.Get("UI/checkMailBox")));
        PressBack();

        Assert.True(Shows(Loc.Get("UI/checkMailBox")));
    }

    [Fact]
    public void The_top_bar_tells_of_stamina_from_the_wheel_only_once_it_has_stopped()
    {
        OpenMenuAtLevel(Info.treasureHuntUnlockLevel);
        // Starts from full stamina, so the prize shows as an amount above the maximum: with a
        // maximum of 30, for example, 40/30.
        Player.staminaInfo.stamina = Player.maxStamina;
        Data.luckyWheelData.rewards.ForEach(prize => (prize.infoId, prize.quantity) = (ItemInfo.ItemID.stamina, 10));
        Show(UIKeys.LuckyWheel);
        var wheel = Hub.GetScreen<LuckyWheelController>(UIKeys.LuckyWheel);

        Finger.Tap(wheel.btnSpinDiamond);
        RunSeconds(2);
        // The wheel is still turning after two seconds, and a changed number in the top bar would
        // give the prize away.
        Assert.Equal((true, $"{Player.maxStamina}/{Player.maxStamina}"), (wheel.isRolling, Hub.txtEnergy.Text));
        RunUntil(() => !wheel.isRolling);

        Assert.Equal($"{Player.maxStamina + 10}/{Player.maxStamina}", Hub.txtEnergy.Text);
    }

    [Fact]
    public void Leaving_the_wheel_in_mid_spin_frees_the_back_key()
    {
        OpenMenuAtLevel(Info.treasureHuntUnlockLevel);
        Show(UIKeys.LuckyWheel);
        Finger.Tap(Hub.GetScreen<LuckyWheelController>(UIKeys.LuckyWheel).btnSpinDiamond);
        Assert.True(GameSetting.backButtonDisabled);

        // The back key is disabled during a spin, so the wheel is left by navigating home
        // directly.
        PressBackKeyController.instance.NavigateToHomeScreen(null);
        RunSeconds(1);

        Assert.False(GameSetting.backButtonDisabled);
    }

    [Fact]
    public void The_wheels_checkbox_silences_its_reminder_on_the_home_screen()
    {
        OpenMenuAtLevel(Info.treasureHuntUnlockLevel);
        Data.videoAdData.nextEarnLuckyWheelTime = DateTime.MinValue;
        Show(UIKeys.LuckyWheel);
        var checkbox = Hub.GetScreen<LuckyWheelController>(UIKeys.LuckyWheel).toggleDontShowAgainToday;

        // The first tap ticks the box and removes the badge, the second unticks it and brings the
        // badge back.
        foreach (var isReminded in new[] { false, true })
        {
            Finger.Tap(checkbox);
            Assert.Equal(isReminded, Hub.noticeBadgeManager.IsShowingBadgeForPanel(Hub.homePanel.btnLuckyWheel));
        }
    }

    [Fact]
    public void An_achievements_rewards_are_all_credited_before_the_first_popup_closes()
    {
        OpenMenuAtLevel(Info.treasureHuntUnlockLevel);
        var achievement = Data.achievementData.achievements[5];
        achievement.ForceComplete();
        // Replaces the rewards in the table with two known ones, so that the sums below are exact.
        Assert.IsType<AchievementInfomation>(achievement.GetAchievementInfo()).rewards =
        [
            new(ItemInfo.ItemID.gold, 70),
            new(ItemInfo.ItemID.diamond, 3),
        ];
        (Player.gold, Player.diamond) = (0, 0);
        Show(UIKeys.Achievement);

        Finger.Tap("Claim");

        // Checked straight after the tap, with no popup closed: both rewards and the claimed mark
        // must be there together.
        Assert.Equal((true, 70, 3), (achievement.isClaimedReward, Player.gold, Player.diamond));
    }

    [Fact]
    public void Fewer_achievements_than_fit_the_list_leave_its_other_rows_out()
    {
        OpenMenuAtLevel(Info.treasureHuntUnlockLevel);
        Data.achievementData.achievements = Data.achievementData.achievements[..1];

        Show(UIKeys.Achievement);

        Assert.Single(Scenes.FindAll<AchievementRowController>());
    }

    /// <summary>
    /// A mount gets 1.3 times its power on a land that suits its element, 0.7 times on one that
    /// does not, and its plain power otherwise.
    /// </summary>
    [Theory]
    [InlineData(IMountInfo.MountType.Brivel_00, TreasureLandType.wood, 1.3f)]
    [InlineData(IMountInfo.MountType.Brivel_00, TreasureLandType.ice, 0.7f)]
    [InlineData(IMountInfo.MountType.Brivel_00, TreasureLandType.fire, 1)]
    [InlineData(IMountInfo.MountType.Brivel_09, TreasureLandType.ice, 1.3f)]
    public void Mining_power_follows_the_elements(IMountInfo.MountType kind, TreasureLandType type, float factor)
    {
        var mount = Assert.IsType<MountDetail>(Data.mountData.GetMountDetail(kind));
        // A growth of 2.5 at level 3 gives 7.5, rounded up to 8, and with the base of 100 makes
        // 108. The tolerance of 1 below absorbs the rounding after the factor.
        var plain = MathF.Ceiling(mount.growthValue * mount.level) + 100;

        Assert.Equal(factor * plain, Hunt.MiningPower(new TreasureLandData { type = type }, mount), tolerance: 1);
    }

    /// <summary>
    /// The stat has the value 50 for 50 percent. On the fire land used here the general and the
    /// fire stat count, and the water stat adds nothing.
    /// </summary>
    [Theory]
    [InlineData(EquipmentItemStatId.IncreaseMiningPowerOnEveryLand, 1.5f)]
    [InlineData(EquipmentItemStatId.IncreaseMiningPowerOnFireLand, 1.5f)]
    [InlineData(EquipmentItemStatId.IncreaseMiningPowerOnWaterLand, 1)]
    public void Gear_adds_mining_power_on_its_own_land(EquipmentItemStatId stat, float factor)
    {
        var mount = Assert.IsType<MountDetail>(Data.mountData.GetMountDetail(IMountInfo.MountType.Brivel_00));
        var land = new TreasureLandData { type = TreasureLandType.fire };
        // Measured before the piece is put on, so the comparison isolates what the gear adds.
        var plain = Hunt.MiningPower(land, mount);
        var piece = MenuCheats.GiveEquipment(ItemInfo.ItemID.Equipment_Weapon_01, Rarity.Common);
        piece.primaryStat = new() { id = stat, value = 50 };
        mount.EquipEquipment(piece);

        Assert.Equal(factor * plain, Hunt.MiningPower(land, mount), tolerance: 1);
    }

    [Fact]
    public void Finishing_a_hunt_that_ended_while_the_player_was_asked_costs_nothing_and_adds_only_the_finds()
    {
        OpenMenuAtLevel(Info.treasureHuntUnlockLevel);
        var land = Hunt.treasureLandDatas[0];
        land.StartHunting(IMountInfo.MountType.Brivel_00, miningPower: 100, timeMining: 600);
        Player.diamond = 50;
        OpenHunt();

        Finger.Tap(Assert.Single(UiProbe.Tappables(), tappable => tappable.Node.Name == "FinishNow").Node);
        // The hunt of 600 seconds ends while the question is still open, so the answer comes after
        // there is nothing left to shorten.
        TestClock.Move(TimeSpan.FromHours(2));
        RunSeconds(1);
        Finger.Tap(Constant.kOk);

        Assert.NotSame(land, Hunt.treasureLandDatas[0]);
        // The price must not be taken from the 50 diamonds. The hunt itself may have found one.
        Assert.InRange(Player.diamond, 50, 51);
    }

    [Fact]
    public void Finishing_a_hunt_early_feeds_the_piggy_bank_by_its_whole_price_whatever_is_found()
    {
        OpenMenuAtLevel(Info.treasureHuntUnlockLevel);
        // The remaining time is worth 4.9 diamonds, which is charged as 5. The margin of 0.1 lets
        // a little time pass before the tap without changing the price.
        var seconds = (int)(4.9f * GameInformation.instance.timeFor1DiamondInTreasureHunt);
        Hunt.treasureLandDatas[0].StartHunting(IMountInfo.MountType.Brivel_00, miningPower: 30000, seconds);
        Player.diamond = 50;
        OpenHunt();

        Finger.Tap(Assert.Single(UiProbe.Tappables(), tappable => tappable.Node.Name == "FinishNow").Node);
        RunSeconds(1);
        Finger.Tap(Constant.kOk);

        // The share is taken from the price of 5 alone. Diamonds found by the hunt must not be set
        // off against it.
        Assert.Equal(PiggyShareOf(5), Player.CurrentPiggyBankSpent(), tolerance: 0.001f);
    }

    [Fact]
    public void The_lands_are_renewed_once_when_their_time_is_up()
    {
        OpenMenuAtLevel(Info.treasureHuntUnlockLevel);
        Hunt.refreshTimeLeft = 2.5f;
        OpenHunt();
        var landsMade = Hunt.idCount;

        RunSeconds(6);

        // New lands take new ids, so the counter grows by the number of lands for one renewal and
        // by twice that for two.
        Assert.Equal(landsMade + Hunt.treasureLandDatas.Count, Hunt.idCount);
        Assert.False(LoadingCanvas.Instance.IsShowing);
    }

    [Fact]
    public void A_paid_refresh_brings_new_lands_while_one_waits_even_if_it_is_locked()
    {
        OpenMenuAtLevel(Info.treasureHuntUnlockLevel);
        Player.diamond = 50;
        var explored = Hunt.treasureLandDatas[0];
        explored.StartHunting(IMountInfo.MountType.Brivel_00, miningPower: 30000, 3600);
        OpenHunt();
        var landsMade = Hunt.idCount;

        Scenes.Find<TreasureHuntPanelController>()?.OnRefreshClick();
        RunSeconds(1);
        Finger.Tap(Constant.kOk);
        RunSeconds(1);

        // The refresh costs 5 of the 50 diamonds. The land being explored stays, so one id fewer
        // than the number of lands is used.
        Assert.Equal((45, landsMade + Hunt.treasureLandDatas.Count - 1), (Player.diamond, Hunt.idCount));
        Assert.Same(explored, Hunt.treasureLandDatas[0]);
    }

    [Fact]
    public void Another_land_is_unlocked_for_its_price()
    {
        OpenMenuAtLevel(Info.treasureHuntUnlockLevel);
        // Exactly the price of the land at index 1, so that 0 gold afterwards proves the full
        // payment.
        Player.gold = Hunt.myInfo.GetUnlockPriceForLand(1).price;
        OpenHunt();

        Finger.Tap(UiProbe.Tappables().First(tappable => tappable.Node.Name == "Unlock").Node);
        RunSeconds(1);
        Assert.True(Shows("Unlock this land?"));
        Finger.Tap(Constant.kOk);

        Assert.Equal((0, true), (Player.gold, Hunt.treasureLandDatas[1].isUnlocked));
    }

    /// <summary>
    /// The part of a diamond payment that goes to the piggy bank. At 20 percent, for example, 5
    /// diamonds add 1. Dividing by a float keeps fractions.
    /// </summary>
    private static float PiggyShareOf(int diamonds) =>
        diamonds * Assert.IsType<MetaEvent_20_Data>(Data.metaEvent_20_Data).PercentOfDiamondSaved(0) / 100f;

    /// <summary>
    /// Advances the player before the menu opens, so that the menu is built with the features of
    /// that level already unlocked.
    /// </summary>
    private static void OpenMenuAtLevel(int level)
    {
        MenuCheats.Advance(20, level);
        OpenMenu();
    }

    private static void OpenHunt()
    {
        Hub.GoToScreen(ScreenID.TreasureHunt);
        RunSeconds(1);
    }
}
