/*
 * Turns the gun and stores its heading in PrepareShot, then has FireWave pass each bullet through
 * HeadingOf for its angle and Launch for its flight, the two steps that subclasses override.
 */
namespace Vortelin.Game;

/// <summary>Fires a fan that is centred on the gun's heading.</summary>
public class GunSpreadController : GunController
{
    /// <summary>Degrees between neighbouring bullets.</summary>
    public float dDegree;
    public bool isPursue;

    /// <summary>
    /// Kept apart from Node.Rotation, so a gun that turns between waves leaves the fan's centre
    /// where PrepareShot put it.
    /// </summary>
    private float shotHeading;

    public override StyleShot styleShot => StyleShot.spread;

    protected override bool PrepareShot()
    {
        SetUpOrientate();
        shotHeading = Node.Rotation;
        return true;
    }

    protected override void FireWave(int wave, Ease bulletEase)
    {
        for (var i = 0; i < numerOfBulletPerWave; i++)
            Launch(LoadAhead(Position, HeadingOf(i), rangeShot), bulletEase);
    }

    protected virtual float HeadingOf(int index) => Heading.InFan(shotHeading, dDegree, index, numerOfBulletPerWave);

    protected virtual void Launch(BulletController bullet, Ease bulletEase)
    {
        if (isPursue)
            bullet.SetUpFollow(findTargetController?.FindTarget());
        else
            bullet.SetUpMove(bulletEase);
    }
}
