namespace Vortelin.Game;

/// <summary>What the pass's rewards are worth, for the premium track's sales pitch.</summary>
public class SeasonPassItemValue
{
    public List<PairValue> dataValues = [];
}

/// <summary>The worth in diamonds of one unit of an item.</summary>
public class PairValue
{
    public ItemInfo.ItemID id;
    public float value;
}
