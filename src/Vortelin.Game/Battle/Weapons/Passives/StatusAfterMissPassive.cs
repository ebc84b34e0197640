namespace Vortelin.Game;

/// <summary>Status-effect chance that grows with every shot that applies none.</summary>
internal sealed class StatusAfterMissPassive : GunPassive
{
    public override void OnBonusesStopped() => Set(0);

    protected override bool IsEnabledBy(CharactorParameterBonus bonus) =>
        bonus.percentStatusEffectAppearBonusWhenMissBefore > 0;

    protected override void Subscribe()
    {
        Gun.callbackShotMiss += DoActionCheckIncreaseStatusEffectRateWhenMissBefore;
        Gun.callbackShotMissEffectConditionBefore += DoActionCheckIncreaseStatusEffectRateWhenMissBefore;
        Gun.callbackShotHitEffectConditionBefore += DoActionCheckDescreaseStatusEffectRateWhenHitBefore;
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

    private void Set(float chance)
    {
        Bonus._tmpTotalPercentStatusEffectAppearBonusWhenMissBefore = chance;
        Gun.SetInfoAgain();
    }
}
