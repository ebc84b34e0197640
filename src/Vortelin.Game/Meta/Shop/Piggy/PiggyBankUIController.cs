/*
 * Wraps the piggy row in a popup and keeps it in step with events and purchases. Refresh redraws
 * the row, then the glow and the info; a piggy purchase runs it too, before the home panel and the
 * listeners of EndPiggyBank are told. Closing sends PiggyBankRefresh and has the home panel work
 * out its badge again.
 */
namespace Vortelin.Game;

/// <summary>The piggy bank's popup.</summary>
public sealed class PiggyBankUIController : StoreScreen, IFollowsEvents
{
    public required PiggyBankRowController piggyBankRow;
    public required Node imgGlowPig;
    public required Node infoHolder;

    /// <summary>Shows the next run's piggy in place of the last one's, or closes if there is none.</summary>
    public void OnEventsChanged()
    {
        if (Data.metaEvent_20_Data is { isStillActive: true })
            Refresh();
        else
            OnButtonCloseClicked();
    }

    protected override void Refresh()
    {
        piggyBankRow.Refresh();
        imgGlowPig.SetActive(!Player.IsPiggyBankFull());
        infoHolder.SetActive(Data.metaEvent_20_Data is { IsEventFinished: false });
        // Can raise the flag but not lower it: a full piggy leaves it as it was.
        HomePanelController.HAS_READ_PIGGY_BANK |= !Player.IsPiggyBankFull();
    }

    protected override void OnPurchaseSuccess(string? productId)
    {
        if (productId == null || !Constant.IsPiggyBankPackId(productId))
            return;
        Refresh();
        Hub.homePanel.CheckAndShowSpecialOfferButton();
        EventSystemServiceStatic.DispatchAll(EventNames.EndPiggyBank);
    }

    protected override void OnClosed()
    {
        EventSystemServiceStatic.DispatchAll(EventNames.PiggyBankRefresh);
        Hub.homePanel.CalculateNotificationBadge();
        base.OnClosed();
    }
}
