namespace Vortelin.Engine;

/// <summary>A piece of music that loops without a seam: what rings on past its end is heard at its start.</summary>
internal sealed record Score : ISoundSource
{
    private const int BeatsPerBar = 4;

    /// <summary>Beats a minute.</summary>
    public required float Tempo { get; init; }

    /// <summary>One chord to a bar; together they give the piece its length.</summary>
    public required string[] Chords { get; init; }

    public required Track[] Tracks { get; init; }

    /// <summary>The level of its loudest moment, from 0 to 1.</summary>
    public float Volume { get; init; } = 0.5f;

    public float Reverb { get; init; } = 0.35f;

    public float Duration => BarChords().Length * BeatsPerBar * BeatSeconds;

    internal Dictionary<string, Tone[]> Instruments { get; init; } = [];

    private float BeatSeconds => 60 / Tempo;

    public float[] Render()
    {
        var buffer = new float[Samples.Count(Duration)];
        string[] chords = BarChords();
        foreach (var track in Tracks)
        {
            var stepsPerBar = Maths.RoundToInt(BeatsPerBar / track.Step);
            if (track.Words().Length % stepsPerBar != 0)
                throw new InvalidDataException($"The {track.Instrument} line does not fill whole bars.");
            var steps = ((track.Bars[0] - 1) * stepsPerBar)..(Math.Min(track.Bars[1], chords.Length) * stepsPerBar);
            var instrument = Instruments[track.Instrument];
            track.AddTo(buffer, instrument, track.Step * BeatSeconds, steps, step => chords[step / stepsPerBar]);
        }
        Samples.AddReverb(buffer, Reverb, loops: true);
        Samples.Normalise(buffer, Volume);
        return buffer;
    }

    private string[] BarChords() => [.. Chords.SelectMany(Track.SplitWords)];
}
