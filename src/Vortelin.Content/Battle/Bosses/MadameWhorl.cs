/*
 * Registers mini-boss 4, which has a normal fight here and no raid form. Build adds the two clips
 * to the rig and returns a controller holding three groups of guns: normal, spiral and homing.
 */
using static Vortelin.Content.BossGuns;

namespace Vortelin.Content;

/// <summary>Mini-boss 4, a nautilus.</summary>
public sealed class MadameWhorl : IContentModule
{
    public void Register() => BossCatalog.AddMiniBoss(4, Build);

    private static MiniBoss04Controller Build(BossBuilder boss)
    {
        boss.Rig.Act("Move", Gesture.Cheer, windUp: 0.2f, recovery: 0.4f);
        boss.Act("Attack", Gesture.Shoot);

        var drop = Bullet("drop");
        // The outer normal guns mirror each other, facing 155 and 205, or 25 degrees either side
        // of 180.
        return new()
        {
            animationEvent = boss.Relay,
            _listNormalGuns =
            [
                boss.Gun(Fan(2, 16, waves: 2), drop, at: new(-1, 0.5f)).Facing(155),
                boss.Gun(Fan(3, 20, aimed: true, waves: 3, pause: 0.25f), drop, speed: 4.4f, at: new(0, -0.55f)),
                boss.Gun(Fan(2, 16, waves: 2), drop, at: new(1, 0.5f)).Facing(205),
            ],
            _listSpiralGuns = [Arm(0), Arm(90), Arm(180), Arm(270)],
            _listPursueGuns = [Launcher(-1), Launcher(-0.4f), Launcher(0.4f), Launcher(1)],
            moveDurationBetweenAttacks = 0.9f,
            delayAfterShootingHomingBullet = 1.5f,
        };

        // The four arms start 90 degrees apart but have an arc of 140, so neighbouring arcs
        // overlap.
        GunController Arm(float from) => boss.Gun(Spiral(8, from, arc: 140, pause: 0.2f), speed: 3);

        // One number sets both place and direction: -0.4 gives x -0.4 and facing 158, while 1
        // gives x 1 and facing 235.
        GunController Launcher(float outward) =>
            boss.Gun(new GunPursueController(), Bullet("missile", 0.55f), speed: 2.8f, at: new(outward, -0.8f))
                .Facing(180 + 55 * outward);
    }
}
