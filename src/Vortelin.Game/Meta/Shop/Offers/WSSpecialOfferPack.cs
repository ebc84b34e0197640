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

    public bool IsRunning => expireTime > DateTimeHelper.Instance.GetTimeNow();

    /// <summary>Whether an item is still to be had for a video.</summary>
    public bool HasFreeItem => ItemInfos().Exists(item => item.isAds && !HasBought(item.packageId));

    public SpecialOfferPackInfo? Info =>
        GameInformation.instance.specialOfferInfo.specialOfferPacks.Find(info => info.type == type);

    public SpecialOfferBorderData? Border =>
        GameInformation.instance.commonSprites.specialOfferBorder.GetValueOrDefault(type);

    /// <summary>The records of its items, leaving out those that no table describes.</summary>
    public List<SpecialOfferPackItemInfo> ItemInfos() =>
        [
            .. packs
                .Select(item => GameInformation.instance.specialOfferInfo.GetItem(item.packageId))
                .OfType<SpecialOfferPackItemInfo>(),
        ];

    /// <summary>Puts the free item first and the others in the order of their ids.</summary>
    public void SortItems() =>
        packs = [
            .. packs
                .OrderByDescending(item => item.packageId.Contains("free"))
                .ThenBy(item => item.packageId, StringComparer.Ordinal),
        ];

    public bool HasBought(string packageId) => boughtPacksId?.Contains(packageId) == true;

    public void MarkBought(string packageId)
    {
        countLeft--;
        (boughtPacksId ??= []).Add(packageId);
    }

    public bool IsBoughAll() =>
        boughtPacksId != null && packs.Count > 0 && packs.TrueForAll(item => boughtPacksId.Contains(item.packageId));

    /// <summary>Tells the attribution service that an offer was put before the player.</summary>
    public static void CountPresentation()
    {
        Services.Attribution.TrackEvent("present_offer");
        if (++CountAdjustStorage.Data.countPresentOffer is (5 or 10) and var count)
            Services.Attribution.TrackEvent($"present_offer_{count}");
    }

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
