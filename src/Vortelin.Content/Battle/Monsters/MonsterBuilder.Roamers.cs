namespace Vortelin.Content;

// The kinds that find their own way across the field.
internal sealed partial class MonsterBuilder
{
    /// <summary>From the order to blink until a teleporter is back.</summary>
    private const float BlinkSeconds = 1.6f;
    private const int OrderBehindBullets = -9;

    private IMonsterController? CreateRoamer() =>
        row.id switch
        {
            "Monster06" => Dasher(new Monster06Controller { splineMove = Mover() }),
            "Monster48" => Dasher(new Monster48Controller { splineMove = Mover() }),
            "Monster07" => Chaser(),
            "Monster10" => Teleporter(new Monster10Controller { myEventScheduler = Timeline(), gun = guns[0] }),
            "Monster11" => Teleporter(new Monster11Controller { myEventScheduler = Timeline(), gun = guns[0] }),
            "Monster18" => Hoarder(),
            "Monster25" => Thief(),
            "Monster50" or "Monster50Small" => Splitting(
                new Monster50Controller { hitEffectTaker = rig, moveSpeed = row.speed }
            ),
            "Monster51" or "Monster51Small" => Splitting(new Monster51Controller { speedOfChild = 2.6f }),
            "Monster55" => Idol(),
            "Monster56" => Burrower(),
            "Monster58" => Drifting(
                new Monster58Controller { _warningSign = MonsterEffects.Warning, maxHP = 1 },
                delay: 1
            ),
            "MiniBossMonster01" => Leaning(
                new MiniBossMonster01Controller { splineMove = Mover(), defaultPathPrefab = MonsterEffects.SwoopPath }
            ),
            _ => null,
        };

    private DashingMonster Dasher(DashingMonster monster)
    {
        (monster.findTargetController, monster.sfxDash) = (Finder(), "bossMove");
        rig.Sustain("Dash", Gesture.Lunge, monster.PlaySfxDash, seconds: 0.6f);
        return Leaning(monster);
    }

    /// <summary>Makes the drawing, which points down, turn with a heading.</summary>
    private Node Compass()
    {
        var compass = node.AddChild("Compass");
        figure.LocalRotation = 180;
        compass.Add(figure);
        compass.LocalRotation = 180;
        return compass;
    }

    private Monster07Controller Chaser() =>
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

    private TeleportingShooter Teleporter(TeleportingShooter monster)
    {
        (monster.xMin, monster.xMax, monster.yMin, monster.yMax) = (-2.2f, 2.2f, 0.8f, 3.6f);
        (monster.appearEffectPrefab, monster.sfxAppear) = (MonsterEffects.Portal, "darkHole");
        monster.listRandomSfxShot = Sounds;
        monster.myEventScheduler.repeat = true;
        monster.myEventScheduler.events = [new(monster.Move, BlinkSeconds), new(monster.Shot, Interval + 1)];
        rig.Sustain("FadeOut", Gesture.Vanish, seconds: 0.3f);
        rig.Recover("FadeIn", Gesture.Vanish);
        rig.Act("Shot", Gesture.Cast, monster.OnAnimShotEventFired);
        return monster;
    }

    private Monster18Controller Hoarder()
    {
        var bag = AddProp("sack", order: -1);
        bag.Node.LocalPosition = new(0, 0.3f);
        var monster = new Monster18Controller
        {
            gun = guns[0],
            bulletBag = bag,
            myEventScheduler = Timeline(),
            sfxShot = row.sound,
            powerUpEffect = MonsterEffects.Soak,
            speed = row.speed,
        };
        monster.myEventScheduler.repeat = true;
        monster.myEventScheduler.events = [new(monster.Intro, Interval), new(monster.Attack, Interval + 0.5f)];

        var lid = rig.Piece("hat");
        rig.Hold("Defend", Gesture.Guard)
            .Track(() => lid.Offset, offset => lid.Offset = offset, (0, Vector2.Zero), (0.15f, new Vector2(0, -17)));
        rig.Act("Attack", Gesture.Shoot, monster.OnAnimationShotEventTriggered, windUp: 0.7f);
        return monster;
    }

    private Monster25Controller Thief()
    {
        var aura = node.AddChild("Aura");
        aura.Tag = Tags.MagnetAura;
        return Leaning(
            new Monster25Controller
            {
                compass = node.AddChild("Compass"),
                findTargetController = node.Attach(
                    new FindTargetController { targetType = FindTargetController.TargetType.gold }
                ),
                myCollider = WeaponParts.TouchBox(node, 0.7f),
                myAuraCollider = WeaponParts.TouchBox(aura, 2),
                goldPrefab = Items.Gold01,
                speed = row.speed,
            }
        );
    }

    private T Splitting<T>(T monster)
        where T : SplittingMonster<T>
    {
        monster.scaleRange = new(0.9f, 1.15f);
        monster.numberOfChildSpawnedWhenDie = new(2, 3);
        if (row.child != null)
            monster.childPrefab = Monsters.Of<T>(row.child, gradeIndex);
        else // A piece comes out of its parent's blast, which would hide it from a mount that is close.
            (rig.SortingLayer, rig.SortingOrder) = (SortingLayer.BulletOfEnemy, OrderBehindBullets);
        return monster;
    }

    private IMonsterController Drifting(
        IMonsterController monster,
        float delay = 0,
        CorvaEventScheduler? timeline = null
    )
    {
        node.Attach(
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

    /// <summary>Its eyes are the barrels of one gun.</summary>
    private IMonsterController Idol()
    {
        var eyes = Guns.Foe(node, new GunGroupController { _gunControllers = [.. guns.Cast<GunGroupController>()] });
        guns.ForEach(eye => eye.Node.SetParent(eyes.Node));
        rig.Act("Shot", Gesture.Cast, eyes.SetUpShot, windUp: 0.6f)
            .Event(0.6f, () => AudioManager.PlaySound(row.sound));

        var timeline = Timeline();
        timeline.repeat = true;
        timeline.events =
        [
            new(null, ArrivalSeconds),
            new(() => rig.Animator.SetTrigger("Shot"), Interval - ArrivalSeconds),
        ];
        return Drifting(new Monster55Controller { gunGroupController = eyes }, timeline: timeline);
    }

    private IMonsterController Burrower()
    {
        const float seconds = 0.9f;
        var monster = new Monster56Controller { _myCollider = hitArea, _listGuns = guns };
        var timeline = Timeline();
        timeline.repeat = true;
        timeline.events =
        [
            new(null, 1),
            new(monster.Shoot, 1.2f),
            new(monster.HideToTunnel, 1.8f),
            new(monster.ShowFromTunnel, 0),
        ];

        var mole = rig.Piece("body");
        rig.Animator.Add(Sized("Hiding", (0.5f, 1), (seconds, 0, Ease.InBack)));
        rig.Animator.Add(Sized("Showing", (0.5f, 0), (seconds, 1, Ease.OutBack)), then: CreatureRig.IdleState);
        return Drifting(monster, timeline: timeline);

        Clip Sized(string name, params Keyframe<float>[] sizes) =>
            new Clip(name, seconds).Track(() => mole.Scale, size => mole.Scale = size, sizes);
    }
}
