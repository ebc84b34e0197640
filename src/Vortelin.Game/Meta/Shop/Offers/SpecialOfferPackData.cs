namespace Vortelin.Game;

/// <summary>
/// The player's special offers and the rules that renew them. The fields and their order are the save format.
/// </summary>
public class SpecialOfferPackData
{
    private static readonly List<string> StarterProducts = Products("loginpack", 3);
    private static readonly List<string> PlayGameProducts = Products("playgameoffer", 5);
    private static readonly List<string> DailyProducts = Products("dailyoffer", 8);
    private static readonly List<string> WeeklyProducts = Products("weeklyoffer", 8);

    /// <summary>At most one offer of each type.</summary>
    public List<WSSpecialOfferPack> specialOffers = [];

    /// <summary>The number of games today that arms the play-game offer.</summary>
    public int gamePlayOfferAppearAt;

    private static SpecialOfferPackInfos Info => GameInformation.instance.specialOfferInfo;
    private static CalendarData Calendar => DataManager.Instance.calendar;
    private static DateTime Tomorrow => DateTimeHelper.Instance.CalculateNextDay();

    /// <summary>Creates, renews and arms the offers; runs at every entry into the menu.</summary>
    public void GenerateSpecialOffer()
    {
        specialOffers ??= [];
        if (Info.GetPack<SpecialOfferStarterPackInfo>() is { } starter)
            UpdateStarterOffer(starter);

        if (Info.GetPack<SpecialOfferPlayGamePackInfo>() is { } playGame)
            UpdatePlayGameOffer(playGame);

        if (Info.GetPack<SpecialOfferDailyPackInfo>() is { } daily && NeedsRenewal(daily, Calendar.Today))
        {
            var products = GetRandomElement(DailyProducts, daily.numberOfPack);
            Renew(daily, Calendar.Today, Tomorrow, FreeItem(RemoteKeys.freeDailyOffer, Info.dailyFreeItems), products);
        }

        if (Info.GetPack<SpecialOfferWeeklyPackInfo>() is { } weekly && NeedsRenewal(weekly, Calendar.ThisWeek))
        {
            var products = GetRandomElement(WeeklyProducts, weekly.numberOfPack);
            var end = DateTimeHelper.GetNextMondayOfWeek();
            Renew(weekly, Calendar.ThisWeek, end, FreeItem(RemoteKeys.freeWeeklyOffer, Info.weeklyFreeItems), products);
        }
    }

    /// <summary>The day's and the week's offers end with them by any clock, also when one that was behind is put right.</summary>
    public void CheckAndFixDateTimeBug()
    {
        foreach (var offer in specialOffers ?? [])
        {
            offer.expireTime = offer.type switch
            {
                SpecialOfferPackType.DailyOffer when offer.createdDate == Calendar.Today => Tomorrow,
                SpecialOfferPackType.WeeklyOffer when offer.createdDate == Calendar.ThisWeek =>
                    DateTimeHelper.GetNextMondayOfWeek(),
                _ => offer.expireTime.AtMostAhead(SecondsOf(offer.type)),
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
        var isDue = offer == null || offer.countLeft >= 1 && offer.expireTime.Date.AddDays(info.showDelay) < Tomorrow;
        offer ??= Renew(info, FreeItem(RemoteKeys.freeStarterOffer, Info.starterFreeItems), StarterProducts);
        ArmIf(isDue && !save.isPayingUser, offer, info.duration);
    }

    private void UpdatePlayGameOffer(SpecialOfferPlayGamePackInfo info)
    {
        if (Find(info.type) is { } offer && offer.createdDate == Calendar.Today)
        {
            var playedEnough = DataManager.Instance.todayGamePlayCount >= gamePlayOfferAppearAt;
            ArmIf(playedEnough && offer.expireTime == offer.createdDate, offer, info.duration);
            return;
        }

        gamePlayOfferAppearAt = Rng.Range(info.minCondition, info.maxCondition + 1);
        var products = GetRandomElement(PlayGameProducts, info.numberOfPack);
        offer = Renew(info, FreeItem(RemoteKeys.freeSpecialOffer, Info.specialFreeItems), products);
        ArmIf(true, offer, info.duration);
    }

    private static int SecondsOf(SpecialOfferPackType type) =>
        type == SpecialOfferPackType.Starter
            ? Info.GetPack<SpecialOfferStarterPackInfo>()?.duration ?? 0
            : Info.GetPack<SpecialOfferPlayGamePackInfo>()?.duration ?? 0;

    private WSSpecialOfferPack? Find(SpecialOfferPackType type) => specialOffers.Find(offer => offer.type == type);

    private bool NeedsRenewal(SpecialOfferPackInfo info, DateTime periodStart) =>
        Find(info.type) is not { } offer || offer.createdDate != periodStart;

    /// <summary>Makes an offer that runs from when it is armed.</summary>
    private WSSpecialOfferPack Renew(SpecialOfferPackInfo info, string? freeItem, List<string> products) =>
        Renew(info, Calendar.Today, Calendar.Today, freeItem, products);

    /// <summary>Replaces the offer of a type by a new one, whose free item, if any, comes first.</summary>
    private WSSpecialOfferPack Renew(
        SpecialOfferPackInfo info,
        DateTime start,
        DateTime end,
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
            expireTime = end,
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

    private static string? FreeItem(RemoteKey remoteSwitch, List<SpecialOfferPackItemInfo> items) =>
        FirebaseInit.GetValueRemoteConfig(remoteSwitch) == "1" && items.Count > 0
            ? FBUtils.PickRandom(items).packageId
            : null;

    private static List<string> Products(string family, int count) =>
        Enumerable.Range(1, count).Select(number => $"com.tallowfern.brivel.{family}{number}").ToList();
}
