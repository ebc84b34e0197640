/*
 * Builds boss 6 as a parent that cannot be touched, whose controller receives templates for three
 * forms, a gun and an explosion. Each form builder creates its units, and a wheel for the two
 * larger forms, and hands the finished controller to Finish. C# evaluates that controller argument
 * before Finish runs, so the parts are already in place when Finish collects the renderers that
 * flash. The gun and the explosion stand apart from the forms and are built on plain nodes.
 */
using static Vortelin.Content.BossGuns;

namespace Vortelin.Content;

/// <summary>Boss 6, a machine that splits, in its three sizes.</summary>
public sealed class Cogmaw : IContentModule
{
    private const string Works = "Creatures/Bosses/CogmawWorks/";

    /// <summary>From the middle of a form to its units, at size 1.</summary>
    private const float RimRadius = 1.12f;

    private static readonly Template<Boss06FormController1> Large = BossBuilder.Template("Boss06Large", BuildLarge);
    private static readonly Template<Boss06FormController2> Middle = BossBuilder.Template("Boss06Middle", BuildMiddle);
    private static readonly Template<Boss06FormController3> Small = BossBuilder.Template("Boss06Small", BuildSmall);
    private static readonly Template<Boss06GunController> Gun = new("Boss06Gun", BuildGun);
    private static readonly Template<Boss06ExplosionController> Burst = new(
        "Boss06Explosion",
        node =>
            node.Attach(
                new Boss06ExplosionController
                {
                    bulletTrigger = BossParts.Barrel(node, Shot.Foe("bomb", 0.7f) with { Spin = 300 }, speed: 5),
                }
            )
    );

    public void Register() => Catalog.Register(BossCatalog.Boss(6), BossBuilder.Template("Boss06", BuildMachine));

    private static Boss06Controller BuildMachine(BossBuilder boss)
    {
        // Only its forms can be touched.
        boss.HitArea.Enabled = false;
        return new()
        {
            viewObject = boss.Figure,
            prefabForm1Controller = Large,
            prefabForm2Controller = Middle,
            prefabForm3Controller = Small,
            prefabGunController = Gun,
            prefabExplosionController = Burst,
        };
    }

    /// <summary>
    /// Four holders on the wheel match four units, one for one. The middle form keeps the same
    /// match with two and two, so change both counts together.
    /// </summary>
    private static Boss06FormController1 BuildLarge(BossBuilder form) =>
        Finish(
            form,
            Ring(13, aimed: true),
            new Boss06FormController1
            {
                boss06Wheel = AddWheel(form, holders: 4),
                listBoss06Unit = AddUnits(form, 4),
                listAngleRange = [90, -90, 90, -90, 180, -180],
                rotateSpeed = 260,
                moveSpeed = 4,
            }
        );

    private static Boss06FormController2 BuildMiddle(BossBuilder form) =>
        Finish(
            form,
            Fan(5, 24, aimed: true),
            new Boss06FormController2
            {
                boss06Wheel = AddWheel(form, holders: 2),
                listBoss06Unit = AddUnits(form, 2),
                listAngleRange = [135, -135, 180, -180, 225],
                rotateSpeed = 260,
                moveSpeed = 2.5f,
            }
        );

    /// <summary>
    /// This form has no wheel. Its single unit is the form's own rig node with two gears on it,
    /// drawn at the default order of -1.
    /// </summary>
    private static Boss06FormController3 BuildSmall(BossBuilder form) =>
        Finish(
            form,
            Fan(3, 30, aimed: true),
            new Boss06FormController3 { listBoss06Unit = [AddGears(form.Rig.Node)], moveSpeed = 0.8f }
        );

    /// <summary>Everything that is drawn for a form flashes with it. Rivets fly off with each of its shots.</summary>
    private static T Finish<T>(BossBuilder form, GunController rivets, T controller)
        where T : Boss06FormController
    {
        // The gun has to exist first because its SetUpShot is the handler of the shoot gesture
        // below.
        var gun = form.Gun(rivets, Bullet("diamond", 0.46f), speed: 3.4f);
        form.Rig.Act(Boss06FormController.ShootTrigger, Gesture.Shoot, gun.SetUpShot, windUp: 0.5f, recovery: 0.2f);
        // Hidden parts are collected too, while the form's own rig is left out. The list is filled
        // once, so a renderer added to the figure after this call would not be in it.
        controller.myBodyPartRenderers.AddRange(
            form.Figure.GetAllInChildren<Renderer>(includeInactive: true).Where(part => part != form.Rig)
        );
        return controller;
    }

    /// <summary>
    /// Spreads the holders evenly round the wheel, 360 / holders degrees apart: 4 gives 0, 90, 180
    /// and 270, and 2 gives 0 and 180. They are children of the wheel's node, so they turn with it.
    /// </summary>
    private static Boss06Wheel AddWheel(BossBuilder form, int holders)
    {
        // Pictures and holder distance are both multiplied by the form's size, which keeps the
        // holders on the rim. At size 0.5 they sit 0.56 from the centre.
        var size = form.Row.size;
        var wheel = Part(form.Figure, "wheel", 2.6f * size, order: -2);
        return form.Figure.Attach(
            new Boss06Wheel
            {
                rendererWheel = wheel,
                rendererGear = Part(form.Figure, "gear", 1.75f * size, order: -1),
                listPositionHolder =
                [
                    .. Enumerable
                        .Range(0, holders)
                        .Select(i =>
                            wheel.Node.AddChild("Holder", Vector2.FromAngle(360f * i / holders) * RimRadius * size)
                        ),
                ],
            }
        );
    }

    private static List<Boss06Unit> AddUnits(BossBuilder form, int count) =>
        [
            .. Enumerable
                .Range(0, count)
                .Select(_ =>
                {
                    // The index is ignored, so the pods start out alike and get no position here.
                    // The scale of 0.85 also applies to the gears hung on the pod, which brings
                    // their side offset from 0.3 to 0.255.
                    var pod = Creature.Foe(form.Figure, "Creatures/Bosses/CogPod");
                    (pod.SortingOrder, pod.Node.Scale) = (2, new(0.85f));
                    // Order 1 is one below the pod's 2, so the gears show from behind it.
                    return AddGears(pod.Node, order: 1);
                }),
        ];

    private static Boss06Unit AddGears(Node pod, int order = -1)
    {
        // Both gears use the same picture and order and mirror each other across the middle of the
        // pod.
        var (left, right) = (Part(pod, "cog", 0.4f, order), Part(pod, "cog", 0.4f, order));
        (left.Node.LocalPosition, right.Node.LocalPosition) = (new(-0.3f, 0.16f), new(0.3f, 0.16f));
        return pod.Attach(
            new Boss06Unit
            {
                rendererGearA = left,
                rendererGearB = right,
                rotateSpeed = 200,
            }
        );
    }

    private static SpriteRenderer Part(Node parent, string symbol, float size, int order)
    {
        // The symbol is the last part of the sprite path, so "wheel" becomes
        // "Creatures/Bosses/CogmawWorks/wheel".
        var part = WeaponParts.Picture(parent, Works + symbol, size, SortingLayer.Enemy);
        part.SortingOrder = order;
        return part;
    }

    private static Boss06GunController BuildGun(Node node)
    {
        // One shot description serves both the bullet and the charging particle, so the glow that
        // builds up looks like the ball that leaves.
        var shot = Shot.Foe("ball", 0.62f);
        // The particle stays in place and lives exactly as long as the charge. Its size runs from
        // 0.062 through a peak of 0.744 at 80% of its life back to 0.62, the size of the bullet,
        // so the change from particle to bullet shows no jump.
        var charge = new ParticleEmitter
        {
            Sprite = Sprite.Load(shot.SpritePath),
            SortingLayer = SortingLayer.BulletOfEnemy,
            StartSize = shot.Size,
            StartSpeed = 0,
            StartLifetime = Boss06GunController.ChargeSeconds,
            SizeOverLife = Curve.Smooth((0, 0.1f), (0.8f, 1.2f), (1, 1)),
        };
        return node.Attach(
            new Boss06GunController
            {
                bulletTrigger = BossParts.Barrel(node, shot, speed: 5.5f),
                particlesCharge = node.AddChild("Charge").Attach(charge),
            }
        );
    }
}
