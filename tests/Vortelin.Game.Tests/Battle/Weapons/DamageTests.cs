/*
 * Checks the arithmetic of damage on bullet records, mostly without firing anything. Record builds
 * a record worth 100 damage, tests set the element, the critical roll or the host's bonuses on it,
 * and the result for a dummy is compared with a worked figure. Other tests copy one record into
 * another with Init to see what is shared and what changes per target. The last ones look at a
 * gun's status values and at resetting a record's values.
 */
using static Vortelin.Game.ICharacterController;

namespace Vortelin.Tests;

public sealed class DamageTests : WeaponTest
{
    /// <summary>
    /// On a base of 100, an advantage gives 1.3 times the damage and a disadvantage 0.7. A target
    /// that can boost elements doubles the step to 1.6 and 0.4. Equal or unknown elements leave 100
    /// as it is, boosted or not.
    /// </summary>
    [Fact]
    public void Elements_scale_the_damage()
    {
        (Element Shot, Element Target, bool Boosted, float Damage)[] cases =
        [
            (Element.fire, Element.wood, false, 130),
            (Element.wood, Element.water, false, 130),
            (Element.water, Element.fire, false, 130),
            (Element.wood, Element.fire, false, 70),
            (Element.water, Element.wood, false, 70),
            (Element.fire, Element.water, false, 70),
            (Element.water, Element.fire, true, 160),
            (Element.fire, Element.water, true, 40),
            (Element.fire, Element.fire, true, 100),
            (Element.unknown, Element.wood, true, 100),
            (Element.fire, Element.unknown, true, 100),
        ];
        foreach (var (element, targetElement, boosted, damage) in cases)
        {
            var target = Dummy.Place(0, 0, targetElement);
            target.canBoostElemental = boosted;
            Assert.Equal(damage, Record(element).GetArmorPierceDamage(target, default));
        }
    }

    [Fact]
    public void Each_hundred_of_chance_is_a_critical_and_only_a_critical_is_shown()
    {
        var target = Dummy.Place(0, 0);
        (float Chance, int Roll, float Damage)[] cases =
        [
            (0, 0, 100),
            (30, 29, 200),
            (30, 30, 100),
            (100, 0, 200),
            (100, 99, 200),
            (250, 49, 400),
            (250, 50, 300),
        ];
        foreach (var (chance, roll, damage) in cases)
        {
            // Setting hasSetCritical makes the record keep the given roll instead of drawing its
            // own. A roll has to be below the chance: 29 passes at 30, and 30 does not. A chance
            // of 250 means two sure criticals and half a chance of a third, so roll 49 gives 100 +
            // 3 × 100 = 400, and roll 50 gives 300.
            var (shot, isShown) = (Record(), false);
            (shot.valueDetail.criticalChance, shot._tmpTyLeCritical, shot.hasSetCritical) = (chance, roll, true);
            shot.callbackShowEffectCritical = (_, _) => isShown = true;
            Assert.Equal((damage, damage > 100), (shot.GetArmorPierceDamage(target, default), isShown));
        }
    }

    [Fact]
    public void Host_bonuses_apply_under_their_conditions()
    {
        // The damage bonuses are powers of two, so a sum shows exactly which of them applied: 3
        // can only be 1 + 2, the elemental advantage together with the bonus against wood.
        var bonus = new CharactorParameterBonus
        {
            percentDamageBonusWhenEnemyHasElementalAbuse = 1,
            percentDamageBonusVsWoodMonster = 2,
            criticalChanceBonusVsWoodMonster = 10,
            percentDamageBonusWhenEnemyIsUnbenefitcal = 4,
            percentDamageBonusWhenEnemyIsWeak = 8,
            percentDamageBonusWhenEnemyClose = 16,
            criticalChanceBonusWhenEnemyClose = 20,
            percentDamageBonusAtFirstHit = 32,
            criticalChanceBonusAtFirstHit = 40,
        };
        var shot = Record(Element.fire);
        (shot.parameterBonusFromHost, shot.whoShot) = (bonus, Mount);
        (Action<Dummy> Arrange, float Damage, float Critical)[] cases =
        [
            (_ => { }, 0, 0),
            (target => target.element = Element.wood, 3, 10),
            (target => target.SetUpSlow(1, 10), 4, 0),
            (target => target.hp = 29, 8, 0),
            (target => target.Position = Mount.Position + new Vector2(0, 3.99f), 16, 20),
            (target => target.hp = 100, 32, 40),
        ];
        foreach (var (arrange, damage, critical) in cases)
        {
            // The plain target meets no condition: it stands 4.01 away, just too far to be close,
            // and has half its health, neither weak nor untouched. Each case then changes one
            // thing, such as moving to 3.99 or dropping to 29 of 100 health.
            var target = Dummy.Place(Mount.Position.X, Mount.Position.Y + 4.01f, hp: 100);
            target.hp = 50;
            arrange(target);
            var result = shot.GetDamageBonusFromElementAndParameterBonus(target, 100);
            Assert.Equal((damage, critical), (result.Damage, result.CriticalChance));
        }
    }

    [Fact]
    public void Damage_spreads_is_whole_and_never_below_one()
    {
        var (target, shot) = (Dummy.Place(0, 0), Record());
        // The rolls spread 30 percent either way around 100. Five hundred are enough for the
        // lowest and the highest to land within a few points of 70 and 130.
        var rolls = Enumerable.Range(0, 500).Select(_ => shot.GetTotalDamage(target, default)).ToList();
        Assert.All(rolls, damage => Assert.Equal(MathF.Round(damage), damage));
        Assert.InRange(rolls.Min(), 70, 73);
        Assert.InRange(rolls.Max(), 128, 130);

        (shot.valueDetail.armorPierceDamage, shot.valueDetail.FinalDamageRatio) = (-5, 0.5f);
        // Half of -5 would be negative, but a hit always counts for at least 1.
        Assert.Equal(1, shot.GetArmorPierceDamage(target, default));
    }

    [Fact]
    public void Sudden_death_takes_what_is_left_of_anyone_but_a_boss()
    {
        var (target, shot) = (Dummy.Place(0, 0, hp: 10_000), Record());
        shot.parameterBonusFromHost = new() { killIfPercentHpOfEnemyRemain = 25 };
        // The threshold is 25 percent of 10,000, so 2500 is included and 2501 is not. When it
        // applies, the damage is the health left; a boss at the same health takes the ordinary
        // 100.
        foreach (var (hp, isBoss, damage) in new[] { (2501, false, 100), (2500, false, 2500), (2500, true, 100) })
        {
            (target.hp, target.PosesAsBoss) = (hp, isBoss);
            Assert.Equal(damage, shot.GetArmorPierceDamage(target, default));
        }
    }

    [Fact]
    public void A_copy_shares_the_roll_and_grows_by_a_fixed_step_per_target()
    {
        var (shot, piece) = (Record(), new IBulletInfo());
        shot.parameterBonusFromHost = new() { percentDamageBonusToNextTarget = 50 };
        shot.SetCritical();
        piece.Init(shot, true);
        // Each hit adds half of the starting 100, so two hits give 100, 150, 200; compounding
        // would give 225. The copy grows alone, and the record it came from stays at 100.
        piece.callbackHitEnemy?.Invoke(Mount);
        piece.callbackHitEnemy?.Invoke(Mount);

        Assert.Equal((true, shot._tmpTyLeCritical), (piece.hasSetCritical, piece._tmpTyLeCritical));
        Assert.Equal((100, 200), (shot.valueDetail.damageBasic, piece.valueDetail.damageBasic));
    }

    [Fact]
    public void A_piercing_bullet_rolls_anew_and_likelier_for_a_critical_on_each_next_target()
    {
        var (shot, piece) = (Record(), new IBulletInfo());
        shot.parameterBonusFromHost = new() { criticalChanceBonusToNextTarget = 30 };
        piece.Init(shot, true);
        var chance = piece.valueDetail.criticalChance;
        // The roll is made first so that the hit has something to clear. Afterwards hasSetCritical
        // is false, and the next target gets a fresh roll with 30 more chance.
        piece.SetCritical();
        piece.callbackHitEnemy?.Invoke(Mount);
        Assert.Equal((false, chance + 30), (piece.hasSetCritical, piece.valueDetail.criticalChance));
    }

    [Fact]
    public void A_hit_that_fails_its_listener_says_who_was_flying()
    {
        Dummy.Place(0, 0);
        var gun = Stand(new GunNormalController(), Logged);
        gun.callbackHitEnemy += (_, _) => throw new InvalidOperationException("A fault on purpose.");
        gun.SetUpShotOne();
        RunSeconds(1);
        // The listener's exception doesn't escape into the test. It is recorded as one defect,
        // whose message has to name the mount that fired.
        Assert.Contains("Mount_00", Assert.Single(TakeDefects()).Message);
    }

    [Fact]
    public void Status_values_take_the_level_and_the_hosts_bonuses()
    {
        var bonus = new CharactorParameterBonus
        {
            percentStatusEffectAppearBonus = 5,
            _tmpTotalPercentStatusEffectAppearBonusWhenMissBefore = 3,
            percentStatusEffectTimeBonus = 50,
            percentDamageBonus = 20,
            damageBonus = 7,
        };
        var gun = Stand(new GunNormalController(), Logged, bonus: bonus);
        gun.gunValueDetail.freezeStatusEffect = new()
        {
            basicSlowChance = 6,
            additionalSlowChance = 1,
            basicFreezingChance = 10,
            basicTimeFreezing = 2,
        };
        gun.gunValueDetail.poisonStatusEffect = new() { basicDamagePoison = 10 };
        gun.InitStatusEffectInfoAgain(levelEvolution: PetData.levelEvolutionMax, level: 5);
        // An evolution above the maximum must change nothing. Had level 9 been taken, the slow
        // chance below would be 22, not 18.
        gun.InitStatusEffectInfoAgain(levelEvolution: PetData.levelEvolutionMax + 1, level: 9);

        // The slow chance is 6, plus 1 for each of the four levels above the first, plus the
        // bonuses 5 and 3, which makes 18. The freezing chance stays 10 without those bonuses, and
        // the freezing time is 2 raised by 50 percent. Damage is 100 raised by 20 percent, plus 7.
        AssertNear(
            [18, 10, 3, 0, 0, 50, 127],
            [
                gun.currentSlowChance,
                gun.currentFreezingChance,
                gun.currentTimeFreezing,
                gun.currentBurnChance,
                gun.currentTimeBurn,
                gun.currentDamagePoison,
                gun.currentDamageOfBullet,
            ]
        );
        gun.basicFreezingChance = 40;
        Assert.Equal(40, gun.currentFreezingChance);
        gun.currentLevelOfBullet = 71;
        Assert.Equal(0, gun.basicDamage);
    }

    [Fact]
    public void A_used_record_starts_over_but_keeps_its_element()
    {
        var values = Record(Element.fire).valueDetail;
        (values.damageBasic, values.criticalChance, values.burnChance, values.timePoison) = (7, 8, 9, 10);
        (values.canParalyzed, values.FinalDamageRatio) = (true, 0.5f);

        // Resetting doesn't mean zeroing everything: basic damage returns to 100, and
        // armour-piercing damage and the final ratio to 1, while the chances and times drop to 0.
        values.ResetData();

        Assert.Equal((Element.fire, true, 1), (values.element, values.canParalyzed, values.FinalDamageRatio));
        Assert.Equal(
            (100, 1, 0, 0, 0),
            (values.damageBasic, values.armorPierceDamage, values.criticalChance, values.burnChance, values.timePoison)
        );
    }

    /// <summary>
    /// With a damage of 100, the expected figures in the tests read as percentages. Without an
    /// element given, no elemental scaling gets in the way.
    /// </summary>
    private static IBulletInfo Record(Element element = Element.unknown) =>
        new() { isInstalled = true, valueDetail = { element = element, armorPierceDamage = 100 } };
}
