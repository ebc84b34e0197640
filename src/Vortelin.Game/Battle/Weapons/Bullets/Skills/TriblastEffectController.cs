namespace Vortelin.Game;

/// <summary>The sound and the jolt of a triple blast.</summary>
public sealed class TriblastEffectController : Component
{
    public string? explodeSfx;

    /// <summary>For the animation, at the moment of the blast.</summary>
    public void OnExplode() => HitEffects.ShakeWorld(explodeSfx);
}
