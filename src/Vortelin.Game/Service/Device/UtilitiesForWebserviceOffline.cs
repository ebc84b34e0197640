namespace Vortelin.Game;

/// <summary>Makes, credits and mails the rewards of the operations that are answered on the device.</summary>
public static partial class UtilitiesForWebserviceOffline
{
    private const int FoodLevelsPerStar = 10;
    private const int SmallestSkillPool = 5;
    private const int SmallestSubstatPool = 4;

    /// <summary>Stands for the stars that a pet's kind is born with.</summary>
    public const int NaturalEvolution = -1;

    private static DataManager Data => DataManager.Instance;
    private static GameInformation Info => GameInformation.instance;

    /// <summary>A new pet with freshly drawn skills; null for an unknown kind.</summary>
    public static WSPetDetail? CreateNewPetDetail(
        IPetInfo.PetType _petType,
        int _levelEvolution,
        SeededRandom? randomizer = null
    )
    {
        if (Info.GetPetInfo(_petType) is not { } info)
            return null;

        var stars = _levelEvolution >= 1 ? _levelEvolution : Math.Max(1, Math.Min(info.rarityValue, info.models.Count));
        var pet = new WSPetDetail { petType = _petType, levelEvolution = stars };
        if (IsFood(_petType))
            pet.level = stars * FoodLevelsPerStar;
        else if (info.poolSkill.Count >= SmallestSkillPool)
            pet.passiveSkills = randomizer
                .DrawDistinct(info.poolSkill, stars)
                .ConvertAll(skill => new WSPassiveSkillDetail { type = skill, level = 1 });
        return pet;
    }

    /// <summary>A new piece with freshly drawn stats; null for a kind that isn't equipment.</summary>
    public static WSEquipmentDetail? CreateNewEquipmentDetail(
        ItemInfo.ItemID _equipmentType,
        Rarity _rarityEquipment,
        SeededRandom? randomizer = null
    )
    {
        if (
            Info.GetItemInfo(_equipmentType)
            is not EquipmentInfo { poolSecondaryStats.Count: >= SmallestSubstatPool } info
        )
            return null;

        return new WSEquipmentDetail
        {
            infoId = _equipmentType,
            rarity = _rarityEquipment,
            primaryStat = DrawStat(info.primaryStat, randomizer),
            substats = randomizer
                .DrawDistinct(info.poolSecondaryStats, (int)_rarityEquipment)
                .ConvertAll(stat => DrawStat(stat, randomizer)),
        };
    }

    public static WSRewardData? CreateRewardPet(
        IPetInfo.PetType _petType,
        int _levelEvolution,
        SeededRandom? randomizer = null
    ) => CreateNewPetDetail(_petType, _levelEvolution, randomizer) is { } pet ? WSRewardData.OfPet(pet) : null;

    public static WSRewardData? CreateRewardEquipment(
        ItemInfo.ItemID _equipmentType,
        Rarity _rarityEquipment,
        SeededRandom? randomizer = null
    ) =>
        CreateNewEquipmentDetail(_equipmentType, _rarityEquipment, randomizer) is { } piece
            ? WSRewardData.OfEquipment(piece)
            : null;

    public static WSRewardData CreateRewardMount(IMountInfo.MountType petType, string? extendData) =>
        new() { rewardMount = petType, extendData = extendData };

    public static List<DailyShopItemData> CreateNewDailyShopItemData() =>
        Info.shopInfo.dailyShopInfo.GenerateListDailyItemData() ?? [];

    /// <summary>Nothing in the game uses it at present.</summary>
    public static List<DailyShopItemData> CreateNewFeaturedGiftedRoadData() =>
        Data.metaEvent_RoadGift?.exchangeShop?.GenerateListFeaturedItemData() ?? [];

    /// <summary>One map from each floor's pool.</summary>
    public static List<int> GetNewListIdMapTowerOfTrials() =>
        Info.mapTowerOfTrialsInfo.poolIdInfo.ConvertAll(pool => pool.mapId[Rng.Range(0, pool.mapId.Count)]);

    internal static EquipmentItemStatData DrawStat(EquipmentItemStatInfo stat, SeededRandom? randomizer = null)
    {
        var value = randomizer.Range(stat.rdValue.min, stat.rdValue.max);
        return new EquipmentItemStatData
        {
            id = stat.id,
            value = value,
            baseValue = value,
        };
    }

    internal static bool IsFood(IPetInfo.PetType petType) =>
        petType is IPetInfo.PetType.PetFoodExp or IPetInfo.PetType.PetFoodSkill;

    /// <summary>A pet or a piece made anew with its own skills or stats; any other reward as it is.</summary>
    public static WSRewardData? MadeAnew(WSRewardData reward, SeededRandom? randomizer = null) =>
        reward.AsPet is { } pet ? CreateRewardPet(pet.petType, pet.levelEvolution, randomizer)
        : reward.AsEquipment is { } piece ? CreateRewardEquipment(piece.infoId, piece.rarity, randomizer)
        : reward;
}
