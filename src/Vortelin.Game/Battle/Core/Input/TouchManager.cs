namespace Vortelin.Game;

/// <summary>
/// Turns the pointer into the battle's finger events: a press, a move, the release and a double tap at a screen
/// position, and a drag in world units.
/// </summary>
public sealed class TouchManager : Component
{
    private const double doubleTapThreshold = 0.3;

    private static TouchManager? instance;

    private bool canDetectDrag;
    private Vector2 previousPosition;
    private double lastTapTime = double.NegativeInfinity;

    static TouchManager() => GameLoop.ResetOnShutdown(() => instance = null);

    public event Action<Vector2>? OnFingerDownEvent;
    public event Action<Vector2>? OnFingerMoveEvent;
    public event Action<Vector2>? OnFingerUpEvent;
    public event Action<Vector2>? OnFingerDragEvent;
    public event Action<Vector2>? OnDoubleTapEvent;

    /// <summary>Null outside a battle.</summary>
    public static TouchManager? Instance => instance = instance.OrNull() ?? Scenes.Find<TouchManager>();

    /// <summary>Nothing in the game uses it at present.</summary>
    public int TouchCount => Input.IsPointerDown ? 1 : 0;

    public bool IsDragging { get; private set; }

    /// <summary>The finger that is down, if any, went down on the field and not on a button.</summary>
    public bool StartedOnField { get; private set; }

    /// <summary>Nothing in the game uses it at present.</summary>
    public bool IsPointerOverUI() => Input.IsPointerDown && UiPointer.HitTest(Input.PointerPosition) != null;

    /// <summary>Switches drags on. A finger that is already down starts one at once.</summary>
    public void ActivateDrag()
    {
        if (canDetectDrag)
            return;
        canDetectDrag = true;
        SLog.Log("TouchManager Activated");

        // Inside the event of that very press it needs no repeating, which would also count as a double tap.
        if (Input.IsPointerDown && !Input.WasPointerPressed)
            HandleFingerDown();
        else if (Input.IsPointerDown)
            StartDrag();
    }

    /// <summary>
    /// No further drag starts; one that is under way goes on.
    /// Nothing in the game uses it at present.
    /// </summary>
    public void DeactivateDrag()
    {
        if (canDetectDrag)
            SLog.Log("TouchManager Deactivated");
        canDetectDrag = false;
    }

    protected override void OnUpdate()
    {
        if (Input.WasPointerPressed)
        {
            StartedOnField = UiPointer.HitTest(Input.PointerPosition) == null;
            HandleFingerDown();
        }
        else if (Input.PointerDelta != Vector2.Zero && (Input.IsPointerDown || Input.WasPointerReleased))
            HandleFingerMove();
        if (Input.WasPointerReleased)
            HandleFingerUp();

        // The mouse's second finger: with the option on, it does what a double tap does without letting go.
        if (Input.WasPressed(Key.SecondButton) && DataManager.Instance.canUseDoubleFinger)
            OnDoubleTapEvent?.Invoke(Input.PointerPosition);
    }

    private void HandleFingerDown()
    {
        OnFingerDownEvent?.Invoke(Input.PointerPosition);
        if (Time.Now - lastTapTime < doubleTapThreshold)
            OnDoubleTapEvent?.Invoke(Input.PointerPosition);

        // The press that closes a pause or a conversation is no first half of a double tap.
        lastTapTime = Time.Scale == 0 ? double.NegativeInfinity : Time.Now;
        StartDrag();
    }

    private void StartDrag()
    {
        if (Time.Scale != 0 && canDetectDrag)
            (previousPosition, IsDragging) = (Input.PointerPosition, true);
    }

    private void HandleFingerMove()
    {
        OnFingerMoveEvent?.Invoke(Input.PointerPosition);
        // A finger that went down while the battle stood still steers as soon as it goes on.
        if (!IsDragging && Input.IsPointerDown)
            StartDrag();
        if (!IsDragging)
            return;

        // Both ends are seen through the camera as it is now, so that its travel and its shaking are no part of a drag.
        var delta = Camera.Main.ScreenToWorld(Input.PointerPosition) - Camera.Main.ScreenToWorld(previousPosition);
        previousPosition = Input.PointerPosition;
        OnFingerDragEvent?.Invoke(delta);
    }

    private void HandleFingerUp()
    {
        OnFingerUpEvent?.Invoke(Input.PointerPosition);
        IsDragging = false;
    }
}
