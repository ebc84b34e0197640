/*
 * Runs one routine, Spray, from SetUpShot until the gun is stopped or its bursts are used up.
 * Spray alternates Burst with a pause, and Burst fires a bullet every timePerHit seconds while the
 * particles play. Whenever the gun may not attack, Burst stops the particles and waits. OnStopped
 * ends the routine and the particles together.
 */
namespace Vortelin.Game;

/// <summary>A spray of particles that does its damage through a stream of unseen, piercing bullets.</summary>
public sealed class SprayGunController : IGunController
{
    public const float Endless = -1;
    private const float BulletSpeed = 15;

    public required ParticleEmitter myParticleSystem;
    public float rangeSpray;

    /// <summary>The seconds of one burst.</summary>
    public float timeSpray = Endless;
    public float timePerHit;

    /// <summary>The bursts after which the gun stops by itself.</summary>
    public float numShotLoop = Endless;

    private float countTimeShot;
    private float? _timeDelayToSpray;
    private Routine? actionShot;

    public override TypeGun typeGun => TypeGun.spray;
    public override float currentSpeedOfBullet => BulletSpeed;

    public override float currentRangeShot
    {
        get => rangeSpray;
        set => rangeSpray = value;
    }

    /// <summary>The pause between bursts, fixed at its first use.</summary>
    public float timeDelayToSpray
    {
        // A timeDelayToShot of 0 wins over a value that was set; otherwise the first read stores
        // the delay, and a later change to another nonzero timeDelayToShot has no effect until
        // ResetData clears the stored one.
        get => timeDelayToShot == 0 ? 0 : _timeDelayToSpray ??= timeDelayToShot;
        set => _timeDelayToSpray = value;
    }

    public override void ResetData()
    {
        base.ResetData();
        canShot = false;
        _timeDelayToSpray = null;
        speedOfBulletMultiplier = 1;
        myParticleSystem.Stop();
    }

    public override void SetUpShot()
    {
        if (!TryStartShooting())
            return;
        countTimeShot = 0;
        actionShot = StartRoutine(Spray());
    }

    protected override void OnInstalled(GunInfo? gunInfo) => myParticleSystem.Stop();

    protected override void OnStopped()
    {
        actionShot?.Stop();
        myParticleSystem.Stop();
    }

    protected override void OnPausedChanged(bool isPaused) => ShowSpray(!isPaused);

    private void ShowSpray(bool isSpraying)
    {
        if (!isSpraying)
            myParticleSystem.Stop();
        else if (!myParticleSystem.IsPlaying)
            myParticleSystem.Play();
    }

    private IEnumerator Spray()
    {
        while (timeSpray != 0)
        {
            yield return Burst();
            // A negative numShotLoop skips the count and goes on; at 3 the loop ends after the
            // third burst.
            if (numShotLoop >= 0 && ++countTimeShot >= numShotLoop)
                break;
            ShowSpray(false);
            // Burst has already waited timePerHit after its last bullet, so that is taken off: a
            // delay of 1 with 0.2 a hit at multiplier 2 waits 0.4 seconds.
            yield return Wait.Seconds((timeDelayToSpray - timePerHit) / attackSpeedMultiplier);
        }
        SetUpStopShot();
    }

    private IEnumerator Burst()
    {
        // A timeSpray of 1 with 0.25 a hit fires at 0, 0.25, 0.5 and 0.75, which is four bullets.
        for (var sprayed = 0f; timeSpray == Endless || sprayed < timeSpray; sprayed += timePerHit)
        {
            // Time spent here isn't added to sprayed, so a burst that is held up keeps its
            // remaining bullets.
            while (!CheckLogicGamePlay.CanAttack(this) || attackSpeedMultiplier <= 0)
            {
                ShowSpray(false);
                yield return Wait.PhysicsStep;
            }
            if (timeSpray != Endless && sprayed == 0)
                AnnounceShot();
            ShowSpray(true);
            FireBullet();
            yield return Wait.Seconds(timePerHit);
        }
    }

    private void FireBullet()
    {
        if (currentBulletPrefab is not { } prefab)
            return;
        var bullet = BulletPool.SpawnNode(prefab, Position, rotation: Node.Rotation).Require<BulletController>();
        bullet.Install(this, Position + Heading.Ahead(Node.Rotation, rangeSpray));
        bullet.bulletInfo.canPenetrated = true;
        bullet.isBulletOfEnemy = isGunOfEnemy;
        bullet.SetUpMove();
    }
}
