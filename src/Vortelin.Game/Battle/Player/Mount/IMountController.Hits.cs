/*
 * Turns contacts into lost hit points, a spell of blinking or death. Colliders and particles lead
 * to SetUpHit or SetUpHitByEnemy, which ask whether the mount can be hit and whether a shield
 * takes the blow. TakeOneHit then removes a hit point, and ShowHealthOrDie updates the display and
 * calls SetUpDie at zero. Blinking and invulnerability go together: Blink sets immortal, and
 * EndBlink settles it when the tween completes.
 */
namespace Vortelin.Game;

public abstract partial class IMountController : IContactEnter, IContactExit, IParticleHit
{
    private const float BlinkAlpha = 0.4f;
    private const float BlinkFadeTime = 0.2f;
    private const int BlinksAfterHit = 8;
    private const int BlinksOnArrival = 11;

    /// <summary>
    /// The full alpha of each renderer, at the same index as in myBodyPartRenderers.
    /// </summary>
    private List<float> saveAlphaBodyPartRenderers = [];
    private Tween? blink;

    private static bool IsKeptAlive => GameplayTutorialManager.instance is { keepCharactorAlive: true };

    void IContactEnter.OnContactEnter(Collider other) => OnEventTriggerEnter2D(other);

    void IContactExit.OnContactExit(Collider other) => OnEventTriggerExit2D(other);

    void IParticleHit.OnParticleHit(ParticleEmitter emitter, Vector2 point) => SetUpHitByEnemy();

    public virtual void OnEventTriggerEnter2D(Collider other)
    {
        // A chest monster does no harm by touch and falls through to the last branch. There, a
        // collider without a bullet yields null, which SetUpHit ignores.
        if (other.Tag == Tags.SilentGas)
            SetUpSilent();
        else if (other.Tag == Tags.Enemy && Targets.EnemyBehind(other) is not ChestMonster)
            SetUpHitByEnemy();
        else
            SetUpHit(IOriginalLink.BulletOf(other)?.bulletInfo, other.Position);
    }

    public virtual void OnEventTriggerExit2D(Collider other)
    {
        if (other.Tag == Tags.SilentGas)
            SetUpFinishSilent();
    }

    public override void OnParticleTriggerEnter2D(ParticleSystemCollider other) =>
        SetUpHit(other.bulletInfo, other.Position);

    public virtual bool CanProtectedByShield() => false;

    public virtual void SetUpHitByEnemy()
    {
        if (!CheckLogicGamePlay.CheckCanBeCollided(this))
            return;

        // A shield saves the hit point, but the hit effect still shows.
        if (!CanProtectedByShield())
            TakeOneHit();
        ShowEffect(effects.effHitPrefab, Position);
        ShowHealthOrDie();
    }

    public virtual void SetUpHit(IBulletInfo? bulletInfo, Vector2 posOfHit)
    {
        if (bulletInfo == null || !CheckLogicGamePlay.CheckCanBeCollided(this))
            return;

        // An explosion counts as an enemy's touch: its effect shows at the mount, not at the point
        // of contact, and callbackSelfDestruction isn't invoked.
        if (bulletInfo.style == IBulletInfo.BulletStyle.explosion)
        {
            SetUpHitByEnemy();
            return;
        }

        if (!CanProtectedByShield())
        {
            // Without a shield, a bubble costs no hit point and isn't told to destroy itself.
            // Behind a shield it is treated like other bullets.
            if (bulletInfo.style == IBulletInfo.BulletStyle.bubble)
            {
                GetCaughtInBubble(bulletInfo);
                return;
            }

            ShowEffect(effects.effHitPrefab, posOfHit);
            TakeOneHit();
        }

        // The bullet that ends a life stays, so that the player sees what it was.
        if (!bulletInfo.canPenetrated && hp > 0)
            bulletInfo.callbackSelfDestruction?.Invoke();
        ShowHealthOrDie();
    }

    public void TakeDamage(float hpLost)
    {
        // Counts hits rather than hit points, and leaves out those that a partner's mount takes.
        if (!isPartner)
            Battle.collectionInfo.healthLost++;
        SimpleObserverSubject.Instance.FireEvent(EObserverEvent.PLAY_LOST_HP);
        hp = Math.Max(0, hp - hpLost);
    }

    public virtual void CallEventHit() => Log.Guard(Battle.callbackManager.callbackMountIsBleeding);

    /// <summary>A spell of blinking invulnerability, for a mount that has just flown in.</summary>
    public void SetImmortalAndEffect() => Blink(BlinksOnArrival);

    /// <summary>Invulnerable until further notice; a blink that is running out doesn't end it.</summary>
    public void BecomeImmortal()
    {
        StopBlinking();
        immortal = true;
    }

    private void TakeOneHit()
    {
        // A tutorial that keeps the mount alive spares its hit points, yet it still blinks.
        if (!IsKeptAlive)
        {
            TakeDamage(1);
            // A fallen mount must not start to blink: that would make it immortal, and SetUpDie,
            // which ShowHealthOrDie calls next, would turn it away.
            if (hp <= 0)
                return;
            CallEventHit();
        }
        SetImmortalAndEffectWhenHit();
    }

    private void ShowHealthOrDie()
    {
        Battle.UpdateHeath(hp);
        if (hp <= 0)
            SetUpDie();
    }

    private void GetCaughtInBubble(IBulletInfo bubble)
    {
        // The gun isn't slowed here; SetUpShotSlowly is handed to the bubble as a callback.
        if (!isImmune)
            bubble.mainCollider?.Node.Parent?.Get<BubbleController>()?.SetUpJoin(Node, SetUpShotSlowly);
    }

    private void SetImmortalAndEffectWhenHit()
    {
        // Protection that is already running must not be replaced by a blink, whose end could
        // clear it early.
        if (immortal)
            return;

        AudioManager.PlaySound(Sounds.playerHit);
        ShakeCamera(shakeCameraInfo.timeShake, shakeCameraInfo.shakeIntensity);
        Battle.panelPlayerHit?.SetActive(true);
        Blink(BlinksAfterHit);
    }

    private void Blink(int times)
    {
        StopBlinking();
        immortal = true;
        // Each blink takes two passes, one down to 0.4 and one back, so the tween ends at full
        // alpha. Eight blinks make 16 passes of 0.2 seconds, or 3.2 seconds; eleven make 4.4.
        blink = Tween.Value(1, BlinkAlpha, BlinkFadeTime, FadeBodyParts).Yoyo(2 * times).For(this).OnComplete(EndBlink);
    }

    /// <summary>The special skill protects to its own end, and leaves the rest of a blink that lasts longer.</summary>
    private void EndBlink()
    {
        immortal = currentActiveSkill?.onFinished != null;
        LoadAlphaOfBodyPartRenderers();
    }

    private void StopBlinking()
    {
        // The tween may be cut off halfway through a fade, so the alpha is restored by hand.
        // Callers set immortal themselves afterwards.
        Tween.KillAll(this);
        LoadAlphaOfBodyPartRenderers();
    }

    private void LoadAlphaOfBodyPartRenderers() => FadeBodyParts(1);

    private void FadeBodyParts(float share)
    {
        // Scales the saved alpha, not the current one, so repeated calls don't add up: a part
        // saved at 0.5 goes to 0.2 for a share of 0.4.
        for (var index = 0; index < saveAlphaBodyPartRenderers.Count; index++)
            myBodyPartRenderers[index].Alpha = saveAlphaBodyPartRenderers[index] * share;
    }

    private void ShakeCamera(float time, float intensity)
    {
        if (shakeCameraInfo.canShake)
            Battle.shakeController.SetUpShakeWorldPoint(time, intensity);
    }

    private static void ShowEffect(ITemplate? effect, Vector2 position) =>
        Battle.effectManager.CreateEffect(effect, position);
}
