namespace Vortelin.Engine;

/// <summary>A component that follows drags which start on its node or below it. The nearest node that wants one gets it.</summary>
public interface IDragTarget
{
    /// <summary>Declining leaves the drag to the nodes above, as a list does for the pages around it.</summary>
    bool WantsDrag(PointerEvent pointer) => true;

    void OnBeginDrag(PointerEvent pointer) { }

    void OnDrag(PointerEvent pointer) { }

    void OnEndDrag(PointerEvent pointer) { }
}
