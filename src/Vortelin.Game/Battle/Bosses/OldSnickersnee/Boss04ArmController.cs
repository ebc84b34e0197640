namespace Vortelin.Game;

/// <summary>A claw of the crab boss, which catches shots and takes no harm from them.</summary>
public sealed class Boss04ArmController : IBossUnderlingController
{
    /// <summary>Or what aims at the nearest enemy would never strike the crab behind its claws.</summary>
    public override bool DrawsAim => false;

    public override void TakeDamage(IBulletInfo? bulletInfo, float hpLost) { }

    public override void SetUpEffectHitToBody() { }

    public override void SetStatusEffect(IBulletInfo bulletInfo, Vector2 posOfHit) { }

    public override void SetUpPoison(PoisonGasController toxicSmoke, float timePoison, float damagePoison) { }
}
