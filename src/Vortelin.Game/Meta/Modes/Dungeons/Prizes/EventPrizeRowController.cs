/*
 * Fills one row from either of two kinds of tier, an event's or a day's. Both public overloads of
 * SetData reduce their tier to the same five values and pass them to Show, which hides the icon,
 * rank or score when there is nothing to put in it.
 */
namespace Vortelin.Game;

/// <summary>A prize tier of an event or of one of its days: what it takes, and what it wins.</summary>
public sealed class EventPrizeRowController : Component
{
    public required Image icon;
    public required Label txtScore;
    public required Label txtTop;
    public required Node currentRank;
    public required IReadOnlyList<RewardCellController> rewardCtrls;

    /// <summary>
    /// Null when no entry matches the prize. EventResultController relies on that to tell whether
    /// anything was won.
    /// </summary>
    public static EventPrizeInfo? InfoOf(EventPrize prize) =>
        GameInformation.instance.eventInfo.eventPrizeInfo.prizeInfos.Find(info => info.prize == prize);

    public void SetData(DungeonEventPrize tier, bool isCurrentRank)
    {
        // A rank goes before a percentage: rank 3 gives "3", while rank 0 with 10 percent gives
        // "10%". With neither the text is empty, and Show hides its label.
        var top = tier switch
        {
            { absoluteRank: >= 1 } => $"{tier.absoluteRank}",
            { percentageRank: > 0 } => $"{tier.percentageRank}%",
            _ => "",
        };
        Show(InfoOf(tier.prize)?.icon, top, tier.minimumScore, tier.rewards, isCurrentRank);
    }

    public void SetData(TourTheSkyDailyPrizeItem tier, bool isCurrentRank) =>
        Show(
            tier.icon,
            tier.topDescription,
            tier.minimumScore,
            tier.rewards.Select(item => new WSRewardData(item)),
            isCurrentRank
        );

    private void Show(Sprite? picture, string top, int minimumScore, IEnumerable<WSRewardData> rewards, bool isMine)
    {
        icon.Sprite = picture;
        icon.Node.SetActive(picture != null);
        txtTop.Text = Loc.Format("Dungeons/PrizeTop", top);
        txtTop.Node.SetActive(top != "");
        txtScore.Text = Loc.Format("Dungeons/PrizeScore", minimumScore);
        txtScore.Node.SetActive(minimumScore >= 1);
        currentRank.SetActive(isMine);
        Leagues.FillCells(rewardCtrls, rewards);
    }
}
