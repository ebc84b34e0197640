/*
 * Rescales the bullets of a boss's particle gun from the values they were designed with. Install
 * fetches the remote factor for the boss type and stores the level's multiplier. An emitter must
 * have been recorded by SaveSpeedForParticle for ChangeSpeedForAllSavedParticle to reach it, and
 * Install must come before that change, or the remote factor still counts as 1.
 */
namespace Vortelin.Game;

/// <summary>A boss's gun whose bullets are particles. At any level they cover the same distance, faster or slower.</summary>
public abstract class IGunOfBossController : Component
{
    public enum BossType
    {
        Normal = 0,
        Mega = 1,
    }

    public BossType bossType;

    private readonly Dictionary<ParticleEmitter, ParticleSpeed> savedParticleAndSpeeds = [];
    private float _bulletSpeedMultiplierThisLevel;
    private float _bulletSpeedMultiplier = 1;

    /// <summary>Reading includes the remote factor for all boss bullets.</summary>
    public float bulletSpeedMultiplierThisLevel
    {
        get => _bulletSpeedMultiplierThisLevel * _bulletSpeedMultiplier;
        set => _bulletSpeedMultiplierThisLevel = value;
    }

    public virtual void Install(float bulletSpeedMultiplierThisLevel)
    {
        _bulletSpeedMultiplier = FirebaseInit.GetFloat(
            bossType == BossType.Mega ? RemoteKeys.speed_mega_boss_bullet : RemoteKeys.speed_boss_bullet
        );
        this.bulletSpeedMultiplierThisLevel = bulletSpeedMultiplierThisLevel;
    }

    public virtual void SelfDestruction()
    {
        if (Node.IsActive)
            Pools.Bosses.Despawn(Node);
    }

    /// <summary>Notes an emitter's designed values, from which every later scaling starts.</summary>
    public void SaveSpeedForParticle(ParticleEmitter particleSystem) =>
        savedParticleAndSpeeds[particleSystem] = new(
            particleSystem.StartSpeed,
            particleSystem.StartLifetime,
            particleSystem.Gravity
        );

    public void ChangeSpeedForAllSavedParticle(float speedMultiplier)
    {
        // The remote factor is multiplied in here, so pass a plain multiplier. The value read from
        // bulletSpeedMultiplierThisLevel already holds that factor and would apply it twice.
        var factor = _bulletSpeedMultiplier * speedMultiplier;
        foreach (var (emitter, designed) in savedParticleAndSpeeds)
        {
            emitter.StartSpeed = designed.startSpeed * factor;
            // Lifetime shrinks as speed grows: with a factor of 2, speed 10 and lifetime 3 become
            // 20 and 1.5, which is 30 units either way.
            emitter.StartLifetime = designed.startLifetime * (1 / factor);
            emitter.Gravity = designed.gravityModifier * factor;
        }
    }

    private readonly record struct ParticleSpeed(
        FloatRange startSpeed,
        FloatRange startLifetime,
        FloatRange gravityModifier
    );
}
