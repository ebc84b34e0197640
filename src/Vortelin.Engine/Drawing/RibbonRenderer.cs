using System.Runtime.InteropServices;

namespace Vortelin.Engine;

/// <summary>What lines and trails share: a band through points whose width and colour change from its start to its end.</summary>
public abstract class RibbonRenderer : Renderer
{
    private static readonly List<RibbonPoint> Scratch = [];

    /// <summary>Its left-to-right runs from the start to the end; without one the band is flat colour.</summary>
    public Sprite? Sprite { get; set; }

    /// <summary>In world units, whatever the node's scale.</summary>
    public float StartWidth { get; set; } = 0.1f;

    public float EndWidth { get; set; } = 0.1f;

    public Color StartColor { get; set; } = Color.White;

    public Color EndColor { get; set; } = Color.White;

    /// <summary>The length of one copy of the sprite, in world units; with 0 a single copy spans the whole band.</summary>
    public float TileLength { get; set; }

    /// <summary>The copies a second by which the sprite flows towards the end by itself.</summary>
    public float ScrollSpeed { get; set; }

    public void SetWidth(float width) => StartWidth = EndWidth = width;

    protected void DrawThrough(DrawList list, ReadOnlySpan<Vector2> points, in Matrix3x2 toWorld)
    {
        var length = 0f;
        for (var i = 1; i < points.Length; i++)
            length += Vector2.Distance(points[i - 1], points[i]);
        if (!(length > 0))
            return;

        Scratch.Clear();
        var share = 0f;
        for (var i = 0; i < points.Length; i++)
        {
            share += Vector2.Distance(points[Math.Max(i - 1, 0)], points[i]) / length;
            Scratch.Add(
                new RibbonPoint(
                    Vector2.Transform(points[i], toWorld),
                    Maths.Lerp(StartWidth, EndWidth, share),
                    Color.Lerp(StartColor, EndColor, share)
                )
            );
        }

        var scroll = -(float)(Time.Now * ScrollSpeed % 1);
        list.Ribbon(
            Sprite ?? Sprite.Band,
            CollectionsMarshal.AsSpan(Scratch),
            Matrix3x2.Identity,
            Paint,
            TileLength,
            scroll
        );
    }
}
