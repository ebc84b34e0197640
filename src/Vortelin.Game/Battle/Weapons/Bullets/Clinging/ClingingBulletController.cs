namespace Vortelin.Game;

/// <summary>A bullet that stays with an enemy for a time.</summary>
public abstract class ClingingBulletController : BulletController
{
    public ClingingBulletsHolder? orbitBulletsHolder;
    public float lifeTime = 1;

    private float age;

    public override void ResetData(bool autoAddManager = false)
    {
        base.ResetData(autoAddManager);
        orbitBulletsHolder?.OnDestroyBullet(this);
        orbitBulletsHolder = null;
    }

    public override void SetUpMove(Ease ease = Ease.Default)
    {
        if (!TryStartMoving())
            return;
        age = 0;
        StartStepping();
    }

    protected virtual void OnTimeUp() => SelfDestruction();

    protected override void StepFlight()
    {
        if ((age += Time.FixedDelta) >= lifeTime)
            OnTimeUp();
        else if (orbitBulletsHolder != null)
            Position = orbitBulletsHolder.PlaceOf(this);
    }
}

/// <summary>Circles one enemy and hits the others that it meets.</summary>
public sealed class BulletOrbitController : ClingingBulletController
{
    public override void OnEventTriggerEnter2D(Collider other)
    {
        bulletInfo.canPenetrated = true;
        if (Targets.EnemyBody(other) is { } enemy && enemy.Node != orbitBulletsHolder?.Node)
            enemy.SetUpHit(bulletInfo, Position);
    }
}

/// <summary>Sits on an enemy until the oldest bubble there bursts.</summary>
public sealed class BulletBubbleController : ClingingBulletController
{
    /// <summary>Growth for each bubble before it.</summary>
    public float scaleInc;

    /// <summary>Growth of its explosion for each bubble on the enemy.</summary>
    public float explosionScaleInc;

    public void Explode(float scale)
    {
        bulletInfo.SetCritical();
        GamePlayManager.instance.explosionManager.CreateExplosion(explosionBonus, Position, bulletInfo, scale: scale);
    }

    protected override void OnTimeUp()
    {
        AddEffectExplode(bulletInfo, null, Position);
        (orbitBulletsHolder as BubbleBulletsHolder)?.ExplodeAllBullets();
        SelfDestruction();
    }
}
