namespace Vortelin.Game;

/// <summary>What one kind of egg or chest can give. A roll without a generator draws from the shared numbers.</summary>
public partial class RewardCollectInfo
{
    /// <summary>In percent.</summary>
    public float rewardSoulStoneDropRate;
    public RandomValue rewardSoulStoneRdValue = new();

    /// <summary>Item numbers with weights, as in "11:3/12:1"; empty for the stone of the mount that found the egg.</summary>
    public string RewardSouldStoneWeight = "";
    public List<RewardItemCollectInfo> mainRewardItem = [];
    public RewardShipShardInfo shipShardItem = new();

    /// <summary>From 0 to 1.</summary>
    public float rewardPetDropRate;

    /// <summary>A table that leaves it empty gets every pet of the pet book.</summary>
    public List<RewardPetCollectInfo> poolRewardPet = [];

    /// <summary>The weights of the pets of 1, 2, 3 … stars.</summary>
    public float[] groupRarity = [];

    /// <summary>From 0 to 1.</summary>
    public float rewardEquipmentDropRate;
    public GradeRateInfo gradeEquipmentRateInfo = new();

    /// <summary>A table that leaves it empty gets every kind of equipment.</summary>
    public List<RewardEquipmentCollectInfo> poolRewardEquipment = [];

    private GachaControllerV2? gachaHandle;

    public ItemInfo.ItemID GetEquipmentType(SeededRandom? randomizer = null) =>
        Drops(rewardEquipmentDropRate)
        && WeightedPick.From(poolRewardEquipment, entry => entry.weight, randomizer) is { } picked
            ? picked.equipmentType
            : ItemInfo.ItemID.none;

    /// <summary>The same roll, which also moves the equipment event's pity counters.</summary>
    public ItemInfo.ItemID GetEquipmentTypeEvent21(SeededRandom? randomizer = null)
    {
        var type = GetEquipmentType(randomizer);
        if (type != ItemInfo.ItemID.none)
        {
            Log.Info($"Old equipment weight: : {GetEquipmentWeightData()}");
            DataManager.Instance.metaEvent_22_Data?.UpdateWeightData(type);
            Log.Info($"New equipment weight: : {GetEquipmentWeightData()}");
        }
        return type;
    }

    /// <summary>Draws a star group, by the override's weights if there are any, and then a pet in it.</summary>
    public WSRewardData? GetPetType(SeededRandom? randomizer = null, float[]? overrideRarity = null)
    {
        if (!Drops(rewardPetDropRate) || poolRewardPet.Count == 0 || groupRarity.Length == 0)
            return null;
        gachaHandle ??= new GachaControllerV2();
        var groups = gachaHandle.CreatePoolGachaForOtherPanel(poolRewardPet, overrideRarity ?? groupRarity);
        return gachaHandle.GachaThisPool(groups, randomizer);
    }

    /// <summary>Draws by the pets' own weights, with no star groups, and moves the pet event's pity counters.</summary>
    public IPetInfo.PetType GetPetTypeEvent21(SeededRandom? randomizer = null)
    {
        if (
            !Drops(rewardPetDropRate)
            || WeightedPick.From(poolRewardPet, entry => entry.weight, randomizer) is not { } picked
        )
            return IPetInfo.PetType.None;
        Log.Info($"Old pet weight: {GetPetWeightData()}");
        DataManager.Instance.metaEvent_21_Data?.UpdateWeightData(picked.petType);
        Log.Info($"New pet weight: {GetPetWeightData()}");
        return picked.petType;
    }

    /// <summary>The running weights of the pet event's featured pets, for the log.</summary>
    public string GetPetWeightData() =>
        Describe(DataManager.Instance.metaEvent_21_Data?.petWeights, stat => stat.petType);

    /// <summary>The running weights of the equipment event's featured pieces, for the log.</summary>
    public string GetEquipmentWeightData() =>
        Describe(DataManager.Instance.metaEvent_22_Data?.equipmentWeights, stat => stat.itemType);

    /// <summary>The soul stones of one opening. The override's grade weights hold for the first mount only.</summary>
    public List<ResultShipShardRandom> GetShipShard(SeededRandom? randomizer = null, float[]? overrideRarity = null)
    {
        var total = shipShardItem.quantityInfo.Random();
        var results = new List<ResultShipShardRandom>();
        for (var i = 0; i < shipShardItem.numTypePerOpen; i++)
        {
            var grades =
                i == 0 && overrideRarity != null
                    ? new GradeRateInfo { levelValue = [.. overrideRarity] }
                    : shipShardItem.gradeRateInfo;
            var star = grades.GetGrade(randomizer);
            var stones = SoulStonesOfGrade(star);
            var unseen = stones.Except(results.Select(result => result.shipShard)).ToList();
            var stone = Rng.Pick(shipShardItem.allowDuplicate == 0 && unseen.Count > 0 ? unseen : stones);
            results.Add(
                new ResultShipShardRandom
                {
                    star = star,
                    shipShard = stone,
                    quantity = total / shipShardItem.numTypePerOpen,
                }
            );
        }
        return results;
    }

    /// <summary>A stone out of <see cref="RewardSouldStoneWeight"/>; the first mount's when that names none.</summary>
    public ItemInfo.ItemID GetRandomSoulStoneByWeight()
    {
        var entries = RewardSouldStoneWeight
            .Split('/')
            .Select(entry => entry.Split(':'))
            .Where(pair => pair.Length >= 2)
            .ToList();
        var index = FBUtils.GetRandomWeightedIndex(entries.ConvertAll(pair => DataHelper.IntOrZero(pair[1])));
        return index < 0
            ? ItemInfo.ItemID.SoulStone_Brivel_00
            : (ItemInfo.ItemID)DataHelper.IntOrZero(entries[index][0]);
    }

    public RewardCollectInfo ShallowCopy() => (RewardCollectInfo)MemberwiseClone();

    /// <summary>A copy with pools of its own, whose weights an event may change.</summary>
    public RewardCollectInfo DeepCopy()
    {
        var copy = ShallowCopy();
        copy.poolRewardPet = poolRewardPet.ConvertAll(entry => new RewardPetCollectInfo
        {
            petType = entry.petType,
            weight = entry.weight,
        });
        copy.poolRewardEquipment = poolRewardEquipment.ConvertAll(entry => new RewardEquipmentCollectInfo
        {
            equipmentType = entry.equipmentType,
            weight = entry.weight,
        });
        return copy;
    }

    private static string Describe<T>(IEnumerable<T>? weights, Func<T, Enum> typeOf)
        where T : RisingWeight =>
        string.Concat(
            (weights ?? []).Select(stat =>
                $"{typeOf(stat)} ({stat.GetWeight()} (count={stat.count}, base={stat.weightBase}, delta={stat.weightDelta}) "
            )
        );

    private static bool Drops(float rate) => rate != 0 && Rng.Value <= rate;

    /// <summary>The stones of the player's mounts of this grade, or of the nearest grade that has any.</summary>
    private static List<ItemInfo.ItemID> SoulStonesOfGrade(int star) =>
        [
            .. DataManager
                .Instance.mountData.listMountDetail.GroupBy(mount => Math.Abs(mount.myInfo.basicLevelEvolution - star))
                .OrderBy(grade => grade.Key)
                .First()
                .Select(mount => GameInformation.instance.GetMountShardId(mount.mountType)),
        ];
}
