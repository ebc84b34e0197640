namespace Vortelin.Engine;

/// <summary>
/// A line for one instrument, a word to a step: a note ("E5"), a degree of the current chord ("3"), several of
/// those together ("1+3+5"), a drum hit ("x"), a hold ("-") or a rest ("."). Bar lines ("|") are for the eye.
/// </summary>
internal sealed record Track
{
    private const int DrumPitch = 60;

    public required string Instrument { get; init; }

    public required string[] Notes { get; init; }

    /// <summary>The length of a step: beats in a score, seconds in an effect.</summary>
    public float Step { get; init; } = 0.5f;

    public float Volume { get; init; } = 1;

    /// <summary>Where the roots of chords lie.</summary>
    public int Octave { get; init; } = 3;

    /// <summary>Semitones added to every note.</summary>
    public int Transpose { get; init; }

    /// <summary>The first and last bar in which it plays, counted from 1; all of them when left out.</summary>
    public int[] Bars { get; init; } = [1, int.MaxValue];

    public string[] Words() => [.. Notes.SelectMany(SplitWords)];

    public static string[] SplitWords(string line) => line.Split([' ', '|'], StringSplitOptions.RemoveEmptyEntries);

    /// <summary>Plays some steps into a buffer, starting over whenever the line runs out.</summary>
    public void AddTo(float[] buffer, Tone[] instrument, float stepSeconds, Range steps, Func<int, string> chordAtStep)
    {
        string[] words = Words();
        var played = new Dictionary<(int Pitch, int Steps), float[]>();
        for (var step = steps.Start.Value; step < steps.End.Value; step++)
        {
            var index = (step - steps.Start.Value) % words.Length;
            if (words[index] is "." or "-")
                continue;
            var held = 1 + words.Skip(index + 1).TakeWhile(word => word == "-").Count();
            foreach (var name in words[index].Split('+'))
            {
                var pitch = PitchOf(name, chordAtStep(step)) + Transpose;
                if (!played.TryGetValue((pitch, held), out var note))
                    played[(pitch, held)] = note = Play(instrument, pitch, held * stepSeconds);
                Samples.AddWrapped(buffer, note, Samples.Count(step * stepSeconds), Volume);
            }
        }
    }

    private int PitchOf(string name, string chord)
    {
        if (name == "x")
            return DrumPitch;
        return int.TryParse(name, out int degree) ? Pitch.InChord(chord, degree, Octave) : Pitch.Parse(name);
    }

    private static float[] Play(Tone[] instrument, int pitch, float length)
    {
        var note = new float[Samples.Count(instrument.Max(tone => tone.EndTime(length)))];
        foreach (var tone in instrument)
            tone.AddTo(note, Pitch.ToHz(pitch), length);
        return note;
    }
}
