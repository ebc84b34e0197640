/*
 * Provides two ways to show the mount's life, as a heart with a number or as a burning bar, and a
 * red flash for hits. The two displays are templates that fill whatever node they are built into,
 * so the holder decides their size. HitFlash instead builds one finished image with its own
 * animation.
 */
using static Vortelin.Content.Kit;

namespace Vortelin.Content;

/// <summary>The two displays of the mount's life, and the flash when it is hit.</summary>
internal static class HudGauges
{
    private const float FlashSeconds = 0.5f;

    public static readonly Template<HealthBarOfPlayerController> Hearts = new(
        "HealthBar",
        node =>
        {
            // The number sits in the same row as the heart, so moving panelHp moves both.
            var count = Heading();
            var shaken = Row(gap: 8, Icon(UiIcon.Heart, 64).Throbbing(1.08f), count).At(Anchor.Left);
            node.Fill().With(shaken).Grouped(out var group);
            return node.Attach(
                new HealthBarOfPlayerController
                {
                    myCanvasGroup = group,
                    panelHp = shaken,
                    hpText = count,
                }
            );
        }
    );

    public static readonly Template<BurningLifeBarController> BurningLife = new(
        "BurningLifeBar",
        node =>
        {
            // The hidden aura lies at the back, then the bar, and the heart last so that it covers
            // the bar's left end.
            node.Fill()
                .Grouped(out var group)
                .With(
                    Glow(130, Color.Red).Size(380, 150).Throbbing(1.25f, 0.4f).Hidden().As(out var aura),
                    Bar(Tone.Danger).Across(Anchor.Center, margin: 10).As(out var bar),
                    Icon(UiIcon.Heart, 64).At(Anchor.Left)
                );
            return node.Attach(
                new BurningLifeBarController
                {
                    myCanvasGroup = group,
                    panelHp = bar,
                    aura = aura,
                    imgProgress = bar.Fill,
                    speedBurningLife = 0.1f,
                }
            );
        }
    );

    /// <summary>Red edges that switch themselves off again.</summary>
    public static Node HitFlash()
    {
        var edges = Surface("Ui/Battle/hurt").Fill().Named("HitFlash").Hidden();
        // The flash covers the whole screen, so without this it would catch touches meant for the
        // game.
        edges.CatchesPointer = false;
        // Alpha falls from 1 at the start to 0 after half a second, and then the node is switched
        // off. The clip's length and its last key use the same constant and must stay equal for
        // the fade to finish.
        var fade = new Clip("Flash", FlashSeconds).Track(alpha => edges.Alpha = alpha, (0, 1), (FlashSeconds, 0));
        // Real time lets the fade run to its end even while game time is slowed or stopped.
        edges.Node.Attach(new Animator { UsesRealTime = true }).Add(fade.AtEnd(() => edges.Node.SetActive(false)));
        return edges;
    }
}
