namespace Vortelin.Game;

// The sign-in itself, and what its reply does to the save.
public sealed partial class LoginManager
{
    private static DataManager Data => DataManager.Instance;

    /// <summary>Signs in without the overlay and without leaving the scene. Reports whether a new player signed up.</summary>
    public static void CallLoginServiceOnly(Action<bool>? callbackTutorOrnot)
    {
        Log.Info("CallLoginServiceOnly");
        RequestLogin(
            (ok, _, reply) =>
            {
                var isNew = ok && TryApply(reply) && !Data.playerData.hasCreatedAccount;
                if (isNew)
                    Welcome();
                callbackTutorOrnot?.Invoke(isNew);
            }
        );
    }

    /// <summary>Applies a successful sign-in to the client and brings the save up to date.</summary>
    public static void LoadDataFromServer(WSLoginResponse response)
    {
        WebserviceHelper.Instance.tf = response.tf;
        WebserviceHelper.Instance.accessToken = response.accessToken;
        Data.timezoneOffset = response.timezoneOffset;

        // First, since only missions that match the game's definitions tell whether daily ones are due.
        Data.missionData.Init();
        ApplicationManager.instance.SetServerDate(DateTimeHelper.Instance.GetTimeNow());
        Preferences.SetInt(PreferenceKeys.SessionsToday, ++Data.countSessionOnPerDay);

        Data.playerData.reCaculateStamina();
        Data.achievementData.Init();
        Data.treasureHuntData.RefreshData();
        foreach (var piece in Data.inventoryData.equipments)
            piece.isNew = false;
        ReportAttribution();
    }

    public void OnButtonLoginClicked() => CallLoginService();

    /// <summary>A guest doesn't inherit an account's progress.</summary>
    public void OnButtonPlayAsGuestClicked()
    {
        if (LoginPreferences.Type == LoginType.Guest)
            CallLoginService();
        else
            StartOver(CallLoginService);
    }

    /// <summary>Lets a guest link an account and keep the progress.</summary>
    public void OnShowOptionsLogin() =>
        PopupManager.Instance.CreatePopupLogin(() =>
        {
            // A backup has the title start over.
            if (!SceneLoader.isLoading)
                CallLoginService();
        });

    /// <summary>Signs in with the stored login type and goes on to the menu or, for a new player, the opening story.</summary>
    public void CallLoginService()
    {
        Log.Info("Call LoginService");
        myLoadingCanvas.Show();
        RequestLogin(
            (ok, error, reply) =>
            {
                myLoadingCanvas.Hide();
                if (!ok)
                    ShowSignInFailure(error);
                else if (TryApply(reply))
                    EnterGame();
                else
                    ReturnToButtons();
            }
        );
    }

    private static void RequestLogin(Action<bool, WSError?, WSLoginResponse> onFinished) =>
        WebserviceHelper.Instance.Login(
            LoginPreferences.Kind,
            GuestManager.accessToken,
            Services.Device.UniqueId,
            (ok, error, reply) =>
            {
                Log.Info($"Call LoginService Response {ok} {error} {reply}");
                onFinished(ok, error, reply);
            }
        );

    private static bool TryApply(WSLoginResponse reply)
    {
        try
        {
            LoginPreferences.RememberSignIn();
            LoadDataFromServer(reply);
            return true;
        }
        catch (Exception exception)
        {
            Log.Exception(exception, "Signing in");
            return false;
        }
    }

    private static void ReportAttribution()
    {
        var referrer = InstallReferrerReceiverBridge.getReferrerString();
        Log.Info($"getReferrerString {referrer}");
        if (referrer == "")
            return;
        InstallReferrerReceiverBridge.clearReferrerString();
        ApplicationManager.instance.LogEvent("Attribution", InstallReferrer.ToParameters(referrer));
    }

    private static void Welcome()
    {
        var deviceLanguage = GetSystemLanguageCode();
        ApplicationManager.instance.LogEvent(
            "sign_up",
            new()
            {
                ["sign_up_method"] = LoginPreferences.Kind,
                ["version"] = version,
                ["language_device"] = deviceLanguage,
                ["language_game"] = Loc.Language,
                ["language_is_same"] = deviceLanguage == Loc.Language ? 1 : 0,
            }
        );

        if (LoginPreferences.Type != LoginType.Facebook)
            ApplicationManager.instance.InitFBIfNeeded();
        else if (FacebookAPI.IsLoggedIn)
            AdoptSocialProfile();
        else
            ApplicationManager.instance.LoginFB(AdoptSocialProfile, null, isSilentLogin: true);
    }

    private static void AdoptSocialProfile()
    {
        AccountProfile.AdoptFirstName();
        AccountProfile.AdoptPicture();
    }

    private void EnterGame()
    {
        StorageHelper.LoadData();
        if (!Data.playerData.hasCreatedAccount)
        {
            SceneLoader.Instance.LoadLevel(SceneNames.Cutscene);
            Welcome();
            return;
        }
        panelLogo.SetActive(false);
        ApplicationManager.instance.InitFBIfNeeded();
        Data.IsFirstInit = false;
        Data.mainMenuDefaultScreen = MainMenuDefaultScene.None;
        SceneLoader.Instance.LoadLevel(SceneNames.MainMenu);
        ApplicationManager.instance.LogEvent("login", new() { ["sign_up_method"] = LoginPreferences.Kind });
    }

    private void ShowSignInFailure(WSError? error)
    {
        if (error == null)
            return;
        ServiceReply.ShowError(error);
        ApplicationManager.ClearLoginInfo();
        ReturnToButtons();
        if (error.code == WSError.SocialLoginExpired && FacebookAPI.IsInitialized)
            FacebookAPI.LogOut();
    }

    private void ReturnToButtons()
    {
        // On a first launch the cover is still up, and the buttons have never been arranged.
        panelLogo.SetActive(false);
        loginPanel.Uncover();
        RefreshUI();
        ShowButtons();
    }
}
