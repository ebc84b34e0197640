/*
 * Registers the settings and change-name screens with the menu and builds the settings page from
 * an account row, a grid of tiles, the shared options, two further switches and a line with the
 * player's id and version. Build makes the controls first, passes them to the screen controller,
 * and then joins the buttons that need that controller. The credits and delete dialogs are built
 * together with the page and live under the same node. Two small controllers on that node look
 * after one switch each.
 */
using static Vortelin.Content.Kit;

namespace Vortelin.Content;

/// <summary>The settings screen.</summary>
public sealed class SettingsScreen : IContentModule
{
    public const string Art = "Menu/Settings/";

    /// <summary>The signs of the three kinds of account.</summary>
    public const string ProfileIcon = MenuArt.Sheet + "rider";
    public const string GamesIcon = UiIcon.Trophy;
    public const string GameHubIcon = UiIcon.Star;

    /// <summary>
    /// Used both for the cells of the flow and for the tiles inside them, so the two sizes cannot
    /// drift apart.
    /// </summary>
    private const float TileSize = 96;

    private static readonly Template<UISetting_Controller> Template = new("Settings", Build);

    public void Register()
    {
        MenuContent.AddScreen(UIKeys.Setting, Template, ScreenRule.Cover);
        // The name dialog has a screen key and a data type of its own, so it is opened through the
        // menu, unlike the credits and delete dialogs, which the settings controller holds as
        // fields.
        MenuContent.AddScreen<ChangeNameUIData>(UIKeys.ChangeName, AccountDialogs.ChangeName);
    }

    private static UISetting_Controller Build(Node node)
    {
        var (story, language) = (Tile(MenuArt.Sheet + "book", "Home/Story"), Tile(Art + "globe", "Setting/Language"));
        var credits = Tile(UiIcon.Heart, "Setting/Credits");
        var delete = Tile(MenuArt.Sheet + "bin", "Setting/DeleteAccount");
        // The handlers of this tile and the next are static, so they can be joined before the
        // controller exists. The language, credits and delete tiles call instance methods and have
        // to wait until after Modal.
        var rename = Tile(UiIcon.Edit, "Setting/Name").OnClick(UISetting_Controller.OnClickButtonChangeName);
        var restore = Tile(UiIcon.Refresh, "Setting/Restore").OnClick(UISetting_Controller.OnClickButtonRefreshIAP);
        // Links is run through once here, so the addresses are read when the screen is built; an
        // address that changes later does not add or remove a tile on a screen already built.
        var tiles = Flow(new Vector2(TileSize), 22, [rename, language, story, credits, restore, delete, .. Links()]);

        // The backup button contains both of its faces, the cloud with its label and the clock
        // with the countdown. The controller receives them as canSaveContainer and
        // notSaveContainer, and nothing here hides either.
        var (canSave, wait) = (Amount("Ui/Widgets/cloud", Text("Setting/Backup")), Text());
        var (profile, games, gameHub) = (Icon(ProfileIcon, 42), Icon(GamesIcon, 42), Icon(GameHubIcon, 42));
        var account = Row(
            Button(Tone.Info, Row(gap: 6, profile, games, gameHub, Text().As(out var state)))
                .Named("Account")
                .Wide()
                .Grow()
                .As(out var signIn),
            Button(Tone.Confirm, canSave, Amount(UiIcon.Clock, wait).As(out var waiting))
                .Named("Backup")
                .Wide()
                .Grow()
                .As(out var backup)
        );
        var options = SettingOptions.AddTo(Column(gap: 10));
        var list = List(
            account.Height(104),
            tiles.Padding(new Edges(0, 4, 0, 22)),
            options,
            Row(
                gap: 10,
                Option("Setting/SecondFinger", out var secondFinger),
                Option("Setting/LowFrameRate", out var lowFrameRate)
            ),
            Identity(out var id)
        );
        var page = Page(Place.Workshop, Heading("Home/Settings"), BackButton().As(out var back), list.Grow());
        // Credits() and DeleteAccount() run inside this initializer, so each built settings screen
        // has its own pair of dialogs. The login sprite uses the same tone as the account button
        // was made with, and the logout sprite the danger tone; keep the first in step with the
        // button.
        var screen = Widgets.Modal(
            node.Hidden(),
            back,
            new UISetting_Controller
            {
                contentPanel = page,
                configurationController = options,
                btnStorybook = story,
                txtId = id,
                creditsController = AccountDialogs.Credits(),
                deleteAccountController = AccountDialogs.DeleteAccount(),
                languageTemplate = LoginDialogs.Languages,
                buttonFacebook = signIn,
                txtAccount = state,
                iconFB = profile,
                iconGooglePlay = games,
                iconGameCenter = gameHub,
                spriteLogin = ButtonSprite(Tone.Info),
                spriteLogout = ButtonSprite(Tone.Danger),
                btnSave = backup,
                canSaveContainer = canSave,
                notSaveContainer = waiting,
                txtSaveCountdown = wait,
            }
        );
        // The dialog builders return their trees unplaced. Adding them here makes them part of
        // this screen, beside the page and not inside it.
        node.Add(screen.creditsController, screen.deleteAccountController);
        signIn.Clicked += screen.OnClickButtonFacebook;
        backup.Clicked += screen.OnClickSaveAccount;
        language.Clicked += screen.OnClickButtonLanguages;
        credits.Clicked += screen.OnClickButtonCredits;
        delete.Clicked += screen.OnClickButtonDeleteAccount;
        story.Clicked += UISetting_Controller.OnButtonStoryClicked;
        // The story tile reports a refused press apart from a click, so it needs this second
        // handler.
        story.Refused += UISetting_Controller.OnStoryRefused;
        // These controllers share the node with the screen controller but are not among its
        // fields, so each switch can be changed or removed without touching UISetting_Controller.
        node.Attach(new UISettingFPS_Controller { toggle = lowFrameRate });
        node.Attach(new UISettingSkillActivation_Controller { toggleSecondFingger = secondFinger });
        return screen;
    }

    private static Button Tile(string icon, string key) => MenuArt.Tile(icon, key, TileSize);

    /// <summary>A tile for each outside page that has an address.</summary>
    private static IEnumerable<Node> Links()
    {
        // The rating tile stands outside the table below because its click goes to the settings
        // controller, whereas the pages in the table open their address directly.
        var settings = Services.Settings;
        if (settings.StorePageAddress != "")
            yield return Tile(UiIcon.Star, "Setting/Rate").OnClick(UISetting_Controller.OnClickButtonReview);
        (string Address, string Icon, string Key)[] pages =
        [
            (settings.FanPageAddress, MenuArt.Sheet + "pennant", "Setting/FanPage"),
            (settings.ContactAddress, UiIcon.Mail, "Setting/Contact"),
            (settings.PrivacyPolicyAddress, UiIcon.Lock, "Setting/Privacy"),
            (settings.WebPaymentAddress, UiIcon.Diamond, "Setting/WebShop"),
        ];
        // Each pass of the loop has its own page variable, so every handler keeps the address of
        // its own tile.
        foreach (var page in pages.Where(page => page.Address != ""))
            yield return Tile(page.Icon, page.Key).OnClick(() => Services.Device.OpenUrl(page.Address));
    }

    /// <summary>
    /// Returns the whole card for the layout and gives the switch back through the out parameter
    /// for a controller. The switch is named after the last part of the key: "Setting/LowFrameRate"
    /// gives "LowFrameRate".
    /// </summary>
    private static Node Option(string key, out Toggle toggle) =>
        Card(
                Row(
                    gap: 8,
                    Caption(key, lines: 2).Align(Anchor.Left).Grow(),
                    Switch().Named(Path.GetFileName(key)).As(out toggle)
                )
            )
            .Width(345);

    /// <summary>
    /// The id caption is left without text and passed out for the screen controller, while the
    /// version text is set once, when the screen is built.
    /// </summary>
    private static Node Identity(out Label id)
    {
        // In test mode a coloured DEV mark follows the version, so the caption has to understand
        // colour tags.
        var version = $"Version: {GameConstant.Version}{(GameSetting.isTestMode ? " <color=yellow>DEV</color>" : "")}";
        return Row(
            Column(
                    gap: 0,
                    Caption().Sized(22).Align(Anchor.Left).As(out id),
                    Caption().Sized(22).Showing(version).Align(Anchor.Left)
                )
                .Grow(),
            SmallButton(Tone.Quiet, "Setting/CopyId").OnClick(UISetting_Controller.OnClickButtonCopyIDToClipboard)
        );
    }
}
