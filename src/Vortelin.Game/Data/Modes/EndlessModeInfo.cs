namespace Vortelin.Game;

/// <summary>The tuning of endless battles.</summary>
public sealed class EndlessModeInfo
{
    /// <summary>Stamina per battle.</summary>
    public int energyCost;
    public int limitTimeUseDiamondRevive;
    public int limitNumberOfFreeRevive;

    // While a weekly mission asks for this monster's bombs, one of the first stages favours it.
    public int monster21OverrideWeightForMission;
    public int monster21OverrideStageIndexLimit;

    /// <summary>The price of the first revive, the second and so on.</summary>
    public List<int> diamondNeedToRevive = [];
    public List<EggDropInfo> eggDropInfos = [];
    public DailyBattleGiftBoxInfo dailyBattleGiftBoxInfo = new();
}

/// <summary>An egg in a weighted draw.</summary>
public sealed class EggDropInfo : Weightable
{
    public ItemInfo.ItemID eggId;

    public EggDropInfo(ItemInfo.ItemID eggId, float weight)
    {
        this.eggId = eggId;
        this.weight = weight;
    }
}
