namespace Vortelin.Game;

/// <summary>A limb, head or shield of a scripted boss, which can be hit, fire, move and die by itself.</summary>
public class IMegaBossUnderlingController : IBossController
{
    public IBossController? parentBoss;

    /// <summary>Its scripts stop and pause with the main boss's, and read that boss's variables.</summary>
    public bool useParentBossBehavior = true;

    /// <summary>Without this it is finished with the ordinary enemies.</summary>
    public bool _isBoss = true;

    /// <summary>It runs a script of its own, for as long as the main boss runs its.</summary>
    public bool FreeMode;

    /// <summary>Its hits also reach the main boss.</summary>
    public bool SharedHp;

    /// <summary>The percent of a hit that does so.</summary>
    public float parentDamageRatio = 100;
    public bool ImmortalUnderling;

    /// <summary>It doesn't move with the main boss while that one's script runs.</summary>
    public bool DetachFromParent;
    public bool DeactiveAfterInstall;
    public bool multipleExplosion;
    public float explosionRadius = 2;
    public float explosionDuration = 0.5f;

    private (Vector2 Position, float Rotation, Vector2 Scale)? restingPlace;
    private bool hasTakenHealthBar;

    public override bool isBoss => _isBoss;
    public BossBehaviorController? parentBossBehaviorController => parentBoss?.bossBehaviorController;

    protected override bool OwnsHealthBar => hasTakenHealthBar;
    protected override float ShowerRadius => explosionRadius;

    /// <summary>The controller whose variables its conditions read.</summary>
    public BossBehaviorController? GetBossBehaviorController() =>
        (useParentBossBehavior ? parentBossBehaviorController : null) ?? bossBehaviorController;

    public override void Install(int hpLevel, int atkLevel, int index)
    {
        restingPlace ??= (Node.LocalPosition, Node.LocalRotation, Node.Scale);
        (Node.LocalPosition, Node.LocalRotation, Node.Scale) = restingPlace.Value;
        (hasTakenHealthBar, callbackDestroyAll) = (false, null);
        base.Install(hpLevel, atkLevel, index);
        Node.SetActive(!DeactiveAfterInstall);
    }

    public override void Run()
    {
        (canBeDamaged, state) = (true, State.attack);
        if (Node.IsActive && Battle.playerManager.GetMount() != null)
            StartRoutine(DoActionRun());
    }

    public virtual void RefreshState()
    {
        subState = SubState.none;
        ResetBodyColor();
    }

    public override void SetDamaged(IBulletInfo bulletInfo, Vector2 posOfHit)
    {
        if (!ImmortalUnderling)
            base.SetDamaged(bulletInfo, posOfHit);
        if (SharedHp && parentBoss is { IsAlive: true })
            PassOn(parentBoss, bulletInfo, posOfHit);
    }

    /// <summary>Poison takes hit points without a hit.</summary>
    public override void TakeDamage(IBulletInfo? bulletInfo, float hpLost)
    {
        if (!ImmortalUnderling)
            base.TakeDamage(bulletInfo, hpLost);
    }

    /// <summary>A limb is a part of its boss, with which it may fall, and so is no enemy to defeat by itself.</summary>
    public override void CountTotalEnemiesSummoned() { }

    public override void CountTotalEnemiesKilled() { }

    protected override void CountFinishingBlow(IBulletInfo bulletInfo) { }

    public override void SetUpEffectHitToBody()
    {
        if (SharedHp || !ImmortalUnderling)
            base.SetUpEffectHitToBody();
    }

    /// <summary>It stays in the main boss's object, hidden, until that boss's next life.</summary>
    public override void DestroyEnemy()
    {
        LeaveBattle();
        bossBehaviorController?.StopAllActions();
        state = State.die;
        Node.SetActive(false);
    }

    protected override IEnumerator DoActionRun()
    {
        yield return SetUpIntro();
        hasTakenHealthBar = true;
        ShowHealthBar();
        if (FreeMode)
            bossBehaviorController?.StartBehavior();
    }

    protected override void DropLoot() => DropItemWhenDie(1);

    protected override IEnumerator DoActionDie()
    {
        PlaySoundWhenDie();
        LeaveLoot();
        yield return null;

        if (multipleExplosion)
            yield return Explode(Node, explosionDuration, ShowerInterval);
        else if ((UsesNewExplosions ? Data.effDiePrefab : Data.effDiePrefabOld) != null)
            Battle.effectManager.CreateEffect(SmallExplosion, Position);
        yield return null;

        FinishDying();
    }

    /// <summary>A piercing shot flies on, so its record gets its own ratio back.</summary>
    private void PassOn(IBossController boss, IBulletInfo bulletInfo, Vector2 posOfHit)
    {
        var values = bulletInfo.valueDetail;
        var ratio = values.FinalDamageRatio;
        values.FinalDamageRatio *= parentDamageRatio / 100;
        boss.SetDamaged(bulletInfo, posOfHit);
        values.FinalDamageRatio = ratio;
        if (boss.hp <= 0)
            boss.SetUpDie();
    }
}
