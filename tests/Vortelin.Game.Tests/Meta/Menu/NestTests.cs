/*
 * Checks the egg nest of the menu, both through the saved nest data and through the home screen,
 * the egg panel and the egg dialog. The constructor runs anew for each test case and leaves an
 * unhatched egg in slots 0 and 1 and 500 diamonds, numbers on which the tests rely. A test then
 * acts through a handler on the home screen or by taps, for which OpenEgg and TapEgg walk from
 * home to the dialog. Where time matters, TestClock.Move shifts the clock and RunSeconds then lets
 * the open screens notice it.
 */
namespace Vortelin.Tests;

public sealed class NestTests : MenuTest
{
    public NestTests()
    {
        MenuCheats.Advance(maps: 8, level: 4);
        Nest.AddEgg(ItemInfo.ItemID.SuperMagicalEgg, Data.mountData.currentMountType);
        Nest.AddEgg(ItemInfo.ItemID.SuperMagicalEgg, Data.mountData.currentMountType);
        // Set last, so that the balance is exactly 500 whatever the cheats gave before.
        Player.diamond = 500;
    }

    private static EggStoreData Nest => Data.inventoryData.eggStoreData;

    private static EggDetailController Detail => Hub.GetScreen<EggDetailController>(UIKeys.EggDetail);

    /// <summary>
    /// Seconds below a full minute are dropped and a part that is zero is left out: 3630 seconds
    /// are one hour and half a minute, and read "1h".
    /// </summary>
    [Theory]
    [InlineData(28800, "8h")]
    [InlineData(5400, "1h:30m")]
    [InlineData(2700, "45m")]
    [InlineData(3630, "1h")]
    public void Durations_are_short(int seconds, string text) => Assert.Equal(text, EggTime.Duration(seconds));

    [Theory]
    [InlineData(ItemInfo.ItemID.MagicalEgg, AchievementValueType.Hatch12HoursEgg)]
    [InlineData(ItemInfo.ItemID.SuperMagicalEgg, AchievementValueType.Hatch24HoursEgg)]
    public void A_long_egg_counts_for_its_achievement_when_it_is_set_to_hatch(
        ItemInfo.ItemID egg,
        AchievementValueType kind
    )
    {
        (Nest.slots[0].egg, Nest.slots[1].egg) = (egg, egg);
        OpenMenu();
        // Looks the achievement up again on each call. A missing one gives null, which equals
        // neither 0 nor 1, so the assertions also prove that it exists.
        int? Counted() =>
            Data.achievementData.achievements.Find(detail => detail.GetAchievementInfo()?.type == kind)?.currentValue;

        // Goes first, while the count is still 0, to show that an egg opened at once is not
        // counted; only the start of hatching raises it to 1.
        Home.OnEggOpenNowClick(Nest.slots[1]);
        Assert.Equal((EggStatus.Empty, 0), (Nest.slots[1].status, Counted()));
        Home.OnEggHatchClick(Nest.slots[0]);
        Assert.Equal((EggStatus.Hatching, 1), (Nest.slots[0].status, Counted()));
    }

    [Fact]
    public void An_eggs_contents_are_saved_before_the_show_begins()
    {
        OpenMenu();
        var gold = Player.gold;

        Home.OnEggOpenNowClick(Nest.slots[0]);
        // Read straight after the click, before any time has run, so whatever the egg gave and
        // cost must be booked by then. The same values have to be there after StartGame.
        var after = (Player.gold, Player.diamond);
        StartGame();

        Assert.Equal(EggStatus.Empty, Nest.slots[0].status);
        Assert.Equal(after, (Player.gold, Player.diamond));
        Assert.True(Player.gold > gold);
        Assert.True(Player.diamond < 500);
    }

    [Fact]
    public void An_egg_hatches_while_its_dialog_is_open_and_the_next_must_wait_its_turn()
    {
        Nest.HatchEgg(0);
        OpenEgg(1);
        Assert.True(Detail.anotherEggIsBeingHatchedContainer.IsActive);
        PressBack();

        TapEgg(0);
        // A day is enough for a 24-hour egg, and a little over a second then lets the open dialog
        // catch up.
        TestClock.Move(TimeSpan.FromDays(1));
        RunSeconds(1.1f);
        Assert.True(Detail.hatchedContainer.IsActive);
    }

    /// <summary>
    /// The dialog stays on the egg in slot 1 throughout; it has to change by itself when the egg in
    /// slot 0 is done.
    /// </summary>
    [Fact]
    public void An_open_dialog_offers_to_hatch_its_egg_once_the_nest_has_room()
    {
        Nest.HatchEgg(0);
        OpenEgg(1);

        TestClock.Move(TimeSpan.FromDays(1));
        RunSeconds(1.1f);

        Assert.True(Detail.newEggContainer.IsActive);
        Assert.False(Detail.anotherEggIsBeingHatchedContainer.IsActive);
    }

    [Fact]
    public void A_slot_reports_the_end_of_its_countdown()
    {
        OpenMenu();
        Show(UIKeys.EggPanel);
        var (view, ends) = (Hub.GetScreen<GuiEggPanel>(UIKeys.EggPanel).eggControllers[0], 0);
        view.AssignEvent(() => ends++);

        // An egg outside the nest, or home might notice first that it has hatched.
        view.SetData(
            new()
            {
                egg = ItemInfo.ItemID.MagicalEgg,
                status = EggStatus.Hatching,
                endTime = Now.AddHours(1),
            }
        );
        RunSeconds(1.1f);
        Assert.Equal(0, ends);

        TestClock.Move(TimeSpan.FromHours(2));
        // Runs for more than two seconds, so that a slot which repeats its report each second
        // would push the count past 1.
        RunSeconds(2.1f);
        Assert.Equal(1, ends);
    }

    [Fact]
    public void The_nest_beckons_for_an_egg_that_comes_while_home_is_open()
    {
        // Clears the constructor's eggs, as the arrow must be off at first.
        Nest.slots.ForEach(slot => slot.ResetData());
        OpenMenu();
        Assert.False(Home.imgEggArrow.ActiveSelf);

        Data.inventoryData.AddStackableItem(ItemInfo.ItemID.silverEgg, 1);
        Home.CalculateNotificationBadge();
        Assert.True(Home.imgEggArrow.ActiveSelf);
    }

    [Fact]
    public void An_egg_that_hatches_while_home_is_open_shows_at_once()
    {
        // Of the constructor's two eggs only the hatching one remains, so a waiting egg cannot be
        // what lights the arrow.
        Nest.slots[1].ResetData();
        Nest.HatchEgg(0);
        OpenMenu();
        Assert.False(Home.imgEggArrow.ActiveSelf);

        TestClock.Move(TimeSpan.FromDays(1));
        RunSeconds(1.5f);
        Assert.Equal((EggStatus.Hatched, true), (Nest.slots[0].status, Home.imgEggArrow.ActiveSelf));
        Assert.True(Hub.noticeBadgeManager.IsShowingBadgeForPanel(Home.eggBtn));
    }

    [Fact]
    public void A_full_nest_sends_nobody_to_find_more_eggs()
    {
        // Ends only once the nest refuses more eggs, however many slots it has.
        while (Nest.canAddEgg)
            Nest.AddEgg(ItemInfo.ItemID.MagicalEgg, Data.mountData.currentMountType);
        OpenMenu();
        Home.OnEggBtn();
        RunSeconds(1);
        Assert.False(Shows("Find eggs"));

        // The data alone changes here, so the home screen has to be told to read it again.
        Nest.slots[0].ResetData();
        Home.RefreshEggData();
        Assert.True(Shows("Find eggs"));
    }

    [Fact]
    public void The_button_with_the_price_opens_an_egg_at_once()
    {
        // The egg must already be hatching when its dialog opens, as the tap aims at the price for
        // speeding that up.
        Nest.HatchEgg(0);
        OpenEgg(0);
        Finger.Tap(Detail.txtSpeedUpDiamond);
        Assert.Equal(EggStatus.Empty, Nest.slots[0].status);
    }

    [Fact]
    public void Removing_an_egg_can_be_backed_out_of_and_leaves_the_dialog_usable()
    {
        OpenEgg(0);
        Detail.OnButtonRemoveClick();
        RunSeconds(0.6f);
        PressBack();
        RunSeconds(0.3f);
        Assert.True(Detail.Node.IsActive);

        Detail.OnButtonRemoveClick();
        RunSeconds(0.6f);
        // If the dialog were missing, the click would be skipped and the next assertion would fail
        // on the slot that is still full.
        Scenes.Find<EggRemoveController>()?.OnDiamondRemoveClicked();
        RunSeconds(0.6f);
        Assert.Equal(
            (EggStatus.Empty, 500 - GameInformation.instance.destroyEggPrice),
            (Nest.slots[0].status, Player.diamond)
        );

        TapEgg(1);
        Assert.True(Detail.newEggContainer.IsActive);
    }

    [Fact]
    public void An_egg_cannot_be_removed_for_a_video_while_there_is_none()
    {
        OpenEgg(0);
        Detail.OnButtonRemoveClick();
        RunSeconds(0.6f);
        var dialog = Scenes.Find<EggRemoveController>() ?? throw new InvalidOperationException();
        // Puts the button in the state of having no video. A tap on it must still be answered with
        // the message, and the egg must stay.
        dialog.btnVideo.Interactable = false;

        Finger.Tap(dialog.btnVideo);

        RunSeconds(0.3f);
        Assert.True(Shows(Loc.Get("Error/Video is not available")));
        Assert.NotEqual(EggStatus.Empty, Nest.slots[0].status);
    }

    [Fact]
    public void The_perk_opens_one_egg_for_free()
    {
        Player.UnlockPerk(ItemInfo.ItemID.EggHatchPerk);
        OpenEgg(0);

        Finger.Tap(Detail.buttonInstantHatch);
        // Calls the handler directly for the second egg, as the day's free opening is already
        // spent; that egg must remain new.
        Home.OnEggInstantHatchClick(Nest.slots[1]);

        Assert.Equal((EggStatus.Empty, EggStatus.NewEgg), (Nest.slots[0].status, Nest.slots[1].status));
        // Not an exact 500, since only a loss of diamonds would show that the opening was charged.
        Assert.True(Player.diamond >= 500);
    }

    [Fact]
    public void The_perks_button_counts_down_to_the_next_free_egg()
    {
        Player.UnlockPerk(ItemInfo.ItemID.EggHatchPerk);
        Player.UseDailyEggHatch(null);
        OpenEgg(0);
        Assert.False(Detail.buttonInstantHatch.button.Interactable);

        // Moves by just the time that is left, so the button has to come back in the dialog that
        // is already open.
        TestClock.Move(Player.GetNextEggHatchPerkTime());
        RunSeconds(2);
        Assert.True(Detail.buttonInstantHatch.button.Interactable);
    }

    [Fact]
    public void The_nest_leads_to_where_eggs_are_won()
    {
        OpenMenu();
        Show(UIKeys.EggPanel);
        var panel = Hub.GetScreen<GuiEggPanel>(UIKeys.EggPanel);
        // Compares the end of the text, so the unlock hint must be there now and gone after the
        // further advance.
        Assert.EndsWith("an egg. Win stage 3-5 to unlock this.", panel.txtWhereToFind.Text);

        MenuCheats.Advance(maps: 30, level: 12);
        panel.SetData();
        Assert.EndsWith("an egg.", panel.txtWhereToFind.Text);
        panel.OnGoToBtn();
        RunSeconds(1);
        Assert.Equal(UIKeys.LeaderboardLeague, Hub.TopKey);
    }

    [Fact]
    public void An_ad_starts_the_hatching()
    {
        OpenEgg(0);

        Detail.OnButtonHatchAdsClick();
        // The back key is pressed only when the tip card's time has passed.
        RunSeconds(TipCard.Duration + 0.5f);
        PressBack();

        Assert.Equal(EggStatus.Hatching, Nest.slots[0].status);
    }

    /// <summary>
    /// Starts from a menu that is not yet open; the pauses give each screen time to appear before
    /// the next tap.
    /// </summary>
    private static void OpenEgg(int slot)
    {
        OpenMenu();
        Finger.Tap(Home.eggBtn);
        RunSeconds(0.5f);
        TapEgg(slot);
    }

    /// <summary>
    /// Needs the egg panel to be open already, as it is after OpenEgg or once a dialog over it has
    /// been closed.
    /// </summary>
    private static void TapEgg(int slot)
    {
        Finger.Tap(Hub.GetScreen<GuiEggPanel>(UIKeys.EggPanel).eggControllers[slot]);
        RunSeconds(0.5f);
    }
}
