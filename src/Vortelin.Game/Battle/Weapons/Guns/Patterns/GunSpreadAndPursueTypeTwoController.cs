/*
 * Spawns each bullet already facing its anchor point, and always asks it to orientate and pursue,
 * whatever the inherited orientate and isPursue hold.
 */
namespace Vortelin.Game;

/// <summary>Throws a bullet outward through each of its anchor points; after a delay each one pursues.</summary>
public sealed class GunSpreadAndPursueTypeTwoController : GunSpreadAndPursueController
{
    protected override bool MayFire => canShot;
    protected override bool AnnouncesShots => false;

    protected override IEnumerator FireShot(Ease bulletEase)
    {
        foreach (var anchor in anchorPoints)
        {
            var firstPoint = Position + anchor.PickOffset();
            var bullet = Spawn<BulletController>(bulletPrefab, Position, Heading.Towards(Position, firstPoint));
            Load(bullet, firstPoint + Heading.Ahead(defaultRotation, rangeShot));
            bullet.SetUpMoveToFirstPointAndShot(firstPoint, timeDelayToPursue, rangeShot, true, true, targetLocked);
            // The gap is dTime, unscaled by attack speed, and it follows the last bullet too.
            yield return Wait.Seconds(dTime);
        }
    }
}
