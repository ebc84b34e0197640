/*
 * Compares the shop's tables with each other, with the product catalogue and with the remote
 * values. Run looks for repeated package ids, products without a store price, chests that cost
 * more in tens, and monthly card lines whose flag contradicts their type. FindReplacedPrices then
 * reads the chest table from disk again and compares it with the remote prices.
 */
namespace Vortelin.Playtest;

/// <summary>
/// Every product can be told from the others, costs what its table says and no more in tens, and brings what its card promises.
/// </summary>
internal sealed class ShopCheck : ContentCheck
{
    public override string Run()
    {
        var (info, shop) = (GameInformation.instance, GameInformation.instance.cashShopInfo);
        // Diamond and weekly packs share one set of ids. Gold and stamina packs get a prefix, so
        // that the same number in two kinds isn't taken for a repeat.
        var products = shop
            .diamondPacks.Concat(shop.weeklyPacks)
            .Select(pack => pack.packageId)
            .Concat(shop.goldPacks.Select(pack => $"gold pack {pack.packageId}"))
            .Concat(shop.wingPacks.Select(pack => $"stamina pack {pack.packageId}"))
            .ToList();
        foreach (var (id, _) in products.CountBy(id => id).Where(id => id.Value > 1))
            Report($"shop/cash.json has two of {id}, of which only one is sold.");

        foreach (var id in Products.Catalogue().Except(info.IapPriceDefault.DictIapPriceDefault.Keys))
            Report($"{id} has no price in shop/store-prices.json, so the store gives it away.");

        // x10MultiPrice is a multiple of the single price: 10 gives no discount, 9 makes one of
        // ten free, and more than 10 is reported.
        foreach (var chest in info.shopInfo.eggInfos.Where(chest => chest.x10MultiPrice > 10))
            Report($"{chest.itemId} costs more ten at once than ten one by one.");

        FindReplacedPrices();

        var cards = info.MonthlyPackConfig;
        foreach (var line in cards.monthlyPackConfigData.Rewards.Concat(cards.superMonthlyPackConfigData.Rewards))
        {
            // Works both ways: an instant type without the flag is reported, and so is the flag on
            // a type that isn't instant.
            if (MonthlyPackConfigData.IsTypeInstantReward(line.Type) != line.IsInstantReward)
                Report($"The line {line.DescKey} of shop/monthly-cards.json has the wrong IsInstantReward.");
        }
        return $"{products.Count} products";
    }

    /// <summary>Whoever changes these prices in the table alone changes nothing.</summary>
    private static void FindReplacedPrices()
    {
        var soulChest = FirebaseInit.GetJson<FireBase_MetaEvent_ShipShardChest>(
            RemoteKeys.ValueMetaEvent_ShipShardChest
        );
        // Keyed by the itemId that the chest has in the table. Another chest whose price is
        // replaced remotely needs an entry here, or it goes unchecked.
        var prices = new Dictionary<string, int?>
        {
            ["petEgg2"] = FirebaseInit.GetInt(RemoteKeys.pricePremiumDrone),
            ["equipmentEgg2"] = FirebaseInit.GetInt(RemoteKeys.pricePremiumEquipment),
            ["shipShardChest1"] = soulChest?.buyX1Price,
        };
        // Read again, as the game has replaced them in its own records.
        var table = new TableFile("shop/chests", File.ReadAllText(AssetFolder.PathOf("data/shop/chests.json")));
        foreach (var row in table.Root["eggInfos"]?.AsArray() ?? [])
        {
            var chest = $"{row?["itemId"]}";
            // The amount is the second entry of priceInfo. Both sides are compared as text, so 300
            // matches 300, but not 300.0.
            if (prices.TryGetValue(chest, out var price) && $"{row?["priceInfo"]?[1]}" != $"{price}")
                Report($"{chest} costs {price}, as remote-config.json says, and not what shop/chests.json does.");
        }
    }
}
