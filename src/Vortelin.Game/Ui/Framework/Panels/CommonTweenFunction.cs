/*
 * Builds the coroutines that open and close panels by moving content height, background alpha and
 * back button scale together. The opening methods differ in dimming, starting height and whether
 * they take a back button; each wraps Unfold in Blocking, and Hide wraps Fold. Both movements go
 * through Play, which feeds eased progress from 0 to 1 into Pose. Nothing moves until the caller
 * runs the returned enumerator, and no state is kept from one call to the next.
 */
namespace Vortelin.Game;

/// <summary>
/// The pop with which panels open and close: the content unfolds, the background dims and the back button grows. The
/// caller runs the routine, and activates or deactivates the panel. Touches and the back key are blocked meanwhile.
/// </summary>
public static class CommonTweenFunction
{
    /// <summary>
    /// MiniLoading waits this long too before it checks whether pictures are pending, so a change
    /// here shifts that check.
    /// </summary>
    public const float ShowDuration = 0.22f;
    public const float HideDuration = 0.17f;
    /// <summary>
    /// GuiBase sets this directly on a panel that pops in, so that it ends as dim as one opened
    /// with Show.
    /// </summary>
    public const float DimAlpha = 2 / 3f;

    private const float FoldedScale = 0.001f;
    private const float DeepDimAlpha = 205 / 255f;

    /// <param name="isIndependentUpdate">Whether the movement ignores the time scale.</param>
    public static IEnumerator Show(
        Node? panelContents,
        Image? imageBackground,
        Node? buttonBack = null,
        Action? onFinished = null,
        bool isIndependentUpdate = false,
        float beginScaleY = 0
    ) =>
        Blocking(
            Unfold(panelContents, imageBackground, buttonBack, DimAlpha, beginScaleY, isIndependentUpdate),
            onFinished
        );

    public static IEnumerator ShowWithFadeValue(
        Node? panelContents,
        Image? imageBackground,
        float bgFadeValue,
        Action? onFinished = null,
        bool isIndependentUpdate = false
    ) =>
        Blocking(
            Unfold(panelContents, imageBackground, null, bgFadeValue, FoldedScale, isIndependentUpdate),
            onFinished
        );

    /// <summary>Like <see cref="Show"/>, over a darker background.</summary>
    public static IEnumerator ShowNoChangeYValue(
        Node? panelContents,
        Image? imageBackground,
        Node? buttonBack = null,
        Action? onFinished = null,
        bool isIndependentUpdate = false
    ) =>
        Blocking(
            Unfold(panelContents, imageBackground, buttonBack, DeepDimAlpha, FoldedScale, isIndependentUpdate),
            onFinished
        );

    public static IEnumerator Hide(
        Node? panelContents,
        Image? imageBackground,
        Node? buttonBack = null,
        Action? onFinished = null,
        bool isIndependentUpdate = false
    ) => Blocking(Fold(panelContents, imageBackground, buttonBack, isIndependentUpdate), onFinished);

    private static IEnumerator Blocking(IEnumerator animation, Action? onFinished)
    {
        // The callback waits for the whole nested routine. If the caller stops this routine
        // earlier, the callback does not run.
        yield return ScreenOverlayCanvasManager.During(animation);
        onFinished?.Invoke();
    }

    private static IEnumerator Unfold(
        Node? content,
        Image? background,
        Node? back,
        float dimAlpha,
        float startScale,
        bool inRealTime
    )
    {
        // Folds everything before the first yield, so that the skipped frame doesn't show the
        // panel at full size.
        Pose(content, background, back, startScale, 0, 0);
        // The first frame of a panel is slow, and would swallow most of the movement.
        yield return null;
        yield return Play(
            Ease.OutQuart,
            ShowDuration,
            inRealTime,
            t => Pose(content, background, back, Maths.Lerp(startScale, 1, t), dimAlpha * t, t)
        );
    }

    private static IEnumerator Fold(Node? content, Image? background, Node? back, bool inRealTime)
    {
        // Fading starts from the alpha the background has now, so it fits whichever depth the
        // panel was opened with: from 0.8, half of the eased progress gives 0.4.
        var dimAlpha = background == null ? 0 : background.Alpha;
        yield return Play(
            Ease.InCubic,
            HideDuration,
            inRealTime,
            t => Pose(content, background, back, Maths.Lerp(1, FoldedScale, t), dimAlpha * (1 - t), 1 - t)
        );
    }

    private static Wait Play(Ease ease, float duration, bool inRealTime, Action<float> show) =>
        Tween.Value(0f, 1f, duration, show).Eased(ease).InRealTime(inRealTime).WaitForEnd();

    private static void Pose(
        Node? content,
        Image? background,
        Node? back,
        float contentHeight,
        float dimAlpha,
        float backScale
    )
    {
        // Only the height changes; the width scale is kept. Parts passed as null are skipped.
        if (content != null)
            content.Scale = content.Scale with { Y = contentHeight };
        if (background != null)
            background.Alpha = dimAlpha;
        if (back != null)
            back.Scale = new Vector2(backScale);
    }
}
