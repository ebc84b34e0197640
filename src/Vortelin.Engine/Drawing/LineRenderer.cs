using System.Runtime.InteropServices;

namespace Vortelin.Engine;

/// <summary>A line through a list of points: a beam, a tether, a bolt of lightning.</summary>
public sealed class LineRenderer : RibbonRenderer
{
    public List<Vector2> Points { get; } = [];

    /// <summary>Whether the points lie in the world, or else in the node's own space.</summary>
    public bool UsesWorldSpace { get; set; } = true;

    /// <summary>Setting it drops points from the end or adds some at the origin.</summary>
    public int PointCount
    {
        get => Points.Count;
        set
        {
            while (Points.Count < value)
                Points.Add(Vector2.Zero);
            Points.RemoveRange(value, Points.Count - value);
        }
    }

    public void SetPoints(params ReadOnlySpan<Vector2> points)
    {
        Points.Clear();
        Points.AddRange(points);
    }

    public override void Draw(DrawList list) =>
        DrawThrough(list, CollectionsMarshal.AsSpan(Points), UsesWorldSpace ? Matrix3x2.Identity : Node.DrawnMatrix);
}
