namespace Vortelin.Game;

/// <summary>Keeps a pooled <see cref="ParticleSystemCollider"/> on each live particle of an emitter.</summary>
public class ParticleSystemTrigger : Component, IFixedUpdateItem
{
    private const int maxParticleAmount = 100;

    public required ParticleEmitter particleSystem;

    /// <summary>The collision layer that the particles count as.</summary>
    public int layer = Layers.BulletOfPlayer;

    /// <summary>How many colliders are made up front.</summary>
    public int numParticle = 30;

    private readonly Dictionary<uint, ParticleSystemCollider> hashParticleCollider = [];
    private readonly Stack<ParticleSystemCollider> poolParticleCollider = [];
    private readonly Stack<ParticleSystemCollider> stackColliderToDestroy = [];
    private readonly List<uint> listParticleToDestroy = [];
    private Particle[] arrayParticle = [];
    private int particleAmount;

    /// <summary>Flips at every step, which tells the colliders whose particles were not seen in it.</summary>
    private bool flag;

    public bool isInstalled { get; private set; }

    public virtual void Install()
    {
        if (isInstalled)
            return;
        isInstalled = true;
        arrayParticle = new Particle[maxParticleAmount];
        for (var i = 0; i < numParticle; i++)
            poolParticleCollider.Push(new(this));
    }

    public virtual void fixedUpdateManual(float fixedDeltaTime)
    {
        if (!isInstalled)
            return;
        UpdateAllColliders();
        CleanExpiredColliders();
    }

    /// <summary>A reset collider for a new particle; one is made when the pool is empty.</summary>
    public virtual ParticleSystemCollider CreateParticleCollider()
    {
        var collider = poolParticleCollider.TryPop(out var free) ? free : new(this);
        collider.StartReset();
        return collider;
    }

    public virtual void DetroyOneParticleCollider(ParticleSystemCollider particleCollider)
    {
        poolParticleCollider.Push(particleCollider);
        hashParticleCollider.Remove(particleCollider.particle.Seed);
    }

    /// <summary>Stops the collider's tests; its particle dies at the end of the frame.</summary>
    public void DestroyParticle(ParticleSystemCollider particleCollider)
    {
        particleCollider.waitForDestroy = true;
        listParticleToDestroy.Add(particleCollider.particle.Seed);
    }

    public void DestroyAllParticleColliders()
    {
        foreach (var collider in hashParticleCollider.Values)
            stackColliderToDestroy.Push(collider);
        FreeCollected();
    }

    internal Vector2 WorldPositionOf(in Particle particle) =>
        particleSystem.IsWorldSpace ? particle.Position : particleSystem.Node.ToWorld(particle.Position);

    protected override void OnEnable() => FixedUpdateManager.Instance?.Add(this);

    protected override void OnDisable()
    {
        FixedUpdateManager.Instance?.Remove(this);
        DestroyAllParticleColliders();
    }

    protected override void OnLateUpdate()
    {
        foreach (var seed in listParticleToDestroy)
            particleSystem.Kill(seed);
        listParticleToDestroy.Clear();
    }

    private void UpdateAllColliders()
    {
        flag = !flag;

        // A copy, since a hit can make the emitter fire or clear.
        particleAmount = Math.Min(particleSystem.Count, maxParticleAmount);
        particleSystem.Particles[..particleAmount].CopyTo(arrayParticle);
        for (var i = 0; i < particleAmount && IsActiveAndEnabled; i++)
        {
            var seed = arrayParticle[i].Seed;
            if (!hashParticleCollider.TryGetValue(seed, out var collider))
                hashParticleCollider[seed] = collider = CreateParticleCollider();
            collider.CheckTrigger(arrayParticle[i], flag);
        }
    }

    private void CleanExpiredColliders()
    {
        if (hashParticleCollider.Count == particleAmount)
            return;
        foreach (var collider in hashParticleCollider.Values)
        {
            if (collider.flag != flag)
                stackColliderToDestroy.Push(collider);
        }
        FreeCollected();
    }

    private void FreeCollected()
    {
        while (stackColliderToDestroy.TryPop(out var collider))
            DetroyOneParticleCollider(collider);
    }
}
