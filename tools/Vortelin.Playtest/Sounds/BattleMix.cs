namespace Vortelin.Playtest;

/// <summary>What the speakers would play during the last story map, with skills fired and the volumes at their highest.</summary>
internal sealed class BattleMix
{
    private const int Seconds = 90;
    private const int SamplesInAFrame = Mixer.SampleRate / 60 * Mixer.Channels;

    /// <summary>Just below where the mixer's limiter holds the signal.</summary>
    private const float LimitedLevel = 0.94f;

    private BattleMix(float[] samples, Dictionary<string, int> plays) => (Samples, Plays) = (samples, plays);

    public float[] Samples { get; }

    /// <summary>How often each sound was started.</summary>
    public IReadOnlyDictionary<string, int> Plays { get; }

    /// <summary>The frames in which the limiter had to step in.</summary>
    public int LimitedFrames => Samples.Chunk(SamplesInAFrame).Count(frame => frame.Max(Math.Abs) > LimitedLevel);

    public static BattleMix Record(int seed)
    {
        using var session = new Session(new Arguments(), seed);
        session.SwitchSoundOn();
        session.StartGame().StartBattle(new BattlePlan { Map = 59, Potions = 1 });

        List<float> samples = [];
        Dictionary<string, int> plays = [];
        var frame = new short[SamplesInAFrame];
        Sound.Started += id => plays[id] = plays.GetValueOrDefault(id) + 1;
        session.Stepping += () =>
        {
            Mixer.Fill(frame, isLive: false);
            samples.AddRange(frame.Select(sample => (float)sample / short.MaxValue));
        };
        session.Fight(() => samples.Count > Seconds * Mixer.SampleRate * Mixer.Channels, isInvulnerable: true);
        return new([.. samples], plays);
    }

    public override string ToString() =>
        $"{Samples.Length / Mixer.SampleRate / Mixer.Channels} s of battle: {SoundMeasures.Of(Samples, isMusic: true)}, "
        + $"limited in {LimitedFrames} frames";
}
