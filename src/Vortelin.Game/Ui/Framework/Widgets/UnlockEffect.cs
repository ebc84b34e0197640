namespace Vortelin.Game;

/// <summary>
/// The effect of something that opens. Its animation ends by calling <see cref="DestroyEvent"/>. No screen uses it at present.
/// </summary>
public sealed class UnlockEffect : Component
{
    public void DestroyEvent() => Node.Destroy();
}
