/*
 * Covers the player's mount through a battle: hits, death and revival, power-ups, steering, and
 * the map or mode rules that act on it. Most tests start an empty battle, put the mount into a
 * state by calling its methods or setting its fields, and let simulated time run until the result
 * can be read. Mount, Battle, Tally and Data are shared with the battle under test, so a value
 * such as the sensitivity has to be set before the input that uses it. Pointer tests go through
 * Input or call the movement controller's drag handler directly.
 */
using static Vortelin.Game.IMountController;

namespace Vortelin.Tests;

public sealed class MountControllerTests : BattleTest
{
    /// <summary>
    /// The cast fails at once if the mount carries another kind of gun, and the property reads the
    /// mount's current gun on each use.
    /// </summary>
    private static GunParticleController Gun => (GunParticleController)Mount.gunController;

    [Fact]
    public void A_hit_takes_one_point_and_the_blink_shields_from_the_next()
    {
        StartEmptyBattle();
        var wasStopped = false;
        var shot = new IBulletInfo { callbackSelfDestruction = () => wasStopped = true };

        Mount.SetUpHit(shot, Mount.Position);
        // No time passes between the two hits, so the blink from the first must already shield.
        // One point lost and 2 left means that the mount began with 3.
        Mount.SetUpHitByEnemy();

        Assert.Equal((2, 1, true), (Mount.hp, Tally.healthLost, wasStopped));
        RunUntil(() => !Mount.immortal, 4);
        // Blinking changes the transparency of the parts, so they must be fully opaque again once
        // the protection is over.
        Assert.All(Mount.myBodyPartRenderers, part => Assert.Equal(1, part.Alpha));
    }

    [Fact]
    public void Dying_ends_the_slow_and_the_dual_gun_for_good()
    {
        StartEmptyBattle();
        Mount.GetItemDualGun();
        // Both effects are active together before the fall, which lets one revival show that
        // neither outlives it.
        Mount.SetUpShotSlowly();
        Assert.Equal((2, 0.5f, 0.5f), (Gun.numGunActive, Gun.attackSpeedMultiplier, Gun.speedOfBulletMultiplier));

        Mount.HideAndWaitToRevive();
        Mount.SetUpRevive();
        RunUntil(() => Mount.currentState == State.fly);

        Assert.Equal((1, 1f, 1f), (Gun.numGunActive, Gun.attackSpeedMultiplier, Gun.speedOfBulletMultiplier));
        Assert.True(Gun.IsShooting && Gun.canShot && Mount.immortal);
    }

    [Fact]
    public void A_mount_that_may_not_attack_can_still_be_offered_a_revive()
    {
        StartEmptyBattle();
        Assert.True(Mount.IsCanAttack());
        Mount.HideAndWaitToRevive();
        Assert.False(Mount.IsCanAttack());

        // The check is called while the mount is hidden and may not attack, since that must not
        // keep the offer from appearing.
        Mount.CheckReviveAndEndGame();

        RunUntil(() => Battle.panelAskForRevive.Node.IsActive, timeLimit: 10);
    }

    [Fact]
    public void Once_the_revives_are_used_up_the_next_fall_loses_the_battle()
    {
        StartEmptyBattle();
        Player.Diamond = 10_000;
        // The number of revives is read before any is spent, because it sets how often the loop
        // falls and pays.
        var (offer, revives) = (Battle.panelAskForRevive, Battle.panelAskForRevive.GetRevivesLeft());
        for (var used = 0; used < revives; used++)
        {
            Fall();
            RunUntil(() => offer.Node.IsActive, timeLimit: 10);
            RunSeconds(1);
            offer.OnButtonReviveByDiamondClicked();
            RunUntil(() => Mount.IsCanAttack(), timeLimit: 10);
        }

        Fall();
        RunUntil(() => Battle.HasEnded, timeLimit: 10);
        // The count must be above zero, or the loop would have been skipped and the loss would
        // prove nothing about used-up revives.
        Assert.Equal((false, true), (offer.Node.IsActive, revives > 0));

        static void Fall()
        {
            // A revived mount is still protected for a while, so the shield is dropped to keep it
            // from interfering with the next fall.
            Mount.immortal = false;
            Mount.SetUpDie();
        }
    }

    [Fact]
    public void Only_one_attack_power_up_runs_at_a_time()
    {
        StartEmptyBattle();
        // If the controller were of another type, thorn would be null and the comparison with
        // Active below would fail instead of throwing.
        var thorn = Battle.playerManager.additionalGunLauncher.weaponThorn.controller as WeaponTemporaryController;
        Mount.GetItemDualGun();

        Mount.GetItemWeaponThorn();
        Assert.Equal((1, WeaponTemporaryController.State.Active), (Gun.numGunActive, thorn?.myState));
        Assert.Same(Mount.aura.atkPowerUpAuraPurpleController, Mount.aura.currentAtkPowerUpAuraController);

        // Taking the dual gun again must switch the thorn off, just as the thorn has put the gun
        // back to one barrel.
        Mount.GetItemDualGun();
        Assert.Equal((2, WeaponTemporaryController.State.None), (Gun.numGunActive, thorn?.myState));

        RunSeconds(Mount.currentTimeUseDualGun + 0.5f);
        Assert.Equal(1, Gun.numGunActive);
        Assert.False(Mount.aura.atkPowerUpAuraYellowController?.Node.IsActive);
    }

    [Fact]
    public void A_weapon_item_that_is_refused_leaves_the_old_weapon_armed()
    {
        StartEmptyBattle();
        var team = Battle.playerManager;
        team.GetItemWeapon(IWeaponXController.Type.SpreadShot);
        var spread = team.additionalGunLauncher.weaponSpreadShot.controller;

        // During the intro the team turns the item down. The refusal has to come before the old
        // weapon is put away, or the mount would be left with none.
        Mount.currentState = State.intro;
        team.GetItemWeapon(IWeaponXController.Type.HomingShot);

        Assert.True(spread is { isInstalled: true, Node.IsActive: true });
        Assert.Null(team.additionalGunLauncher.weaponHomingShot.controller);
    }

    [Fact]
    public void Each_level_up_raises_the_gun_by_as_much_as_a_level_in_the_menu_until_the_cap()
    {
        StartEmptyBattle();
        var (level, items) = (Mount.currentLevelOfMount, Mount.maxItemLevelUpCanCollect);

        // The loop goes two items past the cap. With a cap of 5, for example, items 6 and 7 would
        // both leave the mount at its starting level plus 5.
        for (var item = 1; item <= items + 2; item++)
        {
            Mount.GetItemLevelUp(1, 1);
            var record = Mount.mountDetail;
            Assert.Equal(level + Math.Min(item, items), Mount.currentLevelOfMount);
            // Damage is compared with the menu's formula at the level reached in battle, using the
            // evolution from the mount's own record.
            Assert.Equal(
                MountData.GetAtkPowerOfMountAtLevel(record, Mount.currentLevelOfMount, record.levelEvolution),
                Gun.basicDamage
            );
        }
    }

    [Theory]
    [InlineData(0)]
    [InlineData(-6)]
    public void The_mount_keeps_up_with_the_pointer_from_the_first_touch_also_from_beside_the_field(float aside)
    {
        OpenBattle();
        Data.sensitivity = 1;
        RunSeconds(0.5f);
        var (start, move) = (Mount.Position, new Vector2(1.5f, 2));
        // With an offset of -6 the finger lands six units to the left of the mount. The mount must
        // copy the finger's travel of (1.5, 2) and not jump to the finger, so both cases end at
        // the same place.
        var pressed = start + new Vector2(aside, 0);
        Input.SendPress(Camera.Main.WorldToScreen(pressed));
        RunFrames();

        Input.SendMove(Camera.Main.WorldToScreen(pressed + move));
        RunFrames();

        Assert.True(Vector2.Distance(start + move, Mount.Position) < 0.01f, $"The mount is at {Mount.Position}.");
    }

    /// <summary>
    /// At a sensitivity of 1 the drag of 0.5 is copied on both axes. At 1.5 it gives 0.5 × 1.5 =
    /// 0.75 upwards but 0.9 sideways, 1.2 times as much, so the axes do not scale alike.
    /// </summary>
    [Theory]
    [InlineData(1, 0.5f, 0.5f)]
    [InlineData(1.5f, 0.9f, 0.75f)]
    public void A_drag_moves_the_mount_by_the_sensitivity(float sensitivity, float x, float y)
    {
        StartEmptyBattle();
        Data.sensitivity = sensitivity;
        var start = Mount.Position;

        Mount.movermentController.onDragging(new(0.5f, 0.5f));

        Assert.True(Vector2.Distance(start + new Vector2(x, y), Mount.Position) < 1e-4f);
    }

    [Fact]
    public void The_mount_stays_in_a_view_that_has_climbed_and_out_of_it_while_hidden()
    {
        StartEmptyBattle();
        // Lifting the camera by 30 shows that the limits move with the view: a huge drag ends at
        // the bound's top plus 30.
        Battle.MainCamera.Position += new Vector2(0, 30);
        RunFrames();

        Mount.movermentController.onDragging(new(99, 99));
        Assert.True(Vector2.Distance(new(2.6f, 30 + Mount.bound.yTop), Mount.Position) < 1e-3f);

        Mount.HideAndWaitToRevive();
        // A drag must not pull a hidden mount back into view while it waits to be revived.
        Mount.movermentController.onDragging(Vector2.One);
        Assert.False(Constant.IsInsideViewPort(Mount.Position));
    }

    [Fact]
    public void The_climb_of_the_camera_under_a_resting_finger_is_no_drag()
    {
        StartEmptyBattle();
        Data.sensitivity = 1;
        Input.SendPress(Screen.Size / 2);
        RunFrames();
        // The camera rises by 1 while the finger rests on the same pixel, so the finger's world
        // position rises too. That rise must not count as a drag; the finger itself moves only 5
        // pixels sideways, and the height must stay the same.
        Battle.MainCamera.Position += new Vector2(0, 1);
        var height = Mount.Position.Y;

        Input.SendMove(Screen.Size / 2 + new Vector2(5, 0));
        RunFrames();

        Assert.Equal(height, Mount.Position.Y, 3);
    }

    [Fact]
    public void A_revived_mount_reaches_its_place_in_a_view_that_travels()
    {
        StartEmptyBattle(new() { Map = 32 });
        Battle.MainCamera.BeginCamera();
        RunSeconds(1);
        // The starting height is kept to prove below that the view really travelled during the
        // revival. Only then does ending 2 units above its lower edge show that the mount
        // followed.
        var start = Battle.MainCamera.Position.Y;

        Mount.HideAndWaitToRevive();
        Mount.SetUpRevive();
        RunUntil(() => Mount.currentState == State.fly);

        Assert.True(Battle.MainCamera.Position.Y > start + 1);
        Assert.Equal(2, Mount.Position.Y - Battle.MainCamera.Camera.View.Bottom, 1);
    }

    [Fact]
    public void Nothing_hurts_the_mount_once_the_battle_is_won()
    {
        StartEmptyBattle();
        Battle.SetUpEndGame(true);

        // Both ways of being harmed are tried after the win, an ordinary hit and a direct death,
        // and neither may cost health or end the flight.
        Mount.SetUpHitByEnemy();
        // As when the time of a golden fleece runs out.
        Mount.SetUpDie();

        Assert.Equal((0, IMountController.State.fly), (Tally.healthLost, Mount.currentState));
    }

    [Fact]
    public void A_life_that_burns_out_during_a_blink_ends_with_it()
    {
        var maps = GameInformation.instance.mapTowerOfTrialsInfo.listMapInfo;
        // The list holds two variants for each map in a row, so an index splits into map and
        // variant: index 7 would be map 3, variant 1. The assertion after the start confirms that
        // the battle chosen this way does burn life.
        var map = maps.FindIndex(info => info.styleMap == MapInfo.StyleMap.BurningLife);
        StartEmptyBattle(
            new()
            {
                Mode = GameSetting.GamePlayMode.TowerOfTrials,
                Map = map / 2,
                Variant = map % 2,
            }
        );
        Assert.True(Battle.currentGamePlayInfo.canBurningLife);
        // The hit takes one point and leaves about 0.001, which burns away while the blink still
        // shields the mount. The 3.5 seconds outlast the blink, by which time the death must have
        // taken effect.
        Mount.hp = 1.001f;

        Mount.SetUpHitByEnemy();
        RunSeconds(3.5f);

        Assert.False(CheckLogicGamePlay.IsFlying(Mount));
    }

    [Fact]
    public void A_skill_dims_the_sky_of_another_mode_although_the_last_story_map_was_an_authored_one()
    {
        StartEmptyBattle(new() { Mode = GameSetting.GamePlayMode.Endless, Map = 7 });
        // This is the precondition: the story map still selected is a custom one, and it must not
        // decide how a battle in another mode is dimmed.
        Assert.True(Data.storyModeData.mapInfoSelected?.mapDetail.IsCustomMapDetail());

        Mount.SetUpSkill();

        Assert.True(Battle.backgroundManager.dimMask.Node.IsActive);
    }

    [Fact]
    public void A_decoy_draws_fire_until_its_hit_points_or_its_time_run_out()
    {
        StartEmptyBattle();
        // The search starts at the origin, where the sturdy decoy stands. Its second lost point
        // removes it and the brief one becomes the target; 1.5 seconds later that one's single
        // second is over and only the mount is left to find.
        var sturdy = PuppetController.Place(Guards.StrawDecoy, Vector2.Zero, lifetime: 10, hp: 2);
        var brief = PuppetController.Place(Guards.IceDecoy, Vector2.One, lifetime: 1, hp: 5);

        sturdy.TakeDamage(1);
        Assert.Same(sturdy.Node, FindTargetController.FindPlayer(Vector2.Zero));
        sturdy.TakeDamage(1);
        Assert.Same(brief.Node, FindTargetController.FindPlayer(Vector2.Zero));
        RunSeconds(1.5f);
        Assert.Same(Mount.Node, FindTargetController.FindPlayer(Vector2.Zero));
    }

    [Fact]
    public void A_reset_clears_every_bonus()
    {
        var bonus = new CharactorParameterBonus
        {
            percentDamageBonusAtFirstHit = 5,
            criticalChanceBonusBuffToPet = 5,
            percentDamageBonusFromPowerUp = 5,
        };
        // The combo strike keeps its bonus in an object of its own, which the reset has to reach
        // as well.
        bonus.comboStrikeValueDetail.totalPercentDamageBonus = 5;

        bonus.ResetData();

        Assert.Equal(
            0,
            bonus.percentDamageBonusAtFirstHit + bonus.criticalChanceBonusBuffToPet + bonus.totalPercentDamageBonus
        );
    }
}
