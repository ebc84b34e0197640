namespace Vortelin.Game;

/// <summary>
/// Lays out its node's children in rows that slope gently from the first height to the last.
/// Nothing in the game uses it at present.
/// </summary>
public sealed class ArrangeChildren : Component
{
    /// <summary>The first and the last column.</summary>
    public Vector2 xRange;

    /// <summary>The first and the last row.</summary>
    public Vector2 yRange;
    public int column = 1;

    public void Arrange()
    {
        var count = Node.ChildCount;
        var xStep = column > 1 ? (xRange.Y - xRange.X) / (column - 1) : 0;
        var yStep = column > 0 && count >= column ? (yRange.Y - yRange.X) / (count / column) : 0;
        for (var i = 0; i < count; i++)
            Node.Children[i].LocalPosition = new(
                xRange.X + xStep * (i % Math.Max(column, 1)),
                yRange.X + yStep * i / Math.Max(column, 1)
            );
    }
}

/// <summary>Spreads its node's active children along an arc. Nothing in the game uses it at present.</summary>
public sealed class ArrangeChildrenRadial : Component
{
    public float minAngle;
    public float maxAngle = 180;
    public float radius = 1;

    /// <summary>Nothing in the game uses it at present.</summary>
    public void CalculateRadial()
    {
        var children = Node.Children.Where(child => child.ActiveSelf).ToList();
        var step = children.Count > 1 ? (maxAngle - minAngle) / (children.Count - 1) : 0;
        for (var i = 0; i < children.Count; i++)
            children[i].LocalPosition = Vector2.FromAngle(minAngle + i * step) * radius;
    }
}
