/*
 * Tests colliders against each other, rays and points through one representation: a core box
 * turned by Axis and grown by Radius all around. Box, Circle and Edge build it. The queries move
 * offsets from Center into the box's own frame with ToLocal, where the core is upright around the
 * origin, and turn points back with ToWorld. The maths relies on Axis having length 1 and on
 * HalfSize and Radius not being negative.
 */
namespace Vortelin.Engine;

/// <summary>
/// A turned box with rounded corners, in world space. That covers every collider: a circle is a point with a
/// radius, an edge a box of no height.
/// </summary>
internal readonly struct Shape(Vector2 center, Vector2 halfSize, Vector2 axis, float radius)
{
    private const float Tiny = 1e-7f;

    public readonly Vector2 Center = center;
    public readonly Vector2 HalfSize = halfSize;

    /// <summary>The unit direction of the box's width.</summary>
    public readonly Vector2 Axis = axis;
    public readonly float Radius = radius;

    /// <summary>Half the size of the upright rectangle around the shape.</summary>
    public Vector2 Extent => new(Reach(Vector2.UnitX) + Radius, Reach(Vector2.UnitY) + Radius);

    private Vector2 Normal => new(-Axis.Y, Axis.X);

    /// <summary>
    /// True for circles and for an edge whose ends coincide. Such a core needs a single distance
    /// test.
    /// </summary>
    private bool IsPoint => HalfSize == Vector2.Zero;

    /// <summary>
    /// The absolute value keeps HalfSize from going negative: a size of (-2, 4) gives (1, 2).
    /// </summary>
    public static Shape Box(Vector2 center, Vector2 size, float degrees) =>
        new(center, Vector2.Abs(size) / 2, AxisAt(degrees), 0);

    public static Shape Circle(Vector2 center, float radius) => new(center, Vector2.Zero, Vector2.UnitX, radius);

    public static Shape Edge(Vector2 from, Vector2 to, float radius)
    {
        var length = Vector2.Distance(from, to);
        // Coinciding ends have no direction, and dividing by 0 would make the axis NaN, so a fixed
        // unit vector stands in.
        var axis = length > Tiny ? (to - from) / length : Vector2.UnitX;
        return new((from + to) / 2, new(length / 2, 0), axis, radius);
    }

    /// <summary>Touching counts as overlapping.</summary>
    public bool Overlaps(in Shape other)
    {
        var gap = Radius + other.Radius;
        if (other.IsPoint)
            return SquaredDistanceToCore(other.Center) <= gap * gap;
        if (IsPoint)
            return other.SquaredDistanceToCore(Center) <= gap * gap;
        if (CoresOverlap(other))
            return true;
        // The shortest distance between two separate boxes is reached at a corner of one of them,
        // so corners are tried both ways. Without any radius, separate cores can't touch.
        return gap > 0 && (HasCornerNear(other, gap) || other.HasCornerNear(this, gap));
    }

    /// <summary>How far a ray of unit direction goes before it enters: 0 from inside, infinity for a miss.</summary>
    public float RayDistance(Vector2 origin, Vector2 direction)
    {
        var from = ToLocal(origin - Center);
        var along = ToLocal(direction);
        if (Radius == 0)
            return RayToBox(from, along, HalfSize);

        // The rounded outline is the union of the core widened by the radius, the core heightened
        // by it and a circle at each corner. The first entry into any of these is the entry into
        // the whole.
        var nearest = MathF.Min(
            RayToBox(from, along, HalfSize + new Vector2(Radius, 0)),
            RayToBox(from, along, HalfSize + new Vector2(0, Radius))
        );
        for (var i = 0; i < 4; i++)
            nearest = MathF.Min(nearest, RayToCircle(from - Corner(i), along, Radius));
        return nearest;
    }

    /// <summary>The point of the shape that is closest to another; that point itself when it lies inside.</summary>
    public Vector2 Nearest(Vector2 point)
    {
        var local = ToLocal(point - Center);
        var core = Vector2.Clamp(local, -HalfSize, HalfSize);
        var away = local - core;
        var distance = away.Length();
        // A distance above Radius is above 0, so the division holds.
        return ToWorld(distance > Radius ? core + away * (Radius / distance) : local);
    }

    private static Vector2 AxisAt(float degrees)
    {
        if (degrees == 0)
            return Vector2.UnitX;
        // SinCosPi takes half turns, so 90 degrees becomes 0.5 and gives exactly (0, 1).
        var (sin, cos) = float.SinCosPi(degrees / 180);
        return new(cos, sin);
    }

    private static float RayToBox(Vector2 from, Vector2 along, Vector2 half)
    {
        // Intersects the stretches of the ray between each pair of opposite sides. From (-3, 0)
        // along (1, 0) with half (1, 1), x gives 2 to 4 and y sets no limit, so the result is 2. A
        // box behind the ray has leave below 0, hence below enter, and is a miss.
        var (enter, leave) = (0f, float.PositiveInfinity);
        for (var i = 0; i < 2; i++)
        {
            if (MathF.Abs(along[i]) < Tiny)
            {
                if (MathF.Abs(from[i]) > half[i])
                    return float.PositiveInfinity;
                continue;
            }
            var (low, high) = ((-half[i] - from[i]) / along[i], (half[i] - from[i]) / along[i]);
            enter = MathF.Max(enter, MathF.Min(low, high));
            leave = MathF.Min(leave, MathF.Max(low, high));
        }
        return enter <= leave ? enter : float.PositiveInfinity;
    }

    private static float RayToCircle(Vector2 from, Vector2 along, float radius)
    {
        // From (-5, 0) along (1, 0) with radius 2, outside is 21, towards 5 and the discriminant
        // 4, so the ray enters at 5 - 2 = 3.
        var outside = from.LengthSquared() - radius * radius;
        if (outside <= 0)
            return 0;
        var towards = -Vector2.Dot(from, along);
        var discriminant = towards * towards - outside;
        return towards < 0 || discriminant < 0 ? float.PositiveInfinity : towards - MathF.Sqrt(discriminant);
    }

    /// <summary>
    /// Two boxes are apart exactly when a gap shows along one of their side directions, so these
    /// four suffice.
    /// </summary>
    private bool CoresOverlap(in Shape other) =>
        !IsApartAlong(Axis, other)
        && !IsApartAlong(Normal, other)
        && !IsApartAlong(other.Axis, other)
        && !IsApartAlong(other.Normal, other);

    private bool IsApartAlong(Vector2 direction, in Shape other) =>
        MathF.Abs(Vector2.Dot(other.Center - Center, direction)) > Reach(direction) + other.Reach(direction);

    private bool HasCornerNear(in Shape other, float gap)
    {
        for (var i = 0; i < 4; i++)
        {
            if (other.SquaredDistanceToCore(ToWorld(Corner(i))) <= gap * gap)
                return true;
        }
        return false;
    }

    /// <summary>
    /// Half the core's length as seen along a unit direction: an unturned half size of (3, 1)
    /// reaches 0.6 * 3 + 0.8 * 1 = 2.6 along (0.6, 0.8).
    /// </summary>
    private float Reach(Vector2 direction) => Vector2.Dot(Vector2.Abs(ToLocal(direction)), HalfSize);

    /// <summary>
    /// Folding the point into one quadrant leaves one corner to measure from; inside the core both
    /// parts clamp to 0.
    /// </summary>
    private float SquaredDistanceToCore(Vector2 point) =>
        Vector2.Max(Vector2.Abs(ToLocal(point - Center)) - HalfSize, Vector2.Zero).LengthSquared();

    private Vector2 Corner(int index) => HalfSize * new Vector2(index < 2 ? -1 : 1, index % 2 == 0 ? -1 : 1);

    private Vector2 ToLocal(Vector2 offset) => new(Vector2.Dot(offset, Axis), Vector2.Dot(offset, Normal));

    private Vector2 ToWorld(Vector2 local) => Center + Axis * local.X + Normal * local.Y;
}
