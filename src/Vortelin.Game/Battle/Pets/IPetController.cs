namespace Vortelin.Game;

/// <summary>A pet in battle: it follows a slot of its mount, and hides, revives and ends with that mount.</summary>
public abstract partial class IPetController : ICharacterController, IContactEnter, IContactExit
{
    private const float BerserkAnimatorSpeed = 2;
    private const float OutOfSightDrop = 100;

    public readonly CharactorParameterBonus parameterBonus = new();
    public Animator? myAnimator;

    /// <summary>Gives the pet the look of an evolution level, since all levels share one template.</summary>
    public Action<int>? showEvolution;

    /// <summary>The share of the gap to its slot that the pet closes, per second.</summary>
    public float speedFollow = 20;

    /// <summary>Added to by passive skills, and run once after the last of them is installed.</summary>
    public Action? callbackLoadAuraFromSkill;

    /// <summary>Added to by passive skills that count for the mount, and run once when the pet leaves it.</summary>
    public Action? callbackLeaveMount;

    /// <summary>The pet's body hurts the enemies that it touches.</summary>
    public bool canMakeDamage;

    /// <summary>Cleared by whatever moves the pet itself.</summary>
    public bool canFollow;
    public Node? objFollow;

    protected int powerUpCollected;
    protected int maxPowerUpCanCollect;
    protected int currentLevel = 1;
    protected int currentLevelEvolution = 1;

    private Routine? actionFollow;

    public IMountController? host { get; protected set; }
    public bool isPartner { get; private set; }
    public PetDetail? petDetail { get; private set; }
    public AuraController? auraBerserk { get; set; }
    public int CurrentLevel => currentLevel;
    public int CurrentLevelEvolution => currentLevelEvolution;
    public bool isImmune => host is { isImmune: true };

    public virtual int PowerUpCollected
    {
        get => powerUpCollected;
        set => powerUpCollected = value;
    }

    protected static GamePlayManager Battle => GamePlayManager.instance;
    protected static ListAudioInGamePlay Sounds => DataAudioList.Instance.listAudioInGamePlay;

    public virtual void Install(PetDetail petDetail, IMountController? host) => Join(petDetail, host, asPartner: false);

    public virtual void InstallForPartner(PetDetail petDetail, IMountController? host) =>
        Join(petDetail, host, asPartner: true);

    public void Install(int level, int levelEvolution, int maxPowerUpCanCollect)
    {
        if (isInstalled)
            return;

        SLog.Log($"INSTALL PET! - level: {level} - PowerUp Can Collect: {maxPowerUpCanCollect}");

        currentLevel = level;
        currentLevelEvolution = levelEvolution;
        powerUpCollected = 0;
        this.maxPowerUpCanCollect = maxPowerUpCanCollect;
        showEvolution?.Invoke(levelEvolution);
        ResetState();
        isInstalled = true;
        OnInstalled();
    }

    /// <summary>Passes to another mount, keeping the levels gained in this battle.</summary>
    public void InstallAgainForNewMountInterChange(IMountController host)
    {
        var (level, evolution, cap, collected) = (
            currentLevel,
            currentLevelEvolution,
            maxPowerUpCanCollect,
            powerUpCollected
        );
        ResetData();
        this.host = host;
        Install(level, evolution, cap);
        powerUpCollected = collected;
        ListenToHost();
    }

    public virtual void InstallPassiveSkill()
    {
        foreach (var skill in petDetail?.passiveSkills ?? [])
            UtilitiesForHost.InstallPassiveSkillToHost(this, parameterBonus, skill);
        OneShot.Raise(ref callbackLoadAuraFromSkill);
    }

    public void SetBeforeAppearingForPartner()
    {
        if (!isInstalled || !isPartner)
            return;

        JumpToSlot();
        SetFollowAgain();
    }

    public void SetUpFollow(Node objTransform)
    {
        if (!isInstalled)
            return;

        actionFollow?.Stop();
        canFollow = true;
        objFollow = objTransform;
        actionFollow = StartRoutine(FollowObj());
    }

    public void SetFollowAgain()
    {
        if (objFollow != null)
            SetUpFollow(objFollow);
    }

    public void SetObjectToFollow(Node objTransform) => objFollow = objTransform;

    public void JumpToSlot()
    {
        if (objFollow != null)
            Position = objFollow.Position;
    }

    public bool CanCollectPowerUp() => powerUpCollected < maxPowerUpCanCollect;

    void IContactEnter.OnContactEnter(Collider other) => OnEventTriggerEnter2D(other);

    void IContactExit.OnContactExit(Collider other) => OnEventTriggerExit2D(other);

    public virtual void OnEventTriggerEnter2D(Collider other)
    {
        if (other.Tag == Tags.SilentGas && !isImmune)
            SetUpSilent();
    }

    public virtual void OnEventTriggerExit2D(Collider other)
    {
        if (other.Tag == Tags.SilentGas)
            SetUpFinishSilent();
    }

    public override void SetUpEffectStatusBerserk()
    {
        if (!isInstalled)
            return;

        myAnimator?.Speed = BerserkAnimatorSpeed;
        auraBerserk?.SetVisible();
    }

    public override void SetUpFinishEffectStatusBerserk()
    {
        if (!isInstalled)
            return;

        myAnimator?.Speed = 1;
        auraBerserk?.Hide();
    }

    public void ResetStatus() => SetUpFinishEffectStatusBerserk();

    public virtual void ResetState() { }

    /// <summary>Pets keep their own pace, unless a kind says otherwise.</summary>
    public virtual bool SetAtkSpeed(float speed) => true;

    public virtual void SetUpFly() { }

    public virtual void SetUpSilent() { }

    public virtual void SetUpFinishSilent() { }

    public virtual void HideAndWaitToRevive() { }

    public virtual void SetUpRevive() { }

    public virtual void SetUpStopAction() { }

    public virtual void GetItemLevelUp() { }

    public virtual void SelfDestruction()
    {
        var wasInstalled = isInstalled;
        ResetData();
        if (!wasInstalled)
            return;

        Position = objFollow != null ? objFollow.Position : Position + Vector2.Down * OutOfSightDrop;
        if (Pool.IsSpawned(Node))
            Pool.Release(Node);
        else
            Node.SetActive(false);
    }

    /// <summary>Leaves the pet as it was made, ready to be installed again.</summary>
    public virtual void ResetData()
    {
        ResetStatus();
        StopListeningToHost();
        OneShot.Raise(ref callbackLeaveMount);
        StopAllRoutines();
        auraBerserk?.Node.Destroy();
        auraBerserk = null;
        host = null;
        isInstalled = false;
        parameterBonus.ResetData();
        actionFollow = null;
        powerUpCollected = maxPowerUpCanCollect = 0;
        currentLevel = currentLevelEvolution = 1;
    }

    /// <summary>The last step of an install; undo it in <see cref="ResetData"/>.</summary>
    protected virtual void OnInstalled() { }

    /// <summary>One frame of following.</summary>
    protected virtual void StepTowards(Vector2 slot) =>
        Position = Vector2.LerpClamped(Position, slot, speedFollow * Time.Delta);

    /// <summary>Stops all that the pet is doing, and has it sit on its slot and follow.</summary>
    protected void ReturnToSlot()
    {
        StopAllRoutines();
        JumpToSlot();
        SetFollowAgain();
    }

    protected void CreatePrefabInPoolFirst() => PoolManagerForGamePlay.WarmUp(listPrefabNeedToCreateInPool);

    private void Join(PetDetail record, IMountController? mount, bool asPartner)
    {
        if (isInstalled)
            return;

        (petDetail, host, isPartner) = (record, mount, asPartner);
        Install(record.level, record.levelEvolution, record.myInfo.maxItemLevelUpCanCollect);
        ListenToHost();
        CreatePrefabInPoolFirst();
    }

    private void ListenToHost()
    {
        if (host == null || !(isPartner || Battle.currentGamePlayInfo.canRevive))
            return;

        var hooks = host.myCallbackManager;
        hooks.onHideAndWaitToRevive += HideAndWaitToRevive;
        hooks.onHideAndWaitToRevive += ResetStatus;
        hooks.onRevive += SetUpRevive;
        hooks.onDestroy += SelfDestruction;
    }

    private void StopListeningToHost()
    {
        if (host?.myCallbackManager is not { } hooks)
            return;

        hooks.onHideAndWaitToRevive -= HideAndWaitToRevive;
        hooks.onHideAndWaitToRevive -= ResetStatus;
        hooks.onRevive -= SetUpRevive;
        hooks.onDestroy -= SelfDestruction;
    }

    private IEnumerator FollowObj()
    {
        var view = new ViewTravel();
        while (objFollow != null)
        {
            var travel = view.Next();
            if (canFollow)
            {
                Node.Move(travel);
                StepTowards(objFollow.Position);
            }
            yield return null;
        }
    }
}
