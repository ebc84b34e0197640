namespace Vortelin.Game;

/// <summary>The story: its stages (the chapters of the world map) and their maps.</summary>
public sealed class MapStoryModeInfo : ITableRecord
{
    public List<StageMapStoryModeInfo> listStageInfo = [];
    public MapCurve? curve;

    /// <summary>Shown after the player's first defeat.</summary>
    public DataDialogueList? dialogueFirstTimeFailed;

    public void OnLoaded()
    {
        var maps = listStageInfo.SelectMany(stage => stage.listMapInfo.Select(map => (stage, map))).ToList();
        foreach (var (index, (stage, map)) in maps.Index())
        {
            map.staminaCost = stage.staminaCost;
            curve?.Apply(map, index, maps.Count, stage.setting);
        }
    }

    /// <summary>The pet to be won in a stage's rescue game, if it has one.</summary>
    public PetDetail? GetPetRescue(int stageIndex) => RescueOf(stageIndex)?.GetRewardPet();

    public Sprite? GetPetRescueSprite(int stageIndex) => RescueOf(stageIndex)?.GetRewardPetModelSprite();

    private MapRescueInfo? RescueOf(int stageIndex) => listStageInfo.ElementAtOrDefault(stageIndex)?.GetMapRescueInfo();
}
