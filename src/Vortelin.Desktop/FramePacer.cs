using System.Diagnostics;

namespace Vortelin.Desktop;

/// <summary>
/// Holds the loop to a frame rate, and tells each frame how much time it stands for. Motion looks even only if that is
/// the time for which the display will show the frame, whatever the moment at which this thread happens to wake.
/// </summary>
/// <param name="now">Reads a clock, in seconds.</param>
/// <param name="sleep">Waits for so many seconds.</param>
internal sealed class FramePacer(Func<double> now, Action<double> sleep)
{
    /// <summary>How much of a late or early wake-up the next frame makes good. More would show.</summary>
    private const double Correction = 0.1;

    /// <summary>How far off a frame may be, in refreshes, before the display must have skipped some.</summary>
    private const double Tolerance = 0.6;

    private double lastFrame = now();

    public FramePacer()
        : this(
            () => Stopwatch.GetTimestamp() / (double)Stopwatch.Frequency,
            time => Thread.Sleep(TimeSpan.FromSeconds(time))
        ) { }

    /// <summary>
    /// For how many of the display's refreshes each frame is shown, so that the rate is the wanted one or the next above.
    /// </summary>
    public static int RefreshesPerFrame(double refreshRate, int framesPerSecond) =>
        Math.Max(1, (int)(refreshRate / framesPerSecond + 0.05));

    /// <summary>Starts afresh after a time in which no frame was due.</summary>
    public void Restart() => lastFrame = now();

    /// <summary>Waits on a display that holds the loop back itself, and gives the seconds since the last frame.</summary>
    /// <param name="refresh">The seconds between two refreshes.</param>
    /// <param name="refreshes">How many of them a frame is to last.</param>
    public float WaitForDisplay(double refresh, int refreshes)
    {
        var due = lastFrame + refresh * refreshes;
        var late = now() - due;
        if (late < -Tolerance * refresh)
        {
            // It doesn't hold the loop back after all, or not for long enough.
            sleep(-late);
            late = 0;
        }
        var skipped = late > Tolerance * refresh ? Math.Round(late / refresh) : 0;
        return Advance((refreshes + skipped) * refresh + (late - skipped * refresh) * Correction);
    }

    /// <summary>Sleeps until the next frame is due, and gives the seconds since the last.</summary>
    public float WaitForClock(int framesPerSecond)
    {
        var period = 1.0 / framesPerSecond;
        var late = now() - lastFrame - period;
        if (late < 0)
            sleep(-late);
        return Advance(late > period / 2 ? period + late : period);
    }

    private float Advance(double elapsed)
    {
        lastFrame += elapsed;
        return (float)elapsed;
    }
}
