/*
 * Builds three dialogs about eggs: the nest with its slots, the details of one egg, and the
 * removal of an egg. Register adds the nest and the details as screens; the removal dialog is
 * reached through the template that the details' controller holds. Each Build method lays out the
 * dialog, passes its parts to a controller through Widgets.Modal, and only then connects the
 * buttons, since the handlers belong to that controller. All three start hidden.
 */
using static Vortelin.Content.Kit;

namespace Vortelin.Content;

/// <summary>The nest, the dialog of one egg, and the one that removes it.</summary>
public sealed class NestScreens : IContentModule
{
    private const int Slots = 8;

    /// <summary>
    /// Shared by the nest and the details, so that both leave the hub uncovered and the top bar
    /// above them.
    /// </summary>
    private static readonly ScreenRule UnderTheBar = new(CoversHub: false, TopBarPlace.Above);
    private static readonly Template<GuiEggPanel> Nest = new("EggPanel", BuildNest);
    /// <summary>
    /// Not registered as a screen. BuildDetail hands it to the details' controller as
    /// removeTemplate.
    /// </summary>
    private static readonly Template<EggRemoveController> Remove = new("EggRemove", BuildRemove);
    private static readonly Template<EggDetailController> Detail = new("EggDetail", BuildDetail);

    public void Register()
    {
        MenuContent.AddScreen<EggPanelUIData>(UIKeys.EggPanel, Nest, UnderTheBar);
        MenuContent.AddScreen<EggDetailUIData>(UIKeys.EggDetail, Detail, UnderTheBar);
    }

    private static GuiEggPanel BuildNest(Node node)
    {
        // The list is read twice, for the nodes in the grid and for the controllers given to the
        // panel. Without ToList the second reading would build another eight slots, and the panel
        // would control eggs that are not on screen.
        var slots = Enumerable.Range(1, Slots).Select(Slot).ToList();
        // Four cells in a row would need 4 × 184 + 3 × 10 = 766, more than the dialog's 690. At
        // most three fit, so the eight slots take at least three rows; mind the height when adding
        // more.
        var box = Dialog(
                Heading("UI/Egg Nest"),
                CloseButton().As(out var close),
                Text().As(out var hatching),
                Inset(Flow(new Vector2(184, 226), 10, [.. slots.Select(slot => slot.Node)])).Padding(12),
                Row(
                    Note().Align(Anchor.Left).Grow().As(out var whereToFind),
                    SmallButton(Tone.Info, "EggDetail/FindEggs").As(out var find)
                )
            )
            .Gap(16)
            .Width(690)
            .At(Anchor.Center, 0, -40);
        var panel = Widgets.Modal(
            node.Hidden(),
            close,
            new GuiEggPanel
            {
                contentPanel = box,
                txtEggHatching = hatching,
                txtWhereToFind = whereToFind,
                buttonFind = find,
                eggControllers = slots,
            }
        );
        find.Clicked += panel.OnGoToBtn;
        return panel;
    }

    /// <summary>
    /// Builds one slot and the controller that runs it. The number, from 1 to 8, only names the
    /// node; the slot's place in the nest comes from its position in the list.
    /// </summary>
    private static EggController Slot(int number)
    {
        // The egg stands with its lower edge on foot, a point of no size. Turning foot therefore
        // rocks the egg on its base, and moving foot makes it hop.
        var egg = Icon(size: 132).At(Anchor.Bottom);
        var foot = Stack(egg).Size(0).On(Anchor.Center, 0, -36);
        var rays = Rays(230).On(Anchor.Center, 0, 26);
        var warmth = Glow(220, Color.Hex("#ffa03c")).On(Anchor.Center, 0, 20);
        var open = SmallButton(Tone.Confirm, "EggDetail/Open").MinSize(150, 60).Height(62).At(Anchor.Bottom, 0, 2);
        // A button without a background image is left without the shine.
        open.Image?.Shining();
        // Countdown and duration share the same place and size on one dark patch, and the open
        // button overlaps them. Only one of the three can be read at a time, so the controller
        // receives each separately.
        var content = Stack(
                Patch(Palette.Night.SetAlpha(0.6f)).Size(150, 42).At(Anchor.Bottom, 0, 10),
                Caption().Tint(Palette.Gold).Size(144, 42).At(Anchor.Bottom, 0, 10).As(out var countdown),
                Caption().Size(144, 42).At(Anchor.Bottom, 0, 10).As(out var duration),
                open
            )
            .Fill();
        // The order is the depth: rays and warmth lie behind, the egg stands between the back and
        // front halves of the nest, and the texts and the open button come on top.
        var slot = Tappable(
                Patch(Color.White.SetAlpha(0.07f)).Fill(),
                rays.Hidden(),
                warmth.Hidden(),
                NestHalf("nestBack", 170).On(Anchor.Center, 0, -22),
                foot,
                NestHalf("nestFront", 170).On(Anchor.Center, 0, -22),
                content
            )
            .Named($"Egg{number}");

        var view = slot.Node.Attach(
            new EggController
            {
                anim = slot.Node.Attach(EggMotions(foot, warmth, rays)),
                imgEgg = egg,
                content = content,
                btnOpen = open,
                txtCountdown = countdown,
                txtDuration = duration,
            }
        );
        // The slot and its open button are separate targets with separate handlers, although the
        // button lies inside the slot.
        slot.Clicked += view.OnClick;
        open.Clicked += view.OnButtonOpenClick;
        return view;
    }

    /// <summary>
    /// One looping clip for each state of an egg, found by name, so a renamed clip must be renamed
    /// where it is played as well. NewEgg hops for 0.4 s and rests for 1.2 s. Hatching shows the
    /// warmth and sways by 4 degrees either way. Hatched shows the rays, shakes with shrinking
    /// swings for 0.5 s and rests for as long.
    /// </summary>
    private static Animator EggMotions(Node foot, Node warmth, Node rays) =>
        new Animator()
            .Add(new Clip("Idle", 1).Loop())
            .Add(new Clip("NewEgg", 1.6f).MoveY(foot, (0, 0), (0.2f, 16, Ease.OutQuad), (0.4f, 0, Ease.InQuad)).Loop())
            .Add(
                new Clip("Hatching", 1.8f)
                    .Visible(warmth, 0)
                    .Rotate(foot, (0, -4), (0.9f, 4, Ease.InOutSine), (1.8f, -4, Ease.InOutSine))
                    .Loop()
            )
            .Add(
                new Clip("Hatched", 1)
                    .Visible(rays, 0)
                    .Rotate(foot, (0, 0), (0.1f, -11), (0.2f, 10), (0.3f, -8), (0.4f, 5), (0.5f, 0))
                    .Loop()
            );

    private static Image NestHalf(string half, float width) => Icon($"Ui/Widgets/{half}", width);

    /// <summary>
    /// A larger form of the slot's layering, with the egg between the two halves of the nest. The
    /// image comes back empty through egg, for the dialog's controller to fill.
    /// </summary>
    private static Node Showpiece(out Image egg) =>
        Stack(
                Rays(380),
                NestHalf("nestBack", 270).On(Anchor.Center, 0, -74),
                Icon(size: 220).On(Anchor.Center, 0, 14).As(out egg),
                NestHalf("nestFront", 270).On(Anchor.Center, 0, -74)
            )
            .Height(270);

    /// <summary>
    /// The price label starts empty and is handed back, so that the dialog's controller can write
    /// the cost.
    /// </summary>
    private static Button DiamondButton(string key, out Label price) =>
        PriceButton(Tone.Special, Icon(UiIcon.Diamond), Text().As(out price), key).MinSize(280, 108);

    /// <summary>
    /// The dialog holds four columns, one for each state of the egg: fresh, waiting while another
    /// egg hatches, hatching, and hatched. All are built into the same box, and the controller gets
    /// each as a container to show or hide. A new state needs a column here and a field there.
    /// </summary>
    private static EggDetailController BuildDetail(Node node)
    {
        var fresh = Column(
            Amount(UiIcon.Clock, Heading().As(out var duration)),
            Row(
                Button(Tone.Confirm, "EggDetail/Hatch").Width(280).As(out var hatch),
                // For a version in which hatching costs something.
                IconButton(UiIcon.Video, Tone.Info).Named("HatchByAd").Hidden().As(out var hatchByAd)
            )
        );
        hatch.Image?.Shining();
        var waiting = Column(
            Body("EggDetail/NestBusy"),
            Note().Tint(Palette.Gold).As(out var vipHint),
            DiamondButton("EggDetail/OpenNow", out var openNowPrice).As(out var openNow)
        );
        // The countdown has a fixed width, so the clock beside it does not shift as the digits
        // change.
        var hatching = Column(
            Row(gap: 10, MenuArt.Clock(54).As(out var clock), Heading().Width(190).As(out var countdown)),
            DiamondButton("EggDetail/OpenNow", out var speedUpPrice).As(out var speedUp)
        );
        var hatched = Column(
            Text("EggDetail/Ready").Tint(Palette.Good),
            Button(Tone.Confirm, "EggDetail/Open").Width(280).As(out var open)
        );
        // Kept outside the four columns, so its visibility does not depend on which of them is
        // shown.
        var instant = InstantHatch();
        var box = Dialog(
            Heading().As(out var name),
            CloseButton().As(out var close),
            Showpiece(out var egg)
                .With(
                    IconButton(MenuArt.Sheet + "bin", size: 72)
                        .At(Anchor.BottomRight)
                        .Named("Remove")
                        .As(out var remove)
                ),
            Inset(Body().As(out var description)),
            fresh,
            waiting,
            hatching,
            hatched,
            instant
        );

        var dialog = Widgets.Modal(
            node.Hidden(),
            close,
            new EggDetailController
            {
                contentPanel = box,
                buttonBack = close,
                removeTemplate = Remove,
                imgEgg = egg,
                txtName = name,
                txtDescription = description,
                newEggContainer = fresh,
                txtDuration = duration,
                anotherEggIsBeingHatchedContainer = waiting,
                txtVipBenefit = vipHint,
                txtOpenNowDiamond = openNowPrice,
                hatchingInProgressContainer = hatching,
                txtCountdown = countdown,
                clock = clock,
                txtSpeedUpDiamond = speedUpPrice,
                hatchedContainer = hatched,
                buttonInstantHatch = instant,
            }
        );
        hatch.Clicked += dialog.OnButtonHatchClick;
        hatchByAd.Clicked += dialog.OnButtonHatchAdsClick;
        openNow.Clicked += dialog.OnButtonOpenNowClick;
        // Opening while the nest is busy and speeding up a running egg share one handler. Their
        // price labels are separate, because each button has its own.
        speedUp.Clicked += dialog.OnButtonOpenNowClick;
        open.Clicked += dialog.OnButtonOpenClick;
        remove.Clicked += dialog.OnButtonRemoveClick;
        instant.button.Clicked += dialog.OnButtonInstantHatchClick;
        return dialog;
    }

    /// <summary>
    /// The controller sits on the button's own node and keeps a reference to the button, through
    /// which BuildDetail connects the click.
    /// </summary>
    private static ButtonInstantHatchController InstantHatch()
    {
        var button = Button(
                Tone.Main,
                Amount("Icons/Items/EggHatchPerk", Text("EggDetail/OpenFree")),
                Caption().As(out var countdown)
            )
            .Named("InstantHatch");
        return button.Node.Attach(new ButtonInstantHatchController { button = button, textCountdown = countdown });
    }

    /// <summary>
    /// Offers two ways to remove an egg: a video or diamonds. Both buttons stand side by side, each
    /// with its own handler.
    /// </summary>
    private static EggRemoveController BuildRemove(Node node)
    {
        // Both lines lie inside the video button. The controller gets them as two containers, one
        // for when a video can be watched and one with the countdown until the next.
        var ready = Amount(UiIcon.Video, Text().ForVideo("UI/Watch"));
        var cooling = Amount(UiIcon.Clock, Text().As(out var countdown));
        var box = Dialog(
            Heading("EggDetail/RemoveTitle"),
            CloseButton().As(out var close),
            Showpiece(out var egg),
            Body("EggDetail/RemoveText"),
            Row(
                Button(Tone.Info, Caption("EggDetail/Remove"), ready, cooling)
                    .MinSize(280, 108)
                    .Named("RemoveForAd")
                    .As(out var video),
                DiamondButton("EggDetail/Remove", out var price).Named("RemoveForDiamonds").As(out var pay)
            )
        );
        var dialog = Widgets.Modal(
            node.Hidden(),
            close,
            new EggRemoveController
            {
                contentPanel = box,
                buttonBack = close,
                imgEgg = egg,
                txtRemovePrice = price,
                btnVideo = video,
                videoCountDownContainer = cooling,
                txtVideoCountdown = countdown,
                videoReadyContainer = ready,
            }
        );
        pay.Clicked += dialog.OnDiamondRemoveClicked;
        video.Clicked += dialog.OnVideoRemoveClicked;
        // A tap that the button refuses has its own handler, so the player can get an answer even
        // while the video is not available.
        video.Refused += dialog.OnVideoRemoveClickWhenDisabled;
        return dialog;
    }
}
