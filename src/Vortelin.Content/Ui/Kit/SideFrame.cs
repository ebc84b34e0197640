namespace Vortelin.Content;

/// <summary>Sets the sides of a wide window apart from the screen, which seems to lie above them.</summary>
public static class SideFrame
{
    private const float ShadowWidth = 0.9f;
    private const float LineWidth = 0.05f;

    /// <summary>Draws over the scenery of one side.</summary>
    public static void Draw(DrawList list, Rect area)
    {
        var (width, height) = (area.Width, area.Height);
        if (Sprite.Load("Ui/Sides/shade") is { } shadow)
            list.Stretched(
                shadow,
                new Rect(0, 0, Math.Min(ShadowWidth, width), height),
                Matrix3x2.Identity,
                Color.White
            );
        list.Box(new Rect(0, 0, LineWidth, height), Matrix3x2.Identity, Palette.Ink);
    }
}
