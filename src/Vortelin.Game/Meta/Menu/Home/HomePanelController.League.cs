/*
 * Gathers the league's results into listLeagueRewards, beginning with those the save has kept.
 * GetLeagueRewardData posts the pending score and starts a routine that sends one request at a
 * time, until a reply has no mails, a request fails, the connection is gone or the limit is
 * reached. KeepLeagueReward stores each reply and moves on the version that the next request
 * sends.
 */
using System.Text.Json;

namespace Vortelin.Game;

// Collecting what the league has paid out while the player was away.
public sealed partial class HomePanelController
{
    private const int MostLeagueRequests = 10;

    /// <summary>What the trophy league has still to show, and to pay as it does. The service sends it only once.</summary>
    public List<WSLeagueRewardResponse> listLeagueRewards { get; } = [];

    /// <summary>
    /// True after a failed request as well as after the last mails; stays false when the routine
    /// stops offline or at the request limit.
    /// </summary>
    public bool finishedLoadLeagueReward { get; private set; }

    public void GetLeagueRewardData()
    {
        WebserviceHelper.Instance.PostPendingLeagueScore();
        StartRoutine(LoadAllLeagueRewardData());
    }

    /// <summary>Notes in the save what is still to be shown.</summary>
    public void KeepLeagueRewards() =>
        Data.unseenLeagueRewards = ServiceJson.Write(listLeagueRewards.FindAll(reply => reply.HasResults));

    private static List<WSLeagueRewardResponse> ReadKeptLeagueRewards()
    {
        try
        {
            return ServiceJson.Read<List<WSLeagueRewardResponse>>(Data.unseenLeagueRewards);
        }
        catch (JsonException)
        {
            // Text that can't be parsed counts as nothing kept, so loading goes on.
            return [];
        }
    }

    private IEnumerator LoadAllLeagueRewardData()
    {
        listLeagueRewards.Clear();
        listLeagueRewards.AddRange(ReadKeptLeagueRewards());
        finishedLoadLeagueReward = false;
        for (var request = 0; request < MostLeagueRequests && !finishedLoadLeagueReward; request++)
        {
            if (!Services.Device.IsReachable)
            {
                SLog.LogError("[League rewards] no internet!");
                yield break;
            }
            var isAnswered = false;
            WebserviceHelper.Instance.LoadOfflineLeagueEndReward(
                Data.rewardVersion,
                Services.Device.UniqueId,
                Player.accountId,
                (success, _, reply) =>
                {
                    if (success && reply != null)
                        KeepLeagueReward(reply);
                    // A reply without mails has been kept by now, and ends the loop: replies with
                    // 2, 1 and 0 mails make three requests.
                    finishedLoadLeagueReward = !success || reply?.mails is not { Count: > 0 };
                    if (finishedLoadLeagueReward)
                        SLog.LogError(success ? "[League rewards] no more mails" : "[League rewards] error request!");
                    isAnswered = true;
                }
            );
            // Requests can't overlap, because each needs the version that the reply before it
            // brought.
            yield return Wait.Until(() => isAnswered);
        }
    }

    private void KeepLeagueReward(WSLeagueRewardResponse reply)
    {
        Data.rewardVersion = reply.version ?? Data.rewardVersion;
        if (reply.seasonResult != null)
            Data.lastReceiveEndSeasonReward = DateTimeHelper.Instance.LocalNow;
        // A reply with the version of a kept one replaces it, so the same result isn't listed
        // twice.
        listLeagueRewards.RemoveAll(kept => kept.version == reply.version);
        listLeagueRewards.Add(reply);
        KeepLeagueRewards();
    }
}
