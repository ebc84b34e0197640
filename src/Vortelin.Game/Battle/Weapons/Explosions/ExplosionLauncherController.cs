/*
 * Hands each shot to the shared explosion manager instead of spawning bullets: PrepareShot decides
 * whether the gun may fire, and FireWave then calls CreateExplosion once for each explosion in the
 * wave.
 */
namespace Vortelin.Game;

/// <summary>A gun whose shots are explosions: on its target, or sent out a range apart along its heading.</summary>
public class ExplosionLauncherController : GunController
{
    public bool explodeAtTarget;

    public override StyleShot styleShot => StyleShot.unknown;
    protected override bool AnnouncesShots => false;

    public virtual void CreateExplosion(Vector2 pos, Vector2 des) =>
        GamePlayManager.instance.explosionManager.CreateExplosionByLauncher(
            this,
            bulletPrefab,
            pos,
            des,
            parentOfBullet
        );

    protected override bool PrepareShot()
    {
        if (!explodeAtTarget)
            return true;
        LockTarget();
        return Targets.IsLive(targetLocked);
    }

    protected override void FireWave(int wave, Ease bulletEase)
    {
        // Counts from 1 so that the first explosion goes a full range out: with a rangeShot of 2,
        // three of them head for 2, 4 and 6 ahead.
        for (var i = 1; i <= numerOfBulletPerWave; i++)
        {
            if (explodeAtTarget && targetLocked != null)
                CreateExplosion(targetLocked.Position, targetLocked.Position);
            else
                CreateExplosion(Position, Position + Heading.Ahead(Node.Rotation, rangeShot * i));
        }
    }
}
