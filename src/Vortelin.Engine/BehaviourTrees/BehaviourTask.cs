namespace Vortelin.Engine;

/// <summary>Where a task stands after a step.</summary>
public enum TaskResult
{
    Running,
    Succeeded,
    Failed,
}

/// <summary>A node of a behaviour tree. It is begun, and then stepped once a frame until it has a result.</summary>
public abstract class BehaviourTask
{
    /// <summary>May come again, for another run.</summary>
    public virtual void Begin(Blackboard board) { }

    public abstract TaskResult Step(Blackboard board);

    protected static TaskResult SucceedsWhen(bool isDone) => isDone ? TaskResult.Succeeded : TaskResult.Running;
}
