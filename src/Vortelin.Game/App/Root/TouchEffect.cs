namespace Vortelin.Game;

/// <summary>The sparkle that answers a press. A battle has none, since there the finger flies the mount.</summary>
public sealed class TouchEffect : Component
{
    /// <summary>Its emitters, and those below it, burst at every press.</summary>
    public required ParticleEmitter sparkle;

    protected override void OnEnable() => UiPointer.Pressed += ShowAt;

    protected override void OnDisable() => UiPointer.Pressed -= ShowAt;

    private void ShowAt(PointerEvent press)
    {
        if (ApplicationManager.instance.IsInGameplayScene())
            return;
        Node.Rect.AnchoredPosition = press.Position;
        sparkle.Clear();
        sparkle.Play();
    }
}
