/*
 * Holds the state of one mount: its level, experience, evolution, soul stones, skill levels and
 * worn equipment. A mount is made either from a kind, with starting values from its definition, or
 * from a description sent by the service. The definition is looked up by mountType through myInfo
 * and kept after the first read. Equipment is stored as ids only, and the matching data is fetched
 * from the player's inventory when asked for. Feeding, skills and summoning work on these same
 * fields.
 */
namespace Vortelin.Game;

/// <summary>One mount, summoned or not. The names and order of its fields are the save format.</summary>
public sealed partial class MountDetail
{
    /// <summary>Asks for the evolution level at which the kind is summoned.</summary>
    public const int BasicEvolution = -1;

    private const int SkillSlots = 5;
    /// <summary>
    /// Marks a slot whose piece was taken off. It is not null, so FindEquipment still passes it to
    /// the inventory lookup.
    /// </summary>
    private const string TakenOff = "-1";

    public int level;
    public int levelEvolution;
    public int exp;
    public IMountInfo.MountType mountType;

    /// <summary>
    /// A cached lookup, left out of the save because mountType is enough to find it again. It is
    /// not refreshed if mountType changes after the first read.
    /// </summary>
    [NonSerialized]
    private IMountInfo? _myInfo;

    public int soulStone;

    /// <summary>Skill levels by slot: the active skill, then the passive ones.</summary>
    public List<int> levelSkills = [.. Enumerable.Repeat(1, SkillSlots)];
    private List<ActiveSkillDetail>? _activeSkills;
    private List<PassiveSkillDetail>? _passiveSkills;
    public bool hasSummoned;

    /// <summary>
    /// Feeds awaiting a reply matter only while the game runs, so neither the tickets nor their
    /// counter is saved.
    /// </summary>
    [NonSerialized]
    private readonly List<int> _stackFeed = [];

    [NonSerialized]
    private int tmpFeed;

    public string? weaponId;
    public string? clothesId;
    public string? jewelryId;

    public MountDetail() { }

    public MountDetail(IMountInfo.MountType mountType, int levelEvolution = BasicEvolution)
    {
        // The order matters: myInfo needs mountType, and BuildSkills needs levelEvolution to
        // decide which skills are unlocked. A wrong order would cache the definition of another
        // kind or unlock by the wrong level.
        this.mountType = mountType;
        this.levelEvolution = levelEvolution == BasicEvolution ? myInfo.basicLevelEvolution : levelEvolution;
        level = myInfo.basicLevel;
        BuildSkills();
    }

    /// <summary>A mount as the service describes it: a partner's, a rival's or a reward.</summary>
    public MountDetail(WSMountDetail other)
    {
        level = other.level;
        levelEvolution = other.levelEvolution;
        exp = other.exp;
        mountType = other.mountType;
        hasSummoned = other.hasSummoned;
        soulStone = other.soulStone;
        weaponId = other.weaponId;
        clothesId = other.hatId;
        jewelryId = other.jewelId;
        if (other.levelSkills != null)
        {
            // The mount takes over the list itself, not a copy, so it shares later changes with
            // the description. BuildSkills must follow, as it reads the levels from this list.
            levelSkills = other.levelSkills;
            BuildSkills();
        }
        else if (GameSetting.isTestMode)
        {
            Log.Info("Error Init Level Skill Of Mount From Sever!");
        }
    }

    /// <summary>
    /// A kind without a definition throws here, on first use, so the other members can rely on a
    /// definition being present.
    /// </summary>
    public IMountInfo myInfo =>
        _myInfo ??=
            GameInformation.instance.GetMountInfo(mountType)
            ?? throw new InvalidOperationException($"There is no mount of kind {mountType}.");
    public ICharacterController.Element element => myInfo.element;
    public int levelMax => MountData.levelMax;
    public int levelEvolutionMax => MountData.levelEvolutionMax;
    public float growthValue => MountData.GrowthValue(levelEvolution);
    public float currentAtkPower => MountData.GetAtkPowerOfMountAtLevel(this, level, levelEvolution);
    public ItemInfo? mySoulStoneInfo => GameInformation.instance.GetItemInfo(ItemInfo.ItemIdFromMountType(mountType));

    public EquipmentItemData? weaponData => FindEquipment(weaponId);
    public EquipmentItemData? clothesData => FindEquipment(clothesId);
    public EquipmentItemData? jewelryData => FindEquipment(jewelryId);

    private static PlayerData Player => DataManager.Instance.playerData;

    /// <summary>
    /// Evolution levels count from 1 and models from 0, so evolution 3 picks index 2. The overload
    /// first clamps the level between the kind's starting evolution and levelEvolutionMax.
    /// </summary>
    public ModelInfo GetCurrentModelInfo() => GetCurrentModelInfo(levelEvolution);

    /// <summary>The model at an evolution level, or the nearest one that the kind has.</summary>
    public ModelInfo GetCurrentModelInfo(int lvEvolution) =>
        myInfo.models[Math.Clamp(lvEvolution, myInfo.basicLevelEvolution, levelEvolutionMax) - 1];

    public ModelInfo GetLastModelInfo() => myInfo.models[^1];

    /// <summary>
    /// The item type picks the slot, and the new id overwrites the old one. Any other type changes
    /// nothing.
    /// </summary>
    public void EquipEquipment(EquipmentItemData equipment)
    {
        switch (ItemInfo.ItemTypeForId(equipment.infoId))
        {
            case ItemType.Weapon:
                weaponId = equipment.id;
                break;
            case ItemType.Clothes:
                clothesId = equipment.id;
                break;
            case ItemType.Jewelry:
                jewelryId = equipment.id;
                break;
        }
    }

    /// <summary>
    /// Compares ids, so a piece that the mount is not wearing leaves the slots alone.
    /// </summary>
    public void UnEquipEquipment(EquipmentItemData equipment)
    {
        if (weaponId == equipment.id)
            weaponId = TakenOff;
        if (clothesId == equipment.id)
            clothesId = TakenOff;
        if (jewelryId == equipment.id)
            jewelryId = TakenOff;
    }

    /// <summary>
    /// The null check comes first because a slot that was never filled is null too and would
    /// otherwise match.
    /// </summary>
    public bool IsEquipEquipment(string? equipmentId) =>
        equipmentId != null && (weaponId == equipmentId || clothesId == equipmentId || jewelryId == equipmentId);

    /// <summary>The stats of everything worn: weapon, clothes, jewelry, each with its primary stat first.</summary>
    public List<EquipmentItemStatData> GetListStatFromEquipment() =>
        [
            .. new[] { weaponData, clothesData, jewelryData }
                .OfType<EquipmentItemData>()
                .SelectMany(piece => piece.substats.Prepend(piece.primaryStat)),
        ];

    private static EquipmentItemData? FindEquipment(string? id) =>
        id == null ? null : DataManager.Instance.inventoryData.GetEquipmentData(id);

    private static void CountAchievement(AchievementValueType type) =>
        DataManager.Instance.achievementData.AddValueToAchievement(type, 1);
}
