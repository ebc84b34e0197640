namespace Vortelin.Game;

/// <summary>A standing part of a laser, which hurts one enemy inside it ten times a second.</summary>
public sealed class PulseAmmoController : BulletController, IContactStay
{
    private const float HitInterval = 0.1f;

    /// <summary>When the last hit was due.</summary>
    private double _tmpTime;

    private bool IsTooSoon => Time.Now - _tmpTime < HitInterval - Time.Tolerance;

    public override void ResetData(bool autoAddManager = false)
    {
        base.ResetData(autoAddManager);
        bulletInfo.canPenetrated = true;
        _tmpTime = Time.Now;
    }

    /// <summary>It belongs to its gun, so nothing that it touches removes it.</summary>
    public override void OnEventTriggerEnter2D(Collider other) { }

    void IContactStay.OnContactStay(Collider other)
    {
        if (IsTooSoon || Targets.EnemyBody(other) is not { canBeDamaged: true } enemy)
            return;
        // What a hit comes late counts towards the next, or the beam would be weaker at some frame rates.
        _tmpTime = Math.Max(_tmpTime + HitInterval, Time.Now - Time.FixedDelta);
        var height = (enemy.transformDefaultToAddEffHit ?? enemy.Node).Position.Y;
        enemy.SetUpHit(bulletInfo, Position.SetY(height));
        bulletInfo.hasSetCritical = false;
    }
}
