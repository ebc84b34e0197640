namespace Vortelin.Engine;

/// <summary>
/// An animation built in code: tracks bound to the nodes and properties of one object, and timed events. Times are
/// seconds. When the animator leaves the clip, the tracks put back what they found.
/// </summary>
public sealed partial class Clip(string name, float length)
{
    private const float ShortestLength = 0.001f;

    private readonly List<ITrack> tracks = [];
    private readonly List<(float Time, Action Call)> events = [];
    private bool keepsPose;

    public string Name { get; } = name;

    public float Length { get; } = MathF.Max(length, ShortestLength);

    public bool IsLooping { get; private set; }

    internal bool IsUninterrupted { get; private set; }

    /// <summary>In order of time, and of writing where the times are equal.</summary>
    internal IReadOnlyList<(float Time, Action Call)> Events => events;

    public Clip Loop()
    {
        IsLooping = true;
        return this;
    }

    /// <summary>Triggers and flags wait until the clip has played through, so none of its events is skipped.</summary>
    public Clip Uninterrupted()
    {
        IsUninterrupted = true;
        return this;
    }

    /// <summary>The pose stays as it is when the animator moves on.</summary>
    public Clip KeepPose()
    {
        keepsPose = true;
        return this;
    }

    public Clip Event(float time, Action call)
    {
        if (time < 0 || time > Length)
            throw new ArgumentOutOfRangeException(nameof(time), $"An event at {time} s lies outside clip '{Name}'.");
        events.Insert(events.FindLastIndex(other => other.Time <= time) + 1, (time, call));
        return this;
    }

    public Clip AtEnd(Action call) => Event(Length, call);

    internal void Enter()
    {
        foreach (var track in tracks)
            track.Enter();
    }

    internal void Show(float time)
    {
        foreach (var track in tracks)
            track.Show(time);
    }

    internal void Leave()
    {
        if (keepsPose)
            return;
        foreach (var track in tracks)
            track.Leave();
    }
}
