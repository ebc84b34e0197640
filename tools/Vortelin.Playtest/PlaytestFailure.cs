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

    /// <summary>For a report: a failure's message, or all about an exception that the tool met in calling the game.</summary>
    public static string Describe(Exception exception) =>
        exception is PlaytestFailure ? exception.Message : exception.ToString();
}
