/*
 * Runs one ButtonCrawl over several starting points, which are home screens of sample saves and
 * playable gallery pictures. Since they share the crawl, a control that worked from one start is
 * not tried again from a later one, and one that was idle may still prove itself. Only after the
 * last start are the idle controls and failures gathered into a single error.
 */
namespace Vortelin.Playtest;

/// <summary>Taps every control that can be reached, and reports those that do nothing.</summary>
internal sealed class ButtonsCommand : ICommand
{
    private const string Gallery = "gallery";
    private const int DepthFromHome = 8;
    private const int DepthFromAPicture = 3;

    public string Usage => "buttons [new|middle|late|gallery]... [--depth N] [--only TEXT] [--coverage]";

    public string Summary =>
        "Taps every control within so many taps of a save's home screen, or of each picture of the gallery, and fails "
        + "on one that does nothing.";

    public void Run(Arguments arguments)
    {
        var crawl = new ButtonCrawl();
        // Without words, all sample saves are crawled in reverse order and then the gallery.
        foreach (string source in arguments.Words is [] ? [.. SampleSaves.Names.Reverse(), Gallery] : arguments.Words)
        {
            foreach (var start in source == Gallery ? Pictures(arguments) : [Home(source, arguments)])
            {
                // The crawl's counts run on across starts, so this start's share is the
                // difference. A start that added no taps prints nothing.
                int tapsBefore = crawl.Taps;
                // A given depth replaces the default of either kind of start, 8 from home or 3
                // from a picture.
                crawl.Run(start.Name, arguments.Number("depth", start.Depth), start.Open);
                if (crawl.Taps > tapsBefore)
                    Console.WriteLine(
                        $"From {start.Name}: {crawl.Taps - tapsBefore} taps, {crawl.Controls} controls so far."
                    );
            }
        }

        if (arguments.Has("coverage"))
            Console.WriteLine(string.Join('\n', crawl.EffectiveControls.Order()));
        string[] failures =
        [
            .. crawl.Failures,
            .. crawl.IdleControls.Select(idle => $"Nothing happens at {idle.Key}:\n    {idle.Value}"),
        ];
        if (failures.Length > 0)
            throw new PlaytestFailure($"{failures.Length} controls went wrong.\n{string.Join("\n\n", failures)}");
        Console.WriteLine($"All {crawl.Controls} controls do something.");
    }

    private static Start Home(string save, Arguments arguments)
    {
        // The copy is made once for each start, whereas the function below resumes from it each
        // time the crawl opens a game. The same seed each time lets a route of taps be repeated.
        var folder = SampleSaves.CopyOf(save);
        int seed = arguments.Number("seed", 1);
        return new($"the {save} save", DepthFromHome, () => Played(folder.Resume(seed), session => session.OpenMenu()));
    }

    /// <summary>The pictures stage what taps alone don't soon lead to: results, events, battles and the rescue.</summary>
    private static IEnumerable<Start> Pictures(Arguments arguments) =>
        Discovery
            .All<IGallerySection>()
            .Where(section => section.IsPlayable)
            .SelectMany(section => section.Pictures)
            .Where(picture => picture.Name.Contains(arguments.Text("only") ?? ""))
            .Select(picture => new Start(
                picture.Name,
                DepthFromAPicture,
                () => Played(new Session(arguments), picture.Stage)
            ));

    /// <summary>
    /// Returns the session and not the started game, because the crawl waits and taps through it
    /// and disposes of it.
    /// </summary>
    private static Session Played(Session session, Action<Session> play)
    {
        play(session.StartGame());
        return session;
    }

    /// <summary>
    /// Open is called many times, once to discover the first controls and again for each one tried,
    /// so it must lead to the same state every time.
    /// </summary>
    private sealed record Start(string Name, int Depth, Func<Session> Open);
}
