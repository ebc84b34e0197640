namespace Vortelin.Engine;

/// <summary>One playing of a clip. Its loudness glides to each new value, so that nothing clicks.</summary>
internal sealed class Channel(SoundClip clip, float pitch = 1, bool loops = false)
{
    private const float GainStepPerSample = 1f / (0.006f * Mixer.SampleRate);

    private readonly Playback playback = clip.Open(pitch, loops);
    private float gain = -1;

    public SoundClip Clip => clip;
    public float Volume { get; set; } = 1;
    public bool Loops => loops;
    public bool IsEffect { get; init; }
    public bool IsPaused { get; set; }
    public bool IsStopped { get; set; }
    public double StartedAt { get; } = Time.RealNow;

    /// <summary>Adds the next stretch of the clip to the mix.</summary>
    /// <returns>False once there is nothing more to come.</returns>
    public bool MixInto(Span<float> mix, bool isLive)
    {
        var isSilenced = IsPaused || IsStopped || Mixer.IsPaused;
        float wantedGain = isSilenced ? 0 : Volume * (IsEffect ? Sound.EffectsVolume : 1);
        if (gain < 0)
            gain = wantedGain;
        if (isSilenced && gain == 0)
            return !IsStopped;

        Span<float> sound = stackalloc float[mix.Length];
        var goesOn = playback.Read(sound, isLive);
        for (var i = 0; i < mix.Length; i += Mixer.Channels)
        {
            gain = Maths.MoveTowards(gain, wantedGain, GainStepPerSample);
            mix[i] += gain * sound[i];
            mix[i + 1] += gain * sound[i + 1];
        }
        return goesOn;
    }
}
