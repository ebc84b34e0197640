/*
 * Turns each long gesture into a coroutine the boss can yield on. Play starts a gesture under its
 * trigger name, and the matching OnFinish method passes that same name to Finish. The names are
 * fields, so both ends of a pair must read the same one or the wait wouldn't match its event.
 */
namespace Vortelin.Game;

/// <summary>The bee boss's view: it plays the long gestures, and lets the script wait for their finish events.</summary>
public sealed class Boss01_Object : BossView
{
    public string triggerIdle = "Idle";
    public string triggerBeginShootAll = "ShootAll";
    public string triggerEndShootAll = "ShootAllEnd";
    public string triggerGatherBees = "ShootContinuous";
    public string triggerShootContinuous = "ShootContinuousHold";

    public void StartIdle() => animator.SetTrigger(triggerIdle);

    public IEnumerator BeginShootAll() => Play(triggerBeginShootAll);

    public IEnumerator EndShootAll() => Play(triggerEndShootAll);

    public IEnumerator GatherBees() => Play(triggerGatherBees);

    public IEnumerator ShootContinuous() => Play(triggerShootContinuous);

    public void OnFinishBeginShootAll() => Finish(triggerBeginShootAll);

    public void OnFinishEndShootAll() => Finish(triggerEndShootAll);

    public void OnFinishGatherBees() => Finish(triggerGatherBees);

    public void OnFinishShootContinuous() => Finish(triggerShootContinuous);
}
