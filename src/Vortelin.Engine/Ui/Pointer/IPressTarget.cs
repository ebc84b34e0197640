namespace Vortelin.Engine;

/// <summary>
/// A component that hears of presses on its node or below it. Only the nearest node with such components is told,
/// and there all of them are, whether or not a button on it is interactable.
/// </summary>
public interface IPressTarget
{
    void OnPointerDown(PointerEvent pointer) { }

    /// <summary>The held pointer has left the node, or a drag has taken it away.</summary>
    void OnPointerExit(PointerEvent pointer) { }

    /// <summary>The press is over, wherever the pointer is.</summary>
    void OnPointerUp(PointerEvent pointer) { }

    /// <summary>Follows <see cref="OnPointerUp"/> when the pointer was released on the node.</summary>
    void OnPointerClick(PointerEvent pointer) { }
}
