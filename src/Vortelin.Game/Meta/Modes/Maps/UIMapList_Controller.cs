namespace Vortelin.Game;

/// <summary>The maps of a stage, or the floors of the tower: the cleared ones, the one to play, and those still locked.</summary>
public sealed class UIMapList_Controller : Component
{
    /// <summary>Stands in for the index of a stage.</summary>
    public const int Tower = -1;

    private const float RowStagger = 0.05f;
    private const float ScrollSeconds = 0.4f;

    public required ITemplate<UIMapListItem_Controller> assetListItem;
    public required ScrollView scrollRect;
    public readonly List<UIMapListItem_Controller> listItem = [];

    private Action<int>? callbackOnClickButtonBattle;

    /// <summary>The first map that is not cleared.</summary>
    public int indexCurrentMap { get; private set; }

    public int stageIndex { get; private set; } = Tower;

    /// <param name="isFirstLoad">Whether the rows slide in.</param>
    public Routine StartShow(
        List<MapInfo> newListMapInfo,
        int newIndexCurrentMap,
        Action<int>? newCallbackOnClickButtonBattle,
        bool isFirstLoad,
        int newStageIndex = Tower
    )
    {
        callbackOnClickButtonBattle = newCallbackOnClickButtonBattle;
        (stageIndex, indexCurrentMap) = (newStageIndex, newIndexCurrentMap);
        return StartRoutine(FillRows(newListMapInfo, (row, map, i) => row.StartShow(this, map, i, isFirstLoad)));
    }

    /// <summary>Slides the rows out, and in again with other maps.</summary>
    public Routine StartChange(List<MapInfo> newListMapInfo, int newIndexCurrentMap, int newStageIndex = Tower)
    {
        (stageIndex, indexCurrentMap) = (newStageIndex, newIndexCurrentMap);
        var shown = listItem.Count;
        return StartRoutine(ScreenOverlayCanvasManager.During(FillRows(newListMapInfo, Change)));

        void Change(UIMapListItem_Controller row, MapInfo map, int i)
        {
            if (i < shown)
                row.StartChange(map, i);
            else
                row.StartShow(this, map, i, isFirstLoad: false);
        }
    }

    /// <summary>Slides the rows out, one after another.</summary>
    public Routine StartHide() => StartRoutine(HideRows());

    public void StartScrollToItem(int itemIndex, float scrollDuration)
    {
        if (listItem.ElementAtOrDefault(itemIndex) is { } row)
            scrollRect.TweenScroll(scrollRect.PositionOf(row), scrollDuration);
    }

    public void OnClickButtonBattle(int mapIndex) => callbackOnClickButtonBattle?.Invoke(mapIndex);

    private IEnumerator FillRows(List<MapInfo> maps, Action<UIMapListItem_Controller, MapInfo, int> fill)
    {
        for (var i = 0; i < maps.Count; i++)
        {
            if (i == listItem.Count)
                listItem.Add(assetListItem.Create(scrollRect.Content));
            fill(listItem[i], maps[i], i);
            yield return Wait.Seconds(RowStagger);
        }
        StartScrollToItem(indexCurrentMap, ScrollSeconds);
    }

    private IEnumerator HideRows()
    {
        foreach (var row in listItem)
        {
            yield return row.StartHide(RowStagger).WaitForEnd();
            row.Node.SetActive(false);
        }
    }
}
