namespace Vortelin.Game;

/// <summary>One stage of a story or tower map: its monster waves, then its boss.</summary>
public sealed class LimitedStageInfo
{
    public List<ListWaveTypeInfo> listWaveTypeInfo = [];
    public int numWaveToFightBoss;

    /// <summary>Path of the boss wave's template; empty for a stage without a boss.</summary>
    public string pathWaveBoss = "";
    public List<string> pathBgs = [];

    /// <summary>Seconds between magic-chest waves.</summary>
    public RandomValue timeToSummonWaveMagicChest = new() { min = 9, max = 15 };

    /// <summary>A hand-made stage that replaces the generated waves in story mode.</summary>
    public ITemplate<StoryStageController>? overideStage;

    public string GetRandomPathBg() => pathBgs.Count == 0 ? "" : pathBgs[Rng.Range(0, pathBgs.Count)];
}
