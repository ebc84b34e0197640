/*
 * Carries out what stops or drags a monster, each hold timed by its own routine or tween. Pushes,
 * paralysis and pulls call PauseMoving at the start and ResumeMoving at the end, while a freeze
 * works through timeFreeze, which makes Pace 0. The holds have an order: a pull ends a running
 * push and by default keeps new ones off, and both keep paralysis from starting. A hold that ends
 * must therefore not set moving a monster that a stronger one still has.
 */
namespace Vortelin.Game;

// What holds a monster or moves it against its will: freeze, knock-back, paralysis and dark holes.
public abstract partial class IMonsterController
{
    private const float ParalysisSeconds = 0.15f;
    /// <summary>
    /// The smoothing time of SmoothDamp, roughly how long the monster takes to reach the hole; a
    /// smaller value pulls harder.
    /// </summary>
    private const float PullSmoothSeconds = 0.1f;

    private Routine? knockBackWatch;
    private Routine? waitForParalyzedEffect;
    private float timeParalyzed;

    public bool isParalyzed { get; private set; }

    protected virtual bool CanBeKnockedBack => IsAlive && !isGravitated;

    /// <summary>The ease of a push by an offset.</summary>
    protected virtual Ease PushEase => Ease.Default;

    public override void SetUpFreeze(float time)
    {
        // Freezes don't add up, the longer one wins: with 1.5 seconds left, a freeze of 1 is
        // ignored and one of 2 leaves 2. A time of 0 never starts one.
        if (!IsAlive || time <= timeFreeze)
            return;
        ChangeBodyColor(ColdTint, TintStrength);
        AddPoisonToCollectionInfo();
        // Set before the aura and the pace, since ShowFreezeAura passes this time on and Pace
        // reads it.
        timeFreeze = time;
        ShowFreezeAura();
        OnPaceChanged();
        // Two countdowns would both take from timeFreeze and end the freeze in half the time.
        actionFreeze?.Stop();
        actionFreeze = StartRoutine(CountDownFreeze());
    }

    public virtual void FinishFreeze()
    {
        if (!IsAlive)
            return;
        timeFreeze = 0;
        actionFreeze?.Stop();
        ForgetFreezeAura();
        OnPaceChanged();
        // A slow shares the cold tint, so the tint stays until FinishSlow takes away the last
        // slow.
        if (!isSlow)
            ShowRemainingTint(prefersPoison: true);
    }

    /// <summary>Pushes the monster by an offset.</summary>
    public virtual void SetUpKnockBack(float time, Vector2 knockBackRange)
    {
        if (CanBeKnockedBack)
            KnockBack(knockBackRange, time, PushEase);
    }

    public override void SetUpKnockBack(
        float time,
        float knockBackDistance,
        IBulletInfo? bulletOfOtherInfo,
        Vector2 posOfHit
    )
    {
        if (bulletOfOtherInfo == null || !CanBeKnockedBack)
            return;
        if (bulletOfOtherInfo.style == IBulletInfo.BulletStyle.explosion)
            KnockBack(Heading.Ahead(Heading.Towards(posOfHit, Position), knockBackDistance), time, Ease.OutQuart);
        else if (bulletOfOtherInfo.myCompass != null)
            KnockBack(Heading.Ahead(bulletOfOtherInfo.myCompass.Rotation, knockBackDistance), time, Ease.OutQuart);
        else
            Log.Error("I need _bulletOfOtherInfo.myCompass!");
    }

    /// <summary>A paralysis always lasts the same short time; a further one starts that again.</summary>
    public override void SetUpParalyzed()
    {
        if (!IsAlive || isGravitated || isKnockBack)
            return;
        (isParalyzed, timeParalyzed) = (true, ParalysisSeconds);
        PauseMoving();
        // A running countdown reads timeParalyzed each frame, so refilling the field is enough to
        // prolong it.
        if (!waitForParalyzedEffect.IsActive)
            waitForParalyzedEffect = StartRoutine(CountDownParalysis());
    }

    public override void SetUpGravitated(GravityInfo gravityInfo)
    {
        if (isBoss || !IsAlive || isGravitated)
            return;
        // The push would otherwise go on writing the position that FollowPull now sets.
        knockBackTween?.Kill();
        PauseMoving();
        actionGravitated = StartRoutine(FollowPull(gravityInfo));
    }

    public virtual void FinishGravitated()
    {
        if (!IsAlive)
            return;
        // Stopped before moving resumes, so that a pull cut short from elsewhere doesn't keep
        // dragging the monster.
        actionGravitated?.Stop();
        ResumeMoving();
    }

    private void ShowFreezeAura()
    {
        // Taken first because ForgetFreezeAura clears the field. That call also unhooks the old
        // aura from callbackDie, so a later death doesn't reach an aura that is already gone.
        var old = effectFreeze.OrNull();
        ForgetFreezeAura();
        old?.ResetData();
        old?.SelfDestruction();

        var effect = Battle.effectManager.CreateEffect(SharedEffects.effectFreezeDefault, BodyCenter, true);
        if (effect is not EffectFreezeAuraController ice)
            return;
        effectFreeze = ice;
        ice.Install(timeFreeze, sizeEffectDependOnBodySize * ratioSizeEffFreezeDependOnBodySize);
        ice.SetFollow(Node, bodyCharInfo.centerPos);
        callbackDie += ice.ForcedToDisappear;
    }

    private IEnumerator CountDownFreeze()
    {
        for (; timeFreeze > 0; timeFreeze -= Time.Delta)
            yield return null;
        FinishFreeze();
    }

    private void KnockBack(Vector2 offset, float seconds, Ease ease)
    {
        PauseMoving();
        // A new push replaces the running one and starts from where the monster is now, so what
        // was left of the old offset is lost.
        knockBackTween?.Kill();
        knockBackTween = Node.TweenPosition(Position + offset, seconds).Eased(ease).OnComplete(ResumeMoving);
        // One watch serves successive pushes, as it looks at whichever tween is current.
        if (!knockBackWatch.IsActive)
            knockBackWatch = StartRoutine(KeepBelowTop());
    }

    /// <summary>Ends a knock-back that would carry the monster out of the player's reach.</summary>
    private IEnumerator KeepBelowTop()
    {
        while (isKnockBack)
        {
            if (CameraController.PlaceInView(Node).Y > Constant.HalfSizeOfCamera().Y - 1)
            {
                knockBackTween?.Kill();
                // The killed tween hasn't completed, so the ResumeMoving tied to its completion is
                // called here.
                ResumeMoving();
            }
            yield return Wait.PhysicsStep;
        }
    }

    private IEnumerator CountDownParalysis()
    {
        for (; timeParalyzed > 0; timeParalyzed -= Time.Delta)
            yield return null;
        isParalyzed = false;
        // A pull or push may have begun during the paralysis; it will resume the moving when it
        // ends.
        if (!isGravitated && !isKnockBack)
            ResumeMoving();
    }

    private IEnumerator FollowPull(GravityInfo hole)
    {
        // Without letEnemyOut the time never runs out, and only the end of the hole or of its
        // magnet frees the monster.
        var timeLeft = hole.letEnemyOut ? hole.rangeTimeGetOut.Random() : float.PositiveInfinity;
        var velocity = Vector2.Zero;
        while (true)
        {
            var toHole = hole.Position - Position;
            yield return Wait.PhysicsStep;
            timeLeft -= Time.FixedDelta;
            // Checked after the wait, because the hole may have ended during that step.
            if (hole == null || !hole.Node.IsActive || !hole.canMagnet || timeLeft <= 0)
                break;
            // A hole that drags takes its catch along by keeping the offset from before the step:
            // hole at 5 and monster at 3 give 2, so when the hole moves to 6 the monster starts
            // from 4.
            var from = hole.hasDraggedOn ? hole.Position - toHole : Position;
            Position = Vector2.SmoothDamp(from, hole.Position, ref velocity, PullSmoothSeconds);
        }
        FinishGravitated();
    }
}
