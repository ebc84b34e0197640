namespace Vortelin.Engine;

/// <summary>Tells when a sprite comes into the camera's view. It works without a window too.</summary>
public sealed class VisibilityWatcher : Component
{
    public event Action? BecameVisible;

    public required SpriteRenderer Target { get; init; }

    public bool IsVisible { get; private set; }

    protected override void OnLateUpdate()
    {
        var isVisible = Target.IsActiveAndEnabled && Target.Bounds.Overlaps(Camera.Main.View);
        if (isVisible == IsVisible)
            return;
        IsVisible = isVisible;
        if (isVisible)
            BecameVisible?.Invoke();
    }

    protected override void OnDisable() => IsVisible = false;
}
