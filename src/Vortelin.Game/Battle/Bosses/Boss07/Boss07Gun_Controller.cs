/*
 * Works a particle emitter as a boss's gun. Install readies the hit trigger and applies the
 * level's bullet speed, StartShoot emits a ring particle by particle, and the clearing methods
 * empty the emitter and count its particles as destroyed bullets.
 */
namespace Vortelin.Game;

/// <summary>Fires a ring of particle bullets from wherever it is put.</summary>
public sealed class Boss07Gun_Controller : IGunOfBossController
{
    public required ParticleEmitter particles;
    public required BossParticleBulletTrigger bulletTrigger;

    public override void ResetData() => particles.IsEmitting = false;

    public override void Install(int level, float bulletSpeedMultiplierThisLevel)
    {
        base.Install(level, bulletSpeedMultiplierThisLevel);
        bulletTrigger.Install();
        ChangeSpeedForAllSavedParticle(bulletSpeedMultiplierThisLevel);
    }

    public void StartShoot(int amount)
    {
        for (var i = 0; i < amount; i++)
        {
            // Spreads the bullets evenly over a full turn: an amount of 4 gives steps of -90
            // degrees, and 0 fires nothing.
            particles.Direction = -360f / amount * i;
            particles.Emit();
        }
    }

    public void StartChangeBulletIntoGold(AlchemyBangController alchemyBangController)
    {
        // The positions must be read before the clear, which removes the particles.
        foreach (var particle in particles.Particles)
            alchemyBangController.TransformBulletToGold(particle.Position);
        StartClearAllBullets();
    }

    public override void StartClearAllBullets()
    {
        GamePlayManager.instance.collectionInfo.numBulletsDestroyed += particles.Count;
        particles.Clear();
    }

    protected override void OnCreate()
    {
        SaveSpeedForParticle(particles);
        ResetData();
    }
}
