/*
 * Lays out each wave as a row across the gun's heading, and gives every boomerang this gun to
 * return to before it moves.
 */
namespace Vortelin.Game;

/// <summary>Throws rows of <see cref="BoomerangController"/>s and catches them again.</summary>
public class GunBoomerangController : GunController
{
    /// <summary>The catching area.</summary>
    public required MyCollider2D myCollider;

    public override StyleShot styleShot => StyleShot.boomerang;

    protected override void FireWave(int wave, Ease bulletEase)
    {
        var width = bulletPrefabController?.currentBodySize.X ?? 0;
        for (var i = 0; i < numerOfBulletPerWave; i++)
        {
            SetUpOrientate();
            // Centres the row on the gun: with a width of 1, three start at -1, 0 and 1, two at
            // -0.5 and 0.5.
            var across = new Vector2(width * (i - (numerOfBulletPerWave - 1) / 2f), 0);
            var boomerang = LoadAhead(Position + across.Rotated(Node.Rotation), Node.Rotation, rangeShot);
            (boomerang as BoomerangController)?.SetUpReturnToGun(this);
            boomerang.SetUpMove(bulletEase);
        }
    }
}
