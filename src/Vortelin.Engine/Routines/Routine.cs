namespace Vortelin.Engine;

/// <summary>
/// The handle of a started routine. Yield it to wait for its end; that costs a frame if it is already over.
/// However a routine ends, its <c>finally</c> blocks run.
/// </summary>
public sealed class Routine
{
    /// <summary>A routine that yields this many things without one real wait is taken to be in an endless loop.</summary>
    private const int MostYieldsInOneGo = 100_000;

    private readonly RoutinePhase homePhase;
    private IEnumerator current;
    private Stack<IEnumerator>? callers;
    private List<Routine>? waiters;
    private RoutinePhase duePhase;
    private int yieldedInPass;
    private double dueTime;
    private double pausedAt;
    private bool isExecuting;

    internal Routine(IEnumerator body, Component? owner, string? tag, RoutinePhase phase)
    {
        current = body;
        homePhase = phase;
        Owner = owner;
        Tag = tag;
    }

    /// <summary>The component that it runs on; null on the shared scheduler.</summary>
    public Component? Owner { get; }

    public string? Tag { get; }

    public bool IsRunning { get; private set; } = true;

    public bool IsPaused { get; private set; }

    /// <summary>What the innermost nested routine last yielded.</summary>
    public object? Awaiting { get; private set; }

    /// <summary>Ends it and the routines nested in it. Those that wait for it go on at their next turn.</summary>
    public void Stop()
    {
        if (!IsRunning)
            return;
        IsRunning = false;
        Owner?.Release(this);
        if (!isExecuting)
            Unwind();
    }

    /// <summary>Holds it, and the timed wait that it is in.</summary>
    public void Pause()
    {
        if (IsPaused)
            return;
        IsPaused = true;
        pausedAt = (Awaiting as Wait.ForTime)?.Now ?? Time.Now;
    }

    public void Resume()
    {
        if (IsPaused && Awaiting is Wait.ForTime time)
            dueTime += time.Now - pausedAt;
        IsPaused = false;
    }

    public override string ToString()
    {
        string awaited = Awaiting is Routine other ? NameOf(other.current) : Awaiting?.ToString() ?? "the next frame";
        return $"{NameOf(current)} ({Owner?.Node.Path ?? Tag ?? "shared"}) waits for {awaited}";
    }

    internal void AdvanceIfDue(RoutinePhase phase)
    {
        if (duePhase != phase || IsPaused || !IsRunning || yieldedInPass == PassOf(phase))
            return;
        if (Awaiting is Wait.ForTime time && time.Now < dueTime)
            return;
        if (Awaiting is Routine { IsRunning: true })
            return;
        Advance();
    }

    internal void Advance()
    {
        var isFinished = true;
        isExecuting = true;
        try
        {
            isFinished = Awaiting is not WaitCondition { KeepWaiting: true } && RunToNextWait();
        }
        catch (Exception exception)
        {
            Log.Exception(exception, NameOf(current));
        }
        isExecuting = false;

        if (!IsRunning)
            Unwind();
        else if (isFinished)
            Finish();
    }

    /// <returns>True when there is nothing left to run.</returns>
    private bool RunToNextWait()
    {
        for (var yields = 0; yields < MostYieldsInOneGo; yields++)
        {
            if (!IsRunning)
                return true;
            if (!current.MoveNext())
            {
                if (callers is not { Count: > 0 })
                    return true;
                current = callers.Pop();
            }
            else if (current.Current is IEnumerator nested)
            {
                (callers ??= new()).Push(current);
                current = nested;
            }
            else if (current.Current is not WaitCondition { KeepWaiting: false })
            {
                BeginWaiting(current.Current);
                return false;
            }
        }
        throw new InvalidOperationException("The routine loops without ever waiting.");
    }

    private void BeginWaiting(object? awaited)
    {
        Awaiting = awaited;
        duePhase = awaited is Wait.ForPhase wait ? wait.Phase : homePhase;
        yieldedInPass = PassOf(duePhase);

        if (awaited is Wait.ForTime time)
            dueTime = time.Now + time.Duration - Time.Tolerance;
        else if (awaited is Routine { IsRunning: true } other)
            (other.waiters ??= []).Add(this);
    }

    private void Finish()
    {
        Stop();
        if (waiters is null)
            return;
        foreach (var waiter in waiters)
        {
            if (waiter is { IsRunning: true, IsPaused: false, isExecuting: false } && waiter.Awaiting == this)
                waiter.Advance();
        }
        waiters = null;
    }

    private void Unwind()
    {
        Awaiting = null;
        Dispose(current);
        while (callers is { Count: > 0 })
            Dispose(callers.Pop());
    }

    private static void Dispose(IEnumerator body)
    {
        try
        {
            (body as IDisposable)?.Dispose();
        }
        catch (Exception exception)
        {
            Log.Exception(exception, NameOf(body));
        }
    }

    private static int PassOf(RoutinePhase phase) =>
        phase switch
        {
            RoutinePhase.Frame => Time.FrameCount,
            RoutinePhase.PhysicsStep => Time.StepCount,
            _ => Scheduler.FrameEnds,
        };

    /// <summary>The compiler names an iterator's class "&lt;Method&gt;d__3".</summary>
    private static string NameOf(IEnumerator body)
    {
        var type = body.GetType();
        return $"{type.DeclaringType?.Name}.{type.Name.TrimStart('<').Split('>')[0]}";
    }
}
