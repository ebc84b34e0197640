namespace Vortelin.Game;

/// <summary>
/// The player's season pass: a monthly track of levels. The saved fields and their order are the save format.
/// </summary>
public class SeasonPassData
{
    private const int WeeksPerSeason = 4;
    private const int DaysInWeek = 7;

    /// <summary>The premium track was bought this season.</summary>
    public bool paid;
    public DateTime dateStart;

    /// <summary>Stored, but read by nothing.</summary>
    public List<DateTime>? refreshDates;

    /// <summary>Levels reached.</summary>
    public int currentStep = 1;
    public int maxStep = 30;

    /// <summary>Points within the level being filled.</summary>
    public int currentPoint;
    public int maxPoint = 100;

    /// <summary>The season's number, from 1; 0 before the first.</summary>
    public int ID;

    /// <summary>One slot per level; missing before the first season.</summary>
    public List<SeasonPassReward>? rewards;
    public List<SeasonPassMissionInfo>? completedMissions;

    /// <summary>A new season has started and the player has not been told yet.</summary>
    internal bool reset;

    [NonSerialized]
    public Action<SeasonPassData>? onPointsChanged;

    public bool IsMaxedLevels() => currentStep >= maxStep;

    public bool IsMaxedPointsInLevel() => currentPoint >= maxPoint;

    public bool IsMaxedOut() => IsMaxedLevels() && IsMaxedPointsInLevel();

    /// <summary>Whether a new season has to start, the first one included.</summary>
    public bool IsDue => DataManager.Instance.missionData.dailyMissionIsOn && (rewards == null || IsExpired());

    public int GetID() => ID;

    public int GetMaxWeekCount() => WeeksPerSeason;

    /// <summary>The week of the month; the last one runs to the month's end, and on until the season is settled.</summary>
    public int GetCurrentWeek() =>
        IsExpired() ? WeeksPerSeason : Math.Min(DateTimeHelper.Instance.GetCurrentWeek(), WeeksPerSeason);

    /// <summary>Puts the track's size right, and the player's place within it.</summary>
    public void ValidateData()
    {
        var fresh = new SeasonPassData();
        (maxStep, maxPoint) = (fresh.maxStep, fresh.maxPoint);
        currentStep = Math.Clamp(currentStep, 0, maxStep);
        currentPoint = Math.Clamp(currentPoint, 0, maxPoint);
    }

    public void AddLevel(int step)
    {
        currentStep = Math.Clamp(currentStep + step, 0, maxStep);
        ApplicationManager.instance.LogEvent(
            "battle_pass_reward_level",
            new() { ["battle_pass_lv"] = currentStep, ["player_lv"] = DataManager.Instance.playerData.level }
        );
        if (IsMaxedLevels())
            currentPoint = maxPoint;
    }

    /// <summary>Points beyond the last level are lost.</summary>
    public void AddPoints(int points)
    {
        if (IsMaxedLevels())
            return;

        AddLevel(points / maxPoint);
        currentPoint += points % maxPoint;
        if (IsMaxedPointsInLevel())
        {
            currentStep = Math.Min(currentStep + 1, maxStep);
            currentPoint = IsMaxedLevels() ? maxPoint : currentPoint - maxPoint;
        }
        onPointsChanged?.Invoke(this);
    }

    /// <summary>A season without an end date lasts for ever.</summary>
    public bool IsExpired()
    {
        var end = DataManager.Instance.nextSeasonPassDate;
        // Earlier versions could note a month's last day for the first of the next.
        if (end is { Month: 8, Day: 31 } or { Month: 9, Day: 30 })
            end = end.AddDays(1);
        return end != default && DateTimeHelper.Instance.GetTimeNow() > end;
    }

    /// <summary>Starts a season that runs to the first of next month. Without a network nothing changes.</summary>
    /// <param name="onStarted">Runs while the old season still stands, to settle it.</param>
    public void Reset(Action? onFailToReset, Action? onStarted, Action? onFinished)
    {
        if (!Services.Device.IsReachable)
        {
            onFailToReset?.Invoke();
            return;
        }

        onStarted?.Invoke();

        var now = DateTimeHelper.Instance.GetTimeNow();
        var end = DateTimeHelper.Instance.CalculateNextMonth();
        var weeks = Enumerable.Range(1, WeeksPerSeason).Select(week => now.AddDays(week * DaysInWeek));
        DataManager.Instance.nextSeasonPassDate = end;
        currentStep = 0;
        currentPoint = 0;
        paid = false;
        dateStart = now.Date;
        completedMissions = [];
        refreshDates = weeks.Where(date => date < end).ToList();
        ID++;
        rewards = GameInformation.instance.seasonPassRewardList.CreateTrack(ID, end.Month);
        reset = true;

        onFinished?.Invoke();
        DataManager.Instance.playerData.ResetAllPerks();
    }

    /// <summary>Calls back once for each new season.</summary>
    public void ConsumeResetFlag(Action? onConsumeReset)
    {
        if (!reset)
            return;

        onConsumeReset?.Invoke();
        reset = false;
    }

    public void AddCompletedMission(WSOrderedMissionDetail mission) =>
        (completedMissions ??= []).Add(new SeasonPassMissionInfo(mission));

    public bool HasCompletedMission(MissionInfomation.MissionValueType type) =>
        completedMissions?.Exists(mission => mission.type == type) == true;
}
