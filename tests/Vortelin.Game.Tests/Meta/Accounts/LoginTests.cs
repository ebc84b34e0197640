/*
 * Plays the way from the title into the game: signing in as a guest or with an account, finding
 * and loading cloud backups, and meeting services that fail. Other tests cover language, gift
 * codes, registration and the counters of a new day. No game runs until a test starts one, because
 * settings and the login scene must be chosen first. Most account tests open the signed-out title,
 * tap through its dialogs, and compare the save, the login type and the requested scene. The
 * backup folder outlives a restart, so one test can make a backup and find it again as a later
 * player.
 */
using Vortelin.Platform;

namespace Vortelin.Tests;

public sealed class LoginTests : ServiceTest
{
    private const string WithProfile = "Sign in with your profile";

    /// <summary>
    /// The first start is left to the tests because the cloud folder must be set before it. The
    /// folder is named in full, so a game started in another data folder still finds the same
    /// backups.
    /// </summary>
    public LoginTests()
        : base(startsGame: false) =>
        Settings = Settings with { CloudFolder = Path.Combine(DataFolder, "shared-cloud") };

    private static string? RequestedScene => SceneLoader.Instance.RequestedScene;

    [Fact]
    public void A_first_start_signs_up_as_a_guest_without_a_title()
    {
        // This start stops in the empty login scene, so nobody has signed in when the referrer is
        // stored. The restart then runs the real login as a first visit.
        StartGame();
        Preferences.SetText("install_referrer", "source=friend");
        UsesRealLogin = true;

        RestartGame();
        RunUntil(() => RequestedScene == SceneNames.Cutscene, timeLimit: 1);

        Assert.True(LoginPreferences.IsSignedIn);
        Assert.Equal(
            [1, 1, 1],
            new[] { "first_open_vortelin source=friend", "sign_up sign_up_method=guest", "Attribution" }.Select(
                CountLogged
            )
        );
        // The referrer has been used up, so a later start cannot report it again.
        Assert.Equal("", InstallReferrerReceiverBridge.getReferrerString());
    }

    [Fact]
    public void A_first_start_goes_on_when_its_warning_has_been_read()
    {
        Settings = Settings with { UnreadableLine = 3 };
        UsesRealLogin = true;

        StartGame();
        RunSeconds(3);

        Assert.True(Shows(Loc.Format("Error/UnreadableSettings", 3)));
        Choose("OK");
        RunUntil(() => RequestedScene == SceneNames.Cutscene, timeLimit: 1);
    }

    [Theory]
    [InlineData(WithProfile, LoginType.Facebook)]
    [InlineData("Sign in with a games account", LoginType.GooglePlay)]
    [InlineData("", LoginType.GameCenter)]
    public void A_backup_comes_back_in_an_empty_folder(string button, LoginType type)
    {
        OpenSignedOut();
        SignIn();
        // An account without a backup goes straight to the cutscene, which shows that sign-in is
        // complete and a backup can be made for it.
        RunUntil(() => RequestedScene == SceneNames.Cutscene);
        RunSeconds(1);
        // With a name, a game that ends here would skip the tutorial at its next start.
        Assert.False(Player.hasCreatedAccount);
        (Player.name, Player.gold, Player.level, Data.storyModeData.currentMap) = ("Ada", 4321, 7, 9);
        BackUp();
        // The moment is read right after the upload, because the question shown later names the
        // time of the backup.
        var madeAt = TimeText.Moment(Clock.LocalNow);

        // The other folder has no save, so the gold can only return through the shared cloud
        // folder. Level 7 and map 9 reappear in the question as "rider level 7, 9 stages won".
        OpenSignedOut(Path.Combine(DataFolder, "new-computer"));
        SignIn();
        RunUntil(() => Shows($"Backup from {madeAt}: rider level 7, 9 stages won"));
        Assert.NotEqual(4321, Player.gold);
        Choose("Load");

        Assert.Equal(type == LoginType.Facebook, FacebookAPI.AccessTokenString != "");
        Assert.Equal(
            ("Ada", 4321, type, SceneNames.MainMenu),
            (Player.name, Player.gold, LoginPreferences.Type, RequestedScene)
        );

        void SignIn()
        {
            // This kind of sign-in is started through its handler and not by a tap, which is why
            // its case has an empty button text.
            if (type == LoginType.GameCenter)
                Scenes.FindAll<LoginManager>().Single().OnButtonLoginGameCenterClicked();
            else
                Finger.Tap(button);
        }
    }

    [Theory]
    [InlineData("Load", 4321, SceneNames.Login)]
    [InlineData("No", 5, SceneNames.Cutscene)]
    public void Linking_on_the_title_waits_for_the_answer_about_the_backup(string answer, int gold, string scene)
    {
        OpenSignedOut();
        Finger.Tap(WithProfile);
        RunUntil(() => RequestedScene == SceneNames.Cutscene);
        (Player.name, Player.gold) = ("Ada", 4321);
        BackUp();

        // The sign-in is remembered again after signing out, so the title opens for a signed-in
        // guest who can link an account. The 5 gold set next tells this guest's save from the
        // backup's 4321.
        OpenSignedOut(beforeTitle: LoginPreferences.RememberSignIn);
        Player.gold = 5;
        Finger.Tap(CommonUtility.findChildByName(Scenes.Root, "LinkAccount")!);
        Choose(WithProfile);
        RunUntil(() => Shows("Backup found"));
        RunSeconds(1);
        // Closing the window now must leave a guest, who is asked again on linking.
        Assert.Equal(LoginType.Guest, LoginPreferences.Type);
        Choose(answer);

        // "Load" brings back 4321 gold and goes through the login scene again. "No" keeps the
        // guest's 5 gold and goes on to the cutscene. The account is linked either way.
        Assert.Equal((gold, scene, LoginType.Facebook), (Player.gold, RequestedScene, LoginPreferences.Type));
    }

    [Fact]
    public void Declining_a_backup_starts_the_account_anew()
    {
        OpenSignedOut();
        Finger.Tap(WithProfile);
        RunUntil(() => RequestedScene == SceneNames.Cutscene);
        Player.gold = 4321;
        BackUp();
        // The id is kept to show that declining replaces the progress but not the account.
        var account = Player.socialId;

        OpenSignedOut();
        Finger.Tap(WithProfile);
        RunUntil(() => Shows("Backup found"));
        Choose("No");

        Assert.NotEqual(4321, Player.gold);
        Assert.Equal((account, SceneNames.Cutscene), (Player.socialId, RequestedScene));
    }

    [Fact]
    public void Signing_in_to_an_account_without_a_backup_asks_before_it_drops_a_save_that_was_put_back()
    {
        // The name and gold are set after signing out has cleared the login, so the title finds a
        // save with progress and no account. No backup exists here, so signing in would replace
        // that save with nothing.
        OpenSignedOut(beforeTitle: () => (Player.name, Player.gold) = ("Ada", 4321));

        Finger.Tap(WithProfile);
        RunUntil(() => Shows("Start over as a new rider?"));
        // Leaving the question counts as a refusal: neither the gold nor the login type may have
        // changed.
        PressBack();

        Assert.Equal((4321, LoginType.Guest), (Player.gold, LoginPreferences.Type));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_player_is_told_of_a_damaged_backup_which_outlasts_the_next_one(bool isOnTitle)
    {
        // Without the extra step the title offers sign-in directly. With it a guest is signed in
        // and has to go through linking, so both ways meet the damaged backup.
        OpenSignedOut(beforeTitle: isOnTitle ? null : LoginPreferences.RememberSignIn);
        var folder = Directory.CreateDirectory(Path.Combine(DataFolder, "shared-cloud", "SaveData")).FullName;
        // The file takes the place and name of this profile's backup, but its text breaks off and
        // cannot be read as a save.
        File.WriteAllText(Path.Combine(folder, new LocalProfile(Settings.ProfileName).Id), "half a sa");
        if (!isOnTitle)
            Finger.Tap(CommonUtility.findChildByName(Scenes.Root, "LinkAccount")!);
        Choose(WithProfile);
        RunUntil(() => Shows("damaged"));
        Choose("OK");
        RunUntil(() => RequestedScene == SceneNames.Cutscene);
        BackUp();

        Assert.Equal(LoginType.Facebook, LoginPreferences.Type);
        // The next upload must set the damaged file aside under a name ending in " before", with
        // its contents untouched.
        Assert.Contains(Directory.GetFiles(folder, "* before"), file => File.ReadAllText(file) == "half a sa");
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_failed_sign_in_or_lookup_leaves_the_guests_save_alone(bool isTheCloudDown)
    {
        // With the cloud down the sign-in works and the lookup fails; in the other case the
        // sign-in itself fails. Both must end in a message and leave a guest who can still play.
        Settings = Settings with
        {
            Services = isTheCloudDown
                ? new() { CloudStore = Availability.Unavailable }
                : new() { SocialLogin = Availability.Unavailable },
        };
        OpenSignedOut();
        Player.gold = 4321;

        Finger.Tap(WithProfile);
        RunUntil(() => TopPopup is PopupMessageController);
        Choose("OK");

        Assert.Equal((4321, LoginType.Guest, false), (Player.gold, LoginPreferences.Type, LoginPreferences.IsSignedIn));
        Finger.Tap("Play as guest");
        Assert.Equal((4321, SceneNames.Cutscene), (Player.gold, RequestedScene));
    }

    [Fact]
    public void An_account_whose_backup_cannot_be_looked_up_is_not_linked()
    {
        Settings = Settings with { Services = new() { CloudStore = Availability.Unavailable } };
        StartGame();

        // The login popup is opened without the title, so this covers linking from inside the
        // game.
        PopupManager.Instance.CreatePopupLogin(null);
        Assert.IsType<PopupLoginController>(TopPopup).OnButtonLoginFBClicked();
        RunUntil(() => TopPopup is PopupMessageController);

        Assert.Equal((LoginType.Guest, ""), (LoginPreferences.Type, Player.socialId));
    }

    [Fact]
    public void A_service_that_refuses_never_strands_the_player()
    {
        // The service is replaced before the title loads, because the title checks the version as
        // it opens and must already meet the refusing one.
        OpenSignedOut(beforeTitle: () =>
        {
            Service.Node.Destroy();
            Node.Create("Refusing").Attach(new RefusingService());
        });

        // The first check fails and this one passes, so the next failure shown comes from the
        // sign-in.
        Choose("Try again");
        RunSeconds(1);
        Finger.Tap("Play as guest");
        Assert.True(Shows("1101-"));
        Choose("Close");

        Assert.False(LoginPreferences.IsSignedIn);
        // The version reply asks for a time-out of 1, yet requests keep twenty seconds.
        Assert.Equal(TimeSpan.FromSeconds(20), Service.Transport.RequestTimeOut);
        // A second tap must bring the message again, which shows that the title still responds
        // after a failure.
        Finger.Tap("Play as guest");
        Assert.IsType<PopupMessageController>(TopPopup);
    }

    [Theory]
    [InlineData("Update")]
    [InlineData("Quit")]
    public void A_version_that_is_no_longer_served_can_only_be_updated_or_left(string choice)
    {
        OpenSignedOut(beforeTitle: () =>
        {
            Service.Node.Destroy();
            Node.Create("Retired").Attach(new RetiringService());
        });
        Assert.True(Shows("Please update to keep playing"));
        // The game must wait for the player's choice. Both buttons then end in a request to quit.
        Assert.False(GameLoop.IsQuitRequested);

        Choose(choice);

        Assert.True(GameLoop.IsQuitRequested);
    }

    [Fact]
    public void A_silent_sign_in_tells_a_new_player_from_a_known_one()
    {
        StartGame();
        var scene = RequestedScene;
        List<bool> answers = [];

        LoginManager.CallLoginServiceOnly(answers.Add);
        // A save without a name counts as a new player and answers true. Once it has a name the
        // answer is false, and neither call may ask for another scene.
        Player.name = "Ada";
        LoginManager.CallLoginServiceOnly(answers.Add);

        Assert.Equal([true, false], answers);
        Assert.Equal(scene, RequestedScene);
    }

    [Fact]
    public void Another_language_can_be_chosen_on_the_title()
    {
        OpenSignedOut();
        // The added language borrows the term "UI/Update" for its name, so it appears as "Update"
        // in the list.
        Info.flagInfo.flags.Add(new Flag { languageCode = "xx", languageNameTerm = "UI/Update" });

        Finger.Tap(CommonUtility.findChildByName(Scenes.Root, "Language")!);
        Choose("Update");
        Choose("OK");

        Assert.Equal(1, CountLogged("change_language_home language_code=xx"));
        Assert.False(Shows("Update"));
    }

    /// <summary>
    /// The streak starts at 4. On the same day it stays there and the 5 games are kept; one day
    /// later it becomes 5 and the games restart at 0; after two days the chain is broken and it
    /// restarts at 1.
    /// </summary>
    [Theory]
    [InlineData(0, 5, 4)]
    [InlineData(1, 0, 5)]
    [InlineData(2, 0, 1)]
    public void Signing_in_on_a_later_day_restarts_the_counters(int daysAway, int gamesToday, int streak)
    {
        StartGame();
        Data.achievementData.SetValueToAchievement(AchievementValueType.LoginContinuous, 4, true);
        Data.lastLogedInDate = Now.Date.AddDays(-daysAway);
        Data.todayGamePlayCount = 5;

        // The reply is handed straight to the loading step, so no title or dialog is needed.
        Service.Login("guest", "guest", "device", (_, _, reply) => LoginManager.LoadDataFromServer(reply));

        var longest = Data.achievementData.achievements?.Last(detail =>
            detail.GetAchievementInfo()?.type == AchievementValueType.LoginContinuous
        );
        Assert.Equal((gamesToday, streak), (Data.todayGamePlayCount, longest?.currentValue));
    }

    [Fact]
    public void A_gift_code_is_tidied_across_its_boxes_and_never_valid()
    {
        OpenSignedOut();
        for (var opening = 0; opening < 2; opening++)
        {
            Finger.Tap(CommonUtility.findChildByName(Scenes.Root, "GiftCode")!);
            RunSeconds(0.5f);
            // Dashes, spaces and underscores are dropped and letters become capitals. The first
            // five characters fill one box and the next six the other, so "78x" finds no room.
            foreach (var key in "ab-c 1d_e2345678x")
            {
                Input.SendText($"{key}");
                // Keys come one frame apart in the first round and four in the second, so both
                // fast and slow typing are covered.
                RunFrames(1 + opening * 3);
            }
            Assert.Equal("ABC1D_E23456", Scenes.Find<UIGiftCodeControllerInput>()?.GetCode());
            // Six erasures empty the second box and leave the first one full, so the "Z" typed
            // next must land in the second.
            for (var erased = 0; erased < 6; erased++)
            {
                Input.SendKey(Key.Backspace);
                RunFrames(2);
            }
            Input.SendText("Z");
            RunFrames(2);
            Assert.Equal("ABC1D_Z", Scenes.Find<UIGiftCodeControllerInput>()?.GetCode());

            if (opening == 0)
                Choose("Redeem");
            else
                Input.SendKey(Key.Enter);
            RunSeconds(0.4f);
            Assert.True(Shows("not valid") && !LoadingCanvas.Instance.IsShowing);
            RunSeconds(3);
            PressBack();
            // The screen must be gone before the loop opens it again, or the second round would
            // begin with old text.
            Assert.Null(UIGiftCodeManager.instance);
        }
    }

    [Fact]
    public void The_gift_code_screen_tells_its_opener_when_it_is_left()
    {
        OpenSignedOut();
        var (left, gone) = (0, 0);
        Content.LoginDialogs.GiftCode.Create().StartShowController(() => left++);
        RunSeconds(0.5f);

        // Hiding by code calls only the callback given here. Leaving by the back key calls the
        // opener's, so each counter ends at 1.
        UIGiftCodeManager.instance?.StartHideController(() => gone++);
        RunSeconds(0.5f);
        Content.LoginDialogs.GiftCode.Create().StartShowController(() => left++);
        RunSeconds(0.5f);
        PressBack();

        Assert.Equal((1, 1), (left, gone));
    }

    [Fact]
    public void Registering_needs_a_name_and_a_mount_and_saves_both()
    {
        StartGame();
        SceneLoader.Instance.LoadLevel(SceneNames.Register);
        RunSeconds(2);
        Finger.Tap(Screen.Size / 2);
        RunSeconds(1.5f);

        // A blank name is refused, then a forbidden one, and " Ada " is accepted and saved without
        // its spaces.
        Input.SendText("  ");
        Choose("OK");
        Assert.True(Shows("enter your name"));
        Scenes.Find<TextInput>()?.Text = "Admin";
        Choose("OK");
        Assert.True(Shows("isn't allowed"));
        Scenes.Find<TextInput>()?.Text = " Ada ";
        Choose("OK");
        PressBack();
        Assert.True(Shows(Constant.kQuitGameWarning));
        // The second press closes the warning and leaves registration where it was.
        PressBack();
        Choose("Let's fly!");
        Assert.True(Shows("Choose a mount first"));
        var choices = Scenes.FindAll<ChooseBrivelSelectionItem_Controller>();
        var choice = choices[^1];
        Finger.Tap(choices[0]);
        RunSeconds(1);
        Finger.Tap(choice);
        RunSeconds(1);
        var heights = choices.Select(item => item.chooseBrivelSelectionItemPanel.imageAvatar.Node.LocalPosition.Y);
        // Another mount was tapped first, so this shows that the highlight has moved: only the
        // last choice may be raised.
        Assert.Equal([choice], choices.Zip(heights).Where(item => item.Second > 1).Select(item => item.First));
        Choose("Let's fly!");
        Assert.Equal(SceneNames.MainMenu, RequestedScene);

        // Starting again drops the running game without saving, so the name and mount can be read
        // only if registering wrote them itself.
        StartGame();
        Assert.Equal(("Ada", choice.mountType), (Player.name, Data.mountData.originalMountType));
    }

    [Fact]
    public void A_panel_that_goes_away_half_open_leaves_the_screen_usable()
    {
        StartGame();
        var entry = Content.LoginDialogs.GiftCode.Create();

        entry.StartShowController();
        Assert.True(ScreenOverlayCanvasManager.Instance.IsVisible());
        // No time passes between showing and destroying the panel, so the overlay must be released
        // although the opening never finished.
        entry.Node.Destroy();

        Assert.False(ScreenOverlayCanvasManager.Instance.IsVisible());
    }

    private static void Choose(string button)
    {
        // The pause before the tap lets a dialog finish opening, and the one after lets its answer
        // take effect before the test looks.
        RunSeconds(0.4f);
        Finger.Tap(button);
        RunSeconds(0.4f);
    }

    private static void BackUp()
    {
        // A scene still loading is allowed to finish first. The upload is then awaited to its
        // callback, because the next start drops the running game.
        RunUntil(() => !SceneLoader.isLoading);
        var isDone = false;
        ApplicationManager.instance.StartRoutine(
            ApplicationManager.instance.UploadToFirebaseStorage(() => isDone = true)
        );
        RunWithNetwork(() => isDone);
    }

    /// <summary>Shows the title as it is after signing out.</summary>
    private void OpenSignedOut(string? dataFolder = null, Action? beforeTitle = null)
    {
        StartGame(dataFolder);
        LoginPreferences.RememberSignIn();
        ApplicationManager.ClearLoginInfo();
        // This runs after signing out, which would otherwise undo its changes, and before the real
        // login scene replaces the empty one and is loaded.
        beforeTitle?.Invoke();
        new Content.LoginScene().Register();
        ApplicationManager.instance.BackToSceneLogin();
        RunSeconds(4);
    }

    /// <summary>Asks for a newer version.</summary>
    private sealed class RetiringService : WebserviceHelper
    {
        /// <summary>
        /// The check itself succeeds, so the title reacts to the forced update and not to a failed
        /// request.
        /// </summary>
        public override void CheckVersion(
            string gameVersion,
            string os,
            Action<bool, WSError?, WSCheckVersionResponse>? onFinished
        ) =>
            onFinished?.Invoke(true, nullResponseError, new() { forceUpdate = true, link = "https://127.0.0.1/store" });
    }

    /// <summary>Fails the first version check and every sign-in.</summary>
    private sealed class RefusingService : WebserviceHelper
    {
        /// <summary>
        /// Counts earlier checks: at 0 the answer is a failure, and from 1 on a success.
        /// </summary>
        private int checks;

        public override void CheckVersion(
            string gameVersion,
            string os,
            Action<bool, WSError?, WSCheckVersionResponse>? onFinished
        ) =>
            onFinished?.Invoke(
                checks++ > 0,
                nullResponseError,
                new() { api = serviceBaseURL, connectTimeOutConfig = 1 }
            );

        public override void Login(
            string kind,
            string loginToken,
            string deviceId,
            Action<bool, WSError?, WSLoginResponse>? onFinished
        ) => onFinished?.Invoke(false, new WSError(WSError.SocialLoginExpired), new());
    }
}
