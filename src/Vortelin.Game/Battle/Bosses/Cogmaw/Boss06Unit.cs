namespace Vortelin.Game;

/// <summary>A gun unit of the splitting machine, with two gears that keep turning.</summary>
public sealed class Boss06Unit : Component
{
    public required Renderer rendererGearA;
    public required Renderer rendererGearB;

    /// <summary>Degrees a second.</summary>
    public float rotateSpeed;

    public void StartAnimate(float deltaTime)
    {
        rendererGearA.Node.LocalRotation += rotateSpeed * deltaTime;
        rendererGearB.Node.LocalRotation += rotateSpeed * deltaTime;
    }
}
