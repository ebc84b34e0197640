namespace Vortelin.Game;

/// <summary>The ring into which a boulder bursts. Its bullets follow the level alone, and aren't tallied when cleared.</summary>
public sealed class Boss05BoulderGun_Controller : SingleParticleBossGun
{
    private FloatRange originalStartSpeed;
    private FloatRange originalStartLifeTime;

    public override void Install(float bulletSpeedMultiplierThisLevel)
    {
        base.Install(bulletSpeedMultiplierThisLevel);
        particles.StartSpeed = originalStartSpeed * bulletSpeedMultiplierThisLevel;
        particles.StartLifetime = originalStartLifeTime * (1 / bulletSpeedMultiplierThisLevel);
    }

    public void StartShoot(int amount) => FireRing(particles, amount, Vector2.Right);

    public override void StartClearAllBullets() => particles.Clear();

    protected override void OnCreate()
    {
        base.OnCreate();
        (originalStartSpeed, originalStartLifeTime) = (particles.StartSpeed, particles.StartLifetime);
    }
}
