namespace Vortelin.Game;

/// <summary>
/// The base of every monster, chest and boss. A wave installs it at its levels, runs it, may call it back, and is
/// told when it is gone; its pool then resets it for the next life.
/// </summary>
public abstract partial class IEnemyController : ICharacterController, IWaveController, IFixedUpdateItem
{
    public enum State
    {
        none = 0,
        intro = 1,
        attack = 2,
        retreat = 3,
        die = 4,
    }

    public enum SubState
    {
        none = 0,

        /// <summary>The hit flash is showing.</summary>
        hit = 1,
    }

    /// <summary>How far below the body the health bar hangs.</summary>
    private const float HealthBarGap = 0.1f;

    public EnemyData? monsterData;
    public Animator? myAnimator;
    public string myNameTerm = "";

    /// <summary>On a template, the hit points before any scaling.</summary>
    public float hp;
    public float maxHp;

    /// <summary>Armour loses only a shot's armour pierce, and its hit points don't grow with the level.</summary>
    public bool hasArmor;

    /// <summary>On a template, the score before any scaling.</summary>
    public int score;
    public State state;
    public SubState subState;
    public bool canBeDamaged;
    public bool canBoostElemental;
    public float animatorSpeed = 1;
    public int atkLevel;
    public int hpLevel;

    /// <summary>Added to the sorting order of the body, so that a wave decides who is drawn on top.</summary>
    public int index;
    public HealthBarController? healthBarController;
    public CrosshairTargetController? crosshairTargetController;

    private bool baseHasArmor;
    private int baseScore;

    public Action<IWaveController>? OnFinished { get; set; }

    public virtual TypeEnemy typeEnemy => TypeEnemy.Unknown;
    public virtual bool isBoss => false;
    public bool isDestroyed => IsDestroyed;
    public string myName => Loc.Get(myNameTerm.Length > 0 ? myNameTerm : Data.myNameTerm);
    public float ratioCurrentHp => hp > 0 && maxHp > 0 ? hp / maxHp : 0;
    public bool isWeak => ratioCurrentHp < 0.3f;

    /// <summary>Installed and not dying: hits and status effects count only then.</summary>
    public bool IsAlive => isInstalled && state != State.die;

    protected static GamePlayManager Battle => GamePlayManager.instance;
    protected static CollectionInfo Tally => Battle.collectionInfo;
    protected EnemyData Data => monsterData ??= ApplicationManager.instance.DefaultEnemyData;
    protected Vector2 BodyCenter => Position + bodyCharInfo.centerPos;

    /// <summary>Whether weapons that pick their target pick this one.</summary>
    public virtual bool DrawsAim => true;

    protected bool IsInView => Targets.IsOnScreen(this);

    public virtual void Install(int hpLevel, int atkLevel, int index)
    {
        if (isDestroyed)
            return;
        if (isBoss && GameSetting.gamePlayMode == GameSetting.GamePlayMode.BossRaid)
            BossRaidStorage.Instance.Data.CurrentBoss = this;

        (canBeDamaged, isInstalled) = (false, true);
        (this.hpLevel, this.atkLevel, this.index) = (hpLevel, atkLevel, index);
        ScaleToLevels();
        SortBodyParts(index);
        AddParameterFromChallengeGamePlayMode();
        CountTotalEnemiesSummoned();
        Battle.enemyContainer.AddEnemy(this);
        SpawnHealthBar();
        SpawnCrosshair();
        InstallGuns();
        InstallExtras();
    }

    public virtual void InstallExtras() { }

    public virtual void Run()
    {
        Node.SetActive(true);
        state = State.intro;
    }

    public virtual void Retreat()
    {
        if (!isDestroyed && state != State.die)
            state = State.retreat;
    }

    /// <summary>Puts back what the template had, whatever a wave, a map or the last life changed.</summary>
    public virtual void ResetData()
    {
        StopAllRoutines();
        (state, subState) = (State.none, SubState.none);
        isInstalled = canBeDamaged = canBoostElemental = false;
        hasArmor = baseHasArmor;
        callbackDie = null;
        ResetLevels();
        ResetControl();
        ResetStatusEffects();
        ResetDrops();
        ResetGuns();
        ForgetAuras();
    }

    public void ActivateCrosshair(bool enable) => crosshairTargetController.OrNull()?.Activate(enable);

    protected override void OnCreate()
    {
        (baseHasArmor, baseHp, baseScore) = (hasArmor, hp, score);
        originalBodyPartsSortingLayerOrder = [.. myBodyPartRenderers.Select(part => part.SortingOrder)];
        designedBaseLevel = _baseLevel;
        RememberDrops();
    }

    protected override void OnEnable() => FixedUpdateManager.Instance?.Add(this);

    protected override void OnDisable() => FixedUpdateManager.Instance?.Remove(this);

    protected override void OnDestroy() => healthBarController.OrNull()?.SetFollowTarget(null);

    protected void Trigger(int trigger) => myAnimator?.SetTrigger(trigger);

    protected void Trigger(string trigger) => myAnimator?.SetTrigger(trigger);

    /// <summary>Cuts the action that is playing, so that none of its events follow.</summary>
    protected void JumpToState(string animatorState = "Idle") => myAnimator?.PlayNow(animatorState);

    /// <summary>Gives back the health bar and the crosshair.</summary>
    protected void ReleaseMarkers()
    {
        if (healthBarController != null)
            Pool.Release(healthBarController);
        if (crosshairTargetController != null)
            Pool.Release(crosshairTargetController);
        (healthBarController, crosshairTargetController) = (null, null);
    }

    private void SpawnHealthBar()
    {
        if (Data.hpBarPrefab == null)
            return;
        var bar = healthBarController ??= Pools.Monsters.Spawn(Data.hpBarPrefab);
        bar.offset = new(0, bodyCharInfo.centerPos.Y - bodyCharInfo.bodySize.Y / 2 - HealthBarGap);
        bar.SetFollowTarget(Node);
        (bar.HealthMax, bar.Health) = (maxHp, maxHp);
        bar.Node.SetActive(false);
        showsHealthBar = FirebaseInit.GetInt(RemoteKeys.monster_hp_bar) == 1;
    }

    private void SpawnCrosshair()
    {
        if (Data.crosshairPrefab == null)
            return;
        var crosshair = crosshairTargetController ??= Pools.Monsters.Spawn(Data.crosshairPrefab);
        crosshair.SetTransformToFollow(Node);
        crosshair.SetOffset(Vector2.Zero);
        crosshair.Activate(false);
    }
}
