/*
 * Enters the boss twice, as a mini-boss and as a raid boss, with the same guns and clips but
 * different controllers and pauses between attacks. In both, SpinesAndStars runs first, as part of
 * creating the controller, and Build then adds the clips and the attack speeds.
 */
namespace Vortelin.Content;

/// <summary>Mini-boss 5, a sea urchin, and his raid form.</summary>
public sealed class AdmiralPrickle : IContentModule
{
    public void Register()
    {
        BossCatalog.AddMiniBoss(
            5,
            boss =>
                Build(
                    boss,
                    new MiniBoss05Controller
                    {
                        animationEvent = boss.Relay,
                        guns = SpinesAndStars(boss),
                        moveDurationBetweenAttacks = 0.8f,
                    }
                )
        );
        BossCatalog.AddRaid(
            5,
            boss =>
                Build(
                    boss,
                    new MiniBoss05BossRaidController
                    {
                        animationEvent = boss.Relay,
                        guns = SpinesAndStars(boss),
                        moveDurationBetweenAttacks = 0.7f,
                        listRandomSfxShot = ["enemyShot", "enemyShotHeavy"],
                    }
                )
        );
    }

    private static HoppingMiniBoss Build(BossBuilder boss, HoppingMiniBoss controller)
    {
        // Move goes straight to the rig and leaves the relay alone. Attack goes through boss.Act,
        // so the relay turns to Shoot at the strike and to Complete at the end.
        boss.Rig.Act("Move", Gesture.Lunge, windUp: 0.15f, recovery: 0.3f);
        (controller.attackSpeedOfWeakAttack, controller.attackSpeedOfStrongAttack) = (1.3f, 1.2f);
        boss.Act("Attack", Gesture.Guard, windUp: 0.45f, recovery: 0.25f);
        return controller;
    }

    private static MiniBoss05Controller.Guns SpinesAndStars(BossBuilder boss)
    {
        var needle = Bullets.Plain(Shot.Foe("needle"));
        var star = Bullets.Plain(Shot.Foe("star", 0.6f) with { Spin = 240 });
        // Bullets lie 20 degrees apart, so 18 stars close a full ring (18 × 20 = 360), while the 3
        // needles of a side gun span 40.
        return new(Spines(-1), Spines(1), boss.Gun(Spread(18), star, speed: 3.8f));

        // The side mirrors the muzzle, at x -0.93 or 0.93; boss.Gun then multiplies the place by
        // the row's size.
        GunController Spines(int side) => boss.Gun(Spread(3), needle, speed: 4.6f, at: new(0.93f * side, -0.8f));

        static GunSpreadController Spread(int bullets) =>
            new()
            {
                numerOfBulletPerWave = bullets,
                dDegree = 20,
                orientate = true,
            };
    }
}
