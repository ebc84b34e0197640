namespace Vortelin.Playtest;

/// <summary>The game, or the request, was not as it should be. Ends the tool with this message.</summary>
internal sealed class PlaytestFailure(string message) : Exception(message);
