/*
 * Runs the gallery from the command line: it collects the pictures of all sections, keeps those
 * whose name matches, and stages each in a session of its own. Take does the work for one picture
 * and returns its flaws as texts. Run gathers these along with exceptions, so that one broken
 * picture doesn't hide the rest, and reports them together at the end. Without a folder the checks
 * still run, but nothing is saved.
 */
namespace Vortelin.Playtest;

/// <summary>Stages the pictures of every <see cref="IGallerySection"/>, and saves them if a folder is given.</summary>
internal sealed class GalleryCommand : ICommand
{
    /// <summary>Lets texts breathe, and a screen shrink a little over the tip banner.</summary>
    private const float SmallestShare = 0.94f;

    public string Usage => "gallery [DIR] [--only TEXT] [--width PIXELS [--height PIXELS]]";

    public string Summary =>
        "Shows every screen and popup, and fails on texts that are small or don't fit; saves pictures and sheets of all art in DIR.";

    public void Run(Arguments arguments)
    {
        if (arguments.Has("data-dir"))
            throw new PlaytestFailure("Every picture starts from a save of its own, so gallery takes no --data-dir.");
        var folder = arguments.Words.FirstOrDefault();
        // An empty filter matches every name. The match is case-sensitive and finds any part:
        // "season" also picks league-trophy-season.
        var filter = arguments.Text("only") ?? "";
        var pictures = Discovery
            .All<IGallerySection>()
            .SelectMany(section => section.Pictures)
            .Where(picture => picture.Name.Contains(filter))
            .ToList();
        // "art" may match no picture, since it also asks for the contact sheets. It is still used
        // as a filter, so names that contain it, such as road-start, are taken too.
        if (pictures.Count == 0 && filter != "art")
            throw new PlaytestFailure($"No picture's name contains \"{filter}\".");

        var failures = new List<string>();
        foreach (var picture in pictures)
        {
            // A NoWindowException isn't caught, so it ends the whole run instead of being listed
            // for one picture.
            try
            {
                failures.AddRange(Take(picture, folder, arguments).Select(flaw => $"{picture.Name}: {flaw}"));
            }
            catch (Exception failure) when (failure is not NoWindowException)
            {
                failures.Add($"{picture.Name}: {PlaytestFailure.Describe(failure)}");
            }
        }
        // Any other filter, such as "road", leaves the sheets out.
        if (folder != null && (filter is "" or "art"))
            SaveContactSheets(folder, arguments);
        PlaytestFailure.ThrowIfAny(failures);
    }

    /// <summary>Returns what can be seen to be wrong.</summary>
    public static List<string> Take(GalleryPicture picture, string? folder, Arguments arguments)
    {
        using var session = new Session(arguments).StartGame();
        picture.Stage(session);
        // Saved before the checks below, so a picture with defects can still be looked at.
        if (folder != null)
            Screenshot.Save(
                Path.Combine(folder, $"{picture.Name}.png"),
                arguments.Number("width", Screenshot.DefaultWidth),
                arguments.Number("height", 0)
            );
        session.FailOnDefects();
        // The list is filled before the session is disposed, while the labels still exist. FlawOf
        // returns null for a good label, and OfType drops those.
        return [.. UiProbe.VisibleLabels().Select(FlawOf).OfType<string>()];
    }

    /// <summary>
    /// Reports one flaw at most for a label, with overflow first. For a smallest size of 20 the
    /// limit is 20 * 0.94 = 18.8, so 18.5 is reported and 19 passes.
    /// </summary>
    private static string? FlawOf(Label label)
    {
        if (label.Overflows)
            return $"\"{label.PlainText}\" does not fit {label.Node.Path}";
        var size = UiProbe.LetterSize(label);
        return size < Kit.SmallestSize(label.Style.Weight) * SmallestShare
            ? $"\"{label.PlainText}\" is only {size:0.#} units high at {label.Node.Path}"
            : null;
    }

    private static void SaveContactSheets(string folder, Arguments arguments)
    {
        using var session = new Session(arguments).StartGame();
        // Groups by the first two folders: "a/b/c/d.png" loses its file name, keeps a and b, and
        // lands in art-a-b.png. A sprite directly in "a" goes to art-a.png.
        foreach (var family in Sprite.AllPaths.GroupBy(path => string.Join('-', path.Split('/').SkipLast(1).Take(2))))
            ContactSheet.Save(Path.Combine(folder, $"art-{family.Key}.png"), family);
        session.FailOnDefects();
    }
}
