namespace Vortelin.Engine;

/// <summary>A tween of one value towards an end value. Its own settings go first in a chain.</summary>
public sealed class ValueTween<T> : Tween
{
    private readonly Func<T> get;
    private readonly Action<T> set;
    private readonly Blend<T> blend;
    private Vector4 start;
    private Vector4 end;
    private bool hasStart;
    private bool isRelative;
    private float? speed;

    internal ValueTween(object? target, Func<T> get, Action<T> set, T to, float duration, Blend<T> blend)
        : base(target, duration)
    {
        (this.get, this.set, this.blend) = (get, set, blend);
        end = blend.Pack(to);
    }

    /// <summary>The value is an angle that turns the shorter way to its end.</summary>
    internal bool TurnsShortWay { get; set; }

    /// <summary>Starts from this value, which is applied at once.</summary>
    public ValueTween<T> From(T value)
    {
        (start, hasStart) = (blend.Pack(value), true);
        set(value);
        return this;
    }

    /// <summary>Takes the end value as an amount to add to the start.</summary>
    public ValueTween<T> Relative()
    {
        isRelative = true;
        return this;
    }

    /// <summary>Takes the duration as a speed in units a second. At speed 0 the tween never arrives.</summary>
    public ValueTween<T> SpeedBased()
    {
        speed = Duration;
        return this;
    }

    /// <inheritdoc cref="Tween.For"/>
    public new ValueTween<T> For(object target)
    {
        base.For(target);
        return this;
    }

    private protected override void Begin()
    {
        if (!hasStart)
            start = blend.Pack(get());
        if (isRelative)
            end += start;
        else if (TurnsShortWay)
            end.X = start.X + Maths.DeltaAngle(start.X, end.X);
        if (speed is { } unitsPerSecond)
            Duration = start == end ? 0 : Vector4.Distance(start, end) / unitsPerSecond;
    }

    private protected override void Show(float progress) => set(blend.Between(start, end, progress));
}
