namespace Vortelin.Engine;

/// <summary>Sums what is playing into the stereo stream that the host sends to the sound device.</summary>
public static class Mixer
{
    public const int SampleRate = 44_100;
    public const int Channels = 2;

    private const int BlockLength = 512;
    private const int MostChannels = 48;
    private const int MostCopiesOfAnEffect = 4;

    /// <summary>Copies of an effect that start closer together than this only sound like one louder copy.</summary>
    private const double ShortestRepeat = 0.04;

    /// <summary>The same for long effects, as a share of their length: the calls of a swarm would add up to a bang.</summary>
    private const double ShortestShareBeforeRepeat = 0.125;

    private const float Ceiling = 0.95f;
    private const float LimiterRecoveryPerSample = 4f / SampleRate;

    private static readonly List<Channel> Playing = [];
    private static readonly Lock Gate = new();
    private static float limiterGain = 1;

    static Mixer() => GameLoop.ResetOnShutdown(StopAll);

    /// <summary>Fades everything out at once, and holds it until it is to go on. A device that is just stopped clicks.</summary>
    public static bool IsPaused { get; set; }

    /// <summary>Writes the next samples, left and right in turn. Safe on any thread.</summary>
    /// <param name="isLive">False for a recording, which waits for sounds that are still being synthesised.</param>
    public static void Fill(Span<short> output, bool isLive = true)
    {
        Span<float> block = stackalloc float[BlockLength];
        for (var start = 0; start < output.Length; start += BlockLength)
        {
            var mix = block[..Math.Min(BlockLength, output.Length - start)];
            MixChannels(mix, isLive);
            for (var i = 0; i < mix.Length; i += Channels)
            {
                var loudness = LimitFor(Math.Max(Math.Abs(mix[i]), Math.Abs(mix[i + 1]))) * short.MaxValue;
                output[start + i] = (short)(mix[i] * loudness);
                output[start + i + 1] = (short)(mix[i + 1] * loudness);
            }
        }
    }

    /// <summary>For a listener who has just come: the effects that have waited for one would all sound at once.</summary>
    public static void DropEffects()
    {
        lock (Gate)
            Playing.RemoveAll(static channel => !channel.Clip.IsMusic);
    }

    internal static void Start(Channel channel)
    {
        lock (Gate)
        {
            // Without a sound device nothing drains the list.
            if (Playing.Count == MostChannels)
                Playing.RemoveAt(Math.Max(0, Playing.FindIndex(static other => !other.Loops || other.IsStopped)));
            Playing.Add(channel);
        }
    }

    internal static void StartEffect(Channel effect)
    {
        lock (Gate)
        {
            var copies = 0;
            var shortestRepeat = Math.Max(ShortestRepeat, ShortestShareBeforeRepeat * effect.Clip.Duration);
            for (var i = Playing.Count - 1; i >= 0; i--)
            {
                var other = Playing[i];
                if (other.Clip != effect.Clip)
                    continue;
                if (effect.StartedAt - other.StartedAt < shortestRepeat)
                    return;
                if (++copies >= MostCopiesOfAnEffect)
                    other.IsStopped = true;
            }
            Start(effect);
        }
    }

    private static void MixChannels(Span<float> mix, bool isLive)
    {
        mix.Clear();
        lock (Gate)
        {
            for (var i = Playing.Count - 1; i >= 0; i--)
            {
                if (!Playing[i].MixInto(mix, isLive))
                    Playing.RemoveAt(i);
            }
        }
    }

    /// <summary>Turns a crowded moment down instead of letting it clip.</summary>
    private static float LimitFor(float peak)
    {
        limiterGain = Math.Min(1, limiterGain + LimiterRecoveryPerSample);
        if (peak * limiterGain > Ceiling)
            limiterGain = Ceiling / peak;
        return limiterGain;
    }

    private static void StopAll()
    {
        lock (Gate)
            Playing.Clear();
        IsPaused = false;
    }
}
