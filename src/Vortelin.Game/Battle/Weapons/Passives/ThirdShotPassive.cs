/*
 * Boosts damage and critical chance on every third wave of shots. The gun's wave-start callback
 * advances a counter that wraps around, and SetBoosted writes either the full bonuses or zeros
 * into Bonus before the gun takes its info again. A boost therefore lasts until the next wave
 * starts.
 */
namespace Vortelin.Game;

/// <summary>Damage and critical chance on every third shot.</summary>
internal sealed class ThirdShotPassive : GunPassive
{
    private const int Period = 3;

    private int shots;

    public override void OnBonusesStopped()
    {
        // Clearing the count makes the next boost wait for three full waves.
        shots = 0;
        SetBoosted(false);
    }

    protected override bool IsEnabledBy(CharactorParameterBonus bonus) =>
        bonus.percentDamageBonusAfterThreeTimesShot > 0 || bonus.criticalChanceBonusAfterThreeTimesShot > 0;

    protected override void Subscribe() => Gun.callbackStartWaveShot += Guarded(DoActionIncreaseAfterThreeTimesShot);

    protected override void Unsubscribe() => Gun.callbackStartWaveShot -= Guarded(DoActionIncreaseAfterThreeTimesShot);

    private void DoActionIncreaseAfterThreeTimesShot()
    {
        if (!IsAwake)
            return;
        // The count runs 1, 2, 0, so the third wave is boosted and the fourth sets the bonuses
        // back to zero. Adding before the test keeps the initial 0 from boosting the first wave.
        shots = (shots + 1) % Period;
        SetBoosted(shots == 0);
    }

    private void SetBoosted(bool isBoosted)
    {
        var share = isBoosted ? 1 : 0;
        var damage = share * Bonus.percentDamageBonusAfterThreeTimesShot;
        var critical = share * Bonus.criticalChanceBonusAfterThreeTimesShot;
        SLog.Log($"{(isBoosted ? "Shot" : "Reset Shot")} three times: {damage} -- {critical}");
        Bonus._tmpTotalPercentDamageBonusAfterThreeTimesShot = damage;
        Bonus._tmpTotalCriticalChanceBonusAfterThreeTimesShot = critical;
        Gun.SetInfoAgain();
    }
}
