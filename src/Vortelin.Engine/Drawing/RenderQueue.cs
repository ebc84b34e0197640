using System.Runtime.InteropServices;

namespace Vortelin.Engine;

/// <summary>A renderer's place in the drawing order.</summary>
internal readonly record struct SortKey(SortingLayer Layer, int Order, float Depth, long Serial) : IComparable<SortKey>
{
    public int CompareTo(SortKey other)
    {
        if (Layer != other.Layer)
            return Layer < other.Layer ? -1 : 1;
        if (Order != other.Order)
            return Order.CompareTo(other.Order);
        return Depth.Equals(other.Depth) ? Serial.CompareTo(other.Serial) : other.Depth.CompareTo(Depth);
    }
}

/// <summary>What the drawing code remembers about a renderer.</summary>
internal struct RenderSlot
{
    public int Index;
    public SortKey Key;
    public RenderQueue? Queue;

    /// <summary>Goes up whenever the renderer moves in the order, which voids its earlier entry.</summary>
    public int Ticket;
}

/// <summary>Renderers in drawing order. Few change their place in a frame, so only those are sorted and merged in.</summary>
internal sealed class RenderQueue
{
    private readonly List<Entry> newcomers = [];
    private List<Entry> sorted = [];
    private List<Entry> spare = [];

    public void Add(Renderer renderer) => newcomers.Add(new Entry(renderer, renderer.Slot.Ticket));

    /// <summary>Drops void entries and merges the newcomers in.</summary>
    public void Settle()
    {
        var arriving = CollectionsMarshal.AsSpan(newcomers);
        arriving.Sort(static (a, b) => a.Key.CompareTo(b.Key));

        var next = 0;
        foreach (var entry in CollectionsMarshal.AsSpan(sorted))
        {
            if (entry.Ticket != entry.Renderer.Slot.Ticket)
                continue;
            while (next < arriving.Length && arriving[next].Key.CompareTo(entry.Key) < 0)
                spare.Add(arriving[next++]);
            spare.Add(entry);
        }
        spare.AddRange(arriving[next..]);

        (sorted, spare) = (spare, sorted);
        spare.Clear();
        newcomers.Clear();
    }

    public void Draw(DrawList list)
    {
        foreach (var entry in CollectionsMarshal.AsSpan(sorted))
            list.Add(entry.Renderer);
    }

    public void DrawOnly(DrawList list, Node subject)
    {
        foreach (var entry in sorted.Where(entry => entry.Renderer.Node.IsWithin(subject)))
            list.Add(entry.Renderer);
    }

    private readonly record struct Entry(Renderer Renderer, int Ticket)
    {
        public SortKey Key => Renderer.Slot.Key;
    }
}
