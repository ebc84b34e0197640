using System.Diagnostics;

namespace Vortelin.Playtest;

// What a player gets: a window, real speed, and a process that has just been started.
internal static partial class Bench
{
    public const string PlayedOption = "played";

    private const int WorstShown = 3;

    private static readonly TimeSpan MinimisedTime = TimeSpan.FromSeconds(10);

    /// <summary>Wins the first battle after the start, opens the screens of the menu, and then minimises the window.</summary>
    public static bool MeasurePlayed(Arguments arguments)
    {
        using var session = new Session(arguments).StartGame();
        var where = "battle";
        List<(string Where, FrameWork Work)> frames = [];
        session.Shown += work => frames.Add((where, work));

        session.StartBattle(EarlyBattle);
        frames.Clear();
        // The victory counts too: the player still steers in the frame that settles the battle.
        session.Fight(() => GamePlayManager.Current is { IsSettled: true }, isInvulnerable: true);
        var isWithin = ReportLongest("while the player steers", frames, budget: 16);

        session.OpenMenu();
        frames.Clear();
        foreach (var place in MenuPlace.Everyday.Where(place => place.Key is not null))
        {
            where = place.Name;
            place.Open(session);
            session.Wait(1);
            where = "";
            session.Dismiss();
        }
        frames.RemoveAll(frame => frame.Where == "");
        isWithin &= ReportLongest("while a screen opens", frames, budget: 33);

        var share = Task.Run(MeasureProcessor);
        session.PlayMinimised(share);
        return isWithin & Report("processor when minimised, % of a core", share.Result, budget: 3);
    }

    /// <summary>Lets what was under way finish first.</summary>
    private static async Task<double> MeasureProcessor()
    {
        await Task.Delay(MinimisedTime);
        var (start, before) = (Stopwatch.GetTimestamp(), Environment.CpuUsage.TotalTime);
        await Task.Delay(MinimisedTime);
        return 100 * ((Environment.CpuUsage.TotalTime - before) / Stopwatch.GetElapsedTime(start));
    }

    private static bool ReportLongest(string when, List<(string Where, FrameWork Work)> frames, double budget)
    {
        // On a busy machine the longest are those that lost the processor, so show the hardest ones too.
        var longest = frames.OrderByDescending(frame => frame.Work.Own).Take(WorstShown);
        var hardest = frames.OrderByDescending(frame => frame.Work.Processor).Take(WorstShown);
        foreach (var (where, work) in longest.Union(hardest))
            Console.WriteLine(
                $"     {where}: {work.Own:0.0} ms ({work.Processor:0.0} ms of work, garbage collection {work.Collection:0.0} ms), "
                    + $"and the graphics driver's {work.Driver:0.0} ms"
            );
        return Report($"the game's own work in a frame {when}, ms", frames.Max(frame => frame.Work.Own), budget);
    }
}

/// <summary>The milliseconds that a frame in the window took.</summary>
/// <param name="Own">Logic, the draw list, and making and sending sprites.</param>
/// <param name="Processor">The part of it in which this thread had a processor. The rest went to other programs, or to waits.</param>
/// <param name="Collection">For how long the garbage collector stopped all threads, whichever of them needed memory.</param>
/// <param name="Driver">What the graphics driver took to draw and show it.</param>
internal readonly record struct FrameWork(double Own, double Processor, double Collection, double Driver);
