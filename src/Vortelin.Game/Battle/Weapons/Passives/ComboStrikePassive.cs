/*
 * Remembers the last enemy hit and the damage built up on it, both in the host's bonus block. A
 * hit on that enemy adds a step, a hit on another starts over, and the destruction of the
 * remembered enemy clears both.
 */
namespace Vortelin.Game;

/// <summary>Damage that grows while the same enemy is hit again and again.</summary>
internal sealed class ComboStrikePassive : GunPassive
{
    private SkillComboStrikeValueLevelDetail Combo => Bonus.comboStrikeValueDetail;

    public override void OnBonusesStopped() => Set(null, 0);

    protected override bool IsEnabledBy(CharactorParameterBonus bonus) =>
        bonus.comboStrikeValueDetail.percentDamageBonus > 0;

    protected override void Subscribe()
    {
        Gun.callbackHitEnemy += Guarded<Node, IBulletInfo>(DoActionIncreaseWhenShotSameTarget);
        Hub.callbackDestroyEnemy += Guarded<IEnemyController>(DoActionDecreaseWhenShotNotSameTarget);
    }

    protected override void Unsubscribe()
    {
        // Guarded hands back the delegate it kept for an equal handler, so this removes what
        // Subscribe added.
        Gun.callbackHitEnemy -= Guarded<Node, IBulletInfo>(DoActionIncreaseWhenShotSameTarget);
        Hub.callbackDestroyEnemy -= Guarded<IEnemyController>(DoActionDecreaseWhenShotNotSameTarget);
    }

    private void DoActionIncreaseWhenShotSameTarget(Node enemy, IBulletInfo shot)
    {
        // With a step of 10 and a limit of 25, successive hits on one enemy give 0, 10, 20 and 25.
        if (IsAwake)
            Set(enemy, enemy == Combo.lastTarget ? Combo.totalPercentDamageBonus + Combo.percentDamageBonus : 0);
    }

    private void DoActionDecreaseWhenShotNotSameTarget(IEnemyController enemy)
    {
        if (IsAwake && enemy.Node == Combo.lastTarget)
            Set(null, 0);
    }

    private void Set(Node? target, float damage)
    {
        Combo.lastTarget = target;
        Combo.totalPercentDamageBonus = MathF.Min(damage, Combo.limitPercentDamageBonus);
        Gun.SetInfoAgain();
    }
}
