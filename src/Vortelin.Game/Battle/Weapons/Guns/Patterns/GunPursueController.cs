/*
 * Fires each bullet of a row at a target that is checked again just before the bullet spawns.
 * PrepareShot decides whether a shot may begin, FireWave places the bullets, and Launch loads one
 * and sends it off. SeekTarget serves the first two and leaves its choice in targetLocked, which
 * Launch reads. A subclass can override Launch to change how a bullet leaves.
 */
namespace Vortelin.Game;

/// <summary>Fires rows of bullets that chase a target.</summary>
public class GunPursueController : GunController
{
    private const float SideScatter = 0.5f;

    /// <summary>Keeps a target for as long as it lives.</summary>
    public bool hasLockedTarget = true;
    public bool shotWithoutTarget = true;
    public bool hasArrangeBySizeOfBullet = true;
    public float dxPos;

    public override StyleShot styleShot => StyleShot.pursue;
    protected override Wait? RetryWait => Wait.PhysicsStep;

    /// <summary>Sends every saved bullet after another target.</summary>
    public void ChangeCurrentTarget(Node? newTarget)
    {
        // Leaves the gun's own targetLocked alone, so later bullets still follow that. Saved
        // bullets of other types are skipped.
        foreach (var bullet in listBulletSaved)
            (bullet as BulletController)?.SetupChangeTarget(newTarget);
    }

    protected override bool PrepareShot() => shotWithoutTarget || SeekTarget();

    protected override void FireWave(int wave, Ease bulletEase)
    {
        for (var i = 0; i < numerOfBulletPerWave; i++)
        {
            // The target can die within a row. A skipped bullet leaves its place empty, and the
            // next one seeks again.
            if (!SeekTarget() && !shotWithoutTarget)
                continue;
            // Turning comes before the spawn, which takes the node's rotation.
            if (orientate)
                FaceTarget();
            var bullet = Spawn<BulletController>(
                bulletPrefab,
                PlaceInRow(i, hasArrangeBySizeOfBullet, dxPos),
                Node.Rotation
            );
            // Bullets of one row share the wave's number.
            bullet.indexOfBullet = wave;
            Launch(bullet);
        }
    }

    protected virtual void Launch(BulletController bullet)
    {
        // Shifts the destination by up to 0.5 along the world's X axis, whatever the heading.
        var scatter = new Vector2(Rng.Range(-SideScatter, SideScatter), 0);
        Load(bullet, bullet.Position + Heading.Ahead(Node.Rotation, rangeShot) + scatter);
        // AtOnce is a marker and not a rate; multiplying it would turn it into an ordinary turning
        // speed.
        if (bullet.rotSpeed != BulletController.AtOnce)
            bullet.rotSpeed *= speedOfBulletMultiplierByLevel;
        bullet.SetUpFollow(targetLocked);
    }

    private bool SeekTarget()
    {
        // Without hasLockedTarget a new choice is made on every call, so bullets of one row can
        // chase different targets.
        if (!hasLockedTarget || !Targets.IsLive(targetLocked))
            LockTarget();
        // Checked again because LockTarget may have found nothing.
        return Targets.IsLive(targetLocked);
    }
}
