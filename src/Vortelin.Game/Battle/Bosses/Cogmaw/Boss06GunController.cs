namespace Vortelin.Game;

/// <summary>The aimed gun that all forms of the splitting machine share. Each shot charges for a moment first.</summary>
public sealed class Boss06GunController : SingleParticleBossGun
{
    public const float ChargeSeconds = 0.4f;

    public required ParticleEmitter particlesCharge;

    public void StartShoot(Vector2 position, Vector2 direction) => StartRoutine(Shoot(position, direction));

    public override void StartClearAllBullets()
    {
        base.StartClearAllBullets();
        particlesCharge.Clear();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        SaveSpeedForParticle(particlesCharge);
    }

    private IEnumerator Shoot(Vector2 position, Vector2 direction)
    {
        Position = position;
        particlesCharge.Emit();
        yield return Wait.Seconds(ChargeSeconds / bulletSpeedMultiplierThisLevel);

        AudioManager.PlaySound(DataAudioList.Instance.listAudioInGamePlay.bossAtk);

        // Another form may have moved the gun meanwhile.
        Position = position;
        Fire(particles, direction);
    }
}
