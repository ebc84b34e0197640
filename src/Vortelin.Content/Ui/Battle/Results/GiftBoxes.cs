/*
 * Builds three variants of a gift box with a progress bar. BeforeBattle makes a compact card,
 * while Endless and Raid share the large layout of Presented and differ in the caption under the
 * bar. All go through View, which attaches a GiftBoxView with the animator, bar and marker to the
 * box's own node; the mode's controller then goes on that same node.
 */
using static Vortelin.Content.Kit;

namespace Vortelin.Content;

/// <summary>The gift boxes with their bars: before a battle, and on the endless and the raid's results.</summary>
internal static class GiftBoxes
{
    public const string Art = "Ui/Results/";
    public const string Chest = "Items/Loot/chest";

    private const string EnemyMarker = "Creatures/Monsters/Bat";

    /// <summary>
    /// View is called inside the initializer, so the GiftBoxView is already on the card when the
    /// controller that refers to it is attached. The card starts hidden.
    /// </summary>
    public static PanelGiftBox_StartGameplay_Controller BeforeBattle()
    {
        var (gift, bar) = (Icon(UiIcon.Gift, 96), Bar(Tone.Confirm, height: 28));
        var words = Column(
            gap: 8,
            Text("Result/DailyGift").Sized(26).Tint(Palette.Gold).As(out var title),
            Caption().As(out var description),
            TimeLeft().As(out var timeLeft),
            bar,
            Note().As(out var limit)
        );
        var card = Row(gap: 20, words.Grow(), gift)
            .Padding(new Edges(48, 16, 28, 16))
            .Width(560)
            .At(Anchor.Top, 0, -190);
        // The background is an Image on the card itself and lets the pointer through. Kit.Art has
        // to be written in full because the constant Art of this class hides the imported method.
        card.Attach(
            new Image
            {
                Sprite = Kit.Art("panel"),
                CatchesPointer = false,
                Alpha = 0.85f,
            }
        );
        return card.Named("GiftBox")
            .Hidden()
            .Attach(
                new PanelGiftBox_StartGameplay_Controller
                {
                    box = View(card, gift, bar, EnemyMarker, 56),
                    textTitle = title,
                    textDescription = description,
                    textLimit = limit,
                    timeLeftController = timeLeft,
                    spriteGiftTowerMode = Sprite.Load(UiIcon.Trophy),
                }
            );
    }

    /// <summary>
    /// Presented has added the box to the screen by the time the opener is created on that screen.
    /// The opener is therefore a separate part, not a child of the box.
    /// </summary>
    public static PanelGiftBox Endless(Node screen)
    {
        var (counter, timeLeft) = (Text(), TimeLeft());
        var box = Presented(screen, "Result/DailyGift", EnemyMarker, Column(counter, timeLeft));
        return box.Node.Attach(
            new PanelGiftBox
            {
                box = box,
                textProgress = counter,
                timeLeftController = timeLeft,
                panelGiftBoxOpener = GiftBoxOpener.Template.Create(screen),
            }
        );
    }

    /// <summary>
    /// Count and "cleared" label sit in one column and are handed over separately, so the
    /// controller can treat each on its own.
    /// </summary>
    public static PanelGiftBox_BossRaid Raid(Node screen)
    {
        var counter = Title().Sized(72).Tint(Palette.Gold).Hug();
        var cleared = Caption("GamePlay/Cleared");
        var box = Presented(screen, "Result/BarsBroken", Art + "boss", Column(counter, cleared));
        return box.Node.Attach(
            new PanelGiftBox_BossRaid
            {
                box = box,
                textHealthBarCount = counter,
                textCleared = cleared,
                panelGiftBoxOpener = GiftBoxOpener.Template.Create(screen),
            }
        );
    }

    /// <summary>
    /// Adds the finished column to the given screen itself; callers must not add it again. They
    /// reach it through the Node of the returned view.
    /// </summary>
    private static GiftBoxView Presented(Node screen, string titleKey, string marker, Node caption)
    {
        var (gift, bar) = (Icon(Art + "gift", 320).On(Anchor.Center), Bar(Tone.Confirm, height: 44));
        var column = Column(
            gap: 30,
            Stack(Glow(640), gift).Height(320),
            Panel(Heading(titleKey), bar, caption).Gap(30).Padding(72, 32)
        );
        screen.Add(column.Width(660).At(Anchor.Center, 0, 20).Named("GiftBox"));
        return View(column, gift, bar, marker, 92);
    }

    /// <summary>
    /// The marker becomes a child of the bar, anchored at its left, and its rect is passed on as
    /// the indicator that can be moved along.
    /// </summary>
    private static GiftBoxView View(Node node, Image gift, ProgressBar bar, string markerArt, float markerSize)
    {
        var marker = Icon(markerArt, markerSize).On(Anchor.Left);
        // The gift shakes for the first 0.5 s, ever more weakly, and rests for the other 0.9 s of
        // each 1.4 s loop. "Stop" has no tracks, so playing it in place of "Idle" adds no
        // movement.
        var idle = new Clip("Idle", 1.4f).Rotate(gift, (0, 0), (0.1f, 8), (0.25f, -8), (0.4f, 5), (0.5f, 0)).Loop();
        return node.Attach(
            new GiftBoxView
            {
                anim = node.Attach(new Animator()).Add(idle).Add(new Clip("Stop", 1)),
                imageGiftBox = gift,
                imageProgress = bar.With(marker),
                rectTransformIndicator = marker.Node.Rect,
            }
        );
    }

    /// <summary>
    /// Starts hidden as a whole row, so the words, the clock and the time appear together.
    /// </summary>
    private static PanelGiftBox_TimeLeft_Controller TimeLeft() =>
        Row(gap: 10, Caption("Result/NextGift"), MenuArt.Clock(40).As(out var clock), Caption().As(out var time))
            .Hidden()
            .Attach(new PanelGiftBox_TimeLeft_Controller { clock = clock, txtTimeLeft = time });
}
