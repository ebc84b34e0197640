namespace Vortelin.Engine;

/// <summary>Turns the raw pointer into presses, clicks, drags and wheel turns for the components under it.</summary>
internal sealed class PointerRouter : LoopSystem
{
    private const double DoubleClickSeconds = 0.5;
    private const double CalmSeconds = 0.4;

    /// <summary>
    /// The longest time between two clicks of a player who clicks on at a steady pace, and how long such a player may take
    /// to notice that something else lies there.
    /// </summary>
    private const double SteadySeconds = 1.1;

    /// <summary>The same for a player who clicks on without looking, and would buy what has come up there.</summary>
    private const double UnseeingSeconds = 3;

    /// <summary>How long a pointer is over a button before a click on it was surely aimed at it.</summary>
    private const double SecondsToAim = 0.3;

    /// <summary>How long a click that is under way still comes, though what it was for has gone.</summary>
    private const double SecondsToNotice = 0.8;

    /// <summary>How far from its last click a pointer still counts as at rest, in drags' thresholds: no hand is quite still.</summary>
    private const float RestingDistance = 3;

    /// <summary>How far a click on what costs something may wander, in drags' thresholds.</summary>
    private const float LongestCostlyClick = 2;

    private Vector2 pressPosition;

    /// <summary>Without what hitches took: the second press of a double click waits for its frame as long.</summary>
    private double sinceMet = double.PositiveInfinity;

    private double sincePress = double.PositiveInfinity;

    /// <summary>Whether the last press followed another at the same spot.</summary>
    private bool isSteady;

    /// <summary>
    /// Whether anything has heard a click of those that go on here. If not, they are ahead of a screen that is still
    /// opening, and meant for it.
    /// </summary>
    private bool isAnswered;

    /// <summary>The last target that heard of a press. A double click's second press is for no other.</summary>
    private Node? met;
    private string? metName;

    /// <summary>The pause that a player's clicks must make before any is heard again.</summary>
    private double pauseLeft;

    /// <summary>The same, where the last press was.</summary>
    private double pauseLeftHere;

    /// <summary>Whether each click that isn't heard there asks for the pause anew.</summary>
    private bool wantsPause;

    /// <summary>Where the pointer was pressed or let go last.</summary>
    private Vector2 restPosition;

    /// <summary>Whether the pointer still rests there.</summary>
    private bool isResting;

    /// <summary>What lies under the pointer.</summary>
    private Node? under;

    /// <summary>How long that hears no click if it costs something, as it has come up after the last one.</summary>
    private double salePauseLeft;

    /// <summary>How long nothing costly hears a click, wherever it is.</summary>
    private double hastyPauseLeft;

    /// <summary>How long the pointer has been over what lies under it.</summary>
    private double sinceArrival;

    /// <summary>Whether the next click may be meant for something else, as the last one has brought up what wasn't expected.</summary>
    private bool isBlind;

    /// <summary>Whether that is more than likely, and the pointer's rest before it no sign of the contrary.</summary>
    private bool isLost;

    /// <summary>How long a player has had to see what has come up, without a click that went amiss.</summary>
    private double sinceSurprise;

    /// <summary>What hasn't heard the last clicks, one for each, since they may have been for something else.</summary>
    private readonly List<Node> doubted = [];

    /// <summary>Whether the pointer rested between the last two presses.</summary>
    private bool hasStayed;

    private Node? hit;
    private Node? pressed;
    private Node? dragged;
    private bool isInside;

    /// <summary>Whether the pointer has wandered so far since the press that it steers something, and buys nothing.</summary>
    private bool isSteering;

    public event Action<PointerEvent>? Pressed;

    public float DragThreshold { get; set; } = 14;

    public bool HearsClicks => pauseLeft <= 0;

    public bool IsTelling { get; private set; }

    /// <summary>What costs something and lies under the pointer, but is not for sale yet.</summary>
    public Node? HeldBack => salePauseLeft > 0 ? under : null;

    public string State => $"pressed {pressed?.Name ?? "nothing"}, dragging {dragged?.Name ?? "nothing"}";

    protected internal override SystemOrder Order => SystemOrder.Pointer;

    private bool IsClickingOn => isSteady && sincePress < SteadySeconds;

    private PointerEvent Pointer => new(Input.PointerPosition, pressPosition, Input.PointerDelta, hit);

    public static Node? PressTargetOf(Node? node) => Nearest<IPressTarget, bool>(node, true, static (_, _) => true);

    public void SwallowPress()
    {
        (pressed, met, metName, sinceMet) = (null, null, null, double.PositiveInfinity);
        wantsPause &= pauseLeftHere > 0;
        pauseLeftHere = Math.Max(pauseLeftHere, DoubleClickSeconds);
    }

    public void SwallowCostlyPress()
    {
        if (Costs(pressed))
            SwallowPress();
    }

    public void SwallowDoubleClick() => met = null;

    public void SwallowHastyClicks()
    {
        pauseLeft = CalmSeconds;
        SwallowRunOfClicks(isSlow: false);
    }

    public void SwallowRunOfClicks(bool isSlow) =>
        (pauseLeftHere, wantsPause) = (
            Math.Max(pauseLeftHere, isSlow || IsClickingOn ? SteadySeconds : CalmSeconds),
            true
        );

    public void SwallowUnseeingClicks()
    {
        if (!IsClickingOn)
            return;
        wantsPause &= pauseLeftHere > 0;
        pauseLeftHere = SteadySeconds;
    }

    public void SwallowUnseeingPurchase() => (met, salePauseLeft) = (null, UnseeingSeconds);

    public void SwallowBlindPurchase(bool isNext)
    {
        (isBlind, isLost, sinceSurprise) = (true, isNext, 0);
        doubted.Clear();
    }

    public void SwallowHastyPurchases() => hastyPauseLeft = SecondsToNotice;

    public void HearRunOfClicks() => pauseLeftHere = 0;

    public bool HearsClicksAt(Vector2 point, Node target) =>
        HearsClicks
        && (!IsHere(point) || ((pauseLeftHere <= 0 || IsMeantAgain(target)) && !IsTooSoonFor(target)))
        && IsForSale(target, point);

    protected internal override void OnInput()
    {
        sinceMet += Time.RealDelta;
        sincePress += Time.RealDelta;
        pauseLeft -= Time.RealDelta;
        pauseLeftHere -= Time.RealDelta;
        hastyPauseLeft -= Time.RealDelta;
        NoticeWhatComesUp();
        if (Input.WasPointerPressed)
            Press();
        else if (hit is not null && Input.PointerDelta != Vector2.Zero)
            Move();

        if (Input.WasPointerReleased)
            Release();
        if (Input.Wheel != 0)
            TurnWheel();
    }

    private void TurnWheel()
    {
        // Whoever turns a list under the pointer looks at what comes up there.
        isResting = false;
        Nearest<IWheelTarget, float>(
            UiPointer.HitTest(Input.PointerPosition),
            Input.Wheel,
            static (target, notches) => target.OnWheel(notches)
        );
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

    /// <summary>Whether a target at the resting pointer wasn't there yet when it was looked at last, nor heard the last press.</summary>
    private bool HasComeUp(Node? target) =>
        isResting && !ReferenceEquals(target, under) && !ReferenceEquals(target, met);

    private void NoticeWhatComesUp()
    {
        salePauseLeft -= Time.RealDelta;
        sinceArrival += Time.RealDelta;
        sinceSurprise += Time.RealDelta;
        var wasResting = isResting;
        isResting = IsAtRest(Input.PointerPosition);
        if (wasResting && !isResting)
            salePauseLeft = 0;
        var isSteered = Input.IsPointerDown && !Input.WasPointerPressed && !isResting;
        var target = isSteered ? null : UiPointer.PressTargetAt(Input.PointerPosition);
        if (ReferenceEquals(target, under))
            return;
        salePauseLeft = Costs(target) && HasComeUp(target) ? UnseeingSeconds : 0;
        (under, sinceArrival) = (target, 0);
    }

    /// <summary>Whether a click on what costs something may have been meant for what the player expects there.</summary>
    private bool IsDoubtful(Node? target) =>
        isBlind
        && Costs(target)
        && (isLost ? sinceSurprise < UnseeingSeconds : sinceArrival < SecondsToAim)
        && !IsInsisting(target);

    /// <summary>
    /// Whether none has gone amiss since, and this is another click at that spot, a third elsewhere on the same target, or
    /// one after clicks on three prices: who clicks without looking meets the same two or so again and again.
    /// </summary>
    private bool IsInsisting(Node? target) =>
        (doubted.Count > 0 && doubted[^1] == target && (hasStayed || (doubted.Count > 1 && doubted[^2] == target)))
        || doubted.Distinct().Count() > 2;

    private void Press()
    {
        var isHere = IsHere(Input.PointerPosition);
        (isSteady, sincePress) = (isHere && sincePress < SteadySeconds, 0);
        isAnswered &= isSteady;
        if (!isHere)
            pauseLeftHere = 0;
        pressPosition = Input.PointerPosition;
        hit = UiPointer.HitTest(pressPosition);
        under = pressed = PressTargetOf(hit);
        (hasStayed, restPosition, isResting) = (isResting, pressPosition, true);
        if (!HearsClicks)
            (pressed, pauseLeft) = (null, CalmSeconds);
        else if (pauseLeftHere > 0 && !IsMeantAgain(pressed))
            (pressed, pauseLeftHere) = (null, Math.Max(pauseLeftHere, wantsPause ? CalmSeconds : 0));
        else if (isHere && IsTooSoonFor(pressed))
            pressed = null;
        else if (!IsForSale(pressed, pressPosition))
        {
            Doubt();
            // Whoever got no answer may click there once more before noticing.
            if (hastyPauseLeft > 0)
                salePauseLeft = Math.Max(salePauseLeft, SteadySeconds);
        }
        else if (IsDoubtful(pressed))
        {
            Doubt();
            salePauseLeft = DoubleClickSeconds;
        }
        else if (pressed is null)
        {
            // An offer that has gone is a new one when it comes back; a button that is merely covered isn't.
            met = met is { IsActive: true } ? met : null;
            Miss();
        }
        else
            Meet(pressed);
        (isInside, isSteering) = (true, false);
        Log.Guard(Pressed, Pointer);
        Tell<IPressTarget>(pressed, static (target, pointer) => target.OnPointerDown(pointer));
    }

    private void Doubt()
    {
        if (pressed is not null)
            doubted.Add(pressed);
        (pressed, sinceSurprise) = (null, 0);
    }

    private void Meet(Node target)
    {
        (met, metName, sinceMet, isAnswered) = (target, target.Name, 0, true);
        if (target.Get<Control>() is { IsInteractable: false })
            Miss();
        else
            isBlind = false;
    }

    /// <summary>Whoever looks at what has come up clicks neither beside it nor on what is switched off.</summary>
    private void Miss()
    {
        (isLost, sinceSurprise) = (true, 0);
        doubted.Clear();
    }

    /// <summary>Whether a target is the last one again, or its like on the screen beneath, such as another "Back".</summary>
    private bool IsMeantAgain(Node? target) =>
        ReferenceEquals(target, met)
        || (!wantsPause && (target?.Name == metName || !(isAnswered || Costs(target))))
        || target?.Get<Button>() is { HearsRunsOfClicks: true };

    /// <summary>Whether a target may have come up so soon after the last click that the next one isn't for it.</summary>
    private bool IsTooSoonFor(Node? target) =>
        isAnswered && !ReferenceEquals(target, met) && sinceMet < (Costs(target) ? SteadySeconds : DoubleClickSeconds);

    /// <summary>What costs something must have been there for a while, with its price in view.</summary>
    private bool IsForSale(Node? target, Vector2 point) =>
        !Costs(target)
        || (
            hastyPauseLeft <= 0
            && IsInView(target)
            && !(IsAtRest(point) && (ReferenceEquals(target, HeldBack) || HasComeUp(target)))
        );

    /// <summary>Whether the middle of a target can be seen, and not just an edge that a list has cut off.</summary>
    private static bool IsInView(Node? target) =>
        target?.ExistingRect is not { } rect
        || ReferenceEquals(UiPointer.PressTargetAt(rect.ScreenArea.Center), target);

    private static bool Costs(Node? target) => target?.Get<Button>() is { Costs: true };

    private bool IsAtRest(Vector2 point) =>
        isResting && Vector2.Distance(restPosition, point) < DragThreshold * RestingDistance;

    private bool IsHere(Vector2 point) => Vector2.Distance(pressPosition, point) < DragThreshold;

    private void Move()
    {
        isSteering |= Pointer.Travel.Length() >= DragThreshold * LongestCostlyClick;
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
        var isClick =
            isMeant && pressed is not null && dragged is null && IsOverPressed() && !(isSteering && Costs(pressed));
        Tell<IPressTarget>(pressed, static (target, pointer) => target.OnPointerUp(pointer));
        if (isClick)
            Tell<IPressTarget>(pressed, static (target, pointer) => target.OnPointerClick(pointer));
        Tell<IDragTarget>(dragged, static (target, pointer) => target.OnEndDrag(pointer));
        RestHere();
        hit = pressed = dragged = null;
    }

    /// <summary>What has come up under a pointer that steered, or was dragged onto something else, is as new as any.</summary>
    private void RestHere()
    {
        if (isResting || dragged is not null)
            return;
        (restPosition, isResting, under) = (Input.PointerPosition, true, PressTargetOf(hit));
        NoticeWhatComesUp();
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
