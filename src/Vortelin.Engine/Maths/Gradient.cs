/*
 * Finds the first stop later than the time and blends towards it from the stop before.
 */
namespace Vortelin.Engine;

/// <summary>A colour over time, through stops given in time order.</summary>
public sealed class Gradient(params (float Time, Color Color)[] stops)
{
    public static Gradient Between(Color from, Color to) => new((0, from), (1, to));

    public Color Evaluate(float time)
    {
        for (var next = 1; next < stops.Length; next++)
        {
            var (from, to) = (stops[next - 1], stops[next]);
            // InverseLerp clamps to 0, so times before the first stop get its colour.
            if (time < to.Time)
                return Color.Lerp(from.Color, to.Color, Maths.InverseLerp(from.Time, to.Time, time));
        }
        return stops[^1].Color;
    }
}
