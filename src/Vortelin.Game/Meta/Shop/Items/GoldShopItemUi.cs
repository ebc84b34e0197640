namespace Vortelin.Game;

/// <summary>A cell of gold, which can show the smaller amount that it used to hold.</summary>
public class GoldShopItemUi : ShopItemUi
{
    public required Label oldQuantityText;

    public void LoadOldQuantity(int oldQuantity)
    {
        oldQuantityText.Text = QuantityText(oldQuantity);
        oldQuantityText.Node.SetActive(true);
    }
}

/// <summary>A cell of diamonds, with its VIP points and the ribbon of a doubled first purchase.</summary>
public sealed class DiamondShopItemUi : GoldShopItemUi
{
    public required Label vipPointText;
    public required Node x2Ribbon;

    public override void Load(
        ShopItemData shopItemData,
        Action<ShopItemData>? onBuySuccess = null,
        Action<ShopItemData, string>? onBuyFailed = null,
        bool showPopupBuyIfNotEnough = true
    )
    {
        base.Load(shopItemData, onBuySuccess, onBuyFailed, showPopupBuyIfNotEnough);
        x2Ribbon.SetActive(false);
    }

    public void LoadX2(int num)
    {
        quantityText?.Text = $"{num:N0} <color=#FFF442>+ {num:N0}</color>";
        x2Ribbon.SetActive(true);
    }

    public void LoadVipPoint(int vipPoint)
    {
        if (vipPoint < 1)
            return;
        vipPointText.Text = $"(+{vipPoint:N0}";
        vipPointText.Node.Parent?.SetActive(true);
    }
}
