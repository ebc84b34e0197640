/*
 * Tests the event screen of the dungeons: rankings, prizes, keys, the relay's choice of mounts and
 * the tour with its daily and overall boards. Enter opens the menu, starts an event of the wanted
 * kind, goes into it and hands back both its ranking and its data; Part then finds further panels
 * below the same screen. Sample standings and summoned mounts have to be set up before Enter. Time
 * is altered either by moving the test clock or by setting the event's end to the present.
 */
using static Vortelin.Game.IEventData.Type;

namespace Vortelin.Game.Tests;

public sealed class DungeonEventTests : MenuTest
{
    private static UIDungeonEvent_Controller Screen => Hub.GetScreen<UIDungeonEvent_Controller>(UIKeys.DungeonEvent);

    [Fact]
    public void Without_a_source_the_ranking_and_the_prizes_say_so_and_leave_no_overlay()
    {
        // No sample standings are loaded here, so the board has no source to read from.
        var board = Enter<EventLeaderboardController>(DungeonEvent_00, out _);
        Assert.True(board.parts.leaderboardPanel.txtNoInternet.IsActive);

        board.OnButtonPrizeClicked();
        RunSeconds(1);

        Assert.True(Part<EventPrizesController>().txtNoPrizes.IsActive);
        Assert.False(LoadingCanvas.Instance.IsShowing);
    }

    [Fact]
    public void Pulling_a_held_ranking_ends_its_indicator()
    {
        DungeonCheats.UseSampleStandings();
        var list = Enter<EventLeaderboardController>(DungeonEvent_00, out _).parts.leaderboardPanel.scrollViewOptimizer;
        list.scrollRect.VerticalPosition = 1;
        var (pulls, refresh) = (0, list.onRefreshTriggered);
        // The counter is added behind the list's own handler, which must still run, as it is what
        // ends the refresh.
        list.onRefreshTriggered = refresh + (() => pulls++);

        // The list has been put at its top, so dragging downwards pulls it past the edge and
        // triggers the refresh.
        Finger.Drag(new(384, 740), new(0, -600));
        RunSeconds(1);

        Assert.Equal((1, false), (pulls, list.isRefreshing));
    }

    [Fact]
    public void A_tapped_row_of_the_ranking_is_passed_on()
    {
        DungeonCheats.UseSampleStandings();
        var table = Enter<EventLeaderboardController>(DungeonEvent_00, out _).parts.leaderboardPanel;
        List<WSLeaderBoardItem> taps = [];
        table.onRowClicked = taps.Add;
        // The board is dropped and loaded again after the handler is set, so that the tapped row
        // is one built with it in place.
        table.DropBoard();
        table.RefreshLeaderboard();
        RunSeconds(1);
        var row = table.Node.GetAllInChildren<LeaderboardRowController>().Single(row => row.item.isMe());

        Finger.Tap(row.parts.button);

        Assert.Equal([row.item], taps);
    }

    /// <summary>
    /// 3903 seconds are one hour and 303 seconds, shown as 1:5:03; 303 seconds alone are 5:03. The
    /// hours appear only when there are some, and only the seconds are padded.
    /// </summary>
    [Theory]
    [InlineData(3903, "1:5:03")]
    [InlineData(303, "5:03")]
    public void The_wait_for_a_key_keeps_its_hours(int seconds, string shown)
    {
        var keys = Enter<EventLeaderboardController>(DungeonEvent_00, out _).parts.keys;
        keys.UpdateGainAPTime(0, 3, TimeSpan.FromSeconds(seconds));
        Assert.Equal(shown, keys.txtEnergyCountdown.Text);
    }

    /// <summary>
    /// A refill costs 50 diamonds and brings 3 keys, so 49 buy nothing. After seven hours the keys
    /// have come back by themselves, and the purchase must then leave the 50 untouched.
    /// </summary>
    [Theory]
    [InlineData(49, 0, 49, 0)]
    [InlineData(50, 0, 0, 3)]
    [InlineData(50, 7, 50, 3)]
    public void Keys_are_refilled_for_their_price_unless_they_came_back_meanwhile(
        int diamonds,
        int hoursWaited,
        int diamondsLeft,
        int keys
    )
    {
        var board = Enter<EventLeaderboardController>(DungeonEvent_00, out var dungeon);
        (dungeon.currentKey, Data.playerData.diamond) = (0, diamonds);
        board.OnButtonPlayClick();
        RunSeconds(1);
        // The clock moves while the offer is already open, so the refill has to look at the keys
        // again when it is clicked.
        TestClock.Move(TimeSpan.FromHours(hoursWaited));
        RunSeconds(2);

        Part<RestoreEventKeyController>().OnButtonRefillClick();
        RunSeconds(1);

        Assert.Equal((diamondsLeft, keys), (Data.playerData.diamond, dungeon.currentKey));
        Assert.False(LoadingCanvas.Instance.IsShowing);
    }

    [Fact]
    public void No_keys_are_sold_for_an_event_that_has_ended_meanwhile()
    {
        var board = Enter<EventLeaderboardController>(DungeonEvent_00, out var dungeon);
        (dungeon.currentKey, Data.playerData.diamond) = (0, 50);
        board.OnButtonPlayClick();
        RunSeconds(1);
        // The event ends between the offer and the click; a message must appear in place of the
        // sale.
        dungeon.timeToInActive = Clock.LocalNow;

        Part<RestoreEventKeyController>().OnButtonRefillClick();

        Assert.Equal((50, 0), (Data.playerData.diamond, dungeon.currentKey));
        Assert.IsType<PopupMessageController>(PopupManager.Instance.popupsActive[0]);
    }

    [Fact]
    public void An_event_that_has_ended_closes_its_screen_and_takes_nothing()
    {
        var board = Enter<EventLeaderboardController>(DungeonEvent_02, out var dungeon);
        dungeon.timeToInActive = Clock.LocalNow;

        board.OnButtonPlayClick();
        Assert.IsType<PopupMessageController>(PopupManager.Instance.popupsActive[0]).OnButtonSubmitClicked();
        RunSeconds(1);

        Assert.False(board.Node.IsActive);
        // The event was entered with 3 keys, so the attempt to play has cost none.
        Assert.Equal(3, dungeon.currentKey);
        Assert.False(Part<UIDungeonEventListItem_Controller>().buttonEnter.Interactable);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Back_from_the_relays_stable_is_the_ranking_or_nothing_once_the_event_is_over(bool isOver)
    {
        // The standings give the board rows, whose return is checked at the end along with the
        // board itself.
        DungeonCheats.UseSampleStandings();
        var board = Enter<EventLeaderboardController>(DungeonEvent_01, out var dungeon);
        board.OnButtonPlayClick();
        RunSeconds(1);
        if (isOver)
            dungeon.timeToInActive = Clock.LocalNow;

        PressBack();
        RunSeconds(1);

        Assert.Equal(!isOver, board.Node.IsActive);
        Assert.Equal(!isOver, board.parts.leaderboardPanel.scrollViewOptimizer.listItem.Any(row => row.IsActive));
    }

    [Fact]
    public void Reserves_fill_five_slots_in_order_and_a_removed_one_goes_to_the_end()
    {
        DungeonCheats.SummonEveryMount();
        Enter<EventLeaderboardController>(DungeonEvent_01, out _).OnButtonPlayClick();
        var panel = Part<InterchangeEventPanelController>();
        var stable = panel.mountListController.listMountDetail;
        // The range makes a list of its own, so these six stay known while the stable's list
        // changes below.
        var tapped = stable[..6];

        // Six are tapped for five slots, so the last stays in the stable and becomes its first
        // entry. Removing the second closes the gap among the chosen and puts it at the stable's
        // end.
        tapped.ForEach(panel.OnClickSelectMount);
        panel.OnClickRemoveMount(tapped[1]);

        Assert.Equal([tapped[0], tapped[2], tapped[3], tapped[4]], panel.mountSelectionController.listMountDetail);
        Assert.Equal((tapped[5], tapped[1]), (stable[0], stable[^1]));
        Assert.DoesNotContain(Data.mountData.currentMountDetail, stable);
    }

    /// <summary>
    /// The tier is an index into the prizes, and -1 means none was reached. Rank 20 gives tier 2
    /// with a share of 0.1 but only tier 4 with 0.9 and a score of 1000, so rank alone does not
    /// decide.
    /// </summary>
    [Theory]
    [InlineData(1, 0.5f, 0, 0)]
    [InlineData(20, 0.1f, 0, 2)]
    [InlineData(20, 0.9f, 1000, 4)]
    [InlineData(999999, 999, 0, -1)]
    public void The_daily_prize_is_the_first_tier_reached(int rank, float share, int score, int tier)
    {
        Enter<TourTheSkyLeaderboardController>(DungeonEvent_03, out _).OnButtonPrizeClicked();
        var prizes = Part<TourTheSkyDailyPrizesController>();
        prizes.Show(new EventStanding(rank, share, score));
        Assert.Equal(tier, prizes.currentPrize);
    }

    [Fact]
    public void The_tours_overall_ranking_and_its_prizes_open_over_the_days()
    {
        DungeonCheats.UseSampleStandings();
        var day = Enter<TourTheSkyLeaderboardController>(DungeonEvent_03, out _);
        day.OnButtonInfoClicked();
        RunSeconds(1);
        var overall = Part<TourTheSkyTopLeaderboardController>();
        Assert.False(overall.table.txtNoInternet.IsActive);
        overall.OnButtonPrizeClicked();
        RunSeconds(1);
        Assert.False(Part<EventPrizesController>().txtNoPrizes.IsActive);

        // The first press closes the prizes and the second the overall ranking, which leaves the
        // day's board in view.
        PressBack();
        PressBack();
        RunSeconds(1);
        Assert.Equal((false, true), (overall.Node.IsActive, day.Node.IsActive));
    }

    [Fact]
    public void The_tour_warns_of_a_day_that_is_about_to_end()
    {
        // This puts the clock ten minutes before the server's new day, before the board is opened.
        // The further ten minutes below reach that moment exactly, and the countdown gives way to
        // the notice about prizes.
        TestClock.Move(ApplicationManager.instance.newDayServerInLocal - Now - TimeSpan.FromMinutes(10));
        var board = Enter<TourTheSkyLeaderboardController>(DungeonEvent_03, out _);
        board.OnButtonPlayClick();
        Assert.True(Shows(Loc.Get("Leaderboard/NewDayNear")));

        TestClock.Move(TimeSpan.FromMinutes(10));
        RunSeconds(2);
        Assert.Equal(Loc.Get("Leaderboard/ProcessingPrize"), board.txtTimeLeftDaily.Text);
    }

    /// <summary>
    /// A missing panel fails here with its type named, not later as a null reference.
    /// </summary>
    private static T Part<T>()
        where T : Component => Screen.Node.GetInChildren<T>() ?? throw new InvalidOperationException($"No {typeof(T)}");

    /// <summary>
    /// The event is opened after the menu and before its screen is shown. The data is handed out so
    /// that tests can change the keys or the end of the event while it is on screen.
    /// </summary>
    private static T Enter<T>(IEventData.Type kind, out DungeonEventData dungeon)
        where T : BaseEventLeaderboardController
    {
        OpenMenu();
        dungeon = DungeonCheats.Open(kind);
        Show(UIKeys.DungeonEvent);
        Screen.OnClickButtonEnter(dungeon);
        RunSeconds(1);
        return Part<T>();
    }
}
