namespace Vortelin.Game;

/// <summary>A gacha banner as remote configuration describes it; the field names are its JSON keys.</summary>
public class FirebaseBannerValue
{
    public string bannerId = "";
    public string timeStart = "";
    public int expiredDays;
    public string bannerPath = "";
    public int maxPityCount;
    public int price;
    public int priceX10;
    public float droprate1;
    public float droprate2;
    public float droprate3;
    public float droprate4;
    public float droprate5;
    public BannerDroneData[] listDrones = [];
}

/// <summary>One pet of a banner. The fields and their order are the save format.</summary>
public class BannerDroneData
{
    /// <summary>In remote configuration the pet's number counted from 0; in a saved banner its pet type.</summary>
    public int drone_id;
    public float custom_weight;
    public int rarity;
    public bool show_on_banner;

    /// <summary>The pet of a saved banner's entry.</summary>
    public IPetInfo.PetType PetType => (IPetInfo.PetType)drone_id;
}
