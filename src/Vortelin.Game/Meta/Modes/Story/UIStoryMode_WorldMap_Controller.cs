/*
 * Scrolls through the story and builds only the maps, lockers, boxes and pack button near the
 * view, taking used markers back through MapMarkers. Refresh measures Band once, switches the
 * background pages, and has each kind of marker park what has left the band and fill the empty
 * holders inside it; a holder with a child counts as built. ShowRoutine sets the scroll position
 * before its first Refresh and listens to scrolling until HideRoutine. Unlock depends on the same
 * refresh to have built the markers it animates.
 */
namespace Vortelin.Game;

/// <summary>The whole story as one tall, scrolling picture. Only what is in view is built.</summary>
public sealed partial class UIStoryMode_WorldMap_Controller : Component
{
    private const float BandMargin = 0.5f;
    private const float ShowStagger = 0.1f;
    private const float UnlockStagger = 0.15f;
    private const float FadeInSeconds = 0.4f;
    private const float FadeOutSeconds = 0.2f;
    private const float ScrollSeconds = 0.4f;

    // How high in the view a thing is put, from 0 at the bottom to 1 at the top.
    private const float OpeningRatio = 0.38f;
    private const float UnlockRatio = 0.3f;
    private const float NextLockerRatio = 0.9f;

    public required ITemplate<UIStoryMode_WorldMap_MapItem_Controller> assetMapItem;
    public required ITemplate<UIStoryMode_WorldMap_StageLocker_Controller> assetStageLocker;
    public required ScrollView scrollRect;
    public required Node panelFreeStages;
    public required CanvasGroup canvasGroup;
    public required IReadOnlyList<Node> listBackgroundImage;
    public required IReadOnlyList<Node> listMapItemHolder;

    /// <summary>Holder i carries the locker of stage i + 1.</summary>
    public required IReadOnlyList<Node> listStageLockerHolder;
    public UIStoryMode_Controller? storyModeController;

    /// <summary>
    /// True while Unlock runs. A locker for the stage after the current one that is built in that
    /// time starts hidden, so that UnlockNextStageRoutine can reveal it.
    /// </summary>
    private bool isStateUnlock;

    public IReadOnlyList<UIStoryMode_WorldMap_MapItem_Controller> listItemController => Items.Placed;
    public IReadOnlyList<UIStoryMode_WorldMap_StageLocker_Controller> listStageLockerController => Lockers.Placed;

    private static StoryModeData storyModeData => DataManager.Instance.storyModeData;

    private MapMarkers<UIStoryMode_WorldMap_MapItem_Controller> Items =>
        field ??= new(
            assetMapItem,
            panelFreeStages,
            item => item.AssignEvent(map => storyModeController?.OnClickButtonShowMap(map), OnClaimSpecialBox)
        );

    private MapMarkers<UIStoryMode_WorldMap_StageLocker_Controller> Lockers =>
        field ??= new(assetStageLocker, panelFreeStages, locker => locker.worldMapController = this);

    /// <summary>
    /// Measured anew on each read. The margin is in world units: a view from -5 to 5 gives a band
    /// from -5.5 to 5.5. Holds tests only a holder's centre, so the margin keeps markers that have
    /// left the view by their centre but not yet by their edge.
    /// </summary>
    private VisibleBand Band =>
        scrollRect.Viewport.WorldArea is var view ? new(view.Bottom - BandMargin, view.Top + BandMargin) : default;

    public IEnumerator ShowRoutine()
    {
        canvasGroup.Alpha = 0;
        imgIndicator.Node.SetActive(false);
        yield return null;

        // The scroll must be set first, because Refresh builds what the viewport covers at that
        // moment, and allPacks must be loaded before Refresh looks at it.
        ScrollToCenter(OpeningHolder(), OpeningRatio);
        allPacks = PacksOnSale();
        var delay = Refresh(forceRefreshAll: true);
        yield return canvasGroup.TweenAlpha(1, FadeInSeconds).WaitForEnd();
        scrollRect.ClearListeners();
        scrollRect.Scrolled += _ => Refresh(forceRefreshAll: false);
        // Catches up with scrolling done during the fade, when no listener was attached yet.
        Refresh(forceRefreshAll: false);

        if (!storyModeData.HasClearedAllMapInStage() && !storyModeData.CanUnlockStage())
        {
            // Lets the last of the staggered map buttons begin before the pin comes in. While a
            // stage waits to be unlocked the pin stays hidden, and Unlock brings it in.
            yield return Wait.Seconds(delay);
            yield return UpdateIndicator();
        }
        CheckShowFeatureUnlockChapterPack();
    }

    public IEnumerator HideRoutine()
    {
        imgIndicator.Node.KillTweens();
        scrollRect.ClearListeners();
        yield return canvasGroup.TweenAlpha(0, FadeOutSeconds).WaitForEnd();
        // No height lies within Nothing, so all map items are parked. Their holders are empty at
        // the next showing, which makes the items play their entrance again.
        Items.ParkOutside(VisibleBand.Nothing);
        storyModeData.ClearSelection();
    }

    /// <summary>Breaks the locker before the current stage, lights that stage's maps and shows the locker after it.</summary>
    public IEnumerator UnlockStageRoutine() => ScreenOverlayCanvasManager.During(Unlock());

    /// <returns>How long the last new map button waits before it shows.</returns>
    public float Refresh(bool forceRefreshAll)
    {
        var band = Band;
        // The page's parent marks its place on the map and is what gets measured; a page without a
        // parent is switched off.
        foreach (var page in listBackgroundImage)
            page.SetActive(page.Parent is { } place && band.Overlaps(place.Rect.WorldArea));
        var delay = RefreshMapItem(band, forceRefreshAll);
        RefreshStageLocker(band, forceRefreshAll);
        RefreshChapterBox(band);
        RefreshChapterPack(band);
        return delay;
    }

    /// <param name="ratio">How high in the view the target comes to stand; 0.5 is the middle.</param>
    public void ScrollToCenter(Node target, float ratio) => scrollRect.VerticalPosition = PositionFor(target, ratio);

    public IEnumerator ScrollToCenterRoutine(Node target, float ratio)
    {
        yield return scrollRect.TweenScroll(new(0, PositionFor(target, ratio)), ScrollSeconds).WaitForEnd();
        Refresh(forceRefreshAll: false);
    }

    private float PositionFor(Node target, float ratio)
    {
        var content = scrollRect.Content;
        var height = target.Rect.AreaIn(content).Center.Y - content.Area.Bottom;
        var range = scrollRect.Range.Y;
        // Takes the height that should lie below the target off its place in the content. With a
        // viewport of 10, a range of 30, a height of 20 and a ratio of 0.3, that is (20 - 3) / 30,
        // or about 0.57. The clamp lets targets near either end stand higher or lower than asked,
        // and content that fits the view gives 0 instead of a division by zero.
        return range > 0 ? Math.Clamp((height - ratio * scrollRect.Viewport.Height) / range, 0, 1) : 0;
    }

    /// <summary>The map after the one last played, or the locker where the player has just arrived at it.</summary>
    private Node OpeningHolder()
    {
        var (current, played) = (storyModeData.currentMap, storyModeData.CurrentMapSelected);
        var isAtLocker = storyModeData.HasClearedAllMapInStage();
        if (isAtLocker && (played < 0 || current == played + 1))
            return listStageLockerHolder[storyModeData.lastCurrentStage];

        // A negative played index means no selection. With currentMap 12, having played map 5
        // opens at 6, and having played 12 without winning stays at 12. At a locker the limit is
        // current - 1, as current itself then lies behind the locker.
        var map = played < 0 ? current : Math.Min(played + 1, isAtLocker ? current - 1 : current);
        return listMapItemHolder[Math.Clamp(map, 0, listMapItemHolder.Count - 1)];
    }

    private float RefreshMapItem(VisibleBand band, bool force)
    {
        // Parking comes first: it empties holders and frees markers that the loop below can use
        // again.
        Items.ParkOutside(band);
        var (built, delay) = (0, 0f);
        for (var map = 0; map < listMapItemHolder.Count; map++)
        {
            var holder = listMapItemHolder[map];
            if (!band.Holds(holder))
                continue;
            if (holder.ChildCount == 0)
            {
                var item = CreateMapItemController(map);
                // The third new item waits 0.2 seconds. The value left in delay is that of the
                // last one, or 0 if none was built.
                item.delayBeforeShow = delay = ShowStagger * built++;
                item.Show();
            }
            else if (force)
            {
                ItemOf(map)?.Refresh();
            }
        }
        return delay;
    }

    private UIStoryMode_WorldMap_MapItem_Controller CreateMapItemController(int index)
    {
        var isClaimed = Player.CheckSpecialBoxIsClaimed(index);
        var box = isClaimed ? null : GameInformation.instance.SpecialBoxConfigSO.GetSpecialBoxData(index);
        var item = Items.Place(listMapItemHolder[index]);
        item.SetData(new MapItemData(index, box) { IsClaimedBox = isClaimed });

        // The player has scrolled back to a map that was out of view when the screen opened.
        if (index == storyModeData.currentMap && isIndicatorOverdue)
            SetPosIndicator(item.GetIndicatorPoint());
        return item;
    }

    private void RefreshStageLocker(VisibleBand band, bool force)
    {
        Lockers.ParkOutside(band);
        for (var i = 0; i < listStageLockerHolder.Count; i++)
        {
            var holder = listStageLockerHolder[i];
            if (!band.Holds(holder))
                continue;
            if (holder.ChildCount == 0)
                CreateStageLockerController(i);
            else if (force)
                LockerOf(i + 1)?.Refresh();
        }
    }

    private void CreateStageLockerController(int index)
    {
        var locker = Lockers.Place(listStageLockerHolder[index]);
        locker.stageIndex = index + 1;
        if (isStateUnlock && locker.stageIndex == storyModeData.currentStage + 1)
            locker.ActiveUI(false);
        else
            locker.Refresh();
    }

    private UIStoryMode_WorldMap_MapItem_Controller? ItemOf(int map) =>
        listItemController.FirstOrDefault(item => item.Data.MapIndex == map);

    private UIStoryMode_WorldMap_StageLocker_Controller? LockerOf(int stage) =>
        listStageLockerController.FirstOrDefault(locker => locker.stageIndex == stage);

    private IEnumerator Unlock()
    {
        var stage = storyModeData.currentStage;
        isStateUnlock = true;
        // The scroll ends with a Refresh, which builds the locker that is looked up below. Its
        // holder is stage - 1, since holder i carries locker i + 1.
        yield return ScrollToCenterRoutine(listStageLockerHolder[stage - 1], UnlockRatio);
        storyModeData.UnlockStage();
        // Saved before the animations, so that leaving the game during them does not lose the
        // unlocked stage.
        DataManager.Save();

        yield return LockerOf(stage)?.UnlockRoutine();
        // The last stage has no locker after it, and so no holder to scroll to.
        if (stage < listStageLockerHolder.Count)
            yield return ScrollToCenterRoutine(listStageLockerHolder[stage], NextLockerRatio);
        yield return InTurn(stage, item => item.UnlockRoutine_Hide());
        yield return InTurn(stage, item => item.UnlockRoutine_Show());
        yield return LockerOf(stage + 1)?.UnlockNextStageRoutine();
        yield return UpdateIndicator();
        isStateUnlock = false;
    }

    /// <summary>Starts an animation on each map of a stage, a little apart, and returns the last.</summary>
    private Routine? InTurn(int stage, Func<UIStoryMode_WorldMap_MapItem_Controller, IEnumerator> animate)
    {
        // Works only on items now built, sorted because their order in the list follows scrolling.
        // Three maps wait 0, 0.15 and 0.3 seconds. The last has the longest wait, so callers yield
        // on it; with no items the result is null.
        Routine? last = null;
        var items = listItemController.Where(item => item.stageIndex == stage).OrderBy(item => item.subMapIndex);
        foreach (var (turn, item) in items.Index())
        {
            item.delayBeforeUnlock = UnlockStagger * turn;
            last = item.StartRoutine(animate(item));
        }
        return last;
    }
}
