namespace Vortelin.Game;

/// <summary>Lets a spiral gun sweep the same arc in a random direction in each life.</summary>
public sealed class GunSpiralRandomRotation : Component
{
    public required GunSpiralController gun;

    private float baseStartAngle;

    protected override void OnCreate() => baseStartAngle = gun.degreeStart;

    protected override void OnEnable()
    {
        gun.styteRotate = (GunSpiralController.StyteRotate)Rng.Range(0, 2);
        var isClockwise = gun.styteRotate == GunSpiralController.StyteRotate.clockwise;
        gun.degreeStart = isClockwise ? baseStartAngle : baseStartAngle - gun.angleZ;
    }
}
