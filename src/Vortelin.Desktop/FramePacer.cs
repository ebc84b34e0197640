using System.Diagnostics;

namespace Vortelin.Desktop;

/// <summary>Holds the loop to a frame rate, whatever the display's.</summary>
internal sealed class FramePacer
{
    private readonly Stopwatch clock = Stopwatch.StartNew();
    private double lastFrame;

    /// <summary>
    /// Sleeps until the next frame is due and gives the seconds since the last. While the game keeps up that is exactly
    /// one period, however unevenly the thread wakes, so that motion is even.
    /// </summary>
    public float Wait(int framesPerSecond)
    {
        var period = 1.0 / Math.Max(framesPerSecond, 1);
        var due = lastFrame + period;
        var now = clock.Elapsed.TotalSeconds;
        if (now < due)
            Thread.Sleep(TimeSpan.FromSeconds(due - now));
        else if (now > due + period / 2)
            due = now;

        var elapsed = due - lastFrame;
        lastFrame = due;
        return (float)elapsed;
    }
}
