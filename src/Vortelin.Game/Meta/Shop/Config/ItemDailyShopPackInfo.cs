namespace Vortelin.Game;

/// <summary>
/// One shop row: a pool and a price list for each pack that its slot sells in turn. The first pack draws an entry, and
/// the later packs take the entry at the same place of their own pools. The fields and their order are the save format.
/// </summary>
public class ItemDailyShopPackInfo
{
    public int SlotIndex;

    /// <summary>Entries separated by "/", each "item:quantity:weight[:loop[:extra data[:rarity]]]".</summary>
    public List<string> randomPools = [];

    /// <summary>Entries separated by "/", each "currency:amount", one per entry of the pack's pool.</summary>
    public List<string> listPrices = [];
    public List<OffsetByStage> listOffsetValue = [];

    /// <summary>
    /// Stocks a slot. Its packs share one draw, so that a row of shards sells the same pet's throughout.
    /// </summary>
    public DailyShopItemData GenerateSlot()
    {
        var slot = new DailyShopItemData { numberOfPacks = randomPools.Count, maxPacks = randomPools.Count };
        var randSeed = Rng.Value;
        var rowIndex = -1;
        for (var position = 0; position < randomPools.Count; position++)
        {
            var (reward, price) = RandomRewardPoolAt(position, randSeed, ref rowIndex);
            slot.listItems.Add(reward);
            slot.listPrices.Add(price);
        }
        return slot;
    }

    public List<ItemDailyShopPackInfoElement>? GetConvertedPool(int position)
    {
        if (randomPools.ElementAtOrDefault(position) is not { } text)
            return null;

        var growth = listOffsetValue.ElementAtOrDefault(position);
        var pool = new List<ItemDailyShopPackInfoElement>();
        foreach (var (index, entry) in text.Split('/').Index())
        {
            if (PoolText.SplitEntry(entry) is not { } fields)
                continue;

            var element = ItemDailyShopPackInfoElement.Parse(fields);
            element.quantity = growth?.Raise(element.quantity, index) ?? element.quantity;
            pool.Add(element);
        }
        return pool;
    }

    public List<PriceInfo>? GetConvertedPrice(int position) =>
        DataHelper.Convert(listPrices.ElementAtOrDefault(position));

    /// <summary>
    /// The reward and price of one pack. A negative row index asks for a draw and receives its result.
    /// </summary>
    public (WSRewardData? Reward, PriceInfo? Price) RandomRewardPoolAt(int position, float randSeed, ref int rowIndex)
    {
        SLog.Log($"RandomRewardPoolAt: {position}");
        if (GetConvertedPool(position) is not { } pool || PoolText.ChooseRow(pool, ref rowIndex) is not { } element)
            return (null, null);

        var prices = GetConvertedPrice(position) ?? throw new FormatException($"Row {SlotIndex} lacks a price list.");
        return (element.CreateReward(randSeed), PoolText.PriceOfRow(prices, rowIndex));
    }
}
