/*
 * Holds one owned piece of equipment and carries it through an upgrade. CheckUpgrade tests the
 * level, sacrifices and balances locally, and Upgrade then asks the service, which decides the
 * outcome. The reply sets the player's balances, the sacrifices leave the inventory, and Become
 * copies a successful result into this same object. Upgrade repeats none of the checks, so callers
 * need to run CheckUpgrade first.
 */
using Status = Vortelin.Game.UpgradeEquipmentResult.Status;

namespace Vortelin.Game;

/// <summary>An owned weapon, garment or jewel. The names and order of its fields are the save format.</summary>
public sealed class EquipmentItemData : ItemData
{
    public const int MaxSacrifices = 5;

    private const int salePriceDefault = 100;
    private const int _weightLevel = 1;
    private const int _weightRarity = 2;
    private const int RatePerSacrifice = 2;
    private const float Certain = 100;

    // By the piece's current level.
    private static readonly int[] _goldNeedToUpgrade =
    [
        500,
        600,
        700,
        800,
        900,
        1000,
        1200,
        1400,
        1600,
        1800,
        2000,
        2500,
    ];
    /// <summary>
    /// Must stay as long as the gold table, whose length sets the top level. For a missing entry
    /// the lookup gives -1, a price that any balance of zero or more would meet.
    /// </summary>
    private static readonly int[] _diamondNeedToUpgrade = [5, 5, 5, 5, 5, 5, 5, 5, 5, 5, 5, 5];
    /// <summary>
    /// Percentages by current level: 90 at level 0, down to 1 at level 11.
    /// </summary>
    private static readonly int[] _basicUpgradeSuccessRate = [90, 80, 70, 60, 50, 40, 30, 20, 10, 6, 3, 1];

    public bool isNew = true;
    public string id = "";
    public int level;
    public Rarity rarity;
    public EquipmentItemStatData primaryStat = new();
    public List<EquipmentItemStatData> substats = [];

    public EquipmentItemData() { }

    /// <summary>A piece as the service describes it.</summary>
    public EquipmentItemData(WSEquipmentDetail other)
    {
        id = other.id ?? "";
        infoId = other.infoId;
        isNew = other.isNew;
        level = other.level;
        rarity = other.rarity;
        primaryStat = new EquipmentItemStatData(other.primaryStat);
        substats = other.substats.ConvertAll(stat => new EquipmentItemStatData(stat));
    }

    private static PlayerData Player => DataManager.Instance.playerData;

    /// <summary>
    /// The twelve prices cover the steps from levels 0 to 11, so level 12 is the top.
    /// </summary>
    public bool IsLevelMax() => level >= _goldNeedToUpgrade.Length;

    public int GoldNeedToUpgrade() => _goldNeedToUpgrade.At(level);

    public int DiamondNeedToUpgrade() => _diamondNeedToUpgrade.At(level);

    public float BasicUpgradeSuccessRate() => _basicUpgradeSuccessRate.At(level);

    /// <summary>The chance in percent that an upgrade with these sacrifices works; -1 at the top level.</summary>
    public float UpgradeSuccessRate(List<EquipmentItemData>? sacrifices)
    {
        // Has to come before the sum, as the basic rate is -1 at the top level and a bonus added
        // to it would look like a real chance.
        if (IsLevelMax())
            return CostTable.None;
        // Without a sacrifice the chance is 0, not the basic rate, because an upgrade needs at
        // least one.
        if (sacrifices is not { Count: > 0 })
            return 0;
        // A level 3 sacrifice whose rarity has the value 2 adds 3 + 4 + 2 = 9 points, which lifts
        // the basic 50 of a level 4 piece to 59.
        var bonus = sacrifices.Sum(piece =>
            _weightLevel * piece.level + _weightRarity * (int)piece.rarity + RatePerSacrifice
        );
        return Math.Min(BasicUpgradeSuccessRate() + bonus, Certain);
    }

    public int GetSalePrice()
    {
        var prices = GameInformation.instance.salePriceInfo?.equipments;
        // When the price table is null the comparison with its count is false, so the default
        // price applies, as it does for a rarity beyond the table.
        return rarity >= Rarity.Common && (int)rarity < prices?.Count ? prices[(int)rarity] : salePriceDefault;
    }

    public void CheckUpgrade(List<EquipmentItemData>? sacrifices, Action<UpgradeEquipmentResult>? result) =>
        result?.Invoke(new(UpgradeStatus(sacrifices)));

    /// <summary>Tries an upgrade without checking. The price and the sacrifices are spent even when it fails.</summary>
    public void Upgrade(List<EquipmentItemData> sacrifices, Action<UpgradeEquipmentResult>? result) =>
        WebserviceHelper.Instance.UpgradeEquipment(
            this,
            sacrifices.ConvertAll(piece => piece.id),
            ServiceReply.Split<WSUpgradeEquipmentResponse>(
                reply =>
                {
                    // The balances are replaced by the service's figures, not reduced by a locally
                    // computed price.
                    Player.gold = reply.gold;
                    Player.Diamond = reply.diamond;
                    // Loops over a copy, so that removing pieces can't break the loop if the
                    // caller passed a list that the removal changes.
                    foreach (var piece in sacrifices.ToList())
                        DataManager.Instance.inventoryData.RemoveEquipment(piece);
                    if (reply.newEquipment is { } upgraded)
                        Become(upgraded);
                    // Successful here means that the service answered. Whether the upgrade itself
                    // worked is told by the flag, which is false when no new piece came back.
                    result?.Invoke(new(Status.Successful, upgradeSuccessfully: reply.newEquipment != null));
                },
                error => result?.Invoke(new(Status.ErrorFromServer, error: error))
            )
        );

    private static bool IsWorn(EquipmentItemData piece) =>
        DataManager.Instance.mountData.listMountDetail.Exists(mount =>
            mount.hasSummoned && mount.IsEquipEquipment(piece.id)
        );

    private Status UpgradeStatus(List<EquipmentItemData>? sacrifices)
    {
        // Comes first because both prices are -1 at the top level and would pass the balance
        // checks below.
        if (IsLevelMax())
            return Status.MaxLevel;
        if (sacrifices is not { Count: >= 1 and <= MaxSacrifices })
            return Status.NotEnoughEquipmentSacrifice;
        if (Player.gold < GoldNeedToUpgrade())
            return Status.NotEnoughGold;
        if (Player.Diamond < DiamondNeedToUpgrade())
            return Status.NotEnoughDiamond;
        return sacrifices.Exists(IsWorn) ? Status.EquipmentSacrificeIsBeingEquipped : Status.Successful;
    }

    /// <summary>
    /// Changes this object in place, so references to it see the new stats. Its id, infoId and
    /// isNew stay as they were.
    /// </summary>
    private void Become(EquipmentItemData upgraded)
    {
        rarity = upgraded.rarity;
        level = upgraded.level;
        primaryStat = upgraded.primaryStat;
        substats = upgraded.substats;
        // Must follow the copying of the level, as the test reads the new one: a step from 11 to
        // 12 counts here.
        if (IsLevelMax())
            DataManager.Instance.achievementData.AddValueToAchievement(AchievementValueType.UpEquipmentTo12, 1);
    }
}
