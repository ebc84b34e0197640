namespace Vortelin.Game;

/// <summary>An event's ladder of packs. The fields are its JSON keys and the save format.</summary>
public class EventSubmarineVolcanoPackInfo
{
    public List<EventSubmarineVolcanoPackLevelInfo> levels = [];

    /// <summary>Identifies one run of the ladder.</summary>
    public string? eventDungeonPackEventId;
}

/// <summary>One pack of the ladder, bought in the store or unlocked with videos.</summary>
public class EventSubmarineVolcanoPackLevelInfo
{
    /// <summary>In the form that <see cref="RewardText"/> reads.</summary>
    public string rewardText = "";

    /// <summary>The pack's name in analytics.</summary>
    public string packId = "";
    public string iapPackId = "";

    /// <summary>Videos that unlock the pack instead of a purchase.</summary>
    public int adsRequire;
    public string saleText = "";
    public string overwriteIOSPackId = "";
    public string overwriteAndroidPackId = "";

    public List<WSRewardData> rewards => RewardText.Parse(rewardText);

    public string IAPPackId => string.IsNullOrEmpty(overwriteAndroidPackId) ? iapPackId : overwriteAndroidPackId;
}
