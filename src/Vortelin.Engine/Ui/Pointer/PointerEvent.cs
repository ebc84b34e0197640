namespace Vortelin.Engine;

/// <summary>The pointer at one moment of a press. Positions are on the <see cref="Screen"/>.</summary>
/// <param name="Position">Where it is now.</param>
/// <param name="PressPosition">Where it went down.</param>
/// <param name="Delta">How far it moved in this frame.</param>
/// <param name="Hit">The topmost node that caught the press, if any did.</param>
public readonly record struct PointerEvent(Vector2 Position, Vector2 PressPosition, Vector2 Delta, Node? Hit)
{
    /// <summary>The whole way since the press.</summary>
    public Vector2 Travel => Position - PressPosition;

    public Axis MainDirection => Math.Abs(Travel.X) > Math.Abs(Travel.Y) ? Axis.Horizontal : Axis.Vertical;
}
