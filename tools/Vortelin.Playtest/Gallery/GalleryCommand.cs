namespace Vortelin.Playtest;

/// <summary>Saves the pictures of every <see cref="IGallerySection"/>.</summary>
internal sealed class GalleryCommand : ICommand
{
    public string Usage => "gallery DIR [--only TEXT] [--width PIXELS]";

    public string Summary => "Saves a picture of every screen and popup, and contact sheets of all art.";

    public void Run(Arguments arguments)
    {
        var folder = arguments.Word(0, "The folder");
        var filter = arguments.Text("only") ?? "";
        var pictures = Discovery.All<IGallerySection>().SelectMany(section => section.Pictures);

        var failures = new List<string>();
        foreach (var picture in pictures.Where(picture => picture.Name.Contains(filter)))
        {
            try
            {
                Take(picture, folder, arguments);
            }
            catch (PlaytestFailure failure)
            {
                failures.Add($"{picture.Name}: {failure.Message}");
            }
        }
        if (filter is "" or "art")
            SaveContactSheets(folder, arguments);
        PlaytestFailure.ThrowIfAny(failures);
    }

    private static void Take(GalleryPicture picture, string folder, Arguments arguments)
    {
        using var session = new Session(arguments).StartGame();
        picture.Stage(session);
        Screenshot.Save(
            Path.Combine(folder, $"{picture.Name}.png"),
            arguments.Number("width", Screenshot.DefaultWidth)
        );
        session.FailOnDefects();

        foreach (var label in UiProbe.VisibleLabels().Where(label => label.Overflows))
            Console.WriteLine($"{picture.Name}: \"{label.PlainText}\" does not fit {label.Node.Path}");
    }

    private static void SaveContactSheets(string folder, Arguments arguments)
    {
        using var session = new Session(arguments).StartGame();
        foreach (var family in Sprite.AllPaths.GroupBy(path => string.Join('-', path.Split('/').SkipLast(1).Take(2))))
            ContactSheet.Save(Path.Combine(folder, $"art-{family.Key}.png"), family);
        session.FailOnDefects();
    }
}
