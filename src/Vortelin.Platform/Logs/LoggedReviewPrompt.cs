namespace Vortelin.Platform;

/// <summary>Notes in a local log that a phone would have asked for a review.</summary>
internal sealed class LoggedReviewPrompt(CappedLog log) : IReviewPrompt
{
    public void Show(Action<bool> onFinished)
    {
        log.Write("review requested");
        onFinished(log.IsAvailable);
    }
}
