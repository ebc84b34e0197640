namespace Vortelin.Engine;

public abstract partial class Tween
{
    /// <summary>How many tweens have not ended yet, for finding those that were left behind.</summary>
    public static int AliveCount => TweenSystem.AliveCount;

    /// <summary>Hands a changing number to <paramref name="set"/>.</summary>
    public static ValueTween<float> Value(float from, float to, float duration, Action<float> set) =>
        To(() => from, set, to, duration);

    public static ValueTween<Color> Value(Color from, Color to, float duration, Action<Color> set) =>
        To(() => from, set, to, duration);

    /// <summary>Changes any property from whatever it is when the tween starts.</summary>
    public static ValueTween<float> To(Func<float> get, Action<float> set, float to, float duration) =>
        new(null, get, set, to, duration, Blend.Number);

    public static ValueTween<Vector2> To(Func<Vector2> get, Action<Vector2> set, Vector2 to, float duration) =>
        new(null, get, set, to, duration, Blend.Vector);

    public static ValueTween<Color> To(Func<Color> get, Action<Color> set, Color to, float duration) =>
        new(null, get, set, to, duration, Blend.Tint);

    /// <summary>Rolls a counter through whole numbers.</summary>
    public static Tween Count(int from, int to, float duration, Action<int> set) =>
        Count((long)from, to, duration, value => set((int)value));

    public static Tween Count(long from, long to, float duration, Action<long> set) =>
        Progress(null, duration, share => set(from + (long)decimal.Round((to - from) * (decimal)share)));

    /// <summary>Hands the eased share of the way to <paramref name="show"/>.</summary>
    public static Tween Progress(object? target, float duration, Action<float> show) =>
        new ActionTween(target, duration, null, show);

    /// <summary>A call after a time, which can be killed.</summary>
    public static Tween After(float seconds, Action? callback) =>
        new ActionTween(null, seconds, null, null).OnComplete(callback);

    public static Sequence Sequence(object? target = null) => new(target);

    /// <summary>Kills every tween of a target. A node's tweens do not include those of its components.</summary>
    public static void KillAll(object target) => TweenSystem.ForEachOf(target, static tween => tween.Kill());

    public static void CompleteAll(object target) => TweenSystem.ForEachOf(target, static tween => tween.Complete());

    public static bool IsTweening(object target) => TweenSystem.HasAny(target);
}
