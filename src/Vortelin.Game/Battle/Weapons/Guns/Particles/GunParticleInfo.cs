namespace Vortelin.Game;

/// <summary>One emitter of a particle gun, with the trigger that makes its particles hit.</summary>
public sealed class GunParticleInfo
{
    public required ParticleEmitter gunDetail;
    public required PlayerParticleSystemTrigger myParticleSystemTrigger;

    public GunDetailInfoSaved gunDetailSaved { get; private set; }

    public void BackUpGunDetail() => gunDetailSaved = new(gunDetail.StartSpeed, gunDetail.StartLifetime);
}

/// <summary>An emitter's values before any multiplier.</summary>
public readonly record struct GunDetailInfoSaved(FloatRange startSpeed, FloatRange startLifetime);
