namespace Vortelin.Game;

/// <summary>Links the game to an account, offers that account's backup, and mails a gift for the first link.</summary>
public sealed class PopupLoginController : IPopupController
{
    public const int FirstLinkDiamonds = 50;

    private const int GiftMailSeconds = 99 * (int)TimeSpan.SecondsPerDay;

    public required Node btnLoginGooglePlay;
    public required Node btnLoginGameCenter;
    public required Node panelContent;
    public required Image imageBackground;

    /// <summary>Tells of the gift, while it is still to be had.</summary>
    public required Node firstLinkOffer;

    private Action? onLoginSuccess;

    private static PlayerData Player => DataManager.Instance.playerData;

    private static ApplicationManager App => ApplicationManager.instance;

    public void Init(Action? onSuccess, Action? onClose = null)
    {
        (onLoginSuccess, this.onClose) = (onSuccess, onClose);
        RegisterBackKey("PopupLoginController_Close", Close);
        AudioManager.PlaySound(DataAudioList.Instance.listAudioInUi.popupMessage);
        btnLoginGameCenter.SetActive(false);
        btnLoginGooglePlay.SetActive(true);
        firstLinkOffer.SetActive(Player.totalLoginTime == 0);
        StartRoutine(CommonTweenFunction.Show(panelContent, imageBackground));
    }

    public override void Close()
    {
        RemoveBackKey();
        StartRoutine(CommonTweenFunction.Hide(panelContent, imageBackground, onFinished: CloseNow));
    }

    public void OnButtonLoginFBClicked() => Link(new(LoginType.Facebook, "link_fb", "Facebook"));

    public void OnButtonLoginGooglePlayClicked() => Link(new(LoginType.GooglePlay, "link_googleplay", "Google"));

    public void OnButtonLoginGameCenterClicked() => Link(new(LoginType.GameCenter, "link_gamecenter", "GameCenter"));

    public static void CheckRewardLogin()
    {
        if (Player.totalLoginTime++ > 0)
            return;

        DataManager.Instance.mailBoxData.CreateAndAddNewMail(
            "First Login Reward",
            MailDetail.MailType.Event,
            new WSRewardData(ItemInfo.ItemID.diamond, FirstLinkDiamonds),
            GiftMailSeconds
        );
    }

    private static void AdoptSocialProfile(DataManager? backup)
    {
        if (Player.changeNameCount == 0)
            AccountProfile.AdoptFirstName();
        AccountProfile.AdoptPicture(backup);
    }

    private static void AdoptGamesProfile(LoginType type)
    {
        if (type == LoginType.GooglePlay)
            Player.avatarUrl = Services.Games.AvatarUrl ?? "";
        if (Player.changeNameCount == 0 && Player.hasCreatedAccount)
            Player.name = Services.Games.UserName;
        MainMenuScreenController.Current?.RefreshAvatar();
    }

    private static void RestartWith(DataManager backup)
    {
        DateTimeHelper.Instance.LoadTimeFromAccount(backup.lastDateOnline);
        App.BackToSceneLogin();
    }

    private void Link(Account account)
    {
        App.LogEvent($"{account.EventName}_start");
        App.LogIn(
            account.Type,
            id =>
                App.StartRoutine(
                    App.DownloadFromFirebaseStorageWithStream(
                        id,
                        (code, backup) => CompleteLink(account, id, code, backup)
                    )
                )
        );
    }

    private void CompleteLink(Account account, string accountId, int code, DataManager? backup)
    {
        if (code is not (ApplicationManager.DownloadSucceeded or CloudStoreException.ObjectNotFound))
            return;

        App.LogEvent(account.EventName);
        LoginPreferences.Type = account.Type;
        Player.socialId = accountId;
        backup?.playerData.socialId = accountId;
        if (account.Type == LoginType.Facebook)
            AdoptSocialProfile(backup);
        else
            AdoptGamesProfile(account.Type);

        if (FirebaseInit.isFirebaseInitialized)
        {
            Services.Analytics.SetUserProperty("SocialType", account.AnalyticsName);
            Services.Analytics.SetUserProperty("SocialId", accountId);
        }

        WebserviceHelper.Instance.UpdateSocialIdOffline(Services.Device.UniqueId, Player.accountId);
        if (backup != null)
            AccountProfile.OfferBackup(backup, () => RestartWith(backup));
        Take(ref onLoginSuccess)?.Invoke();
        CheckRewardLogin();
        if (Node.IsActive)
            Close();
    }

    private sealed record Account(LoginType Type, string EventName, string AnalyticsName);
}
