/*
 * Sells and opens the soul stone chest, priced by the live event while there is one and by the
 * shop's listing otherwise. InitBasicData fills the row through the base class, then runs a second
 * countdown for the time that the offer has left. A purchase passes through BuyEgg to the base
 * class, which calls CreditOpenings to roll and credit the stones before any popup is shown.
 */
namespace Vortelin.Game;

/// <summary>The chest of soul stones, whose prices and time on sale come from a live event.</summary>
public sealed class ShipShardChestRowShop : ShopPanelRowController
{
    public required Node _rectTimer;
    public required Label _txtClock;

    /// <summary>
    /// Counts down the offer. The base class has its own routine for the free opening, so both can
    /// run at once.
    /// </summary>
    private Routine? timer;

    /// <summary>Also once it is off sale, for whoever still has one to open.</summary>
    public static bool IsOnShow =>
        Offer?.canShow == true
        || Shop.GetCurrentChapterPacks().Count > 0
        || Data.playerData.GetStackableItemNum(ItemInfo.ItemID.shipShardChest1) > 0;

    /// <summary>
    /// Zero also hides the ticket caption, which ShowTickets shows only for a positive number.
    /// </summary>
    protected override int TicketsPerOpening => 0;

    private static MetaEvent_ShipShardChest? Offer => Data.metaEvent_ShipShardChest;

    public override DateTime GetNextFreeTime() => Shop.nextFreeShipShardChest;

    public override void InitBasicData()
    {
        base.InitBasicData();
        timer?.Stop();
        // With no event, or one that lasts forever, the timer box is hidden and no countdown
        // starts.
        _rectTimer.SetActive(Offer is { isForever: false });
        if (Offer is { isForever: false } offer)
            timer = StartRoutine(CountDownOffer(offer));
    }

    /// <summary>
    /// Once the offer has run out, the row stays only if the player still holds a chest to open.
    /// </summary>
    public void HideWhenTimeOut() => Node.SetActive(GetFreeRemain() > 0);

    protected override (PriceInfo Price, int OldAmount) OfferFor(int quantity) =>
        Offer switch
        {
            null => base.OfferFor(quantity),
            var offer when quantity == 1 => (Diamonds(offer.buyX1Price), offer.buyX1OldPrice),
            var offer => (Diamonds(offer.buyX10Price), offer.buyX10OldPrice),
        };

    protected override void BuyEgg(int quantity, PriceInfo price)
    {
        // Set before the base call, since CanPayOrPrompt runs in there and the prompt's source has
        // to be known by then.
        if (price.currency == PriceInfo.Currency.diamond && !Data.inventoryData.CanBuyWithPrice(price))
            PromptForResourceController.purchased_from_ui = "ship_shard_chest";
        base.BuyEgg(quantity, price);
    }

    protected override void UseFreeOpening() => Shop.OnReceiveFreeChest(eggId);

    protected override IEnumerator CreditOpenings(PriceInfo price, int quantity)
    {
        var stream = RandomProvider.Stream(RandomProvider.ShopShipShardChest);
        var openings = new List<List<WSRewardData>>();
        for (var i = 0; i < quantity; i++)
            openings.Add(UtilitiesForWebserviceOffline.CreateRewardsWhenBuyEgg(eggId, stream, useGuarantee: true));
        // The stones are credited here, before the routine is returned, so the rewards don't
        // depend on the popups being played to the end.
        foreach (var stones in openings.SelectMany(opening => opening))
            ApplicationManager.instance.ReceiveReward(stones, updateCashValue: false);
        return ShowOpenings(openings);
    }

    private static PriceInfo Diamonds(int amount) => new(PriceInfo.Currency.diamond, amount);

    private static IEnumerator ShowOpenings(List<List<WSRewardData>> openings)
    {
        foreach (var (index, opening) in openings.Index())
            yield return PopupManager.Instance.CreatePopupRewardShipShard(opening, runScaleAnim: index == 0);
    }

    private IEnumerator CountDownOffer(MetaEvent_ShipShardChest offer)
    {
        while (offer.IsInForce)
        {
            _txtClock.Text = TimeText.TwoDigitDays(EventTime.Until(offer.timeToInActive));
            yield return Wait.Seconds(1);
        }
        HideWhenTimeOut();
    }
}
