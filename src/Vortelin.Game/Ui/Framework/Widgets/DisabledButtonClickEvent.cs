namespace Vortelin.Game;

/// <summary>
/// Raised when a control that is switched off is tapped all the same.
/// Nothing in the game uses it at present.
/// </summary>
public sealed class DisabledButtonClickEvent : Component, IPressTarget
{
    private bool wasDisabled;

    public event Action? eventOnClick;

    // Noted at the press, since the click itself may switch the button off.
    public void OnPointerDown(PointerEvent pointer) => wasDisabled = Node.Get<Control>() is { Interactable: false };

    public void OnPointerClick(PointerEvent pointer)
    {
        if (wasDisabled)
            eventOnClick?.Invoke();
    }
}
