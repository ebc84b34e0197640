/*
 * Fills the cells of the stamina tab and exchanges diamonds for stamina. A tap leads from
 * LoadRow's callback to AskToBuy and on consent to Buy, which checks the diamonds before it calls
 * the service.
 */
namespace Vortelin.Game;

/// <summary>Stamina for diamonds.</summary>
public sealed class BuyWingController : CurrencyTabController<ShopItemUi>
{
    protected override int RowCount => Packs.wingPacks.Count;

    protected override bool LoadRow(ShopItemUi row, int index)
    {
        // Package ids count from 0 here, unlike those of gold, so the cell's index is the id
        // itself.
        if (Packs.wingPacks.Find(pack => pack.packageId == index) is not { } pack)
            return false;

        var ware = Ware(index, ItemInfo.ItemID.stamina, pack.wing, InDiamonds(pack.CurrentPrice));
        // Null when the current price equals the plain one, so that an old price is given only
        // where it differs.
        ware.oldPriceInfo = pack.CurrentPrice == pack.diamond ? null : InDiamonds(pack.diamond);
        row.Load(ware, _ => AskToBuy(pack, ware));
        return true;
    }

    private static void AskToBuy(WSWingPack pack, ShopItemData ware) =>
        PopupManager.Confirm(
            Loc.Format("Error/ExchangeDiamondToWing", pack.CurrentPrice, pack.wing),
            () => Buy(pack, ware)
        );

    private static void Buy(WSWingPack pack, ShopItemData ware)
    {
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
