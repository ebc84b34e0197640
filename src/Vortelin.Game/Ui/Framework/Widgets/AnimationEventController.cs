namespace Vortelin.Game;

/// <summary>Tells others of the end of an animation that calls it. Nothing in the game uses it at present.</summary>
public sealed class AnimationEventController : Component
{
    public event Action? onFnished;

    public void OnFinished() => onFnished?.Invoke();
}
