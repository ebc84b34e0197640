namespace Vortelin.Game;

// Crediting rewards and showing them.
public static partial class UtilitiesForWebserviceOffline
{
    public static void ReceiveReward(WSRewardData reward) => RewardClaim.Keep(reward);

    /// <summary>Credits a reward; a pet or a piece gets freshly drawn skills or stats first.</summary>
    public static void CreateAndReceiveReward(WSRewardData reward)
    {
        if (MadeAnew(reward) is { } fresh)
            ReceiveReward(fresh);
    }

    /// <summary>Credits and saves a list of rewards in its first step, then shows them one by one.</summary>
    /// <param name="mailType">The kind of mail for eggs that the nest can't hold.</param>
    /// <param name="checkMission">Whether the rewards count as purchases for the missions.</param>
    public static IEnumerator ClaimReward(
        IEnumerable<WSRewardData> rewardDatas,
        MailDetail.MailType mailType,
        Action? onCompleted = null,
        bool checkMission = false
    )
    {
        var claim = new RewardClaim(RewardRoute.AtOnce, mailType);
        foreach (var reward in rewardDatas)
        {
            CountPurchase(reward, checkMission);
            claim.CreditAnew(reward);
        }
        yield return claim.Show();
        onCompleted?.Invoke();
    }

    /// <summary>Shows rewards one popup after another, those that ask for a choice first.</summary>
    /// <param name="mailed">Those that wait in the mail box, which their popups say.</param>
    public static IEnumerator CreatePopUpRewards(
        IEnumerable<WSRewardData> rewardDatas,
        bool isHasOtherReward,
        bool isHasVipReward,
        IReadOnlyCollection<WSRewardData>? mailed = null
    )
    {
        yield return PopupManager.Instance.ShowInTurn(rewardDatas, mailed);

        if (isHasOtherReward)
            PopupManager.Toast("UI/checkMailBox");
        if (MainMenuScreenController.Current is not { } menu)
            yield break;
        if (isHasOtherReward)
            menu.FakeNewMailIndicator();
        if (isHasVipReward)
        {
            menu.StartCountDownEnergy();
            menu.FakeNewLevelVip();
        }
        menu.UpdateCashValue();
    }

    /// <summary>Opens and credits paid eggs in its first step, then shows one after another what was in them.</summary>
    public static IEnumerator OpenRewards(ItemInfo.ItemID eggId, int quantity)
    {
        SLog.Log($"OpenReward {eggId}");
        var rewards = GetOpenRewardDatas(new WSRewardData(eggId, quantity));
        rewards.ForEach(ReceiveReward);
        foreach (var reward in rewards)
        {
            yield return PopupManager.Instance.CreatePopupReward(reward);
            yield return null;
        }
    }

    /// <summary>Nothing in the game uses it at present.</summary>
    public static IEnumerator OpenRewardSingle(ItemInfo.ItemID eggId) => OpenRewards(eggId, 1);

    /// <summary>Puts eggs into the free slots of the nest and mails the rest. Returns how many found a slot.</summary>
    public static int PlaceNestEggs(StackableItemData eggs, MailDetail.MailType mailType)
    {
        var placed = 0;
        for (; placed < eggs.quantity && Data.inventoryData.eggStoreData.canAddEgg; placed++)
            Data.inventoryData.eggStoreData.AddEgg(eggs.infoId, Data.mountData.currentMountType);
        CreateMail(new WSRewardData(eggs.infoId, eggs.quantity - placed), mailType);
        return placed;
    }

    /// <summary>Notes what the offers and, if it was bought, the missions want to know of a reward.</summary>
    internal static void CountPurchase(WSRewardData reward, bool countsForMissions)
    {
        if (reward.AsItem is not { } stack)
            return;
        var id = stack.infoId;
        if (id is ItemInfo.ItemID.petEgg2 or ItemInfo.ItemID.equipmentEgg2)
        {
            CountMission(MissionInfomation.MissionValueType.BuyInGachaShop);
        }
        else if (ItemInfo.IsItemAPetShard(id))
        {
            Data.shopData.dailyShopV2.LogBuyPetShardHistory(ItemInfo.PetTypeFromItemId(id), stack.quantity);
        }
        else if (ItemInfo.ItemTypeForId(id) == ItemType.MountSoulStone && !ItemInfo.IsItemSelectableSoulstone(id))
        {
            CountMission(MissionInfomation.MissionValueType.BuySoulstone);
            Data.shopData.dailyShopV2.LogBuyMountSoulstoneHistory(ItemInfo.MountTypeFromItemId(id), stack.quantity);
        }

        void CountMission(MissionInfomation.MissionValueType kind)
        {
            if (countsForMissions)
                Data.missionData.AddValueToOrderedMission(kind, 1, null, true);
        }
    }
}
