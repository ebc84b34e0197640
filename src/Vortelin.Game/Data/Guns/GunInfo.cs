namespace Vortelin.Game;

/// <summary>Designer values of a gun. A <see cref="GunValueDetail"/> turns them into a table by level.</summary>
public sealed class GunInfo
{
    /// <summary>Levels that power-ups can add in battle on top of a gun's own.</summary>
    public const int PowerUpLevels = 10;

    public string myName = "";
    public string description = "";
    public ICharacterController.Element element;

    /// <summary>Shots per second.</summary>
    public float atkSpeed;

    /// <summary>In percent.</summary>
    public float criticalChance;

    /// <summary>The bullet's looks from weakest to strongest, spread evenly over the gun's levels.</summary>
    public List<BulletLevelDetailInfo> bulletLooks = [];
    public Sound? shootSound;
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
    public IReadOnlyList<BulletLevelDetailInfo> bulletsInfo => field ??= SpreadLooks();

    private List<BulletLevelDetailInfo> SpreadLooks()
    {
        var looks = bulletLooks.Count > 0 ? bulletLooks : [new BulletLevelDetailInfo()];
        var levels = maxLevel + PowerUpLevels;
        return [.. Enumerable.Range(0, levels).Select(index => looks[index * looks.Count / levels])];
    }
}

/// <summary>The look of a gun's bullet at one level.</summary>
public sealed class BulletLevelDetailInfo
{
    public string pathBulletSprite = "";
    public string pathBulletPrefab = "";

    public Sprite? bulletSprite => Constant.GetAssest<Sprite>(pathBulletSprite);
    public Template? bulletPrefab => Constant.GetAssest<Template>(pathBulletPrefab);
}
