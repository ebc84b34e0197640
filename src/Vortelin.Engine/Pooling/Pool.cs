namespace Vortelin.Engine;

/// <summary>A named store of reusable objects, with one <see cref="SubPool"/> for each template.</summary>
public sealed class Pool : Component
{
    private static readonly Dictionary<string, Pool> ByName = [];

    private readonly Dictionary<ITemplate, SubPool> subPools = [];

    static Pool() => GameLoop.ResetOnShutdown(ByName.Clear);

    public IReadOnlyCollection<SubPool> SubPools => subPools.Values;

    /// <summary>The objects in use, of all templates.</summary>
    public int SpawnedCount
    {
        get
        {
            var count = 0;
            foreach (var subPool in subPools.Values)
                count += subPool.Spawned.Count;
            return count;
        }
    }

    /// <summary>The pool of that name, which is made in the current scene if there is none.</summary>
    public static Pool Named(string name) => Find(name) ?? Create(Node.Create(name), name);

    public static Pool? Find(string name) => ByName.GetValueOrDefault(name).OrNull();

    /// <summary>Makes a named pool on a node of one's choice, such as a canvas or a persistent object.</summary>
    public static Pool Create(Node home, string name) => ByName[name] = home.Attach(new Pool());

    /// <summary>Whether the node came from a pool and has not gone back yet.</summary>
    public static bool IsSpawned(Node node) => node.Get<PoolMember>() is { IsSpawned: true };

    /// <summary>
    /// Returns an object to whichever pool it came from: notifies it, kills its node's tweens and deactivates it.
    /// A second call does nothing, an object from no pool is only deactivated, and pooled objects nested in this one
    /// stay in use.
    /// </summary>
    public static void Release(Node node)
    {
        if (node == null)
            return;
        if (node.Get<PoolMember>() is { } member)
            member.Home.TakeBack(member);
        else
            node.SetActive(false);
    }

    /// <summary>
    /// Places, activates and then notifies a waiting or new object. Without a position it stands at the origin of
    /// its parent, which is the pool unless one is given.
    /// </summary>
    public T Spawn<T>(ITemplate<T> template, Vector2? position = null, Node? parent = null, float? rotation = null)
        where T : Component => SpawnNode(template, position, parent, rotation).Require<T>();

    /// <inheritdoc cref="Spawn"/>
    public Node SpawnNode(ITemplate template, Vector2? position = null, Node? parent = null, float? rotation = null) =>
        For(template).Spawn(position, parent.OrNull() ?? Node, rotation);

    /// <inheritdoc cref="Release"/>
    public void Despawn(Node node) => Release(node);

    /// <summary>Despawns after some scaled time, unless the object has gone back by then.</summary>
    public void Despawn(Node node, float delay) => node.Get<PoolMember>()?.After(delay, () => Release(node));

    public void DespawnAll()
    {
        foreach (var node in subPools.Values.SelectMany(subPool => subPool.Spawned).ToList())
            Release(node);
    }

    /// <summary>The sub-pool of a template, which is added if there is none.</summary>
    public SubPool For(ITemplate template) =>
        FindSubPool(template) ?? (subPools[template] = new SubPool(this, template));

    public SubPool? FindSubPool(ITemplate template) => subPools.GetValueOrDefault(template);

    /// <summary>Removes every sub-pool but those of the given templates, and destroys their objects.</summary>
    public void Clear(IEnumerable<ITemplate>? keep = null)
    {
        foreach (var template in subPools.Keys.Except(keep ?? []).ToList())
        {
            if (subPools.Remove(template, out var subPool))
                subPool.DestroyAll();
        }
    }
}
