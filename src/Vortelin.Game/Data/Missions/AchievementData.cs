namespace Vortelin.Game;

/// <summary>The player's progress in achievements. The name of its field is the save format.</summary>
public sealed class AchievementData
{
    public List<WSAchievementDetail> achievements = [];

    /// <summary>The achievements open to the player: the tower's are hidden until the tower is.</summary>
    public static List<AchievementInfomation> AvailableInfos()
    {
        var game = GameInformation.instance;
        var hasTower = DataManager.Instance.playerData.level >= game.towerOfTrialUnlockLevel;
        return game.achievementInfos.FindAll(info => hasTower || info.type != AchievementValueType.ClearToT);
    }

    /// <summary>Leaves exactly one record for each available achievement.</summary>
    public void Init()
    {
        achievements ??= [];
        var ids = AvailableInfos().ConvertAll(info => info.id);
        var missing = ids.Except(achievements.Select(detail => detail.achievementId)).ToList();
        achievements.AddRange(missing.Select(id => new WSAchievementDetail(id)));
        achievements.RemoveAll(detail => !ids.Contains(detail.achievementId));
    }

    public void AddValueToAchievement(AchievementValueType type, int amount) =>
        Advance(type, current => current + amount);

    /// <summary>Raises progress to a value; lowers it only when forced.</summary>
    public void SetValueToAchievement(AchievementValueType type, int value, bool forceUpdate = false) =>
        Advance(type, current => forceUpdate ? value : Math.Max(current, value));

    private void Advance(AchievementValueType type, Func<int, int> change)
    {
        // The player may have levelled into new achievements since signing in.
        Init();
        foreach (var detail in achievements)
        {
            if (detail.GetAchievementInfo() is not { } info || info.type != type || detail.IsCompleted())
                continue;
            detail.currentValue = Math.Min(change(detail.currentValue), info.valueTarget);
            if (detail.IsCompleted())
                ApplicationManager.instance.LogEvent(
                    "unlock_achievement",
                    new() { ["achievement_id"] = detail.achievementId }
                );
        }
    }
}
