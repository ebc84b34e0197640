namespace Vortelin.Engine;

/// <summary>
/// One object in the tree of a scene: a placement, children and components.
/// A new node is loose and inert; it comes alive when it is added below an active one.
/// </summary>
public sealed partial class Node(string name = "Node") : EngineObject
{
    private readonly List<Node> children = [];

    public string Name { get; set; } = name;

    /// <summary>What kind of thing this is, for those that touch it.</summary>
    public string Tag { get; set; } = "";

    public Node? Parent { get; private set; }

    /// <summary>The live list: copy it before a loop that adds, moves or destroys children.</summary>
    public IReadOnlyList<Node> Children => children;

    public int ChildCount => children.Count;

    /// <summary>True directly below the root of the scene, or of the persistent objects.</summary>
    public bool IsTopLevel => Parent is { isRoot: true };

    /// <summary>The names from the top-level node down to this one, joined by slashes.</summary>
    public string Path => Parent is null || IsTopLevel ? Name : $"{Parent.Path}/{Name}";

    /// <summary>The place among the parent's children; later ones are drawn on top in a canvas.</summary>
    public int SiblingIndex
    {
        get => Parent?.children.IndexOf(this) ?? 0;
        set
        {
            if (Parent is null)
                return;
            Parent.children.Remove(this);
            Parent.children.Insert(Math.Clamp(value, 0, Parent.children.Count), this);
            Parent.OnChildrenChanged();
        }
    }

    /// <summary>Creates an active node at the top level of the current scene.</summary>
    public static Node Create(string name) => Scenes.Root.AddChild(name);

    /// <summary>Appends children, which keep their local placement. A component stands for its node.</summary>
    public Node Add(params ReadOnlySpan<Node> newChildren)
    {
        foreach (var child in newChildren)
            child.SetParent(this, keepWorldPlacement: false);
        return this;
    }

    /// <summary>Appends a new, empty child and returns it.</summary>
    public Node AddChild(string childName, Vector2 localPosition = default)
    {
        var child = new Node(childName) { LocalPosition = localPosition };
        Add(child);
        return child;
    }

    /// <summary>Moves this node below another; null means the top level of the current scene.</summary>
    public void SetParent(Node? newParent, bool keepWorldPlacement = true)
    {
        newParent ??= Scenes.Root;
        if (IsDestroyed || ReferenceEquals(newParent, Parent))
            return;
        if (newParent.IsWithin(this))
            throw new InvalidOperationException($"{Path} cannot become a child of itself.");

        var (position, rotation, worldScale) = keepWorldPlacement ? (Position, Rotation, WorldScale) : default;
        LeaveParent();
        Parent = newParent;
        newParent.children.Add(this);
        MarkMoved();
        SkipInterpolation();
        if (keepWorldPlacement)
            RestoreWorldPlacement(position, rotation, worldScale);
        OnParentChanged(keepWorldPlacement);
        newParent.OnChildrenChanged();
        RefreshActivity();
    }

    /// <summary>Lets this node and its children outlive the scene.</summary>
    public void MakePersistent() => SetParent(Scenes.PersistentRoot);

    public void MoveToFirst() => SiblingIndex = 0;

    public void MoveToLast() => SiblingIndex = int.MaxValue;

    /// <summary>Whether this is the given node or lies anywhere below it.</summary>
    public bool IsWithin(Node ancestor)
    {
        for (var node = this; node is not null; node = node.Parent)
        {
            if (ReferenceEquals(node, ancestor))
                return true;
        }
        return false;
    }

    /// <summary>The node at a path of names below this one, active or not.</summary>
    public Node? Find(string path)
    {
        var found = this;
        foreach (var step in path.Split('/'))
            found = found?.children.Find(child => child.Name == step);
        return found;
    }

    /// <summary>This node and everything below it, parents first.</summary>
    public IEnumerable<Node> SelfAndDescendants()
    {
        var pending = new Stack<Node>([this]);
        while (pending.TryPop(out var node))
        {
            yield return node;
            for (var i = node.children.Count - 1; i >= 0; i--)
                pending.Push(node.children[i]);
        }
    }

    public override string ToString() => Path;

    private void LeaveParent()
    {
        if (Parent is not { } oldParent)
            return;
        // Children are mostly removed newest first.
        oldParent.children.RemoveAt(oldParent.children.LastIndexOf(this));
        Parent = null;
        oldParent.OnChildrenChanged();
    }

    /// <summary>A child was added, removed, reordered, or switched on or off.</summary>
    partial void OnChildrenChanged();

    partial void OnParentChanged(bool keptWorldPlacement);
}
