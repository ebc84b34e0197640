/*
 * Builds boss 4 from a body, two claws and a separate blade gun. The view object is attached first
 * because the controller and many clips refer to it, and the claws follow because the controller,
 * the arrival, the shooting clip and the collapse all use the same list. Most body clips report
 * their end through view.Finishing, under the same trigger name that starts them. Shooting also
 * sets off the claws' own Snip clip, so the timings in BuildCrab and BuildClaw depend on each
 * other.
 */
using static Vortelin.Content.BossGuns;

namespace Vortelin.Content;

/// <summary>Boss 4, a crab with claws like shears.</summary>
public sealed class OldSnickersnee : IContentModule
{
    /// <summary>
    /// Used both as the length of the hiding hold and as the end of the head's movement, so the
    /// face is fully withdrawn just as the hold ends.
    /// </summary>
    private const float HideSeconds = 0.6f;
    private const float CollapseSeconds = 1.2f;
    /// <summary>
    /// Names the clip in BuildClaw and the trigger in BuildCrab, which must match for the claws to
    /// move.
    /// </summary>
    private const string Snip = "Snip";

    private static readonly Vector2 ClawPlace = new(1.12f, -0.62f);

    /// <summary>How far its face goes up under the shell, in art pixels.</summary>
    private static readonly Vector2 Withdrawn = new(0, 62);

    private static readonly Template<Boss04ArmController> Claw = BossBuilder.Template("Boss04Arm", BuildClaw);
    private static readonly Template<Boss04GunController> Gun = new("Boss04Gun", BuildGun);

    public void Register() => Catalog.Register(BossCatalog.Boss(4), BossBuilder.Template("Boss04", BuildCrab));

    private static Boss04Controller BuildCrab(BossBuilder boss)
    {
        var rig = boss.Rig;
        var view = boss.Figure.Attach(new Boss04Object { animator = rig.Animator });
        List<Boss04ArmController> claws = [AddClaw(boss, side: -1), AddClaw(boss, side: 1)];
        var crab = new Boss04Controller
        {
            viewObject = view,
            listArmController = claws,
            prefabGunController = Gun,
            maxAngularVelocity = 300,
            ShootBulletDelay = 0.13f,
            delayBetweenBehaviors = 1,
        };

        // The claws grow from a tenth of their height to full height over the whole arrival,
        // whatever its length.
        var arrival = boss.Arrives();
        var shoot = rig.Act(
            Boss04Object.ShootTrigger,
            Gesture.Slam,
            crab.OnShoot,
            view.Finishing(Boss04Object.ShootTrigger),
            windUp: 0.35f,
            recovery: 0.1f
        );
        foreach (var claw in claws)
        {
            arrival.ScaleY(claw, (0, 0.1f), (arrival.Length, 1));
            // The claw's wind-up is 0.35, so a start at 0.01 makes it close at 0.36, the moment at
            // which the needle fan below is fired. A claw without an animator is skipped.
            shoot.Event(0.01f, () => claw.myAnimator?.SetTrigger(Snip));
        }

        var head = rig.Piece("head");
        rig.Hold(Boss04Object.HideTrigger, Gesture.Guard, view.Finishing(Boss04Object.HideTrigger), HideSeconds)
            .Track(() => head.Offset, offset => head.Offset = offset, (0, Vector2.Zero), (HideSeconds, Withdrawn));
        // Starts from the same offset at which hiding ended, so the head does not jump between the
        // two clips.
        rig.Recover(Boss04Object.UnhideTrigger, Gesture.Guard, view.Finishing(Boss04Object.UnhideTrigger))
            .Track(() => head.Offset, offset => head.Offset = offset, (0, Withdrawn), (0.2f, Vector2.Zero));

        // Keeps the order of the claws, so the index passed to OnDestroyPart refers to the same
        // claw in both lists.
        view.listDestroyPart = claws.ConvertAll(claw => claw.Node);
        var collapse = rig.Sustain(view.triggerDie, Gesture.Vanish, view.Finishing(view.triggerDie), CollapseSeconds);
        for (var i = 0; i < claws.Count; i++)
        {
            // The copy is needed because the callback runs after the loop, when i itself would
            // already equal the claw count. The claws go at 0.3 and 0.6 seconds, a quarter and
            // half of the collapse.
            var part = i;
            collapse.Event((part + 1) * CollapseSeconds / 4, () => view.OnDestroyPart(part));
        }

        var shards = Fan(5, 17, aimed: true, waves: 2, pause: 0.3f);
        boss.Accompany(Boss04Object.ShootTrigger, 0.36f, boss.Gun(shards, Bullet("needle"), speed: 4.2f));
        boss.Accompany(Boss04Object.HideTrigger, 0.3f, boss.Gun(Ring(15, aimed: true), Bullet("diamond"), speed: 3.2f));
        return crab;
    }

    /// <summary>
    /// Side flips the position's x but not its y, and the offset grows with the boss's size. The
    /// scale uses -side, so the right claw is the one drawn mirrored.
    /// </summary>
    private static Boss04ArmController AddClaw(BossBuilder boss, int side)
    {
        var claw = Claw.Create(boss.Figure);
        claw.Node.LocalPosition = ClawPlace * new Vector2(side, 1) * boss.Row.size;
        claw.Node.Scale = new(-side, 1);
        return claw;
    }

    private static Boss04ArmController BuildClaw(BossBuilder claw)
    {
        claw.Rig.SortingOrder = 1;
        claw.Rig.Act(Snip, Gesture.Slam, windUp: 0.35f, recovery: 0.2f);
        return new();
    }

    private static Boss04GunController BuildGun(Node node) =>
        node.Attach(
            new Boss04GunController
            {
                bulletTriggerBigBlades = BossParts.Barrel(node, Shot.Foe("blade", 1.5f) with { Spin = 420 }, speed: 5),
                bulletTriggerRotatingBlades = BossParts.Barrel(
                    node,
                    Shot.Foe("crescent", 0.75f) with
                    {
                        Spin = -720,
                    },
                    speed: 4.8f
                ),
            }
        );
}
