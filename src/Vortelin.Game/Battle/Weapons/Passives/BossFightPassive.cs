namespace Vortelin.Game;

/// <summary>Damage and critical chance for as long as a boss is fought.</summary>
internal sealed class BossFightPassive : GunPassive
{
    public override void OnBonusesStopped() => Set(0, 0);

    /// <summary>A pet that comes back with its mount finds the boss still there.</summary>
    public override void OnBonusesResumed() => JoinFight();

    protected override bool IsEnabledBy(CharactorParameterBonus bonus) =>
        bonus.criticalChanceBonusWhenFightBoss > 0 || bonus.percentDamageBonusWhenFightBoss > 0;

    protected override void Subscribe()
    {
        Hub.callbackFightBoss += Guarded(DoActionIncreaseParameterWhenFightBoss);
        Hub.callbackFinishBoss += Guarded(DoActionDecreaseParameterWhenFightBoss);

        // Some pets only begin to attack when the fight is under way, as in a raid.
        JoinFight();
    }

    protected override void Unsubscribe()
    {
        Hub.callbackFightBoss -= Guarded(DoActionIncreaseParameterWhenFightBoss);
        Hub.callbackFinishBoss -= Guarded(DoActionDecreaseParameterWhenFightBoss);
    }

    private void JoinFight()
    {
        if (GamePlayManager.instance.waveManager.currentState == WaveManager.State.CreateWaveBoss)
            DoActionIncreaseParameterWhenFightBoss();
    }

    private void DoActionIncreaseParameterWhenFightBoss()
    {
        if (IsAwake)
            Set(Bonus.criticalChanceBonusWhenFightBoss, Bonus.percentDamageBonusWhenFightBoss);
    }

    private void DoActionDecreaseParameterWhenFightBoss()
    {
        if (IsAwake)
            Set(0, 0);
    }

    private void Set(float critical, float damage)
    {
        Bonus._tmpTotalCriticalChanceBonusWhenFightBoss = critical;
        Bonus._tmpTotalPercentDamageBonusWhenFightBoss = damage;
        Gun.SetInfoAgain();
    }
}
