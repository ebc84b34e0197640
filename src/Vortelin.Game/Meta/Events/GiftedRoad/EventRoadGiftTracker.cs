namespace Vortelin.Game;

/// <summary>One node of the road being walked. The fields and their order are the save format.</summary>
public class EventRoadGiftTracker
{
    private const int SlotsPerRow = 10;

    /// <summary>Buying the end node starts a new road.</summary>
    public bool IsEndPath;

    /// <summary>The row times ten, plus the slot within the row.</summary>
    public int Node;
    public List<WSRewardData> Item = [];
    public PriceInfo? Price;
    public MetaEvent_RoadGiftData.STATUS Status;

    /// <summary>The version of the configuration that the node was drawn for.</summary>
    public int Version;

    /// <summary>The nodes that buying this one opens.</summary>
    public List<int> NextNode = [];

    public bool IsMainNode => Node % SlotsPerRow == 1;

    public static int RowOf(int node) => node / SlotsPerRow;

    /// <summary>Draws the node's rewards and price from its configuration; its status stays.</summary>
    public void Draw(EventRoadGiftPathItem item, int version)
    {
        var row = -1;
        (Item, Price) = item.RandomRewardPoolAt(Rng.Value, ref row);
        Version = version;
        NextNode = [.. item.nextNode];
        Node = item.node;
        IsEndPath = item.isEnd;
    }
}
