/*
 * Puts the mount's weapons into a running battle and judges them mainly by the hits a dummy enemy
 * has counted after a stretch of game time. The base constructor has already opened an empty
 * battle and silenced the main gun, so hits come from the weapon under test. Temporary weapons go
 * through Take, which installs before it shoots; the other kinds are set up inside their own
 * tests. Hiding, silence and shots are simulated by invoking the mount's callbacks directly.
 */
namespace Vortelin.Tests;

public sealed class MountWeaponTests : WeaponTest
{
    /// <summary>
    /// Every read queries the launcher of the current battle again; OfType drops entries whose
    /// controller is null or of another type.
    /// </summary>
    private static IEnumerable<WeaponTemporaryController> Temporary =>
        Battle
            .playerManager.additionalGunLauncher.TemporaryWeapons.Select(entry => entry.controller)
            .OfType<WeaponTemporaryController>();

    [Fact]
    public void Each_temporary_weapon_hurts_for_its_time_which_a_pick_up_renews()
    {
        // Without this count an empty list would let the loop below pass without testing a weapon.
        Assert.Equal(10, Temporary.Count());
        foreach (var weapon in Temporary)
        {
            var (dummy, ends) = (Dummy.Place(0, -1), 0);
            // The two callbacks add different amounts, 10 here and 1 on renewal, so the expected
            // total of 1 proves that the renewal replaced the first callback and that the second
            // ran once.
            Take(weapon, () => ends += 10);
            RunSeconds(1.5f);
            // The renewal comes 1.5 s into a 2 s term. At 3 s the first term would be over, so a
            // weapon still active then owes it to the second pick-up.
            Take(weapon, () => ends++);
            RunSeconds(1.5f);
            Assert.True(weapon.myState == WeaponTemporaryController.State.Active && dummy.Hits > 0, $"{weapon.type}");

            // Now 4.5 s have passed since the renewal, enough for the 2 s term and the weapon's
            // ending. One more second must then add no hits.
            RunSeconds(3);
            var hits = dummy.Hits;
            RunSeconds(1);
            Assert.Equal((false, 1, hits), (weapon.isInstalled, ends, dummy.Hits));
            // The next weapon's dummy stands on the same spot, so this one must be gone before it
            // could take those hits.
            dummy.DestroyEnemy();
        }
    }

    [Theory]
    [InlineData(IWeaponXController.Type.FireAir)]
    [InlineData(IWeaponXController.Type.ThunderBall)]
    public void A_pick_up_during_the_fade_fires_again_and_still_hears_its_host(IWeaponXController.Type kind)
    {
        var weapon = Temporary.Single(weapon => weapon.type == kind);
        Take(weapon);
        RunSeconds(0.5f);
        // Stopping and waiting only 0.1 s means that the second Take arrives during the fade. The
        // dummy is placed after the stop, so hits from the first half second cannot satisfy the
        // check.
        weapon.SetUpStopShot();
        RunSeconds(0.1f);
        var dummy = Dummy.Place(0, 0);
        Take(weapon);
        RunSeconds(1);
        Assert.True(dummy.Hits > 0);

        // The host's callback must still end the weapon. If the interrupted fade had cost the
        // weapon its subscription, it would stay installed here.
        Mount.myCallbackManager.onHideAndWaitToRevive?.Invoke();
        Assert.False(weapon.isInstalled);
    }

    [Fact]
    public void A_weapon_without_a_limit_lasts_and_goes_quiet_in_silence()
    {
        var (weapon, dummy) = (Temporary.First(weapon => weapon is WeaponFireAirController), Dummy.Place(0, 0));
        Take(weapon, seconds: WeaponTemporaryController.NoLimit);
        RunSeconds(1);
        Mount.myCallbackManager.onBeginSilent?.Invoke();
        // Hits are read after silence begins but before time moves on, so an equal count one
        // second later means nothing landed in between. The weapon stays installed: silence pauses
        // it without ending it.
        var hits = dummy.Hits;
        RunSeconds(1);

        Assert.InRange(hits, 8, 10);
        Assert.Equal((true, hits), (weapon.isInstalled, dummy.Hits));

        Mount.myCallbackManager.onFinishSilent?.Invoke();
        RunSeconds(1);
        // The same window of 8 to 10 hits a second, now on top of the earlier count, shows that
        // the old rate of fire returns.
        Assert.InRange(dummy.Hits, hits + 8, hits + 10);
    }

    [Fact]
    public void Item_weapons_take_their_share_and_grow_with_level_ups()
    {
        var weapon = Assert.IsType<WeaponSpreadController>(Mount.GetItemWeapon(IWeaponXController.Type.SpreadShot));
        Mount.GetItemLevelUp(2, 2);

        Assert.Equal(4, weapon.gun.numerOfBulletPerWave);
        // The item weapon's damage is 30% of the mount gun's current damage, so a mount gun at 100
        // gives 30.
        Assert.Equal(Mount.gunController.currentDamageOfBullet * 0.3f, weapon.gun.basicDamage, 0.01f);
        weapon.SetUpShot();
        Mount.myCallbackManager.onBeginSilent?.Invoke();
        Assert.False(weapon.gun.canShot);
        Mount.myCallbackManager.onFinishSilent?.Invoke();
        Assert.True(weapon.gun.canShot);
        weapon.OnDispose();
        // After OnDispose a shot by the mount must no longer start this gun, which shows that the
        // weapon has stopped listening to its host.
        Mount.myCallbackManager.onShot?.Invoke();
        Assert.False(weapon.gun.IsShooting);
    }

    [Fact]
    public void Equipment_weapons_fire_with_the_mount()
    {
        ITemplate<EquipmentWeaponController>[] templates =
        [
            Weapons.DancingSabre,
            Weapons.MagicalBolts,
            Weapons.PiercingSword,
        ];
        foreach (var template in templates)
        {
            // The dummy is placed relative to the mount's height, 0.7 above it, within reach of
            // weapons that strike close by.
            var (weapon, dummy) = (template.Create(Mount), Dummy.Place(0, Mount.Position.Y + 0.7f));
            weapon.InitFirst(Mount, 20);
            weapon.Install();
            weapon.SetUpShot();
            RunSeconds(1);
            weapon.SetUpStopShot();
            Assert.True(dummy.Hits > 0, template.Name);
            dummy.DestroyEnemy();
        }
    }

    [Fact]
    public void The_main_gun_grows_with_ten_power_ups_and_a_super_gun_copies_it()
    {
        var main = MainGun;
        // Twelve events are sent but the width below counts ten, so the last two must change
        // nothing.
        for (var i = 0; i < 12; i++)
            main.ReceiveEvent(EObserverEvent.COLLECT_POWER_UP_TEAM_LV_UP);
        main.SetUpShotWithNumGun(5, true);
        var width = main.basicSizeBullet + 10 * main.sizeIncreasePerLevelPowerUp;
        // Two emitters sit one bullet width apart around zero: a width of 0.4 gives -0.2 and 0.2.
        // Lengths are compared too, so asking for 5 guns must leave two emitters in the list.
        AssertNear([-width / 2, width / 2], main.guns.Select(emitter => emitter.gunDetail.Node.LocalPosition.X));

        var twin = Armoury.Stand(host => Guns.Particle(host, Dart), Low);
        twin.ResetData();
        var (super, dummy) = (twin.Node.Attach(new SuperGunController { myGunController = twin }), Dummy.Place(0, 0));
        super.Install(main, null);
        super.InstallAgain();
        // Start and stop follow each other with no time between, yet exactly one hit is expected,
        // so a single shot must still leave the gun.
        super.SetUpShot();
        super.SetUpStopShot();
        RunSeconds(1);
        Assert.Equal((1, main.basicDamage), (dummy.Hits, twin.basicDamage));

        super.SetUpShotSlowly();
        super.SetUpShot();
        var slow = HitsIn(seconds: 4);
        super.SetUpShotNormal();
        super.SetUpPauseShot();
        // This second lets bullets already in flight land before the count that must be zero.
        RunSeconds(1);
        Assert.Equal(0, HitsIn(seconds: 2));
        super.SetUpResumeShot();
        // Normal fire must hit about twice as often as slow fire: 10 slow hits allow 16 to 24
        // here.
        Assert.InRange(HitsIn(seconds: 4), 1.6f * slow, 2.4f * slow);

        super.ResetData();
        Assert.False(super.isInstalled || super.isUsing);

        // Counting moves the battle forward by the given seconds, so the order of these calls is
        // part of the test.
        int HitsIn(float seconds)
        {
            var before = dummy.Hits;
            RunSeconds(seconds);
            return dummy.Hits - before;
        }
    }

    [Fact]
    public void A_tuned_gun_streams_in_a_cone_that_widens_with_the_power_ups()
    {
        var emitter = MainGun.guns[0].gunDetail;
        MainGun.ReceiveEvent(EObserverEvent.COLLECT_POWER_UP_TEAM_LV_UP);

        MainGun.CustomizeParticle();

        Assert.Equal((10, 5, 0.7f), (emitter.Rate, emitter.Spread, emitter.SimulationSpeed));
    }

    [Fact]
    public void A_particle_gun_keeps_its_range_at_any_speed_and_can_fire_shells()
    {
        var gun = Armoury.Stand(host => Guns.Particle(host, Dart, speed: 10, range: 6), Low);
        // At speed 10 a bullet covers 6 units in 0.6 s, at speed 5 it needs 1.2 s; the flight time
        // has to stretch for the range to hold.
        gun.currentSpeedOfBullet = 5;
        Assert.Equal(6, gun.currentRangeShot, 0.01f);
        gun.currentRangeShot = 4;
        Assert.Equal((4, 5), (gun.currentRangeShot, gun.currentSpeedOfBullet));

        gun.myBulletInfo.canExplode = true;
        gun.guns[0].myParticleSystemTrigger.explosionBonus = Explosions.Blast("steel", 1.2f);
        // The second dummy stands about 0.86 from the first and is caught by the blast, while the
        // third, 3 away, is not. The first must not be hit twice, by shell and blast.
        Dummy[] dummies = [Dummy.Place(0, 0), Dummy.Place(0.7f, 0.5f), Dummy.Place(0, 3)];
        gun.SetUpShot();
        RunUntil(() => dummies[0].Hits > 0);
        // Stopping at the first hit keeps further shells from raising the counts.
        gun.SetUpStopShot();
        Assert.Equal([1, 1, 0], dummies.Select(dummy => dummy.Hits));
    }

    [Fact]
    public void A_faster_gun_reaches_less_far_until_the_view_changes()
    {
        var (gun, size) = (
            Armoury.Stand(host => Guns.Particle(host, Dart, speed: 10, range: 6), Low),
            Camera.Main.Size
        );
        var range = gun.currentRangeShot;
        gun.SetAttackSpeedMultiplier(2);
        Assert.Equal(range / 2, gun.currentRangeShot, 0.01f);

        Battle.MainCamera.ChangeCameraZoomValue(size * 1.5f, Ease.Default, 0);
        // The expected value grows from the starting range, not the halved one: 6 becomes 3 with
        // the multiplier, then 9 rather than 4.5 after the zoom.
        Assert.Equal(range * 1.5f, gun.currentRangeShot, 0.01f);
    }

    [Fact]
    public void Each_mounts_super_shot_is_a_weapon_of_its_own_that_hurts()
    {
        HashSet<Type> weapons = [];
        for (var kind = IMountInfo.MountType.Brivel_00; kind <= IMountInfo.MountType.Brivel_09; kind++)
        {
            StartEmptyBattle(new() { Mount = kind });
            // Each round starts a new battle, so the quieting done once by the base constructor
            // has to be repeated, or the main gun could score the hit.
            MainGun.SetUpStopShot();
            MainGun.guns.ForEach(emitter => emitter.gunDetail.Clear());
            var dummy = Dummy.Place(Mount.Position.X, Mount.Position.Y + 3);

            Battle.itemManager.CreateItem(PowerUps.SuperShot, Mount.Position);
            RunUntil(() => dummy.Hits > 0, timeLimit: 4);

            var weapon = Scenes
                .FindAll<WeaponTemporaryController>()
                .Single(weapon => weapon.myState == WeaponTemporaryController.State.Active);
            // Add returns false for a type already in the set, so two mounts sharing a weapon
            // class fail here with the mount's name.
            Assert.True(weapons.Add(weapon.GetType()), $"{kind} shares its {weapon.GetType().Name}.");
        }
        Assert.Equal(10, weapons.Count);
    }

    [Fact]
    public void A_particle_weapon_switches_on_emitters_by_its_table()
    {
        var gun = Armoury.Stand(host => Guns.Particle(host, Dart, headings: [0, 10, -10]), Low);
        var weapon = gun.Node.Attach(
            new WeaponParticleController
            {
                gun = gun,
                configNumberGunActive = [1, 2, 2, 3],
                maxLevel = 1,
            }
        );
        weapon.Initialize(Mount, null);
        weapon.Install();
        // The count is checked before each level-up: 1 right after Install, then 2, then 3. The
        // table holds 2 twice, so the middle check accepts either of those entries.
        foreach (var expected in new[] { 1, 2, 3 })
        {
            Assert.Equal(expected, gun.numGunActive);
            Mount.GetItemLevelUp(1, 1);
        }
    }

    /// <summary>
    /// Calling this on a weapon that is already installed acts as a second pick-up. The waits in
    /// the tests above are built on the default of 2 seconds.
    /// </summary>
    private static void Take(WeaponTemporaryController weapon, Action? onFinished = null, float seconds = 2)
    {
        weapon.Install(Mount, 50, seconds, onFinished);
        weapon.SetUpShot();
    }
}
