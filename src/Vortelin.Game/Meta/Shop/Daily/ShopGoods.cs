/*
 * Finds the display name of a shop slot's goods and, after a purchase, credits them, records them
 * and refreshes the cash display. Both shop row controllers call Deliver from their service
 * replies; taking the price and lowering the stock stay with the rows.
 */
using static Vortelin.Game.MissionInfomation;

namespace Vortelin.Game;

/// <summary>Names and hands over the goods of a shop slot.</summary>
public static class ShopGoods
{
    public static string NameOf(WSRewardData goods) =>
        (
            goods.AsPet is { } pet
                ? GameInformation.instance.GetPetInfo(pet.petType)?.petName
                : GameInformation
                    .instance.GetItemInfo(goods.AsItem?.infoId ?? goods.AsEquipment?.infoId ?? ItemInfo.ItemID.none)
                    ?.myName
        ) ?? "";

    /// <summary>Credits and shows what the service answered for the goods on offer.</summary>
    public static void Deliver(WSRewardData offered, WSRewardData received)
    {
        var claim = new RewardClaim(RewardRoute.AtOnce, MailDetail.MailType.Event).Credit(received);
        if (received.AsItem is { } stack)
            Record(stack);
        // Looks at the offer, not at the answer, because the answer for a chest need not be the
        // chest itself.
        if (offered.AsItem?.infoId is ItemInfo.ItemID.petEgg2 or ItemInfo.ItemID.equipmentEgg2)
            ShopCounter.CountMission(MissionValueType.BuyInGachaShop);
        Scheduler.Run(claim.Show());
        MainMenuScreenController.Current?.UpdateCashValue();
    }

    /// <summary>
    /// Only soulstones and pet shards enter the daily shop's history, and of these only soulstones
    /// count towards a mission. Boss-raid purchases pass through here too.
    /// </summary>
    private static void Record(StackableItemData stack)
    {
        var history = DataManager.Instance.shopData.dailyShopV2;
        switch (ItemInfo.ItemTypeForId(stack.infoId))
        {
            case ItemType.MountSoulStone:
                ShopCounter.CountMission(MissionValueType.BuySoulstone);
                history.LogBuyMountSoulstoneHistory(ItemInfo.MountTypeFromItemId(stack.infoId), stack.quantity);
                break;
            case ItemType.PetShard:
                history.LogBuyPetShardHistory(ItemInfo.PetTypeFromItemId(stack.infoId), stack.quantity);
                break;
        }
    }
}
