namespace Vortelin.Game;

/// <summary>The page of one special offer: its banner, its time and its items.</summary>
public sealed class SpecialOfferListRowController : Component
{
    /// <summary>Further taps are ignored until a purchase has ended, but no longer than this.</summary>
    private const float BusySeconds = 10;

    public required Label titleText;
    public required Label descriptionText;
    public required Image iconImage;
    public required Image banner;
    public required Image bgLine;
    public required OfferTimer timer;
    public required IReadOnlyList<SpecialOfferDetailRowController_1> rows;

    /// <summary>Called when an item has been bought or claimed.</summary>
    public Action? onClaimed;

    private WSSpecialOfferPack data = new();
    private double busyUntil;

    public void SetData(WSSpecialOfferPack offer)
    {
        data = offer;
        ShowLook();
        timer.Run(
            offer.expireTime,
            OfferTimer.FormatOffer,
            () => EventSystemServiceStatic.DispatchAll(EventNames.SpecialOfferEnded)
        );

        offer.SortItems();
        rows.ShowEach(offer.ItemInfos(), (row, item) => row.SetData(offer, item, OnBuyClick));
    }

    private void ShowLook()
    {
        (titleText.Text, descriptionText.Text) = (data.Info?.myName ?? "", data.Info?.description ?? "");
        banner.Sprite = data.Info?.background;
        if (data.Border is { } border)
            (iconImage.Sprite, bgLine.Color) = (border.iconSprite, border.tabLineColor);
    }

    private void OnBuyClick(SpecialOfferPackItemInfo item)
    {
        if (Time.Now < busyUntil)
            return;
        if (item.isAds)
        {
            // A video covers the page, and one that is broken off must not leave it busy.
            var offer = data;
            ShopCounter.ShowVideo(() => OnRewardVideoRewarded(offer, item));
            return;
        }
        busyUntil = Time.Now + BusySeconds;
        IAPManager.instance.InitiatePurchase(item.packageId, (_, _) => Finish());
    }

    private void OnRewardVideoRewarded(WSSpecialOfferPack offer, SpecialOfferPackItemInfo item)
    {
        offer.MarkBought(item.packageId);
        FreeOfferClaim.ReceiveAdsReward(item);
        AdsAnalytics.LogVideoComplete($"special_offer_{item.packageId}");
        MainMenuScreenController.Current?.CalculateBadgeForPanel(TabType.HOME);
        Finish();
    }

    private void Finish()
    {
        busyUntil = 0;
        if (IsActiveAndEnabled)
            onClaimed?.Invoke();
    }
}
