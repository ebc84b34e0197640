namespace Vortelin.Game;

/// <summary>A part of the battle's display that fades in and out, and that a mode may switch off for good.</summary>
public abstract class HudPart : Component
{
    public required CanvasGroup myCanvasGroup;

    public bool disableForever { get; private set; }

    protected static GamePlayManager Battle => GamePlayManager.instance;

    protected bool IsAvailable => Node.ActiveSelf && !disableForever;

    public virtual void Show(bool setNow)
    {
        if (IsAvailable)
            myCanvasGroup.Fade(shown: true, setNow);
    }

    public virtual void Hide(bool setNow)
    {
        if (IsAvailable)
            myCanvasGroup.Fade(shown: false, setNow);
    }

    public virtual void SetDisableForever()
    {
        disableForever = true;
        Node.SetActive(false);
    }

    protected static void SetFill(Image bar, float share, bool setNow, float easeSeconds)
    {
        if (setNow)
            bar.FillAmount = share;
        else
            bar.TweenFill(share, easeSeconds);
    }
}
