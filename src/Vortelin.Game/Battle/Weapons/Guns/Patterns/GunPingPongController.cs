namespace Vortelin.Game;

/// <summary>Fires rows of <see cref="BulletPingPongController"/>s, which take their bounces from the gun.</summary>
public sealed class GunPingPongController : GunController
{
    public bool shotPursue;

    /// <summary>Keeps a target for as long as it lives.</summary>
    public bool hasLockedTarget = true;
    public bool hasArrangeBySizeOfBullet = true;
    public float dxPos;
    public int maxCountPingPong;
    public float radiusFindNextTarget = 3;

    public override StyleShot styleShot => StyleShot.pingpong;

    protected override void FireWave(int wave, Ease bulletEase)
    {
        for (var i = 0; i < numerOfBulletPerWave; i++)
        {
            if (!shotPursue)
                SetUpOrientate();
            else if (!hasLockedTarget || !Targets.IsLive(targetLocked))
                LockTarget();

            var bullet = LoadAhead(PlaceInRow(i, hasArrangeBySizeOfBullet, dxPos), Node.Rotation, rangeShot);
            if (targetLocked == null)
                bullet.SetUpMove(bulletEase);
            else
                bullet.SetUpFollow(targetLocked);
        }
    }
}
