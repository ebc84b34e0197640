/*
 * Runs the weekly league screen from its opening to the end of the week. Show draws the table
 * already in memory, puts the new score into the player's old row, and starts a load while the
 * ranking plays the climb; the fresh table follows once isLoadingLeaderboard is false. RefreshUi
 * turns leaderboardDataV2 into what is on screen and restarts the countdown, which asks for a new
 * table when the week is over. If the data carries a reward, PresentLastWeek shows the result,
 * empties the table and refreshes again.
 */
namespace Vortelin.Game;

/// <summary>The endless mode's screen: this week's table, the score that the next league takes, and the way into battle.</summary>
public sealed class LeagueLeaderboardPanelV2Controller : BackKeyPanel
{
    public required ITemplate<LeagueSeasonPrizesV2Controller> seasonPrizesTemplate;
    public required ITemplate<SeasonResultV2Controller> seasonResultTemplate;
    public required SlidingRanking ranking;
    public required Node panelLeaderboard;
    public required Node panelUpdateApp;
    public required Node myLoadingView;
    public required Node panelSeasonInfo;
    public required Node panelLeagueEnd;
    public required Image imgNextLeague;
    public required Label txtNextLeagueScore;
    public required Label txtNextLeague;
    public required ClockController clock;
    public required Label txtTimeLeft;
    public required Button buttonUpgrade;
    public required Button buttonPlay;
    public required RunCostView runCost;

    private LeagueSeasonPrizesV2Controller? seasonPrizes;
    private SeasonResultV2Controller? seasonResult;
    private Routine? countdownSeasonTimeLeftRoutine;
    /// <summary>
    /// True from the start of a load until its callback. Routines poll it to wait for the table,
    /// and RefreshLeaderboard reads it so as not to start a second load on top of a running one.
    /// </summary>
    private bool isLoadingLeaderboard;

    private static DataManager Data => DataManager.Instance;

    private LeagueLeaderboardUIData? screenData => _uiControllerData as LeagueLeaderboardUIData;
    private static LeaderboardDataV2 leaderboardDataV2 => Data.leaderboardDataV2;

    /// <summary>Opens on the table as it was last seen, so that the player can watch their new score climb it.</summary>
    public override void Show()
    {
        // A second call while the screen is open would start another load and another climb.
        if (isShowing)
            return;

        base.Show();

        runCost.Show(GameInformation.instance.endlessModeInfo.energyCost);

        // With no table in memory there is nothing to draw yet, so the loading view stands in
        // until the load's callback hides it.
        myLoadingView.SetActive(leaderboardDataV2.leaderboards.Count == 0);
        if (leaderboardDataV2.leaderboards.Count > 0)
            RefreshUi(animated: false);
        // Comes after RefreshUi, which makes the rows, and before the climb, which compares their
        // scores.
        ranking.ShowNewScoreInOldPlace(Data.bestScoreInWeek2, leaderboardDataV2.isRankedUp);
        // Sets the loading flag before the routine below starts, so that its wait can't find the
        // flag still down and lay out the old table as if it were the new one.
        LoadLeaderboard();
        CalculateNotificationBadge();
        StartRoutine(ranking.ShowRankUpThenNewOpponent(() => isLoadingLeaderboard, () => RefreshUi(animated: true)));
    }

    public override void Hide(Action? callback = null)
    {
        // Ends the rank-up with this showing; left set, the next opening would mark the player's
        // row as ranked up again.
        leaderboardDataV2.isRankedUp = false;

        base.Hide(callback);
    }

    public void OnClickButtonClose() => Hide();

    public void OnUpgradeClicked() => Hide(screenData?.OnUpgradeClicked);

    public void OnButtonPlayClick() =>
        Leagues.StartEndlessBattle(screenData, runCost, () => leaderboardDataV2.isRankedUp = false);

    public void OnButtonInfoClicked() =>
        (seasonPrizes ??= seasonPrizesTemplate.Create()).Show(leaderboardDataV2.currentLeagueRank);

    protected override void OnCreate() => ranking.dragToRefreshController.onRefreshTriggered = RefreshLeaderboard;

    protected override void OnDestroy()
    {
        base.OnDestroy();
        // Drops the load's callback, which would otherwise reach into this screen after its end.
        // The application manager may itself be gone by then, hence OrNull.
        ApplicationManager.instance.OrNull()?.ClearLoadLeaderboardOnFinishedCallback();
    }

    private void LoadLeaderboard()
    {
        isLoadingLeaderboard = true;
        ApplicationManager.instance.CheckAndLoadLeaderboard(_ =>
        {
            // The callback ignores its argument, so the pull, the loading view and the flag are
            // all reset whatever the load brought.
            ranking.dragToRefreshController.FinishRefresh();
            myLoadingView.SetActive(false);
            isLoadingLeaderboard = false;
        });
    }

    private void RefreshLeaderboard()
    {
        // The old countdown could run out during the load and ask for another refresh. RefreshUi
        // starts a new one.
        countdownSeasonTimeLeftRoutine?.Stop();
        if (!isLoadingLeaderboard)
            LoadLeaderboard();
        // If a load was already under way, this waits for that one and shows its table.
        StartRoutine(Scheduler.Delay(Wait.While(() => isLoadingLeaderboard), () => RefreshUi(animated: false)));
    }

    private void RefreshUi(bool animated)
    {
        var league = leaderboardDataV2;
        panelUpdateApp.SetActive(league.hasNewVersion);
        panelLeaderboard.SetActive(!league.hasNewVersion);
        panelLeagueEnd.SetActive(league.IsOver);
        panelSeasonInfo.SetActive(!league.IsOver);
        // The table is hidden in favour of the update panel, so there is no use in filling it,
        // counting down or presenting a reward.
        if (league.hasNewVersion)
            return;

        ShowNextLeague();
        ranking.LayOutRows(league.leaderboards, league.isRankedUp, animated);
        countdownSeasonTimeLeftRoutine?.Stop();
        if (!league.IsOver)
            countdownSeasonTimeLeftRoutine = StartRoutine(CountdownSeasonTimeLeft());
        if (league.hasReward)
            PresentLastWeek(league);
    }

    private void ShowNextLeague()
    {
        var tier = Leagues.TierOfScore(Data.bestScoreInWeek2);
        // In the top tier the index runs past the end and gives null: of five tiers, the last has
        // index 4, and 5 finds nothing. The panel then shows the player's own tier instead of a
        // next one.
        var next = Leagues.WeeklyTiers.ElementAtOrDefault(Leagues.WeeklyTiers.IndexOf(tier) + 1);
        leaderboardDataV2.currentLeagueRank = tier.id;
        imgNextLeague.Sprite = (next ?? tier).icon;
        txtNextLeagueScore.Text = Constant.convertMoneyToLocalLocale((next ?? tier).minScore);
        txtNextLeague.Text = next == null ? tier.myName : Loc.Get("Leaderboard/NEXT LEAGUE");
    }

    /// <summary>
    /// The order matters: the result takes the old score before it is reset, and hasReward is
    /// cleared before the refresh leads back to RefreshUi, where it would bring up the same result
    /// again.
    /// </summary>
    private void PresentLastWeek(LeaderboardDataV2 league)
    {
        PromptForResourceController.GiveWay();
        (seasonResult ??= seasonResultTemplate.Create()).Show(league.scoreOfLastLeague);
        (league.hasReward, league.scoreOfLastLeague, league.leaderboards) = (false, 0, []);
        // The scroll to the player happens once per request, so the new week's table has to ask
        // for it again.
        ranking.needScrollToPlayer = true;
        MainMenuScreenController.instance.UpdateMailHomePanelData();
        RefreshLeaderboard();
    }

    private IEnumerator CountdownSeasonTimeLeft()
    {
        while (!leaderboardDataV2.IsOver)
        {
            txtTimeLeft.Text = TimeText.Days(leaderboardDataV2.leagueEndDate - DateTimeHelper.Instance.GetTimeNow());
            clock.Tick();
            yield return Wait.Seconds(1);
        }
        DataManager.didLoadSeasonPrize = false;
        myLoadingView.SetActive(true);
        yield return Wait.Seconds(1);
        // Stops this routine too, so it has to stay the last step.
        RefreshLeaderboard();
    }

    private void CalculateNotificationBadge()
    {
        // A new pet or piece of equipment makes the badge red; with waiting chores alone it is
        // green.
        var hasNews =
            Data.petData.listPetDetail.Exists(pet => pet.isNew)
            || Data.inventoryData.equipments.Exists(piece => piece.isNew);
        MainMenuScreenController.instance.noticeBadgeManager.SetBadge(
            buttonUpgrade,
            hasNews ? NoticeBadgeType.Red : NoticeBadgeType.Green,
            hasNews || Chores.AreWaiting
        );
    }
}
