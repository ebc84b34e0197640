namespace Vortelin.Game;

/// <summary>
/// A shop slot that sells its packs one after the other. The fields and their order are the save format.
/// </summary>
public class DailyShopItemData
{
    public List<WSRewardData?> listItems = [];
    public List<PriceInfo?> listPrices = [];

    /// <summary>Packs left.</summary>
    public int numberOfPacks;
    public int maxPacks;

    /// <summary>The entry of both lists that is on sale; it stays on the last one when the slot is sold out.</summary>
    public int CurrentPackIndex => Math.Max(0, Math.Min(maxPacks - numberOfPacks, maxPacks - 1));

    /// <summary>False for a slot from a damaged save or another version's, which would sell nothing.</summary>
    public bool IsWhole =>
        CurrentPackIndex < Math.Min(listItems.Count, listPrices.Count)
        && !listItems.Exists(goods => goods != null && (goods.IsEmpty || !RewardRules.Knows(goods)));
}
