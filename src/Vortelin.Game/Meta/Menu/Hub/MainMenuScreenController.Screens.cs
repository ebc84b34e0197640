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
        if (MenuContent.RuleOf(key).CoversHub)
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
        if (GetStarterPackData(StarterPackType.UpgradePack_8) is { } data)
            TriggerShowUI(UIKeys.StarterPack, data);
    }

    private static Node CreateScreen(string key) =>
        AdBannerResizer.Fit(MiniLoading.Build(() => MenuContent.ScreenTemplate(key).CreateNode()));

    private void Open(string key, Action<string>? hideAct, IControllerData? given, int order)
    {
        var data = CanOpen(key) ? MenuContent.Prepare(key, this, given) : null;
        if (data != null)
            (data.UIKey, data.onHideComplete, data.UIOrderLayer) = (key, hideAct, order);
        if (data == null || !MenuContent.Open(key, this, data))
            hideAct?.Invoke(key);
    }

    /// <summary>Every way to a screen leads through here, so this is where one that is still locked says so.</summary>
    private static bool CanOpen(string key)
    {
        if (!MenuContent.HasScreen(key))
        {
            Log.Missing("screen", key);
            return false;
        }
        if (ModeLock.MessageForScreen(key) is not { } message)
            return true;
        PopupManager.Instance.CreateToast(message);
        return false;
    }
}
