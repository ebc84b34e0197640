/*
 * Checks what live event records do with the descriptions and dates they are given, and how their
 * effects reach the rest of the game. A test builds a record through the helpers of LiveEvents,
 * from an event type and a JSON text, and then calls the record's own methods. Other tests put
 * records into the lists in Data and read the change through the managers or through the combined
 * Data.eventInGameData. Such state belongs to the running game, so the order matters: fill the
 * list, build the combined data, then read.
 */
using static Vortelin.Game.IEventData.Type;
using static Vortelin.Tests.LiveEvents;

namespace Vortelin.Tests;

public class EventKindTests : GameTest
{
    [Fact]
    public void An_unreadable_description_leaves_the_record_its_id_and_dates()
    {
        var sale = Record<MetaEvent_05_Data>(MetaEvent_05, """{ "percentDecreasePetEgg": 25 }""");

        // The broken text arrives with id "2", yet the record must still answer "1" and 25
        // afterwards. A description that can't be read is therefore dropped whole, instead of
        // being applied up to the point of failure.
        sale.InitData(Describe(MetaEvent_05, "{ broken", id: "2"));

        Assert.Equal(("1", 25f, true), (sale.eventId, sale.percentDecreasePetEgg, sale.IsInForce));
    }

    [Fact]
    public void A_record_takes_new_dates_and_a_new_configuration()
    {
        var sale = Record<MetaEvent_05_Data>(MetaEvent_05, """{ "percentDecreasePetEgg": 25 }""");

        // Assigning the text parses it again, so the percentage moves from 25 to 40 without a call
        // to InitData, while the getter returns the text as it was assigned.
        sale.jSonData = """{ "percentDecreasePetEgg": 40 }""";
        // An expiry in the past takes the record out of force at once, and timeToInActive must
        // follow the new text.
        sale.timeExpire = "2020-02-01T00:00:00Z";

        Assert.Equal((40f, false), (sale.percentDecreasePetEgg, sale.IsInForce));
        Assert.Equal("""{ "percentDecreasePetEgg": 40 }""", sale.jSonData);
        Assert.Equal(
            ("2020-02-01T00:00:00Z", EventTime.Parse(sale.timeExpire)),
            (sale.timeExpire, sale.timeToInActive)
        );
    }

    /// <summary>
    /// The device is seven hours ahead of UTC. Midnight UTC becomes 7, midnight at -02:00 is 2 in
    /// UTC and becomes 9, and a text without an offset is taken as local already and stays 3.
    /// </summary>
    [Theory]
    [InlineData("2024-01-01T00:00:00Z", 7)]
    [InlineData("2024-01-01T00:00:00-02:00", 9)]
    [InlineData("2024-01-01T03:00:00", 3)]
    public void Event_times_are_the_devices_local_times(string text, int hour)
    {
        var zone = TimeZoneInfo.CreateCustomTimeZone("East", TimeSpan.FromHours(7), "", "");
        // The zone comes from the clock the game loop is started with, so the loop that is already
        // running has to be stopped before one with another clock can start.
        GameLoop.Shutdown();
        GameLoop.Start(
            new HostSettings
            {
                DataFolder = DataFolder,
                Clock = new SimulatedClock { Zone = zone },
            }
        );

        Assert.Equal(new DateTime(2024, 1, 1, hour, 0, 0), EventTime.Parse(text));
    }

    [Fact]
    public void Discounts_and_gold_round_to_even_and_diamonds_round_up()
    {
        // The halves decide the cases: 30 less 25 percent is 22.5 and gives 22, 50 less 25 percent
        // is 37.5 and gives 38. Below, 55 diamonds plus 10 percent are 60.5 and give 61, where
        // rounding to even would give 60; 10 gold plus 5 percent are 10.5 and give 10.
        Assert.Equal((22, 38), (MetaEvent_05_Data.Discount(30, 25), MetaEvent_05_Data.Discount(50, 25)));
        Assert.Equal(61, new MetaEvent_18_Data { percentDiamondBonus = 10 }.WithBonus(55));
        Assert.Equal(10, new MetaEvent_19_Data { percentGoldBonus = 5 }.WithBonus(10));
    }

    [Fact]
    public void Events_without_a_record_of_their_own_raise_vip_points_and_pets_experience_and_cheapen_hatching()
    {
        var pet = new PetDetail(IPetInfo.PetType.Pet_06, "", 1);
        List<PetDetail> food = [new(IPetInfo.PetType.Pet_05, "", 1)];
        // Taken before the events are installed, because the expected price and experience are
        // expressed as half and double of these values.
        var before = (IAPManager.VipPointsWithBonus(10), EggTime.Price(36_000), pet.CalculateExpLeveling(food));

        Data.listMetaEventData =
        [
            Record<IEventData>(MetaEvent_00, """{ "percentVipPointBonus": 50 }"""),
            Record<IEventData>(MetaEvent_09, """{ "percentEXPReceivedInLevelingIncrease": 100 }"""),
            Record<IEventData>(MetaEvent_13, """{ "percentDiscount": 50 }"""),
        ];

        var after = (IAPManager.VipPointsWithBonus(10), EggTime.Price(36_000), pet.CalculateExpLeveling(food));
        Assert.Equal((15, before.Item2 / 2, 2 * before.Item3), after);
    }

    /// <summary>
    /// Case is ignored, and characters that the word lacks, such as the space and the 7, are
    /// dropped. Three E's over the two places in EVENT split 2 and 1. Two A's over the three places
    /// in BANANA land on the first and the last, so the places are not simply filled from the left.
    /// </summary>
    [Theory]
    [InlineData("EVENT", "eee", "2,0,1,0,0")]
    [InlineData("EVENT", "EVNT 7", "1,1,0,1,1")]
    [InlineData("BANANA", "AA", "0,1,0,0,0,1")]
    public void Letters_are_spread_over_their_places_in_the_word(string word, string collected, string shown)
    {
        var hunt = Record<EventInGame_04_Data>(EventInGame_04, $$"""{ "wordEvent": "{{word}}" }""");
        hunt.SetWordItemCollected(collected);
        Assert.Equal(shown, string.Join(',', hunt.myWordQuantity));
    }

    /// <summary>
    /// TOO needs two O's, so TO leaves one place at zero. An empty word has no place that could be
    /// lacking and must still not count as whole.
    /// </summary>
    [Theory]
    [InlineData("TOO", "TO", false)]
    [InlineData("TOO", "TOO", true)]
    [InlineData("", "TOO", false)]
    public void Only_a_whole_word_can_be_exchanged(string word, string collected, bool isWhole)
    {
        var hunt = Record<EventInGame_04_Data>(EventInGame_04, $$"""{ "wordEvent": "{{word}}" }""");
        hunt.SetWordItemCollected(collected);
        Assert.Equal(isWhole, hunt.HasWholeWord);
    }

    [Fact]
    public void The_word_and_its_letters_survive_a_restart_and_an_exchange_takes_one_word()
    {
        Data.InitEventData([Describe(EventInGame_04, """{ "wordEvent": "event" }""")]);
        // EEEVNT fills EVENT as 2,1,1,1,1, and the exchange after the restart takes one from each
        // place, which leaves 1,0,0,0,0.
        Data.eventInGame_04_Data?.SetWordItemCollected("EEEVNT");

        RestartGame();
        const string Changed = """{ "wordEvent": "other", "percentDropRateFromBoss": 250, "maxExchangeReward": 2 }""";
        // The new description names another word, but the word under which letters were collected
        // is kept, in capitals. The boss drop rate of 250 percent comes out as 100.
        Data.InitEventData([Describe(EventInGame_04, Changed)]);
        Data.eventInGame_04_Data?.ConsumeWordQuantity();
        Data.InitEventInGameData();

        Assert.Equal([1, 0, 0, 0, 0], Data.eventInGame_04_Data?.myWordQuantity);
        Assert.Equal(
            ("EVENT", 100f),
            (Data.eventInGameData?.wordEvent, Data.eventInGameData?.percentDropRateWordEventFromBoss)
        );
    }

    [Fact]
    public void Every_event_of_the_battles_hands_over_what_it_changes()
    {
        Data.listEventInGameData =
        [
            Record<EventInGame_01_Data>(EventInGame_01, """{ "listTypeEnemyCheckToAddEventCurrency": [11, 13] }"""),
            Record<EventInGame_02_Data>(EventInGame_02, """{ "percentTimePartnerActiveBonus": 20 }"""),
            Record<EventInGame_03_Data>(EventInGame_03, """{ "percentPetExpBonus": 30 }"""),
            Record<EventInGame_06_Data>(EventInGame_06, """{ "percentNumGoldItemDropBonusFromBoss": 40 }"""),
            Record<EventInGame_07_Data>(
                EventInGame_07,
                """{ "weightDropPowerUpInfoOfMagicChest": { "weightDropPowerUp_LevelUp": 50 } }"""
            ),
        ];
        // Folds the separate records of the list into the one object that the battles read, so it
        // has to run after the list is assigned. The percentages differ from one another, which
        // makes a mixed-up field show.
        Data.InitEventInGameData();

        var changes = Assert.IsType<EventInGameData>(Data.eventInGameData);
        Assert.Equal(
            [IEnemyController.TypeEnemy.Monster_01, IEnemyController.TypeEnemy.Monster_03],
            changes.listTypeEnemyCheckToAddEventCurrency
        );
        Assert.Equal(
            (20, 30, 40, 50f),
            (
                changes.percentTimePartnerActiveBonus,
                changes.percentPetExpBonus,
                changes.percentNumGoldItemDropBonusFromBoss,
                changes.weightDropPowerUpInfoOfMagicChest?.weightDropPowerUp_LevelUp
            )
        );
    }

    [Fact]
    public void A_featured_pet_grows_likelier_until_it_is_drawn()
    {
        var egg = Record<MetaEvent_21_Data>(
            MetaEvent_21,
            """{ "overridenPets": [{ "petType": 3, "weightBase": 10, "weightDelta": 5 }] }"""
        );
        var weights = new List<float>();
        foreach (var drawn in (int[])[1, 1, 3, 1])
        {
            // A fresh pool in each round means that the weight read from it can come only from
            // what the egg remembers between rounds.
            var pool = new RewardCollectInfo { poolRewardPet = [new() { petType = (IPetInfo.PetType)3 }] };
            egg.ApplyWeightModifier();
            egg.LoadWeightData(pool);
            weights.Add(pool.poolRewardPet[0].weight);
            // Reporting a draw decides the next weight. The first round shows the base of 10, two
            // draws of another pet add 5 each for 15 and 20, and drawing pet 3 returns the fourth
            // round to 10.
            egg.UpdateWeightData((IPetInfo.PetType)drawn);
        }
        Assert.Equal([10, 15, 20, 10], weights);
    }

    [Fact]
    public void Lucky_days_reweigh_what_is_listed_and_add_the_others()
    {
        const string json = """
            {
              "listRewardsConfigInRarePetEgg": [{ "petType": 1, "weight": 8 }, { "petType": 2, "weight": 4 }],
              "listRewardsConfigInRareEquipmentEgg": [{ "equipmentType": 0, "weight": 6 }, { "equipmentType": 1, "weight": 3 }]
            }
            """;
        var lucky = Record<MetaEvent_06_Data>(MetaEvent_06, json);
        var pool = new RewardCollectInfo { poolRewardPet = [new() { petType = IPetInfo.PetType.Pet_00 }] };

        // This egg has no list in the configuration, so the pool keeps its single pet at the
        // default weight of 1.
        lucky.SetUpRewardCollectInfoAgain(pool, ItemInfo.ItemID.petEgg1);
        Assert.Equal([1], pool.poolRewardPet.Select(pet => pet.weight));

        // The pet already in the pool takes the listed weight 8 and the missing one is added with
        // 4; a second entry for the same pet would make three weights.
        lucky.SetUpRewardCollectInfoAgain(pool, ItemInfo.ItemID.petEgg2);
        Assert.Equal([8, 4], pool.poolRewardPet.Select(pet => pet.weight));

        pool.poolRewardEquipment = [new() { equipmentType = 0 }];
        lucky.SetUpRewardCollectInfoAgain(pool, ItemInfo.ItemID.equipmentEgg2);
        Assert.Equal([6, 3], pool.poolRewardEquipment.Select(piece => piece.weight));
    }

    [Fact]
    public void A_drop_rule_reads_each_source_and_a_malformed_one_drops_nothing()
    {
        var rule = new EventItemDropConfig
        {
            mode = "Boss_Raid",
            config = "0.5:1:3/x/1:2:2",
            limitPerWave = 4,
        };

        Assert.Equal(GameSetting.GamePlayMode.BossRaid, rule.GamePlayMode);
        Assert.True(
            rule.DropConfig is { bossDropPercent: 0.5f, bossDropLimit.max: 3, monsterPercent: 0, LimitPerWave: 4 }
        );
        // With two sources in place of three the whole rule yields nothing, although the boss's
        // part is well formed.
        Assert.Equal(
            0,
            new EventItemDropConfig { config = "1:1:1/0:0:0" }
                .DropConfig
                .bossDropPercent
        );
    }

    /// <summary>
    /// A period is 600 seconds, or ten minutes. A key due 25 minutes ago means keys at -25, -15 and
    /// -5, so 1 becomes 4 and the next is 5 minutes away. A wait of 180 minutes is cut to one
    /// period. At the maximum of 5 there is nothing to wait for, which is stored as
    /// DateTime.MaxValue.
    /// </summary>
    [Theory]
    [InlineData(1, -25, 4, 5)]
    [InlineData(1, 180, 1, 10)]
    [InlineData(4, -60, 5, null)]
    public void Dungeon_keys_come_back_one_per_period(int keys, int dueInMinutes, int keysAfter, int? nextInMinutes)
    {
        var dungeon = new DungeonEventData
        {
            currentKey = keys,
            maxCurrentKey = 5,
            timeFor1Key = 600,
            timeForNextKey = dueInMinutes * 60,
        };

        dungeon.RecalculateEventKey();

        Assert.Equal(keysAfter, dungeon.currentKey);
        Assert.Equal(
            nextInMinutes is { } minutes ? Now.AddMinutes(minutes) : DateTime.MaxValue,
            dungeon.timeToRegainKey
        );
    }

    [Fact]
    public void Tour_de_sky_lends_its_team_and_opens_at_its_own_level()
    {
        const string json =
            """{ "mount": { "mountType": 2, "level": 20, "levelEvolution": 3 }, "leftPet": { "petType": 4 }, "maxCurrentKey": 3 }""";
        Player.level = GameInformation.instance.tourTheSkyUnlockLevel;
        var tour = new DungeonEvent_03_Data();

        tour.InitData(Describe(DungeonEvent_03, json));

        Assert.True(
            tour
                is {
                    myName: "Tour de Sky",
                    isLocked: false,
                    maxCurrentKey: 3,
                    mount.level: 20,
                    leftPet.petType: IPetInfo.PetType.Pet_03
                }
        );
        // The same description and player level leave this dungeon locked, so the unlock level
        // above belongs to Tour de Sky alone.
        Assert.True(Record<DungeonEvent_02_Data>(DungeonEvent_02, json).isLocked);
        Assert.Equal(3, Record<DungeonEvent_01_Data>(DungeonEvent_01, json).maxCurrentKey);
    }

    [Fact]
    public void The_tower_is_always_in_force_and_unlocks_with_the_players_level()
    {
        Assert.True(Data.dungeonTowerOfTrialsData is { IsInForce: true, isLocked: true });

        Player.level = GameInformation.instance.towerOfTrialUnlockLevel;
        Data.dungeonTowerOfTrialsData.CheckUnLockAgain();
        Assert.False(Data.dungeonTowerOfTrialsData.isLocked);

        // No second CheckUnLockAgain follows the restart, so loading must restore the unlocked
        // state by itself.
        RestartGame(TimeSpan.FromDays(400));
        Assert.True(Data.dungeonTowerOfTrialsData is { IsInForce: true, isLocked: false, listMapInfo.Count: > 0 });
    }

    /// <summary>
    /// The expected results put the start on Wednesday the 10th. Four days later is Sunday and
    /// nothing returns; five days later is Monday the 15th, which refills and sets the 22nd. A
    /// clock set back a week neither refills nor brings the awaited Monday forward.
    /// </summary>
    [Theory]
    [InlineData(4, false, 15)]
    [InlineData(5, true, 22)]
    [InlineData(-7, false, 15)]
    public void The_towers_resets_come_back_on_monday(int daysLater, bool refilled, int nextMonday)
    {
        // Both ways to a reset are emptied first, so CanReset can turn true only through the
        // refill.
        var tower = Data.dungeonTowerOfTrialsData;
        (tower.currentKey, tower.canRefreshFree) = (0, false);

        TestClock.Move(TimeSpan.FromDays(daysLater));
        tower.RecalculateEventKey();

        Assert.Equal((refilled, new DateTime(2027, 3, nextMonday)), (tower.CanReset, tower.timeToRegainMaxKey));
    }
}
