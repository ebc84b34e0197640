namespace Vortelin.Engine;

/// <summary>What a repeating tween does when a loop ends.</summary>
public enum LoopMode
{
    Restart,

    /// <summary>Every second loop plays backwards.</summary>
    Yoyo,
}

/// <summary>
/// A change over time. It runs from the moment it is made, reads its start value when it first moves, outlives the
/// routine that made it, and ends quietly when its target is destroyed. A handle stays safe to use after the end.
/// </summary>
public abstract partial class Tween
{
    /// <summary>The loop count of a tween that never ends.</summary>
    public const int Forever = -1;

    private double elapsed;
    private float delayLeft;
    private int currentLoop;
    private bool hasBegun;

    private protected Tween(object? target, float duration)
    {
        Target = target;
        Duration = MathF.Max(duration, 0);
        TweenSystem.Add(this);
    }

    /// <summary>What <see cref="KillAll"/> finds the tween by, and whose destruction ends it.</summary>
    public object? Target { get; private set; }

    /// <summary>The seconds of one loop.</summary>
    public float Duration { get; private protected set; }

    /// <summary>This tween's own pace; 0 holds it.</summary>
    public float TimeScale { get; set; } = 1;

    /// <summary>Neither complete nor killed.</summary>
    public bool IsAlive => !IsComplete && !IsKilled && !HasLostTarget;

    public bool IsPlaying => IsAlive && !IsPaused;

    public bool IsPaused { get; private set; }

    /// <summary>It reached its end, as opposed to being killed.</summary>
    public bool IsComplete { get; private set; }

    internal bool IsKilled { get; private set; }

    /// <summary>A sequence plays it, not the system.</summary>
    internal bool IsNested { get; set; }

    internal float TotalDuration =>
        Duration == 0 ? 0
        : loops == Forever ? float.PositiveInfinity
        : Duration * loops;

    internal virtual bool HasLostTarget => Target is EngineObject { IsDestroyed: true };

    public void Pause() => IsPaused = true;

    public void Resume() => IsPaused = false;

    /// <summary>Ends the tween where it stands, without its completion callback.</summary>
    public void Kill()
    {
        if (IsAlive)
            IsKilled = true;
    }

    /// <summary>Jumps to the end and completes. An endless tween has no end, and is killed instead.</summary>
    public void Complete()
    {
        if (!IsAlive)
            return;
        if (float.IsInfinity(TotalDuration))
            Kill();
        else
            Seek(double.MaxValue);
    }

    /// <summary>For <c>yield return</c>: waits until the tween has completed or been killed.</summary>
    public Wait WaitForEnd() => Wait.Until(() => !IsAlive);

    internal void Advance(float delta)
    {
        delta *= TimeScale;
        if (delayLeft > 0)
        {
            delayLeft -= delta;
            if (delayLeft > Time.Tolerance)
                return;
            (delta, delayLeft) = (MathF.Max(-delayLeft, 0), 0);
        }
        Seek(elapsed + delta);
    }

    /// <summary>Plays forward to a time, with every callback on the way.</summary>
    internal void Seek(double time)
    {
        if (!hasBegun)
        {
            hasBegun = true;
            Begin();
            started?.Invoke();
        }

        elapsed = Math.Min(time, TotalDuration);
        var isAtEnd = elapsed >= TotalDuration - Time.Tolerance;
        var loop = LoopAt(elapsed + Time.Tolerance);
        while (currentLoop < loop && IsAlive)
            FinishLoop();
        if (!IsAlive)
            return;

        ShowLoop(isAtEnd ? 1 : ShareOfLoop());

        if (isAtEnd && IsAlive)
        {
            IsComplete = true;
            looped?.Invoke();
            completed?.Invoke();
        }
    }

    /// <summary>Goes back to a time without callbacks. Below zero is before the start.</summary>
    internal void Rewind(double time)
    {
        if (!hasBegun || HasLostTarget || time >= TotalDuration)
            return;
        IsComplete = false;
        elapsed = Math.Max(time, 0);
        currentLoop = LoopAt(elapsed);
        if (time < 0)
            ShowBeforeStart();
        else
            ShowLoop(ShareOfLoop());
    }

    /// <summary>Reads the start values.</summary>
    private protected virtual void Begin() { }

    /// <summary>Shows an eased share of the way.</summary>
    private protected abstract void Show(float progress);

    private protected virtual void ShowBeforeStart() => Show(Shape(0));

    /// <summary>A restarting loop is about to jump back to the beginning.</summary>
    private protected virtual void OnLoopRestart() { }

    private int LoopAt(double time)
    {
        if (Duration == 0)
            return 0;
        var loop = (int)(time / Duration);
        return loops == Forever ? loop : Math.Min(loop, loops - 1);
    }

    private float ShareOfLoop() => Duration == 0 ? 1 : (float)Math.Clamp(elapsed / Duration - currentLoop, 0, 1);

    private void FinishLoop()
    {
        ShowLoop(1);
        currentLoop++;
        looped?.Invoke();
        if (loopMode != LoopMode.Yoyo && IsAlive)
            OnLoopRestart();
    }

    private void ShowLoop(float share) =>
        Show(Shape(loopMode == LoopMode.Yoyo && currentLoop % 2 == 1 ? 1 - share : share));

    private float Shape(float share) => curve?.Evaluate(share) ?? ease.Evaluate(share);
}
