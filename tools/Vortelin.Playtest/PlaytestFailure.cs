namespace Vortelin.Playtest;

/// <summary>The game, or the request, was not as it should be. Ends the tool with this message.</summary>
internal sealed class PlaytestFailure(string message) : Exception(message)
{
    /// <summary>Fails with all that a run has found, if it found anything.</summary>
    public static void ThrowIfAny(List<string> findings)
    {
        if (findings.Count > 0)
            throw new PlaytestFailure(string.Join("\n\n", findings));
    }
}
