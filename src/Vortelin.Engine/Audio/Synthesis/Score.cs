namespace Vortelin.Engine;

/// <summary>A piece of music in four-four time. It is never rendered whole: a <see cref="Performance"/> plays it.</summary>
internal sealed record Score
{
    public const int BeatsPerBar = 4;

    /// <summary>Marks a section that has the chords of the plain one, and tracks of its own.</summary>
    private const char Prime = '\'';

    /// <summary>Beats a minute.</summary>
    public required float Tempo { get; init; }

    /// <summary>The sections as they are played, such as "A B A' C". After the last comes the first again.</summary>
    public required string Order { get; init; }

    /// <summary>The chords of each section, one to a bar.</summary>
    public required Dictionary<string, string[]> Chords { get; init; }

    public required Track[] Tracks { get; init; }

    /// <summary>A factor on all tracks. <c>playtest check</c> tells whether the pieces are equally loud.</summary>
    public float Volume { get; init; } = 0.1f;

    public float Reverb { get; init; } = 0.35f;

    public float BeatSeconds => 60 / Tempo;

    public float Duration => Sections().Sum(section => section.Chords.Length) * BeatsPerBar * BeatSeconds;

    internal Dictionary<string, Tone[]> Instruments { get; init; } = [];

    public IEnumerable<(string Name, string[] Chords)> Sections() =>
        Track
            .SplitWords(Order)
            .Select(name => (name, Chords[name.TrimEnd(Prime)].SelectMany(Track.SplitWords).ToArray()));

    /// <exception cref="InvalidDataException">A track plays in a section that the piece doesn't have.</exception>
    public void FindSections()
    {
        string[] sections = Track.SplitWords(Order);
        foreach (var track in Tracks)
        {
            if (Track.SplitWords(track.In ?? "").Except(sections).FirstOrDefault() is { } missing)
                throw new InvalidDataException(
                    $"A line for the {track.Instrument} plays in {missing}, which never comes."
                );
        }
    }

    public IEnumerable<Track> TracksIn(string section) =>
        Tracks.Where(track => track.In is null || Track.SplitWords(track.In).Contains(section));
}
