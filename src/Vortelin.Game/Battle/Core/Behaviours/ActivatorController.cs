namespace Vortelin.Game;

/// <summary>Calls back when its object comes into view.</summary>
public sealed class ActivatorController : Component
{
    public required VisibilityWatcher watcher;
    public Action? onBecameVisible;

    /// <summary>
    /// For something without a picture: calls back once it has come below the top of a view at rest.
    /// Nothing in the game uses it at present.
    /// </summary>
    public IEnumerator WaitForView()
    {
        yield return Wait.Until(() => Position.Y < Camera.DefaultSize);
        onBecameVisible?.Invoke();
    }

    protected override void OnCreate() => watcher.BecameVisible += () => onBecameVisible?.Invoke();
}
