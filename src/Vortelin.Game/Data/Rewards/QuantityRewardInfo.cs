namespace Vortelin.Game;

/// <summary>A quantity drawn in two steps: a range by weight, then a number in it.</summary>
public class QuantityRewardInfo
{
    public List<RandomValueWithWeight> value = [];

    public int GetIndex() => Math.Max(WeightedPick.Index(value, range => range.weight), 0);

    public int Random() => (int)value[GetIndex()].rdValue.Random();
}

/// <summary>One range of a <see cref="QuantityRewardInfo"/>.</summary>
public class RandomValueWithWeight
{
    public float weight;
    public RandomValue rdValue = new();
}
