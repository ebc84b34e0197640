/*
 * Drives the alpha of both ends of a line through one tween sequence, which each Trigger starts
 * afresh.
 */
namespace Vortelin.Game;

/// <summary>Fades a line in, holds it and fades it out again.</summary>
public sealed class LineRendererFlasher : Component
{
    public required LineRenderer lineRenderer;
    public float totalDuration = 1;
    public float easeInPercent = 0.5f;
    public float easeOutPercent = 0.5f;
    public float startAlpha;
    public float endAlpha = 1;

    public void Trigger()
    {
        // An earlier flash still running would otherwise go on writing alpha against the new one.
        Tween.KillAll(this);
        SetAlpha(startAlpha);
        // With shares of 0.2 and 0.3, a 2-second flash holds for 1 second; shares adding up to 1
        // or more leave no hold.
        Tween
            .Sequence(this)
            .Then(Tween.Value(startAlpha, endAlpha, totalDuration * easeInPercent, SetAlpha).Linear())
            .Rest(totalDuration * Math.Max(0, 1 - easeInPercent - easeOutPercent))
            .Then(Tween.Value(endAlpha, startAlpha, totalDuration * easeOutPercent, SetAlpha).Linear());
    }

    private void SetAlpha(float alpha)
    {
        lineRenderer.StartColor = lineRenderer.StartColor.SetAlpha(alpha);
        lineRenderer.EndColor = lineRenderer.EndColor.SetAlpha(alpha);
    }
}
