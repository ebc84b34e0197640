/*
 * Watches particular bosses in a battle without waves and checks their rounds of fire, their
 * reuse, the raid level-ups and the bees, lasers, bunnies and balls they send out. Summon gives
 * each test its boss along with a mount that is immortal and holds its fire, so the boss stays
 * unharmed unless the test steps in. Tests either wait with RunUntil for a state that the boss
 * reaches by itself, or stop its routines and drive one of its helpers by hand.
 */
namespace Vortelin.Tests;

public sealed class FirstBossTests : BossTest
{
    /// <summary>
    /// The numbers are waves per gun, in the order of the boss's gun list: the first row has five
    /// guns, of which three fire 9 waves and two fire 6.
    /// </summary>
    [Theory]
    [InlineData("MiniBoss03", new[] { 9, 9, 9, 6, 6 })]
    [InlineData("MiniBoss05", new[] { 3, 3, 3 })]
    public void A_mini_boss_fires_each_gun_so_often_in_a_round_and_takes_its_bullets_with_it(
        string name,
        int[] expected
    )
    {
        var boss = Summon<MiniBossController>(name);
        var shots = new int[expected.Length];
        // Each handler captures its own index, so a gun adds only to its own count.
        foreach (var (i, gun) in boss._listGuns.Index())
            gun.callbackStartWaveShot += () => shots[i]++;

        // The last gun marks the end of the round. By then the others must have reached their
        // numbers exactly, neither more nor less.
        RunUntil(() => shots[^1] == expected[^1], timeLimit: 60);
        Assert.Equal(expected, shots);

        boss.SetUpDie();
        // No frame runs in between, so the bullets must be gone by the time SetUpDie returns.
        Assert.Equal(0, Pools.BulletsOfEnemy.SpawnedCount);
    }

    [Fact]
    public void A_reused_mini_boss_does_not_multiply_its_animator_speed_again()
    {
        var boss = Summon<MiniBossController>("MiniBoss03");
        boss.InstallAgain(atkLevel: 200);
        boss.SetUpDie();
        // Only after the boss is back in the pool can the next Summon reuse it and show whether
        // its speed was reset.
        RunUntil(() => !Pool.IsSpawned(boss));

        Assert.Equal(1, BossArena.Summon("MiniBoss03").animatorSpeed);
    }

    [Theory]
    [InlineData("Raid03")]
    [InlineData("Raid05")]
    [InlineData("Raid11")]
    [InlineData("Raid12")]
    [InlineData("Raid14")]
    [InlineData("Raid15")]
    [InlineData("Raid35")]
    public void A_raid_boss_raises_the_level_three_times_in_a_break_and_then_fights_on(string name)
    {
        var boss = Summon<ArmedBossController>(name);
        var (start, hasFinished) = (Battle.waveManager.indexWave, false);
        // The routines that bring the waves were stopped, so the test itself has to declare that
        // this is a boss wave.
        Battle.waveManager.currentState = WaveManager.State.CreateWaveBoss;
        Battle.callbackManager.callbackFinishBoss += () => hasFinished = true;
        RunUntil(() => Battle.waveManager.indexWave == start + 3, timeLimit: 150);
        Assert.False(hasFinished);

        var hasFired = false;
        // Listens only after the third raise, so that earlier shots don't count. The boss must
        // fire again within 12 seconds, and without a fourth raise.
        boss._listGuns.ForEach(gun => gun.callbackStartWaveShot += () => hasFired = true);
        RunUntil(() => hasFired, timeLimit: 12);
        Assert.Equal(start + 3, Battle.waveManager.indexWave);
    }

    [Fact]
    public void The_bee_boss_keeps_hives_and_the_charge_for_its_last_third_and_leaves_no_bee_waiting()
    {
        var boss = Summon<Boss01_Controller>("Boss01");
        var animator = boss.viewObject.animator;
        for (var round = 0; round < 3; round++)
        {
            RunUntil(() => IsInEarlyClip() && animator.CurrentState == "ShootContinuousHold");
            RunUntil(() => IsInEarlyClip() && boss.listMiniStings.Count > 0);
            // Every slot must fill again within 8 seconds in each of the three rounds, which a bee
            // left waiting would prevent.
            RunUntil(() => boss.listMiniBees.Count == Boss01Hexagon_Controller.Slots, timeLimit: 8);
        }

        // Always returns true, so that it can stand in front of a condition and fail the test as
        // soon as a late clip is seen. The boss is unharmed, so none may come.
        bool IsInEarlyClip()
        {
            Assert.True(animator.CurrentState is not ("SummonBeehive" or "ShootAll"));
            return true;
        }
    }

    [Fact]
    public void A_laser_destroyed_during_its_warning_does_not_stop_the_boss_and_the_next_is_announced()
    {
        var boss = Summon<Boss07_Controller>("Boss07");
        // Catches a single laser partway through its warning, by the alpha of its line.
        RunUntil(
            () =>
                boss.myAnimator?.CurrentState == "Aiming"
                && boss.listLaser is [{ viewObject.lineRenderer.Alpha: > 0.1f and < 0.5f }],
            timeLimit: 200
        );

        boss.listLaser[0].SelfDestruction();

        RunUntil(() => boss.listLaser.Count > 0, timeLimit: 60);
        // Looked at as soon as it appears, the next laser must be close to full alpha, not carry
        // on from where the destroyed one stopped.
        Assert.InRange(boss.listLaser[0].viewObject.lineRenderer.Alpha, 0.95f, 1);
    }

    [Fact]
    public void A_beam_hurts_the_mount_where_that_is_but_its_warning_does_not()
    {
        var boss = Summon<Boss07_Controller>("Boss07");
        // Silences the boss, so that only the laser spawned here acts.
        boss.StopAllRoutines();
        var laser = Pools.Bosses.Spawn(boss.prefabLaserController, Vector2.Zero);
        laser.Install(boss);
        laser.viewObject.StartChangeLaserScale(2);
        var (beam, flicker) = (laser.viewObject.lineRendererLaser, laser.StartAnimateLaser());
        RunSeconds(0.2f);
        Assert.Equal(0.8f, beam.StartWidth);
        Assert.InRange(beam.Alpha, 0.6f, 0.9f);
        flicker.Stop();

        (Mount.Position, Mount.immortal) = (new(1, -2), false);
        var (health, isCast) = (Mount.hp, false);

        laser.StartWarnAndShootLaser(new(0, 3), Mount.Position, () => isCast = true);
        // The callback comes when the warning is over. Health must be unchanged up to then and may
        // drop only afterwards.
        RunUntil(() => isCast);
        Assert.Equal(health, Mount.hp);
        RunUntil(() => Mount.hp < health);
        Assert.Contains(Scenes.FindAll<EffectController>(), spark => spark.Position == Mount.Position);
        RunUntil(() => !laser.IsFiring);
        // The whole shot costs exactly one hit point, however long the beam lasts.
        Assert.Equal(health - 1, Mount.hp);
    }

    [Fact]
    public void A_bunny_thrown_upwards_is_removed()
    {
        var boss = Summon<Boss07_Controller>("Boss07");
        RunUntil(() => boss.listMiniBunnyController.Count > 0, timeLimit: 200);
        boss.StopAllRoutines();
        var bunny = boss.listMiniBunnyController[0];
        RunSeconds(0.5f);

        // The boss's own routines are stopped, so this throw is the test's. It leads away from the
        // mount, and the bunny must still leave the list.
        bunny.StartShoot(Vector2.Up, speed: 8);

        RunUntil(() => !boss.listMiniBunnyController.Contains(bunny));
    }

    [Fact]
    public void A_ball_that_is_shot_down_while_it_flashes_fires_no_ring()
    {
        var boss = Summon<Boss07_Controller>("Boss07");
        // Taken before any ball flashes; a missing gun fails here and not later as a ring that
        // never comes.
        var ring = Assert
            .IsType<Boss07Gun_Controller>(Pools.Bosses.Node.GetInChildren<Boss07Gun_Controller>())
            .particles;
        RunUntil(
            () => boss.listBallSpawned.Exists(ball => ball.myAnimator?.CurrentState == "Flashing"),
            timeLimit: 200
        );

        // Goes through a copy, since a dying ball may leave the list during the loop.
        boss.listBallSpawned.ToList().ForEach(ball => ball.SetUpDie());
        RunSeconds(1);
        Assert.Equal(0, ring.Count);

        // A later ball, left alone, must fire its ring of 10. This proves that the zero above
        // wasn't due to a gun that never works.
        RunUntil(() => ring.Count > 0, timeLimit: 200);
        Assert.Equal(10, ring.Count);
    }
}
