/*
 * Fills the cells of the gold tab and exchanges diamonds for gold. LoadRow ties each cell to a
 * pack; a tap leads to AskToBuy, consent leads to Exchange, and the receipt follows only if the
 * service answers ok.
 */
namespace Vortelin.Game;

/// <summary>Gold for diamonds. The largest pack has no cell.</summary>
public sealed class BuyCoinController : CurrencyTabController<GoldShopItemUi>
{
    protected override int RowCount => Packs.goldPacks.Count - 1;

    protected override bool LoadRow(GoldShopItemUi row, int index)
    {
        // Package ids count from 1 and cells from 0, so cell 0 shows pack 1. False hides the cell.
        if (Packs.goldPacks.Find(pack => pack.packageId == index + 1) is not { } pack)
            return false;

        var ware = Ware(index, ItemInfo.ItemID.gold, pack.CurrentGold, InDiamonds(pack.diamond));
        row.Load(ware, _ => AskToBuy(pack, ware));
        row.LoadOldQuantity(pack.gold);
        row.oldQuantityText.Node.SetActive(pack.CurrentGold != pack.gold);
        return true;
    }

    private static void AskToBuy(WSGoldPack pack, ShopItemData ware) =>
        PopupManager.Confirm(
            Loc.Format("Error/ExchangeDiamondToGold", pack.diamond, ware.quantity),
            () => Exchange(pack, ware)
        );

    private static void Exchange(WSGoldPack pack, ShopItemData ware) =>
        WebserviceHelper.Instance.ExchangeDiamondToGold(
            pack.packageId,
            (ok, error, _) =>
            {
                // The log gets the pack's plain gold, the receipt the quantity that the cell
                // offered.
                if (ok)
                    FinishExchange("buy_coin", pack.packageId, pack.gold, ware);
                else
                    PopupManager.Warn(error);
            }
        );
}
