/*
 * Piles up critical chance, attack speed and damage with each special skill that finishes. The
 * callback on Hub adds one step of each bonus to its running total in Bonus, then refreshes the
 * guns. Nothing here takes a step back after a time; the totals return to zero in Clear, which
 * also refreshes the guns.
 */
namespace Vortelin.Game;

/// <summary>Bonuses that grow with every special skill and last the battle.</summary>
internal sealed class SkillStimulantPassive : GunPassive
{
    public override void Clear()
    {
        // The totals are kept in Bonus and not in this object, so they have to be zeroed there or
        // they would carry over.
        Bonus._tmpTotalCriticalChanceBonusAfterUsingSpecialSkill = 0;
        Bonus._tmpTotalPercentAtkSpeedBonusAfterUsingSpecialSkill = 0;
        Bonus._tmpTotalPercentDamageBonusAfterUsingSpecialSkill = 0;
        RefreshGuns();
    }

    /// <summary>
    /// Any one positive step enables the passive; the handler still adds all three, and a step of
    /// zero leaves its total as it was.
    /// </summary>
    protected override bool IsEnabledBy(CharactorParameterBonus bonus) =>
        bonus.criticalChanceBonusAfterUsingSpecialSkill > 0
        || bonus.percentAtkSpeedBonusAfterUsingSpecialSkill > 0
        || bonus.percentDamageBonusAfterUsingSpecialSkill > 0;

    protected override void Subscribe() =>
        Hub.callbackActiveSkillFinished += Guarded(
            DoActionIncreaseAfterUsingSpecialSkill,
            "DoActionDecreaseWhenSpecialSkillIsNotReady"
        );

    protected override void Unsubscribe() =>
        Hub.callbackActiveSkillFinished -= Guarded(DoActionIncreaseAfterUsingSpecialSkill);

    private void DoActionIncreaseAfterUsingSpecialSkill()
    {
        if (!MayCount)
            return;
        // The sums have no cap here: a critical step of 5 stands at 15 after three skills.
        Bonus._tmpTotalCriticalChanceBonusAfterUsingSpecialSkill += Bonus.criticalChanceBonusAfterUsingSpecialSkill;
        Bonus._tmpTotalPercentAtkSpeedBonusAfterUsingSpecialSkill += Bonus.percentAtkSpeedBonusAfterUsingSpecialSkill;
        Bonus._tmpTotalPercentDamageBonusAfterUsingSpecialSkill += Bonus.percentDamageBonusAfterUsingSpecialSkill;
        SLog.Log(
            $"Increase Critical After Using Special Skill: {Bonus._tmpTotalCriticalChanceBonusAfterUsingSpecialSkill}"
        );
        SLog.Log(
            $"Increase ATK Speed After Using Special Skill: {Bonus._tmpTotalPercentAtkSpeedBonusAfterUsingSpecialSkill}"
        );
        SLog.Log(
            $"Increase Damage After Using Special Skill: {Bonus._tmpTotalPercentDamageBonusAfterUsingSpecialSkill}"
        );
        // Refreshing comes last, once all three totals hold their new values.
        RefreshGuns();
    }
}
