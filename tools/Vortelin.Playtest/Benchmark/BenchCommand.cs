namespace Vortelin.Playtest;

internal sealed class BenchCommand : ICommand
{
    public string Usage => "bench";

    public string Summary => "Measures the engine in a crowded battle; with --window, the whole frame too.";

    public void Run(Arguments arguments)
    {
        if (!Bench.Run(arguments.Has("window")))
            throw new PlaytestFailure("The engine is over its budget.");
    }
}
