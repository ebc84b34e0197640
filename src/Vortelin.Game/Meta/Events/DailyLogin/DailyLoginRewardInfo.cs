namespace Vortelin.Game;

/// <summary>The login calendar: one reward for each day.</summary>
public class DailyLoginRewardInfo
{
    public List<WSRewardData> rewards = [];
}
