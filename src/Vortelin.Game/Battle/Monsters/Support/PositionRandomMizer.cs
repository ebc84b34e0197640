namespace Vortelin.Game;

/// <summary>Puts its node somewhere else each time that it is switched on.</summary>
public sealed class PositionRandomMizer : Component
{
    public bool randomX;
    public bool randomY;

    /// <summary>X is the least value and Y the greatest.</summary>
    public Vector2 xRange;
    public Vector2 yRange;

    internal static float Scatter(float value, bool isRandom, Vector2 range) =>
        isRandom ? Rng.Range(range.X, range.Y) : value;

    protected override void OnEnable() =>
        Position = new(Scatter(Position.X, randomX, xRange), Scatter(Position.Y, randomY, yRange));
}
