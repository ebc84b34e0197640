/*
 * Fills pools a little at a time and undoes it after the boss's death. Preload adds one instance
 * per pause and notes it if the sub-pool existed before; SetUpDie stops that routine and runs
 * GiveBackPreloaded, which trims one instance per note.
 */
namespace Vortelin.Game;

// An endless run can't know its bosses in advance, so each fills the pools for itself and gives the extra back.
public abstract partial class IBossController
{
    private const float SecondsPerInstance = 1 / 60f;
    private const float SecondsPerRemoval = 1 / 30f;

    /// <summary>One entry for each instance that was added to a pool that others use too.</summary>
    private readonly List<SubPool> _cacheSpawnedObjects = [];
    private Routine? preloading;

    public Routine? CreatePrefabInPoolFirst() =>
        preloading =
            listPrefabNeedToCreateInPool.Count == 0 ? null : Scheduler.Run(Preload(), phase: RoutinePhase.PhysicsStep);

    private static Pool? PoolFor(PrefabNeedToCreateInPool.Type type) =>
        type switch
        {
            PrefabNeedToCreateInPool.Type.Enemy => Pools.Bosses,
            PrefabNeedToCreateInPool.Type.Bullet => Pools.BulletsOfEnemy,
            PrefabNeedToCreateInPool.Type.Effect => Pools.Effects,
            PrefabNeedToCreateInPool.Type.Explosion => Pools.Explosions,
            _ => null,
        };

    private IEnumerator Preload()
    {
        foreach (var entry in listPrefabNeedToCreateInPool)
        {
            if (entry.prefab == null || PoolFor(entry.myType) is not { } pool)
                continue;
            // Asked before pool.For, after which a sub-pool would be found either way.
            var isShared = pool.FindSubPool(entry.prefab) != null;
            var instances = pool.For(entry.prefab);
            for (var i = 0; i < entry.quantity; i++)
            {
                // Grows the pool by one: 3 instances with a quantity of 2 become 4, then 5. Noting
                // each step keeps the count right if the routine is stopped halfway.
                instances.Preload(instances.Count + 1);
                if (isShared)
                    _cacheSpawnedObjects.Add(instances);
                yield return Wait.Seconds(SecondsPerInstance);
            }
        }
    }

    private IEnumerator GiveBackPreloaded()
    {
        yield return null;
        // Copied and cleared together, so a boss that is reused meanwhile can note new instances
        // without mixing them with these.
        var added = _cacheSpawnedObjects.ToArray();
        _cacheSpawnedObjects.Clear();
        foreach (var instances in added)
        {
            while (Battle.IsChangingStage)
                yield return null;
            instances.Trim(instances.Count - 1);
            yield return Wait.Seconds(SecondsPerRemoval);
        }
    }
}
