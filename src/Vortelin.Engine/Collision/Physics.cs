namespace Vortelin.Engine;

/// <summary>Where a ray first met a collider. The distance is 0 when it started inside.</summary>
public readonly record struct RayHit(Collider Collider, Vector2 Point, float Distance);

/// <summary>
/// The layer matrix and the queries. A mask has one bit for each layer. Queries allocate nothing, and see the
/// colliders of a layer where they were when that layer was first asked for in this frame or physics step.
/// </summary>
public static class Physics
{
    public const int LayerCount = 32;
    public const int AllLayers = ~0;

    public static readonly Vector2 Gravity = new(0, -9.81f);

    public static int Mask(params ReadOnlySpan<int> layers)
    {
        var mask = 0;
        foreach (var layer in layers)
            mask |= 1 << layer;
        return mask;
    }

    /// <summary>The layers that a layer meets. At first that is all of them.</summary>
    public static int CollisionMask(int layer) => PhysicsSystem.Current.Matrix[layer];

    public static void SetCollides(int first, int second, bool collides)
    {
        var matrix = PhysicsSystem.Current.Matrix;
        matrix[first] = collides ? matrix[first] | (1 << second) : matrix[first] & ~(1 << second);
        matrix[second] = collides ? matrix[second] | (1 << first) : matrix[second] & ~(1 << first);
    }

    /// <summary>Sets the whole matrix: these pairs of layers meet, and no others.</summary>
    public static void CollideOnly(params ReadOnlySpan<(int First, int Second)> pairs)
    {
        Array.Clear(PhysicsSystem.Current.Matrix);
        foreach (var (first, second) in pairs)
            SetCollides(first, second, true);
    }

    /// <summary>Fills the buffer, as far as it goes, with what the box overlaps, and returns how many that is.</summary>
    public static int OverlapBox(Vector2 center, Vector2 size, float degrees, Span<Collider> found, int mask) =>
        Overlap(Shape.Box(center, size, degrees), found, mask);

    /// <inheritdoc cref="OverlapBox"/>
    public static int OverlapCircle(Vector2 center, float radius, Span<Collider> found, int mask) =>
        Overlap(Shape.Circle(center, radius), found, mask);

    /// <summary>Any one collider that the circle overlaps, or null.</summary>
    public static Collider? FirstInCircle(Vector2 center, float radius, int mask) =>
        OverlapCircle(center, radius, PhysicsSystem.Current.SingleResult, mask) > 0
            ? PhysicsSystem.Current.SingleResult[0]
            : null;

    /// <summary>The nearest collider along a ray, or null.</summary>
    public static RayHit? Raycast(Vector2 origin, Vector2 direction, float maxDistance, int mask)
    {
        RayHit nearest = default;
        return Raycast(origin, direction, maxDistance, new Span<RayHit>(ref nearest), mask) > 0 ? nearest : null;
    }

    /// <summary>Fills the buffer with the nearest colliders along a ray, in order, and returns how many.</summary>
    public static int Raycast(Vector2 origin, Vector2 direction, float maxDistance, Span<RayHit> hits, int mask)
    {
        if (direction == Vector2.Zero)
            return 0;

        direction = Vector2.Normalize(direction);
        var system = PhysicsSystem.Current;
        var count = 0;
        for (var rest = mask & system.OccupiedLayers; rest != 0; rest &= rest - 1)
        {
            var layer = system.Measured(BitOperations.TrailingZeroCount(rest));
            for (var slot = 0; slot < layer.Count; slot++)
            {
                var distance = layer.ShapeAt(slot).RayDistance(origin, direction);
                if (float.IsFinite(distance) && distance <= maxDistance)
                    count = InsertInOrder(hits, count, new(layer[slot], origin + direction * distance, distance));
            }
        }
        return count;
    }

    private static int Overlap(in Shape shape, Span<Collider> found, int mask)
    {
        var system = PhysicsSystem.Current;
        var probe = ColliderLayer.ProbeFor(shape);
        var count = 0;
        for (var rest = mask & system.OccupiedLayers; rest != 0; rest &= rest - 1)
        {
            var layer = system.Measured(BitOperations.TrailingZeroCount(rest));
            for (var slot = -1; count < found.Length && (slot = layer.NextOverlap(shape, probe, slot + 1)) >= 0; )
                found[count++] = layer[slot];
        }
        return count;
    }

    private static int InsertInOrder(Span<RayHit> hits, int count, RayHit hit)
    {
        var place = count;
        for (; place > 0 && hits[place - 1].Distance > hit.Distance; place--)
        {
            if (place < hits.Length)
                hits[place] = hits[place - 1];
        }
        if (place < hits.Length)
            hits[place] = hit;
        return Math.Min(count + 1, hits.Length);
    }
}
