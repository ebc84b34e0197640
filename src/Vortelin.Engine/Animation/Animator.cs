namespace Vortelin.Engine;

/// <summary>
/// Plays one clip at a time as named states. The first clip added is the default state, to which the animator
/// returns when its node is deactivated. A state lasts at least one frame, and its end shows for one frame before
/// the next state follows, so a routine that polls once a frame misses neither.
/// </summary>
public sealed partial class Animator : Component
{
    private readonly List<State> states = [];
    private State? current;

    /// <summary>0 holds the pose and the events.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>Ignores the game's time scale.</summary>
    public bool UsesRealTime { get; set; }

    /// <summary>Empty while there are no clips.</summary>
    public string CurrentState => current?.Clip.Name ?? "";

    /// <summary>The seconds of the current clip at speed 1.</summary>
    public float CurrentLength => current?.Clip.Length ?? 0;

    /// <summary>Clip lengths played in this state. It goes on past 1, whether or not the clip loops.</summary>
    public float NormalizedTime => current == null ? 0 : loop + time / current.Clip.Length;

    public IEnumerable<Clip> Clips => states.Select(state => state.Clip);

    /// <summary>
    /// Adds a state, or replaces the one of that name. The trigger of the clip's name leads to it from any state,
    /// unless <see cref="OnTrigger(string, string)"/> gives that trigger another meaning.
    /// </summary>
    /// <param name="clip">What the state plays.</param>
    /// <param name="then">The state that follows when the clip ends; without one the last pose holds.</param>
    public Animator Add(Clip clip, string? then = null)
    {
        var state = new State(clip, then);
        var index = states.FindIndex(other => other.Clip.Name == clip.Name);
        if (index < 0)
            states.Add(state);
        else
            states[index] = state;
        if (current == null || current.Clip.Name == clip.Name)
            Enter(state, 0);
        return this;
    }

    public bool HasState(string name) => Find(name) != null;

    /// <summary>In this state, and its clip loops or has not reached its end.</summary>
    public bool IsPlaying(string name) => current?.Clip.Name == name && (current.Clip.IsLooping || NormalizedTime < 1);

    /// <summary>Switches state at once; events before the given time are skipped. The pose follows in this frame.</summary>
    public void Play(string name, float normalizedTime = 0)
    {
        if (Find(name) is { } state)
            Enter(state, normalizedTime);
        else
            ReportMissing("state", name);
    }

    /// <summary>Switches state and pose at once, and drops the waiting triggers, so nothing pending ever fires.</summary>
    public void PlayNow(string name, float normalizedTime = 0)
    {
        latchedTriggers.Clear();
        Play(name, normalizedTime);
        ShowPose();
    }

    /// <summary>Waits until the state has been entered and has played to its end or been left.</summary>
    public IEnumerator WaitForFinish(string name)
    {
        if (!HasState(name))
        {
            ReportMissing("state", name);
            yield break;
        }
        while (this != null && CurrentState != name)
            yield return null;
        while (this != null && CurrentState == name && NormalizedTime < 1)
            yield return null;
    }

    protected override void OnEnable() => GameLoop.System<AnimationSystem>().Add(this);

    protected override void OnDisable()
    {
        if (Node.IsActive || states.Count == 0)
            return;
        latchedTriggers.Clear();
        raisedFlags.Clear();
        Enter(states[0], 0);
    }

    private State? Find(string name)
    {
        foreach (var state in states)
        {
            if (state.Clip.Name == name)
                return state;
        }
        return null;
    }

    private void ReportMissing(string kind, string name) => Log.Missing($"animator {kind}", $"{name} on {Node.Path}");

    private sealed record State(Clip Clip, string? Then);
}
