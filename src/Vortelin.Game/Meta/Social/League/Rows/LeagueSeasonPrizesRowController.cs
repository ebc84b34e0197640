/*
 * Shows one line of a prize list: a title, an optional icon and threshold, the mark of the
 * player's own line and the reward cells. Both public overloads reduce their data to the same
 * arguments for Show, which sets every widget on each call, so nothing from an earlier line stays
 * visible.
 */
namespace Vortelin.Game;

/// <summary>A tier of either league with its prizes, or one rank's daily prize.</summary>
public sealed class LeagueSeasonPrizesRowController : Component
{
    public required Image imgLeague;
    public required Label txtLeagueName;
    public required Label txtMinScore;
    public required Node isMe;
    public required IReadOnlyList<RewardCellController> rewardCtrls;

    /// <param name="threshold">The score or the trophies that the tier takes.</param>
    public void SetData(LeagueTierInfo tier, int threshold, IEnumerable<WSRewardData> rewards, bool isMine) =>
        Show(tier.icon, tier.myName, $"{threshold:N0}", rewards, isMine, isDaily: false);

    /// <summary>
    /// A daily prize belongs to a rank, so it passes no icon and an empty threshold, and Show hides
    /// both widgets.
    /// </summary>
    public void SetData(LeagueDailyPrizeitem prize, bool isMine) =>
        Show(
            null,
            Loc.Format("Leaderboard/Place", prize.rank),
            "",
            prize.rewards.Select(item => new WSRewardData(item)),
            isMine,
            isDaily: true
        );

    private void Show(
        Sprite? icon,
        string title,
        string threshold,
        IEnumerable<WSRewardData> rewards,
        bool isMine,
        bool isDaily
    )
    {
        imgLeague.Sprite = icon;
        imgLeague.Node.SetActive(icon != null);
        txtLeagueName.Text = title;
        txtMinScore.Text = threshold;
        txtMinScore.Node.SetActive(threshold != "");
        isMe.SetActive(isMine);
        // Only daily prizes force the quantity to be shown; cells beyond the last reward are
        // hidden.
        Leagues.FillCells(rewardCtrls, rewards, forceShowQuantity: isDaily);
    }
}
