namespace Vortelin.Game;

/// <summary>
/// Headings are degrees counter-clockwise from straight up: the rotation of something that flies along its y axis.
/// </summary>
public static class Heading
{
    public static float Towards(Vector2 from, Vector2 to) => (to - from).Normalized.Angle - 90;

    public static Vector2 Ahead(float heading, float distance) => new Vector2(0, distance).Rotated(heading);

    /// <summary>The heading of one bullet of a fan that is centred on a heading and laid from left to right.</summary>
    public static float InFan(float center, float step, int index, int count) =>
        center + step * ((count - 1) / 2f - index);
}
