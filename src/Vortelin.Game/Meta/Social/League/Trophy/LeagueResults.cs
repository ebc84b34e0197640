namespace Vortelin.Game;

/// <summary>The first three of a finished season or day, and what the player has won. Showing it mails the prize.</summary>
public abstract class LeagueResultPopup : BackKeyPanel
{
    public required IReadOnlyList<LeagueRow> top3Rows;
    public required LeagueSeasonPrizesRowController rewardRow;
    public required Node noRewardRow;
    public required Node rewardTip;

    /// <param name="prize">Null when the player has won nothing.</param>
    protected void Present(WSLastWeekResult result, IEnumerable<WSRewardData>? prize)
    {
        Show();
        top3Rows.ShowLines(result.top3);
        rewardRow.Node.SetActive(prize != null);
        rewardTip.SetActive(prize != null);
        noRewardRow.SetActive(prize == null);
        UtilitiesForWebserviceOffline.CreateMail(prize ?? [], MailDetail.MailType.League);
    }
}

/// <summary>The result of a season.</summary>
public sealed class SeasonResultController : LeagueResultPopup
{
    public void Show(WSSeasonResult result)
    {
        var tier = Leagues.Tier(result.me?.currentSeasonLeague ?? League.None);
        var rewards = Leagues.Sound(result.rewards);
        Present(result, tier == null ? null : rewards);
        if (tier != null)
            rewardRow.SetData(tier, result.me?.trophies ?? 0, rewards, isMine: false);
    }
}

/// <summary>The result of a daily match. Its trophies are counted by the service, so they are not mailed.</summary>
public sealed class EndlessModeWeeklyResultController : LeagueResultPopup
{
    public required LeagueRow myRow;

    public void Show(WSDailyMatchResult result)
    {
        var prize = Leagues
            .DailyPrizes(result.me?.currentSeasonLeague ?? League.None)
            ?.prizes.Find(entry => entry.rank == result.rankMe);
        Present(
            result,
            prize
                ?.rewards.Where(item => item.infoId != ItemInfo.ItemID.trophy)
                .Select(item => new WSRewardData(item.infoId, item.quantity))
        );
        if (result.me != null)
            myRow.SetData(result.me);
        if (prize != null)
            rewardRow.SetData(prize, isMine: false);
    }
}

/// <summary>Makes up for the days on which the player did not play with the lowest daily prize for each.</summary>
public sealed class DailyInactiveInfoController : BackKeyPanel
{
    private const int MostDays = 365;

    public required Label txtInactiveDay;
    public required IReadOnlyList<RewardCellController> cells;

    public void Show(int days)
    {
        days = Math.Min(days, MostDays);
        var lowestPrize = GameInformation.instance.leagueInfo.dailyPrizeInfo.leagues[0].prizes[^1];
        var compensation = lowestPrize.rewards.ConvertAll(item => new WSRewardData(item.infoId, days * item.quantity));
        Show();
        txtInactiveDay.Text = Loc.Format("Leaderboard/InactiveNotice", days);
        Leagues.FillCells(cells, compensation, forceShowQuantity: true);
        // Trophies are counted by the service.
        foreach (var reward in compensation.Where(reward => reward.QuantityOf(ItemInfo.ItemID.trophy) == 0))
            ApplicationManager.instance.ReceiveReward(reward);
    }
}
