namespace Vortelin.Game;

/// <summary>A boss's gun that fires only on command, and whose bullets a skill clears or turns into gold.</summary>
public abstract class ParticleBossGun : IGunOfBossController
{
    /// <summary>One for each of its emitters of bullets, which must be on nodes of their own.</summary>
    protected abstract BossParticleBulletTrigger[] Triggers { get; }

    public override void Install(float bulletSpeedMultiplierThisLevel)
    {
        base.Install(bulletSpeedMultiplierThisLevel);
        foreach (var trigger in Triggers)
            trigger.Install();
        ChangeSpeedForAllSavedParticle(bulletSpeedMultiplierThisLevel);
    }

    public virtual void ResetData()
    {
        foreach (var trigger in Triggers)
            trigger.particleSystem.IsEmitting = false;
    }

    /// <summary>Gives up the live bullets to the skill that has hit the boss.</summary>
    public void YieldTo(Node? skill)
    {
        if (skill?.Get<AlchemyBangController>() is { } alchemy)
            StartChangeBulletIntoGold(alchemy);
        else
            StartClearAllBullets();
    }

    public void StartChangeBulletIntoGold(AlchemyBangController alchemyBangController)
    {
        foreach (var trigger in Triggers)
        {
            foreach (var particle in trigger.particleSystem.Particles)
                alchemyBangController.TransformBulletToGold(particle.Position);
        }
        StartClearAllBullets();
    }

    public virtual void StartClearAllBullets()
    {
        foreach (var trigger in Triggers)
        {
            GamePlayManager.instance.collectionInfo.numBulletsDestroyed += trigger.particleSystem.Count;
            trigger.particleSystem.Clear();
        }
    }

    protected static void Fire(ParticleEmitter emitter, Vector2 direction, float turnedBy = 0)
    {
        emitter.Direction = direction.Angle + turnedBy;
        emitter.Emit();
    }

    /// <summary>Bullets evenly spaced all round, the first along a direction.</summary>
    protected static void FireRing(ParticleEmitter emitter, int amount, Vector2 first)
    {
        for (var i = 0; i < amount; i++)
            Fire(emitter, first, 360f / amount * i);
    }

    protected override void OnCreate()
    {
        foreach (var trigger in Triggers)
            SaveSpeedForParticle(trigger.particleSystem);
        ResetData();
    }
}

/// <summary>A gun with a single emitter.</summary>
public abstract class SingleParticleBossGun : ParticleBossGun
{
    public required BossParticleBulletTrigger bulletTrigger;

    public ParticleEmitter particles => bulletTrigger.particleSystem;

    protected override BossParticleBulletTrigger[] Triggers => [bulletTrigger];
}
