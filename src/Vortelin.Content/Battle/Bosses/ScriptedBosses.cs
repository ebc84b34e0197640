/*
 * Builds bosses 9 and 10 as bodies that a script drives. Each builder makes the guns first, then
 * the named clips whose callbacks fire them, and last a controller that AddScript joins to a
 * behaviour loaded from a table. The behaviour is then given what only the code can supply: a list
 * of callbacks for the narwhal, a list of limbs for the colossus. Clips are known by plain
 * strings, so a rename here must be matched wherever the clip is called by name.
 */
using static Vortelin.Content.BossGuns;

namespace Vortelin.Content;

/// <summary>The bodies, clips and guns of the narwhal and the colossus. What they do with them is in their scripts.</summary>
public sealed class ScriptedBosses : IContentModule
{
    private static readonly Template<IMegaBossUnderlingController> Fist = BossBuilder.Template(
        "Boss10Fist",
        fist =>
        {
            fist.Rig.Act(
                "Impact",
                Gesture.Slam,
                fist.Gun(Ring(10), Bullet("diamond"), speed: 2.8f).SetUpShot,
                windUp: 0.1f
            );
            // The fist has no script of its own, so it adds its stagger clip directly; the moon
            // gets one through AddScript.
            AddStagger(fist);
            return new IMegaBossUnderlingController
            {
                ImmortalUnderling = true,
                SharedHp = true,
                parentDamageRatio = 50,
                DetachFromParent = true,
            };
        }
    );

    private static readonly Template<IMegaBossUnderlingController> Moon = BossBuilder.Template(
        "Boss10Moon",
        moon =>
        {
            var gun = moon.Gun(Fan(3, 26, aimed: true, waves: 3, pause: 0.2f), Bullet("crescent"), speed: 4.4f);
            moon.Rig.Act("Shot", Gesture.Cast, gun.SetUpShot, windUp: 0.6f);
            var limb = new IMegaBossUnderlingController
            {
                FreeMode = true,
                multipleExplosion = true,
                explosionRadius = 0.5f,
            };
            // The limb is made beforehand because the script drives this instance, and the same
            // one is returned as the template's result.
            AddScript(moon, limb);
            return limb;
        }
    );

    private static readonly Template<ScriptedUnderlingController> Cloud = BossBuilder.Template(
        "Boss09Cloud",
        cloud =>
        {
            // Kept in a variable because the same group is needed twice: the gun is built around
            // it, and the cloud's controller must hold it to reach that gun.
            var rain = new GunGroupController
            {
                _targetType = NC_Shoot.TargetType.Direction,
                _targetAngle = -90,
                numberOfShot = 7,
            };
            // A group runs its guns at five times the pace of an enemy's other guns.
            cloud.Gun(rain, Bullet("drop"), speed: 5.5f, at: new(0, -0.3f), interval: 1);
            return new ScriptedUnderlingController { gunGroupController = rain };
        }
    );

    /// <summary>Where the right one of the narwhal's clouds hangs. Its script shows smoke and warnings there.</summary>
    private static readonly Vector2 CloudPlace = new(2.1f, 1.3f);

    public void Register()
    {
        Catalog.Register(BossCatalog.Boss(9), BossBuilder.Template("Boss09", Narwhal));
        Catalog.Register(BossCatalog.Boss(10), BossBuilder.Template("Boss10", Colossus));
    }

    private static ScriptedBossController Narwhal(BossBuilder boss)
    {
        var bolts = boss.Gun(Fan(5, 20, aimed: true, waves: 2), Bullet("needle"), speed: 4.8f, at: new(0, -1.6f));
        var rings = boss.Gun(Ring(15, aimed: true, waves: 2, pause: 0.45f), Bullet("star", spin: 300), speed: 3.2f);
        // One gun for each side, with the angle 90 or -90. ToList builds them once, here; a lazy
        // Select would build new guns each time it was run through.
        var whirls = Sides.Select(side => boss.Gun(Spiral(26, 90 * side, 540, pause: 0.11f), speed: 3)).ToList();
        var wake = boss.Gun(Fan(2, 180, waves: 4, pause: 0.2f), Bullet("drop"), speed: 1.6f);
        boss.Rig.Act("Bolts", Gesture.Shoot, bolts.SetUpShot, windUp: 0.5f, recovery: 0.45f);
        boss.Rig.Act("Thunder", Gesture.Slam, rings.SetUpShot, windUp: 0.7f, recovery: 0.8f);
        boss.Rig.Act(
            "Tempest",
            Gesture.Cast,
            () => whirls.ForEach(gun => gun.SetUpShot()),
            windUp: 0.8f,
            recovery: 2.9f
        );
        boss.Rig.Hold("Aim", Gesture.Lunge);

        var controller = new ScriptedBossController { kind = IEnemyController.TypeEnemy.Boss09 };
        // The callbacks carry no names in this list, so their order tells them apart: wake,
        // clouds, rain, dismissal. Inserting one in the middle shifts the places of those after
        // it. The controller must exist by now, as three of the four use it.
        AddScript(boss, controller).events = [wake.SetUpShot, SummonClouds, Rain, controller.DismissUnderlingMonsters];
        return controller;

        void SummonClouds()
        {
            // Only x is mirrored: side 1 gives (2.1, 1.3) and side -1 gives (-2.1, 1.3).
            foreach (var side in Sides)
                controller.SpawnUnderlingMonster(Cloud, CloudPlace * new Vector2(side, 1));
        }

        // Without a group of underlings this does nothing, so the script may call for rain when no
        // clouds have been summoned.
        void Rain() => controller.underlingGroupController?.ListUnderlingEnemy.ForEach(cloud => cloud.Fire());
    }

    private static ScriptedBossController Colossus(BossBuilder boss)
    {
        var mouth = new Vector2(0, -0.5f);
        var shards = boss.Gun(
            Fan(7, 20, aimed: true, waves: 3, pause: 0.4f),
            Bullet("diamond"),
            speed: 3.8f,
            at: mouth
        );
        // The two sweeps mirror each other about 180: side 1 passes 250 and 140 from x 0.37, side
        // -1 passes 110 and -140 from x -0.37.
        var sweeps = Sides
            .Select(side =>
                boss.Gun(Spiral(14, 180 + 70 * side, 140 * side, pause: 0.12f), at: new(0.37f * side, 0.15f))
            )
            .ToList();
        boss.Rig.Act("Roar", Gesture.Roar, shards.SetUpShot, windUp: 0.7f, recovery: 1.1f);
        boss.Rig.Act("Glare", Gesture.Cast, () => sweeps.ForEach(gun => gun.SetUpShot()), windUp: 0.7f, recovery: 1.8f);

        var controller = new ScriptedBossController { kind = IEnemyController.TypeEnemy.Boss10 };
        // AddScript runs first, then the limbs are built and listed: both fists, then both moons,
        // each pair in the order of Sides. The list has no names, so anything that picks a limb by
        // place depends on this order.
        AddScript(boss, controller).underlings =
        [
            .. Sides.Select(side => AddLimb(boss, Fist, new(1.25f * side, -1.6f))),
            .. Sides.Select(side => AddLimb(boss, Moon, new(2.05f * side, 0.1f))),
        ];
        return controller;
    }

    /// <summary>
    /// Loads the table named after the boss's row, so that an id of Boss09 would lead to
    /// bosses/scripts/boss09. The invariant lower case keeps that path the same under every system
    /// language. The behaviour is returned so that the caller can still fill in its events or
    /// underlings.
    /// </summary>
    private static BossBehaviorController AddScript(BossBuilder boss, IBossController controller)
    {
        AddStagger(boss);
        var behavior = Tables.Load<BossScript>($"bosses/scripts/{boss.Row.id.ToLowerInvariant()}").Drive(controller);

        // It may fall in the middle of an attack that has dimmed the sky.
        behavior.OnBossDie = () => GamePlayManager.instance.backgroundManager.UnDimBG();
        return boss.Node.Attach(behavior);
    }

    private static IMegaBossUnderlingController AddLimb(
        BossBuilder boss,
        Template<IMegaBossUnderlingController> template,
        Vector2 at
    )
    {
        // Each call builds a new limb. It becomes a child of the boss before it is placed, so the
        // position counts from the boss and the limb moves along with him.
        var limb = template.Build();
        boss.Node.Add(limb);
        limb.Node.LocalPosition = at;
        return limb;
    }

    /// <summary>
    /// Puts together a gesture from the wind-up poses of two others, Perish and then Guard. It has
    /// no callback, so the clip only moves the body.
    /// </summary>
    private static void AddStagger(BossBuilder boss) =>
        boss.Rig.Act("Stagger", new(Gesture.Perish.WindUp, Gesture.Guard.WindUp), windUp: 0.7f, recovery: 0.6f);
}
