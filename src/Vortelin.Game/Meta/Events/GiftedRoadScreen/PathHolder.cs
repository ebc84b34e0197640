/*
 * Draws a road layout as rows of slots joined by lines. SpawnPathMap creates the rows, records in
 * DictNode which slot stands for which node, and then adds a Link for each connection whose two
 * ends have slots. RefreshLineStatus later recolors those links from the player's road, so it
 * needs the map to be spawned first. Rows, slots and links are only ever added, so one holder
 * serves one layout.
 */
using STATUS = Vortelin.Game.MetaEvent_RoadGiftData.STATUS;

namespace Vortelin.Game;

/// <summary>The map of one layout of the road: rows of slots, and the lines that show which way is open.</summary>
public sealed class PathHolder : Component
{
    private const int SlotsPerRow = 10;

    public required Color colorAvailable;
    public required Color colorDisable;
    public required Node linesParent;
    public required Node rowParent;
    public required ITemplate<UILineHelper> lineArrowTemplate;
    public required ITemplate<UILineHelper> lineBGTemplate;
    public required ITemplate<RowNodeView> RowNodeTemplate;

    private readonly Dictionary<int, PathNode> DictNode = [];
    private readonly List<Link> links = [];

    /// <summary>Builds the rows, the first at the bottom, and draws the lines between their slots.</summary>
    public void SpawnPathMap(List<EventRoadGiftPathItem> layout)
    {
        // Groups come in the order in which their rows first appear in the layout, so that order
        // numbers the rows.
        foreach (var (ordinal, items) in layout.GroupBy(item => EventRoadGiftTracker.RowOf(item.node)).Index())
        {
            var row = RowNodeTemplate.Create(rowParent);
            // Each new row goes before the earlier ones, which leaves the first row last among the
            // siblings.
            row.Node.MoveToFirst();
            row.txtNode.Text = $"{ordinal + 1}";
            row.label.SetActive(!items.First().isEnd);
            foreach (var item in items)
            {
                // The remainder picks the slot: node 23 takes index 3. A node whose index has no
                // slot stays out of DictNode and gets no lines.
                if (row.ListNodes.ElementAtOrDefault(item.node % SlotsPerRow) is { } slot)
                    DictNode[item.node] = slot;
            }
        }
        // The lines take their ends from the slots' world areas, which are right only after the
        // new rows are laid out.
        Node.Rect.RebuildLayout();
        foreach (var item in layout)
            item.nextNode.ForEach(next => CreateLine(item.node, next));
    }

    public PathNode? GetNodeHolder(int node)
    {
        if (!DictNode.TryGetValue(node, out var slot))
            Log.Error($"GetNodeHolder error with {node}");
        return slot;
    }

    public void RefreshLineStatus(List<EventRoadGiftTracker> road)
    {
        // A node that isn't on the player's road has a null status.
        STATUS? StatusOf(int node) => road.Find(tracker => tracker.Node == node)?.Status;

        foreach (var link in links)
        {
            // A line is open towards an available node from any node on the road, and between two
            // purchased nodes. From purchased to a node missing from the road it is closed.
            var isOpen =
                (StatusOf(link.From), StatusOf(link.To))
                is
                    (not null, STATUS.AVAILABLE)
                    or
                    (STATUS.PURCHASED, STATUS.PURCHASED);
            link.Arrow.Node.SetActive(isOpen);
            link.Background.lineRender.Color = isOpen ? colorAvailable : colorDisable;
        }
    }

    private void CreateLine(int from, int to)
    {
        if (GetNodeHolder(from) is not { } pointA || GetNodeHolder(to) is not { } pointB)
            return;
        // Arguments are evaluated left to right, so the background is created before the arrow
        // under their shared parent.
        links.Add(new(from, to, Draw(lineBGTemplate), Draw(lineArrowTemplate)));

        UILineHelper Draw(ITemplate<UILineHelper> template)
        {
            var line = template.Create(linesParent);
            line.CreateLine(pointA.startPosition.Rect.WorldArea.Center, pointB.endPosition.Rect.WorldArea.Center);
            return line;
        }
    }

    private sealed record Link(int From, int To, UILineHelper Background, UILineHelper Arrow);
}
