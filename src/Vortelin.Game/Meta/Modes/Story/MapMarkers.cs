namespace Vortelin.Game;

/// <summary>The markers of one kind on the world map. Those that scroll out of view are parked and used again.</summary>
/// <param name="storage">An inactive node.</param>
/// <param name="wire">Runs once for each new marker.</param>
internal sealed class MapMarkers<T>(ITemplate<T> template, Node storage, Action<T> wire)
    where T : Component
{
    private readonly List<T> placed = [];
    private readonly Stack<T> free = [];

    public IReadOnlyList<T> Placed => placed;

    public T Place(Node holder)
    {
        if (free.TryPop(out var marker))
            holder.Add(marker);
        else
            wire(marker = template.Create(holder));
        marker.Node.Rect.AnchoredPosition = Vector2.Zero;
        marker.Node.SetActive(true);
        placed.Add(marker);
        return marker;
    }

    public void ParkOutside(VisibleBand band)
    {
        for (var i = placed.Count - 1; i >= 0; i--)
        {
            if (placed[i].Node.Parent is { } holder && band.Holds(holder))
                continue;
            storage.Add(placed[i]);
            free.Push(placed[i]);
            placed.RemoveAt(i);
        }
    }
}

/// <summary>The heights in the world between which the map is built.</summary>
internal readonly record struct VisibleBand(float Min, float Max)
{
    public static readonly VisibleBand Nothing = new(float.MaxValue, float.MinValue);

    public bool Holds(Node node) => node.Rect.WorldArea.Center.Y is var y && y >= Min && y <= Max;

    public bool Overlaps(Rect area) => area.Top >= Min && area.Bottom <= Max;
}
