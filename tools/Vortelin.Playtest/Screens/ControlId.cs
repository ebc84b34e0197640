namespace Vortelin.Playtest;

/// <summary>Names a control so that it is found again in another run: its path, and its place among those of that path.</summary>
internal readonly record struct ControlId(string Path, int Ordinal)
{
    public Node? Node => Find(Path).ElementAtOrDefault(Ordinal);

    /// <summary>The controls that a tap can reach, if need be after scrolling, and that should answer it.</summary>
    public static IEnumerable<(ControlId Id, Node Node)> WithinReach()
    {
        var tappable = UiProbe.Tappables().Select(control => control.Node).ToHashSet();
        return PressTargets()
            .GroupBy(node => node.Path)
            .SelectMany(twins => twins.Select((node, ordinal) => (Id: new ControlId(twins.Key, ordinal), Node: node)))
            .Where(control => tappable.Contains(control.Node) || IsScrolledAway(control.Node))
            .Where(control => OwesAnAnswer(control.Node));
    }

    public override string ToString() => Ordinal == 0 ? $"@{Path}" : $"@{Path}[{Ordinal + 1}]";

    private static IEnumerable<Node> Find(string path) => PressTargets().Where(node => node.Path == path);

    private static IEnumerable<Node> PressTargets() =>
        Scenes
            .FindAll<Component>()
            .Where(component => component is IPressTarget && component.IsActiveAndEnabled)
            .Select(component => component.Node)
            .Distinct();

    /// <summary>What is disabled or chosen already need not, nor the developers' panel, which answers in the log.</summary>
    private static bool OwesAnAnswer(Node node) =>
        node.Get<Control>() switch
        {
            { IsInteractable: false } or Toggle { IsOn: true, Group: not null } => false,
            TextInput { IsFocused: true } => false,
            _ => !node.Path.StartsWith("DevTools/", StringComparison.Ordinal),
        };

    private static bool IsScrolledAway(Node node) =>
        node.GetInParents<ScrollView>() is { } list
        && !list.Rect.ScreenArea.Contains(node.Rect.ScreenArea.Center)
        && UiPointer.HitTest(list.Rect.ScreenArea.Center)?.GetInParents<ScrollView>() == list;
}
