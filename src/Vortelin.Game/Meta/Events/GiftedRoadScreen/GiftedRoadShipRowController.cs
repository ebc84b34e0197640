using MissionValueType = Vortelin.Game.MissionInfomation.MissionValueType;

namespace Vortelin.Game;

/// <summary>One offer of the road's exchange, which sells its packs one after the other.</summary>
public sealed class GiftedRoadShipRowController : ShopItemUi
{
    public required RewardCellController rewardCell;

    /// <summary>Shows the creature that the goods are, or are for.</summary>
    public required Image imgIcon;
    public required IReadOnlyList<Node> stars;
    public required Label txtName;
    public required Label txtStock;
    public required Node soldOut;

    /// <summary>The button's face for an ordinary price, and for tokens.</summary>
    public required IReadOnlyList<Sprite?> spriteButtons;

    public Action? didBuyItem;
    public Action<MountDetail>? onHadBoughtBrivel;

    private DailyShopItemData itemData = new();
    private int index;
    private WSRewardData CurrentReward = new();
    private PriceInfo CurrentPrice = new();

    private static DataManager Data => DataManager.Instance;

    private static float PercentDiscountPurchase =>
        Data.GetAvailableMetaEventWithType(IEventData.Type.MetaEvent_05) is MetaEvent_05_Data { IsInForce: true } sale
            ? sale.percentDecreaseEventFortuneTree
            : 0;

    /// <summary>The player's record of the mount that a reward is; null for other rewards.</summary>
    public static MountDetail? MountOf(WSRewardData? reward) =>
        reward?.type == WSRewardData.RewardType.mount ? Data.mountData.GetMountDetail(reward.rewardMount) : null;

    public void InitBasicData(DailyShopItemData slot, int slotIndex)
    {
        (itemData, index) = (slot, slotIndex);
        CurrentReward = slot.listItems[slot.CurrentPackIndex] ?? new();
        CurrentPrice = slot.listPrices[slot.CurrentPackIndex] ?? new();
        var asked = new PriceInfo(CurrentPrice)
        {
            price = MetaEvent_05_Data.Discount(CurrentPrice.price, PercentDiscountPurchase),
        };
        Load(
            new ShopItemData { priceInfo = asked, oldPriceInfo = PercentDiscountPurchase > 0 ? CurrentPrice : null },
            onBuySuccess: null
        );
        shopBuyButton
            .buttonComponent
            .Image
            ?.Sprite = spriteButtons[asked.currency == PriceInfo.Currency.fortuneToken ? 1 : 0];
        shopBuyButton.Node.SetActive(slot.numberOfPacks > 0);
        soldOut.SetActive(slot.numberOfPacks <= 0);
        txtStock.Text = Loc.Format("Road/Stock", slot.numberOfPacks);
        ShowGoods();
    }

    public override void HandleBuySucess(ShopItemData item) =>
        WebserviceHelper.Instance.BuyGiftedRoadFeaturedExchange(
            index,
            1,
            ServiceReply.BehindOverlay<WSBuyDailyShopResponse>(reply => ClaimReward(reply.item, item.priceInfo))
        );

    public override void HandleBuyFailed(ShopItemData item, string msg)
    {
        if (item.priceInfo.currency == PriceInfo.Currency.fortuneToken)
            GiftedRoad.OfferTokens();
        else
            base.HandleBuyFailed(item, msg);
    }

    private static void Count(MissionValueType type) => Data.missionData.AddValueToOrderedMission(type, 1);

    private static int? EvolutionOf(WSRewardData reward) =>
        int.TryParse(reward.extendData, out var level) ? level : null;

    private static (string? Name, Sprite? Model, int Stars) Describe(WSRewardData reward)
    {
        if (MountOf(reward) is { } mount)
        {
            var level = EvolutionOf(reward) ?? mount.levelEvolution;
            return (mount.myInfo.mountName, mount.GetCurrentModelInfo(level).modelSprite, level);
        }
        if (reward.AsPet is { } pet && GameInformation.instance.GetPetInfo(pet.petType) is { } kind)
            return (kind.petName, kind.GetFinalModelSprite(), kind.rarityValue);
        return (
            GameInformation
                .instance.GetItemInfo(reward.AsItem?.infoId ?? reward.AsEquipment?.infoId ?? ItemInfo.ItemID.none)
                ?.myName,
            null,
            0
        );
    }

    private void ShowGoods()
    {
        var (name, model, starCount) = Describe(CurrentReward);
        txtName.Text = name ?? "";
        stars.ShowFirst(starCount);
        imgIcon.Sprite = model;
        imgIcon.Node.SetActive(model != null);
        rewardCell.Node.SetActive(model == null);
        rewardCell.SetData(CurrentReward);
    }

    private void ClaimReward(WSRewardData? goods, PriceInfo paid)
    {
        itemData.numberOfPacks--;
        ApplicationManager.instance.LogEvent(
            "event_exchange_item",
            new()
            {
                ["event_id"] = "fortune_tree",
                ["reward"] = CurrentReward.GetItemTypeStr(),
                ["currency"] = $"{CurrentPrice.currency}",
                ["price"] = CurrentPrice.price,
            }
        );
        GiftedRoad.LogSpentDiamonds(CurrentReward, paid);
        if (goods != null)
            Grant(goods);
        ApplicationManager.enableSave = true;
        MainMenuScreenController.Current?.UpdateCashValue();
        didBuyItem?.Invoke();
    }

    private void Grant(WSRewardData goods)
    {
        if (MountOf(goods) is { } mount)
        {
            Summon(mount, EvolutionOf(goods));
        }
        else if (goods.AsItem != null)
        {
            Scheduler.Run(
                UtilitiesForWebserviceOffline.ClaimReward([goods], MailDetail.MailType.Event, checkMission: true)
            );
        }
        else
        {
            if (goods.AsPet != null)
                goods =
                    UtilitiesForWebserviceOffline.MadeAnew(
                        goods,
                        RandomProvider.Stream(RandomProvider.MailBoxNormalEgg)
                    ) ?? goods;
            UtilitiesForWebserviceOffline.ReceiveReward(goods);
            PopupManager.Instance.CreatePopupReward(goods);
            Count(goods.AsPet != null ? MissionValueType.BuyPet : MissionValueType.BuyEquipment);
        }
    }

    private void Summon(MountDetail mount, int? evolution)
    {
        mount.ForcedSummon();
        if (evolution is { } level)
        {
            mount.levelEvolution = level;
            mount.UnlockPassiveSkill();
        }
        if (mount.IsMaxLevelEvolution())
            Data.achievementData.AddValueToAchievement(AchievementValueType.Brivel5Stars, 1);
        Count(MissionValueType.SummonOrEvolveBrivel);
        onHadBoughtBrivel?.Invoke(mount);
    }
}
