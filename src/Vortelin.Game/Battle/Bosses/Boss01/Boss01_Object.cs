/*
 * Turns animation clips into steps that a coroutine can wait for. Each gesture's routine goes
 * through Play, which notes its trigger in awaited and yields each frame until the matching
 * OnFinish method clears it through Finish. There is only one such slot, so gestures must run one
 * after another.
 */
namespace Vortelin.Game;

/// <summary>The bee boss's view: it plays the long gestures, and lets the script wait for their finish events.</summary>
public sealed class Boss01_Object : Component
{
    public required Animator myAnimator;
    public string triggerIdle = "Idle";
    public string triggerBeginShootAll = "ShootAll";
    public string triggerEndShootAll = "ShootAllEnd";
    public string triggerGatherBees = "ShootContinuous";
    public string triggerShootContinuous = "ShootContinuousHold";

    /// <summary>The trigger whose clip has not finished yet.</summary>
    private string? awaited;

    public void StartIdle() => myAnimator.SetTrigger(triggerIdle);

    public IEnumerator BeginShootAll() => Play(triggerBeginShootAll);

    public IEnumerator EndShootAll() => Play(triggerEndShootAll);

    public IEnumerator GatherBees() => Play(triggerGatherBees);

    public IEnumerator ShootContinuous() => Play(triggerShootContinuous);

    public void OnFinishBeginShootAll() => Finish(triggerBeginShootAll);

    public void OnFinishEndShootAll() => Finish(triggerEndShootAll);

    public void OnFinishGatherBees() => Finish(triggerGatherBees);

    public void OnFinishShootContinuous() => Finish(triggerShootContinuous);

    private IEnumerator Play(string trigger)
    {
        // Noted before the trigger is set, so that the finish event finds it in place.
        awaited = trigger;
        myAnimator.SetTrigger(trigger);
        while (awaited != null)
            yield return null;
    }

    private void Finish(string trigger)
    {
        // An event from another clip is ignored: while ShootAllEnd is awaited, the finish of
        // ShootAll ends nothing.
        if (awaited == trigger)
            awaited = null;
    }
}
