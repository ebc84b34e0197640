/*
 * Builds boss 1 together with the bees, hives, hexagon and stings she uses. BuildQueen attaches
 * the view, creates the controller with those templates, and then adds clips that call the
 * controller for actions and the view when a phase finishes. Summoning, gathering and shooting
 * handle the bees pair by pair through ForEachPair, which spaces the calls along one clip. The
 * hexagon supplies the slots from which the number of pairs is derived.
 */
using static Vortelin.Content.BossGuns;

namespace Vortelin.Content;

/// <summary>Boss 1, a bee with her swarm.</summary>
public sealed class QueenZizzabel : IContentModule
{
    /// <summary>
    /// Distance of each slot from the centre. Slot n lies at 120 + 60n degrees, so slot 0 is at 120
    /// and slot 5 at 420, which is 60, its mirror image.
    /// </summary>
    private const float HexagonRadius = 1.55f;
    /// <summary>
    /// Derived from the slot count, so the clips' number of calls follows it. More pairs also need
    /// longer clips, since the last call comes later.
    /// </summary>
    private const int Pairs = Boss01Hexagon_Controller.Slots / 2;

    private static readonly Template<Boss01MiniBee_Controller> Bee = BossBuilder.Template("Boss01MiniBee", BuildBee);
    private static readonly Template<Boss01Beehive_Controller> Hive = BossBuilder.Template("Boss01Beehive", BuildHive);
    private static readonly Template<Boss01Hexagon_Controller> Hexagon = new("Boss01Hexagon", BuildHexagon);

    public void Register() => Catalog.Register(BossCatalog.Boss(1), BossBuilder.Template("Boss01", BuildQueen));

    private static Boss01_Controller BuildQueen(BossBuilder boss)
    {
        var rig = boss.Rig;
        var view = boss.Figure.Attach(new Boss01_Object { animator = rig.Animator });
        var queen = new Boss01_Controller
        {
            viewObject = view,
            settings = Tables.Load<Boss01Settings_Data>("bosses/boss01"),
            prefabMiniBee = boss.Summons(Bee, 18),
            prefabBeehive = boss.Summons(Hive, 2),
            prefabHexagon = Hexagon,
            prefabMiniSting = Bullets.Of(Shot.Foe("needle"), _ => new Boss01MiniSting_Controller()),
        };

        // The first pair is called at 0.45, when the wind-up ends, and the next at 0.65.
        ForEachPair(rig.Act("SummonMiniBee", Gesture.Roar, windUp: 0.45f, recovery: 0.8f), queen.OnSummon, 0.45f, 0.2f);
        // The hive is summoned almost at once and held, and the End clip below throws it after its
        // own wind-up.
        rig.Hold("SummonBeehive", Gesture.Slam, seconds: 0.6f).Event(0.02f, queen.OnSummonBeehive).Uninterrupted();
        rig.Act("SummonBeehiveEnd", Gesture.Slam, queen.OnThrowBeehive, windUp: 0.3f, recovery: 0.5f);
        rig.Sustain(view.triggerBeginShootAll, Gesture.Roar, view.OnFinishBeginShootAll, seconds: 1.1f).Uninterrupted();
        rig.Recover(view.triggerEndShootAll, Gesture.Roar, view.OnFinishEndShootAll).Uninterrupted();

        var gather = rig.Hold(view.triggerGatherBees, Gesture.Cast, view.OnFinishGatherBees, seconds: 1.3f);
        ForEachPair(gather.Uninterrupted(), queen.OnGather, 0.1f, 0.2f);
        // The usual firing callback is null because the shots are added pair by pair below, from
        // 0.25 seconds at steps of 0.45.
        var volley = rig.Act(
            view.triggerShootContinuous,
            Gesture.Shoot,
            null,
            view.OnFinishShootContinuous,
            0.25f,
            1.35f
        );
        ForEachPair(volley, queen.OnShootMiniBee, 0.25f, 0.45f);

        // Timed to go off together with the first pair of summoned bees.
        boss.Accompany("SummonMiniBee", 0.45f, boss.Gun(Ring(11, aimed: true), Bullet("drop"), speed: 2.8f));
        var honey = boss.Gun(Fan(5, 22, aimed: true, waves: 2, pause: 0.6f), Bullet("drop"), speed: 3.2f);
        boss.Accompany(view.triggerShootContinuous, 0.3f, honey);
        return queen;
    }

    /// <summary>
    /// The foreach variable is new in each round, so every callback keeps its own pair number. A
    /// for loop's counter would need a copy.
    /// </summary>
    private static void ForEachPair(Clip clip, Action<int> call, float first, float interval)
    {
        foreach (var pair in Enumerable.Range(0, Pairs))
            clip.Event(first + pair * interval, () => call(pair));
    }

    private static Boss01MiniBee_Controller BuildBee(BossBuilder bee)
    {
        bee.Rig.SortingOrder = 100;
        bee.Rig.Act("Shoot", Gesture.Lunge, windUp: 0.08f);
        // Attached to the bee's node and also handed to the controller, so both work with the same
        // flight component.
        var flight = new HomingMissle
        {
            originVelocty = 3,
            originAcceleration = 3,
            originRotationSpeed = 0.9f,
        };
        return new() { homingMissle = bee.Node.Attach(flight) };
    }

    private static Boss01Beehive_Controller BuildHive(BossBuilder hive)
    {
        const float growing = 0.5f;
        hive.Rig.SortingOrder = 200;
        // Begin grows the hive over its full length. End swings it by 10 degrees each way and
        // finishes at the angle where it started, so the loop has no visible jump.
        hive.Rig.Animator.Add(
                new Clip("Begin", growing).Scale(hive.Figure, (0, 0.1f), (growing, 1, Ease.OutBack)).Uninterrupted()
            )
            .Add(new Clip("End", 0.3f).Rotate(hive.Figure, (0, 0), (0.08f, 10), (0.22f, -10), (0.3f, 0)).Loop());
        return new();
    }

    /// <summary>Slots whose numbers add up to five mirror each other.</summary>
    private static Boss01Hexagon_Controller BuildHexagon(Node node) =>
        node.Attach(
            new Boss01Hexagon_Controller
            {
                homingMissle = node.Attach(
                    new HomingMissle
                    {
                        originVelocty = 1.5f,
                        originAcceleration = 4,
                        originRotationSpeed = 0.45f,
                    }
                ),
                listTransform =
                [
                    .. Enumerable
                        .Range(0, Boss01Hexagon_Controller.Slots)
                        .Select(slot => node.AddChild("Slot", Vector2.FromAngle(120 + 60 * slot) * HexagonRadius)),
                ],
            }
        );
}
