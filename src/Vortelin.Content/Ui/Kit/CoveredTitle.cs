namespace Vortelin.Content;

/// <summary>Hides a dialog's ribbon and close button while a later dialog lies over it, which has its own.</summary>
public sealed class CoveredTitle(params CanvasGroup[] parts) : Component
{
    private const float FadeSeconds = 0.12f;

    private static readonly List<CoveredTitle> Open = [];

    static CoveredTitle() => GameLoop.ResetOnShutdown(Open.Clear);

    protected override void OnEnable() => Open.Add(this);

    protected override void OnDisable() => Open.Remove(this);

    protected override void OnLateUpdate()
    {
        var alpha = ReferenceEquals(Open[^1], this) ? 1 : 0;
        foreach (var part in parts)
            part.Alpha = Maths.MoveTowards(part.Alpha, alpha, Time.RealDelta / FadeSeconds);
    }
}
