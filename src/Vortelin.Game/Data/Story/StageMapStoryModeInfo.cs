namespace Vortelin.Game;

/// <summary>One stage of the story.</summary>
public sealed class StageMapStoryModeInfo
{
    public int starNeedUnlockStage;

    /// <summary>What each of its maps costs.</summary>
    public int staminaCost;

    /// <summary>Path of the background of those maps that name none.</summary>
    public string background = "";
    public List<MapInfo> listMapInfo = [];
    public MapRescueInfo? rescueMinigameInfo;

    public MapRescueInfo? GetMapRescueInfo() => rescueMinigameInfo;
}
