/*
 * Shows the boss raid's ranking from the locally held record first, then loads fresh data and
 * animates the player's climb. Show and the drag gesture share one load at a time through
 * isLoadingLeaderboard, and whoever needs the result waits for that flag to clear. Refresh numbers
 * the rows and hands them to SlidingRanking. The record's IsRankUp flag marks a climb still to be
 * shown and is cleared once it has been, or when the tab is disabled.
 */
namespace Vortelin.Game;

/// <summary>The raid's tab with the day's ranking, up which a new high score climbs.</summary>
public sealed class UIBossRaidLeaderBoardController : Component
{
    public required SlidingRanking ranking;

    /// <summary>The record on show; a new week brings another.</summary>
    private BossRaidLeaderBoardData? shownBoard;
    private bool isLoadingLeaderboard;

    private static BossRaidLeaderBoardData Board => BossRaidStorage.Instance.Data.LeaderBoardData;

    public void Show()
    {
        Node.SetActive(true);
        Board.InitDefaultDataIfNeeded();
        Refresh(animated: false);
        // Comes after Refresh, which has laid out the rows that this call works on.
        ranking.ShowNewScoreInOldPlace(Board.HighScore, Board.IsRankUp);
        LoadLeaderboard();
        StartRoutine(ShowRankUpThenNewOpponent());
    }

    public void RefreshLeaderboard()
    {
        LoadLeaderboard();
        // LoadLeaderboard may have joined a load already under way; waiting on the flag covers
        // both cases.
        StartRoutine(Scheduler.Delay(Wait.While(() => isLoadingLeaderboard), () => Refresh(animated: false)));
    }

    protected override void OnCreate()
    {
        ranking.dragToRefreshController.onRefreshTriggered = RefreshLeaderboard;
        ranking.onRowClicked = LogOpponent;
    }

    /// <summary>
    /// Clears the flag on the record that was drawn, since Board may by now return another one.
    /// Before the first Refresh there is none, and nothing happens.
    /// </summary>
    protected override void OnDisable() => shownBoard?.IsRankUp = false;

    private void Refresh(bool animated)
    {
        shownBoard = Board;

        // Until the first load the rows are unnumbered.
        foreach (var (index, line) in shownBoard.Leaderboards.OrderByDescending(line => line.score).Index())
            line.rank = index + 1;
        ranking.LayOutRows(shownBoard.Leaderboards, shownBoard.IsRankUp, animated);
        ranking.dragToRefreshController.FinishRefresh();
    }

    private void LoadLeaderboard()
    {
        if (isLoadingLeaderboard)
            return;
        isLoadingLeaderboard = true;
        // The callback just clears the flag; the rows are redrawn by the routines that wait on it.
        ApplicationManager.instance.LoadBossRaidLeaderBoardData(() => isLoadingLeaderboard = false);
    }

    private IEnumerator ShowRankUpThenNewOpponent()
    {
        yield return ranking.ShowRankUpThenNewOpponent(() => isLoadingLeaderboard, () => Refresh(animated: true));
        Board.IsRankUp = false;
    }

    private void LogOpponent(int place)
    {
        // A negative place means that there is no row to compare, so nothing is logged.
        if (place < 0 || ranking.OwnPlace < 0)
            return;
        // Places count downwards from the top: a click on place 2 by a player at place 5 gives -3,
        // which is "higher".
        var position = (place - ranking.OwnPlace) switch
        {
            0 => "self",
            > 0 => "lower",
            < 0 => "higher",
        };
        ApplicationManager.instance.LogEvent("boss_raid_view_opponent", new() { ["opponent_position"] = position });
    }
}
