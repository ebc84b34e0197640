namespace Vortelin.Content;

/// <summary>Turns its node in real time, so also while the game is paused.</summary>
public sealed class UiSpin(float degreesPerSecond) : Component
{
    protected override void OnUpdate() => Node.LocalRotation += degreesPerSecond * Time.RealDelta;
}
