/*
 * Lists the events in force and opens the detail panel of the one clicked. RefreshUI rebuilds the
 * rows from DataManager's records when the panel opens and when events change, and gives each row
 * OnRowClicked as its handler. A click folds this panel, creates the event's own panel from its
 * template and leaves onBack to bring the list back.
 */
namespace Vortelin.Game;

/// <summary>The events that are running now. It gives way to an event's own panel, and returns after it.</summary>
public sealed class EventListController : BackKeyPanel, IFollowsEvents
{
    private const float LongestList = 900;
    private const float RoomForEmptyNote = 400;

    public required UiRect list;
    public required Node rowContainer;
    public required ITemplate<EventListRowController> rowTemplate;
    public required Node emptyNote;

    private EventDetailController? detail;

    protected override string BackKeyEntry => "EventListController_OnCloseClick";

    public override void Show()
    {
        // The menu shows this screen again whenever one over it closes.
        if (detail == null)
            base.Show();
    }

    public override void Hide(Action? callback = null)
    {
        HomePanelController.Instance?.CalculateNotificationBadge();
        base.Hide(callback);
    }

    public void RefreshUI()
    {
        rowContainer.ClearChildren();
        foreach (var record in DataManager.Instance.listGlobalEventData ?? [])
        {
            // An event needs both a running period and an entry in GameInformation; without either
            // it gets no row and doesn't count against the empty note.
            if (!record.IsInForce || GameInformation.instance.GetEventInfo(record.myType) is not { } info)
                continue;
            var row = rowTemplate.Create(rowContainer);
            row.SetData(record, info);
            MainMenuScreenController.instance.noticeBadgeManager.SetBadge(
                row.Node,
                NoticeBadgeType.Green,
                record is TradingEventData { CanTrade: true }
            );
            row.onClicked = OnRowClicked;
        }
        var isEmpty = rowContainer.ChildCount == 0;
        // A preferred height of 1200 is cut to 900, while 300 stays 300; with no rows the list
        // takes 400.
        list.Height = isEmpty ? RoomForEmptyNote : Math.Min(LongestList, rowContainer.Rect.PreferredHeight);
        emptyNote.SetActive(isEmpty);
    }

    public void OnEventsChanged() => RefreshUI();

    public void OnRowClicked(EventListRowController row)
    {
        if (row.eventInfo.eventDetailPrefab is not { } template)
            return;
        Fold(() =>
        {
            detail = template.Create();
            detail.SetCanvasSortingOrder(detail.mainCanvas, mainCanvas?.SortingOrder ?? 0);
            detail.InitData(row.eventData, row.eventInfo);
            // This is base.Show because the Show above does nothing while detail is set.
            detail.onBack = base.Show;
            detail.Show();
        });
    }

    protected override void OnOpening() => RefreshUI();
}
