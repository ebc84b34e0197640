namespace Vortelin.Game;

/// <summary>The menu's shop tab: all sections in one list, under a bar of toggles that jump to them.</summary>
public sealed class ShopPanelController : PanelController, IFollowsEvents
{
    public enum ShopTabId
    {
        None = -1,
        Daily = 0,
        Gacha = 1,
        Decoration = 2,
        Diamond = 3,
        Gold = 4,
        ChapterPack = 5,
    }

    /// <summary>The list runs on under the toggles, so a jump stops this far short of its top.</summary>
    public const float JumpMargin = 100;

    private const float GrowSeconds = 0.15f;

    /// <summary>The section to scroll to at the next chance.</summary>
    public static ShopTabId TargetShopTab = ShopTabId.None;

    public required IReadOnlyList<ShopTabController> controllers;

    /// <summary>One for each of the <see cref="controllers"/>.</summary>
    public required IReadOnlyList<Toggle> toggles;
    public required ScrollView _scrollRectComponent;
    public required Node loadingAnimation;
    public required Node removeAdsNotice;

    private bool isFirstLoad = true;
    private bool isFirstTime = true;

    static ShopPanelController() => GameLoop.ResetOnShutdown(() => TargetShopTab = ShopTabId.None);

    public bool isRefreshing { get; private set; }

    public static void GoToTab(ShopTabId tabId) => TargetShopTab = tabId;

    /// <summary>Scrolls to <see cref="TargetShopTab"/>; before the sections are built, it is kept for later.</summary>
    public void GoToTab()
    {
        if (isFirstTime || controllers.FirstOrDefault(section => section.id == TargetShopTab) is not { } target)
            return;
        TargetShopTab = ShopTabId.None;
        if (target.Node.ActiveSelf)
            _scrollRectComponent.EnsureScrollVisible(target.Node, JumpMargin);
        MarkSectionInView();
    }

    public void GoToTabForce(ShopTabId target)
    {
        TargetShopTab = target;
        GoToTab();
    }

    /// <summary>Nothing in the game uses it at present.</summary>
    public void SwitchToTab(int tabIndex) => toggles[tabIndex].IsOn = true;

    public int getCurrentTabIndex() => toggles.Index().FirstOrDefault(entry => entry.Item.IsOn).Index;

    /// <summary>Nothing in the game uses it at present.</summary>
    public ShopTabController getCurrentTab() => controllers[getCurrentTabIndex()];

    /// <summary>Nothing in the game uses it at present: the shop's own tab has no badge.</summary>
    public int NumberOfRedNotice() => 0;

    /// <summary>Nothing in the game uses it at present.</summary>
    public int NumberOfGreenNotice() => controllers.Sum(section => section.NumberOfGreenNotice());

    public void OnClickButtonRemoveAdsInfo() =>
        PopupManager.Instance.CreatePopupMessage(
            Loc.Get("UI/purchaseWillRemoveAds"),
            Loc.Get("UI/RemoveAdsDetails"),
            Constant.kOk
        );

    /// <summary>A request while a refresh is running is dropped.</summary>
    public void RefreshList()
    {
        GameInformation.instance.shopInfo.SyncRemoteConfig();
        if (!isRefreshing)
            StartRoutine(RefreshSections());
    }

    public void OnEventsChanged()
    {
        if (isVisible)
            RefreshList();
    }

    /// <summary>
    /// Fills the shop at its first visit, as the pages begin to turn, so that it doesn't slide in empty. The tab bar
    /// keeps every page enabled, but this way the shop costs the menu's start nothing.
    /// </summary>
    public void LoadOnce()
    {
        if (isFirstLoad)
            LoadShopData();
    }

    public override void PanelWillAppear()
    {
        base.PanelWillAppear();
        if (!isRefreshing)
            GoToTab();
        if (isFirstLoad)
            LoadShopData();
        else
            RefreshList();
        foreach (var section in controllers)
            section.OnShowAgain();
    }

    public override void PanelWillDisappear()
    {
        base.PanelWillDisappear();
        UpdateBadges();
    }

    /// <summary>Marks the toggle of each section in which something waits.</summary>
    public static void UpdateBadges() =>
        MainMenuScreenController.Current?.tabBarPanelController.GetShopPanel()?.MarkToggles();

    protected override void OnCreate()
    {
        foreach (var (toggle, section) in toggles.Zip(controllers))
        {
            toggle.Changed += isOn => OnToggleValueChanged(section, isOn);
            toggle.Clicked += () => GoToTabForce(section.id);
        }
        _scrollRectComponent.Scrolled += _ => MarkSectionInView();
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        IAPManager.onPurchaseSuccess += OnPurchaseSuccess;
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        IAPManager.onPurchaseSuccess -= OnPurchaseSuccess;
    }

    /// <summary>A purchase ends the ads, and may have been the last thing that a section had to sell.</summary>
    private void OnPurchaseSuccess(string? productId)
    {
        if (isFirstTime)
            return;
        removeAdsNotice.SetActive(AdsMediation.SellsSilence);
        foreach (var (toggle, section) in toggles.Zip(controllers))
            toggle.Node.SetActive(section.Node.ActiveSelf);
    }

    private void MarkToggles()
    {
        foreach (var (toggle, section) in toggles.Zip(controllers))
            ShopCounter.SetBadge(toggle, section.NumberOfGreenNotice() > 0);
    }

    private void OnToggleValueChanged(ShopTabController section, bool isOn)
    {
        if (isOn)
            RefreshList();
        else
            section.OnHide();
    }

    private void LoadShopData()
    {
        isFirstLoad = false;
        loadingAnimation.SetActive(true);
        WebserviceHelper.Instance.GetShopData(
            (isLoaded, _, reply) =>
            {
                loadingAnimation.SetActive(false);
                if (!isLoaded)
                    return;
                DataManager.Instance.shopData = reply.shopData;
                RefreshList();
            }
        );
    }

    private IEnumerator RefreshSections()
    {
        isRefreshing = true;
        try
        {
            foreach (var (toggle, section) in toggles.Zip(controllers))
            {
                yield return Refresh(section);
                // A section with nothing to sell switches itself off.
                toggle.Node.SetActive(section.Node.ActiveSelf);
            }
            // A jump would miss a section that is still growing.
            if (isFirstTime)
                yield return Wait.Seconds(GrowSeconds + Time.Delta);
        }
        finally
        {
            isFirstTime = isRefreshing = false;
        }
        removeAdsNotice.SetActive(AdsMediation.SellsSilence);
        MarkToggles();
        yield return null;
        GoToTab();
    }

    private IEnumerator Refresh(ShopTabController section)
    {
        var growsIn = isFirstTime && section != controllers[0];
        if (growsIn)
            section.Node.Scale = Vector2.Zero;
        section.Node.SetActive(true);
        yield return section.RefreshList();
        section.InitCountdownData();
        section.onFreeStatusChanged = UpdateBadges;
        if (growsIn)
            section.Node.TweenScale(1, GrowSeconds).Eased(Ease.InOutQuad);
    }

    /// <summary>Lights the toggle of the section at the top of the view.</summary>
    private void MarkSectionInView()
    {
        var content = _scrollRectComponent.Content;
        var line = content.Area.Top - _scrollRectComponent.Offset.Y - 2 * JumpMargin;
        var passed = controllers
            .Index()
            .LastOrDefault(entry => entry.Item.Node.ActiveSelf && entry.Item.Node.Rect.AreaIn(content).Top >= line);
        toggles[passed.Index].SetSilently(true);
    }
}
