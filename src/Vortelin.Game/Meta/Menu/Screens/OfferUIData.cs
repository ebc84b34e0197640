namespace Vortelin.Game;

/// <summary>Opens the special offers.</summary>
public class SpecialOfferUIData : BaseUIData
{
    public List<WSSpecialOfferPack>? specialOffers;
}

/// <summary>Opens a chapter's pack.</summary>
public class ChapterPackPopupUIData : BaseUIData
{
    public int Chapter;
    public Action<int>? OnBuyPackSuccess;
}

/// <summary>Opens the two monthly cards.</summary>
public class GuiMonthlyPackData : BaseUIData
{
    public GuiMonthlyCardData? GuiMonthlyCardData;
    public GuiMonthlyCardData? GuiSuperMonthlyCardData;
    public Action? OnFinish;
}

/// <summary>What the screen shows of one monthly card.</summary>
public sealed record GuiMonthlyCardData(
    string ProductId,
    float OriginalPricePercent,
    int TotalDiamondValue,
    bool IsPaid,
    DateTime ExpiredDate,
    List<GuiMonthlyCardItemData> MonthlyCardItemDatas
);

/// <summary>One benefit of a monthly card.</summary>
public sealed record GuiMonthlyCardItemData(
    string DescKey,
    MonthlyRewardType RewardType,
    WSRewardData RewardData,
    bool IsRare
);

/// <summary>Opens the starter pack.</summary>
public class GuiStarterPackData : BaseUIData
{
    public string ProductId = "";
    public string KeyName = "";
    public float OriginalPricePercent;
    public Sprite? BrivelSprite;

    /// <summary>The player's record of the pictured mount.</summary>
    public MountDetail? Brivel;
    public List<GuiStarterPackItemData> ItemDatas = [];
    public Action? OnPurchaseSuccess;
}

/// <summary>One reward of the starter pack.</summary>
public sealed record GuiStarterPackItemData(Rarity Rarity, WSRewardData RewardData);
