namespace Vortelin.Engine;

public abstract partial class Tween
{
    private Ease ease;
    private Curve? curve;
    private int loops = 1;
    private LoopMode loopMode;
    private Action? started;
    private Action? looped;
    private Action? completed;

    internal float Delay { get; private set; }

    internal bool UsesRealTime { get; private set; }

    public Tween Eased(Ease easing)
    {
        (ease, curve) = (easing, null);
        return this;
    }

    /// <summary>Eases by a curve over 0 to 1.</summary>
    public Tween Eased(Curve easing)
    {
        curve = easing;
        return this;
    }

    public Tween Linear() => Eased(Ease.Linear);

    /// <summary>Plays this many times in all, or <see cref="Forever"/>. Each way of a yoyo counts as one.</summary>
    public Tween Looped(int count = Forever, LoopMode mode = LoopMode.Restart)
    {
        (loops, loopMode) = (count < 0 ? Forever : Math.Max(count, 1), mode);
        return this;
    }

    public Tween Yoyo(int count = Forever) => Looped(count, LoopMode.Yoyo);

    public Tween Delayed(float seconds)
    {
        Delay = delayLeft = seconds;
        return this;
    }

    /// <summary>Ignores the game's time scale.</summary>
    public Tween InRealTime(bool isRealTime = true)
    {
        UsesRealTime = isRealTime;
        return this;
    }

    /// <summary>Sets <see cref="Target"/>.</summary>
    public Tween For(object target)
    {
        Target = target;
        return this;
    }

    /// <summary>Runs when the delay is over.</summary>
    public Tween OnStart(Action? callback) => With(ref started, callback);

    /// <summary>Runs at the end of every loop, the last one included.</summary>
    public Tween OnLoop(Action? callback) => With(ref looped, callback);

    public Tween OnComplete(Action? callback) => With(ref completed, callback);

    private Tween With(ref Action? callbacks, Action? added)
    {
        callbacks += added;
        return this;
    }
}
