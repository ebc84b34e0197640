/*
 * Checks the audio manager's volumes, fades, music and switches. Two things are observed: the
 * names of the sounds that start, gathered in a list through the Started event, and the volume
 * that reaches the sound system. That volume is the player's own setting times a scale, and fades
 * move the scale alone. The list is emptied where a test compares it whole, since the running game
 * may have added to it.
 */
namespace Vortelin.Tests;

public sealed class AudioManagerTests : GameTest
{
    private readonly List<string> heard = [];

    public AudioManagerTests() => Sound.Started += heard.Add;

    [Fact]
    public void Fades_run_in_real_time_on_top_of_the_players_volumes()
    {
        var audio = AudioManager.instance;
        audio.soundVolume = 0.8f;
        // Stops game time, so the fades can advance only by real time.
        Time.Scale = 0;

        AudioManager.FadeSound(1, to: 0.5f);
        AudioManager.FadeMusic(1, to: 0, from: 0.6f);
        RunSeconds(0.5f);
        // Half of a one second fade has passed: sound from 1 to 0.5 is at 0.75, and music from 0.6
        // to 0 is at 0.3.
        Assert.Equal(0.75f, audio.soundVolumeScale, 0.05f);
        Assert.Equal(0.3f, audio.musicVolumeScale, 0.05f);

        RunSeconds(1);
        // The player's 0.8 times the faded 0.5 gives 0.4, and resetting the scale brings back 0.8.
        Assert.Equal((0.5f, 0, 0.4f), (audio.soundVolumeScale, audio.musicVolumeScale, Sound.EffectsVolume));
        audio.ResetSoundVolume();
        Assert.Equal(0.8f, Sound.EffectsVolume);
    }

    [Fact]
    public void Music_goes_on_from_a_pause_and_starts_over_after_a_stop()
    {
        AudioManager.StopMusic();
        heard.Clear();

        AudioManager.PlayMusic("bgmHome", volumeScale: 0.5f);
        // Asking for the music that already plays neither starts it again nor replaces its scale
        // of 0.5.
        AudioManager.PlayMusic("bgmHome");
        Assert.Equal(0.5f, AudioManager.instance.musicVolumeScale);
        AudioManager.PauseMusic();
        AudioManager.instance.ContinueAfterInterstitial();
        Assert.Equal(["bgmHome"], heard);

        AudioManager.StopMusic();
        AudioManager.RestartMusic();
        Assert.Equal(["bgmHome", "bgmHome"], heard);

        // With the clip removed there is nothing to restart, so the count stays at two.
        AudioManager.StopMusic(removeClip: true);
        AudioManager.RestartMusic();
        Assert.Equal(2, heard.Count);
    }

    [Fact]
    public void The_switches_silence_everything_and_bring_it_back()
    {
        var audio = AudioManager.instance;
        (audio.isEnableSound, audio.isEnableMusic) = (false, false);
        Assert.Equal(0, Sound.EffectsVolume);

        // The scale is faded to nothing while the music is off. The later request must raise it to
        // 1 again, or switching the music on would bring silence.
        AudioManager.FadeMusic(0, to: 0);
        AudioManager.PlayMusic("bgmHome");
        (audio.isEnableSound, audio.isEnableMusic) = (true, true);
        Assert.Equal((1, 1), (Sound.EffectsVolume, audio.musicVolumeScale));
    }

    [Fact]
    public void A_scenes_music_begins_once_that_has_loaded()
    {
        SceneLoader.Instance.LoadLevel(SceneNames.MainMenu);

        RunUntil(() => heard.Contains("bgmHome"));

        // The music is heard only when loading is over, so the flag must be down by then.
        Assert.False(SceneLoader.isLoading);
    }

    [Fact]
    public void Only_a_one_shot_sounds_while_a_scene_loads()
    {
        heard.Clear();
        AudioManager.instance.isStopPlayingNewSound = true;

        AudioManager.PlaySound("popupToast");
        AudioManager.PlayOnShotSound("switchTab");

        Assert.Equal(["switchTab"], heard);
    }
}
