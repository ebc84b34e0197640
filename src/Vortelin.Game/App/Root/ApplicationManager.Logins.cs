/*
 * Logs the player in to Facebook or the platform's games service and passes the outcome to
 * callbacks. LogIn picks the service and shows failures; the Login methods can also be called
 * directly, silently or with a loading screen. Saving is turned off through enableSave while a
 * login is under way, and EnableSaveAfter is called once it ends. Facebook must be initialised
 * before it can log in, so LoginFB does that first when needed.
 */
namespace Vortelin.Game;

public sealed partial class ApplicationManager
{
    private const float AvatarWidth = 128;

    /// <summary>A login's own screen pauses the game once more as it goes away.</summary>
    private const float SaveHoldAfterLogin = 2;

    /// <summary>
    /// The callbacks and the silent flag of the latest LoginFB call, kept here because the login
    /// runs through several methods. A second call before the first has ended replaces them.
    /// </summary>
    private Action? onLoginFBSuccess;
    private Action<string>? onLoginFBFailed;
    private bool isSilentFBLogin;
    public string? fbFirstName { get; private set; }

    public static LoginType StoredLoginType => (LoginType)Preferences.GetInt(PreferenceKeys.LoginType);

    /// <summary>Logs in to an account and hands on its id. A failure is shown to the player; a cancel is not.</summary>
    public void LogIn(LoginType loginType, Action<string> onLoggedIn)
    {
        var defaultReason = Loc.Get("LoginIntroRegister/Login Failed DefaultError");
        // The user id is read inside the success callback, since it belongs to the finished login.
        // A type other than Facebook or GooglePlay goes to Game Center.
        if (loginType == LoginType.Facebook)
            LoginFB(() => onLoggedIn(Services.Social.UserId), OnSocialFailure);
        else if (loginType == LoginType.GooglePlay)
            LoginGooglePlay(OnGamesLogin, OnGamesFailure);
        else
            LoginGameCenter(OnGamesLogin, OnGamesFailure);

        void OnGamesLogin() => onLoggedIn(Services.Games.UserId);

        void OnGamesFailure() => ShowLoginFailure(loginType, defaultReason);

        void OnSocialFailure(string error)
        {
            if (error.Length == 0)
                return;
            var reason = Loc.Format("LoginIntroRegister/Reason:", error);
            // When the device is offline, the general reason is shown in place of the service's
            // own error.
            ShowLoginFailure(loginType, Services.Device.IsReachable ? reason : defaultReason);
        }
    }

    public void InitFBIfNeeded() => FacebookAPI.Init(OnInitComplete, OnGameShown);

    /// <param name="onFailed">Receives the error, which is empty when the player cancelled.</param>
    public void LoginFB(Action? onSuccess, Action<string>? onFailed, bool isSilentLogin = false)
    {
        onLoginFBSuccess = onSuccess;
        onLoginFBFailed = onFailed;
        isSilentFBLogin = isSilentLogin;
        // Stays off until EnableSaveAfter is called on one of the paths below, or until
        // OnGameShown reports that the game is visible again.
        enableSave = false;
        if (!isSilentLogin)
            LoadingCanvas.Instance.Show();
        if (FacebookAPI.IsInitialized)
            OnInitFBComplete2();
        else
            FacebookAPI.Init(OnInitFBComplete2, OnGameShown);
    }

    public void LoadFBFirstName(Action<bool, string?> OnFinished)
    {
        if (!string.IsNullOrEmpty(fbFirstName))
        {
            OnFinished(true, fbFirstName);
            return;
        }
        // A null name is reported as a failure and leaves nothing cached, so the next call asks
        // the service again.
        Services.Social.GetFirstName(name =>
        {
            fbFirstName = name;
            OnFinished(name != null, name);
        });
    }

    public void LoginGooglePlay(Action? onFinished, Action? onFailed, bool silentLogin = false)
    {
        // Must be read before the login, which changes IsAuthenticated. The avatar is taken when a
        // silent call really logs in; a player who was already authenticated, or who logged in by
        // hand, keeps the present one.
        var takesAvatar = silentLogin && !Services.Games.IsAuthenticated;
        LoginToGamesService(
            () =>
            {
                if (takesAvatar && Services.Games.AvatarUrl is { Length: > 0 } avatarUrl)
                    DataManager.Instance.playerData.avatarUrl = avatarUrl;
                onFinished?.Invoke();
            },
            onFailed,
            silentLogin
        );
    }

    public void LoginGameCenter(Action? onFinished, Action? onFailed, bool silentLogin = false) =>
        LoginToGamesService(onFinished, onFailed, silentLogin);

    private static void OnGameShown(bool isGameShown) => enableSave = isGameShown;

    private static void ActivateSocialNetwork()
    {
        if (FacebookAPI.IsInitialized)
            Services.Social.ActivateApp();
        else
            FacebookAPI.Init(Services.Social.ActivateApp, null);
    }

    private static void OnInitComplete()
    {
        Services.Social.ActivateApp();
        if (StoredLoginType != LoginType.Facebook)
            return;
        var player = DataManager.Instance.playerData;
        // If no address comes back, the stored avatar is kept.
        FacebookAPI.LoadAvatar(player.socialId, AvatarWidth, url => player.avatarUrl = url ?? player.avatarUrl);
    }

    private static void ShowLoginFailure(LoginType loginType, string reason) =>
        PopupManager.Instance.CreatePopupMessage(
            Loc.Get("LoginIntroRegister/Login Failed"),
            Loc.Format("LoginIntroRegister/Login Failed Description", loginType, reason),
            Constant.kOk
        );

    private void OnInitFBComplete2()
    {
        LoadingCanvas.Instance.Hide();
        // A session that is still logged in counts as success at once, without a login screen.
        if (!FacebookAPI.IsLoggedIn)
        {
            LoginFB2();
            return;
        }
        EnableSaveAfter(SaveHoldAfterLogin);
        onLoginFBSuccess?.Invoke();
    }

    private void LoginFB2()
    {
        if (!isSilentFBLogin)
            LoadingCanvas.Instance.Show();
        FacebookAPI.LogIn(result =>
        {
            LoadingCanvas.Instance.Hide();
            EnableSaveAfter(SaveHoldAfterLogin);
            // Success needs both an empty error and a logged-in state. A cancel also has an empty
            // error, so the second test is what sends it to the failure callback, where LogIn
            // ignores it.
            if (result.Error.Length == 0 && FacebookAPI.IsLoggedIn)
                onLoginFBSuccess?.Invoke();
            else
                onLoginFBFailed?.Invoke(result.Error);
        });
    }

    private void LoginToGamesService(Action? onFinished, Action? onFailed, bool silentLogin)
    {
        // An authenticated player sees no login screen, so saving is on and success is reported at
        // once. Otherwise saving is off until the callback below.
        enableSave = Services.Games.IsAuthenticated;
        if (Services.Games.IsAuthenticated)
        {
            onFinished?.Invoke();
            return;
        }
        if (!silentLogin)
            LoadingCanvas.Instance.Show();
        Services.Games.Authenticate(succeeded =>
        {
            EnableSaveAfter(SaveHoldAfterLogin);
            if (!silentLogin)
                LoadingCanvas.Instance.Hide();
            (succeeded ? onFinished : onFailed)?.Invoke();
        });
    }
}
