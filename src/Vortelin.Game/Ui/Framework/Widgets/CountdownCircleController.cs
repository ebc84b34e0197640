/*
 * Initialize makes the circle full and transparent, Show fades it in, and StartCountdown empties
 * it frame by frame until SelfDestruction returns the node to the pool.
 */
namespace Vortelin.Game;

/// <summary>A circle that empties over a given time, and then goes back to its pool.</summary>
public sealed class CountdownCircleController : Component
{
    private const float FadeSeconds = 0.3f;

    public required CanvasGroup canvasGroup;
    public required Image imgCircle;

    private Routine? _countdownHandle;
    private Tween? _alphaTween;

    public void Initialize() => (canvasGroup.Alpha, imgCircle.FillAmount) = (0, 1);

    public void StartCountdown(float duration)
    {
        _countdownHandle?.Stop();
        _countdownHandle = StartRoutine(CountdownRoutine(duration));
    }

    public void Show()
    {
        _alphaTween?.Kill();
        _alphaTween = canvasGroup.TweenAlpha(1, FadeSeconds).From(0);
    }

    public void SelfDestruction()
    {
        // Stopped first, so that a running fade does not go on changing a pooled node.
        _alphaTween?.Kill();
        Pool.Release(Node);
    }

    private IEnumerator CountdownRoutine(float duration)
    {
        // With a duration of 2, a timer of 0.5 fills 0.75; a duration of zero skips the loop and
        // its division.
        for (var timer = 0f; timer < duration; timer += Time.Delta)
        {
            imgCircle.FillAmount = 1 - timer / duration;
            yield return null;
        }

        imgCircle.FillAmount = 0;
        SelfDestruction();
    }
}
