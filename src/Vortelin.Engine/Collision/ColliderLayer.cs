namespace Vortelin.Engine;

/// <summary>The enabled colliders of one layer, with their shapes and bounds in flat arrays for quick scans.</summary>
internal sealed class ColliderLayer
{
    private const int FirstCapacity = 16;

    private Collider?[] colliders = new Collider?[FirstCapacity];
    private Shape[] shapes = new Shape[FirstCapacity];

    /// <summary>(left, bottom, -right, -top), so that one comparison with a probe tests all four sides.</summary>
    private Vector4[] bounds = new Vector4[FirstCapacity];

    public int Count { get; private set; }

    /// <summary>The moment that the shapes belong to; a new collider makes them stale.</summary>
    public long MeasuredAt { get; set; } = -1;

    public Collider this[int slot] => colliders[slot] ?? throw new ArgumentOutOfRangeException(nameof(slot));

    public static Vector4 ProbeFor(in Shape shape)
    {
        var extent = shape.Extent;
        return new(shape.Center + extent, extent.X - shape.Center.X, extent.Y - shape.Center.Y);
    }

    public ref readonly Shape ShapeAt(int slot) => ref shapes[slot];

    public void Add(Collider collider)
    {
        if (Count == colliders.Length)
        {
            Array.Resize(ref colliders, Count * 2);
            Array.Resize(ref shapes, Count * 2);
            Array.Resize(ref bounds, Count * 2);
        }
        collider.Slot = Count;
        colliders[Count++] = collider;
        MeasuredAt = -1;
    }

    public void Remove(Collider collider)
    {
        var (slot, last) = (collider.Slot, Count - 1);
        this[last].Slot = slot;
        (colliders[slot], shapes[slot], bounds[slot]) = (colliders[last], shapes[last], bounds[last]);
        colliders[--Count] = null;
    }

    public void Measure()
    {
        for (var slot = 0; slot < Count; slot++)
        {
            var shape = shapes[slot] = this[slot].MeasureShape();
            var extent = shape.Extent;
            bounds[slot] = new(shape.Center - extent, -shape.Center.X - extent.X, -shape.Center.Y - extent.Y);
        }
    }

    /// <summary>The first slot from <paramref name="start"/> on that overlaps the shape, or -1.</summary>
    public int NextOverlap(in Shape shape, Vector4 probe, int start)
    {
        var scanned = bounds.AsSpan(0, Count);
        for (var slot = start; slot < scanned.Length; slot++)
        {
            if (Vector4.LessThanOrEqualAll(scanned[slot], probe) && shapes[slot].Overlaps(shape))
                return slot;
        }
        return -1;
    }
}
