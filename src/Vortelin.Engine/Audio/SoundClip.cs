namespace Vortelin.Engine;

/// <summary>
/// An effect or a piece of music. An effect is synthesised once, off the main thread, when first wanted; music is
/// synthesised as it plays.
/// </summary>
public sealed class SoundClip
{
    private readonly Recipe? recipe;
    private readonly Score? score;
    private readonly Lazy<Task<KeptSound>> rendering;

    internal SoundClip(Recipe recipe)
        : this() => this.recipe = recipe;

    internal SoundClip(Score score)
        : this() => this.score = score;

    private SoundClip() => rendering = new(() => Task.Run(() => KeptSound.Of(recipe!.Render())));

    public float Duration => recipe?.Duration ?? score!.Duration;

    public bool IsMusic => score is not null;

    /// <summary>The pitch at which it sounds as it was written.</summary>
    internal float NaturalPitch => recipe?.PlayedAtPitch ?? 1;

    internal float PitchSpread => recipe?.PitchSpread ?? 0;

    /// <summary>Waits until an effect is ready to be heard at once.</summary>
    public void Prepare()
    {
        if (!IsMusic)
            rendering.Value.Wait();
    }

    /// <summary>The whole sound, left and right in turn; music once through.</summary>
    public float[] Render()
    {
        var samples = new float[Samples.Count(Duration) * Mixer.Channels];
        Open(NaturalPitch, loops: false).Read(samples, isLive: false);
        return samples;
    }

    internal Playback Open(float pitch, bool loops) =>
        score is null ? new EffectPlayback(rendering, pitch / NaturalPitch, loops) : new MusicPlayback(score);
}
