/*
 * Tests what bosses inherit from IBossController, such as dying, kill credit, poison, slowing,
 * raid score and groups of underlings, on bare subclasses that add nothing. Summon brings a boss
 * into the running battle; a test then hurts or moves it, lets time pass and reads the tally, the
 * enemy list or the boss itself. Raid tests must set the game mode before they summon, so that the
 * boss is set up under it.
 */
namespace Vortelin.Tests;

public sealed class BossBaseTests : MonsterTest
{
    /// <summary>
    /// Every Summon of a test passes this same template, which is how a second life can get the
    /// first one's object from the pool. Its 900 hit points are what that life must start with.
    /// </summary>
    private readonly Template<PlainBoss> boss = new(
        "Boss",
        node =>
            node.Attach(
                new PlainBoss { hp = 900, myAnimator = node.Attach(new Animator()).Add(new Clip("Idle", 1).Loop()) }
            )
    );

    private readonly Template<Minion> minion = new("Minion", node => node.Attach(new Minion { hp = 10 }));

    [Fact]
    public void A_boss_takes_the_lesser_enemies_with_it_and_is_whole_in_its_next_life()
    {
        var first = Summon();
        Place("Monster01");
        Place("Meteor");
        first.SpawnUnderlingMonster(minion, Vector2.Zero);
        // Takes 400 of 900 hit points, which is enough for the second phase. The next life must
        // therefore really reset the phase to 1.
        Hit(first, 400);
        Assert.Equal(2, first.phase);

        Hit(first, Lethal);
        RunSeconds(0.5f);
        // A second call while the boss is already dying must not count it twice. Of the three
        // lesser enemies that fall with it, just one enters the monster tally.
        first.SetUpDie();
        Assert.Equal(WaveManager.SubState.BossIsDying, Battle.waveManager.subState);
        RunUntil(() => Enemies.Count == 0);
        Assert.Equal((1, 1), (Tally.numBossesKilled, Tally.numMonstersKilled));

        Assert.Same(first, Summon());
        Assert.True(first is { hp: 900, phase: 1, myAnimator.Enabled: true });
    }

    [Fact]
    public void A_boss_beaten_without_power_ups_stays_so_though_its_fall_drops_some()
    {
        var prey = Summon();
        Hit(prey, Lethal);
        // The counters rise half a second after the deadly hit, while the boss is still falling.
        // Both records must stand nevertheless, as they depend on the counters at the time of the
        // kill.
        RunSeconds(0.5f);
        (Tally.teamPowerUpCollectedCount, Tally.specialSkillUsedCount) = (1, 1);
        RunUntil(() => Enemies.Count == 0);

        Assert.Equal((1, 1), (Tally.maxStageWithoutAnyPowerUp, Tally.maxStageWithoutSpecialSkill));
    }

    [Fact]
    public void Whoever_poisons_a_boss_to_death_is_credited_once()
    {
        var prey = Summon();
        var shot = Shot(1);
        shot.style = IBulletInfo.BulletStyle.skill;
        prey.SetUpPoison(shot, timePoison: 5, damagePoison: 500);
        // The shot changes its style after the poisoning, so the credit must come from the style
        // it had when the poison was set, not from the shot as it is at the death.
        shot.style = IBulletInfo.BulletStyle.normal;

        RunUntil(() => !prey.IsAlive);
        Assert.Equal(1, Tally.numBossKilledUsingSpecialSkill);
        // A skill that hits the dead boss must not earn a second credit.
        prey.TakeDamage(new IBulletInfo { style = IBulletInfo.BulletStyle.skill }, 1);
        Assert.Equal(1, Tally.numBossKilledUsingSpecialSkill);
    }

    [Fact]
    public void A_boss_that_poison_ends_out_of_view_comes_back_so_that_its_loot_can_be_collected()
    {
        var prey = Summon();
        prey.Node.TweenY(-8, 0.5f);
        // Waits until the boss is well below the view before poisoning it, so that it dies out
        // there and has to come back.
        RunUntil(() => prey.Position.Y < -7);
        prey.SetUpPoison(Shot(1), timePoison: 5, damagePoison: Lethal);

        RunUntil(() => !prey.IsAlive);
        RunSeconds(1);
        Assert.True(Constant.IsInsideViewPort(prey.Position));
    }

    [Fact]
    public void A_boss_keeps_its_body_in_sight()
    {
        var wanderer = Summon();
        wanderer.StartRoutine(wanderer.DoActionMoveWithDuration(new(9, 9), 0.5f));
        RunSeconds(1);

        // Half the body is taken off the right and top edges, because the whole body must stay
        // visible and not only its centre. The lower bound of 1 shows that the boss did move
        // towards its far target.
        var (view, body) = (Camera.Main.View, wanderer.bodyCharInfo.bodySize / 2);
        Assert.InRange(wanderer.Position.X, 1, view.Right - body.X + 0.01f);
        Assert.InRange(wanderer.Position.Y, 1, view.Top - body.Y);
    }

    [Fact]
    public void A_raid_boss_turns_damage_into_score_and_refills()
    {
        GameSetting.gamePlayMode = GameSetting.GamePlayMode.BossRaid;
        var raider = Summon();
        var (point, firstBar) = (GameInformation.instance.bossRaidInfo.DamagePerScore, raider.maxHp);

        // 2.5 points' worth of damage scores 2 and keeps the half; the next half completes the
        // third point.
        raider.TakeDamage(null, 2.5f * point);
        Assert.Equal(2, Tally.BossRaidScore);
        raider.TakeDamage(null, 0.5f * point);
        Assert.Equal(3, Tally.BossRaidScore);

        // Damage equal to all remaining hit points doesn't end a raid boss: it gets a full and
        // larger bar.
        raider.TakeDamage(null, raider.hp);
        Assert.True(raider.hp == raider.maxHp && raider.maxHp > firstBar);

        var posted = (Tally.BossRaidScore, Tally.BossRaidMultiplier);
        // Once the score is final, even emptying another bar changes neither score nor multiplier.
        Tally.IsScoreFinal = true;
        raider.TakeDamage(null, raider.hp);
        Assert.Equal(posted, (Tally.BossRaidScore, Tally.BossRaidMultiplier));
    }

    [Fact]
    public void A_raid_boss_follows_the_wave_level()
    {
        GameSetting.gamePlayMode = GameSetting.GamePlayMode.BossRaid;
        var raider = Summon();
        // A level that no wave has, so the equality below can come only from the level-up.
        raider.atkLevel = -1;

        Battle.waveManager.WaveLevelUp();

        Assert.Equal(Battle.waveManager.waveAttackLevel, raider.atkLevel);
    }

    [Fact]
    public void A_slow_stretches_moves_and_waits()
    {
        var slowed = Summon();
        slowed.SetUpSlow(10, 50);
        var routines = new[]
        {
            slowed.StartRoutine(slowed.WaitForSeconds(1)),
            slowed.StartRoutine(slowed.DoActionMoveWithDuration(new(1, 1), 1)),
        };

        // Slowed by 50 percent, one second of waiting or moving takes two: both routines still run
        // at 1.9 seconds and are over at 2.1.
        RunSeconds(1.9f);
        Assert.All(routines, routine => Assert.True(routine.IsRunning));
        RunSeconds(0.2f);
        Assert.All(routines, routine => Assert.False(routine.IsRunning));
        Assert.Equal(Vector2.One, slowed.Position);
    }

    [Fact]
    public void A_groups_death_reaches_every_child_and_counts_as_no_kill()
    {
        var master = Summon();
        var group = master.SpawnUnderlingMonster(minion, Vector2.Zero);
        for (var i = 0; i < 3; i++)
            master.SpawnUnderlingMonster(minion, Vector2.Zero, group);

        // The list holds the master, the group and then its children, so index 2 is the first
        // child.
        Assert.Same(Enemies[2], group.GetChildBossUnderlingByIndex(0));
        group.GetChildBossUnderlingByIndex(0)?.Do(nameof(IEnemyController.DestroyEnemy));
        RunFrames(2);
        Assert.Equal(2, group.ListUnderlingEnemy.Count);

        // One child is already gone; the group's death must take the other two along and leave
        // only the master.
        Kill(group);

        Assert.Equal([master], Enemies);
        Assert.Equal(0, Tally.numEnemiesKilled);
    }

    [Fact]
    public void A_particle_gun_scales_from_its_designed_values_every_time()
    {
        var (gun, emitter) = (new ParticleGunOfBoss(), new ParticleEmitter { StartSpeed = 10, StartLifetime = 3 });
        gun.SaveSpeedForParticle(emitter);
        // The second pass would show a factor applied to already scaled values: speed would be 8.1
        // instead of 10 * 0.9 = 9. Lifetime is divided by the same 0.9, so the reach stays 9 *
        // 3.33 = 30.
        for (var i = 0; i < 2; i++)
        {
            gun.Install(1.2f);
            gun.ChangeSpeedForAllSavedParticle(1.2f);
        }
        Assert.Equal(9, emitter.StartSpeed.Max, 1e-4f);
        Assert.Equal(3 / 0.9f, emitter.StartLifetime.Max, 1e-4f);
    }

    /// <summary>
    /// Takes a boss from the pool, new or used, and puts it through Install, Run and Ready in that
    /// order.
    /// </summary>
    private PlainBoss Summon()
    {
        var summoned = Pools.Bosses.Spawn(boss);
        summoned.Install(0, BaseLevel, 0);
        summoned.Run();
        summoned.Ready();
        RunFrames(2);
        return summoned;
    }

    private sealed class PlainBoss : IBossController;

    private sealed class Minion : IBossUnderlingController;

    private sealed class ParticleGunOfBoss : IGunOfBossController;
}
