/*
 * Replaces draw weights in an egg's reward pool with the event's own. SetUpRewardCollectInfoAgain
 * picks one of four lists by the egg, and the Overlay for pets or equipment merges it into the
 * pool in place, so the pool must be a copy or the changes would outlast the roll. The lists are
 * filled by InitDataFromJsonString; one that is null changes nothing.
 */
namespace Vortelin.Game;

/// <summary>Other odds for chosen pets and equipment in the shop's four eggs.</summary>
public class MetaEvent_06_Data : IEventData
{
    public string? eventName;
    public string? eventSlogan;
    public string? eventDescription;
    public List<RewardPetCollectInfo>? listRewardsConfigInNormalPetEgg;
    public List<RewardPetCollectInfo>? listRewardsConfigInRarePetEgg;
    public List<RewardEquipmentCollectInfo>? listRewardsConfigInNormalEquipmentEgg;
    public List<RewardEquipmentCollectInfo>? listRewardsConfigInRareEquipmentEgg;

    /// <summary>Lays the event's weights over a copy of an egg's pool, adding the entries that it lacks.</summary>
    public void SetUpRewardCollectInfoAgain(RewardCollectInfo pool, ItemInfo.ItemID eggId)
    {
        // An egg outside these four leaves the pool as it came.
        switch (eggId)
        {
            case ItemInfo.ItemID.petEgg1:
                Overlay(pool.poolRewardPet, listRewardsConfigInNormalPetEgg);
                break;
            case ItemInfo.ItemID.petEgg2:
                Overlay(pool.poolRewardPet, listRewardsConfigInRarePetEgg);
                break;
            case ItemInfo.ItemID.equipmentEgg1:
                Overlay(pool.poolRewardEquipment, listRewardsConfigInNormalEquipmentEgg);
                break;
            case ItemInfo.ItemID.equipmentEgg2:
                Overlay(pool.poolRewardEquipment, listRewardsConfigInRareEquipmentEgg);
                break;
        }
    }

    public override void InitDataFromJsonString()
    {
        if (ReadValue<FireBase_MetaEvent_06_Value>() is not { } value)
            return;

        eventName = value.eventName;
        eventSlogan = value.eventSlogan;
        eventDescription = value.eventDescription;
        listRewardsConfigInNormalPetEgg = value.listRewardsConfigInNormalPetEgg;
        listRewardsConfigInRarePetEgg = value.listRewardsConfigInRarePetEgg;
        listRewardsConfigInNormalEquipmentEgg = value.listRewardsConfigInNormalEquipmentEgg;
        listRewardsConfigInRareEquipmentEgg = value.listRewardsConfigInRareEquipmentEgg;
    }

    /// <summary>
    /// A listed weight replaces the pool's weight and isn't added to it; pool entries that the list
    /// doesn't name keep theirs. With A 10 and B 5 in the pool, and B 20 and C 1 in the list, the
    /// result is A 10, B 20, C 1.
    /// </summary>
    private static void Overlay(List<RewardPetCollectInfo> pool, List<RewardPetCollectInfo>? featured)
    {
        foreach (var pet in featured ?? [])
        {
            // Find gives the first match, so a second pool entry for the same pet would keep its
            // old weight. If the list names a pet twice, the later weight wins, because the second
            // pass finds the entry that the first one changed or added.
            if (pool.Find(entry => entry.petType == pet.petType) is { } listed)
                listed.weight = pet.weight;
            else
                pool.Add(new RewardPetCollectInfo { petType = pet.petType, weight = pet.weight });
        }
    }

    /// <summary>
    /// Works as the pet overload does, but matches on equipmentType. Missing entries are made anew
    /// instead of sharing the event's objects, so a later change to the pool can't alter the
    /// event's lists.
    /// </summary>
    private static void Overlay(List<RewardEquipmentCollectInfo> pool, List<RewardEquipmentCollectInfo>? featured)
    {
        foreach (var piece in featured ?? [])
        {
            if (pool.Find(entry => entry.equipmentType == piece.equipmentType) is { } listed)
                listed.weight = piece.weight;
            else
                pool.Add(new RewardEquipmentCollectInfo { equipmentType = piece.equipmentType, weight = piece.weight });
        }
    }
}
