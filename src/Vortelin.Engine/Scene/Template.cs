namespace Vortelin.Engine;

/// <summary>A recipe for a tree of nodes.</summary>
public interface ITemplate
{
    string Name { get; }

    /// <summary>An inert instance to read designer values from. Never change it.</summary>
    Node PrototypeNode { get; }

    /// <summary>Builds a loose instance; none of its hooks runs until it is added to a scene.</summary>
    Node BuildNode();
}

/// <summary>A template whose instances are known by their main component.</summary>
public interface ITemplate<out T> : ITemplate
    where T : Component
{
    /// <inheritdoc cref="ITemplate.PrototypeNode"/>
    T Prototype { get; }

    /// <inheritdoc cref="ITemplate.BuildNode"/>
    T Build();
}

/// <summary>
/// A function that builds a tree on the node it is given. It runs again for every instance,
/// so handlers and links always belong to that instance.
/// </summary>
public class Template(string name, Action<Node> build) : ITemplate
{
    private Node? prototype;
    private int prototypeRun;

    public string Name => name;

    public Node PrototypeNode
    {
        get
        {
            if (prototype is null || prototypeRun != GameLoop.RunNumber)
                (prototype, prototypeRun) = (BuildNode(), GameLoop.RunNumber);
            return prototype;
        }
    }

    public Node BuildNode()
    {
        var node = new Node(name);
        build(node);
        return node;
    }

    public override string ToString() => name;
}

/// <summary>A template whose function returns the main component, which it attached to the given node.</summary>
public sealed class Template<T>(string name, Func<Node, T> build) : Template(name, node => build(node)), ITemplate<T>
    where T : Component
{
    public T Prototype => PrototypeNode.Require<T>();

    public T Build() => BuildNode().Require<T>();
}

/// <summary>Puts instances of templates into the scene.</summary>
public static class TemplateExtensions
{
    /// <summary>Builds an instance and adds it to a parent, or to the scene. Its hooks run inside this call.</summary>
    public static T Create<T>(this ITemplate<T> template, Node? parent = null, Vector2? position = null)
        where T : Component => template.CreateNode(parent, position).Require<T>();

    /// <inheritdoc cref="Create"/>
    public static Node CreateNode(this ITemplate template, Node? parent = null, Vector2? position = null)
    {
        var node = template.BuildNode();
        if (position is { } worldPosition)
            node.LocalPosition = parent?.ToLocal(worldPosition) ?? worldPosition;
        node.SetParent(parent, keepWorldPlacement: false);
        return node;
    }
}
