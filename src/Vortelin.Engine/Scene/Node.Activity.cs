namespace Vortelin.Engine;

public sealed partial class Node
{
    /// <summary>
    /// The components that await a hook. Hooks change the tree and switch further nodes, so each change
    /// first notes its components at the end of this list, works through them, and trims it again.
    /// </summary>
    private static readonly List<Component> Affected = [];

    private bool isRoot;
    private bool isLeaving;

    /// <summary>This node's own switch, whatever its parents' are.</summary>
    public bool ActiveSelf { get; private set; } = true;

    /// <summary>True when this node and all above it are switched on and in a scene.</summary>
    public bool IsActive { get; private set; }

    /// <summary>Runs the creation, enable or disable hooks below it inside this call, parents first.</summary>
    public void SetActive(bool active)
    {
        if (ActiveSelf == active || isLeaving)
            return;
        ActiveSelf = active;
        Parent?.OnChildrenChanged();
        RefreshActivity();
    }

    /// <summary>Disables and destroys this node and all below it at once, and takes it from its parent.</summary>
    public void Destroy()
    {
        if (isLeaving)
            return;
        isLeaving = true;
        RefreshActivity();

        for (var i = 0; i < components.Count; i++)
            components[i].Retire();
        ClearChildren();
        LeaveParent();
        IsDestroyed = true;
    }

    public void ClearChildren()
    {
        while (children.Count > 0)
        {
            var child = children[^1];
            child.Destroy();
            // A child whose own destruction led here has not left yet.
            if (ReferenceEquals(child.Parent, this))
                child.LeaveParent();
        }
    }

    internal static Node CreateRoot(string name, bool active) =>
        new(name)
        {
            isRoot = true,
            ActiveSelf = active,
            IsActive = active,
        };

    private void RefreshActivity()
    {
        var first = Affected.Count;
        SpreadActivity(isRoot || Parent is { IsActive: true });
        var end = Affected.Count;

        for (var i = first; i < end; i++)
        {
            var component = Affected[i];
            if (!component.Node.IsActive)
                component.StopAllRoutines();
            component.Refresh();
        }
        Affected.RemoveRange(first, end - first);
    }

    private void SpreadActivity(bool isParentActive)
    {
        var active = isParentActive && ActiveSelf && !isLeaving;
        if (active == IsActive)
            return;
        IsActive = active;
        SkipInterpolation();
        Affected.AddRange(components);
        foreach (var child in children)
            child.SpreadActivity(active);
    }
}
