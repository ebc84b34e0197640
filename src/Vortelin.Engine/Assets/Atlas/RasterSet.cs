namespace Vortelin.Engine;

/// <summary>The rasters that one copy of a sprite has in an atlas, at different scales.</summary>
internal sealed class RasterSet(Sprite sprite, RasterKind kind)
{
    private const float LongestSide = 2040;
    private const float ShortestSide = 8;

    /// <summary>How far a raster may be enlarged before it looks soft, and reduced before it shimmers.</summary>
    private const float MostEnlargement = 1.05f,
        MostReduction = 2.1f;

    private readonly List<AtlasRegion> regions = [];
    private float smallestScale;
    private float largestScale = float.PositiveInfinity;

    public Sprite Sprite => sprite;

    /// <summary>Set while a worker makes a raster, and for good once the picture has turned out to be broken.</summary>
    public bool IsBusy { get; set; }

    /// <summary>The best raster there is for the scale, and whether it is good enough to need no other.</summary>
    public AtlasRegion? Closest(float scale, out bool fits)
    {
        scale = Math.Clamp(scale, smallestScale, largestScale);
        AtlasRegion? best = null;
        foreach (var region in regions)
        {
            if (region.Page.IsDiscarded)
                continue;
            best = region;
            if (region.Scale * MostEnlargement >= scale)
                break;
        }
        fits = best is not null && best.Scale * MostEnlargement >= scale && best.Scale <= scale * MostReduction;
        return best;
    }

    /// <summary>Scales go in steps of √2, so that a sprite that grows is rasterised a few times only.</summary>
    public Raster Rasterise(float scale)
    {
        var (smallest, largest) = Limits();
        var step = MathF.Pow(
            2,
            MathF.Ceiling(2 * MathF.Log2(Math.Max(scale, smallest) / MostEnlargement) + 0.001f) / 2
        );
        return Raster.Of(sprite.Source, Math.Min(step, largest), kind);
    }

    public void Add(AtlasRegion region)
    {
        (smallestScale, largestScale) = Limits();
        regions.RemoveAll(old => old.Page.IsDiscarded);
        regions.Add(region);
        regions.Sort((a, b) => a.Scale.CompareTo(b.Scale));
    }

    private (float Smallest, float Largest) Limits()
    {
        var area = sprite.Source.Area;
        var side = Math.Max(area.Width, area.Height);
        var largest = Math.Min(LongestSide / side, sprite.Source.LargestScale);
        return (Math.Min(ShortestSide / side, largest), largest);
    }
}
