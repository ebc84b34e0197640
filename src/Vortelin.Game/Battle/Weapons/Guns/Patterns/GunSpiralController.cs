namespace Vortelin.Game;

/// <summary>Sweeps through an arc with every shot, one bullet at a time.</summary>
public class GunSpiralController : GunController
{
    public enum StyteRotate
    {
        clockwise = 0,
        counter_Clockwise = 1,
    }

    public StyteRotate styteRotate;

    /// <summary>The heading of the first bullet, in the world.</summary>
    public float degreeStart;

    /// <summary>The arc of one sweep.</summary>
    public float angleZ;

    /// <summary>Seconds between bullets.</summary>
    public float dTimeRotate;

    /// <summary>How far ahead of the gun the bullets appear.</summary>
    public float dyStartOfBullet;

    /// <summary>Sweeps back and forth.</summary>
    public bool shotChangeStyleRotate;

    private Sweep sweep;

    public override StyleShot styleShot => StyleShot.spiral;

    protected override void SetUpShotAction(Ease bulletEase)
    {
        sweep = new Sweep(degreeStart, angleZ, numerOfBulletPerWave, styteRotate);
        base.SetUpShotAction(bulletEase);
    }

    protected override IEnumerator FireShot(Ease bulletEase)
    {
        if (numerOfBulletPerWave > 0)
            ShowWave();
        for (var i = 0; i < numerOfBulletPerWave; i++)
        {
            Node.Rotation = sweep.Heading;
            var position = Position + Heading.Ahead(sweep.Heading, dyStartOfBullet);
            Launch(LoadAhead(position, sweep.Heading, rangeShot), bulletEase);
            sweep.Advance();
            Node.Rotation = sweep.Heading;
            yield return PauseWithinShot(dTimeRotate);
        }
        sweep.Finish(shotChangeStyleRotate);
    }

    protected virtual void Launch(BulletController bullet, Ease bulletEase) => bullet.SetUpMove(bulletEase);
}
