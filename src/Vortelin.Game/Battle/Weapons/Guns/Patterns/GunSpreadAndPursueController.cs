namespace Vortelin.Game;

/// <summary>Sends a bullet to each of its anchor points, where it waits and then flies on or pursues.</summary>
public class GunSpreadAndPursueController : GunController
{
    public required List<AnchorPointToStartPursue> anchorPoints;
    public float timeDelayToPursue;

    /// <summary>Seconds between the bullets of a shot, at the gun's designed attack speed.</summary>
    public float dTime;

    /// <summary>The heading of a bullet that has nothing to aim at.</summary>
    public float defaultRotation = 180;
    public bool isPursue;
    public bool isSuperShot;

    public override StyleShot styleShot => StyleShot.spreadAndPursue;

    protected override bool PrepareShot()
    {
        LockTarget();
        return true;
    }

    protected override IEnumerator FireShot(Ease bulletEase)
    {
        foreach (var anchor in anchorPoints)
        {
            ShowWave();
            FireAt(Position + anchor.PickOffset(), bulletEase);
            if (dTime > 0)
                yield return PauseWithinShot(dTime / basicAttackSpeed * gunValueDetail.atkSpeed);
        }
    }

    private void FireAt(Vector2 firstPoint, Ease bulletEase)
    {
        var bullet = Spawn<BulletController>(bulletPrefab, Position, Node.Rotation);
        Load(bullet, firstPoint + Heading.Ahead(defaultRotation, rangeShot));
        if (isSuperShot)
            bullet.bulletInfo.style = IBulletInfo.BulletStyle.SuperShot;
        bullet.SetUpMoveToFirstPointAndShot(
            firstPoint,
            timeDelayToPursue / speedOfBulletMultiplierByLevel,
            rangeShot,
            orientate,
            isPursue,
            targetLocked,
            bulletEase
        );
    }
}
