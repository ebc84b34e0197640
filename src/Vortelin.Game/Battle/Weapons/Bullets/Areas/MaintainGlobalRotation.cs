namespace Vortelin.Game;

/// <summary>Keeps its node at one rotation in the world, however its parent turns.</summary>
public sealed class MaintainGlobalRotation : Component
{
    public float z;

    protected override void OnLateUpdate() => Node.Rotation = z;
}
