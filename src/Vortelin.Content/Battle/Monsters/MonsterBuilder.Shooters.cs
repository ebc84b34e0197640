using System.Runtime.CompilerServices;

namespace Vortelin.Content;

// The kinds that shoot as they fly. The wind-up of the shot's clip is the player's warning.
internal sealed partial class MonsterBuilder
{
    /// <summary>Time to get into view before the first shot.</summary>
    private const float ArrivalSeconds = 1.2f;
    private const float QuickWindUp = 0.18f;

    private IMonsterController? CreateShooter() =>
        row.id switch
        {
            "Monster14" => Shooter(OneGunner<Monster14Controller>()),
            "Monster15" => Shooter(OneGunner<Monster15Controller>()),
            "Monster28" => Shooter(OneGunner<Monster28Controller>()),
            "Monster38" => Shooter(OneGunner<Monster38Controller>()),
            "Monster39" => Shooter(OneGunner<Monster39Controller>()),
            "Monster41" => Shooter(OneGunner<Monster41Controller>()),
            "Monster44" => Shooter(OneGunner<Monster44Controller>()),
            "Monster13" => Shooter(
                new Monster13Controller
                {
                    splineMove = Mover(),
                    myEventScheduler = Timeline(),
                    gun = guns[0],
                    _listGuns = guns,
                }
            ),
            "Monster19" => Rounds(Shooter(OneGunner<Monster19Controller>()), rest: 3.5f),
            "Monster40" => Staggered(OneGunner<Monster40Controller>()),
            "Monster42" => Staggered(OneGunner<Monster42Controller>()),
            "Monster46" => Cycle(OneGunner<Monster46Controller>()),
            "Monster47" => Cycle(OneGunner<Monster47Controller>()),
            "Monster02" => SelfFiring(
                new Monster02Controller
                {
                    splineMove = Mover(),
                    myEventScheduler = Timeline(),
                    _listGuns = guns,
                }
            ),
            "Monster12" => SelfFiring(
                new Monster12Controller
                {
                    splineMove = Mover(),
                    myEventScheduler = Timeline(),
                    gun = guns[0],
                }
            ),
            "Monster03" => Burst(
                new Monster03Controller
                {
                    splineMove = Mover(),
                    myEventScheduler = Timeline(),
                    gun = guns[0],
                    gunLeft = guns[1],
                    gunRight = guns[2],
                }
            ),
            "Monster04" => Watcher(),
            "Monster05" => RingShooter(
                new Monster05Controller
                {
                    splineMove = Mover(),
                    myEventScheduler = Timeline(),
                    gun = guns[0],
                }
            ),
            "MiniBossMonster05" => RingShooter(
                new MiniBossMonster05Controller
                {
                    splineMove = Mover(),
                    myEventScheduler = Timeline(),
                    gun = guns[0],
                    gunPursue = guns[1],
                }
            ),
            "Monster23" => Hooter(),
            "Monster34" => TwinGunner(),
            "Monster35" => DoubleShooter(),
            "Monster36" => BoomerangThrower(),
            "Monster37" => Angler(),
            "Monster45" => TripleShooter(),
            "Monster49" => Sweeper(),
            _ => null,
        };

    /// <summary>A kind that has no links beyond those of its base.</summary>
    private T OneGunner<T>()
        where T : SingleGunShooter
    {
        if (typeof(T).IsDefined(typeof(RequiredMemberAttribute), inherit: false))
            throw new InvalidOperationException(
                $"{typeof(T).Name} has links of its own: build it with an initialiser."
            );
        var monster = Activator.CreateInstance<T>();
        (monster.splineMove, monster.myEventScheduler, monster.gun) = (Mover(), Timeline(), guns[0]);
        return monster;
    }

    private T Scheduled<T>(T monster, Action startShot)
        where T : TimelineMonster
    {
        monster.listRandomSfxShot = Sounds;
        monster.myEventScheduler.events = [new(monster.Intro, ArrivalSeconds), new(startShot, 0)];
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

    private SelfFiringMonster SelfFiring(SelfFiringMonster monster) => Scheduled(monster, monster.StartShot);

    private T Cycle<T>(T monster)
        where T : ShootingMonster
    {
        monster.baseTimeDelayToShot = Interval;
        return Scheduled(monster, monster.StartShot);
    }

    private SingleGunShooter Shooter(SingleGunShooter monster)
    {
        rig.Act("Shot", Gesture.Shoot, monster.OnAnimShotEvent);
        return Cycle(monster);
    }

    private SingleGunShooter Staggered(StaggeredShooter monster)
    {
        monster.baseStartShotDelay = new(0, Interval / 2);
        return Shooter(monster);
    }

    /// <summary>The shots of a burst are far enough apart for each clip to end before the next.</summary>
    private BurstShooter Burst(BurstShooter monster, Action? onShot = null)
    {
        (monster.baseTimeDelayChangeNextGun, monster.baseShotDelay) = (2.5f * QuickWindUp, Interval);
        if (onShot != null)
            rig.Act("Shot", Gesture.Shoot, onShot, windUp: QuickWindUp, recovery: QuickWindUp);
        return Cycle(monster);
    }

    private T TwoHanded<T>(T monster, Action left, Action right)
        where T : ShootingMonster
    {
        rig.Act("ShotLeft", Gesture.ThrowLeft, left);
        rig.Act("ShotRight", Gesture.ThrowRight, right);
        return Cycle(monster);
    }

    private SelfFiringMonster Watcher() =>
        SelfFiring(
            new Monster04Controller
            {
                splineMove = Mover(),
                myEventScheduler = Timeline(),
                gun = guns[0],
                findTarget = Finder(),
                eyeHole = figure.AddChild("Socket", new(0, -0.07f)),
                eye = AddProp("pupil", order: 1),
                eyeHoleRadius = 0.06f,
            }
        );

    private Monster05Controller RingShooter(Monster05Controller monster)
    {
        rig.Act("Shot", Gesture.Cast, monster.ShotAround, windUp: 0.55f);
        monster.animatorOfBody = node.AddChild("Rocking").Attach(new Animator());
        monster.animatorOfBody.Add(
            new Clip("Idle", 2.4f).Loop().Rotate(figure, (0, -9), (1.2f, 9, Ease.InOutSine), (2.4f, -9, Ease.InOutSine))
        );
        return Scheduled(monster, monster.StartShot);
    }

    private Monster23Controller Hooter()
    {
        var monster = new Monster23Controller
        {
            splineMove = Mover(),
            myEventScheduler = Timeline(),
            gun = guns[0],
        };
        rig.Act("Shot", Gesture.Slam, monster.OnAnimationShotEventTriggered, windUp: 0.55f);
        return Rounds(Scheduled(monster, monster.StartShot), Interval);
    }

    private Monster34Controller TwinGunner()
    {
        var monster = new Monster34Controller
        {
            splineMove = Mover(),
            myEventScheduler = Timeline(),
            gunLeft = guns[0],
            gunRight = guns[1],
        };
        return TwoHanded(monster, monster.OnShotLeftTriggered, monster.OnShotRightTriggered);
    }

    private BurstShooter DoubleShooter()
    {
        var monster = new Monster35Controller
        {
            splineMove = Mover(),
            myEventScheduler = Timeline(),
            gunA = guns[0],
            gunB = guns[1],
        };
        return Burst(monster, monster.OnAnimShotEvent);
    }

    private Monster36Controller BoomerangThrower()
    {
        var monster = new Monster36Controller
        {
            splineMove = Mover(),
            myEventScheduler = Timeline(),
            gun = guns[0],
        };
        return TwoHanded(monster, monster.OnAnimShotEvent, monster.OnAnimShotEvent);
    }

    private Monster37Controller Angler()
    {
        var monster = new Monster37Controller
        {
            splineMove = Mover(),
            myEventScheduler = Timeline(),
            gunSpread = guns[0],
            gunPursue = guns[1],
        };
        rig.Act("Shot", Gesture.Roar, monster.OnAnimShotEvent);
        return Cycle(monster);
    }

    private BurstShooter TripleShooter()
    {
        var monster = new Monster45Controller
        {
            splineMove = Mover(),
            myEventScheduler = Timeline(),
            gunLeft = guns[0],
            gunRight = guns[1],
            gunMiddle = guns[2],
        };
        return Burst(monster, monster.OnAnimShotEvent);
    }

    private Monster49Controller Sweeper()
    {
        var monster = new Monster49Controller
        {
            splineMove = Mover(),
            myEventScheduler = Timeline(),
            gun = (GunSpiralController)guns[0],
            gunHolderOnLeft = figure.AddChild("LeftHand", new(-0.48f, -0.1f)),
            gunHolderOnRight = figure.AddChild("RightHand", new(0.48f, -0.1f)),
        };
        return TwoHanded(monster, monster.OnAnimShotLeftEvent, monster.OnAnimShotRightEvent);
    }
}
