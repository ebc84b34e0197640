namespace Vortelin.Game;

/// <summary>Fires a ring of particle bullets from wherever it is put.</summary>
public sealed class Boss07Gun_Controller : SingleParticleBossGun
{
    public void StartShoot(int amount) => FireRing(particles, amount, Vector2.Right);
}
