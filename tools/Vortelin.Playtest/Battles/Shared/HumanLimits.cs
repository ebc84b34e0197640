namespace Vortelin.Playtest;

/// <summary>What makes a person play worse than the <see cref="Bot"/>: late, partial and inexact sight, and a shaky hand.</summary>
public sealed class HumanLimits(int seed)
{
    private const float LapseSeconds = 0.5f;

    private readonly Random random = new(seed);
    private readonly Queue<Sighting> onTheirWay = [];
    private Sighting known = new(0, [], []);
    private double nextLapse;

    /// <summary>In seconds. What has appeared or turned since then is not known yet.</summary>
    public required float ReactionTime { get; init; }

    /// <summary>Only so many of the nearest threats are kept in mind.</summary>
    public required int ThreatsFollowed { get; init; }

    /// <summary>How far off a threat's place is judged, in units.</summary>
    public required float Misjudgement { get; init; }

    /// <summary>How far off the hand lands, in units.</summary>
    public required float Unsteadiness { get; init; }

    /// <summary>How often, on average, the eyes are elsewhere for a moment.</summary>
    public required float SecondsBetweenLapses { get; init; }

    /// <summary>The field as it is believed to be: an earlier look, carried on in straight lines.</summary>
    public Sighting Perceive(Sighting now, Vector2 mount)
    {
        onTheirWay.Enqueue(now);
        while (
            onTheirWay.TryPeek(out var next) && now.Moment - next.Moment >= ReactionTime * Time.Scale - Time.RealDelta
        )
            known = onTheirWay.Dequeue();

        var age = (float)(now.Moment - known.Moment);
        var followed = known
            .Threats.Select(threat => threat.After(age))
            .OrderBy(threat => threat.After(ReactionTime).DistanceTo(mount))
            .Take(ThreatsFollowed)
            .Select(threat => threat with { Box = threat.Box.Moved(Scatter(Misjudgement)) });
        return new(now.Moment, [.. followed], known.Enemies.ConvertAll(enemy => enemy.After(age)));
    }

    public bool IsDistracted()
    {
        if (Time.RealNow > nextLapse + LapseSeconds)
            nextLapse = Time.RealNow + 2 * SecondsBetweenLapses * random.NextDouble();
        return Time.RealNow > nextLapse;
    }

    public Vector2 Slip() => Scatter(Unsteadiness);

    private Vector2 Scatter(float meanDistance) =>
        Vector2.FromAngle(360 * random.NextSingle()) * (2 * meanDistance * random.NextSingle());
}
