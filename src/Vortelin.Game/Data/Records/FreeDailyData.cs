namespace Vortelin.Game;

public enum FreeDailyType
{
    None,
    GoldShop,
    DiamondShop,
    LuckyWheel,
    Patrol,
}

/// <summary>The free claims left of one kind, which is given by its name.</summary>
public class RowFreeDailyData
{
    public string type = "";
    public int num;
}

/// <summary>The shops' free claims of the day. Its fields are the save format and the remote value's JSON.</summary>
public class FreeDailyData
{
    public List<RowFreeDailyData>? lists;

    public void InitData()
    {
        lists = [];
        ResetOnNewDay();
    }

    public void ResetOnNewDay()
    {
        if (FirebaseInit.GetJson<FreeDailyData>(RemoteKeys.freeDailyData) is { } allowance)
            lists = allowance.lists;
    }

    public bool IsFreeDaily(FreeDailyType type) => FindRow(type) is { num: > 0 };

    /// <summary>Spends claims of a kind that has any left.</summary>
    public void Minus(FreeDailyType type, int n)
    {
        if (FindRow(type) is { num: > 0 } row)
            row.num -= n;
        ApplicationManager.enableSave = true;
    }

    private RowFreeDailyData? FindRow(FreeDailyType type) => lists?.Find(row => row.type == type.ToString());
}
