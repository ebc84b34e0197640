namespace Vortelin.Game;

/// <summary>The slots, prices and land kinds of the treasure hunt.</summary>
public class TreasureHuntInfo
{
    /// <summary>The price of opening each slot, by slot.</summary>
    public PriceInfo[] landUnlockPrices = [];
    public int maxNumberOfLand;
    public PriceInfo refreshPrice = new();

    /// <summary>Seconds between two free refreshes.</summary>
    public int refreshTime;
    public List<TreasureLandInfo> treasureLands = [];

    public PriceInfo GetUnlockPriceForLand(int index) => landUnlockPrices[Math.Min(index, landUnlockPrices.Length - 1)];
}
