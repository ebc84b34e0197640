namespace Vortelin.Game;

/// <summary>The week's offers of the boss-raid shop. Saved: the fields' names and order are the format.</summary>
public class BossRaidShopData
{
    private List<DailyShopItemDataOld>? _listItem = [];

    public List<DailyShopItemDataOld> ListItem => _listItem ??= [];

    public static SOBossRaidShopInfo ShopInfo => GameInformation.instance.bossRaidInfo.ShopInfo;

    /// <summary>The pet food that an item stands for in this shop; null for an ordinary item.</summary>
    public static WSRewardData? GenerateReward(ItemInfo.ItemID id) =>
        id switch
        {
            ItemInfo.ItemID.Glowbit => Food(IPetInfo.PetType.PetFoodExp, level: 1, stars: 4),
            ItemInfo.ItemID.Dadovuv => Food(IPetInfo.PetType.PetFoodSkill, level: 1, stars: 4),
            ItemInfo.ItemID.Glowbit3 => Food(IPetInfo.PetType.PetFoodExp, level: 30, stars: 3),
            ItemInfo.ItemID.Glowbit4 => Food(IPetInfo.PetType.PetFoodExp, level: 40, stars: 4),
            ItemInfo.ItemID.Glowbit5 => Food(IPetInfo.PetType.PetFoodExp, level: 50, stars: 5),
            _ => null,
        };

    /// <summary>Unless forced, every draw starts from the week's seed, so that the offers hold all week.</summary>
    public static ItemWithWeight GetRandomItemFromPool(List<ItemWithWeight> candidates, bool forced)
    {
        var random = forced ? null : new SeededRandom(BossRaidStorage.Instance.Data.CurrentSeed);
        return WeightedPick.From(candidates, candidate => candidate.Weight, random) ?? candidates[0];
    }

    /// <summary>Draws the offers again. Each slot keeps its stock unless <paramref name="refreshQuantity"/> is set.</summary>
    public void Refresh(bool forced, bool refreshQuantity)
    {
        var picks = new List<ItemWithWeight>();
        foreach (var slot in ShopInfo.ListSlotItem)
        {
            var unseen = slot.ItemPool.FindAll(offer =>
                !picks.Exists(pick => pick.ItemID == offer.ItemID && pick.Quantity == offer.Quantity)
            );
            picks.Add(GetRandomItemFromPool(unseen.Count > 0 ? unseen : slot.ItemPool, forced));
        }

        var previous = refreshQuantity ? [] : ListItem;
        _listItem =
        [
            .. picks.Select(
                (pick, slot) =>
                {
                    // The same record, since a row that shows it may go on selling from it.
                    var offer =
                        previous.ElementAtOrDefault(slot) ?? new DailyShopItemDataOld { numberOfPacks = pick.Packs };
                    offer.rawItemID = pick.ItemID;
                    offer.item = GenerateReward(pick.ItemID) ?? new WSRewardData(pick.ItemID, pick.Quantity);
                    offer.price = new PriceInfo(PriceInfo.Currency.BossCoin, pick.PricePerPack);
                    return offer;
                }
            ),
        ];
    }

    /// <summary>Drops what <see cref="Refresh"/> can draw again.</summary>
    internal void KeepOnlyStock() =>
        _listItem = ListItem.ConvertAll(offer => new DailyShopItemDataOld { numberOfPacks = offer.numberOfPacks });

    private static WSRewardData Food(IPetInfo.PetType kind, int level, int stars) =>
        WSRewardData.OfPet(
            new WSPetDetail
            {
                petType = kind,
                level = level,
                levelEvolution = stars,
            }
        );
}
