namespace Vortelin.Playtest;

/// <summary>
/// Something in the interface: a text that it shows, or "@Name" for a node and "@Outer/Name" for one somewhere
/// below another. A whole text is preferred to a part of one, "=Text" accepts only a whole one, and "[2]" at the end
/// picks the second match.
/// </summary>
internal sealed class Target
{
    /// <summary>The middle of the screen, for conversations and whatever else goes on at any tap.</summary>
    public static readonly Target Anywhere = new("anywhere");

    private readonly string description;
    private readonly string name;
    private readonly int skipped;
    private readonly Func<IEnumerable<Node>>? search;

    public Target(string description)
    {
        this.description = name = description;
        var bracket = description.LastIndexOf('[');
        if (bracket > 0 && description.EndsWith(']') && int.TryParse(description[(bracket + 1)..^1], out int place))
            (name, skipped) = (description[..bracket], place - 1);
    }

    private Target(string description, Func<IEnumerable<Node>> search)
        : this(description) => this.search = search;

    /// <summary>Whether it is drawn on the screen, though something may lie over it.</summary>
    public bool IsShown => (IsNodeName ? NamedNodes() : NodesWithText(UiProbe.VisibleLabels())).Skip(skipped).Any();

    public bool IsAnywhere => name == Anywhere.name;

    private bool IsNodeName => name.StartsWith('@');

    public static implicit operator Target(string description) => new(description);

    /// <summary>A part of whichever component shows the right thing, such as the cell of one pet.</summary>
    /// <param name="part">The node to tap, or null for a component that is not meant.</param>
    public static Target PartOf<T>(Func<T, Node?> part)
        where T : Component => new($"@{typeof(T).Name}", () => Scenes.FindAll<T>().Select(part).OfType<Node>());

    public static Target Of(Node node) => new($"@{node.Name}", () => node.IsActive ? [node] : []);

    /// <summary>Where a tap would reach it; null while it is absent or covered.</summary>
    public Vector2? PointToTap() =>
        IsAnywhere
            ? Screen.Size / 2
            : Matches().Select(UiProbe.PointToTap).Where(point => point is not null).ElementAtOrDefault(skipped);

    /// <summary>The active nodes that match, on the screen or not.</summary>
    public IEnumerable<Node> Nodes() => Matches().Skip(skipped);

    public override string ToString() => $"\"{description}\"";

    private IEnumerable<Node> Matches() =>
        search?.Invoke() ?? (IsNodeName ? NamedNodes() : NodesWithText(Scenes.FindAll<Label>()));

    private IEnumerable<Node> NodesWithText(List<Label> labels) =>
        labels
            .Where(label => IsNamed(label.PlainText))
            .OrderBy(label => label.PlainText.Length != name.Length)
            .Select(label => label.Node);

    private bool IsNamed(string text) =>
        name is ['=', .. var whole]
            ? text.Equals(whole, StringComparison.OrdinalIgnoreCase)
            : text.Contains(name, StringComparison.OrdinalIgnoreCase);

    private IEnumerable<Node> NamedNodes() => Below([Scenes.PersistentRoot, Scenes.Root], name[1..]).Distinct();

    /// <summary>A name may hold slashes itself, as those of buttons named after their text key do.</summary>
    private static IEnumerable<Node> Below(IEnumerable<Node> parents, string path) =>
        parents
            .SelectMany(parent => parent.SelfAndDescendants().Skip(1))
            .Where(node => node.IsActive && path.StartsWith(node.Name, StringComparison.Ordinal))
            .SelectMany(node =>
                path[node.Name.Length..] switch
                {
                    "" => [node],
                    ['/', .. var rest] => Below([node], rest),
                    _ => [],
                }
            );
}
