namespace Vortelin.Game;

/// <summary>Progress in one mission. The names and order of its fields are the save format.</summary>
public class WSOrderedMissionDetail : WSBaseDataResponse
{
    private const int NotFixed = -1;

    public int week;
    public int missionId;
    public bool isClaimedReward;
    public int currentValue;
    public int targetValue;

    /// <summary>The real target of a mission that is shown as a single step.</summary>
    public int underlyingTargetValue;

    /// <summary>The best value so far of a high-score mission.</summary>
    public int currentTargetValue;

    // Not private, because a base class's private fields are left out of the daily and weekly records' saves.
    protected int _fixedTargetValue = NotFixed;

    /// <summary>The monster kinds that have been counted already.</summary>
    public List<int>? typeMonsters;

    /// <summary>The <see cref="Progress"/> that the player has seen, or had when the game started.</summary>
    [NonSerialized]
    public int seenProgress;

    public WSOrderedMissionDetail() { }

    public WSOrderedMissionDetail(int missionId) => this.missionId = missionId;

    /// <summary>The target as shown. The first read fixes it, so that levelling up does not move it.</summary>
    public int fixedTargetValue
    {
        get
        {
            if (_fixedTargetValue == NotFixed && GetMissionInfo() is { } info)
                FixTarget(info);
            return _fixedTargetValue;
        }
        set => _fixedTargetValue = value;
    }

    /// <summary>Whichever of the two progress fields this mission is judged by.</summary>
    public int Progress
    {
        get => CountsBestValue ? currentTargetValue : currentValue;
        set => (CountsBestValue ? ref currentTargetValue : ref currentValue) = value;
    }

    public bool CountsBestValue => GetMissionInfo() is { countAsHighScore: true };

    public virtual MissionInfomation? GetMissionInfo()
    {
        var game = GameInformation.instance;
        if (IsWeeklyMission())
            return game.GetWeeklyMissionInfo(missionId);
        return IsDailyMission() ? game.GetDailyMissionInfo(missionId) : game.GetMissionInfo(missionId);
    }

    public bool IsOfType(MissionInfomation.MissionValueType type) => GetMissionInfo()?.type == type;

    /// <summary>True for weekly missions too.</summary>
    public bool IsDailyMission() => missionId >= MissionInfomation.FirstDailyId;

    public bool IsWeeklyMission() => missionId >= MissionInfomation.FirstWeeklyId;

    public bool IsCompleted() => GetMissionInfo() != null && Progress >= GetRealTargetValue();

    public int GetRealTargetValue()
    {
        // Read first: fixing the target is what sets the underlying one.
        var shown = fixedTargetValue;
        return GetMissionInfo() is { countAsASingleValue: true } ? underlyingTargetValue : shown;
    }

    /// <summary>Clears the progress and keeps the target.</summary>
    public void Reset()
    {
        currentValue = 0;
        currentTargetValue = 0;
        isClaimedReward = false;
    }

    public WSOrderedMissionDetail WiseClone() => (WSOrderedMissionDetail)MemberwiseClone();

    /// <summary>For the developer tools.</summary>
    public void ForceComplete()
    {
        currentValue = 99_999_999;
        currentTargetValue = 100;
        _fixedTargetValue = 0;
        underlyingTargetValue = 0;
    }

    private void FixTarget(MissionInfomation info)
    {
        targetValue = info.TargetAtLevel(DataManager.Instance.playerData.level);
        if (info.countAsASingleValue)
            (underlyingTargetValue, targetValue) = (targetValue, 1);
        _fixedTargetValue = targetValue;
    }
}
