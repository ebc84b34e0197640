namespace Vortelin.Engine;

/// <summary>Produces a wave sample by sample, at a frequency that may change at any time.</summary>
internal sealed class Oscillator(Wave wave, int seed)
{
    private readonly RandomSource noise = new(seed);
    private float phase;
    private float modulatorPhase;

    public float Next(float hz, float modulatorRatio, float modulation)
    {
        var step = hz / Mixer.SampleRate;
        phase = Fraction(phase + step);
        var t = phase;
        if (modulation != 0)
        {
            modulatorPhase = Fraction(modulatorPhase + step * modulatorRatio);
            t = Fraction(t + modulation * MathF.Sin(MathF.Tau * modulatorPhase) / MathF.Tau);
        }

        return wave switch
        {
            Wave.Sine => MathF.Sin(MathF.Tau * t),
            Wave.Triangle => 4 * Math.Abs(Fraction(t - 0.25f) - 0.5f) - 1,
            Wave.Square => Saw(Fraction(t + 0.5f), step) - Saw(t, step),
            Wave.Saw => Saw(t, step),
            _ => noise.Range(-1f, 1f),
        };
    }

    /// <summary>A ramp whose drop is rounded over one sample on each side, which keeps high notes from rasping.</summary>
    private static float Saw(float t, float step)
    {
        var ramp = 2 * t - 1;
        if (t < step)
            return ramp + (1 - t / step) * (1 - t / step);
        if (t > 1 - step)
            return ramp - (1 + (t - 1) / step) * (1 + (t - 1) / step);
        return ramp;
    }

    private static float Fraction(float value) => value - MathF.Floor(value);
}
