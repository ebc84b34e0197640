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
                            if (backup == null && !ApplicationManager.HasNoBackup(code))
                                return;
                            app.LogEvent("data_restore_complete");
                            if (backup != null)
                                OfferBackup(type, accountId, backup);
                            else
                                StartAccount(type, accountId);
                        }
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
            onDeclined: () => StartAccount(type, accountId)
        );
    }

    /// <summary>Asks before a new save takes the place of the player's progress, which may have no backup.</summary>
    private static void StartOver(Action onAgreed)
    {
        if (Data.playerData.hasCreatedAccount)
            PopupManager.Confirm(Loc.Get("Error/StartOverWarning"), Begin);
        else
            Begin();

        void Begin()
        {
            DataManager.ResetToDefault();
            onAgreed();
        }
    }

    /// <summary>Goes on from the device's save, or from a new one when that belonged to another kind of login.</summary>
    private void StartAccount(LoginType type, string accountId)
    {
        if (LoginPreferences.Type == type)
            Enter();
        else
            StartOver(Enter);

        void Enter()
        {
            LoginPreferences.Type = type;
            Data.playerData.socialId = accountId;
            if (type == LoginType.GooglePlay)
                Data.playerData.avatarUrl = Services.Games.AvatarUrl ?? "";
            CallLoginService();
        }
    }
}
