namespace Vortelin.Game;

/// <summary>Something that <see cref="AutoDestroyManager"/> removes after a time.</summary>
public interface IAutoDestroy
{
    /// <summary>Seconds from registration until <see cref="Destroy"/>.</summary>
    float TimeToDestroy { get; }

    void Destroy();
}

/// <summary>
/// Counts down all timed effects in one pass a frame. It goes with its scene and then stays off until another scene
/// brings one, so every battle scene must hold one.
/// </summary>
public sealed class AutoDestroyManager : Component
{
    private static AutoDestroyManager? instance;

    /// <summary>The last request for each item since the last frame: true to add it, false to remove it.</summary>
    private readonly Dictionary<IAutoDestroy, bool> requests = [];
    private readonly Dictionary<IAutoDestroy, float> registerTimes = [];
    private readonly List<IAutoDestroy> stepped = [];

    static AutoDestroyManager() => GameLoop.ResetOnShutdown(() => instance = null);

    /// <summary>Null while the service is off. The first one is made on demand.</summary>
    public static AutoDestroyManager? Instance =>
        instance is null ? Node.Create(nameof(AutoDestroyManager)).Attach(new AutoDestroyManager()) : instance.OrNull();

    /// <summary>How many items were registered at the last frame.</summary>
    public int Counter { get; private set; }

    /// <summary>Starts the item's time, or starts it again.</summary>
    public static void Add(IAutoDestroy item) => Instance?.requests[item] = true;

    public static void Remove(IAutoDestroy item) => instance.OrNull()?.requests[item] = false;

    protected override void OnCreate()
    {
        if (instance == null)
            instance = this;
        else
            Node.Destroy();
    }

    protected override void OnUpdate()
    {
        ApplyRequests();
        Counter = registerTimes.Count;
        stepped.Clear();
        stepped.AddRange(registerTimes.Keys);
        foreach (var item in stepped)
            CountDown(item);
    }

    private void ApplyRequests()
    {
        foreach (var (item, isAdded) in requests)
        {
            if (isAdded)
                registerTimes[item] = item.TimeToDestroy;
            else
                registerTimes.Remove(item);
        }
        requests.Clear();
    }

    private void CountDown(IAutoDestroy item)
    {
        var left = registerTimes[item] - Time.Delta;
        if (left > 0)
        {
            registerTimes[item] = left;
            return;
        }
        try
        {
            item.Destroy();
            registerTimes.Remove(item);
        }
        catch (Exception exception)
        {
            Log.Exception(exception, nameof(AutoDestroyManager));
        }
    }
}
