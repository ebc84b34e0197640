namespace Vortelin.Playtest;

/// <summary>Runs every content check, and listens to the mix of a battle.</summary>
internal sealed class CheckCommand : ICommand
{
    /// <summary>The mixer's limiter is for rare moments. If it works all the time, the music pumps.</summary>
    private const int MostLimitedFrames = 60;

    public string Usage => "check";

    public string Summary =>
        "Checks the content: everything builds, whatever is asked for exists, buttons are heard and sounds are clean.";

    public void Run(Arguments arguments)
    {
        CheckContent(arguments);

        var mix = BattleMix.Record(arguments.Number("seed", 1));
        Console.WriteLine(mix);
        if (mix.LimitedFrames > MostLimitedFrames)
            throw new PlaytestFailure("The sounds of a battle add up to more than the speakers can play.");
    }

    private static void CheckContent(Arguments arguments)
    {
        using var session = new Session(arguments).StartGame();
        session.Wait(ContentCheck.BootTime);
        foreach (var check in Discovery.All<ContentCheck>())
            Log.Guard(() => Console.WriteLine(check.Run()));

        if (session.TakeDefects() is { Count: > 0 } defects)
            throw new PlaytestFailure($"{defects.Count} faults in the content:\n{string.Join('\n', defects)}");
    }
}
