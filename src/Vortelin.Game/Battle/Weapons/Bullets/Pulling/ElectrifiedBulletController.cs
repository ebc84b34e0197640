/*
 * Works in two phases, told apart by whether targetController is set. The first enemy touched
 * takes the hit and becomes the master: flight stops, the wide collider replaces the normal one,
 * and a routine keeps the bullet on the master. Enemies that touch the wide collider after that
 * are pulled as slaves. The phase ends when the time is up or the master dies or leaves the field,
 * and ResetData then frees every enemy held.
 */
namespace Vortelin.Game;

/// <summary>Sticks to the first enemy that it hits, pulls others in around it for a time, and bursts.</summary>
public sealed class ElectrifiedBulletController : BulletController, IContactStay
{
    public enum ElectrifiedBulletState
    {
        none = 0,
        magnet = 1,
    }

    private const float StayInterval = 0.5f;

    public required GravityInfo gravityInfo;
    public required Collider myNormalCollider;

    /// <summary>The wider area that pulls while it is stuck.</summary>
    public required Collider myMagnetCollider;

    /// <summary>The seconds that it stays stuck, or <see cref="BulletController.Forever"/>.</summary>
    public float selfDestructionTime;
    public ITemplate? magneticEffectStartPrefab;
    public ITemplate? magneticEffectEndPrefab;

    /// <summary>
    /// Slaves only; the master is held in targetController and released separately.
    /// </summary>
    private readonly List<IEnemyController> _listMagnetizedMonsters = [];
    private IEnemyController? targetController;
    private float secondsStuck;
    private double lastTimeUpdate;

    public ElectrifiedBulletState myState =>
        targetController is null ? ElectrifiedBulletState.none : ElectrifiedBulletState.magnet;

    public override void ResetData(bool autoAddManager = false)
    {
        base.ResetData(autoAddManager);
        ResetMonstersMagnetizedState();
        bulletInfo.style = IBulletInfo.BulletStyle.electrified;
        (gravityInfo.hasDraggedOn, gravityInfo.letEnemyOut) = (true, false);
        myNormalCollider.Node.SetActive(true);
        myMagnetCollider.Node.SetActive(false);
        lastTimeUpdate = Time.Now;
    }

    public override void OnEventTriggerEnter2D(Collider other)
    {
        if (Targets.EnemyBehind(other) is { } enemy)
            SetUpHitEnemy(enemy);
    }

    public void SetUpHitEnemy(IEnemyController enemy)
    {
        // Passes over enemies that are already magnetized, whether by this bullet or another, so
        // none is listed twice.
        if (!enemy.IsNotMagnetized() || enemy == targetController)
            return;
        if (myState == ElectrifiedBulletState.none)
        {
            enemy.SetUpHit(bulletInfo, myNormalCollider.Position);
            CreateMagnetHoleEffect(magneticEffectStartPrefab, enemy);
            SetUpStartFollowEnemyAndMagnetOtherEnemies(enemy);
            return;
        }
        enemy.SetUpGravitated(gravityInfo);
        // A slave is given the full sticking time however late it joins; the reset frees it when
        // the bullet ends.
        enemy.SetMagnetizedState(IEnemyController.MagnetizedState.Slave, secondsStuck);
        _listMagnetizedMonsters.Add(enemy);
    }

    void IContactStay.OnContactStay(Collider other)
    {
        // One clock serves all contacts, so at most one gets through every half second. This gives
        // enemies that were passed over on entry another chance.
        if (Time.Now - lastTimeUpdate < StayInterval)
            return;
        lastTimeUpdate = Time.Now;
        if (myState == ElectrifiedBulletState.magnet)
            OnEventTriggerEnter2D(other);
    }

    /// <summary>An enemy that blinks out of the field would take the others along.</summary>
    private static bool IsThere(IEnemyController master) =>
        master.Node.IsActive && !Constant.IsOutOfSceneGamePlay(master.Position, Vector2.One);

    private static ExplosionController? CreateMagnetHoleEffect(ITemplate? prefab, IEnemyController master)
    {
        var explosion = GamePlayManager.instance.explosionManager.CreateExplosion(prefab, master.Position);
        if (explosion is { canFollowTarget: true })
            explosion.SetUpFollow(master);
        return explosion;
    }

    /// <summary>A gun that fires faster needs its target back sooner, or its next shots would fly past.</summary>
    private float SecondsToStick()
    {
        // Forever is a marker and must not be scaled, and the speed test keeps the division below
        // from dividing by zero.
        if (selfDestructionTime == Forever || bulletInfo.whichGun is not { currentAttackSpeed: > 0 } gun)
            return selfDestructionTime;
        // With 2 seconds set, a gun at twice its basic speed gets 1 second; a slowed gun still
        // gets 2, because the ratio is capped at 1.
        return selfDestructionTime * Math.Min(1, gun.basicAttackSpeed / gun.currentAttackSpeed);
    }

    private void SetUpStartFollowEnemyAndMagnetOtherEnemies(IEnemyController master)
    {
        StopFlight();
        (targetController, targetLocked) = (master, master.Node);
        // Must be set before the master's state and the routine below, which both read it.
        secondsStuck = SecondsToStick();
        gravityInfo.canMagnet = true;
        myNormalCollider.Node.SetActive(false);
        myMagnetCollider.Node.SetActive(true);
        // Taken off again in ResetMonstersMagnetizedState; otherwise the death of a former master
        // could end this bullet during a later flight.
        master.callbackDie += SelfDestruction;
        master.SetMagnetizedState(IEnemyController.MagnetizedState.Master, secondsStuck);
        StartRoutine(DoActionMagnetOtherEnemies(master));
    }

    private IEnumerator DoActionMagnetOtherEnemies(IEnemyController master)
    {
        // Counts physics steps, not frames. A time of zero skips the loop and goes straight to the
        // closing effect.
        for (var stuck = 0f; secondsStuck == Forever || stuck < secondsStuck; stuck += Time.FixedDelta)
        {
            yield return Wait.PhysicsStep;
            if (!IsThere(master))
                break;
            Position = master.Position;
        }
        // Checked again because the loop also ends when the master is gone, and then there is no
        // closing effect. The explosion takes over this bullet's basic damage and shooter.
        if (IsThere(master) && CreateMagnetHoleEffect(magneticEffectEndPrefab, master) is { bulletInfo: var burst })
        {
            burst.valueDetail.damageBasic = bulletInfo.valueDetail.damageBasic;
            burst.style = IBulletInfo.BulletStyle.explosion;
            burst.whoShot = bulletInfo.whoShot;
            burst.isInstalled = true;
        }
        SelfDestruction();
    }

    private void ResetMonstersMagnetizedState()
    {
        gravityInfo.canMagnet = false;
        foreach (var monster in _listMagnetizedMonsters)
            monster.ResetMagnetizedState();
        _listMagnetizedMonsters.Clear();
        // The callback has to come off before the field is cleared, as the field is the only way
        // back to the master. Clearing it also returns myState to none.
        targetController?.ResetMagnetizedState();
        targetController?.callbackDie -= SelfDestruction;
        targetController = null;
    }
}
