namespace Vortelin.Game;

/// <summary>Turns its node clockwise in real time.</summary>
public sealed class Spinner : Component
{
    public float degreesPerSecond = 720;

    protected override void OnUpdate() => Node.LocalRotation -= degreesPerSecond * Time.RealDelta;
}
