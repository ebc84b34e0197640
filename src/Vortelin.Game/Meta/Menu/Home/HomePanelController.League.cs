namespace Vortelin.Game;

// Collecting what the league has paid out while the player was away.
public sealed partial class HomePanelController
{
    private const int MostLeagueRequests = 10;

    public List<WSLeagueRewardResponse> listLeagueRewards { get; } = [];

    public bool finishedLoadLeagueReward { get; private set; }

    public void GetLeagueRewardData()
    {
        WebserviceHelper.Instance.PostPendingLeagueScore();
        StartRoutine(LoadAllLeagueRewardData());
    }

    private IEnumerator LoadAllLeagueRewardData()
    {
        listLeagueRewards.Clear();
        finishedLoadLeagueReward = false;
        for (
            var request = 0;
            request < MostLeagueRequests && !finishedLoadLeagueReward && Services.Device.IsReachable;
            request++
        )
        {
            var isAnswered = false;
            WebserviceHelper.Instance.LoadOfflineLeagueEndReward(
                Data.rewardVersion,
                Services.Device.UniqueId,
                Player.accountId,
                (success, _, reply) =>
                {
                    if (success && reply != null)
                        KeepLeagueReward(reply);
                    finishedLoadLeagueReward = !success || reply?.mails is not { Count: > 0 };
                    isAnswered = true;
                }
            );
            yield return Wait.Until(() => isAnswered);
        }
    }

    private void KeepLeagueReward(WSLeagueRewardResponse reply)
    {
        Data.rewardVersion = reply.version ?? Data.rewardVersion;
        if (reply.seasonResult != null)
            Data.lastReceiveEndSeasonReward = DateTimeHelper.Instance.LocalNow;
        listLeagueRewards.Add(reply);
    }
}
