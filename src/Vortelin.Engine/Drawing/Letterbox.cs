namespace Vortelin.Engine;

/// <summary>Where the portrait screen lies in a window of any shape.</summary>
public readonly record struct Letterbox(int WindowWidth, int WindowHeight)
{
    /// <summary>The width over the height from which on something shows beside the screen. Less would be a sliver.</summary>
    private const float LeastAspectWithSides = 0.65f;

    public bool HasSides => WindowWidth > WindowHeight * LeastAspectWithSides;

    public PixelBox Area
    {
        get
        {
            var width = Math.Clamp(Maths.RoundToInt(WindowHeight * Screen.Aspect), 1, Math.Max(WindowWidth, 1));
            var height =
                width < WindowWidth ? WindowHeight : Math.Min(Maths.RoundToInt(width / Screen.Aspect), WindowHeight);
            var (left, top) = ((WindowWidth - width) / 2, (WindowHeight - height) / 2);
            return new PixelBox(left, top, left + width, top + Math.Max(height, 1));
        }
    }

    /// <summary>The part of the window that is drawn: the screen, and its sides if it has any.</summary>
    public PixelBox Picture => HasSides ? new PixelBox(0, 0, WindowWidth, WindowHeight) : Area;

    /// <summary>The point of the <see cref="Screen"/> under a pixel. Beside the screen it goes on, so that drags do too.</summary>
    public Vector2 ToScreen(int x, int y)
    {
        var area = Area;
        return new Vector2((x + 0.5f - area.Left) / area.Width, (area.Bottom - y - 0.5f) / area.Height) * Screen.Size;
    }
}
