using System.Diagnostics.CodeAnalysis;

namespace Vortelin.Game;

/// <summary>Plays the music and the effects at the player's volumes. A clip is a sound's id.</summary>
public sealed class AudioManager : Singleton<AudioManager>
{
    private const int poolSize = 5;
    private const float LowestShotPitch = 0.85f;
    private const float HighestShotPitch = 1.05f;

    /// <summary>
    /// True while a scene loads, which could tear a sound: new effects are dropped, and new music waits until it is resumed.
    /// </summary>
    public bool isStopPlayingNewSound;

    private readonly Voice musicSource = new() { Loop = true };
    private readonly Voice oneShotSource = new();
    private readonly Voice[] audioSources = [.. Enumerable.Range(0, poolSize).Select(_ => new Voice())];
    private int currentIndex;

    public static AudioManager instance => Instance;

    /// <summary>The effects' switch, which the save remembers, as it does that of the music.</summary>
    public bool isEnableSound
    {
        get;
        set
        {
            field = value;
            if (DataManager.isInited)
                DataManager.Instance.isSoundOff = !value;
            RefreshVolume();
        }
    } = true;

    public bool isEnableMusic
    {
        get;
        set
        {
            field = value;
            if (DataManager.isInited)
                DataManager.Instance.isMusicOff = !value;
            if (value)
                ResumeMusic();
            else
                PauseMusic();
        }
    } = true;

    /// <summary>The saved music volume; 0 switches the music off. Saving is left to the caller.</summary>
    public float musicVolume
    {
        get => DataManager.isInited ? DataManager.Instance.musicVolume : 1;
        set
        {
            DataManager.Instance.musicVolume = value;
            isEnableMusic = value != 0;
            RefreshVolume();
        }
    }

    /// <summary>The saved effects volume; 0 switches the effects off. Saving is left to the caller.</summary>
    public float soundVolume
    {
        get => DataManager.isInited ? DataManager.Instance.soundVolume : 1;
        set
        {
            DataManager.Instance.soundVolume = value;
            isEnableSound = value != 0;
            RefreshVolume();
        }
    }

    public float musicVolumeScale
    {
        get;
        set
        {
            field = value;
            RefreshVolume();
        }
    } = 1;

    public float soundVolumeScale
    {
        get;
        set
        {
            field = value;
            RefreshVolume();
        }
    } = 1;

    /// <summary>Loops a clip, unless it is playing already. With the music off it only becomes the next to play.</summary>
    public static void PlayMusic(string? clip, float volumeScale = 1)
    {
        var music = instance.musicSource;
        if (string.IsNullOrEmpty(clip) || (music.SoundId == clip && music.IsPlaying))
            return;
        music.Stop();
        music.SoundId = clip;
        // Also with the music off, as a fade may have left it silent.
        instance.musicVolumeScale = volumeScale;
        if (instance.isEnableMusic && !instance.isStopPlayingNewSound)
            music.Play();
    }

    public static void ResumeMusic()
    {
        if (instance.isEnableMusic && !instance.musicSource.IsPlaying)
            instance.musicSource.Play();
    }

    public static void PauseMusic() => instance.musicSource.Pause();

    public static void RestartMusic()
    {
        if (instance.isEnableMusic)
            instance.musicSource.Play();
    }

    public static void StopMusic(bool removeClip = false)
    {
        instance.musicSource.Stop();
        if (removeClip)
            instance.musicSource.SoundId = null;
    }

    /// <summary>Fades <see cref="musicVolumeScale"/> in real time, by default from its current value.</summary>
    public static Routine FadeMusic(float duration, float to, float? from = null) =>
        instance.StartRoutine(
            Fade(duration, from ?? instance.musicVolumeScale, to, scale => instance.musicVolumeScale = scale)
        );

    /// <summary>Fades <see cref="soundVolumeScale"/> in real time, by default from its current value.</summary>
    public static Routine FadeSound(float duration, float to, float? from = null) =>
        instance.StartRoutine(
            Fade(duration, from ?? instance.soundVolumeScale, to, scale => instance.soundVolumeScale = scale)
        );

    public static void PlaySound(string? clip, float volumeScale = 1)
    {
        if (IsClip(clip) && Current is { isStopPlayingNewSound: false, isEnableSound: true })
            Sound.Play(clip, volumeScale);
    }

    /// <summary>
    /// Plays an effect even while a scene loads or the effects are off.
    /// Nothing in the game uses it at present.
    /// </summary>
    public static void PlayOnShotSound(string? clip, float volumeScale = 1)
    {
        if (!IsClip(clip))
            return;
        (instance.oneShotSource.SoundId, instance.oneShotSource.Volume) = (clip, volumeScale);
        instance.oneShotSource.Play();
    }

    /// <summary>Plays a shot on the oldest of a few voices. The scale lowers its pitch as well as its volume.</summary>
    public void PlayGunShoot(string? clip, float volumeScale)
    {
        if (!isEnableSound || !IsClip(clip))
            return;
        var voice = audioSources[currentIndex];
        voice.SoundId = clip;
        voice.Pitch = Rng.Cosmetic.Range(LowestShotPitch, HighestShotPitch) * volumeScale;
        voice.Volume = soundVolume * volumeScale;
        voice.Play();
        currentIndex = (currentIndex + 1) % poolSize;
    }

    /// <summary>Takes up the saved volumes and switches.</summary>
    public void Init()
    {
        isEnableSound = soundVolume != 0 && !DataManager.Instance.isSoundOff;
        isEnableMusic = musicVolume != 0 && !DataManager.Instance.isMusicOff;
        RefreshVolume();
    }

    public void RefreshVolume()
    {
        musicSource.Volume = musicVolumeScale * musicVolume;
        // Buttons click by themselves, without asking for the switch.
        Sound.EffectsVolume = isEnableSound ? soundVolumeScale * soundVolume : 0;
    }

    /// <summary>
    /// Plays effects at the player's volume again, whatever a fade left.
    /// Nothing in the game uses it at present.
    /// </summary>
    public void ResetSoundVolume() => Sound.EffectsVolume = soundVolume;

    /// <summary>Nothing in the game uses it at present.</summary>
    public void ContinueAfterInterstitial()
    {
        SLog.Log("Call after intersititial");
        RestartMusic();
    }

    private static bool IsClip([NotNullWhen(true)] string? clip)
    {
        if (!string.IsNullOrEmpty(clip))
            return true;
        Log.Error("Audio Clip sound not found");
        return false;
    }

    private static IEnumerator Fade(float duration, float from, float to, Action<float> setScale)
    {
        for (var timer = 0f; timer < duration; timer += Time.RealDelta)
        {
            setScale(Maths.Lerp(from, to, timer / duration));
            yield return null;
        }
        setScale(to);
    }
}
