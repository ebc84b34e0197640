/*
 * Holds references to the records of DataManager in fields that the developer panel can show.
 * Create makes the one instance from its template if there is none, and then fills it through
 * RefreshData; outside test mode it does nothing. OnStart schedules one more refresh, and the
 * panel offers the same method as an action. The fields don't follow the save by themselves: when
 * a record is replaced by another object, they point at the old one until the next refresh.
 */
namespace Vortelin.Game;

/// <summary>Points at the live records of the save, so that the developer panel can browse them.</summary>
public sealed class DataManagerUI : Singleton<DataManagerUI>, IHasOptions
{
    public const string TemplatePath = "Prefabs/DataManagerUI";

    private const string Category = "Saved data";
    private const float FirstRefreshDelay = 2;

    [Option(Category)]
    public DataManager? dataManager;

    [Option(Category)]
    public LuckyWheelData? luckyWheelData;

    [Option(Category)]
    public StoryModeData? storyModeData;

    [Option(Category)]
    public DungeonEvent_04_Data? dungeonTowerOfTrialData;

    [Option(Category)]
    public MountData? mountData;

    [Option(Category)]
    public PetData? petdata;

    [Option(Category)]
    public PlayerData? playerData;

    [Option(Category)]
    public MissionData? missionData;

    [Option(Category)]
    public AchievementData? achievementData;

    [Option(Category)]
    public InventoryData? inventoryData;

    [Option(Category)]
    public List<EquipmentItemData>? equipments;

    [Option(Category)]
    public EggStoreData? eggStoreData;

    [Option(Category)]
    public TreasureHuntData? treasureHuntData;

    [Option(Category)]
    public MountDetail? currentMountDetail;

    [Option(Category)]
    public FrameData? frameData;

    [Option(Category)]
    public VideoAdData? videoAdData;

    [Option(Category)]
    public LeaderboardDataV2? leaderboardDataV2;

    [Option(Category)]
    public List<PassiveSkillDetail>? passiveSkillOfMount;

    [Option(Category)]
    public List<ActiveSkillDetail>? activeSkillOfMount;

    [Option(Category)]
    public EventInGameData? eventInGameData;

    [Option(Category)]
    public List<DungeonEventData>? listDungeonEventData;

    [Option(Category)]
    public List<int>? featuredMonsters;

    /// <summary>
    /// Null while there is no inspector, which Create tests before making one.
    /// </summary>
    public static DataManagerUI? instance => Current;

    /// <summary>Makes or refreshes the one inspector, in test mode only.</summary>
    public static void Create()
    {
        if (!GameSetting.isTestMode)
            return;
        // Calling Create again only refreshes the inspector that exists.
        if (instance == null)
            Catalog.Load<ITemplate>(TemplatePath)?.CreateNode();
        // Still null if the template couldn't be loaded, and then there is nothing to refresh.
        instance?.RefreshData();
    }

    [Option(Category)]
    public void RefreshData()
    {
        // Copies references, not contents, so an edit made through the panel changes the live
        // record.
        var data = dataManager = DataManager.Instance;
        luckyWheelData = data.luckyWheelData;
        storyModeData = data.storyModeData;
        dungeonTowerOfTrialData = data.dungeonTowerOfTrialsData;
        mountData = data.mountData;
        petdata = data.petData;
        playerData = data.playerData;
        missionData = data.missionData;
        achievementData = data.achievementData;
        inventoryData = data.inventoryData;
        // Equipment and the egg store belong to the inventory, so they are read after
        // inventoryData has been renewed.
        equipments = inventoryData.equipments;
        eggStoreData = inventoryData.eggStoreData;
        treasureHuntData = data.treasureHuntData;
        frameData = data.frameData;
        videoAdData = data.videoAdData;
        leaderboardDataV2 = data.leaderboardDataV2;
        featuredMonsters = data.featuredMonsters;
        // The event records may be null in the save. The panel then keeps the ones it last had
        // instead of going blank.
        eventInGameData = data.eventInGameData ?? eventInGameData;
        listDungeonEventData = data.listDungeonEventData ?? listDungeonEventData;
        // The mount and its two skill lists change together, so the skills shown belong to the
        // mount shown. With no current mount, all three keep their earlier values.
        if (mountData.currentMountDetail is { } mount)
            (currentMountDetail, passiveSkillOfMount, activeSkillOfMount) = (
                mount,
                mount.passiveSkills,
                mount.activeSkills
            );
    }

    /// <summary>
    /// A second refresh after the delay picks up records that were replaced since Create filled the
    /// fields.
    /// </summary>
    protected override void OnStart() => After(FirstRefreshDelay, RefreshData);
}
