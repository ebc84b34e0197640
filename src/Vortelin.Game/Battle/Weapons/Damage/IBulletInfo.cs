namespace Vortelin.Game;

/// <summary>
/// What one shot does to its target, who fired it, and how the target reports back. Each record belongs to one bullet,
/// beam, explosion or particle and is reused with it.
/// </summary>
public sealed partial class IBulletInfo
{
    /// <summary>Decides how a target treats the shot, and which tally a kill feeds.</summary>
    public enum BulletStyle
    {
        normal = 0,
        lightning = 1,
        slash = 2,
        bubble = 3,
        electrified = 4,
        skill = 5,
        explosion = 6,
        pet = 7,
        bulletSunder = 8,
        pingpong = 9,
        Laser = 10,
        Unknown = 11,
        SuperShot = 12,
        Monster21Bomb = 13,
    }

    public readonly BulletValueDetail valueDetail = new();
    public BulletStyle style;

    /// <summary>Targets ignore a record that is not installed.</summary>
    public bool isInstalled;

    /// <summary>Its rotation is the shot's heading, along which the shot knocks an enemy back.</summary>
    public Node? myCompass;

    /// <summary>The ease of a straight flight when neither the request nor the gun names one.</summary>
    public Ease movingStyle = Ease.Linear;

    /// <summary>
    /// The hit area. It sits on a direct child of the shot, since targets look for the shot on its parent.
    /// </summary>
    public Collider? mainCollider;

    /// <summary>The critical extra of the last damage that was worked out.</summary>
    public float damageCritical;
    public ICharacterController? whoShot;
    public IGunController? whichGun;

    /// <summary>A hit makes the shot's explosion in place of the ordinary hit.</summary>
    public bool canExplode;

    /// <summary>The enemy that sets off the explosion also takes the shot's own damage.</summary>
    public bool damagedBeforeExploding;
    public bool canPenetrated;

    /// <summary>A pet has counted this piercing shot as one that it swallowed.</summary>
    public bool wasSwallowed;
    public float basicDamageSaved;
    public float basicCriticalSaved;

    public CharactorParameterBonus? parameterBonusFromHost { get; set; }

    /// <summary>The critical roll, 0 to 99. Copies made after the roll share it.</summary>
    public int _tmpTyLeCritical { get; set; }
    public bool hasSetCritical { get; set; }
    public int countEnemyHit { get; set; }

    public bool canFreezeEnemy => valueDetail.timeFreezing > 0;
    public bool canSlowEnemy => valueDetail.timeSlow > 0;
    public bool canPoisonedEnemy => valueDetail.timePoison > 0;
    public bool canBurnEnemy => valueDetail.timeBurn > 0;
    public bool canKnockBack => valueDetail.knockBackInfo.timeKnockBack > 0;

    /// <summary>Forgets the shooter and every callback. The numbers stay until the next <c>Init</c>.</summary>
    public void ResetData()
    {
        valueDetail.FinalDamageRatio = 1;
        isInstalled = false;
        wasSwallowed = false;
        whoShot = null;
        whichGun = null;
        parameterBonusFromHost = null;
        _tmpTyLeCritical = 0;
        hasSetCritical = false;
        countEnemyHit = 0;
        ClearCallbacks();
    }

    /// <summary>Takes the gun's current values.</summary>
    public void Init(IGunController? _gun, bool _canInitAllCallback)
    {
        if (_gun == null)
            return;
        isInstalled = true;
        whichGun = _gun;
        whoShot = _gun.whoShot;
        valueDetail.CopyFrom(_gun);
        parameterBonusFromHost = _gun.parameterBonusFromHost;
        hasSetCritical = false;
        _tmpTyLeCritical = 0;
        if (_canInitAllCallback)
            InitAllCallback();
    }

    /// <summary>Becomes a piece of another shot: same values, style, flags and critical roll.</summary>
    public void Init(IBulletInfo? _bulletInfoOther, bool _canInitAllCallback)
    {
        if (_bulletInfoOther is not { } other)
            return;
        isInstalled = true;
        style = other.style;
        whoShot = other.whoShot;
        whichGun = other.whichGun;
        canExplode = other.canExplode;
        damagedBeforeExploding = other.damagedBeforeExploding;
        canPenetrated = other.canPenetrated;
        valueDetail.CopyFrom(other.valueDetail);
        parameterBonusFromHost = other.parameterBonusFromHost;
        hasSetCritical = other.hasSetCritical;
        _tmpTyLeCritical = other._tmpTyLeCritical;
        if (_canInitAllCallback)
            InitAllCallback();
    }

    /// <summary>
    /// Makes this the record of an area, which no hit uses up and which sets off no explosion of its own.
    /// </summary>
    public void BecomeArea()
    {
        canExplode = false;
        damagedBeforeExploding = false;
        canPenetrated = true;
    }
}
