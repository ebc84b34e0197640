/*
 * Builds a full-screen canvas with an egg in a nest, and the animator that drives its opening. The
 * egg drops in, then either hops or shivers in a loop, and at last swells and bursts. Clip events
 * and clip ends call back into PanelEggOpener, which decides what comes next, while a "Shake" flag
 * leads from the drop to the hop. Build makes the nodes and adds flash, particles and sound to the
 * opening clip, and the other methods describe the motion of the egg and the light.
 */
using static Vortelin.Content.Kit;

namespace Vortelin.Content;

/// <summary>The screen on which an egg or a chest wobbles and bursts open.</summary>
public static class EggOpener
{
    private const float EggSize = 380;
    private const float EggY = 20;
    /// <summary>
    /// The moment in the Open clip when the egg gives way to the burst. Keys in Build and Swell are
    /// placed around it, so it must stay after 0.48, the last wobble, and before 0.85, when the
    /// flash has faded.
    /// </summary>
    private const float BurstAt = 0.55f;

    /// <summary>It starts hidden.</summary>
    public static readonly Template<PanelEggOpener> Template = new(nameof(PanelEggOpener), Build);

    private static PanelEggOpener Build(Node node)
    {
        // The egg rocks and squashes about its foot.
        var egg = Icon("Icons/Items/petEgg2", EggSize).At(Anchor.Bottom);
        // The foot is a node without size at the egg's bottom edge: 20 - 380 / 2 = -170, which
        // puts the egg's centre at 20. The clips turn and scale this node, so the bottom of the
        // egg stays put.
        var foot = Stack(egg).Size(0).On(Anchor.Center, 0, EggY - EggSize / 2);
        var light = Stack(Rays(1100, Color.Hex("#ffe9a8")), Glow(760)).On(Anchor.Center, 0, EggY);
        var burst = RewardPopups.Celebration(420).On(Anchor.Center, 0, EggY).Hidden();
        var shell = Widgets.Particles(380, Emitters.Debris(Color.Hex("#fff3d6"), count: 18)).On(Anchor.Center, 0, EggY);
        // White but fully clear at first. It is the last child of the canvas, so it covers
        // everything when the clip raises its alpha.
        var flash = Blocker().Tint(Color.White.SetAlpha(0));
        var (back, front) = (Nest("nestBack"), Nest("nestFront"));
        // The order sets the depth: the egg stands between the back and the front of the nest,
        // with the light behind all three.
        Canvas(node.Hidden(), CanvasOrder.EggOpener)
            .With(Backdrop(), Dimmer(0.45f), light, back, foot, front, shell.Hidden(), burst, flash);

        var animator = node.Attach(new Animator());
        var opener = node.Attach(
            new PanelEggOpener
            {
                animator = animator,
                imgEgg = egg,
                imgNest1 = back,
                imgNest2 = front,
            }
        );
        // At 0.55 the egg vanishes as shell and burst appear. The flash hides the swap: its alpha
        // jumps from 0 at 0.50 to 0.85 at 0.55, and is back at 0 when the clip reaches 0.85
        // seconds.
        var open = Swell(foot, egg, light)
            .Visible(foot, 0, BurstAt)
            .Visible(shell, BurstAt)
            .Visible(burst, BurstAt)
            .Track(
                () => flash.Alpha,
                alpha => flash.Alpha = alpha,
                (0, 0),
                (BurstAt - 0.05f, 0),
                (BurstAt, 0.85f),
                (0.85f, 0)
            )
            .Event(BurstAt, () => Sound.Play("missionSuccessRewardBox"));
        // OnBeginOpen is called at the end of the drop and again whenever the shiver starts. The
        // hop reports its take-off at 0.42, the moment at which its MoveY track leaves the ground.
        // Hop and shiver both end in OnFinishWaitingAnim, and the opening ends in OnFinish.
        animator
            .Add(DropIn(foot, light).AtEnd(opener.OnBeginOpen))
            .Add(Hop(foot).Event(0.42f, opener.OnJump).AtEnd(opener.OnFinishWaitingAnim))
            .Add(Shiver(foot).Event(0, opener.OnBeginOpen).AtEnd(opener.OnFinishWaitingAnim))
            .Add(open.AtEnd(opener.OnFinish))
            .OnBool("Shake", true, "Waiting", from: PanelEggOpener.BeginState);
        return opener;
    }

    /// <summary>
    /// Centred at 20 - 135 = -115 and 240 high, a piece reaches from -235 to 5, so the egg's foot
    /// at -170 is sunk in the nest.
    /// </summary>
    private static Image Nest(string piece) =>
        Picture($"Ui/Widgets/{piece}").Size(540, 240).On(Anchor.Center, 0, EggY - 135);

    /// <summary>
    /// The egg speeds up until it lands at 0.26, squashes to 0.78 of its height at 0.33 and springs
    /// back by 0.45. The light stays small during the fall and opens after the landing.
    /// </summary>
    private static Clip DropIn(Node foot, Node light) =>
        new Clip(PanelEggOpener.BeginState, 0.45f)
            .MoveY(foot, (0, 760), (0.26f, 0, Ease.InQuad))
            .ScaleY(foot, (0, 1.15f), (0.26f, 1.15f), (0.33f, 0.78f), (0.45f, 1, Ease.OutBack))
            .Scale(light, (0, 0), (0.26f, 0.2f), (0.45f, 1, Ease.OutCubic));

    /// <summary>
    /// Two rocks, a crouch to 0.82 at 0.42, a leap that peaks at 0.59 and a landing at 0.76. Every
    /// track ends on the value it starts with, so the loop has no jerk.
    /// </summary>
    private static Clip Hop(Node foot) =>
        new Clip("Waiting", 0.9f)
            .Rotate(foot, (0, 0), (0.07f, 9), (0.16f, -9), (0.25f, 7), (0.34f, 0), (0.58f, -6), (0.76f, 0))
            .MoveY(foot, (0, 0), (0.42f, 0), (0.59f, 130, Ease.OutQuad), (0.76f, 0, Ease.InQuad))
            .ScaleY(foot, (0.32f, 1), (0.42f, 0.82f), (0.52f, 1.12f), (0.76f, 1), (0.82f, 0.86f), (0.9f, 1))
            .Loop();

    /// <summary>
    /// The swings widen from 7 to 12 degrees and then die down to 0 at 0.6, where the loop begins
    /// again from 0.
    /// </summary>
    private static Clip Shiver(Node foot) =>
        new Clip("ShakeNotJump", 0.6f)
            .Rotate(
                foot,
                (0, 0),
                (0.06f, 7),
                (0.16f, -8),
                (0.26f, 10),
                (0.36f, -11),
                (0.46f, 12),
                (0.54f, -8),
                (0.6f, 0)
            )
            .Loop();

    /// <summary>
    /// The egg draws in to 0.88, then swells to 1.35 and turns white as the burst nears, and its
    /// tilt is back at 0 by then. The clip lasts 1 second, which leaves 0.45 seconds for the burst
    /// to be seen before it ends.
    /// </summary>
    private static Clip Swell(Node foot, Image egg, Node light) =>
        new Clip("Open", 1)
            .Scale(foot, (0, 1), (0.15f, 0.88f), (BurstAt, 1.35f, Ease.InCubic))
            .Rotate(
                foot,
                (0.1f, 0),
                (0.17f, 4),
                (0.24f, -5),
                (0.3f, 6),
                (0.36f, -6),
                (0.42f, 7),
                (0.48f, -7),
                (BurstAt, 0)
            )
            .Track(() => egg.FlashAmount, amount => egg.FlashAmount = amount, (0.1f, 0), (BurstAt, 1))
            .Scale(light, (0, 1), (0.4f, 0.6f), (0.75f, 1.7f, Ease.OutCubic));
}
