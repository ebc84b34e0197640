namespace Vortelin.Game;

/// <summary>The configuration of one node of the road. The fields are its JSON keys and the save format.</summary>
public class EventRoadGiftPathItem
{
    public bool isEnd;
    public int node;

    /// <summary>
    /// Rows separated by "/". A row is "item:quantity:weight", or several "item:quantity" pairs separated by commas,
    /// in angle brackets and followed by ":weight".
    /// </summary>
    public string randomPools = "";

    /// <summary>One "currency:amount" per row, separated by "/".</summary>
    public string price = "";

    /// <summary>How each row's gold grows with story progress.</summary>
    public OffsetByStage? listOffsetValue;
    public List<int> nextNode = [];
    public int version;

    public List<NestedItemDailyShopPackInfoElement> GetConvertedPool() =>
        randomPools
            .Split('/')
            .Select(NestedItemDailyShopPackInfoElement.Parse)
            .OfType<NestedItemDailyShopPackInfoElement>()
            .ToList();

    public List<PriceInfo>? GetConvertedPrice() => DataHelper.Convert(price);

    /// <summary>The rewards and price of one row. A negative index asks for a draw and receives its result.</summary>
    public (List<WSRewardData> Rewards, PriceInfo? Price) RandomRewardPoolAt(float randSeed, ref int randRowIdx)
    {
        if (PoolText.ChooseRow(GetConvertedPool(), ref randRowIdx) is not { } row)
            return ([], null);

        var rewards = row.lisstItemProfileId is { Count: > 0 } profiles
            ? ProfileRewards(profiles, row.listItemQuantity, randSeed)
            : ItemRewards(row, randRowIdx);
        return (rewards, PoolText.PriceOfRow(GetConvertedPrice(), randRowIdx));
    }

    private static List<WSRewardData> ProfileRewards(
        List<DailyShopOptionalRandom.Type> profiles,
        List<int> quantities,
        float randSeed
    ) =>
        profiles
            .Zip(
                quantities,
                (profile, count) => DailyShopOptionalRandom.RandomRewardWithProfile(profile, count, randSeed)
            )
            .OfType<WSRewardData>()
            .ToList();

    private List<WSRewardData> ItemRewards(NestedItemDailyShopPackInfoElement row, int rowIndex)
    {
        var rewards = new List<WSRewardData>();
        foreach (var (id, written) in row.listItemId.Zip(row.listItemQuantity))
        {
            var quantity = id == ItemInfo.ItemID.gold ? listOffsetValue?.Raise(written, rowIndex) ?? written : written;
            rewards.Add(new WSRewardData(new StackableItemData(id, quantity) { extent = "" }));
        }
        return rewards;
    }
}
