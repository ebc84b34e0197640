namespace Vortelin.Engine;

/// <summary>The objects of one template in a <see cref="Pool"/>: those in use and those waiting.</summary>
public sealed class SubPool
{
    private readonly Pool pool;
    private readonly List<Node> spawned = [];

    // The longest-waiting object goes out first, which gives stale references to it the most time to die.
    private readonly Queue<PoolMember> waiting = [];
    private bool isRemoved;

    internal SubPool(Pool pool, ITemplate template) => (this.pool, Template) = (pool, template);

    public ITemplate Template { get; }

    /// <summary>The live list of the objects in use, oldest first: copy it before despawning from it.</summary>
    public IReadOnlyList<Node> Spawned => spawned;

    public int WaitingCount => waiting.Count;

    /// <summary>In use and waiting together.</summary>
    public int Count => spawned.Count + waiting.Count;

    /// <summary>Builds waiting objects until there are this many in all. None of their hooks runs yet.</summary>
    public void Preload(int count)
    {
        while (Count < count)
            waiting.Enqueue(Build());
    }

    /// <summary>As <see cref="Preload"/>, a batch a frame. The result can be waited on.</summary>
    public Routine PreloadOverTime(int count, int batch = 1) =>
        Scheduler.Run(PreloadInBatches(count, Math.Max(batch, 1)));

    /// <summary>Destroys waiting objects until no more than this many are left in all. Those in use stay.</summary>
    public void Trim(int count)
    {
        while (Count > count && waiting.TryDequeue(out var member))
            member.Node.Destroy();
    }

    internal Node Spawn(Vector2? position, Node parent, float? rotation)
    {
        var member = TakeWaiting() ?? Build();
        var node = member.Node;
        node.SetParent(parent, keepWorldPlacement: false);
        node.LocalPosition = position is { } place ? parent.ToLocal(place) : Vector2.Zero;
        node.LocalRotation = member.BuiltRotation;
        if (rotation is { } degrees)
            node.Rotation = degrees;

        member.IsSpawned = true;
        spawned.Add(node);
        node.SetActive(true);
        if (member.IsSpawned)
            member.Notify<ISpawnListener>(static listener => listener.OnSpawned());
        return node;
    }

    internal void TakeBack(PoolMember member)
    {
        if (!member.IsSpawned)
            return;

        var node = member.Node;
        Forget(member);
        member.Notify<IDespawnListener>(static listener => listener.OnDespawned());
        Tween.KillAll(node);
        node.SetActive(false);
        if (pool == null || isRemoved)
            node.Destroy();
        if (node == null || pool == null)
            return;
        node.SetParent(pool.Node, keepWorldPlacement: false);
        waiting.Enqueue(member);
    }

    internal void Forget(PoolMember member)
    {
        member.IsSpawned = false;
        spawned.Remove(member.Node);
    }

    internal void DestroyAll()
    {
        isRemoved = true;
        foreach (var node in spawned.ToArray())
            node.Destroy();
        Trim(0);
    }

    private PoolMember? TakeWaiting()
    {
        while (waiting.TryDequeue(out var member))
        {
            if (member != null)
                return member;
        }
        return null;
    }

    private PoolMember Build()
    {
        var node = Template.BuildNode();
        node.SetActive(false);
        pool.Node.Add(node);
        return node.Attach(new PoolMember { Home = this, BuiltRotation = node.LocalRotation });
    }

    private IEnumerator PreloadInBatches(int count, int batch)
    {
        while (pool != null && !isRemoved)
        {
            Preload(Math.Min(Count + batch, count));
            if (Count >= count)
                yield break;
            yield return null;
        }
    }
}
