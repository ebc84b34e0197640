/*
 * Shows one offer at a time on a single page that is refilled when the tab changes. Shown holds
 * the current offer, and Refresh replaces it when it is no longer the running one of its type,
 * then redraws tabs, page and badges. Taps, claims, ended offers and newly loaded videos all lead
 * to Refresh. The offers themselves come from the screen's data through Running.
 */
namespace Vortelin.Game;

/// <summary>The special offers that are running, each on a page behind its tab.</summary>
public sealed class SpecialOfferListController : StoreScreen
{
    /// <summary>The kinds in the order of their tabs.</summary>
    public static readonly IReadOnlyList<SpecialOfferPackType> Tabs =
    [
        SpecialOfferPackType.PlayGameOffer,
        SpecialOfferPackType.WeeklyOffer,
        SpecialOfferPackType.DailyOffer,
        SpecialOfferPackType.Starter,
    ];

    /// <summary>The list opens on the first of these that is running.</summary>
    private static readonly SpecialOfferPackType[] Urgency =
    [
        SpecialOfferPackType.Starter,
        SpecialOfferPackType.PlayGameOffer,
        SpecialOfferPackType.DailyOffer,
        SpecialOfferPackType.WeeklyOffer,
    ];

    /// <summary>
    /// Matched with Tabs by position, so the button for PlayGameOffer has to come first and the one
    /// for Starter last.
    /// </summary>
    public required IReadOnlyList<ButtonOffer> _listButtonOffer;
    public required SpecialOfferListRowController page;
    public required Node emptyNote;
    public required SpecialOfferDetailController specialOfferDetail;

    /// <summary>Null when no offer is running.</summary>
    public WSSpecialOfferPack? Shown { get; private set; }

    public void ShowTab(SpecialOfferPackType type)
    {
        // A tap on the tab already open stops here, so it doesn't count as another presentation.
        if (Running(type) is not { } offer || offer == Shown)
            return;
        Shown = offer;
        WSSpecialOfferPack.CountPresentation();
        Refresh();
    }

    public void OnDetailsClicked()
    {
        if (Shown != null)
            specialOfferDetail.Show(Shown, isAutoPopup: false);
    }

    /// <summary>
    /// Forgetting the last offer makes the next Refresh choose by Urgency and count a presentation.
    /// </summary>
    protected override void OnOpened() => Shown = null;

    protected override void Refresh()
    {
        // The type last shown is tried first, then the order of Urgency. If a daily offer ends and
        // another daily one is running, the page stays on that tab; if not, a running Starter
        // comes next. On a fresh opening Starter is simply tried twice.
        if (Shown == null || Running(Shown.type) != Shown)
        {
            // The day's offer gives way to the next day's.
            Shown = Urgency.Prepend(Shown?.type ?? Urgency[0]).Select(Running).FirstOrDefault(offer => offer != null);
            // Counted only when the offer changes, so a refresh after a claim adds nothing.
            if (Shown != null)
                WSSpecialOfferPack.CountPresentation();
        }

        // Choosing the offer has to come first, because the tabs are marked by the type of Shown.
        foreach (var (type, button) in Tabs.Zip(_listButtonOffer))
        {
            button.Node.SetActive(Running(type) != null);
            if (type == Shown?.type)
                button.SetEnable();
            else
                button.SetDisable();
        }
        emptyNote.SetActive(Shown == null);
        page.Node.SetActive(Shown != null);
        if (Shown != null)
            page.SetData(Shown);
        RefreshBadgetNotification();
    }

    protected override void OnCreate()
    {
        // A purchase or claim changes what is sold and which badges are due, so the page asks for
        // a full refresh.
        page.onClaimed = Refresh;
        EventSystemServiceStatic.AddListener(this, EventNames.SpecialOfferEnded, RunRefreshUI);
        EventSystemServiceStatic.AddListener(this, EventNames.RewardedAdLoaded, RunRefreshUI);
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        EventSystemServiceStatic.RemoveListener(this, EventNames.SpecialOfferEnded, RunRefreshUI);
        EventSystemServiceStatic.RemoveListener(this, EventNames.RewardedAdLoaded, RunRefreshUI);
    }

    protected override void OnClosed()
    {
        // What was bought or claimed here can change the offer button and badge on the home panel,
        // so both are worked out again on closing.
        Hub.homePanel.CheckAndShowSpecialOfferButton();
        Hub.homePanel.CalculateNotificationBadge();
        base.OnClosed();
        EventSystemServiceStatic.DispatchAll(EventNames.SpecialOfferClosed);
    }

    /// <summary>
    /// The listeners stay registered from OnCreate to OnDestroy, so events also arrive while the
    /// screen is closed and are ignored then.
    /// </summary>
    private void RunRefreshUI()
    {
        if (Node.IsActive)
            Refresh();
    }

    /// <summary>
    /// If several offers of a type are running, the last in the list wins. Without offer data the
    /// result is null for every type, which hides all the tabs and shows the empty note.
    /// </summary>
    private WSSpecialOfferPack? Running(SpecialOfferPackType type) =>
        (_uiControllerData as SpecialOfferUIData)?.specialOffers?.FindLast(offer =>
            offer.type == type && offer.IsRunning
        );

    private void RefreshBadgetNotification()
    {
        // A tab gets its badge only if its offer has a free item and a video is ready to be
        // watched for it.
        foreach (var (type, button) in Tabs.Zip(_listButtonOffer))
            ShopCounter.SetBadge(
                button.Node,
                Running(type) is { HasFreeItem: true } && AdsMediation.Instance.IsRewardedVideoReady()
            );
    }
}
