namespace Vortelin.Game;

/// <summary>Designer values of a gun. A <see cref="GunValueDetail"/> turns them into a table by level.</summary>
public sealed class GunInfo
{
    /// <summary>Levels that power-ups can add in battle on top of a gun's own.</summary>
    public const int PowerUpLevels = 10;

    public ICharacterController.Element element;

    /// <summary>Shots per second.</summary>
    public float atkSpeed;

    /// <summary>In percent.</summary>
    public float criticalChance;

    /// <summary>The bullet's sprites are this path followed by a number from 1, the weakest look.</summary>
    public string bulletSprites = "";

    /// <summary>How many of those there are; they are spread evenly over the gun's levels.</summary>
    public int bulletLooks = 1;

    /// <summary>The path of the template of its bullets; empty for the one that the gun brings along.</summary>
    public string pathBulletPrefab = "";

    /// <summary>A sound's id; null for a silent gun.</summary>
    public string? shootSound;
    public int maxLevel;
    public float basicDamage;
    public float additionalDamage;
    public float basicSizeOfBulletIncrease;
    public float additionalSizeOfBulletIncrease;
    public float basicArmorPierceDamage = 1;
    public float additionalArmorPierceDamage;
    public FreezeStatusEffectInfo freezeStatusEffect = new();
    public PoisonStatusEffectInfo poisonStatusEffect = new();
    public BurnStatusEffectInfo burnStatusEffect = new();
    public KnockBackInfo knockBackInfo = new();

    /// <summary>One entry for each level that the bullet can reach, from level 1.</summary>
    public IReadOnlyList<BulletLevelDetailInfo> bulletsInfo
    {
        get => field ??= SpreadLooks();
        private set;
    }

    /// <summary>
    /// Takes over everything but the sound from another gun, and shares its records.
    /// Nothing in the game uses it at present.
    /// </summary>
    public void Init(GunInfo other)
    {
        element = other.element;
        atkSpeed = other.atkSpeed;
        criticalChance = other.criticalChance;
        bulletSprites = other.bulletSprites;
        bulletLooks = other.bulletLooks;
        pathBulletPrefab = other.pathBulletPrefab;
        maxLevel = other.maxLevel;
        basicDamage = other.basicDamage;
        additionalDamage = other.additionalDamage;
        basicSizeOfBulletIncrease = other.basicSizeOfBulletIncrease;
        additionalSizeOfBulletIncrease = other.additionalSizeOfBulletIncrease;
        basicArmorPierceDamage = other.basicArmorPierceDamage;
        additionalArmorPierceDamage = other.additionalArmorPierceDamage;
        freezeStatusEffect = other.freezeStatusEffect;
        poisonStatusEffect = other.poisonStatusEffect;
        burnStatusEffect = other.burnStatusEffect;
        knockBackInfo = other.knockBackInfo;
        bulletsInfo = other.bulletsInfo;
    }

    private List<BulletLevelDetailInfo> SpreadLooks()
    {
        var levels = maxLevel + PowerUpLevels;
        return [.. Enumerable.Range(0, levels).Select(index => Look(1 + index * bulletLooks / levels))];
    }

    private BulletLevelDetailInfo Look(int number) =>
        new(bulletSprites == "" ? "" : bulletSprites + number, pathBulletPrefab);
}

/// <summary>The look of a gun's bullet at one level.</summary>
public sealed record BulletLevelDetailInfo(string pathBulletSprite = "", string pathBulletPrefab = "")
{
    public Sprite? bulletSprite => Constant.GetSprite(pathBulletSprite);
    public ITemplate? bulletPrefab => Constant.GetAssest<ITemplate>(pathBulletPrefab);
}
