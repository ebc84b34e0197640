using SkiaSharp;

namespace Vortelin.Engine;

/// <summary>The shape of a picture in white, fattened on all sides, to be drawn behind it.</summary>
internal sealed class OutlineSource(SpriteSource picture) : SpriteSource
{
    /// <summary>How far it reaches beyond the picture, as a share of the picture's longer side.</summary>
    private const float Reach = 0.045f;

    /// <summary>A blur of the shape is cut off where it has this opacity, which rounds the corners.</summary>
    private const float CutOff = 0.1f;

    /// <summary>The distance from a straight edge to the cut, in standard deviations of the blur.</summary>
    private const float CutOffDistance = 1.28f;

    /// <summary>How much of the blur's opacity the soft edge takes up.</summary>
    private const float SoftEdge = 0.06f;

    public override bool IsSlow => picture.IsSlow;

    public override SKRect Area => SKRect.Inflate(picture.Area, Room, Room);

    private float ReachInPixels => Reach * Math.Max(picture.Area.Width, picture.Area.Height);

    private float Room => ReachInPixels * 1.5f;

    public override void Prepare() => picture.Prepare();

    public override void Paint(SKCanvas canvas)
    {
        const float Gain = 1 / SoftEdge;
        using var cut = SKColorFilter.CreateColorMatrix([
            .. Enumerable.Repeat(new float[] { 0, 0, 0, 0, 1 }, 3).SelectMany(white => white),
            0,
            0,
            0,
            Gain,
            -Gain * (CutOff - SoftEdge / 2),
        ]);
        var spread = ReachInPixels / CutOffDistance;
        using var blur = SKImageFilter.CreateBlur(spread, spread);
        using var fatten = SKImageFilter.CreateColorFilter(cut, blur);
        using var paint = new SKPaint { ImageFilter = fatten };
        canvas.SaveLayer(paint);
        picture.Paint(canvas);
        canvas.Restore();
    }
}
