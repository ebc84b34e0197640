namespace Vortelin.Engine;

public sealed partial class Animator
{
    private float time;
    private int loop;
    private int nextEvent;

    /// <summary>Clip time held back so that two events would not share a frame.</summary>
    private float backlog;

    /// <summary>The clip whose tracks have noted the pose that they found.</summary>
    private Clip? shownClip;

    /// <summary>Changes with every state entered, which tells when an event has redirected the animator.</summary>
    private int visit;

    /// <summary>The state was entered since the last frame's step.</summary>
    private bool isFresh;

    internal bool IsListed { get; set; }

    /// <summary>
    /// Takes a due transition and moves on by seconds of clip time, firing every event on the way at once.
    /// <c>Advance(CurrentLength)</c> skips to the end; <c>Advance(0)</c> only applies the pose.
    /// </summary>
    public void Advance(float seconds)
    {
        FollowTransition();
        Run(seconds, oneEventAtATime: false);
    }

    internal void Step()
    {
        // A state just chosen by Play gets its frame before a flag or trigger may replace it.
        if (!isFresh || current == states[0])
            FollowTransition();
        isFresh = false;

        var seconds = (UsesRealTime ? Time.RealDelta : Time.Delta) * Speed;
        if (seconds > 0)
            (seconds, backlog) = (seconds + backlog, 0);
        Run(seconds, oneEventAtATime: true);
    }

    private void FollowTransition()
    {
        if (current != null && TakeTransition(current) is { } next)
            Play(next);
    }

    private void Enter(State state, float normalizedTime)
    {
        var left = shownClip;
        var clip = state.Clip;
        (current, shownClip, backlog, isFresh) = (state, null, 0, true);
        visit++;
        loop = clip.IsLooping ? (int)normalizedTime : 0;
        time = (normalizedTime - loop) * clip.Length;
        nextEvent = 0;
        while (nextEvent < clip.Events.Count && clip.Events[nextEvent].Time < time)
            nextEvent++;
        left?.Leave();
    }

    private void Run(float seconds, bool oneEventAtATime)
    {
        if (current == null)
            return;

        var (clip, running, hasFired) = (current.Clip, visit, false);
        while (seconds > 0)
        {
            var hasEvent = nextEvent < clip.Events.Count;
            var stop =
                hasEvent ? clip.Events[nextEvent].Time
                : clip.IsLooping ? clip.Length
                : float.PositiveInfinity;
            if (time + seconds < stop)
            {
                time += seconds;
                break;
            }
            if (hasEvent && hasFired && oneEventAtATime)
            {
                backlog = MathF.Min(seconds, clip.Length);
                break;
            }

            seconds -= stop - time;
            time = stop;
            hasFired |= hasEvent;
            FireEventsAt(clip, stop);
            if (visit != running)
                break;
            if (clip.IsLooping && time >= clip.Length)
                (time, nextEvent, loop) = (0, 0, loop + 1);
        }
        if (this != null && Node.IsActive)
            ShowPose();
    }

    private void FireEventsAt(Clip clip, float instant)
    {
        var running = visit;
        ShowPose();
        while (visit == running && nextEvent < clip.Events.Count && clip.Events[nextEvent].Time <= instant)
            Log.Guard(clip.Events[nextEvent++].Call);
    }

    private void ShowPose()
    {
        if (current == null)
            return;
        if (shownClip == null)
        {
            shownClip = current.Clip;
            shownClip.Enter();
        }
        current.Clip.Show(MathF.Min(time, current.Clip.Length));
    }
}
