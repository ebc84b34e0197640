namespace Vortelin.Game;

/// <summary>Anything that carries a damage record and can hit: a bullet, a beam or an explosion.</summary>
public abstract class IBulletController : Component
{
    public readonly IBulletInfo bulletInfo = new();

    /// <summary>A particle bullet touched this shot.</summary>
    public virtual void OnParticleTriggerEnter2D(ParticleSystemCollider other) { }

    /// <summary>Tells its gun that it is over, and goes back to its pool.</summary>
    public virtual void SelfDestruction()
    {
        if (!Node.IsActive)
            return;

        bulletInfo.ReportEnd(this);
        Pool.Release(Node);
    }
}
