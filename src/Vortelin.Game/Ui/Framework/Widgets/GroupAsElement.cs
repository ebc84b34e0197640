namespace Vortelin.Game;

/// <summary>Keeps its element as large as the bounds of its children, which are placed by hand, plus a padding.</summary>
public sealed class GroupAsElement : UiComponent
{
    public Edges padding;

    public Vector2 GetBoundsSize()
    {
        Rect? bounds = null;
        for (var i = 0; i < Node.ChildCount; i++)
        {
            if (!Node.Children[i].IsActive)
                continue;

            var area = Node.Children[i].Rect.AreaIn(Node);
            bounds = bounds?.Union(area) ?? area;
        }

        return bounds?.Size ?? Vector2.Zero;
    }

    public void ApplyBounds() => Rect.Size = GetBoundsSize() + new Vector2(padding.Horizontal, padding.Vertical);

    protected override void OnLateUpdate() => ApplyBounds();
}
