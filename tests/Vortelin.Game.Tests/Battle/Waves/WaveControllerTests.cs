/*
 * Checks how waves are timed, built and ended. Most tests assemble a wave from the timed members
 * of WaveTest, install it, run it and then step the clock; Released shows which members ran and at
 * what attack level. Others call the pattern picker directly, or spawn a wave leader and
 * catalogued meteor waves from their pools to see that these are handed back.
 */
namespace Vortelin.Tests;

public sealed class WaveControllerTests : WaveTest
{
    [Fact]
    public void An_awaited_member_stops_the_clock_until_it_ends()
    {
        StartEmptyBattle();
        var wave = Node.Create("Wave").Attach(new WaveController());
        // The second member's 0.5 seconds count only after the first has ended at 2, so it is due
        // at about 2.5. At 2.3 just the first has run, and by 3.3 the second has come and gone.
        // Were the clock not held, the second would already show at 0.5.
        AddMember(wave, "first", lasts: 2).waitUntilThisWaveFinish = true;
        var second = AddMember(wave, "second", lasts: 0.1f);
        (second.time, second.overideLevel) = (0.5f, 7);
        var ends = 0;

        wave.Install(1, 40, 0);
        wave.Run();
        wave.OnFinished = _ => ends++;
        RunSeconds(2.3f);
        Assert.Equal([("first", 40)], Released);

        RunSeconds(1);
        Assert.Equal([("first", 40), ("second", 7)], Released);
        Assert.Equal(1, ends);
    }

    [Fact]
    public void A_wave_is_ready_as_soon_at_30_frames_a_second()
    {
        StartEmptyBattle();
        var wave = Node.Create("Wave").Attach(new WaveController());
        for (var i = 0; i < 10; i++)
            AddMember(wave, $"member {i}", lasts: 1);
        // The tolerance tells time from frames: if each of the ten members cost one frame,
        // installing would take 0.17 seconds at 60 frames and 0.33 at 30, which is too far apart
        // to pass.
        Assert.Equal(SecondsAt(60), SecondsAt(30), 0.05);

        double SecondsAt(int framesPerSecond)
        {
            var start = Time.Now;
            var installing = wave.InstallMe(1, 1, 0);
            while (installing.IsRunning)
                GameLoop.Step(1f / framesPerSecond);
            return Time.Now - start;
        }
    }

    [Fact]
    public void A_retreat_spares_the_members_still_to_come()
    {
        StartEmptyBattle();
        // The retreat comes at 1 second, before the late member is due at 2. As the early one
        // would last 99 seconds, the wave can only go inactive within the 4 allowed if the retreat
        // ends that member, while the late one must still run for the count to reach 2.
        var wave = Node.Create("Wave").Attach(new WaveController { retreatTime = 1 });
        AddMember(wave, "early", lasts: 99);
        AddMember(wave, "late", lasts: 0.5f).time = 2;

        wave.Install(1, 1, 0);
        wave.Run();
        RunUntil(() => !wave.Node.ActiveSelf, 4);

        Assert.Equal(2, Released.Count);
    }

    /// <summary>
    /// Weight is the price of one pick. At 11 it exceeds the budget of 10; at 10 it fits once; at 4
    /// it fits twice, as a third would make 12. With a weight of 1 the copies cap decides: 3 allows
    /// three picks, and 0 still allows one.
    /// </summary>
    [Theory]
    [InlineData(11, 5, 10, 0)]
    [InlineData(10, 5, 10, 1)]
    [InlineData(4, 5, 10, 2)]
    [InlineData(1, 3, 10, 3)]
    [InlineData(1, 0, 10, 1)]
    public void The_builder_keeps_to_the_budget_and_to_each_patterns_cap(
        float weight,
        int copies,
        float budget,
        int picks
    )
    {
        var pattern = new WavePatternInfo { wavePattern = Pattern("only", weight: weight, copies: copies) };
        Assert.Equal(picks, UtilityForWaveManager.PickWithinBudget([pattern], budget).Count);
    }

    [Fact]
    public void A_leader_with_nothing_to_summon_still_reports()
    {
        StartEmptyBattle();
        var reports = new List<string>();
        var leader = Pools.WavesLeader.Spawn(Sequencer.waveLeaderPrefab);

        leader.InstallForInstanceWaveMonster(1, 1, 0, 1, [], () => reports.Add("end"), () => reports.Add("early"));
        leader.SetUpCreateWave();

        // Both callbacks fire within SetUpCreateWave, with no frame stepped, and the early report
        // has to precede the end.
        Assert.Equal(["early", "end"], reports);
        Assert.False(Pool.IsSpawned(leader));
        Assert.Equal(LogLevel.Error, Assert.Single(TakeDefects()).Level);
    }

    [Fact]
    public void A_finished_meteor_wave_no_longer_hears_the_clear_all()
    {
        StartEmptyBattle();
        var first = RunMeteors("Bars");
        RunUntil(() => !Pool.IsSpawned(first), 15);
        // The delegate is null when nobody listens, hence the fallback to an empty list. Listeners
        // are compared by reference, so those of other objects don't matter.
        Assert.DoesNotContain(
            Battle.callbackManager.callbackClearAllObject?.GetInvocationList() ?? [],
            listener => ReferenceEquals(listener.Target, first)
        );

        var second = RunMeteors("Sweep");
        RunSeconds(0.5f);
        Battle.callbackManager.callbackClearAllObject?.Invoke();
        RunSeconds(2);
        Assert.False(Pool.IsSpawned(second));
        Assert.Empty(Battle.enemyContainer.listEnemies);
    }

    private static WaveController RunMeteors(string name)
    {
        var template = Assert.IsType<Template<WaveController>>(Catalog.All["Waves/Meteors/" + name]);
        var wave = Pools.Waves.Spawn(template);
        var installing = wave.InstallMe(1, 50, 0);
        RunUntil(() => !installing.IsRunning);
        wave.Run();
        return wave;
    }
}
