namespace Vortelin.Game;

public sealed partial class IBulletInfo
{
    /// <summary>The shot ended without reporting a hit.</summary>
    public Action? callbackShotMiss;
    public Action<Node>? callbackHitEnemy;
    public Action<IEnemyController>? callbackKillEnemy;

    /// <summary>A hit rolled for a status effect, and none took.</summary>
    public Action? callbackShotMissEffectConditionBefore;

    /// <summary>A hit applied a status effect.</summary>
    public Action? callbackShotHitEffectConditionBefore;
    public Action? callbackSelfDestruction;
    public Action<IBulletController>? callbackRemoveFromSaveListBulletOfGun;
    public Action<Node?, Vector2>? callbackShowEffectHit;
    public Action<Node?, Vector2>? callbackShowEffectCritical;
    public Action<IBulletInfo, Node?, Vector2>? callbackCreateExplosion;

    // Made once, so that firing a shot allocates nothing.
    private Action<Node>? forwardHit;
    private Action<Node>? growForNextTarget;
    private Action<IEnemyController>? forwardKill;
    private Action? forwardMiss;
    private Action? forwardEffectHit;
    private Action? forwardEffectMiss;

    /// <summary>Connects the reports to the gun. Doing so again connects nothing twice.</summary>
    public void InitAllCallback()
    {
        InitCallbackHit();
        InitCallbackKillEnemy();
        InitCallbackShotMiss();
        InitCallbackShotHitEffectConditionBefore();
        InitCallbackShotMissEffectConditionBefore();
        InitCallbackHitAndIncreaseParameterToNextEnemy();
    }

    /// <summary>Always attached, since the count of hits decides whether the shot missed.</summary>
    public void InitCallbackHit() => AttachOnce(ref callbackHitEnemy, forwardHit ??= ForwardHit);

    public void InitCallbackKillEnemy()
    {
        if (whichGun?.callbackKillEnemy != null)
            AttachOnce(ref callbackKillEnemy, forwardKill ??= enemy => Log.Guard(whichGun?.callbackKillEnemy, enemy));
    }

    public void InitCallbackShotMiss()
    {
        if (whichGun?.callbackShotMiss != null)
            AttachOnce(ref callbackShotMiss, forwardMiss ??= () => Log.Guard(whichGun?.callbackShotMiss));
    }

    public void InitCallbackShotHitEffectConditionBefore()
    {
        if (whichGun?.callbackShotHitEffectConditionBefore == null)
            return;
        forwardEffectHit ??= () => Log.Guard(whichGun?.callbackShotHitEffectConditionBefore);
        AttachOnce(ref callbackShotHitEffectConditionBefore, forwardEffectHit);
    }

    public void InitCallbackShotMissEffectConditionBefore()
    {
        if (whichGun?.callbackShotMissEffectConditionBefore == null)
            return;
        forwardEffectMiss ??= () => Log.Guard(whichGun?.callbackShotMissEffectConditionBefore);
        AttachOnce(ref callbackShotMissEffectConditionBefore, forwardEffectMiss);
    }

    /// <summary>
    /// Lets a shot that passes on grow by a fixed step with each enemy, if its host has such a bonus.
    /// </summary>
    public void InitCallbackHitAndIncreaseParameterToNextEnemy()
    {
        if (canExplode || parameterBonusFromHost is not { } bonus)
            return;
        if (bonus.percentDamageBonusToNextTarget <= 0 && bonus.criticalChanceBonusToNextTarget <= 0)
            return;
        (basicDamageSaved, basicCriticalSaved) = (valueDetail.damageBasic, valueDetail.criticalChance);
        AttachOnce(ref callbackHitEnemy, growForNextTarget ??= GrowForNextTarget);
    }

    /// <summary>
    /// Tells the gun that the shot is over: a miss if it hit nothing, and no longer one of its saved bullets.
    /// </summary>
    public void ReportEnd(IBulletController shot)
    {
        ReportIfMissed();
        OneShot.Raise(ref callbackRemoveFromSaveListBulletOfGun, shot);
    }

    public void ReportIfMissed()
    {
        if (countEnemyHit == 0)
            callbackShotMiss?.Invoke();
    }

    /// <summary>Enters the shot in its gun's list of live bullets, if the gun keeps one.</summary>
    public void JoinSavedBullets(IBulletController shot)
    {
        if (whichGun is not { canAddBulletToSaveList: true } gun)
            return;
        gun.AddBulletToSaveList(shot);
        callbackRemoveFromSaveListBulletOfGun = gun.RemoveBulletFromSaveList;
    }

    private static void AttachOnce<T>(ref T? callback, T handler)
        where T : Delegate => callback = (T?)Delegate.Combine(Delegate.Remove(callback, handler), handler);

    private void ClearCallbacks()
    {
        callbackShotMiss = null;
        callbackHitEnemy = null;
        callbackKillEnemy = null;
        callbackShotMissEffectConditionBefore = null;
        callbackShotHitEffectConditionBefore = null;
        callbackSelfDestruction = null;
        callbackRemoveFromSaveListBulletOfGun = null;
        callbackShowEffectHit = null;
        callbackShowEffectCritical = null;
        callbackCreateExplosion = null;
    }

    private void ForwardHit(Node enemy)
    {
        countEnemyHit++;
        try
        {
            whichGun?.callbackHitEnemy?.Invoke(enemy, this);
        }
        catch (Exception exception)
        {
            Log.Exception(exception, $"Callback Shot Hit ----- {GamePlayManager.Current?.playerManager.Description}");
        }
    }

    private void GrowForNextTarget(Node enemy)
    {
        if (parameterBonusFromHost is not { } bonus)
            return;
        var (damage, critical) = (bonus.percentDamageBonusToNextTarget, bonus.criticalChanceBonusToNextTarget);
        if (damage > 0)
        {
            valueDetail.damageBasic += basicDamageSaved * damage / 100;
            SkillChainPowerInfo.Trace("Damage", basicDamageSaved, damage, valueDetail.damageBasic);
        }
        if (critical > 0)
        {
            hasSetCritical = false;
            valueDetail.criticalChance += critical;
            SkillChainPowerInfo.Trace("Critical", basicCriticalSaved, critical, valueDetail.criticalChance);
        }
    }
}
