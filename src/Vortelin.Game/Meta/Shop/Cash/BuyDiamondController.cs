/*
 * Fills the cells of the diamond tab with store products, adding the event bonus and the mark for
 * a doubled first purchase. Refresh loads the cells through LoadRow, and runs again whenever
 * BuyIapSuccess is dispatched.
 */
namespace Vortelin.Game;

/// <summary>Diamonds from the store. One of the two smallest packs has no cell.</summary>
public sealed class BuyDiamondController : CurrencyTabController<DiamondShopItemUi>
{
    private const int LargestPack = 6;

    /// <summary>Doubled packs are pointed out once in a run.</summary>
    private static bool showedX2Notify;

    /// <summary>
    /// The flag is static and outlives the tab, so it has to be reset at shutdown.
    /// </summary>
    static BuyDiamondController() => GameLoop.ResetOnShutdown(() => showedX2Notify = false);

    protected override int RowCount => Packs.diamondPacks.Count - 1;

    /// <summary>
    /// Cell 0 is pack 1 or pack 2, depending on the remote setting. The next cells go on from 3:
    /// cell 1 is pack 3, cell 4 is pack 6, and higher ones stay at 6.
    /// </summary>
    public static string IndexToProductId(int index) =>
        Products.DiamondPack(
            index == 0 && FirebaseInit.GetInt(RemoteKeys.diamond_pack_min) == 1 ? 1 : Math.Min(index + 2, LargestPack)
        );

    public override void Refresh()
    {
        base.Refresh();
        // Must follow the base call, in which LoadRow still reads the old value; set earlier, the
        // badges would never show.
        showedX2Notify = true;
    }

    protected override void OnCreate() =>
        EventSystemServiceStatic.AddListener<string>(this, EventNames.BuyIapSuccess, OnBuyIAPSuccess);

    protected override void OnDestroy() =>
        EventSystemServiceStatic.RemoveListener<string>(this, EventNames.BuyIapSuccess, OnBuyIAPSuccess);

    protected override bool LoadRow(DiamondShopItemUi row, int index)
    {
        var productId = IndexToProductId(index);
        if (Packs.diamondPacks.Find(pack => pack.packageId == productId) is not { } pack)
            return false;

        var plain = pack.rewards.Sum(reward => reward.QuantityOf(ItemInfo.ItemID.diamond));
        int diamonds = DataManager.Instance.metaEvent_18_Data is { IsInForce: true } bonus
            ? bonus.WithBonus(plain)
            : plain;
        row.Load(Ware(index, ItemInfo.ItemID.diamond, diamonds, StorePrice.Of(productId)), onBuySuccess: null);
        row.LoadOldQuantity(plain);
        // The plain amount appears only if the event bonus changes it.
        row.oldQuantityText.Node.SetActive(diamonds != plain);
        row.LoadVipPoint(IAPManager.VipPointsWithBonus(pack.rewards.VipPoints()));

        var isDoubled = DataHelper.DoubleFirstBuyDiamond(productId);
        if (isDoubled)
            row.LoadX2(diamonds);
        ShopCounter.SetBadge(row.Node, isDoubled && !showedX2Notify);
        return true;
    }

    private void OnBuyIAPSuccess(string productId) => Refresh();
}
