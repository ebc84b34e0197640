namespace Vortelin.Engine;

/// <summary>Shows a sprite in the world, 100 art pixels to the unit.</summary>
public sealed class SpriteRenderer : Renderer
{
    private const float UnitsPerPixel = 1 / Sprite.PixelsPerUnit;

    public SpriteRenderer() { }

    public SpriteRenderer(string path, SortingLayer layer = SortingLayer.Default, int order = 0) =>
        (Sprite, SortingLayer, SortingOrder) = (Sprite.Load(path), layer, order);

    public Sprite? Sprite { get; set; }

    public bool FlipX { get; set; }

    /// <summary>In the node's units; null for the sprite's own. The sprite is stretched or nine-sliced to it.</summary>
    public Vector2? Size { get; set; }

    /// <summary>The share that shows, from 0 to 1, as of a progress bar.</summary>
    public float Progress { get; set; } = 1;

    public FillMethod FillMethod { get; set; }

    /// <summary>The upright rectangle round the picture, in the world.</summary>
    public Rect Bounds =>
        Sprite is null ? Rect.FromCenter(Position, Vector2.Zero) : Area(Sprite).Transformed(FromArt(Node.WorldMatrix));

    public override void Draw(DrawList list)
    {
        if (Sprite is not { } sprite)
            return;

        var toWorld = FromArt(Node.DrawnMatrix);
        if (Size is not null || Progress < 1)
            list.Filled(sprite, Area(sprite), toWorld, Paint, FillMethod, Progress);
        else
            list.Sprite(sprite, toWorld, Paint);
    }

    /// <summary>In art pixels about the pivot.</summary>
    private Rect Area(Sprite sprite)
    {
        if (Size * Sprite.PixelsPerUnit is not { } size)
            return sprite.Bounds;
        return Rect.FromCorners(-sprite.Pivot * size, (Vector2.One - sprite.Pivot) * size);
    }

    private Matrix3x2 FromArt(in Matrix3x2 node)
    {
        var (x, y) = (FlipX ? -UnitsPerPixel : UnitsPerPixel, UnitsPerPixel);
        return new Matrix3x2(node.M11 * x, node.M12 * x, node.M21 * y, node.M22 * y, node.M31, node.M32);
    }
}
