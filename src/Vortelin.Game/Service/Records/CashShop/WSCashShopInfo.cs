namespace Vortelin.Game;

/// <summary>What the cash shop sells.</summary>
public class WSCashShopInfo
{
    public List<WSDiamondPack> diamondPacks = [];
    public List<WSWingPack> wingPacks = [];
    public List<WSGoldPack> goldPacks = [];
    public List<WeeklyPackInfo> weeklyPacks = [];
    public List<WSDiamondPack> EventGiftedRoadTokenPacks = [];
}

/// <summary>A product of the store and what it grants.</summary>
public class WSDiamondPack
{
    public string packageId = "";
    public List<WSRewardData> rewards = [];
}

/// <summary>A product that pays out every day for a while.</summary>
public class WeeklyPackInfo : WSDiamondPack
{
    /// <summary>In seconds.</summary>
    public int duration;

    public int durationInDay => duration / (int)TimeSpan.SecondsPerDay;
}

/// <summary>Stamina sold for diamonds.</summary>
public class WSWingPack
{
    public int packageId;
    public int diamondObscured;
    public int wingObscured;

    public int diamond => diamondObscured;
    public int wing => wingObscured;

    /// <summary>The price in diamonds, less the discount of a running event.</summary>
    public int CurrentPrice =>
        DataManager.Instance.GetAvailableMetaEventWithType(IEventData.Type.MetaEvent_03)
            is { IsInForce: true, eventDetail: WSEventMeta_03_Data sale }
            ? Maths.CeilToInt((100 - sale.percentDiamondDecrease) * diamond / 100)
            : diamond;
}

/// <summary>Gold sold for diamonds.</summary>
public class WSGoldPack
{
    public int packageId;
    public int diamondObscured;
    public int goldObscured;

    public int diamond => diamondObscured;
    public int gold => goldObscured;

    /// <summary>The gold with the bonus of a running event.</summary>
    public int CurrentGold =>
        DataManager.Instance.metaEvent_19_Data is { IsInForce: true } bonus ? bonus.WithBonus(gold) : gold;
}
