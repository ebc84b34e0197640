namespace Vortelin.Content;

/// <summary>
/// The emitters that effects are put together from, each about a unit across. Attach several to one node, scale the
/// node to size (by 100 or more in a canvas), and change any setting afterwards.
/// </summary>
public static class Emitters
{
    private const int FineSparks = 20;

    private static readonly Curve Shrinking = Curve.Smooth((0, 1), (0.4f, 0.9f), (1, 0));
    private static readonly Curve Popping = Curve.Smooth((0, 0), (0.25f, 1), (1, 0));
    private static readonly Curve Expanding = Curve.Linear((0, 0.2f), (0.2f, 0.62f), (0.5f, 0.88f), (1, 1));
    private static readonly Gradient Fading = new((0.35f, Color.White), (1, Color.White.SetAlpha(0)));

    /// <summary>A brief ball of light.</summary>
    public static ParticleEmitter Flash(Color color) => Swell("glow", color, size: 1.5f, seconds: 0.2f);

    /// <summary>A spreading shock ring.</summary>
    public static ParticleEmitter Ring(Color color) => Swell("ring", color, size: 1.4f, seconds: 0.35f);

    /// <summary>Streaks flying out all round. Many are finer, for a large effect, so that they never run together.</summary>
    public static ParticleEmitter Sparks(Color color, int count = 10)
    {
        var isFine = count >= FineSparks;
        var sparks = Burst(
            "spark",
            color,
            count,
            size: isFine ? (0.06f, 0.13f) : (0.14f, 0.24f),
            speed: (3, 6),
            seconds: (0.2f, 0.4f)
        );
        (sparks.Stretch, sparks.Drag, sparks.StartRotation) = (isFine ? 0.03f : 0.05f, 6, 0);
        (sparks.SpreadsEvenly, sparks.Radius) = (isFine, isFine ? (0.1f, 0.35f) : 0);
        return sparks;
    }

    /// <summary>A billow of smoke or dust.</summary>
    public static ParticleEmitter Puffs(Color color, int count = 8)
    {
        var puffs = Burst("puff", color, count, size: (0.3f, 0.5f), speed: (1.2f, 2.6f), seconds: (0.35f, 0.6f));
        (puffs.Drag, puffs.Spin, puffs.SpreadsEvenly) = (5, (-90, 90), true);
        return puffs;
    }

    /// <summary>Tumbling bits that fall away: "shard", "leaf" or "confetti".</summary>
    public static ParticleEmitter Debris(Color color, string shape = "shard", int count = 8)
    {
        var debris = Burst(shape, color, count, size: (0.12f, 0.22f), speed: (1.5f, 3.5f), seconds: (0.5f, 0.8f));
        (debris.Spread, debris.Gravity, debris.Drag, debris.Spin) = (110, 0.7f, 1, (-500, 500));
        return debris;
    }

    /// <summary>Golden confetti, fine enough for an effect that is scaled to several units.</summary>
    public static ParticleEmitter Glitter(int count)
    {
        var glitter = Debris(Palette.Gold, "confetti", count);
        (glitter.StartSize, glitter.StartSpeed, glitter.Gravity) = ((0.03f, 0.06f), (0.5f, 1.6f), 0.2f);
        return glitter;
    }

    /// <summary>Stars that keep twinkling about the node.</summary>
    public static ParticleEmitter Twinkles(Color color, float perSecond = 8)
    {
        var stars = Burst("sparkle", color, 0, size: (0.15f, 0.32f), speed: (0.05f, 0.2f), seconds: (0.5f, 0.9f));
        (stars.Rate, stars.Radius, stars.SizeOverLife, stars.StartRotation) = (perSecond, (0.15f, 0.55f), Popping, 0);
        return stars;
    }

    private static ParticleEmitter Swell(string shape, Color color, float size, float seconds)
    {
        var swell = Burst(shape, color, 1, size, speed: 0, seconds);
        (swell.SizeOverLife, swell.ColorOverLife, swell.Additive) = (Expanding, Fading, true);
        return swell;
    }

    private static ParticleEmitter Burst(
        string shape,
        Color color,
        int count,
        FloatRange size,
        FloatRange speed,
        FloatRange seconds
    ) =>
        new()
        {
            Sprite = Sprite.Load($"Effects/Particles/{shape}"),
            SortingLayer = SortingLayer.Effect,
            IsWorldSpace = false,
            Burst = count,
            Spread = 180,
            StartColor = color,
            StartSize = size,
            StartSpeed = speed,
            StartLifetime = seconds,
            StartRotation = (0, 360),
            SizeOverLife = Shrinking,
        };
}
