/*
 * Registers mini-boss 15 and a faster raid version that share guns and clips. Plumes runs first,
 * while the controller is being created, and Build then ties each shooting clip to a controller
 * method, so the clip decides the moment at which the controller is told to shoot.
 */
using static Vortelin.Content.BossGuns;

namespace Vortelin.Content;

/// <summary>Mini-boss 15, a peacock, and her raid form.</summary>
public sealed class LadyHoarfrost : IContentModule
{
    public void Register()
    {
        BossCatalog.AddMiniBoss(
            15,
            boss => Build(boss, new MiniBoss15Controller { guns = Plumes(boss), moveSpeed = 1.5f })
        );
        BossCatalog.AddRaid(
            15,
            boss => Build(boss, new MiniBoss15BossRaidController { guns = Plumes(boss), moveSpeed = 1.7f })
        );
    }

    /// <summary>
    /// The controller must exist before this runs, because the clips bind to methods of that very
    /// instance.
    /// </summary>
    private static MiniBoss15Controller Build(BossBuilder boss, MiniBoss15Controller controller)
    {
        var tail = boss.Rig.Piece("tail");
        boss.Rig.Act("Shot4Bird", Gesture.Shoot, controller.OnShot4BirdAnimEventTriggered);
        boss.Rig.Act("ShotLeft", Gesture.ThrowLeft, controller.OnShotLeftAnimEventTriggered);
        boss.Rig.Act("ShotRight", Gesture.ThrowRight, controller.OnShotRightAnimEventTriggered);
        // The tail shrinks to 0.65, then bursts out to 1.15 at 0.5 seconds, exactly when the
        // wind-up ends, and settles back to 1.
        boss.Rig.Act("ShotAround", Gesture.Cast, controller.OnShotAroundAnimEventTriggered, windUp: 0.5f)
            .Track(() => tail.Scale, scale => tail.Scale = scale, (0, 1), (0.4f, 0.65f), (0.5f, 1.15f), (0.85f, 1));
        controller.moveAroundDuration = 1.4f;
        return controller;
    }

    private static MiniBoss15Controller.Guns Plumes(BossBuilder boss)
    {
        return new(
            boss.Gun(Fan(5, 22, aimed: true), Bullet("bird", 0.68f), speed: 4.2f),
            Wing(-1),
            Wing(1),
            boss.Gun(Ring(17), Bullet("diamond"), speed: 3.4f)
        );

        // Side -1 sits at x -0.9 and faces 204; side 1 sits at 0.9 and faces 156.
        GunController Wing(int side) =>
            boss.Gun(Fan(4, 15, waves: 2, pause: 0.15f), Bullet("needle"), speed: 4.6f, at: new(0.9f * side, -0.6f))
                .Facing(180 - 24 * side);
    }
}
