namespace Vortelin.Game;

/// <summary>The burst of bullets that a form of the splitting machine leaves.</summary>
public sealed class Boss06ExplosionController : SingleParticleBossGun
{
    public void StartEmit(Vector2 position, int amount)
    {
        Position = position;
        FireRing(particles, amount, first: Vector2.One);
    }
}
