namespace Vortelin.Game;

/// <summary>
/// The piggy bank, which saves a share of the diamonds spent. The balances are in the player's profile.
/// </summary>
public class MetaEvent_20_Data : IEventData
{
    public bool didBuyPiggyBank;

    /// <summary>Unused.</summary>
    public float diamondSaved;
    public List<PiggyConfigData> listConfigs = [];

    /// <summary>The diamonds that the player's current piggy level holds; 0 past the last level.</summary>
    public int DiamondLimit => listConfigs.ElementAtOrDefault(PlayerLevelIndex)?.diamondLimit ?? 0;

    public int MaxPiggyLevel => listConfigs.Count;

    public bool IsEventFinished => didBuyPiggyBank || PlayerLevelIndex >= MaxPiggyLevel;

    private static int PlayerLevelIndex => DataManager.Instance.playerData.piggyLevelIndex;

    /// <summary>The VIP points that come with a level, or with the nearest one; -1 without a piggy bank.</summary>
    public static int GetVippoinPiggyBank(int level) =>
        DataManager.Instance.metaEvent_20_Data?.listConfigs is { Count: > 0 } levels
            ? levels[Math.Clamp(level, 0, levels.Count - 1)].vipPoint
            : -1;

    public int PercentOfDiamondSaved(int levelIdx) =>
        listConfigs.ElementAtOrDefault(levelIdx)?.percentOfDiamondSaved ?? 0;

    public string IAPPackId(int levelIdx) => listConfigs.ElementAtOrDefault(levelIdx)?.iapPackId ?? "";

    public override void InitDataFromJsonString()
    {
        if (ReadValue<FireBase_MetaEvent_20_Value>() is { } value)
            listConfigs = value.piggyConfig ?? [];
    }
}

/// <summary>One level of the piggy bank. The fields are its JSON keys and the save format.</summary>
public class PiggyConfigData
{
    public int level;
    public int diamondLimit;
    public int percentOfDiamondSaved;

    /// <summary>What a full piggy is worth, as a multiple of its price; only shown.</summary>
    public float multiplyValue;
    public string iapPackId = "";
    public int vipPoint;
}
