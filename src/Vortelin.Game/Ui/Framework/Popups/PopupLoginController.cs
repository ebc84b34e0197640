/*
 * Each login button passes its account to Link, which logs in, lets AccountProfile settle which
 * save to go on with, and ends in Complete. Complete writes the account into that save, takes over
 * name and picture where allowed, runs the success callback, gives the first-link gift and saves.
 * The login can outlast the popup, so Complete closes it only if it is still active.
 */
namespace Vortelin.Game;

/// <summary>Links the game to an account, offers that account's backup, and mails a gift for the first link.</summary>
public sealed class PopupLoginController : IPopupController
{
    public const int FirstLinkDiamonds = 50;

    /// <summary>
    /// 99 days of 86,400 seconds are 8,553,600, which fits an int.
    /// </summary>
    private const int GiftMailSeconds = 99 * (int)TimeSpan.SecondsPerDay;

    public required Node btnLoginGooglePlay;
    public required Node btnLoginGameCenter;
    public required Node panelContent;
    public required Image imageBackground;

    /// <summary>Tells of the gift, while it is still to be had.</summary>
    public required Node firstLinkOffer;

    private Action? onLoginSuccess;

    /// <summary>
    /// Looked up on each use, so code that runs after the choice of save works on the data held by
    /// then.
    /// </summary>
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
        // Goes before the animation, so that the back key can't start a second closing while the
        // first still plays. CloseNow waits for the end of it.
        RemoveBackKey();
        StartRoutine(CommonTweenFunction.Hide(panelContent, imageBackground, onFinished: CloseNow));
    }

    public void OnButtonLoginFBClicked() => Link(new(LoginType.Facebook, "link_fb", "Facebook"));

    public void OnButtonLoginGooglePlayClicked() => Link(new(LoginType.GooglePlay, "link_googleplay", "Google"));

    public void OnButtonLoginGameCenterClicked() => Link(new(LoginType.GameCenter, "link_gamecenter", "GameCenter"));

    public static void CheckRewardLogin()
    {
        // The count is compared before it rises: at 0 the gift follows and the count becomes 1,
        // and from 1 on only the count changes. A restored save that already has a count gets no
        // gift.
        if (Player.totalLoginTime++ > 0)
            return;

        DataManager.Instance.mailBoxData.CreateAndAddNewMail(
            "First Login Reward",
            MailDetail.MailType.Event,
            new WSRewardData(ItemInfo.ItemID.diamond, FirstLinkDiamonds),
            GiftMailSeconds
        );
        // At the title the game goes on to the menu, which marks new mails as it opens.
        if (MainMenuScreenController.Current is not { } menu)
            return;
        menu.FakeNewMailIndicator();
        PopupManager.Toast("UI/checkMailBox");
    }

    /// <summary>A player who comes back with a backup keeps its name.</summary>
    private static void AdoptProfile(LoginType type, bool isRestored)
    {
        // A name is taken over only if the player goes on without a backup and has never changed
        // the name.
        var takesName = !isRestored && Player.changeNameCount == 0;
        if (type == LoginType.Facebook)
        {
            if (takesName)
                AccountProfile.AdoptFirstName();
            AccountProfile.AdoptPicture();
            return;
        }
        // A restored save keeps its picture too; a missing address becomes an empty text.
        if (type == LoginType.GooglePlay && !isRestored)
            Player.avatarUrl = Services.Games.AvatarUrl ?? "";
        if (takesName)
            AccountProfile.Adopt(Services.Games.UserName);
        MainMenuScreenController.Current?.RefreshAvatar();
    }

    private void Link(Account account)
    {
        // For Facebook this logs link_fb_start on the press and link_fb once linked, so the two
        // can be compared.
        App.LogEvent($"{account.EventName}_start");
        App.LogIn(account.Type, id => AccountProfile.ChooseSave(id, isRestored => Complete(account, id, isRestored)));
    }

    /// <summary>Links the save that the player goes on with.</summary>
    private void Complete(Account account, string accountId, bool isRestored)
    {
        App.LogEvent(account.EventName);
        LoginPreferences.Type = account.Type;
        Player.socialId = accountId;
        AdoptProfile(account.Type, isRestored);

        if (FirebaseInit.isFirebaseInitialized)
        {
            Services.Analytics.SetUserProperty("SocialType", account.AnalyticsName);
            Services.Analytics.SetUserProperty("SocialId", accountId);
        }

        WebserviceHelper.Instance.UpdateSocialIdOffline(Services.Device.UniqueId, Player.accountId);
        // Emptied before it runs, so the same callback can't run twice.
        Take(ref onLoginSuccess)?.Invoke();
        CheckRewardLogin();
        // Comes after the callback and the gift, so that the new count and the mail are saved
        // along with the link.
        DataManager.Save();
        if (Node.IsActive)
            Close();
    }

    private sealed record Account(LoginType Type, string EventName, string AnalyticsName);
}
