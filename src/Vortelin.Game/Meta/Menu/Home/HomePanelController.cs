/*
 * Runs the home tab: it decides which feature buttons are visible, keeps the island's creatures
 * current and reacts to changes of day, month and events. Initialize does the one-time wiring and
 * subscribes to the clock and the event system; OnDestroy undoes those subscriptions. After that,
 * PanelWillAppear refreshes whatever may have changed while another tab was open, and the
 * CheckAndShow methods can be called again by themselves when their data changes. The server's
 * answer in homeScreenResponse is shared with the hub, which reads and changes it as well. While a
 * battle screen or a result covers the menu, HideScreenElements and ShowScreenElement take the
 * panel's contents away and bring them back.
 */
namespace Vortelin.Game;

/// <summary>The home tab: the player's mount and pets, the way into battle, and the buttons of the features.</summary>
public sealed partial class HomePanelController : PanelController, INoticeCounts, IFollowsEvents
{
    private const float ColumnSlide = 180;
    private const float SlideSeconds = 0.3f;

    /// <summary>The player has looked into the piggy bank since it was last full.</summary>
    public static bool HAS_READ_PIGGY_BANK;

    /// <summary>
    /// Set in OnCreate and read from outside through Instance, which passes it through OrNull;
    /// callers must therefore expect null.
    /// </summary>
    private static HomePanelController? current;

    public required Node content;
    public required Node threeRock;
    public required UiRect leftButtons;
    public required UiRect rightButtons;
    public required Button btnShow;
    public required HomePanelHiddenButtonController panelHiddenButtonController;
    public required MonsterFarmController monsterFarmController;
    public required BattleButtonController btnStoryMode;
    public required BattleButtonController btnArcade;
    public required BattleButtonController btnTrials;
    public required Button btnMount;
    public required Button btnPet;
    public required Button btnMails;
    public required Button btnLuckyWheel;
    public required Button btnSetting;
    public required Button btnLoginReward;
    public required Button btnSpecialOffer;
    public required Button btnEvent;
    public required Button btnNotice;
    public required Button btnAchievement;
    public required Button btnPiggyBank;
    public required LoopAnimation piggyBankLoopAnim;

    /// <summary>
    /// Starts as an empty answer rather than null, so that counts and offers can be read before the
    /// server's data is there.
    /// </summary>
    public WSHomeScreenResponse homeScreenResponse = new();

    /// <summary>True until the panel has first come into view.</summary>
    public bool isFirstInit = true;

    /// <summary>
    /// Follows the side menu: set when it opens and cleared by its onBack. Both places change it
    /// before they recalculate the badge.
    /// </summary>
    private bool isHiddenMenuShowed;

    /// <summary>
    /// Static fields outlive the panel, so they are put back on shutdown; otherwise a later run in
    /// the same process would start with an old panel and an old read mark.
    /// </summary>
    static HomePanelController() => GameLoop.ResetOnShutdown(() => (HAS_READ_PIGGY_BANK, current) = (false, null));

    /// <summary>Null outside the menu.</summary>
    public static HomePanelController? Instance => current.OrNull();

    /// <summary>
    /// The unlocking stage itself counts: with a threshold of 10, map 9 is too early and map 10 is
    /// enough.
    /// </summary>
    internal static bool IsPiggyBankUnlocked => Data.storyModeData.currentMap >= Info.piggyBankIconUnlockStage;

    private static MainMenuScreenController Hub => MainMenuScreenController.instance;

    private static DataManager Data => DataManager.Instance;

    private static PlayerData Player => Data.playerData;

    private static GameInformation Info => GameInformation.instance;

    private static DateTime Now => DateTimeHelper.Instance.GetTimeNow();

    /// <summary>Wires the panel, once the home data has been asked for.</summary>
    public void Initialize()
    {
        btnWatchADS.Initialize();
        btnWatchADS.AssignEvent(OnClickBuyCoin, ShowConfirmWatchAds);
        btnSoulsADS.Initialize();
        btnSoulsADS.AssignEvent(OnBuySoulClick, ShowConfirmWatchSoulAds);
        UpdateEggImgBtn();
        // The button gets the method, not its result, so each call works out the place from the
        // story's state at that moment.
        btnStoryMode.findOtherPlace = PlaceBehindStoryButton;
        btnStoryMode.SetStageFirst(Data.storyModeData.GetCurrentLevel());
        CheckAndShowDungeonButton();
        RefreshDataHome();
        OnEndPiggyBank();

        // Each subscription here has its counterpart in OnDestroy. Running Initialize twice would
        // add the clock's handlers twice, while OnDestroy takes off just one of each.
        DateTimeHelper.Instance.OnClockToNewDay += ShowWhatIsReady;
        DateTimeHelper.Instance.OnChangeToNewDay += DateTimeChangeToNewDay;
        DateTimeHelper.Instance.OnChangeToNewMonth += DateTimeChangeToNewMonth;
        EventSystemServiceStatic.AddListener(this, EventNames.EndPiggyBank, OnEndPiggyBank);
        EventSystemServiceStatic.AddListener(this, EventNames.PiggyBankRefresh, CheckAndShowPiggyBankButton);
    }

    public override void PanelWillAppear()
    {
        base.PanelWillAppear();
        // Hatch times are brought up to date before the badge is calculated, so that the badge
        // does not rest on old ones.
        Data.inventoryData.eggStoreData.ReCalculateHatchTime();
        CalculateNotificationBadge();
        ShowMonsters();
        CheckAndShowSpecialOfferButton();
        CheckAndShowPiggyBankButton();
        CheckAndShowEventButton();
        CheckAndShowNoticeButton();
        Hub.SetPerksData();
        // Cleared last, so that on the first appearance the steps above still find it true.
        isFirstInit = false;
    }

    public override void PanelWillDisappear()
    {
        SLog.Log("Home PanelWillDisappear");
        base.PanelWillDisappear();
        CloseHiddenMenu();
    }

    public void ShowMonsters() => monsterFarmController.Refresh();

    public void RefresheDataPet() => ShowMonsters();

    /// <summary>
    /// Goes together with ShowScreenElement: whoever hides the elements and the bottom bar must see
    /// to it that they come back, as the hub does in the battle screen's onBack.
    /// </summary>
    public void HideScreenElements()
    {
        SetElementsShown(false);
        Hub.HideBottombar();
    }

    public void ShowScreenElement()
    {
        Hub.ShowBottombar();
        SetElementsShown(true);
        btnStoryMode.updateStageLevel();
    }

    public void CheckAndShowSpecialOfferButton()
    {
        var isEnabled = Data.IsSpecialOfferEnabled();
        if (!isEnabled)
            SLog.Log($"[Special Offer] Disabled - Stage < {Info.specialOfferUnlockLevel}");
        // Both are needed: the feature must be unlocked and at least one offer must still be
        // running. With the feature open and no offers, the button stays hidden.
        btnSpecialOffer.Node.SetActive(isEnabled && RunningOffers().Any());
    }

    public void CheckAndShowPiggyBankButton()
    {
        if (!IsPiggyBankUnlocked)
            SLog.LogError($"[Piggy bank] skip show button, not reached stage: {Info.piggyBankIconUnlockStage}");
        // The pattern also fails when there is no event data, so the button is hidden then instead
        // of the call failing.
        btnPiggyBank.Node.SetActive(IsPiggyBankUnlocked && Data.metaEvent_20_Data is { IsInForce: true });
    }

    public void CheckAndShowEventButton() => btnEvent.Node.SetActive(Data.listGlobalEventData is { Count: > 0 });

    public void CheckAndShowNoticeButton() => btnNotice.Node.SetActive(Data.hasNewVersion);

    public void CheckAndShowDungeonButton() => btnStoryMode.SetTabState(BattleButtonController.State.Highlighted);

    public void CheckActiveStarterPackButton() => Hub.CheckActiveShortcutButtons(FeatureKeys.StarterPack);

    /// <summary>The piggy bank wiggles for as long as it has levels left.</summary>
    public void OnEndPiggyBank()
    {
        // With four levels configured, index 3 still wiggles and index 4 does not. Without event
        // data the count is null, which makes the comparison false and stops the animation.
        var hasLevelsLeft = Player.piggyLevelIndex < Data.metaEvent_20_Data?.listConfigs.Count;
        piggyBankLoopAnim.Enabled = hasLevelsLeft;
        // The loop is also stopped by force, not only disabled, once no levels are left.
        if (!hasLevelsLeft)
            piggyBankLoopAnim.ForceStop();
    }

    public void OnEventsChanged()
    {
        // The piggy bank depends on event data twice, for its button and for its wiggle, so both
        // are refreshed along with the event button.
        CheckAndShowEventButton();
        CheckAndShowPiggyBankButton();
        OnEndPiggyBank();
    }

    public void OnShowHiddenMenuClicked()
    {
        isHiddenMenuShowed = true;
        panelHiddenButtonController.Show();
        CalculateNotificationBadge();
        // Keeps the flag and the badge right however the menu is closed through its back action,
        // including when CloseHiddenMenu does it for another screen.
        panelHiddenButtonController.onBack = () =>
        {
            isHiddenMenuShowed = false;
            CalculateNotificationBadge();
        };
    }

    public void DateTimeChangeToNewDay() => NewDateArrived();

    /// <summary>Shows the new day on whatever is open.</summary>
    public void NewDateArrived()
    {
        // New offers are generated before the event goes out and the button is checked, so that
        // listeners and button meet the new day's offers.
        Data.specialOfferPackData.GenerateSpecialOffer();
        EventSystemServiceStatic.DispatchAll(EventNames.SpecialOfferEnded);
        CheckAndShowSpecialOfferButton();
        Hub.UpdateMailHomePanelData();
        // A screen that FindScreen does not find is passed over; only one that exists is told
        // about the new day.
        Hub.FindScreen<DailyLoginRewardController>(UIKeys.DailyLogin)?.OnNewDay();
        Hub.RefreshLuckyWheel();
        Hub.FindScreen<UIAchievement_Controller>(UIKeys.Achievement)?.OnNewDay();
        // Midnight can bring gold, levels and mails.
        Hub.UpdateCashValue();
        // The season pass is redrawn only if its tab is the current one.
        if (Hub.tabBarPanelController.currentTab == TabType.MISSION)
            Hub.seasonPassPanel?.RefreshUI();
    }

    public void DateTimeChangeToNewMonth() => NewDateArrived();

    protected override void OnCreate()
    {
        current = this;
        monsterFarmController.callbackOnClickButtonMount = OnButtonBrivelsClicked;
        monsterFarmController.callbackOnClickButtonPet = OnButtonPetsClicked;
    }

    protected override void OnDestroy()
    {
        // The clock may already be gone when the panel is destroyed. Current is tested for null
        // here, and without a clock there is nothing to unsubscribe from.
        if (DateTimeHelper.Current is { } clock)
        {
            clock.OnClockToNewDay -= ShowWhatIsReady;
            clock.OnChangeToNewDay -= DateTimeChangeToNewDay;
            clock.OnChangeToNewMonth -= DateTimeChangeToNewMonth;
        }
        EventSystemServiceStatic.RemoveListener(this, EventNames.EndPiggyBank, OnEndPiggyBank);
        EventSystemServiceStatic.RemoveListener(this, EventNames.PiggyBankRefresh, CheckAndShowPiggyBankButton);
    }

    private IEnumerable<WSSpecialOfferPack> RunningOffers() =>
        homeScreenResponse.specialOffers?.Where(offer => offer.IsRunning) ?? [];

    /// <summary>
    /// The middle vanishes or returns at once, while the columns travel for 0.3 seconds: hidden,
    /// the left one ends at X = -180 and the right one at X = 180; shown, both end at 0. Only X
    /// changes, since Y is copied from the current position.
    /// </summary>
    private void SetElementsShown(bool areShown)
    {
        content.SetActive(areShown);
        threeRock.SetActive(areShown);
        Slide(leftButtons, areShown ? 0 : -ColumnSlide);
        Slide(rightButtons, areShown ? 0 : ColumnSlide);

        static void Slide(UiRect column, float x) =>
            column.TweenAnchored(column.AnchoredPosition with { X = x }, SlideSeconds);
    }

    private void CloseHiddenMenu()
    {
        // Does nothing while the menu is closed, so callers need not check. An open menu is closed
        // the way its own back button does it.
        if (panelHiddenButtonController.isShowing)
            panelHiddenButtonController.OnClickButtonBack();
    }
}
