namespace Vortelin.Game;

/// <summary>The platform's own "rate this game" prompt.</summary>
public interface IReviewPrompt
{
    /// <summary>Shows the prompt and reports whether it could be shown.</summary>
    void Show(Action<bool> onFinished);
}
