namespace Vortelin.Engine;

/// <summary>One live particle, in the world or in its emitter's space. It dies when its lifetime is set to 0.</summary>
public struct Particle
{
    public Vector2 Position;
    public Vector2 Velocity;
    public float RemainingLifetime;
    public float Lifetime;

    /// <summary>The length of the sprite's longer side.</summary>
    public float Size;
    public float Rotation;

    /// <summary>Degrees a second.</summary>
    public float Spin;
    public Color Color;

    /// <summary>Downward acceleration.</summary>
    internal float Fall;

    /// <summary>To the left of the direction in which it set out, as long as its weave is strong.</summary>
    internal Vector2 Side;

    /// <summary>Stays with the particle, and is shared by no other of its emitter.</summary>
    public uint Seed { readonly get; internal init; }

    /// <summary>From 0 at birth to 1 at death.</summary>
    public readonly float Age => 1 - RemainingLifetime / Lifetime;
}

/// <summary>A component that is told when a particle strikes a collider of its node, or of its body.</summary>
public interface IParticleHit
{
    void OnParticleHit(ParticleEmitter emitter, Vector2 point);
}
