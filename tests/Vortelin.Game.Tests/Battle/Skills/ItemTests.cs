/*
 * Runs items and power-ups through a live battle and checks what each does to the mount, the tally
 * and the item containers. A test starts a battle through the base class, spawns drops through
 * Drops, lets simulated time pass with RunSeconds or RunUntil, and then reads the outcome. Battle,
 * Mount, Tally and Pools are shared state that a started battle fills, so starting one comes
 * before any use of them. Chance is handled with wide margins, and time with short waits and upper
 * limits.
 */
namespace Vortelin.Tests;

public sealed class ItemTests : BattleTest
{
    private const int BurningFloor = 3;

    /// <summary>
    /// A world position, not an offset from the mount. The tests that use it count on a drop
    /// staying uncollected there, and on the event bubble losing progress.
    /// </summary>
    private static readonly Vector2 OutOfReach = new(0, 3);

    /// <summary>
    /// Looked up on each access, so it follows the battle that is running rather than one from an
    /// earlier start.
    /// </summary>
    private static ItemManager Drops => Battle.itemManager;

    private static AdditionalGunLauncher Weapons => Battle.playerManager.additionalGunLauncher;

    [Fact]
    public void Chests_hold_gems_and_every_power_up_that_helps_where_chests_come()
    {
        StartEmptyBattle();
        var held = Tables.Load<List<ItemTypeDrop>>("waves/chest-drops").Select(drop => drop.item);

        // Except keeps the order of PowerUps.All and puts Gem last, so the result is exactly what
        // the chest table lacks. A new power-up that chests do not hold turns up here as an extra
        // entry and fails the test.
        Assert.Equal([PowerUps.HpBonus, PowerUps.Pet], PowerUps.All.Append(Items.Gem).Except(held));
    }

    [Fact]
    public void A_level_up_says_when_the_mount_has_reached_its_top_level()
    {
        StartEmptyBattle();
        // One short of the cap: the first pickup still raises the level, while the second finds
        // the cap already reached. That is why the signs are expected in this order.
        Mount.itemLevelUpCollected = Mount.maxItemLevelUpCanCollect - 1;
        foreach (var sign in (string[])["Level up!", "Top level!"])
        {
            // Absence is checked first so that the text found afterwards must come from this
            // pickup. In the second round it also shows that reaching the cap did not yet announce
            // it.
            Assert.DoesNotContain(Scenes.FindAll<WorldText>(), text => text.Text == sign);
            Drops.CreateItem(PowerUps.TeamLevelUp, Mount.Position + new Vector2(1, 1));

            RunSeconds(0.4f);

            Assert.Contains(Scenes.FindAll<WorldText>(), text => text.Text == sign);
        }
    }

    [Fact]
    public void Every_collectible_flies_to_a_near_mount_and_has_its_effect()
    {
        StartEmptyBattle(new() { Mode = GameSetting.GamePlayMode.Endless });
        (Template Item, Func<bool> HadEffect)[] cases =
        [
            (Items.Gold02, () => Tally is { gold: 30, gold10Count: 1 }),
            (Items.Gem, () => Tally.diamond == 1),
            (Items.Egg, () => Tally.numberOfEgg == 1),
            (Items.RewardChest, () => Tally.numberOfAdditionalRewardChest == 1),
            (Items.WordLetter, () => Tally.wordEventCollected == "A"),
            (
                Items.EventToken,
                () => Battle.lootItemIndicatorController.Node.GetInChildren<ItemNumView>()?.txtValue.Text == "1"
            ),
            (PowerUps.DualGun, () => Mount.tmpTimeUseDualGun > 0),
            (
                PowerUps.SuperShot,
                () => IsFiring(Weapons.weaponFireStorm) && Tally.dualShotContinuouslyCollectedCount == 2
            ),
            (PowerUps.DoubleScore, () => Mount.isUsingDoubleScore && Tally.dualShotContinuouslyCollectedCount == 0),
            (PowerUps.SpecialSkill, () => Battle.btnSkill.canBeTouched),
            (PowerUps.TeamLevelUp, () => Mount.itemLevelUpCollected == 1),
            (PowerUps.ThunderBall, () => IsFiring(Weapons.weaponThunderBall)),
            (PowerUps.IceBall, () => IsFiring(Weapons.weaponIceBall)),
            (PowerUps.IcePierce, () => IsFiring(Weapons.weaponIcePierce)),
            (PowerUps.HomingLeaf, () => IsFiring(Weapons.weaponHomingLeaf)),
            (PowerUps.Thorn, () => IsFiring(Weapons.weaponThorn)),
            (PowerUps.FireStorm, () => IsFiring(Weapons.weaponFireStorm)),
            (PowerUps.FireAir, () => IsFiring(Weapons.weaponFireAir)),
            (PowerUps.FlyingLeaf, () => IsFiring(Weapons.weaponFlyingLeaf)),
            (PowerUps.SpreadShot, () => Weapons.weaponSpreadShot.controller is { isInstalled: true }),
            (
                PowerUps.HomingShot,
                () =>
                    Weapons.weaponHomingShot.controller is { isInstalled: true } && Tally.teamPowerUpCollectedCount == 3
            ),
            (PowerUps.Pet, () => Battle.playerManager.dictPetControllers.Count == 1),
        ];
        // The order of the cases matters, since the battle goes on between them and the tallies
        // add up. DualGun then SuperShot makes dualShotContinuouslyCollectedCount 2, and
        // DoubleScore right after sets it back to 0. SuperShot also starts weaponFireStorm, which
        // must have stopped again by the time FireStorm has its turn, eight pickups or 3.2 s
        // later.
        foreach (var (template, hadEffect) in cases)
        {
            Assert.False(hadEffect(), template.Name);
            // With a ratio of 3, one Gold02 counts as a single pickup but brings 30 gold. The
            // casts below give null for items of other types, so just the item that needs extra
            // data receives it, before any time passes and it can be collected.
            var item = Drops.CreateItem(template, Mount.Position + new Vector2(1, 1), itemRatio: 3);
            (item as ItemWordEventController)?.SetWordInfo("a");
            (item as ItemEventToken)?.SetTokenData(ItemInfo.ItemID.FortuneToken);
            (item as ItemPet)?.InitPetInfo(Data.petData.AddNewPet(IPetInfo.PetType.Pet_11));

            RunSeconds(0.4f);

            Assert.True(hadEffect(), template.Name);
            // Nothing may stay spawned, so a collected item has to return to its pool as well as
            // take effect.
            Assert.Equal(0, Pools.Items.SpawnedCount);
        }
        Assert.Empty(Battle.powerUpContainer.listPowerUp);
    }

    [Fact]
    public void Burning_life_drains_a_heart_refills_it_and_its_end_is_death()
    {
        StartEmptyBattle(new() { Mode = GameSetting.GamePlayMode.TowerOfTrials, Map = BurningFloor });
        var bar = Assert.IsType<BurningLifeBarController>(Battle.collectObject.mountHealthBar);
        var mount = Mount;
        // Leaves so little life that the warning aura must be on half a second later.
        mount.hp = bar.speedBurningLife;
        RunSeconds(0.5f);
        Assert.True(bar.aura.IsActive);

        Drops.CreateItem(PowerUps.HpBonus, mount.Position);
        RunSeconds(1);
        // The refill has to turn the aura off again and keep the mount in the air.
        Assert.Equal((false, true), (bar.aura.IsActive, CheckLogicGamePlay.IsFlying(mount)));

        // The refilled life has up to 120 s of game time to burn away, and must end at exactly 0
        // rather than below it.
        RunUntil(() => !CheckLogicGamePlay.IsFlying(mount), timeLimit: 120);
        Assert.Equal(0, mount.hp);
    }

    [Fact]
    public void The_event_bubble_fills_near_the_mount_drains_away_from_it_and_bursts()
    {
        StartEmptyBattle();
        var bubble = Assert.IsType<ItemEventController>(Drops.CreateItem(Items.EventItem, Mount.Position));
        // Stops the bubble's own motion, so that it stays where the test puts it and the timing
        // depends on distance alone.
        bubble.myPhysic2DController.needUpdate = false;
        RunSeconds(bubble.timeToCollectComplete / 2);
        bubble.Position = OutOfReach;
        RunSeconds(bubble.timeAwayToResetProgress / 4);
        // Half the collecting time fills 0.5, and a quarter of the reset time away takes 0.25 off
        // again, which leaves 0.25. The tolerance covers whole-frame steps.
        Assert.Equal(0.25f, bubble.Progress, 0.03f);

        bubble.Position = Mount.Position;
        // A full collecting time is more than the remaining three quarters need; the extra half
        // second leaves room for the burst and the return to the pool.
        RunSeconds(bubble.timeToCollectComplete + 0.5f);

        Assert.Equal((1, 0), (Tally.totalEventItemCollected, Pools.Items.SpawnedCount));
    }

    [Fact]
    public void An_item_can_be_told_to_come_from_anywhere_or_to_drift_over()
    {
        StartEmptyBattle();
        var far = Assert.IsType<ItemGemController>(Drops.CreateItem(Items.Gem, new(-2, 4.5f)));
        far.SetUpAutoFollowCurrentMount();
        RunUntil(() => Tally.diamond == 1, timeLimit: 2);

        var coin = Assert.IsType<ItemGoldController>(Drops.CreateItem(Items.Gold01, new(-2, 4.5f)));
        var picture = Assert.IsType<SimpleSpriteAnimation>(coin.Node.GetInChildren<SimpleSpriteAnimation>());
        coin.SetUpAutoFollowCurrentMount();
        // The coin's animation slows down on its way to the mount. Its speed must be back at 1
        // once the coin is collected.
        RunUntil(() => picture.speedMultiplier < 1, timeLimit: 2);
        RunUntil(() => Tally.gold01Count == 1, timeLimit: 2);
        Assert.Equal(1, picture.speedMultiplier);

        var near = Assert.IsType<ItemGemController>(Drops.CreateItem(Items.Gem, Mount.Position + new Vector2(0, 4)));
        // With the item's own motion switched off, the routine has to carry the gem across the 4
        // units. The tally then reads 2 because the first gem still counts.
        near.myPhysic2DController.needUpdate = false;
        near.StartRoutine(near.MoveToPlayer(near.Node));
        RunUntil(() => Tally.diamond == 2, timeLimit: 1);
    }

    [Fact]
    public void Bubbles_come_where_only_dodging_helps()
    {
        StartBattle(new() { Mode = GameSetting.GamePlayMode.SurvivalDodging });
        // Keeps the mount alive while the real battle, not an empty one, gets up to 60 s to bring
        // a bubble by itself.
        Mount.BecomeImmortal();
        RunUntil(() => Battle.itemContainer.listItem.OfType<ItemEventController>().Any(), timeLimit: 60);
    }

    [Fact]
    public void Meteors_fall_where_life_burns_down()
    {
        StartBattle(new() { Mode = GameSetting.GamePlayMode.TowerOfTrials, Map = BurningFloor });
        Mount.BecomeImmortal();
        // Waiting for the meteors to vanish before looking again proves that they come a second
        // time, not just that the first ones lingered.
        for (var wave = 1; wave <= 2; wave++)
        {
            RunUntil(HasMeteors, timeLimit: 30);
            RunUntil(() => !HasMeteors(), timeLimit: 30);
        }

        static bool HasMeteors() => Battle.enemyContainer.listEnemies.OfType<MeteorController>().Any();
    }

    [Fact]
    public void A_box_finds_the_first_item_or_power_up_that_it_touches()
    {
        StartEmptyBattle();
        // Both gems lie on the same spot, so a search with the second one's box has to return the
        // one dropped first.
        var (gem, other) = (Drop(Items.Gem, OutOfReach), Drop(Items.Gem, OutOfReach));
        // Two units aside, so its box touches neither gem. Items and power-ups sit in separate
        // containers, and each search must answer null for the other's drop.
        var power = Drop(PowerUps.DualGun, OutOfReach + new Vector2(2, 0));

        Assert.Same(gem, Battle.itemContainer.ItemIsOverLap(other.Box));
        Assert.Null(Battle.itemContainer.ItemIsOverLap(power.Box));
        Assert.Same(power, Battle.powerUpContainer.PowerUpIsOverLap(power.Box));
        Assert.Null(Battle.powerUpContainer.PowerUpIsOverLap(gem.Box));

        static ItemController Drop(Template item, Vector2 at) =>
            Assert.IsType<ItemController>(Drops.CreateItem(item, at), exactMatch: false);
    }

    [Fact]
    public void An_item_can_hover_and_fall_on_from_its_first_speed()
    {
        StartEmptyBattle();
        var motion = Assert.IsType<ItemGemController>(Drops.CreateItem(Items.Gem, OutOfReach)).myPhysic2DController;
        // Gives the gem a downward speed, so that standing still afterwards is due to hovering and
        // not to a lack of motion.
        motion.AddForce(new(0, -2));
        motion.DisableGravity();
        var height = motion.Position.Y;
        RunSeconds(0.5f);
        Assert.Equal(height, motion.Position.Y);

        motion.EnableGravity();
        // Drops the added force and returns to the base velocity, from which the fall has to carry
        // on below the old height.
        motion.ResetVeclocity();
        Assert.Equal(motion.baseVelocity, motion.veclocity);
        RunSeconds(0.5f);
        Assert.True(motion.Position.Y < height);
    }

    [Fact]
    public void A_drop_has_any_amount_of_gold_but_one_other_item()
    {
        StartEmptyBattle();
        List<ItemTypeDrop> list =
        [
            new() { item = Items.GoldHolder, weight = 1 },
            new() { item = Items.Gem, weight = 1 },
        ];

        Drops.CreateItems(list, 40, OutOfReach);

        Assert.Single(Battle.itemContainer.listItem);
        // Forty draws at equal weights give about 20 golds with a standard deviation near 3.2, so
        // 10 to 30 leaves about three deviations on each side. The gems drawn in the same run
        // shrink to one, as asserted above.
        Assert.InRange(Battle.itemGoldContainer.listGold.Count, 10, 30);
    }

    [Fact]
    public void A_drop_table_favours_larger_gold_at_higher_levels_and_always_yields_something()
    {
        var table = Items.GoldHolder.Prototype;
        int SmallCoins(int level) => Enumerable.Range(0, 500).Count(_ => table.GetCurrentPrefab(level) == Items.Gold01);

        // Over 500 draws each, a margin of 50 is ten percentage points, which keeps chance from
        // deciding the result.
        Assert.True(SmallCoins(1) > SmallCoins(2400) + 50);
        var total = table.listItemInfo.Sum(entry => entry.weight);
        // A roll equal to the total lies past the last weight and must still pick the last entry.
        // With weights 1 and 2, a roll of 3 gives index 1.
        Assert.Equal(
            table.listItemInfo.Count - 1,
            WeightedPick.IndexAt(table.listItemInfo, entry => entry.weight, total)
        );
    }

    [Fact]
    public void Drops_from_high_above_all_fall_into_view_and_leave_below_it()
    {
        StartEmptyBattle();
        // A drop that the mount collected would vanish near y = -4 and fail the last check, so the
        // mount stays off to the lower left.
        Mount.Position = new(-2.5f, -4);
        List<ItemTypeDrop> list = [new() { item = PowerUps.DoubleScore, weight = 1 }];

        Drops.CreateItemsAfterWaveLeaderFinished(list, 8, 1, 0.1f, new(1.5f, 2), new(-5, 5));
        RunSeconds(0.2f);
        // Copied, because the live list loses drops as they leave while the checks below still
        // need all eight.
        var waiting = Battle.powerUpContainer.listPowerUp.ToList();
        Assert.Equal(8, waiting.Count);

        RunUntil(() => waiting.TrueForAll(item => !item.Node.IsActive));
        Assert.All(waiting, item => Assert.True(item.Position.Y < -5));
    }

    [Fact]
    public void What_an_enemy_drops_at_or_beyond_an_edge_of_the_view_can_be_fetched()
    {
        StartEmptyBattle();
        Mount.Position = new(-2.5f, -2);
        var view = Camera.Main.View;
        foreach (var item in (Template[])[Items.Gold01, Items.Egg])
        {
            foreach (var place in (Vector2[])[new(-3.7f, 3), new(3.7f, -3), new(2, -6.6f), new(-1, 5), new(1, 6.3f)])
            {
                var drop = Assert.IsType<ItemController>(Drops.CreateItem(item, place), exactMatch: false);
                var seconds = 0f;
                while (drop.Node.IsActive && seconds < 0.8f)
                {
                    RunFrames();
                    // Counts just the frames in which the drop is inside the view. A drop that
                    // starts outside gets its full 0.8 s from the moment it enters, and fails if
                    // it goes inactive before that.
                    seconds += view.Contains(drop.Position) ? Time.Delta : 0;
                }
                Assert.True(drop.Node.IsActive, $"{item.Name} at {place} was in view for {seconds} s.");
                drop.SelfDestruction();
            }
        }
    }

    /// <summary>
    /// A weapon without a controller, or with one of another type, counts as not firing. SpreadShot
    /// and HomingShot are therefore checked through isInstalled instead.
    /// </summary>
    private static bool IsFiring(AdditionalGunDetail weapon) =>
        weapon.controller is WeaponTemporaryController { myState: WeaponTemporaryController.State.Active };
}
