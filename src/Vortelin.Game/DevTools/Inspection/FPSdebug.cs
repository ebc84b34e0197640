/*
 * Counts frames and real time until refreshRate seconds have passed, then divides the two and
 * starts again, so 30 frames in 0.5 seconds give 60.
 */
namespace Vortelin.Game;

/// <summary>Measures the frame rate.</summary>
public sealed class FPSdebug : Singleton<FPSdebug>
{
    public float refreshRate = 0.5f;
    public Label? fpsText;

    private float timer;
    private int frameCount;
    private float fps;

    /// <summary>
    /// Zero until the first interval ends, then the rate of the last full interval.
    /// </summary>
    public float GetFPS() => fps;

    protected override void OnUpdate()
    {
        frameCount++;
        timer += Time.RealDelta;
        if (timer < refreshRate)
            return;
        (fps, timer, frameCount) = (frameCount / timer, 0, 0);
        fpsText?.Text = $"FPS: {fps:N2}";
    }
}
