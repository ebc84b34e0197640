/*
 * Sets off its explosion first, then ends through callbackSelfDestruction if one is set; colliders
 * need the enemy bullet tag, particle triggers no tag.
 */
namespace Vortelin.Game;

/// <summary>Explodes when it meets an enemy bullet.</summary>
public sealed class BulletHitByBulletController : BulletController
{
    public override void OnEventTriggerEnter2D(Collider other)
    {
        if (other.Tag == Tags.BulletOfEnemy)
            Burst();
    }

    public override void OnParticleTriggerEnter2D(ParticleSystemCollider other) => Burst();

    private void Burst()
    {
        ExplodeHere();
        bulletInfo.callbackSelfDestruction?.Invoke();
    }
}
