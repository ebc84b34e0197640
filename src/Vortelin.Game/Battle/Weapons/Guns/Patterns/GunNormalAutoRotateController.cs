namespace Vortelin.Game;

/// <summary>Fires single bullets and turns a step further through an arc after every shot.</summary>
public sealed class GunNormalAutoRotateController : GunController
{
    public GunSpiralController.StyteRotate styteRotate;

    /// <summary>The heading of the first shot, in the world.</summary>
    public float degreeStart;

    /// <summary>The arc of one sweep.</summary>
    public float angleZ;

    /// <summary>Sweeps back and forth.</summary>
    public bool shotChangeStyleRotate;
    public int numBulletInARound;

    private Sweep sweep;
    private int bulletsThisRound;

    protected override void SetUpShotAction(Ease bulletEase)
    {
        numerOfBulletPerWave = 1;
        sweep = new Sweep(degreeStart, angleZ, numBulletInARound, styteRotate);
        bulletsThisRound = 0;
        base.SetUpShotAction(bulletEase);
    }

    protected override IEnumerator FireShot(Ease bulletEase)
    {
        Node.Rotation = sweep.Heading;
        yield return base.FireShot(bulletEase);
        sweep.Advance();
        if (bulletsThisRound < numBulletInARound)
            yield break;
        sweep.Finish(shotChangeStyleRotate);
        bulletsThisRound = 0;
    }

    protected override void FireWave(int wave, Ease bulletEase)
    {
        var bullet = LoadAhead(Position, Node.Rotation, currentRangeShot);
        bullet.SetUpMove(bulletEase);
        bullet.Node.Scale = new Vector2(bulletScale);
        bulletsThisRound++;
    }
}
