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
                if (found && name != null && Player.hasCreatedAccount)
                    Player.name = name;
                MainMenuScreenController.Current?.RefreshAvatar();
            }
        );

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

    /// <param name="onInstalled">Runs when the backup has become the save; not if it was unusable.</param>
    public static void OfferBackup(DataManager backup, Action onInstalled, Action? onDeclined = null) =>
        PopupManager.Instance.CreatePopupDialog(
            Loc.Get("Setting/FoundSavedDataTitle"),
            Loc.Format("Setting/FoundSavedDataDescription", backup.playerData.level),
            Loc.Get("Setting/Setting_Load"),
            Constant.kNo,
            () =>
            {
                if (ApplicationManager.instance.InstallDownloadedSave(backup))
                    onInstalled();
            },
            onDeclined
        );
}
