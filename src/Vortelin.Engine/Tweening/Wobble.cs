/*
 * Builds tweens that swing a Vector2 around the rest value read through get. Punch and Shake
 * supply only the reach of each swing. Swing turns these into a table of shrinking offsets, and
 * its local Show interpolates between neighbouring entries and adds the rest value.
 */
namespace Vortelin.Engine;

/// <summary>Tweens that swing a value about where they find it and leave it there. Vibrato is swings a second.</summary>
public static class Wobble
{
    public const int DefaultVibrato = 10;

    private const int FewestSwings = 2;
    private const float ShakeScatter = 90;

    /// <summary>Out by the offset, then to and fro along it.</summary>
    public static Tween Punch(
        Func<Vector2> get,
        Action<Vector2> set,
        Vector2 offset,
        float duration,
        int vibrato = DefaultVibrato
    ) => Swing(get, set, duration, vibrato, swing => swing % 2 == 0 ? offset : -offset);

    /// <summary>To and fro in changing directions.</summary>
    public static Tween Shake(
        Func<Vector2> get,
        Action<Vector2> set,
        float strength,
        float duration,
        int vibrato = DefaultVibrato
    )
    {
        var angle = Rng.Cosmetic.Range(0f, 360f);
        return Swing(get, set, duration, vibrato, _ => NextDirection() * strength);

        // The angle carries over between calls: half a turn plus up to 90 degrees either way, so
        // successive directions lie at least 90 degrees apart.
        Vector2 NextDirection() => Vector2.FromAngle(angle += 180 + Rng.Cosmetic.Range(-ShakeScatter, ShakeScatter));
    }

    private static Tween Swing(
        Func<Vector2> get,
        Action<Vector2> set,
        float duration,
        int vibrato,
        Func<int, Vector2> reach
    )
    {
        var swings = Math.Max((int)(vibrato * duration), FewestSwings);
        var offsets = new Vector2[swings + 1];
        // The first and last entries stay zero, so the motion starts and ends at rest. With 5
        // swings the factors are 1, 0.8, 0.6 and 0.4.
        for (var i = 1; i < swings; i++)
            offsets[i] = reach(i - 1) * (1 - (i - 1f) / swings);

        var rest = Vector2.Zero;
        return new ActionTween(null, duration, () => rest = get(), Show).Linear();

        void Show(float share)
        {
            var along = Maths.Clamp01(share) * swings;
            // At share 1, along equals swings; the cap keeps swing + 1 inside the table and lands
            // on the final zero.
            var swing = Math.Min((int)along, swings - 1);
            set(rest + Vector2.Lerp(offsets[swing], offsets[swing + 1], Ease.OutQuad.Evaluate(along - swing)));
        }
    }
}
