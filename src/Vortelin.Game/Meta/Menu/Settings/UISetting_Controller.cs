/*
 * Shows the options and account, and redraws all of it in Refresh, which runs on each Show and
 * after a login. The name and story book screens are opened through the hub by key, while credits,
 * account deletion and languages are panels that this screen holds and shows directly. Choices are
 * written to DataManager as they are made and saved when the screen closes. Store answers arrive
 * through static events, heard only while the screen is enabled.
 */
namespace Vortelin.Game;

/// <summary>The settings screen: the options, the account, and the ways to the smaller screens, which open over it.</summary>
public sealed partial class UISetting_Controller : StackedScreen
{
    /// <summary>
    /// Shared by the button's state and the refusal text, so the level named is the level required.
    /// </summary>
    private const int StoryBookLevel = 2;

    public required PanelSettingInGameController configurationController;
    public required Button btnStorybook;
    public required Label txtId;
    public required BackKeyPanel creditsController;
    public required UIDeleteAccountController deleteAccountController;
    public required ITemplate<UILanguageController> languageTemplate;

    /// <summary>
    /// Created from its template on first use and then kept, so later openings show the same panel.
    /// </summary>
    private UILanguageController _languageController => field ??= languageTemplate.Create();

    public static void OnClickButtonChangeName() => Hub.TriggerShowUI(UIKeys.ChangeName);

    public static void OnButtonStoryClicked() => Hub.TriggerShowUI(UIKeys.StoryBook);

    public static void OnStoryRefused() =>
        PopupManager.Toast("TreasureHunt/Feature will unlock at level", StoryBookLevel);

    public static void OnClickButtonCopyIDToClipboard()
    {
        Services.Device.CopyToClipboard(Player.userId);
        PopupManager.Toast("Setting/IdCopied");
    }

    public static void OnClickButtonReview()
    {
        // A player who goes to the store from here is not to be reminded again; OnClosed saves the
        // flag.
        Data.remindRatingData.remindAgain = false;
        Services.Device.OpenUrl(Constant.LINK_RATE_APP);
    }

    public static void OnClickButtonRefreshIAP() =>
        IAPManager.Instance.InitializePurchasing(silentInit: false, isRefreshFromSetting: true);

    public void OnClickButtonCredits() => creditsController.Show();

    public void OnClickButtonDeleteAccount() => deleteAccountController.Show();

    public void OnClickButtonLanguages()
    {
        SLog.Log("[DEBUG] Show lagugage");
        _languageController.Show(OnLanguageChosen);
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        // The events are static and outlive the screen, so OnDisable must remove these same
        // handlers; otherwise enabling it again would show each toast twice.
        IAPManager.onPurchaseSuccess += OnStoreAnswered;
        IAPManager.onPurchaseFailed += OnStoreUnreachable;
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        IAPManager.onPurchaseSuccess -= OnStoreAnswered;
        IAPManager.onPurchaseFailed -= OnStoreUnreachable;
    }

    /// <summary>
    /// Sent once per opening, not on a mere refresh; OnClosed sends the matching SettingClose.
    /// </summary>
    protected override void OnOpened() => EventSystemServiceStatic.DispatchAll(EventNames.SettingOpen);

    protected override void Refresh()
    {
        configurationController.Refresh();
        btnStorybook.Interactable = Player.level >= StoryBookLevel;
        txtId.Text = $"Id: {Player.userId}";
        RefreshAccount();
        RefreshSaveGame();
    }

    protected override void OnClosed()
    {
        // This also saves what the switches and the review button changed, as they do not save by
        // themselves.
        DataManager.Save();
        EventSystemServiceStatic.DispatchAll(EventNames.SettingClose);
        base.OnClosed();
    }

    private static void OnStoreAnswered(string? productId) => PopupManager.Toast("Setting/Restored");

    private static void OnStoreUnreachable(PurchaseFailureDescription failure) =>
        PopupManager.Toast("Error/CantConnectToAppStore");

    private static void OnLanguageChosen(string code)
    {
        // The choice is logged at once but takes effect only when the player confirms the message.
        ApplicationManager.instance.LogEvent("change_language_setting", new() { ["language_code"] = code });
        PopupManager.Instance.CreatePopupMessage(
            Loc.Get("Setting/LanguageChanged"),
            Loc.Get("Setting/RestartNotice"),
            Constant.kOk,
            () =>
            {
                // The language is picked before the main menu is loaded again, so that its texts
                // are built in the new one.
                LanguageChoice.Pick(code);
                Data.mainMenuDefaultScreen = MainMenuDefaultScene.None;
                SceneLoader.Instance.LoadLevel(SceneNames.MainMenu);
            }
        );
    }
}
