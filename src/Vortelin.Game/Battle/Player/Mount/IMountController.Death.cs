/*
 * Takes a mount through its end: a rescue, a revival or a lost battle. SetUpDie picks the outcome,
 * HideAndWaitToRevive takes the mount out of play while a return is still possible, and
 * SelfDestruction removes it. The slow motion between these steps runs on Battle, because
 * StandDown stops the mount's own routines. SetUpRevive brings a hidden mount back through its
 * intro, and FinishRevive then returns movement and fire.
 */
namespace Vortelin.Game;

public abstract partial class IMountController
{
    private const float DeathTimeScale = 0.1f;
    private const float SlowDownTime = 0.1f;
    private const float QuickRecovery = 0.5f;
    private const float SlowRecovery = 1;
    private const float ReviveTimeScale = 0.3f;
    private const float ReviveBlastDelay = 0.5f;
    private const float HideShakeTime = 0.3f;
    private const float HideShakeIntensity = 0.4f;
    private const float OutOfSightY = -100;

    private static bool OffersRevives => Mode.canRevive;
    private static bool HasReviveLeft => OffersRevives && Battle.panelAskForRevive.CanRevive();

    /// <summary>
    /// Tries each rescue in turn, and loses the battle when there is none. A battle that is won keeps its mount, even one
    /// whose borrowed time runs out.
    /// </summary>
    public virtual void SetUpDie()
    {
        if (currentState == State.die || immortal || Battle.IsEnding || Battle.waveManager.HasWonMap)
            return;

        OneShot.Raise(ref myCallbackManager.onStartSetUpDie);
        AudioManager.PlaySound(Sounds.playerHit);

        // The first match wins, so a partner's mount is tried against the first two branches too
        // before it is sent home. The revive offer is left for when nothing else applies.
        if (Battle.letsMrVezaHelpToRevive)
        {
            HideOutOfSight();
            PlaySlowMotion(QuickRecovery, () => StartRoutine(GetRescuedByVeza()));
        }
        else if (Team.canSummonMountInterChange)
        {
            PlayDeathEffect();
            Team.SetUpCallMountInterChange();
        }
        else if (isPartner)
        {
            Battle.timePartnerActiveBar.Hide();
            HideOutOfSight();
            PlaySlowMotion(QuickRecovery, HandBackToPlayer);
        }
        else if (Team.havePartner && !Team.hasCalledPartner)
        {
            HideOutOfSight();
            PlaySlowMotion(SlowRecovery, () => Team.InitAndCallPartner());
        }
        else
        {
            OfferReviveOrLose(QuickRecovery);
        }
    }

    /// <summary>Nothing in the game uses it at present.</summary>
    public void CheckReviveAndEndGame() => OfferReviveOrLose(SlowRecovery);

    /// <summary>The player has quit, or has declined the revive.</summary>
    public void ForceToDie()
    {
        // Unlike SetUpDie, this doesn't ask about immortal: a mount that waits for a revive is
        // immortal, and must still go when the player declines.
        if (currentState == State.die)
            return;

        OneShot.Raise(ref myCallbackManager.onStartSetUpDie);
        // A waiting mount has already shown its death effect in HideAndWaitToRevive.
        if (currentState != State.waitToRevive)
            PlayDeathEffect();
        currentState = State.die;
        SelfDestruction();
        PlaySlowMotion(
            QuickRecovery,
            then: () => Battle.SetUpEndGame(false, true),
            atSlowest: () =>
                Battle.shakeController.SetUpShakeWorldPoint(shakeCameraInfo.timeShake, shakeCameraInfo.shakeIntensity)
        );
    }

    public void HideAndWaitToRevive()
    {
        if (!isInstalled || currentState == State.waitToRevive)
            return;

        currentState = State.waitToRevive;
        StandDown();
        gunController.PauseShot();
        // The effect belongs where the mount fell, so it comes before the move to startPos.
        ShowEffect(effects.effDiePrefab, Position);
        AudioManager.PlaySound(Sounds.playerDie);
        ShakeCamera(HideShakeTime, HideShakeIntensity);
        Position = Team.startPos;
        myCallbackManager.onHideAndWaitToRevive?.Invoke();
    }

    public virtual void SetUpRevive()
    {
        if (!isInstalled)
            return;

        currentState = State.none;
        hp = Mode.canBurningLife ? baseHp : Battle.GetBaseHpRevive;
        // This also puts hp on the health display, so hp must be set before it.
        WaitInTheWings();
        SetUpExplodeWhenRevive(ReviveBlastDelay);
        SetUpIntro(FinishRevive);
    }

    /// <summary>Clears the field for a mount that is on its way in.</summary>
    public Routine SetUpExplodeWhenRevive(float timeDelay) =>
        After(
            timeDelay,
            () =>
            {
                explosionReviveLauncher?.SetUpShot();
                Battle.callbackManager.callbackClearAllObject?.Invoke();
            }
        );

    /// <summary>Sends a partner's mount home after it has flown for this many seconds.</summary>
    public Routine? SetUpPartnerAutoDestroy(float time) => isPartner ? StartRoutine(CountDownPartnerTime(time)) : null;

    public virtual void SelfDestruction()
    {
        // StandDown raises the finish hooks that put the gun back to normal, and onDestroy has yet
        // to be heard, so both come before RemoveAllCallback.
        StandDown();
        gunController.ResetData();
        Position = Position.SetY(OutOfSightY);
        myCallbackManager.onDestroy?.Invoke();
        myCallbackManager.RemoveAllCallback();
        Node.SetActive(false);
    }

    /// <summary>Ends whatever the mount has running. Timed effects end properly, so that the gun is back to normal.</summary>
    private void StandDown()
    {
        // These two raise their finish hooks and clear their fields. StopAllRoutines alone would
        // end the countdowns but leave hasShotSlowly and actionUseDualGun set, and the next bubble
        // or dual gun would only refill a timer that nothing counts down.
        SetUpStopShotSlowly();
        StopDualGun();
        StopAllRoutines();
        StopBlinking();
        // GetItemDoubleScore starts a countdown only when this is null, so a stopped routine must
        // not stay here.
        actionUseDoubleScore = null;
        tmpTimeUseDoubleScore = 0;
        canTouch = false;
        // SetUpDie turns an immortal mount away, so one that is hidden and waiting can't fall a
        // second time.
        immortal = true;
        ResetStatus();
        aura.ResetAura();
    }

    private void HideOutOfSight()
    {
        // It leaves the mount at startPos, so the height is changed afterwards. WaitInTheWings
        // brings the mount back to startPos for its revival.
        HideAndWaitToRevive();
        Position = Position.SetY(OutOfSightY);
    }

    private void OfferReviveOrLose(float recoveryTime)
    {
        if (HasReviveLeft)
        {
            HideAndWaitToRevive();
            PlaySlowMotion(recoveryTime, OfferRevive);
            return;
        }

        currentState = State.die;
        PlayDeathEffect();
        SelfDestruction();
        // A mode without revives loses at once. One whose revives are used up still gets the slow
        // motion, after which a map won in the meantime counts as a victory.
        if (OffersRevives)
            PlaySlowMotion(recoveryTime, LoseBattle);
        else
            LoseBattle();
    }

    /// <summary>
    /// Runs when the slow motion is over, so the offer or the loss follows at once, without a
    /// second one.
    /// </summary>
    private void HandBackToPlayer()
    {
        Team.SetUpCallBackCurrentTeam();
        SelfDestruction();
        if (HasReviveLeft)
            OfferRevive();
        else
            LoseBattle();
    }

    /// <summary>
    /// Runs on the mount itself, so it must start after StandDown has stopped the mount's routines,
    /// as it does in SetUpDie.
    /// </summary>
    private IEnumerator GetRescuedByVeza()
    {
        if (GameInformation.instance.dialogueMrVezaHelpToRevive is { listDialogue.Count: > 0 } dialogue)
            yield return Dialogue_Manager.StartShowDialogueList(dialogue, stopTime: true);

        var time = Battle.timeScaleManager;
        time.StopTweenTimeScale();
        // The pace climbs from 0.3 to currenTimeScale over one second, while the revival is
        // already under way.
        time.TweenTimeScale(ReviveTimeScale, time.currenTimeScale, SlowRecovery, null);
        SetUpRevive();
    }

    private void FinishRevive()
    {
        SetMovementEnabled(true);
        SetImmortalAndEffect();
        SetUpFly();
        // Ends the pause that HideAndWaitToRevive put on the gun.
        gunController.ResumeShot();
        if (Mode.canBurningLife)
            Battle.BurningLife(this);
        myCallbackManager.onRevive?.Invoke();
    }

    private IEnumerator CountDownPartnerTime(float time)
    {
        var bar = Battle.timePartnerActiveBar;
        bar.ResetData();
        bar.Install(time);
        bar.Show();
        for (var left = time; left > 0; )
        {
            yield return Wait.PhysicsStep;
            // The partner's time stands still while this check fails.
            if (!CheckLogicGamePlay.CheckCanCountDownTimeOfPartner(this))
                continue;
            left -= Time.FixedDelta;
            bar.SetCurrentValue(left, setNow: true);
        }

        // InstallForPartner made the mount immortal, and SetUpDie would turn it away.
        immortal = false;
        SetUpDie();
    }

    private void PlayDeathEffect()
    {
        ShowEffect(effects.effDiePrefab, Position);
        AudioManager.PlaySound(Sounds.playerDie);
        ShakeCamera(shakeCameraInfo.timeShake, shakeCameraInfo.shakeIntensity);
    }

    private static void OfferRevive() => Battle.panelAskForRevive.Show();

    private static void LoseBattle() => Battle.SetUpEndGame(false, false);

    /// <summary>Brings the battle almost to a halt, lets it recover, and carries on.</summary>
    private static void PlaySlowMotion(float recoveryTime, Action then, Action? atSlowest = null) =>
        Battle.StartRoutine(DoSlowMotion(recoveryTime, then, atSlowest));

    /// <summary>It keeps its own time, since anything else may set the battle's pace meanwhile.</summary>
    private static IEnumerator DoSlowMotion(float recoveryTime, Action then, Action? atSlowest)
    {
        var time = Battle.timeScaleManager;
        time.TweenTimeScale(Time.Scale, DeathTimeScale, SlowDownTime);
        // Real seconds, since scaled ones would stretch with the slowdown: at a scale of 0.1, half
        // a second would last five. With QuickRecovery the whole sequence takes 0.1 + 0.5 = 0.6
        // seconds.
        yield return Wait.RealSeconds(SlowDownTime);
        atSlowest?.Invoke();
        time.TweenTimeScale(DeathTimeScale, time.currenTimeScale, recoveryTime);
        yield return Wait.RealSeconds(recoveryTime);

        // A mount that falls together with the last boss needs neither help nor a revival.
        if (Battle.waveManager.HasWonMap)
            Battle.SetUpEndGame(true);
        else if (Battle is { IsEnding: false, HasEnded: false })
            then();
    }
}
