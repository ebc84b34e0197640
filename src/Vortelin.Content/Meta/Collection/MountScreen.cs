/*
 * Registers the mount detail page and builds its node tree in code, then hands the pieces to
 * controllers that fill and move them. Register gives the menu the Manager template; that manager
 * holds the Detail template, whose builder, BuildDetail, makes the scenery, the main view and
 * three empty holders for panels. MainView passes two buttons back through out parameters, because
 * their click handlers belong to the screen controller, which can exist only once the view has
 * been built. The mount to show arrives later, through StartShow.
 */
using static Vortelin.Content.CollectionWidgets;
using static Vortelin.Content.Kit;
using Element = Vortelin.Game.ICharacterController.Element;

namespace Vortelin.Content;

/// <summary>The mount screen: the mount in its habitat, over a panel that changes with what the player is doing.</summary>
public sealed class MountScreen : IContentModule
{
    /// <summary>
    /// Shared by the live picture and the echo over it, so that the two cover the same area. The
    /// bursts have sizes of their own, 380 and 400, and do not follow a change here.
    /// </summary>
    private const float ModelSize = 600;

    /// <summary>The middle of the model, from the top of the screen.</summary>
    private const float ModelY = -450;

    /// <summary>
    /// The order must match the icon list in MainView, which is paired with this one by position.
    /// Zip stops at the shorter list, so an element added here alone would get particles but would
    /// be missing from the elementIcons dictionary.
    /// </summary>
    private static readonly Element[] Elements = [Element.fire, Element.water, Element.wood];

    /// <summary>Young forms fill the stage, and the last ones stay clear of the stars above them.</summary>
    private static readonly MountScaleData StageFit = new(
        Star1: 1.08f,
        Star2: 1.02f,
        Star3: 0.96f,
        Star4: 0.9f,
        Star5: 0.86f
    );

    private static readonly Template<UIMountDetail_Controller> Detail = new("MountDetail", BuildDetail);

    private static readonly Template<UIMountDetail_Manager> Manager = new(
        "MountScreen",
        node =>
            node.Attach(
                new UIMountDetail_Manager
                {
                    canvas = Canvas(node),
                    assetController = Detail,
                    scenery = Sceneries,
                }
            )
    );

    public void Register() =>
        MenuContent.AddScreen(
            UIKeys.MountDetail,
            Manager,
            (UIMountDetail_Manager manager, MountDetailUIData data) =>
                manager.StartShow(data.CurrentMountDetail, controllerData: data),
            ScreenRule.Page,
            (_, data) => MainMenuScreenController.PrepareMountDetail(data)
        );

    private static UIMountDetail_Controller BuildDetail(Node node)
    {
        // Two calls give two separate pictures. The hidden one is added first, so it lies beneath
        // the current one, and the background controller gets both.
        var (scenery, formerScenery) = (Scenery(), Scenery().Hidden());
        var main = MainView(out var name, out var stars);
        var worn = EquipmentViews.WornSlots().On(Anchor.Top, 0, -708);
        var close = BackButton().On(Anchor.TopLeft, 62, -TopBarHeight - 62);
        // Empty holders over the whole screen. The controller gets the panels as templates and
        // these as the places for them. The close button is added after them, so that an open
        // panel does not cover it.
        var (status, upgrade, equipment) = (Stack().Fill(), Stack().Fill(), Stack().Fill());
        AdBannerResizer
            .Shrink(node.Fill())
            .Add(
                Blocker().Fill(-TipBanner.Height),
                formerScenery,
                scenery,
                main,
                worn,
                status,
                upgrade,
                equipment,
                close
            );

        var screen = node.Attach(
            new UIMountDetail_Controller
            {
                assetMountDetailStatus = MountPanels.Status,
                assetUpgradeSkillup = MountPanels.Skillup,
                assetUpgradeEvolution = MountPanels.Evolution,
                assetMountQuickSummon = MountPanels.QuickSummon,
                assetEquipmentDetail = EquipmentViews.Detail,
                assetEquipmentUpgrade = EquipmentUpgradeScreen.Template,
                mounDetailbackground = node.Attach(
                    new UIMountDetailBackground_Controller { imageBackground = scenery, imageFormer = formerScenery }
                ),
                mountDetailMain = main,
                mountDetailEquipmentUsingList = worn,
                viewObject = node.Attach(
                    new UIMountDetail_Panel
                    {
                        buttonClose = close,
                        panelMountDetailStatusHolder = status,
                        panelUpgradeHolder = upgrade,
                        panelEquipmentUpgradeHolder = equipment,
                    }
                ),
            }
        );
        // Handlers can be joined only now, since they are methods of the screen that was built
        // from these very buttons.
        close.Clicked += screen.OnClickButtonClose;
        name.Clicked += screen.OnClickName;
        stars.Clicked += screen.OnClickStars;
        main.buttonSwitchA.Clicked += screen.OnChangePrevMount;
        main.buttonSwitchB.Clicked += screen.OnChangeNextMount;
        return screen;
    }

    /// <summary>Wider than the screen, so that it can sway.</summary>
    private static Image Scenery()
    {
        // Kept in a variable because Beside.Sky takes the same picture that its result is then
        // added to.
        var picture = new Node("Scenery").Attach(new Image()).Size(860, Screen.Height + 2).On(Anchor.Center);
        return picture.With(Beside.Sky(picture));
    }

    private static UIMountDetailMain_Controller MainView(out Button nameButton, out Button starsButton)
    {
        var picture = Widgets.LivePicture(ModelSize, ModelSize).On(Anchor.Center);
        var echo = Icon(size: ModelSize).On(Anchor.Center);
        // A holder of size zero acts as a point: its centred children spread evenly around it,
        // whatever their sizes. The picture and its echo share one group, so a fade through
        // modelGroup takes both.
        var model = Stack(picture, echo).Size(0).On(Anchor.Center).Grouped(out var modelGroup);
        // Each burst comes in two parts: the returned effect, which goes to the controller, and
        // the stage node, which shows only if it is also placed in the tree below.
        var levelUp = LevelUpBurst(380, out var levelUpStage);
        var evolution = EvolutionBurst(400, out var evolutionStage);
        var motes = Stack().Size(0).On(Anchor.Center);

        var icons = Elements
            .Zip([UiIcon.Fire, UiIcon.Water, UiIcon.Wood])
            .ToDictionary(pair => pair.First, pair => Icon(pair.Second, 56).Node);
        var (name, stars) = (Title().Sized(50), Widgets.StarList(48));
        starsButton = Tappable(stars).Hug().Named("Stars");
        // The three element icons stand side by side before the name and none is hidden here. The
        // controller finds them by element and has to pick the one that fits.
        nameButton = Tappable(Row(gap: 10, [.. icons.Values, name])).Hug().Named("Name");
        var heading = Column(gap: 0, nameButton, starsButton)
            .Width(540)
            .At(Anchor.Top, 0, -TopBarHeight - 24)
            .Grouped(out var nameGroup);

        // The order sets the depth: motes behind the model, bursts in front of it. ModelY is
        // applied to their shared holder, so the four keep their common centre when it changes.
        return Stack(
                Stack(motes, model, levelUpStage, evolutionStage).Size(0).On(Anchor.Top, 0, ModelY),
                heading,
                Arrow("Previous", UiIcon.Left, Anchor.TopLeft, 1, out var previous),
                Arrow("Next", UiIcon.Right, Anchor.TopRight, -1, out var next)
            )
            .Fill()
            .Hidden()
            .Attach(
                new UIMountDetailMain_Controller
                {
                    assetParticles = Elements.ToDictionary(
                        element => element,
                        ITemplate<ParticleEmitter> (element) => ElementMotes(element)
                    ),
                    customMountScaleConfig = Enum.GetValues<IMountInfo.MountType>()
                        .ToDictionary(type => type, _ => StageFit),
                    textName = name,
                    elementIcons = icons,
                    starsController = stars,
                    canvasGroupName = nameGroup,
                    imageMount = picture,
                    imageMountEffect = echo,
                    canvasGroup = modelGroup,
                    buttonSwitchA = previous,
                    buttonSwitchB = next,
                    holderParticle = motes,
                    particleEvolution = evolution,
                    particleLevelUp = levelUp,
                }
            );
    }

    /// <summary>The place of an arrow at one side of the screen. The button starts outside, and slides into it.</summary>
    private static Node Arrow(string name, string icon, Vector2 corner, int inwards, out Button button)
    {
        // The holder stands 56 inside the edge and the button starts 200 outwards from it. On the
        // left that is 56 - 200 = -144, so 144 beyond the edge; on the right inwards is -1, which
        // mirrors both numbers. Moving the button to zero brings it to the holder, at a height of
        // ModelY - 110 = -560.
        button = IconButton(icon, Tone.Quiet, 76).On(Anchor.Center, -200 * inwards).Named(name);
        button.ClickSound = null;
        return Stack(button).Size(0).On(corner, 56 * inwards, ModelY - 110);
    }
}
