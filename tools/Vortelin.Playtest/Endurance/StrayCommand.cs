namespace Vortelin.Playtest;

/// <summary>Brings the monkey to the deep screens and rare states that it seldom finds alone.</summary>
internal sealed class StrayCommand : ICommand
{
    public string Usage => "stray [WALKTHROUGH...] [--count N] [--seconds N]";

    public string Summary => "Breaks walkthroughs off at a random step, and lets the monkey go on from there.";

    public void Run(Arguments arguments)
    {
        string[] files =
            arguments.Words.Count > 0
                ? [.. arguments.Words]
                : [.. Directory.GetFiles(Repository.PathOf("tests/walkthroughs"), "*.play").Order()];
        int count = arguments.Number("count", 100);
        int failed = Enumerable
            .Range(arguments.Number("seed", 1), count)
            .Count(seed => !Survives(files[seed % files.Length], seed, arguments));
        if (failed > 0)
            throw new PlaytestFailure($"{failed} of {count} runs went wrong.");
        Console.WriteLine($"Survived {count} runs.");
    }

    private static bool Survives(string file, int seed, Arguments arguments)
    {
        var lines = Line.ReadAll(file).ToList();
        int steps = new RandomSource(seed).Range(1, lines.Count);
        // Walkthroughs are written for the first seed.
        using var session = new Session(arguments, seed: 1);
        var monkey = new Monkey(session, seed);
        try
        {
            new Walkthrough(session, arguments).PlayBeginning(lines.Take(steps));
            monkey.Play(arguments.Number("seconds", 40));
            monkey.GoHome();
            session.QuitGame();
            return true;
        }
        catch (PlaytestFailure failure)
        {
            Console.WriteLine($"Seed {seed}, after {lines[steps - 1]}: {monkey.Describe(failure)}");
            return false;
        }
    }
}
