namespace Vortelin.Engine;

/// <summary>A node of a behaviour tree. It is begun, and then stepped once a frame until it is done.</summary>
public abstract class BehaviourTask
{
    /// <summary>May come again, for another run.</summary>
    public virtual void Begin(Blackboard board) { }

    /// <summary>True once the task is done.</summary>
    public abstract bool Step(Blackboard board);
}
