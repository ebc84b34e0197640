namespace Vortelin.Game;

/// <summary>Calls back when its object comes into view.</summary>
public sealed class ActivatorController : Component
{
    public required VisibilityWatcher watcher;
    public Action? onBecameVisible;

    protected override void OnCreate() => watcher.BecameVisible += () => onBecameVisible?.Invoke();
}
