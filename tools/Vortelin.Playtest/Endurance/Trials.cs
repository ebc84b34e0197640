using System.Diagnostics;

namespace Vortelin.Playtest;

/// <summary>The many independent attempts of a long run, one for each seed. "--jobs N" deals them to N processes.</summary>
internal sealed class Trials(Arguments arguments, int count, string noun)
{
    private const string ShareOption = "share";
    private const int AttemptsBetweenReports = 100;

    private readonly int jobs = Math.Min(arguments.Number("jobs", 1), count);

    /// <summary>Prints each failure as it happens, and fails at the end if there was any.</summary>
    /// <param name="prepare">Called once in each process. It gives the attempt, which says what went wrong, or null.</param>
    public void Run(Func<Func<int, string?>> prepare)
    {
        var watch = Stopwatch.StartNew();
        if (jobs > 1 && !arguments.Has(ShareOption))
            RunInOtherProcesses();
        else
            RunOwnShare(prepare(), watch);
        if (!arguments.Has(ShareOption))
            Console.WriteLine($"All {count} {noun} went well, in {watch.Elapsed.TotalSeconds:0} s.");
    }

    private void RunOwnShare(Func<int, string?> attempt, Stopwatch watch)
    {
        var share = arguments.Number(ShareOption, 0);
        int[] seeds =
        [
            .. Enumerable.Range(arguments.Number("seed", 1), count).Where((_, index) => index * jobs / count == share),
        ];
        var failed = 0;
        foreach (var (index, seed) in seeds.Index())
        {
            if (attempt(seed) is { } failure)
            {
                failed++;
                Console.WriteLine($"FAILED with --seed {seed}: {failure}\n");
            }
            if ((index + 1) % AttemptsBetweenReports == 0)
                Console.WriteLine(
                    $"Job {share + 1}: {index + 1} of {seeds.Length} {noun}, {failed} failed, {watch.Elapsed.TotalSeconds:0} s"
                );
        }
        if (failed > 0)
            throw new PlaytestFailure($"{failed} of {seeds.Length} {noun} went wrong.");
    }

    private void RunInOtherProcesses()
    {
        var workers = Enumerable
            .Range(0, jobs)
            .Select(share =>
                Process.Start("dotnet", [.. Environment.GetCommandLineArgs(), $"--{ShareOption}", $"{share}"])
            )
            .ToList();
        workers.ForEach(worker => worker.WaitForExit());
        var failed = workers.Count(worker => worker.ExitCode != 0);
        workers.ForEach(worker => worker.Dispose());
        if (failed > 0)
            throw new PlaytestFailure($"{failed} of {jobs} jobs met with failures.");
    }
}
