namespace Vortelin.Game;

/// <summary>What a save holds of kinds that only another version knows waits in the save, out of the game's sight.</summary>
internal static class KnownKinds
{
    /// <summary>Moves what is of an unknown kind to the waiting ones, and back what has become known.</summary>
    public static void Part<T>(List<T> owned, List<T> waiting, Func<T, bool> isKnown)
    {
        var (returning, leaving) = (waiting.FindAll(new(isKnown)), owned.FindAll(thing => !isKnown(thing)));
        if (leaving.Count > 0)
            Log.Info($"{leaving.Count} {typeof(T).Name} of unknown kinds are kept for another version.");
        owned.RemoveAll(leaving.Contains);
        owned.AddRange(returning);
        waiting.RemoveAll(returning.Contains);
        waiting.AddRange(leaving);
    }
}
