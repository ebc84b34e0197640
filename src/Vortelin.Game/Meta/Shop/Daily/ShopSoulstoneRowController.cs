/*
 * Shows the current pack of one daily shop slot and sells it. Load stores the slot and its place,
 * and InitBasicData, which must follow, draws the goods, price and stock. A purchase asks the
 * service, whose reply lowers the stock and hands over the goods through ShopGoods. The row works
 * on the slot object it was given and keeps no copy, so the lower stock shows in the shop data as
 * well.
 */
namespace Vortelin.Game;

/// <summary>A slot of the daily shop, which sells its packs one after the other.</summary>
public class ShopSoulstoneRowController : ShopItemUi
{
    public required RewardCellController rewardCell;
    public required Label txtName;
    public required Label txtStock;

    /// <summary>Lies over the row once it is sold out.</summary>
    public required Node sold;
    public required Label soldText;

    /// <summary>Turns grey once the row is sold out.</summary>
    public CanvasGroup? mainContent;
    public Node? goNoti;
    public Image? imgBorder;
    public Sprite? spBorderFree;
    public Sprite? spBorderNormal;

    /// <summary>Without a limit the row never shows as sold out.</summary>
    public bool hasLimit = true;
    public Action? didBuyItem;
    public Action<ShopSoulstoneRowController>? OnClicked;

    private bool isSold;

    public DailyShopItemData itemData { get; private set; } = new();
    public int index { get; private set; }
    /// <summary>
    /// Looked up anew at each read, so it follows the stock. A place past the end, or a pack whose
    /// draw gave nothing, yields an empty reward, which spares callers a null check.
    /// </summary>
    public WSRewardData CurrentReward => itemData.listItems.ElementAtOrDefault(itemData.CurrentPackIndex) ?? new();

    /// <summary>Before any discount.</summary>
    public PriceInfo CurrentPrice => PriceOf(itemData);

    /// <summary>What <see cref="Load"/> takes for a slot.</summary>
    public static ShopItemData ItemFor(int index, DailyShopItemData slot) =>
        new()
        {
            priceInfo = PriceOf(slot),
            extData = slot,
            extStr = $"{index}",
        };

    /// <summary>
    /// A pack paid for with a video counts as free, just like one without a price.
    /// </summary>
    public static bool IsFreeReward(ShopItemData item) =>
        item.priceInfo.currency is PriceInfo.Currency.ads or PriceInfo.Currency.free;

    public override void Load(
        ShopItemData shopItemData,
        Action<ShopItemData>? onBuySuccess = null,
        Action<ShopItemData, string>? onBuyFailed = null,
        bool showPopupBuyIfNotEnough = true
    )
    {
        base.Load(shopItemData, onBuySuccess, onBuyFailed, showPopupBuyIfNotEnough);
        // The slot and its place travel in the general-purpose fields that ItemFor fills, the
        // place as text. If either doesn't fit, the row keeps the slot it had.
        if (shopItemData.extData is DailyShopItemData slot && int.TryParse(shopItemData.extStr, out int place))
            SetData(place, slot);
        ShowWhetherFree();
    }

    public void SetData(int index, DailyShopItemData itemData) => (this.index, this.itemData) = (index, itemData);

    public virtual void InitBasicData()
    {
        UpdateItemName(CurrentReward);
        rewardCell.SetData(CurrentReward, forceHideBorderForSoulstone: true);
        // Comes before SetSold, which judges whether the pack is free by the price set here.
        ShowPrice(ShopCounter.Sale?.percentDecreaseDailyShop ?? 0);
        SetSold(hasLimit && itemData.numberOfPacks < 1);
    }

    public virtual void UpdateItemName(WSRewardData reward)
    {
        txtName.Text = ShopGoods.NameOf(reward);
        txtStock.Text = Loc.Format("Shop/Stock", itemData.numberOfPacks);
        // The stock is shown from two packs up; for a last pack the row itself says enough.
        txtStock.Node.SetActive(itemData.numberOfPacks > 1);
    }

    public void SetSold(bool isSold)
    {
        // Set first, because ShowWhetherFree reads it at the end: a sold-out row must lose its
        // free border and badge.
        this.isSold = isSold;
        sold.SetActive(isSold);
        soldText.Key = ShopCounter.SoldTerm(IsFreeReward(shopItemData));
        shopBuyButton.Node.SetActive(!isSold);
        mainContent?.GreyAmount = isSold ? 1 : 0;
        ShowWhetherFree();
    }

    public bool ShouldShowNoti(ShopItemData item) => !isSold && IsFreeReward(item);

    public override void HandlePrecheck(ShopItemData itemData, bool success)
    {
        base.HandlePrecheck(itemData, success);
        // Listeners hear of each precheck, whether or not it succeeded.
        OnClicked?.Invoke(this);
    }

    public override void HandleBuySucess(ShopItemData itemData)
    {
        WebserviceHelper.Instance.BuyDailyShop(
            index,
            ServiceReply.Split<WSBuyDailyShopResponse>(Deliver, ServiceReply.ShowError)
        );
        // The base saves, so it comes last: the price and the goods go into one save.
        base.HandleBuySucess(itemData);
        // The tab puts its own InitBasicData here, so one purchase redraws the whole list.
        didBuyItem?.Invoke();
    }

    /// <summary>Binds the button to the current pack's price, less so many percent.</summary>
    protected void ShowPrice(float percentOff)
    {
        // Starts from the slot's undiscounted price each time, so repeated redraws don't stack the
        // discount. The old price is passed on only when there is a discount to show.
        shopItemData.priceInfo = CurrentPrice.Less(percentOff);
        shopItemData.oldPriceInfo = percentOff > 0 ? CurrentPrice : null;
        shopBuyButton.Load(shopItemData.priceInfo, OnClickBuy, shopItemData.oldPriceInfo, onPrecheck: PrecheckBuy);
    }

    /// <summary>
    /// A slot without a price at the current place gets currency none and amount 0, so the button
    /// still has something to load.
    /// </summary>
    private static PriceInfo PriceOf(DailyShopItemData slot) =>
        slot.listPrices.ElementAtOrDefault(slot.CurrentPackIndex) ?? new PriceInfo(PriceInfo.Currency.none, 0);

    private void Deliver(WSBuyDailyShopResponse reply)
    {
        // Kept before the stock falls, since CurrentReward is looked up afresh and could then name
        // the next pack.
        var offered = CurrentReward;
        itemData.numberOfPacks--;
        ApplicationManager.instance.LogEvent("daily_shop_buy", new() { ["item_type"] = offered.GetItemTypeStr() });
        ShopCounter.CountMission(MissionInfomation.MissionValueType.BuyInDailyShop);
        ShopGoods.Deliver(offered, reply.item);
    }

    private void ShowWhetherFree()
    {
        // The border and the badge are both optional, and a row without them skips the step.
        imgBorder?.Sprite = ShouldShowNoti(shopItemData) ? spBorderFree : spBorderNormal;
        goNoti?.SetActive(ShouldShowNoti(shopItemData));
    }
}
