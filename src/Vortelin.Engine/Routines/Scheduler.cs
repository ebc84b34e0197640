namespace Vortelin.Engine;

/// <summary>Resumes all routines in the order of their start, and hosts those that belong to no object.</summary>
public static class Scheduler
{
    private static readonly List<Routine> Routines = [];

    /// <summary>Every routine that has not ended, for diagnostics.</summary>
    public static IEnumerable<Routine> Running => Routines.Where(routine => routine.IsRunning);

    internal static int FrameEnds { get; private set; }

    /// <summary>
    /// Runs a routine up to its first wait, and from then on until it ends, is stopped, or the scene changes.
    /// Unlike a component's routine it survives the deactivation of whoever started it.
    /// </summary>
    /// <param name="routine">What to run.</param>
    /// <param name="tag">A name under which several routines can be stopped, paused and resumed together.</param>
    /// <param name="phase">When it is resumed after yielding null, a time or a condition.</param>
    public static Routine Run(IEnumerator routine, string? tag = null, RoutinePhase phase = RoutinePhase.Frame) =>
        Launch(new Routine(routine, owner: null, tag, phase));

    public static void Stop(string tag) => ForEachTagged(tag, routine => routine.Stop());

    public static void Pause(string tag) => ForEachTagged(tag, routine => routine.Pause());

    public static void Resume(string tag) => ForEachTagged(tag, routine => routine.Resume());

    /// <summary>A routine that waits and then calls back.</summary>
    public static IEnumerator Delay(Wait? wait, Action action)
    {
        yield return wait;
        action();
    }

    internal static Routine RunOn(Component owner, IEnumerator body)
    {
        var routine = new Routine(body, owner, tag: null, RoutinePhase.Frame);
        if (!owner.CanRunRoutines)
        {
            routine.Stop();
            return routine;
        }
        owner.Adopt(routine);
        return Launch(routine);
    }

    internal static void Advance(RoutinePhase phase)
    {
        if (phase == RoutinePhase.EndOfFrame)
        {
            FrameEnds++;
            Routines.RemoveAll(static routine => !routine.IsRunning);
        }
        for (var i = 0; i < Routines.Count; i++)
            Routines[i].AdvanceIfDue(phase);
    }

    internal static void StopShared()
    {
        for (var i = 0; i < Routines.Count; i++)
        {
            if (Routines[i].Owner is null)
                Routines[i].Stop();
        }
    }

    private static Routine Launch(Routine routine)
    {
        Routines.Add(routine);
        routine.Advance();
        return routine;
    }

    private static void ForEachTagged(string tag, Action<Routine> action)
    {
        for (int i = 0, count = Routines.Count; i < count; i++)
        {
            if (Routines[i].Tag == tag)
                action(Routines[i]);
        }
    }
}
