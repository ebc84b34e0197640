/*
 * Drives popups with simulated frames, seconds, taps and the back key, then checks which callbacks
 * ran and what is left on the manager's list of active popups. A test opens its popup, lets the
 * reveal run for a set time and closes it by PressBack or by a button found through its caption.
 * The length of that run matters: a press during a reveal skips it or is ignored, while a press
 * after it closes the popup.
 */
using ItemID = Vortelin.Game.ItemInfo.ItemID;

namespace Vortelin.Tests;

public sealed class RewardPopupTests : GameTest
{
    private static PopupManager Popups => PopupManager.Instance;

    [Fact]
    public void The_first_press_skips_the_reveal_and_the_second_closes_also_while_time_stands_still()
    {
        // With the scale at zero no scaled time passes, so the reveal and both presses must get by
        // on frames alone.
        Time.Scale = 0;
        var closings = 0;
        var showing = Popups.CreatePopupReward(new StackableItemData(ItemID.gold, 5), onClose: () => closings++);
        RunFrames(2);

        PressBack();
        Assert.Equal((0, true), (closings, showing.IsRunning));
        Finger.Tap("OK");
        RunFrames();

        Assert.Equal((1, false), (closings, showing.IsRunning));
        Assert.Empty(Popups.popupsActive);
    }

    [Fact]
    public void A_show_routine_ends_though_its_popup_is_reused_at_once()
    {
        var gold = new StackableItemData(ItemID.gold, 5);
        // The second popup is opened from inside the closing of the first, which is when the popup
        // object can be reused. The first routine must still end and not mistake the new showing
        // for its own. The second has no callback, so the chain stops there.
        var first = Popups.CreatePopupReward(gold, onClose: () => Popups.CreatePopupReward(gold));
        RunSeconds(1);

        PressBack();

        Assert.False(first.IsRunning);
        RunSeconds(1);
        PressBack();
        Assert.Empty(Popups.popupsActive);
    }

    [Theory]
    [InlineData(ItemID.shipShardChest1, "Open it in the shop, under Eggs.")]
    [InlineData(ItemID.diamond, "")]
    public void A_chest_that_waits_in_the_shop_says_so(ItemID item, string description)
    {
        // No frame runs between the call and the check, so the description must be in place when
        // the call returns.
        Popups.CreatePopupReward(new WSRewardData(item, 1));
        Assert.Equal(description, Assert.IsType<RewardDetailPanelController>(TopPopup).txtDescription.Text);
    }

    [Fact]
    public void Remove_ads_takes_the_popup_off_the_list_without_its_closing_callback()
    {
        var calls = new List<string>();
        Popups.CreatePopupRewardAndCheckRemoveAds(
            new(ItemID.diamond, 3),
            null,
            () => calls.Add("close"),
            () => calls.Add("offer"),
            true
        );
        RunSeconds(1);

        Finger.Tap("Remove ads");

        // The lone entry shows that the close callback was left out, although the popup is gone
        // and its canvas no longer takes touches.
        Assert.Equal(["offer"], calls);
        Assert.Empty(Popups.popupsActive);
        Assert.False(Popups.canvas.TakesInput);
    }

    /// <summary>
    /// Both conditions must hold: 3 stars in a series of 2 are too few, 5 stars as a lone reward
    /// are no series, and 4 stars in a series of 2 meet both.
    /// </summary>
    [Theory]
    [InlineData(3, 2, false)]
    [InlineData(5, 1, false)]
    [InlineData(4, 2, true)]
    public void Only_a_rare_pet_in_a_series_hatches_first(int stars, int rewardsCount, bool hatches)
    {
        var opener = EggOpener.Template.Create();

        Popups.CreatePopupReward(new PetDetail(IPetInfo.PetType.Pet_06, "", stars), rewardsCount);

        Assert.Equal(hatches, opener.isShowing());
        RunSeconds(3.5f);
        PressBack();
        Assert.Empty(Popups.popupsActive);
    }

    [Fact]
    public void The_egg_waits_for_its_caller_and_swallows_the_back_key()
    {
        var (opener, backs, finishes) = (EggOpener.Template.Create(), 0, 0);
        // Registered before the egg is shown, so it lies beneath the egg and counts the presses
        // that get through.
        PressBackKeyController.instance.RegisterCallback("Below", () => backs++);
        opener.Show(Sprite.Load("Icons/Items/petEgg1"));
        RunSeconds(4);
        PressBack();
        Assert.Equal((true, 0), (opener.isShowing(), backs));

        opener.Hide(() => finishes++, haveFinishAnimation: true);
        RunUntil(() => !opener.isShowing());
        PressBack();

        Assert.Equal((1, 1), (finishes, backs));
    }

    [Fact]
    public void The_list_closes_only_when_all_its_cells_are_there()
    {
        Popups.CreatePopupRewardList(Gold(5));
        // Pressed before any time has run, while cells are still to come, so the list must stay.
        PressBack();
        Assert.NotNull(TopPopup);

        RunSeconds(1);
        PressBack();
        Assert.Null(TopPopup);
    }

    [Theory]
    [InlineData(2, false)]
    [InlineData(10, true)]
    public void Many_rewards_that_come_together_can_be_seen_on_one_card(int count, bool canShowAll)
    {
        var showing = Scheduler.Run(Popups.ShowInTurn(Gold(count)));
        RunSeconds(1);
        Assert.Equal(canShowAll, UiProbe.Tappables().Exists(button => button.Text == "Show all"));
        if (!canShowAll)
            return;

        Finger.Tap("Show all");
        RunSeconds(3);
        Assert.Equal(count, TopPopup?.Node.GetAllInChildren<RewardCellController>().Count);
        // One OK has to end the whole routine, since the card has already shown the ten rewards.
        Finger.Tap("OK");
        RunFrames(2);
        Assert.False(showing.IsRunning);
    }

    [Fact]
    public void The_contents_reopened_with_fewer_rewards_show_only_those()
    {
        Popups.CreatePopupRewardInfo(Gold(5));
        RunSeconds(0.4f);
        PressBack();

        Popups.CreatePopupRewardInfo(Gold(2));

        // Counted without running a frame: the three surplus cells of the first opening must be
        // out of the way once the call returns.
        Assert.Equal(2, TopPopup?.Node.GetAllInChildren<RewardCellController>().Count);
    }

    [Fact]
    public void The_pickers_stones_are_always_on_the_last_choice_only()
    {
        var (reward, isClosed) = (new RewardInfo(ItemID.RandomSoulStone, 7), false);
        Popups.CreatePopupSelectSoulstone(reward, () => isClosed = true);
        RunSeconds(0.4f);
        var choices = Popups.Node.GetAllInChildren<SoulstoneChoice>();
        Assert.Equal(7, Data.mountData.listMountDetail[0].soulStone);

        // The taps cover the choice preselected at the start, a move, a repeat and a move back.
        // After each of them the chosen mount holds 7 and the others 0, so a repeat neither adds
        // nor removes stones.
        foreach (var chosen in new[] { 0, 3, 3, 1 })
        {
            Finger.Tap(choices[chosen].button);
            Assert.Equal(
                choices.Select((_, i) => i == chosen ? 7 : 0),
                Data.mountData.listMountDetail.Select(mount => mount.soulStone)
            );
        }

        // Going back does not finish the reward: it leads to the collecting popup, Collect leads
        // to the detail panel, and the press there leaves the list empty.
        PressBack();
        RunUntil(() => TopPopup is PopupRewardSelectSoul);
        Finger.Tap(Loc.Get("Reward/Collect"));
        Assert.IsType<RewardDetailPanelController>(TopPopup);
        RunSeconds(1);
        PressBack();
        Assert.True(reward.claim && isClosed);
        Assert.Empty(Popups.popupsActive);
    }

    [Fact]
    public void Random_soulstones_are_saved_with_their_claim_before_any_popup_is_closed()
    {
        Scheduler.Run(
            Popups.ShowInTurn([new(ItemID.gold, 5), new(ItemID.RandomSoulStone, 3), new(ItemID.RandomSoulStone, 4)])
        );
        // After a tenth of a second, with nothing pressed, both gifts must already be stored: 3 +
        // 4 = 7 on the first mount.
        RunSeconds(0.1f);
        StartGame();
        Assert.Equal(7, Data.mountData.listMountDetail[0].soulStone);

        var reward = new RewardInfo(ItemID.RandomSoulStone, 1);
        Popups.CreatePopupSelectSoulstone(reward);
        Assert.True(reward.claim);
    }

    [Fact]
    public void A_mount_that_starts_with_several_stars_has_its_picture()
    {
        var mount = GameInformation.instance.mountInfos.First(info => info.basicLevelEvolution > 1);
        Popups.CreatePopupReward(new WSRewardData { rewardMount = mount.mountType });
        Assert.NotNull(Assert.IsType<RewardDetailPanelController>(TopPopup).imgItemLargeIcon.Sprite);
    }

    [Fact]
    public void A_cell_opens_its_tooltip_which_keeps_nothing_for_the_next_opening()
    {
        Player.gold = 1234;
        Kit.Canvas(Node.Create("Screen")).With(Widgets.RewardCell().As(out var cell).At(Anchor.Center));
        // A quantity of 0 leaves the cell's own label blank, so that in the last check any extra
        // text can be blamed on the first tooltip.
        cell.SetData(new WSRewardData(ItemID.gold, 0));
        Assert.Equal("", cell.txtQuantity.Text);

        Finger.Tap(cell);
        RunSeconds(0.5f);
        Assert.Contains("1,234", UiProbe.VisibleLabels().Select(label => label.Text));
        Finger.Tap(Screen.Size / 2);
        Popups.CreatePopupInfo("Only this");
        RunSeconds(0.4f);

        Assert.Equal(["Only this"], UiProbe.VisibleLabels().Select(label => label.Text).Where(text => text != ""));
    }

    [Fact]
    public void A_purchase_without_an_answer_fails_and_closing_it_empties_the_list()
    {
        var completions = 0;
        EventSystemServiceStatic.AddListener(this, EventNames.IapValidateComplete, () => completions++);
        Popups.CreatePopupValidateIAP();
        // Speeds game time up a hundredfold, so that the wait for an answer runs out during the
        // short run below.
        Time.Scale = 100;
        RunSeconds(1.5f);

        Finger.Tap("Close");

        Assert.Equal(1, completions);
        Assert.Empty(Popups.popupsActive);
    }

    [Fact]
    public void Only_the_first_account_link_mails_a_gift()
    {
        var (links, mailsBefore) = (0, Data.mailBoxData.listMails.Count);
        for (var i = 1; i <= 2; i++)
        {
            Popups.CreatePopupLogin(() => links++);
            RunSeconds(0.4f);
            if (i == 1)
                Finger.Tap(Loc.Get("Login/WithGames"));
            else
                Assert.IsType<PopupLoginController>(TopPopup).OnButtonLoginGameCenterClicked();
            RunUntil(() => TopPopup == null);
        }

        Assert.Equal((2, 1), (links, Data.mailBoxData.listMails.Count - mailsBefore));
        Assert.Equal((LoginType.GameCenter, Services.Games.UserId), (LoginPreferences.Type, Player.socialId));
        Assert.False(Player.isGuest);
    }

    /// <summary>
    /// The amounts run from 1 to count, so Gold(3) holds 1, 2 and 3 and no two rewards are alike.
    /// </summary>
    private static List<WSRewardData> Gold(int count) =>
        [.. Enumerable.Range(1, count).Select(amount => new WSRewardData(ItemID.gold, amount))];
}
