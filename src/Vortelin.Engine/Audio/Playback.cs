namespace Vortelin.Engine;

/// <summary>Where a channel has got to in its sound. Nothing is synthesised before the first read.</summary>
internal abstract class Playback
{
    /// <summary>Writes the next frames, left and right in turn, and silence while they are still being synthesised.</summary>
    /// <param name="isLive">A listener can't wait for the synthesis; a recording does.</param>
    /// <returns>False once there is nothing more to come.</returns>
    public abstract bool Read(Span<float> output, bool isLive);
}

/// <summary>Plays an effect, in the middle and at any pitch.</summary>
internal sealed class EffectPlayback(Lazy<Task<KeptSound>> rendering, double step, bool loops) : Playback
{
    private double position;

    public override bool Read(Span<float> output, bool isLive)
    {
        output.Clear();
        if (isLive && !rendering.Value.IsCompletedSuccessfully)
            return true;

        var (samples, unit) = rendering.Value.GetAwaiter().GetResult();
        for (var i = 0; i < output.Length; i += Mixer.Channels)
        {
            if (position >= samples.Length && !loops)
                return i > 0;
            if (position >= samples.Length)
                position -= samples.Length;

            var index = (int)position;
            float next = samples[index + 1 < samples.Length ? index + 1 : 0];
            output[i] = output[i + 1] = unit * Maths.LerpUnclamped(samples[index], next, (float)(position - index));
            position += step;
        }
        return true;
    }
}

/// <summary>Plays music without end. Each stretch is synthesised on a worker while the one before it is heard.</summary>
internal sealed class MusicPlayback(Score score) : Playback
{
    private const float SecondsOfAStretch = 1;

    private Performance? performance;
    private Task<float[]>? coming;
    private float[] heard = [];
    private int position;

    public override bool Read(Span<float> output, bool isLive)
    {
        output.Clear();
        while (output.Length > 0)
        {
            if (position == heard.Length && !TakeNextStretch(isLive))
                return true;
            var count = Math.Min(output.Length, heard.Length - position);
            heard.AsSpan(position, count).CopyTo(output);
            output = output[count..];
            position += count;
        }
        return true;
    }

    private bool TakeNextStretch(bool isLive)
    {
        coming ??= Task.Run(() => Synthesise(new float[Samples.Count(SecondsOfAStretch) * Mixer.Channels]));
        if (isLive && !coming.IsCompletedSuccessfully)
            return false;

        var spare = heard.Length > 0 ? heard : new float[Samples.Count(SecondsOfAStretch) * Mixer.Channels];
        (heard, position) = (coming.GetAwaiter().GetResult(), 0);
        coming = Task.Run(() => Synthesise(spare));
        return true;
    }

    private float[] Synthesise(float[] stretch)
    {
        performance ??= new Performance(score);
        performance.Play(stretch);
        return stretch;
    }
}
