namespace Vortelin.Game;

/// <summary>A mistake in a designer table. The message names the file and the place in it.</summary>
public sealed class TableException(string message, Exception? cause = null) : Exception(message, cause);
