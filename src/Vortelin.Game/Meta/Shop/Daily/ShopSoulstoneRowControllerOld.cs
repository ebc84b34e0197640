/*
 * Shows one boss-raid offer and sells it. SetData comes first and InitBasicData draws it, loading
 * the button with the price after any discount. A click checks stock and cash, then asks the
 * service; the reply takes the price, hands over the goods, saves and redraws.
 */
namespace Vortelin.Game;

/// <summary>A row of the boss-raid shop: one kind of pack, sold until its stock runs out.</summary>
public sealed class ShopSoulstoneRowControllerOld : Component
{
    private const float SoldAlpha = 0.7f;

    public required CanvasGroup mainContent;
    public required RewardCellController rewardCell;
    public required Label txtName;
    public required Label textNumberOfPack;
    public required ShopBuyButton btnBuy;
    public required Node sold;
    public Action? didBuyItem;

    public DailyShopItemDataOld itemData { get; private set; } = new();

    private static float PercentOff => ShopCounter.Sale?.percentDecreaseDailyShop ?? 0;

    public void SetData(DailyShopItemDataOld itemData) => this.itemData = itemData;

    public void InitBasicData()
    {
        // Without goods or a price the row keeps its present looks.
        if (itemData is not { item: { } goods, price: { } price })
            return;
        var isSold = itemData.numberOfPacks < 1;
        textNumberOfPack.Text = Loc.Format("Shop/Stock", itemData.numberOfPacks);
        mainContent.Alpha = isSold ? SoldAlpha : 1;
        sold.SetActive(isSold);
        txtName.Text = ShopGoods.NameOf(goods);
        rewardCell.SetData(goods);
        btnBuy.Node.SetActive(!isSold);
        btnBuy.Load(price.Less(PercentOff), _ => OnButtonBuyClickedBossRaid(), PercentOff > 0 ? price : null);
    }

    public void OnButtonBuyClickedBossRaid()
    {
        // The button holds the discounted price, so the player pays what was shown. It is kept
        // here for the reply, by which time the button may have been reloaded.
        var price = btnBuy.priceInfo;
        // Stock is tested before cash, so a sold-out row never prompts for more currency.
        if (itemData is not { item: { } goods, numberOfPacks: > 0 } || !ShopCounter.CanPayOrPrompt(price))
            return;
        WebserviceHelper.Instance.BuyBossRaidItem(
            goods,
            ServiceReply.Split<WSBuyDailyShopResponse>(
                reply => Deliver(goods, reply.item, price),
                ServiceReply.ShowError
            )
        );
    }

    private void Deliver(WSRewardData offered, WSRewardData received, PriceInfo price)
    {
        // Stock, cash and goods all change before the save, so that it follows the whole purchase.
        // The redraw then shows the new stock.
        itemData.numberOfPacks--;
        DataManager.Instance.inventoryData.ConsumeCash(price);
        ShopGoods.Deliver(offered, received);
        ApplicationManager.instance.LogEvent("boss_raid_shopping", new() { ["item_type"] = $"{itemData.rawItemID}" });
        BossRaidStorage.Instance.Save();
        InitBasicData();
        didBuyItem?.Invoke();
    }
}
