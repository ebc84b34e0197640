namespace Vortelin.Game;

/// <summary>What signing in and linking an account both do with that account.</summary>
internal static class AccountProfile
{
    private const float AvatarWidth = 128;

    private static PlayerData Player => DataManager.Instance.playerData;

    /// <summary>
    /// Names the player after the social profile, once that has answered. A new player is named at the end of the opening:
    /// a name is what makes a save an account, and the next start would skip the rest.
    /// </summary>
    public static void AdoptFirstName() =>
        ApplicationManager.instance.LoadFBFirstName(
            (found, name) =>
            {
                if (found)
                    Adopt(name);
                MainMenuScreenController.Current?.RefreshAvatar();
            }
        );

    /// <summary>Takes over an account's name, if it has one and there is a player to name.</summary>
    public static void Adopt(string? name)
    {
        if (Player.hasCreatedAccount && NewAccount.Fit(name) is { Length: > 0 } fitting)
            Player.name = fitting;
    }

    public static void AdoptPicture() =>
        FacebookAPI.LoadAvatar(
            "me",
            AvatarWidth,
            address =>
            {
                if (string.IsNullOrEmpty(address))
                    return;
                Player.avatarUrl = address;
                MainMenuScreenController.Current?.RefreshAvatar();
            }
        );

    /// <summary>
    /// Lets the player choose between the progress on this computer and the account's backup, if it has one. Nothing is to change
    /// before the answer: a game that closes meanwhile asks again at the next try.
    /// </summary>
    /// <param name="onChosen">Hears whether the backup was loaded, with which the game goes back to the title.</param>
    public static void ChooseSave(string accountId, Action<bool> onChosen)
    {
        var app = ApplicationManager.instance;
        app.StartRoutine(
            app.DownloadFromFirebaseStorageWithStream(
                accountId,
                (code, backup) =>
                {
                    if (backup != null)
                        OfferBackup(backup, () => GoOnWith(backup), () => onChosen(false));
                    else if (ApplicationManager.HasNoBackup(code))
                        onChosen(false);
                }
            )
        );

        void GoOnWith(DataManager backup)
        {
            DateTimeHelper.Instance.LoadTimeFromAccount(backup.lastDateOnline);
            app.BackToSceneLogin();
            onChosen(true);
        }
    }

    /// <param name="onInstalled">Runs when the backup has become the save; not if it was unusable.</param>
    public static void OfferBackup(DataManager backup, Action onInstalled, Action? onDeclined = null) =>
        PopupManager.Instance.CreatePopupDialog(
            Loc.Get("Setting/FoundSavedDataTitle"),
            Compare("Setting/FoundSavedDataDescription", backup),
            Loc.Get("Setting/Setting_Load"),
            Constant.kNo,
            () =>
            {
                if (ApplicationManager.instance.InstallDownloadedSave(backup))
                    onInstalled();
            },
            onDeclined
        );

    /// <summary>Fills a text in with the level and stages won of a backup and of the present save, and the backup's date.</summary>
    public static string Compare(string key, DataManager backup) =>
        Loc.Format(
            key,
            backup.playerData.level,
            backup.storyModeData.currentMap,
            Player.level,
            DataManager.Instance.storyModeData.currentMap,
            TimeText.Moment(DateTimeHelper.ToDeviceTime(backup.lastDateOnline))
        );
}
