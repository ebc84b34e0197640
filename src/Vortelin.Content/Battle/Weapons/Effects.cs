/*
 * Builds the short-lived pictures of a battle as templates, each a recipe that fills a node with
 * drawings, emitters and a controller. Most effects end in Build, which puts the emitters on the
 * node and gives the controller its lifetime; Freeze, Crosshair and Mark attach controllers of
 * their own. Templates without parameters are kept in static fields, while those that depend on a
 * palette, symbol or size go through SharedTemplates under a name and a key. The name and key
 * together must hold whatever changes the look, or two different effects would share one template.
 */
using static Vortelin.Content.WeaponParts;

namespace Vortelin.Content;

/// <summary>The pooled effects of a battle: hits, bursts, and the marks shown on enemies.</summary>
public static class Effects
{
    /// <summary>
    /// A mark that is not renewed lasts this long, so whatever shows one has to renew it at shorter
    /// intervals.
    /// </summary>
    private const float MarkSeconds = 0.7f;

    /// <summary>
    /// The two deaths differ only in size. With the random scale of Build, 0.9 comes out between
    /// about 0.83 and 0.97.
    /// </summary>
    public static readonly Template<EffectController> MonsterDieSmall = Death("MonsterDieSmall", 0.9f);
    public static readonly Template<EffectController> MonsterDieLarge = Death("MonsterDieLarge", 1.7f);

    /// <summary>
    /// The ice springs up from half size in 0.15 seconds. On "Disappear" it shakes by 6 degrees
    /// either way until 0.18, fades out between 0.15 and 0.25, and the shards fly from 0.15, so
    /// they cover the moment the ice goes.
    /// </summary>
    public static readonly Template<EffectFreezeAuraController> Freeze = new(
        "Freeze",
        node =>
        {
            var ice = Picture(node, "Effects/Marks/ice", 0.85f, SortingLayer.Effect);
            var shards = Particles(node, 0.6f, Emitters.Debris(Paints.ColorOf("ice")));
            // The shards start switched off, or they would burst as the ice appears; the
            // "Disappear" clip switches them on.
            shards.SetActive(false);
            var animator = node.Attach(new Animator())
                .Add(new Clip("Idle", 0.15f).Scale(ice, (0, 0.5f), (0.15f, 1, Ease.OutBack)))
                .Add(
                    new Clip("Disappear", 0.5f)
                        .Rotate(ice, (0, 0), (0.06f, 6), (0.12f, -6), (0.18f, 0))
                        .Fade(ice, (0.15f, 1), (0.25f, 0))
                        .Visible(shards, 0.15f)
                );
            return node.Attach(new EffectFreezeAuraController { myAnimator = animator });
        }
    );

    public static readonly Template<CrosshairTargetController> Crosshair = new(
        "Crosshair",
        node =>
        {
            var sight = Picture(node, "Effects/Marks/crosshair", 0.8f, SortingLayer.Effect);
            return node.Attach(
                new CrosshairTargetController { spriteRenderer = sight, targetType = CrosshairTargetType.ZoomIn }
            );
        }
    );

    /// <summary>An effect of any emitters, scaled to a size. Keep the result in a static field.</summary>
    public static Template<EffectController> Timed(
        string name,
        float seconds,
        float size,
        Func<ParticleEmitter[]> emitters
    ) => new(name, node => Build(node, seconds, size, emitters()));

    /// <summary>
    /// The palette is in the name, so the key can be null: nothing else varies.
    /// </summary>
    public static Template<EffectController> Hit(string palette) =>
        SharedTemplates.Of(
            $"Hit {palette}",
            null,
            node =>
                Build(
                    node,
                    0.35f,
                    0.6f,
                    Pop($"Effects/Blasts/impact?palette={palette}", 1, 0.15f),
                    Emitters.Sparks(Paints.ColorOf(palette), 4)
                )
        );

    /// <summary>
    /// Only the impact picture takes the palette. Ring and sparks are yellow in every element, so a
    /// critical hit looks the same at a glance.
    /// </summary>
    public static Template<EffectController> Critical(string palette) =>
        SharedTemplates.Of(
            $"Critical {palette}",
            null,
            node =>
                Build(
                    node,
                    0.4f,
                    0.9f,
                    Pop($"Effects/Blasts/critical?palette={palette}", 1, 0.24f),
                    Emitters.Ring(Color.Yellow),
                    Emitters.Sparks(Color.Yellow, 8)
                )
        );

    /// <summary>A flash at a gun, for its <c>effShot</c>. An enemy's has a ring too, to catch the eye.</summary>
    public static Template<EffectController> Muzzle(string palette) =>
        SharedTemplates.Of(
            $"Muzzle {palette}",
            null,
            node =>
            {
                var color = Paints.ColorOf(palette);
                return palette == Paints.Foe
                    ? Build(node, 0.35f, 0.45f, Emitters.Flash(color), Emitters.Ring(color))
                    : Build(node, 0.35f, 0.5f, Emitters.Flash(color));
            }
        );

    /// <summary>A fireball of this width that hurts nobody.</summary>
    public static Template<EffectController> Burst(string palette, float size = 1) =>
        SharedTemplates.Of($"Burst {palette}", size, node => Build(node, 0.65f, size, Blast(palette)));

    /// <summary>A symbol of "Effects/Marks" that stays on an enemy while it is renewed.</summary>
    public static Template<EffectAuraController> Mark(string symbol, float size, float smallestScale) =>
        SharedTemplates.Of(
            $"Mark {symbol}",
            (size, smallestScale),
            node =>
            {
                // Size and smallest scale form the key because both are built into the template;
                // the same symbol at two sizes makes two templates.
                var mark = Picture(node, $"Effects/Marks/{symbol}", size, SortingLayer.Effect);
                node.Attach(new Animator()).Add(new Clip("Idle", 0.2f).Scale(mark, (0, 0.4f), (0.2f, 1, Ease.OutBack)));
                return node.Attach(
                    new EffectAuraController { selfDestructionTime = MarkSeconds, sizeMin = new Vector2(smallestScale) }
                );
            }
        );

    /// <summary>
    /// Returns a new array on each call, since the emitters get attached to the node being built.
    /// The explosions draw their fireballs with it too, and scale it to their radius.
    /// </summary>
    internal static ParticleEmitter[] Blast(string palette, int sparks = 10) =>
        [
            Emitters.Puffs(Paints.ColorOf(palette)),
            Emitters.Ring(Paints.ColorOf(palette)),
            Pop($"Effects/Blasts/cloud?palette={palette}", 1, 0.26f),
            Emitters.Sparks(Color.White, sparks),
        ];

    /// <summary>
    /// The emitters are passed as a function, so they are made when the template builds its node
    /// and not when the static field is set.
    /// </summary>
    private static Template<EffectController> Death(string name, float size) =>
        Timed(
            name,
            0.8f,
            size,
            () =>
                [
                    Emitters.Puffs(Color.White),
                    Emitters.Debris(Paints.ColorOf("violet"), count: 6),
                    Emitters.Ring(Color.White),
                    Pop("Effects/Blasts/cloud?palette=amber&accent=cream", 1.05f, 0.2f),
                    Emitters.Sparks(Color.Yellow, 8),
                ]
        );

    /// <summary>
    /// The random scale sits on the node that holds the particles and replaces their size by 92 to
    /// 108 percent of it. The controller goes on the outer node, and its seconds must outlast the
    /// emitters or the picture is cut off.
    /// </summary>
    private static EffectController Build(Node node, float seconds, float size, params ParticleEmitter[] emitters)
    {
        // A stream of hits would otherwise stamp the same picture over and over.
        Particles(node, size, emitters)
            .Attach(new RandomScaleOnEnable { minScale = new(size * 0.92f), maxScale = new(size * 1.08f) });
        return node.Attach(new EffectController { selfDestructionTime = seconds });
    }
}
