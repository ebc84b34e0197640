namespace Vortelin.Game;

/// <summary>One special offer made for the player. The fields and their order are the save format.</summary>
public class WSSpecialOfferPack
{
    public SpecialOfferPackType type;

    /// <summary>Purchases left.</summary>
    public int countLeft;
    public int maxCount;

    /// <summary>The offer may open by itself at the next entry into the menu.</summary>
    public bool canPopUp;
    public List<string>? boughtPacksId;
    public List<WSSpecialOfferPackItem> packs = [];

    /// <summary>The day that the offer belongs to.</summary>
    public DateTime createdDate;

    /// <summary>Equal to <see cref="createdDate"/> until a timed offer is armed.</summary>
    public DateTime expireTime;

    /// <summary>Arms the offer for so many seconds from now.</summary>
    public int timeLeft
    {
        set => expireTime = DateTimeHelper.Instance.GetTimeNow().AddSeconds(value);
    }

    public bool CanPopup => canPopUp && !IsBoughAll();

    public bool IsBoughAll() =>
        boughtPacksId != null && packs.Count > 0 && packs.TrueForAll(item => boughtPacksId.Contains(item.packageId));

    /// <summary>The offer's name in analytics.</summary>
    public string GetSpecialOfferName() =>
        type switch
        {
            SpecialOfferPackType.Starter => "Starter Pack",
            SpecialOfferPackType.PlayGameOffer => "Playgame Offer",
            SpecialOfferPackType.WeeklyOffer => "Weekly Offer",
            SpecialOfferPackType.DailyOffer => "Daily Offer",
            _ => "",
        };
}

/// <summary>One item of an offer. The fields and their order are the save format.</summary>
public class WSSpecialOfferPackItem
{
    public string packageId = "";

    /// <summary>Missing when no table describes the product.</summary>
    public List<WSRewardData>? rewards;
}
