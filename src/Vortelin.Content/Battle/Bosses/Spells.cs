/*
 * Holds the effect templates for the conjuring boss, made in three ways. Bursts are lists of
 * emitters given to Effects.Timed, drawn symbols come from Sigil, and the charge has a builder of
 * its own. Whether an effect ends by itself is settled by its EffectController: a sigil with a
 * duration removes itself, while one without, like the charge, stays until its user takes it away.
 */
using static Vortelin.Content.WeaponParts;

namespace Vortelin.Content;

/// <summary>The stage magic of the tutorial's boss.</summary>
public static class Spells
{
    public const string Sheet = "Effects/Conjuring/";

    /// <summary>
    /// Static fields are set from top to bottom, so Violet stays above the templates whose builders
    /// use it.
    /// </summary>
    private static readonly Color Violet = Paints.ColorOf("violet");

    public static readonly Template<EffectController> Appearance = Effects.Timed(
        "Appearance",
        1,
        3.6f,
        () => [Emitters.Puffs(Violet, 12), Emitters.Ring(Color.White), Emitters.Glitter(24)]
    );
    public static readonly Template<EffectController> Poof = Effects.Timed(
        "Poof",
        0.7f,
        1.2f,
        () => [Emitters.Puffs(Violet), Emitters.Sparks(Color.White)]
    );
    public static readonly Template<EffectController> Nova = Effects.Timed(
        "Nova",
        0.7f,
        9,
        () => [Emitters.Flash(Color.White), Emitters.Ring(Violet), Emitters.Sparks(Violet, 24)]
    );
    public static readonly Template<EffectController> Seal = Sigil("Seal", "seal", 4, seconds: 1.6f);
    public static readonly Template<EffectController> Enchantment = Sigil("Enchantment", "seal", 7, seconds: 1.6f);
    public static readonly Template<EffectController> Shield = Sigil(
        "Shield",
        "shield",
        3.7f,
        layer: SortingLayer.Effect,
        spin: 0
    );
    public static readonly Template<EffectController> Sphere = Sigil(
        "Sphere",
        "sphere",
        2.2f,
        layer: SortingLayer.Effect,
        spin: 400,
        y: -0.6f
    );
    public static readonly Template<EffectController> Charge = new("Charge", BuildCharge);

    /// <summary>A turning drawing that pops up, and lasts for some seconds or else until it is taken away.</summary>
    private static Template<EffectController> Sigil(
        string name,
        string symbol,
        float size,
        float? seconds = null,
        SortingLayer layer = SortingLayer.Default,
        float spin = 70,
        float y = 0
    ) =>
        new(
            name,
            node =>
            {
                // The picture hangs on a child node, so y moves the drawing while the effect's own
                // node stays where it was put.
                var picture = Picture(node.AddChild("Place", new(0, y)), Sheet + symbol, size, layer, spin);
                // Growth takes half a second whatever the duration, and OutBack carries it a
                // little past full size before it settles.
                var clip = new Clip("Show", seconds ?? 0.5f).Scale(picture, (0, 0), (0.5f, 1, Ease.OutBack));
                // Fades over the last half second: with 1.6 the picture is full size at 0.5,
                // starts to fade at 1.1 and is gone at 1.6. A duration below 1 would make the fade
                // overlap the growth.
                if (seconds is { } end)
                    clip.Fade(picture, (end - 0.5f, 1), (end, 0));
                node.Attach(new Animator()).Add(clip);
                return node.Attach(
                    new EffectController { autoDestroy = seconds != null, selfDestructionTime = seconds ?? 0 }
                );
            }
        );

    /// <summary>Streaks that are drawn in from all round.</summary>
    private static EffectController BuildCharge(Node node)
    {
        // The count of 0 leaves the steady rate as the source. The negative speed draws streaks
        // inwards: 3 for 0.4 seconds without drag covers 1.2 of the 1.5 radius, so they vanish
        // just short of the middle. At 50 a second, about 20 are alive at once.
        var streaks = Emitters.Sparks(Violet, count: 0);
        (streaks.Rate, streaks.Radius, streaks.StartSpeed, streaks.Drag, streaks.StartLifetime) = (
            50,
            1.5f,
            -3,
            0,
            0.4f
        );
        Particles(node, 2, streaks);
        return node.Attach(new EffectController { autoDestroy = false });
    }
}
