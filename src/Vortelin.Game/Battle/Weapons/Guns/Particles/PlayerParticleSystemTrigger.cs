/*
 * Turns new particles of a player's gun into bullets that can deal damage. CreateParticleCollider
 * copies the gun's current record into the collider, attaches the callbacks for effects,
 * explosions and removal, then lets Dress set the boxes. DetroyOneParticleCollider reports a miss
 * before the particle goes. UseEffectsOf, called by the gun when its element changes, swaps the
 * templates that the callbacks read.
 */
using static Vortelin.Game.ICharacterController;

namespace Vortelin.Game;

/// <summary>Gives each particle of a gun's emitter a copy of the gun's damage record, and shows its hits.</summary>
public class PlayerParticleSystemTrigger : ParticleSystemTrigger
{
    /// <summary>
    /// Makes the hit box smaller than the bullet's width, and the box for the camera check larger:
    /// a width of 0.5 gives 0.4 and 0.6.
    /// </summary>
    private const float HitBoxShare = 0.8f;
    private const float OnScreenShare = 1.2f;

    public required ParticleGun myGun;
    public ITemplate? explosionBonus;
    public ITemplate? effectHit;
    public ITemplate? effectCritical;
    public ITemplate? effBulletHitFire;
    public ITemplate? effBulletHitWood;
    public ITemplate? effBulletHitWater;
    public ITemplate? effBulletCriticalFire;
    public ITemplate? effBulletCriticalWood;
    public ITemplate? effBulletCriticalWater;

    // Made once, so that a particle allocates nothing.
    private readonly Dictionary<ParticleSystemCollider, Action> removals = [];
    /// <summary>
    /// These delegates are filled on first use and shared by the trigger's particles. They read the
    /// template fields when a hit occurs, so a change of element also shows on particles already in
    /// flight.
    /// </summary>
    private Action<Node?, Vector2>? showHit;
    private Action<Node?, Vector2>? showCritical;
    private Action<IBulletInfo, Node?, Vector2>? explode;

    /// <summary>
    /// Hit and critical effects change as a pair. An element outside these three keeps the current
    /// pair.
    /// </summary>
    public void UseEffectsOf(Element element) =>
        (effectHit, effectCritical) = element switch
        {
            Element.fire => (effBulletHitFire, effBulletCriticalFire),
            Element.wood => (effBulletHitWood, effBulletCriticalWood),
            Element.water => (effBulletHitWater, effBulletCriticalWater),
            _ => (effectHit, effectCritical),
        };

    public override ParticleSystemCollider CreateParticleCollider()
    {
        var collider = base.CreateParticleCollider();
        var record = collider.bulletInfo;
        // Comes first, because canExplode below is read from the filled record.
        record.Init(myGun.myBulletInfo, true);
        record.callbackShowEffectHit = showHit ??= AddEffectHit;
        record.callbackShowEffectCritical = showCritical ??= AddEffectCritical;
        if (record.canExplode)
            record.callbackCreateExplosion = explode ??= AddEffectExplode;
        // The lookup writes straight into the record. On a miss it leaves null there, and the next
        // line makes the delegate and stores it under this collider for later use.
        if (!removals.TryGetValue(collider, out record.callbackSelfDestruction))
            record.callbackSelfDestruction = removals[collider] = collider.DestroyParticle;
        // Runs last, so an override can replace what Init has set, as the non-stop trigger does
        // with the style.
        Dress(collider);
        return collider;
    }

    public override void DetroyOneParticleCollider(ParticleSystemCollider particleCollider)
    {
        // The miss is reported while its callback is still attached. Clearing it next keeps the
        // record from holding on to that listener.
        particleCollider.bulletInfo.ReportIfMissed();
        particleCollider.bulletInfo.callbackShotMiss = null;
        base.DetroyOneParticleCollider(particleCollider);
    }

    public void AddEffectHit(Node? target, Vector2 posOfHit) => HitEffects.ShowHit(effectHit, target, posOfHit);

    public void AddEffectCritical(Node? target, Vector2 posOfHit) =>
        HitEffects.ShowCritical(effectCritical, target, posOfHit);

    public void AddEffectExplode(IBulletInfo bulletInfo, Node? target, Vector2 posOfHit) =>
        HitEffects.Explode(explosionBonus, bulletInfo, target, posOfHit);

    /// <summary>Sets the boxes of a new particle.</summary>
    protected virtual void Dress(ParticleSystemCollider collider)
    {
        // A gun of another type has no basic size here, so its width is the size increase alone.
        var side = ((myGun as GunParticleController)?.basicSizeBullet ?? 0) + myGun.currentSizeOfBulletIncrease;
        collider.size = new Vector2(side * HitBoxShare);
        collider.sizeCheckOutOfCamera = new Vector2(side * OnScreenShare);
    }
}

/// <summary>The trigger of a non-stop gun, whose particles are super shots of a designed size.</summary>
public sealed class PlayerParticleSystemNonStopTrigger : PlayerParticleSystemTrigger
{
    public Vector2 sizeColliderOfBullet = Vector2.One;
    public Vector2 sizeBulletNeedToCheckOutOfCamera = Vector2.One;

    protected override void Dress(ParticleSystemCollider collider)
    {
        // Doesn't call the base, so the boxes keep their designed sizes whatever the gun's size
        // increase.
        collider.bulletInfo.style = IBulletInfo.BulletStyle.SuperShot;
        collider.size = sizeColliderOfBullet;
        collider.sizeCheckOutOfCamera = sizeBulletNeedToCheckOutOfCamera;
    }
}
