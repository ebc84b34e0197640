/*
 * Registers mini-boss 11 and a raid version that is faster and fires wider volleys. Each factory
 * creates its controller with a flame gun, and Build adds the attack and charge clips, prepares
 * the dash lane and wraps up the fading.
 */
using static Vortelin.Content.BossGuns;

namespace Vortelin.Content;

/// <summary>Mini-boss 11, a djinn, and his raid form.</summary>
public sealed class Mirazh : IContentModule
{
    public void Register()
    {
        BossCatalog.AddMiniBoss(
            11,
            boss =>
                Build(
                    boss,
                    new MiniBoss11Controller
                    {
                        animationEvent = boss.Relay,
                        gun = Flames(boss, 5),
                        moveSpeedOfChargeAttack = 9,
                        attackSpeedOfShootAttack = 4,
                    }
                )
        );
        BossCatalog.AddRaid(
            11,
            boss =>
                Build(
                    boss,
                    new MiniBoss11BossRaidController
                    {
                        animationEvent = boss.Relay,
                        gun = Flames(boss, 7),
                        moveSpeedOfChargeAttack = 10,
                        attackSpeedOfShootAttack = 5,
                    }
                )
        );
    }

    /// <summary>
    /// The two versions share everything set here; their differences are passed in on the
    /// controller.
    /// </summary>
    private static MiniBoss11Controller Build(BossBuilder boss, MiniBoss11Controller controller)
    {
        boss.Act("Attack", Gesture.Cast, windUp: 0.9f, recovery: 1.3f);
        // The lane is made once and switched off, so it does not show before the charge clip takes
        // charge of its visibility.
        var lane = boss.DashLane();
        lane.SetActive(false);
        boss.Rig.Sustain("ChargeAttack", Gesture.Lunge, boss.Complete, seconds: 0.8f).Visible(lane, 0);
        controller.delayAfterFadeOut = 0.2f;
        return boss.Fading(controller);
    }

    /// <summary>
    /// The count is the bullets per wave, so over four waves the normal fight fires 5 * 4 = 20
    /// flames and the raid 7 * 4 = 28.
    /// </summary>
    private static GunSpreadController Flames(BossBuilder boss, int count) =>
        boss.Gun(Fan(count, 22, aimed: true, waves: 4, pause: 0.28f), Bullet("flame", 0.58f), speed: 4.4f);
}
