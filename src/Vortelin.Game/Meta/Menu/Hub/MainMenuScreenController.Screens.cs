namespace Vortelin.Game;

// Showing a screen by its key, and what each is opened with.
public sealed partial class MainMenuScreenController
{
    private readonly Dictionary<string, Node> screens = [];

    public GuiEggPanel? GuiEggPanel => FindScreen<GuiEggPanel>(UIKeys.EggPanel);

    /// <summary>The screen of a key, created now if it has not been used yet.</summary>
    public T GetScreen<T>(string key)
        where T : Component => FindScreen<T>(key) ?? (screens[key] = CreateScreen(key)).Require<T>();

    /// <summary>The screen of a key, if it has been used.</summary>
    public T? FindScreen<T>(string key)
        where T : Component => screens.GetValueOrDefault(key).OrNull()?.Get<T>();

    /// <summary>Shows a screen without touching the stack. One that can't be shown reports its hiding at once.</summary>
    public void ShowUI(string key, Action<string>? hideAct, IControllerData? controllerData = null)
    {
        _onShowUI?.Invoke(key);
        // Before the screen shows, since it may open another over itself.
        PlaceTopBar(key);
        if (ScreenRule.Of(key).CoversHub)
            WillShowPopUp();
        Open(key, hideAct, controllerData, CanvasUILayerOrder);
    }

    /// <summary>Covers the tabs with a screen that is no part of the stack, until it closes.</summary>
    public void ShowOverTabs(string key)
    {
        WillShowPopUp();
        Open(key, _ => DidHidePopUp(), null, CanvasUILayerOrder);
    }

    public void ShowRoadGift() => TriggerShowUI(UIKeys.EventGiftedRoad);

    public void ShowFortuneTokenPopup() => TriggerShowUI(UIKeys.BuyFortuneToken);

    public void ShowEventGiftedRoadPackPopup() => TriggerShowUI(UIKeys.EventGiftedRoadPack);

    public void OnButtonVipClicked() => TriggerShowUI(UIKeys.VipPanel);

    /// <summary>Offers the pack for an eighth mount on the starter pack's screen.</summary>
    public void ShowGuiUpgradePack()
    {
        if (Info.GetStarterPackConfig(StarterPackType.UpgradePack_8) is { } config)
            TriggerShowUI(UIKeys.StarterPack, GetStarterPackData(config));
    }

    private static Node CreateScreen(string key) =>
        AdBannerResizer.Fit(MiniLoading.Build(() => MenuContent.ScreenTemplate(key).CreateNode()));

    private void Open(string key, Action<string>? hideAct, IControllerData? given, int order)
    {
        var data = CanOpen(key) ? Prepare(key, given) : null;
        if (data != null)
            (data.UIKey, data.onHideComplete, data.UIOrderLayer) = (key, hideAct, order);
        if (data == null || !MenuContent.Open(key, this, data))
            hideAct?.Invoke(key);
    }

    /// <summary>Every way to a screen leads through here, so this is where one that is still locked says so.</summary>
    private static bool CanOpen(string key)
    {
        if (!MenuContent.HasScreen(key))
            return false;
        if (ModeLock.MessageForScreen(key) is not { } message)
            return true;
        PopupManager.Instance.CreateToast(message);
        return false;
    }

    /// <summary>Does the hub's own share of opening a screen, and gives the record that the screen takes.</summary>
    private BaseUIData? Prepare(string key, IControllerData? given) =>
        key switch
        {
            UIKeys.AdsInterstitial => CopyOf<GuiAdsNotifyData>(given),
            UIKeys.Battle => CopyOf<BattleUIData>(given),
            UIKeys.BossRaidPanel => PrepareMode<BossRaidUIData>(given),
            UIKeys.ChangeName => CopyOf<ChangeNameUIData>(given),
            UIKeys.ChapterPack => PrepareChapterPack(given),
            UIKeys.EggDetail => CopyOf<EggDetailUIData>(given),
            UIKeys.EggPanel => CopyOf<EggPanelUIData>(given),
            UIKeys.FeatureUnlock => CopyOf<FeatureUnlockUIData>(given),
            UIKeys.GameplayResult => PrepareResult(),
            UIKeys.LeaderboardLeague => PrepareMode<LeagueLeaderboardUIData>(given),
            UIKeys.LevelUp => CopyOf<LevelUpUIData>(given),
            UIKeys.Mailbox => CopyOf<MailboxUIData>(given),
            UIKeys.MonthlyPack => PrepareMonthlyPack(given),
            UIKeys.MountDetail => PrepareMountDetail(given),
            UIKeys.PetDetail => CopyOf<PetDetailUIData>(given),
            UIKeys.PetList => PreparePetList(given),
            UIKeys.RankUp => CopyOf<RankUpUIData>(given),
            UIKeys.SpecialOffer => new SpecialOfferUIData
            {
                specialOffers = homePanel.homeScreenResponse.specialOffers,
            },
            UIKeys.StarterPack when given is GuiStarterPackData => CopyOf<GuiStarterPackData>(given),
            UIKeys.StarterPack => GetStarterPackData(Info.GetStarterPackConfig(StarterPackType.StarterPack)),
            UIKeys.StoryBook => CopyOf<StoryBookUIData>(given),
            UIKeys.TowerTrialPanel => PrepareMode<TowerOfTrialsUIData>(given),
            UIKeys.VipPanel => PrepareVipPanel(),
            UIKeys.Vudidodu => CopyOf<VudidoduUIData>(given),
            _ => CopyOf<BaseUIData>(given),
        };

    /// <summary>The stack keeps the caller's record for showing the screen again, so the screen gets a copy.</summary>
    private static T CopyOf<T>(IControllerData? given)
        where T : BaseUIData, new() => given is T record ? (T)record.Copy() : new T();

    private T PrepareMode<T>(IControllerData? given)
        where T : GameplayModeUIData, new()
    {
        var data = CopyOf<T>(given);
        if (!string.IsNullOrEmpty(data.source))
            ModeSource.Current = data.source;
        data.OnPlayGameWhenFullPet = () => TriggerShowUI(UIKeys.PetList);
        data.OnPlayGameWhenFullEquipment = ShowEquipment;
        return data;
    }

    private static MountDetailUIData PrepareMountDetail(IControllerData? given)
    {
        var data = CopyOf<MountDetailUIData>(given);
        data.CurrentMountDetail ??= Data.mountData.currentMountDetail;
        return data;
    }

    private PetListUIData PreparePetList(IControllerData? given)
    {
        var data = CopyOf<PetListUIData>(given);
        data.newCallbackOnClose ??= homePanel.ShowMonsters;
        return data;
    }

    private BaseUIData PrepareVipPanel()
    {
        fakeVipRedIndicator = false;
        return new BaseUIData();
    }
}
