namespace Vortelin.Game;

/// <summary>The VIP levels, from level 0. The searches answer -1 when no level fits.</summary>
public class VipInfo
{
    public List<VipLevelInfo> levels = [];

    public VipLevelInfo? GetVipInfoForLevel(int level) => levels.ElementAtOrDefault(level);

    public bool isVipLevelMaxed(int level) => level >= levels.Count - 1;

    public int FindFirstVipLevelWithFreeVideoRewardBox() => levels.FindIndex(level => level.isAutoOpenVideoReward);

    public int FindFirstVipLevelWithHatchEggBonus() => levels.FindIndex(level => level.hatchEggSlotBonus > 0);

    public int FindNextVipLevelInfoWithFreeReviveBonus(int current) =>
        FindNextWithMore(current, level => level.freeReviveBonus);

    public int FindNextVipLevelInfoWithHatchEggBonus(int current) =>
        FindNextWithMore(current, level => level.hatchEggSlotBonus);

    private int FindNextWithMore(int current, Func<VipLevelInfo, int> bonus) =>
        GetVipInfoForLevel(current) is { } held ? levels.FindIndex(current, level => bonus(level) > bonus(held)) : -1;
}

/// <summary>What one VIP level needs and gives.</summary>
public class VipLevelInfo
{
    /// <summary>Points needed in all.</summary>
    public int vipPoint;
    public int staminaLimitBonus;
    public int hatchEggSlotBonus;
    public int freeReviveBonus;
    public int inventoryLimitBonus;

    /// <summary>Video reward boxes open without a video.</summary>
    public bool isAutoOpenVideoReward;

    /// <summary>Mailed on reaching the level.</summary>
    public List<StackableItemData> gift = [];
}
