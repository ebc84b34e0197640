/*
 * Plays the weekly card game of the super bonus, first on its data alone and then through its
 * panel. The screen tests open the shop, set the tickets, tap the row's button and start picking,
 * then tap a card's back. Moving the clock by seven days brings the next deal, which may have to
 * wait for a pick under way.
 */
namespace Vortelin.Tests;

public sealed class SuperBonusPickTests : ShopTabTest
{
    private static SuperBonusData Bonus => Shop.superBonusData;

    [Fact]
    public void Picking_every_card_wins_each_prize_once_at_its_price()
    {
        // Deals the week's prizes, so it must run before they are read.
        Bonus.CheckAndRefreshRewardForNewWeek();
        var prizes = Bonus.rewards.ToHashSet();
        // The exact cost of all rolls, so the last pick must leave zero tickets.
        Bonus.ticket = Bonus.info.ticketRequiredForRolling.Sum();

        // ToList makes the picks happen once, here; a lazy sequence would pick again in each
        // assertion below.
        var won = Enumerable.Range(0, prizes.Count).Select(Bonus.Pick).ToList();

        Assert.Equal(won, Bonus.rewards);
        Assert.True(prizes.SetEquals(won));
        Assert.Equal((0, true), (Bonus.ticket, Bonus.didReceiveAllReward));
    }

    [Fact]
    public void A_pick_cannot_be_closed_and_is_saved_before_its_card_turns()
    {
        OpenShop();
        // With the same prize on each card, the result doesn't depend on the draw.
        Bonus.rewards.ForEach(prize => prize.rewardData = new WSRewardData(ItemInfo.ItemID.gold, 77));
        (Bonus.ticket, Player.gold) = (Bonus.ticketRequired, 0);
        ScrollAndTap(One<ShopPanelRowSuperBonusController>().btnView);
        RunSeconds(0.5f);
        var panel = One<SuperBonusPanelController>();

        Finger.Tap(panel.btnStartPicking);
        PressBack();
        RunSeconds(2.5f);
        Finger.Tap(Scenes.FindAll<SuperBonusPanelRewardCellController>()[0].imgBack);
        PressBack();
        Assert.True(panel.Node.IsActive);
        // Starts again from the save while the card is still turning: the ticket, the count and
        // the gold must all be there.
        StartGame();

        Assert.Equal((0, 1, 77), (Bonus.ticket, Bonus.numberOfRewardCollected, Player.gold));
    }

    [Fact]
    public void A_new_week_deals_new_cards_on_the_open_screen()
    {
        OpenShop();
        Bonus.ticket = 999;
        for (var card = 0; card < Bonus.rewards.Count; card++)
            Bonus.Pick(card);
        ScrollAndTap(One<ShopPanelRowSuperBonusController>().btnView);
        RunSeconds(0.5f);
        var panel = One<SuperBonusPanelController>();
        Assert.Equal((true, false), (panel.allRewardReceived.ActiveSelf, panel.btnStartPicking.Node.ActiveSelf));

        TestClock.Move(TimeSpan.FromDays(7));
        RunSeconds(2);

        Assert.Equal((false, true), (panel.allRewardReceived.ActiveSelf, panel.btnStartPicking.Node.ActiveSelf));
    }

    [Fact]
    public void A_pick_that_lasts_into_the_new_week_wins_a_prize_of_the_old_one()
    {
        OpenShop();
        Bonus.ticket = 999;
        // Leaves a single prize, so the outcome of the last pick is known.
        while (Bonus.numberOfRewardCollected < Bonus.rewards.Count - 1)
            Bonus.Pick(Bonus.rewards.FindIndex(prize => !prize.isReceived));
        var last = Bonus.rewards.Single(prize => !prize.isReceived);
        ScrollAndTap(One<ShopPanelRowSuperBonusController>().btnView);
        RunSeconds(0.5f);
        Finger.Tap(One<SuperBonusPanelController>().btnStartPicking);
        RunSeconds(2.5f);

        TestClock.Move(TimeSpan.FromDays(7));
        RunSeconds(2);
        // The old prize must still be found here although the week has passed; a new deal during
        // the pick would make the index -1.
        var card = Scenes.FindAll<SuperBonusPanelRewardCellController>()[Bonus.rewards.IndexOf(last)];
        Finger.Tap(card.imgBack);
        RunSeconds(0.2f);
        Assert.True(last.isReceived);
        RunSeconds(5);
        PressBack();
        RunSeconds(3);

        // Once the cards are closed, the new week's deal starts the count afresh.
        Assert.Equal(0, Bonus.numberOfRewardCollected);
    }

    [Fact]
    public void A_screen_that_opens_below_leaves_the_back_key_to_the_cards()
    {
        OpenShop();
        ScrollAndTap(One<ShopPanelRowSuperBonusController>().btnView);
        RunSeconds(0.5f);
        var panel = One<SuperBonusPanelController>();
        Show(UIKeys.MountDetail);

        // The back key closes the cards, and the screen opened beneath them stays and becomes the
        // top one.
        PressBack();
        RunSeconds(0.5f);
        Assert.Equal((false, UIKeys.MountDetail), (panel.Node.IsActive, Hub.TopKey));
    }
}
