/*
 * Tests the mounts' active skills: whom they strike, how long they protect, how their damage is
 * worked out and what they do to enemy bullets. A skill is fired through SetUpSkill or the skill
 * button, after which simulated time runs while a Dummy counts hits and a callback counts finished
 * skills. Protection is read from Mount.immortal, which the blink after a hit uses too, so several
 * tests overlap the two.
 */
using static Vortelin.Game.IMountInfo.MountType;

namespace Vortelin.Tests;

public sealed class ActiveSkillTests : BattleTest
{
    [Fact]
    public void Every_mounts_skill_strikes_the_whole_view_once_a_wave_and_ends()
    {
        for (var kind = Brivel_00; kind <= Brivel_09; kind++)
        {
            StartEmptyBattle(new() { Mount = kind });
            // The gun is silenced so that the dummies count only hits from the skill.
            Mount.StopShooting();
            var skill = Assert.IsAssignableFrom<WaveSkillController>(Mount.currentActiveSkill);
            Dummy[] corners = [Dummy.Place(-2.5f, 4.5f), Dummy.Place(2.5f, -4.5f)];
            var ends = 0;
            Battle.callbackManager.callbackActiveSkillFinished += () => ends++;

            Mount.SetUpSkill();
            Assert.True(Mount.immortal);
            RunSeconds(3.5f);

            // The kind stands on both sides so that a failure names the mount concerned.
            Assert.All(corners, dummy => Assert.Equal((kind, skill.numWavePerShot), (kind, dummy.Hits)));
            Assert.Equal((1, false), (ends, Mount.immortal));
            Assert.Empty(Pools.BulletsOfPlayer.For(skill.GetCurrentBulletPrefab()).Spawned);
            Assert.Equal(Mount.mountDetail.activeSkills[0].levelMax, skill.bulletPrefabs.Count);
        }
    }

    [Theory]
    [InlineData(Brivel_00)]
    [InlineData(Brivel_05)]
    public void A_charge_that_is_fired_while_the_skill_still_runs_protects_to_its_own_end(IMountInfo.MountType kind)
    {
        StartEmptyBattle(new() { Mount = kind });
        Mount.StopShooting();
        var (dummy, ends) = (Dummy.Place(0, 3), 0);
        Battle.callbackManager.callbackActiveSkillFinished += () => ends++;

        // The second charge is fired 0.8 seconds after the first, while that skill still runs. The
        // first one's end must not remove the protection of the second.
        foreach (var pause in new[] { 0.8f, 0 })
        {
            Battle.btnSkill.CollectSpecialSkillItem();
            Battle.btnSkill.OnBtnSkillClicked();
            RunSeconds(pause);
        }
        // The variable hits holds the count from the frame before, so a rise is allowed only in a
        // frame in which the mount is protected.
        for (var (end, hits) = (Time.Now + 3, dummy.Hits); Time.Now < end; hits = dummy.Hits)
        {
            RunFrames(1);
            Assert.True(Mount.immortal || dummy.Hits == hits, "It strikes on over a mount without protection.");
        }

        Assert.Equal((2, false), (ends, Mount.immortal));
    }

    [Fact]
    public void A_skill_that_answers_a_hit_takes_nothing_from_the_blink_that_follows_it()
    {
        StartEmptyBattle();
        Mount.immortal = false;
        Mount.SetUpHitByEnemy();
        Mount.SetUpSkill();

        // The blink lasts between 3 and 3.5 seconds and outlives the skill, whose end must
        // therefore leave the protection in place.
        RunSeconds(3);
        Assert.True(Mount.immortal);

        RunSeconds(0.5f);
        Assert.False(Mount.immortal);

        // Nor does a blink that ends first take the skill's protection.
        Mount.SetUpHitByEnemy();
        RunSeconds(3);
        Mount.SetUpSkill();
        // Here the skill starts 3 seconds into the blink. The blink runs out within these 0.6
        // seconds, so what still protects is the skill.
        RunSeconds(0.6f);
        Assert.True(Mount.immortal);
        RunSeconds(1.5f);
        Assert.False(Mount.immortal);
    }

    [Fact]
    public void Damage_grows_with_the_mounts_level_and_its_bonus()
    {
        // Level 11 is ten levels above the first, which gives a factor of 1 + 10 × 0.4 = 5. With
        // the 20 percent bonus the damage is 500 × 5 × 1.2 = 3000.
        StartEmptyBattle(new() { Level = 11 });
        Mount.parameterBonus.percentDamageSpecialSkillBonus = 20;
        var skill = Mount.mountDetail.activeSkills[0];
        skill.level = 2;

        UtilitiesForHost.InstallActiveSkillToHost(Mount, Mount.parameterBonus, skill);

        // 500 at the skill's second level, and 40 % more for each of ten levels of the mount.
        Assert.Equal(
            500 * 5 * 1.2f,
            Assert.IsType<SkillBlazingClawController>(Mount.currentActiveSkill).damagePerhit,
            1
        );
        Assert.Equal(Battle.currentGamePlayInfo.timeCoolDownSpecialSkill, Battle.btnSkill.timeDelay);
    }

    [Theory]
    [InlineData(Brivel_00, 0)]
    [InlineData(Brivel_05, 1)]
    public void A_skill_sweeps_bullets_away_and_alchemy_turns_them_to_gold(IMountInfo.MountType kind, int coins)
    {
        StartEmptyBattle(new() { Mount = kind });
        var bullet = Pools.BulletsOfEnemy.Spawn(Bullets.FoeOrb, new(2, 4));

        Mount.SetUpSkill();
        RunSeconds(0.4f);

        Assert.Equal((false, 1), (bullet.Node.IsActive, Tally.numBulletsDestroyed));
        Assert.Equal(coins, Battle.itemGoldContainer.listGold.Count);
    }
}
