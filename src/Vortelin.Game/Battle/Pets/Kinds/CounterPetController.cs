/*
 * Turns hostile touches into two separate reactions: Answer fires a burst and begins a recharge,
 * while Absorb stops the shot and tallies it. Trigger, contact and particle callbacks feed one or
 * both. IsRecharging is the gate between bursts: SetUpShotAndStartCharge raises it and
 * FinishCharge, due after basicTimeCharge, lowers it, with the auras switched alongside. Absorbing
 * does not depend on that gate, so shots are still swallowed during a recharge.
 */
namespace Vortelin.Game;

/// <summary>A pet that swallows the shots that touch it, and answers a touch with one burst before it must recharge.</summary>
public abstract class CounterPetController : CuedPetController, IContactStay, IParticleHit
{
    private const float ChargeAuraRate = 6;

    public required ParticleEmitter myChargeAura;
    public required ParticleEmitter myChargeFinishAura;
    public required ParticleEmitter myIdleAura;
    public ITemplate? effHit;
    public float basicTimeCharge;

    public bool IsRecharging { get; private set; }

    public override void ResetState()
    {
        base.ResetState();
        IsRecharging = false;
        myChargeFinishAura.Node.SetActive(false);
        myIdleAura.Node.SetActive(true);
        myChargeAura.Rate = 0;
    }

    public override void OnEventTriggerEnter2D(Collider other)
    {
        base.OnEventTriggerEnter2D(other);
        if (!Tags.IsHostile(other.Tag))
            return;

        Answer();
        // A hostile collider with no bullet behind it yields null here, so it is answered but not
        // tallied.
        Absorb(IOriginalLink.BulletOf(other)?.bulletInfo);
    }

    /// <summary>
    /// A touch that outlasts the recharge is answered again here, with no new entry needed.
    /// </summary>
    public void OnContactStay(Collider other)
    {
        if (IsFlying && Tags.IsHostile(other.Tag))
            Answer();
    }

    public void OnParticleHit(ParticleEmitter emitter, Vector2 point)
    {
        if (IsFlying)
            Answer();
    }

    public override void OnParticleTriggerEnter2D(ParticleSystemCollider other)
    {
        if (IsFlying)
            Answer();
        Absorb(other.bulletInfo);
    }

    public void SetUpShotAndStartCharge()
    {
        // Repeats the recharge test made in Answer because this method is public; a second call
        // would otherwise fire again and start another timer.
        if (!isInstalled || IsRecharging)
            return;

        IsRecharging = true;
        gunController.SetUpShot();
        myIdleAura.Node.SetActive(false);
        myChargeFinishAura.Node.SetActive(false);
        myChargeAura.Rate = ChargeAuraRate;
        After(basicTimeCharge, FinishCharge);
    }

    protected virtual void CountBullet(CollectionInfo tally) => tally.numBulletsDestroyed++;

    protected override void OnSilenced() => gunController.SetUpStopShot();

    protected override void OnHide()
    {
        base.OnHide();
        myIdleAura.Node.SetActive(false);
    }

    protected override void OnRevive() => myIdleAura.Node.SetActive(true);

    private void Answer()
    {
        if (IsSilent || IsRecharging)
            return;

        Battle.effectManager.CreateEffect(effHit, Position);
        SetUpShotAndStartCharge();
    }

    private void Absorb(IBulletInfo? shot)
    {
        if (shot == null)
            return;

        // A piercing shot flies on, and may touch a pet again.
        if (!isPartner && !shot.wasSwallowed)
            CountBullet(Battle.collectionInfo);
        // The flag stays set only for a piercing shot. Its first touch finds false and is counted;
        // its second finds true and is not. A partner sets the flag too, though it counts nothing.
        shot.wasSwallowed = shot.canPenetrated;
        GuardController.Stop(shot);
    }

    private void FinishCharge()
    {
        myChargeAura.Rate = 0;
        myChargeFinishAura.Node.SetActive(true);
        myIdleAura.Node.SetActive(true);
        IsRecharging = false;
    }
}

/// <summary>Quillow answers with a spiral, which the right-hand pet mirrors.</summary>
public sealed class Pet26Controller : CounterPetController
{
    private float? designedDegreeStart;

    protected override void OnInstallGun()
    {
        base.OnInstallGun();
        if (gunController is not GunSpiralController spiral)
            return;

        // The designed angle is kept from the first install, since degreeStart is overwritten
        // below. Without it, a right-hand pet installed twice would go from 30 to 330 and back to
        // 30.
        var start = designedDegreeStart ??= spiral.degreeStart;
        var isLeft = objFollow == Battle.Mount?.slotPetOnLeft;
        spiral.styteRotate = isLeft
            ? GunSpiralController.StyteRotate.clockwise
            : GunSpiralController.StyteRotate.counter_Clockwise;
        spiral.degreeStart = isLeft ? start : 360 - start;
    }
}

/// <summary>Antaba, whose meals have an achievement of their own.</summary>
public sealed class Pet27Controller : CounterPetController
{
    protected override void CountBullet(CollectionInfo tally)
    {
        // Each meal goes into both tallies, as the base call still adds to numBulletsDestroyed.
        tally.antabaEatBulletCount++;
        base.CountBullet(tally);
    }
}
