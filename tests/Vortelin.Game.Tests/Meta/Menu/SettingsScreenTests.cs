/*
 * Drives the settings screen and the dialogs and panels around it (renaming, language, sign-in and
 * sign-out, backup, account deletion, story book and VIP panel) through a running menu. A test
 * sets player or platform state, opens the menu, acts by a tap or by calling a controller, lets
 * game time run, and then checks stored state and visible text. Player, Settings, Services and the
 * login preferences are shared state, so the order matters: settings go in before StartGame, and a
 * failing cloud is swapped in only once the screen is open. Rename and Erase hold the repeated
 * dialog steps, and SilentCloud supplies the cloud failures.
 */
namespace Vortelin.Tests;

public sealed class SettingsScreenTests : MenuTest
{
    /// <summary>
    /// The price depends on the renames already made. With 0 made, the change costs nothing and
    /// brings 100 diamonds; with 1 made it costs 20 (50 to 30); with 5 made it costs 200 (250 to
    /// 50).
    /// </summary>
    [Theory]
    [InlineData(0, 0, 100)]
    [InlineData(1, 50, 30)]
    [InlineData(5, 250, 50)]
    public void A_new_name_pays_once_and_then_costs_and_keeps_the_token(int changes, int diamonds, int left)
    {
        (Player.changeNameCount, Player.diamond) = (changes, diamonds);
        OpenMenu();
        WebserviceHelper.Instance.accessToken = "kept";

        // The outer spaces must go while the tag stays as typed; the PlainText check below shows
        // that the label prints it instead of reading it as markup.
        Rename("  <b>Bea ");

        Assert.Equal(("<b>Bea", left, changes + 1), (Player.name, Player.diamond, Player.changeNameCount));
        Assert.Equal(Player.name, Hub.txtName.PlainText);
        Assert.Equal("kept", WebserviceHelper.Instance.accessToken);
        Assert.Equal("", Hub.TopKey);
    }

    /// <summary>
    /// The second rename costs 20, so 19 diamonds are one short. "Ada " equals the present name
    /// once trimmed, and must not be charged for.
    /// </summary>
    [Theory]
    [InlineData("   ", 100)]
    [InlineData("Bea", 19)]
    [InlineData("Ada ", 100)]
    public void A_blank_unaffordable_or_present_name_changes_nothing(string name, int diamonds)
    {
        (Player.name, Player.changeNameCount, Player.diamond) = ("Ada", 1, diamonds);
        OpenMenu();
        Rename(name);
        Assert.Equal(("Ada", diamonds), (Player.name, Player.diamond));
    }

    [Fact]
    public void Another_language_reloads_the_menu_and_is_remembered()
    {
        // The added language borrows the term "UI/Update" for its name, which gives its entry in
        // the list the text "Update" for the loop below to tap.
        Info.flagInfo.flags.Add(new Flag { languageCode = "xx", languageNameTerm = "UI/Update" });
        OpenMenu();
        Show(UIKeys.Setting);
        var hub = Hub;

        foreach (var step in new[] { "Language", "Update", "OK", "OK" })
        {
            Finger.Tap(step);
            RunSeconds(0.5f);
        }
        RunUntil(() => !LoadingCanvas.Instance.IsShowing);

        // The local still refers to the old hub, so it can equal null only because the engine's
        // comparison treats a destroyed component as null. Together the two halves show that the
        // menu was rebuilt, not just relabelled.
        Assert.True(hub == null && Hub != null);
        Assert.Equal(Loc.Language, Preferences.GetText("Language"));
    }

    [Fact]
    public void Asking_a_store_that_is_away_for_purchases_says_so()
    {
        // The store's availability has to be set before StartGame, as the services are made from
        // these settings.
        Settings = new() { Services = new() { Store = Platform.Availability.Unavailable } };
        StartGame();
        OpenMenu();
        Show(UIKeys.Setting);

        Finger.Tap("Purchases");

        RunUntil(() => Shows("The store can't be reached right now."));
    }

    [Fact]
    public void Signing_out_leads_to_the_title()
    {
        OpenMenu();
        (LoginPreferences.Type, Player.socialId) = (LoginType.GooglePlay, "someone");
        Show(UIKeys.Setting);
        // The same text is tapped twice, first on the button and then in the question it raises.
        // The strings in the array only name the steps, and the second of waiting lets the
        // question appear.
        foreach (var _ in new[] { "the button", "the question" })
        {
            Finger.Tap(Loc.Get("Setting/Setting_LogOut"));
            RunSeconds(1);
        }
        RunUntil(() => Scenes.CurrentName == SceneNames.Login);
        Assert.False(LoginPreferences.IsSignedIn);
    }

    [Fact]
    public void Moving_to_the_title_for_another_sign_in_drops_the_tokens()
    {
        OpenMenu();
        (WebserviceHelper.Instance.accessToken, GuestManager.accessToken) = ("old", "older");

        // This skips the taps and starts the move directly. Both tokens were filled beforehand, so
        // finding "" and "guest" afterwards proves that they were reset and had not merely been
        // unset.
        Hub.GetScreen<UISetting_Controller>(UIKeys.Setting).StartMoveToLogInScreen();
        RunUntil(() => Scenes.CurrentName == SceneNames.Login);

        Assert.Equal(("", "guest"), (WebserviceHelper.Instance.accessToken, GuestManager.accessToken));
        Assert.Equal(LoginType.Facebook, LoginPreferences.Type);
    }

    [Fact]
    public void The_low_frame_rate_acts_at_once_and_outlasts_a_scene_change()
    {
        OpenMenu();
        Show(UIKeys.Setting);
        Finger.Tap(Hub.GetScreen<UISetting_Controller>(UIKeys.Setting).Node.Require<UISettingFPS_Controller>().toggle);
        // No time is run between the tap and this check, so the rate must change in the tap
        // itself. Loading the menu again then shows that the scene's start does not put another
        // rate back.
        Assert.Equal(30, GameLoop.TargetFrameRate);
        LoadMenu();
        Assert.Equal(30, GameLoop.TargetFrameRate);
    }

    [Fact]
    public void The_backup_waits_a_day_by_the_games_clock()
    {
        OpenMenu();
        // The last save lies exactly one day back by the game's own clock, so the button is still
        // off as the screen opens and comes on within the 2.1 seconds run below.
        Data.lastSaveTime = DateTimeHelper.Instance.GetTimeNow().AddDays(-1);
        Hub.TriggerShowUI(UIKeys.Setting);
        var settings = Hub.GetScreen<UISetting_Controller>(UIKeys.Setting);
        Assert.False(settings.btnSave.Interactable);

        RunSeconds(2.1f);
        Assert.True(settings.btnSave.Interactable);
    }

    [Fact]
    public void The_gift_for_the_first_link_is_announced_as_it_comes_by_mail()
    {
        OpenMenu();
        PopupManager.Instance.CreatePopupLogin(null);
        RunSeconds(1);

        Finger.Tap(Loc.Get("Login/WithGames"));

        // The announcement must come within the limit of 5, and the mail count is checked as well,
        // so the message alone is not enough to pass.
        RunUntil(() => Shows(Loc.Get("UI/checkMailBox")), timeLimit: 5);
        Assert.True(Home.homeScreenResponse.newMailCount > 0);
    }

    [Fact]
    public void A_backup_tells_where_it_lies_though_the_settings_file_names_another_folder_by_now()
    {
        Settings = new() { CloudFolder = "My Drive/Vortelin" };
        StartGame();
        OpenMenu();
        (LoginPreferences.Type, Player.socialId) = (LoginType.Facebook, "local-rider");
        // The file is rewritten after the game has started. The message must still name the folder
        // the game started with, resolved under the data folder, because that is where the backup
        // was put.
        File.WriteAllText(Path.Combine(DataFolder, "settings.json"), """{ "cloudFolder": "elsewhere" }""");
        Show(UIKeys.Setting);

        Finger.Tap("Back up");

        RunUntil(() => Shows(Path.Combine(DataFolder, "My Drive", "Vortelin")));
    }

    /// <summary>
    /// The expected gold tells which save the file holds at the end: 4321 is the player's own
    /// second backup, kept on Cancel, and 5 is the progress that replaces it on OK.
    /// </summary>
    [Theory]
    [InlineData("Cancel", 4321)]
    [InlineData("OK", 5)]
    public void A_backup_asks_once_before_it_replaces_other_progress(string answer, int goldInBackup)
    {
        OpenMenu();
        (LoginPreferences.Type, Player.socialId, Player.gold) = (LoginType.Facebook, "local-rider", 1);
        Show(UIKeys.Setting);
        var settings = Hub.GetScreen<UISetting_Controller>(UIKeys.Setting);
        // The second round overwrites the player's own backup and must reach "Backed up" without a
        // question. Going back closes the message, so a later check can't find the old one.
        foreach (var gold in new[] { 1, 4321 })
        {
            Player.gold = gold;
            settings.OnClickSaveAccount();
            RunUntil(() => Shows("Backed up"));
            PressBack();
        }
        // As if that had been another player's.
        (Data.lastDateOnline, Player.gold) = (default, 5);

        settings.OnClickSaveAccount();
        RunUntil(() => Shows("Replace the backup?"));
        RunSeconds(1);
        Finger.Tap(answer);
        RunSeconds(2);

        Assert.Equal(answer == "OK", Shows("Backed up"));
        // The cloud of these tests is a folder on disk, with the save filed under the player's
        // social id.
        var backup = File.ReadAllText(Path.Combine(DataFolder, "cloud", "SaveData", "local-rider"));
        Assert.Equal(goldInBackup, DataManager.Load(backup).playerData.gold);
    }

    [Fact]
    public void Deleting_the_account_erases_its_backup()
    {
        OpenMenu();
        (LoginPreferences.Type, Player.socialId) = (LoginType.Facebook, "local-rider");
        Show(UIKeys.Setting);
        var settings = Hub.GetScreen<UISetting_Controller>(UIKeys.Setting);
        // A backup has to exist first, or its absence at the end would prove nothing.
        settings.OnClickSaveAccount();
        RunUntil(() => Shows("Backed up"));
        PressBack();

        Erase(settings.deleteAccountController);
        RunUntil(() => Shows("Account deleted"));

        Assert.False(Services.Cloud.Get("SaveData/local-rider").IsCompletedSuccessfully);
    }

    [Fact]
    public void An_account_that_stays_because_its_backup_is_out_of_reach_is_said_to_stay()
    {
        OpenMenu();
        Player.socialId = "local-rider";
        Show(UIKeys.Setting);
        // The cloud is swapped through a changed copy of the current services, which leaves the
        // others as they were. The message must carry the reason given by SilentCloud.
        Services.Current = Services.Current with { Cloud = new SilentCloud() };

        Erase(Hub.GetScreen<UISetting_Controller>(UIKeys.Setting).deleteAccountController);

        RunUntil(() => Shows("your account is still there.\nNo answer."));
    }

    [Fact]
    public void A_backup_that_fails_says_why()
    {
        OpenMenu();
        LoginPreferences.Type = LoginType.Facebook;
        Show(UIKeys.Setting);
        Player.socialId = "local-rider";
        Services.Current = Services.Current with { Cloud = new SilentCloud() };

        Hub.GetScreen<UISetting_Controller>(UIKeys.Setting).OnClickSaveAccount();

        RunUntil(() => Shows("No answer."));
        // The failure must also take down the loading overlay, which would otherwise stay over the
        // menu.
        Assert.False(LoadingCanvas.Instance.IsShowing);
    }

    /// <summary>
    /// The pieces run four to a page, the first belonging to level 2. Level 6 thus brings piece 4
    /// counted from zero, the first one on the second page. Asking for the next page must leave the
    /// book at page 2.
    /// </summary>
    [Fact]
    public void The_book_opens_on_the_new_piece_and_refuses_later_pages()
    {
        Player.level = 6;
        OpenMenu();
        Show(UIKeys.StoryBook, new StoryBookUIData { PlaysUnlockEffect = true });
        RunSeconds(1);
        var book = Hub.GetScreen<StoryBookController>(UIKeys.StoryBook);
        book.horizontalScrollSnap.Next();

        Assert.Equal("Page 2/12", book.txtPageIndex.Text);
        Assert.Equal(
            [true, false, false, false],
            book.pages[1].pieceCtrls.Select(piece => piece.image is { Enabled: true, Alpha: 1 })
        );
        Assert.Equal(Loc.Get("Story/Page_1"), book.pages[0].txtContent.Text);
    }

    [Fact]
    public void A_book_closed_under_its_flying_piece_has_that_piece_when_it_is_next_opened()
    {
        Player.level = 2;
        OpenMenu();
        Hub.TriggerShowUI(UIKeys.StoryBook, new StoryBookUIData { PlaysUnlockEffect = true });
        var book = Hub.GetScreen<StoryBookController>(UIKeys.StoryBook);
        // The wait ends while the piece is in flight, so the close below interrupts the effect.
        // Reopening without the unlock data must then show the finished state, with piece and text
        // fully opaque.
        RunUntil(() => book.unlockEffect.Node.IsActive);
        book.OnButtonCloseClicked();
        RunSeconds(2);

        Show(UIKeys.StoryBook);
        Assert.False(book.unlockEffect.Node.IsActive);
        Assert.Equal((1, 1), (book.pages[0].pieceCtrls[0].image.Alpha, book.pages[0].txtContent.Alpha));
    }

    /// <summary>
    /// With VIP 1 held and the points 5 short of VIP 2, the page reached first names the missing 5.
    /// Paging left from VIP 1 wraps to the last level, and right from there comes back to VIP 1, so
    /// index 0 is passed over.
    /// </summary>
    [Fact]
    public void The_VIP_panel_pages_round_and_measures_towards_a_level_not_yet_held()
    {
        var levels = GameInformation.instance.vipInfo.levels;
        (Player.vipData.vipLevel, Player.vipData.vipPoint) = (1, levels[2].vipPoint - 5);
        OpenMenu();
        Show(UIKeys.VipPanel);
        var panel = Hub.GetScreen<VipPanelController>(UIKeys.VipPanel);

        panel.OnButtonArrowLeftClicked();
        Assert.Equal("5 more points to reach VIP 2", panel.txtVipPointToUpLevel.Text);
        panel.OnButtonArrowLeftClicked();
        Assert.Equal($"VIP {levels.Count - 1}", panel.txtDisplayingVipLevel.Text);
        panel.OnButtonArrowRightClicked();
        Assert.Equal("VIP 1", panel.txtDisplayingVipLevel.Text);
        Assert.True(Shows("Get points"));

        Player.vipData.vipLevel = levels.Count - 1;
        // The panel is shown again to take in the new level. At the highest level there is nothing
        // left to gain, so the offer of points goes.
        panel.Show();
        Assert.False(Shows("Get points"));
    }

    /// <summary>
    /// The word "delete" must be typed before submitting; the second of waiting lets the final
    /// question open, whose button is then tapped by its text.
    /// </summary>
    private static void Erase(UIDeleteAccountController dialog)
    {
        dialog.Show();
        dialog.inputCommand.Text = "delete";
        dialog.OnClickButtonSubmit();
        RunSeconds(1);
        Finger.Tap("Delete");
    }

    /// <summary>
    /// The tap on the price label confirms the dialog, and the second after it leaves time for the
    /// change and the closing.
    /// </summary>
    private static void Rename(string name)
    {
        Show(UIKeys.ChangeName);
        var dialog = Hub.GetScreen<UIChangeNameController>(UIKeys.ChangeName);
        dialog.inputName.Text = name;
        Finger.Tap(dialog.txtPrice);
        RunSeconds(1);
    }

    /// <summary>
    /// It claims to be available, so callers get past that check and meet the failure in the calls
    /// themselves. These return tasks that have already failed, with the text the tests look for on
    /// screen.
    /// </summary>
    private sealed class SilentCloud : ICloudStore
    {
        public bool IsAvailable => true;

        public string Place => "";

        public Task<byte[]> Get(string name) => Fail<byte[]>();

        public Task Put(string name, byte[] content) => Fail<bool>();

        public Task Delete(string name) => Fail<bool>();

        private static Task<T> Fail<T>() =>
            Task.FromException<T>(new CloudStoreException(CloudStoreException.Unknown, "No answer."));
    }
}
