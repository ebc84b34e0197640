/*
 * Registers the main menu scene and the hub's own screens, and builds the scene's tree. Build
 * makes the home page first, then the tabs, the top bar and the lock mask, and gives their parts
 * to one MainMenuScreenController, the hub. Once the hub exists, the top bar's buttons are wired
 * to it. The banner strip, the notices and the resident modules are then added around the menu.
 */
using static Vortelin.Content.Kit;

namespace Vortelin.Content;

/// <summary>The menu: five tabs under the top bar, and the screens that belong to the hub itself.</summary>
public sealed class MenuScene : IContentModule
{
    /// <summary>
    /// The node starts hidden and is itself the container for the tab's content, while its canvas
    /// holds a blocker.
    /// </summary>
    private static readonly Template<BattleController> Battle = new(
        "Battle",
        node =>
            node.Hidden()
                .Attach(new BattleController { canvas = Canvas(node).With(Blocker()), tabContentContainer = node })
    );

    public void Register()
    {
        Scenes.Register(SceneNames.MainMenu, Build);
        MenuContent.AddScreen<GuiAdsNotifyData>(UIKeys.AdsInterstitial, InfoPopups.AdNotice);
        // The hub is looked up through its static instance when the battle is opened and not at
        // registration, so the menu must have been built by then.
        MenuContent.AddScreen(
            UIKeys.Battle,
            Battle,
            (BattleController battle, BattleUIData data) =>
                MainMenuScreenController.instance.ShowBattleController(battle, data),
            ScreenRule.Cover
        );
    }

    private static void Build(Node scene)
    {
        var home = new HomePage();
        var tabs = Widgets.TabBar(
            PageOf(TabType.SHOP),
            ArenaPage.Build(),
            home.Panel,
            PageOf(TabType.MISSION),
            PageOf(TabType.TREASURE_HUNT)
        );
        // Needs the home page: the bar's constructor subscribes to the experience bar on that
        // page's profile card.
        var top = new MenuTopBar(home.Profile);
        var screen = new Node("Menu");
        Canvas(screen).With(tabs, top.Canvas, home.Panel.panelHiddenButtonController);

        // A node of its own, outside the menu's canvas, so that its order can place the blocker
        // over other canvases. The hub receives it hidden.
        var lockMask = new Node("LockMask").Hidden();
        Canvas(lockMask, CanvasOrder.InputBlocker).With(Blocker());

        // Every part must exist before this point, as the hub gets them all in its initializer.
        // The default avatar is the sprite the picture holds now, so read it before anything puts
        // another in its place.
        var hub = screen.Attach(
            new MainMenuScreenController
            {
                tabBarPanelController = tabs,
                homePanel = home.Panel,
                topBarController = top.Bar,
                uiTopCanvas = top.Canvas,
                noticeBadgeManager = screen.Attach(NoticeBadges.Manager()),
                levelBar = top.Level,
                lockInteractionMask = lockMask,
                eggOpenerTemplate = EggOpener.Template,
                txtName = home.Profile.Name,
                imgAvatar = top.Avatar,
                defaultAvatar = top.Avatar.Sprite,
                txtGold = top.Gold,
                txtDiamond = top.Diamonds,
                txtEnergy = top.Stamina,
                txtEnergyCountdown = top.StaminaCountdown,
                btnBuyCoin = top.BuyGold,
                btnBuyDiamond = top.BuyDiamonds,
                btnBuyWing = top.BuyStamina,
                vipFrame = home.Profile.Vip,
                listPerkPreviewers = home.Profile.Perks,
                shortcutTemplate = FeatureWidgets.Shortcut,
                shortcutTransform = home.Panel.rightButtons,
                dictShortcutTransforms = { [FeatureKeys.FortuneTree] = home.Panel.leftButtons },
            }
        );
        hub.childPanelControllers.Add(tabs);
        top.BuyGold.Clicked += hub.OnButtonBuyGoldClicked;
        top.BuyDiamonds.Clicked += hub.OnButtonBuyDiamondClicked;
        top.BuyStamina.Clicked += hub.OnButtonBuyWingClicked;
        home.Profile.Vip.Clicked += hub.OnButtonVipClicked;

        // Only the menu itself goes through AdBannerResizer. The lock mask, the flying experience
        // pieces and the notices are added beside it and are not part of what it fits.
        scene.Add(BannerStrip(), AdBannerResizer.Fit(screen), lockMask, top.Level.pieceHolder, MenuNotices.Build());
        // Residents come last, when the hub and the scene's own nodes are already in place.
        foreach (var resident in MenuContent.Residents)
            resident.CreateNode(scene);
    }

    /// <summary>The dark ground of the banner, which keeps taps from whatever has slid under it.</summary>
    private static AdStickyBanner BannerStrip()
    {
        // As high as the tip banner and hidden at first. AdStickyBanner holds it as its container,
        // and its canvas lies one order below the banner's.
        var strip = Dimmer(1).Height(TipBanner.Height).Across(Anchor.Bottom).Hidden();
        return Canvas(new Node("BannerStrip"), CanvasOrder.Banner - 1)
            .With(strip)
            .Node.Attach(new AdStickyBanner { container = strip });
    }

    /// <summary>
    /// A tab for which no page is registered gets a bare backdrop with a plain PanelController, so
    /// the tab bar still receives a panel for each tab.
    /// </summary>
    private static PanelController PageOf(TabType tab) =>
        MenuContent.TabPage(tab)?.Build() ?? Stack(Backdrop()).Attach(new PanelController());
}
