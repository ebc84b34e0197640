namespace Vortelin.Content;

// The kinds that shoot as they fly. The wind-up of the shot's clip is the player's warning.
internal sealed partial class MonsterBuilder
{
    /// <summary>Time to get into view before the first shot.</summary>
    private const float ArrivalSeconds = 1.2f;
    private const float QuickWindUp = 0.18f;

    /// <summary>Flies a path, and fires its gun from it at the rhythm of its class.</summary>
    public T Shoots<T>()
        where T : SingleGunShooter, new()
    {
        var monster = new T { gun = Arms[0] };
        if (monster is StaggeredShooter staggered)
            staggered.baseStartShotDelay = new(0, Interval / 2);
        if (monster is not SuddenShooter)
            Rig.Act("Shot", Gesture.Shoot, monster.OnAnimShotEvent);
        return Cycle(monster);
    }

    /// <summary>Shoots a few times, and then rests.</summary>
    public T ShootsInRounds<T>(float rest)
        where T : SingleGunShooter, new() => Rounds(Shoots<T>(), rest);

    /// <summary>Flies a path, and lets its guns keep their own rhythm.</summary>
    public T FiresSteadily<T>(T monster)
        where T : SelfFiringMonster => Scheduled(monster, monster.StartShot);

    /// <summary>Fires one gun after another, far enough apart for each clip to end before the next.</summary>
    public T FiresInTurn<T>(T monster, Action<T>? onShot = null)
        where T : BurstShooter
    {
        (monster.baseTimeDelayChangeNextGun, monster.baseShotDelay) = (2.5f * QuickWindUp, Interval);
        if (onShot != null)
            Rig.Act("Shot", Gesture.Shoot, () => onShot(monster), windUp: QuickWindUp, recovery: QuickWindUp);
        return Cycle(monster);
    }

    /// <summary>Throws with its left hand and its right, as its class chooses.</summary>
    public T Throws<T>(T monster, Action<T> left, Action<T> right)
        where T : ShootingMonster
    {
        Rig.Act("ShotLeft", Gesture.ThrowLeft, () => left(monster));
        Rig.Act("ShotRight", Gesture.ThrowRight, () => right(monster));
        return Cycle(monster);
    }

    public Monster13Controller Stingle()
    {
        var wasp = Shoots<Monster13Controller>();
        wasp._listGuns = Arms;
        return wasp;
    }

    public Monster04Controller Peeper() =>
        FiresSteadily(
            new Monster04Controller
            {
                gun = Arms[0],
                findTarget = Finder(),
                eyeHole = figure.AddChild("Socket", new(0, -0.07f)),
                eye = AddProp("pupil", order: 1),
                eyeHoleRadius = 0.06f,
            }
        );

    /// <summary>Rocks from side to side as it throws its rings.</summary>
    public T Whirlurchin<T>(T monster)
        where T : Monster05Controller
    {
        Rig.Act("Shot", Gesture.Cast, monster.ShotAround, windUp: 0.55f);
        monster.animatorOfBody = Node.AddChild("Rocking").Attach(new Animator());
        monster.animatorOfBody.Add(
            new Clip("Idle", 2.4f).Loop().Rotate(figure, (0, -9), (1.2f, 9, Ease.InOutSine), (2.4f, -9, Ease.InOutSine))
        );
        return Scheduled(monster, monster.StartShot);
    }

    public Monster23Controller Hootle()
    {
        var monster = new Monster23Controller { gun = Arms[0] };
        Rig.Act("Shot", Gesture.Slam, monster.OnAnimationShotEventTriggered, windUp: 0.55f);
        return Rounds(Scheduled(monster, monster.StartShot), Interval);
    }

    public Monster37Controller Lurelight()
    {
        var monster = new Monster37Controller { gunSpread = Arms[0], gunPursue = Arms[1] };
        Rig.Act("Shot", Gesture.Roar, monster.OnAnimShotEvent);
        return Cycle(monster);
    }

    public Monster49Controller Strawfan() =>
        Throws(
            new Monster49Controller
            {
                gun = (GunSpiralController)Arms[0],
                gunHolderOnLeft = figure.AddChild("LeftHand", new(-0.48f, -0.1f)),
                gunHolderOnRight = figure.AddChild("RightHand", new(0.48f, -0.1f)),
            },
            left: scarecrow => scarecrow.OnAnimShotLeftEvent(),
            right: scarecrow => scarecrow.OnAnimShotRightEvent()
        );

    private T Scheduled<T>(T monster, Action startShot)
        where T : TimelineMonster
    {
        Node.Attach(monster.myEventScheduler).events = [new(monster.Intro, ArrivalSeconds), new(startShot, 0)];
        monster.listRandomSfxShot = Sounds;
        return monster;
    }

    /// <summary>Repeats the timeline, so that its last entry comes round again after a rest.</summary>
    private static T Rounds<T>(T monster, float rest)
        where T : TimelineMonster
    {
        monster.myEventScheduler.repeat = true;
        monster.myEventScheduler.events[^1].timeDelay = rest - ArrivalSeconds;
        return monster;
    }

    private T Cycle<T>(T monster)
        where T : ShootingMonster
    {
        monster.baseTimeDelayToShot = Interval;
        return Scheduled(monster, monster.StartShot);
    }
}
