namespace Vortelin.Game;

/// <summary>Tells a skill's bullet what the animation of its wave has come to.</summary>
public sealed class SkillAnimationEvent : Component
{
    public event Action? onFnished;

    public event Action? explode;

    public void OnFinished() => onFnished?.Invoke();

    public void OnExplode() => explode?.Invoke();
}
