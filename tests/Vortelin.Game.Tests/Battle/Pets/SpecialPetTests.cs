/*
 * Checks behaviour that belongs to single kinds of pet, such as errands, shields, decoys, chains
 * and rallies, and who is credited with a kill. Most tests begin with Fly, which starts a battle
 * with one pet in the left slot, and then stage the event with ReportKills, EnemyShotAt,
 * DropPowerUp or a placed Dummy. Time moves only when a test runs it, so values to compare with
 * are read before the run that should change them. Where a test closes with RunUntil, that wait is
 * itself the check.
 */
using static Vortelin.Game.IPetInfo;
using static Vortelin.Game.IPetInfo.PetType;

namespace Vortelin.Tests;

public sealed class SpecialPetTests : BattleTest
{
    [Fact]
    public void A_gun_takes_the_stat_of_its_level_and_rises_with_power_ups_until_the_cap()
    {
        var pet = Fly<Pet00Controller>(Pet_00);
        var info = GameInformation.instance.GetPetInfo(Pet_00);
        Assert.Equal(info?.mainStat.basicDamage, pet.gunController.basicDamage);

        // Twelve items are taken but the damage expected is GetValue(1, 11), so the rise has to
        // stop at the cap. The attack speed must not rise at all.
        for (var item = 0; item < 12; item++)
            pet.GetItemLevelUp();

        Assert.Equal(info?.mainStat.GetValue(1, 11), pet.gunController.basicDamage);
        Assert.Equal(info?.mainStat.basicAtkSpeed, pet.gunController.basicAttackSpeed);
    }

    [Fact]
    public void A_power_up_leaves_a_pet_its_armour_pierce()
    {
        var pet = Fly<Pet01Controller>(Pet_01);
        var pierce = pet.gunController.currentArmorPierceDamage;
        // Without a pierce above 1 to begin with, the comparison at the end could pass for a gun
        // that has nothing to lose.
        Assert.True(pierce > 1);

        pet.GetItemLevelUp();

        Assert.Equal(pierce, pet.gunController.currentArmorPierceDamage);
    }

    [Fact]
    public void A_partners_pet_lets_go_of_its_mount_and_is_no_partner_when_it_is_used_again()
    {
        var pet = Fly<Pet00Controller>(Pet_00, GameSetting.GamePlayMode.InterChange);
        var record = new PetDetail(Pet_00, "");
        pet.ResetData();
        // Read after ResetData and before the partner's install, so the later comparison covers
        // just what that install hooks onto the mount and SelfDestruction has to unhook.
        var listeners = Mount.myCallbackManager.onRevive;

        pet.InstallForPartner(record, Mount);
        pet.SelfDestruction();
        Assert.Equal(listeners, Mount.myCallbackManager.onRevive);

        // The same instance is installed as an ordinary pet, which must clear the partner mark
        // that the earlier use has set.
        pet.Install(record, Mount);
        Assert.False(pet.isPartner);
    }

    [Fact]
    public void Fetchit_fetches_fires_faster_and_keeps_quiet_if_it_comes_home_in_gas()
    {
        var pet = Fly<Pet20Controller>(Pet_20);
        // Counted before the errand starts. The same count at the end shows that the errand has
        // left no routine running.
        var routines = RoutinesOf(pet);
        DropPowerUp();
        RunUntil(() => pet.gunController.attackSpeedMultiplier == 10);
        Assert.True(Mount.isUsingDoubleScore);

        // Gas arrives while the multiplier still stands at 10. Coming home must put it back to 1
        // without also letting the gun shoot again.
        pet.SetUpSilent();
        RunUntil(() => pet.currentErrand == CollectorPetController.Errand.none);

        Assert.Equal(
            (1, false, routines),
            (pet.gunController.attackSpeedMultiplier, pet.gunController.canShot, RoutinesOf(pet))
        );
    }

    [Fact]
    public void Duskmane_stays_idle_when_it_hides_while_burning()
    {
        var pet = Fly<Pet21Controller>(Pet_21);
        DropPowerUp();
        // Hiding has to interrupt the blast itself. The second that follows gives any routine
        // still pending the time to wake the pet, its gun or the fire by mistake.
        RunUntil(() => pet.myFireHole.state == ExplosionController.State.explode);

        pet.HideAndWaitToRevive();
        RunSeconds(1);

        Assert.False(pet.IsFlying || pet.gunController.IsShooting || pet.myFireHole.Node.IsActive);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Antaba_answers_a_shot_and_counts_it_once(bool pierces)
    {
        // The shot touches the pet, moves away and touches it again, and both tallies must still
        // read 1. Only a piercing shot is there for the second touch; a plain one ends at the
        // first, which is why the final IsActive must equal pierces.
        var pet = Fly<Pet27Controller>(Pet_27);
        var shot = EnemyShotAt(pet.Position, pierces);
        RunSeconds(0.2f);
        shot.Position += Vector2.One;
        RunSeconds(0.1f);
        shot.Position = pet.Position;
        RunSeconds(0.1f);

        Assert.Equal((1, 1), (Tally.numBulletsDestroyed, Tally.antabaEatBulletCount));
        Assert.Equal((true, pierces), (pet.IsRecharging, shot.Node.IsActive));
    }

    [Fact]
    public void Quillow_on_the_right_mirrors_its_spiral_however_often_it_is_armed()
    {
        var pet = Fly<Pet26Controller>(Pet_26);
        var spiral = (GunSpiralController)pet.gunController;
        var leftStart = spiral.degreeStart;

        // The side is chosen before the gun is armed. Arming twice shows that the mirror is taken
        // from the left-hand value: a start of 30 must stay at 330, whereas mirroring the result
        // again would bring back 30.
        pet.SetUpFollow(Mount.slotPetOnRight);
        pet.InstallGun();
        pet.InstallGun();

        Assert.Equal(360 - leftStart, spiral.degreeStart);
    }

    [Fact]
    public void Stokewell_stores_a_volley_for_each_kill_up_to_its_cap()
    {
        var pet = Fly<Pet43Controller>(Pet_43);
        // Three kills more than the store can hold must be dropped. After the finger press, one
        // more kill is reported as the burst begins, and it must not keep the store from running
        // empty.
        ReportKills(pet.maxBulletCanBeShot + 3);
        Assert.Equal(pet.maxBulletCanBeShot, pet.StoredVolleys);

        pet.OnFingerDown(default);
        ReportKills(1);
        RunUntil(() => pet.StoredVolleys == 0);
    }

    [Theory]
    [InlineData(Pet_43)]
    [InlineData(Pet_45)]
    public void A_burst_cut_off_by_gas_leaves_the_pet_shown_and_deaf_to_kills(PetType kind)
    {
        var pet = Fly<DuckingPetController>(kind);
        // Five kills give both kinds something to fire. Only a Pet43Controller is then sent a
        // finger press, as the cast yields null for other types and the call is skipped.
        ReportKills(5);
        (pet as Pet43Controller)?.OnFingerDown(default);
        // Waiting for the Hide animation makes the gas cut in during the burst. The kill reported
        // afterwards must not start the gun, and a second later the pet must be back in Idle.
        RunUntil(() => pet.myAnimator?.CurrentState == "Hide");

        pet.SetUpSilent();
        ReportKills(1);
        Assert.False(pet.gunController.IsShooting);
        RunSeconds(1);
        Assert.Equal("Idle", pet.myAnimator?.CurrentState);
    }

    [Fact]
    public void Orbee_leaves_its_slot_where_it_found_it()
    {
        var pet = Fly<Pet15Controller>(Pet_15);
        // Shows that the pet has really turned the slot. The slot belongs to the mount and
        // outlasts the pet, so a rotation left behind would pass to whatever follows it next.
        Assert.NotEqual(0, Mount.slotPetOnLeft.Rotation);

        pet.SelfDestruction();

        Assert.Equal(0, Mount.slotPetOnLeft.Rotation);
    }

    [Fact]
    public void Flailfins_anchor_shows_its_hits_and_rolls_a_critical_for_each()
    {
        var record = Fly<Pet59Controller>(Pet_59).bullet.bulletInfo;
        var effects = Pools.Effects.SpawnedCount;

        // The hit is dealt directly with the anchor's own record, so no flight is needed. That
        // record is shared by all the anchor's hits, and hasSetCritical must be false afterwards
        // for the next hit to roll anew.
        Dummy.Place(0, 2).SetUpHit(record, new Vector2(0, 2));

        Assert.True(Pools.Effects.SpawnedCount > effects);
        Assert.False(record.hasSetCritical);
    }

    [Fact]
    public void Trinket_drops_an_item_after_every_few_kills()
    {
        var pet = Fly<Pet30Controller>(Pet_30);
        Battle.waveManager.indexWaveToFightBoss = 99;
        // An item is due on the kill after totalEnemiesToKill. With a value of 5 that is every
        // sixth kill, so 18 kills bring 3 items.
        ReportKills(3 * (pet.totalEnemiesToKill + 1));
        Assert.Equal(3, Pools.Items.SpawnedCount);
    }

    /// <summary>An enemy that still holds a bolt lets the next one fly past.</summary>
    [Fact]
    public void Lodestars_bolts_all_hit_a_lone_enemy_however_fast_it_fires()
    {
        var pet = Fly<Pet68Controller>(Pet_68);
        // With the mount's gun silent, the hits on the dummy come from the pet alone. The raised
        // attack speed shortens the gap between bolts, which is when one could fly past an enemy
        // that still holds another.
        Mount.gunController.SetUpStopShot();
        pet.parameterBonus.percentAtkSpeedBonus = 100;
        var shots = 0;
        pet.gunController.callbackStartWaveShot += () => shots++;
        var dummy = Dummy.Place(0, 0);

        RunUntil(() => shots == 8);

        // Each hits as it sticks and as it bursts, but for the last, which is still under way.
        Assert.InRange(dummy.Hits, 2 * 6, 2 * 8);
    }

    [Fact]
    public void Strawman_leaves_a_decoy_when_the_skill_ends()
    {
        Fly<Pet47Controller>(Pet_47);
        Mount.SetUpSkill();
        // The pattern matches a list of exactly one decoy with 5 hit points, so a second decoy or
        // another strength keeps the wait going until it fails.
        RunUntil(() => Battle.playerManager.listPuppet is [{ hp: 5 }]);
    }

    [Fact]
    public void A_decoys_flinch_is_cued_by_the_shot_that_it_stops()
    {
        StartEmptyBattle();
        var decoy = PuppetController.Place(Guards.StrawDecoy, Vector2.One, lifetime: 10, hp: 2);
        List<string> met = [];
        decoy.Node.Require<EventCollisionTrigger>().myTriggerEnterEvent += other => met.Add(other.Tag);
        // Half a second passes before the shot, so that any other contact would show up in the
        // list, which must hold the shot's tag once and nothing else.
        RunSeconds(0.5f);

        EnemyShotAt(decoy.Position);
        RunSeconds(0.1f);

        Assert.Equal([Tags.BulletOfEnemy], met);
    }

    [Fact]
    public void Bucklors_shield_stops_one_shot_and_comes_back_only_outside_gas()
    {
        var pet = Fly<Pet50Controller>(Pet_50);
        var shot = EnemyShotAt(Mount.Position + new Vector2(0, 0.6f));
        RunSeconds(0.1f);
        // Both must be false: the shield is spent and the shot is gone, so one has used up the
        // other.
        Assert.False(pet.myShield.IsUp || shot.Node.IsActive);

        pet.SetUpSilent();
        // The wait in gas is a second longer than the shield needs, which shows that gas holds it
        // back and not a lack of time. Once the gas ends, one full resume time must be enough.
        RunSeconds(pet.currentTimeResumeShield + 1);
        Assert.False(pet.myShield.IsUp);
        pet.SetUpFinishSilent();
        RunSeconds(pet.currentTimeResumeShield + 0.1f);
        Assert.True(pet.myShield.IsUp);
    }

    [Fact]
    public void A_decoy_stops_the_great_bosses_shots_until_it_breaks()
    {
        StartEmptyBattle();
        Mount.immortal = true;
        var boss = BossArena.Summon("Boss06");
        RunUntil(() => boss.canBeDamaged);
        // The lifetime of 90 seconds outlasts the 60 of the wait below, so the decoy can't vanish
        // from age and has to be broken by shots. The mount is immortal so that the battle lasts
        // that long.
        var decoy = PuppetController.Place(Guards.StrawDecoy, new(0, -1), lifetime: 90, hp: 2);

        RunUntil(() => !decoy.Node.IsActive, timeLimit: 60);
    }

    [Fact]
    public void Duskmane_is_credited_with_the_boss_that_it_fells()
    {
        var pet = Fly<Pet21Controller>(Pet_21);
        Mount.gunController.SetUpStopShot();
        // The dummy stands in the pet's column with a single hit point, and the mount's gun is
        // stopped, so the kill can only be the pet's.
        Dummy.Place(pet.Position.X, 2, hp: 1).PosesAsBoss = true;

        RunUntil(() => Tally.bossKilledByDuskmaneCount == 1, timeLimit: 10);
    }

    [Fact]
    public void Duskmane_gets_no_credit_for_a_boss_that_only_lost_a_limb()
    {
        var pet = Fly<Pet21Controller>(Pet_21);
        var boss = BossArena.Summon("Boss10");
        RunUntil(() => boss.canBeDamaged);
        var moon = boss.bossBehaviorController!.underlings[^1];
        // The shot is set up from the pet's gun, so a credit could be given. Damage equal to the
        // moon's hit points fells that underling while the boss itself is not touched.
        var shot = new IBulletInfo();
        shot.Init(pet.gunController, true);

        moon.TakeDamage(shot, moon.hp);

        Assert.True(moon.hp <= 0);
        Assert.Equal(0, Tally.bossKilledByDuskmaneCount);
    }

    /// <summary>A shot that leaves a cloud, the cloud's poison, a ram and a magnet's burst.</summary>
    [Theory]
    [InlineData(Pet_33, 1)]
    [InlineData(Pet_33, 100)]
    [InlineData(Pet_36, 1)]
    [InlineData(Pet_68, 1)]
    public void A_pet_is_credited_with_its_kills_however_it_fights(PetType kind, float hp)
    {
        var pet = Fly<IPetController>(kind);
        // Other sources of damage are removed first: the mount's gun stops, and particles already
        // released are cleared, as they could strike the dummy and take the kill.
        Mount.gunController.SetUpStopShot();
        Mount.Node.GetAllInChildren<ParticleEmitter>().ForEach(emitter => emitter.Clear());
        Dummy.Place(pet.Position.X, pet.Position.Y + 1.5f, hp: hp);

        // The first touch only takes the reins.
        (pet as RammingPetController)?.OnFingerDown(default);
        (pet as RammingPetController)?.OnFingerDown(default);

        // The general tally shows that the dummy died, the second that the death was put down to
        // the pet. With 100 hit points Pet_33 must manage it through the cloud's poison, with 1
        // the shot will do.
        RunUntil(() => Tally.numMonstersKilled == 1, timeLimit: 30);
        Assert.Equal(1, Tally.numMonstersKilledUsingPet);
    }

    [Fact]
    public void Bucklors_shield_stops_the_great_bosses_shots_too()
    {
        var pet = Fly<Pet50Controller>(Pet_50);
        // The mount may be struck many times before a shot meets the shield, so it must not die
        // during the minute allowed.
        Mount.immortal = true;
        BossArena.Summon("Boss06");

        RunUntil(() => !pet.myShield.IsUp, timeLimit: 60);
    }

    /// <summary>The pet starts under a claw, which takes no harm and stays for the whole fight.</summary>
    [Fact]
    public void A_sighting_beam_passes_over_the_crabs_claws()
    {
        var pet = Fly<SightedPetController>(Pet_67);
        Mount.BecomeImmortal();
        var crab = BossArena.Summon("Boss04");

        // The target must be the crab's own node. A beam that settles on a claw never meets the
        // condition, and the wait runs out.
        RunUntil(() => pet.lazerController.target == crab.Node, timeLimit: 30);
    }

    [Fact]
    public void Stillwater_loses_its_strength_by_moving_and_regains_it_at_rest()
    {
        var gun = Fly<Pet49Controller>(Pet_49).gunController;
        var full = gun.basicDamage;

        // A single jump serves both halves: the damage must drop to zero and, as nothing moves
        // afterwards, climb back to exactly the value read at rest.
        Mount.Position += new Vector2(2, 0);
        RunUntil(() => gun.basicDamage == 0, 1);
        RunUntil(() => gun.basicDamage == full, 1);
    }

    [Fact]
    public void Darts_speed_up_as_they_fly_also_after_a_revive()
    {
        var pet = Fly<IPetController>(Pet_77);
        pet.HideAndWaitToRevive();
        // Darts fired before the hiding must be gone, or First below could pick one that was not
        // launched after the revive.
        RunUntil(() => Pools.BulletsOfPlayer.SpawnedCount == 0, timeLimit: 5);
        pet.SetUpRevive();

        RunUntil(() => Pools.BulletsOfPlayer.SpawnedCount > 0, timeLimit: 2);
        var dart = Pools.BulletsOfPlayer.SubPools.SelectMany(pool => pool.Spawned).First();
        var start = dart.Position.Y;
        RunSeconds(0.2f);
        var middle = dart.Position.Y;
        RunSeconds(0.2f);

        // At a steady speed both stretches of 0.2 seconds would be equally long. If the first
        // covers 0.5, the second has to cover more than 1.
        Assert.True(dart.Position.Y - middle > 2 * (middle - start));
    }

    [Fact]
    public void Travelling_with_the_view_counts_as_holding_still()
    {
        StartEmptyBattle(new() { Pets = [Pet_49, Pet_02], Level = 1 });
        var (stillwater, flatbill) = (Battle.Pets[0].gunController, Battle.Pets[1].Node);
        var full = stillwater.basicDamage;
        var wasReported = false;
        Battle.callbackManager.callbackMountMoved += _ => wasReported = true;
        RunSeconds(0.5f);
        // Settling into place at the start may report a move, so the flag is cleared just before
        // the part that counts.
        wasReported = false;

        for (var frame = 0; frame < 60; frame++)
        {
            // The camera and the mount rise by the same step in every frame, 3 units in all, so
            // the mount's place in the view never changes although its position does.
            Battle.MainCamera.Position += new Vector2(0, 0.05f);
            Mount.Position += new Vector2(0, 0.05f);
            RunFrames();
        }

        Assert.Equal((full, 0, false), (stillwater.basicDamage, flatbill.Rotation, wasReported));
    }

    [Fact]
    public void Fantails_fan_closes_as_the_player_descends_and_stays_so_while_the_view_climbs()
    {
        var gun = (GunSpreadController)Fly<Pet42Controller>(Pet_42).gunController;
        Assert.Equal(40, gun.dDegree, 1f);
        // Going down 2 units must close the fan from about 40 degrees to exactly 1. The climb that
        // follows raises the mount by 3 units, which would open the fan again if the view's own
        // motion were not taken off.
        Mount.Position -= new Vector2(0, 2);
        RunSeconds(0.5f);
        Assert.Equal(1, gun.dDegree);

        for (var frame = 0; frame < 60; frame++)
        {
            Battle.MainCamera.Position += new Vector2(0, 0.05f);
            Mount.Position += new Vector2(0, 0.05f);
            RunFrames();
        }

        Assert.Equal(1, gun.dDegree, 0.5f);
    }

    [Theory]
    [InlineData(IMountInfo.MountType.Brivel_05)]
    [InlineData(IMountInfo.MountType.Brivel_06)]
    public void Whatever_trails_the_mount_keeps_its_place_in_a_climbing_view(IMountInfo.MountType mount)
    {
        StartEmptyBattle(
            new()
            {
                Mount = mount,
                Evolution = 5,
                Pets = [Pet_59, Pet_73],
            }
        );
        Battle.GetLevelPowerUp();
        RunSeconds(3);
        List<Node> trail =
        [
            .. Scenes.FindAll<IPetController>(),
            .. Scenes.FindAll<TailOfPet59Controller>(),
            .. Scenes.FindAll<WanderingSoulsController>(),
        ];
        // Guards the loop below, which would pass without checking anything if the trail were
        // empty. The three seconds before it let the followers settle, so that the recorded places
        // are those of rest.
        Assert.InRange(trail.Count, 6, 8);
        var places = trail.ConvertAll(CameraController.PlaceInView);
        var tail = Assert.Single(Scenes.FindAll<TailOfPet59Controller>()).Node;
        var isTailGliding = false;

        // The camera travels 4 units upwards at a speed of 4, which ends well within the frames
        // that are run, so starting, gliding and stopping are all covered.
        CameraWaypointInformation[] path =
        [
            new()
            {
                _distance = 4,
                _speedCurve = Curve.Constant(4),
                _cameraZoomValue = Camera.DefaultSize,
            },
            new() { _headPosition = new(0, 4), _speedCurve = Curve.Constant(4) },
        ];
        Battle.MainCamera.InitCameraInformation(new() { _waypoints = [.. path] }, 1);
        Battle.MainCamera.BeginCamera();
        for (var frame = 0; frame < 180; frame++)
        {
            RunFrames();
            for (var i = 0; i < trail.Count; i++)
            {
                // The tail moves in the physics step, so it can be a step behind.
                var tolerance = trail[i] == tail ? 0.2f : 0.12f;
                Assert.InRange(Vector2.Distance(places[i], CameraController.PlaceInView(trail[i])), 0, tolerance);
            }
            // A drawn place that differs from the physics position means that the tail is smoothed
            // between steps. One such frame in the middle of the climb is enough.
            isTailGliding |= frame is > 20 and < 50 && tail.DrawnMatrix.Translation != tail.Position;
        }
        Assert.True(isTailGliding);
        // Proves that the view has climbed; with a camera at rest all the places would hold
        // without any effort.
        Assert.Equal(4, CameraController.CameraPosition.Y, 0.1f);
    }

    [Fact]
    public void A_chain_grows_to_five_and_closes_up_behind_a_lost_minion()
    {
        var chain = Fly<Pet73Controller>(Pet_73);
        for (var item = 0; item < 6; item++)
            chain.GetItemLevelUp();
        RunSeconds(2);
        // A copy, because listMinion itself shrinks when a link is lost. Six items were taken, yet
        // the chain must stop at five links.
        var links = chain.listMinion.ToArray();
        Assert.Equal(5, links.Length);

        EnemyShotAt(links[0].Position + new Vector2(0, 0.2f));
        EnemyShotAt(links[2].Position);
        RunSeconds(0.1f);

        // Only the third link is lost. The fourth must then follow the second, while the shot just
        // above the first link leaves that one in the chain.
        Assert.Equal([links[0], links[1], links[3], links[4]], chain.listMinion);
        Assert.Same(links[1].Node, links[3].objFollow);
    }

    [Fact]
    public void A_minion_hatches_as_the_progress_fills_until_the_chain_is_full()
    {
        var chain = Fly<Pet70Controller>(Pet_70);
        var image = chain.Node.AddChild("Fill").Attach(new Image());
        (chain.fillImage, chain.maxMinionAmount, chain.delayGenerateMinion) = (image, 2, 2);
        // Reviving starts the hatching afresh with the values set above: at most two minions, one
        // every 2 seconds.
        chain.SetUpRevive();

        RunSeconds(1);
        Assert.Equal(0.5f, image.FillAmount, 0.05f);
        Assert.Equal(image.FillAmount, chain.myRendererProgressBar.Progress);
        Assert.Single(chain.listMinion);

        // In all 2.5 seconds have passed, so the second minion hatched at 2. The chain is then
        // full, and the progress must rest at 0 and not start over.
        RunSeconds(1.5f);
        Assert.Equal((2, 0, 0), (chain.listMinion.Count, image.FillAmount, chain.myRendererProgressBar.Progress));
    }

    [Fact]
    public void A_chain_that_joins_while_the_mount_is_down_arms_its_later_links_too()
    {
        StartEmptyBattle();
        // The order is the point here: the chain joins while the mount is down, and its second
        // link is added only once the mount flies again. That link must be shooting like the
        // first.
        Mount.HideAndWaitToRevive();
        Battle.playerManager.TakeNewPet(new PetDetail(Pet_73, ""));
        Mount.SetUpRevive();
        RunUntil(() => Mount.currentState == IMountController.State.fly);

        var chain = Battle.playerManager.dictPetControllers.Values.OfType<Pet73Controller>().Single();
        chain.GetItemLevelUp();

        Assert.All(chain.listMinion, minion => Assert.True(minion.gunController.IsShooting));
        // Assert.All passes for an empty list, so the count has to be checked as well.
        Assert.Equal(2, chain.listMinion.Count);
    }

    [Fact]
    public void Every_link_of_a_chain_has_the_pets_skills_and_the_mounts_gifts()
    {
        // The team is chosen in the player's data and kept with KeepsTeam, since Fly takes just a
        // kind and can't give a pet skills or pick the mount.
        var record = Data.petData.AddNewPet(Pet_73);
        foreach (var type in new[] { IPassiveSkillInfo.Type.GreatAmmunition, IPassiveSkillInfo.Type.ThirdShot })
            record.passiveSkills.Add(new(record.id, new WSPassiveSkillDetail { type = type, level = 1 }, 0));
        Data.petData.currentPetOnLeftDetail = record;
        var leader = Assert.IsType<MountDetail>(Data.mountData.GetMountDetail(IMountInfo.MountType.Brivel_03));
        leader.hasSummoned = true;
        Data.mountData.SetCurrentMount(leader);
        StartEmptyBattle(new() { KeepsTeam = true });
        var chain = Assert.IsType<Pet73Controller>(Battle.playerManager.dictPetControllers[PlayerManager.LeftSlot]);

        chain.GetItemLevelUp();

        var own = chain.parameterBonus;
        // The pet's own bonus must exceed the mount's gift, which is at least 1. With a gift of 10
        // it has to be 11 or more, so the gift and the pet's skill are both in the sum that each
        // link must match.
        Assert.InRange(Mount.parameterBonus.percentDamageBonusBuffToPet, 1, own.percentDamageBonus - 1);
        Assert.Equal(
            Enumerable.Repeat((own.percentDamageBonus, own.percentDamageBonusAfterThreeTimesShot), 2),
            chain
                .listMinion.Select(link => link.parameterBonus)
                .Select(bonus => (bonus.percentDamageBonus, bonus.percentDamageBonusAfterThreeTimesShot))
        );
    }

    [Theory]
    [InlineData(Pet_53)]
    [InlineData(Pet_76)]
    public void A_rally_goes_on_for_as_long_as_a_pet_stands_under_it(PetType kind)
    {
        var pet = Fly<IPetController>(kind);
        var gun = (GunRallyController)pet.gunController;
        RunUntil(() => gun.myBoomerang != null);
        var boomerang = Assert.IsAssignableFrom<RallyBoomerangController>(gun.myBoomerang);
        pet.GetItemLevelUp();
        for (var rally = 0; rally < 11; rally++)
        {
            RunUntil(() => boomerang.currentSubState == BoomerangController.SubState.returning, timeLimit: 5);
            // The condition moves the pet under the boomerang each time it is polled, so the catch
            // can't fail for want of aim. After each of the eleven rallies the gun must still hold
            // the same boomerang.
            RunUntil(
                () =>
                {
                    pet.Position = pet.Position.SetX(boomerang.Position.X);
                    return boomerang.currentSubState == BoomerangController.SubState.none;
                },
                timeLimit: 5
            );
            Assert.Same(boomerang, gun.myBoomerang);
        }

        // The power-up was taken while the boomerang was already out, so its damage must have
        // followed the gun's.
        if (boomerang is BoomerangType02Controller)
            Assert.Equal(gun.currentDamageOfBullet, boomerang.bulletInfo.valueDetail.damageBasic);
        if (boomerang is BoomerangType03Controller hot)
        {
            Dummy.Place(hot.Position.X, hot.Position.Y + 1);
            RunUntil(() => hot.myFireHole.state == ExplosionController.State.explode, timeLimit: 2);
        }
        // The pet now keeps to the other side: with the boomerang at 1 it stands at -2. The rally
        // must break, and the gun must let go of that boomerang.
        RunUntil(
            () =>
            {
                pet.Position = pet.Position.SetX(boomerang.Position.X > 0 ? -2 : 2);
                return gun.myBoomerang != boomerang;
            },
            timeLimit: 10
        );
    }

    [Theory]
    [InlineData(Pet_48)]
    [InlineData(Pet_85)]
    public void Some_pets_kills_turn_into_decoys(PetType kind)
    {
        var pet = Fly<IPetController>(kind);
        Mount.gunController.SetUpStopShot();
        RunUntil(
            () =>
            {
                // A new victim is placed whenever none is alive, as not every kill has to leave a
                // decoy. The mount's gun is stopped so that the kills are the pet's.
                if (!Battle.enemyContainer.listEnemies.Exists(enemy => enemy.IsAlive))
                    Dummy.Place(pet.Position.X, 2, hp: 1);
                return Battle.playerManager.listPuppet.Count > 0;
            },
            timeLimit: 90
        );
    }

    [Fact]
    public void Snickersnip_flies_out_to_its_prey_and_home_again()
    {
        var pet = Fly<Pet55Controller>(Pet_55);
        Mount.gunController.SetUpStopShot();
        var prey = Dummy.Place(-2, 4);
        RunUntil(() => prey.Hits > 0, timeLimit: 4);
        // At the moment of the hit the pet must be beside its prey, so it has flown there and not
        // struck from its slot. Once the prey is gone it has to end within 0.3 of that slot.
        Assert.InRange(Vector2.Distance(pet.Position, prey.Position), 0, 1.5f);

        prey.DestroyEnemy();
        RunUntil(() => pet.currentAtkState == Pet55Controller.AttackState.comedback, timeLimit: 4);
        Assert.InRange(Vector2.Distance(pet.Position, Mount.slotPetOnLeft.Position), 0, 0.3f);
    }

    [Fact]
    public void Flailfins_anchor_stops_a_shot()
    {
        var pet = Fly<Pet59Controller>(Pet_59);
        var stone = Scenes.FindAll<StoneBulletproofController>().Single();

        var shot = EnemyShotAt(stone.Position);
        RunSeconds(0.1f);

        Assert.Equal((false, 1, true), (shot.Node.IsActive, Tally.numBulletsDestroyed, pet.Node.IsActive));
    }

    [Fact]
    public void Cointails_kills_pay_in_coins()
    {
        var pet = Fly<Pet31Controller>(Pet_31);
        Mount.gunController.SetUpStopShot();
        // Weak enemies are supplied one after another until a kill pays, so the test doesn't
        // depend on the first one doing so.
        RunUntil(
            () =>
            {
                if (!Battle.enemyContainer.listEnemies.Exists(enemy => enemy.IsAlive))
                    Dummy.Place(pet.Position.X, 2, hp: 1);
                return Tally.coinTealGoldCount > 0;
            },
            timeLimit: 60
        );
        Assert.NotEmpty(Battle.itemGoldContainer.listGold);
    }

    [Fact]
    public void Prismeleon_cycles_from_fire_through_water_to_wood()
    {
        var gun = Fly<Pet94Controller>(Pet_94).gunController;
        Assert.True(gun.basicBurnChance > 0);

        RunUntil(() => gun.currentElementOfBullet == ICharacterController.Element.water);
        // Each change must also take away the ailment of the element before: in water the burn
        // chance is 0 and the slow chance is above it.
        Assert.Equal((0, true), (gun.basicBurnChance, gun.basicSlowChance > 0));
        RunUntil(() => gun.currentElementOfBullet == ICharacterController.Element.wood);

        Battle.callbackManager.callbackChangeStage?.Invoke();
        Assert.False(gun.IsShooting || gun.canAddParameterBonus);
    }

    [Fact]
    public void Particles_that_strike_things_hurt_the_mount_end_bullets_and_are_answered_by_Antaba()
    {
        var pet = Fly<Pet27Controller>(Pet_27);
        var shot = EnemyShotAt(new(0, 3));
        var lives = Mount.hp;
        Rain(pet.Position);
        RunUntil(() => pet.IsRecharging, timeLimit: 2);
        Rain(Mount.Position);
        RunUntil(() => Mount.hp < lives, timeLimit: 2);

        var friendly = Rain(new(0, 9));
        // The rain falls far from the shot and the hit is reported by hand. The tag is changed
        // first, because it is what marks the particles as the player's, and those must end an
        // enemy's bullet.
        friendly.Node.Tag = Tags.BulletOfPlayer;
        ((IParticleHit)shot).OnParticleHit(friendly, shot.Position);
        Assert.False(shot.Node.IsActive);

        static ParticleEmitter Rain(Vector2 place)
        {
            // A mask of -1 has every bit set, so no layer is left out, and the low speed keeps the
            // particles near the place that was asked for.
            var emitter = new ParticleEmitter
            {
                Rate = 20,
                StartSpeed = 0.1f,
                CollisionMask = -1,
            };
            Node.Create("Rain").Attach(emitter).Position = place;
            return emitter;
        }
    }

    [Theory]
    [InlineData(Pet_01)]
    [InlineData(Pet_36)]
    public void A_heavy_shot_or_a_ram_knocks_a_monster_back_along_its_heading(PetType kind)
    {
        var pet = Fly<IPetController>(kind);
        // A chance of 100 takes luck out of the test. The two waits then cover the start and the
        // end of the push, so the distance from 0 is measured when it is over.
        pet.gunController.gunValueDetail.knockBackInfo.knockBackChance = 100;
        var dummy = Dummy.Place(pet.Position.X, 0);

        pet.gunController.StartOrResumeShot();
        RunUntil(() => dummy.isKnockBack);
        RunUntil(() => !dummy.isKnockBack);

        Assert.InRange(dummy.Position.Y, 0.4f, 0.55f);
    }

    [Fact]
    public void A_ram_that_seeks_and_blasts_stops_at_the_first_enemy_in_reach()
    {
        var pet = Fly<IPetController>(Pet_36);
        var ram = Assert.IsType<ButtController>(pet.gunController);
        // The ram is stopped and given two seconds to settle before its settings are changed, so
        // that a run already under way doesn't use a mixture of old and new.
        ram.SetUpStopShot();
        RunSeconds(2);
        (ram.pushAtTarget, ram.findTargetController) = (
            true,
            pet.Node.Attach(new FindTargetController { targetType = FindTargetController.TargetType.enemy })
        );
        (ram.myBulletInfo.canPenetrated, ram.myBulletInfo.canExplode) = (false, true);
        ram.explosionBonus = Explosions.Blast("wood", 1.6f);
        // The second dummy stands 0.5 from the first and the third is far from both. As the ram
        // can't pass through the first, the second hit must come from the blast, which gives 1, 1
        // and 0.
        Dummy[] dummies = [Dummy.Place(2, 0), Dummy.Place(2.3f, 0.4f), Dummy.Place(-2, 6)];

        ram.SetUpShot();
        RunUntil(() => ram.currentSubState == ButtController.SubState.comeBack);
        RunSeconds(0.2f);

        Assert.Equal([1, 1, 0], dummies.Select(dummy => dummy.Hits));
    }

    [Fact]
    public void A_pet_with_that_skill_rages_in_an_aura_after_thirty_kills()
    {
        var record = Data.petData.AddNewPet(Pet_06);
        record.passiveSkills.Add(
            new(record.id, new WSPassiveSkillDetail { type = IPassiveSkillInfo.Type.Berserk, level = 1 }, 0)
        );
        Data.petData.currentPetOnLeftDetail = record;
        StartEmptyBattle(new() { KeepsTeam = true });
        var pet = Battle.Pets[0];
        var rage = pet.parameterBonus.berserkValueDetail;
        // Read before the rage, so that the end can be compared with it exactly. The 29th kill
        // must change nothing, the 30th starts the rage, and a second after its duration both
        // speeds must be back.
        var pace = pet.gunController.currentAttackSpeed;

        ReportKills(29);
        Assert.False(rage.isBerserk);
        ReportKills(1);
        Assert.Equal((true, true), (pet.auraBerserk?.Node.IsActive, pet.gunController.currentAttackSpeed > pace));
        Assert.True(pet.myAnimator?.Speed > 1);

        RunSeconds(rage.timeDuration + 1);
        Assert.Equal((1, pace), (pet.myAnimator?.Speed, pet.gunController.currentAttackSpeed));
    }

    /// <summary>
    /// Starts a battle with one pet of that kind at level 1, and lets half a second pass before it
    /// is handed over, so tests receive a pet that is already in flight and may have fired.
    /// </summary>
    private static T Fly<T>(PetType kind, GameSetting.GamePlayMode mode = GameSetting.GamePlayMode.StoryMode)
    {
        StartEmptyBattle(
            new()
            {
                Mode = mode,
                Pets = [kind],
                Level = 1,
            }
        );
        RunSeconds(0.5f);
        return Assert.IsAssignableFrom<T>(Battle.playerManager.dictPetControllers[PlayerManager.LeftSlot]);
    }

    private static int RoutinesOf(IPetController pet) => Scheduler.Running.Count(routine => routine.Owner == pet);

    private static void DropPowerUp() =>
        Pools.Items.Spawn(PowerUps.DoubleScore, new Vector2(2, 3)).Install(Vector2.Zero);

    /// <summary>
    /// Raises the event alone: no enemy dies, so only what listens to this callback reacts.
    /// </summary>
    private static void ReportKills(int count)
    {
        for (var kill = 0; kill < count; kill++)
            Battle.callbackManager.callbackEnemyDie?.Invoke();
    }

    /// <summary>
    /// Puts the shot right where it should hit, so a tenth of a second is enough for the contact.
    /// It is used up by its first hit unless it pierces.
    /// </summary>
    private static BulletController EnemyShotAt(Vector2 position, bool pierces = false)
    {
        var shot = Pools.BulletsOfEnemy.Spawn(Bullets.FoeOrb, position);
        shot.Install(new IBulletInfo { canPenetrated = pierces }, position);
        return shot;
    }
}
