/*
 * Builds up a gun's critical chance by one step per missed shot and drops it to zero on a hit.
 * Both handlers act only while IsAwake and go through Set, which writes the running total into
 * Bonus and then has the gun take its info again. The total lives in Bonus alone, so each miss
 * reads it back from there before adding its step.
 */
namespace Vortelin.Game;

/// <summary>Critical chance that grows with every miss and is spent by a hit.</summary>
internal sealed class MissStreakPassive : GunPassive
{
    private const float Limit = 100;

    public override void OnBonusesStopped() => Set(0);

    protected override bool IsEnabledBy(CharactorParameterBonus bonus) => bonus.criticalChanceBonusWhenShootMiss > 0;

    protected override void Subscribe()
    {
        Gun.callbackShotMiss += Guarded(DoActionCheckShotMiss);
        Gun.callbackHitEnemy += Guarded<Node, IBulletInfo>(DoActionCheckHit);
    }

    protected override void Unsubscribe()
    {
        // Removal works by delegate equality, so Guarded must yield a delegate equal to the one
        // that Subscribe added.
        Gun.callbackShotMiss -= Guarded(DoActionCheckShotMiss);
        Gun.callbackHitEnemy -= Guarded<Node, IBulletInfo>(DoActionCheckHit);
    }

    private void DoActionCheckShotMiss()
    {
        if (!IsAwake)
            return;
        Set(Bonus._tmpTotalCriticalChanceBonusWhenShootMiss + Bonus.criticalChanceBonusWhenShootMiss);
        SLog.Log($"{Gun.whoShot?.Node.Name} shot miss! --- {Bonus._tmpTotalCriticalChanceBonusWhenShootMiss}");
    }

    private void DoActionCheckHit(Node enemy, IBulletInfo shot)
    {
        if (!IsAwake)
            return;
        Set(0);
        SLog.Log($"{Gun.whoShot?.Node.Name} hit {enemy.Name}");
    }

    private void Set(float chance)
    {
        // The cap is on the total, not the step: with a step of 30, misses give 30, 60, 90 and
        // then 100.
        Bonus._tmpTotalCriticalChanceBonusWhenShootMiss = MathF.Min(chance, Limit);
        Gun.SetInfoAgain();
    }
}
