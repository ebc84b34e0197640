namespace Vortelin.Game;

/// <summary>A floor's row in the tower's list.</summary>
public sealed class UIMapListItem_Controller : Component
{
    private const float SlideSeconds = 0.2f;
    private const float HiddenX = -Screen.Width;

    public required Label textFloorLevel;
    public required Image imageFloorAvatar;
    public required Button buttonBattleHighlighted;
    public required UiRect panelContent;
    public required Node panelCleared;
    public required Node panelLocked;
    public required UIMonserList_Controller monsterList;

    private UIMapList_Controller? mapList;
    private int mapIndex;

    public void StartShow(UIMapList_Controller newMapList, MapInfo newMapInfo, int newMapIndex, bool isFirstLoad)
    {
        Node.SetActive(true);
        mapList = newMapList;
        Refresh(newMapInfo, newMapIndex);
        panelContent.AnchoredPosition = new Vector2(isFirstLoad ? HiddenX : 0, 0);
        SlideTo(0, SlideSeconds);
    }

    public void StartChange(MapInfo newMapInfo, int newMapIndex)
    {
        Node.SetActive(true);
        SlideTo(HiddenX, SlideSeconds)
            .OnComplete(() =>
            {
                Refresh(newMapInfo, newMapIndex);
                SlideTo(0, SlideSeconds);
            });
    }

    public void StartHide(float hideDudration) => SlideTo(HiddenX, hideDudration);

    public void OnClickButtonPlay() => mapList?.OnClickButtonBattle(mapIndex);

    private Tween SlideTo(float x, float seconds)
    {
        panelContent.Node.KillTweens();
        return panelContent.TweenAnchoredX(x, seconds);
    }

    private void Refresh(MapInfo mapInfo, int index)
    {
        mapIndex = index;
        var current = mapList?.indexCurrentMap ?? 0;
        imageFloorAvatar.Sprite = UIInformations.singleton?.mapInfoData.GetUIMapInfo(mapInfo.styleMap)?.spriteAvatar;
        textFloorLevel.Text = Loc.Format("Dungeons/TowerOfTrials_MapName", index + 1);
        buttonBattleHighlighted.Node.SetActive(index == current);
        panelCleared.SetActive(index < current);
        panelLocked.SetActive(index > current);
        monsterList.StartShow(mapInfo.listEnemyInfo);
    }
}
