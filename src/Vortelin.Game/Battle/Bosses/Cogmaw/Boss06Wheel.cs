namespace Vortelin.Game;

/// <summary>A form's wheel, and the gear that turns against it.</summary>
public sealed class Boss06Wheel : Component
{
    public required Renderer rendererWheel;
    public required Renderer rendererGear;

    /// <summary>Places on the rim, which turn with the wheel.</summary>
    public required List<Node> listPositionHolder;

    public void StartReset() => rendererWheel.Node.LocalRotation = rendererGear.Node.LocalRotation = 0;

    public void StartRotate(float deltaAngle)
    {
        rendererWheel.Node.LocalRotation += deltaAngle;
        rendererGear.Node.LocalRotation -= deltaAngle;
    }
}
