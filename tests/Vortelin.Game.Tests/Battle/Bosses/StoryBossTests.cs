/*
 * Checks the story bosses' own mechanics, such as hats, apples, claws, boulders and split forms,
 * in a running battle. A test summons a boss, waits with RunUntil for the attack it needs, and
 * then hits the boss or one of its parts, or starts a routine by hand after stopping the boss's
 * own. Generous time limits allow for attacks that come late in a fight. Bosses are pooled, so
 * several tests kill one and summon it again, and go on using the first reference to find what the
 * earlier life left behind.
 */
namespace Vortelin.Tests;

public sealed class StoryBossTests : BossTest
{
    /// <summary>
    /// The right hat costs the owl a fifth of its health and yields no daggers; the two wrong ones
    /// cost nothing and yield ten between them.
    /// </summary>
    [Theory]
    [InlineData(true, 0.8f, 0)]
    [InlineData(false, 1, 10)]
    public void The_owl_is_hurt_by_the_right_hat_and_answers_wrong_ones_with_daggers(
        bool isRight,
        float health,
        int daggers
    )
    {
        var owl = Summon<Boss02_Controller>("Boss02");
        RunUntil(() => owl.listHats.Count > 0, timeLimit: 200);
        // An early hit must not cost a hat: all three still have to be in their places below.
        Hit(owl.listHats[0], 1e6f, IBulletInfo.BulletStyle.skill);
        RunUntil(() => owl.listHats[0].canBeDamaged);
        Assert.Equal([-2, 0, 2], owl.listHats.Select(hat => hat.Position.X));
        Assert.Equal(owl.listHats.Single(hat => hat.isContainBoss).Position, owl.Position);
        // While hidden, the owl isn't listed as an enemy; it must be the only one again when the
        // hats are gone.
        Assert.DoesNotContain(owl, Battle.enemyContainer.listEnemies);

        // FindAll gives a list of its own, so hats that leave listHats when they are hit don't
        // disturb the loop.
        owl.listHats.FindAll(hat => hat.isContainBoss == isRight).ForEach(hat => Hit(hat, 1e6f));
        RunUntil(() => owl.listHats.Count == 0, timeLimit: 1);

        Assert.Equal(health, owl.ratioCurrentHp, 0.001f);
        Assert.Equal(daggers, owl.listFeathers.Count);
        Assert.Equal([owl], Battle.enemyContainer.listEnemies);
    }

    [Fact]
    public void An_owl_killed_under_its_hat_leaves_no_daggers_and_comes_back_at_full_size()
    {
        var owl = Summon<Boss02_Controller>("Boss02");
        // Matches only when there is a hat and the first one can be damaged, so an empty list is
        // no error while waiting.
        RunUntil(() => owl.listHats is [{ canBeDamaged: true }, ..], timeLimit: 200);

        Kill(owl);

        Assert.Equal(0, Pools.Bosses.SpawnedCount);
        // The owl is killed while hidden, and whatever that did to its size must not carry over to
        // the next summon.
        Assert.Equal(Vector2.One, BossArena.Summon("Boss02").Node.Scale);
    }

    [Fact]
    public void An_owl_that_falls_as_its_hat_is_found_counts_though_the_game_is_closed()
    {
        var owl = Summon<Boss02_Controller>("Boss02");
        RunUntil(() => owl.listHats is [{ canBeDamaged: true }, ..], timeLimit: 200);
        owl.hp = 1;
        Hit(owl.listHats.Single(hat => hat.isContainBoss), 1e6f);
        // Waits for the death to begin, not to finish, so that leaving the battle falls in between
        // and still has to count the kill, once.
        RunUntil(() => !owl.IsAlive, timeLimit: 1);

        Battle.SettleOnLeaving();

        Assert.Equal(1, Tally.numBossesKilled);
    }

    [Fact]
    public void A_wrong_hat_throws_no_daggers_without_a_target()
    {
        var owl = Summon<Boss02_Controller>("Boss02");
        RunUntil(() => owl.listHats is [{ canBeDamaged: true }, ..], timeLimit: 200);
        // Aims at power-ups in place of the mount. If there is no such controller, the assignment
        // is skipped.
        owl.findTargetController?.targetType = FindTargetController.TargetType.powerUp;

        owl.listHats.First(hat => !hat.isContainBoss).DestroyEnemy();

        Assert.Empty(owl.listFeathers);
    }

    [Fact]
    public void Feathers_knock_down_all_but_one_apple_of_a_row()
    {
        var owl = Summon<Boss02_Controller>("Boss02");
        RunUntil(() => owl.listApples.Count > 0, timeLimit: 200);
        // A copy, since apples that are knocked down leave the owl's list and could no longer be
        // counted there.
        var row = owl.listApples.ToList();

        RunUntil(() => row.Count(owl.listApples.Contains) == 1);
        var last = row.Single(owl.listApples.Contains);
        // The survivor gets another second in which a late feather could still take it.
        RunSeconds(1);

        Assert.True(last.Node.IsActive && last.Position.X > -1);
    }

    [Fact]
    public void A_feather_whose_apple_vanished_does_not_hang_in_view()
    {
        var owl = Summon<Boss02_Controller>("Boss02");
        RunUntil(() => owl.listApples.Count > 0, timeLimit: 200);
        // With the owl's attacks stopped, the one feather spawned here is steered by the test
        // alone.
        owl.StopAllRoutines();
        var feather = Pools.Bosses.Spawn(owl.prefabFeather, new(-0.5f, 5));
        feather.Install(owl);
        Mount.Position = new(2, -4);

        // Uses the third apple, so the row must hold at least three as soon as it appears. The
        // apple is destroyed right after the shot, and the feather must still go away by itself.
        feather.ShotAtApple(owl.listApples[2], speedOfFeather: 10, speedOfApple: 6);
        owl.listApples[2].DestroyEnemy();

        RunUntil(() => !feather.Node.IsActive, timeLimit: 2);
    }

    [Fact]
    public void The_cat_makes_more_shadows_when_hurt_and_a_new_gun_in_each_life()
    {
        var cat = Summon<Boss03_Controller>("Boss03");
        // The number of shadows depends on lost health; at half health the peak has to be eight.
        cat.TakeDamage(null, cat.maxHp / 2);
        var most = 0;
        RunUntil(
            () =>
            {
                // Tracked inside the condition because shadows come and go, and the count at the
                // end of the wait may be below the peak.
                most = Math.Max(most, cat.listShadowController.Count);
                return cat.gun != null && cat.listMiniShadowController.Count > 0;
            },
            timeLimit: 400
        );
        Assert.Equal(8, most);

        Kill(cat);
        Assert.Equal(0, Pools.Bosses.SpawnedCount);
        BossArena.Summon("Boss03");

        // The second summon's result isn't kept: cat is expected to be the same pooled object, now
        // with a working gun that fires.
        RunUntil(() => cat.gun is { particles.Count: > 0, Node.IsActive: true }, timeLimit: 60);
    }

    [Fact]
    public void The_crabs_claws_stop_shots_unharmed_but_draw_no_aim_and_a_harmless_hit_does_not_stall_it()
    {
        var crab = Summon<Boss04Controller>("Boss04");
        RunUntil(() => crab.canBeDamaged);
        var wasStopped = false;
        var shot = Shot(1e6f);
        // The callback shows that the claw used up the shot, while the claw itself stays alive.
        shot.callbackSelfDestruction = () => wasStopped = true;
        crab.listArmController[0].SetUpHit(shot, Vector2.Zero);
        Assert.True(wasStopped && crab.listArmController[0].IsAlive);
        // Even a search from the claw's own position must find the crab's body and not the claw.
        Assert.Same(crab.Node, FindTargetController.FindEnemy(crab.listArmController[0].Position));

        crab.TakeDamage(null, 0);
        Assert.Equal(0, crab.phase);
        // Two full rounds of shooting and hiding prove that damage of zero didn't hold up the
        // attack loop.
        foreach (var state in new[] { "Shoot", "Hide", "Shoot", "Hide" })
            RunUntil(() => crab.viewObject.animator.CurrentState == state, timeLimit: 120);
    }

    [Fact]
    public void The_crab_can_be_made_to_fall_apart_and_be_whole_again()
    {
        var crab = Summon<Boss04Controller>("Boss04");
        RunUntil(() => crab.canBeDamaged);
        crab.StopAllRoutines();
        RunSeconds(3);
        List<int> lost = [];

        // Die reports each claw as it is lost; the indices have to arrive once each and in order.
        var collapse = crab.StartRoutine(crab.viewObject.Die(lost.Add));
        RunUntil(() => !collapse.IsRunning, timeLimit: 3);
        Assert.Equal([0, 1], lost);
        Assert.DoesNotContain(crab.listArmController, claw => claw.Node.IsActive);

        crab.viewObject.StartReset();
        Assert.All(crab.listArmController, claw => Assert.True(claw.Node.IsActive));
        Assert.Equal("Idle", crab.viewObject.animator.CurrentState);
    }

    [Theory, InlineData("Boss01"), InlineData("Boss02"), InlineData("Boss07")]
    public void What_a_boss_has_sent_out_goes_down_with_it(string name)
    {
        var boss = Summon<IBossController>(name);
        var field = Battle.enemyContainer.listEnemies;
        // Waits until the boss shares the field with something it sent out, as otherwise an empty
        // field at the end would prove nothing.
        RunUntil(() => field.Contains(boss) && field.Count > 1, timeLimit: 200);

        boss.SetUpDie();

        RunUntil(() => field.Count == 0, timeLimit: 20);
    }

    [Fact]
    public void The_bunny_boss_can_stage_a_crowd_that_falls_or_is_hurled_in_one_volley()
    {
        var boss = Summon<Boss07_Controller>("Boss07");
        RunUntil(() => boss.canBeDamaged);
        boss.StopAllRoutines();
        RunSeconds(3);

        boss.StartRoutine(boss.Tutorial_SummonAllBunnies1SideRoutine(side: 1));
        RunUntil(() => boss.listMiniBunnyController.Count == 30, timeLimit: 5);
        // Poison must not take hold of a single bunny of the crowd.
        boss.listMiniBunnyController[0].SetUpPoison(new IBulletInfo(), 9, 1);
        Assert.False(boss.listMiniBunnyController[0].isPoisoned);
        RunSeconds(1);
        boss.ShootAllBunnyZigzag();
        RunUntil(() => boss.listMiniBunnyController.Count == 0, timeLimit: 4);

        // A second crowd comes from the other side, which also shows that the first volley left
        // the list ready to be filled again.
        boss.StartRoutine(boss.Tutorial_SummonAllBunnies1SideRoutine(side: -1));
        RunUntil(() => boss.listMiniBunnyController.Count == 30, timeLimit: 5);
        boss.StartRoutine(boss.Turotial_ShootAllBunnyToPlayer1SideRoutine());
        RunUntil(() => boss.listMiniBunnyController.Count == 0, timeLimit: 5);
    }

    /// <summary>
    /// The ring grows with lost health: 8 pieces after a tenth is gone, 16 after nine tenths. The
    /// style of the second hit varies along with it.
    /// </summary>
    [Theory]
    [InlineData(IBulletInfo.BulletStyle.normal, 0.1f, 8)]
    [InlineData(IBulletInfo.BulletStyle.skill, 0.9f, 16)]
    public void The_dragons_boulder_bursts_once_into_a_ring_and_is_replaced(
        IBulletInfo.BulletStyle style,
        float lost,
        int ring
    )
    {
        var dragon = Summon<Boss05_Controller>("Boss05");
        RunUntil(() => dragon.boulderController != null);
        dragon.TakeDamage(null, lost * dragon.maxHp);
        var boulder = Assert.IsType<Boss05Boulder_Controller>(dragon.boulderController);

        Hit(boulder, 1e6f);
        // The boulder has burst by now, so this hit must not add a second ring.
        Hit(boulder, 1e6f, style);
        RunSeconds(0.4f);

        Assert.Equal(ring, dragon.boulderGunController?.particles.Count);
        var swept = Tally.numBulletsDestroyed;
        // A skill on the dragon removes the ring, but those pieces must not be counted as
        // destroyed bullets.
        Hit(dragon, 1, IBulletInfo.BulletStyle.skill);
        Assert.Equal((0, swept), (dragon.boulderGunController?.particles.Count, Tally.numBulletsDestroyed));
        // The replacement is recognised by full health and by its place to the right of x = 2.
        RunUntil(() => dragon.boulderController is { ratioCurrentHp: 1, Position.X: > 2 });
    }

    [Fact]
    public void The_machine_splits_down_to_seven_forms_and_counts_as_one_boss_in_each_life()
    {
        var machine = Summon<Boss06Controller>("Boss06");
        for (var life = 1; life <= 2; life++)
        {
            List<float> bar = [];
            // One form falls per pass. Seven passes are needed, and the bar read after each hit
            // goes from 600 down to 0 in steps of 100.
            while (machine.IsAlive)
            {
                RunUntil(() => Forms().Any(form => form.canBeDamaged));
                RunUntil(() => machine.myGunController?.particlesCharge.Count > 0);
                var form = Forms().Last(form => form.canBeDamaged);
                // Every form is burned, yet numMonstersPoisoned may rise by only one in each life.
                form.SetUpBurned(1, 1);
                Hit(form, 1e6f, IBulletInfo.BulletStyle.skill);
                bar.Add(Battle.bossHealthBar.GetCurrentHp());
                // Without this wait the next pass could pick the form that is just falling.
                RunUntil(() => !form.Node.IsActive);
            }
            RunUntil(() => Pools.Bosses.SpawnedCount == 0);

            Assert.Equal([600, 500, 400, 300, 200, 100, 0], bar);
            Assert.Equal(
                [life, life, life, life],
                [
                    Tally.numBossesKilled,
                    Tally.numBoss06Killed,
                    Tally.numBossKilledUsingSpecialSkill,
                    Tally.numMonstersPoisoned,
                ]
            );
            // The loop goes on with the old reference, which works only because the pool hands out
            // the same machine.
            Assert.Same(machine, BossArena.Summon("Boss06"));
        }

        // Reads the live enemy list on every call, so forms that split off during a wait are seen.
        static IEnumerable<Boss06FormController> Forms() =>
            Battle.enemyContainer.listEnemies.OfType<Boss06FormController>();
    }

    [Theory]
    [InlineData("Boss04")]
    [InlineData("Boss08")]
    public void Neither_a_spin_nor_a_recoil_takes_a_boss_under_the_health_bar(string name)
    {
        var boss = Summon<StoryBossController>(name);
        RunUntil(() => boss.canBeDamaged);
        RunSeconds(3);

        var (longest, since) = (0f, Time.Now);
        for (var end = Time.Now + 60; Time.Now < end; RunFrames(1))
        {
            // The clock restarts whenever the head is clear of the top 0.55 units of the view, so
            // longest is the longest single stay in that strip and not the sum.
            if (Head() < Camera.Main.View.Top - 0.55f)
                since = Time.Now;
            longest = Math.Max(longest, (float)(Time.Now - since));
        }
        Assert.InRange(longest, 0, 0.4f);

        float Head()
        {
            var (body, angle) = (boss.bodyCharInfo, boss.Node.Rotation * Maths.DegreesToRadians);
            // The height of the turned body's bounding box: at 0 degrees it is the body's height,
            // at 90 its width, and in between a mix of both.
            var reach =
                Math.Abs(body.sizeOnCamera.X * MathF.Sin(angle)) + Math.Abs(body.sizeOnCamera.Y * MathF.Cos(angle));
            return boss.Position.Y + body.centerPos.Y + reach / 2;
        }
    }

    [Fact]
    public void A_skill_on_the_ox_clears_and_counts_its_bullets()
    {
        var ox = Summon<Boss08Controller>("Boss08");
        RunUntil(() => ox.canBeDamaged);
        ox.myGunController.StartShootSpeadBullets(false, 16, 2.5f);
        ox.myGunController.StartShootZigzagBullet(Vector2.Down);

        Hit(ox, 1);
        Assert.Equal(0, Tally.numBulletsDestroyed);
        Hit(ox, 1, IBulletInfo.BulletStyle.skill);

        // The 16 spread bullets and the 2 of the zigzag shot; the plain hit before must have swept
        // away none.
        Assert.Equal(18, Tally.numBulletsDestroyed);
        Assert.Equal(0, ox.myGunController.particleSpreadBullet.Count);
    }

    [Fact]
    public void Alchemy_turns_a_bosss_bullets_into_gold()
    {
        var ox = Summon<Boss08Controller>("Boss08");
        RunUntil(() => ox.canBeDamaged);
        ox.myGunController.StartShootSpeadBullets(false, 16, 2.5f);
        var bang = Node.Create("Bang")
            .Attach(new AlchemyBangController { itemGoldHolder = Items.GoldHolder.Prototype, LimitGold = 50 });
        var shot = Shot(1);
        shot.style = IBulletInfo.BulletStyle.skill;
        // The shot is tied to the alchemy only through this collider, which sits on a child of the
        // node that carries the controller.
        shot.mainCollider = bang.Node.AddChild("HitArea").Attach(new CircleCollider());

        ox.SetUpHit(shot, ox.Position);

        // One gold for each of the 16 bullets, well under the limit of 50, and no bullet left in
        // the gun.
        Assert.Equal((16, 0), (Battle.itemGoldContainer.listGold.Count, ox.myGunController.particleSpreadBullet.Count));
    }

    [Fact]
    public void The_oxs_weave_does_not_compound_when_its_gun_is_reused()
    {
        var gun = Summon<Boss08Controller>("Boss08").myGunController;

        gun.Install(2);
        gun.Install(2);

        // If the second Install multiplied what the first one set, these would be 4 and -4.
        Assert.Equal((2, -2), (gun.particleZigzag.WeaveScale, gun.particleZigzag2.WeaveScale));
    }

    [Fact]
    public void The_ox_can_butt_and_go_back_to_its_idle_pose()
    {
        var ox = Summon<Boss08Controller>("Boss08");
        RunUntil(() => ox.canBeDamaged);
        ox.StopAllRoutines();
        RunSeconds(3);

        var butt = ox.StartRoutine(ox.viewObject.StartCastChargeAttack());
        // First the pose must be reached, then the routine must end by itself, before idling is
        // asked for.
        RunUntil(() => ox.viewObject.animator.CurrentState == Boss08Object.triggerCastChargeAttack, timeLimit: 0.5f);
        RunUntil(() => !butt.IsRunning, timeLimit: 2);
        ox.viewObject.StartIdle();
        RunUntil(() => ox.viewObject.animator.CurrentState == "Idle", timeLimit: 1);
    }

    [Fact]
    public void The_oxs_boomerang_leaves_a_trail_that_is_turned_as_it_is()
    {
        var ox = Summon<Boss08Controller>("Boss08");
        RunUntil(() => ox.listBoomerangs.Count > 0, timeLimit: 400);
        // Gives the trail time to hold more than one particle.
        RunSeconds(0.3f);

        var boomerang = ox.listBoomerangs[0].Node;
        var trail = boomerang.Get<ParticleEmitter>();

        Assert.True(trail?.Count > 1);
        // Compared with a tolerance of 20, as the boomerang may have turned since the trail's
        // rotation was set.
        Assert.Equal(boomerang.Rotation, trail.StartRotation.Min, 20f);
    }

    [Fact]
    public void An_ox_killed_between_two_charges_can_be_hit_in_its_next_life()
    {
        var ox = Summon<Boss08Controller>("Boss08");
        // A disabled body collider marks the gap between charges; killing the ox here checks that
        // its next life switches the collider on again.
        RunUntil(() => !ox.viewObject.bodyCollider.Enabled, timeLimit: 400);

        Kill(ox);
        BossArena.Summon("Boss08");

        Assert.True(ox.viewObject.bodyCollider.Enabled);
    }

    [Theory]
    [InlineData("Boss02", typeof(Boss02Bullet_Controller))]
    [InlineData("Boss02", typeof(Boss02Apple_Controller))]
    [InlineData("Boss03", typeof(Boss03Shadow_Controller))]
    [InlineData("Boss03", typeof(Boss03MiniShadow_Controller))]
    [InlineData("Boss08", typeof(Boss08BoomerangController))]
    public void What_a_boss_throws_hurts_the_mount(string name, Type kind)
    {
        var boss = Summon<IBossController>(name);
        RunUntil(() => Thrown().Any(), timeLimit: 400);
        boss.StopAllRoutines();
        var (piece, health) = (Thrown().First(), Mount.hp);
        // Leaves only the chosen piece active among the pool's children, so lost health can't come
        // from another one. The copy keeps the loop independent of changes to the children.
        foreach (var other in Pools.Bosses.Node.Children.Where(node => node != piece.Node).ToList())
            other.SetActive(false);

        // Has to be off, or a hit would cost no health and the wait would run out.
        Mount.immortal = false;
        RunUntil(
            () =>
            {
                // Keeps the mount on the piece while it moves, so the result doesn't depend on the
                // piece's path.
                Mount.Position = piece.Position;
                return Mount.hp < health;
            },
            timeLimit: 1
        );

        // Searches afresh on each call and takes only pieces below y = 3.
        IEnumerable<Component> Thrown() =>
            Pools
                .Bosses.Node.GetAllInChildren<Component>()
                .Where(piece => kind.IsInstanceOfType(piece) && piece.Position.Y < 3);
    }

    [Theory]
    [InlineData("Boss02", typeof(Boss02Bullet_Controller))]
    [InlineData("Boss03", typeof(Boss03MiniShadow_Controller))]
    public void A_skill_sweeps_away_what_a_boss_throws(string name, Type kind)
    {
        var boss = Summon<IBossController>(name);
        var pieces = Pools.Bosses.Node;
        RunUntil(() => pieces.GetAllInChildren<BossBullet>().Exists(kind.IsInstanceOfType), timeLimit: 400);
        boss.StopAllRoutines();
        var piece = pieces.GetAllInChildren<BossBullet>().Find(kind.IsInstanceOfType);
        // A bare collider with the skill tag stands for the skill and is passed straight to the
        // trigger handler, so no real collision is needed.
        var skill = Node.Create("Skill").Attach(new CircleCollider());
        skill.Node.Tag = Tags.Skill;
        var swept = Tally.numBulletsDestroyed;

        piece?.OnEventTriggerEnter2D(skill);

        Assert.Equal((false, swept + 1), (piece?.Node.IsActive, Tally.numBulletsDestroyed));
    }

    [Fact]
    public void Gas_does_nothing_to_the_limbs_and_living_shots_of_a_boss()
    {
        var crab = Summon<Boss04Controller>("Boss04");
        RunUntil(() => crab.canBeDamaged);
        AssertImmune(crab.listArmController[0]);

        var dragon = Summon<Boss05_Controller>("Boss05");
        RunUntil(() => dragon.boulderController != null);
        AssertImmune(dragon.boulderController);

        static void AssertImmune(IEnemyController? part)
        {
            part?.SetUpPoison(Explosions.Gas().Build(), 9, 1);
            // A missing part fails as well, because Assert.False doesn't accept null.
            Assert.False(part?.isPoisoned);
        }
    }

    private static IBulletInfo Shot(float damage) =>
        new() { isInstalled = true, valueDetail = { damageBasic = damage } };

    /// <summary>
    /// Goes through SetUpHit like a real shot, at the enemy's own position; a plain hit is the
    /// default style.
    /// </summary>
    private static void Hit(IEnemyController enemy, float damage, IBulletInfo.BulletStyle style = default)
    {
        var shot = Shot(damage);
        shot.style = style;
        enemy.SetUpHit(shot, enemy.Position);
    }

    /// <summary>
    /// Waits until the boss is back in the pool, so what it leaves behind can be checked and the
    /// next summon can reuse it.
    /// </summary>
    private static void Kill(IBossController boss)
    {
        boss.SetUpDie();
        RunUntil(() => !Pool.IsSpawned(boss));
    }
}
