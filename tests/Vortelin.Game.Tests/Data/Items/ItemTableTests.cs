/*
 * Holds the item, pet and perk tables to the enums, path-loaded lists and code values that must
 * agree with them. The tests read the tables through the shared Info root and ask its look-ups for
 * entries the tables are known to hold. One test leaves the loaded records aside and scans the
 * JSON text itself, so it also finds ids written inside longer strings.
 */
using ItemID = Vortelin.Game.ItemInfo.ItemID;

namespace Vortelin.Tests;

public class ItemTableTests : GameTest
{
    [Fact]
    public void Every_item_has_one_row_and_finished_texts()
    {
        // Except yields each id once while the table side is not deduplicated, so a missing row,
        // an unknown id and a doubled row all fail here.
        Assert.Equal(
            Enum.GetValues<ItemID>().Except([ItemID.IAP_MAX_VALUE_ENUM]).Order(),
            Info.itemInfos.Select(item => item.id).Order()
        );
        Assert.All(
            Info.itemInfos,
            item =>
            {
                // An opening brace or a slash in a name fails, which catches an unfilled
                // placeholder.
                Assert.Matches(@"^\w[^{/]*$", item.myName);
                Assert.Matches(@"^\w[^{]*[.!]$", item.description);
            }
        );
        Assert.Equal("Sorrel Soul Stone", new StackableItemData(ItemID.originalMountSoulStone, 1).myInfo.myName);
    }

    [Fact]
    public void The_lists_loaded_by_path_share_the_roots_records()
    {
        Assert.Equal(Info.itemInfos, DOListItem.Instance.listItemData);
        Assert.Equal(Info.petInfos, DOListPet.Instance.ListPetData);
        Assert.Equal(Info.petPassiveSkillInfos, DOListPetPassiveSkill.Instance.ListPetPassiveSkill);
    }

    [Fact]
    public void Look_ups_find_what_the_tables_hold()
    {
        // The round trip fails if two shards lead to the same pet type.
        Assert.All(
            Enum.GetValues<ItemID>().Where(ItemInfo.IsItemAPetShard),
            shard => Assert.Equal(shard, ItemInfo.ItemIdFromPetType(ItemInfo.PetTypeFromItemId(shard)))
        );
        Assert.Equal(Info.petInfos.Count, Info.GetPetInfoInEvolution(1).Count);
        Assert.Empty(Info.GetPetInfoInEvolution(7));
        Assert.True(Info.IsChapterPack(Info.GetchapterPackInfos()[0].FullPackId));
        Assert.False(Info.IsChapterPack("") || Info.IsValidFortuneTreeTokenPack(""));
        Assert.True(Info.IsValidFortuneTreeTokenPack(Info.cashShopInfo.EventGiftedRoadTokenPacks[0].packageId));
        Assert.Contains(Constant.RandomEnumValue<ItemType>(), Enum.GetValues<ItemType>());
    }

    [Fact]
    public void Remote_tuning_wins_over_the_tables_and_can_be_logged()
    {
        Assert.Equal("", Info.videoAdInfo.goldEarnPerVideoOffsetRemote);
        SetRemoteValues("""{ "goldEarnPerVideoOffset": "5/10", "loginpack_delay": 7 }""");
        List<string> lines = [];
        void Record(LogEntry entry) => lines.Add(entry.ToString());
        Log.Written += Record;

        FirebaseInit.DisplayData();
        // Log.Written is static, so the handler comes off before the asserts, which could throw
        // and leave it attached during later tests.
        Log.Written -= Record;

        Assert.Equal("5/10", Info.videoAdInfo.goldEarnPerVideoOffsetRemote);
        Assert.Contains(lines, line => line.Contains("loginpack_delay: 7"));
    }

    [Fact]
    public void A_table_can_give_a_gun_other_bullets()
    {
        var (path, template) = Catalog.All.First(entry => entry.Value is ITemplate);
        var gun = new GunInfo { maxLevel = 2, pathBulletPrefab = path };

        // Levels count from 1 and the list from 0: with maxLevel 2 the prefab lands on entry 1,
        // and entry 0 stays null.
        Assert.Same(template, new GunValueDetail(gun, level: 2).gunsLevelDetail[1].bulletPrefab);
        Assert.Null(new GunValueDetail(gun, level: 2).gunsLevelDetail[0].bulletPrefab);
    }

    [Fact]
    public void No_table_hands_out_the_skill_food_shards_that_every_start_takes_away()
    {
        var tables = Directory.EnumerateFiles(AssetFolder.PathOf("data"), "*.json", SearchOption.AllDirectories);

        // Only pet-shards.json may name these ids. The \b keeps a longer number such as 211001:
        // from matching.
        Assert.All(
            tables.Where(path => Path.GetFileName(path) != "pet-shards.json"),
            path =>
                Assert.DoesNotMatch(
                    @"Shard_Riroravu_PetFoodSkill|DadovuvShard|\b11001:|SpecialRule1",
                    File.ReadAllText(path)
                )
        );
    }

    [Fact]
    public void The_perks_descriptions_quote_their_real_values()
    {
        Assert.Equal(
            $"{MathF.Round(100 * PlayerData.GoldPerkBonus)}",
            Info.GetItemInfo(ItemID.GoldPerk)?.FormatDescValue
        );
        // The delay is held in seconds and quoted in hours, so 7200 would have to read 2.
        Assert.Equal(
            $"{Info.eggHatchPerkDelay / TimeSpan.SecondsPerHour}",
            Info.GetItemInfo(ItemID.EggHatchPerk)?.FormatDescValue
        );
        Assert.Equal(
            $"{Info.dailyShopFreeRefreshCount}",
            Info.GetItemInfo(ItemID.FreeDailyShopRefreshPerk)?.FormatDescValue
        );
        Assert.Equal(
            $"{Info.upgradeRateIncreasePercentage}",
            Info.GetItemInfo(ItemID.IncreaseUpgradeEquipmentSuccessRatePerk)?.FormatDescValue
        );
    }

    [Theory]
    [InlineData(ItemID.IAP_PACKAGE_DIAMOND_PACK_6, true)]
    [InlineData(ItemID.IAP_PACKAGE_WEEKLY_OFFER_1, true)]
    [InlineData(ItemID.IAP_PACKAGE_STARTER_PACK_1, false)]
    [InlineData(ItemID.gold, false)]
    public void A_store_pack_item_finds_its_contents(ItemID id, bool hasContents)
    {
        // An item without contents must still yield an empty list, not null, because Count is read
        // unguarded below.
        ItemInfo.GetListRewardIAPPackage(id, out var rewards);

        Assert.Equal(hasContents, rewards.Count > 0);
    }
}
