namespace Vortelin.Game;

/// <summary>How a slot's rewards are made from the second season on.</summary>
public enum RewardGenerationMode
{
    RandomizedFromPool = 0,
    CopyRewardTypeFromSlot = 1,
    CopyWholeRewardFromSlot = 2,

    /// <summary>No table uses it at present: half of the time it gives shards of skill food, which every start takes away.</summary>
    SpecialRule1 = 3,
    RandomByMonth = 4,
}

/// <summary>The free and the premium reward of one level. The fields and their order are the save format.</summary>
public class SeasonPassReward
{
    public int Index;
    public RewardInfo freeReward = new();
    public RewardInfo premiumReward = new();
    public RewardGenerationMode rewardGenerationMode;

    /// <summary>For the copy modes, the slot to copy from, counted from 1; 0 keeps the table's rewards.</summary>
    public int indexToCopyRewardFrom;
    public List<RewardInfo> poolFreeReward = [];
    public List<RewardInfo> poolPremiumReward = [];

    public SeasonPassReward() { }

    /// <summary>An unclaimed copy that shares nothing with the original.</summary>
    public SeasonPassReward(SeasonPassReward other)
    {
        Index = other.Index;
        freeReward = Unclaimed(other.freeReward);
        premiumReward = Unclaimed(other.premiumReward);
        rewardGenerationMode = other.rewardGenerationMode;
        indexToCopyRewardFrom = other.indexToCopyRewardFrom;
        poolFreeReward = other.poolFreeReward.ConvertAll(Unclaimed);
        poolPremiumReward = other.poolPremiumReward.ConvertAll(Unclaimed);
    }

    /// <summary>Gives the slot a later season's rewards.</summary>
    public void Regenerate(List<SeasonPassReward> track, int endMonth)
    {
        var source = track.ElementAtOrDefault(indexToCopyRewardFrom - 1);
        switch (rewardGenerationMode)
        {
            case RewardGenerationMode.RandomizedFromPool:
                TakeFromPools(pool => Rng.Range(0, pool.Count));
                break;
            case RewardGenerationMode.RandomByMonth:
                TakeFromPools(pool => endMonth % 2 == 0 && pool.Count > 1 ? 1 : 0);
                break;
            case RewardGenerationMode.CopyRewardTypeFromSlot when source != null:
                freeReward.reward = source.freeReward.reward;
                premiumReward.reward = source.premiumReward.reward;
                break;
            case RewardGenerationMode.CopyWholeRewardFromSlot when source != null:
                freeReward = Unclaimed(source.freeReward);
                premiumReward = Unclaimed(source.premiumReward);
                break;
            case RewardGenerationMode.SpecialRule1:
                (freeReward, premiumReward) =
                    Rng.Range(0, 2) == 0
                        ? (Unclaimed(ItemInfo.ItemID.petEgg2, 1), Unclaimed(ItemInfo.ItemID.petLegendaryEgg, 1))
                        : (
                            Unclaimed(ItemInfo.ItemID.Shard_Riroravu_PetFoodSkill, 100),
                            Unclaimed(ItemInfo.ItemID.Dadovuv, 1)
                        );
                break;
        }
    }

    /// <summary>A reward whose pool is empty stays as the table has it.</summary>
    private void TakeFromPools(Func<List<RewardInfo>, int> choose)
    {
        if (poolFreeReward.Count > 0)
            freeReward = Unclaimed(poolFreeReward[choose(poolFreeReward)]);
        if (poolPremiumReward.Count > 0)
            premiumReward = Unclaimed(poolPremiumReward[choose(poolPremiumReward)]);
    }

    private static RewardInfo Unclaimed(RewardInfo reward) => Unclaimed(reward.reward, reward.quantity);

    private static RewardInfo Unclaimed(ItemInfo.ItemID id, int quantity) => new(id, quantity, false);
}
