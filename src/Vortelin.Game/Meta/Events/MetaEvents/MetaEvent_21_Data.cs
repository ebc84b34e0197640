namespace Vortelin.Game;

/// <summary>A special egg whose featured pets grow likelier with every roll that misses them.</summary>
public class MetaEvent_21_Data : IEventData, IPityEvent
{
    public string? eventName;
    public string? eventSlogan;
    public string? eventDescription;

    /// <summary>True only while the event's panel is open, so that the shop's eggs leave the weights alone.</summary>
    public bool available;

    [NonSerialized]
    public List<RewardPetCollectInfo>? overridenPets;
    public List<Event21PetStat> petWeights = [];
    public int petBuyCount;

    bool IPityEvent.TakesRolls => IsInForce && available;

    /// <summary>
    /// Brings the running weights in line with the featured list; entries that stay keep their count.
    /// </summary>
    public void ApplyWeightModifier()
    {
        if (overridenPets is not { Count: > 0 })
            return;

        petWeights = overridenPets.ConvertAll(featured => new Event21PetStat
        {
            petType = featured.petType,
            weightBase = featured.weightBase,
            weightDelta = featured.weightDelta,
            count = FindWeight(featured.petType)?.count ?? 0,
        });
    }

    /// <summary>Writes the running weights into a copy of the pool.</summary>
    public void LoadWeightData(RewardCollectInfo pool)
    {
        foreach (var entry in pool.poolRewardPet)
            entry.weight = FindWeight(entry.petType)?.GetWeight() ?? entry.weight;
    }

    public void UpdateWeightData(IPetInfo.PetType drawnType) =>
        petWeights?.ForEach(stat => stat.CountRoll(stat.petType == drawnType));

    public override void InitDataFromJsonString()
    {
        if (ReadValue<FireBase_MetaEvent_21_Value>() is not { } value)
            return;

        eventName = value.eventName;
        eventSlogan = value.eventSlogan;
        eventDescription = value.eventDescription;
        overridenPets = value.overridenPets;
        available = false;
    }

    private Event21PetStat? FindWeight(IPetInfo.PetType type) => petWeights?.Find(stat => stat.petType == type);
}
