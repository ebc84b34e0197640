namespace Vortelin.Game;

/// <summary>The box that travels with one particle and makes it hit like a bullet.</summary>
public sealed class ParticleSystemCollider(ParticleSystemTrigger particleSystemTrigger)
{
    private static readonly Vector2 rangeCheckDestroyParticle = new(11, 16);
    private static readonly Collider[] reusableColliderArray = new Collider[20];

    public readonly ParticleSystemTrigger particleSystemTrigger = particleSystemTrigger;
    public readonly IBulletInfo bulletInfo = new();

    /// <summary>A copy of the particle, as of the last physics step.</summary>
    public Particle particle;
    public Vector2 offset;
    public Vector2 size = Vector2.One;
    public Vector2 sizeCheckOutOfCamera = Vector2.One;
    public int collisionMask = Physics.CollisionMask(particleSystemTrigger.layer);
    public bool waitForDestroy;

    /// <summary>What it has hit since it last touched nothing.</summary>
    private readonly HashSet<Collider> listCollider = [];

    /// <summary>The owner's flag when the particle was last seen.</summary>
    public bool flag { get; private set; }

    public Vector2 Position => particleSystemTrigger.WorldPositionOf(particle);

    public void CheckTrigger(in Particle targetParticle, bool newFlag)
    {
        (particle, flag) = (targetParticle, newFlag);
        if (waitForDestroy)
            return;

        var point = Position + offset;
        if (Constant.IsOutOfRange(point, rangeCheckDestroyParticle, sizeCheckOutOfCamera))
        {
            DestroyParticle();
            return;
        }

        var count = Physics.OverlapBox(point, size, 0, reusableColliderArray, collisionMask);
        if (count == 0)
            listCollider.Clear();
        for (var i = 0; i < count; i++)
        {
            var other = reusableColliderArray[i];
            if (other.IsActiveAndEnabled && listCollider.Add(other))
                Hit(other);
        }
    }

    public void StartReset()
    {
        waitForDestroy = false;
        listCollider.Clear();
        bulletInfo.ResetData();
    }

    public void DestroyParticle() => particleSystemTrigger.DestroyParticle(this);

    private void Hit(Collider target)
    {
        if (IOriginalLink.CharacterOf(target) is { } character)
            character.OnParticleTriggerEnter2D(this);
        else if (target.Node.Parent?.Get<IParticleBarrier>() is { } barrier)
            barrier.OnParticleTriggerEnter2D(this);
        else
            IOriginalLink.BulletOf(target)?.OnParticleTriggerEnter2D(this);
    }
}

/// <summary>Something other than a character or a bullet that particle bullets run into.</summary>
public interface IParticleBarrier
{
    void OnParticleTriggerEnter2D(ParticleSystemCollider other);
}
