/*
 * Aims and fires one emitter for each kind of blade, through the Fire method of its base class.
 */
namespace Vortelin.Game;

/// <summary>Throws the crab boss's two kinds of blade.</summary>
public sealed class Boss04GunController : ParticleBossGun
{
    public required BossParticleBulletTrigger bulletTriggerBigBlades;
    public required BossParticleBulletTrigger bulletTriggerRotatingBlades;

    public ParticleEmitter particlesBigBlades => bulletTriggerBigBlades.particleSystem;
    public ParticleEmitter particlesRotatingBlades => bulletTriggerRotatingBlades.particleSystem;

    /// <summary>
    /// The base class installs, silences and clears only the emitters listed here, so a new kind of
    /// blade must be added too.
    /// </summary>
    protected override BossParticleBulletTrigger[] Triggers => [bulletTriggerBigBlades, bulletTriggerRotatingBlades];

    public void ShootBigBlade(Vector2 direction) => Fire(particlesBigBlades, direction);

    public void ShootRotatingBlade(Vector2 direction) => Fire(particlesRotatingBlades, direction);
}
