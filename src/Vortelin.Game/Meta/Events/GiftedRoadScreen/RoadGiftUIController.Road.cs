/*
 * Keeps the road's map and node views in step with the saved record. RefreshViews is the way in:
 * it drops stale video counts, gets a map for the season's layout, fills a view for each tracker
 * that has a slot, redraws the lines and scrolls to the next open node. The map, the layout it was
 * built from and the views by node number belong together, and MapOf replaces all three at once. A
 * purchase returns through OnBuySuccess, which runs the whole refresh again.
 */
using STATUS = Vortelin.Game.MetaEvent_RoadGiftData.STATUS;

namespace Vortelin.Game;

// Laying the road out from its record.
public sealed partial class RoadGiftUIController
{
    private const float SCROLL_SPEED = 3;
    private const string TrackerPrefix = "giftedRoad_";

    public required ScrollView scrollRect;
    public required ITemplate<PathHolder> pathHolderTemplate;
    public required ITemplate<RoadGiftItemView> GiftItemTemplate;
    public required ITemplate<RoadGiftEndPath> RoadEndPathTemplate;

    private readonly Dictionary<int, RoadNodeView> _dictViews = [];
    private PathHolder? map;
    private List<EventRoadGiftPathItem>? mappedLayout;
    private Routine? focus;

    /// <summary>The key under which the videos watched for a node are saved.</summary>
    public static string ItemTrackerKey(EventRoadGiftTracker tracker, string eventId, int season) =>
        $"{TrackerPrefix}{tracker.Node}_{eventId}_{season}";

    public RoadNodeView? GetNodeView(int node) => _dictViews.GetValueOrDefault(node);

    public void RefreshViews()
    {
        Hub.UpdateCashValue();
        // The cash above is updated even with no record or with the other tab showing; the road
        // itself waits for the next refresh on its own tab.
        if (GiftedRoad.Record is not { } road || !goRoadTab.IsActive)
            return;
        txtSeasonOperating.Text = $"{Loc.Get("UI/Season")} {road.OperatingSeason:D2}";
        ForgetOldVideoCounts(road);
        var current = MapOf(road.CurrentSeasonPathConfig);
        foreach (var tracker in road.Data)
        {
            if (current.GetNodeHolder(tracker.Node) is { } slot)
                ShowNode(tracker, slot, road);
        }
        current.RefreshLineStatus(road.Data);

        // An earlier scroll may still be waiting or moving, and would pull against the new one.
        focus?.Stop();
        // An open end node wins, otherwise the last open one in the record's order: with nodes 4
        // and 5 open and neither an end, the road scrolls to 5.
        var open = road.Data.FindAll(tracker => tracker.Status == STATUS.AVAILABLE);
        if (
            (open.Find(tracker => tracker.IsEndPath) ?? open.LastOrDefault()) is { } next
            && GetNodeView(next.Node) is { } view
        )
            focus = StartRoutine(Focus(view));
    }

    /// <summary>Each road has keys of its own, which would otherwise pile up in the save.</summary>
    private static void ForgetOldVideoCounts(MetaEvent_RoadGiftData road) =>
        DataManager.Instance.ShopItemTrackers?.RemoveAll(count =>
            count.UID.StartsWith(TrackerPrefix, StringComparison.Ordinal)
            && !road.Data.Exists(tracker => ItemTrackerKey(tracker, road.eventId, road.SeasonNum) == count.UID)
        );

    private static ShopItemTracker VideoCountOf(EventRoadGiftTracker tracker, MetaEvent_RoadGiftData road)
    {
        var key = ItemTrackerKey(tracker, road.eventId, road.SeasonNum);
        var count = DataManager.Instance.GetShopItemTracker(key) ?? new ShopItemTracker { UID = key };
        DataManager.Instance.AddShopItemTracker(count);
        return count;
    }

    private PathHolder MapOf(List<EventRoadGiftPathItem> layout)
    {
        // Lists compare by reference, so a new list with equal contents still rebuilds the map.
        if (map != null && layout == mappedLayout)
            return map;
        map?.Node.Destroy();
        // The old views hang in the destroyed map's slots; if they were kept, ShowNode would fill
        // them instead of creating new ones.
        _dictViews.Clear();
        (map, mappedLayout) = (pathHolderTemplate.Create(scrollRect.Content), layout);
        map.SpawnPathMap(layout);
        scrollRect.VerticalPosition = 0;
        return map;
    }

    private void ShowNode(EventRoadGiftTracker tracker, PathNode slot, MetaEvent_RoadGiftData road)
    {
        if (!_dictViews.TryGetValue(tracker.Node, out var view))
            _dictViews[tracker.Node] = view = tracker.IsEndPath
                ? RoadEndPathTemplate.Create(slot.holder)
                : GiftItemTemplate.Create(slot.holder);
        view.Node.Name = $"Node{tracker.Node}";
        if (view is RoadGiftEndPath end)
        {
            end.Load(tracker, road);
            return;
        }
        var price = tracker.Price ?? new PriceInfo();
        // Only a node paid for with ads carries a video count; for other prices it stays null.
        var videos = price.currency == PriceInfo.Currency.ads ? VideoCountOf(tracker, road) : null;
        view.Load(
            new ShopItemData
            {
                priceInfo = price,
                extData = tracker,
                ItemTracker = videos,
            },
            _ => OnBuySuccess()
        );
    }

    private void OnBuySuccess()
    {
        RefreshViews();
        CheckEndSeason();
    }

    private IEnumerator Focus(Node view)
    {
        // The pause also comes before the scroll that follows a purchase, since each refresh
        // starts this routine afresh.
        yield return Wait.Seconds(CommonTweenFunction.ShowDuration + 0.1f);
        yield return scrollRect.FocusOnItemCoroutine(view, SCROLL_SPEED);
    }
}
