namespace Vortelin.Game;

/// <summary>Progress towards endless mode's gift box. Saved: the fields' names and order are the format.</summary>
public class EndlessModeRewardData
{
    public int receivedRewardToday;

    public int currentPoint;

    /// <summary>The points before the last battle.</summary>
    [NonSerialized]
    public int lastPoint;

    [NonSerialized]
    public bool canGetMoreReward;

    [NonSerialized]
    public bool canGetCurrentReward;

    /// <summary>Seconds until boxes can be won again.</summary>
    [NonSerialized]
    public int rewardAvailableTimeLeft;

    [NonSerialized]
    public List<WSRewardData>? rewards;

    public EndlessModeRewardData() { }

    public EndlessModeRewardData(WSEndlessModeRewardData reply)
    {
        lastPoint = reply.startPoint;
        currentPoint = reply.endPoint;
        canGetMoreReward = reply.canGetMoreReward;
        canGetCurrentReward = reply.canGetCurrentReward;
        rewardAvailableTimeLeft = reply.rewardAvailableTimeLeft;
        rewards = reply.rewards;
    }
}
