namespace Vortelin.Game;

/// <summary>
/// The pooled projectile that guns fire. A gun installs it and starts one of its flights; its targets decide its hits.
/// </summary>
public partial class BulletController : IBulletController, IContactEnter, IParticleHit, IDespawnListener
{
    private const float DepthStep = 0.2f;
    private const float DeepestDepth = 50;
    private static readonly Vector2 FallbackSize = new(2);

    private static float posZ;

    /// <summary>A hit splits the bullet into rays.</summary>
    public bool shootRay;
    public ITemplate? rayPrefab;
    public float raySpeed;
    public float rayRange;

    /// <summary>Degrees between neighbouring rays.</summary>
    public float rayDegree;
    public int numberOfRays;

    /// <summary>Its number in its gun's volley.</summary>
    public int indexOfBullet = 1;
    public bool isInstalled;
    public BodyCharInfo bodyInfo = new();

    /// <summary>The part whose rotation is the heading, when that is not the bullet itself.</summary>
    public Node? compass;
    public ITemplate? explosionBonus;
    public ITemplate? effectHit;
    public ITemplate? effectCritical;

    private bool allowManualColliderHandle;
    private Handlers? handlers;

    static BulletController() => GameLoop.ResetOnShutdown(() => posZ = 0);

    public bool isBulletOfEnemy { get; set; }
    public Node myCompass => compass ?? Node;
    public Vector2 currentBodySize => bodyInfo.bodySize;

    public Vector2 currentSizeCheckOutOfCamera =>
        bodyInfo.sizeOnCamera == Vector2.Zero ? FallbackSize : bodyInfo.sizeOnCamera;

    protected Pool HomePool => isBulletOfEnemy ? Pools.BulletsOfEnemy : Pools.BulletsOfPlayer;

    public virtual void ResetData(bool autoAddManager = false)
    {
        StopAllRoutines();
        ResetFlight();
        isInstalled = false;
        indexOfBullet = 1;
        bulletInfo.ResetData();
        if (autoAddManager && allowManualColliderHandle)
            BulletManager.Instance?.Add(this);
    }

    public virtual void Install(IGunController _gun, Vector2 _des)
    {
        if (isInstalled)
            return;
        TakeValuesFrom(_gun);
        bulletInfo.movingStyle = _gun.gunValueDetail.bulletMovingStyle;
        FinishInstall(_des, Vector2.One);
        OnFired(_gun);
    }

    public virtual void Install(GunController _gun, Vector2 _des)
    {
        if (isInstalled)
            return;
        TakeValuesFrom(_gun);
        if (shootRay)
            bulletInfo.callbackHitEnemy += ShootRayCallbackHit;
        bulletInfo.callbackKillEnemy += (handlers ??= new(this)).Kill;
        compass?.Rotation = Node.Rotation;
        FinishInstall(_des, new Vector2(1 + _gun.currentSizeOfBulletIncrease));
        OnFired(_gun);
    }

    /// <summary>As a piece of another bullet, with its record, speed and size.</summary>
    public virtual void Install(BulletController _bullet, Vector2 _des)
    {
        if (isInstalled)
            return;
        speed = _bullet.speed;
        bulletInfo.Init(_bullet.bulletInfo, true);
        compass?.Rotation = Node.Rotation;
        FinishInstall(_des, _bullet.Node.Scale);
    }

    /// <summary>From a record alone; the caller sets the speed.</summary>
    public virtual void Install(IBulletInfo _bulletInfo, Vector2 _des)
    {
        if (isInstalled)
            return;
        bulletInfo.Init(_bulletInfo, true);
        compass?.Rotation = Node.Rotation;
        FinishInstall(_des, Vector2.One);
    }

    public virtual void AddEffectHit(Node? _target, Vector2 _posOfHit) =>
        HitEffects.ShowHit(effectHit, _target, _posOfHit);

    public virtual void AddEffectCritical(Node? _target, Vector2 _posOfHit) =>
        HitEffects.ShowCritical(effectCritical, _target, _posOfHit);

    public virtual void AddEffectExplode(IBulletInfo _bulletInfo, Node? _target, Vector2 _posOfHit)
    {
        var explosion = HitEffects.Explode(explosionBonus, _bulletInfo, null, _posOfHit);
        if (explosion is { canFollowTarget: true } && _target?.Get<IEnemyController>() is { } enemy)
            explosion.SetUpFollow(enemy);
    }

    /// <summary>Adds what the kind does of its own, whichever gun has just installed it.</summary>
    protected virtual void OnFired(IGunController gun) { }

    /// <summary>The bullet has killed an enemy.</summary>
    public virtual void ShootRayCallbackKill(IEnemyController enemy) { }

    public void ShootRayCallbackHit(Node enemy)
    {
        bulletInfo.valueDetail.damageBasic = 0;
        StopGliding();
        ShootRay(null);
    }

    /// <summary>Bursts at once into rays that chase a target.</summary>
    public void ShootPet67RaysDirectly(Node? target)
    {
        if (shootRay)
            ShootRay(target);
        bulletInfo.callbackShotMiss = null;
        SelfDestruction();
    }

    /// <summary>Only enemy bullets react here: the player's skill sweeps them away.</summary>
    public virtual void OnEventTriggerEnter2D(Collider other)
    {
        var isHostile = isBulletOfEnemy || bulletInfo.mainCollider?.Tag == Tags.BulletOfEnemy;
        if (other.Tag != Tags.Skill || !isHostile || !Node.IsActive)
            return;
        other.Node.Parent?.Get<AlchemyBangController>()?.TransformBulletToGold(Position);
        GamePlayManager.instance.collectionInfo.numBulletsDestroyed++;
        SelfDestruction();
    }

    void IContactEnter.OnContactEnter(Collider other) => OnEventTriggerEnter2D(other);

    void IParticleHit.OnParticleHit(ParticleEmitter emitter, Vector2 point)
    {
        if (emitter.Node.Tag == Tags.BulletOfPlayer)
            SelfDestruction();
    }

    void IDespawnListener.OnDespawned() => ResetData();

    protected override void OnCreate()
    {
        baseRotSpeed = rotSpeed;
        bulletInfo.myCompass = myCompass;
        allowManualColliderHandle = Node.GetInChildren<Body>(includeInactive: true) == null;
        // A gun above this bullet may have been created first and have installed it already.
        if (!isInstalled)
            ResetData(true);
    }

    protected override void OnEnable()
    {
        if (allowManualColliderHandle)
            BulletManager.Instance?.Add(this);
    }

    protected override void OnDestroy() => BulletManager.Instance?.Remove(this);

    /// <summary>Sets off the bullet's explosion where it stands, if it has one.</summary>
    protected void ExplodeHere() => bulletInfo.callbackCreateExplosion?.Invoke(bulletInfo, null, Position);

    /// <summary>A piece of this bullet, installed and bound for a point along its heading.</summary>
    protected BulletController SpawnPiece(ITemplate template, float heading, float range)
    {
        var piece = HomePool.SpawnNode(template, Position, rotation: heading).Require<BulletController>();
        piece.isBulletOfEnemy = isBulletOfEnemy;
        piece.Install(this, Position + Heading.Ahead(heading, range));
        return piece;
    }

    private void ShootRay(Node? target)
    {
        for (var i = 0; i < numberOfRays && rayPrefab != null; i++)
        {
            var ray = SpawnPiece(rayPrefab, -i * rayDegree, rayRange);
            ray.speed = raySpeed;
            ray.SetUpFollow(target);
        }
    }

    private void TakeValuesFrom(IGunController gun)
    {
        speed = gun.currentSpeedOfBullet * gun.speedOfBulletMultiplier;
        bulletInfo.Init(gun, true);
    }

    private void FinishInstall(Vector2 end, Vector2 scale)
    {
        destination = end;
        Node.Scale = scale;
        handlers ??= new(this);
        bulletInfo.callbackSelfDestruction = handlers.End;
        bulletInfo.callbackShowEffectHit = handlers.Hit;
        bulletInfo.callbackShowEffectCritical = handlers.Critical;
        if (bulletInfo.canExplode)
            bulletInfo.callbackCreateExplosion = handlers.Explode;
        bulletInfo.JoinSavedBullets(this);
        isInstalled = true;

        Node.Depth = posZ;
        posZ = posZ + DepthStep > DeepestDepth ? 0 : posZ + DepthStep;
    }

    /// <summary>The delegates that the record gets at every shot, made once.</summary>
    private sealed class Handlers(BulletController bullet)
    {
        public readonly Action End = bullet.SelfDestruction;
        public readonly Action<Node?, Vector2> Hit = bullet.AddEffectHit;
        public readonly Action<Node?, Vector2> Critical = bullet.AddEffectCritical;
        public readonly Action<IBulletInfo, Node?, Vector2> Explode = bullet.AddEffectExplode;
        public readonly Action<IEnemyController> Kill = bullet.ShootRayCallbackKill;
    }
}
