/*
 * Builds the title screen on a single canvas and connects it to the components that run it. Small
 * helpers each build one part of the layout and return its buttons through out parameters, so that
 * Build can wire them in one place. LoginPanel gets the title images, the cover and the arrival
 * clip, LoginManager gets the buttons and answers their clicks, and LoginController holds both.
 * The order in Build matters: layout first, then panel, manager and controller, then the click
 * handlers.
 */
using static Vortelin.Content.Kit;

namespace Vortelin.Content;

/// <summary>The title screen: the first mount rises out of the clouds, the logo lands, and the buttons grow in.</summary>
public sealed class LoginScene : IContentModule
{
    private const string Logo = "Title/Logo";
    private const float ArrivalSeconds = 0.9f;
    private const float ButtonWidth = 520;

    public void Register() => Scenes.Register(SceneNames.Login, Build);

    private static void Build(Node scene)
    {
        var screen = scene.AddChild("Title");
        Canvas(screen);
        var team = Team();
        // Created before the layout because Tools binds a button to its Show method. It hangs from
        // the scene, not from the title's node, and has its own canvas.
        var notice = LoginDialogs.Notice.Create(scene);
        // Later children lie over earlier ones. The team sits between sky and clouds, so it can
        // rise from behind the clouds, and the cover with its logo comes last to lie over
        // everything else.
        screen.Add(
            TitleScenery.Sky(),
            team,
            TitleScenery.Clouds(),
            Headline(out var logo, out var glow),
            Surface("Title/Scenery/Shade").Height(480).Across(Anchor.Bottom).As(out var mask),
            Stack(
                    TapToPlay().As(out var tap),
                    AccountButtons(out var guest, out var social, out var games, out var hub).As(out var accounts)
                )
                .Size(Screen.Width, 380)
                .On(Anchor.Bottom, y: 250)
                .As(out var buttons),
            Tools(notice, out var language, out var link).As(out var tools),
            SmallPrint(out var privacy),
            Dimmer(1).Named("Cover").As(out var cover),
            Picture(Logo).Size(600, 250).At(Anchor.Center).As(out var coverLogo)
        );
        // The shade starts out transparent and never takes the pointer, so it cannot swallow taps
        // at the foot of the screen. The manager receives it as loginButtonMask.
        mask.Alpha = 0;
        mask.CatchesPointer = false;

        // The animator starts disabled, so adding the clip below does not set it playing. Note
        // that btnLanguage receives the whole row of tools, not just the language button.
        var panel = screen.Attach(
            new LoginPanel
            {
                animator = screen.Attach(new Animator { Enabled = false }),
                imageTitle = logo,
                imageTitleGlow = glow,
                imageOverlay = cover,
                panelButtons = buttons,
                btnLanguage = tools,
            }
        );
        // Added after the panel exists, since the clip ends by calling the panel's own method. The
        // team's height runs from -760 to 0 and slows towards the end: halfway, at 0.45 seconds,
        // the cubic ease has covered 87.5%, leaving -95.
        panel.animator.Add(
            new Clip("Show", ArrivalSeconds)
                .MoveY(team, (0, -760), (ArrivalSeconds, 0, Ease.OutCubic))
                .AtEnd(panel.OnFinishShowAnimation)
        );

        // There are two logos: the manager gets the one on the cover, the panel the one in the
        // headline. The language dialog is passed as a template, so no instance of it is made
        // here.
        var manager = screen.Attach(
            new LoginManager
            {
                panelLogo = coverLogo,
                loginPanel = panel,
                loginButtonMask = mask,
                tapToPlay = tap,
                loginButtons = accounts,
                btnLinkAccount = link,
                btnLoginGooglePlay = games,
                btnLoginGameCenter = hub,
                txtLanguage = language.Label,
                languageTemplate = LoginDialogs.Languages,
            }
        );
        screen.Attach(new LoginController { loginManager = manager, loginPanel = panel });
        tap.Clicked += manager.OnButtonLoginClicked;
        guest.Clicked += manager.OnButtonPlayAsGuestClicked;
        social.Clicked += manager.OnButtonLoginFacebookClicked;
        games.Clicked += manager.OnButtonLoginGooglePlayClicked;
        hub.Clicked += manager.OnButtonLoginGameCenterClicked;
        link.Clicked += manager.OnShowOptionsLogin;
        language.Clicked += manager.OnButtonLanguageClicked;
        privacy.Clicked += manager.OnClickButtonPrivacyPolicy;
    }

    /// <summary>
    /// The glow is added first and so lies behind the logo, and both bob together as one stack. At
    /// 732 by 305 the logo keeps the 2.4 to 1 proportion of the 600 by 250 one on the cover.
    /// </summary>
    private static Node Headline(out Image logo, out Image glow) =>
        Stack(
                TitleScenery.Picture("Glow", 1000).On(Anchor.Center).As(out glow),
                Picture(Logo).Size(732, 305).Named("Logo").Shining().As(out logo)
            )
            .Hug()
            .On(Anchor.Center, y: 400)
            .Bobbing(height: 5, seconds: 4);

    /// <summary>
    /// The spacer keeps the language button at the left and pushes the others to the right. The
    /// gift and notice buttons are wired here and need no out parameter.
    /// </summary>
    private static Node Tools(ImportDataDialogController notice, out Button language, out Button link) =>
        Row(
                SmallButton(Tone.Quiet, icon: "Title/Scenery/Globe").Named("Language").As(out language),
                Spacer(),
                IconButton("Ui/Widgets/cloud", size: 76).Named("LinkAccount").As(out link),
                IconButton(UiIcon.Gift, size: 76).Named("GiftCode").OnClick(OpenGiftCode),
                IconButton(UiIcon.Info, size: 76).Named("Notice").OnClick(notice.Show)
            )
            .Size(720, 80)
            .On(Anchor.Top, y: -60);

    /// <summary>
    /// Each tap creates a new dialog from the template, unlike the notice, which is made once and
    /// shown again.
    /// </summary>
    private static void OpenGiftCode() => LoginDialogs.GiftCode.Create().StartShowController();

    /// <summary>
    /// The mount comes last so that it stands in front of the vortex and the two pets beside it.
    /// Build moves this node as a whole, so anything added to the stack arrives with the team.
    /// </summary>
    private static Node Team() =>
        Stack(
                TitleScenery.Vortex(1000),
                Flyer("Creatures/Pets/Pet_06", stage: 2, size: 250).On(Anchor.Center, -272, -110),
                Flyer("Creatures/Pets/Pet_04", stage: 2, size: 240).On(Anchor.Center, 282, -96),
                Flyer("Creatures/Mounts/Brivel_00", stage: 3, size: 620).On(Anchor.Center, y: 10)
            )
            .Size(Screen.Width, 640)
            .On(Anchor.Center, y: -10)
            .Named("Team");

    /// <summary>
    /// The portrait goes inside a stack of fixed size, which gives callers a plain node to position
    /// whatever the drawing's shape.
    /// </summary>
    private static Node Flyer(string drawing, int stage, float size)
    {
        var place = Stack().Size(size);
        Creature.Portrait(place, size, size).Show(drawing, stage);
        return place;
    }

    /// <summary>
    /// Only the label breathes; the button itself, and so its tap area, keeps its size.
    /// </summary>
    private static Button TapToPlay()
    {
        var button = BigButton("Login/TapToPlay").Width(ButtonWidth).At(Anchor.Center).Named("TapToPlay");
        button.Label.Breathing();
        return button;
    }

    private static Node AccountButtons(out Button guest, out Button social, out Button games, out Button hub) =>
        Column(
                BigButton("Login/PlayAsGuest").Width(ButtonWidth).As(out guest),
                Button(Tone.Info, "Login/WithProfile").Width(ButtonWidth).As(out social),
                Button(Tone.Confirm, "Login/WithGames").Width(ButtonWidth).As(out games),
                Button(Tone.Special, "Login/WithGameCenter").Width(ButtonWidth).As(out hub)
            )
            .Named("AccountButtons");

    /// <summary>
    /// The caption is wrapped in a button that is always created, even when it is then switched
    /// off, so Build can wire its click without a null check. The version line is already formatted
    /// text and goes in through Showing, not as a text key.
    /// </summary>
    private static Node SmallPrint(out Button privacy)
    {
        privacy = Tappable(Caption("Login/PrivacyPolicy"));
        privacy.Node.SetActive(Services.Settings.PrivacyPolicyAddress != "");
        return Row(gap: 40, Caption().Showing(Loc.Format("Login/Version", GameConstant.Version)), privacy)
            .Across(Anchor.Bottom, y: 14);
    }
}
