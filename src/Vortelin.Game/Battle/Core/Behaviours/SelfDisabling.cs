namespace Vortelin.Game;

/// <summary>Switches its node off once, some time after it starts.</summary>
public sealed class AutoDisable : Component
{
    public float time = 1;

    protected override void OnStart() => After(time, () => Node.SetActive(false));
}

/// <summary>Lets a collider hit only for a moment after each activation.</summary>
public sealed class AutoDisableCollider : Component
{
    public required Collider mainCollider;
    public float timeToDisableCollider = 0.3f;

    private float elapsed;

    protected override void OnEnable() => (elapsed, mainCollider.Enabled) = (0, true);

    protected override void OnPhysicsStep()
    {
        if (elapsed < timeToDisableCollider && (elapsed += Time.FixedDelta) >= timeToDisableCollider)
            mainCollider.Enabled = false;
    }
}

/// <summary>Switches its node off when the first particles have lived their time.</summary>
public sealed class ParticleAutoUnActive : Component
{
    public required ParticleEmitter myParticleSystem;

    protected override void OnEnable() => After(myParticleSystem.StartLifetime.Max, () => Node.SetActive(false));
}
