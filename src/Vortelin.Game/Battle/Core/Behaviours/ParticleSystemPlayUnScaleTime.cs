namespace Vortelin.Game;

/// <summary>
/// Lets an emitter, and those below it, play on in a pause and in slow motion.
/// Nothing in the game uses it at present.
/// </summary>
public sealed class ParticleSystemPlayUnScaleTime : Component
{
    public required ParticleEmitter myParticleSystem;

    protected override void OnEnable()
    {
        foreach (var emitter in myParticleSystem.Node.GetAllInChildren<ParticleEmitter>(includeInactive: true))
            emitter.UsesRealTime = true;
    }
}
