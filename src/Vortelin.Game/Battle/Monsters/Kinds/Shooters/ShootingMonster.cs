namespace Vortelin.Game;

/// <summary>
/// A monster that, once its timeline says so, starts a shot animation, pauses, and repeats. An event of the animation
/// fires the gun.
/// </summary>
public abstract class ShootingMonster : TimelineMonster
{
    /// <summary>The pause between shots before the level and slows have changed it.</summary>
    public float baseTimeDelayToShot = 2;

    private Routine? actionShot;

    public bool canShot => IsAlive && !isFreeze;

    public virtual float timeDelayToShot => AtPace(baseTimeDelayToShot);

    /// <summary>The cycle's clock: null for frames.</summary>
    protected virtual Wait? Step => null;

    public void StartShot()
    {
        if (!actionShot.IsActive)
            actionShot = StartRoutine(DoActionShot());
    }

    public override void Retreat()
    {
        base.Retreat();
        actionShot?.Stop();
    }

    public override void SetUpDie()
    {
        actionShot?.Stop();
        base.SetUpDie();
    }

    protected virtual IEnumerator DoActionShot()
    {
        for (var count = 0; ; count++)
            yield return ShootAndPause(count);
    }

    /// <param name="count">The shots of this cycle so far.</param>
    protected virtual void BeginShot(int count) => Trigger(AnimatorConstants.Shot);

    protected IEnumerator ShootAndPause(int count)
    {
        yield return WaitUntilCanShoot();
        BeginShot(count);
        yield return DoActionWaitToNextShot(() => timeDelayToShot);
    }

    protected IEnumerator WaitUntilCanShoot()
    {
        while (!canShot)
            yield return Step;
    }

    /// <summary>A freeze holds the pause. Its length is read at every step, so that a slow acts at once.</summary>
    protected IEnumerator DoActionWaitToNextShot(Func<float> length)
    {
        var waited = 0f;
        do
        {
            yield return Step;
            waited += canShot ? Time.Delta : 0;
        } while (waited < length() - Time.Tolerance);
    }

    /// <summary>A designed pause, as the level and the slows make it.</summary>
    protected float AtPace(float seconds) => seconds / attackSpeedMulplierThisLevel / slowFactor;
}
