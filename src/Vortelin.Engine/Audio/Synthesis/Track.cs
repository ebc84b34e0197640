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

    /// <summary>The volumes of the steps, over and over: what makes a pattern swing instead of tick.</summary>
    public float[] Accents { get; init; } = [1];

    /// <summary>Where the roots of chords lie.</summary>
    public int Octave { get; init; } = 3;

    /// <summary>
    /// Moves a pad or a bass to the nearest notes of the next chord instead of letting it jump with the root: degrees
    /// up to 7 lie in the octave above this note, whatever the chord, and the others in the next.
    /// </summary>
    public string? Lowest { get; init; }

    /// <summary>Semitones added to every note.</summary>
    public int Transpose { get; init; }

    /// <summary>The sections of a score in which it plays, such as "A B' C"; all of them when left out.</summary>
    public string? In { get; init; }

    /// <summary>From -1, the left, to 1.</summary>
    public float Pan { get; init; }

    /// <summary>The seconds by which the right ear hears it later than the left: 0.01 makes a pad wide.</summary>
    public float Spread { get; init; }

    public string[] Words() => [.. Notes.SelectMany(SplitWords)];

    public static string[] SplitWords(string line) => line.Split([' ', '|'], StringSplitOptions.RemoveEmptyEntries);

    /// <summary>The notes of the first steps. The line starts over whenever it runs out.</summary>
    public IEnumerable<Note> Read(int steps, Func<int, string> chordAtStep)
    {
        string[] words = Words();
        for (var step = 0; step < steps; step++)
        {
            var index = step % words.Length;
            if (words[index] is "." or "-")
                continue;
            var held = 1 + words.Skip(index + 1).TakeWhile(word => word == "-").Count();
            foreach (var name in words[index].Split('+'))
                yield return new Note(
                    Start: step * Step,
                    Pitch: PitchOf(name, chordAtStep(step)) + Transpose,
                    Length: held * Step,
                    Volume: Volume * Accents[step % Accents.Length]
                );
        }
    }

    private int PitchOf(string name, string chord)
    {
        if (name == "x")
            return DrumPitch;
        if (!int.TryParse(name, out int degree))
            return Pitch.Parse(name);
        int pitch = Pitch.InChord(chord, degree, Octave);
        if (Lowest is null)
            return pitch;
        int lowest = Pitch.Parse(Lowest);
        return lowest + (int)Maths.Repeat(pitch - lowest, Pitch.Octave) + (degree < 8 ? 0 : Pitch.Octave);
    }

    /// <summary>A note in the track's own unit of time.</summary>
    public readonly record struct Note(float Start, int Pitch, float Length, float Volume);
}
