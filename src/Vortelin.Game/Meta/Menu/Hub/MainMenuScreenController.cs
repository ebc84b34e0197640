namespace Vortelin.Game;

/// <summary>The hub of the menu: it owns the tabs and the top bar, and opens every other screen over them.</summary>
public sealed partial class MainMenuScreenController : PanelController, ISceneRoot
{
    private const float BottomBarHiddenY = -200;
    private const float BottomBarSeconds = 0.3f;

    public static bool isFirstLoad = true;

    /// <summary>The piggy bank has just become full, and wants to be offered.</summary>
    public static bool WILL_SHOW_PIGGY_UI;

    /// <summary>Keeps offers from opening by themselves; see <see cref="MenuCheats"/>.</summary>
    internal static bool holdsBackOffers;

    private static MainMenuScreenController? current;

    public required TabbarPanelController tabBarPanelController;
    public required HomePanelController homePanel;
    public required TopBarController topBarController;
    public required Canvas uiTopCanvas;
    public required NoticeBadgeManager noticeBadgeManager;
    public required LevelBarController levelBar;
    public required Node lockInteractionMask;
    public required ITemplate<PanelEggOpener> eggOpenerTemplate;

    private bool _isShowPopup;
    private PanelEggOpener? _eggOpener;

    static MainMenuScreenController() =>
        GameLoop.ResetOnShutdown(() =>
            (isFirstLoad, WILL_SHOW_PIGGY_UI, holdsBackOffers, current) = (true, false, false, null)
        );

    /// <summary>The hub of the loaded menu, for the menu's own screens.</summary>
    public static MainMenuScreenController instance =>
        Current ?? throw new InvalidOperationException("The menu is not loaded.");

    /// <summary>The hub, or null outside the menu.</summary>
    public static MainMenuScreenController? Current => current.OrNull();

    public PanelEggOpener eggOpener => _eggOpener ??= eggOpenerTemplate.Create();

    public SeasonPassPanel? seasonPassPanel => tabBarPanelController.GetSeasonPassPanel();

    public LevelBattlePassBarController? levelBattleBassBar => seasonPassPanel?.horizontalProgressBar;

    private static DataManager Data => DataManager.Instance;

    private static PlayerData Player => Data.playerData;

    private static GameInformation Info => GameInformation.instance;

    private static DateTime Now => DateTimeHelper.Instance.GetTimeNow();

    public override void PanelDidAppear()
    {
        base.PanelDidAppear();
        CalculateNotificationBadge();
    }

    /// <summary>Tells the tabs that a screen covers them, unless one does already.</summary>
    public void WillShowPopUp()
    {
        if (_isShowPopup)
            return;
        _isShowPopup = true;
        PanelWillDisappear();
        PanelDidDisappear();
    }

    public void DidHidePopUp()
    {
        if (!_isShowPopup)
            return;
        _isShowPopup = false;
        homePanel.ShowMonsters();
        PanelWillAppear();
        PanelDidAppear();
    }

    public void ShowQuit() => QuitDialog.Show(ApplicationManager.instance.CustomQuit);

    public void RegisterShowQuit() =>
        PressBackKeyController.instance.RegisterCallback(PressBackKeyController.HomeEntry, ShowQuit);

    /// <summary>Forgets the player, who starts over at the title.</summary>
    public void ResetData()
    {
        Preferences.Clear();
        DataManager.ResetToDefault();
        ApplicationManager.ClearLoginInfo();
        ApplicationManager.instance.BackToSceneLogin();
    }

    /// <summary>
    /// Keeps every tap from the menu, for a screen that must not be disturbed.
    /// Nothing in the game uses it at present.
    /// </summary>
    public void LockInteraction() => lockInteractionMask.SetActive(true);

    /// <summary>Nothing in the game uses it at present.</summary>
    public void UnlockInteraction() => lockInteractionMask.SetActive(false);

    public void HideBottombar() => SlideBottomBar(BottomBarHiddenY);

    public void ShowBottombar() => SlideBottomBar(0);

    public void CheckUnlockTab() => tabBarPanelController.CheckUnlockTab();

    protected override void OnCreate()
    {
        current = this;
        ApplicationManager.instance.StartCountdownNewDay();
        ApplicationManager.instance.StartCountdownNewSeasonPass();
        RegisterShowQuit();
    }

    protected override void OnStart() => StartRoutine(DoActionOnStart());

    protected override void OnEnable()
    {
        AdsMediation.Instance.ShowBanner();
        AdsMediation.Instance.onRewardedVideoAdLoaded += CalculateNotificationBadge;
    }

    protected override void OnDisable()
    {
        if (AdsMediation.Current is not { } ads)
            return;
        ads.HideBanner();
        ads.onRewardedVideoAdLoaded -= CalculateNotificationBadge;
    }

    protected override void OnDestroy()
    {
        PressBackKeyController.Current?.ClearAllCallback();
    }

    private void SlideBottomBar(float y)
    {
        var bottomBar = tabBarPanelController.bottomBar;
        bottomBar.TweenAnchored(bottomBar.AnchoredPosition with { Y = y }, BottomBarSeconds);
    }
}
