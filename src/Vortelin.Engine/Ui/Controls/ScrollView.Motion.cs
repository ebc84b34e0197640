namespace Vortelin.Engine;

public partial class ScrollView : IDragTarget, IWheelTarget
{
    private const float WheelStep = 130;
    private const float RestDistance = 0.01f;
    private const float RestSpeed = 4;

    /// <summary>The speed above which a press can't be meant for what it meets.</summary>
    private const float BlurSpeed = 100;

    /// <summary>The share of its speed that a flick keeps after a second.</summary>
    private const float Glide = 0.1f;

    /// <summary>The seconds that the spring at the ends, and a move by wheel or code, roughly take.</summary>
    private const float SpringTime = 0.09f;

    /// <summary>How readily the content follows the pointer beyond an end.</summary>
    private const float Give = 0.55f;

    /// <summary>How quickly the measured speed of a drag forgets earlier frames.</summary>
    private const float SpeedTracking = 20;

    private Vector2 velocity;
    private Vector2? destination;
    private Vector2 grabPoint;
    private Vector2 grabOffset;
    private Vector2 lastDragOffset;

    public event Action? DragEnded;

    /// <summary>Whether the content glides on after a flick.</summary>
    public bool Inertia { get; set; } = true;

    public bool IsDragging { get; private set; }

    /// <summary>The change of <see cref="Offset"/> in a second.</summary>
    public Vector2 Velocity => velocity;

    private Vector2 FreeAxes => new(Horizontal ? 1 : 0, Vertical ? 1 : 0);

    public void StopMovement() => (velocity, destination) = (Vector2.Zero, null);

    /// <summary>Moves smoothly to an <see cref="Offset"/>, until the player takes hold.</summary>
    public void GlideTo(Vector2 offset) => destination = Clamped(offset);

    public bool WantsDrag(PointerEvent pointer) => pointer.MainDirection == Axis.Horizontal ? Horizontal : Vertical;

    public void OnBeginDrag(PointerEvent pointer)
    {
        StopMovement();
        IsDragging = true;
        grabPoint = Viewport.FromScreen(pointer.Position - pointer.Delta);
        grabOffset = lastDragOffset = Offset;
    }

    public void OnDrag(PointerEvent pointer)
    {
        if (!IsDragging)
            return;
        var travel = (Viewport.FromScreen(pointer.Position) - grabPoint) * FreeAxes;
        var wanted = grabOffset + new Vector2(-travel.X, travel.Y);
        var limited = Clamped(wanted);
        Offset = limited + Resist(wanted - limited);
    }

    public void OnEndDrag(PointerEvent pointer)
    {
        if (!IsDragging)
            return;
        IsDragging = false;
        DragEnded?.Invoke();
    }

    public bool OnWheel(float notches)
    {
        if (IsDragging)
            return true;
        var step = (Vertical ? Vector2.UnitY : FreeAxes) * -notches * WheelStep;
        if (step * Range == Vector2.Zero || Node.Get<PagedView>() is not null)
            return false;
        GlideTo((destination ?? Offset) + step);
        return true;
    }

    protected override void OnEnable() => UiPointer.Pressed += Catch;

    protected override void OnDisable()
    {
        UiPointer.Pressed -= Catch;
        IsDragging = false;
        StopMovement();
    }

    /// <summary>A press ends the glide after a flick, and then is no click.</summary>
    private void Catch(PointerEvent pointer)
    {
        if (pointer.Hit?.IsWithin(Node) != true)
            return;
        if (velocity.Length() > BlurSpeed)
            UiPointer.CancelClick();
        if (destination is null)
            velocity = Vector2.Zero;
    }

    /// <summary>The further the pull, the less the content follows; never by a whole view.</summary>
    private Vector2 Resist(Vector2 pull) =>
        pull * Give / (Vector2.One + Vector2.Abs(pull) * Give / Vector2.Max(Viewport.Size, Vector2.One));

    private void Advance(float seconds)
    {
        if (seconds <= 0)
            return;

        var offset = Offset;
        if (IsDragging)
        {
            velocity = Vector2.LerpClamped(velocity, (offset - lastDragOffset) / seconds, seconds * SpeedTracking);
            lastDragOffset = offset;
            return;
        }

        var goal = Clamped(destination ?? offset);
        for (var axis = 0; axis < 2; axis++)
            offset[axis] = AdvanceAxis(axis, offset[axis], goal[axis], seconds);
        Offset = offset;
        if (offset == goal)
            destination = null;
    }

    private float AdvanceAxis(int axis, float offset, float goal, float seconds)
    {
        var speed = velocity[axis];
        if (Math.Abs(goal - offset) > RestDistance)
        {
            offset = Maths.SmoothDamp(offset, goal, ref speed, SpringTime, float.PositiveInfinity, seconds);
        }
        else
        {
            var glides = Inertia && destination is null && Math.Abs(speed) > RestSpeed;
            speed = glides ? speed * MathF.Pow(Glide, seconds) : 0;
            offset = goal + speed * seconds;
        }
        velocity[axis] = speed;
        return offset;
    }
}
