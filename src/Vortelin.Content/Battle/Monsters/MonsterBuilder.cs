/*
 * Turns a table row and a grade into the template of one monster. The constructor looks up both,
 * then makes the drawing, the hit area and the guns under Node. Build asks the kind's entry in
 * Monsters for a controller, which that entry creates with the help of this builder, and then
 * fills in health, score and data. Parts added on the way gather in bodyParts, which the
 * controller receives. Build attaches to Node, so call it once per builder.
 */
using static Vortelin.Game.ICharacterController;

namespace Vortelin.Content;

/// <summary>A monster's template in the making: it has its drawing, its body and its guns, and wants a controller and clips.</summary>
internal sealed partial class MonsterBuilder
{
    /// <summary>The hit points that make one point of armour.</summary>
    private const float HpPerArmorPoint = 100;
    private const float BadgeSize = 0.24f;

    /// <summary>From this size on, a death is a big one and shakes the view.</summary>
    private const float LargeSize = 1.3f;

    private readonly MonsterRow row;
    private readonly MonsterGrade grade;
    private readonly int gradeIndex;
    /// <summary>
    /// The row's size times the grade's. What hangs under the figure inherits it; what hangs on
    /// Node itself has to be multiplied by it.
    /// </summary>
    private readonly float scale;

    /// <summary>Holds the drawing and the hit area. A kind may turn it.</summary>
    private readonly Node figure;
    private readonly BoxCollider hitArea;
    /// <summary>
    /// Starts with the rig; AddPart appends to it.
    /// </summary>
    private readonly List<Renderer> bodyParts = [];

    public MonsterBuilder(Node node, string kind, int gradeIndex)
    {
        (Node, this.gradeIndex) = (node, gradeIndex);
        row =
            MonsterTable.Instance.kinds.Find(candidate => candidate.id == kind)
            ?? throw new InvalidOperationException($"The monster table has no row {kind}.");
        grade = MonsterTable.Instance.grades[gradeIndex];
        scale = row.size * grade.size;

        figure = node.AddChild("Figure");
        figure.Scale = new(scale);
        // Grades count from 0 but the stages of a drawing from 1, hence the added 1.
        Rig = Creature.Foe(figure, row.DrawingPath, gradeIndex + 1, row.Palette);
        bodyParts.Add(Rig);
        node.Attach(new Body());
        // Lies outside the scaled figure, so it applies the scale itself: a body of 0.62 by 0.58
        // at scale 1.5 becomes 0.93 by 0.87.
        hitArea = node.AddChild("HitArea").Attach(new BoxCollider { Size = row.body * scale, Layer = Layers.Enemy });
        hitArea.Node.Tag = Tags.Enemy;
        // Interval reads row and grade, so both must be set by now.
        Arms = row.guns.ConvertAll(gun => gun.AddTo(node, Interval, scale, grade.flankers));
    }

    public Node Node { get; }

    public CreatureRig Rig { get; }

    /// <summary>Its guns, in the order of its table row.</summary>
    public List<GunController> Arms { get; }

    private List<string> Sounds => [row.sound];

    private float Interval => row.interval * grade.interval;

    public IMonsterController Build()
    {
        var kind = Monsters.RowOf(row.id);
        // Entries read Arms and Rig while they create the controller, which is why the constructor
        // makes those first.
        var monster = kind.Build(this);
        monster.kind = kind.Type;
        if (monster is MonsterWithSplineMoveController flying)
            Node.Attach(flying.splineMove).Speed = row.speed;
        // Comes before bodyParts is handed over, so that the badge is in the list.
        AddElementBadge();
        monster.hasArmor = row.armor || grade.isArmored;
        // An armoured row keeps its own count of hits in every grade. Otherwise 450 hit points in
        // a grade of factor 2 make 900, or 9 if that grade is armoured. Rounding up keeps a weak
        // monster from ending with 0 armour.
        monster.hp = row.armor ? row.hp : MathF.Ceiling(row.hp * grade.hp / (grade.isArmored ? HpPerArmorPoint : 1));
        monster.score = Maths.RoundToInt(row.score * grade.score);
        (monster.myAnimator, monster.myBodyPartRenderers) = (Rig.Animator, bodyParts);
        monster.transformDefaultToAddEffHit = Node;
        (monster.monsterData, monster.characterData) = (EnemyData(monster), CharacterData());
        // The collider sits on a node of its own, so this link leads from it to the controller.
        hitArea.Node.Attach(new EnemyLink { mainController = monster });
        // Attached last, when its fields are filled.
        return Node.Attach(monster);
    }

    /// <summary>Turns the drawing into its flight.</summary>
    public T Leaning<T>(T monster)
        where T : IMonsterController
    {
        // Only the figure turns; the hit area, the guns and the badge hang on Node and stay
        // upright.
        figure.Attach(new AutoZRotationBaseOnMovement());
        return monster;
    }

    public FindTargetController Finder() => Bullets.Finder(Node, isFoe: true);

    /// <summary>
    /// A warded grade raises cold and poison resistance to 100, while burn resistance stays as the
    /// row has it.
    /// </summary>
    private EnemyData EnemyData(IMonsterController monster)
    {
        var isBullet = monster is MonsterBulletController;
        // Bullets, chests, meteors and bombs get neither a health bar nor a crosshair.
        var isPlain = !isBullet && monster is not (ChestMonster or MeteorController or Monster21BombController);
        // Bullets are settled first, whatever their size. For the rest, a size of 1.2 in a grade
        // of 1.1 makes 1.32, which is a large death.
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

    /// <summary>
    /// Both sizes exceed the hit area: a width of 0.62 at scale 1 gives 0.713 for the body and
    /// 0.868 on camera.
    /// </summary>
    private CharacterData CharacterData() =>
        new()
        {
            element = row.element,
            bodyCharInfo = new() { bodySize = row.body * scale * 1.15f, sizeOnCamera = row.body * scale * 1.4f },
            shakeCameraInfo = new() { canShake = scale >= LargeSize },
            listPrefabNeedToCreateInPool = Guns.PoolNeeds(Node, bulletsPerGun: 4),
        };

    private void AddElementBadge()
    {
        // Other elements, the default one included, get no badge.
        var icon = row.element switch
        {
            Element.fire => UiIcon.Fire,
            Element.water => UiIcon.Water,
            Element.wood => UiIcon.Wood,
            _ => null,
        };
        // Just past the lower right corner of the body, which lies at 0.5. The badge keeps its
        // size at every scale, and only its place moves.
        if (icon != null)
            AddPart(Node, icon, BadgeSize, order: 2).Node.LocalPosition = row.body * scale * new Vector2(0.52f, -0.52f);
    }

    /// <summary>A picture that is tinted and sorted with the body.</summary>
    private SpriteRenderer AddPart(Node parent, string path, float size, int order)
    {
        var part = WeaponParts.Picture(parent, path, size, Rig.SortingLayer);
        part.SortingOrder = Rig.SortingOrder + order;
        bodyParts.Add(part);
        return part;
    }

    /// <summary>
    /// Hangs under the figure, so it grows and turns with the drawing.
    /// </summary>
    private SpriteRenderer AddProp(string name, int order) =>
        AddPart(figure, $"{MonsterEffects.Props}/{name}", 0.8f, order);

    private CorvaEventScheduler Timeline() => Node.Attach(new CorvaEventScheduler());
}
