/*
 * Shows one exchange offer and buys a single pack of it at a time. HandleBuySucess sends the
 * request, and the reply goes to ClaimReward, which updates the stock, grants the goods, saves and
 * then tells the tab to refresh. Grant chooses a path by the kind of goods: mount, item, or pet
 * and equipment. A failed purchase in tokens leads to the token shop, and other failures go to the
 * base class.
 */
using MissionValueType = Vortelin.Game.MissionInfomation.MissionValueType;

namespace Vortelin.Game;

/// <summary>One offer of the road's exchange, which sells its packs one after the other.</summary>
public sealed class GiftedRoadShipRowController : SubmarineShipRowController
{
    /// <summary>The button's face for an ordinary price, and for tokens.</summary>
    public required IReadOnlyList<Sprite?> spriteButtons;

    public Action? didBuyItem;
    public Action<MountDetail>? onHadBoughtBrivel;

    /// <summary>
    /// Zero unless the sale event is available and in force.
    /// </summary>
    protected override float PercentDiscountPurchase =>
        Data.GetAvailableMetaEventWithType(IEventData.Type.MetaEvent_05) is MetaEvent_05_Data { IsInForce: true } sale
            ? sale.percentDecreaseEventFortuneTree
            : 0;

    public override void InitBasicData(DailyShopItemData slot, int slotIndex)
    {
        base.InitBasicData(slot, slotIndex);
        var face = spriteButtons[CurrentPrice.currency == PriceInfo.Currency.fortuneToken ? 1 : 0];
        shopBuyButton.buttonComponent.Image?.Sprite = face;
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

    private void ClaimReward(WSRewardData? goods, PriceInfo paid)
    {
        itemData.numberOfPacks--;
        GiftedRoad.LogExchange("fortune_tree", CurrentReward, CurrentPrice, paid);
        // A reply without goods skips the grant alone; the stock, the save and the refresh go on.
        if (goods != null)
            Grant(goods);
        DataManager.SaveOrDefer();
        MainMenuScreenController.Current?.UpdateCashValue();
        didBuyItem?.Invoke();
    }

    private void Grant(WSRewardData goods)
    {
        // Mounts are tested first, so goods that hold one are summoned and never reach the item or
        // pet paths.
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
            // A pet is made again from the mailbox's random stream before it is received; if that
            // gives null, the pet from the reply is used.
            if (goods.AsPet != null)
                goods =
                    UtilitiesForWebserviceOffline.MadeAnew(
                        goods,
                        RandomProvider.Stream(RandomProvider.MailBoxNormalEgg)
                    ) ?? goods;
            UtilitiesForWebserviceOffline.ReceiveReward(goods);
            PopupManager.Instance.CreatePopupReward(goods);
            // Items have their missions checked within ClaimReward, while pets and equipment are
            // counted here.
            Count(goods.AsPet != null ? MissionValueType.BuyPet : MissionValueType.BuyEquipment);
        }
    }

    private void Summon(MountDetail mount, int? evolution)
    {
        mount.ForcedSummon();
        // Without a level in the goods, the mount keeps the evolution it has after the summon. The
        // level must be set before the passive skill is unlocked and before the check for the
        // maximum below, since both concern the mount as bought.
        if (evolution is { } level)
        {
            mount.levelEvolution = level;
            mount.UnlockPassiveSkill();
        }
        if (mount.IsMaxLevelEvolution())
            Data.achievementData.AddValueToAchievement(AchievementValueType.Brivel5Stars, 1);
        Count(MissionValueType.SummonOrEvolveBrivel);
        // Raised before ClaimReward saves and before the tab refreshes.
        onHadBoughtBrivel?.Invoke(mount);
    }
}
