namespace Vortelin.Game;

/// <summary>
/// The gifted road (or fortune tree): a road of reward nodes bought with tokens, an exchange shop and a ladder of
/// packs. An operating season is one run of the event; a road season is one road walked within it. The fields
/// are the save format, and a few serve nothing else.
/// </summary>
public partial class MetaEvent_RoadGiftData : IEventData
{
    public enum STATUS
    {
        NONE = 0,
        LOCKED = 1,
        AVAILABLE = 2,
        PURCHASED = 3,
    }

    private const string FeatureKey = "FortuneTree";

    private int operatingSeason;
    public bool FirstDailyOpenEvent;

    /// <summary>The event's introduction has been shown.</summary>
    public bool givedFirstReward;
    public EventSubmarineVolcanoPackData PackData = new();
    public DailyShopData? featuredExchangeData;

    /// <summary>New roads per day that are free.</summary>
    public int freeRefreshDaily;

    /// <summary>New roads per day in all.</summary>
    public int maxRefreshDaily;
    public int PathVersion;
    public int countFreeRefreshDaily;
    public int countMaxRefreshDaily;

    /// <summary>One layout per road season; the last one repeats.</summary>
    public List<List<EventRoadGiftPathItem>> PathConfig = [];
    public EventSubmarineVolcanoPackInfo? PackInfo;
    public int MaxAdsEarnEventPackPerDay;
    public bool playedTutorialEvent;

    /// <summary>The nodes of the current road, in the order of its layout.</summary>
    public List<EventRoadGiftTracker> Data = [];

    /// <summary>When above 0, the last road season.</summary>
    public int SeasonLoop;

    /// <summary>The current road season, from 0.</summary>
    public int SeasonNum;
    public DateTime LastResetDate;
    public List<EventItemDropConfig> EventDropConfig = [];
    public DailyShopInfo? exchangeShop;
    public bool isLocked = true;

    /// <summary>The node whose price the store has been asked for. Several nodes can share a product.</summary>
    [NonSerialized]
    public int nodeAtTheStore = -1;

    public MetaEvent_RoadGiftData() { }

    /// <summary>Starts a new operating season: the player's tokens are gone and the event is announced again.</summary>
    public MetaEvent_RoadGiftData(WSEventData description)
    {
        InitData(description);
        operatingSeason = PoolText.Number(description.eventId);
        ResetOnNewDay();
        DataManager.Instance.RemoveFeatureUnlock(FeatureKey);
        DataManager.Instance.playerData.SetStackableItemNum(ItemInfo.ItemID.FortuneToken, 0);
    }

    public int OperatingSeason => Math.Max(1, operatingSeason);

    /// <summary>Unlike other events, the road ends by the game clock.</summary>
    public override bool isStillActive =>
        timeToActive <= DateTimeHelper.Instance.GetTimeNow() && DateTimeHelper.Instance.GetTimeNow() < timeToInActive;

    /// <summary>The story map from which the event is open.</summary>
    public int stageUnlock => FirebaseInit.GetInt(RemoteKeys.stage_unlock_fortune_tree);

    /// <summary>Whether the player can take part now; asking also updates <see cref="isLocked"/>.</summary>
    public bool IsEventActive
    {
        get
        {
            isLocked = DataManager.Instance.storyModeData.currentMap < stageUnlock;
            return !isLocked && isStillActive;
        }
    }

    /// <summary>Nothing in the game uses it at present.</summary>
    public void SetOperatingSeason(int season) => operatingSeason = season;

    public override void InitDataFromJsonString()
    {
        if (ReadValue<FireBase_MetaEvent_RoadGift_Value>() is not { } value)
            return;

        PathConfig = value.PathConfig;
        PathVersion = value.PathVersion;
        MaxAdsEarnEventPackPerDay = value.maxAdsEarnEventPackPerDay;
        freeRefreshDaily = value.freeRefreshDaily;
        maxRefreshDaily = value.maxRefreshDaily;
        exchangeShop = value.exchangeShop;
        EventDropConfig = value.DropConfig;
        SeasonLoop = value.SeasonLoop;
        if (value.eventPackInfo is { levels: not null } pack)
            TakeEventPack(pack);

        try
        {
            MatchRoadToLayout();
        }
        catch (ArgumentException error)
        {
            Log.Error($"The gifted road can't be laid out: {error.Message}");
        }
    }

    public void ValidateData() => CheckAndResetNewDay();

    /// <summary>The node that a store product pays for: the one asked for, or else one that is open.</summary>
    public EventRoadGiftTracker? NodeSoldAs(string productId) =>
        Data.Where(node => IsSoldAs(productId, node.Price))
            .OrderByDescending(node => node.Node == nodeAtTheStore)
            .ThenByDescending(node => node.Status == STATUS.AVAILABLE)
            .FirstOrDefault();

    /// <summary>Marks a node as bought, and opens those after it.</summary>
    public void MarkBought(EventRoadGiftTracker node)
    {
        node.Status = STATUS.PURCHASED;
        foreach (var next in Data.Where(next => node.NextNode.Contains(next.Node) && next.Status != STATUS.PURCHASED))
            next.Status = STATUS.AVAILABLE;
    }

    /// <summary>Refills the day's new roads; false when that has been done today.</summary>
    public bool CheckAndResetNewDay()
    {
        var today = DataManager.Instance.calendar.Today;
        if (LastResetDate.Date == today)
            return false;

        countFreeRefreshDaily = freeRefreshDaily;
        countMaxRefreshDaily = maxRefreshDaily;
        LastResetDate = today;
        return true;
    }

    public void ResetOnNewDay()
    {
        FirstDailyOpenEvent = true;
        PackData.currentAdsWatchedToday = 0;
        CheckAndResetNewDay();
    }

    /// <summary>Stocks the exchange when it is new or damaged, or its configuration has another version.</summary>
    public void ValidateShop()
    {
        var isDamaged = featuredExchangeData?.items.Exists(slot => !slot.IsWhole) == true;
        if (exchangeShop != null && (isDamaged || featuredExchangeData?.versionCode != exchangeShop.Version))
        {
            featuredExchangeData = new DailyShopData
            {
                refreshTime = timeToInActive,
                items = exchangeShop.GenerateListFeaturedItemData() ?? [],
                versionCode = exchangeShop.Version,
            };
        }
        featuredExchangeData?.CheckAndFixDateTimeBug();
    }

    /// <summary>Notes in the player's profile how many tokens this run left over.</summary>
    public void SaveBeforeReset()
    {
        var player = DataManager.Instance.playerData;
        var tokens = player.GetStackableItemNum(ItemInfo.ItemID.FortuneToken);
        var left = new StackableItemNum { itemId = ItemInfo.ItemID.FortuneToken, quantity = tokens };
        var now = DateTimeHelper.Instance.GetTimeNow();
        player.AddTokenRemainData(
            Type.EventInGame_GiftRoad,
            eventId,
            eventHash: "",
            [left],
            timeToInActive,
            now,
            extentData: ""
        );
    }

    private static bool IsSoldAs(string productId, PriceInfo? price) =>
        price is { currency: PriceInfo.Currency.iap } && price.FormattedPackId == productId;

    /// <summary>A pack with another id starts the ladder over.</summary>
    private void TakeEventPack(EventSubmarineVolcanoPackInfo pack)
    {
        if (pack.eventDungeonPackEventId != PackData.eventDungeonPackEventId)
            PackData = new EventSubmarineVolcanoPackData { eventDungeonPackEventId = pack.eventDungeonPackEventId };
        PackInfo = pack;
    }
}
