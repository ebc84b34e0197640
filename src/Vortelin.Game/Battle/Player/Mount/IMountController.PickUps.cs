/*
 * Gives the mount what it picks up: a dual gun, a double score, gun levels, hit points and the
 * special skill. Timed effects keep their remaining seconds in a field that a routine counts down
 * in physics steps, so a further pick-up only refills it. Attack power-ups exclude one another
 * through onStopUseOtherTempoGun, which holds the way to end the current one. The special skill
 * works with the blink in sharing immortal, so that neither cuts the other's protection short.
 */
namespace Vortelin.Game;

public abstract partial class IMountController
{
    public int itemLevelUpCollected;
    public int maxItemLevelUpCanCollect;

    /// <summary>Seconds left.</summary>
    public float tmpTimeUseDualGun;

    /// <summary>Seconds left.</summary>
    public float tmpTimeUseDoubleScore;

    private Routine? actionUseDualGun;
    private Routine? actionUseDoubleScore;

    public bool isUsingDoubleScore => tmpTimeUseDoubleScore > 0;
    public float currentTimeUseDualGun => AttackPowerUpTime(timeDurationOfState.basicTimeUseDualGun);

    public float currentTimeUseDoubleScore =>
        Lengthened(timeDurationOfState.basicTimeUseDoubleScore, parameterBonus.percentTimeUseDoubleScoreBonus);

    /// <summary>Whether the dual gun or a weapon would be taken now.</summary>
    public bool CanTakeAttackPowerUp => isInstalled && CheckLogicGamePlay.CheckCanGetItemPowerUpAttack(this);

    public virtual void GetItemDualGun()
    {
        if (!CanTakeAttackPowerUp)
            return;

        tmpTimeUseDualGun = currentTimeUseDualGun;
        // A routine here means that the dual gun is running, and the refilled time is all it
        // needs.
        if (actionUseDualGun != null)
            return;

        // Must come before the begin hook: it ends the previous power-up, whose clean-up would
        // otherwise undo what the new one sets on the gun.
        SwitchAttackPowerUp(aura.atkPowerUpAuraYellowController, StopDualGun);
        myCallbackManager.onBeginUseDualGun?.Invoke();
        actionUseDualGun = StartRoutine(CountDownDualGun());
    }

    public virtual void GetItemDoubleScore()
    {
        if (!isInstalled)
            return;

        tmpTimeUseDoubleScore = currentTimeUseDoubleScore;
        actionUseDoubleScore ??= StartRoutine(CountDownDoubleScore());
    }

    public virtual void GetItemBrivelSpecialSkill() => Battle.callbackManager.callbackGetSpecialSkillItem?.Invoke();

    public virtual void GetItemLevelUp(int levelToGain, int itemCount)
    {
        // Pick-ups count against the limit by itemCount, while levelToGain says how often the hook
        // is raised; RaiseGunLevel sets the gun up again for each level.
        if (!isInstalled || itemLevelUpCollected >= maxItemLevelUpCanCollect)
            return;

        itemLevelUpCollected += itemCount;
        for (var level = 0; level < levelToGain; level++)
            myCallbackManager.onCollectItemLevelUp?.Invoke();
        Battle.effectManager.CreateEffect(effects.effCollectItemLevelUp, Position, getBehaviour: true)?.SetFollow(Node);
    }

    public virtual void GetItemHpBonus(float hpBonus)
    {
        if (!isInstalled || !Mode.canBurningLife)
            return;

        // Adds without a ceiling, so hp may rise above baseHp.
        hp += hpBonus;
        Battle.UpdateHeath(hp);
    }

    /// <summary>Clears the field and fires the special skill; nothing hurts the mount until that is over.</summary>
    public virtual void SetUpSkill()
    {
        if (!CheckLogicGamePlay.CanBeSetUpSkill(this))
            return;

        // Taken before the field is cleared, so that monsters killed by the clearing count towards
        // this skill.
        var killsBefore = Battle.collectionInfo.numMonstersKilledUsingSpecialSkill;
        Battle.callbackManager.callbackClearAllObject?.Invoke();
        if (currentActiveSkill == null)
            return;

        // A charge that was picked up may fire it again while it runs. That use ends here, and this one protects to its end.
        OneShot.Raise(ref currentActiveSkill.onFinished);

        // Has to follow the end of the earlier use, because FinishSkill sets immortal anew.
        immortal = true;
        if (!Constant.IsUsingCustomMap())
            Battle.backgroundManager.DimBG();
        // Set before the shot, so that it is in place however soon the skill ends. EndBlink also
        // reads it as the sign that a skill is running.
        currentActiveSkill.onFinished = () => FinishSkill(killsBefore);
        currentActiveSkill.SetUpShot();
    }

    private void FinishSkill(int killsBefore)
    {
        // A mount that is down keeps the immortality that StandDown gave it.
        if (!IsDown)
        {
            SetUpFinishSilent();
            foreach (var pet in myPets)
                pet.SetUpFinishSilent();
            immortal = blink is { IsAlive: true };
        }

        if (!Constant.IsUsingCustomMap())
            Battle.backgroundManager.UnDimBG();
        Log.Guard(Battle.callbackManager.callbackActiveSkillFinished);

        var tally = Battle.collectionInfo;
        // With 12 kills before and 20 now, this use scored 8; the record changes only if that
        // beats it.
        var kills = tally.numMonstersKilledUsingSpecialSkill - killsBefore;
        tally.numMonstersKilledWith1SpecialSkillMax = Math.Max(tally.numMonstersKilledWith1SpecialSkillMax, kills);
    }

    /// <summary>Only one attack power-up runs at a time: ends the last, and notes how to end the new one.</summary>
    private void SwitchAttackPowerUp(AuraAttackPowerUpController? newAura, Action stop)
    {
        // The old power-up ends by hiding the attack aura, so this must run before the new aura is
        // shown.
        myCallbackManager.onStopUseOtherTempoGun?.Invoke();
        aura.ShowAttackAura(newAura);
        myCallbackManager.onStopUseOtherTempoGun = stop + aura.HideAttackAura;
    }

    private IEnumerator CountDownDualGun()
    {
        do
        {
            yield return Wait.PhysicsStep;
            tmpTimeUseDualGun -= Time.FixedDelta;
        } while (tmpTimeUseDualGun > 0);

        OneShot.Raise(ref myCallbackManager.onStopUseOtherTempoGun);
    }

    private void StopDualGun()
    {
        // The finish hook, a switch of power-up and StandDown can each lead here; this check lets
        // only the first of them raise the hook.
        if (actionUseDualGun == null)
            return;

        actionUseDualGun.Stop();
        actionUseDualGun = null;
        tmpTimeUseDualGun = 0;
        myCallbackManager.onFinishUseDualGun?.Invoke();
    }

    private IEnumerator CountDownDoubleScore()
    {
        aura.doubleScoreAuraController?.SetVisible();
        do
        {
            yield return Wait.PhysicsStep;
            tmpTimeUseDoubleScore -= Time.FixedDelta;
        } while (tmpTimeUseDoubleScore > 0);

        // The last step can leave the time slightly below zero.
        tmpTimeUseDoubleScore = 0;
        aura.doubleScoreAuraController?.Hide();
        actionUseDoubleScore = null;
    }

    private float AttackPowerUpTime(float basicTime) =>
        Lengthened(basicTime, parameterBonus.percentTimeUseAtkPowerUpBonus);

    /// <summary>
    /// The percentage is added on top: 10 seconds with a bonus of 20 become 12.
    /// </summary>
    private static float Lengthened(float time, float percent) => time + time * percent / 100;
}
