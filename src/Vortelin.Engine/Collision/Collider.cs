namespace Vortelin.Engine;

/// <summary>
/// An area that reports what touches it and can be found by queries; nothing is ever pushed. It tells
/// the components of its own node and of its body's node.
/// </summary>
public abstract class Collider : Component
{
    /// <summary>The nearest body on this node or above it, as found when the collider was enabled.</summary>
    public Body? Body { get; internal set; }

    /// <summary>0 to 31; the matrix in <see cref="Physics"/> says which layers meet.</summary>
    public int Layer
    {
        get;
        set
        {
            if (Serial != 0)
                PhysicsSystem.Current.ChangeLayer(this, field, value);
            field = value;
        }
    }

    /// <summary>Two solid colliders that meet report a <see cref="Collision"/> in place of a contact.</summary>
    public bool IsSolid { get; init; }

    public string Tag => Node.Tag;

    /// <summary>The upright rectangle around the shape, in the world, as it is now.</summary>
    public Rect Bounds
    {
        get
        {
            var shape = MeasureShape();
            return Rect.FromCenter(shape.Center, shape.Extent * 2);
        }
    }

    /// <summary>New at every enabling, so that contacts from before count as over; 0 while disabled.</summary>
    internal int Serial { get; set; }

    internal int Slot { get; set; }

    internal Shape MeasureShape() => ShapeIn(Node.WorldMatrix);

    private protected abstract Shape ShapeIn(in Matrix3x2 world);

    protected override void OnEnable()
    {
        Body = Node.GetInParents<Body>();
        PhysicsSystem.Current.Add(this);
    }

    protected override void OnDisable() => PhysicsSystem.Current.Remove(this);
}

/// <summary>A box that turns and scales with its node.</summary>
public sealed class BoxCollider : Collider
{
    public Vector2 Size { get; set; } = Vector2.One;

    private protected override Shape ShapeIn(in Matrix3x2 world)
    {
        var scale = new Vector2(world.X.Length(), world.Y.Length());
        var axis = scale.X > 0 ? world.X / scale.X : Vector2.UnitX;
        return new(world.Translation, Vector2.Abs(Size) * scale / 2, axis, 0);
    }
}

/// <summary>A circle that grows with the larger of its node's scales.</summary>
public sealed class CircleCollider : Collider
{
    public float Radius { get; set; } = 0.5f;

    private protected override Shape ShapeIn(in Matrix3x2 world) =>
        Shape.Circle(world.Translation, Radius * MathF.Max(world.X.Length(), world.Y.Length()));
}

/// <summary>A line between two points of its node's space, optionally thickened.</summary>
public sealed class EdgeCollider : Collider
{
    public Vector2 From { get; set; }

    public Vector2 To { get; set; }

    /// <summary>Half the thickness, in world units.</summary>
    public float Radius { get; set; }

    private protected override Shape ShapeIn(in Matrix3x2 world) =>
        Shape.Edge(Vector2.Transform(From, world), Vector2.Transform(To, world), Radius);
}
