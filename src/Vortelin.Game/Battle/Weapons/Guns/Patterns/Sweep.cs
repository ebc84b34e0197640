namespace Vortelin.Game;

/// <summary>The heading of a gun that steps through an arc, and then starts over or turns back.</summary>
internal struct Sweep(float start, float arc, int steps, GunSpiralController.StyteRotate direction)
{
    private readonly float first = start;
    private float step = Sign(direction) * arc / Math.Max(steps - 1, 1);

    public float Heading { get; private set; } = start;

    public static float Sign(GunSpiralController.StyteRotate direction) =>
        direction == GunSpiralController.StyteRotate.clockwise ? -1 : 1;

    public void Advance() => Heading += step;

    /// <summary>Call after the last step. Turning back begins with the heading that was last fired at.</summary>
    public void Finish(bool turnsBack)
    {
        Heading = turnsBack ? Heading - step : first;
        if (turnsBack)
            step = -step;
    }
}
