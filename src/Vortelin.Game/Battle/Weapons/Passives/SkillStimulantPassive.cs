namespace Vortelin.Game;

/// <summary>Bonuses that grow with every special skill and last the battle.</summary>
internal sealed class SkillStimulantPassive : GunPassive
{
    protected override bool IsEnabledBy(CharactorParameterBonus bonus) =>
        bonus.criticalChanceBonusAfterUsingSpecialSkill > 0
        || bonus.percentAtkSpeedBonusAfterUsingSpecialSkill > 0
        || bonus.percentDamageBonusAfterUsingSpecialSkill > 0;

    protected override void Subscribe() => Hub.callbackActiveSkillFinished += DoActionIncreaseAfterUsingSpecialSkill;

    protected override void Unsubscribe() => Hub.callbackActiveSkillFinished -= DoActionIncreaseAfterUsingSpecialSkill;

    private void DoActionIncreaseAfterUsingSpecialSkill()
    {
        if (!MayCount)
            return;
        Bonus._tmpTotalCriticalChanceBonusAfterUsingSpecialSkill += Bonus.criticalChanceBonusAfterUsingSpecialSkill;
        Bonus._tmpTotalPercentAtkSpeedBonusAfterUsingSpecialSkill += Bonus.percentAtkSpeedBonusAfterUsingSpecialSkill;
        Bonus._tmpTotalPercentDamageBonusAfterUsingSpecialSkill += Bonus.percentDamageBonusAfterUsingSpecialSkill;
        RefreshGuns();
    }
}
