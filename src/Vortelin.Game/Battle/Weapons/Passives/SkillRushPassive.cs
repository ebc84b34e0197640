/*
 * Gives each finished special skill its own timed share of attack speed and critical chance. The
 * skill callback starts one Rush routine per skill; it adds one step of both bonuses, waits, and
 * takes the same step back. The routines share nothing but the two totals in Bonus, so overlapping
 * spells simply sum and run out one by one.
 */
namespace Vortelin.Game;

/// <summary>Attack speed and critical chance for a while after each special skill. The spells overlap.</summary>
internal sealed class SkillRushPassive : GunPassive
{
    private const float Seconds = 15;

    public override void OnBonusesStopped()
    {
        // A Rush left waiting would still take its step back later and cut into a bonus earned
        // after this reset.
        StopRoutines();
        Bonus._tmpPercentAtkSpeedBonusInTheMomentAfterUsingSpecialSkill = 0;
        Bonus._tmpTotalCriticalChanceBonusInTheMomentAfterUsingSpecialSkill = 0;
    }

    /// <summary>
    /// One positive bonus is enough to enable the passive, so the other may be zero or less when
    /// AddSpells runs.
    /// </summary>
    protected override bool IsEnabledBy(CharactorParameterBonus bonus) =>
        bonus.percentAtkSpeedBonusInTheMomentAfterUsingSpecialSkill > 0
        || bonus.criticalChanceBonusInTheMomentAfterUsingSpecialSkill > 0;

    protected override void Subscribe() =>
        Hub.callbackActiveSkillFinished += Guarded(DoActionIncreaseInTheMomentWhenSpecialSkillFinished);

    protected override void Unsubscribe() =>
        Hub.callbackActiveSkillFinished -= Guarded(DoActionIncreaseInTheMomentWhenSpecialSkillFinished);

    private void DoActionIncreaseInTheMomentWhenSpecialSkillFinished()
    {
        if (MayCount)
            Run(Rush());
    }

    /// <summary>
    /// With a step of 10 and skills ending at 0 s and 5 s, the total is 10, then 20, then 10 at 15
    /// s and 0 at 20 s.
    /// </summary>
    private IEnumerator Rush()
    {
        AddSpells(1);
        yield return Wait.Seconds(Seconds);
        AddSpells(-1);
    }

    private void AddSpells(int count)
    {
        Bonus._tmpPercentAtkSpeedBonusInTheMomentAfterUsingSpecialSkill = Added(
            Bonus._tmpPercentAtkSpeedBonusInTheMomentAfterUsingSpecialSkill,
            Bonus.percentAtkSpeedBonusInTheMomentAfterUsingSpecialSkill
        );
        Bonus._tmpTotalCriticalChanceBonusInTheMomentAfterUsingSpecialSkill = Added(
            Bonus._tmpTotalCriticalChanceBonusInTheMomentAfterUsingSpecialSkill,
            Bonus.criticalChanceBonusInTheMomentAfterUsingSpecialSkill
        );
        // Critical chance and attack speed from the skill's burst.
        SLog.Log($"Bạo Kích Xuất Chiêu: {Bonus._tmpTotalCriticalChanceBonusInTheMomentAfterUsingSpecialSkill}");
        SLog.Log($"Tốc Kích Xuất Chiêu: {Bonus._tmpPercentAtkSpeedBonusInTheMomentAfterUsingSpecialSkill}");
        RefreshGuns();

        // A negative step counts as zero, and the outer Max keeps a removal from taking the total
        // below zero. The step is read afresh at both ends of a spell, so they cancel out only if
        // it stays the same meanwhile.
        float Added(float total, float step) => MathF.Max(total + count * MathF.Max(step, 0), 0);
    }
}
