/*
 * Shows one map as locked, open or passed, with its stars and special box, and animates it in and
 * through a stage unlock. Items are reused: AssignEvent runs once for a new item, then SetData and
 * Show run each time it is placed. Refresh derives the whole look from the story data, and the
 * sequences then animate only the parts it left active. The world map starts UnlockRoutine_Hide
 * and, once that is done, UnlockRoutine_Show, with the new stage already stored.
 */
namespace Vortelin.Game;

/// <summary>What a map's button shows.</summary>
/// <param name="SpecialBoxData">Its box, while that is unclaimed.</param>
public sealed record MapItemData(int MapIndex, SpecialBoxData? SpecialBoxData)
{
    /// <summary>
    /// Can change after creation, because the box may be claimed while the item is on the map.
    /// </summary>
    public bool IsClaimedBox;
}

/// <summary>A map's button on the world map.</summary>
public sealed class UIStoryMode_WorldMap_MapItem_Controller : Component
{
    private const float CurrentScale = 1.2f;
    private const float OtherScale = 0.8f;
    private const float ShowDelay = 0.5f;
    private const float ButtonSeconds = 0.4f;
    private const float PartSeconds = 0.2f;
    private const float WaitingBoxGrey = 0.75f;

    public required Node panelStarList;
    public required Button button;
    public required Label texlLevel;
    public required Image imageButton;
    public required ShineSweep uiShiny;
    public required Sprite? spriteSpriteUnlocked;
    public required Sprite? spriteNormal;
    public required Sprite? spriteLocked;
    public required IReadOnlyList<Node> listStarImage;
    public required Button btnSpecialBox;
    public required Image uiEffectSpecialBox;
    public required Node indicatorPoint;
    public required Node focusEffect;
    public float delayBeforeShow;
    public float delayBeforeUnlock;

    private Action<int>? _onClickMap;
    private Action<UIStoryMode_WorldMap_MapItem_Controller, MapItemData>? _onClickSpecialBox;
    /// <summary>
    /// The entrance or pop-in now running. It is killed before another sequence starts, so that two
    /// never scale the same parts.
    /// </summary>
    private Tween? showSequence;

    public MapItemData Data { get; private set; } = new(0, null);
    public int stageIndex { get; private set; }
    public int subMapIndex { get; private set; }

    private static StoryModeData storyModeData => DataManager.Instance.storyModeData;

    /// <summary>
    /// Both tests are needed: after a stage's last map is won, currentMap can already point into a
    /// stage that is still locked, and that map must not be highlighted.
    /// </summary>
    private bool IsNextToPlay =>
        Data.MapIndex == storyModeData.currentMap && stageIndex == storyModeData.lastCurrentStage;

    public void AssignEvent(
        Action<int> onClickMap,
        Action<UIStoryMode_WorldMap_MapItem_Controller, MapItemData> onClickSpecialBox
    ) => (_onClickMap, _onClickSpecialBox) = (onClickMap, onClickSpecialBox);

    public void SetData(MapItemData data)
    {
        Data = data;
        stageIndex = storyModeData.GetStageIndexByMapIndex(data.MapIndex);
        subMapIndex = storyModeData.GetSubMapIndexByMapIndex(data.MapIndex);
        // Indices count from 0 and names from 1, so stage 0 with sub map 2 becomes Map1-3.
        Node.Name = $"Map{stageIndex + 1}-{subMapIndex + 1}";
        ApplyScale();
    }

    public Vector2 GetIndicatorPoint() => indicatorPoint.Rect.WorldArea.Center;

    public void Show()
    {
        // Refresh has to run before ShowSequence, which reads which parts are active. ResetData
        // then shrinks the parts to zero so that they can grow.
        Refresh();
        ResetData();
        ShowSequence(delayBeforeShow + ShowDelay);
    }

    public void Refresh()
    {
        // With currentMap 7 in an unlocked stage, map 6 is passed, map 7 is open and map 8 is
        // locked. In a stage not yet unlocked, map 7 would be locked as well.
        var isOpen = storyModeData.IsStageUnlocked(stageIndex) && Data.MapIndex <= storyModeData.currentMap;
        var isPassed = isOpen && Data.MapIndex < storyModeData.currentMap;
        button.Interactable = isOpen;
        imageButton.Sprite =
            isPassed ? spriteNormal
            : isOpen ? spriteSpriteUnlocked
            : spriteLocked;
        texlLevel.Text = $"{stageIndex + 1}-{subMapIndex + 1}";
        texlLevel.Node.SetActive(isOpen);
        uiShiny.Enabled = isOpen && !isPassed;
        panelStarList.SetActive(isPassed);
        listStarImage.ShowFirst(storyModeData.GetTotalStarAtIndexMap(Data.MapIndex));
        uiEffectSpecialBox.GreyAmount = isPassed ? 0 : WaitingBoxGrey;
        // The box button goes away if the map has no box or its box is claimed. It does show on
        // maps not yet won, greyed by the line above.
        btnSpecialBox.Node.SetActive(Data is { SpecialBoxData: not null, IsClaimedBox: false });
        focusEffect.SetActive(IsNextToPlay);
    }

    public void SetIsClaimedSpecialBox()
    {
        Data.IsClaimedBox = true;
        btnSpecialBox.Node.SetActive(false);
    }

    public IEnumerator UnlockRoutine_Hide()
    {
        focusEffect.SetActive(false);
        // The world map gives each item a longer wait than the one before, which makes the stage
        // change in a wave.
        yield return Wait.Seconds(delayBeforeUnlock);
        yield return HideSequence().WaitForEnd();
    }

    public IEnumerator UnlockRoutine_Show()
    {
        // The button has been shrunk to zero by UnlockRoutine_Hide, so the jump to the new size is
        // not seen. Refresh leaves this scale alone, which is why it is set here.
        ApplyScale();
        yield return Wait.Seconds(delayBeforeUnlock);
        Refresh();
        yield return ShowSequence(0).WaitForEnd();
    }

    public void OnClick() => _onClickMap?.Invoke(Data.MapIndex);

    public void OnClickSpecialBox() => _onClickSpecialBox?.Invoke(this, Data);

    /// <summary>
    /// Parking puts the item under an inactive node, which ends its animation; the next Show starts
    /// again from zero scale.
    /// </summary>
    protected override void OnDisable() => showSequence?.Kill();

    private static Tween Grow(Node part, float seconds) => part.TweenScale(1, seconds).Eased(Ease.OutBack);

    private static Tween Shrink(Node part) => part.TweenScale(0, PartSeconds).Eased(Ease.InBack);

    private void ApplyScale() => Node.Scale = new Vector2(IsNextToPlay ? CurrentScale : OtherScale);

    private void ResetData() => panelStarList.Scale = button.Node.Scale = btnSpecialBox.Node.Scale = Vector2.Zero;

    private Tween ShowSequence(float startDelay)
    {
        showSequence?.Kill();
        var sequence = Tween.Sequence(this).Rest(startDelay).Then(Grow(button, ButtonSeconds));
        // An inactive part gets no step, so the sequence does not spend time on something unseen.
        if (panelStarList.ActiveSelf)
            sequence.Then(Grow(panelStarList, PartSeconds));
        if (btnSpecialBox.Node.ActiveSelf)
            sequence.Then(Grow(btnSpecialBox, PartSeconds));
        return showSequence = sequence;
    }

    private Tween HideSequence()
    {
        showSequence?.Kill();
        var sequence = Tween.Sequence(this);
        // Runs in the reverse order of the entrance: the box shrinks first, if it is shown, and
        // the button after it.
        if (btnSpecialBox.Node.ActiveSelf)
            sequence.Then(Shrink(btnSpecialBox));
        return sequence.Then(Shrink(button));
    }
}
