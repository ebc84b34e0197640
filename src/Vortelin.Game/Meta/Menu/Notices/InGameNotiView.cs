/*
 * Runs the life of a notice: a subclass fills its labels and calls Show, which slides it in,
 * counts the bar up and sets a timer that calls Hide. Slide keeps isBusy set while either
 * animation runs, and both swipes and new counts wait for it to clear. The tweens run in real
 * time. IsShowing turns false as soon as hiding begins, though the node stays active until the
 * slide is over.
 */
namespace Vortelin.Game;

/// <summary>A notice that slides in, counts its bar up, and goes after a while, at a swipe up, or at a tap.</summary>
public abstract class InGameNotiView : Component, IDragTarget
{
    public const string KEY_SHOW = "Show";
    public const string KEY_HIDE = "Hide";
    public const float SlideSeconds = 0.7f;

    private const float AutoHideSeconds = 5;
    private const float CountSeconds = 0.35f;
    private const float SwipeStep = 10;

    public required int Priority;
    public required Animator Animator;
    public required Label txtSlider;
    public required ProgressBar Slider;
    public required Image imgIcon;

    private int CurrentValue;
    private int TargetValue;
    /// <summary>
    /// Kept at 1 or more, since ShowValue divides by it.
    /// </summary>
    private int MaxValue = 1;
    private bool IsBlockingClick;
    private bool isBusy;
    private Tween? slide;
    private Tween? tweenAutoHide;

    public abstract IN_GAME_NOTI NotiType { get; }

    public bool IsShowing { get; private set; }

    protected virtual bool CanOpen => true;

    public void Hide()
    {
        if (!IsShowing)
            return;
        IsShowing = false;
        tweenAutoHide?.Kill();
        Slide(KEY_HIDE, () => Node.SetActive(false));
    }

    /// <summary>Has taps do nothing until the notice is next shown.</summary>
    public void SetBlockingOpen(bool value) => IsBlockingClick = value;

    public void OnDrag(PointerEvent pointer)
    {
        // Compares the movement of a single drag event, not of the whole gesture, and ignores
        // drags during a slide.
        if (!isBusy && pointer.Delta.Y >= SwipeStep)
            Hide();
    }

    public void OnClick()
    {
        if (!IsShowing)
            return;
        if (IsBlockingClick || InGameNotiController.BlockingAllClicked)
        {
            Log.Error("Blocking open!");
            return;
        }
        if (!CanOpen)
            return;
        PressBackKeyController.instance.NavigateToHomeScreen(Open);
        Hide();
    }

    /// <summary>Opens the notice's feature from the home screen.</summary>
    protected abstract void Open();

    /// <summary>Shows the notice with a new amount; one that is up already counts on and stays longer.</summary>
    protected void Show(int amount, int maximum, bool fromStart = false)
    {
        (TargetValue, MaxValue) = (amount, Math.Max(1, maximum));
        // Needs the new MaxValue, set just above. With 20 shown, an amount of 50 counts on from
        // 20; with 80 shown, an amount of 50 starts again at 0.
        ShowValue(fromStart || CurrentValue > amount ? 0 : CurrentValue);
        tweenAutoHide?.Kill();
        // Starts along with the slide, so slide and count, 1.05 seconds together, come out of the
        // five.
        tweenAutoHide = Tween.After(AutoHideSeconds, Hide).InRealTime().For(this);

        if (!IsShowing)
        {
            (IsShowing, IsBlockingClick) = (true, false);
            Node.SetActive(true);
            Slide(KEY_SHOW, Count);
        }
        else if (!isBusy)
        {
            // During the slide in, no count is started here: the one at its end reads the newest
            // TargetValue.
            Count();
        }
    }

    private void Slide(string state, Action then)
    {
        isBusy = true;
        Animator.Play(state);
        // Drops the earlier slide's follow-up too; otherwise a Show during the slide out would be
        // switched off by the callback from Hide.
        slide?.Kill();
        slide = Tween
            .After(
                SlideSeconds,
                () =>
                {
                    isBusy = false;
                    then();
                }
            )
            .InRealTime()
            .For(this);
    }

    private void Count()
    {
        Tween.KillAll(txtSlider);
        Tween
            .Count(CurrentValue, TargetValue, CountSeconds, ShowValue)
            .Eased(Ease.InOutSine)
            .InRealTime()
            .For(txtSlider);
        // Judged by the target, so the highlight is set as the count begins. With a maximum of
        // 500, 496 lights the bar and 494 doesn't.
        HighlighterManager.StartSetVisible(Slider.Fill, TargetValue >= 0.99f * MaxValue);
    }

    private void ShowValue(int value)
    {
        // Follows each step of the count, so that an interrupted one goes on from the number on
        // screen.
        CurrentValue = value;
        Slider.Fraction = (float)value / MaxValue;
        txtSlider.Text = $"{StringUtils.FormatNumberCurrency(value)}/{StringUtils.FormatNumberCurrency(MaxValue)}";
    }
}
