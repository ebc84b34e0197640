/*
 * Fires bullets of many kinds at motionless dummies and checks whom they hit, how they fly and
 * what remains in the pools. A typical test builds a bullet template, places dummies, fires with
 * FireOnce or a gun set up by Stand, steps the clock and then looks at Flying, the dummies' hit
 * counts or the battle's tally. The pools are shared by everything in a battle, so tests with
 * several rounds clear away their dummies or wait for explosions to end before the next round. A
 * few tests cover explosions, target finders and auras in the same way.
 */
namespace Vortelin.Tests;

public sealed class BulletTests : WeaponTest
{
    [Fact]
    public void Every_kind_hurts_and_leaves_nothing_behind()
    {
        foreach (var (name, build) in Armoury.Samples)
        {
            // Three dummies side by side catch shots that spread or swerve; only their summed
            // damage has to be above zero.
            Dummy[] dummies = [Dummy.Place(0, 2), Dummy.Place(1, 2), Dummy.Place(-1, 2)];
            var gun = Armoury.Stand(build, Low);
            gun.SetUpShot();
            RunSeconds(3);
            gun.SetUpStopShot();
            Assert.True(dummies.Sum(dummy => dummy.Damage) > 0, $"{name} did no damage.");

            Array.ForEach(dummies, dummy => dummy.DestroyEnemy());
            // Bullets, explosions and effects may outlive the firing, so they get seven seconds to
            // end. Anything still spawned after that would also spoil the count for the next
            // sample.
            RunSeconds(7);
            var left = Pools.BulletsOfPlayer.SpawnedCount + Pools.Explosions.SpawnedCount + Pools.Effects.SpawnedCount;
            Assert.True(left == 0, $"{name} left {left} objects behind.");
        }
    }

    [Fact]
    public void Piercing_bouncing_and_splitting_hit_whom_they_should()
    {
        (GunController Gun, Template Bullet, int[] Hits)[] cases =
        [
            (new GunNormalController(), Bullets.Plain(Dart), [1, 0, 0, 0]),
            (new GunNormalController(), Bullets.Plain(Dart with { Pierces = true }), [1, 1, 1, 0]),
            (
                new GunNormalController(),
                Bullets.Of(Dart, _ => new BulletOfPet93Controller { numHitToTransform = 1 }),
                [1, 1, 0, 0]
            ),
            (new GunPingPongController { maxCountPingPong = 1 }, Bullets.PingPong(Dart), [1, 0, 0, 1]),
            (new GunNormalController(), Bullets.Splitting(Dart), [1, 1, 0, 1]),
            (
                new GunNormalController(),
                Bullets.Plain(Dart with { Explosion = Explosions.Blast("steel", 1.2f) }),
                [1, 0, 0, 1]
            ),
        ];
        foreach (var (gun, bullet, hits) in cases)
        {
            // The first three dummies stand in the line of fire, and the fourth is off to the
            // side, in the order of the expected hits. From the first, the fourth is about 0.86
            // away and the second is 2, so a blast or a bounce at the first reaches the fourth but
            // not the second. [1, 0, 0, 1] therefore means one direct hit and one to the side.
            Dummy[] dummies = [Dummy.Place(0, 0), Dummy.Place(0, 2), Dummy.Place(0, 4), Dummy.Place(0.7f, 0.5f)];
            FireOnce(gun, bullet);
            RunSeconds(2);
            Assert.Equal(hits, dummies.Select(dummy => dummy.Hits));
            Array.ForEach(dummies, dummy => dummy.DestroyEnemy());
        }
    }

    [Theory]
    [InlineData(1, true)]
    [InlineData(2, false)]
    public void A_boss_s_shot_that_is_put_out_bursts_the_less_the_larger_it_is(float size, bool isLarge)
    {
        // The enemy shot crawls at 0.1, so it is still near the barrel when the cancelling bullet
        // gets there.
        var barrel = BossParts.Barrel(Node.Create("Gun"), Shot.Foe("flame", 1), speed: 0.1f);
        barrel.sizeColliderOfBullet = new(size);
        barrel.Install();
        barrel.particleSystem.Emit();

        FireOnce(new GunNormalController(), Bullets.Cancelling(Dart));
        // Stopping at the very step on which the tally rises catches the burst effect while it is
        // still spawned. Size 1 must give the large effect and size 2 must not.
        RunUntil(() => Tally.numBulletsDestroyed == 1, timeLimit: 2);

        Assert.Equal(isLarge, Pools.Effects.For(Effects.MonsterDieLarge).Spawned.Any());
    }

    [Fact]
    public void A_missile_without_a_target_flies_on_faster_and_faster()
    {
        FireOnce(new GunNormalController(), Bullets.Missile(Dart));
        // A few frames let the missile get under way, so its place and speed are measured in
        // flight and not at launch.
        RunFrames(3);
        var missile = Assert.Single(Pools.BulletsOfPlayer.Node.GetAllInChildren<HomingBulletController>());
        var (start, speed) = (missile.Position, missile.speed);

        RunSeconds(0.3f);

        Assert.True(missile.Position.Y > start.Y && missile.speed > speed);
    }

    [Fact]
    public void An_enemy_carries_three_bubbles_which_burst_when_it_leaves()
    {
        var blast = Explosions.Blast("water");
        var (dummy, bubble) = (Dummy.Place(0, 0), Bullets.ClingingBubble(Dart with { Explosion = blast }));
        // The gun goes on firing for a second, so more seeds than three can arrive; the count of
        // three shows the limit per enemy and not the number of shots.
        Stand(new GunBubbleController { HarmlessBulletPrefab = Bullets.BubbleSeed(Dart) }, bubble, 10).SetUpShot();
        RunSeconds(1);
        Assert.Equal(3, Flying(bubble).Count);

        dummy.DestroyEnemy();
        // No frame passes between the enemy's end and this check: the bubbles have to burst within
        // DestroyEnemy, each leaving one blast.
        Assert.Empty(Flying(bubble));
        AssertNear([1.6f, 1.6f, 1.6f], Pools.Explosions.For(blast).Spawned.Select(node => node.Scale.X));
    }

    [Fact]
    public void An_enemy_that_blinks_away_takes_none_of_those_along_that_a_magnet_has_pulled_to_it()
    {
        var (blinking, pulled) = (Dummy.Place(0, 0), Dummy.Place(0.8f, 0.5f));
        FireOnce(new GunNormalController(), Bullets.Electrified(Dart));
        RunUntil(() => pulled.isGravitated, timeLimit: 2);

        // The magnet's holder jumps 100 units up while the other dummy is being pulled. The pull
        // has to let go: the flag clears, and the pulled dummy stays near its old height instead
        // of following.
        blinking.Position = new(0, 100);
        RunSeconds(0.2f);

        Assert.False(pulled.isGravitated);
        Assert.InRange(pulled.Position.Y, -1, 1);
    }

    [Fact]
    public void A_dark_hole_bullet_explodes_once_however_often_it_is_ended()
    {
        var (hole, bullet) = (Explosions.DarkHole("steel"), Bullets.DarkHole(Dart));
        FireOnce(new GunNormalController(), bullet);
        var shot = Flying(bullet)[0].Require<BulletController>();
        // An explosion is added to the shot, which is then ended twice with no frame between. Only
        // one may come of it, so the second call has to find the bullet already spent.
        shot.AddEffectExplode(shot.bulletInfo, null, shot.Position);
        shot.SelfDestruction();
        shot.SelfDestruction();
        RunSeconds(0.3f);

        Assert.Single(Pools.Explosions.For(hole).Spawned);
        Assert.Empty(Flying(bullet));
    }

    [Fact]
    public void A_bullet_taken_back_in_flight_never_arrives()
    {
        var exploding = Dart with { Explosion = Explosions.Blast("water") };
        Template[] bullets =
        [
            Bullets.Of(exploding, _ => new FrostBallController()),
            Bullets.Of(Dart, _ => new HomingOrbController { frozenRayPrefab = Logged, numFrozenRay = 3 }),
        ];
        foreach (var bullet in bullets)
        {
            FireOnce(new GunNormalController { rangeShot = 3 }, bullet);
            RunFrames(3);
            // The bullet goes back to its pool while still short of its goal at range 3. Work it
            // had scheduled for its arrival must lapse with it; otherwise a blast or the frozen
            // rays would appear during the next half second.
            Pool.Release(Flying(bullet)[0]);
            RunSeconds(0.5f);
        }

        Assert.Empty(Launches);
        Assert.Equal(0, Pools.Explosions.SpawnedCount);
    }

    [Fact]
    public void The_gravity_bullet_and_the_slash_work_under_a_climbed_camera()
    {
        var (gravity, slash) = (Bullets.Gravity(Dart), Bullets.Slash(Dart));
        var slasher = Armoury.Stand(host => Guns.Slasher(host, Dart), Low);
        // The first slash is fired before the camera moves and has half a second to finish. The
        // single slash counted at the end is then the one fired after the climb.
        slasher.ShotAtTarget(Dummy.Place(0, 0));
        RunSeconds(0.5f);
        Battle.MainCamera.Node.Position = new Vector2(0, 30);
        RunSeconds(0.1f);

        // Both shots happen about 30 units up, around the camera's new place. Code that measured
        // the screen from the world's origin would take them for out of view and end them.
        Armoury.Stand(host => Guns.Friend(host, new GunNormalController(), gravity), new Vector2(0, 27)).SetUpShotOne();
        slasher.ShotAtTarget(Dummy.Place(2, 30));
        RunSeconds(0.1f);

        Assert.Single(Flying(gravity));
        Assert.Single(Flying(slash));
    }

    [Fact]
    public void Sown_pieces_keep_their_shooter_and_are_thrown_once()
    {
        var piece = Bullets.Patch(Dart);
        var record = new IBulletInfo { whoShot = Mount };
        var explosion = Battle.explosionManager.CreateExplosion(
            Explosions.Sowing("wood", 1, piece, 4, 1),
            default,
            record
        );
        // The second call must sow nothing. Four pieces in total, all four with the mount as
        // shooter, rule out both a second throw and a piece without its owner.
        explosion?.SelfDestruction();
        explosion?.SelfDestruction();

        Assert.Equal(4, Flying(piece).Count(node => node.Require<BulletController>().bulletInfo.whoShot == Mount));
        Assert.Equal(4, Flying(piece).Count);
    }

    [Fact]
    public void Recallable_bullets_wait_at_the_edge_and_fly_home()
    {
        var bullet = Bullets.Of(Dart, _ => new BulletRecallableController());
        var gun = FireOnce(new GunNormalRecallController { canAddBulletToSaveList = true }, bullet);
        RunSeconds(2);
        // After two seconds the bullet is still in flight but held in a narrow band of height,
        // where the gun can call it back.
        Assert.InRange(Assert.Single(Flying(bullet)).Position.Y, 4.6f, 4.9f);

        gun.Recall();
        RunSeconds(0.2f);
        Assert.Empty(Flying(bullet));
        // Coming home has to take the bullet off the gun's list as well as out of the air, or a
        // later recall would reach for a bullet that is gone.
        Assert.Empty(gun.listBulletSaved);
    }

    [Fact]
    public void A_zone_travels_to_a_point_and_ends_there()
    {
        var zone = Battle.explosionManager.CreateExplosion(
            Explosions.Zone("fire", 0.5f, 1),
            Low,
            new() { whoShot = Mount }
        );
        // This value ties the zone's end to reaching its goal instead of to a fixed time, so it
        // has to be set before the move begins.
        Assert.IsType<ExplosionType02Controller>(zone).timeToSelfDestruction = ExplosionType02Controller.UntilArrival;
        var dummy = Dummy.Place(0, 0);
        zone.SetUpMove(new(0, 2), speed: 4);
        RunSeconds(0.9f);
        // The dummy at the origin lies on the way to (0, 2) and is hit repeatedly as the zone
        // passes over it, not just once on contact.
        Assert.True(dummy.Hits > 1 && zone.Position.Y > 1.5f);

        RunSeconds(1);
        Assert.Equal(0, Pools.Explosions.SpawnedCount);
    }

    [Fact]
    public void A_ray_bullet_that_hits_sends_rays_on_without_hurting()
    {
        var ray = Bullets.Of(Dart, _ => new Pet67BulletHomingController());
        var bullet = Bullets.Of(
            Dart,
            _ => new BulletController
            {
                shootRay = true,
                rayPrefab = ray,
                numberOfRays = 4,
                rayDegree = 90,
                raySpeed = 7,
            }
        );
        Dummy.Place(0, 0);
        FireOnce(new GunNormalController(), bullet);
        // The rays are counted as soon as the bullet has gone, before they have had time to leave
        // the screen.
        RunUntil(() => Flying(bullet).Count == 0, timeLimit: 2);

        Assert.Equal(4, Flying(ray).Count);
    }

    [Fact]
    public void A_claw_shakes_the_view_as_it_sets_off()
    {
        FireOnce(new GunNormalController(), Bullets.Of(Dart, _ => new ClawController()));
        RunFrames(3);
        Assert.Equal(ShakeController.State.shake, Battle.shakeController.state);
    }

    [Theory]
    [InlineData(1, false)]
    [InlineData(4, true)]
    public void A_fire_hole_burns_as_wide_as_it_is_told(float width, bool reaches)
    {
        var hole = Explosions.FireHole(Node.Create("Caster"));
        // The dummy stands 1.5 to the side, so a width of 1 has to miss it and a width of 4 has to
        // reach it.
        var dummy = Dummy.Place(1.5f, 0);
        hole.Install();
        hole.bulletInfo.Init(Stand(new GunNormalController(), Logged), true);
        hole.bulletInfo.BecomeArea();
        hole.timeDuration = 1;
        hole.SetRadius(width);
        hole.SetUpExplode();
        RunSeconds(1);
        Assert.Equal(reaches, dummy.Hits > 0);
    }

    [Fact]
    public void A_slowed_guns_bullets_fly_slower_once_it_is_installed()
    {
        var (gun, dart) = (new GunNormalController(), Bullets.Plain(Dart));
        // The 9 is set before the gun is installed and has to be overwritten by installing. If it
        // lasted, the first dart would fly at a speed other than the normal one, and the quarter
        // expected below would not come out.
        gun.SetSpeedOfBulletMultiplier(9);
        Stand(gun, dart).SetUpShotOne();
        RunFrames(2);
        var full = Assert.Single(Flying(dart)).Require<BulletController>().speed;
        // The first dart has to be gone, or Assert.Single below would find two.
        RunUntil(() => Flying(dart).Count == 0);

        gun.SetSpeedOfBulletMultiplier(GunController.PlayerBulletSpeedMultiplier / 4);
        gun.SetUpShotOne();
        RunFrames(2);
        Assert.Equal(full / 4, Assert.Single(Flying(dart)).Require<BulletController>().speed, 0.01f);
    }

    [Fact]
    public void A_cancelling_bullet_puts_out_one_enemy_bullet()
    {
        Armoury.Stand(host => Guns.Foe(host, new GunNormalController()), new Vector2(0, 2)).SetUpShotOne();
        FireOnce(new GunNormalController(), Bullets.Cancelling(Dart));
        RunSeconds(0.5f);

        Assert.Equal(
            (1, 0, 0),
            (Tally.numBulletsDestroyed, Pools.BulletsOfEnemy.SpawnedCount, Pools.BulletsOfPlayer.SpawnedCount)
        );
    }

    [Fact]
    public void Flak_bursts_on_an_enemy_bullet_and_a_bomb_beside_its_goal()
    {
        var exploding = Dart with { Explosion = Explosions.Blast("water") };
        Armoury.Stand(host => Guns.Foe(host, new GunNormalController()), new Vector2(0, 2)).SetUpShotOne();
        FireOnce(new GunNormalController(), Bullets.Flak(exploding));
        RunUntil(() => Pools.Explosions.SpawnedCount == 1, timeLimit: 1);
        // The count must fall back to zero, because the bombs below are recognised by it rising to
        // one again.
        RunUntil(() => Pools.Explosions.SpawnedCount == 0, timeLimit: 3);

        Template[] bombs =
        [
            Bullets.Of(exploding, _ => new BulletBombController()),
            Bullets.Of(exploding, _ => new FrostBallController()),
        ];
        foreach (var bomb in bombs)
        {
            FireOnce(new GunNormalController { rangeShot = 4 }, bomb);
            RunUntil(() => Pools.Explosions.SpawnedCount == 1, timeLimit: 1);
            var blast = Pools.Explosions.SubPools.SelectMany(pool => pool.Spawned).Single();
            // With a range of 4, each bomb bursts 4 above where it was fired, give or take 0.2,
            // though there is no enemy to hit.
            Assert.Equal(Low.Y + 4, blast.Position.Y, 0.2f);
            RunUntil(() => Pools.Explosions.SpawnedCount == 0, timeLimit: 3);
        }
    }

    [Fact]
    public void A_finder_keeps_to_its_target_until_that_is_gone()
    {
        var finder = Node.Create("Finder")
            .Attach(
                new FindTargetController
                {
                    targetType = FindTargetController.TargetType.enemy,
                    lockTargetOnAwake = true,
                }
            );
        var first = Dummy.Place(0, 2);
        RunFrames(3);
        var nearer = Dummy.Place(0, 1);
        RunFrames(3);
        // A closer dummy has appeared, yet the lock stays on the first one, and LockedOrNearest
        // prefers the lock to the nearest.
        Assert.Same(first.Node, finder.TargetLocked);
        Assert.Same(first.Node, finder.LockedOrNearest());

        first.DestroyEnemy();
        RunFrames(3);
        Assert.Same(nearer.Node, finder.TargetLocked);

        finder.StopAutoLockTarget();
        nearer.DestroyEnemy();
        Dummy.Place(0, 3);
        RunFrames(3);
        // With automatic locking stopped, the finder neither drops the destroyed target nor takes
        // up the new dummy, so callers can still hold a node that has left the battle.
        Assert.Same(nearer.Node, finder.TargetLocked);
    }

    [Fact]
    public void An_aura_lasts_while_it_is_renewed_and_reports_its_end_once()
    {
        var (aura, ends) = (Pools.Effects.Spawn(Effects.Mark("armour", 1, 1)), 0);
        aura.Install(new Vector2(0.5f, 2), () => ends++);
        for (var i = 0; i < 4; i++)
        {
            RunSeconds(0.5f);
            aura.ResetCountTime();
        }
        // Renewed every half second, the aura is still there after two seconds. Of the size (0.5,
        // 2) it was given, the 0.5 comes out as 1 and the 2 is kept.
        Assert.Equal((true, new Vector2(1, 2)), (aura.isSpawned, aura.Node.Scale));

        aura.ForcedToDisappear();
        RunFrames(2);
        Assert.Equal((false, 1), (aura.isSpawned, ends));
    }

    [Fact]
    public void A_missile_turns_on_to_its_target_and_holds_when_stopped()
    {
        var target = Dummy.Place(2, 0);
        var missile = new HomingMissle
        {
            targetTransform = target,
            originVelocty = 1,
            originRotationSpeed = MathF.PI,
        };
        Node.Create("Missile").Attach(missile).Shoot(2);
        RunUntil(() => Vector2.Distance(missile.Position, target.Position) < 0.1f, timeLimit: 1.5f);

        missile.StopMove();
        var place = missile.Position;
        RunSeconds(0.2f);
        // Exact equality is meant: a stopped missile must not drift at all.
        Assert.Equal(place, missile.Position);
    }

    [Fact]
    public void A_trapping_bubble_slows_the_mount_without_hurting_it()
    {
        var health = Mount.hp;
        // Immortality at the start would hide any harm from the bubble, so the shot waits until it
        // has worn off.
        RunUntil(() => !Mount.immortal);
        Armoury
            .Stand(
                host => Guns.Foe(host, new GunNormalController(), Bullets.TrappingBubble()),
                Mount.Position + new Vector2(0, 2)
            )
            .SetUpShotOne();
        RunSeconds(1);

        // The mount's health is unchanged, but its main gun fires at half speed, and the bubble
        // itself is used up.
        Assert.Equal((health, 0.5f, 0), (Mount.hp, MainGun.attackSpeedMultiplier, Pools.BulletsOfEnemy.SpawnedCount));
    }

    [Fact]
    public void The_creature_shot_crosses_the_screen_and_ends_itself()
    {
        var template = Bullets.Of(
            Dart,
            parts => new OrrowenSkillController
            {
                body = parts.Picture.Node.Attach(new OrrowenSkillBodyController { speed = 20 }),
            }
        );
        var body = Pools.BulletsOfPlayer.Spawn(template).body;
        Assert.Equal(-3, body.Position.X);

        RunUntil(() => Flying(template).Count == 0, timeLimit: 2);
        // The body keeps its last position after going back to the pool, so it can be read here.
        // From -3 to 12 is 15 units, which takes 0.75 seconds at speed 20, well inside the limit
        // of 2.
        Assert.Equal(12, body.Position.X);
    }

    [Fact]
    public void An_alchemy_bang_sweeps_enemy_bullets_only_and_pays_the_surplus_as_one_coin()
    {
        var template = Bullets.Of(
            Dart,
            parts =>
            {
                (parts.HitArea.Radius, parts.HitArea.Layer, parts.HitArea.Node.Tag) = (2, Layers.Skill, Tags.Skill);
                return new AlchemyBangController { itemGoldHolder = Items.GoldHolder.Prototype, LimitGold = 3 };
            }
        );
        var bang = Pools.BulletsOfPlayer.Spawn(template, new Vector2(0, 2));
        // The enemy gun stands at the bang's centre, so its five bullets start inside the radius
        // of 2.
        Armoury
            .Stand(host => Guns.Foe(host, new GunNormalController { numerOfBulletPerWave = 5 }), bang.Position)
            .SetUpShotOne();
        FireOnce(new GunNormalController(), Logged);
        RunSeconds(0.4f);
        // Five bullets are swept up but only three coins drop, as LimitGold is 3. The player's own
        // bullet, fired through the same stretch, must still be flying.
        Assert.Equal((5, 3, 1), (Tally.numBulletsDestroyed, Pools.Items.SpawnedCount, Flying(Logged).Count));

        bang.SelfDestruction();
        // The two bullets above the limit are paid out when the bang ends, as one further coin: 3
        // + 1 = 4.
        Assert.Equal(4, Pools.Items.SpawnedCount);
    }
}
