/*
 * Registers mini-boss 35 in a normal and a raid form, both of which summon the same sporeling
 * template. Each callback makes a controller with the guns from Charms and passes it to Build,
 * which wires the gestures to the controller's handlers and sets the common timings. The raid form
 * has its own controller type and moves at 1.1 instead of 0.9.
 */
using static Vortelin.Content.BossGuns;

namespace Vortelin.Content;

/// <summary>Mini-boss 35, a toadstool witch with two sporelings, and her raid form.</summary>
public sealed class GrannyGillcap : IContentModule
{
    /// <summary>
    /// Both guns of a sporeling fire the same orb. A single trigger and handler serve the two, so
    /// the choice between them lies with the controller.
    /// </summary>
    private static readonly Template<Miniboss35MinionController> Sporeling = BossBuilder.Template(
        "MiniBoss35Minion",
        minion =>
        {
            var orb = Bullet("orb", 0.44f);
            var controller = new Miniboss35MinionController
            {
                gun = minion.Gun(Fan(3, 16, aimed: true), orb, speed: 3.8f, at: new(0, -0.25f)),
                gunSpread = minion.Gun(Ring(8), orb, speed: 2.8f),
            };
            minion.Rig.Act("Shot", Gesture.Shoot, controller.OnShotAnimEventTriggered);
            return controller;
        }
    );

    public void Register()
    {
        BossCatalog.AddMiniBoss(
            35,
            boss =>
                Build(
                    boss,
                    new MiniBoss35Controller
                    {
                        guns = Charms(boss),
                        moveSpeed = 0.9f,
                        minionPrefab = Sporeling,
                    }
                )
        );
        BossCatalog.AddRaid(
            35,
            boss =>
                Build(
                    boss,
                    new MiniBoss35BossRaidController
                    {
                        guns = Charms(boss),
                        moveSpeed = 1.1f,
                        minionPrefab = Sporeling,
                    }
                )
        );
    }

    private static MiniBoss35Controller Build(BossBuilder boss, MiniBoss35Controller controller)
    {
        boss.ActQuickly("ShotSpread", Gesture.Shoot, controller.OnShotSpread1AnimEventTriggered);
        boss.Rig.Act(
            "ShotSpreadAndPursue",
            Gesture.Cast,
            controller.OnShotSpreadAndPursueAnimEventTriggered,
            windUp: 0.6f
        );
        // The result is not needed, since the callbacks have already put the template in
        // minionPrefab.
        boss.Summons(Sporeling, 2);
        (controller.minionMoveToOtherSideAndShotDuration, controller.delayBetweenAttackBehaviors) = (6, 1.2f);
        return controller;
    }

    private static MiniBoss35Controller.Guns Charms(BossBuilder boss)
    {
        // The four points mirror each other across the middle and form a bowl: the outer pair sits
        // at -0.7 and the inner pair lower, at -1.5.
        var arch = Ambush(wait: 0.6f, new(-1.6f, -0.7f), new(-0.6f, -1.5f), new(0.6f, -1.5f), new(1.6f, -0.7f));
        // The first argument is the list of plain spreads, of 4 and 5 bullets. The second is the
        // star gun that fires from the points above.
        return new(
            [
                boss.Gun(Fan(4, 26), speed: 3.6f, at: new(0, -0.4f)),
                boss.Gun(Fan(5, 26), speed: 3.6f, at: new(0, -0.4f)),
            ],
            boss.Gun(arch, Bullet("star", 0.56f, spin: 300), speed: 4.8f)
        );
    }
}
