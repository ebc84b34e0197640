namespace Vortelin.Engine;

/// <summary>
/// Tweens and calls on one time line. Their own time settings give way to the sequence's, and they are killed by
/// the sequence's target, not their own.
/// </summary>
public sealed class Sequence : Tween
{
    private const float BeforeStart = -1;

    private readonly List<(float Start, Tween Tween)> entries = [];
    private float lastAppendedAt;
    private float shownTime = BeforeStart;

    internal Sequence(object? target)
        : base(target, 0) => Linear();

    internal override bool HasLostTarget
    {
        get
        {
            foreach (var (_, tween) in entries)
            {
                if (!tween.IsComplete && tween.HasLostTarget)
                    return true;
            }
            return base.HasLostTarget;
        }
    }

    /// <summary>Adds a tween after everything so far.</summary>
    public Sequence Then(Tween tween) => At(lastAppendedAt = Duration, tween);

    public Sequence Then(Action callback) => Then(After(0, callback));

    /// <summary>Adds a tween that starts together with the last one added by <see cref="Then(Tween)"/>.</summary>
    public Sequence With(Tween tween) => At(lastAppendedAt, tween);

    /// <summary>Adds a gap.</summary>
    public Sequence Rest(float seconds)
    {
        lastAppendedAt = Duration;
        Duration += seconds;
        return this;
    }

    public Sequence At(float seconds, Tween tween)
    {
        if (float.IsInfinity(tween.TotalDuration))
            throw new ArgumentException("An endless tween cannot be part of a sequence.", nameof(tween));

        tween.IsNested = true;
        var start = seconds + tween.Delay;
        entries.Insert(entries.FindLastIndex(entry => entry.Start <= start) + 1, (start, tween));
        Duration = MathF.Max(Duration, start + tween.TotalDuration);
        return this;
    }

    private protected override void Show(float progress)
    {
        var time = Maths.Clamp01(progress) * Duration;
        if (time < shownTime)
            GoBack(time);
        else
            GoForward(time);
    }

    private protected override void ShowBeforeStart() => GoBack(BeforeStart);

    private protected override void OnLoopRestart() => GoBack(BeforeStart);

    private void GoForward(float time)
    {
        shownTime = time;
        for (var i = 0; i < entries.Count && entries[i].Start <= time && !IsKilled; i++)
        {
            var (start, tween) = entries[i];
            if (tween.IsAlive)
                tween.Seek(time >= Duration ? double.MaxValue : time - start);
        }
    }

    private void GoBack(float time)
    {
        for (var i = entries.Count - 1; i >= 0; i--)
        {
            // What has already been taken back must not overwrite the earlier tweens of the same value.
            if (entries[i].Start <= shownTime)
                entries[i].Tween.Rewind(time - entries[i].Start);
        }
        shownTime = time;
    }
}
