namespace Vortelin.Content;

/// <summary>
/// Draws scenery beside the screen in its turn, over what a canvas has drawn there before. It fades as the page to which it
/// belongs slides off.
/// </summary>
public sealed class Beside(SideScenery scenery) : Graphic
{
    private Image? page;

    /// <summary>The sky of the place that a picture behind a page shows. Add it to that.</summary>
    public static Node Sky(Image page) =>
        new Node("Sides").Attach(new Beside(new SkyBanners(page)) { page = page }).Node.Fill();

    protected override void Draw(DrawList list, Rect area, in Matrix3x2 toWorld, in Paint paint)
    {
        var view = Camera.Main.DrawnView;
        var distance = Math.Abs(Vector2.Transform(area.Center, toWorld).X - view.Center.X) / view.Width;
        if (distance >= 1)
            return;
        var opacity = list.Opacity;
        list.Opacity *= (1 - distance) * (page?.Alpha ?? 1);
        list.AddSides(scenery);
        list.Opacity = opacity;
    }
}
