/*
 * Draws the stage lock and plays its two animations as routines that the caller can wait for.
 * StartShow resets it, the shake runs until its time is up or isShaking is cleared, and the
 * unlocking ends by switching the node off.
 */
namespace Vortelin.Game;

/// <summary>The lock on a stage, with the stars that the player has and those that open it.</summary>
public sealed class UIStageListLock_Controller : Component
{
    private const string Format = "<color=white>{0}</color> / {1}";
    private const float StepTime = 0.4f;

    public required Label textStarAmount;
    public required Image imageLock;
    public required CanvasGroup canvasGroup;

    /// <summary>
    /// Both the stop signal for Shake and the state that the stage list reads to hold back taps.
    /// </summary>
    public bool isShaking { get; private set; }

    public void StartShow(int amount, int max)
    {
        Node.SetActive(true);
        isShaking = false;
        textStarAmount.Text = string.Format(Format, amount, max);
        // Undoes what Unlock leaves behind: a lock raised by 30, three times its size and
        // transparent.
        imageLock.Node.Rect.AnchoredPosition = Vector2.Zero;
        imageLock.Node.Scale = Vector2.One;
        imageLock.Alpha = 1;
        canvasGroup.TweenAlpha(1, StepTime).From(0);
    }

    /// <summary>Rattles for a while, or until <see cref="StartEndShake"/>.</summary>
    public Routine StartBeginShake(float seconds) => StartRoutine(Shake(seconds));

    public void StartEndShake() => isShaking = false;

    public Routine StartUnlock() => StartRoutine(Unlock());

    private IEnumerator Shake(float seconds)
    {
        for (isShaking = true; isShaking && seconds > 0; seconds -= Time.Delta)
        {
            // Each frame's offset is taken from zero, so the lock stays within 3 units and doesn't
            // drift.
            imageLock.Node.Rect.AnchoredPosition = Rng.InsideUnitCircle * 3;
            yield return null;
        }
        isShaking = false;
    }

    private IEnumerator Unlock()
    {
        // The shake can end on any offset, so the rise starts from the middle.
        imageLock.Node.Rect.AnchoredPosition = Vector2.Zero;
        yield return imageLock.Node.Rect.TweenAnchoredY(30, StepTime).WaitForEnd();
        // Not waited for, so the fade runs together with the growth below; rise and growth make
        // 0.8 seconds in all.
        imageLock.TweenAlpha(0, StepTime);
        yield return imageLock.Node.TweenScale(3, StepTime).WaitForEnd();
        Node.SetActive(false);
    }
}
