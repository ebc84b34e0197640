namespace Vortelin.Game;

/// <summary>An aura of particles, which live out their time when it is hidden.</summary>
public sealed class AuraParticleController : AuraController
{
    public required ParticleEmitter myParticleSystem;

    private Routine? actionHide;

    public override void ResetData()
    {
        actionHide?.Stop();
        actionHide = null;
        myParticleSystem.IsEmitting = true;
    }

    public override void Hide()
    {
        if (actionHide != null)
            return;

        myParticleSystem.IsEmitting = false;
        if (Node.IsActive)
            actionHide = After(myParticleSystem.StartLifetime.Max, SetDisable);
    }
}
