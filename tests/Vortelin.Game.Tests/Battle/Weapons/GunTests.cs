/*
 * Checks how guns of many kinds fire: where their bullets head, when shots and waves come, which
 * target they take, what damage they pass on and how much memory firing costs. A test sets up a
 * gun with Stand or FireOnce, or through Armoury, and lets battle time run. Guns that shoot the
 * Logged bullet leave their time, heading, position, destination and damage in Launches. Other
 * tests look at Flying for bullets under way, or learn of hits from callbackHitEnemy and the
 * dummies.
 */
using System.Runtime.CompilerServices;
using static Vortelin.Game.GunSpiralController;

namespace Vortelin.Tests;

public sealed class GunTests : WeaponTest
{
    [Theory]
    [InlineData(typeof(GunNormalController), "normal normal")]
    [InlineData(typeof(GunPursueController), "normal pursue")]
    [InlineData(typeof(GunShootAndExplodeController), "normal pursue")]
    [InlineData(typeof(GunSpreadController), "normal spread")]
    [InlineData(typeof(GunSpreadRandomController), "normal spreadRandom")]
    [InlineData(typeof(GunSpiralController), "normal spiral")]
    [InlineData(typeof(GunSpreadAndPursueController), "normal spreadAndPursue")]
    [InlineData(typeof(GunLightningController), "normal lightningBeam")]
    [InlineData(typeof(ChainLightningController), "normal chainLightning")]
    [InlineData(typeof(GunBoomerangController), "normal boomerang")]
    [InlineData(typeof(GunPingPongController), "normal pingpong")]
    [InlineData(typeof(OddsGunNormalController), "normal oddosGunNormal")]
    [InlineData(typeof(GunGroupController), "normal oddosGunNormal")]
    [InlineData(typeof(MissilesLauncher_Type00_Controller), "normal pursue")]
    [InlineData(typeof(ExplosionLauncherController), "normal unknown")]
    [InlineData(typeof(SprayGunController), "spray")]
    [InlineData(typeof(SlashLauncher), "slash")]
    [InlineData(typeof(ButtController), "butt")]
    [InlineData(typeof(GunLaserController), "Laser")]
    [InlineData(typeof(GunParticleController), "particle")]
    public void A_gun_tells_its_kind_and_how_it_lays_its_bullets_out(Type kind, string expected)
    {
        // No constructor or field initialiser runs on such an object, so kind and style have to
        // come from the type itself and not from state set up later.
        var gun = (IGunController)RuntimeHelpers.GetUninitializedObject(kind);

        // A weapon that is no GunController has no style. The cast then gives null, which prints
        // as nothing, and TrimEnd removes the space left over, as in "spray".
        Assert.Equal(expected, $"{gun.typeGun} {(gun as GunController)?.styleShot}".TrimEnd());
    }

    /// <summary>
    /// Headings are in degrees, positive to the left. A spread of 5 by 15 runs from two steps left
    /// to two steps right. The alternating one keeps 5 degrees free on both sides, so its first
    /// pair is at 5 + 10 and the next at 5 + 20. A spiral of 3 over 60 turns by 60 / 2 = 30 and
    /// then starts over, or, when it changes direction, begins the next sweep where the last one
    /// ended.
    /// </summary>
    [Fact]
    public void Patterns_fire_at_their_headings()
    {
        const StyteRotate left = StyteRotate.counter_Clockwise;
        (GunController Gun, float[] Headings)[] cases =
        [
            (new GunSpreadController { numerOfBulletPerWave = 5, dDegree = 15 }, [30, 15, 0, -15, -30]),
            (
                new GunSpreadAlternateController
                {
                    numerOfBulletPerWave = 5,
                    dDegree = 10,
                    forbiddenAngle = 5,
                },
                [-15, 15, -25, 25, 0]
            ),
            (new GunSpiralController { numerOfBulletPerWave = 3, angleZ = 60 }, [0, -30, -60, 0]),
            (
                new GunSpiralController
                {
                    numerOfBulletPerWave = 3,
                    angleZ = 60,
                    styteRotate = left,
                    shotChangeStyleRotate = true,
                },
                [0, 30, 60, 60, 30, 0, 0]
            ),
            (
                new GunNormalAutoRotateController
                {
                    numBulletInARound = 3,
                    angleZ = 60,
                    styteRotate = left,
                },
                [0, 30, 60, 0]
            ),
            (
                new GunNormalAutoRotateController
                {
                    numBulletInARound = 3,
                    angleZ = 60,
                    shotChangeStyleRotate = true,
                },
                [0, -30, -60, -60, -30, 0]
            ),
        ];
        foreach (var (gun, headings) in cases)
        {
            // The cases share one log, so it is emptied before a gun starts, and the gun is
            // stopped before the next one has its turn.
            Launches.Clear();
            Stand(gun, Logged, shotsPerSecond: 20).SetUpShot();
            RunUntil(() => Launches.Count >= headings.Length);
            gun.SetUpStopShot();
            // The last frame may have launched more than was waited for, so the surplus is cut
            // off.
            AssertNear(headings, Launches.Take(headings.Length).Select(launch => launch.Heading));
        }
    }

    /// <summary>
    /// Two shots a second leave a gap of 0.5 s. Three waves of 0.1 s use up 0.3 s of it, and just
    /// the remaining 0.2 s is divided by the multiplier: 0.3 + 0.2 / 0.2 = 1.3 s.
    /// </summary>
    [Theory]
    [InlineData(1, 0.5f)]
    [InlineData(0.2f, 1.3f)]
    public void Waves_count_towards_the_gap_and_only_the_rest_is_stretched(float multiplier, float secondShot)
    {
        var gun = new GunNormalController
        {
            numWavePerShot = 3,
            timeDelayForEachWave = 0.1f,
            numberOfShot = 2,
        };
        Stand(gun, Logged).SetAttackSpeedMultiplier(multiplier);
        gun.SetUpShot();
        RunSeconds(4);

        var times = Launches.Select(launch => (float)(launch.Time - Launches[0].Time));
        AssertNear([0, 0.1f, 0.2f, secondShot, secondShot + 0.1f, secondShot + 0.2f], times, 0.02f);
        Assert.False(gun.IsShooting);
    }

    /// <summary>
    /// 5 % shortens the gap from 0.167 to 0.159 s. Over 20 s that makes 6.3 * 20 = 126 shots, while
    /// a gun that lost the fraction would stay at 120. Both the mount's own gun and a separate one
    /// have to manage it.
    /// </summary>
    [Fact]
    public void A_bonus_too_small_for_a_whole_frame_still_makes_a_gun_fire_faster()
    {
        var shots = 0;
        MainGun.callbackStartWaveShot += () => shots++;
        Mount.parameterBonus.percentAtkSpeedBonus = 5;
        MainGun.SetUpShot();
        Stand(new GunNormalController(), Logged, shotsPerSecond: 6, Mount.parameterBonus).SetUpShot();
        RunSeconds(20);

        // Six a second, and 5 % more.
        Assert.InRange(shots, 125, 127);
        Assert.InRange(Launches.Count, 125, 127);
    }

    /// <summary>
    /// Ten hits a second are one in 6 frames at 60 frames a second, but one in 7.5 at 75, which is
    /// no whole number. The damage of 20 s may still differ by no more than 7 %.
    /// </summary>
    [Theory]
    [InlineData("laser")]
    [InlineData("zone")]
    [InlineData("gas")]
    public void What_hurts_ten_times_a_second_does_so_at_any_frame_rate(string kind)
    {
        var gun = Armoury.Stand(Armoury.Samples[kind], Low);
        // Critical hits would make the two sums differ by chance.
        gun.basicCriticalChance = 0;
        gun.SetUpShot();
        Assert.InRange(DamageAt(75) / DamageAt(60), 0.93f, 1.07f);

        static float DamageAt(int framesPerSecond)
        {
            var dummy = Dummy.Place(0, 0);
            // Steps the loop itself, because the length of a frame is what is being varied.
            for (var frame = 0; frame < 20 * framesPerSecond; frame++)
                GameLoop.Step(1f / framesPerSecond);
            dummy.DestroyEnemy();
            // The gun goes on firing between the two runs, so the old dummy has to be out of the
            // way before the next one is measured.
            dummy.Node.SetActive(false);
            return dummy.Damage;
        }
    }

    /// <summary>
    /// Three bullets 1 apart are centred on the gun, at -1, 0 and 1. The 2 s would be enough for
    /// more shots at the usual rate, so exactly three launches show that there was one row and no
    /// second.
    /// </summary>
    [Fact]
    public void A_single_shot_is_one_centred_row_and_leaves_the_gun_endless()
    {
        var gun = FireOnce(
            new GunNormalController
            {
                numerOfBulletPerWave = 3,
                hasArrangeBySizeOfBullet = false,
                dxPos = 1,
            },
            Logged
        );
        RunSeconds(2);

        AssertNear([-1, 0, 1], Launches.Select(launch => launch.Position.X));
        Assert.Equal([0, 1, 2], Launches.Select(launch => launch.Index));
        Assert.Equal((false, GunController.Endless), (gun.IsShooting, gun.numberOfShot));
    }

    [Fact]
    public void A_paused_gun_fires_nothing_until_it_is_resumed()
    {
        var gun = Stand(new GunNormalController(), Logged);
        gun.SetUpShot();
        gun.PauseShot();
        RunSeconds(1.2f);
        // The first shot leaves at once in SetUpShot. At two shots a second, 1.2 s would have
        // brought two more.
        Assert.Single(Launches);

        gun.ResumeShot();
        RunSeconds(0.5f);
        Assert.Equal(2, Launches.Count);

        gun.currentState = IGunController.State.none;
        RunSeconds(1);
        Assert.Equal(2, Launches.Count);
    }

    /// <summary>
    /// The two kinds borrow different things. The first takes its third shot, damage of 500
    /// included, from the big gun. The odds gun fires each of its 2 shots through both guns and
    /// takes their headings, 0 and 20, but deals its own 100 even through the big one.
    /// </summary>
    [Fact]
    public void Big_bullets_and_odds_guns_borrow_from_other_guns()
    {
        var big = Stand(new GunNormalController(), Logged);
        big.basicDamage = 500;
        Stand(
                new GunNormalSometimeShootBigBulletController
                {
                    gunWithBigBullet = big,
                    shootBigBulletAt = 3,
                    numberOfShot = 4,
                },
                Logged,
                20
            )
            .SetUpShot();
        RunSeconds(1);
        Assert.Equal([100, 100, 500, 100], Launches.Select(launch => launch.Damage));

        Launches.Clear();
        var turned = Stand(new GunNormalController(), Logged).Facing(20);
        Stand(new OddsGunNormalController { gunControllers = [big, turned], numberOfShot = 2 }, Logged, 20).SetUpShot();
        RunSeconds(1);
        AssertNear([0, 20, 0, 20], Launches.Select(launch => launch.Heading));
        Assert.All(Launches, launch => Assert.Equal(100, launch.Damage));
    }

    [Fact]
    public void A_group_aims_from_where_it_stands_and_skips_a_shot_at_nothing()
    {
        var gun = Stand(
            new GunGroupController
            {
                rangeShot = 10,
                numberOfShot = 1,
                targetNearest = FindTargetController.TargetType.enemy,
            },
            Logged
        );
        // The cast makes a value that the enum does not have, to cover the fallback as well.
        foreach (var aim in Enum.GetValues<NC_Shoot.TargetType>().Append((NC_Shoot.TargetType)99))
        {
            gun.SetUpGun(1, 0, aim, NC_Shoot.SpaceType.World, Low + new Vector2(3, 4), 180, Battle, default);
            // No frame is run in this test, so the launch has to happen within this call.
            gun.SetUpShot();
        }

        // The battle's root stands at the origin, and there is no enemy to be the nearest. An unknown aim is straight on.
        AssertNear(
            [6, 6, -10, -2, 0, 8, 0, 8],
            Launches.SelectMany(launch => new[] { launch.Destination.X, launch.Destination.Y })
        );
    }

    /// <summary>
    /// The settings must reach a group inside the group. An index past the last child gives null
    /// instead of throwing.
    /// </summary>
    [Fact]
    public void A_group_passes_its_aim_on()
    {
        var (group, child) = (new GunGroupController(), new GunGroupController());
        group._gunControllers.Add(child);

        group.SetUpGun(NC_Shoot.TargetType.Direction, NC_Shoot.SpaceType.Local);

        Assert.Equal([child], group.GunGroupControllers);
        Assert.Same(child, group.GetChildGunGroupByIndex(0));
        Assert.Null(group.GetChildGunGroupByIndex(1));
        Assert.Equal((NC_Shoot.TargetType.Direction, NC_Shoot.SpaceType.Local), (child._targetType, child._spaceType));
    }

    /// <summary>
    /// The first three dummies are 2 apart, and the fourth, about 3.9 from the third, is left
    /// alone. Each leap adds half of the basic 100, hence 100, 150 and 200. The damages are sorted,
    /// so the order in which hits are reported does not matter.
    /// </summary>
    [Fact]
    public void Chain_lightning_leaps_within_reach_and_grows_with_each_leap()
    {
        Dummy[] dummies = [Dummy.Place(-2, -1), Dummy.Place(-2, 1), Dummy.Place(0, 1), Dummy.Place(2.5f, 4)];
        var (gun, damages) = (new ChainLightningController { numNextTarget = 3 }, new List<float>());
        Stand(gun, Beams.Lightning("steel"), bonus: new() { percentDamageBonusToNextTarget = 50 });
        gun.callbackHitEnemy += (_, shot) => damages.Add(shot.valueDetail.damageBasic);
        gun.SetUpShotOne();
        RunSeconds(0.5f);

        Assert.Equal([1, 1, 1, 0], dummies.Select(dummy => dummy.Hits));
        Assert.Equal([100, 150, 200], damages.Order());
    }

    /// <summary>
    /// The damage grows by 20 a hit and stays at 100 from the fifth on. The second dummy stands
    /// nearer to the gun and draws the lightning away, and the growth begins again at 20.
    /// </summary>
    [Fact]
    public void Focused_lightning_grows_on_one_target_and_starts_over_on_another()
    {
        Dummy.Place(0, 2);
        var (gun, damages) = (
            new GunLightningType02Controller { orientate = true, widthLightning = 0.2f },
            new List<float>()
        );
        Stand(gun, Beams.Lightning("steel"), shotsPerSecond: 5).callbackHitEnemy += (_, shot) =>
            damages.Add(shot.valueDetail.damageBasic);
        gun.SetUpShot();
        RunUntil(() => damages.Count == 6);
        Dummy.Place(1, 0);
        RunUntil(() => damages.Count == 7);

        AssertNear([20, 40, 60, 80, 100, 100, 20], damages);
    }

    /// <summary>
    /// With nobody to aim at, the chaser holds its fire for a second. Then it must follow the far
    /// dummy it was given although another is nearer, while the bolt, which was given none, strikes
    /// the near one. The sets fold repeated hits on one enemy into a single entry.
    /// </summary>
    [Fact]
    public void A_gun_that_aims_waits_for_a_target_and_keeps_the_one_it_is_given()
    {
        var (crate, dart) = (Node.Create("Crate"), Bullets.Plain(Dart));
        var chaser = Stand(new GunPursueController { shotWithoutTarget = false }, dart);
        var bolt = Stand(new GunLightningController { orientate = true }, Beams.Lightning("steel"));
        HashSet<Node> chased = [];
        HashSet<Node> struck = [];
        chaser.callbackHitEnemy += (enemy, _) => chased.Add(enemy);
        bolt.callbackHitEnemy += (enemy, _) => struck.Add(enemy);
        chaser.SetParentOfBullet(crate);
        chaser.SetUpShot();
        bolt.SetUpShot();
        RunSeconds(1);
        Assert.Empty(Flying(dart));

        var (near, far) = (Dummy.Place(-2, -1), Dummy.Place(2, 3));
        chaser.SetTarget(far.Node);
        RunFrames(3);
        Assert.Same(crate, Assert.Single(Flying(dart)).Parent);
        RunUntil(() => chased.Count > 0 && struck.Count > 0, timeLimit: 5);
        Assert.Equal([far.Node], chased);
        Assert.Equal([near.Node], struck);
    }

    [Fact]
    public void A_spray_reaches_as_far_as_it_is_told_and_keeps_the_pause_that_it_began_with()
    {
        var gun = Armoury.Stand(host => Guns.Spray(host, Dart), Low);
        gun.gunValueDetail.gunsLevelDetail[0].bulletPrefab = Logged;
        (gun.currentRangeShot, gun.timeSpray, gun.numShotLoop) = (gun.currentRangeShot - 1.5f, gun.timePerHit, 4);
        gun.SetUpShot();
        RunSeconds(0.5f);
        // The faster rate comes while the gun is at work and must not shorten the pause, which
        // stays at 1 s. A new timeDelayToSpray does take effect at once: the last launch comes 2 s
        // after the third, at 4 s.
        gun.basicAttackSpeed = 10;
        RunUntil(() => Launches.Count == 3, timeLimit: 3);
        gun.timeDelayToSpray = 2;
        RunSeconds(5);

        AssertNear([0, 1, 2, 4], Launches.Select(launch => (float)(launch.Time - Launches[0].Time)), 0.1f);
        Assert.All(Launches, launch => Assert.Equal(Low + new Vector2(0, 2), launch.Destination));
        Assert.False(gun.IsShooting);
    }

    [Fact]
    public void A_stream_that_never_stops_can_be_paused()
    {
        var gun = Armoury.Stand(host => Guns.NonStop(host, Dart, speed: 10, perSecond: 50, 0), Low);
        var stream = gun.guns[0].gunDetail;
        gun.SetUpShot();
        RunSeconds(0.2f);
        Assert.NotEqual(0, stream.Count);

        gun.PauseShot();
        // Particles sent out before the pause would still be in the stream, so they are removed;
        // whatever is counted afterwards must be new.
        stream.Clear();
        RunSeconds(0.2f);
        Assert.Equal(0, stream.Count);

        gun.ResumeShot();
        RunSeconds(0.2f);
        Assert.NotEqual(0, stream.Count);
    }

    [Fact]
    public void A_bolt_has_its_own_width_again_after_a_gun_that_changed_it()
    {
        var bolt = Beams.Lightning("steel");
        float[] widths = [LightningBeamController.DesignedWidth, 0.4f, LightningBeamController.DesignedWidth];

        // The query is lazy: the guns fire one after another while the assertion walks through it.
        var seen = widths.Select(width =>
        {
            FireOnce(new GunLightningController { widthLightning = width }, bolt);
            var beam = Assert.Single(Flying(bolt)).Require<LightningBeamController>();
            var shown = (beam.lightningAhead.StartWidth, beam.listLighting[0].lineRenderer.StartWidth);
            // The bolt has to be gone before the next gun fires, so that the same one can be used
            // again and would show a width of 0.4 left behind.
            RunUntil(() => Flying(bolt).Count == 0);
            return shown;
        });

        Assert.Equal([(0.09f, 0.09f), (0.4f, 0.4f), (0.09f, 0.09f)], seen);
    }

    [Fact]
    public void A_bolt_can_go_out_with_its_gun()
    {
        Dummy.Place(0, 2);
        var bolt = Beams.Lightning("steel");
        var gun = FireOnce(new GunLightningController(), bolt);
        // The bolt is told to heed its gun before the gun is paused, and must then be gone within
        // two frames.
        Assert.Single(Flying(bolt)).Require<LightningBeamController>().CheckIfGunPauseOrStopShot();
        gun.PauseShot();
        RunFrames(2);

        Assert.Empty(Flying(bolt));
    }

    [Fact]
    public void The_finder_takes_the_nearest_enemy_on_the_screen()
    {
        var (near, far) = (Dummy.Place(0, 1), Dummy.Place(2, 4));
        // Just 0.5 from the point searched from, yet off the screen, so it must be passed over for
        // the dummy 2.8 away and, once that is destroyed, for the one 5 away.
        Dummy.Place(0, 6.5f);
        Assert.Same(far.Node, FindTargetController.FindEnemy(new Vector2(0, 6)));

        far.Node.Destroy();
        Assert.Same(near.Node, FindTargetController.FindEnemy(new Vector2(0, 6)));
        Assert.Same(Mount.Node, FindTargetController.FindPlayer(default));
    }

    [Fact]
    public void Firing_allocates_almost_nothing_once_pools_are_full()
    {
        var gun = Stand(new GunSpreadController { numerOfBulletPerWave = 40, dDegree = 1 }, Bullets.Plain(Dart), 10);
        gun.SetUpShot();
        // Fills the pools first, so that building new bullets does not count.
        RunSeconds(1.5f);
        var before = GC.GetAllocatedBytesForCurrentThread();
        RunSeconds(1);

        // Ten shots of 40 bullets make 400 bullets in the measured second, so the limit is 32
        // bytes a bullet.
        Assert.InRange((GC.GetAllocatedBytesForCurrentThread() - before) / 400, 0, 32);
    }

    /// <summary>
    /// Clockwise from 30 over 60 degrees ends at -30, and the other way has to begin at -30 to
    /// cover the same arc. Showing the node again picks a direction anew. Twenty rounds make it
    /// very likely that both turn up, and a start that drifted from round to round would add
    /// further pairs to the set.
    /// </summary>
    [Fact]
    public void A_random_spiral_sweeps_the_same_arc_either_way()
    {
        var gun = Stand(new GunSpiralController { degreeStart = 30, angleZ = 60 }, Logged);
        gun.Node.Attach(new GunSpiralRandomRotation { gun = gun });
        HashSet<(StyteRotate, float)> starts = [];
        for (var life = 0; life < 20; life++)
        {
            gun.Node.SetActive(false);
            gun.Node.SetActive(true);
            starts.Add((gun.styteRotate, gun.degreeStart));
        }

        Assert.Equal([(StyteRotate.clockwise, 30), (StyteRotate.counter_Clockwise, -30)], starts.Order());
    }
}
