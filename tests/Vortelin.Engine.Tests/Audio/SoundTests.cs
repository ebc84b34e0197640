namespace Vortelin.Engine.Tests;

public sealed class SoundTests : EngineTest
{
    [Fact]
    public void A_crowd_of_effects_stays_below_full_scale()
    {
        GameLoop.Start(GameLoop.Host with { HasSound = true });
        foreach (var (id, clip) in SoundLibrary.All.Where(sound => !sound.Value.IsMusic))
        {
            _ = clip.Samples;
            Sound.Play(id);
        }

        Assert.InRange(LoudestOfNext(0.5f), 20_000, 32_000);
    }

    [Fact]
    public void A_paused_voice_falls_silent_and_goes_on_when_played_again()
    {
        GameLoop.Start(GameLoop.Host with { HasSound = true });
        var voice = new Voice { SoundId = "bossWarning", Loop = true };
        _ = SoundLibrary.All["bossWarning"].Samples;
        voice.Play();
        Assert.True(LoudestOfNext(0.2f) > 0);

        voice.Pause();
        LoudestOfNext(0.02f);
        Assert.Equal((false, 0), (voice.IsPlaying, LoudestOfNext(0.2f)));

        voice.Play();
        Assert.True(voice.IsPlaying && LoudestOfNext(0.02f) > 2000);
    }

    private static int LoudestOfNext(float seconds)
    {
        var output = new short[(int)(seconds * Mixer.SampleRate)];
        Mixer.Fill(output);
        return output.Max(sample => Math.Abs((int)sample));
    }
}
