namespace Vortelin.Game;

/// <summary>The draw behind every pet gacha: first a star group by weight, then a pet within it.</summary>
public partial class GachaControllerV2
{
    private const int PityStar = 5;

    private static SeededRandom ShopEggStream =>
        DataManager.Instance.randomProvider.GetOrCreateNewRandomObject(RandomProvider.ShopEgg);

    /// <summary>The pool of an egg.</summary>
    public List<GroupPetGacha> CreatePoolGachaForOtherPanel(List<RewardPetCollectInfo> pool, float[] groupWeight)
    {
        var groups = GroupByRarity(pool, groupWeight);
        CheckAndRemoveInvalidPool(groups);
        return groups;
    }

    /// <summary>The pool of a banner: the rare egg's pets, with the banner's own weights laid over them.</summary>
    public List<GroupPetGacha> CreatePoolGachaForTLDBBanner(TLDBBannerInfo banner)
    {
        var rareEgg = GameInformation.instance.listResourceInfo.shopRarePetEggRewardInfo;
        var groups = GroupByRarity(rareEgg.poolRewardPet, banner.groupWeight);
        foreach (var rate in banner.poolInfo)
        {
            if (groups.ElementAtOrDefault(rate.levelEvolution - 1) is not { } group)
                continue;

            if (group.listWeightInfo.Find(pet => pet.petID == rate.petID) is { } listed)
                listed.customWeight = rate.rate;
            else
                group.listWeightInfo.Add(new PetWeightInfo { petID = rate.petID, customWeight = rate.rate });
        }
        CheckAndRemoveInvalidPool(groups);
        return groups;
    }

    /// <summary>Removes the groups that can't be drawn or have nothing to give.</summary>
    public void CheckAndRemoveInvalidPool(List<GroupPetGacha> poolInfos) =>
        poolInfos.RemoveAll(group => group.Weight <= 0 || !group.listWeightInfo.Exists(pet => pet.Weight > 0));

    /// <summary>One egg draw. The caller's random source picks only the pet, never its stars.</summary>
    public WSRewardData GachaThisPool(List<GroupPetGacha> poolGacha, SeededRandom? randomizer) =>
        DrawFrom(GachaGroupDroneStar(poolGacha, null), randomizer);

    /// <summary>One banner draw; under pity it is a five-star pet, if the banner has any.</summary>
    public WSRewardData GachaLimitedDroneBoxBanner(List<GroupPetGacha> poolGacha, bool pityGuarentee)
    {
        var forced = pityGuarentee ? poolGacha.Find(group => group.Star == PityStar) : null;
        return DrawFrom(forced ?? GachaGroupDroneStar(poolGacha, null), null);
    }

    /// <summary>Rolls the star group; nothing only for an empty pool.</summary>
    public GroupPetGacha? GachaGroupDroneStar(List<GroupPetGacha> listPools, SeededRandom? randomizer) =>
        WeightedPick.From(listPools, group => group.Weight, randomizer ?? ShopEggStream) ?? listPools.FirstOrDefault();

    /// <summary>
    /// Rolls a pet of the group. The streams are seeded, so walking from the last pet is part of the result.
    /// </summary>
    public bool GachaInThisPool(GroupPetGacha pool, out WSRewardData rewardData, SeededRandom? randomizer)
    {
        var pet = new WSPetDetail();
        rewardData = new WSRewardData { pet = pet };

        var left = (randomizer ?? ShopEggStream).Range(0f, pool.listWeightInfo.Sum(entry => entry.Weight));
        var drawn = pool.listWeightInfo.FindLast(entry => (left -= entry.Weight) <= 0);

        // Rounding can leave a sliver of the draw over; a paid draw must still give a pet.
        drawn ??= pool.listWeightInfo.Find(entry => entry.Weight > 0);
        if (drawn == null)
            return false;

        pet.levelEvolution = pool.Star;
        pet.petType = drawn.petID;
        return true;
    }

    private WSRewardData DrawFrom(GroupPetGacha? group, SeededRandom? randomizer)
    {
        group ??= new GroupPetGacha();
        if (!GachaInThisPool(group, out var reward, randomizer))
            Log.Error($"Phần thưởng {group.Star} sao không có weight hoặc list rỗng"); // The prize of that many stars has no weight, or an empty list.
        return reward;
    }

    /// <summary>One group per weight; a pet whose rarity names no group is left out.</summary>
    private static List<GroupPetGacha> GroupByRarity(List<RewardPetCollectInfo> pets, float[] groupWeight)
    {
        var groups = groupWeight
            .Select((weight, index) => new GroupPetGacha { Star = index + 1, Weight = weight })
            .ToList();
        foreach (var pet in pets)
        {
            var rarity = GameInformation.instance.GetPetInfo(pet.petType)?.rarityValue ?? 0;
            groups
                .ElementAtOrDefault(rarity - 1)
                ?.listWeightInfo.Add(new PetWeightInfo { petID = pet.petType, customWeight = pet.weight });
        }
        return groups;
    }
}
