/*
 * Puts the visible texts, the tappable elements and, in the longer form, the running routines into
 * words, as they are at the moment of the call.
 */
namespace Vortelin.Playtest;

/// <summary>The state of the game in words, for whoever has to find out why a run went wrong.</summary>
internal static class ScreenReport
{
    private const int MostRoutines = 40;

    public static string Describe()
    {
        // Line breaks within a label become blanks, which keeps the texts on one line.
        var texts = UiProbe.VisibleLabels().Select(label => label.PlainText.ReplaceLineEndings(" "));
        var taps = UiProbe
            .Tappables()
            .Select(tap => $"  \"{tap.Text}\" @{tap.Node.Path}{(tap.IsInteractable ? "" : " (disabled)")}");
        return $"""
            Scene "{Scenes.CurrentName}" at {Time.RealNow:0.0} s, time scale {Time.Scale}.
            Texts: {string.Join(" | ", texts)}
            Tappable:
            {string.Join('\n', taps)}
            """;
    }

    public static string WithRoutines()
    {
        // Routines with the same text share a line, so the limit is on distinct texts: three alike
        // take one line that ends in (x3).
        var routines = Scheduler
            .Running.CountBy(routine => routine.ToString())
            .Take(MostRoutines)
            .Select(group => $"  {group.Key}{(group.Value > 1 ? $" (x{group.Value})" : "")}");
        return $"{Describe()}\nRoutines:\n{string.Join('\n', routines)}";
    }
}
