namespace Vortelin.Game;

/// <summary>Sprays a random number of bullets, each at a random angle and speed.</summary>
public sealed class GunSpreadRandomController : GunController
{
    /// <summary>The angles count from the gun's heading rather than from straight up.</summary>
    public bool useGunRotation;
    public required RandomValue randomSpeed;
    public required RandomValue randomDegree;
    public required RandomValue randomBullet;

    public override StyleShot styleShot => StyleShot.spreadRandom;

    protected override IEnumerator FireShot(Ease bulletEase)
    {
        numerOfBulletPerWave = (int)Rng.Range(randomBullet.min, randomBullet.max + 1);
        if (numerOfBulletPerWave > 0)
            ShowWave();
        for (var i = 0; i < numerOfBulletPerWave; i++)
        {
            speedOfBullet = randomSpeed.Random();
            var heading = randomDegree.Random() + (useGunRotation ? Node.Rotation : 0);
            LoadAhead(Position, heading, rangeShot).SetUpMove(bulletEase);
        }
        yield break;
    }
}
