/*
 * Builds three event screens: the board of an ordinary event, the board of the Tour, and the
 * Tour's top ranking. The first two share Layout, which fills the node and exposes the page, the
 * parts and the buttons; each builder then attaches its own controller and joins the buttons to
 * it. The top ranking has no poster or Play button and makes its page itself. All three use the
 * same kind of ranking table and pass their popups on as templates.
 */
using static Vortelin.Content.Kit;

namespace Vortelin.Content;

/// <summary>The screens of the timed dungeon events, which cover their list.</summary>
internal static class EventBoards
{
    public static readonly Template<EventLeaderboardController> Ordinary = new("EventBoard", BuildOrdinary);
    public static readonly Template<TourTheSkyLeaderboardController> Tour = new("TourBoard", BuildTour);

    /// <summary>
    /// Only the Tour board uses this one, through topLeaderboardPrefab, so it stays private while
    /// the other two are opened from the event list.
    /// </summary>
    private static readonly Template<TourTheSkyTopLeaderboardController> Top = new("TopBoard", BuildTop);

    private static EventLeaderboardController BuildOrdinary(Node node)
    {
        // Layout's constructor does the work of filling the node, and the controller needs its
        // page and parts, so it has to come first.
        var layout = new Layout(node);
        var board = node.Attach(
            new EventLeaderboardController
            {
                contentPanel = layout.Page,
                parts = layout.Parts,
                restoreFullKeyPrefab = EventPopups.Keys,
                eventPrizePrefab = EventPopups.Prizes,
                interchangePrefab = InterchangeScreen.Template,
            }
        );
        layout.Back.Clicked += board.OnButtonCloseClicked;
        layout.Prizes.Clicked += board.OnButtonPrizeClicked;
        layout.Play.Clicked += board.OnButtonPlayClick;
        return board;
    }

    private static TourTheSkyLeaderboardController BuildTour(Node node)
    {
        // The three controllers come out in the order left pet, mount, right pet, which is the
        // order to keep when assigning them below.
        var team = TeamCards.Team(96, out var left, out var mount, out var right);
        // This timer counts for the daily match. Layout makes another one for the event itself, so
        // the Tour board has two clocks, and only this one goes into clockDaily and
        // txtTimeLeftDaily.
        var today = Column(gap: 2, Caption("Leaderboard/DailyMatch"), ModePage.Timer(out var clock, out var timeLeft));
        var top = IconButton(UiIcon.Trophy, Tone.Special).Named("TopRanking");
        // The inset is Layout's only extra, so it stands between the poster card and the ranking.
        var layout = new Layout(node, Inset(Row(gap: 10, team, today.Grow(), top)).Padding(14));
        var board = node.Attach(
            new TourTheSkyLeaderboardController
            {
                contentPanel = layout.Page,
                parts = layout.Parts,
                restoreFullKeyPrefab = EventPopups.Keys,
                topLeaderboardPrefab = Top,
                dailyPrizePrefab = EventPopups.DailyPrizes,
                mountCtrl = mount,
                leftPetCtrl = left,
                rightPetCtrl = right,
                clockDaily = clock,
                txtTimeLeftDaily = timeLeft,
            }
        );
        layout.Back.Clicked += board.OnButtonCloseClicked;
        layout.Prizes.Clicked += board.OnButtonPrizeClicked;
        layout.Play.Clicked += board.OnButtonPlayClick;
        top.Clicked += board.OnButtonInfoClicked;
        return board;
    }

    private static TourTheSkyTopLeaderboardController BuildTop(Node node)
    {
        var words = Column(
            gap: 2,
            Text("Dungeons/TopRanking").Align(Anchor.Left),
            Note(lines: 3).Align(Anchor.Left).As(out var description)
        );
        var (table, title, prizes) = (Table(), Heading(), PrizesButton());
        // The table comes from the same method as on the other boards; this flag alone marks it as
        // the top board for its controller, and it is set before the board's controller receives
        // the table.
        table.isTopBoard = true;
        var body = Column(gap: 14, Card(Row(gap: 16, Icon(UiIcon.Trophy, 104), words.Grow())), table.Node.Grow());
        // Cover yields the back button while this initializer runs, so its handler can be joined
        // only afterwards. The popup here is the general list of prizes, as on the ordinary board,
        // and not the daily prizes of the Tour board.
        var board = node.Attach(
            new TourTheSkyTopLeaderboardController
            {
                contentPanel = ModePage.Cover(node.Fill(), Place.Portal, title, out var back, body, prizes),
                eventPrizePrefab = EventPopups.Prizes,
                table = table,
                txtTitle = title,
                txtDescription = description,
            }
        );
        back.Clicked += board.OnButtonCloseClicked;
        prizes.Clicked += board.OnButtonPrizeClicked;
        return board;
    }

    private static Button PrizesButton() => Button(Tone.Special, "Dungeons/Prizes", UiIcon.Gift).Named("Prizes");

    /// <summary>
    /// The list and the offline note share a stack, with the note hidden at first. The controller
    /// sits on that stack and holds both, so it can swap one for the other.
    /// </summary>
    private static EventLeaderboardTableController Table()
    {
        var list = Widgets.RankingList(LeagueRows.Ranked, pullsToRefresh: true);
        var offline = EmptyNote("Dungeons/NoRanking", UiIcon.Trophy).Hidden();
        return Stack(list, offline)
            .Attach(new EventLeaderboardTableController { scrollViewOptimizer = list, txtNoInternet = offline });
    }

    /// <summary>A poster with the time and the keys, over the ranking, over the buttons.</summary>
    private sealed class Layout
    {
        /// <param name="extras">What the event shows between its poster and its ranking.</param>
        public Layout(Node node, params Node[] extras)
        {
            var poster = DungeonListScreen.Poster(
                Caption(lines: 5).Sized(26).Align(Anchor.Left).As(out var description)
            );
            var (keys, table, title) = (EventPopups.KeyCount(52), Table(), Heading());
            // The spacer keeps the timer at one end of the row and the key count at the other.
            var facts = Row(ModePage.Timer(out var clock, out var timeLeft), Spacer(), keys).Padding(12, 2);
            // With no extras the ranking follows the poster card directly. The table is the only
            // part that grows, so extras take their height from the ranking.
            var body = Column(gap: 12, [Card(poster, facts).Gap(6).Padding(12), .. extras, table.Node.Grow()]);
            Play = ModePage.PayingPlayButton(out var runCost);
            // Property initializers run before the constructor's body, so Prizes already has its
            // button here. Play has none and must be assigned before this call.
            Page = ModePage.Cover(node.Fill(), Place.Portal, title, out var back, body, Prizes, Play);
            Back = back;
            // The arguments go by position, so a change in the order of EventBoardParts has to be
            // followed here.
            Parts = new(title, description, poster, clock, timeLeft, keys, table, runCost);
        }

        public Node Page { get; }
        public EventBoardParts Parts { get; }
        public Button Back { get; }
        public Button Play { get; }
        public Button Prizes { get; } = PrizesButton();
    }
}
