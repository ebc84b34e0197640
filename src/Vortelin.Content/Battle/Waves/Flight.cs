namespace Vortelin.Content;

/// <summary>
/// One monster's way across the field, which is 5.76 by 10.24 units around the origin. It begins out of sight, and
/// either leaves at its route's end or holds there until the wave retreats.
/// </summary>
public sealed record Flight(Vector2[] Route, float Speed)
{
    /// <summary>Heights and a width at which a monster is out of sight, also when its pattern is shifted.</summary>
    public const float Top = 6.6f;
    public const float Bottom = -6.1f;
    public const float Side = 4.2f;

    /// <summary>However slow, a flight begins with a dart, so that it is well in view before the shots reach it.</summary>
    public const float DartSpeed = 5.5f;
    public const float DartSeconds = 0.45f;

    /// <summary>Seconds into the wave.</summary>
    public float Time { get; init; }

    public bool Holds { get; init; }

    /// <summary>The round that it flies while it holds; empty to hover.</summary>
    public Vector2[] Round { get; init; } = [];

    /// <summary>Another monster than the pattern's own.</summary>
    public string? Kind { get; init; }

    /// <summary>Through the points given as x, y, x, y and so on.</summary>
    public static Flight Along(float speed, params float[] coordinates) =>
        new([.. coordinates.Chunk(2).Select(pair => new Vector2(pair))], speed);

    /// <summary>Through evenly taken samples of a curve whose argument runs from 0 to 1.</summary>
    public static Flight Tracing(float speed, int samples, Func<float, Vector2> curve) =>
        new([.. Enumerable.Range(0, samples).Select(i => curve(i / (samples - 1f)))], speed);

    /// <summary>Straight down the whole field.</summary>
    public static Flight Down(float x, float speed) => Along(speed, x, Top, x, Bottom);

    /// <summary>Down to a station, to hover there.</summary>
    public static Flight To(float x, float y) => Along(4.2f, x * 0.6f, Top, x * 0.9f, y + 1.2f, x, y).Holding();

    /// <summary>The point at a share of the way round an ellipse, anticlockwise from its top.</summary>
    public static Vector2 OnEllipse(float turn, float width, float height) =>
        new(-MathF.Sin(turn * MathF.Tau) * width, MathF.Cos(turn * MathF.Tau) * height);

    /// <summary>Into a closed curve, and round and round it.</summary>
    public static Flight Circling(float speed, Func<float, Vector2> curve)
    {
        const int Samples = 12;
        var round = Enumerable.Range(0, Samples).Select(i => curve(i / (float)Samples)).ToArray();
        return To(round[0].X, round[0].Y) with { Speed = speed, Round = round };
    }

    public Flight Holding() => this with { Holds = true };

    public Flight At(float time) => this with { Time = Time + time };

    public Flight Shifted(float x, float y) => Moved(point => point + new Vector2(x, y));

    public Flight Mirrored() => Moved(point => point with { X = -point.X });

    private Flight Moved(Func<Vector2, Vector2> move) =>
        this with
        {
            Route = [.. Route.Select(move)],
            Round = [.. Round.Select(move)],
        };
}
