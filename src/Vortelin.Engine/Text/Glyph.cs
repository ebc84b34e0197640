using SkiaSharp;

namespace Vortelin.Engine;

/// <summary>One letter, pivoted at the left end of its baseline. Blanks have no pictures.</summary>
internal sealed class Glyph(SKPath? shape, float advance)
{
    /// <summary>How far the outline reaches beyond the letter, in ems.</summary>
    public const float OutlineReach = 0.11f;

    private const float SoftEdge = 3;

    /// <summary>The distance to the next letter, in ems.</summary>
    public float Advance { get; } = advance / Font.EmSize;

    public Sprite? Body { get; } = Draw(shape, reach: 0);

    /// <summary>The letter fattened on all sides, to be drawn behind <see cref="Body"/>.</summary>
    public Sprite? Outline { get; } = Draw(shape, OutlineReach * Font.EmSize);

    private static Sprite? Draw(SKPath? shape, float reach)
    {
        if (shape is null || shape.IsEmpty)
            return null;
        return Sprite.FromDrawing(
            SKRect.Inflate(shape.Bounds, reach + SoftEdge, reach + SoftEdge),
            canvas =>
            {
                using var paint = new SKPaint
                {
                    Color = SKColors.White,
                    IsAntialias = true,
                    Style = reach > 0 ? SKPaintStyle.StrokeAndFill : SKPaintStyle.Fill,
                    StrokeWidth = 2 * reach,
                    StrokeJoin = SKStrokeJoin.Round,
                };
                canvas.DrawPath(shape, paint);
            }
        );
    }
}
