namespace Vortelin.Engine;

/// <summary>A text in the field, aligned about its node. Its style's size is in art pixels, 100 to the world unit.</summary>
public sealed class WorldText : Renderer
{
    private static readonly Matrix3x2 ArtPixelsToUnits = Matrix3x2.CreateScale(1 / Sprite.PixelsPerUnit);

    private readonly TextLayout layout = new();

    public string Text
    {
        get => layout.Text;
        set => layout.Text = value;
    }

    public TextStyle Style
    {
        get => layout.Style;
        set => layout.Style = value;
    }

    public override void Draw(DrawList list) => layout.Draw(list, ArtPixelsToUnits * Node.DrawnMatrix, default, Paint);
}
