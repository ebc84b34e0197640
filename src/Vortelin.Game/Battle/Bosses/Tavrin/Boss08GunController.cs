/*
 * Fires the ox boss's bullets through four particle emitters. The controller places the gun at a
 * muzzle and calls a StartShoot method; the ring and the zigzag pair leave at once, while the
 * vortex, fan and sweep run as routines that the caller may wait for. The level's multiplier, read
 * as Pace, scales the speeds of the straight and spread bullets and shortens the waits between
 * shots. OnCreate has to run before Install, because it stores the weave that Install scales.
 */
namespace Vortelin.Game;

/// <summary>The ox boss's five patterns. Faster bullets also make each pattern quicker.</summary>
public sealed class Boss08GunController : ParticleBossGun
{
    /// <summary>The rings of a vortex, and the pairs of each half of a sweep.</summary>
    private const int Steps = 10;
    private const int VortexArms = 9;
    private const float VortexSpeed = 4;
    private const int FanReach = 3;
    private const float FanStep = 25;
    private const float FanSpeed = 7;
    private const float FanDelay = 0.03f;
    private const float SweepSpeed = 10;
    private const float SweepDelay = 0.08f;

    public required BossParticleBulletTrigger bulletTriggerZigzag;
    public required BossParticleBulletTrigger bulletTriggerZigzag2;
    public required BossParticleBulletTrigger bulletTriggerStraight;
    public required BossParticleBulletTrigger bulletTriggerSpread;

    private float designedWeave;

    public ParticleEmitter particleZigzag => bulletTriggerZigzag.particleSystem;
    public ParticleEmitter particleZigzag2 => bulletTriggerZigzag2.particleSystem;
    public ParticleEmitter particleStraightBullet => bulletTriggerStraight.particleSystem;
    public ParticleEmitter particleSpreadBullet => bulletTriggerSpread.particleSystem;

    protected override BossParticleBulletTrigger[] Triggers =>
        [bulletTriggerStraight, bulletTriggerSpread, bulletTriggerZigzag, bulletTriggerZigzag2];

    private static ListAudioInGamePlay Sounds => DataAudioList.Instance.listAudioInGamePlay;
    private float Pace => bulletSpeedMultiplierThisLevel;

    public override void Install(float bulletSpeedMultiplierThisLevel)
    {
        base.Install(bulletSpeedMultiplierThisLevel);
        // Scaled from the stored weave and not from the current one, so that repeated installs do
        // not multiply up. A stored weave of 2 at a multiplier of 1.5 gives 3 here and -3 for the
        // twin.
        particleZigzag.WeaveScale = designedWeave * bulletSpeedMultiplierThisLevel;
        particleZigzag2.WeaveScale = -particleZigzag.WeaveScale;
    }

    /// <summary>Two bullets whose weaves mirror each other.</summary>
    public void StartShootZigzagBullet(Vector2 direction)
    {
        AudioManager.PlaySound(Sounds.bossAtk);
        Fire(particleZigzag, direction);
        Fire(particleZigzag2, direction);
    }

    /// <summary>A ring; the flag turns it by half a step.</summary>
    public void StartShootSpeadBullets(bool flag, int amount, float speed)
    {
        AudioManager.PlaySound(Sounds.bossChargeEnergy);
        particleSpreadBullet.StartSpeed = Pace * speed;
        // Half a step is 180 / amount: 16 bullets are 22.5 degrees apart, so the flag turns the
        // ring by 11.25.
        FireRing(particleSpreadBullet, amount, flag ? Vector2.Left.Rotated(180f / amount) : Vector2.Left);
    }

    /// <summary>Rings that turn from minus the angle to the angle.</summary>
    public Routine StartShootVortexBullets(float maxAngle, float duration) => StartRoutine(Vortex(maxAngle, duration));

    /// <summary>A fan of seven, swept clockwise for a side of 1.</summary>
    public Routine StartShootTrippleBullet(Vector2 direction, int side) => StartRoutine(Fan(direction, side));

    /// <summary>Two streams that close in from both sides and then run side by side.</summary>
    public Routine StartShootSweepBullet(Vector2 direction, Node transformA, Node transformB) =>
        StartRoutine(Sweep(direction, transformA, transformB));

    protected override void OnCreate()
    {
        base.OnCreate();
        designedWeave = particleZigzag.WeaveScale;
    }

    private IEnumerator Vortex(float maxAngle, float duration)
    {
        AudioManager.PlaySound(Sounds.bossChargeEnergy);
        particleSpreadBullet.StartSpeed = Pace * VortexSpeed;
        // A float counter keeps step / Steps from being an integer division. Counting from 1 means
        // that the last ring stands exactly at maxAngle, while the first is already past the
        // start: for 90 the rings begin near -85, cross 0 at step 5 and end at 90.
        for (var step = 1f; step <= Steps; step++)
        {
            var turn = Maths.SmoothStep(-maxAngle, maxAngle, step / Steps);
            FireRing(particleSpreadBullet, VortexArms, Vector2.Left.Rotated(turn));
            // The ten waits add up to duration / Pace, so 2 seconds become 1 at a pace of 2.
            yield return Wait.Seconds(duration / Pace / Steps);
        }
    }

    private IEnumerator Fan(Vector2 direction, int side)
    {
        particleStraightBullet.StartSpeed = Pace * FanSpeed;
        for (var i = -FanReach; i <= FanReach; i++)
        {
            // For a side of 1 the offsets run from 75 down to -75 degrees in steps of 25, and a
            // side of -1 reverses the order. The direction is the one given at the start, so the
            // fan does not follow the player.
            Fire(particleStraightBullet, direction, -side * FanStep * i);
            AudioManager.PlaySound(Sounds.bossAtk);
            yield return Wait.Seconds(FanDelay / Pace);
        }
    }

    private IEnumerator Sweep(Vector2 direction, Node handA, Node handB)
    {
        particleStraightBullet.StartSpeed = Pace * SweepSpeed;
        for (var step = 1f; step <= 2 * Steps; step++)
        {
            // Over the first ten pairs the half angle narrows from about 58 degrees through 32.5
            // at step 5 to 5. The last ten stay at 3, which keeps a narrow lane between the
            // streams.
            var halfAngle = step <= Steps ? Maths.SmoothStep(60, 5, step / Steps) : 3;
            // The gun itself jumps from hand to hand, and reads both again for each pair because
            // the boss shakes while it fires.
            Position = handA.Position;
            Fire(particleStraightBullet, direction, -halfAngle);
            Position = handB.Position;
            Fire(particleStraightBullet, direction, halfAngle);
            AudioManager.PlaySound(Sounds.bossAtk);
            yield return Wait.Seconds(SweepDelay / Pace);
        }
    }
}
