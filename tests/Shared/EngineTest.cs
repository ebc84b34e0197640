namespace Vortelin.Tests;

/// <summary>
/// The base of tests that need the engine: each gets an empty game with a data folder of its own,
/// and fails if an exception or missing content was logged.
/// </summary>
public abstract class EngineTest : IDisposable
{
    public const float FrameTime = 1f / 60;

    private readonly List<LogEntry> defects = [];

    protected EngineTest()
    {
        GameLoop.Start(new HostSettings { DataFolder = DataFolder, Clock = TestClock });
        Log.Written += Record;
    }

    protected string DataFolder { get; } = Directory.CreateTempSubdirectory("vortelin-test-").FullName;

    protected SimulatedClock TestClock { get; } = new();

    public virtual void Dispose()
    {
        GameLoop.Shutdown();
        Log.Written -= Record;
        Directory.Delete(DataFolder, recursive: true);
        GC.SuppressFinalize(this);
        Assert.True(defects.Count == 0, string.Join('\n', defects.Select(defect => defect.ToString()).Distinct()));
    }

    protected static void RunFrames(int count = 1)
    {
        for (var frame = 0; frame < count; frame++)
            GameLoop.Step(FrameTime);
    }

    protected static void RunSeconds(float seconds) => RunFrames(Maths.RoundToInt(seconds / FrameTime));

    /// <summary>Plays until a condition holds, and fails with the waiting routines if it doesn't in time.</summary>
    protected static void RunUntil(Func<bool> condition, float timeLimit = 30)
    {
        var deadline = Time.RealNow + timeLimit;
        while (!condition())
        {
            if (Time.RealNow > deadline)
                Assert.Fail($"Still waiting after {timeLimit} s.\n{string.Join('\n', Scheduler.Running)}");
            RunFrames();
        }
    }

    /// <summary>Hands over the defects logged so far, for a test that expects some.</summary>
    protected List<LogEntry> TakeDefects()
    {
        lock (defects)
        {
            List<LogEntry> taken = [.. defects];
            defects.Clear();
            return taken;
        }
    }

    /// <summary>Whether an entry of the log fails the test.</summary>
    protected virtual bool IsDefect(LogEntry entry) => entry.IsDefect;

    private void Record(LogEntry entry)
    {
        if (!IsDefect(entry))
            return;
        lock (defects)
            defects.Add(entry);
    }
}
