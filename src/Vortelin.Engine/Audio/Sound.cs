namespace Vortelin.Engine;

/// <summary>Plays sound effects by id. Ids are the names of the recipes and scores under <c>assets/audio</c>.</summary>
public static class Sound
{
    /// <summary>Apart from the game's random numbers, so that a game runs the same with and without sound.</summary>
    private static readonly RandomSource Detuning = new(seed: 0);

    static Sound() => GameLoop.ResetOnShutdown(() => (EffectsVolume, Started) = (1, null));

    /// <summary>Raised for every effect or piece of music that starts, also when nobody can hear it.</summary>
    public static event Action<string>? Started;

    /// <summary>The volume of everything played through <see cref="Play"/>. A <see cref="Voice"/> has its own.</summary>
    public static float EffectsVolume { get; set; } = 1;

    public static void Play(string id, float volume = 1)
    {
        if (Open(id) is { } clip && GameLoop.Host.HasSound)
            Mixer.StartEffect(
                new Channel(clip, pitch: 1 + Detuning.Range(-clip.PitchSpread, clip.PitchSpread))
                {
                    Volume = volume,
                    IsEffect = true,
                }
            );
    }

    internal static SoundClip? Open(string id)
    {
        var clip = SoundLibrary.Find(id);
        if (clip is null)
            Log.Missing("sound", id);
        else
            Started?.Invoke(id);
        return clip;
    }
}
