/*
 * Assembles the home tab in its constructor and gathers its controls into one HomePanelController,
 * exposed as Panel. The island, the mount's box, the side menu and the profile card come from
 * their own classes; the tiles and mode buttons are made here. Creation comes first, then the
 * controller that receives the parts, and the click handlers last, because they are methods of
 * that controller. MountBlock and SideMenu connect their own buttons through Bind, which therefore
 * also has to wait for Panel.
 */
using static Vortelin.Content.Kit;
using static Vortelin.Content.MenuArt;

namespace Vortelin.Content;

/// <summary>The home tab.</summary>
internal sealed class HomePage
{
    /// <summary>
    /// Shared by the ground, the team and the level-up effect, so that all three move together when
    /// it changes.
    /// </summary>
    private const float IslandY = -380;
    private const float ColumnTop = TopBarHeight + 122;

    /// <summary>High up, so that the ad banner lifts the island too little for the name to reach the profile.</summary>
    private static readonly Vector2 IslandAnchor = new(0.5f, 0.75f);

    public HomePage()
    {
        // The team and the ground are separate nodes because they go into different layers, the
        // team into the content and the ground behind the clouds. The same anchor and offset keep
        // the creatures on the lawn.
        var farm = HomeIsland.Team().On(IslandAnchor, 0, IslandY);
        var ground = HomeIsland.Ground().On(IslandAnchor, 0, IslandY);
        var levelUp = Widgets
            .Particles(300, Emitters.Ring(Palette.Gold), Emitters.Sparks(Palette.Gold, 18))
            .On(IslandAnchor, 0, IslandY + 190)
            .Hidden();
        var block = new MountBlock();
        var menu = new SideMenu();
        // Holds what the controller receives as its content. The ground and both tile columns stay
        // outside it, as the controller has separate fields for them. The three mode buttons with
        // their gaps take 166 + 14 + 372 + 14 + 166 = 732 units of width.
        var content = Stack(
                farm,
                levelUp,
                Row(
                        Tile(Sheet + "saddle", "Home/Mount").As(out var mount),
                        block.Node,
                        Tile(Sheet + "paw", "Home/Pets").As(out var pets)
                    )
                    .On(Anchor.Bottom, 0, 448),
                Row(
                        gap: 14,
                        ModeButton(Tone.Info, "Home/Endless", Sheet + "endless", out var arcade),
                        StoryButton(out var story),
                        ModeButton(Tone.Special, "Home/Tower", Sheet + "tower", out var trials)
                    )
                    .On(Anchor.Bottom, 0, 284),
                ChatScreens.Ticker(foot: 20).Node.Width(Screen.Width).On(Anchor.Bottom, 0, Widgets.TabBarHeight + 40),
                Profile.Node.At(Anchor.TopLeft, 16, -TopBarHeight - 12),
                IconButton(Sheet + "menu")
                    .At(Anchor.TopRight, -26, -TopBarHeight - 12)
                    .Named("SideMenuButton")
                    .As(out var show)
            )
            .Fill();

        // The tiles come straight under each other in the order given here, starting below the top
        // bar and the profile.
        var left = ButtonColumn(
            Anchor.TopLeft,
            Tile(Sheet + "calendar", "Home/Daily").As(out var daily),
            Tile(Sheet + "pennant", "Home/Events").As(out var events),
            Tile("Icons/Features/dailyOffer", "Home/Offers").As(out var offers),
            Tile(UiIcon.Warning, "Home/Update").As(out var notice)
        );

        // Kept in a variable, as is the nest's image, because the controller animates or changes
        // the picture and not the whole tile.
        var pig = Icon("Icons/Items/IAP_PACKAGE_PIGGY_BANK");
        var right = ButtonColumn(
            Anchor.TopRight,
            Tile(Icon(Sheet + "nest").As(out var egg), Caption("Home/Nest")).Named("Nest").As(out var nest),
            Tile(pig, Caption("Events/PiggyBank_Title")).Named("PiggyBank").As(out var piggy)
        );
        var glow = Rays(190);
        var arrow = Icon(UiIcon.Upgrade, 44).On(Anchor.TopLeft, 6, -12);
        arrow.Playing(_ => Beckon(arrow));
        // The glow is then moved to the front of the list, which puts it behind the tile's own
        // picture, while the arrow stays last and on top.
        nest.Node.Add(glow, arrow);
        glow.Node.MoveToFirst();

        // A node of one unit gives the notification component a place at the tile's corner without
        // covering the tile.
        offers.With(Stack().Size(1).On(Anchor.TopRight, -10, -10).Attach(new NotificationSpecialOffer()));

        // The order is the order of drawing: the clouds pass over the ground but stay behind the
        // team and the buttons. The initializer reads from block, menu and the tiles, so all of
        // them must be complete by now. The Require calls rely on StoryButton and ModeButton
        // having attached a BattleButtonController. The sprite read from the egg is the nest's
        // first picture, kept so that it can be put back after a change.
        Panel = Stack(TitleScenery.Sky(), ground, TitleScenery.Clouds(), content, left, right)
            .Named("Home")
            .Attach(
                new HomePanelController
                {
                    content = content,
                    threeRock = ground,
                    leftButtons = left.Rect,
                    rightButtons = right.Rect,
                    btnShow = show,
                    panelHiddenButtonController = menu.Controller,
                    monsterFarmController = farm,
                    btnStoryMode = story.Node.Require<BattleButtonController>(),
                    btnArcade = arcade.Node.Require<BattleButtonController>(),
                    btnTrials = trials.Node.Require<BattleButtonController>(),
                    btnMount = mount,
                    btnPet = pets,
                    btnMails = menu.Mail,
                    btnLuckyWheel = menu.Controller.buttonLuckyWheel,
                    btnSetting = menu.Settings,
                    btnAchievement = menu.Achievements,
                    btnLoginReward = daily,
                    btnSpecialOffer = offers,
                    btnEvent = events,
                    btnNotice = notice,
                    btnPiggyBank = piggy,
                    piggyBankLoopAnim = Widgets.Wiggle(pig),
                    txtLvBrivel = block.Level,
                    barLevel = block.LevelBar,
                    txtPriceUpgrade = block.Price,
                    txtPriceUpgrade2 = block.AdPrice,
                    txtMax = block.Max,
                    buttonUpgrade = block.Feed,
                    buttonEvol = block.Evolve,
                    buttonEvolMax = block.FullyGrown,
                    btnWatchADS = block.GoldAd,
                    btnSoulsADS = block.SoulAd,
                    iconSoulsADS = block.AdStone,
                    iconSoulsEvole = block.Stone,
                    txtPriceSoul = block.Stones,
                    txtPriceSoulMiss = block.StonesMissing,
                    imageGun = block.Bullet,
                    particleLevelUp = levelUp,
                    eggBtn = nest,
                    eggImg = egg,
                    eggDefaultSprite = egg.Sprite,
                    imgEggArrow = arrow,
                    fxEggObj = glow,
                }
            );

        // The names differ between the texts and the code: the button with the text Home/Endless
        // is the arcade one here, and Home/Tower is trials.
        show.Clicked += Panel.OnShowHiddenMenuClicked;
        story.Clicked += Panel.OnButtonStoryModeClicked;
        arcade.Clicked += Panel.OnButtonArcadeClicked;
        trials.Clicked += Panel.OnButtonTrialsClicked;
        mount.Clicked += Panel.OnButtonBrivelsClicked;
        pets.Clicked += Panel.OnButtonPetsClicked;
        daily.Clicked += Panel.OnButtonLoginRewardClicked;
        events.Clicked += Panel.OnButtonEventClicked;
        offers.Clicked += Panel.OnButtonSpecialOfferClicked;
        notice.Clicked += Panel.OnButtonNoticeClicked;
        piggy.Clicked += Panel.OnButtonPiggyBankClicked;
        nest.Clicked += Panel.OnEggBtn;
        // Adds the handlers for feeding, evolving and gear. Like the one for the menu, it must run
        // once only, since a second subscription would make each tap act twice.
        block.Bind(Panel);
        menu.Bind(Panel);
    }

    public HomePanelController Panel { get; }

    public ProfileCard Profile { get; } = new();

    /// <summary>
    /// The width allows for captions that stick out on both sides of a tile 100 wide. The offset is
    /// negated because positive values go up.
    /// </summary>
    private static Node ButtonColumn(Vector2 corner, params Node[] tiles) =>
        Column(gap: 28, tiles).Align(Anchor.Top).Width(100 + 2 * CaptionOverhang).At(corner, 0, -ColumnTop);

    /// <summary>Hops and glows for ever.</summary>
    private static Clip Beckon(Image arrow)
    {
        const float seconds = 0.7f;
        return new Clip("Beckon", seconds)
            .MoveY(arrow, (0, -6), (seconds / 2, 6), (seconds, -6))
            .Track(light => arrow.FlashAmount = light, (0, 0), (seconds / 2, 0.45f), (seconds, 0))
            .Loop();
    }

    /// <summary>
    /// Hands the button out twice: as the result, so the call can stand inside the row, and through
    /// the parameter, so the constructor can connect it afterwards. ModeButton does the same.
    /// </summary>
    private static Button StoryButton(out Button button)
    {
        button = BigButton("Home/Battle", Text().Sized(28).As(out var stage)).Size(372, 148).Named("Play");
        button.Image?.Shining();
        // Swells by 4 percent and returns to 1, so it repeats without a jump. The other clip,
        // Normal, has no tracks and leaves the button still.
        var breathe = new Clip("Highlight", 1.2f).Scale(
            button,
            (0, 1),
            (0.6f, 1.04f, Ease.InOutSine),
            (1.2f, 1, Ease.InOutSine)
        );
        var animator = button.Node.Attach(new Animator()).Add(new Clip("Normal", 1).Loop()).Add(breathe.Loop());
        button.Node.Attach(
            new BattleButtonController
            {
                playText = button.Label,
                stageText = stage,
                anim = animator,
            }
        );
        return button;
    }

    /// <summary>
    /// The node takes the last part of the key as its name, so Home/Endless becomes Endless. Unlike
    /// the story button it has a padlock, given to the controller with the caption, and no stage
    /// text or animator.
    /// </summary>
    private static Button ModeButton(Tone tone, string key, string icon, out Button button)
    {
        button = SmallButton(tone, Icon(icon, 58), Text(key).Sized(28).As(out var caption))
            .Size(166, 128)
            .Named(Path.GetFileName(key));
        button.With(Icon(UiIcon.Lock, 42).On(Anchor.TopRight, -28, -30).As(out var padlock));
        button.Node.Attach(new BattleButtonController { playText = caption, lockIcon = padlock });
        return button;
    }
}
