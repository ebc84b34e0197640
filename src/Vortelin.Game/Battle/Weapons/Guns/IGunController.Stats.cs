/*
 * Works out the damage, rate of fire and status effect figures of a gun in two layers. The first
 * read of a basic property fills a nullable field from the table, and a setter writes to that same
 * field, so a set value wins until the field is cleared. Current properties are computed at each
 * read, so a change in the host's bonuses needs no refresh here. The gap between shots follows
 * from currentAttackSpeed. The caches must be cleared whenever the level or the status effects
 * change, or the old figures would stay.
 */
namespace Vortelin.Game;

// A basic value is read from the gun's table once per installation, unless the host sets it. A current value adds the
// host's bonuses, and is what the next bullet gets.
public abstract partial class IGunController
{
    /// <summary>
    /// Null means not read yet. A cached 0 is a real value and is not read again.
    /// </summary>
    private float? _basicDamage;
    private float? _basicArmorPierceDamage;
    private float? _basicCriticalChance;
    private float? _basicAttackSpeed;
    private float? _basicFreezingChance;
    private float? _basicTimeFreezing;
    private float? _basicSlowChance;
    private float? _basicTimeSlow;
    private float? _basicPercentSpeedSlow;
    private float? _basicPoisonChance;
    private float? _basicTimePoison;
    private float? _basicDamagePoison;
    private float? _basicBurnChance;
    private float? _basicTimeBurn;
    private float? _basicPercentDamageBonusWhenBurn;
    private ICharacterController.Element _currentElementOfBullet;

    public float basicDamage
    {
        // Without an installation or a valid level this gives 0 and leaves the cache alone, so an
        // early read does no lasting harm. A value set between a reset and Install is hidden until
        // then, and afterwards takes the place of the table's.
        get => isInstalled && CurrentLevelDetail is { } level ? _basicDamage ??= level.damage : 0;
        set => _basicDamage = value;
    }

    public float basicArmorPierceDamage
    {
        get => isInstalled && CurrentLevelDetail is { } level ? _basicArmorPierceDamage ??= level.armorPierceDamage : 0;
        set => _basicArmorPierceDamage = value;
    }

    public float basicCriticalChance
    {
        // No level is checked here, so a level outside the table still gives a chance, where
        // damage gives 0.
        get => isInstalled ? _basicCriticalChance ??= gunValueDetail.criticalChance : 0;
        set => _basicCriticalChance = value;
    }

    public float basicAttackSpeed
    {
        get => isInstalled ? _basicAttackSpeed ??= gunValueDetail.atkSpeed : 0;
        set => _basicAttackSpeed = value;
    }

    public float basicFreezingChance
    {
        // Install initialises the status effects before anything is cached from them, but only for
        // a level within the table.
        get => isInstalled ? _basicFreezingChance ??= Freeze.currentFreezingChance : 0;
        set => _basicFreezingChance = value;
    }

    public float basicTimeFreezing
    {
        get => isInstalled ? _basicTimeFreezing ??= Freeze.currentTimeFreezing : 0;
        set => _basicTimeFreezing = value;
    }

    public float basicSlowChance
    {
        get => isInstalled ? _basicSlowChance ??= Freeze.currentSlowChance : 0;
        set => _basicSlowChance = value;
    }

    public float basicTimeSlow
    {
        get => isInstalled ? _basicTimeSlow ??= Freeze.currentTimeSlow : 0;
        set => _basicTimeSlow = value;
    }

    public float basicPercentSpeedSlow
    {
        get => isInstalled ? _basicPercentSpeedSlow ??= Freeze.currentPercentSpeedSlow : 0;
        set => _basicPercentSpeedSlow = value;
    }

    public float basicPoisonChance
    {
        get => isInstalled ? _basicPoisonChance ??= Poison.currentPoisonChance : 0;
        set => _basicPoisonChance = value;
    }

    public float basicTimePoison
    {
        get => isInstalled ? _basicTimePoison ??= Poison.currentTimePoison : 0;
        set => _basicTimePoison = value;
    }

    public float basicDamagePoison
    {
        get => isInstalled ? _basicDamagePoison ??= Poison.currentDamagePoison : 0;
        set => _basicDamagePoison = value;
    }

    public float basicBurnChance
    {
        get => isInstalled ? _basicBurnChance ??= Burn.currentBurnChance : 0;
        set => _basicBurnChance = value;
    }

    public float basicTimeBurn
    {
        get => isInstalled ? _basicTimeBurn ??= Burn.currentTimeBurn : 0;
        set => _basicTimeBurn = value;
    }

    public float basicPercentDamageBonusWhenBurn
    {
        get => isInstalled ? _basicPercentDamageBonusWhenBurn ??= Burn.currentPercentDamageBonusWhenBurn : 0;
        set => _basicPercentDamageBonusWhenBurn = value;
    }

    /// <summary>
    /// The percentage raises the basic damage alone and the flat bonus comes on top: 100 with 20
    /// percent and 5 flat gives 125. Without a host both bonuses count as 0.
    /// </summary>
    public float currentDamageOfBullet => Raised(basicDamage, Host?.totalPercentDamageBonus) + (Host?.damageBonus ?? 0);
    public float currentArmorPierceDamage => basicArmorPierceDamage;
    /// <summary>
    /// The bonus is added in points, not as a share of the chance: 10 with a bonus of 5 gives 15.
    /// </summary>
    public float currentCriticalChance => basicCriticalChance + (Host?.totalCriticalChanceBonus ?? 0);
    /// <summary>
    /// In shots per second. A basic 2 raised by 50 percent gives 3, which makes the nominal gap a
    /// third of a second.
    /// </summary>
    public float currentAttackSpeed => Raised(basicAttackSpeed, Host?.totalPercentAttackSpeedBonus);
    /// <summary>
    /// The host's bonus to status chances does not apply to freezing, though its bonus to their
    /// duration does.
    /// </summary>
    public float currentFreezingChance => basicFreezingChance;
    public float currentTimeFreezing => StatusTime(basicTimeFreezing);
    /// <summary>
    /// Both of the host's chance bonuses are added as points: a basic 10 with 5 and 3 gives 18,
    /// while a basic 0 stays 0.
    /// </summary>
    public float currentSlowChance => StatusChance(basicSlowChance);
    public float currentTimeSlow => StatusTime(basicTimeSlow);
    public float currentPercentSpeedSlow => basicPercentSpeedSlow;
    public float currentPoisonChance => StatusChance(basicPoisonChance);
    public float currentTimePoison => StatusTime(basicTimePoison);
    public float currentDamagePoison => basicDamagePoison;
    public float currentBurnChance => StatusChance(basicBurnChance);
    public float currentTimeBurn => StatusTime(basicTimeBurn);
    public float currentPercentDamageBonusWhenBurn => basicPercentDamageBonusWhenBurn;
    public KnockBackInfo currentKnockBackInfo => isInstalled ? gunValueDetail.knockBackInfo : new KnockBackInfo();

    /// <summary>Until the host sets one, the element of the gun's table.</summary>
    public ICharacterController.Element currentElementOfBullet
    {
        get =>
            _currentElementOfBullet == ICharacterController.Element.unknown
                ? gunValueDetail.element
                : _currentElementOfBullet;
        // Setting unknown hands the choice back to the gun's table. Either way the kinds of gun
        // that copy values are told to take them again.
        set
        {
            _currentElementOfBullet = value;
            SetInfoAgain();
        }
    }

    private CharactorParameterBonus? Host => parameterBonusFromHost;
    private FreezeStatusEffectInfo Freeze => gunValueDetail.freezeStatusEffect;
    private PoisonStatusEffectInfo Poison => gunValueDetail.poisonStatusEffect;
    private BurnStatusEffectInfo Burn => gunValueDetail.burnStatusEffect;

    /// <summary>Reads the status effects afresh at an evolution and a level; out of range, nothing changes.</summary>
    public void InitStatusEffectInfoAgain(int levelEvolution, int level)
    {
        if (!HasLevel(level) || levelEvolution < 1 || levelEvolution > PetData.levelEvolutionMax)
            return;
        Freeze.Init(levelEvolution, level);
        Poison.Init(levelEvolution, level);
        Burn.Init(levelEvolution, level);
        // Figures cached earlier would hide the new ones. This also drops status values that the
        // host had set.
        ResetBasicStatusEffect();
    }

    /// <summary>
    /// Damage, armor pierce, critical chance and attack speed keep their cached or set values;
    /// ResetBasicValues clears those too.
    /// </summary>
    public void ResetBasicStatusEffect()
    {
        _basicFreezingChance = _basicTimeFreezing = _basicSlowChance = _basicTimeSlow = _basicPercentSpeedSlow = null;
        _basicPoisonChance = _basicTimePoison = _basicDamagePoison = null;
        _basicBurnChance = _basicTimeBurn = _basicPercentDamageBonusWhenBurn = null;
    }

    /// <summary>
    /// The percentage is a whole number of percent, so 40 raised by 25 gives 50; null leaves the
    /// basic value unchanged.
    /// </summary>
    private static float Raised(float basic, float? percent) => basic + basic * (percent ?? 0) / 100;

    private void ResetBasicValues()
    {
        _basicDamage = _basicArmorPierceDamage = _basicCriticalChance = _basicAttackSpeed = null;
        ResetBasicStatusEffect();
    }

    /// <summary>A bonus gives no gun an effect that it does not have.</summary>
    private float StatusChance(float basic) =>
        basic > 0 && Host is { } host
            ? basic + host.percentStatusEffectAppearBonus + host._tmpTotalPercentStatusEffectAppearBonusWhenMissBefore
            : basic;

    /// <summary>
    /// Durations grow by a percentage, where StatusChance adds points: 2 seconds with a bonus of 50
    /// become 3.
    /// </summary>
    private float StatusTime(float basic) => basic > 0 ? Raised(basic, Host?.percentStatusEffectTimeBonus) : basic;
}
