/*
 * Declares aura templates: a pulsing patch of goo, a shower of stars, and attack rings that differ
 * only in palette. Each build function attaches the visuals to its node and returns a controller
 * that holds references to them. Only the rings have Show and Hide clips, and the end of Hide
 * calls back into their controller.
 */
namespace Vortelin.Content;

/// <summary>What a mount wears while a power-up or a hindrance lasts.</summary>
public static class MountAuras
{
    private const float RingSeconds = 0.25f;
    /// <summary>
    /// Show ends and Hide starts at this scale, so the ring doesn't jump between the two.
    /// </summary>
    private const float RingScale = 0.85f;

    public static readonly Template<AuraAttackPowerUpController> Yellow = AttackRing("gold");
    public static readonly Template<AuraAttackPowerUpController> Purple = AttackRing("violet");
    public static readonly Template<AuraAttackPowerUpController> Blue = AttackRing("water");
    public static readonly Template<AuraAttackPowerUpController> Green = AttackRing("wood");

    public static readonly Template<AuraController> Slowed = new(
        "SlowedAura",
        node =>
        {
            // The width goes from 1 to 1.08 at 0.6 seconds and is back at 1 at 1.2, so the loop
            // has no seam.
            var goo = node.Attach(new SpriteRenderer("Effects/Player/goo", SortingLayer.Player, order: 5));
            node.Attach(new Animator())
                .Add(
                    new Clip("Idle", 1.2f)
                        .ScaleX(node, (0, 1), (0.6f, 1.08f, Ease.InOutSine), (1.2f, 1, Ease.InOutSine))
                        .Loop()
                );
            return node.Attach(new AuraController { mySprite = goo });
        }
    );

    public static readonly Template<AuraParticleController> DoubleScore = new(
        "DoubleScoreAura",
        node =>
        {
            var stars = node.Attach(Emitters.Twinkles(Palette.Gold, perSecond: 22));
            (stars.Radius, stars.IsWorldSpace, stars.Gravity) = ((0.35f, 0.8f), true, 0.25f);
            return node.Attach(new AuraParticleController { myParticleSystem = stars });
        }
    );

    private static Template<AuraAttackPowerUpController> AttackRing(string palette) =>
        new(
            $"AttackAura_{palette}",
            node =>
            {
                // The ring spins on a child while the clips scale the parent, which keeps the two
                // motions apart.
                var ring = node.AddChild("Ring");
                var sprite = ring.Attach(
                    new SpriteRenderer($"Effects/Player/attack-ring?palette={palette}", SortingLayer.Player, order: -5)
                );
                ring.Attach(WeaponParts.Spin(90));

                var animator = node.Attach(new Animator());
                // Needed before the clips are made, since Hide takes aura.HideFinished as its end
                // callback.
                var aura = node.Attach(new AuraAttackPowerUpController { myAnimator = animator, mySprite = sprite });
                // OutBack carries the ring a little past 0.85 before it settles, and KeepPose
                // holds it there.
                animator.Add(
                    new Clip("Show", RingSeconds)
                        .Scale(node, (0, 0.2f), (RingSeconds, RingScale, Ease.OutBack))
                        .KeepPose()
                );
                animator.Add(
                    new Clip("Hide", RingSeconds)
                        .Scale(node, (0, RingScale), (RingSeconds, 0, Ease.InBack))
                        .AtEnd(aura.HideFinished)
                );
                return aura;
            }
        );
}
