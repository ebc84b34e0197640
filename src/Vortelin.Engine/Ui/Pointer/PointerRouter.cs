namespace Vortelin.Engine;

/// <summary>Turns the raw pointer into presses, clicks, drags and wheel turns for the components under it.</summary>
internal sealed class PointerRouter : LoopSystem
{
    private const double DoubleClickSeconds = 0.5;
    private const double CalmSeconds = 0.4;

    private Vector2 pressPosition;

    /// <summary>Without what hitches took: the second press of a double click waits for its frame as long.</summary>
    private double sinceMet = double.PositiveInfinity;

    /// <summary>The last target that heard of a press. A double click's second press is for no other.</summary>
    private Node? met;

    /// <summary>The pause that a player's clicks must make before any is heard again.</summary>
    private double pauseLeft;

    /// <summary>The same, where the last press was.</summary>
    private double pauseLeftHere;

    private Node? hit;
    private Node? pressed;
    private Node? dragged;
    private bool isInside;

    public event Action<PointerEvent>? Pressed;

    public float DragThreshold { get; set; } = 14;

    public bool HearsClicks => pauseLeft <= 0;

    public bool IsTelling { get; private set; }

    public string State => $"pressed {pressed?.Name ?? "nothing"}, dragging {dragged?.Name ?? "nothing"}";

    protected internal override SystemOrder Order => SystemOrder.Pointer;

    private PointerEvent Pointer => new(Input.PointerPosition, pressPosition, Input.PointerDelta, hit);

    public static Node? PressTargetOf(Node? node) => Nearest<IPressTarget, bool>(node, true, static (_, _) => true);

    public void SwallowDoubleClick() => met = null;

    public void SwallowHastyClicks() => pauseLeft = CalmSeconds;

    public void SwallowRunOfClicks() => pauseLeftHere = CalmSeconds;

    protected internal override void OnInput()
    {
        sinceMet += Time.RealDelta;
        pauseLeft -= Time.RealDelta;
        pauseLeftHere -= Time.RealDelta;
        if (Input.WasPointerPressed)
            Press();
        else if (hit is not null && Input.PointerDelta != Vector2.Zero)
            Move();

        if (Input.WasPointerReleased)
            Release();
        if (Input.Wheel != 0)
            TurnWheel();
    }

    private static void TurnWheel() =>
        Nearest<IWheelTarget, float>(
            UiPointer.HitTest(Input.PointerPosition),
            Input.Wheel,
            static (target, notches) => target.OnWheel(notches)
        );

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
        var isHere = Vector2.Distance(pressPosition, Input.PointerPosition) < DragThreshold;
        pressPosition = Input.PointerPosition;
        hit = UiPointer.HitTest(pressPosition);
        pressed = PressTargetOf(hit);
        if (!HearsClicks)
            (pressed, pauseLeft) = (null, CalmSeconds);
        else if (isHere && pauseLeftHere > 0)
            (pressed, pauseLeftHere) = (null, CalmSeconds);
        else if (isHere && sinceMet < DoubleClickSeconds && !ReferenceEquals(pressed, met))
            pressed = null;
        else if (pressed is not null)
            (met, sinceMet) = (pressed, 0);
        isInside = true;
        Log.Guard(Pressed, Pointer);
        Tell<IPressTarget>(pressed, static (target, pointer) => target.OnPointerDown(pointer));
    }

    private void Move()
    {
        if (dragged is null && Pointer.Travel.Length() >= DragThreshold)
            BeginDrag();
        Tell<IDragTarget>(dragged, static (target, pointer) => target.OnDrag(pointer));

        if (pressed is null)
            return;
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
        var isMeant = HearsClicks && !Input.WasPointerTakenAway;
        var isClick = isMeant && pressed is not null && dragged is null && IsOverPressed();
        Tell<IPressTarget>(pressed, static (target, pointer) => target.OnPointerUp(pointer));
        if (isClick)
            Tell<IPressTarget>(pressed, static (target, pointer) => target.OnPointerClick(pointer));
        Tell<IDragTarget>(dragged, static (target, pointer) => target.OnEndDrag(pointer));
        hit = pressed = dragged = null;
    }

    private bool IsOverPressed() => ReferenceEquals(UiPointer.PressTargetAt(Input.PointerPosition), pressed);

    private void Tell<T>(Node? node, Action<T, PointerEvent> notice)
    {
        IsTelling = true;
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
                Log.Exception(exception, $"Pointer on {component}");
            }
        }
        IsTelling = false;
    }
}
