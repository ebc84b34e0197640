/*
 * Makes a battle's extra rewards in two steps that share the isGoldGenerated flag. Until the gold
 * offer has been made, GenerateRewards only sets the flag and returns an empty list; after that it
 * returns three independent draws, which may repeat a kind. ResetGoldGeneration has to be called
 * before the next result, or its gold step is skipped. Each draw picks a weighted kind, and Build
 * turns that into an item from the daily shop's pools or the chest's tables.
 */
using ItemID = Vortelin.Game.ItemInfo.ItemID;
using Kind = Vortelin.Game.GamePlayAdditionalReward.Type;

namespace Vortelin.Game;

/// <summary>The extra rewards offered after a battle: gold first, then three random ones.</summary>
public sealed class GamePlayAdditionalRewardInfo
{
    private const int LeastGold = 200;
    private const int RewardsPerOffer = 3;

    private static readonly ItemID[] Eggs = [ItemID.silverEgg, ItemID.goldEgg, ItemID.MagicalEgg];

    public int maxPerDay;

    /// <summary>In seconds.</summary>
    public int delayBetweenEachReward;

    /// <summary>The range of the factor applied to the battle's gold.</summary>
    public RandomValue goldRange = new();
    public List<GamePlayAdditionalReward> additionalRewards = [];

    /// <summary>Whether this result has had its gold offer.</summary>
    public bool isGoldGenerated { get; private set; }

    public void ResetGoldGeneration() => isGoldGenerated = false;

    public List<WSRewardData> GenerateGoldRewards(int gold)
    {
        isGoldGenerated = true;
        // The floor applies after rounding: with a factor of 1.5, a battle's 100 gold makes 150
        // and is raised to 200, while 400 makes 600.
        var amount = (int)MathF.Round(Rng.Range(goldRange.min, goldRange.max) * gold);
        return [new(ItemID.gold, Math.Max(LeastGold, amount))];
    }

    /// <summary>Empty until the gold offer has been made; asking uses that offer up.</summary>
    public List<WSRewardData> GenerateRewards(int gold)
    {
        if (isGoldGenerated)
            return [.. Enumerable.Range(0, RewardsPerOffer).Select(_ => Generate1AdditionReward())];
        GenerateGoldRewards(gold);
        return [];
    }

    public WSRewardData Generate1AdditionReward()
    {
        var entry = Weightable.Randomize(additionalRewards);
        var dropsEggs = DataManager.Instance.storyModeData.currentMap >= GameInformation.instance.eggDropUnlock;
        // An egg drawn before the story has reached the unlocking map is replaced by a second draw
        // without the egg entries, so it can't come up again.
        if (entry?.type == Kind.Egg && !dropsEggs)
            entry = Weightable.Randomize(additionalRewards.FindAll(other => other.type != Kind.Egg));
        // The integer draw leaves out its upper end, hence the + 1: min 1 and max 3 give 1, 2 or
        // 3. When nothing could be drawn, the reward is one stamina.
        return entry == null ? new(ItemID.stamina, 1) : Build(entry.type, Rng.Range(entry.min, entry.max + 1));
    }

    private static WSRewardData Build(Kind kind, int quantity)
    {
        var shop = GameInformation.instance.shopInfo.dailyShopInfo;
        return kind switch
        {
            Kind.Diamond => new(ItemID.diamond, quantity),
            Kind.Wing => new(ItemID.stamina, quantity),
            Kind.Gold => new(ItemID.gold, quantity),
            Kind.Egg => new(Eggs[Rng.Range(0, Eggs.Length)], quantity),
            Kind.PetShard => new(Weightable.Randomize(shop.myPoolPetShard)?.itemInfoId ?? ItemID.none, quantity),
            Kind.Soulstone => new(Weightable.Randomize(shop.myPoolSoulStone)?.itemInfoId ?? ItemID.none, quantity),
            Kind.Equipment => DrawEquipment() ?? new(),
            _ => new(),
        };
    }

    /// <summary>
    /// Null when the chest's pool yields no type, which Build turns into an empty reward. The drawn
    /// quantity plays no part for equipment.
    /// </summary>
    private static WSRewardData? DrawEquipment()
    {
        var chest = GameInformation.instance.listResourceInfo.shopNormalEquipmentEggRewardInfo;
        var type = chest.GetEquipmentType();
        // The rarity number is one below the grade, so grade 1 becomes rarity 0.
        return type == ItemID.none
            ? null
            : UtilitiesForWebserviceOffline.CreateRewardEquipment(
                type,
                (Rarity)(chest.gradeEquipmentRateInfo.GetGrade() - 1)
            );
    }
}
