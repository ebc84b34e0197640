namespace Vortelin.Engine;

/// <summary>Plays one sound at a time and stays in control of it: for music, and for shots that cut each other off.</summary>
public sealed class Voice
{
    private Channel? channel;
    private double endTime;

    /// <summary>What <see cref="Play"/> plays. Choosing another sound stops the current one.</summary>
    public string? SoundId
    {
        get;
        set
        {
            if (field != value)
                Stop();
            field = value;
        }
    }

    public bool Loop { get; set; }

    public float Volume
    {
        get;
        set
        {
            field = value;
            channel?.Volume = value;
        }
    } = 1;

    /// <summary>The playback speed, from the next <see cref="Play"/> on.</summary>
    public float Pitch { get; set; } = 1;

    public bool IsPlaying => channel is { IsPaused: false } && (Loop || Time.RealNow < endTime);

    /// <summary>Goes on after a pause; otherwise plays from the start.</summary>
    public void Play()
    {
        if (channel is { IsPaused: true })
        {
            channel.IsPaused = false;
            return;
        }

        Stop();
        if (SoundId is null || Sound.Open(SoundId) is not { } clip)
            return;
        channel = new Channel(clip, Pitch, Loop) { Volume = Volume };
        endTime = Time.RealNow + clip.Duration * clip.NaturalPitch / Pitch;
        if (GameLoop.Host.HasSound)
            Mixer.Start(channel);
    }

    public void Pause() => channel?.IsPaused = true;

    public void Stop()
    {
        channel?.IsStopped = true;
        channel = null;
    }
}
