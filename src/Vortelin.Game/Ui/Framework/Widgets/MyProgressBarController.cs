/*
 * Install sets the maximum and a full bar, Show makes it visible, and only then do SetCurrentValue
 * and SetProgress have an effect. SetCurrentValue turns a value into a fraction and passes it to
 * SetProgress, which jumps or eases the image to it. ResetData must come before a second Install.
 */
namespace Vortelin.Game;

/// <summary>An eased bar that starts hidden, and must be installed with its maximum before use.</summary>
public sealed class MyProgressBarController : Component
{
    private const float EaseSeconds = 0.1f;

    public required CanvasGroup myCanvasGroup;
    public required Image imgProgress;

    private Tween? easing;

    public bool isInstalled { get; private set; }

    public float maxValue { get; private set; }

    public float currentValue { get; private set; }

    /// <summary>
    /// The fraction last asked for, which the image may still be easing towards.
    /// </summary>
    public float currentPercent { get; private set; } = 1;

    public void ResetData()
    {
        easing?.Kill();
        (isInstalled, maxValue, currentValue) = (false, 0, 0);
        imgProgress.FillAmount = currentPercent = 1;
    }

    public void Show() => myCanvasGroup.Alpha = 1;

    public void Hide() => myCanvasGroup.Alpha = 0;

    /// <summary>Fills the bar. Further calls are ignored until <see cref="ResetData"/>.</summary>
    public void Install(float value)
    {
        if (isInstalled)
            return;

        // This clears isInstalled and the values, so it has to run before they are set.
        ResetData();
        (isInstalled, maxValue, currentValue) = (true, value, value);
    }

    public void SetCurrentValue(float value, bool setNow = false)
    {
        if (!AcceptsValue())
            return;

        // With a maximum of 50, a value of 60 is held at 50 and gives a fraction of 1.
        currentValue = Maths.Clamp(value, 0, maxValue);
        SetProgress(maxValue > 0 ? currentValue / maxValue : 0, setNow);
    }

    public void SetProgress(float percent, bool setNow = false)
    {
        if (!AcceptsValue())
            return;

        easing?.Kill();
        currentPercent = Maths.Clamp01(percent);
        if (setNow)
            imgProgress.FillAmount = currentPercent;
        else
            easing = imgProgress.TweenFill(currentPercent, EaseSeconds);
    }

    protected override void OnCreate()
    {
        ResetData();
        Hide();
    }

    private bool AcceptsValue()
    {
        // Only a missing Install is logged; a hidden bar ignores the value silently.
        if (!isInstalled)
            Log.Error("CHUA INSTALL!"); // Not installed yet.
        return isInstalled && myCanvasGroup.Alpha > 0;
    }
}
