/*
 * A click flips IsOn, which swaps the two nodes, and then passes the new state to callbackOnClick.
 * Setting IsOn from code swaps the nodes without that callback.
 */
namespace Vortelin.Game;

/// <summary>A button that flips between two looks.</summary>
public sealed class UIToggleButtonController : Component
{
    public required Button button;
    public required Node imageOn;
    public required Node imageOff;
    public Action<bool>? callbackOnClick;

    public bool IsOn
    {
        get;
        set
        {
            // The state starts as false, so setting false first leaves both nodes as they were.
            if (field == value)
                return;

            field = value;
            imageOn.SetActive(value);
            imageOff.SetActive(!value);
        }
    }

    protected override void OnCreate() => button.Clicked += Flip;

    private void Flip()
    {
        IsOn = !IsOn;
        callbackOnClick?.Invoke(IsOn);
    }
}
