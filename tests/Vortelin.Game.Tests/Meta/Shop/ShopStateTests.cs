/*
 * Checks the rules that ShopData and the data around it keep over time: free chest countdowns,
 * guarantees, the daily stock, the weekly bonus, chapter packs and the benefits of monthly cards.
 * The tests work on the data directly, without going through the menus. Settings from the server
 * are imitated with SetRemoteValues and take effect once the data is validated, read or started
 * again. Time passes only by moving TestClock or running the game, which is why expected moments
 * can be compared closely with Now.
 */
using static Vortelin.Game.ItemInfo.ItemID;

namespace Vortelin.Tests;

public class ShopStateTests : GameTest
{
    private static ShopData Shop => Data.shopData;

    /// <summary>
    /// The list holds a null entry and a rule for 9 stars. Both must be skipped without an
    /// exception, which leaves the egg with no rule at all.
    /// </summary>
    [Fact]
    public void A_remote_guarantee_of_stars_that_no_prize_has_is_passed_over()
    {
        SetRemoteValues(
            """{ "shopChestGuaranteeByStarV2": "[null, {\"itemId\": \"petEgg1\", \"openNeed\": 1, \"star\": 9}]" }"""
        );
        Data.shopData.ValidateGuarantee();
        Assert.Empty(Data.shopData.GetGuaranteeData(ItemInfo.ItemID.petEgg1));
    }

    [Fact]
    public void A_new_shop_is_stocked_and_only_its_common_chests_are_free_at_once()
    {
        Assert.Equal(Shop.myInfo.dailyShopInfo.listDailyItemInfos.Count, Shop.dailyShopV2.items.Count);
        Assert.Equal(9, Shop.superBonusData.rewards.Count(prize => prize.rewardData != null));
        // The tolerance is in the unit compared: 0.1 minute is six seconds here, and 0.01 day two
        // lines below is about a quarter of an hour.
        Assert.Equal(15, (Shop.nextFreeChestTime - Now).TotalMinutes, 0.1);
        Assert.True(Shop.nextFreeDroneChest <= Now);
        Assert.Equal(5, (Shop.nextFreePremiumDroneChest - Now).TotalDays, 0.01);
    }

    [Fact]
    public void A_free_chest_starts_its_countdown()
    {
        Shop.OnReceiveFreeChest(petEgg1);
        Assert.Equal(8, (Shop.nextFreeDroneChest - Now).TotalHours, 0.01);
        Assert.Equal(0, Shop.currentOpenNormalDroneFromAds);
    }

    [Fact]
    public void Each_free_chest_waits_its_own_time_once_its_allowance_is_used_up()
    {
        SetRemoteValues(
            """
            {
              "customRewardRuleByStage": [{
                "userType": "non-paid", "toStage": 9999,
                "timeChestDroneNormal": 100, "numAddFreeNormalDroneChest": 1,
                "timeChestDronePremium": 200, "numAddFreePremimumDroneChest": 2,
                "timeChestEquipmentNormal": 300, "numAddFreeNormalEquipmentChest": 1,
                "timeChestEquipmentPremium": 400, "numAddFreePremimumEquipmentChest": 2,
                "timeChestShipShard": 500, "numAddFreeShipShardChest": 3
              }]
            }
            """
        );
        // Started after the remote values are set, so that the new game applies them. The shop is
        // fetched only then, as it belongs to that game.
        StartGame();
        var shop = Data.shopData;
        (ItemInfo.ItemID Chest, Func<DateTime> Next, int Openings, int Seconds)[] cases =
        [
            (ItemInfo.ItemID.petEgg1, () => shop.nextFreeDroneChest, 1, 100),
            (ItemInfo.ItemID.petEgg2, () => shop.nextFreePremiumDroneChest, 2, 200),
            (ItemInfo.ItemID.equipmentEgg1, () => shop.nextFreeEquipmentChest, 1, 300),
            (ItemInfo.ItemID.equipmentEgg2, () => shop.nextFreePremiumEquipmentChest, 2, 400),
            (ItemInfo.ItemID.shipShardChest1, () => shop.nextFreeShipShardChest, 3, 500),
        ];
        // The next time is read through a function because a DateTime stored in the case would
        // keep its old value after an opening.
        foreach (var (chest, next, openings, seconds) in cases)
        {
            var before = next();
            // Uses up all but the last free opening, which must not move the countdown. With an
            // allowance of 1 the loop does not run; with 3 it opens two chests.
            for (var opening = 1; opening < openings; opening++)
                shop.OnReceiveFreeChest(chest);
            Assert.Equal(before, next());

            shop.OnReceiveFreeChest(chest);
            Assert.Equal(Now.AddSeconds(seconds), next());
        }
    }

    /// <summary>
    /// Each egg is compared only with the one before it, so an earlier one may return after a turn.
    /// </summary>
    [Fact]
    public void The_free_egg_changes_every_time()
    {
        for (var turn = 0; turn < 4; turn++)
        {
            var before = Shop.currentFreeEggId;
            Shop.ResetFreeEgg();
            Assert.NotEqual(before, Shop.currentFreeEggId);
        }
    }

    /// <summary>
    /// The remote rule names only 5 stars. That rule takes the new need of 30, the one for 4 stars
    /// stays at 10, and both keep their counter of 7.
    /// </summary>
    [Fact]
    public void New_guarantee_values_keep_the_counters_and_the_records_they_no_longer_name()
    {
        Shop.GetGuaranteeData(petEgg2).ForEach(guarantee => guarantee.currentCounter = 7);
        SetRemoteValues("""{ "shopChestGuaranteeByStarV2": [{ "itemId": "petEgg2", "openNeed": 30, "star": 5 }] }""");

        Shop.ValidateGuarantee();

        Assert.Equal(
            [(5, 30, 7), (4, 10, 7)],
            Shop.GetGuaranteeData(petEgg2).Select(rule => (rule.star, rule.openNeed, rule.currentCounter))
        );
    }

    /// <summary>
    /// Two purchases of 3 shards must end in a single record of 6, not in two records, and likewise
    /// 4 and 4 soulstones in one of 8.
    /// </summary>
    [Fact]
    public void What_was_ever_bought_of_a_kind_adds_up()
    {
        var daily = Shop.dailyShopV2;
        for (var purchase = 0; purchase < 2; purchase++)
        {
            daily.LogBuyPetShardHistory(IPetInfo.PetType.Pet_05, 3);
            daily.LogBuyMountSoulstoneHistory(IMountInfo.MountType.Brivel_01, 4);
        }
        Assert.Equal(6, Assert.Single(daily.buyPetShardHistories).quantity);
        Assert.Equal(8, Assert.Single(daily.buyMountSoulstoneHistories).quantity);
    }

    [Fact]
    public void The_super_bonus_rolls_once_a_week_and_keeps_its_tickets()
    {
        var bonus = Shop.superBonusData;
        (bonus.ticket, bonus.numberOfRewardCollected) = (12, 2);
        var weights = bonus.info.poolPets.ConvertAll(pet => pet.weight);
        // Still the same week, so nothing is rolled and the two collected rewards stay.
        bonus.CheckAndRefreshRewardForNewWeek();
        Assert.Equal(2, bonus.numberOfRewardCollected);

        // Five days carry the clock into the next week. The collected count then starts again from
        // zero, while the tickets are kept.
        TestClock.Move(TimeSpan.FromDays(5));
        bonus.CheckAndRefreshRewardForNewWeek();

        Assert.Equal((12, 0), (bonus.ticket, bonus.numberOfRewardCollected));
        Assert.Equal(new DateTime(2027, 3, 22), bonus.refreshTime);
        // Rolling must leave the configured weights as they were, or later weeks would draw from a
        // changed pool.
        Assert.Equal(weights, bonus.info.poolPets.ConvertAll(pet => pet.weight));
    }

    /// <summary>
    /// In the first pool the second option alone has a weight, so it is drawn. The second pool on
    /// its own would give its first option, as the weights are reversed there, but it follows the
    /// first draw to the soulstone. The third has only one option to give.
    /// </summary>
    [Fact]
    public void Later_packs_of_a_row_follow_the_first_draw()
    {
        var row = new ItemDailyShopPackInfo
        {
            randomPools = ["0:100:0/[SoulStoneX5]:5:1", "0:200:1/[soulstonex20]:20:0", "1:9:1"],
            listPrices = ["free:0/gold:10", "free:0/diamond:20", "ads:1/ads:2"],
        };

        var slot = row.GenerateSlot();

        var stone = slot.listItems[0]?.GetItemTypeStr();
        Assert.StartsWith("SoulStone", stone);
        Assert.Equal($"{stone} 5, {stone} 20, diamond 9", LiveEvents.Summary(slot.listItems));
        // The second price of each pair is the one that results.
        Assert.Equal([10, 20, 2], slot.listPrices.Select(price => price?.price));
    }

    /// <summary>
    /// Map 7 raises 100 to 101. Map 11, past the 10 in the offset, leaves the 100 as it is, and so
    /// does a ratio of 0.
    /// </summary>
    [Theory]
    [InlineData(7, 2, 101)]
    [InlineData(11, 2, 100)]
    [InlineData(7, 0, 100)]
    public void Quantities_grow_with_the_story(int map, int stageRatio, int quantity)
    {
        Data.storyModeData.currentMap = map;
        Assert.Equal(quantity, new OffsetByStage { offset = "1:10:0.5", stageRatio = stageRatio }.Raise(100, 0));
    }

    /// <summary>
    /// An unknown profile name makes the whole list null instead of raising an exception or
    /// stocking a part of it.
    /// </summary>
    [Fact]
    public void A_misconfigured_row_stocks_nothing() =>
        Assert.Null(
            new DailyShopInfo
            {
                listDailyItemInfos = [new() { randomPools = ["[NoSuchProfile]:1:1"], listPrices = ["free:0"] }],
            }.GenerateListDailyItemData()
        );

    /// <summary>
    /// Only the first case has a complete entry with readable rewards, so its "x9" is shown. An
    /// entry without rewards, one with rewards in another form and an empty list all fall back to
    /// the built-in "x3".
    /// </summary>
    [Theory]
    [InlineData("""["1/x9/1:50&0:700"]""", "x9")]
    [InlineData("""["1/x9"]""", "x3")]
    [InlineData("""["1/x9/gold:5"]""", "x3")]
    [InlineData("[]", "x3")]
    public void Remote_chapter_packs_replace_the_built_in_ones_only_when_readable(string remote, string saleText)
    {
        SetRemoteValues($$"""{ "chapterPackReward_v2": {{remote}} }""");

        var pack = Assert.Single(Shop.GetCurrentChapterPacks());

        Assert.Equal((saleText, "co.tallowfern.brivel.packchapter1"), (pack.saleText, pack.FullPackId));
        Shop.AddBoughtChapterPack(1);
        Assert.Empty(Shop.GetCurrentChapterPacks());
    }

    [Fact]
    public void Free_claims_and_piggy_videos_come_back_on_a_new_day()
    {
        // Tells the game today's date first, so that the move by a day below counts as a change of
        // day.
        ApplicationManager.instance.SetServerDate(Now);
        Data.FreeDailyData.Minus(FreeDailyType.GoldShop, 1);
        Data.videoAdData.piggyRVCount = 3;
        Assert.False(Data.FreeDailyData.IsFreeDaily(FreeDailyType.GoldShop));
        Assert.True(Data.FreeDailyData.IsFreeDaily(FreeDailyType.DiamondShop));

        TestClock.Move(TimeSpan.FromDays(1));
        // No date is reported this time: the running game has to notice the new day by itself
        // within these seconds.
        RunSeconds(3);

        Assert.True(Data.FreeDailyData.IsFreeDaily(FreeDailyType.GoldShop));
        Assert.Equal(0, Data.videoAdData.piggyRVCount);
    }

    /// <summary>
    /// Two purchases make the first card last 60 days, with one revive from each. On day 45 the
    /// super card adds a third. On day 65 the first card is over and takes both of its revives with
    /// it, which leaves one. By day 85 the super card has ended too, 40 days after it was bought.
    /// </summary>
    [Fact]
    public void A_card_bought_twice_takes_all_its_benefits_away_when_it_ends()
    {
        var cards = Player.MonthlyPackData;
        var config = GameInformation.instance.MonthlyPackConfig;
        Buy(cards.MonthlyCardData, config.monthlyPackConfigData);
        Buy(cards.MonthlyCardData, config.monthlyPackConfigData);
        PassDays(45);
        Buy(cards.SuperMonthlyCardData, config.superMonthlyPackConfigData);
        Assert.Equal(3, cards.FreeReviveCount);

        PassDays(20);
        Assert.Equal((1, true), (cards.FreeReviveCount, Player.CanRemoveAdsReward));

        PassDays(20);
        Assert.Empty(cards.TriggerRewardList);

        void PassDays(int days)
        {
            TestClock.Move(TimeSpan.FromDays(days));
            ApplicationManager.instance.CalculateMonthlyPackData();
        }
    }

    [Fact]
    public void Benefits_that_a_save_counts_under_the_wrong_kinds_are_put_right()
    {
        var config = GameInformation.instance.MonthlyPackConfig;
        Buy(Player.MonthlyPackData.SuperMonthlyCardData, config.superMonthlyPackConfigData);
        // Moves each benefit to the kind just before its own, as a save with shifted numbers would
        // have it. The restart has to restore the right kinds from what the super card grants.
        foreach (var benefit in Player.MonthlyPackData.TriggerRewardList)
            benefit.Key--;

        RestartGame();

        Assert.Equal((1, true), (Player.MonthlyPackData.FreeReviveCount, Player.CanRemoveAdsReward));
        Assert.Equal(
            [MonthlyRewardType.RemoveRewardAds, MonthlyRewardType.FreeRevive],
            Player.MonthlyPackData.TriggerRewardList.Select(benefit => benefit.Key)
        );
    }

    /// <summary>
    /// Changes the data as a purchase does, but without a store. A second call for the same card
    /// extends its time and adds its benefits once more. The update comes last, so that it sees the
    /// payment, the expiry and the benefits together.
    /// </summary>
    private static void Buy(MonthlyCardData card, MonthlyPackConfigData lines)
    {
        card.SetIsPaid(true);
        card.CalculateExpiredDate(Now);
        Player.MonthlyPackData.AddTriggerReward(lines.GetTriggerRewardEntries());
        Player.UpdateMonthlyPackData();
    }
}
