namespace Vortelin.Engine;

/// <summary>The shape of an oscillator.</summary>
internal enum Wave
{
    Sine,
    Triangle,
    Square,
    Saw,
    Noise,
}

/// <summary>
/// One oscillator with its envelope and filters: a layer of an effect or of an instrument.
/// A list of values is a sweep through them over the tone's length.
/// </summary>
internal sealed record Tone
{
    private const float ShortestFade = 0.002f;

    /// <summary>How the hits of a drum differ, besides in their noise. The first is as the drum was written.</summary>
    private static readonly (float Volume, float Ratio)[] Hits =
    [
        (1, 1),
        (0.84f, 0.99f),
        (1.08f, 1.006f),
        (0.92f, 1.012f),
        (1.04f, 0.995f),
    ];

    /// <summary>How many hits a drum has that take turns. One, repeated exactly, sounds like a machine.</summary>
    public static int HitsOfADrum => Hits.Length;

    public Wave Wave { get; init; }

    /// <summary>The frequency. Left out, the tone follows the note that it is asked to play.</summary>
    public float[] Hz { get; init; } = [];

    /// <summary>A factor on the frequency: 2 is an octave up, 1.004 a slight detuning.</summary>
    public float Ratio { get; init; } = 1;

    /// <summary>Seconds. Left out, the tone lasts as long as its note and then dies away over the release.</summary>
    public float? Length { get; init; }

    public float Volume { get; init; } = 1;
    public float Attack { get; init; } = ShortestFade;

    /// <summary>The seconds in which it falls to about a third; 0 holds it level.</summary>
    public float Decay { get; init; }

    /// <summary>The closing fade. A tone of fixed length fades over all of it unless this is given.</summary>
    public float? Release { get; init; }

    public float[] LowPass { get; init; } = [];
    public float[] HighPass { get; init; } = [];

    /// <summary>The rate in Hz and the depth as a fraction of the frequency.</summary>
    public float[] Vibrato { get; init; } = [0, 0];

    /// <summary>The rate in Hz and the depth from 0 to 1.</summary>
    public float[] Tremolo { get; init; } = [0, 0];

    /// <summary>Frequency modulation, for bells and metal: the modulator's ratio and its strength.</summary>
    public float[] Fm { get; init; } = [0, 0];

    /// <summary>The seconds before it starts.</summary>
    public float At { get; init; }

    public int Repeat { get; init; } = 1;

    /// <summary>The seconds between repeats.</summary>
    public float Every { get; init; }

    /// <summary>Whether it has a length and a pitch of its own.</summary>
    public bool SoundsWithoutNote => LengthFor(0) > 0 && (Wave == Wave.Noise || Hz.Length > 0);

    public float EndTime(float noteLength) => At + (Repeat - 1) * Every + LengthFor(noteLength);

    /// <summary>A note of an instrument, which is some tones at once. It lies in a buffer that the next note can use again.</summary>
    /// <param name="hit">Which of a drum's hits it is; 0 for a note.</param>
    public static ReadOnlySpan<float> Play(Tone[] instrument, int pitch, float length, ref float[] buffer, int hit = 0)
    {
        var count = Samples.Count(instrument.Max(tone => tone.EndTime(length)));
        if (buffer.Length < count)
            buffer = new float[count];
        var note = buffer.AsSpan(0, count);
        note.Clear();
        var (volume, ratio) = Hits[hit];
        foreach (var tone in instrument)
        {
            var struck = tone with { Volume = tone.Volume * volume, Ratio = tone.Ratio * ratio };
            struck.AddTo(note, Pitch.ToHz(pitch), length, seed: hit * tone.Repeat);
        }
        return note;
    }

    /// <summary>Adds this tone, played as a note, to a buffer.</summary>
    public void AddTo(Span<float> buffer, float noteHz, float noteLength, int seed = 0)
    {
        for (var repeat = 0; repeat < Repeat; repeat++)
        {
            var start = Math.Min(Samples.Count(At + repeat * Every), buffer.Length);
            var count = Math.Min(Samples.Count(LengthFor(noteLength)), buffer.Length - start);
            Synthesise(buffer.Slice(start, count), noteHz, new Oscillator(Wave, seed + repeat));
        }
    }

    private float LengthFor(float noteLength) => Length ?? noteLength + (Release ?? 0);

    private void Synthesise(Span<float> output, float noteHz, Oscillator oscillator)
    {
        var length = (float)output.Length / Mixer.SampleRate;
        var (lowPass, highPass) = (new Filter(), new Filter());
        for (var i = 0; i < output.Length; i++)
        {
            var time = (float)i / Mixer.SampleRate;
            var progress = time / length;
            var level = EnvelopeAt(time, length);

            float hz = (Hz.Length == 0 ? noteHz : SweepAt(Hz, progress)) * Ratio * (1 + Wobble(Vibrato, time));
            var sample = oscillator.Next(hz, Fm[0], Fm[1] * level);
            if (LowPass.Length > 0)
                sample = lowPass.Next(sample, SweepAt(LowPass, progress));
            if (HighPass.Length > 0)
                sample -= highPass.Next(sample, SweepAt(HighPass, progress));
            output[i] += sample * level * Volume * (1 + Wobble(Tremolo, time));
        }
    }

    private float EnvelopeAt(float time, float length)
    {
        float release = Math.Max(Release ?? (Length is null ? 0 : length - Attack), ShortestFade);
        var closing = Maths.Clamp01((length - time) / release);
        float fall = Decay > 0 ? MathF.Exp(-time / Decay) : 1;
        return Maths.Clamp01(time / Attack) * fall * closing * closing;
    }

    private static float Wobble(float[] rateAndDepth, float time) =>
        rateAndDepth[1] == 0 ? 0 : rateAndDepth[1] * MathF.Sin(MathF.Tau * rateAndDepth[0] * time);

    /// <summary>Sweeps by ratio rather than by difference, which is how pitch is heard.</summary>
    private static float SweepAt(float[] values, float progress)
    {
        if (values.Length == 1)
            return values[0];
        var place = progress * (values.Length - 1);
        var index = Math.Min((int)place, values.Length - 2);
        return values[index] * MathF.Pow(values[index + 1] / values[index], place - index);
    }

    /// <summary>Two one-pole low-pass stages in a row.</summary>
    private struct Filter
    {
        private float first;
        private float second;

        public float Next(float sample, float cutoffHz)
        {
            var angle = MathF.Tau * cutoffHz / Mixer.SampleRate;
            var pull = angle / (1 + angle);
            first += pull * (sample - first);
            return second += pull * (first - second);
        }
    }
}
