/*
 * Checks the shop's data tables against one another, without opening a screen. Most tests flatten
 * rows from several tables into one list and hold each row to a single rule, so a row added to a
 * table is covered without a new test. Two local helpers bring unlike rows to one measure: InStore
 * makes price and amount pairs, and InDiamonds converts prices to one currency.
 */
using static Vortelin.Game.ItemInfo.ItemID;

namespace Vortelin.Tests;

public class ShopTableTests : GameTest
{
    [Theory]
    [InlineData(StarterPackType.StarterPack)]
    [InlineData(StarterPackType.UpgradePack_8)]
    public void A_starter_pack_summons_the_mount_on_it(StarterPackType type)
    {
        var pack = Info.StarterPackConfigs[type];
        // Hands over the whole pack before asking, as the answer depends on all that was received.
        // An unknown mount gives null, which fails the assertion too.
        pack.ItemDatas.ForEach(item => UtilitiesForWebserviceOffline.ReceiveReward(item.RewardData));

        Assert.True(Data.mountData.GetMountDetail(pack.Brivel)?.CanSummon());
    }

    [Fact]
    public void Every_product_has_a_price_and_gives_real_items()
    {
        var cash = Info.cashShopInfo;
        MonthlyPackConfigData[] cards =
        [
            Info.MonthlyPackConfig.monthlyPackConfigData,
            Info.MonthlyPackConfig.superMonthlyPackConfigData,
        ];
        // A tree without event packs adds no levels instead of throwing.
        var ladder = Info.FortuneTreeEventData.FortuneTreeAssets.SelectMany(tree =>
            tree.Data.Roads.eventPackInfo?.levels ?? []
        );
        // Each table names its product id and rewards differently, so all are brought to one pair.
        // Offers paid for by watching ads are left out, as they have no product to price.
        List<(string Id, List<WSRewardData> Rewards)> products =
        [
            .. cash
                .diamondPacks.Concat(cash.weeklyPacks)
                .Concat(cash.EventGiftedRoadTokenPacks)
                .Select(pack => (pack.packageId, pack.rewards)),
            .. Info
                .specialOfferInfo.specialOfferItems.Where(item => !item.isAds)
                .Select(item => (item.packageId, item.rewards)),
            .. Info.GetchapterPackInfos().Select(pack => (pack.FullPackId, pack._rewards)),
            .. ladder.Select(level => (level.IAPPackId, level.rewards)),
            .. cards.Select(card => (card.ProductId, card.GetInstantRewards())),
            .. Info.StarterPackConfigs.Values.Select(pack =>
                (pack.ProductId, pack.ItemDatas.ConvertAll(item => item.RewardData))
            ),
        ];

        Assert.All(
            products,
            product =>
            {
                Assert.NotEmpty(Info.IapPriceDefault.GetIAPPriceDefault(product.Id));
                // One reward with VIP points is enough; the others may have none.
                Assert.Contains(product.Rewards, reward => reward.QuantityOf(vipPoint) > 0);
                Assert.All(product.Rewards, reward => Assert.NotNull(Info.GetItemInfo(reward.item?.infoId ?? none)));
            }
        );
        Assert.All(
            Info.IAPMapper.IAPMapList,
            entry => Assert.NotEmpty(Info.IapPriceDefault.GetIAPPriceDefault(entry.PackId))
        );
        // The order of the ids doesn't matter, but a pack that only one of the two tables knows
        // fails the test.
        Assert.Equivalent(
            Info.cashShopInfo.weeklyPacks.Select(pack => pack.packageId),
            Tables.Load<SpecialPackUIInfo>("shop/period-packs").packs.Select(pack => pack.packageId),
            strict: true
        );
    }

    [Fact]
    public void A_dearer_pack_never_gives_less_for_its_price()
    {
        var cash = Info.cashShopInfo;
        IEnumerable<(float Price, int Amount)>[] shelves =
        [
            cash.goldPacks.Select(pack => ((float)pack.diamond, pack.gold)),
            cash.wingPacks.Select(pack => ((float)pack.diamond, pack.wing)),
            cash.diamondPacks.Select(pack => InStore(pack.packageId, pack.rewards, diamond)),
            cash.EventGiftedRoadTokenPacks.Select(pack => InStore(pack.packageId, pack.rewards, FortuneToken)),
            Info.GetchapterPackInfos().Select(pack => InStore(pack.FullPackId, pack._rewards, diamond)),
        ];

        Assert.All(
            shelves,
            shelf =>
            {
                // Tuples sort by price first, so the rates run from the cheapest pack to the
                // dearest. With 100 for 1 and 600 for 5 they are 100 and 120, which passes; 450
                // for 5 would give 90 and fail. Equal rates pass.
                var rates = shelf.Order().Select(pack => pack.Amount / pack.Price).ToList();
                Assert.Equal(rates.Order(), rates);
            }
        );

        // Rounds the store price up to a whole number, so 4.99 counts as 5, and adds up the item
        // over all rewards of the pack.
        static (float, int) InStore(string product, List<WSRewardData> rewards, ItemInfo.ItemID item) =>
            (
                MathF.Ceiling(Info.IapPriceDefault.DictIapPriceDefault[product]),
                rewards.Sum(reward => reward.QuantityOf(item))
            );
    }

    [Fact]
    public void The_store_sells_whatever_has_a_price_or_is_offered_for_money()
    {
        var offers = Info.specialOfferInfo.specialOfferItems.Where(offer => !offer.isAds);
        var priced = Info.IapPriceDefault.DictIapPriceDefault.Keys;

        // Works one way only: the catalogue may hold more ids than these, but must lack none of
        // them.
        Assert.Empty(offers.Select(offer => offer.packageId).Concat(priced).Except(Products.Catalogue()));
    }

    [Fact]
    public void Every_entry_of_every_shop_row_has_a_reward_and_a_price()
    {
        var exchanges = Info.FortuneTreeEventData.FortuneTreeAssets.SelectMany(tree =>
            tree.Data.Roads.exchangeShop?.listFeaturedItemInfos ?? []
        );
        foreach (var row in Info.shopInfo.dailyShopInfo.listDailyItemInfos.Concat(exchanges))
        {
            for (var pack = 0; pack < row.randomPools.Count; pack++)
            {
                // A pool that is null ends the loop at once, since a comparison with null is
                // false.
                for (var entry = 0; entry < row.GetConvertedPool(pack)?.Count; entry++)
                {
                    // The loop counter itself goes in by reference, so the walk relies on a valid
                    // index coming back unchanged.
                    var (reward, price) = row.RandomRewardPoolAt(pack, 0.5f, ref entry);
                    // The "or" belongs to the pattern on the price, so a reward is needed in both
                    // cases: with a price above zero or with the free currency. A failure shows
                    // the raw text of the pool.
                    Assert.True(
                        reward != null && price is { price: > 0 } or { currency: PriceInfo.Currency.free },
                        row.randomPools[pack]
                    );
                }
            }
        }
    }

    /// <summary>The daily shop and the exchange say so, for players who save up for several packs.</summary>
    [Fact]
    public void Each_further_pack_of_a_row_costs_more_than_the_last()
    {
        var exchanges = Info.FortuneTreeEventData.FortuneTreeAssets.SelectMany(tree =>
            tree.Data.Roads.exchangeShop!.listFeaturedItemInfos
        );
        foreach (var row in Info.shopInfo.dailyShopInfo.listDailyItemInfos.Concat(exchanges))
        {
            var prices = row.GenerateSlot().listPrices.ConvertAll(InDiamonds);
            // Distinct drops repeats, so only strictly rising prices match: 0, 20, 30 passes,
            // while 0, 20, 20 fails.
            Assert.Equal(prices.Distinct().Order(), prices);
        }

        // Makes rows that mix currencies comparable: 2000 gold counts as 50 diamonds, a free or
        // missing price as 0, and any other currency one to one.
        static float InDiamonds(PriceInfo? price) =>
            price switch
            {
                { currency: PriceInfo.Currency.gold } => price.price / 40f,
                { currency: PriceInfo.Currency.free } or null => 0,
                _ => price.price,
            };
    }

    /// <summary>The store sells tokens at the price of diamonds.</summary>
    [Fact]
    public void A_festivals_mount_costs_fewer_tokens_than_summoning_it_costs_diamonds()
    {
        foreach (var tree in Info.FortuneTreeEventData.FortuneTreeAssets)
        {
            var row = -1;
            // Relies on the festival's exchange listing its mount first, with the mount in that
            // item's first pack.
            var (reward, price) = tree
                .Data.Roads.exchangeShop!.listFeaturedItemInfos[0]
                .RandomRewardPoolAt(0, 0, ref row);
            var mount = Data.mountData.GetMountDetail(reward!.rewardMount);
            // The range starts at 1, so a mount given away for nothing fails as well.
            Assert.InRange(price!.price, 1, mount!.diamondNeedToSummon);
        }
    }

    /// <summary>A text or picture that is missing is logged, which fails the test.</summary>
    [Fact]
    public void Derived_texts_and_pictures_exist()
    {
        Assert.All(
            Info.specialOfferInfo.specialOfferItems,
            item => Assert.True(item is { myName: not "", description: not "", background: not null })
        );
        Assert.All(
            Info.listEventInfo,
            info => Assert.True(info is { myName: not "", myDescription: not "", mySlogan: not "" })
        );
        Assert.All(Tables.Load<SpecialPackUIInfo>("shop/period-packs").packs, pack => Assert.NotNull(pack.background));
        Assert.NotNull(Data.dungeonTowerOfTrialsData.spriteBg);
        // A level added to the VIP table needs a sprite in the screens' table, and the other way
        // round.
        Assert.Equal(Info.vipInfo.levels.Count, Tables.Load<VipUiInfo>("shop/vip-screens").vipLevelSprites.Length);
    }

    [Fact]
    public void The_season_pass_values_everything_it_can_give()
    {
        var valued = Tables
            .Load<SeasonPassItemValue>("events/season-pass-worth")
            .dataValues.ConvertAll(pair => pair.id);
        var track = Info.seasonPassRewardList.rewards;

        // The pass can't have more steps than rows of rewards, or fewer.
        Assert.Equal(Player.seasonPassData.maxStep, track.Count);
        // Joins the two fixed rewards of a slot with both pools it may draw from, so a reward that
        // is only drawn by chance needs a value too.
        Assert.All(
            track.SelectMany(slot =>
                (RewardInfo[])[slot.freeReward, slot.premiumReward, .. slot.poolFreeReward, .. slot.poolPremiumReward]
            ),
            reward => Assert.Contains(reward.reward, valued)
        );
    }
}
