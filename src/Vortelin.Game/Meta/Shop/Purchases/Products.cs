namespace Vortelin.Game;

/// <summary>The ids of what the store sells.</summary>
public static class Products
{
    public const string RemoveAds = "co.tallowfern.brivel.pack2";
    public const string SeasonPass = "co.tallowfern.vortelin.seasonpass";
    public const string PiggyBank = "co.tallowfern.vortelin.piggybank";
    public const string MonthlyCard = "co.tallowfern.brivel.monthlynormal";
    public const string SuperMonthlyCard = "co.tallowfern.brivel.monthlysupper";
    public const string StarterPack = "co.tallowfern.brivel.starterpack";
    public const string UpgradePack = "co.tallowfern.brivel.upgradepack8";
    public const string RescueRevive = "co.tallowfern.brivel.minigamesrevive";

    /// <summary>The packs of diamonds are numbered from 1, the smallest.</summary>
    public static string DiamondPack(int number) => $"co.tallowfern.brivel.pack{number}";

    /// <summary>Whether a product revives in a rescue: the one on sale, or one of its two other prices.</summary>
    public static bool IsRescueRevive(string? id) => id is RescueRevive or $"{RescueRevive}2" or $"{RescueRevive}3";

    /// <summary>Whether a period pack is bought for one period; any other is a subscription.</summary>
    public static bool IsWeeklyPack(string id) =>
        id
            is "co.tallowfern.brivel.weeklypack1"
                or "co.tallowfern.brivel.weeklypack2"
                or "co.tallowfern.brivel.monthlypack1"
                or "co.tallowfern.brivel.quarterlypack1";

    /// <summary>The fixed products, and those that the tables name.</summary>
    public static List<string> Catalogue()
    {
        var info = GameInformation.instance;
        IEnumerable<string> ids =
        [
            .. Enumerable.Range(1, 6).Select(DiamondPack),
            .. info.cashShopInfo.weeklyPacks.Select(pack => pack.packageId),
            .. Numbered("com.tallowfern.brivel.loginpack", 3),
            .. Numbered("com.tallowfern.brivel.playgameoffer", 6),
            .. Numbered("com.tallowfern.brivel.weeklyoffer", 8),
            .. Numbered("com.tallowfern.brivel.dailyoffer", 8),
            SeasonPass,
            PiggyBank,
            .. Numbered("com.tallowfern.brivel.piggy.lv", 3).SelectMany(level => "abc".Select(size => level + size)),
            MonthlyCard,
            SuperMonthlyCard,
            StarterPack,
            UpgradePack,
            RescueRevive,
            .. info.cashShopInfo.EventGiftedRoadTokenPacks.Select(pack => pack.packageId),
            .. info.IAPMapper.IAPMapList.Select(entry => entry.PackId),
            .. Constant.IAPEventPackIDs,
            .. info.chapterPackInfoList.chapterPackInfos.Select(pack => pack.FullPackId),
        ];
        return [.. ids.Where(id => id != "").Distinct()];
    }

    private static IEnumerable<string> Numbered(string prefix, int count) =>
        Enumerable.Range(1, count).Select(number => prefix + number);
}
