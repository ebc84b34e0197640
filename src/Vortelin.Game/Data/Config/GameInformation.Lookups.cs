namespace Vortelin.Game;

// A lookup answers null for what is not configured.
public sealed partial class GameInformation
{
    private const int MaxStageTrackingMinigame = 10;
    private const int MaxStageTrackingStory = 50;

    private List<IPetInfo>? _cachedValidPetInfos;
    private List<IPetInfo.PetType>? _cachedValidPetTypes;

    public int maxLevel => levelUpInfos.levelInfos.Count + 1;

    /// <summary>Shop eggs and chests that are given as rewards are kept for later, and not opened at once.</summary>
    public bool EnableStackChestInShop => FirebaseInit.GetValueRemoteConfig(RemoteKeys.enableStackChestInShop) == "1";

    public ItemInfo? GetItemInfo(ItemInfo.ItemID id) => itemInfos.Find(item => item.id == id);

    public ConsumableItemInfo? GetConsumableItemInfo(ConsumableItemInfo.Type type) =>
        consumableItemInfos.Find(item => item.myType == type);

    /// <summary>The pets that can reach this many stars. Nothing in the game uses it at present.</summary>
    public List<IPetInfo> GetPetInfoInEvolution(int evolution) =>
        petInfos.FindAll(pet => pet.models.Count >= evolution);

    public IPetInfo? GetPetInfo(IPetInfo.PetType type) => petInfos.Find(pet => pet.petType == type);

    public IPassiveSkillInfo? GetPetPassiveSkillInfo(IPassiveSkillInfo.Type type) =>
        petPassiveSkillInfos.Find(skill => skill.myType == type);

    /// <summary>The pets of the pet book, which leaves out the food.</summary>
    public List<IPetInfo> GetAllValidPetInfos() =>
        _cachedValidPetInfos ??= petInfos.FindAll(pet =>
            pet
                is {
                    canAddGlobalVudidodu: true,
                    petType: not (IPetInfo.PetType.PetFoodExp or IPetInfo.PetType.PetFoodSkill)
                }
        );

    public List<IPetInfo.PetType> GetAllValidPetTypes() =>
        _cachedValidPetTypes ??= GetAllValidPetInfos().ConvertAll(pet => pet.petType);

    public IPetInfo.PetType GetRandomPetType() => Rng.Pick(GetAllValidPetTypes());

    public IMountInfo? GetMountInfo(IMountInfo.MountType type) => mountInfos.Find(mount => mount.mountType == type);

    /// <summary>The mount of an ordinary soul stone.</summary>
    public IMountInfo? GetMountInfoByItemId(ItemInfo.ItemID id) =>
        ItemInfo.IsSoulStoneOfMount(id) ? GetMountInfo(ItemInfo.MountTypeFromItemId(id)) : null;

    /// <summary>The soul stone of an ordinary mount; none for any other.</summary>
    public ItemInfo.ItemID GetMountShardId(IMountInfo.MountType type) =>
        ItemInfo.ItemIdFromMountType(type) is var stone && ItemInfo.MountTypeFromItemId(stone) == type
            ? stone
            : ItemInfo.ItemID.none;

    public MissionInfomation? GetMissionInfo(int id) => missionInfos.Find(mission => mission.id == id);

    public MissionInfomation? GetDailyMissionInfo(int id) => dailyMissionInfos.Find(mission => mission.id == id);

    public MissionInfomation? GetWeeklyMissionInfo(int id) =>
        seasonMissionInfos.SelectMany(week => week.AllMissions).FirstOrDefault(mission => mission.id == id);

    public AchievementInfomation? GetAchievementInfo(int id) =>
        achievementInfos.Find(achievement => achievement.id == id);

    public IEventInfo? GetEventInfo(IEventData.Type type) => listEventInfo.Find(info => info.eventType == type);

    public StarterPackConfigSO? GetStarterPackConfig(StarterPackType type) =>
        StarterPackConfigs.GetValueOrDefault(type);

    /// <summary>Nothing in the game uses it at present.</summary>
    public bool IsValidFortuneTreeTokenPack(string packId) => GetFortuneTreeTokenPack(packId) != null;

    public WSDiamondPack? GetFortuneTreeTokenPack(string packId) =>
        cashShopInfo.EventGiftedRoadTokenPacks.Find(pack => pack.packageId == packId);

    public Sprite? GetRaritySprite(Rarity rarity) => raritySpriteDict.GetValueOrDefault(rarity) ?? raritySpriteDefault;

    /// <summary>The last price holds for every later change.</summary>
    public int GetChangeNamePrice(int changeNameCount) =>
        diamondChangeNames.Count == 0
            ? 0
            : diamondChangeNames[Math.Clamp(changeNameCount, 0, diamondChangeNames.Count - 1)];

    public bool isLevelMaxed(int level) => level >= maxLevel;

    /// <summary>The experience from this level to the next.</summary>
    public int GetExpForLevel(int level) =>
        level < 1
            ? 0
            : levelUpInfos.levelInfos[Math.Min(level, levelUpInfos.levelInfos.Count) - 1].expNeededToNextLevel;

    /// <summary>Whether progress on this stage's rescue game is still sent to the analytics.</summary>
    public bool IsTrackingMinigame(int stage) => stage <= MaxStageTrackingMinigame;

    /// <summary>Whether progress on this story stage is still sent to the analytics.</summary>
    public bool IsTrackingStory(int stage) => stage <= MaxStageTrackingStory;
}
