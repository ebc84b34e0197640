/*
 * Shows both cards from the data the screen was opened with, then rebuilds that data from the hub
 * after a card purchase, an events change or a finished countdown. All of these paths end in
 * SetData.
 */
namespace Vortelin.Game;

/// <summary>The two monthly cards, side by side.</summary>
public sealed class GuiMonthlyPack : StoreScreen, IFollowsEvents
{
    public required GuiMonthlyCard guiMonthlyCard;
    public required GuiMonthlyCard guiSuperMonthlyCard;

    /// <summary>
    /// Falls back to empty data, so a missing or different data object does not throw here.
    /// </summary>
    private GuiMonthlyPackData View => _uiControllerData as GuiMonthlyPackData ?? new();

    protected override void Refresh() => SetData(View.GuiMonthlyCardData, View.GuiSuperMonthlyCardData);

    protected override void OnPurchaseSuccess(string? productId)
    {
        if (productId is Products.MonthlyCard or Products.SuperMonthlyCard)
            RefreshData();
    }

    protected override void OnClosed()
    {
        // Read before the base closes, so the callback does not depend on the screen data
        // afterwards.
        var onFinish = View.OnFinish;
        base.OnClosed();
        onFinish?.Invoke();
    }

    /// <summary>
    /// A null entry leaves that card as it was.
    /// </summary>
    private void SetData(GuiMonthlyCardData? normal, GuiMonthlyCardData? super)
    {
        if (normal != null)
            guiMonthlyCard.SetData(normal, OnFinishCountdown);
        if (super != null)
            guiSuperMonthlyCard.SetData(super, OnFinishCountdown);
    }

    public void RefreshData() =>
        SetData(
            Hub.GetMonthlyCardData(Info.MonthlyPackConfig.GetMonthlyPackData(), isNormalCard: true),
            Hub.GetMonthlyCardData(Info.MonthlyPackConfig.GetSuperMonthlyPackData(), isNormalCard: false)
        );

    public void OnEventsChanged() => RefreshData();

    private void OnFinishCountdown()
    {
        // Recalculated first, so that the refresh reads the state after the expiry.
        ApplicationManager.instance.CalculateMonthlyPackData();
        RefreshData();
    }
}
