/*
 * Builds the page of one pet from a sky picture, a main view with the pet and its name, a status
 * sheet with two tabs, and an empty holder for upgrades. Register hands the Manager template to
 * the menu, and BuildScreen then makes the views and gives them to the screen controller. The
 * upgrades, the stats and the skill list are passed on as templates, not as finished nodes, so
 * they are built only when a controller asks for them. The sky is shared: the background
 * controller and the main view both hold it.
 */
using static Vortelin.Content.Kit;

namespace Vortelin.Content;

/// <summary>The screen of one pet: its portrait on a dais, over the status panel or an upgrade.</summary>
public sealed class PetDetailScreen : IContentModule
{
    /// <summary>
    /// Also the height of the sheet in PetUpgradePanels, so that the status panel and an upgrade
    /// cover the same part of the screen.
    /// </summary>
    public const float SheetHeight = 800;

    /// <summary>The scenery is drawn for a mount, which stands lower on its screen.</summary>
    private const float SceneryLift = 150;

    private static readonly Template<UIPetDetail_Controller> Screen = new("PetDetail", BuildScreen);
    private static readonly Template<UIPetDetailStatusStats_Controller> Stats = new("PetStats", BuildStats);
    private static readonly Template<UIPetDetail_Manager> Manager = new(
        "PetDetailManager",
        node => node.Attach(new UIPetDetail_Manager { canvas = Canvas(node), assetController = Screen })
    );

    public void Register() =>
        MenuContent.AddScreen(
            UIKeys.PetDetail,
            Manager,
            (UIPetDetail_Manager detail, PetDetailUIData data) => detail.StartShow(data),
            ScreenRule.Page
        );

    private static UIPetDetail_Controller BuildScreen(Node node)
    {
        // Offsets from the top are negative when they lead down, so the positive SceneryLift
        // raises the picture by 150.
        var sky = Picture().Size(860, 1366).At(Anchor.Top, 0, SceneryLift);
        sky.With(Beside.Sky(sky));
        // MainView puts the sky on its stage, so the picture has to be made before this line. The
        // tuple is evaluated from left to right, and its last item is the empty holder in which
        // the controller can place an upgrade.
        var (main, status, upgrades) = (MainView(sky), StatusPanel(), Stack().Fill());
        var back = BackButton().On(Anchor.TopLeft, 62, -TopBarHeight - 56);
        AdBannerResizer
            .Shrink(node.Fill())
            .Add(Backdrop(Place.Meadow).Fill(-TipBanner.Height), sky, main, status, upgrades, back);

        var screen = node.Attach(
            new UIPetDetail_Controller
            {
                viewObject = new(back, upgrades),
                mainController = main,
                statusController = status,
                backgroundController = new(sky, CollectionWidgets.Sceneries),
                pathLevelingController = PetUpgradePanels.Leveling,
                pathEvolutionController = PetUpgradePanels.Evolution,
                pathSkillupController = PetUpgradePanels.Skillup,
                pathSkillRerollController = PetUpgradePanels.Reroll,
            }
        );
        back.Clicked += screen.OnClickButtonClose;
        return screen;
    }

    private static UIPetDetailMain_Controller MainView(Image sky)
    {
        var avatar = Widgets.LivePicture(370, 370).On(Anchor.Center);
        var shadow = Icon(MenuArt.Sheet + "shadow", 190).On(Anchor.Center, 0, -68);
        // Effect returns what the controller plays and gives, through puff, the node that must be
        // placed in the pet's stack. The two bursts below work the same way.
        var sacrifice = CollectionWidgets.Effect(
            200,
            out var puff,
            Emitters.Flash(Color.White),
            Emitters.Sparks(Palette.Sky)
        );
        var levelUp = CollectionWidgets.LevelUpBurst(240, out var burst);
        var summon = CollectionWidgets.EvolutionBurst(260, out var charge);
        var heading = Column(
            gap: 0,
            Row(
                gap: 10,
                Icon(size: 52).As(out var element),
                Title().Sized(48).As(out var name),
                Icon(UiIcon.Lock, 44).As(out var padlock)
            ),
            Widgets.StarList(42).As(out var stars)
        );
        // The shadow comes first and so lies under the avatar, and the effects come after it and
        // lie over it. The holder has no size, which keeps them centred on one point, 424 below
        // the top.
        var pet = Stack(shadow, avatar, puff, burst, charge).Size(0).On(Anchor.Top, 0, -424);
        var panel = Stack(pet, heading.Across(Anchor.Top, -TopBarHeight - 18, margin: 120)).Fill();
        // The stage names the pet and the sky together, although the sky is not a child of this
        // panel: BuildScreen adds it to the screen, beneath the panel.
        return panel.Attach(
            new UIPetDetailMain_Controller
            {
                viewObject = new()
                {
                    panelMain = panel.Rect,
                    imageAvatar = avatar,
                    imageShadow = shadow,
                    textName = name,
                    imageLock = padlock,
                    imageElement = element,
                    particleSacrifice = sacrifice,
                    particleLevelup = levelUp,
                    particleEvolution = summon,
                },
                stage = [pet.Rect, sky.Rect],
                starsController = stars,
                elementSprites = PetWidgets.ElementIcons,
            }
        );
    }

    private static UIPetDetailStatus_Controller StatusPanel()
    {
        // The contents start empty. The controller gets them along with the stats and skill list
        // templates, one for each tab.
        var (basic, skills, contents) = (Tab("MountPetDetail/Stats"), Tab("MountPetDetail/Skills"), Stack().Grow());
        var sheet = PetWidgets.Sheet(SheetHeight, Tabs(basic, skills), contents);
        // The sheet starts at the controller's away position and stays there until the controller
        // moves it in.
        sheet.Rect.AnchoredPosition = new Vector2(0, UIPetDetailStatus_Controller.AwayY);
        var status = sheet.Attach(
            new UIPetDetailStatus_Controller
            {
                pathStatsController = Stats,
                pathSkillListController = SkillLists.Pet,
                viewObject = new(sheet.Rect, contents),
                tabsController = new(basic, skills),
            }
        );
        // One subscription serves both tabs: a switch in either direction changes this one. With a
        // second handler on the other tab, OnChangeTab would run twice for one switch.
        basic.Changed += _ => status.OnChangeTab();
        return status;
    }

    private static UIPetDetailStatusStats_Controller BuildStats(Node node)
    {
        var level = CollectionWidgets.Progress(Tone.Info, "MountPetDetail/Level", UiIcon.Upgrade);
        var feed = Button(Tone.Confirm, "PetScreen/Feed", UiIcon.Heart).Grow();
        var evolve = Button(Tone.Special, "MountPetDetail/Evolve", UiIcon.Star).Grow();
        // UseButtons makes the lock button, yet its caption belongs to the stats controller as
        // textLock, hence the out parameter.
        var (attack, stat, buttons) = (PetWidgets.SkillCard(), MainStat(), UseButtons(out var lockCaption));
        var price = Amount(UiIcon.Gold, Text().As(out var priceText));
        var summon = Button(
                Tone.Main,
                Row(Text("MountPetDetail/Summon").Sized(36), price),
                Caption().As(out var shards)
            )
            .MinSize(440, 120)
            .Named("Summon");
        Explain(summon, "PetScreen/NeedShards");
        // The group is taken on the node itself, so a fade through it covers the whole panel,
        // buttons included.
        node.Fill()
            .Grouped(out var group)
            .Add(
                Column(gap: 14, Inset(level, Row(feed, evolve)), Inset(attack, Divider(), stat).Grow(), buttons, summon)
                    .Fill()
            );

        // Explain is called while this initializer is evaluated, so feed and evolve get their
        // popups at this point. The controller keeps a hold on these two popups, while those of
        // the other buttons are only attached.
        return node.Attach(
            new UIPetDetailStatusStats_Controller
            {
                canvasGroup = group,
                basicSkillController = attack,
                levelController = level,
                mainStatController = stat,
                buttonsController = buttons,
                buttonFeed = feed,
                buttonEvolve = evolve,
                buttonFeedPopUpController = Explain(feed, "PetScreen/EvolveFirst"),
                buttonEvolvePopUpController = Explain(evolve, "PetScreen/FeedFirst"),
                buttonSummon = summon,
                txtSummonPrice = priceText,
                txtShards = shards,
                textLock = lockCaption,
            }
        );
    }

    /// <summary>
    /// A new PetStat is made just to read its icon path. The label and the value start without text
    /// and are left to the controller.
    /// </summary>
    private static UIParameterController MainStat() =>
        Row(
                gap: 12,
                Icon(new PetStat().spritePath),
                Text().Tint(Palette.Muted).As(out var label),
                Heading().Tint(Palette.Gold).As(out var value)
            )
            .Attach(new UIParameterController { textLabel = label, textValue = value });

    /// <summary>
    /// The six buttons stand in one row and none is hidden here, so the choice of those that suit
    /// the pet is left to whoever holds the panel.
    /// </summary>
    private static UIPetDetailStatusButtons_Panel UseButtons(out Label lockCaption)
    {
        var padlock = SmallButton(Tone.Quiet, Icon(UiIcon.Lock, 40), Caption().As(out lockCaption)).Named("Lock");
        var sell = SmallButton(Tone.Quiet, Icon(UiIcon.Gold, 40), Caption("UI/Sell")).Named("Sell");
        var remove = Button(Tone.Danger, "PetScreen/Remove").Grow();
        Explain(sell, "PetScreen/CantSell");
        return Row(
                gap: 12,
                padlock,
                Use("PetScreen/Equip").As(out var equip),
                Use("PetScreen/UseLeft").As(out var left),
                Use("PetScreen/UseRight").As(out var right),
                remove,
                sell
            )
            .Attach(
                new UIPetDetailStatusButtons_Panel
                {
                    buttonEquip = equip,
                    buttonUseLeft = left,
                    buttonUseRight = right,
                    buttonRemove = remove,
                    buttonSell = sell,
                    buttonLock = padlock,
                }
            );

        // The three ways to equip share one message for a button that is disabled. Each button may
        // grow with the row but keeps at least 150 by 108.
        static Button Use(string key)
        {
            var button = Button(Tone.Main, key).MinSize(150, 108).Grow();
            Explain(button, "MountPetDetail/UnableToEquipPet");
            return button;
        }
    }

    /// <summary>
    /// Attaches to the button's own node a component that shows a message when the button is
    /// disabled. The key is a localization term, as textType says, so it is looked up and not shown
    /// as written.
    /// </summary>
    private static ShowPopUpIfButtonIsDisable Explain(Button button, string key) =>
        button.Node.Attach(new ShowPopUpIfButtonIsDisable { message = key, textType = TextType.LocalizedTerm });
}
