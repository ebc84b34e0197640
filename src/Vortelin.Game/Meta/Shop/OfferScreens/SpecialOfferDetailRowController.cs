/*
 * SetData fills the row from an item and a sold flag. It doesn't handle the tap itself:
 * SpecialOfferDetailController attaches the purchase to btnBuy after creating the row.
 */
namespace Vortelin.Game;

/// <summary>One item in the detail of a special offer.</summary>
public sealed class SpecialOfferDetailRowController : Component
{
    public required Image imgPackIcon;
    public required Image background;
    public required Label txtName;
    public required Label txtDescription;
    public required Label txtPrice;
    public required Button btnBuy;
    public required VipPointsView vipPoints;
    public required RewardCellList cells;

    public void SetData(SpecialOfferPackItemInfo info, bool isSold)
    {
        (txtName.Text, txtDescription.Text) = (info.myName, info.description);
        (imgPackIcon.Sprite, background.Sprite) = (info.icon, info.background);
        txtPrice.Text = isSold ? Loc.Get("Shop/SoldOut") : StorePrice.Text(info.packageId);
        // Keeps a sold item from being bought again while its row stays visible.
        btnBuy.Interactable = !isSold;
        // Points have their own view, so the cells below are given the rewards without them.
        vipPoints.ShowWithBonus(info.rewards.VipPoints());
        cells.Show(info.rewards.WithoutVipPoints());
    }
}
