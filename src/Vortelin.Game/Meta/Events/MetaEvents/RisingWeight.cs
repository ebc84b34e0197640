namespace Vortelin.Game;

/// <summary>A featured entry's weight, which moves by a step with every roll that misses it.</summary>
public abstract class RisingWeight
{
    public float weightBase;
    public float weightDelta;

    /// <summary>Rolls since the entry was last drawn.</summary>
    public int count;

    public float GetWeight() => Math.Max(0, weightBase + weightDelta * count);

    public void CountRoll(bool wasDrawn) => count = wasDrawn ? 0 : count + 1;
}

/// <summary>The running weight of a featured pet.</summary>
public class Event21PetStat : RisingWeight
{
    public IPetInfo.PetType petType;
}

/// <summary>The running weight of a featured piece of equipment.</summary>
public class Event22EquipmentStat : RisingWeight
{
    public ItemInfo.ItemID itemType;
}
