namespace Vortelin.Game;

// How levels, waves and challenge modes scale an enemy.
public abstract partial class IEnemyController
{
    /// <summary>When a mode armours an enemy, this many of its hit points become one.</summary>
    private const float HpPerArmorPoint = 50;

    public float hpMultiplierFromWave = 1;
    public float moveSpeedMultiplierFromWave = 1;
    public float attackSpeedMulplierFromWave = 1;
    public float bulletSpeedMultiplierFromWave = 1;
    public float moveSpeedMultiplierThisLevel = 1;
    public float attackSpeedMulplierThisLevel = 1;
    public float bulletSpeedMultiplierThisLevel = 1;

    private float baseAnimatorSpeed = 1;
    private int _baseLevel = -1;
    private int designedBaseLevel = -1;

    /// <summary>The attack level at which the enemy has its designed speeds; negative for that of its kind.</summary>
    public int baseLevel
    {
        get => _baseLevel < 0 ? Data.baseLevel : _baseLevel;
        set => _baseLevel = value;
    }

    /// <summary>How much tougher than designed this life is; its blasts and heals grow alike.</summary>
    protected float HpScale => maxHp / baseHp;

    public float GetMoveSpeedRatioForLevel(int level) => GrowthFromBase(Data.moveSpeedIncreasePerLevel, level);

    public float GetShotRateSpeedRatioForLevel(int level) => GrowthFromBase(Data.attackSpeedIncreasePerLevel, level);

    public float GetGunBulletSpeedRatioForLevel(int level)
    {
        // The keys read as if swapped, but tuned configurations rely on them this way round.
        var key =
            level < baseLevel
                ? RemoteKeys.speed_bullet_increase_ratio_after_base
                : RemoteKeys.speed_bullet_increase_ratio_before_base;
        return GrowthFromBase(FirebaseInit.GetFloat(key) * Data.bulletSpeedIncreasePerLevel, level);
    }

    /// <summary>Brings a boss's speeds to a new attack level in the middle of its fight.</summary>
    public void InstallAgain(int atkLevel)
    {
        if (!isBoss)
            return;
        this.atkLevel = atkLevel;
        ScaleSpeeds();
    }

    public virtual void AddParameterFromChallengeGamePlayMode()
    {
        var mode = Battle.currentGamePlayInfo;
        isImmuneToCold = mode.enemiesCanIncreaseColdResistance;
        isImmuneToPoison = mode.enemiesCanIncreasePoisonResistance;
        canBoostElemental |= mode.enemiesCanBoostElemental;
        if (!mode.enemiesHaveArmor || baseHasArmor)
            return;
        hasArmor = true;
        hp = maxHp = MathF.Ceiling(Math.Max(1, baseHp / HpPerArmorPoint));
    }

    private float GrowthFromBase(float perLevel, int level) => (1 + perLevel * level) / (1 + perLevel * baseLevel);

    private void ScaleToLevels()
    {
        hp = maxHp = hasArmor ? baseHp : hpMultiplierFromWave * baseHp * (1 + Data.hpIncreasementPerLevel * hpLevel);
        score = Maths.RoundToInt((1 + Data.scoreBonusIncreasementPerLevel * hpLevel * 0.5f) * baseScore);
        baseAnimatorSpeed = animatorSpeed;
        ScaleSpeeds();
    }

    private void ScaleSpeeds()
    {
        moveSpeedMultiplierThisLevel = GetMoveSpeedRatioForLevel(atkLevel) * moveSpeedMultiplierFromWave;
        attackSpeedMulplierThisLevel = GetShotRateSpeedRatioForLevel(atkLevel) * attackSpeedMulplierFromWave;
        bulletSpeedMultiplierThisLevel = GetGunBulletSpeedRatioForLevel(atkLevel) * bulletSpeedMultiplierFromWave;
        animatorSpeed = baseAnimatorSpeed * attackSpeedMulplierThisLevel;
        RefreshAnimatorSpeed();
    }

    private void ResetLevels()
    {
        hpMultiplierFromWave = moveSpeedMultiplierFromWave = 1;
        attackSpeedMulplierFromWave = bulletSpeedMultiplierFromWave = 1;
        animatorSpeed = 1;
        _baseLevel = designedBaseLevel;
    }
}
