/*
 * Draws one map for its list and slides in and out at the left edge. StartShow binds the row to
 * the list, and since ShowMap reads the stage and the current map from there, it has to come
 * before StartChange. The tower and the story share the row, and the list's stage index tells
 * which of them it shows.
 */
namespace Vortelin.Game;

/// <summary>The row of a story map or of a floor of the tower.</summary>
public sealed class UIMapListItem_Controller : Component
{
    private const float SlideSeconds = 0.2f;
    /// <summary>
    /// One screen width to the left of the row's resting place.
    /// </summary>
    private const float HiddenX = -Screen.Width;

    public required Label textFloorLevel;
    public required Image imageFloorAvatar;
    public required Button buttonBattle;
    public required Button buttonBattleHighlighted;
    public required UIStarList_Controller startList;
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
        // On later loads the content is put straight at its resting place, so there is no visible
        // slide.
        panelContent.AnchoredPosition = new Vector2(isFirstLoad ? HiddenX : 0, 0);
        SlideTo(0, SlideSeconds);
    }

    public void StartChange(MapInfo newMapInfo, int newMapIndex)
    {
        Node.SetActive(true);
        // The contents are swapped while the row is out of sight, between sliding out and sliding
        // back in.
        SlideTo(HiddenX, SlideSeconds)
            .OnComplete(() =>
            {
                Refresh(newMapInfo, newMapIndex);
                SlideTo(0, SlideSeconds);
            });
    }

    /// <summary>
    /// Returns the tween, so the caller can wait for its end.
    /// </summary>
    public Tween StartHide(float seconds) => SlideTo(HiddenX, seconds);

    public void OnClickButtonPlay() => mapList?.OnClickButtonBattle(mapIndex);

    private Tween SlideTo(float x, float seconds)
    {
        // Ends a slide still under way, which would otherwise pull the row towards another place
        // at the same time.
        panelContent.Node.KillTweens();
        return panelContent.TweenAnchoredX(x, seconds);
    }

    /// <summary>A map that can't be shown is reported, and its row still slides in.</summary>
    private void Refresh(MapInfo mapInfo, int index)
    {
        // Set outside the try, so a click reports the new map even when drawing it failed.
        mapIndex = index;
        try
        {
            ShowMap(mapInfo, index);
        }
        catch (Exception failure)
        {
            WebserviceHelper.Instance.LogError("Show Story Mode Error", null, failure.Message);
        }
    }

    private void ShowMap(MapInfo mapInfo, int index)
    {
        // Without a list the row is drawn as a tower floor, with the first map as the current one.
        var (current, stage) = (mapList?.indexCurrentMap ?? 0, mapList?.stageIndex ?? UIMapList_Controller.Tower);
        var (isStory, isCleared) = (stage != UIMapList_Controller.Tower, index < current);
        imageFloorAvatar.Sprite = UIInformations.singleton?.mapInfoData.GetUIMapInfo(mapInfo.styleMap)?.spriteAvatar;

        // With map 3 as the current one, row 2 is cleared, row 3 has the highlighted button and
        // row 4 is locked. A cleared story map keeps a plain button to play it again, while a
        // cleared floor gets a mark instead.
        buttonBattleHighlighted.Node.SetActive(index == current);
        HighlighterManager.StartSetVisible(buttonBattleHighlighted.Image, isStory && index == current);
        buttonBattle.Node.SetActive(isCleared && isStory);
        panelCleared.SetActive(isCleared && !isStory);
        textFloorLevel.Text = isStory
            ? Loc.Format("Dungeons/StoryMode_MapName", stage + 1, index + 1)
            : Loc.Format("Dungeons/TowerOfTrials_MapName", index + 1);
        // Stars belong to cleared story maps, so other rows hide the list and do not look the
        // stars up.
        if (isCleared && isStory)
            startList.StartShow(DataManager.Instance.storyModeData.GetTotalStarAtSubMapAndStage(stage, index));
        else
            startList.Node.SetActive(false);
        panelLocked.SetActive(index > current);
        monsterList.StartShow(mapInfo.listEnemyInfo);
    }
}
