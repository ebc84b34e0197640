namespace Vortelin.Game;

/// <summary>The saved shop itself.</summary>
public class WSGetShopDataResponse : WSBaseDataResponse
{
    public required ShopData shopData;
}

/// <summary>The goods of a purchase; the caller takes the price and credits them.</summary>
public class WSBuyDailyShopResponse : WSBaseDataResponse
{
    public required WSRewardData item;
}

/// <summary>The restocked daily shop and the diamonds left after paying for it.</summary>
public class WSRefreshDailyShopResponse : WSBaseDataResponse
{
    public int diamond;
    public required DailyShopData dailyShop;
}

/// <summary>Both balances after an operation.</summary>
public class WSGeneralCashResponse : WSBaseDataResponse
{
    public int gold;
    public int diamond;
}

/// <summary>Stamina and diamonds after buying stamina.</summary>
public class WSExchangeDiamondToWingResponse : WSBaseDataResponse
{
    public required WSStaminaInfo staminaInfo;
    public int diamond;
}

/// <summary>The gold after an operation.</summary>
public class WSGoldResponse : WSBaseDataResponse
{
    public int gold;
}

/// <summary>Both balances after hiring or buying a frame, from a service that keeps them.</summary>
public class WSBuyFrameResponse : WSBaseDataResponse
{
    public int? gold;
    public int? diamond;
}
