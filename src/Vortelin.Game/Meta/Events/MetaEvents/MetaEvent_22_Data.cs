namespace Vortelin.Game;

/// <summary>A special chest whose featured pieces grow likelier with every roll that misses them.</summary>
public class MetaEvent_22_Data : IEventData, IPityEvent
{
    public string? eventName;
    public string? eventSlogan;
    public string? eventDescription;

    /// <summary>True only while the event's panel is open, so that the shop's eggs leave the weights alone.</summary>
    public bool available;

    [NonSerialized]
    public List<RewardEquipmentCollectInfo>? overridenEquipments;
    public List<Event22EquipmentStat> equipmentWeights = [];
    public int equipmentBuyCount;

    bool IPityEvent.TakesRolls => IsInForce && available;

    /// <summary>
    /// Brings the running weights in line with the featured list; entries that stay keep their count.
    /// </summary>
    public void ApplyWeightModifier()
    {
        if (overridenEquipments is not { Count: > 0 })
            return;

        equipmentWeights = overridenEquipments.ConvertAll(featured => new Event22EquipmentStat
        {
            itemType = featured.equipmentType,
            weightBase = featured.weightBase,
            weightDelta = featured.weightDelta,
            count = FindWeight(featured.equipmentType)?.count ?? 0,
        });
    }

    /// <summary>Writes the running weights into a copy of the pool.</summary>
    public void LoadWeightData(RewardCollectInfo pool)
    {
        foreach (var entry in pool.poolRewardEquipment)
            entry.weight = FindWeight(entry.equipmentType)?.GetWeight() ?? entry.weight;
    }

    public void UpdateWeightData(ItemInfo.ItemID drawnType) =>
        equipmentWeights?.ForEach(stat => stat.CountRoll(stat.itemType == drawnType));

    public override void InitDataFromJsonString()
    {
        if (ReadValue<FireBase_MetaEvent_22_Value>() is not { } value)
            return;

        eventName = value.eventName;
        eventSlogan = value.eventSlogan;
        eventDescription = value.eventDescription;
        overridenEquipments = value.overridenEquipments;
        available = false;
    }

    private Event22EquipmentStat? FindWeight(ItemInfo.ItemID type) =>
        equipmentWeights?.Find(stat => stat.itemType == type);
}
