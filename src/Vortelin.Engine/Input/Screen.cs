namespace Vortelin.Engine;

/// <summary>
/// The logical screen, whatever the window's size: portrait, 9 by 16, measured in canvas units
/// from the bottom left corner with y up.
/// </summary>
public static class Screen
{
    public const float Width = 768;
    public const float Aspect = 9f / 16;
    public const float Height = Width / Aspect;

    public static Vector2 Size => new(Width, Height);
}
