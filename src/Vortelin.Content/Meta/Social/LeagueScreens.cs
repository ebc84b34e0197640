namespace Vortelin.Content;

/// <summary>The screens of the weekly league and of the trophy league.</summary>
public sealed class LeagueScreens : IContentModule
{
    private static readonly Template<LeagueLeaderboardPanelV2Controller> Weekly = new("League", BuildWeekly);
    private static readonly Template<LeagueLeaderboardPanelController> Trophy = new("TrophyLeague", BuildTrophy);

    public void Register()
    {
        MenuContent.AddScreen(UIKeys.LeaderboardLeague, Weekly);
        MenuContent.AddScreen(LeagueLeaderboardPanelController.ScreenKey, Trophy);
    }

    private static LeagueLeaderboardPanelV2Controller BuildWeekly(Node node)
    {
        var timer = ModePage.Timer(out var clock, out var timeLeft);
        var over = Kit.Caption("Leaderboard/WeekOver").Hidden();
        var next = Kit.Column(
            gap: 0,
            Kit.Caption().Align(Anchor.Left).As(out var nextName),
            Kit.Heading().Align(Anchor.Left).Tint(Palette.Gold).As(out var nextScore)
        );
        var prizes = Kit.IconButton(UiIcon.Gift, Tone.Special).Named("Prizes");
        var header = Kit.Card(
            Kit.Row(gap: 12, Kit.Icon(size: 104).As(out var badge), next.Grow(), timer, over, prizes)
        );

        var ranking = LeagueRows.SlidingList();
        var board = Kit.Column(gap: 14, header, ranking.Node.Grow()).Hidden();
        var (update, loading) = (Kit.EmptyNote("Leaderboard/UpdateApp", UiIcon.Info).Hidden(), LoadingNote());
        var upgrade = Kit.Button(Tone.Info, "Leaderboard/Upgrade").Named("Upgrade");
        var page = ModePage.Build(
            node,
            Kit.Heading("Leaderboard/Endless"),
            out var back,
            Kit.Stack(board, update, loading),
            upgrade,
            ModePage.PlayButton(out var energy).As(out var play)
        );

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
                textEnergy = energy,
            }
        );
        back.Clicked += screen.OnClickButtonClose;
        prizes.Clicked += screen.OnButtonInfoClicked;
        upgrade.Clicked += screen.OnUpgradeClicked;
        play.Clicked += screen.OnButtonPlayClick;
        return screen;
    }

    private static LeagueLeaderboardPanelController BuildTrophy(Node node)
    {
        var (season, day) = (
            Kit.IconButton(UiIcon.Trophy, Tone.Special).Named("SeasonPrizes"),
            Kit.IconButton(UiIcon.Gift, Tone.Special).Named("DailyPrizes")
        );
        var header = Kit.Card(
            Kit.Row(
                gap: 12,
                Kit.Text().Align(Anchor.Left).Grow().As(out var name),
                ModePage.Timer(out var clock, out var timeLeft),
                season
            ),
            Kit.Row(
                gap: 12,
                Kit.Text("Leaderboard/DailyMatch").Align(Anchor.Left).Grow(),
                ModePage.Timer(out var dailyClock, out var dailyLeft),
                day
            )
        );
        var list = Widgets.RankingList(LeagueRows.Ranked, pullsToRefresh: true);
        var board = Kit.Column(gap: 14, header, list.Node.Grow()).Hidden();

        var nextSeason = Kit.Column(
            Kit.Body("Leaderboard/NextSeasonIn"),
            ModePage.Timer(out var nextClock, out var nextLeft)
        );
        var processing = Kit.Body("Leaderboard/ProcessingPrize");
        var ended = Kit.Column(
                Kit.Icon(UiIcon.Trophy, 200),
                Kit.Heading("Leaderboard/SeasonOver"),
                nextSeason,
                processing
            )
            .Hidden();
        var offline = Kit.EmptyNote("Leaderboard/NoInternet", UiIcon.Warning).Hidden();
        var (update, loading) = (Kit.EmptyNote("Leaderboard/UpdateApp", UiIcon.Info).Hidden(), LoadingNote());
        var page = ModePage.Build(
            node,
            Kit.Heading("Leaderboard/TrophyLeague"),
            out var back,
            Kit.Stack(board, ended, offline, update, loading),
            ModePage.PlayButton(out var energy).As(out var play)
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
                textEnergy = energy,
            }
        );
        list.onChange += screen.OnScrollRectItemChange;
        back.Clicked += screen.OnClickButtonClose;
        season.Clicked += screen.OnButtonSeasonInfoClicked;
        day.Clicked += screen.OnButtonDailyPrizeClicked;
        play.Clicked += screen.OnButtonPlayClick;
        return screen;
    }

    private static Node LoadingNote() => Kit.EmptyNote("Leaderboard/Loading", UiIcon.Trophy);
}
