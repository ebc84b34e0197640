/*
 * Keeps the settings from which a gun with pooled bullets shoots, and fixes when each may be set.
 * ResetData comes first and puts the multipliers back to their defaults; Install then calls
 * OnInstalled, which takes the bullet and its size increase from the level table, and only after
 * that do the multiplier setters have an effect. The target values of SetUpGun are merely stored
 * here, for a kind of gun to read as it fires. The shot limit and count are shared with the shot
 * cycle, which stops the gun once the count reaches the limit.
 */
namespace Vortelin.Game;

/// <summary>The base of the guns that fire pooled bullets. Each kind supplies the bullets of a wave.</summary>
public abstract partial class GunController : IGunController
{
    public enum StyleShot
    {
        unknown = 0,
        normal = 1,
        pursue = 2,
        spread = 3,
        spreadRandom = 5,
        spiral = 6,
        spreadAndPursue = 7,
        lightningBeam = 9,
        chainLightning = 10,
        boomerang = 11,
        pingpong = 12,
        oddosGunNormal = 13,
    }

    /// <summary>
    /// The shot cycle counts shots only against a limit of 0 or more, so a negative limit never
    /// ends the shooting, while 0 stops the gun before its first shot.
    /// </summary>
    public const int Endless = -1;
    public const float PlayerBulletSpeedMultiplier = 0.5f;
    public const float EnemyAttackSpeedMultiplier = 0.2f;
    private const float OtherEnemyBulletSpeedMultiplier = 0.35f;

    public readonly List<IBulletController> listBulletSaved = [];

    /// <summary>Shown at the gun with every wave.</summary>
    public ITemplate? effShot;
    public float speedOfBullet;
    public float speedOfBulletMultiplierByLevel = 1;
    public float rangeShot;

    /// <summary>The shots after which the gun stops by itself.</summary>
    public int numberOfShot = Endless;
    public int numWavePerShot = 1;
    public int numerOfBulletPerWave = 1;
    public float timeDelayForEachWave;
    public NC_Shoot.TargetType _targetType;
    public NC_Shoot.SpaceType _spaceType;
    public Vector2 _desPosition;
    public float _targetAngle;
    public Node? _targetTf;

    /// <summary>The gun turns towards a target before it fires.</summary>
    public bool orientate;
    public FindTargetController? findTargetController;
    public int countTimeShot;
    public ITemplate? bulletPrefab;
    public Node? targetLocked;
    public Node? parentOfBullet;

    /// <summary>
    /// The limit as it stood at the last reset. Every stop of a shooting gun copies it back, so a
    /// limit assigned after the reset lasts only until the next stop.
    /// </summary>
    private int _tempNumberOfShot;
    private bool isFiringOnce;

    public virtual StyleShot styleShot => StyleShot.normal;
    public BulletController? bulletPrefabController => bulletPrefab?.PrototypeNode.Get<BulletController>();

    /// <summary>
    /// The setter stores the authored range and the getter scales it to the camera, so a value does
    /// not read back as written. With half the camera's height at 6 and the default size at 5, a
    /// stored 10 reads as 12.
    /// </summary>
    public override float currentRangeShot
    {
        get => ScaleRangeShotLinearlyToCameraSize(rangeShot);
        set => rangeShot = value;
    }

    public override float currentSpeedOfBullet => speedOfBullet * speedOfBulletMultiplierByLevel;

    public override void ResetData()
    {
        base.ResetData();
        // The base reset clears the shooting state without calling OnStopped, so a gun reset in
        // the middle of a single shot still has a limit of 1. It must be put back before the next
        // line saves the limit, or 1 would become the gun's own.
        if (isFiringOnce)
            RestoreShotLimit();
        _tempNumberOfShot = numberOfShot;
        canShot = true;
        hasSfxShot = false;
        bulletScale = 1;
        speedOfBulletMultiplierByLevel = 1;
        // Set after the base reset, which writes 1. The multiplier divides the gap, so at 0.2 an
        // enemy's nominal gap of 1 second lasts 5. The enemy flag and type must be in place before
        // the reset, since both multipliers depend on them here.
        attackSpeedMultiplier = isGunOfEnemy ? EnemyAttackSpeedMultiplier : 1;
        speedOfBulletMultiplier = isGunOfEnemy ? EnemyBulletSpeedMultiplier() : PlayerBulletSpeedMultiplier;
    }

    public override void SetAttackSpeedMultiplier(float ratio)
    {
        if (isInstalled)
            attackSpeedMultiplier = ratio;
    }

    public override void SetSpeedOfBulletMultiplier(float ratio)
    {
        if (isInstalled)
            speedOfBulletMultiplier = ratio;
    }

    public virtual void SetUpGun(NC_Shoot.TargetType targetType, NC_Shoot.SpaceType spaceType) =>
        (_targetType, _spaceType) = (targetType, spaceType);

    public virtual void SetUpGun(
        int numberOfBullet,
        float delayPerBullet,
        NC_Shoot.TargetType targetType,
        NC_Shoot.SpaceType spaceType,
        Vector2 desPosition,
        float angle,
        Node? target,
        FindTargetController.TargetType targetNearest
    )
    {
        SetUpGunForBulletV2(numberOfBullet, delayPerBullet);
        (_targetType, _spaceType) = (targetType, spaceType);
        (_desPosition, _targetAngle, _targetTf) = (desPosition, angle, target);
    }

    /// <summary>
    /// The number becomes the waves of a shot, not the bullets of a wave. The delay is scaled once,
    /// by the multiplier in force at this call; a later change of multiplier leaves it as it is.
    /// </summary>
    public virtual void SetUpGunForBulletV2(int numberOfBullet, float delayPerBullet)
    {
        numWavePerShot = numberOfBullet;
        timeDelayForEachWave = attackSpeedMultiplier * delayPerBullet;
    }

    public void SetTarget(Node? target) => targetLocked = target;

    /// <summary>Nothing in the game uses it at present.</summary>
    public void SetParentOfBullet(Node? parent) => parentOfBullet = parent;

    /// <summary>Turns an aiming gun towards its target.</summary>
    public void SetUpOrientate()
    {
        if (!orientate)
            return;
        LockTarget();
        FaceTarget();
    }

    public override void AddBulletToSaveList(IBulletController bullet) => listBulletSaved.Add(bullet);

    public override void RemoveBulletFromSaveList(IBulletController bullet) => listBulletSaved.Remove(bullet);

    public override void RemoveAllBulletFromSaveList()
    {
        // Each bullet leaves the list and loses its callback before it is ended. Testing the count
        // and taking the first entry anew copes with a list that changes while a bullet ends,
        // where a foreach would throw.
        while (listBulletSaved.Count > 0)
        {
            var bullet = listBulletSaved[0];
            listBulletSaved.RemoveAt(0);
            bullet.bulletInfo.callbackRemoveFromSaveListBulletOfGun = null;
            bullet.SelfDestruction();
        }
    }

    /// <summary>
    /// A level outside the table changes nothing, and a level without a bullet of its own keeps the
    /// one that the gun already has.
    /// </summary>
    protected override void OnInstalled(GunInfo? gunInfo)
    {
        if (CurrentLevelDetail is not { } level)
            return;
        currentSizeOfBulletIncrease = level.sizeOfBulletIncrease;
        bulletPrefab = level.bulletPrefab ?? bulletPrefab;
    }

    /// <summary>Asks the finder, if there is one; otherwise the gun keeps the target that it was given.</summary>
    protected void LockTarget()
    {
        if (findTargetController != null)
            targetLocked = findTargetController.LockedOrNearest();
    }

    protected void FaceTarget()
    {
        if (Targets.IsLive(targetLocked))
            Node.Rotation = Heading.Towards(Position, targetLocked.Position);
    }

    /// <summary>
    /// Read only during a reset, so a changed remote value reaches a gun at its next reset.
    /// </summary>
    private float EnemyBulletSpeedMultiplier() =>
        enemyType switch
        {
            EnemyType.normal => FirebaseInit.GetFloat(RemoteKeys.speed_mons_bullet),
            EnemyType.boss => FirebaseInit.GetFloat(RemoteKeys.speed_boss_bullet),
            EnemyType.megaBoss => FirebaseInit.GetFloat(RemoteKeys.speed_mega_boss_bullet),
            _ => OtherEnemyBulletSpeedMultiplier,
        };

    private void RestoreShotLimit() => (numberOfShot, isFiringOnce) = (_tempNumberOfShot, false);
}
