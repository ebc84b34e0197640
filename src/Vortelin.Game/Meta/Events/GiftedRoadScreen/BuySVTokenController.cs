namespace Vortelin.Game;

/// <summary>The packs of the road's tokens that are sold for money.</summary>
public sealed class BuySVTokenController : Component
{
    public required IReadOnlyList<SVPackItem> ListSVPacks;

    public void Refresh() =>
        ListSVPacks.ShowEach(
            GameInformation.instance.cashShopInfo.EventGiftedRoadTokenPacks,
            (cell, pack) =>
            {
                if (pack.rewards is not [{ AsItem: { } tokens }, ..])
                    return;
                cell.Load(
                    new ShopItemData
                    {
                        itemId = tokens.infoId,
                        quantity = tokens.quantity,
                        priceInfo = new(PriceInfo.Currency.iap, 1, pack.packageId),
                    }
                );
                cell.LoadVipPoint(pack.rewards.VipPoints());
            }
        );
}

/// <summary>One pack of tokens.</summary>
public sealed class SVPackItem : ShopItemUi
{
    public required Label vipPointText;

    public void LoadVipPoint(int vipPoint) => vipPointText.Text = "+" + Loc.Format("UI/VipPoint", vipPoint);
}
