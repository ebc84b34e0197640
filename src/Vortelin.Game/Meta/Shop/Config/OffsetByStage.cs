namespace Vortelin.Game;

/// <summary>How the quantities of a pool grow with story progress.</summary>
public class OffsetByStage
{
    /// <summary>
    /// One table per pool entry, separated by "/", each as <see cref="DataHelper.OffsetAtStage"/> reads it.
    /// </summary>
    public string offset = "";

    /// <summary>The table's value is added once for every so many maps.</summary>
    public int stageRatio = 1;

    /// <summary>The quantity of a pool entry at the player's current map.</summary>
    public int Raise(int quantity, int entryIndex)
    {
        if (stageRatio == 0 || offset?.Split('/').ElementAtOrDefault(entryIndex) is not { } table)
            return quantity;

        var map = DataManager.Instance.storyModeData.currentMap;
        return (int)MathF.Floor(quantity + DataHelper.OffsetAtStage(table, map) * (map / stageRatio));
    }
}
