namespace Vortelin.Game;

/// <summary>
/// The base of every gun. A host resets it, hands it its bonuses, installs it at a bullet level, and then starts,
/// pauses and stops it.
/// </summary>
public abstract partial class IGunController : TransformBehaviour
{
    public enum TypeGun
    {
        normal = 0,
        particle = 1,
        butt = 2,
        spray = 3,
        slash = 4,
        Laser = 5,
    }

    public enum State
    {
        none = 0,
        shot = 1,
    }

    public enum EnemyType
    {
        normal = 0,
        boss = 1,
        megaBoss = 2,
    }

    public State state;

    /// <summary>False while a shooting gun is paused.</summary>
    public bool canShot = true;
    public bool isGunOfEnemy;
    public EnemyType enemyType;
    public GunValueDetail gunValueDetail = new();

    /// <summary>The host's own block, shared with its other guns.</summary>
    public CharactorParameterBonus? parameterBonusFromHost;
    public bool isInstalled;
    public float speedOfBulletMultiplier = 1;

    /// <summary>Divides the pause between shots.</summary>
    public float attackSpeedMultiplier = 1;
    public float bulletScale = 1;
    public ICharacterController? whoShot;
    public float currentSizeOfBulletIncrease;
    public bool hasSfxShot;
    public string? sfxShot;
    public bool canAddBulletToSaveList;

    /// <summary>Raised at the start of every shot.</summary>
    public Action? callbackStartWaveShot;
    public Action? callbackShotMiss;
    public Action<Node, IBulletInfo>? callbackHitEnemy;
    public Action<IEnemyController>? callbackKillEnemy;

    /// <summary>A hit rolled for a status effect, and none took.</summary>
    public Action? callbackShotMissEffectConditionBefore;

    /// <summary>A hit applied a status effect.</summary>
    public Action? callbackShotHitEffectConditionBefore;

    /// <summary>Shows a shot on the gun's carrier. The template sets it, and unlike the callbacks it outlasts a reset.</summary>
    public Action? showShot;

    public virtual TypeGun typeGun => TypeGun.normal;

    /// <summary>From 1.</summary>
    public int currentLevelOfBullet { get; set; }

    public State currentState
    {
        get => state;
        set => state = value;
    }

    public virtual float currentRangeShot { get; set; }
    public virtual float currentSpeedOfBullet { get; set; }
    public ITemplate? currentBulletPrefab => CurrentLevelDetail?.bulletPrefab;

    /// <summary>The nominal seconds between shots.</summary>
    public float timeDelayToShot => currentAttackSpeed is var speed and not 0 && isInstalled ? 1 / speed : 0;

    /// <summary>Started and not stopped since; a paused gun counts.</summary>
    public bool IsShooting => isInstalled && state == State.shot;

    /// <summary>Null when the bullet level lies outside the table.</summary>
    public GunLevelDetail? CurrentLevelDetail =>
        HasLevel(currentLevelOfBullet) ? gunValueDetail.gunsLevelDetail[currentLevelOfBullet - 1] : null;

    protected float ShotGap => timeDelayToShot / attackSpeedMultiplier;
    protected Pool BulletPool => isGunOfEnemy ? Pools.BulletsOfEnemy : Pools.BulletsOfPlayer;

    /// <summary>
    /// Does nothing on an installed gun. Without <paramref name="gunInfo"/> the gun keeps its own values.
    /// </summary>
    public virtual void Install(ICharacterController? whoShot, int levelOfBullet, GunInfo? gunInfo = null)
    {
        if (isInstalled)
            return;
        currentLevelOfBullet = levelOfBullet;
        if (gunInfo != null)
            gunValueDetail = new GunValueDetail(gunInfo, levelOfBullet);
        this.whoShot = whoShot;
        isInstalled = true;
        if (HasLevel(levelOfBullet))
        {
            gunValueDetail.freezeStatusEffect.Init(levelOfBullet);
            gunValueDetail.poisonStatusEffect.Init(levelOfBullet);
            gunValueDetail.burnStatusEffect.Init(levelOfBullet);
        }
        OnInstalled(gunInfo);
    }

    /// <summary>Installs at another level, reading every basic value afresh.</summary>
    public void InstallAgain(ICharacterController? whoShot, int levelOfBullet)
    {
        isInstalled = false;
        ResetBasicValues();
        Install(whoShot, levelOfBullet);
    }

    public void SetParameterBonusFromHost(CharactorParameterBonus? bonus) => parameterBonusFromHost = bonus;

    public void SetSfxShot(string? clip) => (sfxShot, hasSfxShot) = (clip, true);

    /// <summary>Stops and uninstalls the gun, ready for another host.</summary>
    public virtual void ResetData()
    {
        ResetBasicValues();
        RemoveAllCallback();
        StopAllRoutines();
        whoShot = null;
        parameterBonusFromHost = null;
        hasSetCheckCallBackForGun = false;
        _canAddParameterBonus = true;
        state = State.none;
        isInstalled = false;
        attackSpeedMultiplier = 1;
    }

    /// <summary>A value has changed that a kind of gun may have copied.</summary>
    public virtual void SetInfoAgain() { }

    public virtual void SetUpShot() { }

    public Routine SetUpShot(float timeWaitToStartShot) => StartRoutine(StartAfter(timeWaitToStartShot));

    public virtual void SetUpStopShot()
    {
        if (!IsShooting)
            return;
        state = State.none;
        canShot = false;
        OnStopped();
    }

    public virtual void PauseShot() => SetPaused(true);

    public virtual void ResumeShot() => SetPaused(false);

    public virtual void RefreshCurrentBullet() { }

    public virtual void AddBulletToSaveList(IBulletController bullet) { }

    public virtual void RemoveBulletFromSaveList(IBulletController bullet) { }

    /// <summary>Tells the developer what the next bullet gets. Nothing in the game uses it at present.</summary>
    public void ShowInfoAboutThisGun()
    {
        SLog.Log($"DAMAGE : {currentDamageOfBullet}");
        SLog.Log($"ATK SPEED : {currentAttackSpeed}");
        SLog.Log($"CTIT : {currentCriticalChance}");
    }

    public void StartOrResumeShot()
    {
        if (IsShooting)
            ResumeShot();
        else
            SetUpShot();
    }

    /// <summary>Ends every live bullet that the gun has saved.</summary>
    public virtual void RemoveAllBulletFromSaveList() { }

    public virtual void SetAttackSpeedMultiplier(float ratio) { }

    public virtual void ApplyAttackSpeedMultiplier() { }

    public virtual void SetSpeedOfBulletMultiplier(float ratio) { }

    public virtual void ApplySpeedOfBulletMultiplier() { }

    public void ResetAttackSpeedMultiplier()
    {
        attackSpeedMultiplier = 1;
        ApplyAttackSpeedMultiplier();
    }

    public void ResetSpeedOfBulletMultiplier()
    {
        speedOfBulletMultiplier = 1;
        ApplySpeedOfBulletMultiplier();
    }

    /// <summary>Ranges are authored for the standard view, and grow when the camera draws back.</summary>
    public static float ScaleRangeShotLinearlyToCameraSize(float range) =>
        Constant.SizeOfCamera().Y / 2 * range / Camera.DefaultSize;

    protected override void OnCreate() => ResetData();

    protected override void OnDestroy() => RemoveAllCallback();

    protected virtual void OnInstalled(GunInfo? gunInfo) { }

    protected virtual void OnStopped() { }

    protected virtual void OnPausedChanged(bool isPaused) { }

    /// <summary>Arms the passives and enters the shooting state; false when there is nothing to start.</summary>
    protected bool TryStartShooting()
    {
        if (!isInstalled || IsDestroyed)
            return false;
        SetCheckCallBackForGun();
        if (state == State.shot)
            return false;
        state = State.shot;
        canShot = true;
        return true;
    }

    protected void PlayShotSound()
    {
        if (hasSfxShot && !string.IsNullOrEmpty(sfxShot))
            AudioManager.PlaySound(sfxShot);
    }

    private bool HasLevel(int level) => level >= 1 && level <= gunValueDetail.gunsLevelDetail.Count;

    private void SetPaused(bool isPaused)
    {
        if (!IsShooting)
            return;
        canShot = !isPaused;
        OnPausedChanged(isPaused);
    }

    private IEnumerator StartAfter(float seconds)
    {
        if (seconds > 0)
            yield return Wait.Seconds(seconds);
        SetUpShot();
    }

    protected void AnnounceShot()
    {
        Log.Guard(callbackStartWaveShot);
        showShot?.Invoke();
    }
}
