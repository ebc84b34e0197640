namespace Vortelin.Engine;

/// <summary>A tween whose start and motion are given as calls.</summary>
internal sealed class ActionTween(object? target, float duration, Action? begin, Action<float>? show)
    : Tween(target, duration)
{
    private protected override void Begin() => begin?.Invoke();

    private protected override void Show(float progress) => show?.Invoke(progress);
}
