namespace Vortelin.Tests;

/// <summary>Draws a sprite with any paint, also with what otherwise only the interface asks for.</summary>
public sealed class Painted(Sprite sprite, Paint paint) : Renderer
{
    /// <summary>Lays a colour behind everything, and returns it.</summary>
    public static Painted Ground(Color color)
    {
        var node = Node.Create("Ground");
        node.Scale = 2 * Camera.Main.ViewSize / Sprite.White.WorldSize;
        return node.Attach(new Painted(Sprite.White, color) { SortingLayer = SortingLayer.Background });
    }

    public override void Draw(DrawList list) =>
        list.Sprite(sprite, Matrix3x2.CreateScale(1 / Sprite.PixelsPerUnit) * Node.DrawnMatrix, paint);
}
