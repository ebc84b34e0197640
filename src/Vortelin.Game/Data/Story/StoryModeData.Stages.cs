namespace Vortelin.Game;

public sealed partial class StoryModeData
{
    private const int NoIndex = -1;

    /// <summary>The chapters, counted from 1, whose unlocking is reported.</summary>
    private static readonly int[] TrackedChapters = [2, 3, 4, 5, 10];

    private static List<StageMapStoryModeInfo> Stages => GameInformation.instance.mapStoryModeInfo.listStageInfo;

    /// <summary>Passes on a map's stage and sub-map index; past the last map, the start of the last stage.</summary>
    public void GetStageAndSubMapSelected(int currentMapSelected, Action<int, int>? result)
    {
        var (stage, subMap) = Split(currentMapSelected);
        result?.Invoke(stage, subMap);
    }

    /// <summary>-1 when there is no such map.</summary>
    public int GetMapIndexByStageIndexAndSubMapIndex(int indexStage, int subCurrentMap) =>
        subCurrentMap >= 0 && subCurrentMap < GetListMapInfo(indexStage)?.Count
            ? FirstMapOf(indexStage) + subCurrentMap
            : NoIndex;

    /// <summary>-1 when there is no such map.</summary>
    public int GetStageIndexByMapIndex(int mapIndex) => Locate(mapIndex)?.stage ?? NoIndex;

    /// <summary>-1 when there is no such map.</summary>
    public int GetSubMapIndexByMapIndex(int mapIndex) => Locate(mapIndex)?.subMap ?? NoIndex;

    public List<MapInfo>? GetListMapInfo(int indexStage) => Stages.ElementAtOrDefault(indexStage)?.listMapInfo;

    /// <summary>An update may ask for more than was enough when the rescue before the stage was opened. That stays open.</summary>
    public int GetStarRequiredToUnlockStage(int stageIndex)
    {
        var stars = Stages.ElementAtOrDefault(stageIndex)?.starNeedUnlockStage ?? 0;
        return stageIndex <= DataManager.Instance.minigameRescueData.unlockStage
            ? Math.Min(stars, GetTotalStars())
            : stars;
    }

    public bool CanUnlockStage(int indexStage, int totalStars) =>
        IsStage(indexStage) && totalStars >= GetStarRequiredToUnlockStage(indexStage);

    /// <summary>Whether the player waits at a locked stage with enough stars to open it.</summary>
    public bool CanUnlockStage() => lastCurrentStage != currentStage && CanUnlockStage(currentStage, GetTotalStars());

    /// <summary>Whether the player has won every unlocked map and waits at a locked stage.</summary>
    public bool HasClearedAllMapInStage() => lastCurrentStage < currentStage && currentStage < Stages.Count;

    public bool IsStageUnlocked(int stageIndex) =>
        IsStage(stageIndex)
        && (stageIndex < currentStage || (stageIndex == currentStage && currentStage == lastCurrentStage));

    /// <summary>Like <see cref="IsStageUnlocked"/>, but the current stage counts as open once the stars suffice.</summary>
    public bool IsIndexStageUnlock(int indexStage) =>
        IsStage(indexStage)
        && (indexStage < currentStage || (indexStage == currentStage && CanUnlockStage(indexStage, GetTotalStars())));

    /// <summary>Opens the current stage if the stars allow it.</summary>
    public void UnlockStage()
    {
        if (!CanUnlockStage(currentStage, GetTotalStars()))
            return;
        lastCurrentStage = currentStage;
        var chapter = currentStage + 1;
        if (!TrackedChapters.Contains(chapter))
            return;
        var eventName = $"unlock_chapter_{chapter}";
        ApplicationManager.instance.LogEvent(eventName);
        Services.Attribution.TrackEvent(eventName);
    }

    private static int FirstMapOf(int stage) => Stages.Take(stage).Sum(info => info.listMapInfo.Count);

    private static bool IsStage(int index)
    {
        var isInRange = index >= 0 && index < Stages.Count;
        if (!isInRange && GameSetting.isTestMode)
            Log.Info("BUG _indexStage truyền vào!"); // A wrong index was handed in.
        return isInRange;
    }

    private static (int stage, int subMap) Split(int mapIndex)
    {
        if (mapIndex >= 0)
            return Locate(mapIndex) ?? (Stages.Count - 1, 0);
        Log.Error("SETUP tào lao!"); // A bogus set-up.
        return (NoIndex, NoIndex);
    }

    private static (int stage, int subMap)? Locate(int mapIndex)
    {
        for (var stage = 0; stage < Stages.Count && mapIndex >= 0; stage++)
        {
            if (mapIndex < Stages[stage].listMapInfo.Count)
                return (stage, mapIndex);
            mapIndex -= Stages[stage].listMapInfo.Count;
        }
        return null;
    }
}
