namespace Vortelin.Engine;

/// <summary>Tweens and clip tracks of a renderer's looks. The tweens' target is the renderer.</summary>
public static class RendererTweens
{
    extension(Renderer renderer)
    {
        public ValueTween<float> TweenAlpha(float to, float duration) =>
            Tween.To(() => renderer.Alpha, alpha => renderer.Alpha = alpha, to, duration).For(renderer);
    }

    extension(Clip clip)
    {
        public Clip Fade(Renderer renderer, params Keyframe<float>[] alphas) =>
            clip.Track(() => renderer.Alpha, alpha => renderer.Alpha = alpha, alphas);
    }
}
