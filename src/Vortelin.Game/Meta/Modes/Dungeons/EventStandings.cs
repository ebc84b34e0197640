namespace Vortelin.Game;

/// <summary>Knows the rankings and prizes of dungeon events. Each call must complete exactly once.</summary>
public interface IEventStandings
{
    /// <param name="boardId">The event's id, followed by "top" for its overall ranking.</param>
    void LoadBoard(string boardId, Action<bool, WSError?, WSEventLeaderboardResponse?> onFinished);

    /// <param name="onFinished">Given null when the prizes can't be had.</param>
    void LoadPrizes(string eventId, Action<List<DungeonEventPrize>?> onFinished);
}

/// <summary>Where the event screens get their rankings and prizes. No service keeps any, so by default loads fail.</summary>
public static class EventStandings
{
    static EventStandings() => GameLoop.ResetOnShutdown(() => Source = new Unavailable());

    public static IEventStandings Source { get; set; } = new Unavailable();

    private sealed class Unavailable : IEventStandings
    {
        public void LoadBoard(string boardId, Action<bool, WSError?, WSEventLeaderboardResponse?> onFinished) =>
            onFinished(false, null, null);

        public void LoadPrizes(string eventId, Action<List<DungeonEventPrize>?> onFinished) => onFinished(null);
    }
}
