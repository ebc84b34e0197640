namespace Vortelin.Engine;

/// <summary>
/// A behaviour attached to a <see cref="Engine.Node"/>. Its hooks run in this order:
/// <list type="number">
/// <item><see cref="OnCreate"/>, once, inside the call that first activates the node;</item>
/// <item><see cref="OnEnable"/>, inside each call that makes it both active and enabled;</item>
/// <item><see cref="OnStart"/>, once, later in the frame and before any of the next three;</item>
/// <item><see cref="OnPhysicsStep"/>, <see cref="OnUpdate"/> and <see cref="OnLateUpdate"/>, while enabled;</item>
/// <item><see cref="OnDisable"/>, inside each call that disables, deactivates or destroys it;</item>
/// <item><see cref="OnDestroy"/>, once, if it was ever created.</item>
/// </list>
/// An exception in a hook is logged and ends that call only.
/// </summary>
public abstract partial class Component : EngineObject
{
    private Node? node;
    private bool enabled = true;

    /// <summary>The node that carries this component.</summary>
    public Node Node => node ?? throw new InvalidOperationException($"{GetType().Name} is not attached to a node.");

    public bool IsAttached => node is not null;

    /// <summary>A disabled component gets no frame hooks; its routines go on.</summary>
    public bool Enabled
    {
        get => enabled;
        set
        {
            enabled = value;
            Refresh();
        }
    }

    /// <summary>True between <see cref="OnEnable"/> and <see cref="OnDisable"/>.</summary>
    public bool IsActiveAndEnabled { get; private set; }

    /// <summary>The node's position in the world.</summary>
    public Vector2 Position
    {
        get => Node.Position;
        set => Node.Position = value;
    }

    public static implicit operator Node(Component component) => component.Node;

    /// <summary>
    /// Runs a routine up to its first wait, and from then on until it ends or the node is deactivated.
    /// On an inactive node nothing runs, and the handle is already finished.
    /// </summary>
    public Routine StartRoutine(IEnumerator routine) => Scheduler.RunOn(this, routine);

    public void StopAllRoutines()
    {
        while (routines is { Count: > 0 })
            routines[^1].Stop();
    }

    /// <summary>Calls back after some scaled time, unless the node is deactivated first.</summary>
    public Routine After(float seconds, Action action) => StartRoutine(Scheduler.Delay(Wait.Seconds(seconds), action));

    public override string ToString() => $"{GetType().Name} on {node?.Path ?? "no node"}";

    protected virtual void OnCreate() { }

    protected virtual void OnEnable() { }

    protected virtual void OnStart() { }

    protected virtual void OnPhysicsStep() { }

    protected virtual void OnUpdate() { }

    protected virtual void OnLateUpdate() { }

    protected virtual void OnDisable() { }

    protected virtual void OnDestroy() { }

    /// <summary>The window lost (true) or regained (false) the focus. Quitting pauses first.</summary>
    protected virtual void OnPause(bool isPaused) { }

    protected virtual void OnQuit() { }
}
