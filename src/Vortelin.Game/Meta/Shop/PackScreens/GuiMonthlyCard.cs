/*
 * Fills one card from its data and hands the running time to a timer. SetData can be called again
 * on the same card: price, diamonds and timer follow the new data, while the benefit lines stay as
 * first built.
 */
namespace Vortelin.Game;

/// <summary>One monthly card: its benefits, its price and, while it runs, its time. Buying it again extends it.</summary>
public sealed class GuiMonthlyCard : Component
{
    public required ITemplate<GuiMonthlyCardItem> lineTemplate;
    public required Node itemHolder;
    public required Node panelDiamond;
    public required Label txtTotalDiamond;
    public required SalePriceView price;
    public required OfferTimer panelExpired;
    public Color itemColor;

    public void SetData(GuiMonthlyCardData data, Action onFinishCountdown)
    {
        panelDiamond.SetActive(data.TotalDiamondValue > 0);
        txtTotalDiamond.Text = Loc.Format("UI/MonthlyPack/TotalDiamond", data.TotalDiamondValue);
        price.Show(data.ProductId, data.OriginalPricePercent);
        // Lines are created only into an empty holder, so a refresh does not double them.
        if (itemHolder.ChildCount == 0)
            foreach (var line in data.MonthlyCardItemDatas.Where(IsWorthSelling))
                lineTemplate.Create(itemHolder).SetData(line, itemColor);

        if (data.IsPaid)
            panelExpired.Run(data.ExpiredDate, FormatTimeLeft, onFinishCountdown);
        else
            panelExpired.Node.SetActive(false);
    }

    /// <summary>An end to ads is nothing to praise while there are none.</summary>
    private static bool IsWorthSelling(GuiMonthlyCardItemData line) =>
        line.RewardType != MonthlyRewardType.RemoveUnwantedAds || AdsMediation.HasUnwantedAds;

    /// <summary>
    /// Days is the whole-day part: 47 hours left reads as 1 day, and 23 hours switches to the clock
    /// with an empty unit.
    /// </summary>
    private static string FormatTimeLeft(TimeSpan left) =>
        left.Days < 1
            ? Loc.Format("UI/MonthlyCard/Expired", TimeText.Clock(left), "")
            : Loc.Format("UI/MonthlyCard/Expired", left.Days, Loc.Format("UI/Day", left.Days));
}
