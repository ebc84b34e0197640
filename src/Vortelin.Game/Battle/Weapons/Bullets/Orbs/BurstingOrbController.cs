namespace Vortelin.Game;

/// <summary>Glides through enemies to its destination, and bursts there into a fan of rays.</summary>
public abstract class BurstingOrbController : BulletController
{
    public required ITemplate frozenRayPrefab;
    public int numFrozenRay;
    public float speedOfFrozenRay;

    /// <summary>How far the rays fly.</summary>
    public float rangeShot;

    /// <summary>Degrees between neighbouring rays.</summary>
    public float dDegree;

    private bool bursts;

    /// <summary>Otherwise a flight with an ease of the gun's choosing is level, and ends without rays.</summary>
    protected virtual bool AlwaysBursts => false;

    /// <summary>
    /// The record gets none of a bullet's callbacks, so a hit neither ends the orb nor shows anything.
    /// </summary>
    public override void Install(IGunController _gun, Vector2 _des)
    {
        if (isInstalled)
            return;
        destination = _des;
        speed = _gun.currentSpeedOfBullet * _gun.speedOfBulletMultiplier;
        bulletInfo.Init(_gun, true);
        isInstalled = true;
    }

    public override void Install(GunController _gun, Vector2 _des) => Install((IGunController)_gun, _des);

    public override void SetUpMove(Ease ease = Ease.Default)
    {
        if (!TryStartMoving())
            return;
        bursts = AlwaysBursts || ease == Ease.Default;
        GlideToDestination(bursts ? Ease.OutCubic : Ease.Linear);
    }

    protected virtual float HeadingOf(int ray) => -dDegree * ray;

    protected virtual void Launch(BulletController ray) => ray.SetUpMove();

    protected override void OnArrived()
    {
        if (bursts)
            Burst();
        SelfDestruction();
    }

    private void Burst()
    {
        AudioManager.PlaySound(HitEffects.Sounds.frozenOrb);
        for (var i = 0; i < numFrozenRay; i++)
        {
            var ray = SpawnPiece(frozenRayPrefab, HeadingOf(i), rangeShot);
            ray.speed = speedOfFrozenRay;
            Launch(ray);
        }
    }
}

/// <summary>Its fan is centred on its own heading.</summary>
public sealed class FrozenOrbController : BurstingOrbController
{
    protected override bool AlwaysBursts => true;

    protected override float HeadingOf(int ray) => Heading.InFan(Node.Rotation, dDegree, ray, numFrozenRay);
}

/// <summary>Its rays go clockwise from straight up, and follow whatever they find for themselves.</summary>
public sealed class FrozenOrbShootHomingBulletController : BurstingOrbController
{
    protected override void Launch(BulletController ray) => ray.SetUpFollow(null);
}

/// <summary>Its rays go clockwise from straight up, each on its own kind of flight.</summary>
public sealed class HomingOrbController : BurstingOrbController;
