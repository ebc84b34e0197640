namespace Vortelin.Game;

/// <summary>Makes an emitter's particles hit the player like bullets, and vanish when they do.</summary>
public sealed class BossParticleBulletTrigger : ParticleSystemTrigger
{
    private const float OnScreenShare = 1.2f;

    /// <summary>The record that every particle copies.</summary>
    public readonly IBulletInfo bulletInfo = new() { isInstalled = true };
    public Vector2 sizeColliderOfBullet = Vector2.One;

    // Made once for each collider, so that a particle allocates nothing.
    private readonly Dictionary<ParticleSystemCollider, Action> removals = [];

    public BossParticleBulletTrigger() => layer = Layers.BulletOfEnemy;

    public override ParticleSystemCollider CreateParticleCollider()
    {
        var collider = base.CreateParticleCollider();
        collider.bulletInfo.Init(bulletInfo, false);
        if (!removals.TryGetValue(collider, out collider.bulletInfo.callbackSelfDestruction))
            collider.bulletInfo.callbackSelfDestruction = removals[collider] = collider.DestroyParticle;
        collider.size = sizeColliderOfBullet;
        collider.sizeCheckOutOfCamera = sizeColliderOfBullet * OnScreenShare;
        return collider;
    }
}
