/*
 * Counts the bullets it creates and takes the other gun's prefab and values when the count is a
 * multiple of shootBigBulletAt.
 */
namespace Vortelin.Game;

/// <summary>A straight gun that fires every n-th bullet with another gun's bullet and values.</summary>
public sealed class GunNormalSometimeShootBigBulletController : GunNormalController
{
    public required GunNormalController gunWithBigBullet;
    public int shootBigBulletAt;

    private int numberOfBulletShooted;

    protected override BulletController CreateBullet(int indexOfBullet, Vector2 position, Vector2 destination)
    {
        numberOfBulletShooted++;
        // At 3, bullets 3, 6 and 9 are big; zero or less makes none big and keeps the modulo from
        // dividing by zero.
        if (shootBigBulletAt <= 0 || numberOfBulletShooted % shootBigBulletAt != 0)
            return base.CreateBullet(indexOfBullet, position, destination);
        var bullet = SpawnNumbered(gunWithBigBullet.currentBulletPrefab, indexOfBullet, position);
        return Load(bullet, destination, gunWithBigBullet);
    }
}
