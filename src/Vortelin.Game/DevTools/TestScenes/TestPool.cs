/*
 * Each button method performs one operation on a named pool that holds a sub-pool per template,
 * and OnUpdate lists the sub-pools' counts in every frame. OnStart asks for both sub-pools, which
 * AddFromTemplate and TestRemove later look up.
 */
namespace Vortelin.Game;

/// <summary>Tries out the operations of an object pool.</summary>
public sealed class TestPool : Component
{
    private const string PoolName = "TEST";

    public required ITemplate templateA;
    public required ITemplate templateB;
    public required List<Node> gameObjExistA;
    public required Label txtContents;

    private Node? gameObjNeedToRemove;

    /// <summary>
    /// Looked up at each use, so no reference is kept to a pool that TestRemovePool has destroyed.
    /// </summary>
    private static Pool pool => Pool.Named(PoolName);

    /// <summary>A pool takes in no strangers, so each loose object gives way to a waiting one of its kind.</summary>
    public void AddToPoolFromGameobjectExist()
    {
        var store = pool.For(templateA);
        // The argument is the present count plus the loose objects: 3 and 2 ask for 5. The list is
        // emptied below, so a second call asks for no more.
        store.Preload(store.Count + gameObjExistA.Count);
        gameObjExistA.ForEach(loose => loose.Destroy());
        gameObjExistA.Clear();
    }

    public void AddFromTemplate()
    {
        if (pool.FindSubPool(templateB) is { } store)
            store.Preload(store.Count + 1);
    }

    /// <summary>
    /// Only the latest spawn is remembered, so RemoveItem can't reach earlier ones.
    /// </summary>
    public void Spawn() => gameObjNeedToRemove = pool.SpawnNode(templateA);

    public void RemoveItem() => gameObjNeedToRemove.OrNull()?.Destroy();

    public void TestRemove()
    {
        if (pool.FindSubPool(templateA) == null)
            Log.Info("hahahaha");
        else
            pool.Clear(keep: [templateB]);
    }

    public void TestRemovePool() => Pool.Find(PoolName)?.Node.Destroy();

    public void RemoveAllTemplatePools() => pool.Clear();

    protected override void OnStart()
    {
        pool.For(templateA);
        pool.For(templateB);
    }

    protected override void OnUpdate() =>
        txtContents.Text = Pool.Find(PoolName) is { } found
            ? string.Join(
                '\n',
                found.SubPools.Select(store =>
                    $"{store.Template.Name}: {store.Spawned.Count} in use, {store.WaitingCount} waiting"
                )
            )
            : "There is no pool.";
}
