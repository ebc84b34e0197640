/*
 * Pairs the name of a remote configuration value with fallback text. Values is a get-only property
 * whose dictionary is built once, when the type is initialised, and code looks up a key there by
 * its exact, case-sensitive name. Numbers, switches and JSON alike are stored as strings, so
 * whoever reads an entry has to parse it. The four longer JSON texts are constants, which the
 * dictionary initialiser refers to by name. RemoteKeys carries its own copies of these texts, so
 * an edit here does not reach the fallbacks there.
 */
namespace Vortelin.Game;

/// <summary>What each remote key reads as when the remote configuration has no usable value for it.</summary>
public static class RemoteDefaults
{
    /// <summary>
    /// Each object ties an itemId to an openNeed count and a star level. The two egg items have two
    /// tiers each, 50 for star 5 and 10 for star 4, while shipShardChest1 has the single tier of 50
    /// for star 3. An itemId may therefore repeat, and a reader can't use it alone as a unique key.
    /// </summary>
    private const string ChestGuarantees = """
        [
          { "itemId": "petEgg2", "openNeed": 50, "star": 5 },
          { "itemId": "petEgg2", "openNeed": 10, "star": 4 },
          { "itemId": "equipmentEgg2", "openNeed": 50, "star": 5 },
          { "itemId": "equipmentEgg2", "openNeed": 10, "star": 4 },
          { "itemId": "shipShardChest1", "openNeed": 50, "star": 3 }
        ]
        """;

    /// <summary>
    /// Three rules, told apart by userType and toStage. The paid rule and the non-paid rule up to
    /// 35 grant the same: no added turns and the longer chest times. The non-paid rule up to 999
    /// adds one gold, gem and lucky wheel turn and three energy turns, and halves four times: 28800
    /// becomes 14400 for both normal chests, 432000 becomes 216000 and 259200 becomes 129600. Only
    /// timeChestShipShard stays at 432000. For non-paid users the lower toStage comes first, an
    /// order to keep if a reader takes the first rule that fits.
    /// </summary>
    private const string RewardRules = """
        [
          {
            "toStage": 9999, "userType": "paid",
            "addGoldTurn": 0, "addGemTurn": 0, "addLuckyWheelTurn": 0, "addQuickPatrolTurn": 0, "addEnergyTurn": 0,
            "timeChestDroneNormal": 28800, "timeChestEquipmentNormal": 28800, "timeChestDronePremium": 432000,
            "timeChestEquipmentPremium": 259200, "timeChestShipShard": 432000,
            "numAddFreePremimumDroneChest": 1, "numAddFreePremimumEquipmentChest": 1, "numAddFreeNormalDroneChest": 1,
            "numAddFreeNormalEquipmentChest": 1, "numAddFreeShipShardChest": 1
          },
          {
            "toStage": 35, "userType": "non-paid",
            "addGoldTurn": 0, "addGemTurn": 0, "addLuckyWheelTurn": 0, "addQuickPatrolTurn": 0, "addEnergyTurn": 0,
            "timeChestDroneNormal": 28800, "timeChestEquipmentNormal": 28800, "timeChestDronePremium": 432000,
            "timeChestEquipmentPremium": 259200, "timeChestShipShard": 432000,
            "numAddFreePremimumDroneChest": 1, "numAddFreePremimumEquipmentChest": 1, "numAddFreeNormalDroneChest": 1,
            "numAddFreeNormalEquipmentChest": 1, "numAddFreeShipShardChest": 1
          },
          {
            "toStage": 999, "userType": "non-paid",
            "addGoldTurn": 1, "addGemTurn": 1, "addLuckyWheelTurn": 1, "addQuickPatrolTurn": 0, "addEnergyTurn": 3,
            "timeChestDroneNormal": 14400, "timeChestEquipmentNormal": 14400, "timeChestDronePremium": 216000,
            "timeChestEquipmentPremium": 129600, "timeChestShipShard": 432000,
            "numAddFreePremimumDroneChest": 1, "numAddFreePremimumEquipmentChest": 1, "numAddFreeNormalDroneChest": 1,
            "numAddFreeNormalEquipmentChest": 1, "numAddFreeShipShardChest": 1
          }
        ]
        """;

    /// <summary>
    /// The two entries ascend by toStage and differ in showInBattle, false at 998 and true at 999.
    /// This is an array even though it fits on one line, so a reader has to expect a list of rules.
    /// </summary>
    private const string BannerRules = """
        [{ "showInBattle": false, "toStage": 998 }, { "showInBattle": true, "toStage": 999 }]
        """;

    /// <summary>
    /// A single object, unlike the arrays above. The ten-fold prices are five percent below ten
    /// single ones: 950 against 10 × 100, and 1140 against 10 × 120 for the old prices. Both pairs
    /// keep the same ratio of old to new, 1.2, so changing one price alone breaks that match. The
    /// flag isForever is a number, 1, not a JSON boolean.
    /// </summary>
    private const string ShipShardChest = """
        {
          "eventId": "1", "timeStart": "2024-01-01T00:00:00Z", "timeExpire": "2024-01-16T00:25:00Z", "isForever": 1,
          "buyX1Price": 100, "buyX10Price": 950, "buyX1_OldPrice": 120, "buyX10_OldPrice": 1140, "stageUnlock": 1
        }
        """;

    /// <summary>
    /// The indexer form of the initialiser lets a repeated key silently replace the earlier entry,
    /// where Add would throw, so check for an existing name before adding one. Reading an absent
    /// key through the indexer throws KeyNotFoundException; TryGetValue is the way to ask for a
    /// name that may not be listed. Fractions such as "1.2" use a dot and need culture-invariant
    /// parsing. An enable_ prefix does not promise a 0 or 1: enable_monthly_pack and
    /// enable_starter_pack hold "10".
    /// </summary>
    public static IReadOnlyDictionary<string, string> Values { get; } =
        new Dictionary<string, string>
        {
            ["ads_number_of_rewarded_ignored_before_showing_interstitial"] = "3",
            ["ads_rewarded_box_appearance_rate"] = "100",
            ["enable_unlock_box_reward"] = "1",
            ["diamond_pack_min"] = "2",
            ["loginpack_show_at"] = "3",
            ["loginpack_delay"] = "1",
            ["playgameoffer_min_required"] = "2",
            ["playgameoffer_max_required"] = "7",
            ["game_difficult"] = "0",
            ["free_revive_1stStage"] = "1",
            ["health_amount"] = "3",
            ["monster_explosion"] = "1",
            ["monster_hp_bar"] = "1",
            ["ValueEventInGame04"] = "",
            ["ValueMetaEvent04"] = "",
            ["ValueMetaEvent05"] = "",
            ["ValueMetaEvent06"] = "",
            ["ValueMetaEvent18"] = "",
            ["ValueMetaEvent19"] = "",
            ["ValueMetaEvent20_PiggyBank_Reworks"] = "",
            ["version_android"] = "",
            ["minigame_rescue_life"] = "1",
            ["minigame_rescue_explode_rate_line_1"] = "44",
            ["minigame_rescue_explode_rate_line_2"] = "44",
            ["minigame_rescue_explode_rate_line_3"] = "44",
            ["test_tutorial"] = "1",
            ["banner_min_level"] = "2",
            ["banner_min_percentage"] = "30",
            ["banner_100_percent_level"] = "4",
            ["gold_drop_multiplier"] = "1.2",
            ["gold_gravity"] = "0.8",
            ["gold_distance"] = "2.5",
            ["speed_mons_bullet"] = "1",
            ["speed_boss_bullet"] = "0.75",
            ["speed_mega_boss_bullet"] = "0.5",
            ["speed_bullet_increase_ratio_before_base"] = "0.5",
            ["speed_bullet_increase_ratio_after_base"] = "1",
            ["AppsflyerAnalyticEvent"] = "",
            ["ReviveCountdownTime"] = "7",
            ["BugReportEnable"] = "1",
            ["Rotating_Banner_01"] = "",
            ["Rotating_Banner_02"] = "",
            ["Rotating_Banner_03"] = "",
            ["Rotating_Banner_04"] = "",
            ["Rotating_Banner_05"] = "",
            ["Rotating_Banner_06"] = "",
            ["Rotating_Banner_07"] = "",
            ["remain_time_reward_diamond"] = "3",
            ["remain_time_reward_gold"] = "3",
            ["remain_time_reward_mana"] = "3",
            ["remain_time_reward_free_chest_new"] = "3",
            ["remain_time_reward_egg_destroy"] = "120",
            ["remain_time_reward_lucky_wheel"] = "3",
            ["ad_show_after_result"] = "0",
            ["freeEggCountdownTime"] = "28800",
            ["freeEggDroneCountdownTime"] = "28800",
            ["freeEggEquipmentCountdownTime"] = "28800",
            ["pricePremiumDrone"] = "60",
            ["pricePremiumEquipment"] = "50",
            ["shopChestPremiumCoutdownAtBegin"] = "1",
            ["shopChestCommonCoutdownAtBegin"] = "0",
            ["banner_start_at_stage"] = "5",
            ["banner_in_gameplay"] = "0",
            ["banner_position"] = "0",
            ["coinDropStoryModeMultiplier"] = "4",
            ["maxCoinDropTimeStoryMode"] = "10",
            ["freePremiumEggDroneCountdownTime"] = "432000",
            ["freePremiumEggEquipmentCountdownTime"] = "259200",
            ["continuousSave"] = "1",
            ["delay_first_view_reward"] = "120",
            ["ad_show_if_failed_v2"] = "1",
            ["delay_show_ad_v2"] = "10",
            ["ad_begin_show_at_v2"] = "3",
            ["ad_show_frequency_v2"] = "3",
            ["ad_show_after_seconds_enter_game"] = "60",
            ["ad_show_after_rv_revive"] = "0",
            ["ad_show_after_rv_box"] = "0",
            ["enablePiggyRV"] = "1",
            ["maxPiggyAdsPerDay"] = "3",
            ["piggyAdsEarn"] = "50",
            ["ad_show_after_gold_bonus"] = "0",
            ["freeDailyOffer"] = "1",
            ["freeWeeklyOffer"] = "1",
            ["freeSpecialOffer"] = "0",
            ["freeStarterOffer"] = "0",
            ["shopChestGuaranteeByStarV2"] = ChestGuarantees,
            ["enableGuaranteeShop"] = "1",
            ["customRewardRuleByStage"] = RewardRules,
            ["customBannerRuleByStage"] = BannerRules,
            ["enableStackChestInShop"] = "1",
            ["ValueMetaEvent_ShipShardChest"] = ShipShardChest,
            ["chapterPackReward_v2"] = "",
            ["shipShardChestReward"] = "",
            ["stageUnlockAutoPopupChapterPack"] = "9",
            ["loseTimeAutoPopupChapterPackMin"] = "3",
            ["loseTimeAutoPopupChapterPackMax"] = "5",
            ["freeDailyRefreshTurn"] = "4",
            ["limitRefreshDailyShop"] = "3",
            ["enableCmp"] = "1",
            ["debugEEACmp"] = "0",
            ["debugResetCmpWhenExit"] = "0",
            ["debugCmpDeviceIds"] = "",
            ["stageShowCmp"] = "0",
            ["enable_monthly_pack"] = "10",
            ["stage_unlock_fortune_tree"] = "7",
            ["enable_starter_pack"] = "10",
            ["fortune_tree_config"] = "",
            ["enable_shake_camera"] = "1",
            ["base_player_hp"] = "3",
            ["base_player_hp_Revive"] = "1",
            ["item_pet_duration"] = "20",
            ["enable_new_ux_equip_pet"] = "1",
            ["enable_banner_ads"] = "1",
        };
}
