namespace Vortelin.Game;

/// <summary>The title bar by which a window is dragged.</summary>
public sealed class WindowHandle : Component, IDragTarget
{
    public required UiRect window;

    public void OnDrag(PointerEvent pointer) => window.AnchoredPosition += pointer.Delta;
}
