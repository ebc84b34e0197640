namespace Vortelin.Content;

/// <summary>Sets the sides of a wide window apart from the screen, which seems to lie above them.</summary>
public sealed class SideFrame : SideScenery
{
    private const float ShadowWidth = 0.9f;
    private const float LineWidth = 0.05f;

    private static readonly Color Veil = Color.Black.SetAlpha(0.33f);

    /// <summary>Also darkens them, so that they are quieter than what goes on in between.</summary>
    public override void Draw(DrawList list, Rect area, int side)
    {
        list.Box(area, Matrix3x2.Identity, Veil);
        DrawEdge(list, area);
    }

    public static void DrawEdge(DrawList list, Rect area)
    {
        var shadow = area with { Width = Math.Min(ShadowWidth, area.Width) };
        if (Sprite.Load("Ui/Sides/shade") is { } shade)
            list.Stretched(shade, shadow, Matrix3x2.Identity, Color.White);
        list.Box(area with { Width = LineWidth }, Matrix3x2.Identity, Palette.Ink);
    }
}
