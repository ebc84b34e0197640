using System.Diagnostics;

namespace Vortelin.Playtest;

// A whole story map with its boss, played by the bot, whose own thinking is not counted.
internal static partial class Bench
{
    private static readonly BattlePlan EarlyBattle = new() { Map = 14 };
    private static readonly BattlePlan LateBattle = new() { Map = 59 };

    private static bool MeasureRealBattle(BattlePlan plan)
    {
        using var session = new Session(new Arguments()).StartGame();
        using var atlas = new SpriteAtlas((_, _) => new NoTexture(), inBackground: true);
        var list = new DrawList(atlas);
        BattlePlan.SkipMenu();

        // The first battle only warms the code and the sprites up.
        PlayMeasured(session, plan, list);
        var frames = PlayMeasured(session, plan, list);

        var times = frames.Select(frame => frame.Logic + frame.Drawing).Order().ToList();
        var logicShare = 100 * frames.Average(frame => frame.Logic) / (1000 * FrameTime);
        Console.WriteLine($"Story map {plan.Map}, {frames.Count} frames, {100 / logicShare:0} times real time");
        return Report("logic, % of real time", logicShare, budget: 2)
            & Report("logic and draw list, ms at the 99th percentile", times[times.Count * 99 / 100], budget: 2)
            & Report("logic, ms in the longest frame", frames.Max(frame => frame.Logic), budget: 16)
            & Report("bytes allocated a frame", frames.Average(frame => frame.Bytes), budget: 2048);
    }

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
            bot.Act();
            var (start, bytes) = (Stopwatch.GetTimestamp(), GC.GetAllocatedBytesForCurrentThread());
            session.Step();
            var logic = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
            SceneDrawing.Build(list, 576, 1024);
            var whole = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
            frames.Add((logic, whole - logic, GC.GetAllocatedBytesForCurrentThread() - bytes));
        }
        session.Fight();
        return frames;
    }
}
