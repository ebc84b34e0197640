using static Vortelin.Game.ICharacterController;

namespace Vortelin.Content;

/// <summary>Builds one monster: the body that all kinds share, and then the controller and the clips of its own.</summary>
internal sealed partial class MonsterBuilder
{
    /// <summary>The hit points that make one point of armour.</summary>
    private const float HpPerArmorPoint = 100;
    private const float BadgeSize = 0.24f;

    /// <summary>From this size on, a death is a big one and shakes the view.</summary>
    private const float LargeSize = 1.3f;

    private readonly Node node;
    private readonly MonsterRow row;
    private readonly MonsterGrade grade;
    private readonly int gradeIndex;
    private readonly float scale;

    /// <summary>Holds the drawing and the hit area. A kind may turn it.</summary>
    private readonly Node figure;
    private readonly CreatureRig rig;
    private readonly BoxCollider hitArea;
    private readonly List<GunController> guns;
    private readonly List<Renderer> bodyParts = [];

    public MonsterBuilder(Node node, string kind, int gradeIndex)
    {
        (this.node, this.gradeIndex) = (node, gradeIndex);
        row =
            MonsterTable.Instance.kinds.Find(candidate => candidate.id == kind)
            ?? throw new InvalidOperationException($"The monster table has no row {kind}.");
        grade = MonsterTable.Instance.grades[gradeIndex];
        scale = row.size * grade.size;

        figure = node.AddChild("Figure");
        figure.Scale = new(scale);
        rig = Creature.Foe(figure, row.DrawingPath, gradeIndex + 1, row.Palette);
        bodyParts.Add(rig);
        node.Attach(new Body());
        hitArea = node.AddChild("HitArea").Attach(new BoxCollider { Size = row.body * scale, Layer = Layers.Enemy });
        hitArea.Node.Tag = Tags.Enemy;
        guns = row.guns.ConvertAll(gun => gun.AddTo(node, Interval, scale, grade.flankers));
    }

    private List<string> Sounds => [row.sound];

    private float Interval => row.interval * grade.interval;

    public IMonsterController Build()
    {
        var monster = CreateController();
        AddElementBadge();
        monster.hasArmor = row.armor || grade.isArmored;
        monster.hp = row.armor ? row.hp : MathF.Ceiling(row.hp * grade.hp / (grade.isArmored ? HpPerArmorPoint : 1));
        monster.score = Maths.RoundToInt(row.score * grade.score);
        (monster.myAnimator, monster.myBodyPartRenderers) = (rig.Animator, bodyParts);
        monster.transformDefaultToAddEffHit = node;
        (monster.monsterData, monster.characterData) = (EnemyData(monster), CharacterData());
        hitArea.Node.Attach(new EnemyLink { mainController = monster });
        return node.Attach(monster);
    }

    private EnemyData EnemyData(IMonsterController monster)
    {
        var isBullet = monster is MonsterBulletController;
        var isPlain = !isBullet && monster is not (ChestMonster or MeteorController or Monster21BombController);
        var death =
            isBullet ? Effects.Hit(Paints.Foe)
            : scale < LargeSize ? Effects.MonsterDieSmall
            : Effects.MonsterDieLarge;
        return new()
        {
            myNameTerm = $"MonsterInfo/{row.id}_Name",
            effDiePrefab = death,
            effDiePrefabOld = isBullet ? death : Effects.Burst(row.Palette, scale),
            hpBarPrefab = isPlain ? HealthBars.Monster : null,
            crosshairPrefab = isPlain ? Effects.Crosshair : null,
            scoreBonusIncreasementPerLevel = MonsterTable.Instance.scoreBonusPerLevel,
            moveSpeedIncreasePerLevel = MonsterTable.Instance.moveSpeedBonusPerLevel,
            itemDropRate = row.dropRate,
            numItemCanDrop = row.drops,
            listItemCanDrop = [new() { item = Items.GoldHolder, weight = 1 }],
            resistanceDetail = new()
            {
                coldResistance = grade.isWarded ? 100 : row.coldResistance,
                poisonResistance = grade.isWarded ? 100 : row.poisonResistance,
                burnedResistance = row.burnResistance,
            },
            _listSfxShot = Sounds,
        };
    }

    private CharacterData CharacterData() =>
        new()
        {
            element = row.element,
            bodyCharInfo = new() { bodySize = row.body * scale * 1.15f, sizeOnCamera = row.body * scale * 1.4f },
            shakeCameraInfo = new() { canShake = scale >= LargeSize },
            listPrefabNeedToCreateInPool = Guns.PoolNeeds(node, bulletsPerGun: 4),
        };

    private void AddElementBadge()
    {
        var icon = row.element switch
        {
            Element.fire => UiIcon.Fire,
            Element.water => UiIcon.Water,
            Element.wood => UiIcon.Wood,
            _ => null,
        };
        if (icon != null)
            AddPart(node, icon, BadgeSize, order: 2).Node.LocalPosition = row.body * scale * new Vector2(0.52f, -0.52f);
    }

    /// <summary>A picture that is tinted and sorted with the body.</summary>
    private SpriteRenderer AddPart(Node parent, string path, float size, int order)
    {
        var part = WeaponParts.Picture(parent, path, size, rig.SortingLayer);
        part.SortingOrder = rig.SortingOrder + order;
        bodyParts.Add(part);
        return part;
    }

    private SpriteRenderer AddProp(string name, int order) =>
        AddPart(figure, $"{MonsterEffects.Props}/{name}", 0.8f, order);

    private SplineMover Mover() => node.Attach(new SplineMover { Speed = row.speed });

    private FindTargetController Finder() => Bullets.Finder(node, isFoe: true);

    private CorvaEventScheduler Timeline() => node.Attach(new CorvaEventScheduler());

    private IMonsterController CreateController() =>
        CreatePlain()
        ?? CreateShooter()
        ?? CreateTrickster()
        ?? CreateRoamer()
        ?? CreateCargo()
        ?? throw new InvalidOperationException($"The monster table has a row {row.id} that nothing builds.");

    private IMonsterController? CreatePlain() =>
        row.id switch
        {
            "Monster01" => Leaning(new Monster01Controller { splineMove = Mover() }),
            "Monster08" => Leaning(new Monster08Controller { splineMove = Mover() }),
            "Monster31" => Leaning(new Monster31Controller { splineMove = Mover() }),
            "Monster32" => Leaning(new Monster32Controller { splineMove = Mover() }),
            "Monster33" => Leaning(new Monster33Controller { splineMove = Mover() }),
            "Monster52" => Leaning(new Monster52Controller { splineMove = Mover() }),
            "Monster53" => Leaning(new Monster53Controller { splineMove = Mover() }),
            "MonsterCS01" => new MonsterCS01Controller { splineMove = Mover() },
            "MonsterCS04" => new MonsterCS04Controller { splineMove = Mover(), randomSizeRange = new(0.7f, 1.4f) },
            _ => null,
        };

    private T Leaning<T>(T monster)
    {
        figure.Attach(new AutoZRotationBaseOnMovement());
        return monster;
    }
}
