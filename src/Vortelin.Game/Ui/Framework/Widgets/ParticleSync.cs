namespace Vortelin.Game;

/// <summary>
/// Has its node's particles fly out behind a node that turns.
/// Nothing in the game uses it at present.
/// </summary>
public sealed class ParticleDirectionSync : Component
{
    private const float Behind = 180;

    public required Node targetTransform;
    public float deltaAngle;

    public void StartChangeDirection() =>
        Node.Require<ParticleEmitter>().Direction = targetTransform.Rotation + deltaAngle + Behind - Node.Rotation;

    protected override void OnUpdate() => StartChangeDirection();
}

/// <summary>
/// Has new particles of its node lie as another node lies at that moment.
/// Nothing in the game uses it at present.
/// </summary>
public sealed class ParticleRotationSync : Component
{
    public required Node targetTransform;
    public float deltaAngle;

    /// <summary>Looks at the other node once in each run of the emitter, and not every frame.</summary>
    public bool isSingle;

    private ParticleEmitter Emitter => Node.Require<ParticleEmitter>();

    private float Rotation => targetTransform.Rotation - deltaAngle;

    protected override void OnCreate() => Emitter.StartRotation = Rotation;

    protected override void OnEnable() => StartRoutine(isSingle ? SyncSingleParticleRotation() : SyncRotation());

    private IEnumerator SyncRotation()
    {
        yield return Wait.EndOfFrame;
        foreach (ref var particle in Emitter.Particles)
            particle.Rotation = Rotation;
        while (true)
        {
            Emitter.StartRotation = Rotation;
            yield return Wait.EndOfFrame;
        }
    }

    private IEnumerator SyncSingleParticleRotation()
    {
        while (true)
        {
            yield return Wait.EndOfFrame;
            Emitter.StartRotation = Rotation;
            yield return Wait.Seconds(Emitter.Duration);
        }
    }
}

/// <summary>
/// Lets its emitter, and those below it, play on while the game stands still.
/// Nothing in the game uses it at present.
/// </summary>
public sealed class UnscaledTimeParticle : Component
{
    private const float StandsStillBelow = 0.01f;

    public required ParticleEmitter myParticleSystem;

    protected override void OnUpdate()
    {
        foreach (var emitter in myParticleSystem.Node.GetAllInChildren<ParticleEmitter>(includeInactive: true))
            emitter.UsesRealTime = Time.Scale < StandsStillBelow;
    }
}
