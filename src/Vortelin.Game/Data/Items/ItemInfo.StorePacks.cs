/*
 * Links the pack items to store products and unfolds them into their text and rewards. ProductIdOf
 * builds the product id from an item's position in its run of ids, and the other two methods rely
 * on it. Diamond packs are the exception for rewards: they are found by position in the cash shop
 * table, while other packs are looked up among the special offers by product id.
 */
namespace Vortelin.Game;

// Items that stand for a whole store pack, as a mail carries them.
public partial class ItemInfo
{
    /// <summary>
    /// Both ends count, hence the added one.
    /// </summary>
    private const int DiamondPackCount = ItemID.IAP_PACKAGE_DIAMOND_PACK_6 - ItemID.IAP_PACKAGE_DIAMOND_PACK_1 + 1;

    /// <summary>The store product that the item stands for, or null.</summary>
    public static string? ProductIdOf(ItemID id)
    {
        // Each run gives null for an id outside it, which passes the question on to the next; an
        // id in none of them ends as null.
        return id switch
        {
            ItemID.IAP_PACKAGE_PIGGY_BANK => Products.PiggyBank,
            ItemID.IAP_PACKAGE_BATTLE_PASS => Products.SeasonPass,
            _ => Numbered(
                "com.tallowfern.brivel.dailyoffer",
                ItemID.IAP_PACKAGE_DAILY_OFFER_1,
                ItemID.IAP_PACKAGE_DAILY_OFFER_8
            )
                ?? Numbered(
                    "com.tallowfern.brivel.loginpack",
                    ItemID.IAP_PACKAGE_LOGIN_PACK_1,
                    ItemID.IAP_PACKAGE_LOGIN_PACK_3
                )
                ?? Numbered(
                    "co.tallowfern.brivel.pack",
                    ItemID.IAP_PACKAGE_DIAMOND_PACK_1,
                    ItemID.IAP_PACKAGE_DIAMOND_PACK_6
                )
                ?? Numbered(
                    "com.tallowfern.brivel.playgameoffer",
                    ItemID.IAP_PACKAGE_GAME_OFFER_1,
                    ItemID.IAP_PACKAGE_GAME_OFFER_6
                )
                ?? Numbered(
                    "com.tallowfern.brivel.weeklyoffer",
                    ItemID.IAP_PACKAGE_WEEKLY_OFFER_1,
                    ItemID.IAP_PACKAGE_WEEKLY_OFFER_8
                ),
        };

        // Product numbers start at one: the first id of a run gives the prefix followed by 1, and
        // an id two higher gives 3.
        string? Numbered(string prefix, ItemID first, ItemID last) =>
            id >= first && id <= last ? prefix + (id - first + 1) : null;
    }

    public static void GetDescriptionIAPPackage(ItemID id, out string text)
    {
        text = ProductIdOf(id) is { } product
            ? IAPManager.instance.getProductDescription(product)
            : Loc.Get("UI/MailPerson");
    }

    /// <summary>What the pack holds; empty for an item that is no pack.</summary>
    public static void GetListRewardIAPPackage(ItemID id, out List<WSRewardData> list)
    {
        var tables = GameInformation.instance;
        // Negative for ids numbered before the first diamond pack, so the test below needs both
        // bounds.
        var diamondPack = id - ItemID.IAP_PACKAGE_DIAMOND_PACK_1;
        list = [];
        if (diamondPack is >= 0 and < DiamondPackCount)
        {
            // A table with too few packs leaves the list empty, and the special offers are not
            // tried instead.
            if (tables.cashShopInfo.diamondPacks.Count >= DiamondPackCount)
                list.AddRange(tables.cashShopInfo.diamondPacks[diamondPack].rewards);
        }
        else if (ProductIdOf(id) is { } product && tables.specialOfferInfo.GetItem(product) is { } offer)
        {
            list.AddRange(offer.rewards);
        }
    }
}
