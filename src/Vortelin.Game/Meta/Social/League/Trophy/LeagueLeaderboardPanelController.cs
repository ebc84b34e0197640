/*
 * Shows the trophy league's table, picks one of four panels to suit the present state and presents
 * the results waiting on the home screen. Show draws the loaded table or starts a load, which
 * comes back to RefreshUI when it ends. RefreshUI restarts the countdowns that its panel needs:
 * the season's ends in a redraw, and the one to the next season in a new load. PresentResults runs
 * beside all this and does not depend on the table.
 */
namespace Vortelin.Game;

/// <summary>
/// The trophy league: seasons of daily endless matches, run by a web service. The game has none, so no button of the
/// menu leads here.
/// </summary>
public sealed partial class LeagueLeaderboardPanelController : BackKeyPanel
{
    public const string ScreenKey = "TrophyLeague";

    /// <summary>
    /// Passed as the rank when there is no own line, for example before the first load. The prize
    /// list marks a row only if its rank equals this number.
    /// </summary>
    private const int Unranked = 999999;

    public required ITemplate<ViewPlayerInfoController> playerCardTemplate;
    public required ITemplate<LeagueDailyPrizesController> dailyPrizesTemplate;
    public required ITemplate<LeagueSeasonPrizesController> seasonPrizesTemplate;
    public required ITemplate<SeasonResultController> seasonResultTemplate;
    public required ITemplate<EndlessModeWeeklyResultController> dailyResultTemplate;
    public required ITemplate<DailyInactiveInfoController> inactiveInfoTemplate;
    public required ScrollViewOptimizer scrollViewOptimizer;
    public required Node panelLeaderboard;
    public required Node panelNoInternet;
    public required Node panelEndOfSeason;
    public required Node panelUpdateApp;
    public required Node myLoadingView;
    public required Label txtSeasonName;
    public required ClockController clock;
    public required Label txtTimeLeft;
    public required ClockController clockDaily;
    public required Label txtTimeLeftDaily;
    public required Node nextSeasonTimeLeftContainer;
    public required ClockController clockNextSeason;
    public required Label txtTimeLeftNextSeason;
    public required Node processingSeasonPrizes;
    public required RunCostView runCost;

    private readonly List<Routine> countdowns = [];
    private ViewPlayerInfoController? _viewPlayerInfoCtrl;
    private LeagueDailyPrizesController? _leagueDailyPrize;
    private LeagueSeasonPrizesController? _leagueSeasonPrize;

    private static DataManager Data => DataManager.Instance;

    private static HomePanelController Home => MainMenuScreenController.instance.homePanel;

    private static DateTime Now => DateTimeHelper.Instance.GetTimeNow();

    private WSLeaderBoardItem? OwnLine => lines.Find(line => line.isMe());

    /// <summary>
    /// EndLoad fills in the tier of each line; without an own line the daily prizes open for
    /// Trainers_III.
    /// </summary>
    private League league => OwnLine?.currentSeasonLeague ?? League.Trainers_III;

    public override void Show()
    {
        base.Show();

        runCost.Show(GameInformation.instance.endlessModeInfo.energyCost);
        myLoadingView.SetActive(leaderboard == null);
        if (leaderboard == null)
            RefreshLeaderboard();
        else
            RefreshUI();
        StartRoutine(PresentResults());
    }

    public void OnClickButtonClose() => Hide();

    public void OnButtonPlayClick() => Leagues.StartEndlessBattle(screen: null, runCost, SaveLeagueRankData);

    public void OnButtonDailyPrizeClicked() =>
        (_leagueDailyPrize ??= dailyPrizesTemplate.Create()).Show(league, OwnLine?.rank ?? Unranked);

    public void OnButtonSeasonInfoClicked() =>
        (_leagueSeasonPrize ??= seasonPrizesTemplate.Create()).Show(
            txtSeasonName.Text,
            seasonEndDate,
            leaderboard?.trophy ?? 0
        );

    public void OnScrollRectItemChange(Node node, int index)
    {
        var row = node.Require<LeaderboardRowController>();
        row.SetData(lines[index], showTrophyForMe: true);
        // Assigned rather than added, so a row reused for another index still has one handler.
        row.onClick = line =>
            (_viewPlayerInfoCtrl ??= playerCardTemplate.Create()).Show(line, showCurrentLeague: false);
    }

    protected override void OnCreate() => scrollViewOptimizer.onRefreshTriggered = RefreshLeaderboard;

    /// <summary>
    /// The saved lines are what ReadLines compares new ranks with. This is handed to
    /// StartEndlessBattle and not called on a refresh, so refreshing alone keeps the earlier ranks
    /// for comparison.
    /// </summary>
    private void SaveLeagueRankData()
    {
        if (leaderboard != null)
            Data.leaderboardDataV2.leaderboards = lines;
    }

    private void RefreshUI()
    {
        // The cases are tried in order: a missing table comes before an outdated app, and only
        // then does the date decide. A season that ends at this very moment counts as over.
        var shown = leaderboard switch
        {
            null => panelNoInternet,
            { hasNewVersion: true } => panelUpdateApp,
            _ => seasonEndDate > Now ? panelLeaderboard : panelEndOfSeason,
        };
        foreach (var panel in new[] { panelNoInternet, panelUpdateApp, panelLeaderboard, panelEndOfSeason })
            panel.SetActive(panel == shown);

        // Old countdowns must stop before new ones start, or two routines would write the same
        // label and both would act at the end.
        StopCountdowns();
        if (shown == panelEndOfSeason)
            countdowns.Add(StartRoutine(CountDownToNextSeason()));
        if (shown != panelLeaderboard)
            return;

        txtSeasonName.Text = GameInformation.instance.leagueInfo.seasonPrizeInfo.seasonName;
        scrollViewOptimizer.BeginUpdate(lines.Count);
        scrollViewOptimizer.ScrollTo(lines.FindIndex(line => line.isMe()));
        countdowns.AddRange(StartRoutine(CountDownTheSeason()), StartRoutine(CountDownTheDay()));
    }

    private void StopCountdowns()
    {
        countdowns.ForEach(countdown => countdown.Stop());
        countdowns.Clear();
    }

    private IEnumerator CountDownTheSeason()
    {
        yield return Leagues.CountDown(seasonEndDate, clock, left => txtTimeLeft.Text = TimeText.Days(left));
        // Cleared so that the next running season has its prizes requested. RefreshUI comes last
        // because it stops this very routine and, with the end date reached, switches to another
        // panel.
        DataManager.didLoadSeasonPrize = false;
        RefreshUI();
    }

    private IEnumerator CountDownTheDay()
    {
        // While the daily prize is being processed the countdown is skipped and the text below
        // appears at once; otherwise it appears when newDate is reached.
        if (leaderboard is { isProcessingDailyPrize: false })
            yield return Leagues.CountDown(newDate, clockDaily, left => txtTimeLeftDaily.Text = TimeText.Hours(left));
        txtTimeLeftDaily.Text = Loc.Get("Leaderboard/ProcessingPrize");
    }

    private IEnumerator CountDownToNextSeason()
    {
        // With no start ahead there is nothing to wait for, and asking again at once would never end.
        var isAnnounced = leaderboard is { isProcessingSeasonPrize: false } && nextSeasonStartDate > Now;
        nextSeasonTimeLeftContainer.SetActive(isAnnounced);
        processingSeasonPrizes.SetActive(!isAnnounced);
        if (!isAnnounced)
            yield break;
        yield return Leagues.CountDown(
            nextSeasonStartDate,
            clockNextSeason,
            left => txtTimeLeftNextSeason.Text = TimeText.Days(left)
        );
        // This has to be the last step, since RefreshLeaderboard stops the countdowns, this one
        // included.
        RefreshLeaderboard();
    }

    /// <summary>Shows, once each, the results that the home screen has fetched since the last visit.</summary>
    private IEnumerator PresentResults()
    {
        // The list is read afresh on each pass, so a reply added while a popup is open is
        // presented too. A null or empty list ends the loop.
        while (Home.listLeagueRewards is [var reply, ..])
        {
            // A result without the player's own line is not shown and goes when its reply is
            // removed.
            if (reply.dailyMatchResult is { me: not null } day)
            {
                // Cleared before Present runs, because Present keeps the remaining rewards and
                // saves while the popup is still open. A result still set at that point would be
                // kept as pending and could be paid a second time.
                reply.dailyMatchResult = null;
                yield return Present(dailyResultTemplate, popup => popup.Show(day));
            }
            if (reply.seasonResult is { me: not null } season)
            {
                reply.seasonResult = null;
                yield return Present(seasonResultTemplate, popup => popup.Show(season));
            }
            if (reply.numberOfInactiveDay is > 0 and var days)
            {
                // The pattern has already copied the number into days, so the popup still gets the
                // full count.
                reply.numberOfInactiveDay = 0;
                yield return Present(inactiveInfoTemplate, popup => popup.Show(days));
            }
            // Removed only after its three parts have been dealt with, and by item rather than
            // position, since the list may change during the waits.
            Home.listLeagueRewards.Remove(reply);
        }
    }

    /// <summary>Showing a result pays it, so it is noted as shown at once.</summary>
    private static IEnumerator Present<T>(ITemplate<T> template, Action<T> show)
        where T : BackKeyPanel
    {
        PromptForResourceController.GiveWay();
        var popup = template.Create();
        popup.onBack = popup.Node.Destroy;
        show(popup);
        Home.KeepLeagueRewards();
        DataManager.Save();
        // Nothing sets this variable to null; the wait relies on a destroyed popup comparing equal
        // to null, which onBack brings about.
        yield return Wait.Until(() => popup == null);
    }
}
