namespace Vortelin.Engine;

/// <summary>
/// What a routine can yield, besides null (the next frame), another routine's enumerator (run in place)
/// and a <see cref="Routine"/> (wait for its end). These waits keep no state, so they can be shared.
/// </summary>
public abstract class Wait
{
    private const int MostCachedDurations = 1024;

    private static readonly Dictionary<float, Wait> CachedDurations = [];

    private protected Wait() { }

    /// <summary>Resumes after the next physics step and its contacts. None comes while time is stopped.</summary>
    public static Wait PhysicsStep { get; } = new ForPhase(RoutinePhase.PhysicsStep);

    /// <summary>Resumes after this frame's late updates.</summary>
    public static Wait EndOfFrame { get; } = new ForPhase(RoutinePhase.EndOfFrame);

    /// <summary>Scaled time; always at least one frame.</summary>
    public static Wait Seconds(float seconds)
    {
        if (CachedDurations.TryGetValue(seconds, out var wait))
            return wait;
        if (CachedDurations.Count == MostCachedDurations)
            CachedDurations.Clear();
        return CachedDurations[seconds] = new ForTime(seconds, isRealTime: false);
    }

    /// <summary>Time that passes whatever the time scale.</summary>
    public static Wait RealSeconds(float seconds) => new ForTime(seconds, isRealTime: true);

    /// <summary>Costs no frame when the condition already holds.</summary>
    public static Wait Until(Func<bool> condition) => new ForCondition(condition, waitsWhile: false);

    public static Wait While(Func<bool> condition) => new ForCondition(condition, waitsWhile: true);

    internal sealed class ForPhase(RoutinePhase phase) : Wait
    {
        public RoutinePhase Phase => phase;

        public override string ToString() => phase.ToString();
    }

    internal sealed class ForTime(float seconds, bool isRealTime) : Wait
    {
        public float Duration => seconds;

        public double Now => isRealTime ? Time.RealNow : Time.Now;

        public override string ToString() => $"{seconds} s";
    }

    private sealed class ForCondition(Func<bool> condition, bool waitsWhile) : WaitCondition
    {
        public override bool KeepWaiting => condition() == waitsWhile;

        public override string ToString() => $"a condition ({condition.Method.Name})";
    }
}

/// <summary>A wait of one's own: asked once when it is yielded, and then once a frame.</summary>
public abstract class WaitCondition : Wait
{
    public abstract bool KeepWaiting { get; }
}
