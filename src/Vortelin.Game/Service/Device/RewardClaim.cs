using ItemID = Vortelin.Game.ItemInfo.ItemID;

namespace Vortelin.Game;

/// <summary>Credits the rewards of one claim and notes what the player is to be shown.</summary>
internal sealed class RewardClaim(MailDetail.MailType mailType, bool countsForMissions)
{
    public List<WSRewardData> Shown { get; } = [];
    public bool HasSentMail { get; private set; }
    public bool HasReachedVipLevel { get; private set; }

    public void Credit(WSRewardData reward)
    {
        if (reward.AsItem is { } stack)
            CreditItem(reward, stack);
        else if (reward.AsPet != null || reward.AsEquipment != null)
            Receive(reward);
    }

    private void CreditItem(WSRewardData reward, StackableItemData stack)
    {
        CountPurchase(stack);
        switch (stack.infoId)
        {
            case ItemID.vipPoint:
                HasReachedVipLevel |= UtilitiesForWebserviceOffline.CheckVipReward(stack.quantity);
                HasSentMail |= HasReachedVipLevel;
                Receive(reward);
                break;
            case ItemID.RandomSoulStone:
                // Its popup credits the soulstone that the player picks.
                Shown.Add(reward);
                break;
            case var id when OpensAtOnce(id):
                UtilitiesForWebserviceOffline.GetOpenRewardDatas(reward).ForEach(Receive);
                break;
            case var id when ItemInfo.IsItemAnEgg(id):
                PlaceEggs(stack);
                break;
            default:
                Receive(reward);
                break;
        }
    }

    public static bool OpensAtOnce(ItemID id) =>
        id is >= ItemID.petLegendaryEgg and <= ItemID.petEggWater or ItemID.Glowbit or ItemID.Dadovuv
        || (UtilitiesForWebserviceOffline.IsStackableChest(id) && !UtilitiesForWebserviceOffline.StaysStacked(id));

    private void CountPurchase(StackableItemData stack)
    {
        var id = stack.infoId;
        if (id is ItemID.petEgg2 or ItemID.equipmentEgg2)
        {
            CountMission(MissionInfomation.MissionValueType.BuyInGachaShop);
        }
        else if (ItemInfo.IsItemAPetShard(id))
        {
            DailyShop.LogBuyPetShardHistory(ItemInfo.PetTypeFromItemId(id), stack.quantity);
        }
        else if (ItemInfo.ItemTypeForId(id) == ItemType.MountSoulStone && !ItemInfo.IsItemSelectableSoulstone(id))
        {
            CountMission(MissionInfomation.MissionValueType.BuySoulstone);
            DailyShop.LogBuyMountSoulstoneHistory(ItemInfo.MountTypeFromItemId(id), stack.quantity);
        }
    }

    private static DailyShopData DailyShop => DataManager.Instance.shopData.dailyShopV2;

    private void CountMission(MissionInfomation.MissionValueType kind)
    {
        if (countsForMissions)
            DataManager.Instance.missionData.AddValueToOrderedMission(kind, 1, null, true);
    }

    private void PlaceEggs(StackableItemData eggs)
    {
        var placed = UtilitiesForWebserviceOffline.PlaceNestEggs(eggs, mailType);
        if (placed > 0)
            Shown.Add(new WSRewardData(eggs.infoId, placed));
        HasSentMail |= placed < eggs.quantity;
    }

    private void Receive(WSRewardData reward)
    {
        Shown.Add(reward);
        UtilitiesForWebserviceOffline.ReceiveReward(reward);
    }
}
