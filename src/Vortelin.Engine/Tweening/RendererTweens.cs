namespace Vortelin.Engine;

/// <summary>Tweens and clip tracks of a renderer's looks. The tweens' target is the renderer.</summary>
public static class RendererTweens
{
    extension(Renderer renderer)
    {
        public ValueTween<Color> TweenColor(Color to, float duration) =>
            Tween.To(() => renderer.Color, value => renderer.Color = value, to, duration).For(renderer);

        public ValueTween<float> TweenAlpha(float to, float duration) =>
            Tween.To(() => renderer.Alpha, alpha => renderer.Alpha = alpha, to, duration).For(renderer);

        public ValueTween<float> TweenFlash(float to, float duration) =>
            Tween.To(() => renderer.FlashAmount, value => renderer.FlashAmount = value, to, duration).For(renderer);
    }

    extension(Clip clip)
    {
        public Clip Tint(Renderer renderer, params Keyframe<Color>[] colors) =>
            clip.Track(() => renderer.Color, value => renderer.Color = value, colors);

        public Clip Fade(Renderer renderer, params Keyframe<float>[] alphas) =>
            clip.Track(() => renderer.Alpha, alpha => renderer.Alpha = alpha, alphas);

        public Clip Flash(Renderer renderer, params Keyframe<float>[] amounts) =>
            clip.Track(() => renderer.FlashAmount, value => renderer.FlashAmount = value, amounts);
    }
}
