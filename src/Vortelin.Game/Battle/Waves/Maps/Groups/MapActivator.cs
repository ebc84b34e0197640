namespace Vortelin.Game;

/// <summary>A point of a map that must come on screen before a scripted group starts.</summary>
public sealed class MapActivator : Component
{
    private const float Margin = 0.5f;

    public bool IsVisible => IsInView(Position, 1 / Screen.Aspect);

    /// <summary>Whether a point is in or just outside a box around the camera that is as wide as the camera's size.</summary>
    public static bool IsInView(Vector2 point, float heightPerWidth)
    {
        var offset = Vector2.Abs(point - CameraController.CameraPosition);
        var halfWidth = Camera.Main.Size / 2;
        return offset.X <= halfWidth + Margin && offset.Y <= halfWidth * heightPerWidth + Margin;
    }
}
