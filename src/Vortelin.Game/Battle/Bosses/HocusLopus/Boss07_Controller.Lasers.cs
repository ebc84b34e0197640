/*
 * Runs the boss's laser attacks as coroutines: a volley aimed at the player, and one laser started
 * in its follow mode. Both play the opening clip, spawn a laser, wait until it stops firing and
 * finish through LowerLaser, so a caller that yields them starts nothing new before the pose is
 * down.
 */
namespace Vortelin.Game;

// The aimed lasers and the sweeping one.
public sealed partial class Boss07_Controller
{
    private const int AimedLasers = 3;

    private IEnumerator MoveAndShootLaserToPlayer()
    {
        yield return DoActionMoveWithDuration(GetNextPosition(), moveDuration);
        yield return ShootLaserToPlayerRoutine(AimedLasers);
    }

    private IEnumerator ShootLaserToPlayerRoutine(int shootAmount)
    {
        yield return PlayUntilComplete(TriggerShootLaserBegin);
        for (var shot = 0; shot < shootAmount; shot++)
        {
            // Without a target the shot still counts and costs one frame, so a volley of 3 that
            // finds nobody ends after three frames instead of hanging.
            if (transformPlayer is not { } target)
            {
                yield return null;
                continue;
            }

            var (laser, isCast) = (CreateLaserController(), false);
            laser.StartWarnAndShootLaser(viewObject.holdLaser.Position, target.Position, () => isCast = true);

            // A skill can destroy the laser while it is still warning.
            yield return Wait.Until(() => isCast || !laser.IsFiring);
            yield return PlayUntilComplete(TriggerShootLaserCast);
            yield return WaitForEndOf(laser);
        }
        yield return LowerLaser();
    }

    private IEnumerator ShootLaserFollowPlayerRoutine()
    {
        yield return PlayUntilComplete(TriggerShootLaserBegin);
        Node? target;
        // Unlike the volley, this waits for a target without limit, and isUseSkill stays set
        // meanwhile.
        while ((target = transformPlayer) == null)
            yield return null;

        var laser = CreateLaserController();
        laser.StartWarnAndShootLaserFollowPlayer(viewObject.holdLaser.Position, target.Position);
        yield return WaitForEndOf(laser);
        yield return LowerLaser();
    }

    private static IEnumerator WaitForEndOf(Boss07Laser_Controller laser)
    {
        while (laser.IsFiring)
            yield return null;
        yield return Wait.PhysicsStep;
    }

    private IEnumerator LowerLaser()
    {
        yield return PlayUntilComplete(TriggerShootLaserEnd);
        // Cleared only after the clip, because PlayUntilComplete sets the flag again through
        // BeginClip.
        isUseSkill = false;
    }

    private Boss07Laser_Controller CreateLaserController()
    {
        var laser = Pools.Bosses.Spawn(prefabLaserController, Vector2.Zero);
        laser.Install(this);
        return laser;
    }
}
