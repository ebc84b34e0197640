/*
 * Enters the boss as a mini-boss and as a raid boss, which share their guns and clips and differ
 * in controller, pause and shot sounds. TapsAndCannons makes three taps that drop single bullets
 * and two cannons that scatter flames, and Build adds the clips and the attack speeds to whichever
 * controller it is given.
 */
namespace Vortelin.Content;

/// <summary>Mini-boss 3, a samovar, and his raid form.</summary>
public sealed class BaronBoilover : IContentModule
{
    public void Register()
    {
        BossCatalog.AddMiniBoss(
            3,
            boss =>
                Build(
                    boss,
                    new MiniBoss03Controller
                    {
                        animationEvent = boss.Relay,
                        guns = TapsAndCannons(boss),
                        moveDurationBetweenAttacks = 0.7f,
                    }
                )
        );
        BossCatalog.AddRaid(
            3,
            boss =>
                Build(
                    boss,
                    new MiniBoss03BossRaidController
                    {
                        animationEvent = boss.Relay,
                        guns = TapsAndCannons(boss),
                        moveDurationBetweenAttacks = 0.6f,
                        listRandomSfxShot = ["enemyShot", "enemyShotHeavy"],
                    }
                )
        );
    }

    private static HoppingMiniBoss Build(BossBuilder boss, HoppingMiniBoss controller)
    {
        boss.Rig.Act("Move", Gesture.Lunge, windUp: 0.15f, recovery: 0.3f);
        (controller.attackSpeedOfWeakAttack, controller.attackSpeedOfStrongAttack) = (4.5f, 6);
        // The lid is the drawing's piece named "hat"; the strong attack's clip moves it through
        // its offset.
        var lid = boss.Rig.Piece("hat");
        // Attack is added on the rig without callbacks, so it never sets the relay; of the three
        // clips here, only StrongAttack does.
        boss.Rig.Act("Attack", Gesture.Roar, windUp: 0.1f, recovery: 1.6f);
        // The lid is at its full offset at 0.3, just before the strike at 0.35, and back at 0.5,
        // which is wind-up and recovery together (0.35 + 0.15). If those times change, the keys
        // have to move with them.
        boss.Act("StrongAttack", Gesture.Shoot, windUp: 0.35f, recovery: 0.15f)
            .Track(
                () => lid.Offset,
                offset => lid.Offset = offset,
                (0, Vector2.Zero),
                (0.3f, new Vector2(0, 22)),
                (0.5f, Vector2.Zero)
            );
        return controller;
    }

    private static MiniBoss03Controller.Guns TapsAndCannons(BossBuilder boss)
    {
        var drop = Bullets.Plain(Shot.Foe("drop"));
        var flame = Bullets.Plain(Shot.Foe("flame", 0.62f));
        // The middle tap sets orientate; the outer two have fixed headings instead, 15 degrees to
        // either side of 180, mirrored like their muzzles.
        return new(
            [
                boss.Gun(new GunNormalController { orientate = true }, drop, speed: 4.6f, at: new(0, -1.1f)),
                boss.Gun(new GunNormalController(), drop, speed: 4.6f, at: new(-0.47f, -1)).Facing(165),
                boss.Gun(new GunNormalController(), drop, speed: 4.6f, at: new(0.47f, -1)).Facing(195),
            ],
            Cannon(-1),
            Cannon(1)
        );

        // Each bullet's heading strays up to 38 degrees to either side of the gun's own, and its
        // speed is drawn from 4 to 5.6, so no speed is passed to boss.Gun.
        GunController Cannon(int side) =>
            boss.Gun(
                new GunSpreadRandomController
                {
                    useGunRotation = true,
                    randomBullet = new(2, 3),
                    randomDegree = new(-38, 38),
                    randomSpeed = new(4, 5.6f),
                },
                flame,
                at: new(1.08f * side, -0.72f)
            );
    }
}
