namespace Vortelin.Engine;

/// <summary>How grave an entry of the log is.</summary>
public enum LogLevel
{
    Info,
    Warning,

    /// <summary>A failure that the game foresaw and handled.</summary>
    Error,

    /// <summary>Content that was asked for and does not exist. Fails a test or playtest.</summary>
    Missing,

    /// <summary>An exception that nobody caught. Fails a test or playtest.</summary>
    Exception,
}

/// <summary>One line of the log.</summary>
public readonly record struct LogEntry(LogLevel Level, string Message, Exception? Exception = null)
{
    /// <summary>True for what should never happen in a finished game.</summary>
    public bool IsDefect => Level >= LogLevel.Missing;

    public override string ToString() => Exception is null ? $"{Level}: {Message}" : $"{Message}: {Exception}";
}

/// <summary>The developer's log. The host decides where its entries go.</summary>
public static class Log
{
    /// <summary>Raised on whichever thread logs. Listeners outlive a game, so they must unsubscribe.</summary>
    public static event Action<LogEntry>? Written;

    public static void Info(string message) => Written?.Invoke(new(LogLevel.Info, message));

    public static void Warning(string message) => Written?.Invoke(new(LogLevel.Warning, message));

    public static void Error(string message) => Written?.Invoke(new(LogLevel.Error, message));

    /// <summary>Reports absent content, as in <c>Missing("sprite", path)</c>.</summary>
    public static void Missing(string kind, string name) =>
        Written?.Invoke(new(LogLevel.Missing, $"{kind} \"{name}\""));

    public static void Exception(Exception exception, string where = "Unhandled") =>
        Written?.Invoke(new(LogLevel.Exception, where, exception));

    /// <summary>Runs a callback, and logs what it throws instead of passing it on.</summary>
    public static void Guard(Action? action)
    {
        if (action is not null)
            Guard(static action => action(), action);
    }

    /// <inheritdoc cref="Guard(Action)"/>
    public static void Guard<T>(Action<T>? action, T argument)
    {
        try
        {
            action?.Invoke(argument);
        }
        catch (Exception exception)
        {
            Exception(exception);
        }
    }
}
