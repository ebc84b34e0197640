namespace Vortelin.Playtest;

internal sealed class ButtonsCommand : ICommand
{
    private const string Gallery = "gallery";

    public string Usage => "buttons [new|middle|late|gallery]... [--depth N] [--coverage]";

    public string Summary =>
        "Taps every control within so many taps of a save's home screen, or of each picture of the gallery, and fails "
        + "on one that does nothing.";

    public void Run(Arguments arguments)
    {
        var crawl = new ButtonCrawl(mostTapsInARow: arguments.Number("depth", 8));
        int seed = arguments.Number("seed", 1);
        foreach (string source in arguments.Words is [] ? [.. SampleSaves.Names.Reverse(), Gallery] : arguments.Words)
        {
            if (source == Gallery)
                CrawlPictures(crawl, seed);
            else
                CrawlSave(crawl, source, seed);
            Console.WriteLine($"With {source}: {crawl.Controls} controls, {crawl.Taps} taps.");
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
    }

    private static void CrawlSave(ButtonCrawl crawl, string save, int seed)
    {
        var folder = SampleSaves.CopyOf(save);
        crawl.Run($"the {save} save", () => Played(folder.Resume(seed), session => session.OpenMenu()));
    }

    /// <summary>The pictures stage what taps alone don't soon lead to: results, events, battles and the rescue.</summary>
    private static void CrawlPictures(ButtonCrawl crawl, int seed)
    {
        foreach (
            var picture in Discovery
                .All<IGallerySection>()
                .Where(section => section.IsPlayable)
                .SelectMany(section => section.Pictures)
        )
            crawl.Run(picture.Name, () => Played(new Session(new Arguments(), seed), picture.Stage));
    }

    private static Session Played(Session session, Action<Session> play)
    {
        play(session.StartGame());
        return session;
    }
}
