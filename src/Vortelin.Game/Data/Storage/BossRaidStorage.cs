namespace Vortelin.Game;

/// <summary>The boss raid's coins, attempts, shop and leaderboard.</summary>
public sealed partial class BossRaidStorage : BaseUserStorage
{
    private static BossRaidStorage? instance;

    private BossRaidData? data;

    static BossRaidStorage() => GameLoop.ResetOnShutdown(() => instance = null);

    public static BossRaidStorage Instance => instance ??= new();

    /// <summary>The record, loaded on first use.</summary>
    public BossRaidData Data
    {
        get
        {
            Load();
            return data ??= new();
        }
    }

    /// <summary>The record, or null if nothing has needed it yet.</summary>
    public BossRaidData? LoadedData => data;

    public override string FileName => "BossRaidData";

    public override object? SerializedObject => data;

    /// <summary>A copy without the leaderboard's rows and the shop's wares, which the next visit rebuilds.</summary>
    public override object? OptimizedSerializedObject
    {
        get
        {
            var copy = JsonFieldOnlyMapper.ToObject<BossRaidData>(JsonFieldOnlyMapper.ToJson(Data));
            copy.LeaderBoardData.NPCs.Clear();
            copy.LeaderBoardData.Leaderboards.Clear();
            copy.ShopData.KeepOnlyStock();
            return copy;
        }
    }

    /// <summary>Takes up the record as the main save has it, which fits the goods that its coins have bought.</summary>
    public void Adopt(BossRaidData? saved) => data = saved;

    /// <summary>Starts over together with the main save.</summary>
    public static void ResetData() => instance?.ResetToDefaultValue();

    public override void ResetToDefaultValue() => data = new BossRaidData();

    public override void OnLoadDataJson(string json) => data = JsonFieldOnlyMapper.ToObject<BossRaidData>(json);
}
