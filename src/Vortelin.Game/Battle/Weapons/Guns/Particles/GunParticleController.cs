/*
 * Fires particle bursts on a clock and keeps the emitters' look, width, spacing and reach in step
 * with the element, the power-ups and the camera. Installing stores the gun's info, lets the base
 * back up the emitters' values, then dresses and tints the bullets. The base's SetUpShot later
 * starts DoActionShot, whose calls to Fire emit from the active emitters. Observer events change
 * the emitters directly, so a running shot needs no restart. Multipliers start from the backup,
 * while range and speed read the first emitter's live values.
 */
using static Vortelin.Game.ICharacterController;

namespace Vortelin.Game;

/// <summary>Emits a burst from each active emitter once per shot. The mount's main gun is one.</summary>
public sealed class GunParticleController : ParticleGun, ISimpleObserver
{
    private const float ShotVolume = 0.4f;

    /// <summary>The first so many emitters fire.</summary>
    public int numGunActive = 1;
    public int numBulletPerShot = 1;
    public float sizeIncreasePerLevelPowerUp = 0.05f;
    public float basicSizeBullet = 0.5f;

    /// <summary>The bullet element tints the particles and picks their hit effects.</summary>
    public bool canSwitchElementBullet;
    public ColorElementBullet colorElementBullet = ColorElementBullet.Untinted;

    /// <summary>Only such a gun grows with the team's power-ups.</summary>
    public bool isMainPlayerGun;

    /// <summary>
    /// Kept across installs that pass null, and read by Fire for the sound and by
    /// currentBulletTexture for the look.
    /// </summary>
    private GunInfo? gunInfo;

    /// <summary>
    /// Feeds both BulletWidth and the choice of sprite, so a change shows only after DressBullets
    /// has run.
    /// </summary>
    public int levelOfPowerUp { get; private set; }

    /// <summary>
    /// Reach is derived, not stored: a top speed of 10 and a top lifetime of 2 give 20, and setting
    /// 30 at that speed makes the lifetime 3. Without emitters it reads 0 and setting it does
    /// nothing.
    /// </summary>
    public override float currentRangeShot
    {
        get => currentSpeedOfBullet * (FirstEmitter?.StartLifetime.Max ?? 0);
        set => FirstEmitter?.StartLifetime = value / currentSpeedOfBullet;
    }

    /// <summary>Setting it keeps the range.</summary>
    public override float currentSpeedOfBullet
    {
        get => FirstEmitter?.StartSpeed.Max ?? 0;
        // Both new values are worked out before either is assigned, so the range still comes from
        // the old speed. From speed 10 and lifetime 2, setting 20 gives lifetime 20 / 20 = 1.
        set
        {
            if (FirstEmitter is not { } emitter)
                return;
            (emitter.StartLifetime, emitter.StartSpeed) = (currentRangeShot / value, value);
            // Makes the new values the base for later multipliers; otherwise the next one would
            // scale the old speed back in.
            guns[0].BackUpGunDetail();
        }
    }

    public Sprite? currentBulletTexture
    {
        get
        {
            if (gunInfo is null)
                return CurrentLevelDetail?.bulletSprite;
            var looks = gunInfo.bulletsInfo;
            var mountLevel = DataManager.Instance.mountData.currentMountDetail?.level ?? 1;
            // Power-ups and mount levels add up to one index, held within the list: power-up level
            // 2 on a level 3 mount asks for look 4, and a list of four looks gives its last, 3. A
            // missing mount counts as level 1.
            return looks[Maths.Clamp(levelOfPowerUp + mountLevel - 1, 0, looks.Count - 1)].bulletSprite;
        }
    }

    private ParticleEmitter? FirstEmitter => guns.Count > 0 ? guns[0].gunDetail : null;
    /// <summary>
    /// With the default sizes, power-up level 2 gives 0.5 + 0.05 * 2 = 0.6.
    /// </summary>
    private float BulletWidth => basicSizeBullet + sizeIncreasePerLevelPowerUp * levelOfPowerUp;

    public void SetUpShotWithNumGun(int numGun, bool arrangeGunsAgain)
    {
        if (!isInstalled)
            return;
        // Capped because ArrangeEmitters indexes the list without a check of its own.
        numGunActive = Math.Min(numGun, guns.Count);
        if (arrangeGunsAgain)
            ArrangeEmitters(numGunActive, BulletWidth);
    }

    /// <summary>Spaces the first emitters evenly across the gun.</summary>
    public void ArrangeEmitters(int count, float spacing)
    {
        for (var i = 0; i < count; i++)
        {
            var emitter = guns[i].gunDetail.Node;
            // Centres the row on the gun: three emitters at spacing 0.5 stand at -0.5, 0 and 0.5,
            // two at -0.25 and 0.25. Only X changes.
            emitter.LocalPosition = emitter.LocalPosition.SetX(spacing * (i - (count - 1) / 2f));
        }
    }

    public override void RefreshCurrentBullet()
    {
        // Other elements leave the last tint and effects in place. This test also means that the
        // switch's default arm below can only be water.
        var element = currentElementOfBullet;
        if (!canSwitchElementBullet || element is not (Element.fire or Element.wood or Element.water))
            return;
        foreach (var gun in guns)
        {
            gun.myParticleSystemTrigger.UseEffectsOf(element);
            gun.gunDetail.StartColor = element switch
            {
                Element.fire => colorElementBullet.fire,
                Element.wood => colorElementBullet.wood,
                _ => colorElementBullet.water,
            };
        }
    }

    public override void SetSpeedOfBulletMultiplier(float ratio)
    {
        if (!isInstalled)
            return;
        // Stored as well as applied, because SetUpShot applies the stored ratio again at the next
        // start.
        speedOfBulletMultiplier = ratio;
        ApplySpeedOfBulletMultiplier();
    }

    public override float CalculateParticleLifetime(float lifetime) => ScaleRangeShotLinearlyToCameraSize(lifetime);

    /// <summary>For tuning: the first emitter streams slowly, in a cone that widens with the power-ups.</summary>
    public void CustomizeParticle()
    {
        if (FirstEmitter is not { } emitter)
            return;
        (emitter.Rate, emitter.Spread, emitter.SimulationSpeed) = (10, levelOfPowerUp + 4, 0.7f);
        SLog.LogError($"CP:{basicDamage}");
        SLog.LogError(
            $"CustomizeParticle → Level: {levelOfPowerUp}, AtkSpeed: {attackSpeedMultiplier}, Angle: {emitter.Spread}"
        );
    }

    public void ReceiveEvent(EObserverEvent eventName)
    {
        // The factor is applied to the backed-up lifetimes, so repeated camera changes don't
        // compound.
        if (eventName == EObserverEvent.CHANGE_CAMERA_SIZE)
            ScaleLifetimes(CalculateParticleLifetime(1));
        else if (eventName == EObserverEvent.COLLECT_POWER_UP_TEAM_LV_UP && isMainPlayerGun)
        {
            levelOfPowerUp = Math.Min(levelOfPowerUp + 1, GunInfo.PowerUpLevels);
            DressBullets();
        }
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        // The subject is shared and outlives a single gun's use of it, so each registration here
        // has its counterpart in OnDestroy.
        SimpleObserverSubject.Instance.RegisterEvent(EObserverEvent.CHANGE_CAMERA_SIZE, this);
        SimpleObserverSubject.Instance.RegisterEvent(EObserverEvent.COLLECT_POWER_UP_TEAM_LV_UP, this);
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        SimpleObserverSubject.Instance.UnregisterEvent(EObserverEvent.CHANGE_CAMERA_SIZE, this);
        SimpleObserverSubject.Instance.UnregisterEvent(EObserverEvent.COLLECT_POWER_UP_TEAM_LV_UP, this);
    }

    protected override void OnInstalled(GunInfo? gunInfo)
    {
        // Must come before DressBullets, which picks the sprite through this field.
        this.gunInfo = gunInfo ?? this.gunInfo;
        base.OnInstalled(gunInfo);
        DressBullets();
        SetInfoAgain();
        RefreshCurrentBullet();
    }

    protected override IEnumerator DoActionShot()
    {
        // Shots fall on whole frames. The next is due by the clock and not by the last, or small bonuses would be lost.
        var due = Time.Now;
        while (state == State.shot)
        {
            if (CheckLogicGamePlay.CanAttack(this))
                Fire();
            // With a gap of 0.1, a shot due at 0.1 but fired at 0.11 is still followed by one due
            // at 0.2. After a long stall the due time moves up to now, so missed shots are dropped
            // and not fired in a rush. A shot that CanAttack refuses uses up its turn as well.
            due = Math.Max(due + ShotGap, Time.Now);
            do
            {
                // Waits at least one frame, so a gap shorter than a frame gives one shot per frame
                // and the loop can't spin.
                yield return null;
            } while (Time.Now < due - Time.Tolerance);
        }
    }

    private void Fire()
    {
        AnnounceShot();
        if (gunInfo?.shootSound is { } sound)
            AudioManager.instance.PlayGunShoot(sound, ShotVolume);
        PlayShotSound();
        // The second bound matters because numGunActive is a public field that can be set past the
        // end of the list.
        for (var i = 0; i < numGunActive && i < guns.Count; i++)
            guns[i].gunDetail.Emit(numBulletPerShot);
    }

    private void DressBullets()
    {
        var sprite = currentBulletTexture;
        foreach (var gun in guns)
        {
            // Without a sprite the emitter keeps its own. Inactive emitters are dressed too, so
            // they match when they are switched on later.
            gun.gunDetail.Sprite = sprite ?? gun.gunDetail.Sprite;
            gun.gunDetail.StartSize = BulletWidth;
        }
    }
}
