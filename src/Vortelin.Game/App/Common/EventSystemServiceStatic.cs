/*
 * Passes named events from menu code to listeners without either side knowing the other. Each
 * listener is kept as a pair of owner and delegate under its event name, and that pair is its
 * identity for both adding and removing. Dispatching calls the handlers synchronously, so all of
 * them have run when DispatchAll returns. The table is static and is emptied when the game loop
 * shuts down.
 */
namespace Vortelin.Game;

/// <summary>The menus' event bus. The newest listener of an event is called first.</summary>
public static class EventSystemServiceStatic
{
    private static readonly Dictionary<string, List<EventBatchStatic>> eventBatchStaticDict = [];

    static EventSystemServiceStatic() => GameLoop.ResetOnShutdown(eventBatchStaticDict.Clear);

    public static void AddListener(object obj, string eventName, Action action) => Add(eventName, new(obj, action));

    public static void AddListener<T>(object obj, string eventName, Action<T> action) =>
        Add(eventName, new(obj, action));

    public static void AddListener<T1, T2>(object obj, string eventName, Action<T1, T2> action) =>
        Add(eventName, new(obj, action));

    public static void RemoveListener(object obj, string eventName, Action action) =>
        Remove(eventName, new(obj, action));

    public static void RemoveListener<T>(object obj, string eventName, Action<T> action) =>
        Remove(eventName, new(obj, action));

    public static void RemoveListener<T1, T2>(object obj, string eventName, Action<T1, T2> action) =>
        Remove(eventName, new(obj, action));

    public static void DispatchAll(string eventName) => Dispatch<Action>(eventName, handler => handler());

    public static void DispatchAll<T>(string eventName, T argument) =>
        Dispatch<Action<T>>(eventName, handler => handler(argument));

    public static void DispatchAll<T1, T2>(string eventName, T1 first, T2 second) =>
        Dispatch<Action<T1, T2>>(eventName, handler => handler(first, second));

    private static void Add(string eventName, EventBatchStatic batch)
    {
        if (!eventBatchStaticDict.TryGetValue(eventName, out var batches))
            eventBatchStaticDict[eventName] = batches = [];
        if (batches.Exists(batch.Matches))
            Log.Error("Duplicate Add found event name " + eventName);
        else
            batches.Add(batch);
    }

    /// <summary>
    /// Finds the entry by comparing pairs, so callers must pass the same owner and an equal
    /// delegate, such as the same method group. An unknown event or listener is ignored.
    /// </summary>
    private static void Remove(string eventName, EventBatchStatic batch) =>
        eventBatchStaticDict.GetValueOrDefault(eventName)?.RemoveAll(batch.Matches);

    /// <summary>
    /// The argument types of the dispatch must fit those of the listener, or the cast below throws.
    /// </summary>
    private static void Dispatch<THandler>(string eventName, Action<THandler> call)
        where THandler : Delegate
    {
        if (!eventBatchStaticDict.TryGetValue(eventName, out var batches))
            return;
        // A handler may add or remove any listener, so walk a copy and skip those that have left.
        var listeners = batches.ToArray();
        // With A, B and C added in that order, C runs first. If C removes A, only B follows; a
        // listener added meanwhile waits for the next dispatch.
        for (var i = listeners.Length - 1; i >= 0; i--)
        {
            if (batches.Contains(listeners[i]))
                call((THandler)listeners[i].Handler);
        }
    }

    private sealed class EventBatchStatic(object target, Delegate handler)
    {
        private readonly object target = target;

        public Delegate Handler { get; } = handler;

        /// <summary>
        /// Owners are compared by reference, so two equal objects can each listen with the same
        /// static method.
        /// </summary>
        public bool Matches(EventBatchStatic other) =>
            ReferenceEquals(target, other.target) && Handler.Equals(other.Handler);
    }
}
