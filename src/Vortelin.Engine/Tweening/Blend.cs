namespace Vortelin.Engine;

/// <summary>Turns a kind of value into numbers and back, so that one tween or track serves every kind.</summary>
internal sealed record Blend<T>(Func<T, Vector4> Pack, Func<Vector4, T> Unpack)
{
    /// <summary>Not clamped, and exactly <paramref name="to"/> at 1.</summary>
    public T Between(Vector4 from, Vector4 to, float share) => Unpack(share == 1 ? to : from + (to - from) * share);
}

/// <summary>The kinds of value that can be blended.</summary>
internal static class Blend
{
    public static readonly Blend<float> Number = new(value => new(value, 0, 0, 0), packed => packed.X);
    public static readonly Blend<Vector2> Vector = new(value => new(value, 0, 0), packed => new(packed.X, packed.Y));
    public static readonly Blend<Color> Tint = new(
        value => new(value.R, value.G, value.B, value.A),
        packed => new(packed.X, packed.Y, packed.Z, packed.W)
    );
}
