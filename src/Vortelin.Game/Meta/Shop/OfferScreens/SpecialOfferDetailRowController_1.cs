/*
 * SetData draws one item, bought for money or for a video, and sends its taps to the page through
 * onBuyClicked. Whether it is sold comes from the parent offer and decides the points, the button,
 * the badge and the colours. The page fills its rows again on every refresh, so each state has to
 * be set in both directions.
 */
namespace Vortelin.Game;

/// <summary>One item on the page of a special offer.</summary>
public sealed class SpecialOfferDetailRowController_1 : Component
{
    public required Label txtName;
    public required ShopBuyButton shopBuyButton;
    public required Node soldIcon;
    public required Label soldText;
    public required VipPointsView objVipPoint;
    public required RewardCellController bigRewardCell;
    public required Image bigRewardLight;
    public required RewardCellList cells;
    public required CanvasGroup goods;
    public required Image imageBGButton;
    public required Image imageTitleLine;

    public void SetData(
        WSSpecialOfferPack parentPack,
        SpecialOfferPackItemInfo info,
        Action<SpecialOfferPackItemInfo> onBuyClicked
    )
    {
        var isSold = parentPack.HasBought(info.packageId);
        var rewards = info.rewards.WithoutVipPoints().ToList();
        txtName.Text = info.myName;
        // The first reward takes the big cell and the rest go to the list, so the order of the
        // rewards matters. With none, the big cell is hidden and the list gets nothing.
        bigRewardCell.Node.SetActive(rewards.Count > 0);
        if (rewards.Count > 0)
            bigRewardCell.SetData(rewards[0]);
        cells.Show(rewards.Skip(1));
        // Passing zero for a sold item is meant to hide the points, since VipPointsView shows
        // itself only for a figure above zero.
        objVipPoint.ShowWithBonus(isSold ? 0 : info.rewards.VipPoints());
        shopBuyButton.Load(
            info.isAds ? new PriceInfo { currency = PriceInfo.Currency.ads } : StorePrice.Of(info.packageId),
            _ => onBuyClicked(info)
        );

        SetSold(isSold);
        soldText.Key = ShopCounter.SoldTerm(info.isAds);
        // The badge also needs a video that is ready; the list refreshes when one has loaded,
        // which brings the badge up.
        ShopCounter.SetBadge(Node, info.isAds && !isSold && AdsMediation.Instance.IsRewardedVideoReady());
        // Without a border there are no colours to choose from, and the row keeps those it has.
        if (parentPack.Border is not { } border)
            return;
        // Sold is tested first, so that a claimed video item turns grey as well.
        if (isSold)
            Paint(border.grayColor, border.grayColor);
        else if (info.isAds)
            Paint(border.adsTitleColor, border.adsButtonColor);
        else
            Paint(border.titleColor, border.buttonColor);
    }

    private void SetSold(bool isSold)
    {
        goods.GreyAmount = isSold ? 1 : 0;
        soldIcon.SetActive(isSold);
        bigRewardLight.Node.SetActive(!isSold);
        shopBuyButton.Node.SetActive(!isSold);
    }

    private void Paint(Color title, Color button)
    {
        txtName.Color = imageTitleLine.Color = bigRewardLight.Color = title;
        imageBGButton.Color = button;
    }
}
