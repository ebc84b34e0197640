namespace Vortelin.Game;

/// <summary>A button drawn by an animator, whose click follows the release by a moment so that the animation is seen.</summary>
public class ButtonController : Component, IPressTarget
{
    private const float ClickDelay = 0.15f;

    /// <summary>Has the triggers "Normal", "Pressed", "Released" and "Disabled".</summary>
    public required Animator myAnimator;
    public string? soundOnClicked;

    private bool isPressed;
    private Routine? actionOnClicked;

    public event Action? onClick;

    public bool isDisable { get; private set; }

    public void Enable()
    {
        isPressed = false;
        SetEnable(forceEnable: true);
    }

    public virtual void SetEnable(bool forceEnable = false)
    {
        if (forceEnable || isDisable)
            myAnimator.SetTrigger("Normal");
        isDisable = false;
    }

    public virtual void SetDisable(bool forceDisable = false)
    {
        if (forceDisable || !isDisable)
            myAnimator.SetTrigger("Disabled");
        (isDisable, isPressed) = (true, false);
    }

    /// <summary>A new press cancels a click that has not been delivered yet.</summary>
    public virtual void OnPointerDown(PointerEvent pointer)
    {
        if (isDisable)
            return;

        Trace("Pressed");
        AudioManager.PlaySound(soundOnClicked);
        isPressed = true;
        myAnimator.SetTrigger("Pressed");
        actionOnClicked?.Stop();
    }

    public virtual void OnPointerExit(PointerEvent pointer)
    {
        if (isPressed)
            Trace("isOnPointerExit : True");
        Release();
    }

    public virtual void OnPointerUp(PointerEvent pointer)
    {
        if (isPressed)
        {
            Trace("The mouse click was released");
            actionOnClicked = StartRoutine(Scheduler.Delay(Wait.RealSeconds(ClickDelay), () => onClick?.Invoke()));
        }
        else
            Log.Info("return");
        Release();
    }

    private static void Trace(string line)
    {
        if (GameSetting.isTestMode)
            Log.Info(line);
    }

    private void Release()
    {
        if (isPressed)
            myAnimator.SetTrigger("Released");
        isPressed = false;
    }
}
