namespace Vortelin.Engine;

/// <summary>One playing of a clip. Its loudness glides to each new value, so that nothing clicks.</summary>
internal sealed class Channel(SoundClip clip)
{
    private const float GainStepPerSample = 1f / (0.006f * Mixer.SampleRate);

    private double position;
    private float gain;

    public SoundClip Clip => clip;
    public float Volume { get; set; } = 1;
    public float Pitch { get; init; } = 1;
    public bool Loops { get; init; }
    public bool IsEffect { get; init; }
    public bool IsPaused { get; set; }
    public bool IsStopped { get; set; }
    public double StartedAt { get; } = Time.RealNow;

    /// <summary>Adds the next stretch of the clip to the mix.</summary>
    /// <returns>False once there is nothing more to come.</returns>
    public bool MixInto(Span<float> mix)
    {
        if (clip.SamplesIfReady is not { } samples)
            return !IsStopped;

        var isSilenced = IsPaused || IsStopped;
        float wantedGain = isSilenced ? 0 : Volume * (IsEffect ? Sound.EffectsVolume : 1);
        if (position == 0)
            gain = wantedGain;

        double step = Pitch / clip.NaturalPitch;
        for (var i = 0; i < mix.Length; i++)
        {
            if (isSilenced && gain == 0)
                return !IsStopped;
            if (position >= samples.Length && !Loops)
                return false;
            if (position >= samples.Length)
                position -= samples.Length;

            var index = (int)position;
            float next = samples[index + 1 < samples.Length ? index + 1 : 0];
            gain = Maths.MoveTowards(gain, wantedGain, GainStepPerSample);
            mix[i] += gain * Maths.LerpUnclamped(samples[index], next, (float)(position - index));
            position += step;
        }
        return true;
    }
}
