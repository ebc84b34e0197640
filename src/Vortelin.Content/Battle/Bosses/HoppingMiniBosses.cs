/*
 * Registers factories for mini-bosses 3 and 5, each with a raid version. A factory first makes the
 * controller, giving it the builder's relay and its own set of guns, then passes it to Samovar or
 * Urchin, which adds the clips and attack speeds that the normal and raid fights share. Those
 * methods return the controller they were given, so the raid type reaches the catalog unchanged.
 * Clips are named by plain strings, so a clip renamed here must also be renamed wherever it is
 * triggered.
 */
namespace Vortelin.Content;

/// <summary>The samovar and the urchin, and their raid forms.</summary>
public sealed class HoppingMiniBosses : IContentModule
{
    /// <summary>
    /// Both raid controllers receive this same list instance, so changing its contents through one
    /// would show in the other.
    /// </summary>
    private static readonly List<string> RaidShotSounds = ["enemyShot", "enemyShotHeavy"];

    public void Register()
    {
        BossCatalog.AddMiniBoss(
            3,
            boss =>
                Samovar(
                    boss,
                    new MiniBoss03Controller
                    {
                        animationEvent = boss.Relay,
                        guns = SamovarGuns(boss),
                        moveDurationBetweenAttacks = 0.7f,
                    }
                )
        );
        // Differs from the normal fight in its controller type, a pause of 0.6 instead of 0.7
        // between attacks, and the shot sounds.
        BossCatalog.AddRaid(
            3,
            boss =>
                Samovar(
                    boss,
                    new MiniBoss03BossRaidController
                    {
                        animationEvent = boss.Relay,
                        guns = SamovarGuns(boss),
                        moveDurationBetweenAttacks = 0.6f,
                        listRandomSfxShot = RaidShotSounds,
                    }
                )
        );
        BossCatalog.AddMiniBoss(
            5,
            boss =>
                Urchin(
                    boss,
                    new MiniBoss05Controller
                    {
                        animationEvent = boss.Relay,
                        guns = UrchinGuns(boss),
                        moveDurationBetweenAttacks = 0.8f,
                    }
                )
        );
        BossCatalog.AddRaid(
            5,
            boss =>
                Urchin(
                    boss,
                    new MiniBoss05BossRaidController
                    {
                        animationEvent = boss.Relay,
                        guns = UrchinGuns(boss),
                        moveDurationBetweenAttacks = 0.7f,
                        listRandomSfxShot = RaidShotSounds,
                    }
                )
        );
    }

    /// <summary>
    /// Takes the base type so that one method can finish either the normal or the raid controller.
    /// </summary>
    private static HoppingMiniBoss Samovar(BossBuilder boss, HoppingMiniBoss controller)
    {
        AddHop(boss);
        (controller.attackSpeedOfWeakAttack, controller.attackSpeedOfStrongAttack) = (4.5f, 6);
        var lid = boss.Rig.Piece("hat");
        boss.Rig.Act("Attack", Gesture.Roar, windUp: 0.1f, recovery: 1.6f);
        // The lid rises by 22 at 0.3 seconds and is back at zero by 0.5, the sum of wind-up and
        // recovery, so it is not left displaced when the clip ends.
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

    /// <summary>
    /// The three drop guns share one bullet template. The outer two face 165 and 195, which is 15
    /// degrees either side of 180.
    /// </summary>
    private static MiniBoss03Controller.Guns SamovarGuns(BossBuilder boss)
    {
        var drop = Bullets.Plain(Shot.Foe("drop"));
        var flame = Bullets.Plain(Shot.Foe("flame", 0.62f));
        return new(
            [
                boss.Gun(new GunNormalController { orientate = true }, drop, speed: 4.6f, at: new(0, -1.1f)),
                boss.Gun(new GunNormalController(), drop, speed: 4.6f, at: new(-0.47f, -1)).Facing(165),
                boss.Gun(new GunNormalController(), drop, speed: 4.6f, at: new(0.47f, -1)).Facing(195),
            ],
            Cannon(-1),
            Cannon(1)
        );

        // The side, -1 or 1, flips just the x offset, giving -1.08 or 1.08. The random angles run
        // from -38 to 38, so they need no mirroring.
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

    private static HoppingMiniBoss Urchin(BossBuilder boss, HoppingMiniBoss controller)
    {
        AddHop(boss);
        (controller.attackSpeedOfWeakAttack, controller.attackSpeedOfStrongAttack) = (1.3f, 1.2f);
        boss.Act("Attack", Gesture.Guard, windUp: 0.45f, recovery: 0.25f);
        return controller;
    }

    private static MiniBoss05Controller.Guns UrchinGuns(BossBuilder boss)
    {
        var needle = Bullets.Plain(Shot.Foe("needle"));
        var star = Bullets.Plain(Shot.Foe("star", 0.6f) with { Spin = 240 });
        return new(Spines(-1), Spines(1), boss.Gun(Spread(18), star, speed: 3.8f));

        GunController Spines(int side) => boss.Gun(Spread(3), needle, speed: 4.6f, at: new(0.93f * side, -0.8f));

        // Makes a new controller per call, so the guns do not share one. At steps of 20 degrees,
        // 18 bullets give 18 * 20 = 360, a full ring, while 3 give a narrow fan.
        static GunSpreadController Spread(int bullets) =>
            new()
            {
                numerOfBulletPerWave = bullets,
                dDegree = 20,
                orientate = true,
            };
    }

    /// <summary>
    /// Samovar and Urchin both call this, so a timing change here alters the normal and raid fights
    /// of both.
    /// </summary>
    private static void AddHop(BossBuilder boss) => boss.Rig.Act("Move", Gesture.Lunge, windUp: 0.15f, recovery: 0.3f);
}
