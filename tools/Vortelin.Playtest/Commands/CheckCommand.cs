namespace Vortelin.Playtest;

internal sealed class CheckCommand : ICommand
{
    public string Usage => "check";

    public string Summary => "Checks the content: everything builds, and whatever is asked for exists.";

    public void Run(Arguments arguments)
    {
        using var session = new Session(arguments).StartGame();
        session.Wait(ContentCheck.BootTime);
        foreach (var check in Discovery.All<ContentCheck>())
            Log.Guard(() => Console.WriteLine(check.Run()));

        if (session.TakeDefects() is { Count: > 0 } defects)
            throw new PlaytestFailure($"{defects.Count} faults in the content:\n{string.Join('\n', defects)}");
    }
}
