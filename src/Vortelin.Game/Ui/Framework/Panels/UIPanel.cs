namespace Vortelin.Game;

/// <summary>A panel that zooms open and shut on its height, and takes touches only while open.</summary>
public class UIPanel : Component
{
    public required CanvasGroup canvasGroup;

    private Routine? behaviorZoomIn;
    private Routine? behaviorZoomOut;

    /// <summary>Nothing in the game uses it at present.</summary>
    public virtual void SetCanvasGroupActive(bool isActive)
    {
        canvasGroup.Alpha = isActive ? 1 : 0;
        canvasGroup.BlocksPointer = isActive;
        if (!isActive)
            StopAllRoutines();
    }

    public Routine StartZoomIn(float duration) => behaviorZoomIn = StartZoom(isOpening: true, duration);

    public Routine StartZoomOutAndStop(float duration) => behaviorZoomOut = StartZoom(isOpening: false, duration);

    public void StopZoomIn() => behaviorZoomIn?.Stop();

    public void StopZoomOut() => behaviorZoomOut?.Stop();

    private Routine StartZoom(bool isOpening, float duration)
    {
        StopZoomIn();
        StopZoomOut();
        Node.SetActive(true);
        Node.KillTweens();
        Node.TweenScaleY(isOpening ? 1 : 0, duration);
        return StartRoutine(Scheduler.Delay(null, () => canvasGroup.BlocksPointer = isOpening));
    }
}
