/*
 * Registers mini-boss 37 with three guns that fire the same drops, each with its own trigger and
 * controller handler. Its jump is split into three clips, for kneeling, leaping and landing, so
 * that the controller can time each stage by itself.
 */
using static Vortelin.Content.BossGuns;

namespace Vortelin.Content;

/// <summary>Mini-boss 37, a toad.</summary>
public sealed class DukeBellyflop : IContentModule
{
    public void Register() => BossCatalog.AddMiniBoss(37, Build);

    private static MiniBoss37Controller Build(BossBuilder boss)
    {
        var controller = new MiniBoss37Controller
        {
            gunMiddle = boss.Gun(Fan(7, 20, aimed: true), Bullet("drop"), speed: 3.6f),
            gunLeft = Cheek(-1),
            gunRight = Cheek(1),
            moveSpeed = 2,
            markerPrefab = BossWarnings.LandingMark,
        };
        boss.ActQuickly("ShotSpreadMiddle", Gesture.Shoot, controller.OnShotSpreadMiddleAnimEventTriggered);
        boss.ActQuickly("ShotSpreadLeft", Gesture.ThrowLeft, controller.OnShotLeftAnimEventTriggered);
        boss.ActQuickly("ShotSpreadRight", Gesture.ThrowRight, controller.OnShotRightAnimEventTriggered);

        var crouch = new Pose
        {
            Squash = 0.3f,
            Lift = -0.08f,
            Squint = 0.6f,
            Tremble = 0.5f,
        };
        var stretch = new Pose
        {
            Squash = -0.2f,
            Limbs = 1.2f,
            Mouth = 1,
        };
        // The crouch and the stretch swap roles between these two clips, so the leap opens with
        // the pose that the kneeling clip has second.
        boss.Rig.Hold("KneeDown", new(crouch, stretch), seconds: 0.6f).Uninterrupted();
        boss.Rig.Hold("JumpUp", new(stretch, crouch), seconds: 0.1f);
        boss.Rig.Recover("Land", Gesture.Slam, seconds: 0.5f).Uninterrupted();
        return controller;

        // Side is -1 or 1 and mirrors the gun: -1 gives x -0.6 and a heading of 158, and 1 gives x
        // 0.6 and a heading of 202.
        GunController Cheek(int side) =>
            boss.Gun(Fan(5, 17), Bullet("drop"), speed: 3.6f, at: new(0.6f * side, -0.7f)).Facing(180 + 22 * side);
    }
}
