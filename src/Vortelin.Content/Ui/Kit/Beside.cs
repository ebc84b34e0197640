namespace Vortelin.Content;

/// <summary>Draws scenery beside the screen in its turn, over what a canvas has drawn there before.</summary>
public sealed class Beside(SideScenery scenery) : Graphic
{
    protected override void Draw(DrawList list, Rect area, in Matrix3x2 toWorld, in Paint paint) =>
        list.AddSides(scenery);
}
