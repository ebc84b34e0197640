/*
 * Registers boss 2, whose controller receives templates for hats, apples and feathers and a
 * command table loaded by name. Two gestures, for summoning and shooting, call the controller's
 * handlers, and each is accompanied by a needle gun that fires by itself. Hats and apples are
 * built alike through Prop, while feathers are bullets.
 */
using static Vortelin.Content.BossGuns;

namespace Vortelin.Content;

/// <summary>Boss 2, an owl with his hats, apples and feathers.</summary>
public sealed class GreatHoodwink : IContentModule
{
    private static readonly Template<Boss02Hat_Controller> Hat = Prop<Boss02Hat_Controller>("Boss02Hat");
    private static readonly Template<Boss02Apple_Controller> Apple = Prop<Boss02Apple_Controller>("Boss02Apple");
    private static readonly Template<Boss02Bullet_Controller> Feather = Bullets.Of(
        Shot.Foe("feather", 0.6f),
        _ => new Boss02Bullet_Controller { effectHitApple = Effects.Hit("red") }
    );

    public void Register() => Catalog.Register(BossCatalog.Boss(2), BossBuilder.Template("Boss02", BuildOwl));

    private static Boss02_Controller BuildOwl(BossBuilder boss)
    {
        var owl = new Boss02_Controller
        {
            transformWing = boss.Point("Wing", -0.9f, -0.3f),
            prefabHat = boss.Summons(Hat, 3),
            prefabApple = boss.Summons(Apple, 8),
            prefabFeather = Feather,
            commands = Tables.Load<Boss02_Controller.Commands>("bosses/boss02"),
        };
        // The owl is created before its gestures because its own methods are their handlers.
        boss.Rig.Act(Boss02_Controller.SummonTrigger, Gesture.Cast, owl.OnSummon, windUp: 0.5f, recovery: 0.3f);
        boss.Rig.Act(Boss02_Controller.ShootTrigger, Gesture.ThrowLeft, owl.OnShoot, windUp: 0.24f, recovery: 0.14f);
        var feathers = Ring(13, aimed: true, waves: 2, pause: 0.5f);
        // The delay of 0.5 repeats the wind-up of the summoning gesture, as 0.24 below repeats
        // that of the shooting one. The needles thus leave just as the handler is called, so
        // change each pair together.
        boss.Accompany(Boss02_Controller.SummonTrigger, 0.5f, boss.Gun(feathers, Bullet("needle"), speed: 3));
        boss.Accompany(
            Boss02_Controller.ShootTrigger,
            0.24f,
            boss.Gun(Fan(3, 34, aimed: true), Bullet("needle"), speed: 3.4f)
        );
        return owl;
    }

    /// <summary>
    /// The new() constraint lets one builder serve both props, which differ only in id and
    /// controller type.
    /// </summary>
    private static Template<T> Prop<T>(string id)
        where T : IEnemyController, new() =>
        BossBuilder.Template(
            id,
            prop =>
            {
                prop.Rig.SortingOrder = 100;
                prop.Arrives();
                return new T();
            }
        );
}
