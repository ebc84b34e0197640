/*
 * Builds two league pages, a weekly one and a trophy one, and registers them with the menu. Each
 * builder lays out its nodes first, capturing the parts that change through out variables, then
 * hands those parts to a controller attached to the same node, and last connects the buttons to
 * that controller's methods. The body of a page is a stack of alternative panels in one place, of
 * which just the loading note is visible when building ends. From then on the controller holds the
 * references it needs to switch between them.
 */
using static Vortelin.Content.Kit;

namespace Vortelin.Content;

/// <summary>The screens of the weekly league and of the trophy league.</summary>
public sealed class LeagueScreens : IContentModule
{
    private static readonly Template<LeagueLeaderboardPanelV2Controller> Weekly = new("League", BuildWeekly);
    private static readonly Template<LeagueLeaderboardPanelController> Trophy = new("TrophyLeague", BuildTrophy);

    /// <summary>
    /// The weekly screen is registered with a data type and a callback that passes the opening data
    /// to the hub's PrepareMode. The trophy screen takes no data, so it needs just a key, a
    /// template and the page rule.
    /// </summary>
    public void Register()
    {
        MenuContent.AddScreen<LeagueLeaderboardUIData>(
            UIKeys.LeaderboardLeague,
            Weekly,
            ScreenRule.Page,
            (hub, data) => hub.PrepareMode(data)
        );
        MenuContent.AddScreen(LeagueLeaderboardPanelController.ScreenKey, Trophy, ScreenRule.Page);
    }

    /// <summary>
    /// Returns the controller instead of the node, because the template is typed by its controller.
    /// </summary>
    private static LeagueLeaderboardPanelV2Controller BuildWeekly(Node node)
    {
        // Timer returns the whole widget and gives out its clock and label separately. The
        // controller needs all three: the widget as panelSeasonInfo, the other two for the
        // countdown.
        var timer = ModePage.Timer(out var clock, out var timeLeft);
        // Shares the header row with the timer and starts hidden, so a new page shows the
        // countdown and not the end-of-week caption.
        var over = Caption("Leaderboard/WeekOver").Hidden();
        var next = Column(
            gap: 0,
            Caption().Align(Anchor.Left).As(out var nextName),
            Heading().Align(Anchor.Left).Tint(Palette.Gold).As(out var nextScore)
        );
        var prizes = IconButton(UiIcon.Gift, Tone.Special).Named("Prizes");
        // The name and score column takes the spare width, which keeps the timer, the caption and
        // the prize button at the right end of the row.
        var header = Card(Row(gap: 12, Icon(size: 104).As(out var badge), next.Grow(), timer, over, prizes));

        var ranking = LeagueRows.SlidingList();
        // The header is inside the board, so hiding the board hides the badge, the countdown and
        // the prize button along with the ranking.
        var board = Column(gap: 14, header, ranking.Node.Grow()).Hidden();
        // The update note is hidden but the loading note is not, which makes loading the state a
        // fresh page starts in.
        var (update, loading) = (EmptyNote("Leaderboard/UpdateApp", UiIcon.Info).Hidden(), LoadingNote());
        var upgrade = Button(Tone.Info, "Leaderboard/Upgrade").Named("Upgrade");
        // Board, update note and loading note lie over one another in the stack. A change that
        // shows one of them has to hide the other two, or they will overlap.
        var page = ModePage.Build(
            node,
            Place.League,
            Heading("Leaderboard/Endless"),
            out var back,
            Stack(board, update, loading),
            upgrade,
            ModePage.PayingPlayButton(out var runCost).As(out var play)
        );

        // The canvas is looked up on the node and not passed in, so it must already be there when
        // this initializer runs. Keep this step after the page has been built.
        var screen = node.Attach(
            new LeagueLeaderboardPanelV2Controller
            {
                mainCanvas = node.Require<Canvas>(),
                contentPanel = page,
                seasonPrizesTemplate = LeaguePopups.WeeklyPrizes,
                seasonResultTemplate = LeaguePopups.WeeklyResult,
                ranking = ranking,
                panelLeaderboard = board,
                panelUpdateApp = update,
                myLoadingView = loading,
                panelSeasonInfo = timer,
                panelLeagueEnd = over,
                imgNextLeague = badge,
                txtNextLeague = nextName,
                txtNextLeagueScore = nextScore,
                clock = clock,
                txtTimeLeft = timeLeft,
                buttonUpgrade = upgrade,
                buttonPlay = play,
                runCost = runCost,
            }
        );
        // The handlers are methods of the controller, so they can be connected only once it
        // exists. The back and prize buttons are known to it through these subscriptions alone,
        // while upgrade and play are also stored in its fields.
        back.Clicked += screen.OnClickButtonClose;
        prizes.Clicked += screen.OnButtonInfoClicked;
        upgrade.Clicked += screen.OnUpgradeClicked;
        play.Clicked += screen.OnButtonPlayClick;
        return screen;
    }

    /// <summary>
    /// Follows the same steps as BuildWeekly, but with two countdowns in the header and two more
    /// panels in the stack, one for the end of the season and one for a missing connection.
    /// </summary>
    private static LeagueLeaderboardPanelController BuildTrophy(Node node)
    {
        // Both buttons have the same tone and differ by icon, so the names tell the two nodes
        // apart.
        var (season, day) = (
            IconButton(UiIcon.Trophy, Tone.Special).Named("SeasonPrizes"),
            IconButton(UiIcon.Gift, Tone.Special).Named("DailyPrizes")
        );
        // The upper row belongs to the season and the lower one to the daily match. Each has its
        // own clock, label and prize button, so the out variables must not be swapped when they
        // reach the controller.
        var header = Card(
                Row(
                    gap: 12,
                    Text().Align(Anchor.Left).Grow().As(out var name),
                    ModePage.Timer(out var clock, out var timeLeft),
                    season
                ),
                Row(
                    gap: 12,
                    Text("Leaderboard/DailyMatch").Align(Anchor.Left).Grow(),
                    ModePage.Timer(out var dailyClock, out var dailyLeft),
                    day
                )
            )
            .Padding(new Edges(24, 14, 14, 14));
        // Unlike the weekly list, this one is asked for with pull-to-refresh, and its changes are
        // reported to the controller through onChange below.
        var list = Widgets.RankingList(LeagueRows.Ranked, pullsToRefresh: true);
        var board = Column(gap: 14, header, list.Node.Grow()).Hidden();

        var nextSeason = Column(Body("Leaderboard/NextSeasonIn"), ModePage.Timer(out var nextClock, out var nextLeft));
        var processing = Body("Leaderboard/ProcessingPrize");
        // The countdown to the next season and the note about prizes are both visible inside this
        // panel. They go to the controller as separate fields, so either can be switched without
        // touching the panel.
        var ended = Column(Icon(UiIcon.Trophy, 200), Heading("Leaderboard/SeasonOver"), nextSeason, processing)
            .Hidden();
        var offline = EmptyNote("Leaderboard/NoInternet", UiIcon.Warning).Hidden();
        var (update, loading) = (EmptyNote("Leaderboard/UpdateApp", UiIcon.Info).Hidden(), LoadingNote());
        var page = ModePage.Build(
            node,
            Place.League,
            Heading("Leaderboard/TrophyLeague"),
            out var back,
            Stack(board, ended, offline, update, loading),
            ModePage.PayingPlayButton(out var runCost).As(out var play)
        );

        var screen = node.Attach(
            new LeagueLeaderboardPanelController
            {
                mainCanvas = node.Require<Canvas>(),
                contentPanel = page,
                playerCardTemplate = PlayerCard.Template,
                dailyPrizesTemplate = LeaguePopups.DailyPrizes,
                seasonPrizesTemplate = LeaguePopups.SeasonPrizes,
                seasonResultTemplate = LeaguePopups.SeasonResult,
                dailyResultTemplate = LeaguePopups.DailyResult,
                inactiveInfoTemplate = LeaguePopups.Inactivity,
                scrollViewOptimizer = list,
                panelLeaderboard = board,
                panelNoInternet = offline,
                panelEndOfSeason = ended,
                panelUpdateApp = update,
                myLoadingView = loading,
                txtSeasonName = name,
                clock = clock,
                txtTimeLeft = timeLeft,
                clockDaily = dailyClock,
                txtTimeLeftDaily = dailyLeft,
                nextSeasonTimeLeftContainer = nextSeason,
                clockNextSeason = nextClock,
                txtTimeLeftNextSeason = nextLeft,
                processingSeasonPrizes = processing,
                runCost = runCost,
            }
        );
        list.onChange += screen.OnScrollRectItemChange;
        back.Clicked += screen.OnClickButtonClose;
        season.Clicked += screen.OnButtonSeasonInfoClicked;
        day.Clicked += screen.OnButtonDailyPrizeClicked;
        play.Clicked += screen.OnButtonPlayClick;
        return screen;
    }

    /// <summary>
    /// Makes a new node on each call, since each page needs a loading note of its own. It is left
    /// visible on purpose: the builders hide the other panels and start with this one.
    /// </summary>
    private static Node LoadingNote() => EmptyNote("Leaderboard/Loading", UiIcon.Trophy);
}
