/*
 * A story map comes in through PresentStoryMap or StartShowStoryMap, a tower floor through
 * StartShowDungeon. Both kinds use Fill for what they share, such as cost, monsters and rewards,
 * then set their own title, place and star panels, and open the panel last, once its contents are
 * ready. The play button just calls the opener back, and it does not close anything here.
 */
namespace Vortelin.Game;

/// <summary>
/// Describes a story map or a floor of the tower before it is played. Its opener creates it and starts the battle; it
/// destroys itself when it has hidden.
/// </summary>
public sealed class UIMapDetails_Controller : Component
{
    private const float DialogueDelay = 0.4f;

    public required UIMapDetails_Panel viewObject;
    public required UIMonserList_Controller monsterList;
    public required UITrialList_Controller trialList;
    public required RewardCellList rewardList;

    /// <summary>The picture over a floor of the tower; a story map shows its stage's.</summary>
    public required Sprite? spriteTower;

    private Action? callbackOnClickButtonPlay;

    /// <summary>Shows a map by its index in the story, and then its opening talk if that has not been heard.</summary>
    public IEnumerator PresentStoryMap(int mapIndex, Action onPlay)
    {
        // As an iterator, this does nothing until its routine is run. The index counts through the
        // whole story and is split into a stage and a place within it. If no map is found there,
        // the routine ends without showing anything.
        var (data, story) = (DataManager.Instance, DataManager.Instance.storyModeData);
        var (stage, subMap) = (story.GetStageIndexByMapIndex(mapIndex), story.GetSubMapIndexByMapIndex(mapIndex));
        if (story.GetListMapInfo(stage)?[subMap] is not { } map)
            yield break;

        StartShowStoryMap(map, stage, subMap, onPlay);
        yield return Wait.Seconds(DialogueDelay);

        // The stored number is one past the last map whose talk was heard. After the talk of map 4
        // it is 5, so map 4 stays silent from then on, and map 5 talks once it is the current one.
        if (mapIndex != story.currentMap || story.currentMap < data.currentDialogStoryMode)
            yield break;
        // A map without a talk counts as heard at once.
        if (map.dialogueFirstTimePlayGeme is { } dialogue)
            yield return Dialogue_Manager.StartShowDialogueList(dialogue, onHeard: Remember);
        else
            Remember();

        void Remember() => data.currentDialogStoryMode = story.currentMap + 1;
    }

    public void StartShowStoryMap(
        MapInfo newMapInfo,
        int newStageIndex,
        int newMapIndex,
        Action? newCallbackOnClickButtonPlay
    )
    {
        var story = DataManager.Instance.storyModeData;
        // The place within the stage is turned back into an index over the whole story, because
        // both the current map and the star list count that way.
        var map = story.GetMapIndexByStageIndexAndSubMapIndex(newStageIndex, newMapIndex);
        var stage = UIInformations.singleton?.stageInfoData.GetStageInfoByIndex(newStageIndex);
        // The current map shows its rewards and the hint about stars. Any other shows its star
        // results instead, and its empty reward list makes Fill hide that panel.
        var isNew = map == story.currentMap;

        Fill(newMapInfo, newCallbackOnClickButtonPlay, isNew ? newMapInfo.rewards : []);
        viewObject.textFloorLevel.Text = Loc.Format("Dungeons/StoryMode_MapName", newStageIndex + 1, newMapIndex + 1);
        viewObject.ShowPlace(stage?.stageName ?? "", stage?.spriteStageAvatar);
        viewObject.panelStarHint.SetActive(isNew);
        viewObject.panelChallengeList.SetActive(!isNew);
        if (!isNew)
            ShowChallenges(story.listStarData.ElementAtOrDefault(map)?.stars ?? []);
        viewObject.StartShow();
    }

    public void StartShowDungeon(
        DungeonEvent_04_Data newDungeonData,
        int newMapIndex,
        Action? newCallbackOnClickButtonPlay
    )
    {
        // The index must lie within the event's list of maps. The rewards come from the event, not
        // from the map.
        Fill(newDungeonData.listMapInfo[newMapIndex], newCallbackOnClickButtonPlay, newDungeonData.currentRewards);
        viewObject.textFloorLevel.Text = Loc.Format("Dungeons/TowerOfTrials_MapName", newMapIndex + 1);
        viewObject.ShowPlace(Loc.Get("Arena/Tower"), spriteTower);
        viewObject.panelStarHint.SetActive(false);
        viewObject.panelChallengeList.SetActive(false);
        viewObject.StartShow();
    }

    public void OnClickButtonPlay() => callbackOnClickButtonPlay?.Invoke();

    public void OnClickButtonClose() => StartHide();

    /// <summary>Goes at once, for an opener that is about to be switched off.</summary>
    public void Dismiss()
    {
        viewObject.Dismiss();
        Node.Destroy();
    }

    public void StartHide() => viewObject.Hide();

    /// <summary>
    /// Sets what story maps and tower floors have in common. It writes to the view without opening
    /// it, so callers can add their own parts before they call StartShow.
    /// </summary>
    private void Fill(MapInfo mapInfo, Action? onPlay, List<WSRewardData> rewards)
    {
        callbackOnClickButtonPlay = onPlay;

        var mapSetting = UIInformations.singleton?.mapInfoData.GetUIMapInfo(mapInfo.styleMap);
        // The description and the trials take each other's place: a style that has a text hides
        // the trial list, and one without shows it. A missing style counts as having no text.
        var description = mapSetting?.description ?? "";
        viewObject.imageFloorAvatar.Sprite = mapSetting?.spriteAvatar;
        viewObject.textStaminaCost.Text = $"{mapInfo.staminaCost}";
        viewObject.panelStaminaCost.SetActive(mapInfo.staminaCost > 0);
        viewObject.textDescription.Text = description;
        viewObject.textDescription.Node.SetActive(description != "");
        if (description == "")
            trialList.StartShow(mapInfo);
        else
            trialList.Node.SetActive(false);

        viewObject.panelMonsterList.SetActive(mapInfo.listEnemyInfo.Count > 0);
        monsterList.StartShow(mapInfo.listEnemyInfo);
        viewObject.panelRewardList.SetActive(rewards.Count > 0);
        rewardList.Show(rewards);
    }

    /// <summary>
    /// Missing results count as failed: with three challenges, the stars true and false give
    /// Success, Failed, Failed.
    /// </summary>
    private void ShowChallenges(bool[] stars)
    {
        foreach (var (i, animator) in viewObject.listChallengeAnimator.Index())
            animator.SetTrigger(stars.ElementAtOrDefault(i) ? "Success" : "Failed");
    }
}
