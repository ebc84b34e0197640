namespace Vortelin.Game;

/// <summary>One stage of the story.</summary>
public sealed class StageMapStoryModeInfo
{
    public int starNeedUnlockStage;

    /// <summary>What each of its maps costs.</summary>
    public int staminaCost;

    /// <summary>The place whose background is shown by the maps that name none.</summary>
    public string setting = "";
    public List<MapInfo> listMapInfo = [];
    public MapRescueInfo? rescueMinigameInfo;

    public MapRescueInfo? GetMapRescueInfo() => rescueMinigameInfo;
}
