namespace Vortelin.Game;

/// <summary>The base of every enemy that is no boss and no part of one.</summary>
public abstract partial class IMonsterController : IEnemyController, IDespawnListener
{
    private const float SquashSeconds = 0.1f;
    private const float SquashScale = 1.5f;
    private const float SquashNudge = 0.01f;

    /// <summary>For a class that serves several kinds. One for a single kind answers that in any case.</summary>
    public TypeEnemy kind;

    private IMonsterController? previousMonster;
    private Tween? onHitTween;
    private Vector2 scaleBeforeSquash;

    /// <summary>The monster behind this one, when its wave links them into a chain.</summary>
    public IMonsterController? nextMonster
    {
        get;
        set
        {
            field = value;
            value?.previousMonster = this;
        }
    }

    public override TypeEnemy typeEnemy => kind;

    /// <summary>Whether a kill also counts for the numbered kind that the monster reports.</summary>
    protected virtual bool CountsForItsKind => true;

    public void SetNextMonster(IMonsterController? nextMonster) => this.nextMonster = nextMonster;

    /// <summary>Makes a target dummy.</summary>
    public void InstallForTest()
    {
        ResetData();
        isInstalled = canBeDamaged = true;
        hp = maxHp = 100_000_000;
        SortBodyParts(0);
    }

    public virtual void PauseMoving() { }

    public virtual void ResumeMoving() { }

    public void OnDespawned() => ResetData();

    public override void ResetData()
    {
        base.ResetData();
        isParalyzed = false;
        StopSquash();

        // This object may be in another chain by the time that the old one follows its link.
        if (previousMonster?.nextMonster == this)
            previousMonster.nextMonster = null;
        nextMonster = previousMonster = null;
    }

    public override void SetUpHit(IBulletInfo? bulletInfo, Vector2 posOfHit)
    {
        if (state == State.intro)
            return;
        base.SetUpHit(bulletInfo, posOfHit);

        // A squash holds the animator, so steady fire would put off the end of a dying act for ever.
        if (canBeDamaged && Constant.IsUsingCustomMap())
            Squash();
    }

    public override void PlaySoundWhenDie() =>
        AudioManager.PlaySound(DataAudioList.Instance.listAudioInGamePlay.monsterDie);

    public override void CountTotalEnemiesKilled()
    {
        base.CountTotalEnemiesKilled();
        var number = typeEnemy - TypeEnemy.Monster_01 + 1;
        if (CountsForItsKind && number is >= 1 and <= CollectionInfo.MonsterKinds)
            Tally.KillsOfMonster(number)++;
    }

    public override void DestroyEnemy()
    {
        base.DestroyEnemy();
        Log.Guard(Battle.callbackManager.callbackDestroyEnemy, this);
        Pools.Monsters.Despawn(Node);
    }

    /// <summary>Leaves the battle alive. One that is dying on its way out gets to finish that.</summary>
    public void Escape()
    {
        if (state == State.die)
            return;
        if (hp > 0)
            Tally.CountLeaveEnemyAlive();
        LeaveField();
    }

    protected override void OnLateUpdate()
    {
        if (state == State.intro && IsInView)
            (state, canBeDamaged) = (State.attack, true);
    }

    /// <summary>Stretches a timeline's delays while the monster is slowed, and holds it while frozen.</summary>
    protected void KeepPace(CorvaEventScheduler timeline)
    {
        timeline.SetSpeedScale(1 / slowFactor);
        if (isFreeze)
            timeline.Pause();
        else
            timeline.Resume();
    }

    protected static void PlaySound(string? clip)
    {
        if (clip != null)
            AudioManager.PlaySound(clip);
    }

    /// <summary>Sets off a blast whose damage grows with this monster's hit points.</summary>
    protected ExplosionController? Detonate(ITemplate? explosionPrefab, float damage)
    {
        var blast = Battle.explosionManager.CreateExplosion(explosionPrefab, Position);
        blast?.bulletInfo.valueDetail.damageBasic = damage * HpScale;
        blast?.bulletInfo.isInstalled = true;
        return blast;
    }

    private void Squash()
    {
        StopSquash();
        scaleBeforeSquash = Node.Scale;
        Node.Scale *= SquashScale;
        myAnimator?.Speed = 0;
        var nudged = 0f;
        onHitTween = Tween
            .Sequence(Node)
            .Then(Node.TweenScale(scaleBeforeSquash, SquashSeconds))
            .With(Tween.Value(0, SquashNudge, SquashSeconds, Nudge))
            .OnComplete(RefreshAnimatorSpeed);

        // By steps, since a tween of the height would hold a monster that flies on.
        void Nudge(float height)
        {
            Node.Move(new(0, height - nudged));
            nudged = height;
        }
    }

    private void StopSquash()
    {
        if (onHitTween is not { IsAlive: true })
            return;
        onHitTween.Kill();
        Node.Scale = scaleBeforeSquash;
    }
}
