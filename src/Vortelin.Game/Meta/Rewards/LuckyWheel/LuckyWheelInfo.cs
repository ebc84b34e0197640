namespace Vortelin.Game;

/// <summary>The wheel's prices and slots, and the draws that lay a wheel out.</summary>
public class LuckyWheelInfo
{
    /// <summary>Diamonds for a refresh before the free one is due.</summary>
    public int refreshPrice;

    /// <summary>Seconds from one free refresh to the next.</summary>
    public int refreshTimeLeft = 28800;

    /// <summary>Spins that one wheel allows.</summary>
    public int maxSpin;

    /// <summary>Diamonds for a paid spin.</summary>
    public int spinCost;
    public int numberOfFreeRollPerDay;

    /// <summary>As many rare slots as common ones.</summary>
    public List<LuckyWheelSlotInfo> listSlot = [];
    public List<PetShardInLuckyWheelInfo> myPoolPetShard = [];

    /// <summary>A new order of the slots, in which rare and common ones alternate.</summary>
    public List<int> GetListSlotIndex()
    {
        var rareFirst = Rng.Value > 0.5f;
        var slots = Enumerable.Range(0, listSlot.Count).ToLookup(index => listSlot[index].isRare == rareFirst);
        var onEven = slots[true].ToList();
        var onOdd = slots[false].ToList();
        FBUtils.Shuffle(onOdd);
        FBUtils.Shuffle(onEven);

        var order = new List<int>();
        for (var pair = 0; order.Count < listSlot.Count; pair++)
        {
            if (pair < onEven.Count)
                order.Add(onEven[pair]);
            if (pair < onOdd.Count)
                order.Add(onOdd[pair]);
        }
        return order;
    }

    /// <summary>Draws an item for each slot of a wheel order.</summary>
    public List<ItemLuckyWheelInfo> GetListItemInfo(List<int> slotIndexes) =>
        slotIndexes.Select(index => listSlot[index].GetItem()).OfType<ItemLuckyWheelInfo>().ToList();

    /// <summary>Draws among the listed entries of the shard pool and strikes the drawn one off the list.</summary>
    public ItemInfo.ItemID GetPetShardIdFromPool(List<int> poolIndexes)
    {
        var drawn = WeightedPick.Index(poolIndexes, index => myPoolPetShard[index].weight);
        if (drawn < 0)
            return ItemInfo.ItemID.none;

        var shard = myPoolPetShard[poolIndexes[drawn]];
        poolIndexes.RemoveAt(drawn);
        return shard.petShardInfoId;
    }
}

/// <summary>A pet shard that a wheel can hold.</summary>
public class PetShardInLuckyWheelInfo : Weightable
{
    public ItemInfo.ItemID petShardInfoId;
}
