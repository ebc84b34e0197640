namespace Vortelin.Game;

/// <summary>Is as large as its first child, and aligns that in any further room.</summary>
public sealed class SingleLayoutGroup : LayoutGroup
{
    /// <summary>False only measures the child, and leaves it where it is.</summary>
    public bool forceChild = true;

    private Vector2 ChildSize => Items is [var child, ..] ? new(child.PreferredWidth, child.PreferredHeight) : default;

    protected override float MeasureInnerWidth() => ChildSize.X;

    protected override float MeasureInnerHeight(float innerWidth) => ChildSize.Y;

    protected override void ArrangeItems(Vector2 room)
    {
        if (forceChild && Items is [var child, ..])
            Place(child, Align(ChildSize, room), ChildSize);
    }
}
