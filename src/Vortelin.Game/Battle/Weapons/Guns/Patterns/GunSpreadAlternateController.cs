namespace Vortelin.Game;

/// <summary>
/// Fires pairs outward to either side of straight up, however the gun is turned. An odd bullet flies between them.
/// </summary>
public sealed class GunSpreadAlternateController : GunSpreadController
{
    /// <summary>Degrees to either side of straight up that no pair enters.</summary>
    public float forbiddenAngle;

    protected override float HeadingOf(int index)
    {
        if (numerOfBulletPerWave % 2 == 1 && index == numerOfBulletPerWave - 1)
            return 0;
        var outward = dDegree * (index / 2 + 1) + forbiddenAngle;
        return index % 2 == 0 ? -outward : outward;
    }
}
