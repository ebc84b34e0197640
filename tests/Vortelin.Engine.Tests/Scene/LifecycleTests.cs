/*
 * Checks when component hooks run as nodes enter the scene, switch on and off, are destroyed or
 * change scene. Recorder components write each hook into the calls list they share with the test,
 * and TakeCalls empties that list so that each assertion sees only what happened since the last
 * one. Hooks run inside the call that causes them or during a frame, so the place of RunFrames and
 * Step between the assertions matters.
 */
namespace Vortelin.Engine.Tests;

public sealed class LifecycleTests : EngineTest
{
    private readonly List<string> calls = [];

    [Fact]
    public void Hooks_run_in_their_documented_order()
    {
        var node = new Node("loose");
        node.Attach(new Recorder("a", calls));
        Assert.Empty(calls);

        // A node made with new stays outside the scene, and its hooks silent, until it is given a
        // parent; null puts it at the top level.
        node.SetParent(null);
        Assert.Equal(["a create", "a enable"], TakeCalls());
        // A step of exactly one FixedDelta gives one physics step, so each hook appears once.
        GameLoop.Step(Time.FixedDelta);
        Assert.Equal(["a start", "a step", "a update", "a late"], TakeCalls());
        node.SetActive(false);
        // Frames pass while the node is off and must add nothing to the list. Switching on again
        // does not repeat the create hook, and destroying an active node disables it first.
        RunFrames(3);
        node.SetActive(true);
        node.Destroy();
        Assert.Equal(["a disable", "a enable", "a disable", "a destroy"], TakeCalls());
    }

    [Fact]
    public void Parents_come_first_and_one_that_switches_itself_off_keeps_its_children_asleep()
    {
        var parent = new Node();
        // The callback runs within OnCreate, so the parent is off before its own enable and before
        // the child's turn.
        parent.Attach(new Recorder("parent", calls) { WhenCreated = () => parent.SetActive(false) });
        parent.AddChild("child").Attach(new Recorder("child", calls));

        parent.SetParent(null);
        Assert.Equal(["parent create"], TakeCalls());
        parent.SetActive(true);
        Assert.Equal(["parent enable", "child create", "child enable"], TakeCalls());
    }

    [Fact]
    public void Destroyed_objects_are_absent_at_once_but_can_still_be_removed_from_collections()
    {
        var parent = Node.Create("parent");
        var component = parent.AddChild("child").Attach(new Recorder("a", calls));
        var set = new HashSet<Component> { component };

        component.Node.Destroy();

        // The reference itself still points to an object, but comparison with null treats a
        // destroyed component as absent.
        Assert.True(component == null);
        Assert.Null(component.OrNull());
        Assert.Equal(0, parent.ChildCount);
        // Contains must still find the destroyed component, so its hash and its equality with
        // itself may not change on destruction.
        Assert.Equal(1, set.RemoveWhere(set.Contains));
    }

    [Fact]
    public void An_exception_ends_one_hook_only()
    {
        var node = Node.Create("node");
        // The recorder notes its call before it throws, and enable must follow all the same.
        node.Attach(new Recorder("a", calls) { WhenCreated = () => throw new InvalidOperationException() });

        Assert.Equal(["a create", "a enable"], calls);
        Assert.Single(TakeDefects());
    }

    [Fact]
    public void A_scene_waits_for_its_activation_and_spares_persistent_objects()
    {
        Scenes.Register("Next", root => root.AddChild("new").Attach(new Recorder("new", calls)));
        var (old, kept) = (Node.Create("old"), Node.Create("kept"));
        kept.MakePersistent();

        var load = Scenes.Load("Next", allowActivation: false);
        // However many frames pass, progress stops at ReadyProgress and the old scene lives on
        // until activation is allowed.
        RunFrames(3);
        Assert.Equal(SceneLoad.ReadyProgress, load.Progress);
        Assert.False(old.IsDestroyed);

        load.AllowActivation = true;
        RunFrames();
        Assert.Equal((true, false, "Next"), (old.IsDestroyed, kept.IsDestroyed, Scenes.CurrentName));
        // The activating frame may go on to update the new object, so only the first three calls
        // are compared.
        Assert.Equal(["new create", "new enable", "new start"], calls.Take(3));
    }

    private List<string> TakeCalls()
    {
        // The list is copied before it is cleared, because the recorders keep writing to the same
        // instance.
        List<string> taken = [.. calls];
        calls.Clear();
        return taken;
    }

    private sealed class Recorder(string name, List<string> calls) : Component
    {
        public Action? WhenCreated { get; init; }

        protected override void OnCreate()
        {
            calls.Add($"{name} create");
            WhenCreated?.Invoke();
        }

        protected override void OnEnable() => calls.Add($"{name} enable");

        protected override void OnStart() => calls.Add($"{name} start");

        protected override void OnPhysicsStep() => calls.Add($"{name} step");

        protected override void OnUpdate() => calls.Add($"{name} update");

        protected override void OnLateUpdate() => calls.Add($"{name} late");

        protected override void OnDisable() => calls.Add($"{name} disable");

        protected override void OnDestroy() => calls.Add($"{name} destroy");
    }
}
