/*
 * Checks what the mixer puts out and how scores and recipes turn into samples, by measuring the
 * samples instead of listening. Tests of effects and voices start the game loop with sound
 * switched on, play something, and call LoudestOfNext, which takes the next stretch out of the
 * mixer and returns its peak. As each call moves the sound on, their order matters. Tests of music
 * need no mixer output: they build a small Score and read a Track or a Performance directly.
 */
namespace Vortelin.Engine.Tests;

public sealed class SoundTests : EngineTest
{
    [Fact]
    public void A_crowd_of_effects_stays_below_full_scale()
    {
        GameLoop.Start(GameLoop.Host with { HasSound = true });
        foreach (var (id, clip) in SoundLibrary.All.Where(sound => !sound.Value.IsMusic))
        {
            clip.Prepare();
            Sound.Play(id);
        }

        // A 16-bit sample ends at 32,767. The lower limit makes sure that the crowd is not kept in
        // bounds by being made faint.
        Assert.InRange(LoudestOfNext(0.5f), 20_000, 32_000);
    }

    [Fact]
    public void A_swarm_that_calls_at_once_is_hardly_louder_than_one()
    {
        GameLoop.Start(GameLoop.Host with { HasSound = true });
        SoundLibrary.All["bossSummon"].Prepare();
        Sound.Play("bossSummon");
        var one = LoudestOfNext(1.2f);

        var swarm = 0;
        for (var frame = 0; frame < 60; frame++)
        {
            // Twelve calls in twelve successive frames. Merely added up, they could come to far
            // more than the 1.7 times allowed below.
            if (frame < 12)
                Sound.Play("bossSummon");
            RunFrames();
            swarm = Math.Max(swarm, LoudestOfNext(FrameTime));
        }
        Assert.InRange(swarm, one / 2, 1.7f * one);
    }

    [Fact]
    public void A_device_that_comes_late_plays_the_music_without_the_effects_that_are_over()
    {
        GameLoop.Start(GameLoop.Host with { HasSound = true });
        new Voice { SoundId = "bgmHome", Loop = true }.Play();
        SoundLibrary.All["bossDie"].Prepare();
        Sound.Play("bossDie");
        Mixer.DropEffects();
        var output = new short[Mixer.SampleRate * Mixer.Channels];

        Mixer.Fill(output, isLive: false);
        // Loud enough to show that the music plays, and low enough to show that the dropped effect
        // does not.
        Assert.InRange(output.Max(sample => Math.Abs((int)sample)), 1000, 15_000);
    }

    [Fact]
    public void A_paused_voice_falls_silent_and_goes_on_when_played_again()
    {
        GameLoop.Start(GameLoop.Host with { HasSound = true });
        var voice = new Voice { SoundId = "bossWarning", Loop = true };
        SoundLibrary.All["bossWarning"].Prepare();
        voice.Play();
        Assert.True(LoudestOfNext(0.2f) > 0);

        voice.Pause();
        // The voice may still be fading out, so this short stretch is taken and thrown away before
        // silence is demanded.
        LoudestOfNext(0.02f);
        Assert.Equal((false, 0), (voice.IsPlaying, LoudestOfNext(0.2f)));

        voice.Play();
        Assert.True(voice.IsPlaying && LoudestOfNext(0.02f) > 2000);

        Mixer.IsPaused = true;
        Assert.True(LoudestOfNext(0.02f) > 0, "It fades out, and doesn't break off.");
        Assert.Equal(0, LoudestOfNext(0.2f));
        Mixer.IsPaused = false;
        Assert.True(LoudestOfNext(0.02f) > 2000);
    }

    [Fact]
    public void What_nobody_would_hear_is_refused()
    {
        var score = new Score
        {
            Tempo = 60,
            Order = "A",
            Chords = new() { ["A"] = ["C"] },
            Tracks =
            [
                new Track
                {
                    // The track plays only in section "B", which the order never reaches.
                    Instrument = "bell",
                    In = "B",
                    Notes = ["1 . . . . . . ."],
                },
            ],
        };
        // The first tone has no length, and the second one's does not make up for it.
        var lackingLength = new Recipe { Volume = 0.2f, Tones = [new Tone { Hz = [440] }, new Tone { Length = 1 }] };

        Assert.Throws<InvalidDataException>(() => new Performance(score));
        Assert.Throws<InvalidDataException>(lackingLength.Render);
    }

    [Fact]
    public void Chords_move_to_the_nearest_notes()
    {
        string[] chords = ["F", "C", "Dm"];
        var pad = new Track
        {
            Instrument = "pad",
            Notes = ["1+3+5+8"],
            Lowest = "E3",
        };

        // Each of the notes 1, 3 and 5 takes its lowest place from E3 upwards, and 8 is an octave
        // above 1. For the chord C that gives C4, E3 and G3, then C5, in the order written and not
        // by pitch.
        string[] voices = Track.SplitWords("F3 A3 C4 F4 | C4 E3 G3 C5 | D4 F3 A3 D5");
        Assert.Equal(
            voices.Select(Pitch.Parse),
            pad.Read(chords.Length, step => chords[step]).Select(note => note.Pitch)
        );
    }

    /// <summary>Five seconds of two sections, of which only the marked one has a second voice, on the right.</summary>
    [Fact]
    public void Music_goes_round_without_a_seam()
    {
        // At 96 beats a minute a bar of four takes 2.5 seconds, so the two sections last 5. The
        // bell rings for 1.5 seconds, longer than the last note has left.
        Tone[] bell = [new Tone { Length = 1.5f }];
        var score = new Score
        {
            Tempo = 96,
            Order = "A A'",
            Chords = new() { ["A"] = ["C"] },
            Tracks =
            [
                new Track { Instrument = "bell", Notes = ["1 . . . 5 . . ."] },
                new Track
                {
                    Instrument = "bell",
                    Notes = ["3 . . . . . . 8"],
                    In = "A'",
                    Pan = 1,
                },
            ],
            Instruments = new() { ["bell"] = bell },
        };
        var performance = new Performance(score);
        // All three come from one performance, each going on where the one before ended. Only the
        // first begins in silence, which is why the second is compared with the third.
        float[][] rounds = [Round(), Round(), Round()];

        Assert.Equal(5, score.Duration);
        Assert.True(rounds[0][0] == 0 && Math.Abs(rounds[1][1000]) > 0, "The last note rings on into the next round.");
        Assert.All(rounds[1].Zip(rounds[2]), pair => Assert.Equal(pair.First, pair.Second, 0.001f));
        // The first half is section A, with its single voice in the middle, so left and right
        // agree. In the second half the voice on the right sets them apart.
        Assert.All(rounds[0].Take(rounds[0].Length / 2).Chunk(2), frame => Assert.Equal(frame[0], frame[1], 0.05f));
        Assert.Contains(rounds[0].Skip(rounds[0].Length / 2).Chunk(2), frame => Math.Abs(frame[0] - frame[1]) > 0.05f);

        float[] Round()
        {
            var samples = new float[(int)(score.Duration * Mixer.SampleRate) * Mixer.Channels];
            // Filled in pieces, the last of them shorter, so that notes also have to carry on
            // across the borders between calls.
            for (var start = 0; start < samples.Length; start += 10_000)
                performance.Play(samples.AsSpan(start, Math.Min(10_000, samples.Length - start)));
            return samples;
        }
    }

    [Fact]
    public void A_drummer_never_hits_twice_alike()
    {
        // Without reverb, and with a tone of 0.3 seconds on beats of one second, no hit reaches
        // into the next and each peak belongs to one hit.
        var score = new Score
        {
            Tempo = 60,
            Order = "A",
            Reverb = 0,
            Chords = new() { ["A"] = ["C"] },
            Tracks =
            [
                new Track
                {
                    Instrument = "tom",
                    Step = 1,
                    Notes = ["x x x x"],
                },
            ],
            Instruments = new() { ["tom"] = [new Tone { Hz = [100], Length = 0.3f }] },
        };
        var bar = new float[4 * Mixer.SampleRate * Mixer.Channels];

        new Performance(score).Play(bar);

        var hits = bar.Chunk(Mixer.SampleRate * Mixer.Channels).Select(beat => beat.Max()).ToList();
        Assert.Equal(4, hits.Distinct().Count());
        // The hits may differ, but none is weaker than 70 percent of the strongest.
        Assert.All(hits, loudest => Assert.InRange(loudest, 0.7f * hits.Max(), hits.Max()));
    }

    private static int LoudestOfNext(float seconds)
    {
        var output = new short[(int)(seconds * Mixer.SampleRate) * Mixer.Channels];
        Mixer.Fill(output);
        // The cast comes first because the lowest short has no positive counterpart, and Math.Abs
        // would throw on it.
        return output.Max(sample => Math.Abs((int)sample));
    }
}
