namespace Vortelin.Game;

/// <summary>
/// The named random streams of the rolls made on the device. They are saved, so restarting the game doesn't give a
/// second try. The names and order of its fields are the save format.
/// </summary>
public class RandomProvider
{
    public const string ShopEgg = "ShopEgg";
    public const string ShopEquipment = "ShopEquipment";
    public const string HatchEggSlot1 = "HatchEggSlot1";
    public const string HatchEggSlot2 = "HatchEggSlot2";
    public const string HatchEggSlot3 = "HatchEggSlot3";
    public const string HatchEggSlot4 = "HatchEggSlot4";
    public const string DailyShop = "DailyShop";
    public const string MailBoxNormalEgg = "mailBoxNormalEgg";
    public const string MailBoxLegendaryEgg = "mailBoxLegendaryEgg";
    public const string MailBoxNormalChest = "mailBoxNormalChest";
    public const string MailBoxLegendaryChest = "mailBoxLegendaryChest";
    public const string ShopSuperBonus = "ShopSuperBonus";
    public const string PetSkillReroll = "PetSkillReroll";
    public const string TLDBLimitedEgg = "TLDBLimitedEgg";
    public const string ShopShipShardChest = "ShopShipShardChest";

    private static readonly string[] InitialStreams =
    [
        ShopEgg,
        ShopEquipment,
        HatchEggSlot1,
        HatchEggSlot2,
        HatchEggSlot3,
        HatchEggSlot4,
        DailyShop,
        MailBoxNormalEgg,
        MailBoxLegendaryEgg,
        MailBoxNormalChest,
        MailBoxLegendaryChest,
        ShopSuperBonus,
        PetSkillReroll,
        TLDBLimitedEgg,
    ];

    public List<RandomAndId>? randomAndIds;

    /// <summary>The day on which the provider was made; part of every stream's seed.</summary>
    public int dayOfYear;

    /// <summary>A stream of the live save.</summary>
    public static SeededRandom Stream(string id) => DataManager.Instance.randomProvider.GetOrCreateNewRandomObject(id);

    public void Init()
    {
        dayOfYear = DateTimeHelper.Instance.LocalNow.DayOfYear;
        foreach (var id in InitialStreams)
            GetOrCreateNewRandomObject(id);
    }

    public SeededRandom GetOrCreateNewRandomObject(string id)
    {
        randomAndIds ??= [];
        if (randomAndIds.Find(entry => entry.id == id) is { } known)
            return known.random;

        var random = new SeededRandom(unchecked(StableHash(Services.Device.UniqueId) + StableHash(id) + dayOfYear));
        randomAndIds.Add(new RandomAndId { id = id, random = random });
        return random;
    }

    // The hash of string itself differs from run to run.
    private static int StableHash(string text) =>
        text.Aggregate(0, (hash, letter) => unchecked(hash * 16777619 ^ letter));

    /// <summary>One stream and its name.</summary>
    public class RandomAndId
    {
        public string id = "";
        public SeededRandom random = new();
    }
}
