using System.Globalization;

namespace Vortelin.Game;

/// <summary>The hunting slots and their lands. The fields and their order are the save format.</summary>
public class TreasureHuntData
{
    private const int UnknownLandSeconds = 86400;
    private const float ElementAdvantage = 0.3f;

    /// <summary>The refresh time of a record that was never set up.</summary>
    public static readonly DateTime zeroTime = new(1980, 1, 1);

    public DateTime refreshTime = zeroTime;
    public List<TreasureLandData> treasureLandDatas = [];
    public int idCount;

    public TreasureHuntInfo myInfo => GameInformation.instance.treasureHuntInfo;

    public PriceInfo refreshPrice => myInfo.refreshPrice;

    /// <summary>Sets the next free refresh, in seconds from now.</summary>
    public float refreshTimeLeft
    {
        set => refreshTime = DateTimeHelper.Instance.GetTimeNow().AddSeconds(value);
    }

    /// <summary>Fills every slot with a fresh land; only the first slot starts open.</summary>
    public void InitData()
    {
        idCount = 0;
        refreshTimeLeft = myInfo.refreshTime;
        treasureLandDatas = [];
        for (var slot = 0; slot < myInfo.maxNumberOfLand; slot++)
        {
            var land = GenerateLand();
            land.isUnlocked = slot == 0;
            treasureLandDatas.Add(land);
        }
    }

    public TreasureLandData GenerateLand()
    {
        idCount++;
        var land = new TreasureLandData();
        var kind = myInfo.treasureLands[Rng.Range(0, myInfo.treasureLands.Count)];
        land.InitData(idCount.ToString(CultureInfo.InvariantCulture), kind.type);
        return land;
    }

    /// <summary>Runs the free refresh when it is due, keeping later ones on the same grid of periods.</summary>
    public void RefreshData()
    {
        if (refreshTime == zeroTime)
        {
            InitData();
            return;
        }

        var now = DateTimeHelper.Instance.GetTimeNow();
        if (refreshTime >= now)
            return;

        var elapsed = (long)(now - refreshTime).TotalSeconds;
        refreshTimeLeft = myInfo.refreshTime - elapsed % myInfo.refreshTime;
        RefreshNewTreasureLand();
    }

    /// <summary>Replaces every land that nobody has been sent to.</summary>
    public void RefreshNewTreasureLand()
    {
        for (var slot = 0; slot < treasureLandDatas.Count; slot++)
        {
            var old = treasureLandDatas[slot];
            if (old.status != TreasureLandData.Status.New)
                continue;

            var land = GenerateLand();
            land.isUnlocked = old.isUnlocked;
            treasureLandDatas[slot] = land;
        }
    }

    /// <summary>Marks the hunts whose time is up as finished.</summary>
    public void RefreshTreasureLand()
    {
        var now = DateTimeHelper.Instance.GetTimeNow();
        foreach (var land in treasureLandDatas)
        {
            if (land.status == TreasureLandData.Status.Hunting && land.endTime <= now)
                land.status = TreasureLandData.Status.FinishHunting;
        }
    }

    /// <summary>A mount is busy from the start of its hunt until the reward is claimed.</summary>
    public bool isBrivelHunting(IMountInfo.MountType mountType) =>
        treasureLandDatas.Exists(land =>
            land.mountType == mountType
            && land.status is TreasureLandData.Status.Hunting or TreasureLandData.Status.FinishHunting
        );

    public bool isFeatureUnlocked() =>
        DataManager.Instance.playerData.level >= GameInformation.instance.treasureHuntUnlockLevel;

    /// <summary>Seconds that the mount, with its equipment, needs for the land.</summary>
    public int GetTimeTimeMining(string landId, IMountInfo.MountType mountType)
    {
        var land = treasureLandDatas.Find(land => land.id == landId);
        if (land == null)
            return UnknownLandSeconds;

        var stats = DataManager.Instance.mountData.GetMountDetail(mountType)?.GetListStatFromEquipment() ?? [];
        var reduction = stats.Sum(stat => SecondsSaved(stat, land.myInfo.time));
        return land.myInfo.time - (int)reduction;
    }

    /// <summary>The share of mining power that a mount of one element gains or loses on a land of another.</summary>
    public float ElementBonus(ICharacterController.Element fromE, ICharacterController.Element toE) =>
        Beats(fromE, toE) ? ElementAdvantage
        : Beats(toE, fromE) ? -ElementAdvantage
        : 0;

    public void CheckAndFixDateTimeBug()
    {
        refreshTime = refreshTime.AtMostAhead(myInfo.refreshTime);
        foreach (var land in treasureLandDatas)
            land.CheckAndFixDateTimeBug();
    }

    /// <summary>The summoned mounts that are not away on a land.</summary>
    public IEnumerable<MountDetail> IdleMounts() =>
        DataManager.Instance.mountData.listMountDetail.Where(mount =>
            mount.hasSummoned && !isBrivelHunting(mount.mountType)
        );

    /// <summary>How much a mount would find on a land. The mount of all three elements always has the advantage.</summary>
    public int MiningPower(TreasureLandData land, MountDetail mount)
    {
        float advantage =
            mount.mountType == IMountInfo.MountType.Brivel_09
                ? ElementAdvantage
                : ElementBonus(mount.element, land.element);
        var percent = mount
            .GetListStatFromEquipment()
            .Where(stat => AddsPowerOn(stat.id, land.type))
            .Sum(stat => stat.value);
        return Maths.CeilToInt(
            (1 + advantage + percent / 100) * (MathF.Ceiling(mount.growthValue * mount.level) + 100)
        );
    }

    public void LogLandEvent(string eventName, TreasureLandData land, int? price = null)
    {
        var parameters = new Dictionary<string, object>
        {
            ["slot_id"] = treasureLandDatas.IndexOf(land),
            ["element"] = land.element,
            ["soulstone"] = land.rewards.Find(item => ItemInfo.ItemTypeForId(item) == ItemType.MountSoulStone),
            ["player_lv"] = DataManager.Instance.playerData.level,
        };
        if (price is { } paid)
            parameters["price"] = paid;
        ApplicationManager.instance.LogEvent(eventName, parameters);
    }

    private static bool AddsPowerOn(EquipmentItemStatId stat, TreasureLandType land) =>
        (stat, land)
            is
                (EquipmentItemStatId.IncreaseMiningPowerOnEveryLand, _)
                or
                (EquipmentItemStatId.IncreaseMiningPowerOnFireLand, TreasureLandType.fire)
                or
                (EquipmentItemStatId.IncreaseMiningPowerOnWaterLand, TreasureLandType.ice)
                or
                (EquipmentItemStatId.IncreaseMiningPowerOnWoodLand, TreasureLandType.wood);

    private static float SecondsSaved(EquipmentItemStatData stat, int landSeconds) =>
        stat.id switch
        {
            EquipmentItemStatId.DecreaseMiningTimeByMinune => stat.value * 60,
            EquipmentItemStatId.DecreaseMiningTimeByPercent => stat.value / 100 * landSeconds,
            _ => 0,
        };

    private static bool Beats(ICharacterController.Element first, ICharacterController.Element second) =>
        (first, second)
            is
                (ICharacterController.Element.fire, ICharacterController.Element.wood)
                or
                (ICharacterController.Element.water, ICharacterController.Element.fire)
                or
                (ICharacterController.Element.wood, ICharacterController.Element.water);
}
