namespace Vortelin.Playtest;

/// <summary>What can be told about a sound without ears. Levels are fractions of full scale.</summary>
/// <param name="Offset">The mean of the samples, which a speaker turns into a thump.</param>
/// <param name="Edge">The step at its start, and at its end unless it is music, which goes on.</param>
/// <param name="Loudness">Decibels below full scale of its loudest stretch, with the bass that small speakers lack left out.</param>
/// <param name="Shrillness">The share of its energy above about 5 kHz.</param>
internal sealed record SoundMeasures(float Peak, float Offset, float Edge, float Loudness, float Shrillness)
{
    private const float BassHz = 150;
    private const float TrebleHz = 5000;
    private const float SecondsOfAnEffect = 0.1f;
    private const float SecondsOfMusic = 3;

    /// <param name="stereo">Left and right in turn.</param>
    public static SoundMeasures Of(float[] stereo, bool isMusic)
    {
        float[] samples = [.. stereo.Chunk(Mixer.Channels).Select(frame => frame.Average())];
        float[] audible = Above(BassHz, samples);
        int stretch = (int)((isMusic ? SecondsOfMusic : SecondsOfAnEffect) * Mixer.SampleRate);
        return new(
            Peak: stereo.Max(Math.Abs),
            Offset: Math.Abs(samples.Average()),
            Edge: Math.Max(Math.Abs(samples[0]), isMusic ? 0 : Math.Abs(samples[^1])),
            Loudness: 10 * MathF.Log10(audible.Chunk(stretch).Max(EnergyOf) / stretch),
            Shrillness: EnergyOf(Above(TrebleHz, samples)) / EnergyOf(samples)
        );
    }

    public override string ToString() =>
        $"peak {Peak:0.00}, offset {Offset:0.000}, edge {Edge:0.000}, {Loudness:0.0} dB, {Shrillness:P0} shrill";

    private static float EnergyOf(float[] samples) => samples.Sum(sample => sample * sample);

    /// <summary>A second-order Butterworth high-pass filter.</summary>
    private static float[] Above(float hz, float[] samples)
    {
        var k = Math.Tan(Math.PI * hz / Mixer.SampleRate);
        var gain = 1 / (1 + Math.Sqrt(2) * k + k * k);
        var (a1, a2) = (2 * (k * k - 1) * gain, (1 - Math.Sqrt(2) * k + k * k) * gain);
        var (first, second) = (0.0, 0.0);
        return Array.ConvertAll(
            samples,
            sample =>
            {
                var output = gain * sample + first;
                (first, second) = (second - 2 * gain * sample - a1 * output, gain * sample - a2 * output);
                return (float)output;
            }
        );
    }
}
