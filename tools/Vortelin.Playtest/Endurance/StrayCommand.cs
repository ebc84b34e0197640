namespace Vortelin.Playtest;

/// <summary>Brings the monkey to the deep screens and rare states that it seldom finds alone.</summary>
internal sealed class StrayCommand : ICommand
{
    public string Usage => "stray [WALKTHROUGH...] [--count N] [--jobs N] [--seconds N]";

    public string Summary => "Breaks walkthroughs off at a random step, and lets the monkey go on from there.";

    public void Run(Arguments arguments)
    {
        string[] files =
            arguments.Words.Count > 0
                ? [.. arguments.Words]
                :
                [
                    .. Directory
                        .GetFiles(Repository.PathOf("tests/walkthroughs"), "*.play")
                        .Where(IsForPlayers)
                        .Order(),
                ];
        new Trials(arguments, arguments.Number("count", 100), "runs").Run(() =>
            seed => Attempt(files[seed % files.Length], seed, arguments)
        );
    }

    /// <summary>The monkey knows no way home from the developers' scenes, nor what their tools switch off.</summary>
    private static bool IsForPlayers(string file) => Line.ReadAll(file).All(line => line.Verb != "dev");

    private static string? Attempt(string file, int seed, Arguments arguments)
    {
        var lines = Line.ReadAll(file).ToList();
        var steps = new RandomSource(seed).Range(1, lines.Count);
        // Walkthroughs are written for the first seed.
        using var session = new Session(arguments, seed: 1);
        var monkey = new Monkey(session, seed);
        try
        {
            new Walkthrough(session, arguments).PlayBeginning(lines.Take(steps));
            monkey.Play(arguments.Number("seconds", 40));
            monkey.GoHome();
            session.QuitGame();
            return null;
        }
        catch (PlaytestFailure failure)
        {
            return $"From {lines[steps - 1]}, {monkey.Describe(failure)}";
        }
    }
}
