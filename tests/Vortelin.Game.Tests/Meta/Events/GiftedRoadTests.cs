/*
 * Exercises the gifted road event: how a node's pool text becomes rewards, what a saved road keeps
 * across restarts and versions, and how seasons, daily limits and node levels count. Most tests
 * build a three-node road with Config, feed it to the game through Start, and then read or change
 * it through Road. Start passes the season as the event's id, so starting again with another
 * number begins another season. One test walks the shipped layouts instead, so a content edit can
 * break it without any code change.
 */
using static Vortelin.Game.MetaEvent_RoadGiftData.STATUS;

namespace Vortelin.Tests;

public class GiftedRoadTests : GameTest
{
    /// <summary>
    /// Looked up anew at each use, because a restart or a new event description may replace the
    /// record; a missing road throws here rather than deeper in a test.
    /// </summary>
    private static MetaEvent_RoadGiftData Road => Data.metaEvent_RoadGift ?? throw new InvalidOperationException();

    /// <summary>
    /// Each text holds a single entry, bare or as a group in angle brackets, so the random draw has
    /// one outcome. On map 7 the offset lifts 1000 gold to 1050 but leaves 1000 diamonds alone. A
    /// text with only two parts, "1000:1", yields no reward and Summary gives an empty string.
    /// </summary>
    [Theory]
    [InlineData("<1000:1,1002:2>:30", "petEgg1 1, equipmentEgg1 2")]
    [InlineData("[RarePetEgg]:2:1", "petEgg2 2")]
    [InlineData("<0:7,[DiamondX5]:9>:1", "diamond 7")]
    [InlineData("<0:1000,1:1000>:1", "gold 1050, diamond 1000")]
    [InlineData("1000:1", "")]
    public void A_nodes_pool_text_gives_its_rewards(string pool, string rewards)
    {
        Data.storyModeData.currentMap = 7;
        var node = new EventRoadGiftPathItem
        {
            randomPools = pool,
            price = "token_2:30",
            listOffsetValue = new() { offset = "1:10:50", stageRatio = 5 },
        };
        var row = -1;

        Assert.Equal(rewards, LiveEvents.Summary(node.RandomRewardPoolAt(0, ref row).Rewards));
    }

    [Fact]
    public void Progress_survives_a_restart_and_a_new_version_redraws_only_the_rewards()
    {
        Start(Config(gold: 100));
        Road.Data[0].Status = PURCHASED;

        // The same version follows the restart, so the saved draw of 100 gold wins over the new
        // text's 200. Only version 2 draws again, and even then the purchase stays.
        RestartGame();
        Start(Config(gold: 200));
        Assert.Equal(100, Road.Data[0].Item[0].item?.quantity);

        Start(Config(gold: 200, version: 2));
        Assert.Equal(200, Road.Data[0].Item[0].item?.quantity);
        Assert.Equal([PURCHASED, LOCKED, LOCKED], Road.Data.Select(node => node.Status));
    }

    [Fact]
    public void A_new_season_starts_without_tokens_or_progress()
    {
        Start(Config(), season: 2);
        Player.SetStackableItemNum(ItemInfo.ItemID.FortuneToken, 120);
        Road.IncreaseSeason();

        // Leftover tokens are not simply lost: the balance drops to 0 while the 120 move into
        // tokenRemainEventData.
        Start(Config(), season: 3);

        Assert.Equal((3, 0), (Road.OperatingSeason, Road.SeasonNum));
        Assert.Equal(0, Player.GetStackableItemNum(ItemInfo.ItemID.FortuneToken));
        Assert.Equal(120, Player.tokenRemainEventData?.Single().remainData[0].quantity);
    }

    [Fact]
    public void The_exchange_draws_its_featured_offers_from_the_roads_own_shop()
    {
        Start(Config());
        // Config names no exchange shop, so there is nothing to draw from until one is assigned.
        Assert.Empty(UtilitiesForWebserviceOffline.CreateNewFeaturedGiftedRoadData());

        Road.exchangeShop = Info.shopInfo.dailyShopInfo;

        Assert.Equal(
            Info.shopInfo.dailyShopInfo.listFeaturedItemInfos.Count,
            UtilitiesForWebserviceOffline.CreateNewFeaturedGiftedRoadData().Count
        );
    }

    [Fact]
    public void A_road_is_known_by_its_nodes_and_its_season()
    {
        Start(Config());
        Assert.All(Road.DictSeasonPathConfig, entry => Assert.Equal(entry.Key, entry.Value.node));
        // Equal counts show that no two nodes share a number, since a shared one would collapse
        // into a single key.
        Assert.Equal(Road.CurrentSeasonPathConfig.Count, Road.DictSeasonPathConfig.Count);
        Assert.Same(Road.exchangeShop, Data.EventGiftedRoadExchangeInfo);

        // A negative season leaves the road at 1, while 4 is kept as it is even though SeasonLoop
        // is 3.
        Road.SetOperatingSeason(-3);
        Assert.Equal(1, Road.OperatingSeason);
        Road.SetOperatingSeason(4);
        Assert.Equal(4, Road.OperatingSeason);
    }

    [Fact]
    public void New_roads_are_limited_per_day_and_per_season()
    {
        Start(Config());
        Road.Data[0].Status = PURCHASED;

        // The elements are evaluated in order, so the third call meets the daily maximum of 2. The
        // next day allows one more road, and that third road in total exhausts SeasonLoop,
        // although the day's own maximum is not yet reached.
        Assert.Equal(
            [true, true, false],
            (bool[])[Road.IncreaseSeason(), Road.IncreaseSeason(), Road.IncreaseSeason()]
        );
        Assert.Equal((AVAILABLE, 0), (Road.Data[0].Status, Road.countFreeRefreshDaily));

        TestClock.Move(TimeSpan.FromDays(1));
        Assert.True(Road.CheckAndResetNewDay());
        Assert.True(Road.IncreaseSeason());
        Assert.False(Road.CanStartNewRoad);
    }

    [Theory]
    [InlineData(0, 0, 1, 30)]
    [InlineData(1, 1, 2, 50)]
    [InlineData(3, 3, 0, 0)]
    public void The_next_token_level_follows_the_last_node_bought(int bought, int row, int nextRow, int cost)
    {
        Start(Config());
        // The slice is a new list over the same node objects, so setting Status reaches the road
        // itself. With one node bought the next row is 2 at a cost of 50; with all three bought,
        // next row and cost are both 0.
        Road.Data[..bought].ForEach(node => node.Status = PURCHASED);
        Assert.Equal((row, nextRow, cost), Road.GetNodeLevel());
    }

    [Theory]
    [InlineData("{}")]
    [InlineData("""{ "PathConfig": [[{ "randomPools": "[Nonsense]:1:1" }]] }""")]
    public void A_layout_that_cant_be_used_leaves_an_empty_road(string json)
    {
        Start(json);
        Assert.Empty(Road.Data);
    }

    [Fact]
    public void Every_shipped_road_leads_to_its_end_and_prices_every_offer()
    {
        foreach (var layout in GameInformation.instance.FortuneTreeEventData.FortuneTreeAssets[0].Data.Roads.PathConfig)
        {
            // Holds the nodes that an earlier one has opened but that have not been listed yet.
            // Remove fails for a node that nothing opened, so a layout must list a node after its
            // opener; anything left at the end is a link to a node that never comes.
            HashSet<int> open = [layout[0].node];
            foreach (var node in layout)
            {
                Assert.True(open.Remove(node.node), $"Nothing before node {node.node} opens it.");
                open.UnionWith(node.nextNode);
                Assert.Equal(node.GetConvertedPool().Count, node.GetConvertedPrice()?.Count);
            }
            Assert.Empty(open);
            Assert.Same(layout[^1], layout.Single(node => node.isEnd));
        }
    }

    private static void Start(string json, int season = 1) =>
        Data.InitEventData([LiveEvents.Describe(IEventData.Type.EventInGame_GiftRoad, json, $"{season}")]);

    /// <summary>
    /// The doubled dollar sign makes single braces plain JSON and double braces the inserted
    /// values.
    /// </summary>
    private static string Config(int gold = 1, int version = 1) =>
        $$"""
            {
              "PathVersion": {{version}}, "freeRefreshDaily": 1, "maxRefreshDaily": 2, "SeasonLoop": 3,
              "PathConfig": [[
                { "node": 11, "randomPools": "0:{{gold}}:1", "price": "fortuneToken:30", "nextNode": [21] },
                { "node": 21, "randomPools": "1:5:1", "price": "fortuneToken:50", "nextNode": [31] },
                { "node": 31, "randomPools": "1:5:1", "price": "fortuneToken:80" }
              ]]
            }
            """;
}
