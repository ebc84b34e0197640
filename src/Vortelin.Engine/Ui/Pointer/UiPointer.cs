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

    internal static bool HearsClicks => Router.HearsClicks;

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
    /// The player has clicked away the last of what lay over a screen. Clicks that go on at that spot without a pause are
    /// not for what has been uncovered there.
    /// </summary>
    public static void SwallowRunOfClicks() => Router.SwallowRunOfClicks();

    /// <summary>What the pointer is doing, in words for a developer.</summary>
    public static string Describe() => $"over {HitTest(Input.PointerPosition)?.Name ?? "nothing"}, {Router.State}";
}
