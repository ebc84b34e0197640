/*
 * Keeps the stored volleys in the gun's own numWavePerShot, so the count that the auras show is
 * also the size of the next burst. Deaths raise it up to maxBulletCanBeShot, a tap spends it, and
 * take-off, silence or a finished burst empties it.
 */
namespace Vortelin.Game;

/// <summary>Stokewell stores a volley for every enemy that falls, and fires them all at a tap.</summary>
public sealed class Pet43Controller : DuckingPetController
{
    private const float FullAuraRate = 30;

    public required ParticleEmitter myChargeAura;
    public required ParticleEmitter myFullAura;
    public int maxBulletCanBeShot;

    public int StoredVolleys => gun.numWavePerShot;

    private GunController gun => (GunController)gunController;

    protected override void OnEnable() => TouchManager.Instance?.OnFingerDownEvent += OnFingerDown;

    protected override void OnDisable() => TouchManager.Instance?.OnFingerDownEvent -= OnFingerDown;

    public override void ResetState()
    {
        base.ResetState();
        Store(0);
    }

    public void OnFingerDown(Vector2 position)
    {
        if (!CanTakeTaps || !IsFreeToAct || IsBursting || StoredVolleys < 1)
            return;

        // Only the auras are cleared; Store(0) would also wipe the wave count that the burst is
        // about to use.
        myChargeAura.Rate = myFullAura.Rate = 0;
        StartBurst();
    }

    protected override void OnEnemyDied()
    {
        // Deaths during a burst or its rest are not stored, which leaves the running burst's wave
        // count alone.
        if (!IsBursting)
            Store(Math.Min(StoredVolleys + 1, maxBulletCanBeShot));
    }

    protected override void OnFly() => Store(0);

    protected override void OnBurstFired() => Store(0);

    protected override void OnSilenced()
    {
        base.OnSilenced();
        Store(0);
    }

    private void Store(int volleys)
    {
        gun.numWavePerShot = volleys;
        myChargeAura.Rate = volleys;
        // With a maximum of 5, four volleys give a charge rate of 4 and no full aura; the fifth
        // turns it on.
        myFullAura.Rate = volleys >= maxBulletCanBeShot ? FullAuraRate : 0;
    }
}
