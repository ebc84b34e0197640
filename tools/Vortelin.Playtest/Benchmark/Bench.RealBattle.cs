using System.Runtime;

namespace Vortelin.Playtest;

// A whole story map with its boss, played by the bot, whose own thinking is not counted.
internal static partial class Bench
{
    private static readonly BattlePlan EarlyBattle = new() { Map = 14 };
    private static readonly BattlePlan LateBattle = new() { Map = 59 };
    private static readonly TimeSpan OptimiserQuietTime = TimeSpan.FromSeconds(0.5);

    private static bool MeasureRealBattle(BattlePlan plan)
    {
        using var session = new Session(new Arguments()).StartGame();
        using var atlas = new SpriteAtlas((_, _) => new NoTexture(), inBackground: true);
        var list = new DrawList(atlas);
        BattlePlan.SkipMenu();

        // The first battle also compiles code as it goes, and has to stay smooth all the same.
        var longestCold = PlayMeasured(session, plan, list).Max(frame => frame.Logic);
        AwaitOptimiser();
        var frames = PlayMeasured(session, plan, list);

        var times = frames.Select(frame => frame.Logic + frame.Drawing).Order().ToList();
        var logicShare = 100 * frames.Average(frame => frame.Logic) / (1000 * FrameTime);
        Console.WriteLine($"Story map {plan.Map}, {frames.Count} frames, {100 / logicShare:0} times real time");
        return Report("logic, ms in the longest frame of the first playing", longestCold, budget: 16)
            & Report("logic, % of real time", logicShare, budget: 2)
            & Report("logic and draw list, ms at the 99th percentile", times[times.Count * 99 / 100], budget: 2)
            & Report("logic, ms in the longest frame", frames.Max(frame => frame.Logic), budget: 16)
            & Report("bytes allocated a frame", frames.Average(frame => frame.Bytes), budget: 2048);
    }

    /// <summary>
    /// Minutes of play pass in a second here, which leaves the runtime thousands of methods to optimise at once.
    /// It holds up the game's thread while it swaps in such a batch, so let it catch up before measuring.
    /// </summary>
    private static void AwaitOptimiser()
    {
        long compiled;
        do
        {
            compiled = JitInfo.GetCompiledMethodCount();
            Thread.Sleep(OptimiserQuietTime);
        } while (JitInfo.GetCompiledMethodCount() != compiled);
    }

    /// <summary>
    /// Counts the work of this thread alone. Without a window a frame that saves also waits for the disk, however long that
    /// takes; in a window a worker does that.
    /// </summary>
    private static List<(double Logic, double Drawing, long Bytes)> PlayMeasured(
        Session session,
        BattlePlan plan,
        DrawList list
    )
    {
        var (battle, bot) = (session.StartBattle(plan), new Bot());
        List<(double, double, long)> frames = [];
        while (!battle.HasEnded)
        {
            Session.KeepAlive(battle);
            if (session.AnswerWhatIsAsked(battle))
                continue;
            bot.Act();
            var (start, bytes) = (ThreadClock.Milliseconds, GC.GetAllocatedBytesForCurrentThread());
            session.Step();
            var logic = ThreadClock.Milliseconds - start;
            SceneDrawing.Build(list, 576, 1024);
            var whole = ThreadClock.Milliseconds - start;
            frames.Add((logic, whole - logic, GC.GetAllocatedBytesForCurrentThread() - bytes));
        }
        session.Fight();
        return frames;
    }
}
