namespace Vortelin.Engine;

/// <summary>What the game may ask about the pointer and the interface.</summary>
public static class UiPointer
{
    /// <summary>Any press, on the interface or not, before its target hears of it.</summary>
    public static event Action<PointerEvent> Pressed
    {
        add => Router.Pressed += value;
        remove => Router.Pressed -= value;
    }

    /// <summary>Whether something is just hearing of the pointer, so that what happens now is the player's doing.</summary>
    public static bool IsTelling => Router.IsTelling;

    internal static bool HoldsBack(Node node) => ReferenceEquals(Router.HeldBack, node);

    internal static bool HearsClicksAt(Vector2 point, Node target) => Router.HearsClicksAt(point, target);

    private static PointerRouter Router => GameLoop.System<PointerRouter>();

    /// <summary>The topmost node that catches the pointer at a point of the <see cref="Screen"/>.</summary>
    public static Node? HitTest(Vector2 screenPoint) => GameLoop.System<CanvasSystem>().HitTest(screenPoint);

    /// <summary>The node whose components would hear of a press at a point of the <see cref="Screen"/>.</summary>
    public static Node? PressTargetAt(Vector2 screenPoint) => PointerRouter.PressTargetOf(HitTest(screenPoint));

    /// <summary>The canvas units that a press may wander before it becomes a drag.</summary>
    public static float DragThreshold
    {
        get => Router.DragThreshold;
        set => Router.DragThreshold = value;
    }

    /// <summary>
    /// For listeners of <see cref="Pressed"/>: the press is no click, though it may begin a drag. Nor is the second one of a
    /// double click.
    /// </summary>
    public static void SwallowPress() => Router.SwallowPress();

    /// <summary>The same, if the press is on a button that costs something.</summary>
    public static void SwallowCostlyPress() => Router.SwallowCostlyPress();

    /// <summary>
    /// What was just clicked now means something else, though it may be the same node. The second press of a double
    /// click must not reach it; what the first press has uncovered is safe without this.
    /// </summary>
    public static void SwallowDoubleClick() => Router.SwallowDoubleClick();

    /// <summary>
    /// Something has come up by itself, under a player who may be busy clicking. No click is heard until there has been a
    /// short pause, as those before it were meant for what was there.
    /// </summary>
    public static void SwallowHastyClicks() => Router.SwallowHastyClicks();

    /// <summary>
    /// Something else may have come to lie where the player has just clicked. Clicks that go on at that spot are not for it
    /// until there has been a short pause, or time to notice if they keep a steady pace. What heard the last one still does.
    /// </summary>
    /// <param name="isSlow">Gives the time to notice also after a single click.</param>
    public static void SwallowRunOfClicks(bool isSlow = false) => Router.SwallowRunOfClicks(isSlow);

    /// <summary>
    /// An animation has ended, and may have left something else where the player clicks at a steady pace. Clicks there are
    /// not for it until there was time to notice.
    /// </summary>
    public static void SwallowUnseeingClicks() => Router.SwallowUnseeingClicks();

    /// <summary>What the player was about to click has gone. Nothing costly hears that click in its place.</summary>
    public static void SwallowHastyPurchases() => Router.SwallowHastyPurchases();

    /// <summary>
    /// What costs something and lies where the player has just clicked is new, though it may be the same node. It is for
    /// sale only after a few seconds, or once the pointer has left. What else comes up there is held back without this.
    /// </summary>
    public static void SwallowUnseeingPurchase() => Router.SwallowUnseeingPurchase();

    /// <summary>
    /// What has come up isn't what a player expects who clicks the same for thing after thing. Until something there has heard
    /// a click, what costs something hears no first one that is hasty or follows one on nothing.
    /// </summary>
    /// <param name="isNext">Whether a price lies right where the next click of the round falls. It hears no first one at all.</param>
    public static void SwallowBlindPurchase(bool isNext = false) => Router.SwallowBlindPurchase(isNext);

    /// <summary>What has come up is meant to be clicked away, too, like the next of several rewards.</summary>
    public static void HearRunOfClicks() => Router.HearRunOfClicks();

    /// <summary>What the pointer is doing, in words for a developer.</summary>
    public static string Describe() => $"over {HitTest(Input.PointerPosition)?.Name ?? "nothing"}, {Router.State}";
}
