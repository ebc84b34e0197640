namespace Vortelin.Game;

/// <summary>Gives its node one of a list of angles each time that it is switched on.</summary>
public sealed class RotationRandomizer : Component
{
    public bool isLocal;

    /// <summary>Turns about the vertical axis; 180 mirrors a wave pattern.</summary>
    public float[] anglesY = [];
    public float[] anglesZ = [];

    protected override void OnEnable()
    {
        if (anglesY.Length > 0)
            Node.Turn = Rng.Pick(anglesY);
        if (anglesZ.Length == 0)
            return;
        if (isLocal)
            Node.LocalRotation = Rng.Pick(anglesZ);
        else
            Node.Rotation = Rng.Pick(anglesZ);
    }
}
