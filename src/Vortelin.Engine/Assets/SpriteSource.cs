using SkiaSharp;

namespace Vortelin.Engine;

/// <summary>Where a sprite's picture comes from. Coordinates are art pixels from the pivot, y down.</summary>
internal abstract class SpriteSource
{
    public abstract SKRect Area { get; }

    public Border Border { get; init; }

    /// <summary>The number of texels to an art pixel beyond which the picture gains no detail.</summary>
    public float LargestScale { get; init; } = float.PositiveInfinity;

    /// <summary>Whether painting would first have to <see cref="Prepare"/>, which takes too long for a frame.</summary>
    public virtual bool IsSlow => false;

    public virtual void Prepare() { }

    public abstract void Paint(SKCanvas canvas);

    public virtual IReadOnlyList<SpritePiece> ListPieces(Func<ArtPath, Sprite?> load) => [];

    public virtual string? Data(string name) => null;
}

/// <summary>A picture painted by code.</summary>
internal sealed class PaintedSource(SKRect area, Action<SKCanvas> paint) : SpriteSource
{
    public override SKRect Area => area;

    public override void Paint(SKCanvas canvas) => paint(canvas);
}
