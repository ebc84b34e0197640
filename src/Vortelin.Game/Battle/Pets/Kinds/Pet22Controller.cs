/*
 * Aims the gun once, at install, at a spot five units above the mount, and sets its range to
 * match. With no mount, the gun keeps the rotation and range it had.
 */
namespace Vortelin.Game;

/// <summary>Plumbob lobs its shots at a spot ahead of the mount.</summary>
public sealed class Pet22Controller : PlainPetController
{
    private const float DistanceAhead = 5;

    protected override void OnInstallGun()
    {
        base.OnInstallGun();
        if (Battle.playerManager.GetMount() is not { } mount)
            return;

        var spot = mount.Position + Vector2.Up * DistanceAhead;
        gunController.Node.Rotation = Heading.Towards(gunController.Position, spot);
        gunController.currentRangeShot = Vector2.Distance(gunController.Position, spot);
    }
}
