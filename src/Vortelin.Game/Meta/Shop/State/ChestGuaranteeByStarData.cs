namespace Vortelin.Game;

/// <summary>
/// The promise of a star count within so many openings of a chest. The fields and their order are the save format.
/// </summary>
public class ChestGuaranteeByStarData
{
    public const int StarGroups = 6;

    public ItemInfo.ItemID itemID;
    public int openNeed;
    public int star;

    /// <summary>Openings since the star count last came out.</summary>
    public int currentCounter;

    /// <summary>Rarity weights under which only this record's star count can come out.</summary>
    public float[] CreateRarityArray()
    {
        var weights = new float[StarGroups];
        weights[star - 1] = 100;
        return weights;
    }

    public void Reset() => currentCounter = 0;
}
