namespace Vortelin.Content;

/// <summary>
/// Draws scenery beside the screen in its turn, over what a canvas has drawn there before. It fades as its rectangle slides off.
/// </summary>
public sealed class Beside(SideScenery scenery) : Graphic
{
    protected override void Draw(DrawList list, Rect area, in Matrix3x2 toWorld, in Paint paint)
    {
        var view = Camera.Main.DrawnView;
        var distance = Math.Abs(Vector2.Transform(area.Center, toWorld).X - view.Center.X);
        if (distance >= view.Width)
            return;
        var opacity = list.Opacity;
        list.Opacity *= 1 - distance / view.Width;
        list.AddSides(scenery);
        list.Opacity = opacity;
    }
}
