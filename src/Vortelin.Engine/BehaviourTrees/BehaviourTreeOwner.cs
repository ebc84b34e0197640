namespace Vortelin.Engine;

/// <summary>The named values that the tasks of one behaviour tree share.</summary>
public sealed class Blackboard : Dictionary<string, object>
{
    public T Get<T>(string name) => (T)this[name];
}

/// <summary>Runs a behaviour tree once, a step in every frame.</summary>
public sealed class BehaviourTreeOwner : Component
{
    private Action<bool>? onFinished;

    /// <summary>Raised with the name of each event that is sent to the tree's agent.</summary>
    public event Action<string>? EventSent;

    public required BehaviourTask Root { get; set; }

    public Blackboard Blackboard { get; } = [];

    public bool IsRunning { get; private set; }

    /// <summary>Starts from the top. The callback is told whether the tree succeeded, unless it is stopped first.</summary>
    public void Start(Action<bool>? finished = null)
    {
        onFinished = finished;
        IsRunning = true;
        Root.Begin(Blackboard);
    }

    public void Stop() => IsRunning = false;

    public void Send(string eventName) => EventSent?.Invoke(eventName);

    protected override void OnUpdate()
    {
        if (!IsRunning)
            return;

        var result = Root.Step(Blackboard);
        if (result == TaskResult.Running || !IsRunning)
            return;
        IsRunning = false;
        onFinished?.Invoke(result == TaskResult.Succeeded);
    }
}
