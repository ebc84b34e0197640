/*
 * Translates the mount's events into orders for the extra gun: shooting starts it after a delay,
 * silence pauses and resumes it, and hiding before a revival stops it.
 */
namespace Vortelin.Game;

/// <summary>A passive skill that adds a gun beside the mount's own.</summary>
public abstract class GunSkillController<TLevel> : PassiveSkillController<TLevel>
    where TLevel : class, new()
{
    private const float StartDelay = 1;

    public required IGunController gun;

    private Routine? pendingStart;

    public override void SetUpShot()
    {
        // The mount's shot event can come again during the delay; a start still pending is not
        // doubled.
        if (isInstalled && !pendingStart.IsActive)
            pendingStart = gun.SetUpShot(StartDelay);
    }

    public void SetUpStopShot()
    {
        // Cancelled first, or a delayed start could set the gun shooting again after the stop.
        pendingStart?.Stop();
        gun.SetUpStopShot();
    }

    public void SetUpPauseShot() => gun.PauseShot();

    public void SetUpResumeShot() => gun.ResumeShot();

    protected override void Subscribe(IMountCallbackManager mountEvents)
    {
        mountEvents.onBeginSilent += SetUpPauseShot;
        mountEvents.onFinishSilent += SetUpResumeShot;
        mountEvents.onHideAndWaitToRevive += SetUpStopShot;
    }
}
