/*
 * Keeps a running count of kills that lasts as long as the next one comes in time. Install
 * subscribes to the battle's callbacks, but kills are ignored until StartCount has started the
 * Count routine. Each kill sets the timer back to zero, and Count clears the combo once the timer
 * passes timeOver. StopCount, also called at the end of the battle, ends the counting and fades
 * the panel out for good.
 */
namespace Vortelin.Game;

/// <summary>Counts the enemies that fall in quick succession, and fades when the run breaks.</summary>
public sealed class PanelComboInfoController : HudPart
{
    private const float FadeSeconds = 0.1f;

    public required Label txtQuantity;

    /// <summary>The seconds without a kill that end a combo.</summary>
    public required float timeOver;
    private Action? callbackIncrease;
    private Action? callbackDecrease;

    private float tmpCountTime;
    private bool isInstalled;
    private bool isShown;
    private Routine? actionCount;

    public int numCombo { get; private set; }

    private bool IsCounting => actionCount is { IsRunning: true };

    public void Install()
    {
        // A second subscription would count every kill twice.
        if (isInstalled)
            return;
        isInstalled = true;
        Battle.callbackManager.callbackEnemyDie += SetDataAndShow;
        Battle.callbackManager.callbackEndGame += StopCount;
    }

    /// <summary>
    /// Gives null when nothing was started, which includes a count that is already running.
    /// </summary>
    public Routine? StartCount() =>
        isInstalled && IsAvailable && !IsCounting ? actionCount = StartRoutine(Count()) : null;

    public void StopCount()
    {
        if (!IsCounting)
            return;
        // Cleared without being run, so a combo cut off here doesn't trigger the decrease actions.
        callbackIncrease = callbackDecrease = null;
        actionCount?.Stop();
        Tween.KillAll(myCanvasGroup);
        myCanvasGroup.TweenAlpha(0, FadeSeconds).OnComplete(SetDisableForever);
    }

    /// <summary>Has the actions run at every kill of a combo, and when one breaks off.</summary>
    public void InitCallback(Action? increase, Action? decrease)
    {
        if (disableForever)
            return;
        callbackIncrease += increase;
        callbackDecrease += decrease;
    }

    public void RemoveCallback(Action? increase, Action? decrease)
    {
        // Removing an action that is no longer there does nothing, so this may also be called
        // after StopCount.
        callbackIncrease -= increase;
        callbackDecrease -= decrease;
    }

    public void SetDataAndShow()
    {
        if (!IsCounting)
            return;
        tmpCountTime = 0;
        // The count goes up before the actions run, so they read the new number.
        txtQuantity.Text = $"{++numCombo}";
        Show(setNow: false);
        callbackIncrease?.Invoke();
    }

    public override void Show(bool setNow) => FadeTo(shown: true, setNow);

    public override void Hide(bool setNow) => FadeTo(shown: false, setNow);

    protected override void OnCreate() => myCanvasGroup.Alpha = 0;

    private IEnumerator Count()
    {
        while (true)
        {
            yield return Wait.PhysicsStep;
            tmpCountTime += Time.FixedDelta;
            // A gap of exactly timeOver still keeps the combo alive.
            if (tmpCountTime <= timeOver)
                continue;
            (tmpCountTime, numCombo) = (0, 0);
            Hide(setNow: false);
            callbackDecrease?.Invoke();
        }
    }

    /// <summary>Only a change starts a tween, since this runs at every kill.</summary>
    private void FadeTo(bool shown, bool setNow)
    {
        // With setNow an unchanged state still goes through, which cuts short a fade under way and
        // sets the final alpha.
        if (!isInstalled || disableForever || (shown == isShown && !setNow))
            return;
        isShown = shown;
        Tween.KillAll(myCanvasGroup);
        if (setNow)
            myCanvasGroup.Alpha = shown ? 1 : 0;
        else
            myCanvasGroup.TweenAlpha(shown ? 1 : 0, FadeSeconds);
    }
}
