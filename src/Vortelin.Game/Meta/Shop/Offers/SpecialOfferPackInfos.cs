namespace Vortelin.Game;

/// <summary>The kinds of special offer and every item that they can hold.</summary>
public class SpecialOfferPackInfos
{
    public List<SpecialOfferPackInfo> specialOfferPacks = [];

    /// <summary>Every item, paid or free.</summary>
    public List<SpecialOfferPackItemInfo> specialOfferItems = [];

    public List<SpecialOfferPackItemInfo> starterFreeItems => FreeItems("starterfreeoffer");
    public List<SpecialOfferPackItemInfo> dailyFreeItems => FreeItems("dailyfreeoffer");
    public List<SpecialOfferPackItemInfo> weeklyFreeItems => FreeItems("weeklyfreeoffer");
    public List<SpecialOfferPackItemInfo> specialFreeItems => FreeItems("playgamefreeoffer");

    public SpecialOfferPackItemInfo? GetItem(string? packageId) =>
        specialOfferItems.Find(item => item.packageId == packageId);

    /// <summary>The record of one kind of offer.</summary>
    public T? GetPack<T>()
        where T : SpecialOfferPackInfo => specialOfferPacks.OfType<T>().FirstOrDefault();

    /// <summary>A free item's id says which offer it may join.</summary>
    private List<SpecialOfferPackItemInfo> FreeItems(string family) =>
        specialOfferItems.FindAll(item => item.isAds && item.packageId.Contains(family));
}

/// <summary>One item of a special offer.</summary>
public class SpecialOfferPackItemInfo : ITableRecord
{
    /// <summary>Claimed by watching a video instead of bought.</summary>
    public bool isAds;
    public string packageId = "";
    public string nameTerm = "";
    public string desciptionTerm = "";
    public List<WSRewardData> rewards = [];
    public string backgroundPath = "";

    /// <summary>Nothing in the game uses it at present.</summary>
    public string PackageIdFull => packageId;
    public string myName => Loc.Get(nameTerm);
    public string description => Loc.Get(desciptionTerm);
    public Sprite? background => Sprite.Load(backgroundPath);

    /// <summary>An item is pictured by its first reward.</summary>
    public Sprite? icon => rewards.FirstOrDefault()?.item?.myInfo.icon;

    public static bool IsPremiumReward(WSRewardData reward) =>
        reward.AsItem?.infoId
            is ItemInfo.ItemID.petEgg2
                or ItemInfo.ItemID.equipmentEgg2
                or (>= ItemInfo.ItemID.petLegendaryEgg and <= ItemInfo.ItemID.petEggWater);

    /// <summary>The eggs and chests that count for the missions about the shop.</summary>
    public int GetPremiumItemCount() => rewards.Where(IsPremiumReward).Sum(reward => reward.AsItem?.quantity ?? 0);

    /// <summary>The texts are keyed by the last word of the product id.</summary>
    public void OnLoaded()
    {
        var product = packageId.Split('.')[^1];
        nameTerm = $"Offers/{product}_Name";
        desciptionTerm = $"Offers/{product}_Description";
    }
}
