/*
 * Evaluate finds the pair of neighbouring keys around a time and Between interpolates them,
 * straight or smooth. Smooth curves also ask SlopeAt for the slope at both keys.
 */
namespace Vortelin.Engine;

/// <summary>A value over time, through keys given in time order. It holds its end values outside them.</summary>
public sealed class Curve
{
    private readonly (float Time, float Value)[] keys;
    private readonly bool isSmooth;

    private Curve(ReadOnlySpan<(float Time, float Value)> keys, bool isSmooth)
    {
        // With one key guaranteed, Evaluate can read the first and last without checks.
        ArgumentOutOfRangeException.ThrowIfZero(keys.Length);
        this.keys = keys.ToArray();
        this.isSmooth = isSmooth;
    }

    public static Curve Constant(float value) => Linear((0, value));

    /// <summary>Straight lines from key to key.</summary>
    public static Curve Linear(params ReadOnlySpan<(float Time, float Value)> keys) => new(keys, isSmooth: false);

    /// <summary>A rounded line that is level at its ends, peaks and troughs.</summary>
    public static Curve Smooth(params ReadOnlySpan<(float Time, float Value)> keys) => new(keys, isSmooth: true);

    public float Evaluate(float time)
    {
        if (time <= keys[0].Time)
            return keys[0].Value;
        // Picks the first key later than the time, so the span in Between is above zero even when
        // keys share a time; such keys make a step.
        for (var next = 1; next < keys.Length; next++)
        {
            if (time < keys[next].Time)
                return Between(next - 1, next, time);
        }
        return keys[^1].Value;
    }

    private float Between(int first, int second, float time)
    {
        var (from, to) = (keys[first], keys[second]);
        var span = to.Time - from.Time;
        var t = (time - from.Time) / span;
        if (!isSmooth)
            return Maths.Lerp(from.Value, to.Value, t);
        // Adds the key slopes to the level-ended SmoothStep, making a cubic Hermite curve. For
        // keys (0, 0), (1, 1), (2, 4) the middle slope is 2, so time 0.5 gives 0.5 - 0.25 = 0.25.
        var bend = t * (1 - t) * span * ((1 - t) * SlopeAt(first) - t * SlopeAt(second));
        return Maths.SmoothStep(from.Value, to.Value, t) + bend;
    }

    private float SlopeAt(int index)
    {
        if (index == 0 || index == keys.Length - 1)
            return 0;
        var (before, key, after) = (keys[index - 1], keys[index], keys[index + 1]);
        // A product of zero means a flat side, which also gets slope 0.
        var isTurningPoint = (key.Value - before.Value) * (after.Value - key.Value) <= 0;
        return isTurningPoint ? 0 : (after.Value - before.Value) / (after.Time - before.Time);
    }
}
