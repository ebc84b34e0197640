namespace Vortelin.Game;

/// <summary>The steering that homing bullets and missiles share.</summary>
internal static class Steering
{
    /// <summary>Turns a direction for one physics step towards a point, and keeps its length.</summary>
    public static Vector2 Turn(Vector2 direction, Vector2 from, Vector2 to, float radiansPerSecond)
    {
        if ((to - from).Normalized == Vector2.Zero)
            return direction;
        var limit = radiansPerSecond * Maths.RadiansToDegrees * Time.FixedDelta;
        return direction.Rotated(Maths.Clamp(Vector2.SignedAngle(direction, to - from), -limit, limit));
    }
}
