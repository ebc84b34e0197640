namespace Vortelin.Game;

// Signing in and out, and the backup that can be made once a day.
public sealed partial class UISetting_Controller
{
    public required Button buttonFacebook;
    public required Label txtAccount;
    public required Node iconFB;
    public required Node iconGooglePlay;
    public required Node iconGameCenter;
    public required Sprite? spriteLogin;
    public required Sprite? spriteLogout;
    public required Button btnSave;
    public required Node canSaveContainer;
    public required Node notSaveContainer;
    public required Label txtSaveCountdown;

    private Routine? countdown;

    private static bool IsGuest => LoginPreferences.Type == LoginType.Guest;

    private static bool IsSignedIn => !IsGuest && !string.IsNullOrEmpty(Player.socialId);

    private static TimeSpan BackupWait => Data.lastSaveTime.AddDays(1) - DateTimeHelper.Instance.GetTimeNow();

    public void OnClickButtonFacebook()
    {
        var app = ApplicationManager.instance;
        if (IsSignedIn)
            FindAccount(accountId => app.StartRoutine(app.TellWhatIsLost(accountId, AskToLogOut)));
        else
            LogIn();
    }

    public void OnClickSaveAccount()
    {
        if (IsGuest)
        {
            Ask("Setting/LoginBackupTitle", "Setting/LoginBackupDescription", "Setting/Setting_Login", LogIn);
            return;
        }
        // Another name in the settings file makes it another account, which may have a backup of its own.
        ApplicationManager.instance.LogIn(
            LoginPreferences.Type,
            accountId => AccountProfile.ChooseNewerSave(accountId, isRestored => SwitchTo(accountId, isRestored))
        );
    }

    /// <summary>Leads to the title screen, to sign in anew. No button is bound to it at present.</summary>
    public void StartMoveToLogInScreen()
    {
        WebserviceHelper.Instance.accessToken = "";
        GuestManager.accessToken = GuestManager.GuestKind;
        LoginPreferences.Type = LoginType.Facebook;
        ApplicationManager.instance.BackToSceneLogin();
    }

    /// <summary>Asks a question whose texts are given by their keys.</summary>
    internal static void Ask(string title, string message, string submit, Action onSubmit) =>
        PopupManager.Instance.CreatePopupDialog(
            Loc.Get(title),
            Loc.Get(message),
            Loc.Get(submit),
            Constant.kCancel,
            onSubmit,
            null
        );

    private static void AskToLogOut(string loss) =>
        PopupManager.Instance.CreatePopupDialog(
            Loc.Get("Setting/LogoutPromptTitle"),
            Loc.Format("Setting/LogoutPromptDescription", loss),
            Loc.Get("Setting/Setting_LogOut"),
            Constant.kCancel,
            LogOut,
            null
        );

    private static void LogOut()
    {
        DataManager.ResetToDefault();
        ApplicationManager.ClearLoginInfo();
        ApplicationManager.instance.BackToSceneLogin();
    }

    /// <summary>
    /// Hands on the account that signing in again would lead to. Once the settings file has another name for the profile, that is
    /// not the save's own, and doesn't find its backup.
    /// </summary>
    private static void FindAccount(Action<string> onFound) =>
        Services.Games.Authenticate(isAvailable =>
            onFound(
                isAvailable && LoginPreferences.Type == LoginType.GooglePlay ? Services.Games.UserId : Player.socialId
            )
        );

    private void LogIn() => PopupManager.Instance.CreatePopupLogin(Refresh);

    private void SwitchTo(string accountId, bool isRestored)
    {
        if (isRestored)
            Player.socialId = accountId;
        else
            BackUp(accountId);
    }

    private void BackUp(string accountId)
    {
        Player.socialId = accountId;
        ApplicationManager.instance.LogEvent("data_backup_start");
        StartRoutine(ApplicationManager.instance.UploadToFirebaseStorage(OnBackedUp));
    }

    private void OnBackedUp()
    {
        ApplicationManager.instance.LogEvent("data_backup_complete");
        Data.missionData.AddValueToOrderedMission(MissionInfomation.MissionValueType.BackupData, 1);
        RefreshSaveGame();
    }

    private void RefreshAccount()
    {
        var canLogOut = IsSignedIn && LoginPreferences.Type == LoginType.GooglePlay;
        buttonFacebook.Interactable = canLogOut || !IsSignedIn;
        buttonFacebook.Image?.Sprite = canLogOut ? spriteLogout : spriteLogin;
        txtAccount.Key =
            canLogOut ? "Setting/Setting_LogOut"
            : IsSignedIn ? "Setting/Setting_Loggedin"
            : "Setting/Setting_Login";
        iconFB.SetActive(!IsSignedIn || LoginPreferences.Type == LoginType.Facebook);
        iconGooglePlay.SetActive(!IsSignedIn || canLogOut);
        iconGameCenter.SetActive(IsSignedIn && LoginPreferences.Type == LoginType.GameCenter);
    }

    private void RefreshSaveGame()
    {
        var canSave = BackupWait < TimeSpan.Zero;
        ShowSaveGame(canSave);
        // What another computer has backed up since can be loaded without a wait, and a backup that is gone be made again.
        if (!canSave && IsSignedIn)
            FindAccount(accountId =>
                StartRoutine(ApplicationManager.NoticeLostBackup(accountId, () => ShowSaveGame(canSave: true)))
            );
    }

    private void ShowSaveGame(bool canSave)
    {
        btnSave.Interactable = canSave;
        canSaveContainer.SetActive(canSave);
        notSaveContainer.SetActive(!canSave);
        Hub.noticeBadgeManager.SetBadge(btnSave, NoticeBadgeType.Green, HomePanelController.IsBackupDue);
        countdown?.Stop();
        countdown = canSave ? null : StartRoutine(CountDown());
    }

    private IEnumerator CountDown()
    {
        while (BackupWait is var left && left >= TimeSpan.Zero)
        {
            txtSaveCountdown.Text = TimeText.Short(left);
            yield return Wait.Seconds(1);
        }
        RefreshSaveGame();
    }
}
