namespace Vortelin.Engine;

/// <summary>Sums what is playing into the mono stream that the host sends to the sound device.</summary>
public static class Mixer
{
    public const int SampleRate = 44_100;

    private const int BlockLength = 512;
    private const int MostChannels = 48;
    private const int MostCopiesOfAnEffect = 4;

    /// <summary>Copies of an effect that start closer together than this only sound like one louder copy.</summary>
    private const double ShortestRepeat = 0.04;

    private const float Ceiling = 0.95f;
    private const float LimiterRecoveryPerSample = 4f / SampleRate;

    private static readonly List<Channel> Channels = [];
    private static readonly Lock Gate = new();
    private static float limiterGain = 1;

    static Mixer() => GameLoop.ResetOnShutdown(StopAll);

    /// <summary>Writes the next samples. Safe on any thread.</summary>
    public static void Fill(Span<short> output)
    {
        Span<float> block = stackalloc float[BlockLength];
        for (var start = 0; start < output.Length; start += BlockLength)
        {
            var mix = block[..Math.Min(BlockLength, output.Length - start)];
            MixChannels(mix);
            for (var i = 0; i < mix.Length; i++)
                output[start + i] = (short)(Limit(mix[i]) * short.MaxValue);
        }
    }

    internal static void Start(Channel channel)
    {
        lock (Gate)
        {
            // Without a sound device nothing drains the list.
            if (Channels.Count == MostChannels)
                Channels.RemoveAt(Math.Max(0, Channels.FindIndex(static other => !other.Loops || other.IsStopped)));
            Channels.Add(channel);
        }
    }

    internal static void StartEffect(Channel effect)
    {
        lock (Gate)
        {
            var copies = 0;
            for (var i = Channels.Count - 1; i >= 0; i--)
            {
                var other = Channels[i];
                if (other.Clip != effect.Clip)
                    continue;
                if (effect.StartedAt - other.StartedAt < ShortestRepeat)
                    return;
                if (++copies >= MostCopiesOfAnEffect)
                    other.IsStopped = true;
            }
            Start(effect);
        }
    }

    private static void MixChannels(Span<float> mix)
    {
        mix.Clear();
        lock (Gate)
        {
            for (var i = Channels.Count - 1; i >= 0; i--)
            {
                if (!Channels[i].MixInto(mix))
                    Channels.RemoveAt(i);
            }
        }
    }

    /// <summary>Turns a crowded moment down instead of letting it clip.</summary>
    private static float Limit(float sample)
    {
        limiterGain = Math.Min(1, limiterGain + LimiterRecoveryPerSample);
        if (Math.Abs(sample) * limiterGain > Ceiling)
            limiterGain = Ceiling / Math.Abs(sample);
        return sample * limiterGain;
    }

    private static void StopAll()
    {
        lock (Gate)
            Channels.Clear();
    }
}
