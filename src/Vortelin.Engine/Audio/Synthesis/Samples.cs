namespace Vortelin.Engine;

/// <summary>Operations on whole buffers of samples.</summary>
internal static class Samples
{
    private const float EchoFeedback = 0.72f;
    private const float EchoDamping = 0.35f;

    /// <summary>Echo times in samples that share no factor, so that they blur into a room rather than ring.</summary>
    private static readonly int[] EchoDelays = [1307, 1733, 2141, 2689, 3301];

    public static int Count(float seconds) => (int)(seconds * Mixer.SampleRate);

    /// <summary>Adds a sound at an offset; what runs past the end comes in again at the start.</summary>
    public static void AddWrapped(float[] buffer, float[] sound, int offset, float volume)
    {
        for (var i = 0; i < sound.Length; i++)
            buffer[(offset + i) % buffer.Length] += sound[i] * volume;
    }

    /// <summary>Adds the sound of a room. In a loop the end rings on into the start.</summary>
    public static void AddReverb(float[] buffer, float amount, bool loops)
    {
        if (amount == 0)
            return;
        float[] dry = [.. buffer];
        int leadIn = loops ? Math.Min(dry.Length, Count(2)) : 0;
        foreach (var delay in EchoDelays)
        {
            var line = new float[delay];
            float damped = 0;
            for (var i = -leadIn; i < dry.Length; i++)
            {
                ref float slot = ref line[(i + leadIn) % delay];
                damped = Maths.LerpUnclamped(slot, damped, EchoDamping);
                if (i >= 0)
                    buffer[i] += damped * amount / EchoDelays.Length;
                slot = dry[i < 0 ? dry.Length + i : i] + damped * EchoFeedback;
            }
        }
    }

    /// <summary>Scales a buffer so that its loudest sample has the given level.</summary>
    public static void Normalise(float[] buffer, float peak)
    {
        var loudest = buffer.Max(Math.Abs);
        for (var i = 0; loudest > 0 && i < buffer.Length; i++)
            buffer[i] *= peak / loudest;
    }

    public static void FadeOut(float[] buffer, float seconds)
    {
        var count = Math.Min(Count(seconds), buffer.Length);
        for (var i = 0; i < count; i++)
            buffer[^(i + 1)] *= (float)i / count;
    }
}
