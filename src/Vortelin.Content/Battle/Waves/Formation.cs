namespace Vortelin.Content;

/// <summary>The flights of a wave pattern, whatever monster flies them.</summary>
/// <param name="Name">Its name in a pattern's path.</param>
/// <param name="Weight">What it costs of a wave's budget when the mildest monster flies it.</param>
/// <param name="Flights">In any order.</param>
public sealed record Formation(string Name, float Weight, IReadOnlyList<Flight> Flights)
{
    /// <summary>How far to either side the whole may be shifted, so that it doesn't look the same twice.</summary>
    public float Play { get; init; } = 0.3f;

    /// <summary>Each monster is tied to the one behind it.</summary>
    public bool IsChain { get; init; }

    /// <summary>Seconds for which stations are held, counted from the last arrival's start.</summary>
    public float Stay { get; init; } = 13;

    /// <summary>Monsters that keep their ranks step down the field, rather than sway and then withdraw.</summary>
    public bool Advances { get; init; }

    public bool Holds => Flights.Any(flight => flight.Holds);

    /// <summary>The same flight several times, one behind the other.</summary>
    public static Flight[] Train(int count, Flight flight, float spacing = 1.05f) =>
        Each(count, i => flight.At(i * spacing / flight.Speed));

    /// <summary>Flights by their place from the middle: -1, 0 and 1 for three, or -0.5 and 0.5 for two.</summary>
    public static Flight[] Abreast(int count, Func<float, Flight> flight) =>
        Each(count, i => flight(i - (count - 1) / 2f));

    public static Flight[] Each(int count, Func<int, Flight> flight) => [.. Enumerable.Range(0, count).Select(flight)];

    /// <summary>The flights, and their mirror images some seconds later.</summary>
    public static Flight[] BothSides(Flight[] flights, float lag = 0) =>
        [.. flights, .. flights.Select(flight => flight.Mirrored().At(lag))];

    /// <summary>With an escort of another monster.</summary>
    public Formation With(string kind, Formation escort) =>
        this with
        {
            Name = Name + escort.Name,
            Weight = Weight + escort.Weight / 2,
            Flights = [.. Flights, .. escort.Flights.Select(flight => flight with { Kind = kind })],
            Play = Math.Min(Play, escort.Play),
        };

    /// <summary>Joined by another monster's formation some seconds in.</summary>
    public Formation Then(float seconds, EnemyType kind, Formation next) =>
        With($"{kind}", next with { Flights = [.. next.Flights.Select(flight => flight.At(seconds))] });

    /// <summary>The first flight leads a chain of another monster.</summary>
    public Formation Towing(string kind) =>
        this with
        {
            IsChain = true,
            Flights = [Flights[0], .. Flights.Skip(1).Select(flight => flight with { Kind = kind })],
        };
}
