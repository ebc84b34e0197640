namespace Vortelin.Engine;

/// <summary>A direction on the screen. The value indexes a <see cref="Vector2"/>.</summary>
public enum Axis
{
    Horizontal,
    Vertical,
}
