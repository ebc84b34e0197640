/*
 * Visits each place of MenuPlace.All in a session of its own, resumed from the same sample save,
 * so that what one screen does to the player's data can't affect the next. TryVisit turns a
 * failure into text instead of letting it out, so one broken screen doesn't hide the others. Run
 * collects those texts and reports them together, and the closing count is printed only if there
 * are none.
 */
namespace Vortelin.Playtest;

/// <summary>Opens and leaves every screen of the menu.</summary>
internal sealed class ScreensCommand : ICommand
{
    private const float SecondsToOpen = 2;

    public string Usage => "screens [--save middle|late] [--shots DIR]";

    public string Summary => "Opens every screen key and destination of the menu, sees it show, and taps the way home.";

    public void Run(Arguments arguments)
    {
        var start = SampleSaves.CopyOf(arguments.Text("save") ?? "late");
        var failures = MenuPlace.All.Select(place => TryVisit(start, place, arguments)).OfType<string>().ToList();
        PlaytestFailure.ThrowIfAny(failures);
        var keys = MenuPlace.All.Count(place => place.Key is not null);
        Console.WriteLine($"{keys} screen keys and {MenuPlace.All.Length - keys} destinations opened and were left.");
    }

    /// <returns>What went wrong, or null.</returns>
    private static string? TryVisit(FolderCopy start, MenuPlace place, Arguments arguments)
    {
        using var session = start.Resume(arguments.Number("seed", 1));
        try
        {
            session.StartGame().OpenMenu();
            // Taken before the place opens, as the baseline that tells below whether any label is
            // new.
            var homeLabels = UiProbe.VisibleLabels();
            place.Open(session);
            session.Wait(SecondsToOpen);
            if (arguments.Text("shots") is { } folder)
                Screenshot.Save(Path.Combine(folder, $"{place.Name}.png"));

            // Destinations have no key to compare, so for them the check for new labels has to do.
            if (place.Key is not null && MainMenuScreenController.instance.TopKey != place.Key)
                throw session.Failure("It is not the screen on top.");
            // Home is excused because the visit starts there, so going to it need not bring a new
            // label.
            if (!UiProbe.VisibleLabels().Except(homeLabels).Any() && !place.Name.EndsWith($".{ScreenID.Home}"))
                throw session.Failure("Nothing new is shown.");
            // Leaving is part of the test: if this throws, the place counts as failed although it
            // opened.
            session.Dismiss();
            return null;
        }
        catch (Exception failure)
        {
            return $"{place.Name}: {PlaytestFailure.Describe(failure)}";
        }
    }
}
