namespace Vortelin.Engine;

public sealed partial class Node
{
    /// <summary>This node's rectangle in the interface, made at its first use.</summary>
    public UiRect Rect
    {
        get
        {
            if (ExistingRect is null)
            {
                ExistingRect = new UiRect(this);
                ExistingRect.JoinParent(keptWorldPlacement: false);
            }
            return ExistingRect;
        }
    }

    /// <summary>Null for a node that is no element of the interface.</summary>
    internal UiRect? ExistingRect { get; private set; }

    partial void OnChildrenChanged() => ExistingRect?.OnChildrenChanged();

    partial void OnParentChanged(bool keptWorldPlacement) => ExistingRect?.JoinParent(keptWorldPlacement);
}
