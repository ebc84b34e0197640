namespace Vortelin.Game;

/// <summary>The one way in which the battle's panels come and go.</summary>
internal static class HudFading
{
    /// <summary>
    /// Replaces any fade under way. It runs in real time, since the tutorial shows parts while the battle stands still.
    /// </summary>
    public static void Fade(this CanvasGroup group, bool shown, bool setNow, Action? onFinished = null)
    {
        Tween.KillAll(group);
        group.BlocksPointer = shown;
        var alpha = shown ? 1 : 0;
        if (!setNow)
        {
            group.TweenAlpha(alpha, GamePlayManager.timeToShowOrHidePanel).InRealTime().OnComplete(onFinished);
            return;
        }
        group.Alpha = alpha;
        onFinished?.Invoke();
    }

    /// <summary>Fades the group out, and then switches its node off.</summary>
    public static void FadeAway(this CanvasGroup group, bool setNow, Action? onFinished = null) =>
        group.Fade(shown: false, setNow, (() => group.Node.SetActive(false)) + onFinished);
}
