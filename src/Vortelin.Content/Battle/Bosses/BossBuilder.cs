namespace Vortelin.Content;

/// <summary>Builds what every boss and underling has, from its row: the drawing, the body, the records and the effects.</summary>
public sealed class BossBuilder
{
    /// <summary>Bosses shrug off this percentage of cold, so that a freezing team can't stop a whole fight.</summary>
    private const float BossColdResistance = 70;

    private static readonly Template<EffectController> BossDeath = Effects.Timed(
        "BossDeath",
        seconds: 1,
        size: 4,
        () => [Emitters.Flash(Color.White), .. Effects.Blast("amber", sparks: 26), Emitters.Glitter(20)]
    );

    private readonly List<GunController> guns = [];
    private readonly List<PrefabNeedToCreateInPool> needs = [];

    private BossBuilder(Node node, BossRow row)
    {
        (Node, Row) = (node, row);
        Figure = node.AddChild("Figure");
        Rig = Creature.Foe(Figure, "Creatures/Bosses/" + row.drawing, row.stage, row.palette);
        Rig.Node.Scale = new(row.size);
        Rig.HitGlow = 0.5f;
        HitArea = node.AddChild("HitArea").Attach(new BoxCollider { Size = row.body * row.size, Layer = Layers.Enemy });
        HitArea.Node.Tag = Tags.Enemy;
    }

    public Node Node { get; }

    public BossRow Row { get; }

    /// <summary>Holds the drawing at scale 1; a script may flip, turn or hide it.</summary>
    public Node Figure { get; }

    public CreatureRig Rig { get; }

    public BoxCollider HitArea { get; }

    /// <summary>What the clips of <see cref="Act"/> report to.</summary>
    public BossAnimationEvent Relay => field ??= Node.Attach(new BossAnimationEvent());

    /// <summary>The template of a row. <paramref name="make"/> adds the clips and guns, and returns the controller.</summary>
    public static Template<T> Template<T>(string id, Func<BossBuilder, T> make)
        where T : IEnemyController => new(id, node => Build(node, BossRow.Of(id), make));

    /// <summary>The same boss with its hit points for endless runs.</summary>
    public static Template<T> EndlessTemplate<T>(string id, Func<BossBuilder, T> make)
        where T : IBossController =>
        new(
            id,
            node =>
            {
                var row = BossRow.Of(id);
                var boss = Build(node, row, make);
                boss.hp =
                    row.endlessHp > 0
                        ? row.endlessHp
                        : throw new InvalidOperationException($"The row {id} of the boss table has no endlessHp.");
                boss.monsterData!.hpIncreasementPerLevel = 1;
                if ($"{boss.typeEnemy}" != id)
                    throw new InvalidOperationException($"The boss of the row {id} says that it is {boss.typeEnemy}.");
                return boss;
            }
        );

    /// <summary>A clip that sets the relay to Shoot at its strike, and to Complete at its end.</summary>
    public Clip Act(
        string trigger,
        Gesture gesture,
        float windUp = 0.5f,
        float recovery = 0.35f,
        string then = CreatureRig.IdleState
    ) => Rig.Act(trigger, gesture, Shoot, Complete, windUp, recovery, then);

    /// <summary>A clip that is over before its trigger comes again, at two and a half times a second.</summary>
    public void ActQuickly(string trigger, Gesture gesture, Action fire) =>
        Rig.Act(trigger, gesture, fire, windUp: 0.22f, recovery: 0.12f);

    /// <summary>Gives a boss the clips and the smoke with which it vanishes and comes back.</summary>
    public T Fading<T>(T controller)
        where T : FadingMiniBoss
    {
        Rig.Sustain("FadeOut", Gesture.Vanish, Complete, seconds: 0.3f);
        Rig.Recover("FadeIn", Gesture.Vanish, Complete);
        (controller.appearEffectPrefab, controller.sfxAppear) = (BossWarnings.Smoke, "bossMove");
        return controller;
    }

    /// <summary>Has the table in "bosses/scripts" that is named like the row lead a boss or a limb.</summary>
    public BossBehaviorController AddScript(IBossController controller)
    {
        AddStagger();
        var behavior = Tables.Load<BossScript>($"bosses/scripts/{Row.id.ToLowerInvariant()}").Drive(controller);

        // It may fall in the middle of an attack that has dimmed the sky.
        behavior.OnBossDie = () => GamePlayManager.instance.backgroundManager.UnDimBG();
        return Node.Attach(behavior);
    }

    public void AddStagger() =>
        Rig.Act("Stagger", new(Gesture.Perish.WindUp, Gesture.Guard.WindUp), windUp: 0.7f, recovery: 0.6f);

    public void Shoot() => Relay.state = BossAnimationEvent.AnimationState.Shoot;

    public void Complete() => Relay.state = BossAnimationEvent.AnimationState.Complete;

    /// <summary>The next of the enemy's listed guns. It fires one shot when it is started, unless it has a limit of its own.</summary>
    /// <param name="gun">With the settings of its pattern.</param>
    /// <param name="bullet">By default the round one.</param>
    /// <param name="speed">Units a second at the row's base level.</param>
    /// <param name="at">The muzzle's place on the drawing, in units at size 1.</param>
    /// <param name="interval">Seconds between the shots of a gun that fires several.</param>
    public T Gun<T>(T gun, Template? bullet = null, float speed = 4, Vector2 at = default, float interval = 1)
        where T : GunController
    {
        if (gun.numberOfShot == GunController.Endless)
            gun.numberOfShot = 1;
        gun.effShot ??= Effects.Muzzle(Paints.Foe);
        guns.Add(Guns.Foe(Node, gun, bullet, speed, interval, at * Row.size, IGunController.EnemyType.boss));
        return gun;
    }

    /// <summary>Has the pools make copies of an underling ahead of the fight, and hands the template back.</summary>
    public T Summons<T>(T underling, int count)
        where T : Template
    {
        needs.Add(
            new()
            {
                myType = PrefabNeedToCreateInPool.Type.Enemy,
                prefab = underling,
                quantity = count,
            }
        );
        return underling;
    }

    private static T Build<T>(Node node, BossRow row, Func<BossBuilder, T> make)
        where T : IEnemyController
    {
        var builder = new BossBuilder(node, row);
        return builder.Finish(make(builder));
    }

    private T Finish<T>(T enemy)
        where T : IEnemyController
    {
        var (body, finder) = (Node.Attach(new Body()), Bullets.Finder(Node, isFoe: true));
        (enemy.hp, enemy.score) = (Row.hp, Row.score);
        (enemy.myAnimator, enemy.transformDefaultToAddEffHit) = (Rig.Animator, Node);
        enemy.myBodyPartRenderers.Insert(0, Rig);
        enemy._listGuns.AddRange(guns);
        (enemy.monsterData, enemy.characterData) = (EnemyData(enemy.isBoss), CharacterData(enemy.isBoss));
        if (enemy is IBossController boss)
        {
            (boss.body, boss.findTargetController) = (body, finder);
            (boss.prefabSmallExplosion, boss.prefabSmallExplosionOld) = (Effects.Burst("amber"), Effects.Burst("fire"));
        }
        else if (enemy is IBossUnderlingController underling)
        {
            underling.findTargetController = finder;
        }
        HitArea.Node.Attach(new EnemyLink { mainController = enemy });
        Node.Attach(enemy);
        if (enemy is IBossController arriving)
            Node.Attach(new BossArrival(arriving));
        return enemy;
    }

    private EnemyData EnemyData(bool isBoss) =>
        new()
        {
            myNameTerm = isBoss ? $"MonsterInfo/{Row.id}_Name" : "",
            avatarPath = Row.id.EndsWith("_Raid", StringComparison.Ordinal)
                ? $"Creatures/Bosses/{Row.drawing}?stage={Row.stage}&palette={Row.palette}"
                : "",
            effDiePrefab = isBoss ? BossDeath : Effects.MonsterDieSmall,
            effDiePrefabOld = isBoss ? Effects.MonsterDieLarge : Effects.MonsterDieSmall,
            crosshairPrefab = isBoss ? Effects.Crosshair : null,
            itemDropRate = Row.drops.max > 0 ? 1 : 0,
            numItemCanDrop = Row.drops,
            listItemCanDrop = [new() { item = Items.GoldHolder, weight = 1 }],
            resistanceDetail = new() { coldResistance = isBoss ? BossColdResistance : 0 },
            scoreBonusIncreasementPerLevel = MonsterTable.Instance.scoreBonusPerLevel,
            baseLevel = Row.baseLevel,
            _listSfxShot = [Row.sound],
        };

    private CharacterData CharacterData(bool isBoss) =>
        new()
        {
            element = Row.element,
            bodyCharInfo = new() { bodySize = Row.body * Row.size, sizeOnCamera = Rig.Size * Row.size },
            shakeCameraInfo = new()
            {
                canShake = isBoss,
                timeShake = 0.5f,
                shakeIntensity = 0.15f,
            },
            listPrefabNeedToCreateInPool = [.. needs, .. Guns.PoolNeeds(Node, bulletsPerGun: 20)],
        };
}
