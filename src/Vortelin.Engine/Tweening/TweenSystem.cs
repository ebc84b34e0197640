/*
 * Advances each running tween once per update, then drops those that have ended or been nested in
 * a sequence. The Tween constructor adds to the list through Add, and the static lookups read the
 * same list. Ended tweens stay listed until the next OnUpdate, which is why the lookups check
 * IsAlive.
 */
namespace Vortelin.Engine;

/// <summary>Steps the tweens in the order in which they were made. One made during the pass waits for the next.</summary>
internal sealed class TweenSystem : LoopSystem
{
    private readonly List<Tween> tweens = [];

    protected internal override SystemOrder Order => SystemOrder.Tweens;

    private static List<Tween> Tweens => GameLoop.System<TweenSystem>().tweens;

    public static int AliveCount => Tweens.Count(tween => tween.IsAlive);

    public static void Add(Tween tween) => Tweens.Add(tween);

    public static void ForEachOf(object target, Action<Tween> act)
    {
        var tweens = Tweens;
        // The count is read once, so tweens that act creates are not visited and adding them
        // cannot break the loop.
        for (int i = 0, count = tweens.Count; i < count; i++)
        {
            if (IsRunningFor(tweens[i], target))
                act(tweens[i]);
        }
    }

    public static bool HasAny(object target)
    {
        foreach (var tween in Tweens)
        {
            if (IsRunningFor(tween, target))
                return true;
        }
        return false;
    }

    protected internal override void OnUpdate()
    {
        Step();
        // Removing only after the pass keeps Step's indices valid. Paused tweens are still alive
        // and stay.
        tweens.RemoveAll(static tween => !tween.IsAlive || tween.IsNested);
    }

    private static bool IsRunningFor(Tween tween, object target) =>
        ReferenceEquals(tween.Target, target) && !tween.IsNested && tween.IsAlive;

    private void Step()
    {
        for (int i = 0, count = tweens.Count; i < count; i++)
        {
            var tween = tweens[i];
            if (tween.IsNested || !tween.IsPlaying)
                continue;
            try
            {
                tween.Advance(tween.UsesRealTime ? Time.RealDelta : Time.Delta);
            }
            catch (Exception exception)
            {
                Log.Exception(exception, $"Tween of {tween.Target ?? "nothing"}");
                // Killing it stops the same exception from recurring every frame, while the others
                // still advance.
                tween.Kill();
            }
        }
    }
}
