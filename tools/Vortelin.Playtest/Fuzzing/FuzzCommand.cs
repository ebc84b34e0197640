/*
 * Starts the game again and again from one recorded folder, each time with damage that follows
 * from a seed. Run gives Trials a setup that caps memory, records the folder once and returns the
 * function that tries a single seed. Attempt resumes a copy, damages it and plays it, returning
 * null when nothing is thrown and a report otherwise.
 */
namespace Vortelin.Playtest;

/// <summary>Starts the game on damaged files, remote values and replies.</summary>
internal sealed class FuzzCommand : ICommand
{
    /// <summary>
    /// 1 &lt;&lt; 30 is 1,073,741,824 bytes, or 1 GiB. The runtime expects an unsigned 64-bit value
    /// for this setting.
    /// </summary>
    private const ulong MostBytes = 1 << 30;

    private static readonly TimeSpan LongestStart = TimeSpan.FromMinutes(5);

    public string Usage =>
        "fuzz [--count N] [--jobs N] [--seconds N] [--values N] [--only save|storage|backup|settings|remote|replies|rivals]";

    public string Summary =>
        "Starts the game on damaged saves, storages, settings, remote values and service replies, and among rude rivals. "
        + "Changing several values at once finds faults sooner.";

    public void Run(Arguments arguments) =>
        new Trials(arguments, arguments.Number("count", 10_000), "damaged starts").Run(() =>
        {
            LimitMemory();
            var sound = SoundFolder.Record();
            return seed => Attempt(sound, seed, arguments);
        });

    /// <summary>A loop that a damaged number has made endless must not use up the machine's memory.</summary>
    private static void LimitMemory()
    {
        AppContext.SetData("GCHeapHardLimit", MostBytes);
        // The collector reads its settings when the process starts, so a limit set later counts
        // only after this call.
        GC.RefreshMemoryLimit();
    }

    /// <summary>A frame that never ends can't be broken off, so the whole run ends with it.</summary>
    private static void GiveUp(int seed, DamagedStart start)
    {
        Console.WriteLine($"FAILED with --seed {seed}: {start}\nThe game hangs.");
        Environment.Exit(1);
    }

    private static string? Attempt(SoundFolder sound, int seed, Arguments arguments)
    {
        using var session = sound.Copy.Resume(seed);
        using var start = new DamagedStart(session, sound, arguments);
        try
        {
            start.Damage(arguments.Text("only") is { } kind ? Enum.Parse<Victim>(kind, ignoreCase: true) : null);
            // Started after the damage, so only the game's own time counts. It fires on another
            // thread, which is how it can act while Play is stuck, and leaving the block disposes
            // it.
            using var watchdog = new Timer(_ => GiveUp(seed, start), null, LongestStart, Timeout.InfiniteTimeSpan);
            if (arguments.Has("verbose"))
                Console.WriteLine($"Seed {seed}: {start}");
            start.Play();
            return null;
        }
        catch (Exception failure)
        {
            string report = PlaytestFailure.Describe(failure);
            return $"{start}\n{(arguments.Has("verbose") ? report : string.Join('\n', report.Split('\n').Take(7)))}";
        }
    }
}
