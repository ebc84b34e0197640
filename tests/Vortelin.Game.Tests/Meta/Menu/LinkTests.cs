/*
 * Checks where the menu's buttons lead on the web, and which pictures and names the game takes
 * over from outside. Each test adjusts the settings or services before StartGame, using the two
 * small classes at the end: Browser records addresses instead of opening them, and GamesAccount is
 * a player who is already signed in. AssertOpens taps buttons by their text and compares the
 * recorded addresses with the expected pages.
 */
using Vortelin.Platform;

namespace Vortelin.Tests;

/// <summary>What the menu fetches from the web, and where its buttons lead on it.</summary>
public sealed class LinkTests : MenuTest
{
    /// <summary>
    /// Shared with Browser, which appends to it. AssertOpens empties it before and after its check,
    /// so one group of links can't affect the next.
    /// </summary>
    private readonly List<string> opened = [];

    [Fact]
    public void Every_page_with_an_address_has_a_button_that_opens_it()
    {
        Settings = new DesktopSettings
        {
            StorePageAddress = "https://vortelin.example/rate",
            FanPageAddress = "https://vortelin.example/fans",
            ContactAddress = "https://vortelin.example/contact",
            PrivacyPolicyAddress = "https://vortelin.example/privacy",
            WebPaymentAddress = "https://vortelin.example/shop",
            OfflineNoticeAddress = "https://vortelin.example/saves",
            Community = new() { Wiki = "https://vortelin.example/wiki", SupportEmail = "help@vortelin.example" },
        };
        // Wraps the device that is already there, so that opening an address is the one thing that
        // changes.
        AdjustServices = services => services with { Device = new Browser(services.Device, opened) };
        StartGame();
        OpenMenu();

        Show(UIKeys.Setting);
        AssertOpens(("Rate us", "rate"), ("Fan page", "fans"), ("Contact", "contact"), ("Web shop", "shop"));
        AssertOpens(("Privacy", "privacy"));
        Show(ChatPanelController.ScreenKey);
        var chat = Hub.GetScreen<ChatPanelController>(ChatPanelController.ScreenKey);
        chat.btnWiki.Click();
        chat.btnEmail.Click();
        // Compared directly, since these buttons are clicked as objects rather than by text and
        // one leads to a mail address. The list holds just these two because AssertOpens left it
        // empty.
        Assert.Equal(["https://vortelin.example/wiki", "mailto:help@vortelin.example"], opened);

        LoginPreferences.RememberSignIn();
        // The login scene is registered before the game is sent back to it.
        new Content.LoginScene().Register();
        ApplicationManager.instance.BackToSceneLogin();
        RunSeconds(4);
        AssertOpens(("Privacy policy", "privacy"));
        Content.LoginDialogs.Notice.Create().Show();
        RunSeconds(1);
        AssertOpens(("More info", "saves"));
    }

    [Fact]
    public void Pictures_from_the_service_replace_the_built_in_ones()
    {
        Settings = new DesktopSettings { ServiceAddress = "https://vortelin.example/api" };
        AdjustServices = services =>
            services with
            {
                Http = new FixedService("""{"s":400,"code":501}"""),
                Games = new GamesAccount("Ann"),
            };
        StartGame();
        var face = Assert.IsType<Sprite>(Sprite.Load(UiIcon.Star));
        // The picture is stored under "face", and that key is then used wherever a picture's
        // address is expected: the player's avatar, the mail's sender and the pack's background.
        WebserviceHelper.Instance.imageLoader.StoreImage("face", face);
        Player.avatarUrl = "face";
        Data.mailBoxData.CreateAndAddNewMail("Veza", MailDetail.MailType.Person, new(ItemInfo.ItemID.gold, 5), 3600);
        Data.mailBoxData.listMails[^1].avatar = "face";

        OpenMenu();
        Assert.Equal(face, Hub.imgAvatar.Sprite);
        Hub.imgAvatar.Sprite = null;
        // No frame runs between this call and the assertion, so a picture that is already stored
        // must be set in the routine's first step.
        Hub.StartRoutine(Hub.WaitForAvatar());
        Assert.Equal(face, Hub.imgAvatar.Sprite);
        Show(UIKeys.Mailbox);
        Assert.Contains(Scenes.FindAll<UIMailBoxItem_Controller>(), mail => mail.imageAvatar.Sprite == face);
        PressBack();

        Show(UIKeys.CashShop);
        Scenes.FindAll<SpecialPackController>().Single().Turn(1);
        RunSeconds(1);
        var page = Scenes.FindAll<WeeklyPackController>()[0];
        // The page is filled by hand, because the background's address has to be the stored key.
        page.SetData(
            Scenes.FindAll<SpecialPackController>().Single().specialPackUIInfo.packs[0],
            new() { backgroundUrl = "face" }
        );
        Assert.Equal(face, page.imgBG.Sprite);
    }

    /// <summary>
    /// An empty name and one in characters the game can't show both leave "Rider" in place. In the
    /// last case the line break becomes a space and the name is cut to 16 characters, "Ann from the
    /// nor".
    /// </summary>
    [Theory]
    [InlineData("Ann", "Ann")]
    [InlineData("", "Rider")]
    [InlineData("山田", "Rider")]
    [InlineData("Ann\nfrom the north-west", "Ann from the nor")]
    public void Linking_an_account_takes_over_its_name_if_the_game_can_show_it(string name, string expected)
    {
        AdjustServices = services => services with { Games = new GamesAccount(name) };
        StartGame();
        Player.name = "Rider";

        PopupManager.Instance.CreatePopupLogin(null);
        Assert.IsType<PopupLoginController>(TopPopup).OnButtonLoginGooglePlayClicked();
        // The popup closes itself once the account is linked, so its absence marks the end of the
        // process.
        RunUntil(() => TopPopup == null);

        Assert.Equal(expected, Player.name);
    }

    /// <summary>
    /// Taps all the links first and then compares the whole list, so a wrong order, a missing page
    /// or one opened twice fails as well.
    /// </summary>
    private void AssertOpens(params (string Text, string Page)[] links)
    {
        opened.Clear();
        foreach (var (text, _) in links)
            Finger.Tap(text);
        Assert.Equal(links.Select(link => $"https://vortelin.example/{link.Page}"), opened);
        opened.Clear();
    }

    /// <summary>
    /// Answers Authenticate at once and with success, so linking goes straight on to taking over
    /// the name given here.
    /// </summary>
    private sealed class GamesAccount(string name) : IGamesService
    {
        public bool IsAuthenticated => true;
        public string UserId => "1";
        public string UserName => name;
        public string? AvatarUrl => "face";

        public void Authenticate(Action<bool> onResult) => onResult(true);
    }

    private sealed class Browser(IDevice device, List<string> opened) : IDevice
    {
        public string UniqueId => device.UniqueId;
        public bool IsReachable => device.IsReachable;
        public string SystemLanguage => device.SystemLanguage;
        public DeviceHardware Hardware => device.Hardware;
        public string? InstallReferrer => device.InstallReferrer;

        public void CopyToClipboard(string text) => device.CopyToClipboard(text);

        /// <summary>
        /// Records the address, so a test can read it and no browser starts.
        /// </summary>
        public void OpenUrl(string url) => opened.Add(url);

        public void Leave() => device.Leave();
    }
}
