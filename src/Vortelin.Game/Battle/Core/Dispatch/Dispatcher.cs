namespace Vortelin.Game;

/// <summary>
/// Steps many small objects of a battle from one hook. Additions and removals take effect at the start of the next
/// pass, so an item may register or leave while it is stepped. The battle's scene places one of each kind.
/// </summary>
public abstract class Dispatcher<TSelf, TItem> : Component
    where TSelf : Dispatcher<TSelf, TItem>
    where TItem : class
{
    private static TSelf? instance;

    private readonly HashSet<TItem> waitToAdd = [];
    private readonly HashSet<TItem> waitToRemove = [];
    private readonly HashSet<TItem> updateItems = [];

    static Dispatcher() => GameLoop.ResetOnShutdown(() => instance = null);

    /// <summary>Null outside a battle, and while its scene is torn down.</summary>
    public static TSelf? Instance => instance.OrNull();

    public void Add(TItem item)
    {
        waitToAdd.Add(item);
        waitToRemove.Remove(item);
    }

    public void Remove(TItem item)
    {
        waitToRemove.Add(item);
        waitToAdd.Remove(item);
    }

    protected override void OnCreate()
    {
        if (Instance == null)
            instance = (TSelf)this;
        else
            Node.Destroy();
    }

    protected abstract void Step(TItem item);

    protected void StepAll()
    {
        ApplyPending();
        foreach (var item in updateItems)
        {
            try
            {
                if (item is not EngineObject { IsDestroyed: true })
                    Step(item);
            }
            catch (Exception exception)
            {
                Log.Exception(exception, $"{item}");
            }
        }
    }

    private void ApplyPending()
    {
        foreach (var item in waitToAdd)
            updateItems.Add(item);
        foreach (var item in waitToRemove)
            updateItems.Remove(item);
        waitToAdd.Clear();
        waitToRemove.Clear();
    }
}
