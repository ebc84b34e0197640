/*
 * Builds the page of layout helpers and the page of panels that open over it. On the layout page
 * each helper component is attached to a small group made to show its effect. The panel page binds
 * buttons to popups, to a zooming paper, to a box that hides itself and to a loading screen run by
 * the Load coroutine. Some of those panels are made once with the page and reused, others at the
 * click, which matters for those that are destroyed on closing.
 */
using static Vortelin.Content.DevKit;
using static Vortelin.Content.Kit;

namespace Vortelin.Content;

// The layout helpers, and the panels that open over the page.
public sealed partial class WidgetSampleScene
{
    /// <summary>
    /// Serves as both the length of the slider's movement and the wait before hiding, so the two
    /// end together.
    /// </summary>
    private const float LoadingSeconds = 2;

    /// <summary>
    /// The close button is taken out while the box is built, so the button seen in the box is the
    /// one that AnimatedPanel receives.
    /// </summary>
    private static readonly Template<UIBasePanelAnimatorController> SingleUsePanel = new(
        "SingleUsePanel",
        node =>
        {
            var gift = Icon(UiIcon.Gift, 140).Hidden();
            node.Attach(new PlaySoundOnStart { audioID = "popupMessage" });
            node.Attach(new DelayEnable { GameObjects = [gift] });
            var box = Dialog(
                Heading().Showing("Single use"),
                CloseButton().As(out var close),
                Stack(gift).Height(140),
                Body().Showing("The back key closes it too, and closing destroys it.")
            );
            return Widgets.AnimatedPanel(node, box, close);
        }
    );

    /// <summary>
    /// Arguments are evaluated from left to right, so SingleChild has set "single" by the time
    /// Outline takes it as its target.
    /// </summary>
    private static Node LayoutPage() =>
        Column(
            Sample("Five columns fill the width", FittedGrid()),
            Row(Sample("Rows share the height", SqueezedGrid()).Grow(), Sample("A slower layer", Parallax()).Grow()),
            Sample(
                "As large as what they hold",
                Row(gap: 40, SelfSizingGroup(), SingleChild().As(out var single), Outline(single))
            ),
            Panel(Formation())
        );

    private static Node[] Numbers(int count) =>
        [.. Enumerable.Range(1, count).Select(number => Card(Text().Showing($"{number}")))];

    /// <summary>
    /// Grid, cards and _column all use five, which puts the cards in a single row; change them
    /// together.
    /// </summary>
    private static Node FittedGrid()
    {
        var grid = Grid(5, new Vector2(100, 60), 10, Numbers(5));
        return grid.Attach(new CustomGridLayout { _gridContainer = grid.Require<GridLayout>(), _column = 5 });
    }

    /// <summary>
    /// Five cards in two columns need three rows, and three cells of 140 come to 420, far more than
    /// the height of 220. That gives the component something to squeeze.
    /// </summary>
    private static Node SqueezedGrid()
    {
        var grid = Grid(2, new Vector2(140), 5, Numbers(5)).Height(220);
        return grid.Attach(new CustomSizeGrid { gridLayout = grid.Require<GridLayout>() });
    }

    /// <summary>
    /// The list is made first because the cloud layer takes its scrolling from it. In the stack the
    /// clouds come before the list, so they lie behind it.
    /// </summary>
    private static Node Parallax()
    {
        var list = List([.. Numbers(8).Select(card => card.Width(110))]);
        var clouds = Column(
                gap: 30,
                [.. Enumerable.Range(0, 4).Select(_ => TitleScenery.Picture("Cloud", 280, 0.5f).Node)]
            )
            .At(Anchor.Top);
        clouds.Attach(new ScrollParallaxLayer { scrollRect = list });
        return Stack(clouds, list.Fill()).Size(280, 220).Clipped();
    }

    /// <summary>
    /// The icons are set apart diagonally, so the area that holds them both is larger than either
    /// one, and the padding of 12 is added around that.
    /// </summary>
    private static Node SelfSizingGroup()
    {
        var group = Patch(Palette.Night)
            .With(Icon(UiIcon.Gold).On(Anchor.Center, -50, 14), Icon(UiIcon.Diamond).On(Anchor.Center, 50, -14));
        return group.Node.Attach(new GroupAsElement { padding = 12 });
    }

    private static Node SingleChild() =>
        Patch(Palette.Night).With(Words("One child")).Hug().Node.Attach(new SingleLayoutGroup { Padding = 24 });

    private static Node Outline(Node target) =>
        Selection().On(Anchor.Center).Node.Attach(new MatchRectransform { target = target.Rect });

    /// <summary>
    /// The places are made before the trail, which takes all three, yet the trail goes first in the
    /// stack so that it lies beneath them. The right place has no picture and its content is
    /// switched off, to show what an empty one looks like.
    /// </summary>
    private static Node Formation()
    {
        var mount = Widgets.FormationPlace(Icon("Creatures/Mounts/Brivel_00?view=face"), 140).On(Anchor.Center, 0, 25);
        var left = Widgets.FormationPlace(Icon("Creatures/Pets/Pet_06?view=drawn")).On(Anchor.Center, -220, -35);
        var right = Widgets.FormationPlace(Icon()).On(Anchor.Center, 220, -35);
        mount.SetElement(ICharacterController.Element.fire);
        left.SetElement(ICharacterController.Element.water);
        right.SetElement(ICharacterController.Element.wood);
        right.SetShowContent(false);
        return Stack(Widgets.FormationTrail(mount, left, right), mount, left, right).Height(190);
    }

    private static Node PanelPage(Node screen)
    {
        // The paper's canvas group is taken out here because the zooming panel needs it.
        var paper = Paper(Writing("Kit/Tip")).Grouped(out var group);
        var zooming = paper.Attach(new UIPanel { canvasGroup = group });
        var box = Widgets.Vanishing(LitCard(Text().Showing("A box that hides itself")));
        box.Node.Attach(new AudioManagerPlayerOnEnable { clip = "popupToast" });
        // One screen serves both the tip and the circle command, whereas the single-use panel is
        // created anew at each click because closing destroys it.
        var loading = Overlays.TipScreen.Create();
        EggOpener.Template.Create();
        return Column(
            Sample(
                "Over the page",
                Commands(
                    Command("Notice", () => Alert().show("Notice", "A tap beside the box closes it too.", "Done")),
                    Command("Question", Ask),
                    Command("Tip screen", () => Scheduler.Run(Load(loading, minimal: false))),
                    Command("Circle fade", () => Scheduler.Run(Load(loading, minimal: true))),
                    Command("Single use", () => SingleUsePanel.Create(screen).OnNeedShowPanel()),
                    Command("Rare pet", ShowRarePet),
                    Command("Rare piece", ShowRarePiece)
                )
            ),
            Panel(
                Commands(
                    Command("Zoom in", () => zooming.StartZoomIn(0.3f)),
                    Command("Zoom out", () => zooming.StartZoomOutAndStop(0.3f))
                ),
                zooming
            ),
            Panel(Commands(Command("Show", () => box.Node.SetActive(true)), Command("Hide", box.onHide)), box),
            Panel(Line("Counts up its price", RisingPrice()))
        );
    }

    // As one of a series, a rare reward hatches before it is shown.
    private static void ShowRarePet() =>
        PopupManager.Instance.CreatePopupReward(new PetDetail(IPetInfo.PetType.Pet_06, "", 5), rewardsCount: 2);

    /// <summary>
    /// The count of 2 makes the piece one of a series, just as for the pet.
    /// </summary>
    private static void ShowRarePiece() =>
        PopupManager.Instance.CreatePopupReward(
            new EquipmentItemData { infoId = ItemInfo.ItemID.Equipment_Weapon_03, rarity = Rarity.Legendary },
            rewardsCount: 2
        );

    /// <summary>
    /// Reuses the alert that is current, and creates one if there is none.
    /// </summary>
    private static AlertPanel Alert() => AlertPanel.Current ?? BasicPopups.Alert.Create();

    /// <summary>
    /// The callback ignores its first argument and reports the index of the button that was tapped.
    /// </summary>
    private static void Ask() =>
        Alert().show("Question", "Which button will it be?", "Yes", "No", (_, index) => Toast($"Button {index}"));

    /// <summary>
    /// Shows the screen, waits until it is fully shown, and then hides it. The full form moves the
    /// slider to 0.8 over two seconds before hiding; the minimal form waits zero seconds, so hiding
    /// follows almost at once.
    /// </summary>
    private static IEnumerator Load(SceneLoaderController screen, bool minimal)
    {
        screen.Show(minimal);
        yield return Wait.Until(() => screen.showFinished);
        screen.mySliderLoading.TweenValue(0.8f, LoadingSeconds);
        yield return Wait.Seconds(minimal ? 0 : LoadingSeconds);
        screen.Hide(minimal);
    }
}
