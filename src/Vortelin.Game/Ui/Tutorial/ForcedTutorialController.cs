namespace Vortelin.Game;

/// <summary>
/// Darkens the screen but for a window over the control to press next. No tap reaches that control: the tutorial
/// carries out its action when the focus has ended.
/// </summary>
public sealed class ForcedTutorialController : Component
{
    private const float FadeSeconds = 0.5f;

    /// <summary>How much larger than a rectangle the ellipse around it is.</summary>
    private const float LightPerSize = 1.4f;

    public required CanvasGroup canvasGroup;
    public required UiRect focusedRect;

    /// <summary>Outlines the whole control, however large, from within the window.</summary>
    public required UiRect outline;

    /// <summary>Leaves the outlined place bright. At its own size it does so for <see cref="smallestLight"/>.</summary>
    public required Node light;
    public required float smallestLight;
    public Action? onFocusOnRectClicked;

    private bool isAppearing;
    private bool hideOnClick = true;

    /// <summary>Whether a tap beside the window counts as one on it.</summary>
    private bool isForceClick = true;
    private Routine? follower;

    /// <summary>Puts the window on a control and keeps it there. Run the result to wait for the focus to end.</summary>
    public IEnumerator ShowFocusOnRectTransform(
        Node rect,
        bool animated = false,
        bool hideOnClick = true,
        bool _forceClick = true
    )
    {
        isForceClick = _forceClick;
        Node.SetActive(true);
        follower?.Stop();
        follower = StartRoutine(FollowRect(rect));
        return ShowFocusOnRect(CalculateAnchoredPosition(rect), animated, hideOnClick, _forceClick);
    }

    public IEnumerator ShowFocusOnRect(Vector2 anchoredPosition, bool animated, bool hideOnClick, bool _forceClick)
    {
        (isForceClick, this.hideOnClick, isAppearing) = (_forceClick, hideOnClick, animated);
        Node.SetActive(true);
        focusedRect.AnchoredPosition = anchoredPosition;
        canvasGroup.Alpha = animated ? 0 : 1;
        if (animated)
            canvasGroup.TweenAlpha(1, FadeSeconds).Linear().OnComplete(() => isAppearing = false);

        while (Node.IsActive)
            yield return null;
    }

    /// <summary>The place of the window that is centred on a control.</summary>
    public Vector2 CalculateAnchoredPosition(Node rect) => Node.Rect.FromScreen(rect.Rect.ScreenArea.Center);

    public void Hide() => Node.SetActive(false);

    public void OnFocusedRectClicked() => OnTapped(countsAsPress: true);

    public void OnFocusedBackgroundRectClicked() => OnTapped(isForceClick);

    private IEnumerator FollowRect(Node rect)
    {
        while (rect != null)
        {
            focusedRect.AnchoredPosition = CalculateAnchoredPosition(rect);
            Fit(rect.Rect.ScreenArea);
            yield return null;
        }
    }

    private void Fit(Rect control)
    {
        outline.Size = Node.Rect.FromScreen(control.Max) - Node.Rect.FromScreen(control.Min);
        light.Scale = Vector2.Max(Vector2.One, outline.Size * LightPerSize / smallestLight);
    }

    private void OnTapped(bool countsAsPress)
    {
        if (isAppearing)
            return;

        if (hideOnClick)
            Hide();
        if (countsAsPress)
            onFocusOnRectClicked?.Invoke();
    }
}
