namespace Vortelin.Game;

/// <summary>Lets a fog of particles thin out and then switches it off.</summary>
public sealed class FogController : Component
{
    private const float FadeDuration = 2;

    public required ParticleEmitter myParticleSystem;

    private Routine? actionStop;

    public void Stop()
    {
        myParticleSystem.Rate = 0;
        actionStop ??= After(FadeDuration, () => Node.SetActive(false));
    }
}
