namespace Vortelin.Engine;

/// <summary>One property that a clip drives.</summary>
internal interface ITrack
{
    /// <summary>Notes the value that the clip finds.</summary>
    void Enter();

    void Show(float time);

    /// <summary>Puts back the value that the clip found.</summary>
    void Leave();
}

/// <summary>A property that follows keyframes. Without a getter it is left as the clip last showed it.</summary>
internal sealed class Track<T>(Func<T>? get, Action<T> set, Keyframe<T>[] keys, Blend<T> blend) : ITrack
{
    private Vector4 found;

    /// <summary>The keys are added to the value that the clip found.</summary>
    public bool IsRelative { get; init; }

    public void Enter()
    {
        if (get != null)
            found = blend.Pack(get());
    }

    public void Show(float time)
    {
        var next = 0;
        while (next < keys.Length - 1 && keys[next].Time <= time)
            next++;

        var (from, to) = (keys[Math.Max(next - 1, 0)], keys[next]);
        var share = next == 0 || time >= to.Time ? 1 : to.Ease.Evaluate((time - from.Time) / (to.Time - from.Time));
        var origin = IsRelative ? found : Vector4.Zero;
        set(blend.Between(origin + blend.Pack(from.Value), origin + blend.Pack(to.Value), share));
    }

    public void Leave()
    {
        if (get != null)
            set(blend.Unpack(found));
    }
}
