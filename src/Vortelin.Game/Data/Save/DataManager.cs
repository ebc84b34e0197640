namespace Vortelin.Game;

/// <summary>
/// The root of the player's saved state. Screens and battles change its records in place and then call
/// <see cref="Save"/>. The names and order of the fields in this file are the save format.
/// </summary>
public partial class DataManager
{
    public enum PositionOfButtonSkillInGame
    {
        BottomLeft = 0,
        MiddleLeft = 1,
        BottomRight = 2,
        MiddleRight = 3,
    }

    /// <summary>The screen that the menu opens on coming back from a battle.</summary>
    [NonSerialized]
    public MainMenuDefaultScene mainMenuDefaultScreen;

    /// <summary>The menu's start-up flow has run since the last login.</summary>
    public bool IsFirstInit;

    /// <summary>Level-up rewards of an earlier version that wait to be shown.</summary>
    public List<StackableItemData>? tmpLevelUpRewards;

    [NonSerialized]
    public bool hasNewVersion;

    [NonSerialized]
    public bool hasForceUpdate;

    // The last battle's result, until the menu has shown it.
    [NonSerialized]
    public DataSubmitScoreEndlessMode? dataSubmitScoreEndlessMode;

    [NonSerialized]
    public DataSubmitScoreStoryMode? dataSubmitScoreStoryMode;

    [NonSerialized]
    public DataSubmitScoreTowerOfTrials? dataSubmitScoreTowerOfTrials;

    [NonSerialized]
    public DataSubmitScoreDungeonEvent? dataSubmitScoreDungeonEvent;

    [NonSerialized]
    public DataSubmitScoreStoryMode? dataSubmitScoreBossRaid;

    [NonSerialized]
    public bool didShowReviveVideoAd;

    /// <summary>An endless-mode ticket has been received in this run.</summary>
    [NonSerialized]
    public bool isEndlessModeUnlocked;

    [NonSerialized]
    public int countSessionOnPerDay;

    [NonSerialized]
    public bool isShowedPackOnSessionPerDay;

    public float musicVolume = 1;
    public float soundVolume = 1;
    public PositionOfButtonSkillInGame positionOfButtonSkillInGame;
    public float sensitivity;
    public bool canUseForceTouchForIOS;
    public bool canUseDoubleFinger;
    public bool isHighFPS = true;
    public bool isMusicOff;
    public bool isSoundOff;

    /// <summary>The story map, counted from 1, whose opening dialogue was shown last.</summary>
    public int currentDialogStoryMode;

    /// <summary>The best endless score of the week.</summary>
    public int bestScoreInWeek2;
    public WSLeaderBoardItem? cachedBestTeam;
    private LeaderboardDataV2? _leaderboardDataV2;
    public List<int>? _androidLocalNotificationIds;

    public bool didShowTreasureHuntTutorial;
    public bool didShowDialogueFirstTimeFailedInStoryMode;
    public bool didShowDialogueIntroduceStarterMission;
    public bool didShowPermissionIOSTut;
    public bool didRefuseToReceiveNotification;
    public bool needShowEndlessModeTutorial;
    public bool didOpenDungeon;
    public bool didShowLeagueModeTutorialThroughStarter;
    private RemindRatingData? _remindRatingData;
    public BattleDefaultTab battleDefaultTab;

    public List<string>? SpecialOffer_KeyBoughtDaily;
    public List<string>? SpecialOffer_KeyBoughtWeekly;
    public List<string>? SpecialOffer_KeyBoughtPlaygame;
    public List<string>? SpecialOffer_KeyBoughtStarted;
    public int loginCount;
    public int todayGamePlayCount;
    public int finishedDailyMissionCount;
    private List<string>? featureUnlocks;
    private List<string>? tutorialComplete;
    public int TimePlayBattleInDay;

    public DateTime lastLogedInDateByServerTime;
    public DateTime lastLogedInDate;

    /// <summary>When the save was last copied to the cloud.</summary>
    public DateTime lastSaveTime;
    public DateTime lastRefuseSavePopup;
    public DateTime lastDateOnline;
    public DateTime lastTimeOnline;
    public int countSession;

    /// <summary>The service's time zone, in hours from UTC.</summary>
    public float timezoneOffset;
    public List<int>? featuredMonsters;
    public int rewardVersion;

    /// <summary>The trophy league's replies whose results are still to be shown and paid, as JSON.</summary>
    public string unseenLeagueRewards = "[]";
    public DateTime lastReceiveEndSeasonReward;
    public int countGamePlayToShowVideoAds;
    public DateTime currentLeagueDate;
    public DateTime nextSeasonPassDate;
    public bool needTrackLifeTimeSpent = true;
    public int timeSpentInSecond;

    private FreeDailyData? _freeDailyData;
    public List<ShopItemTracker>? ShopItemTrackers;
    private StoryModeData? _storyModeData;
    private MissionData? _missionData;
    private AchievementData? _achievementData;
    private MinigameRescueData? _minigameRescueData;
    private PlayerData? _playerData;
    private InventoryData? _inventoryData;
    private FrameData? _frameData;
    private MountData? _mountData;
    private PetData? _petData;
    private VudidoduData? _vudidoduData;

    public EventInGame_04_Data? eventInGame_04_Data;
    public MetaEvent_04_Data? metaEvent_04_Data;
    public MetaEvent_05_Data? metaEvent_05_Data;
    public MetaEvent_06_Data? metaEvent_06_Data;
    public MetaEvent_18_Data? metaEvent_18_Data;
    public MetaEvent_19_Data? metaEvent_19_Data;
    public MetaEvent_20_Data? metaEvent_20_Data;
    public MetaEvent_21_Data? metaEvent_21_Data;
    public MetaEvent_22_Data? metaEvent_22_Data;
    public MetaEvent_DoubleFirstBuyDiamond? metaEvent_DoubleFirstBuyDiamond;
    public MetaEvent_ShipShardChest? metaEvent_ShipShardChest;
    public MetaEvent_RoadGiftData? metaEvent_RoadGift;

    // These six are saved too, under their backing fields' names. InitEventData rebuilds them.
    public List<IEventData>? listGlobalEventData { get; set; }
    public List<IEventData>? listMetaEventData { get; set; }
    public List<IEventData>? listEventInGameData { get; set; }
    public EventInGameData? eventInGameData { get; set; }
    public List<DungeonEventData>? listDungeonEventData { get; set; }
    public DungeonEventData? currentDungeonEventData { get; set; }

    private DungeonEvent_04_Data? _dungeonTowerOfTrialsData;
    public bool isPayingUser;
    private RandomProvider? _randomProvider;
    private GamePlayAdditionalRewardData? _gamePlayAdditionalRewardData;
    private MailBoxData? _mailBoxDataData;
    private ShopData? _shopData;
    private VideoAdData? _videoAdData;
    private TreasureHuntData? _treasureHuntData;
    private LuckyWheelData? _luckyWheelData;
    private WSGetCashShopDataResponse? _cashShopData;
    private SpecialOfferPackData? _specialOfferPackData;

    /// <summary>The store's last few transactions whose packs this save holds.</summary>
    private List<string>? _purchasedTransactionIds;
    private EndlessModeRewardData? _endlessModeRewardData;
    private DailyLoginRewardData? _dailyLoginRewardData;
    private GachaData? _gachaData;
    private List<DropTokenTracker>? _listDropTokenTracker;

    /// <summary>The raid storage's record as of this save. Its own file is written at another moment.</summary>
    internal BossRaidStorage.BossRaidData? bossRaid;

    /// <summary>The boss raid's score row that waits to be posted, as <see cref="cachedBestTeam"/> is endless mode's.</summary>
    public WSLeaderBoardItem? cachedBestBossRaidTeam;
    private CalendarData? _calendar;

    public void ResetDataSubmitScore()
    {
        dataSubmitScoreEndlessMode = null;
        dataSubmitScoreStoryMode = null;
        dataSubmitScoreTowerOfTrials = null;
        dataSubmitScoreDungeonEvent = null;
        dataSubmitScoreBossRaid = null;
    }
}
