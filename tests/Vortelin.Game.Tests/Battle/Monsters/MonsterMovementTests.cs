/*
 * Checks how monsters and monster bullets move along paths and through slows, freezes, pushes,
 * paralysis and gravity. Fly sends a monster along a level route of 5 units, while Load and Fire
 * ready or launch a bullet from a gun that supplies only its speed. The tests then step the time
 * and compare positions, or speeds taken by SpeedOf. That measurement itself uses up 0.2 seconds,
 * which has to be counted against any effect that is running.
 */
namespace Vortelin.Tests;

public sealed class MonsterMovementTests : MonsterTest
{
    private const float Speed = 2;

    [Fact]
    public void A_slots_speed_lasts_only_for_that_life()
    {
        // The pool returns the same object for the second flight, so a speed left over from the
        // first would show as 4. With 0.1 asked for, the monster has to fly at the speed of its
        // prototype.
        var monster = Fly(speed: 4);
        Assert.Equal(4, SpeedOf(monster), 0.05f);
        monster.DestroyEnemy();

        Assert.Same(monster, Fly(speed: 0.1f));
        Assert.Equal(Monsters.Of("Monster01").PrototypeNode.Require<SplineMover>().Speed, SpeedOf(monster), 0.05f);
    }

    [Theory]
    [InlineData(SpeedMode.Speed)]
    [InlineData(SpeedMode.Time)]
    public void A_slow_slows_in_either_speed_mode(SpeedMode mode)
    {
        var monster = Fly(adjust: monster => monster.splineMove.SpeedMode = mode);
        var full = SpeedOf(monster);
        monster.SetUpSlow(1, 50);
        Assert.Equal(full / 2, SpeedOf(monster), 0.05f);
    }

    [Fact]
    public void A_monster_with_a_time_limit_flies_the_rest_of_its_path_in_the_rest_of_the_time()
    {
        // In this mode the 4 is a time: 5 units in 4 seconds, or 1.25 units a second. At x = -1.25
        // one second has gone.
        var monster = Fly(speed: 4, adjust: monster => monster.splineMove.SpeedMode = SpeedMode.Time);
        RunUntil(() => monster.Position.X > -1.25f);
        monster.PauseMoving();
        RunSeconds(1);
        Assert.Equal(-1.25f, monster.Position.X, 0.05f);

        // The pause has used up another second, so 3.75 units are left for 2 seconds. That is
        // 1.875 a second, which leads from -1.25 to 0.625 after one second and off the path after
        // two.
        monster.ResumeMoving();
        RunSeconds(1);
        Assert.Equal(0.625f, monster.Position.X, 0.1f);
        RunSeconds(1.1f);
        Assert.False(monster.Node.IsActive);
    }

    [Fact]
    public void The_end_of_a_speed_up_keeps_a_freeze_and_a_slow()
    {
        var monster = Fly(adjust: monster =>
            (monster.movePathSpeedMuliplier, monster.movePathSpeedUpDuration) = (2, 0.3f)
        );
        // This measurement takes 0.2 of the 0.3 seconds, so the speed-up runs out while the
        // monster is frozen.
        Assert.Equal(2 * Speed, SpeedOf(monster), 0.05f);
        monster.SetUpFreeze(0.6f);
        monster.SetUpSlow(2, 50);

        RunSeconds(0.3f);
        Assert.Equal(0, SpeedOf(monster));
        // The freeze of 0.6 seconds is over by now: 0.3 run, 0.2 measured and 0.2 run again. The
        // slow is still on, which gives half the normal speed and not half the doubled one.
        RunSeconds(0.2f);
        Assert.Equal(Speed / 2, SpeedOf(monster), 0.05f);
    }

    [Fact]
    public void A_knocked_back_monster_flies_on_and_escapes_once()
    {
        var monster = Fly();
        monster.SetUpKnockBack(0.2f, new Vector2(0, 1));
        RunSeconds(0.2f);
        // The route lies at y = 2, and the push adds one unit.
        Assert.Equal(3, monster.Position.Y, 0.05f);

        RunUntil(() => !monster.Node.IsActive);
        // The escape must be counted a single time, and not as a kill.
        Assert.Equal((1, 0), (Tally.numEnemiesAlived, Tally.numEnemiesKilled));
    }

    [Fact]
    public void A_knock_back_ends_below_the_top_of_a_view_that_has_climbed()
    {
        Battle.MainCamera.Position = new Vector2(0, 30);
        RunFrames(2);
        var monster = Place("Monster01", new(0, 31));
        monster.SetUpKnockBack(0.2f, new Vector2(0, 1));
        RunSeconds(0.3f);
        Assert.Equal(32, monster.Position.Y, 0.05f);

        // A push of 9 would carry the monster to about 41. It has to stop within the view as it is
        // now, with the camera at 30.
        monster.SetUpKnockBack(1, new Vector2(0, 9));
        RunSeconds(1);
        Assert.InRange(monster.Position.Y, 33, Camera.Main.View.Top);
    }

    [Theory]
    [InlineData("Monster18")]
    [InlineData("Monster21Bomb")]
    [InlineData("Monster50")]
    public void A_paralysis_holds_what_moves_by_itself_and_lets_it_go(string kind)
    {
        var monster = Place(kind, new(1, 1));
        // SpeedOf runs the battle for 0.2 seconds at each try, so this condition moves the time on
        // by itself.
        RunUntil(() => SpeedOf(monster.Node) > 0);
        monster.SetUpParalyzed();
        // The place is read after this step, so that the paralysis has taken effect before
        // standing still is tested.
        RunFrames();
        var place = monster.Position;
        RunFrames(4);
        Assert.Equal((true, place), (monster.isParalyzed, monster.Position));

        RunUntil(() => !monster.isParalyzed && SpeedOf(monster.Node) > 0, timeLimit: 3);
    }

    [Fact]
    public void A_dark_hole_draws_a_monster_in_and_lets_it_go()
    {
        var monster = Fly();
        var hole = Node.Create("Hole")
            .Attach(
                new GravityInfo
                {
                    letEnemyOut = true,
                    rangeTimeGetOut = new(1, 1),
                    canMagnet = true,
                }
            );
        monster.SetUpGravitated(hole);
        RunSeconds(0.8f);
        Assert.Equal(0, monster.Position.Length(), 0.05f);

        RunSeconds(0.3f);
        Assert.Equal(Speed, SpeedOf(monster), 0.05f);
    }

    [Fact]
    public void A_monster_bullet_flies_on_after_a_paralysis()
    {
        var bullet = Fire(_ => { });
        bullet.SetUpParalyzed();
        RunSeconds(0.3f);
        Assert.Equal(Speed, SpeedOf(bullet), 0.05f);

        Kill(bullet);
        // A shot-down monster bullet counts as a destroyed bullet and stays out of both enemy
        // counts.
        Assert.Equal((1, 0, 0), (Tally.numBulletsDestroyed, Tally.numEnemiesKilled, Tally.totalNumberOfEnemies));
    }

    [Fact]
    public void A_monster_bullet_launched_frozen_thaws_to_its_full_speed()
    {
        // The freeze is set before the launch, and launching must not override it. After the 0.2
        // seconds of the first measurement and 0.2 more, the 0.3 are over.
        var bullet = Fire(frozen => frozen.SetUpFreeze(0.3f));
        Assert.Equal(0, SpeedOf(bullet));
        RunSeconds(0.2f);
        Assert.Equal(Speed, SpeedOf(bullet), 0.05f);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_monster_bullet_can_hop_aside_before_it_takes_aim(bool isPursuing)
    {
        var target = Node.Create("Target").Attach(new RotateSelf()).Node;
        target.Position = new(2, 2);
        var bullet = Load();
        bullet.SetUpMoveToFirstPointAndShot(new(-2, 2), 0.5f, 3, true, isPursuing, target, Ease.Linear);
        RunSeconds(0.4f);
        Assert.Equal(new(-2, 2), bullet.Position);

        // The point lies halfway between the hop's end and the target. A bullet that kept its
        // loaded direction would fly down and miss it, so passing here proves that it took aim
        // after the hop.
        RunUntil(() => Vector2.Distance(new(0, 2), bullet.Position) < 0.3f, timeLimit: 8);
    }

    [Fact]
    public void A_thrown_monster_bullet_flies_in_an_arc()
    {
        var bullet = Load();
        var flight = bullet.Node.Require<MonsterBulletMovementController>();
        (flight.isAffectedByGravity, flight.gravity) = (true, 2);
        bullet.SetUpMove(Ease.Default);
        var start = bullet.Position;
        RunSeconds(1);

        // In one second the flight takes it down by 2 and gravity lifts it by half of 2, which is
        // 1, so it ends 1 unit below its start.
        Assert.Equal(start.Y - Speed + 1, bullet.Position.Y, 0.1f);
    }

    [Fact]
    public void A_dashing_monster_called_back_leaves_by_the_point_that_it_had_aimed_at()
    {
        var monster = Take<Monster06Controller>("Monster06");
        MovePathContainer approach = new() { path = Route(new(-2, 3), new(0, 3)), speed = 4 };
        MovePathContainer dash = new()
        {
            path = Route(new(0, 3), new(0, 0)),
            speed = 1,
            aimToPlayer = true,
        };
        monster.Install(0, BaseLevel, 0, [approach, dash], Route(new(0, 3), new(0, 9)));
        monster.Run();
        // The approach stays at y = 3, so a lower position means that the dash has begun and its
        // aim is set.
        RunUntil(() => monster.Position.Y < 2.5f, timeLimit: 10);

        monster.Retreat();

        // The retreat route given to Install leads upwards. Going below -5 shows that the monster
        // keeps to its dash instead.
        RunUntil(() => !monster.Node.IsActive || monster.Position.Y < -5, timeLimit: 20);
        Assert.Equal(0, Tally.numEnemiesKilled);
    }

    private static Monster01Controller Fly(float speed = Speed, Action<Monster01Controller>? adjust = null)
    {
        var monster = Take<Monster01Controller>("Monster01");
        // The changes are made before Install and Run, so that they are in place when the flight
        // is set up.
        adjust?.Invoke(monster);
        var route = Route(new(-2.5f, 2), new(0, 2), new(2.5f, 2));
        monster.Install(0, BaseLevel, 0, route, null, null, true, speed, PathType.Linear, IdlePathLoopType.None, false);
        monster.Run();
        RunFrames();
        return monster;
    }

    private static MonsterBulletController Fire(Action<MonsterBulletController> beforeLaunch)
    {
        var bullet = Load();
        beforeLaunch(bullet);
        bullet.SetUpMove(Ease.Default);
        RunFrames();
        return bullet;
    }

    /// <summary>
    /// The bullet is loaded but does not fly until a SetUpMove call, which lets a test change it
    /// first. The direction has a length of 9, yet the speed comes from the gun.
    /// </summary>
    private static MonsterBulletController Load()
    {
        var bullet = Take<MonsterBulletController>("Tadpole");
        bullet.Install(new GunNormalController { speedOfBullet = Speed }, new(0, -9), 0);
        return bullet;
    }
}
