namespace Vortelin.Game;

/// <summary>The button that shows the caged pet behind the offer of a revive: while it is held, or from tap to tap.</summary>
public sealed class RescueLookButton : Component, IPressTarget
{
    private const float HoldSeconds = 0.25f;

    public required MinigameRescueManager manager;

    private Routine? wait;
    private bool isHeld;

    public void OnPointerDown(PointerEvent pointer)
    {
        isHeld = false;
        wait = StartRoutine(Scheduler.Delay(Wait.Seconds(HoldSeconds), Hold));
    }

    public void OnPointerExit(PointerEvent pointer) => LetGo();

    public void OnPointerUp(PointerEvent pointer) => LetGo();

    /// <summary>The button's click, which also ends a hold.</summary>
    public void OnClick()
    {
        if (!isHeld)
            manager.On_ConfirmPanel_Pressed();
    }

    private void Hold()
    {
        isHeld = true;
        manager.On_ConfirmPanel_ReviewBtn_Hold();
    }

    private void LetGo()
    {
        wait?.Stop();
        if (isHeld)
            manager.On_ConfirmPanel_ReviewBtn_Release();
    }
}
