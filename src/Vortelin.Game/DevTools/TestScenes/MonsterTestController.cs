/*
 * Works out each hit's damage and writes the figures to the labels of the TestWeaponManager that
 * runs the battle. SetDamaged handles the hit and passes the sum to TakeDamage, while OnUpdate
 * shows the lasting effects in every frame.
 */
namespace Vortelin.Game;

/// <summary>The target of the firing range, which writes down what hits it.</summary>
public sealed class MonsterTestController : IMonsterController
{
    /// <summary>
    /// The cast fails in a battle run by any other manager.
    /// </summary>
    private static TestWeaponManager Range => (TestWeaponManager)Battle;

    public override void SetDamaged(IBulletInfo bulletInfo, Vector2 posOfHit)
    {
        if (!canBeDamaged)
            return;
        if (!bulletInfo.damagedBeforeExploding)
            SetStatusEffect(bulletInfo, posOfHit);

        var damage = hasArmor
            ? bulletInfo.GetArmorPierceDamage(this, posOfHit)
            : bulletInfo.GetTotalDamage(this, posOfHit);
        // With 50 damage and a bonus of 20 percent this is 10, so 60 is taken.
        var burnBonus = damage * totalPercentDamageBonusByBurned / 100;
        Range.txtBasicDamage.Text =
            $"{(hasArmor ? bulletInfo.valueDetail.armorPierceDamage : bulletInfo.valueDetail.damageBasic)}";
        Range.txtDamageBonusByBurned.Text = $"{burnBonus}";
        TakeDamage(bulletInfo, damage + burnBonus);
    }

    public override void TakeDamage(IBulletInfo? bulletInfo, float hpLost)
    {
        base.TakeDamage(bulletInfo, hpLost);
        // Shows the latest loss alone, not a running sum.
        Range.txtTotalDamage.Text = $"{hpLost}";
    }

    protected override void OnUpdate()
    {
        Range.txtSlowSpeed.Text = $"{totalPercentSlowSpeed}";
        Range.txtTimeFreeze.Text = $"{timeFreeze}";
        Range.txtTotalDamagedByPoison.Text = $"{totalDamagedByPoison}";
        Range.txtTotalPercentDamageBonusByBurned.Text = $"{totalPercentDamageBonusByBurned}";
    }
}
