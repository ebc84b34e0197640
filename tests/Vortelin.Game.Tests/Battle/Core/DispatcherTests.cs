/*
 * Checks the manager that calls updateManual on its registered items once per pass, and the
 * bouncing body of a dropped item. Requests to add or remove take effect between passes, so the
 * tests register items, run frames and count the steps. The manager is also reachable through a
 * static Instance, which must follow the life of its node.
 */
namespace Vortelin.Tests;

public class DispatcherTests : EngineTest
{
    private readonly UpdateManager manager;

    public DispatcherTests() => manager = Node.Create("Updates").Attach(new UpdateManager());

    [Fact]
    public void The_last_of_several_requests_between_two_passes_wins()
    {
        var (dropped, kept) = (new Item(), new Item());
        manager.Add(kept);
        manager.Add(kept);
        RunFrames();

        manager.Add(dropped);
        manager.Remove(dropped);
        manager.Remove(kept);
        manager.Add(kept);
        RunFrames();

        // Adding kept twice still gives one step per pass, so two passes make 2. The dropped item
        // was removed before any pass saw it.
        Assert.Equal((0, 2), (dropped.Steps, kept.Steps));
    }

    [Fact]
    public void An_item_may_throw_or_register_others_without_harming_the_pass()
    {
        var (plain, late) = (new Item(), new Item());
        manager.Add(new Item(() => throw new InvalidOperationException()));
        manager.Add(new Item(() => manager.Add(late)));
        manager.Add(plain);

        RunFrames(2);

        // The late item is registered during the first pass and steps only in the second. The
        // throwing item leaves one defect per pass.
        Assert.Equal((2, 1), (plain.Steps, late.Steps));
        Assert.Equal(2, TakeDefects().Count);
    }

    [Fact]
    public void The_next_battles_manager_takes_over()
    {
        manager.Node.Destroy();
        Assert.Null(UpdateManager.Instance);

        var next = Node.Create("Updates").Attach(new UpdateManager());

        Assert.Same(next, UpdateManager.Instance);
    }

    [Fact]
    public void An_item_bounces_off_the_side_and_hangs_without_gravity()
    {
        var template = new Template<MyPhysic2DController>(
            "Coin",
            node =>
                node.Attach(
                    new MyPhysic2DController
                    {
                        myTransform = node,
                        myCollider = node.Attach(new MyCollider2D { rect = new(0, 0, 0.4f, 0.4f) }),
                    }
                )
        );
        var coin = Pools.Items.Spawn(template, new(-2.4f, 0));
        coin.AddForce(new(-10, 0));
        coin.physicScale.Y = 0;

        RunFrames();

        Assert.Equal(-2.48f, coin.Position.X, 3);
        // The push of -10 comes back as 9: the side turns it round and keeps nine tenths. With a
        // vertical scale of 0 the coin does not fall.
        Assert.Equal((0, new Vector2(9, 0)), (coin.Position.Y, coin.veclocity));
    }

    private sealed class Item(Action? onStep = null) : IUpdateItem
    {
        public int Steps { get; private set; }

        public void updateManual(float deltaTime)
        {
            Steps++;
            onStep?.Invoke();
        }
    }
}
