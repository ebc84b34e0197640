namespace Vortelin.Tests;

/// <summary>Fights each boss with its real clips. A boss joins with its wave in <see cref="BossWaves"/>.</summary>
public sealed class EveryBossTests : BattleTest
{
    /// <summary>The seconds that a boss gets at each level of health to show what it has left to show.</summary>
    private const float Patience = 90;

    /// <summary>The shares of its hit points at which a boss is watched, so that the attacks of every phase can come.</summary>
    private static readonly float[] HealthLevels = [1, 0.6f, 0.3f, 0.1f];

    /// <summary>Clips that a boss doesn't play in a fight of this kind.</summary>
    private static readonly Dictionary<string, string[]> ClipsNotExpected = new()
    {
        ["Boss04"] = ["TriggerDie"],
        ["Boss08"] = ["TriggerCastChargeAttack"],
        ["MiniBoss11"] = ["Idle"],
        ["Raid11"] = ["Idle"],
    };

    public static TheoryData<string> Bosses => [.. BossArena.Names];

    [Theory]
    [MemberData(nameof(Bosses))]
    public void Shows_every_attack_dies_cleanly_and_does_it_again_from_the_pool(string name)
    {
        StartEmptyBattle(BossArena.PlanFor(name));
        Mount.StopShooting();
        Mount.BecomeImmortal();

        var (first, firstSpeed) = Fight(name);
        var (second, secondSpeed) = Fight(name);

        Assert.Same(first, second);
        Assert.Equal(firstSpeed, secondSpeed);
        Assert.True(Tally.numBossesKilled >= 2);
    }

    private static (IBossController Boss, float AnimatorSpeed) Fight(string name)
    {
        var boss = BossArena.Summon(name);
        var speed = boss.animatorSpeed;
        Assert.NotNull(GameInformation.instance.monsterInfos.FindByMonsterID(boss.typeEnemy)?.avatar);
        RunUntil(() => boss.canBeDamaged);
        WatchEveryClip(boss, ClipsNotExpected.GetValueOrDefault(name, []));

        boss.SetUpDie();
        RunUntil(() => !Pool.IsSpawned(boss) && Pools.Monsters.SpawnedCount + Pools.Bosses.SpawnedCount == 0);
        RunUntil(() => Pools.BulletsOfEnemy.SpawnedCount == 0, timeLimit: 10);
        Assert.Empty(Battle.enemyContainer.listEnemies);
        return (boss, speed);
    }

    private static void WatchEveryClip(IBossController boss, string[] notExpected)
    {
        var animator = Assert.IsType<Animator>(boss.myAnimator);
        var unseen = animator
            .Clips.Where(clip => !clip.IsLooping)
            .Select(clip => clip.Name)
            .Except([StoryBossController.ArriveState, .. notExpected])
            .ToHashSet();
        foreach (var health in HealthLevels)
        {
            if (boss.ratioCurrentHp > health)
                boss.TakeDamage(null, boss.hp - health * boss.maxHp);
            var (end, lastChange, last) = (Time.Now + Patience, Time.Now, (animator.CurrentState, boss.Position));
            while (Time.Now < end && unseen.Count > 0)
            {
                // Only a clip that was left has had all its events, and with them fired its attack.
                var playing = animator.CurrentState;
                RunFrames(1);
                if (animator.CurrentState != playing)
                    unseen.Remove(playing);
                if (last != (animator.CurrentState, boss.Position))
                    (last, lastChange) = ((animator.CurrentState, boss.Position), Time.Now);
                Assert.True(Time.Now - lastChange < Patience / 2, $"It is stuck in {animator.CurrentState}.");
            }
        }
        Assert.Empty(unseen);

        // The last clip may have started a volley.
        RunSeconds(1);
    }
}
