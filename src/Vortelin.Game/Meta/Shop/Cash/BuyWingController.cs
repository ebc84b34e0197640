namespace Vortelin.Game;

/// <summary>Stamina for diamonds.</summary>
public sealed class BuyWingController : CurrencyTabController<ShopItemUi>
{
    protected override int RowCount => Packs.wingPacks.Count;

    protected override bool LoadRow(ShopItemUi row, int index)
    {
        if (Packs.wingPacks.Find(pack => pack.packageId == index) is not { } pack)
            return false;

        var ware = Ware(index, ItemInfo.ItemID.stamina, pack.wing, InDiamonds(pack.CurrentPrice));
        ware.oldPriceInfo = pack.CurrentPrice == pack.diamond ? null : InDiamonds(pack.diamond);
        row.Load(ware, _ => AskToBuy(pack, ware));
        return true;
    }

    private void AskToBuy(WSWingPack pack, ShopItemData ware)
    {
        var price = pack.CurrentPrice;
        PopupManager.Confirm(
            Loc.Format("Error/ExchangeDiamondToWing", price, pack.wing),
            () =>
            {
                // A discount may have ended before the answer.
                if (pack.CurrentPrice <= price)
                    Buy(pack, ware);
                else
                    AskToBuy(pack, ware);
            }
        );
    }

    private void Buy(WSWingPack pack, ShopItemData ware)
    {
        // A discount may have ended since the cell was filled.
        Refresh();
        if (!ShopCounter.CanPayOrPrompt(InDiamonds(pack.CurrentPrice)))
            return;
        WebserviceHelper.Instance.ExchangeDiamondToWing(
            pack.packageId,
            (ok, error, _) =>
            {
                if (ok)
                    FinishExchange("buy_wing", pack.packageId, pack.wing, ware);
                else
                    PopupManager.Warn(error);
            }
        );
    }
}
