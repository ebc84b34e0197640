/*
 * Runs the menu's start-up as a coroutine and afterwards watches for live events that begin or
 * end. DoActionOnStart spreads its work over several frames, waits for the home panel's first
 * initialisation and then for the server's home data. Only then does it start KeepEventsCurrent
 * and the check for due screens and tutorials. KeepEventsCurrent compares days and events about
 * once a second and has BringUpToDate reload and redraw when they differ. The mail counts and the
 * server's reply both go into the home panel's homeScreenResponse, which the badges are worked out
 * after.
 */
using System.Globalization;

namespace Vortelin.Game;

// What happens each time the menu is loaded.
public sealed partial class MainMenuScreenController
{
    public required Label txtName;
    public required Image imgAvatar;
    public required Sprite? defaultAvatar;

    /// <summary>
    /// The address RefreshAvatar last asked for, kept so that the next refresh can withdraw this
    /// menu's request for it.
    /// </summary>
    private string? lastAvatarUrl;

    /// <summary>
    /// Turns true once the home panel has finished its first initialisation; the server's home data
    /// has not been asked for by then.
    /// </summary>
    public bool canShowScene { get; private set; }

    /// <summary>
    /// Only the dates are kept, so two readings are equal until midnight passes on either clock,
    /// the device's or the game's.
    /// </summary>
    private static (DateTime, DateTime) DaysOnBothClocks =>
        (DateTimeHelper.Instance.LocalNow.Date, DateTimeHelper.Instance.GetTimeNow().Date);

    public void RefreshAvatar()
    {
        txtName.Text = string.IsNullOrEmpty(Player.name) ? "Player" : TextMarkup.Escape(Player.name);
        // The default goes in first, so it shows while a picture loads and stays if the player has
        // no avatar address.
        imgAvatar.Sprite = defaultAvatar;
        // Without this, a picture asked for earlier could arrive late and replace the newer one.
        if (!string.IsNullOrEmpty(lastAvatarUrl))
            WebserviceHelper.Instance.DeleteImageOnFinishedAction(lastAvatarUrl, this);
        lastAvatarUrl = Player.avatarUrl;
        if (!string.IsNullOrEmpty(lastAvatarUrl))
            WebserviceHelper.Instance.GetImage(lastAvatarUrl, this, picture => imgAvatar.Sprite = picture);
    }

    /// <summary>
    /// Shows the picture of the games account as soon as that has one.
    /// Nothing in the game uses it at present.
    /// </summary>
    public IEnumerator WaitForAvatar()
    {
        yield return Wait.While(() => string.IsNullOrEmpty(Services.Games.AvatarUrl));
        WebserviceHelper.Instance.GetImage(
            Services.Games.AvatarUrl,
            this,
            picture =>
            {
                SLog.Log($"AVATAR IMAGE: w = {picture.Size.X}  h = {picture.Size.Y}");
                imgAvatar.Sprite = picture;
            }
        );
    }

    /// <summary>
    /// Changes only the numbers in the response and draws nothing, so the badge has to be
    /// recalculated afterwards. Five mails with two seen give 3 new and 5 in all.
    /// </summary>
    public void UpdateMailHomePanelData()
    {
        var mails = Data.mailBoxData.listMails;
        homePanel.homeScreenResponse.newMailCount = mails.Count(mail => !mail.hasSeen);
        homePanel.homeScreenResponse.mailBoxCount = mails.Count;
    }

    private IEnumerator DoActionOnStart()
    {
        ApplicationManager.enableSave = true;
        // The flag is static and outlives this menu, so the first load skips the ad requests and
        // later ones make them.
        if (!isFirstLoad)
        {
            AdsMediation.Instance.LoadRewardedAd();
            AdsMediation.Instance.LoadInterstitial();
            yield return null;
        }
        isFirstLoad = false;
        Attempt(RemoteEvents.InitEventData);
        yield return null;

        LoadBossRaidBoardOnce();
        Attempt(RemoteEvents.InitGachaBannerData);
        AudioManager.StopMusic();
        AudioManager.PlayMusic(DataAudioList.Instance.listAudioInUi.bgmHome);
        levelBar.SetLevel(Player.level, Player.exp, animated: false);
        levelBar.onLevelUp = _ => ShowLevelReached();
        UpdateCashValue();
        ResetTopBar();
        yield return null;

        tabBarPanelController.StartRoutine(tabBarPanelController.Init());
        Player.reCaculateStamina();
        StartCountDownEnergy();
        RefreshAvatar();
        yield return Wait.While(() => homePanel.isFirstInit);

        homePanel.GetLeagueRewardData();
        canShowScene = true;
        DescribePlayerToServices();
        AdsMediation.Instance.ShowBanner();
        CheckUnlockTab();
        // Holds the rest back until the server has answered, well or badly, so the event watch and
        // the tutorial check don't run ahead of the server date.
        yield return DoActionGetHomeScreenData();
        StartRoutine(KeepEventsCurrent());
        CheckShowUIAndTutorial();
    }

    /// <summary>
    /// Live events come and go while the player may be in the menu: by the device's own day, and the gifted road by the game's.
    /// </summary>
    private IEnumerator KeepEventsCurrent()
    {
        var (days, hasRoad) = (DaysOnBothClocks, HasRoad());
        while (true)
        {
            yield return Wait.RealSeconds(1);
            // A battle that is about to start must find the event for which it was chosen.
            if (SceneLoader.isLoading)
                continue;
            var today = DaysOnBothClocks;
            // A record that has ended calls for a refresh even on the same day. A null list counts
            // as having none, since null is not true.
            if (
                days == today
                && hasRoad == HasRoad()
                && Data.listGlobalEventData?.Exists(record => !record.isStillActive) != true
            )
                continue;
            // The road is looked up again afterwards because the reload can change it. The days
            // are those read before the reload, so a midnight that passes meanwhile is noticed on
            // the next round.
            BringUpToDate();
            (days, hasRoad) = (today, HasRoad());
        }

        static bool HasRoad() => Data.metaEvent_RoadGift is { isStillActive: true };
    }

    /// <summary>
    /// Event data is reloaded before the views are told of it, and mail is counted before the badge
    /// that follows.
    /// </summary>
    private void BringUpToDate()
    {
        Attempt(RemoteEvents.InitEventData);
        Attempt(RemoteEvents.InitGachaBannerData);
        EventSystemServiceStatic.DispatchAll(EventNames.RefreshRoadGiftUi);
        foreach (var view in Scenes.FindAll<IFollowsEvents>())
            view.OnEventsChanged();
        RefreshFestivalShortcut();
        // An event that ends can mail prizes.
        UpdateMailHomePanelData();
        homePanel.CalculateNotificationBadge();
    }

    private IEnumerator DoActionGetHomeScreenData()
    {
        // Kept apart from reply, which stays null when the request fails; waiting on reply alone
        // would then never end.
        var isFinished = false;
        WSHomeScreenResponse? reply = null;
        WebserviceHelper.Instance.GetHomeScreenData(
            (success, error, answer) =>
            {
                if (success)
                    reply = homePanel.homeScreenResponse = answer;
                else
                    PopupManager.Warn(error);
                isFinished = true;
            }
        );
        yield return Wait.Until(() => isFinished);

        homePanel.Initialize();
        // After a failed request, or a reply without a date, the server date is left as it was and
        // the forced update is not announced here.
        if (reply?.date is { } date)
        {
            // The invariant culture keeps the device's language from changing how the date is
            // read.
            ApplicationManager.instance.SetServerDate(DateTime.Parse(date, CultureInfo.InvariantCulture));
            CalculateNotificationBadge();
            if (Data.hasForceUpdate)
                ShowNotificationUpdate(isForce: true);
        }
        homePanel.CheckAndShowSpecialOfferButton();
        homePanel.CheckAndShowNoticeButton();
    }

    /// <summary>Live data comes from outside, and must not keep the player from the menu.</summary>
    private static void Attempt(Action step)
    {
        // Covers only what the step throws while it runs, and doesn't undo what it did before
        // throwing.
        try
        {
            step();
        }
        catch (Exception error)
        {
            Log.Exception(error, nameof(MainMenuScreenController));
        }
    }

    private static void LoadBossRaidBoardOnce()
    {
        var raid = BossRaidStorage.Instance.Data;
        if (raid.FirstInitData)
            return;
        // Set before the load is asked for, so a later call returns early whatever becomes of that
        // load.
        raid.FirstInitData = true;
        ApplicationManager.instance.LoadBossRaidLeaderBoardData();
    }

    private static void DescribePlayerToServices()
    {
        Services.CrashReporter.SetCustomKey("Level", $"{Player.level}");
        Services.CrashReporter.SetCustomKey("Exp", $"{Player.exp}");
        Services.CrashReporter.SetCustomKey("Language", Loc.Language);
        if (!FirebaseInit.isFirebaseInitialized)
            return;

        var socialType = LoginPreferences.Type switch
        {
            LoginType.Guest => null,
            LoginType.Facebook => "Facebook",
            LoginType.GooglePlay => "Google",
            _ => "GameCenter",
        };
        // A guest has no social type, so neither social property is sent.
        if (socialType != null)
        {
            Services.Analytics.SetUserProperty("SocialType", socialType);
            Services.Analytics.SetUserProperty("SocialId", Player.socialId);
        }
        Services.Analytics.SetUserProperty("deviceId", Services.Device.UniqueId);
        Services.Analytics.SetUserProperty("Level", $"{Player.level}");
    }
}
