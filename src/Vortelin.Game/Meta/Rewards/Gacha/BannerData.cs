namespace Vortelin.Game;

/// <summary>
/// A time-limited pet gacha with the player's pity count. The fields and their order are the save format.
/// </summary>
public class BannerData
{
    public string BannerID = "";
    private DateTime _startTime;
    private int _expiredDays;
    private string _bannerPath = "";
    private int _maxPityPoint;
    private int _price;
    private int _priceX10;
    private float _rateRarity1;
    private float _rateRarity2;
    private float _rateRarity3;
    private float _rateRarity4;
    private float _rateRarity5;
    public List<BannerDroneData> ListDronesBanner = [];
    public List<BannerDroneData> ListDronesBannerWillShow = [];
    public int CurrentPityPoint;
    public int NumberOfTries;
    public List<IPetInfo.PetType> List5StarDroneCollected = [];

    /// <summary>The <see cref="Clock.Uptime"/>, in seconds, at which <see cref="LogInInternetTime"/> was read.</summary>
    public float LogInSecond;
    public DateTime LogInInternetTime;

    public BannerData() { }

    public BannerData(FirebaseBannerValue value)
    {
        BannerID = value.bannerId;
        _startTime = EventTime.Parse(value.timeStart);
        _expiredDays = value.expiredDays;
        _bannerPath = value.bannerPath;
        _maxPityPoint = value.maxPityCount;
        _price = value.price;
        _priceX10 = value.priceX10;
        _rateRarity1 = value.droprate1;
        _rateRarity2 = value.droprate2;
        _rateRarity3 = value.droprate3;
        _rateRarity4 = value.droprate4;
        _rateRarity5 = value.droprate5;
        ListDronesBanner = [.. value.listDrones.Select(ToSavedDrone).OfType<BannerDroneData>()];
        ListDronesBannerWillShow = ListDronesBanner.FindAll(drone => drone.show_on_banner);
    }

    /// <summary>The banner's picture, when it names one.</summary>
    public Sprite? Sprite => string.IsNullOrEmpty(_bannerPath) ? null : Sprite.Find(_bannerPath);

    /// <summary>
    /// The time read at load, run forward, so that changing the device's clock does not move a banner.
    /// </summary>
    public DateTime InternetDateTime => LogInInternetTime.AddSeconds(Clock.Uptime.TotalSeconds - LogInSecond);

    public DateTime ExpiredTime =>
        _startTime.AddDays(Math.Clamp(_expiredDays, 0, (DateTime.MaxValue - _startTime).Days));

    public TimeSpan CountDownTime => TimeUntil(ExpiredTime);

    public bool IsActive => TimeUntil(_startTime) <= TimeSpan.Zero && CountDownTime >= TimeSpan.Zero;

    public GachaControllerV2.TLDBBannerInfo CreateBannerUIInfo() =>
        new()
        {
            droneBoxID = BannerID,
            bannerPity = _maxPityPoint,
            priceBuyOne = _price,
            priceBuyTen = _priceX10,
            timeLeftInSeconds = (float)CountDownTime.TotalSeconds,
            artWork = Sprite,
            groupWeight = GetGroupWeight(),
            poolInfo = ListDronesBanner.ConvertAll(drone => new GachaControllerV2.RateInfo
            {
                petID = drone.PetType,
                levelEvolution = drone.rarity,
                rate = drone.custom_weight,
            }),
            listDroneFeatureDisplay = ListDronesBannerWillShow.ConvertAll(
                drone => new GachaControllerV2.DroneFeatureDisplayInfo
                {
                    petID = drone.PetType,
                    levelEvolution = drone.rarity,
                }
            ),
        };

    /// <summary>The weights of the one- to five-star groups.</summary>
    public float[] GetGroupWeight() => [_rateRarity1, _rateRarity2, _rateRarity3, _rateRarity4, _rateRarity5];

    public GachaControllerV2.PityInfo GetPityPointPlayer() => new() { pityCount = CurrentPityPoint };

    public void ResetPityPointPlayer() => CurrentPityPoint = 0;

    public void ChangePityPointPlayer(int value) => CurrentPityPoint += value;

    /// <summary>The weeks left, from 1 (the last week) to 4 (more than three).</summary>
    public int GetTimeLeftForAnalytic() =>
        CountDownTime.Days switch
        {
            > 21 => 4,
            >= 15 => 3,
            >= 8 => 2,
            _ => 1,
        };

    private TimeSpan TimeUntil(DateTime time) =>
        EventTime.Between(LogInInternetTime, time) - (InternetDateTime - LogInInternetTime);

    /// <summary>Null for a kind of pet that this version doesn't have.</summary>
    private static BannerDroneData? ToSavedDrone(BannerDroneData remote)
    {
        var petType = (IPetInfo.PetType)(remote.drone_id + 1);
        if (GameInformation.instance.GetPetInfo(petType) is not { } kind)
            return null;
        return new BannerDroneData
        {
            drone_id = (int)petType,
            custom_weight = remote.custom_weight,
            rarity = kind.rarityValue,
            show_on_banner = remote.show_on_banner,
        };
    }
}
