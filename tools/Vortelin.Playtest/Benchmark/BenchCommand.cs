/*
 * Maps the command-line options to one Bench method and turns its verdict into success or an
 * exception.
 */
namespace Vortelin.Playtest;

/// <summary>Runs one of the benchmarks, and fails if a figure is over its budget.</summary>
internal sealed class BenchCommand : ICommand
{
    public string Usage => "bench [--campaign BATTLES | --endless MINUTES | --evening MINUTES]";

    public string Summary =>
        "Measures crowded battles and loading; with --window, the whole frame too. The options measure memory instead.";

    public void Run(Arguments arguments)
    {
        // The first option present wins and the others are ignored. The two named by constants are
        // those Bench passes to the processes it starts, and Usage does not list them.
        bool isWithin =
            arguments.Has(Bench.StartOption) ? Bench.MeasureOwnStart(arguments)
            : arguments.Has(Bench.PlayedOption) ? Bench.MeasurePlayed(arguments)
            : arguments.Has("campaign") ? Bench.MeasureBattles(arguments, arguments.Number("campaign", 0))
            : arguments.Has("endless") ? Bench.MeasureEndless(arguments, arguments.Number("endless", 0))
            : arguments.Has("evening") ? Bench.MeasureEvening(arguments, arguments.Number("evening", 0))
            : Bench.Run(arguments.Has("window"));
        // Thrown only after the measurements have finished, so their figures are already printed.
        if (!isWithin)
            throw new PlaytestFailure("The game is over its budget.");
    }
}
