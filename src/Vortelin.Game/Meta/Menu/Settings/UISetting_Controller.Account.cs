/*
 * Handles the account button and the daily backup of the settings screen. IsSignedIn decides what
 * a click does: a signed-in player is asked about logging out, and others get the login popup,
 * which refreshes the screen through its callback. A finished upload comes back through
 * OnBackedUp, which credits the mission and redraws the backup area. RefreshSaveGame shows either
 * the save button or a countdown, and the countdown calls it again when it runs out.
 */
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

    /// <summary>
    /// The running countdown, or null while a backup can be made.
    /// </summary>
    private Routine? countdown;

    /// <summary>
    /// Both are needed: a login type other than guest, and a social id on the player.
    /// </summary>
    private static bool IsSignedIn =>
        LoginPreferences.Type != LoginType.Guest && !string.IsNullOrEmpty(Player.socialId);

    /// <summary>
    /// Time left until a day after the last save: saved at 10:00, it is one hour at 9:00 the next
    /// day and minus one hour at 11:00.
    /// </summary>
    private static TimeSpan BackupWait => Data.lastSaveTime.AddDays(1) - DateTimeHelper.Instance.GetTimeNow();

    public void OnClickButtonFacebook()
    {
        if (IsSignedIn)
            Ask("Setting/LogoutPromptTitle", "Setting/LogoutPromptDescription", "Setting/Setting_LogOut", LogOut);
        else
            LogIn();
    }

    public void OnClickSaveAccount()
    {
        // Without an account there is nothing to back up to, so the player is offered the login
        // instead.
        if (!IsSignedIn)
        {
            Ask("Setting/LoginBackupTitle", "Setting/LoginBackupDescription", "Setting/Setting_Login", LogIn);
            return;
        }
        ApplicationManager.instance.LogEvent("data_backup_start");
        StartRoutine(ApplicationManager.instance.UploadToFirebaseStorage(OnBackedUp));
    }

    /// <summary>Leads to the title screen, to sign in anew. No button is bound to it at present.</summary>
    public void StartMoveToLogInScreen()
    {
        // The tokens and login type are set before the scene changes, so the title screen starts
        // with them.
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

    private static void LogOut()
    {
        // The local data is reset and the login info cleared before leaving, so the title screen
        // does not start with the old account's.
        DataManager.ResetToDefault();
        ApplicationManager.ClearLoginInfo();
        ApplicationManager.instance.BackToSceneLogin();
    }

    private void LogIn() => PopupManager.Instance.CreatePopupLogin(Refresh);

    private void OnBackedUp()
    {
        ApplicationManager.instance.LogEvent("data_backup_complete");
        Data.missionData.AddValueToOrderedMission(MissionInfomation.MissionValueType.BackupData, 1);
        RefreshSaveGame();
    }

    private void RefreshAccount()
    {
        // Only a Google Play login can be ended from this button. Signed in any other way, the
        // player sees it disabled with the "logged in" text; signed out, it is enabled and offers
        // the login.
        var canLogOut = IsSignedIn && LoginPreferences.Type == LoginType.GooglePlay;
        buttonFacebook.Interactable = canLogOut || !IsSignedIn;
        buttonFacebook.Image?.Sprite = canLogOut ? spriteLogout : spriteLogin;
        txtAccount.Key =
            canLogOut ? "Setting/Setting_LogOut"
            : IsSignedIn ? "Setting/Setting_Loggedin"
            : "Setting/Setting_Login";
        // A signed-out player sees the Facebook and Google Play icons together, and a signed-in
        // one only that of the login in use.
        iconFB.SetActive(!IsSignedIn || LoginPreferences.Type == LoginType.Facebook);
        iconGooglePlay.SetActive(!IsSignedIn || canLogOut);
        iconGameCenter.SetActive(IsSignedIn && LoginPreferences.Type == LoginType.GameCenter);
    }

    private void RefreshSaveGame()
    {
        // Strictly below zero, the exact opposite of CountDown's loop condition. If the loop ended
        // while this was still false, a new countdown would start instead of the button being
        // enabled.
        var canSave = BackupWait < TimeSpan.Zero;
        btnSave.Interactable = canSave;
        canSaveContainer.SetActive(canSave);
        notSaveContainer.SetActive(!canSave);
        Hub.noticeBadgeManager.SetBadge(btnSave, NoticeBadgeType.Green, HomePanelController.IsBackupDue);
        // The old countdown is stopped first, since every refresh comes through here and would
        // otherwise leave another one running beside it.
        countdown?.Stop();
        countdown = canSave ? null : StartRoutine(CountDown());
    }

    private IEnumerator CountDown()
    {
        // The wait is read from the clock on each round, so a late tick does not make the
        // countdown drift.
        while (BackupWait is var left && left >= TimeSpan.Zero)
        {
            txtSaveCountdown.Text = TimeText.Short(left);
            yield return Wait.Seconds(1);
        }
        RefreshSaveGame();
    }
}
