namespace Vortelin.Game;

/// <summary>Restarts a particle effect whenever its sprite comes into view.</summary>
public sealed class PlayParticleSystemOnVisible : Component
{
    public required VisibilityWatcher watcher;
    public required ParticleEmitter particleSystem;

    protected override void OnCreate() => watcher.BecameVisible += Restart;

    private void Restart()
    {
        particleSystem.Node.SetActive(false);
        particleSystem.Node.SetActive(true);
    }
}
