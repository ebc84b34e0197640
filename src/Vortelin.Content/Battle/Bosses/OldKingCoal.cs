/*
 * Registers mini-boss 49, whose four attacks each pair a clip with a controller method. Build
 * creates the controller with its guns first, because the clips bind to methods of that instance;
 * when a clip reaches its shooting moment it calls back into the controller.
 */
using static Vortelin.Content.BossGuns;

namespace Vortelin.Content;

/// <summary>Mini-boss 49, a lion.</summary>
public sealed class OldKingCoal : IContentModule
{
    public void Register() => BossCatalog.AddMiniBoss(49, Build);

    private static MiniBoss49Controller Build(BossBuilder boss)
    {
        var controller = new MiniBoss49Controller
        {
            gunLeft = Claw(-1),
            gunRight = Claw(1),
            gunAround = boss.Gun(Ring(13), Bullet("flame"), speed: 3.5f),
            gunBig = boss.Gun(new GunNormalController(), Bullet("flame", 1.5f), speed: 6, at: new(0, -0.5f)),
            moveSpeed = 1.5f,
        };
        boss.Rig.Act("ShotLeft", Gesture.ThrowLeft, controller.OnShotLeftAnimEventTriggered, recovery: 0.2f);
        boss.Rig.Act("ShotRight", Gesture.ThrowRight, controller.OnShotRightAnimEventTriggered, recovery: 0.2f);
        boss.ActQuickly("ShotSpreadAround", Gesture.Cast, controller.OnShotSpreadAroundAnimEventTriggered);
        boss.Rig.Act("ShotBigBullet", Gesture.Roar, controller.OnShotBigBulletAnimEventTriggered, recovery: 0.2f);
        return controller;

        // Called for -1 and 1, which puts the claws at x -1 and 1. Both fans are aimed, so the
        // sides need no mirrored facing.
        GunController Claw(int side) =>
            boss.Gun(
                Fan(3, 18, aimed: true, waves: 2, pause: 0.12f),
                Bullet("crescent", 0.56f),
                speed: 4.8f,
                at: new(side, -1.1f)
            );
    }
}
