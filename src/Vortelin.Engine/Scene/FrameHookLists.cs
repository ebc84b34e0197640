/*
 * Queues enabled components that have not started until StartNewcomers reaches them, whereupon
 * Component.StartIfDue lists them for the frame hooks they override.
 */
namespace Vortelin.Engine;

/// <summary>Which components get which per-frame hook, and which still wait for their start.</summary>
internal static class FrameHookLists
{
    public static readonly HookList PhysicsStep = new(Hook.PhysicsStep);
    public static readonly HookList Update = new(Hook.Update);
    public static readonly HookList LateUpdate = new(Hook.LateUpdate);

    private static readonly Queue<Component> AwaitingStart = new();

    public static void AwaitStart(Component component) => AwaitingStart.Enqueue(component);

    public static void StartNewcomers()
    {
        // Runs until the queue is empty, so a component that an OnStart enables is started in this
        // same pass.
        while (AwaitingStart.TryDequeue(out var component))
            component.StartIfDue();
    }

    public static void Add(Component component)
    {
        PhysicsStep.Add(component);
        Update.Add(component);
        LateUpdate.Add(component);
    }

    /// <summary>
    /// The queue is left alone, since StartIfDue passes over a disabled component.
    /// </summary>
    public static void Remove(Component component)
    {
        PhysicsStep.Remove(component);
        Update.Remove(component);
        LateUpdate.Remove(component);
    }
}
