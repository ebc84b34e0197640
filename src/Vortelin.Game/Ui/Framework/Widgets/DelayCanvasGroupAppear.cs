namespace Vortelin.Game;

/// <summary>Fades a group in when it is created.</summary>
public sealed class DelayCanvasGroupAppear : Component
{
    private const float FadeSeconds = 0.3f;

    public required CanvasGroup canvasGroup;

    protected override void OnCreate()
    {
        canvasGroup.Alpha = 0;
        canvasGroup.TweenAlpha(1, FadeSeconds);
    }
}
