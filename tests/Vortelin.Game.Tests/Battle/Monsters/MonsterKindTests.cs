/*
 * Checks the traits that set single kinds of monster apart: how they fire, split, burrow, carry
 * shots, take status effects, drop items and die. A test places a monster in the running battle
 * through the base class, puts it into the state in question by hits or direct calls, steps the
 * simulated time, and compares the monster, the pools and the Tally counters. Time passes only
 * through the Run helpers, and SpeedOf and Kill use them too, so the order of calls decides how
 * much of a timed effect is left. The pools and counters are shared by the whole battle, which is
 * why several tests can expect exact totals.
 */
using StatusRoll = Vortelin.Game.IEnemyController.StatusRoll;

namespace Vortelin.Tests;

public sealed class MonsterKindTests : MonsterTest
{
    /// <summary>
    /// The rows differ in what sets the pace of fire, as a slow or a freeze has to reach the cycle,
    /// the animation, the gun and the timeline alike.
    /// </summary>
    [Theory]
    [InlineData("Monster28")] // by its cycle
    [InlineData("Monster14")] // by its cycle, at its gun's rate
    [InlineData("Monster05")] // by its animation, at its gun's rate
    [InlineData("Monster02")] // by its gun
    [InlineData("MonsterCS05")] // by its gun, after a delay
    [InlineData("Monster23")] // by its timeline
    public void ASlowHalvesTheRateOfFireAndAFreezeStopsIt(string kind)
    {
        var monster = Place(kind);
        var shots = 0;
        monster.Node.GetInChildren<GunController>()?.callbackStartWaveShot += () => shots++;
        var usual = ShotsInAMinute();

        // The slow lasts just as long as the minute that is counted. The tolerance of 1.6 shots
        // allows for a wave that falls on either side of an edge of the minute.
        monster.SetUpSlow(60, 50);
        Assert.Equal(usual / 2f, ShotsInAMinute(), 1.6f);
        // The extra half second keeps the freeze on to the very end of the counted minute. What is
        // left of it runs into the next count, where the tolerance absorbs it.
        monster.SetUpFreeze(60.5f);
        Assert.Equal(0, ShotsInAMinute());
        Assert.Equal(usual, ShotsInAMinute(), 1.6f);

        int ShotsInAMinute()
        {
            shots = 0;
            RunSeconds(60);
            return shots;
        }
    }

    [Fact]
    public void A_shot_segment_blows_up_those_behind_it_and_the_head_takes_the_rest_quietly()
    {
        // Four segments and a head make five monsters, 0 to 4. Killing 2 also ends 3 and 4, so 0
        // and 1 remain and two bullets are in flight.
        var chain = Chain(segments: 4);
        Kill(chain[2]);
        RunUntil(() => Enemies.Count == 2);
        Assert.Equal(2, BulletsInFlight);

        // The head takes segment 1 with it. The bullet count has to stay at 2, so this end adds
        // none, while all five monsters count as killed.
        Kill(chain[0]);
        RunFrames(5);
        Assert.Equal((0, 2, 5), (Enemies.Count, BulletsInFlight, Tally.numEnemiesKilled));
    }

    [Fact]
    public void A_head_does_not_kill_its_old_segment_in_another_chain()
    {
        // The old head outlives its segment, and the pool hands that same segment to the second
        // chain. If the head kept its link to the reused object, its own death would kill a
        // monster that now belongs elsewhere.
        var old = Chain(segments: 1);
        Kill(old[1]);
        Assert.Same(old[1], Chain(segments: 1)[1]);

        Kill(old[0]);

        Assert.True(old[1].IsAlive);
    }

    [Theory]
    [InlineData("Monster50")]
    [InlineData("Monster51")]
    public void A_splitter_splits_once_and_ends_with_its_last_child(string kind)
    {
        var parent = Place(kind);
        var ends = 0;
        parent.OnFinished = _ => ends++;
        var crosshair = parent.crosshairTargetController;
        // Switching on, off and on again shows that the crosshair obeys both ways and leaves it
        // lit, so that the check after the split proves that dying put it out. A kind without a
        // crosshair fails here, since Assert.False rejects null.
        parent.ActivateCrosshair(true);
        parent.ActivateCrosshair(false);
        Assert.False(crosshair?.Node.IsActive);
        parent.ActivateCrosshair(true);
        parent.SetUpDie();
        // The children are noted before the second SetUpDie, so any that a repeated death added
        // would show up as a difference from this list.
        var children = Enemies.Except([parent]).ToList();
        parent.SetUpDie();
        RunFrames(5);
        Assert.Equal(children, Enemies);
        Assert.Equal((0, false), (ends, crosshair?.Node.IsActive));

        // The parent's blast must not hide them from a mount beside it.
        Assert.All(children.SelectMany(child => child.myBodyPartRenderers), InFrontOfBlasts);

        // OnFinished has to wait for the children: the count is 0 after the split and 1 once they
        // are dead, and by then the parent is back in its pool.
        children.ForEach(Kill);
        Assert.Equal((1, false), (ends, Pool.IsSpawned(parent)));

        static void InFrontOfBlasts(Renderer part) => Assert.True(part.SortingLayer > SortingLayer.Effect);
    }

    [Fact]
    public void A_pumpkins_flame_hurts_no_further_than_it_is_drawn()
    {
        Place("Monster40");
        RunUntil(() => BulletsInFlight > 0);
        var flame = Pools.BulletsOfEnemy.SubPools.SelectMany(pool => pool.Spawned).First();
        var (hitArea, picture) = (flame.GetInChildren<CircleCollider>(), flame.GetInChildren<SpriteRenderer>());
        // The world scale also takes in the scale of the nodes above the collider, so the check
        // holds whichever node does the shrinking.
        var whole = hitArea?.Node.WorldScale.X;

        RunUntil(() => picture?.Node.Scale.X < 0.3f);

        // The picture has shrunk below 0.3 by now, and the hit area must have come down to less
        // than 0.4 of its first size. A missing part makes the comparison with null false and
        // fails the test.
        Assert.True(hitArea?.Node.WorldScale.X < whole * 0.4f);
    }

    [Fact]
    public void A_burrower_removed_under_ground_comes_back_whole()
    {
        // The monster is removed in the middle of its tunnel act, and the pool then returns the
        // same object. Its collider must be on again, and it must be able to hide anew, so nothing
        // of the broken-off act may carry over into the next life.
        var mole = Place<Monster56Controller>("Monster56");
        RunUntil(() => !mole._myCollider.Enabled);
        mole.ShowFromTunnel();
        mole.DestroyEnemy();

        Assert.Same(mole, Place("Monster56"));
        Assert.True(mole._myCollider.Enabled);
        mole.HideToTunnel();
        Assert.Equal(Monster56Controller.Status.Hiding, mole.status);
    }

    [Fact]
    public void The_hoarder_soaks_up_hits_while_it_guards_and_returns_them_bigger()
    {
        var clam = Place<Monster18Controller>("Monster18");
        // The clam is still closed here and has to refuse the pull. The test of the open clam
        // covers the opposite case.
        clam.SetUpGravitated(new());
        Assert.False(clam.isGravitated);
        // Any one of these hits would kill a monster that took damage. Here the hit points stay
        // full, and the ten hits show up as a larger bag and a larger bullet.
        for (var i = 0; i < 10; i++)
            Hit(clam, Lethal);
        RunUntil(() => BulletsInFlight > 0);

        Assert.Equal(clam.maxHp, clam.hp);
        Assert.Equal(1.2f, clam.bulletBag.Scale.X, 1e-4f);
        // Single also demands that the clam returns all the hits in one bullet.
        Assert.Equal(1.7f, Pools.BulletsOfEnemy.SubPools.SelectMany(pool => pool.Spawned).Single().Scale.X, 1e-4f);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_thief_draws_in_the_gold_around_it_and_gives_back_double_its_worth(bool getsAwayBeaten)
    {
        var thief = Place<Monster25Controller>("Monster25");
        // With its own drops turned off, only the stolen gold can be in the sum at the end.
        thief.itemDropRate = 0;
        RunSeconds(1);
        var besideIt = thief.Position + new Vector2(0.6f, 0);
        Battle.itemManager.CreateItem(Items.Gold01, besideIt, itemRatio: 50);
        Battle.itemManager.CreateItem(Items.Gold01, besideIt);
        RunUntil(() => Pools.Items.SpawnedCount == 0, timeLimit: 2);
        // The coins have left the field, yet the player has gained nothing, so it was the thief
        // that took them.
        Assert.Equal(0, Tally.gold);

        // The thief can lose all its hit points and then leave the field instead of dying by a
        // hit. Both ways out have to pay back the gold.
        if (getsAwayBeaten)
        {
            thief.TakeDamage(null, thief.hp);
            thief.LeaveField();
        }
        else
        {
            Kill(thief);
        }

        var returned = Pools.Items.Node.GetAllInChildren<ItemGoldController>().Sum(coin => coin.Worth);
        // The two coins are worth 51 together, and twice that is 102.
        Assert.Equal(102, returned);
    }

    [Fact]
    public void Skills_keep_a_trail_away_until_they_have_stopped_for_a_while()
    {
        var monster = Place<Monster09Controller>("Monster09");
        var (trail, skill) = (monster.trailController.Node, Shot(1));
        skill.style = IBulletInfo.BulletStyle.skill;
        // The hits come at 0, 0.5, 1 and 1.5 seconds, and the trail must still be off at 2. It
        // returns within 1.2 seconds of the last hit, so a wait counted from the first hit alone
        // would have ended too early.
        for (var hit = 0; hit < 4; hit++)
        {
            monster.SetUpHit(skill, monster.Position);
            RunSeconds(0.5f);
            Assert.False(trail.IsActive);
        }
        RunSeconds(0.7f);
        Assert.True(trail.IsActive);
    }

    [Fact]
    public void A_skill_clears_the_trail_that_a_dead_monster_has_left()
    {
        var monster = Place<Monster09Controller>("Monster09");
        var trail = monster.trailController;
        RunSeconds(1);
        var skill = Node.Create("Skill").Attach(new CircleCollider());
        skill.Node.Tag = Tags.Skill;
        trail.OnContactEnter(skill);
        // While the trail still has a monster to follow, a touch by a skill must leave it alone.
        // The same call after the target is gone has to end it.
        Assert.True(trail.Node.IsActive);

        // Taking the target away puts the trail in the state of having lost its monster, and the
        // two frames let it react before the skill touches it again.
        trail.followedTarget = null;
        RunFrames(2);
        trail.OnContactEnter(skill);
        Assert.Equal((false, Monster09TrailController.State.Died), (trail.Node.IsActive, trail.currentState));
    }

    [Fact]
    public void Silencing_dust_drifts_along_with_the_area_that_silences()
    {
        var moth = Place<Monster29Controller>("Monster29", new(-2, 2));
        var dust = moth.trailController.ps;
        var area = dust.Node.GetInChildren<CircleCollider>()!;
        // The moth is carried 3.6 units in 90 small steps, far enough for dust that stayed where
        // it was emitted to fall outside the area.
        for (var frame = 0; frame < 90; frame++)
        {
            moth.Position += new Vector2(0.04f, 0);
            RunFrames(1);
        }
        // Without enough puffs the loop below would have little or nothing to check and would pass
        // for no reason.
        Assert.True(dust.Count > 5);
        foreach (var puff in dust.Particles)
        {
            // Particles are kept either in world space or relative to their node, so they are
            // brought to world space before they are compared with the area.
            var place = dust.IsWorldSpace ? puff.Position : dust.Node.ToWorld(puff.Position);
            Assert.True(Vector2.Distance(place, area.Position) < area.Radius);
        }
    }

    [Fact]
    public void A_shot_of_a_shot_can_carry_a_monster_which_hops_aside_and_then_flies_on()
    {
        // A bullet is passed to Install here in the place where a gun is passed in the test below,
        // so the carrier has to accept either as the source of its shot.
        var shot = Pools.BulletsOfEnemy.Spawn(Bullets.FoeOrb, Vector2.Zero);
        shot.speed = 4;
        var carrier = Pools.BulletsOfEnemy.Spawn(Bullets.Carrying(Monsters.Of("Tadpole")), Vector2.Zero);

        carrier.Install(shot, new Vector2(0, -9));
        carrier.SetUpMoveToFirstPointAndShot(new(2, 0), 1, 9, true, false, Mount.Node);

        var tadpole = Assert.IsType<MonsterBulletController>(Assert.Single(Enemies));
        // The carrier gives way to the monster it carried: its own node is off, and the tadpole is
        // the one enemy in the battle.
        Assert.False(carrier.Node.IsActive);
        RunSeconds(0.9f);
        // The position is compared exactly, so the tadpole must have finished its hop and be
        // resting at the point. A second later it has to be on its way down.
        Assert.Equal(new Vector2(2, 0), tadpole.Position);
        RunSeconds(1);
        Assert.True(tadpole.Position.Y < -1);
    }

    [Fact]
    public void Any_kind_of_gun_can_fire_a_monster()
    {
        IGunController gun = Armoury.Stand(host => Guns.Spray(host, new("flame", "fire")), new(0, 3));
        var carrier = Pools.BulletsOfEnemy.Spawn(Bullets.Carrying(Monsters.Of("Tadpole")), Vector2.Zero);

        carrier.Install(gun, new Vector2(0, -9));
        carrier.SetUpMove();

        var tadpole = Assert.IsType<MonsterBulletController>(Assert.Single(Enemies));
        // The tadpole takes its speed from the gun that fired it, including the multiplier, not
        // from a speed of its own.
        Assert.Equal(gun.currentSpeedOfBullet * gun.speedOfBulletMultiplier, SpeedOf(tadpole), 0.5f);
    }

    [Fact]
    public void A_tunneller_can_begin_underground()
    {
        var digger = Place<Monster56Controller>("Monster56");
        digger.ShowFromTunnel();
        // The first ShowFromTunnel has already begun an appearance. Setting the status to Hiding
        // and turning the collider off puts the monster underground, and the second call must
        // bring it up completely from there.
        digger.InitShowStatus(Monster56Controller.Status.Hiding);
        digger._myCollider.Enabled = false;

        digger.ShowFromTunnel();
        RunSeconds(1.1f);

        Assert.Equal((Monster56Controller.Status.Showing, true), (digger.status, digger._myCollider.Enabled));
    }

    [Fact]
    public void A_hit_sends_the_event_monster_on_a_rampage_with_both_hands()
    {
        var monster = Place<EventMonster01Controller>("EventMonster01");
        List<float> hands = [];
        // The sign of the horizontal scale tells which way the monster is mirrored when a wave
        // leaves, and so which hand fires it. The six waves have to alternate.
        monster.angryGun.callbackStartWaveShot += () => hands.Add(monster.Node.Scale.X);
        RunFrames(2);
        Hit(monster);
        // The attack is awaited first because an idle state before it would satisfy the next wait
        // at once, with no wave recorded.
        RunUntil(() => monster.currentState == EventMonster01Controller.MyState.Attack);
        RunUntil(() => monster.currentState == EventMonster01Controller.MyState.Idle, timeLimit: 30);

        Assert.Equal([1, -1, 1, -1, 1, -1], hands);
    }

    [Theory]
    [InlineData("Monster17", "slow freeze gravity poison")]
    [InlineData("Monster18", "slow freeze")] // while it is closed
    [InlineData("Monster21Bomb", "poison")]
    [InlineData("EventMonster01", "slow freeze poison")]
    public void Some_monsters_shrug_off_what_holds_others(string kind, string expected)
    {
        // All four effects are tried on one monster, and the names of those that hold are joined
        // in the order of the table below. The expected text has to use that order.
        var monster = Place(kind);

        monster.SetUpSlow(9, 50);
        monster.SetUpFreeze(9);
        monster.SetUpGravitated(Node.Create("Hole").Attach(new GravityInfo()));
        monster.SetUpPoison(Explosions.Gas().Build(), 9, 1);

        (string Name, bool Holds)[] states =
        [
            ("slow", monster.isSlow),
            ("freeze", monster.isFreeze),
            ("gravity", monster.isGravitated),
            ("poison", monster.isPoisoned),
        ];
        Assert.Equal(expected, string.Join(' ', states.Where(state => state.Holds).Select(state => state.Name)));
    }

    [Fact]
    public void Cold_slows_the_event_monster_but_never_freezes_it()
    {
        var monster = Place<EventMonster01Controller>("EventMonster01");
        // The miss can still freeze with a chance of 100, so the result Missed shows that only the
        // roll for the slow counts for this monster. The mild shot carries no cold and gives None.
        var (hit, miss, mild) = (Cold(slowChance: 100), Cold(slowChance: 0), Shot(1));
        Assert.Equal(
            [StatusRoll.None, StatusRoll.Missed, StatusRoll.Applied],
            new[] { mild, miss, hit }.Select(monster.SetStatusEffectCold)
        );
        Assert.Equal((true, false), (monster.isSlow, monster.isFreeze));

        static IBulletInfo Cold(float slowChance) =>
            Shot(
                1,
                values =>
                {
                    (values.slowChance, values.timeSlow, values.percentSpeedSlow) = (slowChance, 5, 50);
                    (values.freezingChance, values.timeFreezing) = (100, 5);
                }
            );
    }

    [Fact]
    public void An_enemy_of_an_authored_map_drops_what_its_place_says()
    {
        // The holder's own drop list has to reach the enemy it spawns. A rate of 1 with the gem as
        // the sole entry leaves no doubt about what falls.
        var place = Node.Create("Place")
            .Attach(
                new LE_EnemyHolder
                {
                    _prefab = Monsters.Of("Monster01"),
                    listItemCanDrop = [new() { item = Items.Gem, weight = 1 }],
                    itemDropRate = 1,
                    numItemCanDrop = new(1, 2),
                }
            );
        place.InitMonsterInfo(0, BaseLevel, 1, () => { });
        place.SetUpReadyToMove();
        // The pattern also covers the time before the enemy exists, when the property is still
        // null.
        RunUntil(() => place.enemy is { canBeDamaged: true });
        Kill(place.enemy!);
        Assert.Equal((true, 1), (place.IsFinished, Pools.Items.For(Items.Gem).Spawned.Count));
    }

    /// <summary>
    /// Both rows finish the place, but only the enemy with 0 hit points adds a kill. The one that
    /// leaves with 5 counts as gone and not as killed.
    /// </summary>
    [Theory, InlineData(0, 1), InlineData(5, 0)]
    public void An_authored_map_counts_an_enemy_that_leaves_without_hit_points_as_killed(float hitPoints, int kills)
    {
        var place = Node.Create("Place").Attach(new LE_EnemyHolder { _prefab = Monsters.Of("Monster01") });
        place.InitMonsterInfo(0, BaseLevel, 1, () => { });
        place.SetUpReadyToMove();
        place.enemy!.hp = hitPoints;

        place.SetUpDieEnemy();

        Assert.Equal((true, kills), (place.IsFinished, Tally.numEnemiesKilled));
    }

    /// <summary>
    /// A resistance of 0 lets the poison in and one of 100 keeps it out. The gas is given its
    /// contact directly, so the outcome does not depend on movement or on the spread of the cloud.
    /// </summary>
    [Theory, InlineData(0, true), InlineData(100, false)]
    public void Poison_gas_spares_only_the_immune(int resistance, bool takesHold)
    {
        var monster = Place("Monster01");
        monster.resistanceDetail.poisonResistance = resistance;
        var gas = Explosions.Gas().Build();
        (gas.bulletInfo.valueDetail.timePoison, gas.bulletInfo.valueDetail.damagePoison) = (9, 50);
        ((IContactEnter)gas).OnContactEnter(monster.Node.GetAllInChildren<Collider>()[0]);
        Assert.Equal(takesHold, monster.isPoisoned);
    }

    [Fact]
    public void An_open_clam_is_held_and_poisoned_like_any_other_monster()
    {
        var clam = Place<Monster18Controller>("Monster18");
        for (var i = 0; i < 10; i++)
            Hit(clam, Lethal);
        // Once the hits have driven the clam into its attack it is open, and gravity and poison,
        // which it refuses while closed, must both take hold.
        RunUntil(() => clam.monster18State == Monster18Controller.Monster18State.Attack);
        clam.SetUpGravitated(Node.Create("Hole").Attach(new GravityInfo()));
        clam.SetUpPoison(Explosions.Gas().Build(), 9, 1);
        Assert.Equal((true, true), (clam.isGravitated, clam.isPoisoned));
    }

    [Fact]
    public void A_shot_pushes_a_teleporter_only_between_its_blinks()
    {
        var monster = Place<Monster10Controller>("Monster10");
        RunUntil(() => !monster.isMoving);
        monster.SetUpKnockBack(0.3f, new Vector2(0, 1));
        Assert.True(monster.isKnockBack);

        // The same push that worked while the monster stood still must be ignored during a blink.
        RunUntil(() => monster.isMoving);
        monster.SetUpKnockBack(0.3f, new Vector2(0, 1));
        Assert.False(monster.isKnockBack);
    }

    [Fact]
    public void A_teleporter_that_poison_ends_between_two_places_dies_in_view()
    {
        var monster = Place<Monster10Controller>("Monster10");
        // During a blink the monster is parked far above the field. Dying there has to bring it
        // back into view first.
        RunUntil(() => monster.isMoving && monster.Position.Y > 50);
        monster.SetUpDie();
        Assert.True(Constant.IsInsideViewPort(monster.Position));
    }

    [Fact]
    public void Nothing_moves_a_monster_that_is_about_to_fire_its_last_volley()
    {
        var monster = Place<Monster43Controller>("Monster43");
        monster.SetUpDie();

        monster.ResumeMoving();
        monster.Retreat();
        // Measuring the speed takes a fifth of a second, so the check that the node is still
        // active also covers that time. Neither call may get the dying monster moving before its
        // volley.
        var speed = SpeedOf(monster.Node);

        Assert.Equal((0, true), (speed, monster.Node.IsActive));
        RunUntil(() => BulletsInFlight > 0 && !monster.Node.IsActive, timeLimit: 5);
    }

    [Fact]
    public void A_bomb_is_batted_up_and_then_kills_the_monsters_around_it()
    {
        var bomb = Place<Monster21BombController>("Monster21Bomb", new(0, 0));
        Place("Monster01", new(0, 1.5f));
        // The bomb is hit whenever it has dropped below its starting height, which sends it up
        // towards the monster. The wait ends when both are gone.
        RunUntil(() =>
        {
            if (bomb.Position.Y < 0)
                Hit(bomb);
            return Enemies.Count == 0;
        });
        // Two enemies have left but one kill is counted, so the bomb itself adds nothing to the
        // total.
        Assert.Equal((1, 1), (Tally.numMonsterKilledUsingMonster21Bomb, Tally.numEnemiesKilled));
    }

    [Fact]
    public void Steady_fire_neither_holds_up_a_dying_act_nor_counts_its_kill_again()
    {
        SelectAnAuthoredMap();
        var keg = Place("Monster22");
        var shot = Shot(Lethal);
        shot.style = IBulletInfo.BulletStyle.skill;
        // The lethal hits go on in every frame, right through the dying act. A count of 0 would
        // mean that they held the death up, and a count above 1 that they repeated it.
        for (var frame = 0; frame < 120; frame++)
        {
            keg.SetUpHit(shot, keg.Position);
            RunFrames();
        }
        Assert.Equal((1, 1), (Tally.numEnemiesKilled, Tally.numMonstersKilledUsingSpecialSkill));
    }

    [Fact]
    public void A_lit_mine_stays_behind_when_its_group_flies_on()
    {
        var (mine, group) = (Place("Monster54"), Scenes.Root.AddChild("Group"));
        group.Position = mine.Position;
        mine.SetFollowPosition(group);
        RunFrames(2);
        Kill(mine);
        // The place is noted after the kill and before the group moves on by 2 units, so a mine
        // that still followed would end up lower.
        var place = mine.Position;
        group.Position += new Vector2(0, -2);
        RunUntil(() => Pools.Explosions.SpawnedCount > 0);
        Assert.Equal(place, mine.Position);
    }

    [Fact]
    public void A_dying_act_breaks_the_ice()
    {
        var keg = Place("Monster22");
        keg.SetUpFreeze(10);
        // The effect has to be picked up while it is on the monster, as the kill is about to send
        // it away.
        var ice = Scenes.Root.GetAllInChildren<EffectFreezeAuraController>().Single(effect => effect.isSpawned);
        Kill(keg);
        Assert.Equal("Disappear", ice.myAnimator.CurrentState);
    }

    [Fact]
    public void Only_a_skill_breaks_a_meteor()
    {
        var meteor = Place("Meteor");
        Hit(meteor, Lethal);
        meteor.SetUpPoison(Explosions.Gas().Build(), 1, Lethal);
        RunSeconds(0.2f);
        Assert.True(meteor.IsAlive);

        // This skill is given no damage at all, so it is the style that breaks the meteor. The
        // meteor goes without counting as a kill.
        meteor.SetUpHit(new() { style = IBulletInfo.BulletStyle.skill }, default);
        RunFrames(3);
        Assert.Equal((0, 0), (Enemies.Count, Tally.numEnemiesKilled));
    }

    [Theory]
    [InlineData("MagicChest", false, typeof(PowerUpController))]
    [InlineData("MagicChest", true, typeof(ItemEggController))]
    [InlineData("MagicChest_New", false, typeof(PowerUpController))]
    [InlineData("ChestPet", true, typeof(ItemPet))]
    public void A_chest_drops_one_thing(string kind, bool isEggChest, Type item)
    {
        var chest = Place<ChestMonster>(kind);
        (chest as ChestPetController)?.InitPetData(IPetInfo.PetType.Pet_01);
        ((LimitedModeInfo)Battle.currentGamePlayInfo)._canDropEgg = true;
        // The egg goes to the chest whose index matches, and -1 matches no chest.
        Battle.waveManager.indexOfMagicChestContainEgg = isEggChest ? chest.myIndex : -1;
        chest.TakeDamage(null, 100);
        // The text is given time to settle on the new value before it is read.
        RunSeconds(0.6f);
        Assert.Equal($"{chest.maxHp - 100:N0}", chest.textHp?.Text);

        Kill(chest);

        Assert.IsType(
            item,
            Pools.Items.SubPools.SelectMany(pool => pool.Spawned).Single().Require<ItemController>(),
            exactMatch: false
        );
    }

    [Fact]
    public void A_live_event_sets_what_the_chests_hold()
    {
        // The event data is in place before the chest appears, so that the chest can take its
        // weights from it.
        Battle.eventManager.myData = new()
        {
            weightDropPowerUpInfoOfMagicChest = new() { weightDropPowerUp_LevelUp = 50 },
        };
        var chest = Place<ChestMonster>("MagicChest");

        Assert.Equal((450, 0), (WeightOf(PowerUps.TeamLevelUp), WeightOf(PowerUps.DoubleScore)));

        // An item that is not in the list gives null, so the expected 0 means that the entry is
        // there with no weight.
        float? WeightOf(Template item) => chest.listItemCanDrop.Find(drop => drop.item == item)?.weight;
    }

    [Theory]
    [InlineData("MagicChest", 0)]
    [InlineData("Monster01", 1)]
    public void Touching_a_monster_hurts_but_touching_a_chest_does_not(string kind, int lost)
    {
        // The battle has to be past the time in which the mount is immortal, and the colliders
        // that the base class turned off are needed again. Otherwise no touch could hurt, and the
        // chest row would prove nothing.
        RunUntil(() => !Mount.immortal);
        Mount.Node.GetAllInChildren<Collider>().ForEach(collider => collider.Enabled = true);
        Place(kind, Mount.Position);
        RunSeconds(0.1f);
        Assert.Equal(lost, Tally.healthLost);
    }

    [Theory]
    [InlineData(4, "Monster01")]
    [InlineData(400, "Monster01_Grade3")]
    [InlineData(9000, "Monster01_Grade5")]
    public void A_holder_picks_the_grade_by_level(int level, string name)
    {
        var holder = WavePattern.MonsterOf("Monster01")?.PrototypeNode.Require<MonsterHolderController>();
        Assert.Equal(name, holder?.GetPrefabMonster(level)?.Name);
    }

    /// <summary>
    /// Builds a row from the head at x = -2 to the right, one unit apart, and links each monster to
    /// the one placed after it. Index 0 is the head, so the list is one longer than the number of
    /// segments.
    /// </summary>
    private static List<IMonsterController> Chain(int segments)
    {
        List<IMonsterController> chain = [Place("Monster26", new(-2, 4))];
        for (var i = 1; i <= segments; i++)
        {
            chain.Add(Place("Monster26Minion", new(i - 2, 4)));
            chain[i - 1].SetNextMonster(chain[i]);
        }
        return chain;
    }
}
