/*
 * Runs the bottom bar and the row of pages that belongs to it. Init sizes the buttons, hooks their
 * clicks and opens startTab; later presses and swipes go through OnTabButtonClicked, which checks
 * the lock before SelectTab turns the page. SelectTab starts NotifyPages, which sends the leaving
 * and the entering page their notices in turn and holds isBusy meanwhile. A tab asked for during
 * that time waits in nextTab, where a later request replaces it, and is tried again at the end.
 */
using static Vortelin.Game.TabbarButtonController;

namespace Vortelin.Game;

/// <summary>The menu's tabs, from left to right.</summary>
public enum TabType
{
    /// <summary>
    /// The numbers are also page indices: they are cast to and from the positions in
    /// horizontalScrollSnap, so they must follow the order of the pages.
    /// </summary>
    SHOP = 0,
    EVENT = 1,
    HOME = 2,
    MISSION = 3,
    TREASURE_HUNT = 4,
}

/// <summary>The menu's bottom bar, and the row of pages that it turns.</summary>
public sealed class TabbarPanelController : PanelController
{
    private const float ResizeSeconds = 0.3f;
    private const float FirstLoadSeconds = 0.1f;
    private const float LeavingSeconds = 0.2f;
    private const float ArrivingSeconds = 0.5f;
    private const float HighlighterGap = 3;

    public required Dictionary<TabType, TabbarButtonController> tabButtons;
    public required Dictionary<TabType, PanelController> tabItems;

    /// <summary>By tab: where the menu puts its notices.</summary>
    public required IReadOnlyList<Node> badgeContainers;

    /// <summary>By tab: the targets of the menu's effects.</summary>
    public required IReadOnlyList<Node> iconTransforms;
    public required PagedView horizontalScrollSnap;
    public required Node preventTouchMask;
    public required UiRect tabHighlighter;
    public required UiRect bottomBar;
    public float transitionSpeed = 7.5f;
    public float highlightedPreferedTabWidth = 400;
    public float normalPreferedTabWidth = 200;
    public TabType startTab = TabType.HOME;
    public TabType currentTab;

    private TabType lastTab;

    /// <summary>The tab that was last asked for while another change was under way.</summary>
    private TabType? nextTab;

    /// <summary>Raised when a change of tab has finished.</summary>
    public event Action<TabType>? didMoveToTabEvent;

    public ScrollView scrollRect => horizontalScrollSnap.View;

    public bool isInited { get; private set; }

    /// <summary>True while a change of tab is under way; the next one waits for its end.</summary>
    public bool isBusy { get; private set; }

    /// <summary>
    /// Null until Init has ended, so notices passed on from this panel skip the pages until then;
    /// the start page gets its own from NotifyPages.
    /// </summary>
    private PanelController? CurrentPage => isInited ? tabItems[currentTab] : null;

    private float HighlightShare => highlightedPreferedTabWidth / normalPreferedTabWidth;

    /// <summary>
    /// The bar is split into one share per normal tab and HighlightShare for the selected one. With
    /// 5 tabs, widths of 400 and 200 and a bar of 1080, that is 1080 / (2 + 4) = 180, and the
    /// highlighted tab takes 360.
    /// </summary>
    private float NormalTabWidth => rectTransform.Width / (HighlightShare + tabButtons.Count - 1);

    public IEnumerator Init()
    {
        tabHighlighter.Width = HighlightShare * NormalTabWidth - HighlighterGap;
        foreach (var button in tabButtons.Values)
        {
            // Set directly, so the bar starts out at its final proportions and the first
            // ResizeButtons has nothing to move.
            button.Node.Rect.Grow = ShareOf(button, startTab);
            button.Init();
            button.AssignEvent(OnTabButtonClicked);
        }

        horizontalScrollSnap.GoTo((int)startTab, animated: false);
        yield return null;
        SelectTab(startTab, isFirstLoaded: true);
        yield return null;
        scrollRect.Horizontal = false;
        isInited = true;
    }

    public bool InMainTab() => currentTab == TabType.HOME;

    /// <summary>A tab's page, if it is of that kind.</summary>
    public T? PageOf<T>(TabType tab)
        where T : PanelController => tabItems.GetValueOrDefault(tab) as T;

    public RankingPanelController? GetRankingPanel() => PageOf<RankingPanelController>(TabType.EVENT);

    /// <summary>Nothing in the game uses it at present.</summary>
    public HomePanelController? GetHomePanel() => PageOf<HomePanelController>(TabType.HOME);

    public ShopPanelController? GetShopPanel() => PageOf<ShopPanelController>(TabType.SHOP);

    public SeasonPassPanel? GetSeasonPassPanel() => PageOf<SeasonPassPanel>(TabType.MISSION);

    public TreasureHuntPanelController? GetTreasureHuntPanel() =>
        PageOf<TreasureHuntPanelController>(TabType.TREASURE_HUNT);

    public void SelectTab(TabType type, bool isFirstLoaded = false)
    {
        // currentTab is already the tab being entered here, so the waiting one is kept apart until
        // NotifyPages ends.
        if (isBusy)
        {
            nextTab = type;
            return;
        }

        if (!isFirstLoaded)
            AudioManager.PlaySound(DataAudioList.Instance.listAudioInUi.switchTab);
        (lastTab, currentTab) = (currentTab, type);
        if (type == TabType.EVENT)
            GetRankingPanel()?.CheckAndShowDungeonButton();
        if (type == TabType.SHOP)
            GetShopPanel()?.LoadOnce();
        horizontalScrollSnap.GoTo((int)type);
        // Both tabs need an entry in tabItems, as the indexer throws on a missing key. On first
        // load no page is left, so null is passed.
        StartRoutine(NotifyPages(isFirstLoaded ? null : tabItems[lastTab], tabItems[type]));
        ResizeButtons();
    }

    public void OnTabButtonClicked(TabType type)
    {
        // The newest press wins. Pressing the tab that is being entered, or a locked one, thus
        // also cancels a waiting request.
        nextTab = null;
        if (type == currentTab)
            return;

        if (IsUnlocked(type))
            SelectTab(type);
        else
            PopupManager.Instance.CreateToast(UnlockHint(type));
    }

    /// <summary>A swipe counts as a press of that page's button; if that is refused, the pages turn back.</summary>
    public void OnScreenChangedByDragging(int targetScreen)
    {
        if (tabItems.ContainsKey((TabType)targetScreen))
            OnTabButtonClicked((TabType)targetScreen);
        // After a refusal currentTab is unchanged and the pages turn back; after an accepted swipe
        // this repeats the same target. During a change it returns to the tab being entered, and
        // the swiped one waits.
        horizontalScrollSnap.GoTo((int)currentTab);
    }

    /// <summary>
    /// Shifts the highlighter by the normal tabs to its left: with five tabs of 180, an x of 0.5
    /// gives 0.5 * 180 * 4 = 360, which is two tabs.
    /// </summary>
    public void OnScrollRectValueChange(Vector2 position) =>
        tabHighlighter.AnchoredPosition = tabHighlighter.AnchoredPosition.SetX(
            position.X * NormalTabWidth * (tabButtons.Count - 1)
        );

    /// <summary>
    /// Lock displays change just when this runs, while a press reads IsUnlocked afresh.
    /// </summary>
    public void CheckUnlockTab()
    {
        foreach (var (tab, button) in tabButtons)
            button.SetUnlockTab(IsUnlocked(tab));
    }

    public override void PanelWillAppear()
    {
        base.PanelWillAppear();
        CurrentPage?.PanelWillAppear();
    }

    public override void PanelDidAppear()
    {
        base.PanelDidAppear();
        CurrentPage?.PanelDidAppear();
    }

    public override void PanelWillDisappear()
    {
        base.PanelWillDisappear();
        CurrentPage?.PanelWillDisappear();
    }

    public override void PanelDidDisappear()
    {
        base.PanelDidDisappear();
        CurrentPage?.PanelDidDisappear();
    }

    protected override void OnCreate()
    {
        horizontalScrollSnap.Speed = transitionSpeed;
        horizontalScrollSnap.DraggedToPage += OnScreenChangedByDragging;
        scrollRect.Scrolled += OnScrollRectValueChange;
    }

    private static bool IsUnlocked(TabType tab) =>
        tab switch
        {
            TabType.EVENT or TabType.MISSION => DataManager.Instance.CheckMissionUnlock(),
            TabType.TREASURE_HUNT => DataManager.Instance.treasureHuntData.isFeatureUnlocked(),
            _ => true,
        };

    /// <summary>
    /// Asked for locked tabs: SHOP and HOME are always unlocked, so the second hint serves EVENT
    /// and MISSION.
    /// </summary>
    private static string UnlockHint(TabType tab) =>
        tab == TabType.TREASURE_HUNT
            ? ModeLock.LevelHint(GameInformation.instance.treasureHuntUnlockLevel)
            : ModeLock.EndlessHint();

    private float ShareOf(TabbarButtonController button, TabType selected) =>
        button.tabType == selected ? HighlightShare : 1;

    private void ResizeButtons()
    {
        // Touches are held off for 0.3 s, but a change lasts at least 0.7 s; presses in between
        // end up in nextTab.
        preventTouchMask.SetActive(true);
        Tween.After(ResizeSeconds, () => preventTouchMask.SetActive(false)).For(preventTouchMask);
        foreach (var button in tabButtons.Values)
        {
            var rect = button.Node.Rect;
            button.SetTabState(button.tabType == currentTab ? TabBarButtonState.Highlighted : TabBarButtonState.Normal);
            Tween
                .To(() => rect.Grow, share => rect.Grow = share, ShareOf(button, currentTab), ResizeSeconds)
                .For(button);
        }
    }

    /// <param name="left">Null for the menu's first tab.</param>
    private IEnumerator NotifyPages(PanelController? left, PanelController entered)
    {
        isBusy = true;
        try
        {
            if (left == null)
                yield return Wait.Seconds(FirstLoadSeconds);
            yield return null;

            // A page that throws must not leave the bar stuck.
            Log.Guard(() => left?.PanelWillDisappear());
            // The leaving page gets this head start before the entering page is told to appear;
            // both did notices follow after ArrivingSeconds.
            yield return Wait.Seconds(LeavingSeconds);
            Log.Guard(entered.PanelWillAppear);
            yield return Wait.Seconds(ArrivingSeconds);
            Log.Guard(() => left?.PanelDidDisappear());
            Log.Guard(entered.PanelDidAppear);
            didMoveToTabEvent?.Invoke(currentTab);
        }
        finally
        {
            isBusy = false;
        }
        // isBusy is false by now, so the request can go through. It takes the lock check on the
        // way, and OnTabButtonClicked clears nextTab.
        if (nextTab is { } next)
            OnTabButtonClicked(next);
    }
}
