namespace Vortelin.Content;

/// <summary>The numbers of every monster kind and grade.</summary>
public sealed class MonsterTable
{
    /// <summary>In the order of the stages of the monsters' drawings.</summary>
    public required List<MonsterGrade> grades;
    public required List<MonsterRow> kinds;

    /// <summary>How the score of monsters and bosses grows with their hit-point level.</summary>
    public required float scoreBonusPerLevel;

    /// <summary>How the speed of their flight grows with their attack level.</summary>
    public required float moveSpeedBonusPerLevel;

    public static MonsterTable Instance => Tables.Load<MonsterTable>("monsters/kinds");
}

/// <summary>A stronger variant of every kind, as factors on its numbers.</summary>
public sealed class MonsterGrade
{
    public required string id;

    /// <summary>The hit-point level from which waves bring it; 0 for one that only authored maps place.</summary>
    public int fromLevel;
    public float hp = 1;
    public float score = 1;
    public float size = 1;

    /// <summary>On the seconds between shots.</summary>
    public float interval = 1;

    /// <summary>Bullets added on either side of a fan, and in proportion to a ring or a spiral.</summary>
    public int flankers;
    public bool isArmored;

    /// <summary>Immune to cold and poison.</summary>
    public bool isWarded;
}

/// <summary>One kind of monster, chest, meteor or monster bullet.</summary>
public sealed class MonsterRow
{
    public required string id;

    /// <summary>A file of "Creatures/Monsters".</summary>
    public required string drawing;
    public ICharacterController.Element element;

    /// <summary>In place of the element's.</summary>
    public string? palette;

    /// <summary>With armour, the hits that it takes.</summary>
    public required float hp;
    public bool armor;
    public required int score;

    /// <summary>The scale of the drawing, and of the body with it.</summary>
    public float size = 1;

    /// <summary>What shots and the mount touch.</summary>
    public Vector2 body = new(0.62f, 0.58f);

    /// <summary>Units a second, unless a wave sets the speed.</summary>
    public float speed = 2.2f;

    /// <summary>Seconds between its shots or acts.</summary>
    public float interval = 2.5f;
    public List<MonsterGun> guns = [];
    public string sound = "enemyShot";

    /// <summary>The kind that it splits into.</summary>
    public string? child;
    public float dropRate = 0.8f;

    /// <summary>How many items it drops; the maximum is excluded.</summary>
    public RandomValue drops = new(1, 3);
    public float coldResistance;
    public float poisonResistance;
    public float burnResistance;

    /// <summary>Others, such as bombs and chests, are the same at every level.</summary>
    public bool HasGrades => id.StartsWith("Monster", StringComparison.Ordinal);
    public string DrawingPath => "Creatures/Monsters/" + drawing;
    public string PortraitPath => $"{DrawingPath}?palette={Palette}&view=face";
    public string Palette => palette ?? (element == default ? "violet" : element.ToString());
}
