namespace Vortelin.Content;

/// <summary>Shows the state of a control: pressed, or grey while it is switched off.</summary>
public abstract class ControlLook : Component
{
    private const float ReleaseSeconds = 0.1f;

    private float press;

    public required Control Control { get; init; }

    /// <summary>Holds all that is seen, so that the control's own node stays free for the screen to animate.</summary>
    public required CanvasGroup Body { get; init; }

    /// <summary>Whether it looks switched off.</summary>
    protected virtual bool IsDim => !Control.Interactable;

    /// <summary>From 0 at rest to 1 when held down.</summary>
    protected abstract void ShowPress(float amount);

    protected override void OnLateUpdate()
    {
        // A group that disables a whole screen while it fades should not turn it grey.
        Body.GreyAmount = IsDim ? 1 : 0;
        SetPress(Control.IsPressed ? 1 : Maths.MoveTowards(press, 0, Time.RealDelta / ReleaseSeconds));
    }

    protected override void OnDisable() => SetPress(0);

    private void SetPress(float amount)
    {
        if (amount != press)
            ShowPress(press = amount);
    }
}
