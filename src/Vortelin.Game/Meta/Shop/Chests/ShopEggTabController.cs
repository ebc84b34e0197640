/*
 * Builds the shop's egg and chest tab and keeps its rows current. RefreshList is a routine that
 * rebuilds the banners, sets up the super bonus, then shows the priced rows in the order of the
 * shop's listing and the two free rows after them. Show binds a row to its chest before filling
 * it, and hooks its didBuyAnEgg to RefreshAfterPurchase, so an opening in one row redraws the
 * others too.
 */
using ItemID = Vortelin.Game.ItemInfo.ItemID;

namespace Vortelin.Game;

/// <summary>The shop's eggs and chests: the running banners, the super bonus, and the premium and free rows.</summary>
public sealed partial class ShopEggTabController : ShopTabController
{
    private const float GrowSeconds = 0.2f;
    private const float GrowGapSeconds = 0.025f;

    public required ShopPanelRowSuperBonusController superBonusRowController;
    public required ShopPanelFreeEggRowController freeDroneController;
    public required ShopPanelFreeEggRowController freeEquipmentController;
    public required ShipShardChestRowShop shipShardChest;

    /// <summary>The priced rows by chest. A listed chest that has none gets one from the template.</summary>
    public required Dictionary<ItemID, ShopPanelRowController> pricedRows;
    public required ITemplate<ShopPanelRowController> rowTemplate;
    public required Node _rowContainer;

    /// <summary>
    /// Turns false only when RefreshList has run to its end, so a first build that is cut short
    /// plays its growing animation again.
    /// </summary>
    private bool firstTime = true;

    private static ShopData Shop => DataManager.Instance.shopData;

    /// <summary>
    /// Leaves out rows that are switched off, such as a soul stone chest that is off sale.
    /// </summary>
    private IEnumerable<ShopChestRow> ShownRows =>
        pricedRows
            .Values.Concat<ShopChestRow>([freeDroneController, freeEquipmentController])
            .Where(row => row.Node.ActiveSelf);

    public override IEnumerator RefreshList()
    {
        RebuildBanners();
        superBonusRowController.onDataChanged = () => onFreeStatusChanged?.Invoke();
        superBonusRowController.InitBasicData();
        foreach (var egg in Shop.myInfo.eggInfos)
        {
            // The new row is stored under its chest, so the next refresh finds it instead of
            // creating a second one.
            if (!pricedRows.TryGetValue(egg.itemId, out var row))
                pricedRows[egg.itemId] = row = rowTemplate.Create(_rowContainer);
            if (row == shipShardChest && !ShipShardChestRowShop.IsOnShow)
                row.Node.SetActive(false);
            else
                yield return Show(row, egg.itemId);
        }
        yield return Show(freeDroneController, Shop.freeDroneId);
        yield return Show(freeEquipmentController, Shop.freeEquipmentId);
        firstTime = false;
    }

    public override void InitCountdownData()
    {
        superBonusRowController.InitCountdownData();
        foreach (var row in ShownRows)
            row.InitCountdownData();
    }

    public override void OnHide() => ShopPanelController.UpdateBadges();

    public override int NumberOfGreenNotice()
    {
        DateTime[] freeTimes =
        [
            Shop.nextFreeDroneChest,
            Shop.nextFreeEquipmentChest,
            Shop.nextFreePremiumDroneChest,
            Shop.nextFreePremiumEquipmentChest,
        ];
        // Counts kinds of chest, not copies: five of one chest add 1. With one unseen banner and
        // two free openings due, the notice would show 4.
        var held = Shop.ChestsOnShow.Count(egg => DataManager.Instance.playerData.GetStackableItemNum(egg) > 0);
        return held + CountUnseenBanners() + freeTimes.Count(time => ShopCounter.SecondsUntil(time) < 1);
    }

    private IEnumerator Show(ShopChestRow row, ItemID egg)
    {
        row.SetData(egg);
        row.didBuyAnEgg = RefreshAfterPurchase;
        // Has to come before InitBasicData, which starts no countdown on an inactive node.
        row.Node.SetActive(true);
        row.InitBasicData();
        // Later refreshes skip the animation and the gap between rows.
        if (!firstTime)
            yield break;
        row.Node.Scale = Vector2.Zero;
        row.Node.TweenScale(1, GrowSeconds).Eased(Ease.InOutQuad);
        yield return Wait.Seconds(GrowGapSeconds);
    }

    private void RefreshAfterPurchase()
    {
        RebuildBanners();
        foreach (var row in ShownRows)
            row.InitBasicData();
        superBonusRowController.InitBasicData();
        onFreeStatusChanged?.Invoke();
    }
}
