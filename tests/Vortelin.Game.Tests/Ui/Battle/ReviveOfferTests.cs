/*
 * Checks what the revive offer charges, shows and refuses once the player's mount has been brought
 * down in battle. The constructor starts an empty battle, and the tests then set the rules and the
 * player's diamonds before Fall brings the mount down, so that the offer opens with those values.
 * From there they act through the Finger helper as a player would and let the game loop run until
 * the offer, the mount or the battle has reached the expected state.
 */
namespace Vortelin.Tests;

public sealed class ReviveOfferTests : BattleTest
{
    public ReviveOfferTests() => StartEmptyBattle();

    private static PanelAskForReviveController Offer => Battle.panelAskForRevive;

    private static EndlessModeInfo Rules => GameInformation.instance.endlessModeInfo;

    /// <summary>
    /// The free revival does not use up a price: the first fall leaves 500 diamonds, and the second
    /// is charged the first entry of diamondNeedToRevive, not the second. After these two the offer
    /// refuses, with one free revival on the player's count.
    /// </summary>
    [Fact]
    public void The_days_free_revival_comes_first_then_the_price_list_and_the_story_allows_two()
    {
        (Rules.limitNumberOfFreeRevive, Player.diamond) = (1, 500);

        foreach (
            var (label, diamonds) in ((string, int)[])
                [("Free", 500), ($"{Rules.diamondNeedToRevive[0]}", 500 - Rules.diamondNeedToRevive[0])]
        )
        {
            Fall();
            Assert.Equal(label, Offer.text_DiamondsNeedToRevive.Text);
            Finger.Tap(Offer.btn_ReviveByDiamond);
            // Waiting for the immortality to end as well lets the next round's hit bring the mount
            // down again.
            RunUntil(() => CheckLogicGamePlay.IsFlying(Mount) && !Mount.immortal);
            Assert.Equal((diamonds, 1, true), (Player.diamond, Time.Scale, Mount.movermentController.Enabled));
            Assert.Equal($"You fly on with {Mount.hp} heart.", Offer.txtHearts.Text);
        }

        Assert.Equal((false, 1), (Offer.CanRevive(), Player.usedFreeReviveCount));
    }

    [Fact]
    public void A_second_revival_is_not_sold_to_a_click_that_was_ready_before_it_was_offered()
    {
        (Rules.limitNumberOfFreeRevive, Player.diamond) = (0, 500);
        Fall();
        Finger.Tap(Offer.btn_ReviveByDiamond);
        RunUntil(() => CheckLogicGamePlay.IsFlying(Mount) && !Mount.immortal);
        var diamonds = Player.diamond;

        // Fall is not used here because it waits until the button can be tapped. This test needs
        // the earlier moment, when the offer has just become active.
        Mount.hp = 1;
        Mount.SetUpHitByEnemy();
        RunUntil(() => Offer.Node.IsActive);
        RunSeconds(1);
        // The pointer still rests where the first revival was bought, so this tap stands for a
        // player who goes on clicking. One second after the offer appears it must not cost any
        // diamonds.
        Finger.Tap(Input.PointerPosition);
        Assert.Equal(diamonds, Player.diamond);
    }

    [Fact]
    public void An_event_has_its_own_price_and_nothing_for_free()
    {
        BattlePlan.SkipMenu();
        // Replaces the story battle that the constructor started. The free limit of 1 set below
        // must have no effect here: 10 diamonds less the event's price of 7 leave 3, and no free
        // revival is counted. The price list has one entry, and one revival leaves none.
        StartEmptyBattle(new() { Mode = GameSetting.GamePlayMode.ElementalLand });
        Data.currentDungeonEventData = new() { diamondForRevive = [7] };
        (Rules.limitNumberOfFreeRevive, Player.diamond) = (1, 10);
        Fall();
        Assert.Equal(Loc.Get("Hud/NoFreeRevives"), Offer.txtVipBenefit.Text);
        Finger.Tap(Offer.btn_ReviveByDiamond);
        Assert.Equal((3, 0, 0), (Player.diamond, Player.usedFreeReviveCount, Offer.GetRevivesLeft()));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_offer_says_how_many_revivals_are_left_unless_told_not_to(bool isHidden)
    {
        Offer.disablePanelCountRevivesLeft = isHidden;
        Fall();
        // The count is filled in even when its panel is hidden; the flag decides only whether the
        // panel is active.
        Assert.Equal(("2", !isHidden), (Offer.text_CountRevivesLeft.Text, Offer.panelRevivesLeft.IsActive));
    }

    [Fact]
    public void Without_the_diamonds_the_offer_stays_and_in_the_end_gives_up_by_itself()
    {
        (Rules.limitNumberOfFreeRevive, Player.diamond) = (0, 0);
        Fall();
        Finger.Tap(Offer.btn_ReviveByDiamond);
        Finger.Tap(new Vector2(20, 20));
        // Neither tap may start the countdown or bring up the cancel button while the offer still
        // reads 5.
        Assert.Equal(("5", false), (Offer.text_TimeLeft.Text, Offer.btn_Cancel.Node.IsActive));

        RunSeconds(6);
        Assert.Equal(("0", true), (Offer.text_TimeLeft.Text, Offer.btn_Cancel.Node.IsActive));

        // The computer has slept, or the player has held the window by its title bar.
        GameLoop.Step(60);
        RunFrames(2);
        Assert.True(Offer.Node.IsActive);
        RunUntil(() => Battle.HasEnded, Offer.timeAutoCloseRevive + 2);
    }

    [Fact]
    public void When_giving_up_is_offered_only_that_waits_for_a_moment()
    {
        (Rules.limitNumberOfFreeRevive, Player.diamond) = (0, 500);
        Fall();
        RunUntil(() => Offer.btn_Cancel.Node.IsActive);
        Finger.Tap(Offer.btn_Cancel);
        // The cancel button ignores a tap in the moment it appears, while the diamond button
        // beside it works at once and takes the revivals left from 2 to 1.
        Assert.True(Offer.Node.IsActive);

        Finger.Tap(Offer.btn_ReviveByDiamond);
        Assert.Equal(1, Offer.GetRevivesLeft());
    }

    [Fact]
    public void Only_a_video_watched_to_its_end_revives()
    {
        Fall();
        Finger.Tap(Offer.btn_ReviveByVideoAds);
        RunSeconds(1);
        // Closing the card after one second earns nothing: both revivals remain, and the countdown
        // still reads 5 two seconds later.
        Scenes.FindAll<TipCard>().Single().Close();
        RunSeconds(2);
        Assert.Equal((2, "5"), (Offer.GetRevivesLeft(), Offer.text_TimeLeft.Text));

        Finger.Tap(Offer.btn_ReviveByVideoAds);
        RunSeconds(TipCard.Duration + 0.1f);
        Scenes.FindAll<TipCard>().Single().Close();
        RunUntil(() => CheckLogicGamePlay.IsFlying(Mount));
        Assert.Equal(1, Offer.GetRevivesLeft());
    }

    [Fact]
    public void A_video_that_is_collected_at_the_first_moment_revives_though_its_opening_was_slow()
    {
        Fall();
        // The press and release are sent by hand so that the card opens within a single long frame
        // of 0.1 seconds. Collecting as soon as the finish button appears must still count as
        // having watched to the end.
        Finger.Press(UiProbe.PointToTap(Offer.btn_ReviveByVideoAds.Node) ?? default);
        Input.SendRelease(Input.PointerPosition);
        GameLoop.Step(0.1f);
        var card = Scenes.FindAll<TipCard>().Single();
        RunUntil(() => card.finishButton.Node.IsActive);
        Finger.Tap(card.finishButton);
        Assert.Equal(1, Offer.GetRevivesLeft());
    }

    [Fact]
    public void The_card_that_skips_videos_revives_without_one_and_the_button_says_so()
    {
        Player.CanRemoveAdsReward = true;
        Fall();
        Assert.Contains(Offer.btn_ReviveByVideoAds.Node.GetAllInChildren<Label>(), label => label.Text == "Free");
        Assert.DoesNotContain(
            Offer.btn_ReviveByVideoAds.Node.GetAllInChildren<Image>(),
            image => image.Sprite?.Path == UiIcon.Video
        );
        Finger.Tap(Offer.btn_ReviveByVideoAds);
        Assert.Equal(1, Offer.GetRevivesLeft());
    }

    [Fact]
    public void A_paid_revival_counts_as_spending()
    {
        (Rules.limitNumberOfFreeRevive, Player.diamond, Player.justBoughtIAPPackage) = (0, 500, true);
        Fall();
        Finger.Tap(Offer.btn_ReviveByDiamond);
        Assert.False(Player.justBoughtIAPPackage);
    }

    /// <summary>
    /// Leaves the mount one heart so that a single hit brings it down, then runs the game until the
    /// diamond button has a point that can be tapped. Callers may therefore tap straight away.
    /// </summary>
    private static void Fall()
    {
        Mount.hp = 1;
        Mount.SetUpHitByEnemy();
        RunUntil(() => UiProbe.PointToTap(Offer.btn_ReviveByDiamond.Node) != null);
    }
}
