/*
 * Checks how a pool hands out, takes back, preloads and trims objects. The objects carry a Probe,
 * which records its calls in order, so tests can compare both what happened and when.
 */
namespace Vortelin.Tests;

public sealed class PoolTests : EngineTest
{
    private static readonly Template<Probe> Thing = new("Thing", node => node.Attach(new Probe()));

    private readonly Pool pool;

    public PoolTests() => pool = Pool.Named("Things");

    [Fact]
    public void An_object_is_placed_then_told_and_comes_back_only_once()
    {
        var first = pool.Spawn(Thing, new(3, 0));
        // The tween is left running on purpose: release has to end it, or the object would drift
        // from 5 towards 9 after it is reused.
        first.Node.TweenX(9, 1);
        Pool.Release(first);
        // If the second release were stored too, the next two spawns would return the same object.
        Pool.Release(first);
        Assert.Same(first, pool.Spawn(Thing, new(5, 0), Node.Create("Holder")));
        Assert.NotSame(first, pool.Spawn(Thing));
        RunFrames(2);
        // The position is set before enabling, so OnEnable already sees it, and OnSpawned follows.
        Assert.Equal(["enable at 3", "spawned", "despawned", "disable", "enable at 5", "spawned"], first.Calls);
        Assert.Equal(5, first.Position.X);
    }

    [Fact]
    public void Nested_and_foreign_objects_are_tolerated()
    {
        var outer = pool.Spawn(Thing);
        var inner = pool.Spawn(Thing, parent: outer);
        var foreign = Thing.Create();
        // Putting away a parent does not return the spawned child inside it; that needs its own
        // call. An object the pool did not make is only switched off and is not counted as
        // waiting.
        pool.Despawn(outer);
        pool.Despawn(foreign);
        Assert.DoesNotContain("despawned", inner.Calls);
        pool.Despawn(inner);
        Assert.Contains("despawned", inner.Calls);
        Assert.False(foreign.Node.IsActive);
        Assert.Equal((0, 2), (pool.SpawnedCount, pool.For(Thing).WaitingCount));
    }

    [Fact]
    public void Preloading_is_spread_and_trimming_spares_what_is_in_use()
    {
        var things = pool.For(Thing);
        // One batch is made at once and the others in later frames: 2, 4, then 5. Destroying a
        // spawned object lowers the count to 4, of which one is in use.
        things.PreloadOverTime(5, batch: 2);
        Assert.Equal(2, things.Count);
        RunFrames(3);
        var used = pool.Spawn(Thing);
        pool.Spawn(Thing).Node.Destroy();
        Assert.Equal(4, things.Count);
        things.Trim(0);
        Assert.Equal([used.Node], things.Spawned);
        pool.Clear();
        // Clearing destroys objects in use as well, and a destroyed component compares equal to
        // null although the variable still refers to it.
        Assert.True(used == null && pool.FindSubPool(Thing) == null);
    }

    private sealed class Probe : Component, ISpawnListener, IDespawnListener
    {
        public List<string> Calls { get; } = [];

        public void OnSpawned() => Calls.Add("spawned");

        public void OnDespawned() => Calls.Add("despawned");

        protected override void OnEnable() => Calls.Add($"enable at {Position.X}");

        protected override void OnDisable() => Calls.Add("disable");
    }
}
