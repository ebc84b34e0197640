namespace Vortelin.Game;

// Signing in through an outside account, with the offer to load its backup.
public sealed partial class LoginManager
{
    public void OnButtonLoginFacebookClicked() => SignInWith(LoginType.Facebook, "fb");

    public void OnButtonLoginGooglePlayClicked() => SignInWith(LoginType.GooglePlay, "google");

    public void OnButtonLoginGameCenterClicked() => SignInWith(LoginType.GameCenter, "gamecenter");

    private void SignInWith(LoginType type, string eventSuffix)
    {
        var app = ApplicationManager.instance;
        app.LogEvent($"signin_start_{eventSuffix}");
        app.LogIn(
            type,
            accountId =>
            {
                app.LogEvent($"signin_complete_{eventSuffix}");
                app.LogEvent("data_restore_start");
                StartRoutine(
                    app.DownloadFromFirebaseStorageWithStream(
                        accountId,
                        (code, backup) =>
                        {
                            // After any other answer the account may have a backup that a new save would overwrite.
                            if (backup == null && code != CloudStoreException.ObjectNotFound)
                                return;
                            app.LogEvent("data_restore_complete");
                            if (backup != null)
                                OfferBackup(type, accountId, backup);
                            else if (Data.playerData.hasCreatedAccount && LoginPreferences.Type != type)
                                AskToStartOver(type, accountId);
                            else
                                StartAccount(type, accountId);
                        },
                        goOnWithout: () => AskToStartOver(type, accountId)
                    )
                );
            }
        );
    }

    private void OfferBackup(LoginType type, string accountId, DataManager backup)
    {
        backup.playerData.socialId = accountId;
        AccountProfile.OfferBackup(
            backup,
            onInstalled: () =>
            {
                LoginPreferences.Type = type;
                CallLoginService();
            },
            // The back key declines too, and must not send the player off as a new rider.
            onDeclined: () => AskToStartOver(type, accountId)
        );
    }

    private void AskToStartOver(LoginType type, string accountId) =>
        AskToStartOver(() => StartAccount(type, accountId));

    private static void AskToStartOver(Action onAgreed)
    {
        var app = ApplicationManager.instance;
        if (Data.playerData.hasCreatedAccount)
            app.StartRoutine(
                app.TellWhatIsLost(
                    Data.playerData.socialId,
                    loss => PopupManager.Confirm(Loc.Format("Login/StartOver", loss), onAgreed)
                )
            );
        else
            PopupManager.Confirm(Loc.Get("Error/StartOverWarning"), onAgreed);
    }

    /// <summary>Goes on from the device's save, or from a new one when that belonged to another kind of login.</summary>
    private void StartAccount(LoginType type, string accountId)
    {
        var oldLoginType = LoginPreferences.Type;
        LoginPreferences.Type = type;
        if (oldLoginType != type)
            DataManager.ResetToDefault();
        Data.playerData.socialId = accountId;
        if (type == LoginType.GooglePlay)
            Data.playerData.avatarUrl = Services.Games.AvatarUrl ?? "";
        CallLoginService();
    }
}
