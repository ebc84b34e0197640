namespace Vortelin.Engine;

/// <summary>An effect or a piece of music. It is synthesised once, off the main thread, when first wanted.</summary>
public sealed class SoundClip
{
    private readonly Lazy<Task<float[]>> rendering;

    internal SoundClip(ISoundSource source)
    {
        Duration = source.Duration;
        IsMusic = source is Score;
        NaturalPitch = (source as Recipe)?.PlayedAtPitch ?? 1;
        PitchSpread = (source as Recipe)?.PitchSpread ?? 0;
        rendering = new(() => Task.Run(source.Render));
    }

    public float Duration { get; }

    public bool IsMusic { get; }

    /// <summary>The samples at <see cref="Mixer.SampleRate"/>; waits for them if need be.</summary>
    public float[] Samples => rendering.Value.GetAwaiter().GetResult();

    /// <summary>The pitch at which it sounds as it was written.</summary>
    internal float NaturalPitch { get; }

    internal float PitchSpread { get; }

    internal float[]? SamplesIfReady => rendering.Value is { IsCompletedSuccessfully: true } done ? done.Result : null;
}
