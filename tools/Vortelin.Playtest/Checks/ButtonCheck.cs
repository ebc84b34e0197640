namespace Vortelin.Playtest;

/// <summary>
/// Somebody listens to every button of every scene and template, or at least holds it and can do so later. The
/// "buttons" verb then taps those that a player can reach.
/// </summary>
internal sealed class ButtonCheck : ContentCheck
{
    /// <summary>Pages that only show what controls look like, and a row that is served once it lists something.</summary>
    private static readonly string[] ExemptRoots =
    [
        "KitButtons",
        "KitCreatures",
        "KitDialog",
        "KitLists",
        "KitWidgets",
        "TestWidgets",
        "OptionButton",
    ];

    public override string Run()
    {
        var content = ContentWalk.OverEverything();
        var buttons = content.Found.OfType<Button>().ToList();
        foreach (var button in buttons.Where(button => !IsServed(button, content)))
            Report($"Nothing listens to the button {button.Node.Path}.");
        return $"{buttons.Count} buttons";
    }

    private static bool IsServed(Button button, ContentWalk content) =>
        button.HasListeners
        || content.IsLinked(button)
        || (button is Toggle { Group: { } group } && content.IsLinked(group))
        || button.Node.Components.Any(other => other != button && other is IPressTarget)
        || ExemptRoots.Contains(button.Node.Path.Split('/')[0]);
}
