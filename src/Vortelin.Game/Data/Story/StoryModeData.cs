namespace Vortelin.Game;

/// <summary>
/// Progress on the world map. A map index counts through the whole story, a sub-map index within one stage.
/// The names and order of its fields and stored properties are the save format.
/// </summary>
public sealed partial class StoryModeData
{
    private const int MostStars = 3;

    // By map index.
    public List<int> stars = [];
    public List<StoryModeStarData> listStarData = [];
    public List<int> highScore = [];

    /// <summary>The highest unlocked stage.</summary>
    public int lastCurrentStage;
    private int _currentStage;
    private int _subCurrentMap;
    private int _currentMap;

    [NonSerialized]
    public MapInfo? mapInfoSelected;

    public int currentMapSelected { get; set; }
    public int currentStageSelected { get; set; }
    public int subCurrentMapSelected { get; set; }

    public int currentStage => _currentStage;
    public int subCurrentMap => _subCurrentMap;

    /// <summary>The furthest map that the player may play.</summary>
    public int currentMap
    {
        get => _currentMap;
        set
        {
            _currentMap = value;
            (_currentStage, _subCurrentMap) = Split(value);
        }
    }

    /// <summary>The selected map; setting it also sets the selected stage and sub-map.</summary>
    public int CurrentMapSelected
    {
        get => currentMapSelected;
        set
        {
            currentMapSelected = value;
            (currentStageSelected, subCurrentMapSelected) = Split(value);
        }
    }

    public void InitData()
    {
        currentMap = 0;
        lastCurrentStage = 0;
        (stars, listStarData, highScore) = ([], [], []);
        CheckWhenLogin();
    }

    /// <summary>Gives each map that has a star count its flags, keeping those that were saved.</summary>
    public void ValidateData()
    {
        stars = stars.ConvertAll(count => Math.Clamp(count, 0, MostStars));
        highScore ??= [];
        listStarData =
        [
            .. stars.Select((count, map) => listStarData?.ElementAtOrDefault(map) ?? new StoryModeStarData(count)),
        ];
        // Earlier versions left out a star that an authored map's own goal had earned.
        stars = [.. stars.Zip(listStarData, (count, earned) => Math.Clamp(earned.CountTotalStar(), count, MostStars))];
    }

    /// <summary>Selects the current map and makes room for the maps that an update has added.</summary>
    public void CheckWhenLogin()
    {
        var mapCount = FirstMapOf(Stages.Count);
        CurrentMapSelected = currentMap = Math.Clamp(currentMap, 0, mapCount);
        lastCurrentStage = Math.Clamp(lastCurrentStage, 0, Stages.Count - 1);
        stars.AddRange(new int[Math.Max(0, mapCount - stars.Count)]);
        highScore.AddRange(new int[Math.Max(0, mapCount - highScore.Count)]);
        ValidateData();
    }

    public void SetMapSelectedData(int mapSelected, int stageSelected, int subStageSelected) =>
        (currentMapSelected, currentStageSelected, subCurrentMapSelected) = (
            mapSelected,
            stageSelected,
            subStageSelected
        );

    public void ClearSelection() => SetMapSelectedData(NoIndex, NoIndex, NoIndex);

    public int GetTotalStars()
    {
        // The frame of a victory asks for it, and would have to compile a library's sum first.
        var total = 0;
        foreach (var count in stars)
            total += count;
        return total;
    }

    public int GetTotalStarAtIndexMap(int indexMap)
    {
        if (indexMap >= 0 && indexMap < stars.Count)
            return stars[indexMap];
        if (GameSetting.isTestMode)
            Log.Info("BUG Get Star At Index Map!");
        return 0;
    }

    public int GetTotalStarAtSubMapAndStage(int indexStage, int indexSubMap) =>
        GetTotalStarAtIndexMap(GetMapIndexByStageIndexAndSubMapIndex(indexStage, indexSubMap));

    /// <summary>How many maps from the first on have a star, without a gap.</summary>
    public int getLastMap() => stars.TakeWhile(count => count > 0).Count();

    public int GetCurrentLevel() => getLastMap() + 1;
}
