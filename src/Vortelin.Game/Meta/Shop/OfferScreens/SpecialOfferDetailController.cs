/*
 * Show stores the offer, logs and counts the presentation, then opens the panel and fills it.
 * While enabled, the panel listens for finished purchases and rebuilds its rows after each, so
 * sold packs and the number left stay current. The timer closes it when the offer ends.
 */
namespace Vortelin.Game;

/// <summary>The paid items of one special offer, each with its description.</summary>
public sealed class SpecialOfferDetailController : BackKeyPanel
{
    public required Label txtTitle;
    public required Label txtPackLeft;
    public required OfferTimer timeLeft;
    public required Node rowContainer;
    public required ITemplate<SpecialOfferDetailRowController> rowTemplate;
    public required IapRemoveAdsInfo anyPurchaseWillRemoveAds;

    private WSSpecialOfferPack data = new();
    private bool isAutoPopup;

    public void Show(WSSpecialOfferPack data, bool isAutoPopup)
    {
        (this.data, this.isAutoPopup) = (data, isAutoPopup);
        ApplicationManager.instance.LogEvent(
            "present_offer",
            new() { ["item_name"] = data.GetSpecialOfferName(), ["OpenBy"] = isAutoPopup ? "AutoPopup" : "User" }
        );
        WSSpecialOfferPack.CountPresentation();
        Show();
        RefreshUI();
    }

    /// <summary>
    /// The event is static, so it must be dropped in OnDisable; otherwise a closed panel would go
    /// on refreshing, and reopening would subscribe it twice.
    /// </summary>
    protected override void OnEnable() => IAPManager.onPurchaseSuccess += OnPurchaseSuccess;

    protected override void OnDisable() => IAPManager.onPurchaseSuccess -= OnPurchaseSuccess;

    private void OnPurchaseSuccess(string? productId) => RefreshUI();

    private void RefreshUI()
    {
        txtTitle.Text = data.Info?.myName ?? "";
        var packs = data.ItemInfos().FindAll(item => !item.isAds);
        // Counts the packs not yet bought: with three paid packs and one bought it reads 2/3.
        txtPackLeft.Text = $"{packs.Count(item => !data.HasBought(item.packageId))}/{packs.Count}";
        anyPurchaseWillRemoveAds.Refresh();
        // Rows are made afresh each time because a Clicked handler is added to each below. On a
        // kept row the handlers would pile up and one tap would start several purchases.
        rowContainer.ClearChildren();
        foreach (var item in packs)
        {
            var row = rowTemplate.Create(rowContainer);
            row.SetData(item, isSold: data.HasBought(item.packageId));
            row.btnBuy.Clicked += () => IAPManager.instance.InitiatePurchase(item.packageId, isAutoPopup);
        }
        // Run stops the previous countdown, so repeated refreshes leave one running.
        timeLeft.Run(data.expireTime, OfferTimer.FormatOffer, OnButtonCloseClicked);
    }
}
