namespace Vortelin.Engine;

/// <summary>The named values that the tasks of one behaviour tree share.</summary>
public sealed class Blackboard : Dictionary<string, object>
{
    public T Get<T>(string name) => (T)this[name];
}

/// <summary>Runs a behaviour tree once, a step in every frame.</summary>
public sealed class BehaviourTreeOwner : Component
{
    private Action? onFinished;

    public required BehaviourTask Root { get; set; }

    public Blackboard Blackboard { get; } = [];

    public bool IsRunning { get; private set; }

    /// <summary>Starts from the top. The callback runs when the tree is done, unless it is stopped first.</summary>
    public void Start(Action? finished = null)
    {
        onFinished = finished;
        IsRunning = true;
        Root.Begin(Blackboard);
    }

    public void Stop() => IsRunning = false;

    protected override void OnUpdate()
    {
        if (!IsRunning)
            return;

        // A task may stop the tree during its step.
        if (!Root.Step(Blackboard) || !IsRunning)
            return;
        IsRunning = false;
        onFinished?.Invoke();
    }
}
