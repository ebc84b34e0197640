namespace Vortelin.Game;

/// <summary>
/// The player's special offers and the rules that renew them. The fields and their order are the save format.
/// </summary>
public class SpecialOfferPackData
{
    private const int DaysInWeek = 7;

    private static readonly List<string> StarterProducts = Products("loginpack", 3);
    private static readonly List<string> PlayGameProducts = Products("playgameoffer", 5);
    private static readonly List<string> DailyProducts = Products("dailyoffer", 8);
    private static readonly List<string> WeeklyProducts = Products("weeklyoffer", 8);

    /// <summary>At most one offer of each type.</summary>
    public List<WSSpecialOfferPack> specialOffers = [];

    /// <summary>The number of games today that arms the play-game offer.</summary>
    public int gamePlayOfferAppearAt;

    private static SpecialOfferPackInfos Info => GameInformation.instance.specialOfferInfo;
    private static DateTime Today => DateTimeHelper.Instance.GetTimeNow().Date;
    private static DateTime ThisMonday => Constant.GetFirstDayOfWeek(Today);

    /// <summary>Creates, renews and arms the offers; runs at every entry into the menu.</summary>
    public void GenerateSpecialOffer()
    {
        specialOffers ??= [];
        if (Info.GetPack<SpecialOfferStarterPackInfo>() is { } starter)
            UpdateStarterOffer(starter);

        if (Info.GetPack<SpecialOfferPlayGamePackInfo>() is { } playGame)
            UpdatePlayGameOffer(playGame);

        if (Info.GetPack<SpecialOfferDailyPackInfo>() is { } daily && NeedsRenewal(daily, Today))
        {
            var products = GetRandomElement(DailyProducts, daily.numberOfPack);
            Renew(daily, Today, days: 1, FreeItem("freeDailyOffer", Info.dailyFreeItems), products);
        }

        if (Info.GetPack<SpecialOfferWeeklyPackInfo>() is { } weekly && NeedsRenewal(weekly, ThisMonday))
        {
            var products = GetRandomElement(WeeklyProducts, weekly.numberOfPack);
            Renew(weekly, ThisMonday, DaysInWeek, FreeItem("freeWeeklyOffer", Info.weeklyFreeItems), products);
        }
    }

    public void CheckAndFixDateTimeBug()
    {
        foreach (var offer in specialOffers ?? [])
        {
            if (
                offer.type == SpecialOfferPackType.Starter
                && Info.GetPack<SpecialOfferStarterPackInfo>() is { } starter
            )
                offer.expireTime = ClockRepair.AtMostAhead(offer.expireTime, starter.duration);

            var latestStart = offer.type == SpecialOfferPackType.WeeklyOffer ? ThisMonday : Today;
            if (offer.createdDate <= latestStart)
                continue;

            offer.createdDate = latestStart;
            offer.expireTime = offer.type switch
            {
                SpecialOfferPackType.DailyOffer => latestStart.AddDays(1),
                SpecialOfferPackType.WeeklyOffer => latestStart.AddDays(DaysInWeek),
                _ => offer.expireTime,
            };
        }
    }

    /// <summary>So many distinct entries in random order, or all of them when there are fewer.</summary>
    public static List<string> GetRandomElement(List<string> entries, int count) =>
        FBUtils.PickRandom(entries, count).ToList();

    private void UpdateStarterOffer(SpecialOfferStarterPackInfo info)
    {
        var save = DataManager.Instance;
        if (save.loginCount < info.loginCondition)
            return;

        var offer = Find(info.type);
        var isDue = offer == null || offer.countLeft >= 1 && offer.expireTime.Date.AddDays(info.showDelay) <= Today;
        offer ??= Renew(info, Today, days: 0, FreeItem("freeStarterOffer", Info.starterFreeItems), StarterProducts);
        ArmIf(isDue && !save.isPayingUser, offer, info.duration);
    }

    private void UpdatePlayGameOffer(SpecialOfferPlayGamePackInfo info)
    {
        if (Find(info.type) is { } offer && offer.createdDate >= Today)
        {
            var playedEnough = DataManager.Instance.todayGamePlayCount >= gamePlayOfferAppearAt;
            ArmIf(playedEnough && offer.expireTime == offer.createdDate, offer, info.duration);
            return;
        }

        gamePlayOfferAppearAt = Rng.Range(info.minCondition, info.maxCondition + 1);
        var products = GetRandomElement(PlayGameProducts, info.numberOfPack);
        offer = Renew(info, Today, days: 0, FreeItem("freeSpecialOffer", Info.specialFreeItems), products);
        ArmIf(true, offer, info.duration);
    }

    private WSSpecialOfferPack? Find(SpecialOfferPackType type) => specialOffers.Find(offer => offer.type == type);

    private bool NeedsRenewal(SpecialOfferPackInfo info, DateTime periodStart) =>
        Find(info.type) is not { } offer || offer.createdDate < periodStart;

    /// <summary>Replaces the offer of a type by a new one, whose free item, if any, comes first.</summary>
    private WSSpecialOfferPack Renew(
        SpecialOfferPackInfo info,
        DateTime start,
        int days,
        string? freeItem,
        List<string> products
    )
    {
        var offer = new WSSpecialOfferPack
        {
            type = info.type,
            countLeft = info.maxCount,
            maxCount = info.maxCount,
            createdDate = start,
            expireTime = start.AddDays(days),
            packs = products.Prepend(freeItem).OfType<string>().Select(CreateItem).ToList(),
        };
        specialOffers.RemoveAll(old => old.type == info.type);
        specialOffers.Add(offer);
        return offer;
    }

    /// <summary>An offer may pop up only right after it was armed.</summary>
    private static void ArmIf(bool isDue, WSSpecialOfferPack offer, int seconds)
    {
        offer.canPopUp = isDue;
        if (isDue)
            offer.timeLeft = seconds;
    }

    private static WSSpecialOfferPackItem CreateItem(string packageId) =>
        new()
        {
            packageId = packageId,
            rewards = Info.GetItem(packageId)?.rewards.ConvertAll(reward => new WSRewardData(reward)),
        };

    private static string? FreeItem(string remoteSwitch, List<SpecialOfferPackItemInfo> items) =>
        FirebaseInit.GetValueRemoteConfig(remoteSwitch) == "1" && items.Count > 0
            ? FBUtils.PickRandom(items).packageId
            : null;

    private static List<string> Products(string family, int count) =>
        Enumerable.Range(1, count).Select(number => $"com.tallowfern.brivel.{family}{number}").ToList();
}
