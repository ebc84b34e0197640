/*
 * Sets each bullet of a wave in its row, aims it along the gun's heading and leaves its making to
 * CreateBullet, which subclasses can override to choose what is spawned.
 */
namespace Vortelin.Game;

/// <summary>Fires rows of bullets straight ahead.</summary>
public class GunNormalController : GunController
{
    public bool onlyOrientateOncePerShot;

    /// <summary>The bullets of a row stand a body's width apart; otherwise <see cref="dxPos"/>.</summary>
    public bool hasArrangeBySizeOfBullet = true;
    public float dxPos;

    protected override bool PrepareShot()
    {
        if (onlyOrientateOncePerShot)
            SetUpOrientate();
        return true;
    }

    protected override void FireWave(int wave, Ease bulletEase)
    {
        for (var i = 0; i < numerOfBulletPerWave; i++)
        {
            // The gun is orientated anew for each bullet, before the destination is read from its
            // rotation; otherwise PrepareShot has done it.
            if (!onlyOrientateOncePerShot)
                SetUpOrientate();
            var position = PlaceInRow(i, hasArrangeBySizeOfBullet, dxPos);
            var destination = position + Heading.Ahead(Node.Rotation, currentRangeShot);
            // Numbers run on across the waves of a shot: with 3 bullets a wave, i = 2 in wave 1
            // gives 2 + 1 * 3 = 5.
            CreateBullet(i + wave * numerOfBulletPerWave, position, destination).SetUpMove(bulletEase);
        }
    }

    protected virtual BulletController CreateBullet(int indexOfBullet, Vector2 position, Vector2 destination) =>
        Load(SpawnNumbered(bulletPrefab, indexOfBullet, position), destination);

    protected BulletController SpawnNumbered(ITemplate? template, int indexOfBullet, Vector2 position)
    {
        var bullet = Spawn<BulletController>(template, position, Node.Rotation);
        bullet.indexOfBullet = indexOfBullet;
        return bullet;
    }
}
