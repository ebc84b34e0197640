namespace Vortelin.Playtest;

/// <summary>Every product can be told from the others, costs no more in tens, and brings what its card promises.</summary>
internal sealed class ShopCheck : ContentCheck
{
    public override string Run()
    {
        var (info, shop) = (GameInformation.instance, GameInformation.instance.cashShopInfo);
        var products = shop
            .diamondPacks.Concat(shop.weeklyPacks)
            .Select(pack => pack.packageId)
            .Concat(shop.goldPacks.Select(pack => $"gold pack {pack.packageId}"))
            .Concat(shop.wingPacks.Select(pack => $"stamina pack {pack.packageId}"))
            .ToList();
        foreach (var (id, _) in products.CountBy(id => id).Where(id => id.Value > 1))
            Report($"shop/cash.json has two of {id}, of which only one is sold.");

        foreach (var chest in info.shopInfo.eggInfos.Where(chest => chest.x10MultiPrice > 10))
            Report($"{chest.itemId} costs more ten at once than ten one by one.");

        var cards = info.MonthlyPackConfig;
        foreach (var line in cards.monthlyPackConfigData.Rewards.Concat(cards.superMonthlyPackConfigData.Rewards))
        {
            if (MonthlyPackConfigData.IsTypeInstantReward(line.Type) != line.IsInstantReward)
                Report($"The line {line.DescKey} of shop/monthly-cards.json has the wrong IsInstantReward.");
        }
        return $"{products.Count} products";
    }
}
