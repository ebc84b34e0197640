/*
 * Gives access to the records of the save through properties over private nullable fields, so
 * reading a property can itself change the object that is later written. Some properties go
 * through Ensure, which creates a record and runs its fill step once; others only construct it; a
 * few getters also complete the record on every read. The methods at the end keep the shop item
 * trackers and a short memory of store transactions. All of this changes memory only, and lasts
 * once the caller has called Save.
 */
namespace Vortelin.Game;

// Records are made on first use, so that a save from before a feature existed still loads.
public partial class DataManager
{
    public PlayerData playerData => Ensure(ref _playerData, static data => data.InitData());

    public InventoryData inventoryData => Ensure(ref _inventoryData, static data => data.InitData());

    public MountData mountData => Ensure(ref _mountData, static data => data.InitData());

    public PetData petData => Ensure(ref _petData, static data => data.InitData());

    public VudidoduData vudidoduData => Ensure(ref _vudidoduData, static data => data.InitData());

    public StoryModeData storyModeData => Ensure(ref _storyModeData, static data => data.InitData());

    public LuckyWheelData luckyWheelData => Ensure(ref _luckyWheelData, static data => data.InitData());

    public VideoAdData videoAdData => Ensure(ref _videoAdData, static data => data.InitData());

    public MinigameRescueData minigameRescueData => Ensure(ref _minigameRescueData, static data => data.InitData());

    public FreeDailyData FreeDailyData => Ensure(ref _freeDailyData, static data => data.InitData());

    public RandomProvider randomProvider => Ensure(ref _randomProvider, static provider => provider.Init());

    public DailyLoginRewardData dailyLoginRewardData => Ensure(ref _dailyLoginRewardData, static data => data.Init());

    public DungeonEvent_04_Data dungeonTowerOfTrialsData =>
        Ensure(ref _dungeonTowerOfTrialsData, static data => data.InitOfflineData());

    /// <summary>The player's day, week and month, up to date with the clock.</summary>
    public CalendarData calendar => (_calendar ??= new()).At(DateTimeHelper.Instance.GetTimeNow());

    /// <summary>
    /// This record and the ones below it that use a bare new() have no fill step, so a new one
    /// starts with just what its constructor gives.
    /// </summary>
    public MissionData missionData => _missionData ??= new();

    public AchievementData achievementData => _achievementData ??= new();

    public SpecialOfferPackData specialOfferPackData => _specialOfferPackData ??= new();

    public RemindRatingData remindRatingData => _remindRatingData ??= new();

    public FrameData frameData => _frameData ??= new();

    public GamePlayAdditionalRewardData gamePlayAdditionalRewardData => _gamePlayAdditionalRewardData ??= new();

    public EndlessModeRewardData endlessModeRewardData => _endlessModeRewardData ??= new();

    public GachaData GachaData => _gachaData ??= new();

    /// <summary>The keys of the features whose unlocking has been presented.</summary>
    public List<string> FeatureUnlock => featureUnlocks ??= [];

    /// <summary>The keys of the finished tutorial steps.</summary>
    public List<string> TutorialComplete => tutorialComplete ??= [];

    /// <summary>
    /// The save's key is the name of the backing field, so this property can be renamed freely,
    /// while renaming _listDropTokenTracker would leave the stored list unread.
    /// </summary>
    public List<DropTokenTracker> ListDropTokenDailyTracker => _listDropTokenTracker ??= [];

    public MailBoxData mailBoxData
    {
        get => _mailBoxDataData ??= new();
        set => _mailBoxDataData = value;
    }

    public TreasureHuntData treasureHuntData
    {
        get => Ensure(ref _treasureHuntData, static data => data.InitData());
        set => _treasureHuntData = value;
    }

    public ShopData shopData
    {
        get => Ensure(ref _shopData, static data => data.InitData());
        set => _shopData = value;
    }

    public LeaderboardDataV2 leaderboardDataV2
    {
        get
        {
            _leaderboardDataV2 ??= new();
            // A record that was loaded or set from outside can exist without its list, so this is
            // checked on each read and not only on creation.
            _leaderboardDataV2.leaderboards ??= [];
            return _leaderboardDataV2;
        }
        set => _leaderboardDataV2 = value;
    }

    public WSGetCashShopDataResponse cashShopData
    {
        get
        {
            _cashShopData ??= new();
            // Runs on every read, for a loaded record as well as a new one, unlike the fill step
            // given to Ensure.
            _cashShopData.InitSpecialPackIfNeeded();
            return _cashShopData;
        }
    }

    /// <summary>Replaces the tracker of the same shop item, or adds one.</summary>
    public void AddShopItemTracker(ShopItemTracker item)
    {
        ShopItemTrackers ??= [];
        var index = ShopItemTrackers.FindIndex(tracker => tracker.UID == item.UID);
        // FindIndex gives -1 when no tracker has this UID, and 0 is a valid hit. A replacement
        // keeps its place in the list.
        if (index >= 0)
            ShopItemTrackers[index] = item;
        else
            ShopItemTrackers.Add(item);
    }

    /// <summary>
    /// Null means either that no list exists yet or that no tracker matches. Asking does not create
    /// the list.
    /// </summary>
    public ShopItemTracker? GetShopItemTracker(string uid) => ShopItemTrackers?.Find(tracker => tracker.UID == uid);

    /// <summary>A new record is stored before it is filled, since filling it may come back through its property.</summary>
    private static T Ensure<T>(ref T? record, Action<T> fill)
        where T : class, new()
    {
        // A loaded record leaves here unfilled. A field added to its class later therefore holds
        // the constructor's value in older saves, not the one that the fill step sets.
        if (record != null)
            return record;
        record = new T();
        fill(record);
        return record;
    }

    /// <summary>
    /// A missing list counts as not granted, and so does a transaction that has dropped out of the
    /// remembered ones.
    /// </summary>
    public bool HasGranted(string transactionId) => _purchasedTransactionIds?.Contains(transactionId) == true;

    public void MarkGranted(string transactionId)
    {
        const int MostRemembered = 16;
        // The newest stands last, so a 17th id pushes out the first. Duplicates are not looked
        // for: marking one id twice uses two of the 16 places.
        _purchasedTransactionIds = [.. (_purchasedTransactionIds ?? []).Append(transactionId).TakeLast(MostRemembered)];
    }
}
