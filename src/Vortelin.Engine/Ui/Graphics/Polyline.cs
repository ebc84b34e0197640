using System.Runtime.InteropServices;

namespace Vortelin.Engine;

/// <summary>A line through points in its node's space.</summary>
public sealed class Polyline : Graphic
{
    private readonly List<RibbonPoint> ribbon = [];

    public List<Vector2> Points { get; set; } = [];

    public float Thickness { get; set; } = 8;

    /// <summary>Runs along the line from left to right.</summary>
    public Sprite Sprite { get; set; } = Sprite.Band;

    /// <summary>The length of one copy of the sprite; with 0 one is stretched over the whole line.</summary>
    public float TileLength { get; set; }

    /// <summary>Shifts the sprite along the line, in copies.</summary>
    public float Scroll { get; set; }

    protected override void Draw(DrawList list, Rect area, in Matrix3x2 toWorld, in Paint paint)
    {
        ribbon.Clear();
        foreach (var point in Points)
            ribbon.Add(new RibbonPoint(point, Thickness, Color.White));
        list.Ribbon(Sprite, CollectionsMarshal.AsSpan(ribbon), toWorld, paint, TileLength, Scroll);
    }
}
