namespace Vortelin.Content;

/// <summary>Sets the sides of a wide window apart from the field again, where fog has covered both.</summary>
public sealed class FoggedFrame : Renderer
{
    private readonly SideFrame frame = new();

    public required SpriteRenderer Fog { get; init; }

    public override void Draw(DrawList list)
    {
        var opacity = list.Opacity;
        list.Opacity *= Fog.Alpha;
        list.AddSides(frame);
        list.Opacity = opacity;
    }
}
