/*
 * Checks the rules that enemies share: growth with level, hits and status effects, death, score,
 * drops and the reset between two lives in the pool. A test usually gets a running monster from
 * Place, strikes it with Hit, Kill or a Shot of its own making, and reads the monster, the Tally
 * or the pools. Effects that last are followed by letting time run. Several tests take the same
 * instance out of the pool again, because whatever a life leaves behind would show up in the next.
 */
using static Vortelin.Game.IBulletInfo;

namespace Vortelin.Tests;

public sealed class EnemyTests : MonsterTest
{
    [Theory]
    [InlineData(10, 1f)]
    [InlineData(5, 1.1f / 1.2f)]
    [InlineData(15, 1.15f / 1.1f)]
    public void Bullet_speed_grows_at_half_the_rate_from_the_base_level_on(int level, float ratio)
    {
        var monster = new Monster55Controller
        {
            monsterData = new() { bulletSpeedIncreasePerLevel = 0.02f, baseLevel = 10 },
        };
        // At 0.02 per level, level 5 below the base of 10 gives (1 + 5 × 0.02) / (1 + 10 × 0.02) =
        // 1.1 / 1.2. Above the base both sides use 0.01, so level 15 gives 1.15 / 1.1.
        Assert.Equal(ratio, monster.GetGunBulletSpeedRatioForLevel(level), 1e-5f);
    }

    [Fact]
    public void Hit_points_and_score_grow_with_the_level_but_armour_does_not()
    {
        var (bat, beetle) = (
            Place<IMonsterController>("Monster01", hpLevel: 100),
            Place<IMonsterController>("Monster52", hpLevel: 100)
        );
        Assert.Equal((2.5f * bat.baseHp, 14), (bat.maxHp, bat.score));

        Hit(beetle, 500);
        Hit(beetle, 500);
        // Armour cuts each hit of 500 to a single point, and hit points start at the base value in
        // spite of level 100. The two hits share one spawned armour effect.
        Assert.Equal(beetle.baseHp - 2, beetle.hp);
        Assert.Single(Pools.Effects.For(Battle.poolManager.effectArmoredDefault).Spawned);
    }

    [Fact]
    public void A_challenge_changes_only_the_enemies_of_its_own_battle()
    {
        var map = Assert.IsType<LimitedModeInfo>(Battle.currentGamePlayInfo, exactMatch: false).myMapInfo;
        Assert.NotNull(map);
        map.increaseResistanceCold = map.increasePoisonResistance = map.armoredMonster = true;
        var monster = Place("Monster01");
        Assert.Equal(
            (100, 100, true, 8),
            (monster.currentColdResistance, monster.currentPoisonResistance, monster.hasArmor, monster.hp)
        );
        monster.DestroyEnemy();

        map.increaseResistanceCold = map.increasePoisonResistance = map.armoredMonster = false;
        // Only the same instance can prove that the challenge's settings are cleared; a new one
        // would have none to lose.
        Assert.Same(monster, Place("Monster01"));
        Assert.Equal((0, 0, false), (monster.currentColdResistance, monster.currentPoisonResistance, monster.hasArmor));
    }

    [Fact]
    public void What_a_map_gave_an_enemy_is_gone_in_its_next_life()
    {
        var monster = Place("Monster01");
        // Taken before the changes below, as this is what the next life must bring back.
        var designed = (monster.itemDropRate, monster.listItemCanDrop, monster.numItemCanDrop);
        monster.SetFollowPosition(Mount);
        (monster.IsInvisible, monster.itemDropRate, monster.listItemCanDrop, monster.numItemCanDrop) = (
            true,
            9,
            [],
            new(7, 8)
        );
        monster.DestroyEnemy();

        Assert.Same(monster, Place("Monster01", new(1, 1)));
        // Were the monster still following the mount, it would have left (1, 1) by now.
        RunSeconds(0.1f);
        Assert.Equal((new Vector2(1, 1), false), (monster.Position, monster.IsInvisible));
        Assert.Equal(designed, (monster.itemDropRate, monster.listItemCanDrop, monster.numItemCanDrop));
    }

    [Fact]
    public void A_kind_copied_from_an_enemy_has_the_enemys_own_settings()
    {
        var monster = Place("Monster01");
        (monster.itemDropRate, monster.baseLevel) = (9, 7);
        var (kind, body) = (new EnemyData(), new CharacterData());
        kind.CopyFrom(monster);
        body.CopyFrom(monster);

        Assert.Equal((9, 7, monster.myNameTerm), (kind.itemDropRate, kind.baseLevel, kind.myNameTerm));
        Assert.Equal((monster.element, monster.bodyCharInfo), (body.element, body.bodyCharInfo));
    }

    [Theory]
    [InlineData(BulletStyle.normal, false, true, true)]
    [InlineData(BulletStyle.normal, true, false, true)]
    [InlineData(BulletStyle.skill, false, false, true)]
    [InlineData(BulletStyle.electrified, false, false, false)]
    public void A_shots_style_decides_whether_it_is_spent_and_whether_it_kills(
        BulletStyle style,
        bool pierces,
        bool isSpent,
        bool kills
    )
    {
        var monster = Place("Monster01");
        var (spent, killCalls) = (false, 0);
        var shot = Shot(Lethal);
        (shot.style, shot.canPenetrated) = (style, pierces);
        (shot.callbackSelfDestruction, shot.callbackKillEnemy) = (() => spent = true, _ => killCalls++);

        monster.SetUpHit(shot, monster.Position);
        // The second hit must not report the kill again, so killCalls stays at 1. Electrified
        // shots report it too, though the monster stays alive.
        monster.SetUpHit(shot, monster.Position);

        Assert.Equal((isSpent, kills, 1), (spent, !monster.IsAlive, killCalls));
    }

    [Fact]
    public void A_health_bar_follows_poison_and_healing_too()
    {
        var monster = Place("Monster01");
        Hit(monster, 100);
        var wounded = monster.hp;
        Assert.Equal(
            (true, wounded),
            (monster.healthBarController?.Node.IsActive, monster.healthBarController?.Health)
        );

        monster.SetUpPoison(Shot(0), 0.5f, 50);
        RunUntil(() => monster.hp < wounded);
        Assert.Equal(monster.hp, monster.healthBarController?.Health);
        // Negative damage heals.
        monster.TakeDamage(null, -80);
        Assert.Equal(monster.hp, monster.healthBarController?.Health);
    }

    [Fact]
    public void A_monster_that_leaves_without_hit_points_counts_as_killed()
    {
        var shot = Shot(Lethal);
        shot.style = BulletStyle.electrified;
        var (prey, survivor) = (Place("Monster01"), Place("Monster01"));
        // An electrified shot takes the hit points without finishing the monster, which is how it
        // can still leave by Escape.
        prey.SetUpHit(shot, prey.Position);

        prey.Escape();
        survivor.Escape();

        Assert.Empty(Enemies);
        Assert.Equal((1, 1), (Tally.numEnemiesKilled, Tally.numEnemiesAlived));
    }

    [Fact]
    public void A_monster_out_of_view_takes_no_hits()
    {
        var monster = Take<IMonsterController>("Monster01", new(0, 9));
        monster.Install(0, BaseLevel, 0);
        monster.Run();
        RunFrames(2);
        // At height 9 the monster is running but outside the view, so even a lethal shot costs it
        // nothing.
        Hit(monster, Lethal);
        Assert.Equal(monster.maxHp, monster.hp);
    }

    [Fact]
    public void Slows_burns_and_poisons_stack_and_end_one_by_one()
    {
        var monster = Place("Monster17");
        foreach (var seconds in (float[])[1, 2, 2, 2])
            monster.SetUpSlow(seconds, 50);
        monster.SetUpBurned(1, 15);
        monster.SetUpBurned(2, 10);
        monster.SetUpPoison(Shot(0), 1, 5);
        monster.SetUpPoison(Shot(0), 2, 5);
        // Each slow of 50 halves the speed that is left: four would make 93.75, but the total
        // stops at 90. The burns add up to 25 and stop at 20, and the poisons add up to 10.
        Assert.Equal((90, 20, 10), Totals());

        // Armour pierce has no random spread.
        monster.hasArmor = true;
        monster.SetUpHit(Shot(0, shot => shot.armorPierceDamage = 100), default);
        // The burn bonus of 20 percent turns 100 into 120.
        Assert.Equal(monster.maxHp - 120, monster.hp);

        RunSeconds(1.5f);
        // The effects of one second have ended. Three slows remain, 100 × (1 - 0.5³) = 87.5, along
        // with the burn of 10 and one poison of 5.
        Assert.Equal((87.5f, 10, 5), Totals());
        RunSeconds(1);
        Assert.Equal((0, 0, 0), Totals());
        // The poisons come to 5 × 1 + 5 × 2 = 15, and at ten hit points for each of these that is
        // about 150.
        Assert.Equal(monster.maxHp - 120 - 150, monster.hp, 15f);
        Assert.Equal(Color.White, monster.currentColor);

        (float, float, float) Totals() =>
            (monster.totalPercentSlowSpeed, monster.totalPercentDamageBonusByBurned, monster.totalDamagedByPoison);
    }

    [Theory]
    [InlineData(0, 40)]
    [InlineData(50, 20)]
    [InlineData(100, 0)]
    public void Cold_resistance_weakens_a_slow(float resistance, float slow)
    {
        var monster = Place("Monster01");
        monster.resistanceDetail.coldResistance = resistance;
        monster.SetUpHit(
            Shot(1, shot => (shot.slowChance, shot.timeSlow, shot.percentSpeedSlow) = (100, 1, 40)),
            default
        );
        // The resistance is a percentage taken off the slow: at 50, a slow of 40 becomes 20. The
        // chance of 100 leaves nothing to luck.
        Assert.Equal(slow, monster.totalPercentSlowSpeed);
    }

    [Fact]
    public void A_shot_can_freeze_a_monster_and_another_paralyse_it()
    {
        var (frozen, paralysed) = (Place("Monster01"), Place("Monster01"));
        frozen.SetUpHit(
            Shot(1, shot => (shot.freezingChance, shot.slowChance, shot.timeFreezing) = (100, 100, 1)),
            default
        );
        paralysed.SetUpHit(Shot(1, shot => shot.canParalyzed = true), default);
        Assert.Equal(
            (true, false, false, true),
            (frozen.isFreeze, frozen.isParalyzed, paralysed.isFreeze, paralysed.isParalyzed)
        );
    }

    [Fact]
    public void An_immune_monster_shrugs_off_poison_and_shows_it()
    {
        var monster = Place("Monster01");
        monster.resistanceDetail.poisonResistance = 100;
        var venom = Shot(1, values => (values.poisonChance, values.timePoison) = (100, 2));

        monster.SetStatusEffectPoison(venom);

        Assert.False(monster.isPoisoned);
        // The aura is searched for under the scene's root, so it counts wherever it hangs.
        Assert.Single(Scenes.Root.GetAllInChildren<EffectAuraController>(), aura => aura.isSpawned);
    }

    [Fact]
    public void A_listener_that_fails_at_a_kill_does_not_keep_the_monster_in_the_battle()
    {
        var monster = Place("Monster01");
        Battle.callbackManager.callbackEnemyDie += () => throw new InvalidOperationException();
        Kill(monster);

        Assert.Empty(Enemies);
        // The exception must end up among the defects and not break off the removal. Taking it
        // here also shows that it was the only one.
        Assert.IsType<InvalidOperationException>(Assert.Single(TakeDefects()).Exception);
    }

    [Fact]
    public void A_cloud_poisons_until_some_time_after_it_is_left()
    {
        var (monster, cloud) = (Place("Monster17"), Explosions.Gas().Build());
        monster.SetUpPoison(cloud, 0.5f, 1);
        monster.SetUpPoison(cloud, 0.5f, 1);
        RunSeconds(1);
        monster.SetUpOutOfPoisonGas(cloud);
        RunSeconds(0.4f);
        // The same cloud poisons once however often it reports, so the total is 1 and not 2. Its
        // half second starts only on leaving: at 0.4 the poison still holds, at 0.6 it is gone.
        Assert.Equal(1, monster.totalDamagedByPoison);
        RunSeconds(0.2f);
        Assert.False(monster.isPoisoned);
    }

    [Fact]
    public void The_hit_squash_leaves_a_frozen_monster_frozen()
    {
        SelectAnAuthoredMap();
        var monster = Place("Monster01");
        monster.SetUpFreeze(1);

        Hit(monster);
        Assert.Equal(1.5f, monster.Node.Scale.X);
        RunSeconds(0.3f);

        // The squash is over after 0.3 seconds but the freeze of one second is not, so the
        // animator must still stand at 0.
        Assert.Equal((1, 0), (monster.Node.Scale.X, monster.myAnimator?.Speed));
    }

    [Fact]
    public void Steady_hits_let_a_monster_keep_up_with_its_formation()
    {
        SelectAnAuthoredMap();
        var (monster, guide) = (Place("Monster01"), Scenes.Root.AddChild("Guide"));
        guide.Position = monster.Position;
        monster.SetFollowPositionSFM(guide);
        // Enough hit points to outlast the ten hits of the loop.
        monster.maxHp = monster.hp = 1000;

        for (var frame = 0; frame < 60; frame++)
        {
            guide.Move(new(0, -0.05f));
            if (frame % 6 == 0)
                Hit(monster);
            RunFrames();
        }

        // The guide has sunk by 60 × 0.05 = 3 units, so a monster held up by its hits would be far
        // outside the tolerance.
        Assert.Equal(guide.Position.Y, monster.Position.Y, 0.6f);
    }

    [Theory]
    [InlineData(1, 4)]
    [InlineData(2, 3)]
    [InlineData(4, 2)]
    [InlineData(6, 1)]
    public void A_closer_kill_scores_more(float distance, int multiplier)
    {
        var monster = Place("Monster01", Mount.Position + new Vector2(0, distance));
        var (before, worth) = (Tally.score, monster.score);
        Kill(monster);
        Assert.Equal((multiplier * worth, 1), (Tally.score - before, Tally.KillsOfMonster(1)));
        // Kills at distances 1 and 2, with multipliers 4 and 3, also count as melee.
        Assert.Equal(multiplier >= 3 ? 1 : 0, Tally.numMonstersKilledUsingMelee);
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(2.5f, 9)]
    public void A_drop_rate_beyond_certainty_becomes_more_items(float rate, int items)
    {
        var monster = Place("Monster01");
        (monster.itemDropRate, monster.numItemCanDrop) = (rate, new(3, 3));
        monster.DropItemWhenDie(1);
        // A rate of 2.5 gives three drops here, and the range (3, 3) fixes three items for each: 3
        // × 3 = 9.
        Assert.Equal(items, Pools.Items.SpawnedCount);
    }

    [Fact]
    public void A_crowd_is_reported_once_at_six_and_its_end_at_four()
    {
        List<int> reports = [];
        Battle.callbackManager.callbackWhenHaveManyEnemiesInScreen += () => reports.Add(Enemies.Count);
        Battle.callbackManager.callbackWhenHaveNotMuchEnemiesInScreen += () => reports.Add(Enemies.Count);
        Battle.enemyContainer.RegisterActionCheckQuantityEnemiesInScreen();

        // ToList places all seven before the first is destroyed; a lazy sequence would place and
        // destroy them one at a time and never form a crowd.
        Enumerable.Range(0, 7).Select(_ => Place("Monster01")).ToList().ForEach(monster => monster.DestroyEnemy());

        // The seventh arrival and the fall to five report nothing, as the two limits lie apart.
        Assert.Equal([6, 4], reports);
    }
}
