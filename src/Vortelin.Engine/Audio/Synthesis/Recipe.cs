namespace Vortelin.Engine;

/// <summary>A sound effect: some tones, some short lines for instruments, or both.</summary>
internal sealed record Recipe
{
    private const float ReverbTail = 0.5f;
    private const float ClosingFade = 0.01f;

    /// <summary>The level of its loudest moment, from 0 to 1.</summary>
    public required float Volume { get; init; }

    public Tone[] Tones { get; init; } = [];

    public Track[] Tracks { get; init; } = [];

    public float Reverb { get; init; }

    /// <summary>For a sound that the game always plays slowed down: the pitch at which it should sound as written.</summary>
    public float PlayedAtPitch { get; init; } = 1;

    /// <summary>How far, as a fraction, each playing may lie off its pitch. A sound that repeats exactly soon tires the ear.</summary>
    public float PitchSpread { get; init; }

    public float Duration =>
        Tones.Select(tone => tone.EndTime(0)).Concat(Tracks.Select(EndTime)).Max() + (Reverb > 0 ? ReverbTail : 0);

    internal Dictionary<string, Tone[]> Instruments { get; init; } = [];

    public float[] Render()
    {
        var buffer = new float[Samples.Count(Duration) + 1];
        foreach (var tone in Tones)
        {
            if (!tone.SoundsWithoutNote)
                throw new InvalidDataException($"A {tone.Wave} of an effect lacks its length or its hz.");
            tone.AddTo(buffer, noteHz: 0, noteLength: 0);
        }
        float[] noteBuffer = [];
        foreach (var track in Tracks)
        {
            foreach (var note in track.Read(track.Words().Length, _ => "C"))
            {
                var sound = Tone.Play(Instruments[track.Instrument], note.Pitch, note.Length, ref noteBuffer);
                Samples.Add(sound, buffer.AsSpan(Samples.Count(note.Start)), note.Volume);
            }
        }
        Samples.AddReverb(buffer, Reverb);
        Samples.FadeOut(buffer, Reverb > 0 ? ReverbTail : ClosingFade);
        Samples.Normalise(buffer, Volume);
        return buffer;
    }

    private float EndTime(Track track) =>
        track.Words().Length * track.Step + Instruments[track.Instrument].Max(tone => tone.EndTime(0));
}
