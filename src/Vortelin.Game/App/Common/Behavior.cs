namespace Vortelin.Game;

/// <summary>A reusable handle on a routine. Yield it to wait for its end; stopping it also stops what it waits on.</summary>
public class Behavior : WaitCondition
{
    public enum BehaviorState
    {
        NotStarted = 0,
        Initialized = 1,
        Running = 2,
        Paused = 3,
        Stopped = 4,
    }

    private BehaviorState requestedState;
    private IEnumerator? rawRoutine;
    private Routine? routine;

    public Behavior() { }

    public Behavior(IEnumerator newRoutine) => Run(newRoutine);

    public Behavior(Component newStarter, IEnumerator newRoutine) => Run(newStarter, newRoutine);

    /// <summary>A routine counts as stopped however it ended, also with its node's deactivation.</summary>
    public BehaviorState state
    {
        get => routine is { IsRunning: false } ? BehaviorState.Stopped : requestedState;
        protected set => requestedState = value;
    }

    public bool isActive => !isInactive;

    public bool isInitialized => state != BehaviorState.NotStarted;

    public bool isInactive => state is BehaviorState.NotStarted or BehaviorState.Stopped;

    public bool isFinished => state == BehaviorState.Stopped;

    public override bool KeepWaiting => isActive;

    /// <summary>Takes a routine without starting it.</summary>
    public Behavior Run(IEnumerator newRoutine)
    {
        state = BehaviorState.Initialized;
        rawRoutine = newRoutine;
        routine = null;
        return this;
    }

    public Behavior Run(Component newStarter, IEnumerator newRoutine) => Run(newRoutine).StartRoutine(newStarter);

    /// <summary>Switches the starter's node on and starts the routine on it, if one is waiting to start.</summary>
    public virtual Behavior StartRoutine(Component newStarter)
    {
        if (state != BehaviorState.Initialized || rawRoutine is not { } body)
            return this;
        state = BehaviorState.Running;
        newStarter.Node.SetActive(true);
        var started = newStarter.StartRoutine(body);

        // The routine has run up to its first wait by now, and may have stopped or reused this handle.
        if (!isActive)
            started.Stop();
        else if (rawRoutine == body)
            routine = started;
        return this;
    }

    public virtual void Stop()
    {
        state = BehaviorState.Stopped;
        var awaited = routine?.Awaiting;
        routine?.Stop();
        (awaited as Behavior)?.Stop();
        (awaited as Routine)?.Stop();
    }

    public virtual void ResetData()
    {
        Stop();
        state = BehaviorState.NotStarted;
        rawRoutine = null;
        routine = null;
    }
}
