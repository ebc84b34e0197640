namespace Vortelin.Game;

/// <summary>Emits a bullet's trail particles turned as the bullet is.</summary>
public sealed class TrailParticleOfBulletController : Component
{
    public required ParticleEmitter myTrail;
    public required Node parent;

    protected override void OnPhysicsStep() => myTrail.StartRotation = parent.Rotation;
}
