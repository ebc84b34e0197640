namespace Vortelin.Game;

/// <summary>The dragon boss's spread of three.</summary>
public sealed class Boss05Gun_Controller : SingleParticleBossGun
{
    /// <summary>Degrees between the middle bullet and each of the others.</summary>
    public float angleRange = 20;

    public void StartShoot3Bullets(Vector2 direction)
    {
        for (var side = -1; side <= 1; side++)
            Fire(particles, direction, side * angleRange);
    }
}
