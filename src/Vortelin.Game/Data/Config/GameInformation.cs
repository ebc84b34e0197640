namespace Vortelin.Game;

/// <summary>All designer configuration, put together from the tables in assets/data/game when the game boots.</summary>
public sealed partial class GameInformation : Singleton<GameInformation>
{
    private const string TableFolder = "game";

    public Sprite? raritySpriteDefault;
    public Dictionary<Rarity, Sprite?> raritySpriteDict = [];
    public CommonSprites commonSprites = new();

    public List<IMountInfo> mountInfos = [];
    public List<IPetInfo> petInfos = [];
    public List<IPassiveSkillInfo> petPassiveSkillInfos = [];
    public EquipmentInfos equipmentInfos = new();
    public SellPriceInfo salePriceInfo = new();
    public List<BasicSlotInfo> extendSlotPetInfo = [];
    public List<BasicSlotInfo> extendSlotEquipmentInfo = [];
    public List<ItemInfo> itemInfos = [];
    public List<ConsumableItemInfo> consumableItemInfos = [];
    public ListResourceInfo listResourceInfo = new();

    public List<MissionInfomation> missionInfos = [];
    public List<MissionInfomation> dailyMissionInfos = [];
    public List<MissionInfomation> poolLeagueMissionInfos = [];
    public List<MissionInfomation> poolResourceMissionInfos = [];
    public List<MissionInfomation> poolRetentionMissionInfos = [];
    public List<MissionInfomation> poolResourceProgressMissionInfos = [];
    public List<MissionInfomation> poolAdActivity1MissionInfos = [];
    public List<MissionInfomation> poolSafetyMissionInfos = [];
    public List<WeeklyMissionInformation> seasonMissionInfos = [];
    public List<AchievementInfomation> achievementInfos = [];

    public IAPMapper IAPMapper = new();
    public IAPPriceDefault IapPriceDefault = new();
    public ShopInfo shopInfo = new();
    public WSCashShopInfo cashShopInfo = new();
    public SpecialOfferPackInfos specialOfferInfo = new();
    public ChapterPackInfoList chapterPackInfoList = new();
    public MonthlyPackConfigSO MonthlyPackConfig = new();
    public Dictionary<StarterPackType, StarterPackConfigSO> StarterPackConfigs = [];

    public ChapterBoxConfigSO ChapterBoxConfigs = new();
    public SpecialBoxConfigSO SpecialBoxConfigSO = new();

    public EventInfo eventInfo = new();
    public List<IEventInfo> listEventInfo = [];
    public MiniFortuneTreeSO MiniFortuneTreeConfig = new();
    public FortuneTreeEvent_Data FortuneTreeEventData = new();
    public TreasureHuntInfo treasureHuntInfo = new();
    public LuckyWheelInfo luckyWheelInfo = new();
    public VideoAdInfo videoAdInfo = new();
    public VipInfo vipInfo = new();
    public DailyLoginRewardInfo loginRewardInfo = new();

    public MonsterUIInfo monsterInfos = new();
    public GamePlayAdditionalRewardInfo gamePlayAdditionalRewardInfo = new();
    public LeagueInfo leagueInfo = new();
    public EndlessModeInfo endlessModeInfo = new();
    public MapTowerOfTrialsInfo mapTowerOfTrialsInfo = new();
    public MapStoryModeInfo mapStoryModeInfo = new();
    public SOBossRaidInfo bossRaidInfo = new();
    public LevelUpInfo levelUpInfos = new();
    public MegaBossConfigSO megaBossConfig = new();

    /// <summary>The story map from which eggs are found.</summary>
    public int eggDropUnlock = 7;
    public int treasureHuntUnlockLevel = 10;
    public int tourTheSkyUnlockLevel = 13;
    public int towerOfTrialUnlockLevel = 9;
    public int luckyWheelUnlockLevel = 4;
    public int specialOfferUnlockLevel = 5;
    public int dataBackupUnlockLevel = 5;
    public int bossRaidUnlockLevel = 1;
    public int piggyBankIconUnlockStage = 5;
    public int piggyBankPopupUnlockStage = 5;
    public List<FeatureUnlockConfig> FeatureUnlockDatas = [];

    /// <summary>The prices of the name changes after the first.</summary>
    public List<int> diamondChangeNames = [20, 200];

    /// <summary>The diamonds given for the first name change.</summary>
    public int diamondChangeNameReward = 100;

    /// <summary>The seconds of hatching that one diamond skips.</summary>
    public int timeFor1Diamond = 360;
    public int timeFor1DiamondInTreasureHunt = 600;
    public int destroyEggPrice = 5;

    public DataDialogueList dialogueMrVezaHelpToRevive = new();
    public DataDialogueList dialogueLeagueTutorial = new();
    public DataDialogueList dialogueNewStarterMission = new();

    public SeasonPassRewardList seasonPassRewardList = new();
    public SeasonPassSeedingMode seasonPassSeedingMode;

    /// <summary>The seconds between two instant hatches of the perk.</summary>
    public double eggHatchPerkDelay;

    // The nest eggs' drop weights while the drop-rate perk is held.
    public int eggSilverWeightOverrideValue;
    public int eggGoldWeightOverrideValue;
    public int eggMagicalWeightOverrideValue;
    public int eggSuperMagicalWeightOverrideValue;
    public float petEXPIncreaseMultiplier;

    /// <summary>The percentage points that the perk adds to an equipment upgrade's chance.</summary>
    public float upgradeRateIncreasePercentage;
    public int dailyShopFreeRefreshCount;

    public FrameInfo frameInfo = new();
    public FlagInfo flagInfo = new();

    /// <summary>What names may not contain.</summary>
    public WordFilterInfo wordFilterInfo = new();
    public WordFilterInfo wordFilterForChatInfo = new();

    public static GameInformation instance => Instance;

    /// <summary>Whether the last game to start had to end, as a table is damaged.</summary>
    public static bool IsDamaged { get; private set; }

    protected override void OnRegistered()
    {
        IsDamaged = true;
        try
        {
            Tables.FillFrom(TableFolder, this);
            listResourceInfo.FillPools(GetAllValidPetInfos(), itemInfos);
            IsDamaged = false;
        }
        finally
        {
            // Without its tables the game would take the save for damaged.
            if (IsDamaged)
                GameLoop.RequestQuit();
        }
    }
}
