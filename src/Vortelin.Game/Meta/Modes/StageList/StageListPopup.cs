namespace Vortelin.Game;

/// <summary>The story as a list of stages over a list of maps. The world map does its job, so no button leads here.</summary>
public sealed class StageListPopup : BackKeyPanel
{
    public const string ScreenKey = "StageList";

    public required UIStageList_Controller list;
    public required UIMapList_Controller mapList;
    public required ITemplate<UIMapDetails_Controller> assetMapDetails;

    private static StoryModeData Story => DataManager.Instance.storyModeData;

    private List<MapInfo> Maps => Story.GetListMapInfo(list.selectedStageIndex) ?? [];

    /// <summary>The map to play, counted from the first of the selected stage.</summary>
    private int CurrentMap => Story.currentMap - MapIndexOf(0);

    public override void Hide(Action? callback = null)
    {
        mapList.StartHide();
        base.Hide(callback);
    }

    protected override void OnOpening()
    {
        list.StartShow(OnChangeStage);
        mapList.StartShow(Maps, CurrentMap, OnClickMap, isFirstLoad: true, list.selectedStageIndex);
    }

    private static void Play(int map)
    {
        if (BattleStart.HasRoomForLoot())
            BattleStart.Story(map);
    }

    private int MapIndexOf(int subMap) => Story.GetMapIndexByStageIndexAndSubMapIndex(list.selectedStageIndex, subMap);

    private void OnChangeStage(int stage)
    {
        list.StartChange(stage);
        mapList.StartChange(Maps, CurrentMap, stage);
    }

    private void OnClickMap(int subMap)
    {
        var map = MapIndexOf(subMap);
        StartRoutine(assetMapDetails.Create(Node).PresentStoryMap(map, () => Play(map)));
    }
}
