namespace Vortelin.Game;

/// <summary>Critical chance that grows with every miss and is spent by a hit.</summary>
internal sealed class MissStreakPassive : GunPassive
{
    private const float Limit = 100;

    public override void OnBonusesStopped() => Set(0);

    protected override bool IsEnabledBy(CharactorParameterBonus bonus) => bonus.criticalChanceBonusWhenShootMiss > 0;

    protected override void Subscribe()
    {
        Gun.callbackShotMiss += DoActionCheckShotMiss;
        Gun.callbackHitEnemy += DoActionCheckHit;
    }

    private void DoActionCheckShotMiss()
    {
        if (IsAwake)
            Set(Bonus._tmpTotalCriticalChanceBonusWhenShootMiss + Bonus.criticalChanceBonusWhenShootMiss);
    }

    private void DoActionCheckHit(Node enemy, IBulletInfo shot)
    {
        if (IsAwake)
            Set(0);
    }

    private void Set(float chance)
    {
        Bonus._tmpTotalCriticalChanceBonusWhenShootMiss = MathF.Min(chance, Limit);
        Gun.SetInfoAgain();
    }
}
