namespace Vortelin.Game;

/// <summary>The wheel's prices and slots, and the draws that lay a wheel out.</summary>
public class LuckyWheelInfo
{
    /// <summary>The item number and the weight of every pet's shard.</summary>
    private const string AllPetShards =
        "2000;0#2001;0#2002;44#2003;44#2004;0#2005;32#2006;44#2007;5#2008;0#2009;29#2010;45#2011;0#"
        + "2012;0#2013;5#2014;45#2015;0#2016;45#2017;0#2018;44#2019;44#2020;0#2021;44#2022;5#2023;45#"
        + "2024;45#2025;44#2026;0#2027;44#2028;45#2029;5#2030;0#2031;45#2032;32#2033;32#2034;32#2035;29#"
        + "2036;32#2037;32#2038;32#2039;32#2040;32#2041;44#2042;5#2043;0#2044;0#2045;0#2046;5#2047;0#"
        + "2048;5#2049;32#2050;0#2051;32#2052;0#2053;32#2054;5#2055;5#2056;5#2057;5#2058;5#2059;5";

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

    /// <summary>
    /// Fills the shard pool from a built-in list, leaving out the shards without a weight.
    /// Nothing in the game uses it at present.
    /// </summary>
    public void GetMyPoolPetShardInfo() =>
        myPoolPetShard = [
            .. AllPetShards
                .Split('#')
                .Select(entry => entry.Split(';'))
                .Select(pair => new PetShardInLuckyWheelInfo
                {
                    petShardInfoId = (ItemInfo.ItemID)DataHelper.IntOrZero(pair[0]),
                    weight = DataHelper.IntOrZero(pair[1]),
                })
                .Where(shard => shard.weight > 0),
        ];
}

/// <summary>A pet shard that a wheel can hold.</summary>
public class PetShardInLuckyWheelInfo : Weightable
{
    public ItemInfo.ItemID petShardInfoId;
}
