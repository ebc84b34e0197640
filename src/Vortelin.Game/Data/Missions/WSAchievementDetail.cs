namespace Vortelin.Game;

/// <summary>Progress in one achievement. The names and order of its fields are the save format.</summary>
public sealed class WSAchievementDetail : WSBaseDataResponse
{
    public int achievementId;
    public int currentValue;
    public bool isClaimedReward;

    public WSAchievementDetail() { }

    public WSAchievementDetail(int achievementId) => this.achievementId = achievementId;

    public AchievementInfomation? GetAchievementInfo() => GameInformation.instance.GetAchievementInfo(achievementId);

    public bool IsCompleted() => currentValue >= GetAchievementInfo()?.valueTarget;

    /// <summary>For the developer tools.</summary>
    public void ForceComplete() => currentValue = 1_000_000_000;
}
