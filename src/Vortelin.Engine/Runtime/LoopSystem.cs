namespace Vortelin.Engine;

/// <summary>The order in which systems run within each phase of a frame.</summary>
public enum SystemOrder
{
    Pointer,
    Tweens,
    Animators,
    Collision,
    Layout,
}

/// <summary>
/// An engine service that works every frame and lives as long as one game.
/// <see cref="GameLoop.System{T}"/> creates it at its first use.
/// </summary>
public abstract class LoopSystem
{
    protected internal abstract SystemOrder Order { get; }

    /// <summary>At the start of the frame, once <see cref="Input"/> holds the frame's events.</summary>
    protected internal virtual void OnInput() { }

    /// <summary>After the components' physics step, before the routines that wait for one.</summary>
    protected internal virtual void OnPhysicsStep() { }

    /// <summary>After the components' updates and the routines.</summary>
    protected internal virtual void OnUpdate() { }

    /// <summary>After the components' late updates, before the routines that wait for the frame's end.</summary>
    protected internal virtual void OnLateUpdate() { }

    /// <summary>Last in the frame, when nothing changes any more.</summary>
    protected internal virtual void OnFrameEnd() { }
}
