namespace Vortelin.Game;

/// <summary>Throws the shurikens of the cat boss and of all its shadows.</summary>
public sealed class Boss03Gun_Controller : SingleParticleBossGun
{
    public void StartShoot(Vector2 fromPosition, Vector2 direction)
    {
        Position = fromPosition;
        Fire(particles, direction);
    }
}
