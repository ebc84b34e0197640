namespace Vortelin.Game;

/// <summary>Reports a sideways swipe over pages that don't follow the pointer: 1 towards the next, -1 back.</summary>
public sealed class PageSwipe(Action<int> onSwiped) : Component, IDragTarget
{
    private const float LeastTravel = 120;

    public bool WantsDrag(PointerEvent pointer) => pointer.MainDirection == Axis.Horizontal;

    public void OnEndDrag(PointerEvent pointer)
    {
        if (Math.Abs(pointer.Travel.X) >= LeastTravel)
            onSwiped(-Math.Sign(pointer.Travel.X));
    }
}
