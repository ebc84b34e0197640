using System.Collections.Concurrent;

namespace Vortelin.Engine;

/// <summary>The way back into the game from other threads.</summary>
public static class MainThread
{
    private static readonly ConcurrentQueue<Action> Posted = new();

    static MainThread() => GameLoop.ResetOnShutdown(Posted.Clear);

    /// <summary>Runs an action at the start of the next frame. Safe on any thread.</summary>
    public static void Post(Action action) => Posted.Enqueue(action);

    internal static void RunPosted()
    {
        for (var due = Posted.Count; due > 0 && Posted.TryDequeue(out var action); due--)
            Log.Guard(action);
    }
}
