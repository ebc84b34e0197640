/*
 * Poses an animator at evenly spaced points of one state and saves the screen at each, so the
 * spacing doesn't depend on the real frame rate. The animator's speed is held at 0 meanwhile, and
 * its earlier speed and state are put back at the end.
 */
namespace Vortelin.Game;

/// <summary>Steps through one state of an animator and writes each step as a numbered PNG.</summary>
public sealed class CaptureGIF : CaptureTool
{
    private const float StartDelay = 2;

    public required Animator animator;
    public float FramesPerSecond = 30;
    public string stateName = "Idle";

    protected override void OnStart() => StartRoutine(Record());

    private IEnumerator Record()
    {
        yield return Wait.Seconds(StartDelay);
        Log.Info("Start Capture");
        var (idle, speed) = (animator.CurrentState, animator.Speed);
        animator.Speed = 0;
        animator.PlayNow(stateName);

        // A length of 0.5 at 30 per second gives 15 steps, from 0/15 to 14/15, numbered 001 to
        // 015; a fractional product adds one more step.
        var frames = animator.CurrentLength * FramesPerSecond;
        for (var frame = 0; frame < frames; frame++)
        {
            animator.PlayNow(stateName, frame / frames);
            yield return Wait.EndOfFrame;
            Write($"{frame + 1:000}", Grab(ScreenshotWidth, ScreenshotHeight));
            yield return null;
        }

        animator.Speed = speed;
        animator.Play(idle);
        Log.Info("Screenshot Captured!");
    }
}
