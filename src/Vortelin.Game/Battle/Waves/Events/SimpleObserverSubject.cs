namespace Vortelin.Game;

/// <summary>A listener of the <see cref="SimpleObserverSubject"/>.</summary>
public interface ISimpleObserver
{
    void ReceiveEvent(EObserverEvent eventName);
}

/// <summary>The event bus of battles and maps. It outlives scenes, and forgets components that were destroyed.</summary>
public sealed class SimpleObserverSubject
{
    private readonly OrderedDictionary<ISimpleObserver, List<EObserverEvent>> _saveObservers = new(
        ReferenceEqualityComparer.Instance
    );

    static SimpleObserverSubject() => GameLoop.ResetOnShutdown(Instance._saveObservers.Clear);

    public static SimpleObserverSubject Instance { get; } = new();

    public void RegisterEvent(EObserverEvent eventName, ISimpleObserver observer)
    {
        if (!_saveObservers.TryGetValue(observer, out var events))
            _saveObservers[observer] = events = [];
        if (!events.Contains(eventName))
            events.Add(eventName);
    }

    public void UnregisterEvent(EObserverEvent eventName, ISimpleObserver observer)
    {
        if (!_saveObservers.TryGetValue(observer, out var events) || !events.Remove(eventName))
            SLog.LogError(" Chưa được register"); // Not registered yet.
        else if (events.Count == 0)
            _saveObservers.Remove(observer);
    }

    public void UnregisterAll(ISimpleObserver observer) => _saveObservers.Remove(observer);

    /// <summary>Calls the observers at once. They must not register or unregister meanwhile.</summary>
    public void FireEvent(EObserverEvent eventName)
    {
        for (var i = 0; i < _saveObservers.Count; i++)
        {
            var (observer, events) = _saveObservers.GetAt(i);
            if (observer is Component component && component == null)
                _saveObservers.RemoveAt(i--);
            else if (events.Contains(eventName))
                observer.ReceiveEvent(eventName);
        }
    }
}
