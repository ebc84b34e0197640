/*
 * Builds boss 10 from a head and four separately templated limbs, two fists and two moons. The
 * limbs have their own rigs, guns and clips, while the head's clips fire its shards and sweeps
 * directly through the guns' SetUpShot. Build creates the guns before the clips that call them,
 * then attaches the scripted controller and fills its list of underlings.
 */
using static Vortelin.Content.BossGuns;

namespace Vortelin.Content;

/// <summary>The bodies, clips and guns of boss 10, a marble head with fists and moons. What it does with them is in its scripts.</summary>
public sealed class MoonWarden : IContentModule
{
    /// <summary>
    /// The fist is set as immortal and sharing health with its parent, unlike the moon below, which
    /// sets neither flag. Its Impact clip fires a ring of ten bullets when the slam lands, after a
    /// 0.1 second wind-up.
    /// </summary>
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
            fist.AddStagger();
            return new IMegaBossUnderlingController
            {
                ImmortalUnderling = true,
                SharedHp = true,
                parentDamageRatio = 50,
                DetachFromParent = true,
            };
        }
    );

    /// <summary>
    /// The Shot clip starts the gun after 0.6 seconds, and the gun itself then runs three aimed
    /// waves.
    /// </summary>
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
            moon.AddScript(limb);
            return limb;
        }
    );

    public void Register() => Catalog.Register(BossCatalog.Boss(10), BossBuilder.Template("Boss10", Build));

    private static ScriptedBossController Build(BossBuilder boss)
    {
        var mouth = new Vector2(0, -0.5f);
        var shards = boss.Gun(
            Fan(7, 20, aimed: true, waves: 3, pause: 0.4f),
            Bullet("diamond"),
            speed: 3.8f,
            at: mouth
        );
        // ToList matters: a lazy sequence would build new guns each time it was read, instead of
        // reusing these. Side 1 starts at 250 with arc 140, and side -1 starts at 110 with arc
        // -140, a mirror image.
        var sweeps = Sides
            .Select(side =>
                boss.Gun(Spiral(14, 180 + 70 * side, 140 * side, pause: 0.12f), at: new(0.37f * side, 0.15f))
            )
            .ToList();
        boss.Rig.Act("Roar", Gesture.Roar, shards.SetUpShot, windUp: 0.7f, recovery: 1.1f);
        boss.Rig.Act("Glare", Gesture.Cast, () => sweeps.ForEach(gun => gun.SetUpShot()), windUp: 0.7f, recovery: 1.8f);

        var controller = new ScriptedBossController { kind = IEnemyController.TypeEnemy.Boss10 };
        // The list holds the fists first and then the moons, so code that picks limbs by index
        // depends on this order.
        boss.AddScript(controller).underlings =
        [
            .. Sides.Select(side => AddLimb(boss, Fist, new(1.25f * side, -1.6f))),
            .. Sides.Select(side => AddLimb(boss, Moon, new(2.05f * side, 0.1f))),
        ];
        return controller;
    }

    /// <summary>
    /// Builds a new limb per call and parents it before placing it, so the position is relative to
    /// the boss.
    /// </summary>
    private static IMegaBossUnderlingController AddLimb(
        BossBuilder boss,
        Template<IMegaBossUnderlingController> template,
        Vector2 at
    )
    {
        var limb = template.Build();
        boss.Node.Add(limb);
        limb.Node.LocalPosition = at;
        return limb;
    }
}
