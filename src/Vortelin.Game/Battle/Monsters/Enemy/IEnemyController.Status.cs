namespace Vortelin.Game;

// Slows and burns stack, each application with its own timer. What stops or moves a body is left to monsters.
public abstract partial class IEnemyController
{
    private const float MostSlowPercent = 90;
    private const float MostBurnPercent = 20;

    protected float timeFreeze;
    protected EffectFreezeAuraController? effectFreeze;
    protected Routine? actionFreeze;
    protected Routine? actionGravitated;
    protected Tween? knockBackTween;

    private readonly List<float> stackPercentSlowSpeed = [];
    private float _totalPercentSlowSpeed;
    private float _totalPercentDamageBonusByBurned;
    private bool isBossPoisoned;

    /// <summary>Raised when the effects are cleared, so that their timers don't take away from later ones.</summary>
    private int statusRound;

    public float totalPercentSlowSpeed => Maths.Clamp(_totalPercentSlowSpeed, 0, MostSlowPercent);
    public float totalPercentDamageBonusByBurned => Maths.Clamp(_totalPercentDamageBonusByBurned, 0, MostBurnPercent);
    public bool isSlow => totalPercentSlowSpeed > 0;
    public bool isFreeze => timeFreeze > 0;
    public bool isBurned => totalPercentDamageBonusByBurned > 0;
    public bool isKnockBack => knockBackTween is { IsPlaying: true };
    public bool isGravitated => actionGravitated.IsActive;

    /// <summary>The share of its speed that slows leave the enemy.</summary>
    public float slowFactor => (100 - totalPercentSlowSpeed) / 100;

    /// <summary>As <see cref="slowFactor"/>, but 0 while frozen.</summary>
    public float Pace => isFreeze ? 0 : slowFactor;

    public virtual void SetUpSlow(float time, float percentSpeedSlow)
    {
        if (!IsAlive)
            return;
        if (!isFreeze && !isSlow)
        {
            ChangeBodyColor(ColdTint, TintStrength);
            AddPoisonToCollectionInfo();
        }
        stackPercentSlowSpeed.Add(percentSpeedSlow);
        CombineSlows();
        StartRoutine(Expire(time, FinishSlow, percentSpeedSlow));
    }

    public virtual void FinishSlow(float percentSpeedSlow)
    {
        if (!IsAlive)
            return;
        stackPercentSlowSpeed.Remove(percentSpeedSlow);
        CombineSlows();
        if (!isSlow)
            ShowRemainingTint();
    }

    public virtual void SetUpBurned(float timeBurned, float percentDamageBonusWhenBeBurned)
    {
        if (!IsAlive)
            return;
        if (currentColor != BurnTint)
        {
            ChangeBodyColor(BurnTint, TintStrength);
            AddPoisonToCollectionInfo();
        }
        _totalPercentDamageBonusByBurned = Settled(_totalPercentDamageBonusByBurned + percentDamageBonusWhenBeBurned);
        StartRoutine(Expire(timeBurned, FinishBurned, percentDamageBonusWhenBeBurned));
    }

    public virtual void FinishBurned(float percentDamageBonusWhenBeBurned)
    {
        if (!IsAlive)
            return;
        _totalPercentDamageBonusByBurned = Settled(_totalPercentDamageBonusByBurned - percentDamageBonusWhenBeBurned);
        if (!isBurned)
            ShowRemainingTint();
    }

    public virtual void SetUpFreeze(float time) { }

    public virtual void SetUpParalyzed() { }

    /// <summary>Pushes the enemy along a shot's heading, or away from a blast.</summary>
    public virtual void SetUpKnockBack(
        float time,
        float knockBackDistance,
        IBulletInfo? bulletOfOtherInfo,
        Vector2 posOfHit
    ) { }

    public virtual void SetUpGravitated(GravityInfo gravityInfo) { }

    public void ClearAllStatusEffect()
    {
        statusRound++;
        timeFreeze = _totalPercentSlowSpeed = _totalPercentDamageBonusByBurned = 0;
        ForgetFreezeAura();
        actionFreeze?.Stop();
        stackPercentSlowSpeed.Clear();
        ClearPoison();
        knockBackTween?.Kill();
        RefreshAnimatorSpeed();
        ResetBodyColor();
    }

    /// <summary>Counts an enemy that has caught any status effect; a boss counts once.</summary>
    public virtual void AddPoisonToCollectionInfo()
    {
        if (isBossPoisoned)
            return;
        isBossPoisoned = isBoss;
        Tally.numMonstersPoisoned++;
    }

    /// <summary>A slow or a freeze has begun or ended. Whatever moves or counts time should follow <see cref="Pace"/>.</summary>
    protected virtual void OnPaceChanged() => RefreshAnimatorSpeed();

    protected void RefreshAnimatorSpeed() => myAnimator?.Speed = animatorSpeed * Pace;

    protected void ForgetFreezeAura()
    {
        if (effectFreeze is not null)
            callbackDie -= effectFreeze.ForcedToDisappear;
        effectFreeze = null;
    }

    /// <summary>Drops what rounding leaves of a total when its last part has been taken away.</summary>
    private static float Settled(float total) => total < 0.1f ? 0 : total;

    private IEnumerator Expire(float seconds, Action<float> finish, float amount)
    {
        var round = statusRound;
        yield return Wait.Seconds(seconds);
        if (round == statusRound)
            finish(amount);
    }

    /// <summary>Each slow takes its share of the speed that the others leave.</summary>
    private void CombineSlows()
    {
        _totalPercentSlowSpeed = 0;
        foreach (var percent in stackPercentSlowSpeed)
            _totalPercentSlowSpeed = Settled(totalPercentSlowSpeed + percent * slowFactor);
        OnPaceChanged();
    }

    private void ResetStatusEffects()
    {
        ClearAllStatusEffect();
        isKnockBackByBullet = isBossPoisoned = isImmuneToCold = isImmuneToPoison = false;
    }
}
