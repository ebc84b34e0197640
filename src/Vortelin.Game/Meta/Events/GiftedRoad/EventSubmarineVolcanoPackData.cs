namespace Vortelin.Game;

/// <summary>The player's way up an event's ladder of packs. The fields and their order are the save format.</summary>
public class EventSubmarineVolcanoPackData
{
    public List<string> boughPacks = [];

    /// <summary>Videos watched towards the current pack.</summary>
    public int currentAdsWatched;
    public int currentAdsWatchedToday;

    /// <summary>The index of the next pack; they are obtained strictly in order.</summary>
    public int currentLevel;
    public string? eventDungeonPackEventId;

    public void OnBuy(string packId)
    {
        boughPacks.Add(packId);
        currentAdsWatched = 0;
        currentLevel++;
    }
}
