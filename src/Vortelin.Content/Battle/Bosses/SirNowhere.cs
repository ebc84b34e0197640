/*
 * Registers mini-boss 10 and builds his two clips and two guns. The guns go to the controller as
 * ready objects, and the animation relay goes with them, so the clips here name no gun. The
 * finished controller passes through boss.Fading, whose result is what the catalogue's builder
 * returns.
 */
using static Vortelin.Content.BossGuns;

namespace Vortelin.Content;

/// <summary>Mini-boss 10, a chameleon.</summary>
public sealed class SirNowhere : IContentModule
{
    public void Register() => BossCatalog.AddMiniBoss(10, Build);

    private static MiniBoss10Controller Build(BossBuilder boss)
    {
        boss.Act("Attack", Gesture.Roar, windUp: 0.65f, recovery: 0.6f);
        // This clip is added on the rig itself, so it has to name boss.Complete as its ending;
        // leave that out and the end of the recall goes unreported by this call.
        boss.Rig.Act("Recall", Gesture.Cast, onComplete: boss.Complete, windUp: 0.7f);

        // Slow blades also come back slowly, and they stop short of the bottom, where the mount can sit them out.
        var blade = Bullets.Of(
            Shot.Foe("crescent", 0.66f) with
            {
                Spin = 540,
            },
            static _ => new BulletRecallableController()
        );
        var thrower = new GunNormalRecallController
        {
            numerOfBulletPerWave = 2,
            hasArrangeBySizeOfBullet = false,
            dxPos = 1.7f,
            orientate = true,
            rangeShot = 5,
        };
        return boss.Fading(
            new MiniBoss10Controller
            {
                animationEvent = boss.Relay,
                spreadGun = boss.Gun(Fan(5, 21, aimed: true, waves: 3, pause: 0.3f), Bullet("needle"), speed: 4.2f),
                recallGun = boss.Gun(thrower, blade, speed: 1.4f, at: new(0, -0.3f)),
                delayAfterFadeOut = 0.3f,
            }
        );
    }
}
