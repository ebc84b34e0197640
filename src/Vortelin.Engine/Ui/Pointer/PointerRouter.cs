/*
 * Carries one press at a time from start to end. A press fixes the node under the pointer and
 * looks upwards from it for a press target; enough movement then looks for a drag target the same
 * way, which may take the press away. Release ends both, with a click only if no drag began. Two
 * timers can leave a press without a target.
 */
namespace Vortelin.Engine;

/// <summary>Turns the raw pointer into presses, clicks, drags and wheel turns for the components under it.</summary>
internal sealed class PointerRouter : LoopSystem
{
    private const float DoubleClickSeconds = 0.4f;

    private Vector2 pressPosition;
    /// <summary>
    /// Seconds left in which no press finds a target. It runs on below zero, which counts as over.
    /// </summary>
    private float deafFor;

    /// <summary>The last target that heard a press. A double click's second press is for no other.</summary>
    private Node? heard;
    private float sinceHeard = float.PositiveInfinity;

    private Node? hit;
    private Node? pressed;
    private Node? dragged;
    private bool isInside;

    public event Action<PointerEvent>? Pressed;

    public float DragThreshold { get; set; } = 14;

    /// <summary>What heard the last click; null if nothing did.</summary>
    public Node? Clicked { get; private set; }

    public string State => $"pressed {pressed?.Name ?? "nothing"}, dragging {dragged?.Name ?? "nothing"}";

    protected internal override SystemOrder Order => SystemOrder.Pointer;

    private PointerEvent Pointer => new(Input.PointerPosition, pressPosition, Input.PointerDelta, hit);

    public static Node? PressTargetOf(Node? node) => Nearest<IPressTarget, bool>(node, true, static (_, _) => true);

    public void IgnoreClicksFor(float seconds) => deafFor = Math.Max(deafFor, seconds);

    /// <summary>
    /// Works from within Pressed, which is raised before the target is told: with pressed null, no
    /// down, up or click follows. The hit stays, so a drag can still begin.
    /// </summary>
    public void CancelClick() => pressed = heard = null;

    public Node? HearerAt(Vector2 point)
    {
        var target = PressTargetOf(UiPointer.HitTest(point));
        // The distance is from the previous press, because Press asks before it stores the new
        // position. A press on another node 0.3 seconds after a heard one and 5 units away gets
        // null; after 0.5 seconds it is no longer a second.
        var isSecond = sinceHeard < DoubleClickSeconds && Vector2.Distance(pressPosition, point) < DragThreshold;
        return deafFor > 0 || (isSecond && !ReferenceEquals(target, heard)) ? null : target;
    }

    protected internal override void OnInput()
    {
        deafFor -= Time.RealDelta;
        sinceHeard += Time.RealDelta;
        if (Input.WasPointerPressed)
            Press();
        else if (hit is not null && Input.PointerDelta != Vector2.Zero)
            Move();

        if (Input.WasPointerReleased)
            Release();
        if (Input.Wheel != 0)
        {
            // Asking is telling here: OnWheel runs on each candidate until one returns true.
            Nearest<IWheelTarget, float>(
                UiPointer.HitTest(Input.PointerPosition),
                Input.Wheel,
                static (target, notches) => target.OnWheel(notches)
            );
        }
    }

    /// <summary>The first node from this one upwards with an enabled component that accepts.</summary>
    private static Node? Nearest<T, TArgument>(Node? node, TArgument argument, Func<T, TArgument, bool> accepts)
    {
        for (; node is not null; node = node.Parent)
        {
            for (var i = 0; i < node.Components.Count; i++)
            {
                if (
                    node.Components[i] is T target and Component { IsActiveAndEnabled: true }
                    && accepts(target, argument)
                )
                    return node;
            }
        }
        return null;
    }

    private void Press()
    {
        var position = Input.PointerPosition;
        pressed = HearerAt(position);
        (hit, pressPosition, isInside) = (UiPointer.HitTest(position), position, true);
        if (pressed is not null)
            (heard, sinceHeard) = (pressed, 0);
        Log.Guard(Pressed, Pointer);
        Tell<IPressTarget>(pressed, static (target, pointer) => target.OnPointerDown(pointer));
    }

    private void Move()
    {
        // By default a travel of (10, 10), about 14.1 long, is enough. While nobody wants the
        // drag, each further move asks again.
        if (dragged is null && Pointer.Travel.Length() >= DragThreshold)
            BeginDrag();
        Tell<IDragTarget>(dragged, static (target, pointer) => target.OnDrag(pointer));

        if (pressed is null)
            return;
        // Coming back is not announced, but it lets Exit tell of the next leaving.
        if (IsOverPressed())
            isInside = true;
        else
            Exit();
    }

    private void BeginDrag()
    {
        dragged = Nearest<IDragTarget, PointerEvent>(hit, Pointer, static (target, it) => target.WantsDrag(it));
        if (dragged is null)
            return;

        // Scrolling a list must not click the row that it was taken by.
        if (!ReferenceEquals(dragged, pressed))
        {
            Exit();
            Tell<IPressTarget>(pressed, static (target, pointer) => target.OnPointerUp(pointer));
            // Cleared only after the two notices, which need it; Release then has nobody to tell
            // of an up or a click.
            pressed = null;
        }
        Tell<IDragTarget>(dragged, static (target, pointer) => target.OnBeginDrag(pointer));
    }

    private void Exit()
    {
        if (isInside)
            Tell<IPressTarget>(pressed, static (target, pointer) => target.OnPointerExit(pointer));
        isInside = false;
    }

    private void Release()
    {
        // Settled before OnPointerUp runs, which may change what lies under the pointer. A node
        // that drags itself stays pressed, so only the test of dragged denies it the click.
        var isClick = pressed is not null && dragged is null && !Input.WasPointerTakenAway && IsOverPressed();
        Clicked = isClick ? pressed : null;
        Tell<IPressTarget>(pressed, static (target, pointer) => target.OnPointerUp(pointer));
        if (isClick)
            Tell<IPressTarget>(pressed, static (target, pointer) => target.OnPointerClick(pointer));
        Tell<IDragTarget>(dragged, static (target, pointer) => target.OnEndDrag(pointer));
        hit = pressed = dragged = null;
    }

    /// <summary>
    /// Compares press targets, not hit nodes, so moving between children of one button still counts
    /// as inside.
    /// </summary>
    private bool IsOverPressed() => ReferenceEquals(PressTargetOf(UiPointer.HitTest(Input.PointerPosition)), pressed);

    private void Tell<T>(Node? node, Action<T, PointerEvent> notice)
    {
        for (var i = 0; node is not null && i < node.Components.Count; i++)
        {
            var component = node.Components[i];
            if (component is not T target || !component.IsActiveAndEnabled)
                continue;
            try
            {
                notice(target, Pointer);
            }
            catch (Exception exception)
            {
                // Caught per component, so that one failure does not keep the notice from the
                // rest.
                Log.Exception(exception, $"Pointer on {component}");
            }
        }
    }
}
