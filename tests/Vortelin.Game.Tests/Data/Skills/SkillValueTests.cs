/*
 * Checks the numbers and states behind skills and guns: unlocking, values by level, damage totals,
 * berserk callbacks and copies of gun data. Most tests build a skill or gun with a tiny curve, so
 * that the expected value can be worked out by hand. The unlocking test instead takes a mount from
 * the game's own data.
 */
namespace Vortelin.Tests;

public class SkillValueTests : GameTest
{
    [Theory]
    [InlineData(2, false, "NotEnoughLevel")]
    [InlineData(3, true, "Successful Already")]
    public void A_skill_says_why_it_stays_locked(int stars, bool isUnlocked, string expected)
    {
        var mount = Data.mountData.listMountDetail[0];
        var (passive, active) = (mount.passiveSkills[1], mount.activeSkills[0]);
        foreach (var skill in new IOwnedSkill[] { passive, active })
        {
            // Both skills are locked again on each pass, with level 3 as the threshold, so the
            // second pass does not depend on the first.
            List<string> answers = [];
            (passive.unLocked, active.unLocked, passive.levelCanBeUnlocked, active.levelCanBeUnlocked) = (
                false,
                false,
                3,
                3
            );
            // With 3 stars the first try succeeds and the second answers Already; with 2 stars one
            // refusal is enough.
            for (var attempt = 0; attempt < (isUnlocked ? 2 : 1); attempt++)
            {
                if (skill == passive)
                    passive.Unlock(stars, status => answers.Add($"{status}"));
                else
                    active.Unlock(stars, status => answers.Add($"{status}"));
            }
            Assert.Equal(expected, string.Join(' ', answers));
        }
        // The active skill went last, so its state is still that of the loop. An unlocked skill
        // can no longer be unlocked, hence the opposite values.
        Assert.Equal((isUnlocked, !isUnlocked), (active.unLocked, active.CanUnlock(3)));
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(1, 6)]
    [InlineData(3, 10)]
    [InlineData(4, 0)]
    public void A_passive_value_follows_its_curve_and_is_zero_outside_it(int level, float value)
    {
        // Level 1 gives 6, and level 3 gives 6 + 2 × 2 = 10. Levels 0 and 4 lie outside the three
        // levels and give 0.
        var skill = new SkillTheGoldenFleeceInfo
        {
            curve = new()
            {
                levels = 3,
                first = new() { time = 6 },
                perLevel = new() { time = 2 },
            },
        };

        Assert.Equal(
            new(
                PassiveSkillValueDetailInfo.TypeNameValue.Duration,
                PassiveSkillValueDetailInfo.TypeValue.Second,
                value
            ),
            skill.GetMainValueDetail(level)
        );
    }

    [Fact]
    public void A_launcher_shows_its_share_of_the_mounts_power_and_nothing_for_a_pet()
    {
        var skill = new SkillDiagonalIceInfo { curve = new() { first = new() { percentDamageFromHost = 40 } } };
        var souls = new SkillWanderingSoulsInfo { curve = new() };

        // 40 percent yields 60, so the mount's power counts as 150. Without a mount the value is
        // 0, whereas a pet gets no value at all.
        Assert.Equal(60, skill.GetMainValueDetail(1, new MountDetail(IMountInfo.MountType.Brivel_00)).value);
        Assert.Equal(0, skill.GetMainValueDetail(1).value);
        Assert.Equal(0, souls.GetMainValueDetail(1).value);
        foreach (
            var launched in new IPassiveSkillInfo[]
            {
                skill,
                new SkillExtraGunsInfo { curve = new() },
                souls,
            }
        )
            Assert.Null(launched.GetMainValueDetail(1, new PetDetail()));
    }

    [Theory]
    [InlineData(100, 5, 11, 450)]
    [InlineData(33.3f, 0, 1, 99)]
    public void A_special_skill_rounds_each_hit_down_before_adding_its_waves(
        float damage,
        float bonus,
        int mountLevel,
        float total
    )
    {
        // 100 with 5 percent for each of the 10 levels above the first is 150, times 3 waves is
        // 450. In the other case 33.3 drops to 33 before the waves, which gives 99 and not 99.9.
        var skill = new SkillFireWhaleInfo
        {
            curve = new()
            {
                first = new()
                {
                    basicDamagePerHit = damage,
                    percentDamageBonus = bonus,
                    numShotLoop = 3,
                },
            },
        };

        Assert.Equal(total, skill.GetMainValueDetail(1, new MountDetail { level = mountLevel }).value);
    }

    [Fact]
    public void Berserk_reports_only_changes()
    {
        var calls = "";
        var state = new SkillBerserkValueLevelDetail
        {
            callbackBerserk = () => calls += "on ",
            callbackFinishBerserk = () => calls += "off",
        };

        foreach (var isBerserk in new[] { true, true, false })
            state.isBerserk = isBerserk;

        Assert.Equal("on off", calls);
        state.RemoveAllCallback();
        // A real change from false to true, which would add another "on " if the callback were
        // still attached.
        state.isBerserk = true;
        Assert.Equal("on off", calls);
    }

    [Fact]
    public void A_copied_gun_level_can_change_alone()
    {
        var level = new GunLevelDetail { damage = 7, armorPierceDamage = 3 };
        var copy = level.Clone();
        copy.damage = 9;
        Assert.Equal((7, 9, 3), (level.damage, copy.damage, copy.armorPierceDamage));
    }

    [Fact]
    public void Two_guns_of_one_kind_keep_their_status_effects_apart()
    {
        var gun = new GunInfo
        {
            maxLevel = 5,
            basicDamage = 10,
            additionalDamage = 2,
            poisonStatusEffect = new() { basicDamagePoison = 10 },
        };
        var (mine, partners) = (new GunValueDetail(gun, 5), new GunValueDetail(gun, 1));

        // Init touches one gun's effect. If both guns shared the effect object of their GunInfo,
        // the partner's would read 38 as well.
        mine.poisonStatusEffect.Init(3, 5);

        Assert.Equal(
            (38, 10),
            (mine.poisonStatusEffect.currentDamagePoison, partners.poisonStatusEffect.currentDamagePoison)
        );
        // A maxLevel of 5 gives 15 entries, and the last has 10 + 14 × 2 = 38 damage.
        Assert.Equal((15, 38), (mine.gunsLevelDetail.Count, mine.gunsLevelDetail[^1].damage));

        var copy = new GunInfo { shootSound = "own" };
        copy.Init(gun);
        // Init leaves the copy its own sound, so the sound is evened out by hand before the strict
        // comparison of the rest.
        copy.shootSound = gun.shootSound;
        Assert.Equivalent(gun, copy, strict: true);
    }
}
