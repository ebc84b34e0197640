/*
 * Raises the chance of a status effect step by step until a shot meets the effect condition, then
 * starts over from zero. Three gun events feed it: two that add a step and one that resets. Set
 * stores the total in Bonus and makes the gun take its info again, so a change counts from then
 * on.
 */
namespace Vortelin.Game;

/// <summary>Status-effect chance that grows with every shot that applies none.</summary>
internal sealed class StatusAfterMissPassive : GunPassive
{
    public override void OnBonusesStopped() => Set(0);

    protected override bool IsEnabledBy(CharactorParameterBonus bonus) =>
        bonus.percentStatusEffectAppearBonusWhenMissBefore > 0;

    protected override void Subscribe()
    {
        // A shot that misses and one that fails the effect condition share a handler, so either
        // event adds one full step.
        Gun.callbackShotMiss += Guarded(DoActionCheckIncreaseStatusEffectRateWhenMissBefore);
        Gun.callbackShotMissEffectConditionBefore += Guarded(DoActionCheckIncreaseStatusEffectRateWhenMissBefore);
        Gun.callbackShotHitEffectConditionBefore += Guarded(DoActionCheckDescreaseStatusEffectRateWhenHitBefore);
    }

    protected override void Unsubscribe()
    {
        // These must mirror Subscribe event for event; one left out would go on calling its
        // handler.
        Gun.callbackShotMiss -= Guarded(DoActionCheckIncreaseStatusEffectRateWhenMissBefore);
        Gun.callbackShotMissEffectConditionBefore -= Guarded(DoActionCheckIncreaseStatusEffectRateWhenMissBefore);
        Gun.callbackShotHitEffectConditionBefore -= Guarded(DoActionCheckDescreaseStatusEffectRateWhenHitBefore);
    }

    private void DoActionCheckIncreaseStatusEffectRateWhenMissBefore()
    {
        var step = Bonus.percentStatusEffectAppearBonusWhenMissBefore;
        if (IsAwake)
            Set(Bonus._tmpTotalPercentStatusEffectAppearBonusWhenMissBefore + step);
    }

    private void DoActionCheckDescreaseStatusEffectRateWhenHitBefore()
    {
        if (IsAwake)
            Set(0);
    }

    /// <summary>
    /// No cap is applied: a step of 8 gives 8, 16, 24 and so on until the reset.
    /// </summary>
    private void Set(float chance)
    {
        Bonus._tmpTotalPercentStatusEffectAppearBonusWhenMissBefore = chance;
        Gun.SetInfoAgain();
    }
}
