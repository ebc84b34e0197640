namespace Vortelin.Content;

/// <summary>The samovar and the urchin, and their raid forms.</summary>
public sealed class HoppingMiniBosses : IContentModule
{
    private static readonly List<string> RaidShotSounds = ["enemyShot", "enemyShotHeavy"];

    public void Register()
    {
        Add(
            BossCatalog.MiniBoss(3),
            "MiniBoss_03",
            Samovar,
            relay => new MiniBoss03Controller { animationEvent = relay, moveDurationBetweenAttacks = 0.7f }
        );
        Add(
            BossCatalog.Raid(3),
            "MiniBoss_03_Raid",
            Samovar,
            relay => new MiniBoss03BossRaidController
            {
                animationEvent = relay,
                moveDurationBetweenAttacks = 0.6f,
                listRandomSfxShot = RaidShotSounds,
            }
        );
        Add(
            BossCatalog.MiniBoss(5),
            "MiniBoss_05",
            Urchin,
            relay => new MiniBoss05Controller { animationEvent = relay, moveDurationBetweenAttacks = 0.8f }
        );
        Add(
            BossCatalog.Raid(5),
            "MiniBoss_05_Raid",
            Urchin,
            relay => new MiniBoss05BossRaidController
            {
                animationEvent = relay,
                moveDurationBetweenAttacks = 0.7f,
                listRandomSfxShot = RaidShotSounds,
            }
        );
    }

    private static void Add(
        string path,
        string id,
        Action<BossBuilder, HoppingMiniBoss> arm,
        Func<BossAnimationEvent, HoppingMiniBoss> create
    ) =>
        Catalog.Register(
            path,
            BossBuilder.Template(
                id,
                boss =>
                {
                    var controller = create(boss.Relay);
                    boss.Rig.Act("Move", Gesture.Lunge, windUp: 0.15f, recovery: 0.3f);
                    arm(boss, controller);
                    return controller;
                }
            )
        );

    private static void Samovar(BossBuilder boss, HoppingMiniBoss controller)
    {
        (controller.attackSpeedOfWeakAttack, controller.attackSpeedOfStrongAttack) = (4.5f, 6);
        var lid = boss.Rig.Piece("hat");
        boss.Rig.Act("Attack", Gesture.Roar, windUp: 0.1f, recovery: 1.6f);
        boss.Act("StrongAttack", Gesture.Shoot, windUp: 0.35f, recovery: 0.15f)
            .Track(
                () => lid.Offset,
                offset => lid.Offset = offset,
                (0, Vector2.Zero),
                (0.3f, new Vector2(0, 22)),
                (0.5f, Vector2.Zero)
            );

        var drop = Bullets.Plain(Shot.Foe("drop"));
        boss.Gun(new GunNormalController { orientate = true }, drop, speed: 4.6f, at: new(0, -1.1f));
        boss.Gun(new GunNormalController(), drop, speed: 4.6f, at: new(-0.47f, -1)).Facing(165);
        boss.Gun(new GunNormalController(), drop, speed: 4.6f, at: new(0.47f, -1)).Facing(195);

        var flame = Bullets.Plain(Shot.Foe("flame", 0.62f));
        foreach (var side in new[] { -1, 1 })
        {
            var cannon = new GunSpreadRandomController
            {
                useGunRotation = true,
                randomBullet = new(2, 3),
                randomDegree = new(-38, 38),
                randomSpeed = new(4, 5.6f),
            };
            boss.Gun(cannon, flame, at: new(1.08f * side, -0.72f));
        }
    }

    private static void Urchin(BossBuilder boss, HoppingMiniBoss controller)
    {
        (controller.attackSpeedOfWeakAttack, controller.attackSpeedOfStrongAttack) = (1.3f, 1.2f);
        boss.Act("Attack", Gesture.Guard, windUp: 0.45f, recovery: 0.25f);

        var needle = Bullets.Plain(Shot.Foe("needle"));
        foreach (var side in new[] { -1, 1 })
            boss.Gun(
                new GunSpreadController
                {
                    numerOfBulletPerWave = 3,
                    dDegree = 20,
                    orientate = true,
                },
                needle,
                speed: 4.6f,
                at: new(0.93f * side, -0.8f)
            );
        boss.Gun(
            new GunSpreadController
            {
                numerOfBulletPerWave = 18,
                dDegree = 20,
                orientate = true,
            },
            Bullets.Plain(Shot.Foe("star", 0.6f) with { Spin = 240 }),
            speed: 3.8f
        );
    }
}
