namespace Vortelin.Game;

// Death, score and removal.
public abstract partial class IEnemyController
{
    /// <summary>A kill with this score multiplier or more counts as a close one.</summary>
    private const int MeleeMultiplier = 3;

    /// <summary>Raised once, at the end of the death.</summary>
    public Action? callbackDie;

    private bool hasLeftLoot;

    /// <summary>Whether a call of <see cref="SetUpDie"/> would begin the death.</summary>
    protected bool CanStartDying => IsAlive && Node.IsActive;

    protected static bool UsesNewExplosions => FirebaseInit.GetInt(RemoteKeys.monster_explosion) == 1;

    /// <summary>The score multiplier for a kill: the nearer to the mount, the higher.</summary>
    public static int CheckDistanceToMount(bool isBoss, TypeEnemy typeEnemy, Vector2 posEnemy)
    {
        if (Battle.Mount is not { } mount)
            return 0;
        if (isBoss || typeEnemy == TypeEnemy.Unknown)
            return 1;
        return Vector2.Distance(mount.Position, posEnemy) switch
        {
            <= 1.25f => 4,
            <= 2.5f => 3,
            <= 5 => 2,
            _ => 1,
        };
    }

    public virtual void SetUpDie()
    {
        if (!CanStartDying)
            return;
        (state, hasLeftLoot) = (State.die, false);
        StartRoutine(DoActionDie());
    }

    public virtual void PlaySoundWhenDie() { }

    public virtual void AddScoreBonus() => AddScore(score, showsTotal: false);

    /// <summary>Scores points for this enemy, times the multiplier of its distance. The text may show either figure.</summary>
    public void AddScore(int points, bool showsTotal)
    {
        if (!CheckLogicGamePlay.CheckCanAddScoreBonus(Battle))
            return;
        var multiplier = CheckDistanceToMount(isBoss, typeEnemy, Position);
        if (Battle.Mount is { isUsingDoubleScore: true })
        {
            multiplier *= 2;
            Tally.numScoreCollectedDuringDoubleScore += multiplier * points;
        }
        var scoreBefore = Tally.score;
        Tally.score += multiplier * points;
        if (typeEnemy == TypeEnemy.Unknown || isBoss || multiplier * points < 1)
            return;

        var shown = showsTotal ? multiplier * points : points;
        var text = multiplier < 2 ? $"+{shown}" : $"+{shown}\n<size=70%><color=#7CFF23>x{multiplier}</color></size>";
        // In a raid only the damage to the boss scores.
        if (Tally.score > scoreBefore)
            Battle.floatingTextManager.CreateFloatingText(Position, text);
        if (multiplier >= MeleeMultiplier)
            Tally.numMonstersKilledUsingMelee++;
    }

    /// <summary>Takes the enemy out of the battle, dead or not, and tells its wave.</summary>
    public virtual void DestroyEnemy() => LeaveBattle();

    /// <summary>
    /// Ends its way out of view. A magnet's hit leaves the death to the next hit, which can't come there, so an enemy
    /// without hit points counts as killed.
    /// </summary>
    public void LeaveField()
    {
        if (hp > 0)
            DestroyEnemy();
        else
            FinishDying();
    }

    public void ShakeCamera()
    {
        if (shakeCameraInfo.canShake)
            Battle.shakeController.SetUpShakeWorldPoint(shakeCameraInfo.timeShake, shakeCameraInfo.shakeIntensity);
    }

    public virtual void CountTotalEnemiesSummoned()
    {
        SimpleObserverSubject.Instance.FireEvent(EObserverEvent.SPAWN_MONSTER);
        Tally.totalNumberOfEnemies++;
        if (isBoss)
            Tally.totalNumberOfBosses++;
        else
            Tally.totalNumberOfMonster++;
    }

    public virtual void CountTotalEnemiesKilled()
    {
        SimpleObserverSubject.Instance.FireEvent(EObserverEvent.KILL_MONSTER);
        Tally.numEnemiesKilled++;
        if (isBoss)
            Tally.numBossesKilled++;
        else
            Tally.numMonstersKilled++;
    }

    /// <summary>Drops what the death leaves behind, once.</summary>
    public void LeaveLoot()
    {
        if (hasLeftLoot)
            return;
        hasLeftLoot = true;
        DropLoot();
    }

    protected virtual void DropLoot() => DropItemWhenDie(1);

    /// <summary>Spread over three frames, since whole waves can die at once.</summary>
    protected virtual IEnumerator DoActionDie()
    {
        PlaySoundWhenDie();
        LeaveLoot();
        yield return null;

        Battle.effectManager.CreateEffect(UsesNewExplosions ? Data.effDiePrefab : Data.effDiePrefabOld, Position);
        yield return null;

        FinishDying();
    }

    protected void LeaveBattle()
    {
        var finished = OnFinished;
        OnFinished = null;
        finished?.Invoke(this);

        ReleaseMarkers();
        Battle.enemyContainer.RemoveEnemy(this);
    }

    /// <summary>Ends the death, whatever of it is still to be shown: the enemy scores, counts as killed and is gone.</summary>
    public void FinishDying()
    {
        ShakeCamera();
        AddScoreBonus();
        OneShot.Raise(ref callbackDie);
        Log.Guard(Battle.callbackManager.callbackEnemyDie);
        CountTotalEnemiesKilled();
        DestroyEnemy();
    }
}
