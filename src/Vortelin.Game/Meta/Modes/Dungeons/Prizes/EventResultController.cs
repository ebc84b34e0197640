/*
 * Fills the result panel from a single result, then drops the leaderboards remembered for that
 * event. Lines that have no data are hidden, and ShowPrize switches between the prize row with its
 * tip and the row that says nothing was won.
 */
namespace Vortelin.Game;

/// <summary>How a finished event went: its first three, the player's own line, and the prize won.</summary>
public sealed class EventResultController : BackKeyPanel
{
    public const string TemplatePath = "Prefabs/UI/EventResult";

    public required Label txtName;
    public required IReadOnlyList<EndlessModeRankUpRowController> top3Rows;
    public required EndlessModeRankUpRowController myRow;
    public required EventPrizeRowController prizeRow;
    public required Node noRewardRow;
    public required Node rewardTip;

    public void Show(WSEventResult lastWeekResult)
    {
        Show();
        txtName.Text = TextMarkup.Escape(lastWeekResult.name ?? "");
        top3Rows.ShowLines(lastWeekResult.top3);
        myRow.Node.SetActive(lastWeekResult.me != null);
        if (lastWeekResult.me is { } own)
            myRow.SetData(own);
        // A prize without an entry in the game's prize information counts as none, even if the
        // result carries details of it.
        ShowPrize(EventPrizeRowController.InfoOf(lastWeekResult.prize) == null ? null : lastWeekResult.prizeInfo);

        var remembered = DataManager.Instance.leaderboardDataV2.leaderboardDic;
        // The event may be remembered under two keys, its id alone and its id with the suffix for
        // the top list, so both are removed.
        remembered.Remove(lastWeekResult.eventId ?? "");
        remembered.Remove(lastWeekResult.eventId + EventLeaderboardTableController.TopSuffix);
    }

    private void ShowPrize(DungeonEventPrize? won)
    {
        prizeRow.Node.SetActive(won != null);
        rewardTip.SetActive(won != null);
        noRewardRow.SetActive(won == null);
        if (won != null)
            prizeRow.SetData(won, isCurrentRank: false);
    }
}
