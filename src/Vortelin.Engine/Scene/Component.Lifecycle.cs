/*
 * Turns changes in a node's activity and a component's own switch into hook calls. Attaching is
 * followed by Refresh, which creates, enables or disables the component and passes it to
 * FrameHookLists; StartIfDue later starts it from the queue there, and Retire ends it. The fields
 * isCreated, isStarted and IsActiveAndEnabled change before their hooks run, so a hook that leads
 * back into Refresh is not called again for the same change.
 */
using System.Reflection;

namespace Vortelin.Engine;

public abstract partial class Component
{
    private static readonly Dictionary<Type, Hook> OverriddenHooks = [];

    private List<Routine>? routines;
    private bool isCreated;
    private bool isStarted;
    private bool isLeaving;

    /// <summary>The per-frame hooks that this component's class overrides; it is listed for no others.</summary>
    internal Hook FrameHooks { get; private set; }

    /// <summary>Where each <see cref="HookList"/> holds this component.</summary>
    internal HookSlots Slots;

    internal void AttachTo(Node owner)
    {
        if (node is not null)
            throw new InvalidOperationException($"{this} cannot be attached a second time.");
        node = owner;
        FrameHooks = FindFrameHooks(GetType());
        OnAttached();
    }

    /// <summary>For set-up that can't wait until the node is active.</summary>
    private protected virtual void OnAttached() { }

    /// <summary>
    /// Brings the hooks in line with the node's state. Any hook may change that state again,
    /// so it is read afresh after each one.
    /// </summary>
    internal void Refresh()
    {
        if (node is null)
            return;

        if (!isCreated && node.IsActive && !isLeaving)
        {
            isCreated = true;
            Call(Hook.Create);
        }

        // OnCreate may have led back here already. If it set Enabled to false, this is false and
        // equals IsActiveAndEnabled, so the call ends without OnEnable.
        var shouldRun = enabled && node.IsActive && !isLeaving;
        if (shouldRun == IsActiveAndEnabled)
            return;

        IsActiveAndEnabled = shouldRun;
        // A component that has not started is queued instead of listed, so that OnStart precedes
        // its first frame hook; one that has started goes straight back.
        if (!shouldRun)
            FrameHookLists.Remove(this);
        else if (isStarted)
            FrameHookLists.Add(this);
        else
            FrameHookLists.AwaitStart(this);
        Call(shouldRun ? Hook.Enable : Hook.Disable);
    }

    internal void StartIfDue()
    {
        // The queue may hold stale entries: enabled, disabled and enabled again before its start,
        // a component is queued twice, and the second entry ends here.
        if (isStarted || !IsActiveAndEnabled)
            return;
        isStarted = true;
        // Listed before OnStart, so that an OnStart which disables the component takes it off the
        // lists again.
        FrameHookLists.Add(this);
        Call(Hook.Start);
    }

    internal void Retire()
    {
        if (isLeaving)
            return;
        isLeaving = true;
        StopAllRoutines();
        // With isLeaving set this can only disable: OnDisable runs if the component was enabled,
        // and OnCreate no longer can.
        Refresh();
        if (isCreated)
            Call(Hook.Destroy);
        // Set last, so that the component does not yet equal null in its own OnDisable and
        // OnDestroy.
        IsDestroyed = true;
    }

    internal bool CanRunRoutines => node is { IsActive: true } && !isLeaving;

    internal void Adopt(Routine routine) => (routines ??= []).Add(routine);

    internal void Release(Routine routine) => routines?.Remove(routine);

    internal void Call(Hook hook)
    {
        try
        {
            Dispatch(hook);
        }
        catch (Exception exception)
        {
            Log.Exception(exception, $"{hook} of {this}");
        }
    }

    private void Dispatch(Hook hook)
    {
        switch (hook)
        {
            case Hook.PhysicsStep:
                OnPhysicsStep();
                break;
            case Hook.Update:
                OnUpdate();
                break;
            case Hook.LateUpdate:
                OnLateUpdate();
                break;
            case Hook.Create:
                OnCreate();
                break;
            case Hook.Enable:
                OnEnable();
                break;
            case Hook.Start:
                OnStart();
                break;
            case Hook.Disable:
                OnDisable();
                break;
            case Hook.Destroy:
                OnDestroy();
                break;
            case Hook.Pause:
                OnPause(true);
                break;
            case Hook.Resume:
                OnPause(false);
                break;
            case Hook.Quit:
                OnQuit();
                break;
        }
    }

    private static Hook FindFrameHooks(Type type)
    {
        if (!OverriddenHooks.TryGetValue(type, out var hooks))
        {
            hooks =
                IfOverridden(type, nameof(OnPhysicsStep), Hook.PhysicsStep)
                | IfOverridden(type, nameof(OnUpdate), Hook.Update)
                | IfOverridden(type, nameof(OnLateUpdate), Hook.LateUpdate);
            OverriddenHooks[type] = hooks;
        }
        return hooks;
    }

    private static Hook IfOverridden(Type type, string methodName, Hook hook)
    {
        const BindingFlags AnyInstanceMethod = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;
        var method = type.GetMethod(methodName, AnyInstanceMethod, Type.EmptyTypes);
        // The declaring type is the most derived class that overrides the method, so an override
        // inherited from a class in between counts too.
        return method?.DeclaringType == typeof(Component) ? Hook.None : hook;
    }
}
