/*
 * Drives the login scene down one of two paths. A first launch waits for the game and for open
 * popups to go, then logs the first open and signs in as a guest behind the cover. Later launches
 * arrange the controls at once and register the back key, and the version check reveals the
 * buttons after the title. Visibility follows the stored login preferences, so RefreshUI has to
 * run again when those or the language change.
 */
namespace Vortelin.Game;

/// <summary>The flow of the login scene: the version check, the sign-in and the way into the game.</summary>
public sealed partial class LoginManager : Component
{
    public const string os = "android";

    private const string QuitEntry = "LoginManager_ShowQuit";
    private const string FirstOpenKey = "first_open_vortelin";
    private const float MaskFadeDelay = 0.3f;
    private const float MaskFadeDuration = 0.4f;

    /// <summary>Shown on the cover while the very first launch signs in by itself.</summary>
    public required Node panelLogo;
    public required LoginPanel loginPanel;
    public required Image loginButtonMask;
    public required Node tapToPlay;
    public required Node loginButtons;
    public required Node btnLinkAccount;
    public required Node btnLoginGooglePlay;
    public required Node btnLoginGameCenter;
    public required Label txtLanguage;
    public required ITemplate<UILanguageController> languageTemplate;

    public static string version => GameConstant.Version;

    /// <summary>Until the save is loaded and the scene change that led here is over.</summary>
    public static Wait WaitUntilGameIsReady => Wait.Until(() => IsGameReady);

    /// <summary>
    /// A missing application manager fails the pattern and counts as not ready, so waiting can
    /// begin before it exists.
    /// </summary>
    private static bool IsGameReady => ApplicationManager.Current is { isInited: true } && !SceneLoader.isLoading;

    private static LoadingCanvas myLoadingCanvas => LoadingCanvas.Instance;

    /// <summary>
    /// Created from the template on first use and then reused, so showing and hiding act on the
    /// same picker.
    /// </summary>
    private UILanguageController languageController => field ??= languageTemplate.Create();

    /// <summary>The code of the device's language.</summary>
    public static string GetSystemLanguageCode() => LanguageCodes.Of(Services.Device.SystemLanguage);

    /// <summary>
    /// The signed-in flag chooses between tapToPlay and the login buttons with their mask. A
    /// signed-in guest gets tapToPlay and btnLinkAccount; a signed-in Facebook player gets
    /// tapToPlay without the link button.
    /// </summary>
    public void RefreshUI()
    {
        txtLanguage.Text = GameInformation.instance.flagInfo.GetFlagForLanguageCode(Loc.Language).languageName;
        tapToPlay.SetActive(LoginPreferences.IsSignedIn);
        loginButtons.SetActive(!LoginPreferences.IsSignedIn);
        loginButtonMask.Node.SetActive(!LoginPreferences.IsSignedIn);
        btnLinkAccount.SetActive(LoginPreferences.IsSignedIn && LoginPreferences.Type == LoginType.Guest);
        btnLoginGameCenter.SetActive(false);
        btnLoginGooglePlay.SetActive(true);
    }

    public void OnButtonLanguageClicked() => languageController.Show(ChangeLanguage);

    public void OnClickButtonPrivacyPolicy() => Services.Device.OpenUrl(Services.Settings.PrivacyPolicyAddress);

    public void ShowQuit() => QuitDialog.Show(ApplicationManager.instance.CustomQuit);

    /// <summary>Reports the first start on this device, with the install referrer if there is one.</summary>
    public void LogFirstOpen()
    {
        if (Preferences.GetInt(FirstOpenKey) != 0)
            return;
        // Stored before the event is sent, so an exception while logging can't make the first open
        // count twice.
        Preferences.SetInt(FirstOpenKey, 1);
        var referrer = InstallReferrerReceiverBridge.getReferrerString();
        ApplicationManager.instance.LogEvent(
            FirstOpenKey,
            referrer == "" ? null : InstallReferrer.ToParameters(referrer)
        );
    }

    protected override void OnStart()
    {
        if (LoginPreferences.IsFirstLaunch)
        {
            StartRoutine(
                Scheduler.Delay(
                    // Leaving the scene closes whatever message the start has brought.
                    Wait.Until(() => IsGameReady && PopupManager.Instance.popupsActive.Count == 0),
                    () =>
                    {
                        // Must come before the sign-in, which clears the referrer once it has
                        // reported it; LogFirstOpen only reads it.
                        LogFirstOpen();
                        OnButtonPlayAsGuestClicked();
                    }
                )
            );
            return;
        }
        LogFirstOpen();
        panelLogo.SetActive(false);
        RefreshUI();
        PressBackKeyController.instance.RegisterCallback(QuitEntry, ShowQuit);
    }

    /// <summary>
    /// Current is null-checked because the back-key controller may already be gone when the scene
    /// is torn down.
    /// </summary>
    protected override void OnDestroy() => PressBackKeyController.Current?.RemoveCallback(QuitEntry);

    private void ShowButtons()
    {
        loginPanel.StartShowButtons();
        // The mask starts 0.3 s after the buttons begin to grow and ends at 0.7 s, shortly after
        // their 0.4 s growth.
        loginButtonMask.TweenAlpha(1, MaskFadeDuration).Delayed(MaskFadeDelay);
    }

    private void ChangeLanguage(string code)
    {
        // The choice comes first because RefreshUI reads the language name through Loc.Language.
        LanguageChoice.Pick(code);
        languageController.Hide();
        RefreshUI();
        ApplicationManager.instance.LogEvent("change_language_home", new() { ["language_code"] = code });
    }
}
