/*
 * Declares the remote values as public static RemoteKey fields, each joining a name to its
 * fallback text, so that game code refers to a key by member and not by a string. When the type is
 * initialised, the fields are filled from top to bottom, and then byName collects them by
 * reflection into a frozen lookup. Find goes from a configuration name to its key, and All
 * enumerates the same lookup. Adding a key takes just one new public field, placed above byName.
 * Nothing here holds a fetched value; a RemoteKey carries only its name and fallback.
 */
using System.Collections.Frozen;

namespace Vortelin.Game;

/// <summary>
/// Every value that the remote configuration can change, with what it reads as when there is no usable one. A key is
/// named like its member.
/// </summary>
public static class RemoteKeys
{
    /// <summary>
    /// Raw string literal: the line breaks next to the quotes are dropped, and the indentation of
    /// the closing quotes is stripped from each line, so the text starts directly with the bracket.
    /// Moving the closing quotes to the right of the content would not compile. The guarantee tiers
    /// per item are listed from the higher openNeed to the lower, 50 before 10.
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
    /// Both userType values need a rule here, since the fallback stands in for the whole text and
    /// not for single entries. The paid rule reaches stage 9999 alone; non-paid is split at 35,
    /// after which turns are added and the normal and premium chest times halve, for instance
    /// 259200 to 129600. The numAdd counts are 1 in all three rules. The text is not checked when
    /// the game is built, so a stray comma shows up only once something parses it.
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
    /// Both rules are needed to describe the switch: showInBattle is false in the rule that ends at
    /// 998 and true in the one that ends at 999. Keep toStage ascending when adding a rule between
    /// them.
    /// </summary>
    private const string BannerRules = """
        [{ "showInBattle": false, "toStage": 998 }, { "showInBattle": true, "toStage": 999 }]
        """;

    /// <summary>
    /// The event has a start and an expiry but also sets isForever to 1, so the dates alone do not
    /// describe how long it is meant to run. Prices are plain numbers, with buyX10Price at 950
    /// where ten single purchases at buyX1Price would come to 1000.
    /// </summary>
    private const string ShipShardChest = """
        {
          "eventId": "1", "timeStart": "2024-01-01T00:00:00Z", "timeExpire": "2024-01-16T00:25:00Z", "isForever": 1,
          "buyX1Price": 100, "buyX10Price": 950, "buyX1_OldPrice": 120, "buyX10_OldPrice": 1140, "stageUnlock": 1
        }
        """;

    /// <summary>
    /// The compiler passes the field's own identifier as the constructor's name argument, through
    /// CallerMemberName, so this key's Name is "ads_rewarded_box_appearance_rate". Renaming a field
    /// therefore renames the key that is looked up, and values a configuration still sends under
    /// the old name no longer find it. That is why these members keep the configuration's mixed
    /// spelling and casing.
    /// </summary>
    public static readonly RemoteKey ads_rewarded_box_appearance_rate = new("100");
    public static readonly RemoteKey enable_unlock_box_reward = new("1");
    public static readonly RemoteKey diamond_pack_min = new("2");
    public static readonly RemoteKey loginpack_show_at = new("3");
    public static readonly RemoteKey loginpack_delay = new("1");
    public static readonly RemoteKey playgameoffer_min_required = new("2");
    public static readonly RemoteKey playgameoffer_max_required = new("7");
    public static readonly RemoteKey game_difficult = new("0");
    public static readonly RemoteKey monster_explosion = new("1");
    public static readonly RemoteKey monster_hp_bar = new("1");
    /// <summary>
    /// Without an argument the fallback is the constructor's own default, the empty string, while
    /// the name is still filled in from the field. Code that parses such a key as JSON or as a
    /// number has to handle empty text first.
    /// </summary>
    public static readonly RemoteKey ValueEventInGame04 = new();
    public static readonly RemoteKey ValueMetaEvent04 = new();
    public static readonly RemoteKey ValueMetaEvent05 = new();
    public static readonly RemoteKey ValueMetaEvent06 = new();
    public static readonly RemoteKey ValueMetaEvent18 = new();
    public static readonly RemoteKey ValueMetaEvent19 = new();
    public static readonly RemoteKey ValueMetaEvent20_PiggyBank_Reworks = new();
    public static readonly RemoteKey ValueMetaEvent21 = new();
    public static readonly RemoteKey ValueMetaEvent22 = new();
    public static readonly RemoteKey version_android = new();
    public static readonly RemoteKey minigame_rescue_life = new("1");
    public static readonly RemoteKey minigame_rescue_explode_rate_line_1 = new("44");
    public static readonly RemoteKey minigame_rescue_explode_rate_line_2 = new("44");
    public static readonly RemoteKey minigame_rescue_explode_rate_line_3 = new("44");
    public static readonly RemoteKey test_tutorial = new("1");
    /// <summary>
    /// Fractions are written with a dot and have to be parsed with the invariant culture. Under a
    /// culture that groups digits with dots, such as German, double.Parse would turn "1.2" into 12.
    /// </summary>
    public static readonly RemoteKey gold_drop_multiplier = new("1.2");
    public static readonly RemoteKey gold_gravity = new("0.8");
    public static readonly RemoteKey gold_distance = new("2.5");
    public static readonly RemoteKey speed_mons_bullet = new("1");
    public static readonly RemoteKey speed_boss_bullet = new("0.75");
    public static readonly RemoteKey speed_mega_boss_bullet = new("0.5");
    public static readonly RemoteKey speed_bullet_increase_ratio_before_base = new("0.5");
    public static readonly RemoteKey speed_bullet_increase_ratio_after_base = new("1");
    public static readonly RemoteKey ReviveCountdownTime = new("7");
    public static readonly RemoteKey Rotating_Banner_01 = new();
    public static readonly RemoteKey Rotating_Banner_02 = new();
    public static readonly RemoteKey Rotating_Banner_03 = new();
    public static readonly RemoteKey Rotating_Banner_04 = new();
    public static readonly RemoteKey Rotating_Banner_05 = new();
    public static readonly RemoteKey Rotating_Banner_06 = new();
    public static readonly RemoteKey Rotating_Banner_07 = new();
    public static readonly RemoteKey remain_time_reward_diamond = new("3");
    public static readonly RemoteKey remain_time_reward_gold = new("3");
    public static readonly RemoteKey remain_time_reward_mana = new("3");
    public static readonly RemoteKey remain_time_reward_free_chest_new = new("3");
    public static readonly RemoteKey remain_time_reward_egg_destroy = new("120");
    public static readonly RemoteKey remain_time_reward_lucky_wheel = new("3");
    /// <summary>
    /// The same 28800 stands for timeChestDroneNormal and timeChestEquipmentNormal in the first two
    /// rules of RewardRules. They are separate texts, so a change to one has to be repeated in the
    /// other if they are to stay equal.
    /// </summary>
    public static readonly RemoteKey freeEggCountdownTime = new("28800");
    public static readonly RemoteKey freeEggDroneCountdownTime = new("28800");
    public static readonly RemoteKey freeEggEquipmentCountdownTime = new("28800");
    public static readonly RemoteKey pricePremiumDrone = new("60");
    public static readonly RemoteKey pricePremiumEquipment = new("50");
    public static readonly RemoteKey shopChestPremiumCoutdownAtBegin = new("1");
    public static readonly RemoteKey shopChestCommonCoutdownAtBegin = new("0");
    public static readonly RemoteKey banner_in_gameplay = new("0");
    public static readonly RemoteKey coinDropStoryModeMultiplier = new("4");
    public static readonly RemoteKey maxCoinDropTimeStoryMode = new("10");
    /// <summary>
    /// This value and the next equal timeChestDronePremium and timeChestEquipmentPremium in the
    /// first two reward rules; the third rule has half of each, 216000 and 129600.
    /// </summary>
    public static readonly RemoteKey freePremiumEggDroneCountdownTime = new("432000");
    public static readonly RemoteKey freePremiumEggEquipmentCountdownTime = new("259200");
    public static readonly RemoteKey continuousSave = new("1");
    public static readonly RemoteKey delay_first_view_reward = new("120");
    public static readonly RemoteKey ad_show_if_failed_v2 = new("1");
    public static readonly RemoteKey delay_show_ad_v2 = new("10");
    public static readonly RemoteKey ad_begin_show_at_v2 = new("3");
    public static readonly RemoteKey ad_show_frequency_v2 = new("3");
    public static readonly RemoteKey ad_show_after_seconds_enter_game = new("60");
    public static readonly RemoteKey ad_show_after_rv_revive = new("0");
    public static readonly RemoteKey ad_show_after_rv_box = new("0");
    public static readonly RemoteKey enablePiggyRV = new("1");
    public static readonly RemoteKey maxPiggyAdsPerDay = new("3");
    public static readonly RemoteKey piggyAdsEarn = new("50");
    public static readonly RemoteKey freeDailyOffer = new("1");
    public static readonly RemoteKey freeWeeklyOffer = new("1");
    public static readonly RemoteKey freeSpecialOffer = new("0");
    public static readonly RemoteKey freeStarterOffer = new("0");
    /// <summary>
    /// The JSON is passed as the fallback, the first parameter, so the name still comes from the
    /// field. Because ChestGuarantees is a constant, it is available whatever the order of the
    /// static initialisers.
    /// </summary>
    public static readonly RemoteKey shopChestGuaranteeByStarV2 = new(ChestGuarantees);
    public static readonly RemoteKey enableGuaranteeShop = new("1");
    public static readonly RemoteKey customRewardRuleByStage = new(RewardRules);
    public static readonly RemoteKey customBannerRuleByStage = new(BannerRules);
    public static readonly RemoteKey enableStackChestInShop = new("1");
    public static readonly RemoteKey ValueMetaEvent_ShipShardChest = new(ShipShardChest);
    public static readonly RemoteKey chapterPackReward_v2 = new();
    public static readonly RemoteKey shipShardChestReward = new();
    public static readonly RemoteKey stageUnlockAutoPopupChapterPack = new("9");
    public static readonly RemoteKey loseTimeAutoPopupChapterPackMin = new("3");
    public static readonly RemoteKey loseTimeAutoPopupChapterPackMax = new("5");
    public static readonly RemoteKey freeDailyRefreshTurn = new("4");
    public static readonly RemoteKey limitRefreshDailyShop = new("3");
    /// <summary>
    /// Holds "10" in spite of its enable_ prefix, as does enable_starter_pack. A reader that tests
    /// for exactly "1", as would suit enable_shake_camera, would take these two as switched off.
    /// </summary>
    public static readonly RemoteKey enable_monthly_pack = new("10");
    public static readonly RemoteKey stage_unlock_fortune_tree = new("7");
    public static readonly RemoteKey enable_starter_pack = new("10");
    public static readonly RemoteKey fortune_tree_config = new();
    public static readonly RemoteKey enable_shake_camera = new("1");
    public static readonly RemoteKey base_player_hp = new("3");
    public static readonly RemoteKey base_player_hp_Revive = new("1");
    public static readonly RemoteKey item_pet_duration = new("20");
    public static readonly RemoteKey enable_new_ux_equip_pet = new("1");
    public static readonly RemoteKey enable_banner_ads = new("1");
    /// <summary>
    /// This key and the two after it, like ValueMetaEvent21 and ValueMetaEvent22, have no entry in
    /// RemoteDefaults.Values, so their fallback can be had from the key but not from that
    /// dictionary.
    /// </summary>
    public static readonly RemoteKey show_story_map = new();
    public static readonly RemoteKey goldEarnPerVideoOffset = new();
    public static readonly RemoteKey freeDailyData = new();

    // Configurations still carry the keys below, but nothing in the game reads them at present.
    public static readonly RemoteKey ads_number_of_rewarded_ignored_before_showing_interstitial = new("3");
    /// <summary>
    /// The keys of this group are public fields like the rest, so byName picks them up, Find
    /// returns them and All includes them. Deleting one makes Find return null for its name.
    /// </summary>
    public static readonly RemoteKey free_revive_1stStage = new("1");
    public static readonly RemoteKey health_amount = new("3");
    public static readonly RemoteKey banner_min_level = new("2");
    public static readonly RemoteKey banner_min_percentage = new("30");
    public static readonly RemoteKey banner_100_percent_level = new("4");
    public static readonly RemoteKey AppsflyerAnalyticEvent = new();
    public static readonly RemoteKey BugReportEnable = new("1");
    public static readonly RemoteKey ad_show_after_result = new("0");
    public static readonly RemoteKey banner_start_at_stage = new("5");
    public static readonly RemoteKey banner_position = new("0");
    public static readonly RemoteKey ad_show_after_gold_bonus = new("0");
    public static readonly RemoteKey enableCmp = new("1");
    public static readonly RemoteKey debugEEACmp = new("0");
    public static readonly RemoteKey debugResetCmpWhenExit = new("0");
    public static readonly RemoteKey debugCmpDeviceIds = new();
    public static readonly RemoteKey stageShowCmp = new("0");

    /// <summary>
    /// Has to stay below the last key: static initialisers run in textual order, so a key declared
    /// further down would still be null here, and reading its Name would make the type's
    /// initialisation fail. GetFields without flags returns public fields only, which leaves out
    /// the private JSON constants and byName itself. Any other public field would break the cast,
    /// so this class can expose no public field that isn't a RemoteKey. The lookup compares names
    /// ordinally, so casing counts.
    /// </summary>
    private static readonly FrozenDictionary<string, RemoteKey> byName = typeof(RemoteKeys)
        .GetFields()
        .Select(field => (RemoteKey)field.GetValue(null)!)
        .ToFrozenDictionary(key => key.Name);

    /// <summary>
    /// The order is that of the frozen lookup, which need not match the order of declaration; sort
    /// by Name where a stable listing matters.
    /// </summary>
    public static IEnumerable<RemoteKey> All => byName.Values;

    /// <summary>The key of that name, or null when the game knows none.</summary>
    public static RemoteKey? Find(string name) => byName.GetValueOrDefault(name);
}
