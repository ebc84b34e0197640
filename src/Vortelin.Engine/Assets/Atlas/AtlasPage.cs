namespace Vortelin.Engine;

/// <summary>One texture, filled shelf by shelf.</summary>
internal sealed class AtlasPage(ITexture texture, int width, int height)
{
    private const int ShelfStep = 8;

    private readonly List<Shelf> shelves = [];
    private int usedHeight;

    public ITexture Texture => texture;
    public (int Width, int Height) Size => (width, height);
    public int Area => width * height;
    public long LastUsedFrame { get; set; }
    public bool IsDiscarded { get; private set; }

    /// <summary>Stores the raster, or gives null when there is no room.</summary>
    public AtlasRegion? Add(Raster raster)
    {
        if (ShelfFor(raster) is not { } shelf)
            return null;

        var corner = new Vector2(shelf.UsedWidth, shelf.Top);
        texture.Write(shelf.UsedWidth, shelf.Top, raster.Width, raster.Height, raster.Pixels);
        shelf.UsedWidth += raster.Width;

        var size = new Vector2(width, height);
        var margin = new Vector2(Raster.Margin);
        var inner = new Vector2(raster.Width, raster.Height) - 2 * margin;
        var bottomLeft = corner + margin + new Vector2(0, inner.Y);
        return new AtlasRegion(this, raster.Scale, bottomLeft / size, new Vector2(inner.X, -inner.Y) / size);
    }

    public void Discard() => TakeTexture().Dispose();

    /// <summary>Ends the page, and leaves its texture to another of the same size.</summary>
    public ITexture TakeTexture()
    {
        IsDiscarded = true;
        return texture;
    }

    private Shelf? ShelfFor(Raster raster)
    {
        var shelfHeight = Math.Min((raster.Height + ShelfStep - 1) / ShelfStep * ShelfStep, height);
        foreach (var shelf in shelves)
        {
            if (
                shelf.Height >= raster.Height
                && shelf.Height <= shelfHeight * 3 / 2
                && shelf.UsedWidth + raster.Width <= width
            )
                return shelf;
        }
        if (usedHeight + shelfHeight > height || raster.Width > width || raster.Height > height)
            return null;

        shelves.Add(new Shelf(usedHeight, shelfHeight));
        usedHeight += shelfHeight;
        return shelves[^1];
    }

    private sealed record Shelf(int Top, int Height)
    {
        public int UsedWidth { get; set; }
    }
}

/// <summary>Where one raster of a sprite lies on a page.</summary>
internal sealed record AtlasRegion(AtlasPage Page, float Scale, Vector2 Origin, Vector2 Extent)
{
    /// <summary>The texture coordinate of a point of the sprite, (0, 0) being its bottom left and (1, 1) its top right.</summary>
    public Vector2 At(Vector2 uv) => Origin + Extent * uv;
}
