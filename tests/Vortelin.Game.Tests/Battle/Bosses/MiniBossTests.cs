/*
 * Lets mini-bosses act in a running battle and checks one trait of each, after a first test about
 * hit points in endless waves. A test summons its boss through BossArena, advances game time with
 * RunUntil, RunSeconds or RunFrames until a telling state is reached, and then reads positions,
 * bullets or minions. Each wait starts from the state the one before it left, so the steps of a
 * test cannot be reordered.
 */
namespace Vortelin.Tests;

public sealed class MiniBossTests : MonsterTest
{
    [Fact]
    public void In_endless_runs_each_has_hit_points_for_every_level()
    {
        var waves = Tables
            .Load<List<BossStageInfo>>("waves/endless-bosses")
            .SelectMany(stage => stage.pathsWaveBoss)
            .Select(path => Catalog.Load<ITemplate<WaveController>>(path)!.Prototype);
        Assert.All(
            waves,
            wave => Assert.True(wave.monsters[0].TemplateAt(1)?.PrototypeNode.Require<IBossController>().hp > 0)
        );

        // Level 99 must give exactly 100 times the table's endlessHp, which fits a factor of level
        // plus one.
        var boss = BossArena.Summon("Endless/MiniBoss03", hpLevel: 99);
        Assert.Equal(100 * BossRow.Of("MiniBoss_03").endlessHp, boss.maxHp);
    }

    [Fact]
    public void The_chameleon_is_safe_until_it_reappears_and_its_blades_come_back()
    {
        var boss = BossArena.Summon("MiniBoss10");
        RunUntil(() => boss.Position.Y > 50);
        Assert.False(boss.canBeDamaged);

        // Holds the gun's own list, so the same reference shows six blades at the recall and none
        // within three seconds.
        var blades = boss._listGuns[1].listBulletSaved;
        RunUntil(() => boss.myAnimator?.CurrentState == "Recall");
        Assert.Equal(6, blades.Count);
        RunUntil(() => blades.Count == 0, timeLimit: 3);
    }

    [Fact]
    public void The_djinn_dives_through_the_mount_and_dies_in_view()
    {
        // Off the centre line, the mount's X can't be matched by a boss that merely stays in the
        // middle.
        Mount.Position = Mount.Position.SetX(1.3f);
        var boss = BossArena.Summon("MiniBoss11");
        RunUntil(() => boss.Position.Y < -7);
        Assert.Equal(Mount.Position.X, boss.Position.X, 0.01f);

        boss.SetUpDie();
        RunSeconds(1);
        Assert.True(Constant.IsInsideViewPort(boss.Position));
    }

    [Fact]
    public void The_geode_bounces_all_round_the_view_but_never_out_of_it()
    {
        var boss = BossArena.Summon("MiniBoss14");
        RunUntil(() => boss.canBeDamaged);
        var lowest = 0f;
        // Looks at every frame for 45 seconds; the lowest point then proves that the boss really
        // went down and didn't pass by hovering near the top.
        for (var end = Time.Now + 45; Time.Now < end; RunFrames(1))
        {
            Assert.True(Constant.IsInsideViewPort(boss.Position));
            lowest = Math.Min(lowest, boss.Position.Y);
        }
        Assert.True(lowest < -4);

        boss.StopAllRoutines();
        var bounce = ((MiniBoss14Controller)boss).Bounce(1);
        RunUntil(() => !bounce.IsRunning, timeLimit: 2);
    }

    [Fact]
    public void The_witch_keeps_her_last_minion_home_and_has_two_again_in_her_next_life()
    {
        for (var life = 0; life < 2; life++)
        {
            var boss = BossArena.Summon("MiniBoss35");
            var minions = Enemies.OfType<Miniboss35MinionController>().ToList();
            Assert.Equal(2, minions.Count);
            RunUntil(() => minions[0]._listGuns[0].listBulletSaved.Count > 0);

            Kill(minions[0]);
            Assert.NotEmpty(minions[0]._listGuns[1].listBulletSaved);
            RunSeconds(7);
            var home = minions[1].Position;
            RunSeconds(30);
            Assert.Equal(home, minions[1].Position);

            Hit(boss, Lethal);
            Assert.Equal(0, BulletsInFlight);
            RunUntil(() => Enemies.Count == 0);
        }
    }

    [Fact]
    public void The_toad_lands_on_its_mark_and_not_on_a_mount_that_has_moved()
    {
        var toad = Assert.IsType<MiniBoss37Controller>(BossArena.Summon("MiniBoss37"));
        RunUntil(() => toad.myAnimator?.CurrentState == "KneeDown");
        // Taken before the mount steps one unit to the right, so landing on the mount's present
        // place would fail the comparison below.
        var stood = Mount.Position;
        Mount.Position += Vector2.Right;

        RunUntil(() => toad.marker.IsActive);
        Assert.False(toad.canBeDamaged);
        RunUntil(() => toad.canBeDamaged);
        Assert.Equal((stood, stood.X), (toad.marker.Position, toad.Position.X));

        toad.SetUpDie();
        Assert.False(toad.marker.IsActive);
    }
}
