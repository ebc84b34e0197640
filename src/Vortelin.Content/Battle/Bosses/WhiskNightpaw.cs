/*
 * Builds boss 3 and the things he sends out: a shadow, a small homing shadow and a gun of
 * shuriken. The cat's controller receives these as templates, to be built when needed. Both
 * shadows are bullets with a creature's body: ShadowRig gives them the look, and Harmful then adds
 * the physics and attaches the controller. The clips carry no callbacks here, so they are movement
 * under a trigger name, and the timing of shots lies with the controllers.
 */
namespace Vortelin.Content;

/// <summary>Boss 3, a cat among its shadows.</summary>
public sealed class WhiskNightpaw : IContentModule
{
    /// <summary>Folds its arms and dives head first.</summary>
    private static readonly Gesture Dive = new(
        new()
        {
            Squash = 0.15f,
            Limbs = 1,
            Tremble = 1,
            Glow = 0.4f,
        },
        new() { Squash = -0.2f, Limbs = -1 }
    );

    private static readonly Template<Boss03Shadow_Controller> Shadow = new("Boss03Shadow", BuildShadow);
    private static readonly Template<Boss03MiniShadow_Controller> MiniShadow = new("Boss03MiniShadow", BuildMiniShadow);
    private static readonly Template<Boss03Gun_Controller> Gun = new("Boss03Gun", BuildGun);

    public void Register() => Catalog.Register(BossCatalog.Boss(3), BossBuilder.Template("Boss03", BuildCat));

    private static Boss03_Controller BuildCat(BossBuilder boss)
    {
        boss.Rig.Act(Boss03_Controller.SummonTrigger, Gesture.Cast, windUp: 1.5f, recovery: 0.6f);
        AddThrow(boss.Rig);
        return new()
        {
            handHolder = boss.Point("Hand", -0.78f, -0.57f),
            prefabShadow = Shadow,
            prefabMiniShadow = MiniShadow,
            prefabGun = Gun,
            spawnAndShootShurikenDelayAfterShoot = 1.2f,
        };
    }

    /// <summary>
    /// Shared by the cat and his large shadow, so both answer to the same trigger and throw at the
    /// same pace. A change here alters the two together.
    /// </summary>
    private static void AddThrow(CreatureRig rig) =>
        rig.Act(Boss03_Controller.ShootTrigger, Gesture.ThrowLeft, windUp: 0.12f, recovery: 0.2f);

    private static Boss03Shadow_Controller BuildShadow(Node node)
    {
        var rig = ShadowRig(node, size: 1);
        AddThrow(rig);
        // The stab uses Sustain and is given no ending or length, as is the small shadow's sting.
        rig.Sustain(Boss03Shadow_Controller.StabTrigger, Dive);
        var shadow = new Boss03Shadow_Controller
        {
            animator = rig.Animator,
            transformHand = node.AddChild("Hand", new(-0.45f, -0.3f)),
            effectDestroy = Spells.Poof,
        };
        return Harmful(node, shadow, radius: 0.28f, sizeOnCamera: new(4, 6));
    }

    private static Boss03MiniShadow_Controller BuildMiniShadow(Node node)
    {
        // The rig's scale and the hit radius are separate numbers that have to be kept in
        // proportion: 0.45 of the large shadow's 0.28 is 0.126, hence the 0.13 below.
        var rig = ShadowRig(node, size: 0.45f);
        rig.Sustain(Boss03MiniShadow_Controller.StingTrigger, Dive);
        // The homing part sits on the same node as the bullet, and the controller gets a reference
        // to it.
        var flight = new HomingMissle
        {
            originVelocty = 0.5f,
            originAcceleration = 1.3f,
            originRotationSpeed = 1.2f,
        };
        var mini = new Boss03MiniShadow_Controller
        {
            animator = rig.Animator,
            homingMissle = node.Attach(flight),
            effectDestroy = Spells.Poof,
        };
        return Harmful(node, mini, radius: 0.13f, sizeOnCamera: new(2));
    }

    private static CreatureRig ShadowRig(Node node, float size)
    {
        // Order -1 in the enemy bullets' layer puts shadows behind bullets of order 0, so a
        // shuriken is not hidden by the one who threw it.
        var rig = Creature.Foe(node, "Creatures/Bosses/CatShadow");
        (rig.Node.Scale, rig.SortingLayer, rig.SortingOrder) = (new(size), SortingLayer.BulletOfEnemy, -1);
        return rig;
    }

    /// <summary>
    /// Makes a bullet that counts as the enemy's. One radius sets both the collider and the body
    /// size, so 0.28 gives a body 0.56 across. The controller is attached last, when its collider
    /// and sizes are already filled in. Being generic, it hands back the exact type that the
    /// template needs.
    /// </summary>
    private static T Harmful<T>(Node node, T bullet, float radius, Vector2 sizeOnCamera)
        where T : BulletController
    {
        node.Attach(new Body());
        bullet.isBulletOfEnemy = true;
        bullet.bulletInfo.mainCollider = WeaponParts.HitArea(node, radius, isFoe: true);
        bullet.bodyInfo = new() { bodySize = new(2 * radius), sizeOnCamera = sizeOnCamera };
        return node.Attach(bullet);
    }

    private static Boss03Gun_Controller BuildGun(Node node)
    {
        // The with expression makes a changed copy of the shot, so the spin belongs to this gun's
        // blade alone.
        var shuriken = Shot.Foe("blade", 0.38f) with { Spin = 720 };
        return node.Attach(
            new Boss03Gun_Controller { bulletTrigger = BossParts.Barrel(node, shuriken, speed: 6, colliders: 100) }
        );
    }
}
