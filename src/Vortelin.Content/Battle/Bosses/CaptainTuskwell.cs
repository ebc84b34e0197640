/*
 * Registers mini-boss 19 through a callback that builds its controller with two guns firing from
 * one shared muzzle point. The builder then ties one animation trigger to each of the controller's
 * shot handlers, so the gestures decide when the small and big guns are used.
 */
using static Vortelin.Content.BossGuns;

namespace Vortelin.Content;

/// <summary>Mini-boss 19, a walrus.</summary>
public sealed class CaptainTuskwell : IContentModule
{
    public void Register() => BossCatalog.AddMiniBoss(19, Build);

    private static MiniBoss19Controller Build(BossBuilder boss)
    {
        var cannon = new Vector2(0, -1.15f);
        var controller = new MiniBoss19Controller
        {
            gunSmall = boss.Gun(Fan(3, 26, aimed: true), Bullet("drop", 0.46f), speed: 3.8f, at: cannon),
            gunBig = boss.Gun(new GunNormalController(), Bullet("ball", 1.5f), speed: 5.5f, at: cannon),
            moveSpeed = 1.4f,
            moveAroundDuration = 1.2f,
        };
        // The handlers are methods of the controller, so it must exist before the gestures are
        // wired.
        boss.ActQuickly("ShotSmallBullet", Gesture.Shoot, controller.OnShotSmallBulletAnimEventTriggered);
        boss.Rig.Act("ShotBigBullet", Gesture.Slam, controller.OnShotBigBulletAnimEventTriggered, windUp: 0.5f);
        return controller;
    }
}
