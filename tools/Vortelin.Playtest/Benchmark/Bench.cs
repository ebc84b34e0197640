/*
 * Run first times an artificial scene without a window, then optionally in one, and after that
 * real battles, loading and play in a fresh process. The timings of the artificial scene share one
 * pattern: start BenchScene, warm up with RunFor, time laps with TimeLap and take their Median.
 * Each figure goes through Report, which prints it and returns whether it fits, and the results
 * are joined with & instead of && so that one failure does not skip the later measurements.
 */
using System.Diagnostics;

namespace Vortelin.Playtest;

/// <summary>Measures the engine under a heavy battle against its budgets. The figures mean something in Release only.</summary>
internal static partial class Bench
{
    private const int Bullets = 2000;
    private const float FrameTime = 1f / 60;

    /// <summary>Six frames hold exactly five physics steps, so every such lap does the same work.</summary>
    private const int FramesInALap = 6;
    private const int Laps = 100;
    private const int Rounds = 3;

    /// <summary>Long enough for the runtime to have optimised the hot code and for every buffer to have grown.</summary>
    private static readonly TimeSpan WarmUp = TimeSpan.FromSeconds(1.5);

    /// <summary>Prints the figures, and tells whether all are within budget.</summary>
    public static bool Run(bool withWindow)
    {
        Console.WriteLine(
            $"{Bullets} bullets, {BenchScene.EnemyCount} enemies, {BenchScene.ParticleCount} particles; median times"
        );
        // The best round counts: other programs can only add time.
        var (usual, crowded, allocated) = (double.MaxValue, double.MaxValue, 0L);
        // Times keep their minimum over the rounds, but allocations are added up, so a single byte
        // in any round breaks the budget of zero.
        for (var round = 0; round < Rounds; round++)
        {
            var result = MeasureWithoutWindow(Bullets);
            usual = Math.Min(usual, result.Milliseconds);
            allocated += result.Allocated;
            crowded = Math.Min(crowded, MeasureWithoutWindow(4 * Bullets).Milliseconds);
        }

        var isWithin = Report("logic and draw list, ms a frame", usual, budget: 2);
        isWithin &= Report("bytes allocated in the steady state", allocated, budget: 0);
        // Work that grows in line with the bullets gives about 4. If the usual frame takes 1 ms,
        // the crowded one may take 4.5 ms.
        isWithin &= Report($"cost of 4 times the bullets ({crowded:0.00} ms)", crowded / usual, budget: 4.5);
        if (withWindow)
        {
            var (whole, bare) = MeasureInWindow();
            isWithin &= Report(
                $"window frame ({whole:0.00} ms) to the graphics driver's part of it ({bare:0.00} ms)",
                whole / bare,
                budget: 1.3
            );
        }
        // Ends the artificial scene's game before MeasureRealBattle starts sessions of its own in
        // this process.
        GameLoop.Shutdown();
        isWithin &= MeasureRealBattle(EarlyBattle) & MeasureRealBattle(LateBattle) & MeasureLoading();
        // The played benchmark needs a process that has just started, so it runs as a child and is
        // judged by its exit code.
        return isWithin & (!withWindow || PassesInNewProcess($"--{PlayedOption}", "--window"));
    }

    private static (double Milliseconds, long Allocated) MeasureWithoutWindow(int bullets)
    {
        BenchScene.Start(bullets);
        using var atlas = new SpriteAtlas((_, _) => new NoTexture(), inBackground: false);
        var list = new DrawList(atlas);
        var frame = () =>
        {
            GameLoop.Step(FrameTime);
            SceneDrawing.Build(list, 576, 1024);
        };
        RunFor(WarmUp, frame);

        // Allocated before the first reading of the counter, since the array would otherwise count
        // against the budget of zero. For the same reason the second reading comes before Median,
        // which allocates while sorting.
        var times = new double[Laps];
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var lap = 0; lap < Laps; lap++)
            times[lap] = TimeLap(frame);
        var allocated = GC.GetAllocatedBytesForCurrentThread() - before;
        return (Median(times), allocated);
    }

    private static (double Whole, double Bare) MeasureInWindow()
    {
        using var window = DesktopWindow.Open(isSynced: false);
        BenchScene.Start(Bullets);
        var frame = () =>
        {
            window.ReadEvents();
            GameLoop.Step(FrameTime);
            window.Draw();
        };
        // The joined delegate calls both in turn, so the code of each of the two timed actions is
        // warm.
        RunFor(WarmUp, frame + window.Present);

        // In turns, so that whatever else the computer does slows both alike.
        var (whole, bare) = (new double[Laps], new double[Laps]);
        for (var lap = 0; lap < Laps; lap++)
        {
            whole[lap] = TimeLap(frame);
            bare[lap] = TimeLap(window.Present);
        }
        return (Median(whole), Median(bare));
    }

    private static void RunFor(TimeSpan duration, Action frame)
    {
        // The clock is checked only between frames, so the last one always finishes and may run
        // past the duration.
        for (var clock = Stopwatch.StartNew(); clock.Elapsed < duration; )
            frame();
    }

    private static double TimeLap(Action frame)
    {
        var start = Stopwatch.GetTimestamp();
        for (var i = 0; i < FramesInALap; i++)
            frame();
        // Gives the mean of one frame: a lap of 12 ms counts as 2 ms. Timing single frames would
        // mix those with and without a physics step.
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds / FramesInALap;
    }

    /// <summary>
    /// For an even count this is the upper of the two middle values: of 100 laps, the 51st
    /// shortest.
    /// </summary>
    private static double Median(double[] times) => times.Order().ElementAt(times.Length / 2);

    private static bool Report(string figure, double value, double budget)
    {
        // The comparison uses the unrounded value, so 2.004 against 2 is printed as 2 and still
        // marked OVER. A value equal to the budget passes.
        Console.WriteLine($"{(value <= budget ? "ok  " : "OVER")} {figure}: {value:0.##} (at most {budget})");
        return value <= budget;
    }

    /// <summary>
    /// Drops the pixels it is given, so an atlas can do its work without a graphics device.
    /// </summary>
    private sealed class NoTexture : ITexture
    {
        public void Write(int x, int y, int width, int height, ReadOnlySpan<byte> pixels) { }

        public void Dispose() { }
    }
}
