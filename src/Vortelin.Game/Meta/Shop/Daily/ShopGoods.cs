using static Vortelin.Game.MissionInfomation;

namespace Vortelin.Game;

/// <summary>Names and hands over the goods of a shop slot.</summary>
public static class ShopGoods
{
    public static string NameOf(WSRewardData goods) =>
        (
            goods.AsPet is { } pet
                ? NameOf(GameInformation.instance.GetPetInfo(pet.petType))
                : GameInformation
                    .instance.GetItemInfo(goods.AsItem?.infoId ?? goods.AsEquipment?.infoId ?? ItemInfo.ItemID.none)
                    ?.myName
        ) ?? "";

    /// <summary>
    /// For soul stones and shards, how far the player is with gathering them, as all the packs together may not summon anything;
    /// or that they, or a Soul Chest, would do nothing for the player. Null for all other goods.
    /// </summary>
    public static string? NoteOf(WSRewardData goods, int packs) =>
        goods.AsItem is not { infoId: var id } ? null
        : ItemInfo.IsShipShardChest(id) && !DataManager.Instance.mountData.CanUseSoulChests ? Loc.Get("Shop/NoUse")
        : ItemInfo.ItemTypeForId(id) is not (ItemType.MountSoulStone or ItemType.PetShard) ? null
        : DataManager.Instance.mountData.GrownMountOf(id) != null ? Loc.Get("Shop/NoUse")
        : Loc.Format("Shop/Gathered", ItemTooltip.OwnedAmountOf(id), packs);

    /// <summary>Credits and shows what the service answered for the goods on offer.</summary>
    public static void Deliver(WSRewardData offered, WSRewardData received)
    {
        var claim = new RewardClaim(RewardRoute.AtOnce, MailDetail.MailType.Event);
        claim.Credit(received);
        if (received.AsItem is { } stack)
            Record(stack);
        if (offered.AsItem?.infoId is ItemInfo.ItemID.petEgg2 or ItemInfo.ItemID.equipmentEgg2)
            ShopCounter.CountMission(MissionValueType.BuyInGachaShop);
        Scheduler.Run(
            UtilitiesForWebserviceOffline.CreatePopUpRewards(claim.Shown, claim.HasSentMail, claim.HasReachedVipLevel)
        );
        MainMenuScreenController.Current?.UpdateCashValue();
    }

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

    /// <summary>Food has a face and stars like any pet, so who has none yet would buy it as their first.</summary>
    private static string? NameOf(IPetInfo? pet) =>
        pet != null && IPetInfo.IsFood(pet.petType) ? Loc.Format("Shop/PetFood", pet.petName, pet.kind) : pet?.petName;
}
