namespace Vortelin.Game;

/// <summary>
/// A weapon that a power-up switches on for a time. One of each kind waits, hidden, through the whole battle.
/// </summary>
public abstract class WeaponTemporaryController : IWeaponXController
{
    public enum State
    {
        None = 0,
        Active = 1,
    }

    /// <summary>As a duration: until something else ends it.</summary>
    public const float NoLimit = -1;
    private const float FollowSmoothing = 0.05f;

    public State myState;
    public float countTimeSelfDestruction;
    public float timeSelfDestruction;

    private Action? onFinished;
    private Routine? actionHide;
    private Vector2 followVelocity;

    protected abstract IReadOnlyList<IGunController> Guns { get; }
    protected abstract string? ShotSound { get; }

    /// <summary>Trails a little behind the mount instead of sitting on it.</summary>
    protected virtual bool FollowsSmoothly => false;
    protected virtual float StartDelay => 0.1f;

    /// <summary>How long the weapon still shows after a stop.</summary>
    protected virtual float FadeSeconds => 0;

    private bool IsRunning => isInstalled && myState == State.Active;

    /// <summary>On a weapon that is running this only gives it its full time again.</summary>
    public void Install(
        IMountController host,
        float percentDamageFromHost,
        float timeSelfDestruction,
        Action? onFinished
    )
    {
        // One that is fading out has left its host already, and starts afresh.
        if (actionHide.IsActive)
            ResetData();
        countTimeSelfDestruction = 0;
        this.onFinished = onFinished;
        if (isInstalled)
            return;

        isInstalled = true;
        (this.host, this.percentDamageFromHost) = (host, percentDamageFromHost);
        this.timeSelfDestruction = timeSelfDestruction == NoLimit ? NoLimit : timeSelfDestruction + StartDelay;
        (Position, followVelocity) = (host.Position, Vector2.Zero);
        foreach (var gun in Guns)
        {
            gun.Install(host, 1);
            gun.SetSfxShot(ShotSound);
            TakeDamageShare(gun);
        }
        OnInstalled();
        Subscribe(host.myCallbackManager);
    }

    public void SetUpShot()
    {
        if (!isInstalled || myState == State.Active || actionHide.IsActive)
            return;
        myState = State.Active;
        foreach (var gun in Guns)
            gun.SetUpShot(StartDelay);
    }

    public void SetUpStopShot() => Stop(isNow: false);

    public void SetUpStopShotAndHideNow() => Stop(isNow: true);

    public void SetUpPauseShot()
    {
        foreach (var gun in Guns)
            gun.PauseShot();
    }

    public void SetUpResumeShot()
    {
        foreach (var gun in Guns)
            gun.ResumeShot();
    }

    public void SetUpHostGetPowerUp()
    {
        if (!IsRunning)
            return;
        foreach (var gun in Guns)
            TakeDamageShare(gun);
    }

    public void Hide(bool isNow)
    {
        OneShot.Raise(ref onFinished);
        RemoveAllCallback();
        myState = State.None;
        if (isNow || FadeSeconds == 0)
            ResetData();
        else if (!actionHide.IsActive)
        {
            OnFading();
            actionHide = After(FadeSeconds, ResetData);
        }
    }

    /// <summary>Leaves the host's events, and drops the pick-up's own way of stopping this weapon.</summary>
    public void RemoveAllCallback()
    {
        if (host.OrNull()?.myCallbackManager is not { } events)
            return;
        events.onCollectItemLevelUp -= SetUpHostGetPowerUp;
        events.onBeginSilent -= SetUpPauseShot;
        events.onFinishSilent -= SetUpResumeShot;
        events.onHideAndWaitToRevive -= SetUpStopShotAndHideNow;
        events.onDestroy -= SetUpStopShotAndHideNow;
        if (myState == State.Active)
            events.onStopUseOtherTempoGun = null;
    }

    public override void ResetData()
    {
        base.ResetData();
        StopAllRoutines();
        (myState, countTimeSelfDestruction, percentDamageFromHost, onFinished) = (State.None, 0, 0, null);
        foreach (var gun in Guns)
        {
            gun.RemoveAllBulletFromSaveList();
            gun.ResetData();
        }
    }

    /// <summary>Marks the guns' shots as super shots, and shows whatever the weapon has to show.</summary>
    protected virtual void OnInstalled() { }

    protected virtual void OnFading() { }

    protected override void OnUpdate()
    {
        if (!IsRunning || timeSelfDestruction == NoLimit)
            return;
        if ((countTimeSelfDestruction += Time.Delta) >= timeSelfDestruction)
            SetUpStopShot();
    }

    protected override void OnLateUpdate()
    {
        if (!isInstalled || host == null)
            return;
        var place = host.Node.DrawnMatrix.Translation;
        Position = FollowsSmoothly ? Vector2.SmoothDamp(Position, place, ref followVelocity, FollowSmoothing) : place;
    }

    private void Subscribe(IMountCallbackManager events)
    {
        events.onCollectItemLevelUp += SetUpHostGetPowerUp;
        events.onBeginSilent += SetUpPauseShot;
        events.onFinishSilent += SetUpResumeShot;
        events.onHideAndWaitToRevive += SetUpStopShotAndHideNow;
        events.onDestroy += SetUpStopShotAndHideNow;
    }

    private void Stop(bool isNow)
    {
        if (!IsRunning)
            return;
        foreach (var gun in Guns)
            gun.SetUpStopShot();
        Hide(isNow);
    }
}

/// <summary>A temporary weapon with one gun.</summary>
public abstract class WeaponTemporaryController<TGun> : WeaponTemporaryController
    where TGun : IGunController
{
    public required TGun gunController;

    protected override IReadOnlyList<IGunController> Guns => field ??= [gunController];
}
