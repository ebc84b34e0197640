namespace Vortelin.Engine;

public sealed partial class Node
{
    private Vector2 localPosition;
    private float localRotation;
    private Vector2 scale = Vector2.One;
    private float turn;
    private Matrix3x2 worldMatrix;
    private bool isWorldMatrixStale = true;

    /// <summary>The position in the parent's space; y is up.</summary>
    public Vector2 LocalPosition
    {
        get => localPosition;
        set
        {
            if (value == localPosition)
                return;
            RememberPosition();
            localPosition = value;
            MarkMoved();
        }
    }

    /// <summary>Degrees counter-clockwise from the parent, read in [0, 360).</summary>
    public float LocalRotation
    {
        get => localRotation;
        set
        {
            RememberRotation();
            localRotation = Maths.WrapAngle(value);
            MarkMoved();
        }
    }

    /// <summary>The size relative to the parent; a negative x mirrors.</summary>
    public Vector2 Scale
    {
        get => scale;
        set
        {
            scale = value;
            MarkMoved();
        }
    }

    /// <summary>Degrees about the vertical axis: 90 is edge on, 180 a mirror image.</summary>
    public float Turn
    {
        get => turn;
        set
        {
            turn = Maths.WrapAngle(value);
            MarkMoved();
        }
    }

    /// <summary>Breaks ties in the drawing order: the greater depth is further away. Relative to the parent.</summary>
    public float Depth { get; set; }

    public float WorldDepth => Depth + (Parent?.WorldDepth ?? 0);

    public Vector2 Position
    {
        get => Parent is null or { isRoot: true } ? localPosition : WorldMatrix.Translation;
        set => LocalPosition = Parent is null or { isRoot: true } ? value : Parent.ToLocal(value);
    }

    /// <summary>Degrees counter-clockwise in the world, read in [0, 360).</summary>
    public float Rotation
    {
        get => Parent is null ? localRotation : Maths.WrapAngle(Parent.Rotation + Parent.Handedness * localRotation);
        set => LocalRotation = Parent is null ? value : (value - Parent.Rotation) * Parent.Handedness;
    }

    /// <summary>The product of all scales down to this node.</summary>
    public Vector2 WorldScale => Parent is null ? scale : scale * Parent.WorldScale;

    /// <summary>The direction of this node's x axis in the world.</summary>
    public Vector2 Right => ToWorldDirection(Vector2.UnitX);

    /// <summary>The direction of this node's y axis in the world.</summary>
    public Vector2 Up => ToWorldDirection(Vector2.UnitY);

    /// <summary>Takes points from this node's space to the world.</summary>
    public Matrix3x2 WorldMatrix
    {
        get
        {
            if (isWorldMatrixStale)
            {
                var local = LocalMatrix(localPosition, localRotation);
                worldMatrix = Parent is null ? local : local * Parent.WorldMatrix;
                isWorldMatrixStale = false;
            }
            return worldMatrix;
        }
    }

    /// <summary>Minus one where this node's space is mirrored, else one.</summary>
    private float Handedness => WorldMatrix.GetDeterminant() < 0 ? -1 : 1;

    public Vector2 ToWorld(Vector2 localPoint) => Vector2.Transform(localPoint, WorldMatrix);

    /// <summary>A node scaled to nothing has no space of its own; every point is then its origin.</summary>
    public Vector2 ToLocal(Vector2 worldPoint) =>
        Matrix3x2.Invert(WorldMatrix, out var inverse) ? Vector2.Transform(worldPoint, inverse) : Vector2.Zero;

    /// <summary>Moves by an offset in the world.</summary>
    public void Move(Vector2 offset) => Position += offset;

    // Unlike the matrix this still answers for a node that is scaled to nothing.
    private Vector2 ToWorldDirection(Vector2 direction)
    {
        direction = direction.Rotated(localRotation);
        if (turn is > 90 and < 270)
            direction.X = -direction.X;
        if (Parent is null)
            return direction;
        return Parent.ToWorldDirection(direction * new Vector2(Maths.Sign(Parent.scale.X), Maths.Sign(Parent.scale.Y)));
    }

    private Matrix3x2 LocalMatrix(Vector2 position, float rotation)
    {
        var (sin, cos) = rotation == 0 ? (0, 1) : MathF.SinCos(rotation * Maths.DegreesToRadians);
        float width = turn == 0 ? 1 : MathF.Cos(turn * Maths.DegreesToRadians);
        return new Matrix3x2(
            scale.X * cos * width,
            scale.X * sin,
            -scale.Y * sin * width,
            scale.Y * cos,
            position.X,
            position.Y
        );
    }

    private void RestoreWorldPlacement(Vector2 position, float rotation, Vector2 worldScale)
    {
        var inherited = Parent?.WorldScale ?? Vector2.One;
        if (inherited.X != 0 && inherited.Y != 0)
            Scale = worldScale / inherited;
        Position = position;
        Rotation = rotation;
    }

    private void MarkMoved()
    {
        // Reading a matrix freshens all above it, so everything below a stale node is stale already.
        if (isWorldMatrixStale)
            return;
        isWorldMatrixStale = true;
        drawnFrame = Never;
        foreach (var child in children)
            child.MarkMoved();
    }
}
