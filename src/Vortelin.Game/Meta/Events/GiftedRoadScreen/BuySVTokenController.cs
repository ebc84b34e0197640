/*
 * Fills a fixed list of cells with the cash shop's token packs, matched by index. Refresh hides
 * the cells beyond the last pack; in the others the pack's first reward becomes the goods and its
 * package id the in-app price. The VIP points among the rewards go to a label of their own through
 * LoadVipPoint.
 */
namespace Vortelin.Game;

/// <summary>The packs of the road's tokens that are sold for money.</summary>
public sealed class BuySVTokenController : Component
{
    public required IReadOnlyList<SVPackItem> ListSVPacks;

    public void Refresh()
    {
        var packs = GameInformation.instance.cashShopInfo.EventGiftedRoadTokenPacks;
        foreach (var (index, cell) in ListSVPacks.Index())
        {
            // With three packs and five cells, the cells at 3 and 4 are hidden.
            cell.Node.SetActive(index < packs.Count);
            if (packs.ElementAtOrDefault(index) is not { rewards: [{ AsItem: { } tokens }, ..] } pack)
                continue;
            cell.Load(
                new ShopItemData
                {
                    itemId = tokens.infoId,
                    quantity = tokens.quantity,
                    priceInfo = new(PriceInfo.Currency.iap, 1, pack.packageId),
                },
                _ => EventSystemServiceStatic.DispatchAll(EventNames.RefreshCurrency)
            );
            cell.LoadVipPoint(pack.rewards.VipPoints());
        }
    }
}

/// <summary>One pack of tokens.</summary>
public sealed class SVPackItem : ShopItemUi
{
    public required Label vipPointText;

    public void LoadVipPoint(int vipPoint) => vipPointText.Text = "+" + Loc.Format("UI/VipPoint", vipPoint);
}
