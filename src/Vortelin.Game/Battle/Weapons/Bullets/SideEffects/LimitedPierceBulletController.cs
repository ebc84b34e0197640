namespace Vortelin.Game;

/// <summary>Passes through a number of enemies and ends on the next.</summary>
public abstract class LimitedPierceBulletController : BulletController
{
    public int numHitToTransform;

    private int countHit;

    protected override void OnFired(IGunController gun) => StartPiercing();

    protected void StartPiercing()
    {
        countHit = 0;
        bulletInfo.canPenetrated = true;
        bulletInfo.callbackHitEnemy += CountHit;
    }

    private void CountHit(Node enemy) => bulletInfo.canPenetrated = ++countHit <= numHitToTransform;
}

/// <summary>Pierces only when a gun fires it.</summary>
public sealed class BulletOfPet93Controller : LimitedPierceBulletController;

/// <summary>Also pierces as the ray of an orb.</summary>
public sealed class BulletOfPet72HomingRayController : LimitedPierceBulletController
{
    public override void Install(BulletController _bullet, Vector2 _des)
    {
        if (isInstalled)
            return;
        base.Install(_bullet, _des);
        StartPiercing();
    }
}
