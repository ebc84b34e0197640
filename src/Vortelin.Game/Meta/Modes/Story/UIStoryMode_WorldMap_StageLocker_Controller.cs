/*
 * Runs one cage on the story map that blocks the way into a stage. Refresh compares stageIndex
 * with the saved lastCurrentStage and passes the resulting state to UpdateState, which shows the
 * cage only in the Available state and then fills in its stars, pet, light and button.
 * UnlockRoutine and UnlockNextStageRoutine animate the same nodes that UpdateState resets, so
 * where each calls Refresh matters. Clicks and scrolling go to the world map controller and do
 * nothing when there is none.
 */
namespace Vortelin.Game;

/// <summary>The caged pet that bars the road between two stages.</summary>
public sealed class UIStoryMode_WorldMap_StageLocker_Controller : Component
{
    private const float MiddleOfView = 0.5f;

    private static readonly Vector2 BadgePlace = new(10, 16);

    public required Button buttonUnlock;
    public required Label textStar;
    public required Image imageIndicator;
    public required Node lightCanvasGroup;
    public required ShineSweep uiShiny;
    public required Node panelStar;
    public required Node petRescueObj;
    public required Node petRescuePoint;
    public required Image imgPet;
    public required Node panelLocked;
    public UIStoryMode_WorldMap_Controller? worldMapController;

    /// <summary>The stage that it opens.</summary>
    public int stageIndex;

    public enum StageLockerState
    {
        Locked = 0,
        Available = 1,
        Unlocked = 2,
    }

    private static StoryModeData storyModeData => DataManager.Instance.storyModeData;
    private static MainMenuScreenController Hub => MainMenuScreenController.instance;

    private Node[] Parts => [petRescueObj, panelStar, buttonUnlock, lightCanvasGroup, panelLocked, imageIndicator];

    public Vector2 GetIndicatorPoint() => Node.Rect.WorldArea.Center;

    /// <summary>
    /// With lastCurrentStage at 3, stage 5 differs by 2 and is Locked, stage 4 differs by 1 and is
    /// Available, and stage 3 or lower is Unlocked.
    /// </summary>
    public void Refresh() =>
        UpdateState(
            (stageIndex - storyModeData.lastCurrentStage) switch
            {
                > 1 => StageLockerState.Locked,
                1 => StageLockerState.Available,
                _ => StageLockerState.Unlocked,
            }
        );

    /// <summary>
    /// The scale goes back to one because the unlock tweens shrink or enlarge these parts, and a
    /// later show would otherwise start from their end size.
    /// </summary>
    public void ActiveUI(bool isActive)
    {
        foreach (var part in Parts)
        {
            part.SetActive(isActive);
            part.Scale = Vector2.One;
        }
    }

    public IEnumerator UnlockRoutine()
    {
        PlayChime();
        var arrow = imageIndicator.Node;
        yield return Tween
            .Sequence(this)
            .Then(petRescueObj.TweenScale(0, 0.3f).Eased(Ease.InBack))
            .With(lightCanvasGroup.TweenScale(0, 0.3f).Eased(Ease.InBack))
            .Then(buttonUnlock.Node.TweenScale(0, 0.4f))
            .With(panelStar.TweenScale(0, 0.4f))
            .With(arrow.TweenScale(1.5f, 0.8f))
            .With(arrow.Rect.TweenAnchoredY(10, 0.8f))
            .Then(imageIndicator.TweenColor(Color.Black.SetAlpha(0), 0.4f))
            .With(arrow.Rect.TweenAnchoredY(400, 0.4f))
            .WaitForEnd();
        // Refresh waits for the sequence to end, since it resets the scales and may hide the very
        // parts being animated.
        Refresh();
    }

    public IEnumerator UnlockNextStageRoutine()
    {
        Refresh();
        // The zero scale has to follow Refresh, whose ActiveUI call sets these parts to full size;
        // in the other order they would not grow from nothing.
        petRescueObj.Scale = panelStar.Scale = Vector2.Zero;
        PlayChime();
        yield return Tween
            .Sequence(this)
            .Then(petRescueObj.TweenScale(1, 0.5f).Eased(Ease.OutBack))
            .Then(panelStar.TweenScale(1, 0.4f))
            .WaitForEnd();
    }

    public IEnumerator ScrollToCage()
    {
        yield return worldMapController?.ScrollToCenterRoutine(petRescuePoint, MiddleOfView);
    }

    public void OnClick() => worldMapController?.storyModeController?.OnClickButtonUnlockStage(stageIndex);

    protected override void OnDisable() => Tween.KillAll(this);

    private static void PlayChime() => AudioManager.PlaySound(DataAudioList.Instance.listAudioInUi.storyPieceUnlock);

    private void UpdateState(StageLockerState state)
    {
        var isAvailable = state == StageLockerState.Available;
        var isReady = isAvailable && storyModeData.CanUnlockStage();
        ActiveUI(isAvailable);
        // The badge is set ahead of the early return, so a cage that is no longer available also
        // loses its badge.
        Hub.noticeBadgeManager.SetBadge(buttonUnlock, NoticeBadgeType.Red, isReady, BadgePlace);
        if (!isAvailable)
            return;

        textStar.Text = $"{storyModeData.GetTotalStars()}/{storyModeData.GetStarRequiredToUnlockStage(stageIndex)}";
        // Sprites are looked up from 0, so stage 1 asks for sprite 0. A null result keeps the
        // picture already there.
        imgPet.Sprite = GameInformation.instance.mapStoryModeInfo.GetPetRescueSprite(stageIndex - 1) ?? imgPet.Sprite;
        // Position and colour are restored because UnlockRoutine leaves the arrow raised to 400
        // and fully transparent.
        imageIndicator.Node.Rect.AnchoredPosition = Vector2.Zero;
        imageIndicator.Color = Color.White;
        imageIndicator.Node.SetActive(storyModeData.HasClearedAllMapInStage());
        lightCanvasGroup.SetActive(isReady);
        uiShiny.Enabled = isReady;
        buttonUnlock.Image?.GreyAmount = isReady ? 0 : 1;
        panelLocked.SetActive(!isReady);
        if (isReady)
            IntroduceRescue();
    }

    /// <summary>The first time, the cage stays unseen until the feature's icon has flown to its place.</summary>
    private void IntroduceRescue()
    {
        // A false answer leaves the cage as UpdateState has just shown it. This runs only when the
        // stage is ready, so ShowCage may turn the light back on along with the pet.
        if (!Hub.CheckFeatureUnlockPetRescue(petRescuePoint, _ => ShowCage(true)))
            return;
        worldMapController?.StartRoutine(ScrollToCage());
        ShowCage(false);
    }

    private void ShowCage(bool isShown)
    {
        petRescueObj.SetActive(isShown);
        lightCanvasGroup.SetActive(isShown);
    }
}
