namespace Vortelin.Game;

/// <summary>The harmless shot of a <see cref="GunSeedController"/>, which only tells its gun whom it touched.</summary>
public abstract class SeedBulletController : BulletController
{
    public override void OnEventTriggerEnter2D(Collider other)
    {
        if (Targets.EnemyBody(other) is { } enemy)
            (bulletInfo.whichGun as GunSeedController)?.OnTouchEnemy(this, enemy);
    }
}

/// <summary>The seed of a <see cref="GunOrbitController"/>.</summary>
public sealed class BulletCreateOrbitBulletController : SeedBulletController;

/// <summary>The seed of a <see cref="GunBubbleController"/>.</summary>
public sealed class BulletCreateBubbleBulletController : SeedBulletController;
