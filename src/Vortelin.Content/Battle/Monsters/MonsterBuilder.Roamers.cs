/*
 * Builds the controllers of monsters that steer themselves: fliers, divers, teleporters,
 * splitters, thieves and those that ride the ground. A method links its controller to guns,
 * finders and props, then registers clips under names that triggers call, with the controller's
 * methods as their events. Kinds with a timeline fill it with pairs of an action and the wait that
 * follows it. Arms, row and figure must be set before these methods run, since they are read at
 * once.
 */
namespace Vortelin.Content;

// The kinds that find their own way across the field.
internal sealed partial class MonsterBuilder
{
    /// <summary>From the order to blink until a teleporter is back.</summary>
    private const float BlinkSeconds = 1.6f;
    /// <summary>
    /// Used within the bullets' layer: low enough that a piece there does not cover bullets of a
    /// higher order.
    /// </summary>
    private const int OrderBehindBullets = -9;

    /// <summary>Flies a path, leaning into it.</summary>
    public T Flies<T>()
        where T : PlainPathMonster, new() => Leaning(new T());

    /// <summary>Takes aim, and dives at the mount.</summary>
    public T Dashes<T>()
        where T : DashingMonster, new()
    {
        // Created before the clip, which binds the monster's own method to play the sound as the
        // dash begins.
        var monster = new T { findTargetController = Finder(), sfxDash = "bossMove" };
        Rig.Sustain("Dash", Gesture.Lunge, monster.PlaySfxDash, seconds: 0.6f);
        return Leaning(monster);
    }

    /// <summary>Fades in somewhere, fires its gun, and fades out.</summary>
    public T Teleports<T>()
        where T : TeleportingShooter, new()
    {
        // Needs at least one gun in Arms, as the first is taken without a check.
        var monster = new T
        {
            gun = Arms[0],
            xMin = -2.2f,
            xMax = 2.2f,
            yMin = 0.8f,
            yMax = 3.6f,
            appearEffectPrefab = MonsterEffects.Portal,
            sfxAppear = "darkHole",
            listRandomSfxShot = Sounds,
        };
        var timeline = Node.Attach(monster.myEventScheduler);
        timeline.repeat = true;
        // Each delay runs after its action: the monster moves, has 1.6 seconds to fade out and
        // return, shoots, and waits its interval plus one second. A whole round thus lasts the
        // interval plus 2.6 seconds.
        timeline.events = [new(monster.Move, BlinkSeconds), new(monster.Shot, Interval + 1)];
        Rig.Sustain("FadeOut", Gesture.Vanish, seconds: 0.3f);
        Rig.Recover("FadeIn", Gesture.Vanish);
        Rig.Act("Shot", Gesture.Cast, monster.OnAnimShotEventFired);
        return monster;
    }

    /// <summary>Moves freely, and breaks into the kind that its table row names.</summary>
    public T Splits<T>(T monster)
        where T : SplittingMonster<T>
    {
        monster.scaleRange = new(0.9f, 1.15f);
        monster.numberOfChildSpawnedWhenDie = new(2, 3);
        // The child is looked up at the same grade and must be of the same kind T. A row without a
        // child ends the chain, and its monster is drawn among the bullets.
        if (row.child != null)
            monster.childPrefab = Monsters.Of<T>(row.child, gradeIndex);
        else // A piece comes out of its parent's blast, which would hide it from a mount that is close.
            (Rig.SortingLayer, Rig.SortingOrder) = (SortingLayer.BulletOfEnemy, OrderBehindBullets);
        return monster;
    }

    /// <summary>Comes down with the ground.</summary>
    public IMonsterController Drifts(IMonsterController monster, float delay = 0, CorvaEventScheduler? timeline = null)
    {
        // Shares the caller's timeline, if there is one, with the component that moves the
        // monster, so both work on the same scheduler.
        Node.Attach(
            new DriftWithGround
            {
                monster = monster,
                speed = row.speed,
                delay = delay,
                timeline = timeline,
            }
        );
        return monster;
    }

    /// <summary>
    /// Compass moves the drawing under a new node, so it may be called just once for a monster.
    /// </summary>
    public Monster07Controller Rocketfin() =>
        new()
        {
            findTargetController = Finder(),
            compass = Compass(),
            speed = row.speed,
            acceleration = 1.2f,
            rotSpeed = 70,
            timeFollowTarget = 3,
            knockbackRange = 0.4f,
            time = 0.1f,
        };

    public Monster18Controller Hoardclam()
    {
        var bag = AddProp("sack", order: -1);
        bag.Node.LocalPosition = new(0, 0.3f);
        var monster = new Monster18Controller
        {
            gun = Arms[0],
            bulletBag = bag,
            myEventScheduler = Timeline(),
            sfxShot = row.sound,
            powerUpEffect = MonsterEffects.Soak,
            speed = row.speed,
        };
        monster.myEventScheduler.repeat = true;
        // Intro and attack alternate: one interval passes after the intro, and half a second more
        // than that after the attack, so a round lasts two intervals and a half second.
        monster.myEventScheduler.events = [new(monster.Intro, Interval), new(monster.Attack, Interval + 0.5f)];

        // The guard clip moves the "hat" piece by 17 within 0.15 seconds and holds it there, so
        // the shell's lid follows the defence without a clip of its own.
        var lid = Rig.Piece("hat");
        Rig.Hold("Defend", Gesture.Guard)
            .Track(() => lid.Offset, offset => lid.Offset = offset, (0, Vector2.Zero), (0.15f, new Vector2(0, -17)));
        Rig.Act("Attack", Gesture.Shoot, monster.OnAnimationShotEventTriggered, windUp: 0.7f);
        return monster;
    }

    public Monster25Controller Pilfer()
    {
        // The aura has its own node, so that the magnet tag marks the wide box of 2 and not the
        // body's box of 0.7.
        var aura = Node.AddChild("Aura");
        aura.Tag = Tags.MagnetAura;
        // Its compass is a bare node, not the one from Compass(), so the drawing does not turn
        // with the heading. Its finder looks for gold instead of the usual target.
        return Leaning(
            new Monster25Controller
            {
                compass = Node.AddChild("Compass"),
                findTargetController = Node.Attach(
                    new FindTargetController { targetType = FindTargetController.TargetType.gold }
                ),
                myCollider = WeaponParts.TouchBox(Node, 0.7f),
                myAuraCollider = WeaponParts.TouchBox(aura, 2),
                goldPrefab = Items.Gold01,
                speed = row.speed,
            }
        );
    }

    /// <summary>
    /// Splits looks up the row's child as this same controller type, so the table may only name a
    /// child that is built as one.
    /// </summary>
    public Monster50Controller Gloop() =>
        Splits(new Monster50Controller { hitEffectTaker = Rig, moveSpeed = row.speed });

    /// <summary>Its eyes are the barrels of one gun.</summary>
    public IMonsterController Blockhead()
    {
        // Every arm must be a gun group, or the cast throws. The arms then move under the new
        // group's node, so that they follow it as one gun.
        var eyes = Guns.Foe(Node, new GunGroupController { _gunControllers = [.. Arms.Cast<GunGroupController>()] });
        Arms.ForEach(eye => eye.Node.SetParent(eyes.Node));
        // The sound is set at the same 0.6 seconds as the wind-up, so it is heard with the shot.
        // Change both together.
        Rig.Act("Shot", Gesture.Cast, eyes.SetUpShot, windUp: 0.6f)
            .Event(0.6f, () => AudioManager.PlaySound(row.sound));

        var timeline = Timeline();
        timeline.repeat = true;
        // The two waits add up to one interval. With an interval of 3 seconds the clip starts at
        // 1.2, 4.2 and 7.2 seconds, and the shot follows 0.6 later. The interval must not be
        // shorter than the arrival time, or the second wait turns negative.
        timeline.events =
        [
            new(null, ArrivalSeconds),
            new(() => Rig.Animator.SetTrigger("Shot"), Interval - ArrivalSeconds),
        ];
        return Drifts(new Monster55Controller { gunGroupController = eyes }, timeline: timeline);
    }

    public IMonsterController Burrowbert()
    {
        const float seconds = 0.9f;
        var monster = new Monster56Controller { _myCollider = hitArea, _listGuns = Arms };
        var timeline = Timeline();
        timeline.repeat = true;
        // A round takes 4 seconds. The last wait is zero because the first entry of the next round
        // gives the mole its second to come up, just longer than the 0.9 of the clip. The hiding
        // clip likewise fits into its 1.8 seconds.
        timeline.events =
        [
            new(null, 1),
            new(monster.Shoot, 1.2f),
            new(monster.HideToTunnel, 1.8f),
            new(monster.ShowFromTunnel, 0),
        ];

        var mole = Rig.Piece("body");
        // Hiding names no state to go to, so the body stays at size 0 until Showing brings it back
        // and returns to idle.
        Rig.Animator.Add(Sized("Hiding", (0.5f, 1), (seconds, 0, Ease.InBack)));
        Rig.Animator.Add(Sized("Showing", (0.5f, 0), (seconds, 1, Ease.OutBack)), then: CreatureRig.IdleState);
        return Drifts(monster, timeline: timeline);

        Clip Sized(string name, params Keyframe<float>[] sizes) =>
            new Clip(name, seconds).Track(() => mole.Scale, size => mole.Scale = size, sizes);
    }

    /// <summary>Makes the drawing, which points down, turn with a heading.</summary>
    private Node Compass()
    {
        var compass = Node.AddChild("Compass");
        // The two half turns cancel out, so the drawing looks the same at rest, while the compass
        // itself reads 180, which is down. A controller can then set plain headings: at 0 the
        // drawing is turned by 180 and points up.
        figure.LocalRotation = 180;
        compass.Add(figure);
        compass.LocalRotation = 180;
        return compass;
    }
}
