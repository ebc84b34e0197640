/*
 * Lays out the pack's rewards as tiles, with VIP points taken out and shown in their own view.
 * Everything is read from the screen data, and a purchase of that same product closes the screen
 * and then tells the opener.
 */
namespace Vortelin.Game;

/// <summary>The starter pack, which closes once it has been bought.</summary>
public sealed class GuiStarterPack : StoreScreen
{
    public required ITemplate<GuiStarterPackItem> tileTemplate;
    public required Node itemContent;
    public required Image imgBrivel;
    public required Label txtName;
    public required Label txtHint;
    public required VipPointsView vipPoints;
    public required SalePriceView price;

    private GuiStarterPackData View => _uiControllerData as GuiStarterPackData ?? new();

    protected override void Refresh()
    {
        (imgBrivel.Sprite, txtName.Text) = (View.BrivelSprite, Loc.Get(View.KeyName));
        // A null Brivel gets the plain hint too.
        txtHint.Key = View.Brivel is { hasSummoned: true } ? "StarterPack/HintOwned" : "StarterPack/Hint";
        vipPoints.Show(View.ItemDatas.Select(item => item.RewardData).VipPoints());
        price.Show(View.ProductId, View.OriginalPricePercent);
        // Old tiles go first, or a second Refresh would append a duplicate set.
        itemContent.ClearChildren();
        foreach (var item in View.ItemDatas.Where(item => item.RewardData.AsItem?.infoId != ItemInfo.ItemID.vipPoint))
            tileTemplate.Create(itemContent).SetData(item);
    }

    protected override void OnPurchaseSuccess(string? productId)
    {
        // Purchases of other products leave the screen open.
        if (productId != View.ProductId)
            return;
        OnButtonCloseClicked();
        View.OnPurchaseSuccess?.Invoke();
    }
}
