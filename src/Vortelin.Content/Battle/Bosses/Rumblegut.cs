/*
 * Puts boss 5 into the catalogue and builds him along with the boulder and guns he uses.
 * BuildDragon makes the view first and the controller second, then ties the rig's clips to both,
 * because the clips' callbacks are methods of those two objects. The boulder and the two gun
 * prefabs are handed over as templates, so the controller holds recipes rather than built nodes.
 * Further guns are joined to the same triggers through Accompany, without a callback to the
 * controller.
 */
using static Vortelin.Content.BossGuns;

namespace Vortelin.Content;

/// <summary>Boss 5, a dragon behind his boulder.</summary>
public sealed class Rumblegut : IContentModule
{
    private static readonly Template<Boss05Boulder_Controller> Boulder = BossBuilder.Template(
        "Boss05Boulder",
        BuildBoulder
    );
    private static readonly Template<Boss05Gun_Controller> Gun = new(
        "Boss05Gun",
        node =>
            node.Attach(
                new Boss05Gun_Controller
                {
                    bulletTrigger = BossParts.Barrel(node, Shot.Foe("flame", 0.8f), speed: 5.6f),
                }
            )
    );
    private static readonly Template<Boss05BoulderGun_Controller> BoulderGun = new(
        "Boss05BoulderGun",
        node =>
            node.Attach(
                new Boss05BoulderGun_Controller
                {
                    bulletTrigger = BossParts.Barrel(node, Shot.Foe("diamond", 0.6f), speed: 3.8f),
                }
            )
    );

    public void Register() => Catalog.Register(BossCatalog.Boss(5), BossBuilder.Template("Boss05", BuildDragon));

    private static Boss05_Controller BuildDragon(BossBuilder boss)
    {
        var rig = boss.Rig;
        var view = new Boss05_Object
        {
            animator = rig.Animator,
            holderGun = boss.Point("Mouth", 0, -0.25f),
            particleCharge = BossParts.Gathering(boss.Point("Belly", 0, -0.75f), "amber", radius: 1.4f),
        };
        // The controller has to exist before the clips below, since OnLiberate and OnShoot are
        // bound to this very instance.
        var dragon = new Boss05_Controller
        {
            bossView = boss.Figure.Attach(view),
            prefabBoulderController = boss.Summons(Boulder, 1),
            prefabGunController = Gun,
            prefabBoulderGunController = BoulderGun,
            boulderMovementSpeed = 1.6f,
            bossChasingBoulderDuration = 1.6f,
        };
        boss.Arrives();
        rig.Act(
            Boss05_Object.ChargeTrigger,
            Gesture.Roar,
            dragon.OnLiberate,
            view.Finishing(Boss05_Object.ChargeTrigger),
            windUp: 0.9f
        );
        rig.Act(
            Boss05_Object.ShootTrigger,
            Gesture.Shoot,
            dragon.OnShoot,
            view.Finishing(Boss05_Object.ShootTrigger),
            windUp: 0.45f,
            recovery: 0.2f
        );

        var embers = Fan(6, 15, aimed: true, waves: 2, pause: 0.35f);
        boss.Accompany(
            Boss05_Object.ShootTrigger,
            0.5f,
            boss.Gun(embers, Bullet("drop"), speed: 3.8f, at: new(0, -0.3f))
        );
        // Shares its trigger with the roar above, and its 0.9 equals that clip's wind-up, so keep
        // the two numbers in step.
        boss.Accompany(
            Boss05_Object.ChargeTrigger,
            0.9f,
            boss.Gun(Ring(14, aimed: true, waves: 2, pause: 0.4f), Bullet("diamond"), speed: 3.4f)
        );
        return dragon;
    }

    private static Boss05Boulder_Controller BuildBoulder(BossBuilder boulder)
    {
        // The radius is half the width of the hit area: a width of 1.2 gives 0.6. The height is
        // not looked at, so the area has to be round.
        var controller = new Boss05Boulder_Controller
        {
            viewObject = boulder.Figure,
            radius = boulder.HitArea.Size.X / 2,
            shakePower = 0.1f,
        };
        boulder.Rig.SortingOrder = 100;
        // The sound is an event on the arrival clip and calls this controller, so the clip is set
        // up after it.
        boulder.Arrives().Event(0.1f, controller.PlaySfxCreateBoulder);
        return controller;
    }
}
