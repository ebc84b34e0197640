using System.Diagnostics;

namespace Vortelin.Playtest;

// Frames run as fast as they can here, so these times are work alone, without the waits of animations.
internal static partial class Bench
{
    public const string StartOption = "time-start";

    /// <summary>Goes from the start of this process to the menu, and exits with whether that was within budget.</summary>
    public static bool MeasureOwnStart(Arguments arguments)
    {
        using var session = new Session(arguments).StartGame();
        session.Tap("Click to play");
        session.WaitUntil(() => Scenes.CurrentName == SceneNames.MainMenu && !SceneLoader.isLoading, "the menu");
        var start = DateTime.UtcNow - Process.GetCurrentProcess().StartTime.ToUniversalTime();
        var isWithin = Report($"start to menu, s (and {Time.RealNow:0.0} s of animation)", start.TotalSeconds, 2);

        var loading = Stopwatch.StartNew();
        session.StartBattle(LateBattle, touches: false);
        return isWithin & Report("menu to the first battle, s", loading.Elapsed.TotalSeconds, budget: 1);
    }

    /// <summary>In a new process, since this one has compiled the code already.</summary>
    private static bool MeasureLoading()
    {
        using var session = new Session(new Arguments());
        SampleSaves.Write(session, "late");
        return PassesInNewProcess($"--{StartOption}", "1", "--data-dir", session.Host.DataFolder);
    }

    private static bool PassesInNewProcess(params string[] options)
    {
        string[] program = [Environment.ProcessPath ?? "dotnet"];
        if (Path.GetFileNameWithoutExtension(program[0]) == "dotnet")
            program = [.. program, typeof(Bench).Assembly.Location];
        using var bench = Process.Start(program[0], [.. program[1..], "bench", .. options]);
        bench.WaitForExit();
        return bench.ExitCode == 0;
    }
}
