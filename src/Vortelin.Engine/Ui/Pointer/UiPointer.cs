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

    /// <summary>The canvas units that a press may wander before it becomes a drag.</summary>
    public static float DragThreshold
    {
        get => Router.DragThreshold;
        set => Router.DragThreshold = value;
    }

    private static PointerRouter Router => GameLoop.System<PointerRouter>();

    /// <summary>The topmost node that catches the pointer at a point of the <see cref="Screen"/>.</summary>
    public static Node? HitTest(Vector2 screenPoint) => GameLoop.System<CanvasSystem>().HitTest(screenPoint);

    /// <summary>The node that a press at a point of the <see cref="Screen"/> would click now; null if nothing would hear it.</summary>
    public static Node? HearerAt(Vector2 screenPoint) => Router.HearerAt(screenPoint);

    /// <summary>Something is opening: no press clicks anything until its animation is over.</summary>
    public static void IgnoreClicksFor(float seconds) => Router.IgnoreClicksFor(seconds);

    /// <summary>For listeners of <see cref="Pressed"/>: the press is no click, though it may begin a drag.</summary>
    public static void CancelClick() => Router.CancelClick();

    /// <summary>What the pointer is doing, in words for a developer.</summary>
    public static string Describe() => $"over {HitTest(Input.PointerPosition)?.Name ?? "nothing"}, {Router.State}";
}
