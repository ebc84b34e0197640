/*
 * Registers mini-boss 12 in a normal and a raid form that share their guns, gestures and timings.
 * Each callback makes its own controller with the boss's animation relay and a fresh set of guns,
 * then passes it to Build, which adds the clips and the common delays. The forms are set apart
 * here by controller type and by bat speed, 3.5 against 4.5.
 */
using static Vortelin.Content.BossGuns;

namespace Vortelin.Content;

/// <summary>Mini-boss 12, a bat, and his raid form.</summary>
public sealed class CountFlitterby : IContentModule
{
    public void Register()
    {
        BossCatalog.AddMiniBoss(
            12,
            boss =>
                Build(
                    boss,
                    new MiniBoss12Controller
                    {
                        animationEvent = boss.Relay,
                        guns = BatsAndNeedles(boss),
                        spawnBatAttackSpeed = 3.5f,
                    }
                )
        );
        BossCatalog.AddRaid(
            12,
            boss =>
                Build(
                    boss,
                    new MiniBoss12BossRaidController
                    {
                        animationEvent = boss.Relay,
                        guns = BatsAndNeedles(boss),
                        spawnBatAttackSpeed = 4.5f,
                    }
                )
        );
    }

    /// <summary>
    /// The delays are written after the caller's initializer has run, so a value set for them in
    /// Register would be overwritten.
    /// </summary>
    private static MiniBoss12Controller Build(BossBuilder boss, MiniBoss12Controller controller)
    {
        boss.Rig.Act("Move", Gesture.Cheer, windUp: 0.2f, recovery: 0.4f);
        boss.Act("Attack", Gesture.Roar, windUp: 0.4f, recovery: 0.25f);
        (controller.delayBetweenEachWaveOfShot, controller.delayAfterSpawnBat) = (0.15f, 0.5f);
        controller.delayBetweenAttackBehaviors = 1.2f;
        return controller;
    }

    /// <summary>
    /// Three needle volleys go in one list, with the bat gun apart from them. Volley gives the
    /// three the same bullet and speed, so they differ only in pattern.
    /// </summary>
    private static MiniBoss12Controller.Guns BatsAndNeedles(BossBuilder boss)
    {
        return new(
            [Volley(Fan(5, 20, aimed: true)), Volley(Fan(7, 20)), Volley(Ring(17, aimed: true))],
            boss.Gun(Scatter(2, spread: 100, slowest: 3.4f, fastest: 5), Bullet("bat", 0.66f), at: new(0, -0.4f))
        );

        GunController Volley(GunSpreadController gun) => boss.Gun(gun, Bullet("needle"), speed: 3.8f);
    }
}
