namespace Vortelin.Engine;

/// <summary>
/// Emits, moves and draws particles, for effects and for bullets alike. Lengths are in the node's units. Disabling it
/// clears them.
/// </summary>
public sealed partial class ParticleEmitter : Renderer
{
    private const int FirstCapacity = 8;

    private Particle[] particles = [];
    private uint lastSeed;
    private float playTime;
    private float owedParticles;
    private bool owesBurst;

    public int Count { get; private set; }

    /// <summary>The live particles, oldest first, to read and to change in place. Valid until the next emission.</summary>
    public Span<Particle> Particles => particles.AsSpan(0, Count);

    public bool IsPlaying { get; private set; }

    private RandomSource Random => IsGameplay ? Rng.Shared : Rng.Cosmetic;

    /// <summary>Starts anew, here and in the emitters below. Live particles stay.</summary>
    public void Play() => ForFamily(Node, static emitter => emitter.Restart());

    /// <summary>Stops emitting, here and in the emitters below, and lets the live particles die out.</summary>
    public void Stop() => ForFamily(Node, static emitter => emitter.IsPlaying = false);

    /// <summary>Removes the live particles, here and in the emitters below.</summary>
    public void Clear() => ForFamily(Node, static emitter => emitter.Count = 0);

    /// <summary>Releases particles now, whether or not the emitter is playing.</summary>
    public void Emit(int count = 1)
    {
        for (var i = 0; i < count && Count < MaxParticles; i++)
            Add(Direction + Deviation(i, count));
    }

    /// <summary>Ends the particle with this seed. It is no longer drawn, and leaves the list at the next step.</summary>
    public void Kill(uint seed)
    {
        foreach (ref var particle in Particles)
        {
            if (particle.Seed == seed)
                particle.RemainingLifetime = 0;
        }
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        if (PlaysOnEnable)
            Restart();
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        (Count, IsPlaying) = (0, false);
    }

    private static void ForFamily(Node node, Action<ParticleEmitter> act)
    {
        for (var i = 0; i < node.Components.Count; i++)
        {
            if (node.Components[i] is ParticleEmitter emitter)
                act(emitter);
        }
        for (var i = 0; i < node.ChildCount; i++)
            ForFamily(node.Children[i], act);
    }

    private void Restart() => (IsPlaying, owesBurst, playTime, owedParticles) = (true, true, -StartDelay, 0);

    private void EmitWhatIsDue(float delta)
    {
        var before = playTime;
        playTime += delta;
        if (!IsPlaying || playTime < 0)
            return;

        if (owesBurst && IsEmitting)
            Emit(Burst);
        owesBurst = false;

        var emittingSeconds = MathF.Min(playTime, Duration) - MathF.Max(before, 0);
        owedParticles += IsEmitting ? Rate * emittingSeconds : 0;
        for (; owedParticles >= 1 && Rate > 0; owedParticles--)
            EmitBornEarlier((owedParticles - 1) / Rate);

        if (playTime >= Duration)
            IsPlaying = false;
    }

    /// <summary>A head start for the part of the frame since its birth keeps a stream evenly spaced.</summary>
    private void EmitBornEarlier(float seconds)
    {
        if (Count >= MaxParticles)
            return;
        Emit();
        Move(ref particles[Count - 1], seconds);
    }

    private float Deviation(int index, int count)
    {
        if (!SpreadsEvenly)
            return new FloatRange(-Spread, Spread).Pick(Random);
        if (Spread >= 180)
            return 360f * index / count;
        return count == 1 ? 0 : Spread * (2f * index / (count - 1) - 1);
    }

    private void Add(float degrees)
    {
        if (Count == particles.Length)
            Array.Resize(ref particles, Math.Max(Count * 2, FirstCapacity));

        var random = Random;
        var heading = Vector2.FromAngle(degrees);
        var position = heading * Radius.Pick(random);
        if (Area != Vector2.Zero)
            position += Area * new Vector2(random.Value - 0.5f, random.Value - 0.5f);

        var scale = 1f;
        if (IsWorldSpace)
        {
            position = Node.ToWorld(position);
            heading = Node.Right * heading.X + Node.Up * heading.Y;
            scale = IsGameplay ? 1 : MathF.Abs(Node.WorldScale.Y);
        }

        var lifetime = StartLifetime.Pick(random);
        particles[Count++] = new Particle
        {
            Seed = ++lastSeed,
            Position = position,
            Velocity = heading * (StartSpeed.Pick(random) * scale),
            Lifetime = lifetime,
            RemainingLifetime = lifetime,
            Size = StartSize.Pick(random) * scale,
            Rotation = StartRotation.Pick(random),
            Spin = Spin.Pick(random),
            Color = StartColors?.Evaluate(random.Value) ?? StartColor,
            Fall = Gravity.Pick(random) * Physics.Gravity.Y * scale,
            Side = heading.Perpendicular * (WeaveScale * scale),
        };
    }
}
