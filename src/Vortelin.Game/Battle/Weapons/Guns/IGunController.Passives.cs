/*
 * Ties a gun to the conditional passives of its host for as long as it is in use. TryStartShooting
 * arms them through SetCheckCallBackForGun, which also enters the gun in the host's list of armed
 * guns. RemoveAllCallback undoes both when the gun is reset or destroyed.
 */
namespace Vortelin.Game;

public abstract partial class IGunController
{
    private readonly List<GunPassive> passives = [];
    private bool hasSetCheckCallBackForGun;
    private bool _canAddParameterBonus;
    /// <summary>
    /// Remembers which block the gun joined, because parameterBonusFromHost can be replaced while
    /// the gun is armed, and it has to leave the same list that it entered.
    /// </summary>
    private CharactorParameterBonus? armedFor;

    /// <summary>Whether the conditional bonuses may grow. Switching it off clears most of them.</summary>
    public bool canAddParameterBonus
    {
        get => _canAddParameterBonus;
        set
        {
            // Passives hear of a resumption only on a change from off to on, but of a stop at
            // every switching off.
            var isResumed = value && !_canAddParameterBonus;
            _canAddParameterBonus = value;
            if (isResumed)
                passives.ForEach(passive => passive.OnBonusesResumed());
            if (value || passives.Count == 0)
                return;
            foreach (var passive in passives)
                passive.OnBonusesStopped();
            SetInfoAgain();
            ApplyAttackSpeedMultiplier();
        }
    }

    /// <summary>Arms the host's conditional passive skills, once until the next reset.</summary>
    public void SetCheckCallBackForGun()
    {
        // Leaving here does not set the flag, so a gun that starts before it has its bonuses can
        // still be armed at a later start.
        if (hasSetCheckCallBackForGun || parameterBonusFromHost is not { } bonus || whoShot?.Node.Tag == Tags.Enemy)
            return;
        hasSetCheckCallBackForGun = true;
        if (GamePlayManager.Current is not { } battle)
            return;
        armedFor = bonus;
        bonus.armedGuns.Add(this);
        foreach (var passive in GunPassive.EnabledBy(bonus))
        {
            passives.Add(passive);
            passive.Arm(this, bonus, battle.callbackManager);
        }
    }

    /// <summary>Takes a passive off the gun, and what it had built up off the host.</summary>
    internal void Remove(GunPassive passive)
    {
        if (!passives.Remove(passive))
            return;
        passive.Disarm();
        Log.Guard(passive.Clear);
    }

    public virtual void RemoveAllCallback()
    {
        foreach (var passive in passives)
            passive.Disarm();
        passives.Clear();
        armedFor?.armedGuns.Remove(this);
        armedFor = null;
        callbackStartWaveShot = null;
        callbackShotMiss = null;
        callbackHitEnemy = null;
        callbackKillEnemy = null;
        callbackShotMissEffectConditionBefore = null;
        callbackShotHitEffectConditionBefore = null;
    }
}
