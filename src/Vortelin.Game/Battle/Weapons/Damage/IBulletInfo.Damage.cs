/*
 * Works out the damage of a hit. GetTotalDamage picks a base value, has
 * GetDamageBonusFromElementAndParameterBonus weigh the target's element and state against the
 * host's bonuses, then adds criticals and a random spread. The critical roll stays in
 * _tmpTyLeCritical until hasSetCritical is cleared, so hits on several targets can share one roll
 * while their chances differ. Working out damage also shows effects and stores damageCritical, so
 * call it for a real hit and not as a preview.
 */
using static Vortelin.Game.ICharacterController;

namespace Vortelin.Game;

/// <summary>What the elements and the host's bonuses make of a hit on one target.</summary>
public readonly record struct HitBonus(float ElementRatio, float Damage, float CriticalChance, bool IsSuddenDeath);

public sealed partial class IBulletInfo
{
    private const float StrongRatio = 1.3f;
    private const float BoostedStrongRatio = 1.6f;
    private const float WeakRatio = 0.7f;
    private const float BoostedWeakRatio = 0.4f;
    private const float CloseRange = 4;
    private const float LowestSpread = 0.7f;
    private const float HighestSpread = 1.3f;

    /// <summary>
    /// Equal elements and pairs not listed give false, so a caller must ask both ways to tell a
    /// weak shot from a neutral one.
    /// </summary>
    public static bool Beats(Element attacker, Element defender) =>
        (attacker, defender)
            is
                (Element.fire, Element.wood)
                or
                (Element.wood, Element.water)
                or
                (Element.water, Element.fire);

    /// <summary>Rolls for a critical, unless this shot has rolled already.</summary>
    public void SetCritical()
    {
        if (hasSetCritical)
            return;
        _tmpTyLeCritical = Rng.Range(0, 100);
        hasSetCritical = true;
    }

    public float GetArmorPierceDamage(IEnemyController _target, Vector2 _posOfHit) =>
        GetTotalDamage(_target, _posOfHit, true);

    /// <summary>The damage of a hit, at least 1. Shows the critical and element effects that go with it.</summary>
    public float GetTotalDamage(IEnemyController _target, Vector2 _posOfHit, bool _getArmorPierceDamage = false)
    {
        var basic = MathF.Max(_getArmorPierceDamage ? valueDetail.armorPierceDamage : valueDetail.damageBasic, 1);
        var bonus = GetDamageBonusFromElementAndParameterBonus(_target, basic);
        if (bonus.IsSuddenDeath)
        {
            // The target's remaining health is the damage here, so criticals, spread and
            // FinalDamageRatio play no part.
            SLog.Log(">>>> Sudden Death <<<<");
            return _target.hp;
        }

        var damage = (basic + bonus.Damage) * bonus.ElementRatio;
        // Each critical adds the whole damage again: 50 damage with three criticals gives 150
        // extra, 200 in all.
        damageCritical = damage * CountCriticals(valueDetail.criticalChance + bonus.CriticalChance);
        if (damageCritical > 0)
            callbackShowEffectCritical?.Invoke(null, _posOfHit);

        var spread = _getArmorPierceDamage ? 1 : Rng.Range(LowestSpread, HighestSpread);
        // Rounding up comes before FinalDamageRatio, so the result can be fractional: 109.2
        // becomes 110, and a ratio of 0.25 makes that 27.5.
        return MathF.Max(MathF.Ceiling((damage + damageCritical) * spread) * valueDetail.FinalDamageRatio, 1);
    }

    public HitBonus GetDamageBonusFromElementAndParameterBonus(IEnemyController _target, float _damageDefault)
    {
        var ratio = MeetElement(_target);
        if (parameterBonusFromHost is not { } bonus)
            return new HitBonus(ratio, 0, 0, false);

        var (percent, critical) = BonusAgainst(_target.element, bonus);
        if (Beats(valueDetail.element, _target.element))
            percent += bonus.percentDamageBonusWhenEnemyHasElementalAbuse;
        // Several of these states at once still add the bonus a single time.
        if (_target.isFreeze || _target.isSlow || _target.isPoisoned || _target.isBurned)
            percent += bonus.percentDamageBonusWhenEnemyIsUnbenefitcal;
        if (_target.isWeak)
            percent += bonus.percentDamageBonusWhenEnemyIsWeak;
        if (whoShot != null && Vector2.DistanceSquared(whoShot.Position, _target.Position) <= CloseRange * CloseRange)
        {
            percent += MathF.Max(bonus.percentDamageBonusWhenEnemyClose, 0);
            critical += MathF.Max(bonus.criticalChanceBonusWhenEnemyClose, 0);
        }
        // Full health is the test, so any hit that finds the enemy unhurt earns this, whichever
        // shot it comes from.
        if (_target.ratioCurrentHp == 1)
        {
            percent += MathF.Max(bonus.percentDamageBonusAtFirstHit, 0);
            critical += MathF.Max(bonus.criticalChanceBonusAtFirstHit, 0);
        }

        var deathThreshold = bonus.killIfPercentHpOfEnemyRemain / 100;
        // Bosses are exempt, and a threshold of zero or less switches sudden death off.
        var isSuddenDeath = !_target.isBoss && deathThreshold > 0 && _target.ratioCurrentHp <= deathThreshold;
        // The percentages are summed before they are applied to the base: 20 and 30 percent of 200
        // add 100.
        return new HitBonus(ratio, percent * _damageDefault / 100, critical, isSuddenDeath);
    }

    private static (float Percent, float Critical) BonusAgainst(Element element, CharactorParameterBonus bonus) =>
        element switch
        {
            Element.fire => (bonus.percentDamageBonusVsFireMonster, bonus.criticalChanceBonusVsFireMonster),
            Element.water => (bonus.percentDamageBonusVsWaterMonster, bonus.criticalChanceBonusVsWaterMonster),
            Element.wood => (bonus.percentDamageBonusVsWoodMonster, bonus.criticalChanceBonusVsWoodMonster),
            _ => (0, 0),
        };

    /// <summary>One for every full hundred of the chance, and one more if the rest beats the roll.</summary>
    private int CountCriticals(float chance)
    {
        SetCritical();
        // A chance of 250 with a roll of 30 gives 2 for the hundreds and 1 more because 50 exceeds
        // 30; a roll of 50 or above leaves it at 2.
        return (int)(chance / 100) + (chance % 100 > _tmpTyLeCritical ? 1 : 0);
    }

    /// <summary>The element ratio. An enemy that magnifies it shows so.</summary>
    private float MeetElement(IEnemyController target)
    {
        var isStrong = Beats(valueDetail.element, target.element);
        if (!isStrong && !Beats(target.element, valueDetail.element))
            return 1;
        // Boosting widens the ratio both ways, so it raises a strong shot's damage and lowers a
        // weak one's.
        if (!target.canBoostElemental)
            return isStrong ? StrongRatio : WeakRatio;

        if (isStrong)
            target.CreateEffectDecreaseElemental();
        else
            target.CreateEffectIncreaseElemental();
        return isStrong ? BoostedStrongRatio : BoostedWeakRatio;
    }
}
