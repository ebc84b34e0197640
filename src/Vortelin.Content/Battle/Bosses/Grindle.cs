/*
 * Registers mini-boss 14 in a normal and a raid form that differ here only in their controller
 * type. Each callback creates a controller with its relay, two guns and a compass node, and Build
 * then adds the roll and firing clips and the shared movement values.
 */
using static Vortelin.Content.BossGuns;

namespace Vortelin.Content;

/// <summary>Mini-boss 14, a geode, and its raid form.</summary>
public sealed class Grindle : IContentModule
{
    public void Register()
    {
        BossCatalog.AddMiniBoss(
            14,
            boss =>
                Build(
                    boss,
                    new MiniBoss14Controller
                    {
                        animationEvent = boss.Relay,
                        gunSpiral = Spirals(boss),
                        gunCrystal = Crystals(boss),
                        compass = boss.Node.AddChild("Compass"),
                    }
                )
        );
        BossCatalog.AddRaid(
            14,
            boss =>
                Build(
                    boss,
                    new MiniBoss14BossRaidController
                    {
                        animationEvent = boss.Relay,
                        gunSpiral = Spirals(boss),
                        gunCrystal = Crystals(boss),
                        compass = boss.Node.AddChild("Compass"),
                    }
                )
        );
    }

    /// <summary>
    /// The roll turns the figure by a full 360 degrees and ends with its clip at 0.8 seconds, so
    /// the figure is upright again for the attack. Keep the two times equal.
    /// </summary>
    private static MiniBoss14Controller Build(BossBuilder boss, MiniBoss14Controller controller)
    {
        // It rolls up at the start of each move, and ends the roll crouched to fire.
        boss.Rig.Hold("Move", Gesture.Guard, seconds: 0.8f).Rotate(boss.Figure, (0, 0), (0.8f, 360, Ease.InOutQuad));
        boss.Rig.Recover("Attack", Gesture.Roar, seconds: 0.6f);
        // The compass has to be set by the caller, or this line fails on null.
        controller.compass.LocalRotation = 232;
        (controller.bouncingAttackMoveSpeed, controller.delayAfterShootCrystal) = (3.2f, 0.7f);
        return controller;
    }

    /// <summary>
    /// An arc of 1000 degrees over 36 shots turns the gun by about 28 degrees a shot, for a little
    /// over two seconds.
    /// </summary>
    private static GunController Spirals(BossBuilder boss) =>
        boss.Gun(Spiral(36, from: 0, arc: 1000, pause: 0.06f), speed: 3.4f);

    private static GunController Crystals(BossBuilder boss) =>
        boss.Gun(Fan(5, 22, aimed: true), Bullet("diamond", 0.66f), speed: 4.4f);
}
