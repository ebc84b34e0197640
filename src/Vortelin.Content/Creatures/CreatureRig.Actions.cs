namespace Vortelin.Content;

// Each of these adds a state to the animator, played by the trigger of its name, and returns the clip so that more
// tracks and events can be chained on.
public sealed partial class CreatureRig
{
    public const string IdleState = "Idle";

    private const float StrikeSeconds = 0.07f;
    private const float WoundUp = 1;
    private const float Struck = 2;
    private const float Recovered = 3;

    /// <summary>
    /// Winds up, strikes, recovers and goes back to idle. Other triggers wait for its end, so neither event is ever
    /// skipped.
    /// </summary>
    public Clip Act(
        string name,
        Gesture gesture,
        Action? onStrike = null,
        Action? onComplete = null,
        float windUp = 0.4f,
        float recovery = 0.35f,
        string then = IdleState
    )
    {
        var clip = Perform(
            name,
            gesture,
            then,
            (0, 0),
            (MathF.Max(windUp - StrikeSeconds, windUp / 2), WoundUp, Ease.OutCubic),
            (windUp, Struck, Ease.InQuad),
            (windUp + recovery, Recovered, Ease.InOutCubic)
        );
        return WithEnd(onStrike == null ? clip : clip.Event(windUp, onStrike), onComplete).Uninterrupted();
    }

    /// <summary>Winds up and stays so until another trigger comes: a charge, a guard.</summary>
    public Clip Hold(string name, Gesture gesture, Action? onReady = null, float seconds = 0.3f) =>
        WithEnd(Perform(name, gesture, null, (0, 0), (seconds, WoundUp, Ease.OutCubic)), onReady);

    /// <summary>Winds up, strikes and stays so: a beam, a dash, a disappearance, a death.</summary>
    public Clip Sustain(string name, Gesture gesture, Action? onStrike = null, float seconds = 0.4f) =>
        WithEnd(
            Perform(
                name,
                gesture,
                null,
                (0, 0),
                (seconds * 0.6f, WoundUp, Ease.OutCubic),
                (seconds, Struck, Ease.InQuad)
            ),
            onStrike
        );

    /// <summary>Comes back from the strike to idle: the end of a <see cref="Sustain"/>, or an appearance.</summary>
    public Clip Recover(string name, Gesture gesture, Action? onComplete = null, float seconds = 0.3f) =>
        WithEnd(Perform(name, gesture, IdleState, (0, Struck), (seconds, Recovered, Ease.OutBack)), onComplete);

    private static Clip WithEnd(Clip clip, Action? call) => call == null ? clip : clip.AtEnd(call);

    private Clip Perform(string name, Gesture gesture, string? then, params Keyframe<float>[] beats)
    {
        var clip = new Clip(name, beats[^1].Time).Track(() => 0, at => Pose = gesture.At(at), beats);
        Animator.Add(clip, then);
        return clip;
    }
}
