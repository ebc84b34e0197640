namespace Vortelin.Engine;

/// <summary>Something that the player could tap now, with a point of the <see cref="Screen"/> that reaches it.</summary>
public readonly record struct Tappable(Node Node, string Text, Vector2 Point, bool IsInteractable);

/// <summary>Reads the interface as a player sees it, for tests and tools.</summary>
public static class UiProbe
{
    private const float FaintestVisible = 0.05f;

    /// <summary>The middle first, then points around it, for elements that are partly covered.</summary>
    private static readonly float[] SampleFractions = [0.5f, 0.15f, 0.85f];

    /// <summary>What heard the last click; null if nothing did.</summary>
    public static Node? Clicked => GameLoop.System<PointerRouter>().Clicked;

    /// <summary>Every press target that no other element covers wholly, in the order of the tree.</summary>
    public static List<Tappable> Tappables()
    {
        var found = new List<Tappable>();
        foreach (var node in Scenes.FindAll<Component>().Where(IsPressTarget).Select(it => it.Node).Distinct())
        {
            if (PointToTap(node) is { } point)
                found.Add(new Tappable(node, TextOf(node), point, node.Get<Control>()?.IsInteractable ?? true));
        }
        return found;
    }

    /// <summary>A point where a press on this node reaches the target that it belongs to; null if covered.</summary>
    public static Vector2? PointToTap(Node node)
    {
        var area = VisibleArea(node);
        if (area.IsEmpty || PointerRouter.PressTargetOf(node) is not { } target)
            return null;

        foreach (var y in SampleFractions)
        {
            foreach (var x in SampleFractions)
            {
                var point = area.PointAt(new Vector2(x, y));
                if (ReferenceEquals(UiPointer.HearerAt(point), target))
                    return point;
            }
        }
        return null;
    }

    /// <summary>The labels that have text and are drawn on the screen, though something may lie over them.</summary>
    public static List<Label> VisibleLabels() => Scenes.FindAll<Label>().FindAll(IsVisible);

    /// <summary>The height of a label's smallest letters on the screen, in its units.</summary>
    public static float LetterSize(Label label) =>
        label.SmallestLetter
        * Vector2.TransformNormal(Vector2.UnitY, label.Node.WorldMatrix * Canvas.WorldToScreen).Length();

    /// <summary>The texts shown on and below a node, without markup, joined by blanks.</summary>
    public static string TextOf(Node node) =>
        string.Join(' ', node.GetAllInChildren<Label>().Where(IsVisible).Select(label => label.PlainText));

    private static bool IsPressTarget(Component component) => component is IPressTarget && component.IsActiveAndEnabled;

    private static bool IsVisible(Label label) =>
        label is { IsActiveAndEnabled: true, Text.Length: > 0 }
        && label.Node.GetInParents<Canvas>() is { IsActiveAndEnabled: true }
        && label.Color.A * CanvasGroup.Combined(label.Node).Alpha >= FaintestVisible
        && !VisibleArea(label.Node).IsEmpty;

    private static Rect VisibleArea(Node node)
    {
        if (node.ExistingRect is not { } rect)
            return default;
        var area = rect.ScreenArea.Intersect(new Rect(0, 0, Screen.Width, Screen.Height));
        for (var above = node.Parent; above is not null; above = above.Parent)
        {
            if (above.Get<Mask>() is { Enabled: true } mask)
                area = area.Intersect(mask.Rect.ScreenArea);
        }
        return area;
    }
}
