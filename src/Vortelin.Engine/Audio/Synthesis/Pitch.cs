namespace Vortelin.Engine;

/// <summary>Note and chord names. A pitch is a number of semitones, with middle C ("C4") at 60.</summary>
internal static class Pitch
{
    public const int Octave = 12;

    private const int ConcertA = 69;
    private const float ConcertAHz = 440;
    private const string Letters = "C D EF G A B";

    public static float ToHz(int pitch) => ConcertAHz * MathF.Pow(2, (pitch - ConcertA) / (float)Octave);

    /// <summary>Reads a note such as "C4", "F#5" or "Bb3".</summary>
    public static int Parse(string note) => Root(note, out string octave) + Octave * (int.Parse(octave) + 1);

    /// <summary>
    /// A degree (1, 3, 5, 7, 8, 9, 10 or 12) of a chord such as "C", "F#m", "Gmaj" or "Bdim", with its root in an
    /// octave. The seventh is the small one, except in a "maj" chord.
    /// </summary>
    public static int InChord(string chord, int degree, int octave)
    {
        var root = Root(chord, out string quality) + Octave * (octave + 1);
        var (third, fifth, seventh) = quality switch
        {
            "" => (4, 7, 10),
            "maj" => (4, 7, 11),
            "m" => (3, 7, 10),
            "dim" => (3, 6, 9),
            "sus" => (5, 7, 10),
            _ => throw new FormatException($"\"{chord}\" is not a chord."),
        };
        return root
            + degree switch
            {
                1 => 0,
                3 => third,
                5 => fifth,
                7 => seventh,
                8 => Octave,
                9 => Octave + 2,
                10 => Octave + third,
                12 => Octave + fifth,
                _ => throw new FormatException($"A chord has no degree {degree}."),
            };
    }

    private static int Root(string name, out string rest)
    {
        var semitone = Letters.IndexOf(name[0]);
        if (semitone < 0)
            throw new FormatException($"\"{name}\" does not start with a note.");
        int accidental = name[1..] switch
        {
            ['#', ..] => 1,
            ['b', ..] => -1,
            _ => 0,
        };
        rest = name[(accidental == 0 ? 1 : 2)..];
        return semitone + accidental;
    }
}
