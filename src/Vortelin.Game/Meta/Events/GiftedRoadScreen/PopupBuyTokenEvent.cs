/*
 * Fills the title with the season's token name, the packs and the time limit, on opening and again
 * whenever the events change, so an open popup follows the calendar.
 */
namespace Vortelin.Game;

/// <summary>The shop of the road's tokens.</summary>
public sealed class PopupBuyTokenEvent : BackKeyPanel, IFollowsEvents
{
    public required BuySVTokenController buySVTokenController;
    public required Label txtMedalTitle;
    public required TokenTimeLimit timeLimit;

    protected override string BackKeyEntry => "PopupBuyMedalEvent";

    public void RefreshUI()
    {
        txtMedalTitle.Text = Loc.Format("UI/FortuneTree/BuyMedalTittle", GiftedRoad.TokenName);
        buySVTokenController.Refresh();
        timeLimit.Refresh();
    }

    public void OnEventsChanged() => RefreshUI();

    protected override void OnOpening() => RefreshUI();
}
