namespace Vortelin.Game;

/// <summary>An egg or chest that the shop sells.</summary>
public class ChestInfo : ItemInfo
{
    /// <summary>Seconds between two free openings.</summary>
    public int freeChestCountdownTime;
}
