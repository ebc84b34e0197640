/*
 * Builds tweens over single properties of interface elements. Each method hands Tween.To a getter,
 * a setter, the end value and a duration, then binds the tween with For and returns it to the
 * caller. Nothing is stored here, so two tweens of one property both write to it, and the last
 * write of a frame stands.
 */
namespace Vortelin.Engine;

/// <summary>Tweens of interface elements. Their target is the component; for a rectangle it is the node.</summary>
public static class UiTweens
{
    /// <summary>
    /// Going through the rectangle's own properties keeps its layout in step. TweenHeight writes
    /// Height, which records a size set by hand, so a rectangle that hugged its content or filled
    /// its parent stays pinned to the last height afterwards.
    /// </summary>
    extension(UiRect rect)
    {
        // Moves the distance from the anchors rather than the node's local position, so the target
        // still holds if the parent is resized midway: Reshape keeps the anchored position.
        public ValueTween<Vector2> TweenAnchored(Vector2 to, float duration) =>
            Tween.To(() => rect.AnchoredPosition, value => rect.AnchoredPosition = value, to, duration).For(rect.Node);

        // The setter reads the position afresh and replaces X alone, so this can run beside
        // TweenAnchoredY; TweenAnchored writes both axes and would overwrite it.
        public ValueTween<float> TweenAnchoredX(float to, float duration) =>
            Tween
                .To(
                    () => rect.AnchoredPosition.X,
                    x => rect.AnchoredPosition = rect.AnchoredPosition.SetX(x),
                    to,
                    duration
                )
                .For(rect.Node);

        public ValueTween<float> TweenAnchoredY(float to, float duration) =>
            Tween
                .To(
                    () => rect.AnchoredPosition.Y,
                    y => rect.AnchoredPosition = rect.AnchoredPosition.SetY(y),
                    to,
                    duration
                )
                .For(rect.Node);

        /// <summary>In a layout this changes the height that it asks for, and its neighbours follow.</summary>
        public ValueTween<float> TweenHeight(float to, float duration) =>
            Tween
                .To(
                    () => rect.IsSizedByHand(Axis.Vertical) ? rect.PreferredHeight : rect.Height,
                    value => rect.Height = value,
                    to,
                    duration
                )
                .For(rect.Node);
    }

    extension(Graphic graphic)
    {
        public ValueTween<float> TweenAlpha(float to, float duration) =>
            Tween.To(() => graphic.Alpha, value => graphic.Alpha = value, to, duration).For(graphic);

        public ValueTween<Color> TweenColor(Color to, float duration) =>
            Tween.To(() => graphic.Color, value => graphic.Color = value, to, duration).For(graphic);

        public ValueTween<float> TweenFlash(float to, float duration) =>
            Tween.To(() => graphic.FlashAmount, value => graphic.FlashAmount = value, to, duration).For(graphic);
    }

    public static ValueTween<float> TweenAlpha(this CanvasGroup group, float to, float duration) =>
        Tween.To(() => group.Alpha, value => group.Alpha = value, to, duration).For(group);

    public static ValueTween<float> TweenFill(this Image image, float to, float duration) =>
        Tween.To(() => image.FillAmount, value => image.FillAmount = value, to, duration).For(image);

    public static ValueTween<float> TweenValue(this ProgressBar bar, float to, float duration) =>
        Tween.To(() => bar.Value, value => bar.Value = value, to, duration).For(bar);

    public static ValueTween<Vector2> TweenScroll(this ScrollView view, Vector2 normalizedPosition, float duration) =>
        Tween
            .To(() => view.NormalizedPosition, value => view.NormalizedPosition = value, normalizedPosition, duration)
            .For(view);
}
