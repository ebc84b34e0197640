/*
 * Shows the tier that a finished week's score reached and hands that tier's rewards to the mail as
 * it opens. Each call of Show(int) does so again, so it must come once per finished week.
 */
namespace Vortelin.Game;

/// <summary>Tells how far the player got in the week that has ended, and mails that tier's prizes.</summary>
public sealed class SeasonResultV2Controller : BackKeyPanel
{
    private const float ToastSpeed = 0.8f;

    public required Label txtScore;
    public required LeagueSeasonPrizesRowController rewardRow;
    public required Node noRewardRow;

    public void Show(int score)
    {
        var tier = Leagues.TierOfScore(score);
        Show();
        txtScore.Text = $"{score:N0}";
        rewardRow.Node.SetActive(tier.rewards.Count > 0);
        noRewardRow.SetActive(tier.rewards.Count == 0);
        rewardRow.SetData(tier, tier.minScore, tier.rewards, isMine: false);
        UtilitiesForWebserviceOffline.CreateMail(tier.rewards, MailDetail.MailType.League);
    }

    protected override void OnClosed()
    {
        base.OnClosed();
        // The reward row is active only if the tier had rewards, so a player without any isn't
        // sent to the mail box.
        if (rewardRow.Node.ActiveSelf)
            PopupManager.Instance.CreateToast(Loc.Get("UI/checkMailBox"), ToastSpeed);
    }
}
