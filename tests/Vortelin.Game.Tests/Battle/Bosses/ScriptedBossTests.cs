/*
 * Exercises bosses driven by a BossBehaviorController, both in running fights and by handing
 * single actions and conditions to the controller. Summon puts the boss into a field that
 * Behavior, Perform and the assertions read, so it has to run before them. SummonIdle also stops
 * the boss's own script, which leaves the records passed to Perform as the ones that move it or
 * change its variables. The limb tests use Boss10 and pick its underlings by index.
 */
using static Vortelin.Game.BossActionListSO.Action;
using static Vortelin.Game.BossActionSequenceSO;
using static Vortelin.Game.BossBehaviorController;
using Record = Vortelin.Game.BossActionListSO.Action;

namespace Vortelin.Tests;

public sealed class ScriptedBossTests : MonsterTest
{
    private const int LeftFist = 0;
    private const int LeftMoon = 2;

    /// <summary>
    /// Keeps the field non-null until Summon replaces it, which happens before a test reads it.
    /// </summary>
    private IBossController boss = new ScriptedBossController { kind = default };

    /// <summary>
    /// Looked up again on each use, so it follows the boss field after a new summon; a missing
    /// controller or one of another type fails the test here.
    /// </summary>
    private BossBehaviorController Behavior => Assert.IsType<BossBehaviorController>(boss.bossBehaviorController);

    [Fact]
    public void No_hit_passes_two_segments_and_each_one_pays_and_clears_the_field()
    {
        Summon("Boss09");
        RunUntil(() => BulletsInFlight > 0);
        // Gives the segment change something to clear: afterwards the boss must be the sole enemy
        // left.
        Place("Monster01");
        var score = Tally.score;

        Hit(boss, Lethal);
        // A lethal hit stops one point below the 66 percent border, so a boss with 1000 hit points
        // would be left with 659. The second hit below stops at 329 in the same way.
        Assert.Equal(boss.maxHp * 0.66f - 1, boss.hp, 0.1f);
        // The change of segment isn't complete at the moment of the hit; within six frames the
        // boss must be untouchable and the field empty.
        RunFrames(6);
        Assert.False(boss.canBeDamaged);
        Assert.Equal((33, 0), (Behavior.CurrentHpSegment, BulletsInFlight));
        Assert.Equal([boss], Enemies);
        Assert.True(Tally.score - score >= 0.2f * boss.score);

        RunUntil(() => boss.canBeDamaged);
        Hit(boss, Lethal);
        Assert.Equal(boss.maxHp * 0.33f - 1, boss.hp, 0.1f);
    }

    [Fact]
    public void The_djinn_cannot_be_hurt_while_it_slips_behind_the_mount()
    {
        Summon("Boss09");
        // Each lethal hit is held at the next border, so two of them, each followed by a few
        // frames for the change, bring the boss into its last segment.
        for (var segment = 0; segment < 2; segment++)
        {
            RunUntil(() => boss.canBeDamaged);
            Hit(boss, Lethal);
            RunFrames(6);
        }
        RunUntil(() => boss.canBeDamaged);

        RunUntil(() => !boss.canBeDamaged, timeLimit: 60);
        // The boss narrows to almost nothing while it can't be hurt. It must be back at full width
        // once it can be hurt again, compared without sign because it may then be mirrored.
        RunUntil(() => boss.Node.Scale.X < 0.1f, timeLimit: 2);
        RunUntil(() => boss.canBeDamaged, timeLimit: 4);
        Assert.Equal(1, Math.Abs(boss.Node.Scale.X), 0.05f);
    }

    [Fact]
    public void A_limb_scales_only_the_hit_that_it_passes_on_and_that_hit_can_kill()
    {
        Summon("Boss10");
        var (fist, piercing) = (Behavior.underlings[LeftFist], Shot(1000));
        // The same shot hits twice on purpose. If the limb left its ratio on the shot, a ratio of
        // 0.5 would take 500 first and 250 next, and the second would fall out of the range.
        for (var hit = 1; hit <= 2; hit++)
        {
            var before = boss.hp;
            fist.SetUpHit(piercing, fist.Position);
            Assert.InRange(before - boss.hp, 350, 700);
        }
        Assert.Equal((1, fist.maxHp), (piercing.valueDetail.FinalDamageRatio, fist.hp));

        // Health borders stop a lethal hit even when it comes through a limb, so the fist is hit
        // again whenever the boss is vulnerable, until the field is empty.
        RunUntil(() =>
        {
            if (boss.canBeDamaged)
                Hit(fist, Lethal);
            return Enemies.Count == 0;
        });
    }

    [Fact]
    public void Poison_never_fells_a_fist_and_a_boss_with_limbs_counts_once()
    {
        Summon("Boss10");
        var fist = Behavior.underlings[LeftFist];
        // The dose would be lethal, yet the fist only gets marked as poisoned and keeps its full
        // health.
        fist.SetUpPoison(Explosions.Gas().Build(), Lethal, 1);
        RunSeconds(2);
        Assert.Equal((true, true, fist.maxHp), (fist.isPoisoned, fist.IsAlive, fist.hp));

        boss.SetUpDie();
        RunUntil(() => Enemies.Count == 0);
        // The limbs must not add to the boss count, and the enemies killed must match the total
        // the battle expects.
        Assert.Equal((1, Tally.totalNumberOfEnemies), (Tally.numBossesKilled, Tally.numEnemiesKilled));
    }

    [Fact]
    public void A_fallen_limb_leaves_its_boss_fighting_and_is_back_in_the_next_life()
    {
        Summon("Boss10");
        var moon = Behavior.underlings[LeftMoon];
        // Waits for the moon's own attack, so that it falls in the middle of an action.
        RunUntil(() => moon.myAnimator?.CurrentState == "Shot");
        var skill = Shot(Lethal);
        skill.style = IBulletInfo.BulletStyle.skill;
        moon.SetUpHit(skill, moon.Position);
        // A limb felled by a skill must not be credited as a boss killed by one.
        Assert.Equal((false, 0), (moon.IsAlive, Tally.numBossKilledUsingSpecialSkill));
        // Each pass waits for a roar to begin and to end. A script stuck on the fallen moon would
        // never get through two of them.
        for (var roars = 0; roars < 2; roars++)
        {
            RunUntil(() => boss.myAnimator?.CurrentState == "Roar");
            RunUntil(() => boss.myAnimator?.CurrentState != "Roar");
        }

        boss.SetUpDie();
        RunUntil(() => Enemies.Count == 0);
        Summon("Boss10");
        // The variable still holds the moon of the first life, so this also relies on the second
        // summon reusing the same objects.
        Assert.True(moon is { IsAlive: true, canBeDamaged: true, Node.IsActive: true });
    }

    [Fact]
    public void A_free_limb_runs_its_own_script_and_takes_it_up_again_after_a_segment()
    {
        Summon("Boss10");
        var moon = Behavior.underlings[LeftMoon];
        // The growing and shrinking of the moon is the sign that its own script runs. The lethal
        // hit ends a segment, and the second pass demands the same sign again.
        for (var segment = 0; segment < 2; segment++)
        {
            RunUntil(() => boss.canBeDamaged);
            RunUntil(() => moon.Node.Scale.X > 1.1f, timeLimit: 3);
            RunUntil(() => moon.Node.Scale.X < 1.01f, timeLimit: 3);
            Hit(boss, Lethal);
            RunUntil(() => !boss.canBeDamaged);
        }
    }

    [Fact]
    public void A_limb_that_is_set_going_by_itself_takes_over_the_health_bar()
    {
        StartEmptyBattle(BossArena.PlanFor("Boss10"));
        Mount.immortal = true;
        Summon("Boss10");
        RunUntil(() => boss.canBeDamaged);
        var moon = Behavior.underlings[LeftMoon];
        // A figure that tells the moon's health from the boss's, so the bar can show it only after
        // the moon has taken it over.
        moon.hp = moon.maxHp = 12_345;

        moon.Run();

        RunUntil(() => Battle.bossHealthBar.GetCurrentHp() == 12_345, timeLimit: 5);
    }

    [Fact]
    public void Summoned_minions_fire_on_an_event_and_leave_on_another_or_with_their_boss()
    {
        const int summon = 1,
            rain = 2,
            dismiss = 3;
        SummonIdle();
        // The order matters: the dismissing event leaves the boss alive for the second round,
        // whereas SetUpDie ends it and so has to come last.
        foreach (var leave in new System.Action[] { () => Behavior.TriggerEvent(dismiss), boss.SetUpDie })
        {
            Behavior.TriggerEvent(summon);
            // In the second round this also shows that clouds which left once come back at full
            // size.
            Assert.Equal([Vector2.One, Vector2.One], Enemies.Except([boss]).Select(cloud => cloud.Node.Scale));
            Behavior.TriggerEvent(rain);
            RunUntil(() => BulletsInFlight >= 4, timeLimit: 2);

            leave();
            Assert.Equal([boss], Enemies);
            // The one object still spawned is the boss itself; minions and their bullets are gone
            // at once, without a frame in between.
            Assert.Equal((1, 0), (Pools.Bosses.SpawnedCount, BulletsInFlight));
        }
    }

    /// <summary>
    /// The variable starts at 7, so the modes give 3, 7 + 3 = 10, 7 - 3 = 4 and 7 * 3 = 21. Integer
    /// division cuts 7 / -2 towards zero, which gives -3 and not -4.
    /// </summary>
    [Theory]
    [InlineData(SetVariableMode.Set, 3, 3)]
    [InlineData(SetVariableMode.Add, 3, 10)]
    [InlineData(SetVariableMode.Subtract, 3, 4)]
    [InlineData(SetVariableMode.Multiply, 3, 21)]
    [InlineData(SetVariableMode.Divide, -2, -3)]
    public void A_record_changes_its_variables_until_they_are_reset(SetVariableMode mode, int operand, int expected)
    {
        SummonIdle();
        Perform(new() { action = new BossActWait(), newVariables = [Attacks(7)] });
        Perform(
            new()
            {
                action = new BossActWait(),
                mode = mode,
                newVariables = [Attacks(operand)],
            }
        );
        // An unhurt boss isn't below 100, so this record must be skipped; otherwise the variable
        // would end at 0.
        Perform(
            new()
            {
                action = new BossActWait(),
                condition = new BossActSeqHealthBelow { healthThreshold = 100 },
                newVariables = [Attacks(0)],
            }
        );

        var isExpected = new BossActSeqCompareVariable { compareValue = Attacks(expected) };
        Assert.True(isExpected.IsConditionMet(boss));
        Behavior.ResetVariables();
        Assert.False(isExpected.IsConditionMet(boss));
    }

    [Fact]
    public void A_yes_or_no_variable_can_only_be_set()
    {
        var variable = new BossVariableBool { Value = true };

        // Each operation has to throw rather than ignore the call, and the value must still be
        // true after all four.
        foreach (
            var change in new Action<object>[]
            {
                variable.AddValue,
                variable.SubValue,
                variable.MulValue,
                variable.DivValue,
            }
        )
            Assert.Throws<NotSupportedException>(() => change(false));
        Assert.Equal(true, variable.Value);
    }

    [Theory]
    [InlineData(BossActionUtilities.TargetMode.Boss, "Parent Boss not found.")]
    [InlineData(BossActionUtilities.TargetMode.Underling, "Underling target invalid.")]
    public void A_boss_that_should_turn_to_nobody_says_so_and_goes_on(
        BossActionUtilities.TargetMode mode,
        string warning
    )
    {
        SummonIdle();
        List<string> log = [];
        // Within this method Record means the local function at the end, which hides the alias for
        // the action type.
        Log.Written += Record;

        // Neither target exists: this boss has no parent, and 99 is no valid underling index.
        // Perform returns only when the sequence has finished, so getting past it shows that the
        // script went on.
        Perform(
            new()
            {
                action = new BossActRotateToTarget { targetMode = mode, underlingIndex = 99 },
            }
        );

        Log.Written -= Record;
        Assert.Contains(warning, log);
        Assert.Equal(0, boss.Node.Rotation);

        void Record(LogEntry entry) => log.Add(entry.Message);
    }

    [Fact]
    public void The_battles_end_ends_a_bosss_script()
    {
        Summon("Boss09");
        Battle.callbackManager.callbackEndGame?.Invoke();
        // Leaves time for shots already under way. The bullets are then removed, so any found ten
        // seconds later would come from a script that is still running.
        RunSeconds(5);
        Pools.BulletsOfEnemy.DespawnAll();
        RunSeconds(10);
        Assert.Equal(0, BulletsInFlight);
    }

    [Fact]
    public void A_condition_on_a_limb_reads_the_variables_of_the_script_that_it_follows()
    {
        Summon("Boss10");
        var fist = Behavior.underlings[LeftFist];
        Assert.False(Behavior.variables.ContainsKey(Attacks(3).name));
        Behavior.variables.Add(Attacks(3));
        Assert.True(Behavior.variables.ContainsKey(Attacks(3).name));

        Assert.True(new BossActSeqCompareVariable { compareValue = Attacks(3) }.IsConditionMet(boss));
        // The expected result depends on the controller the fist reports: if it shares the boss's,
        // the variable is found and the condition is met, and if it has its own, it is not.
        Assert.Equal(
            fist.GetBossBehaviorController() == Behavior,
            new BossActSeqCompareVariable { compareValue = Attacks(3) }.IsConditionMet(fist)
        );
    }

    [Fact]
    public void Conditions_combine_and_a_faulty_one_is_not_met()
    {
        SummonIdle();
        IBossActionSeqCondition yes = new BossActSeqHealthAbove { healthThreshold = 100, isAboveOrEqual = true };
        // Each of these must simply count as not met, including a variable name that is not there
        // and a combination without children; none may throw.
        IBossActionSeqCondition[] noes =
        [
            new BossActSeqIntVariable { variableName = "hasEntered" },
            new BossActSeqIntVariable { variableName = "nothing" },
            new BossActSeqBossStage { compareValue = 2 },
            new BossActSeqMultipleConditions(),
        ];

        Assert.True(IsMet(BossActSeqMultipleConditions.Mode.All, yes, new BossActSeqAlwaysTrue()));
        Assert.False(IsMet(BossActSeqMultipleConditions.Mode.All, yes, noes[0]));
        Assert.False(IsMet(BossActSeqMultipleConditions.Mode.Any, noes));
        Assert.True(IsMet(BossActSeqMultipleConditions.Mode.Any, [.. noes, yes]));

        bool IsMet(BossActSeqMultipleConditions.Mode mode, params IBossActionSeqCondition[] children) =>
            new BossActSeqMultipleConditions
            {
                mode = mode,
                conditions =
                [
                    .. children.Select(child => new BossActSeqMultipleConditions.ConditionChild { condition = child }),
                ],
            }.IsConditionMet(boss);
    }

    [Fact]
    public void Priorities_weigh_the_order_and_zero_never_runs()
    {
        BossActionListSO light = new(),
            heavy = new() { priority = 3 };
        var sequence = new BossActionSequenceSO
        {
            executeMode = ExecuteMode.RandomWithPriority,
            actions = [light, heavy, new BossActionListSO { priority = 0 }, null],
        };

        // A thousand draws, each holding the order of one run. The entry with priority zero and
        // the null must be missing from all of them.
        var runs = Enumerable.Range(0, 1000).Select(_ => sequence.ChooseChildren().ToList()).ToList();

        Assert.All(runs, run => Assert.True(run.Count == 2 && run.Contains(light) && run.Contains(heavy)));
        // If light weighs one, heavy comes first in 3 of 4 runs, about 750 times. The random
        // spread is near 14, so limits 50 away are rarely crossed by chance.
        Assert.InRange(runs.Count(run => run[0] == heavy), 700, 800);
    }

    [Fact]
    public void Moves_end_where_their_settings_say()
    {
        SummonIdle();
        var player = Mount.Position;
        // Half the camera's width less half the body's, the furthest right the centre can go with
        // the whole body in view.
        var rightEdge = Constant.HalfSizeOfCamera().X - boss.bodyCharInfo.bodySize.X / 2;
        (IBossAction Move, Vector2 End)[] cases =
        [
            (
                new BossActMoveToPoint
                {
                    destination = new(-1, 9),
                    moveMode = BossMoveAction.MoveMode.LockX,
                    speed = 9,
                },
                new(-1, 2)
            ),
            (
                new BossActMoveToPoint
                {
                    destination = new(9, 2),
                    lockInCamera = true,
                    speed = 9,
                },
                new(rightEdge, 2)
            ),
            (
                new BossActTeleportToPoint { destination = new(0, -2), moveSpace = BossPointAction.MoveSpace.Local },
                new(1, 0)
            ),
            (new BossActTeleportToTarget { desOffset = new(0, 3) }, player + new Vector2(0, 3)),
            (new BossActMoveToTarget { targetMode = BossActionUtilities.TargetMode.Boss, speed = 9 }, new(1, 2)),
            (new BossActMoveStraightToAngle { zOffset = 180, distance = 1.5f }, new(1, 0.5f)),
            (new BossActMoveAwayFromTarget { moveMode = BossMoveAction.MoveMode.LockX, dodgeDistance = 3 }, new(-2, 2)),
        ];
        foreach (var (move, end) in cases)
        {
            // Every case starts from (1, 2). LockX changes x alone, so a destination of (-1, 9)
            // ends at (-1, 2); a local step of (0, -2) ends at (1, 0); dodging by 3 ends at x =
            // -2. A boss without a parent to move to stays where it is.
            boss.Position = new(1, 2);
            Perform(new() { action = move });
            Assert.True(Vector2.Distance(end, boss.Position) < 0.01f, $"{move} ended at {boss.Position}.");
        }

        // Straight above the mount, the boss has to turn by half a circle to face it.
        boss.Position = player + Vector2.Up;
        Perform(new() { action = new BossActRotateToTarget() });
        Assert.Equal(180, Maths.WrapAngle(boss.Node.Rotation), 0.01f);
    }

    [Fact]
    public void A_warned_move_waits_for_its_warning_and_the_pause_holds_both()
    {
        SummonIdle();
        var start = boss.Position;
        var move = new BossActMoveToPoint
        {
            speed = 9,
            createWarnZone = true,
            warnZoneInfo = { waitForWarn = true },
        };
        // Started without waiting, unlike in Perform, because the test has to look at the move
        // while it is under way.
        Behavior.Run(new Record { action = move }.Execute(Behavior));

        Battle.callbackManager.callbackPauseGame?.Invoke();
        // Longer than the warning itself: if the pause didn't hold it, the boss would already have
        // moved by the next check.
        RunSeconds(2);
        Battle.callbackManager.callbackResumeGame?.Invoke();
        RunSeconds(0.9f);
        Assert.Equal(start, boss.Position);
        Assert.NotNull(Scenes.Root.GetInChildren<LineRendererFlasher>());

        // After 0.9 unpaused seconds the warning still stands, and after 1.1 it must be gone and
        // the move begun.
        RunSeconds(0.2f);
        Assert.NotEqual(start, boss.Position);
        Assert.Null(Scenes.Root.GetInChildren<LineRendererFlasher>());
    }

    /// <summary>
    /// Builds a fresh variable under the same name each time, so one call can supply the value to
    /// write and another the value to compare with.
    /// </summary>
    private static BossVariable Attacks(int value) =>
        new()
        {
            name = "attacks",
            variableType = new BossVariableInt { Value = value },
        };

    /// <summary>
    /// Returns once the boss can be hurt, so a hit made right after it isn't lost on a boss that is
    /// still untouchable.
    /// </summary>
    private void Summon(string name)
    {
        boss = BossArena.Summon(name);
        RunUntil(() => boss.canBeDamaged);
    }

    private void SummonIdle()
    {
        Summon("Boss09");
        Behavior.StopBehavior();
    }

    /// <summary>
    /// Wraps the record in a list of its own, so it goes through the same path as a scripted
    /// sequence with its condition and variables, and advances the game until that routine has
    /// ended.
    /// </summary>
    private void Perform(Record record)
    {
        var running = Behavior.Run(Behavior.DoActionSequence(new BossActionListSO { actions = [record] }));
        RunUntil(() => !running.IsRunning);
    }
}
